/*
 * Shows a modal in which a driver writes an appeal against one fine and sends it. The confirm
 * button runs `prepare`, which either returns the trimmed appeal or raises the error flag and
 * returns nothing. The endpoint and the re-read of the fine both come from the `fineKinds` entry
 * of the given kind, so one dialog serves both kinds. Whether it is open is the parent's state;
 * the dialog can only ask to be closed through `closeAppeal`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/kit/Button';
import { Mask } from '@/components/kit/Mask';
import { TextInput } from '@/components/kit/TextInput';
import { Loading } from '@/components/Loading';
import { Text } from '@/components/Text';
import { color, fontSize, size } from '@/components/theme';
import { isAlike } from '@/core/isAlike';
import { useOverlay } from '@/core/navigation/shownAgain';
import { itsChange } from '@/core/send/marks';
import { useSend } from '@/core/send/useSend';
import { toast } from '@/platform/toast';
import { fineKinds } from './fineKinds';
import type { Appeal, Fine, FineCard, FineKindName } from './types';

/**
 * Compares the appeal text alone; the fine's id, status and time play no part. It is handed to
 * `itsChange` together with the call that reads the fine.
 */
const isAppealed = (fine: Pick<Fine, 'appealContent'>, appeal: Appeal) =>
  isAlike(fine.appealContent, appeal.appealContent);

interface Props {
  kind: FineKindName;
  fine: FineCard;
  /**
   * Must unmount the dialog, since nothing in here hides it. Cancel, dismissing the mask, going
   * back while loading and a finished send all end in this call.
   */
  closeAppeal: () => void;
  reloadFines: () => void;
}

/** Open for as long as it is mounted, so each opening starts empty. */
export function AppealDialog({ kind, fine, closeAppeal, reloadFines }: Props) {
  const [text, setText] = useState('');
  // Raised only by an attempt to confirm, so a freshly opened dialog shows no error although its
  // text is empty.
  const [showError, setShowError] = useState(false);
  useOverlay();

  const [confirmAppeal, sending] = useSend(fineKinds[kind].appeal, {
    prepare() {
      // Trimming comes before the check, so a text of three spaces becomes "" and counts as empty,
      // while " abc " is sent as "abc". The field's limit of 600 applies to the text as typed,
      // spaces included.
      const appealContent = text.trim();
      if (appealContent) return { fineId: fine.id, appealContent };
      // This path returns undefined instead of an appeal, and the alert and the red border appear.
      setShowError(true);
    },
    about: [kind, fine.id],
    reread: reloadFines,
    mark: itsChange(() => fineKinds[kind].selectOne(fine.id), fine, isAppealed, { isReplaced: false }),
    tell: '申诉提交成功',
    onDone: closeAppeal,
    // The server's own message wins; the fixed text steps in when there is no answer or its
    // message is empty.
    onFailed: (answer) => toast.error(answer?.message || '申诉提交失败'),
  });

  return (
    <>
      <Mask visible onDismiss={closeAppeal}>
        {/* It covers the backdrop: a stray tap beside the panel must not throw the text away. */}
        <View collapsable={false} style={styles.centred}>
          <View role="dialog" aria-label="申诉" style={styles.panel}>
            <Text role="heading" style={styles.title}>
              申诉
            </Text>
            <Text style={styles.text}>
              <Text style={[styles.text, styles.red]}>*</Text>请录入申诉内容：
            </Text>
            <TextInput
              multiline
              aria-label="申诉内容"
              placeholder="请输入申诉内容"
              placeholderTextColor={color.input.placeholder}
              maxLength={600}
              value={text}
              onChangeText={(typed) => {
                // The raw text is stored, not the trimmed one, because trimming on each keystroke
                // would swallow a space typed between two words.
                setText(typed);
                // Typing takes the error away at once; emptiness is judged again at the next
                // confirm.
                setShowError(false);
              }}
              style={[styles.text, styles.input, showError && styles.redBorder]}
            />
            {showError ? (
              <Text role="alert" style={[styles.text, styles.red]}>
                申诉内容不能为空
              </Text>
            ) : null}
            <View style={styles.buttons}>
              <Button style={styles.button} onPress={closeAppeal}>
                取消
              </Button>
              <Button style={styles.button} color={color.theme} disabled={sending} onPress={() => confirmAppeal()}>
                确定
              </Button>
            </View>
          </View>
        </View>
      </Mask>
      <Loading loading={sending} onBack={closeAppeal} />
    </>
  );
}

/**
 * `redBorder` has to follow `input` in the style array above, because the later entry decides
 * `borderColor`.
 */
const styles = StyleSheet.create({
  centred: { flex: 1, alignSelf: 'stretch', justifyContent: 'center', padding: 28, pointerEvents: 'auto' },
  panel: { padding: 16, gap: 10, borderRadius: 8, backgroundColor: color.background.modalBg },
  title: { textAlign: 'center', fontSize: fontSize.big, fontWeight: size.midWeight },
  text: { fontSize: size.minor, color: color.font.textMain },
  red: { color: color.label.tips },
  input: {
    height: 120,
    padding: 8,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: color.border.split,
    textAlignVertical: 'top',
  },
  redBorder: { borderColor: color.label.tips },
  buttons: { marginTop: 6, flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});
