/*
 * Draws the two dialogs that tell the driver of an adjusted or a cancelled task. It keeps no
 * state: useTaskNotice decides which one is visible and supplies the changes and the handlers. The
 * list screen and the detail screen both spread the hook's result into it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icons } from '@/components/Icons';
import { Mask } from '@/components/kit/Mask';
import { Text } from '@/components/Text';
import { size } from '@/components/theme';
import { warningIconSvg } from '@/icons/trailerMoves';
import { look, TONES } from '../look';
import { TaskButton } from '../TaskButton';
import type { useTaskNotice } from './useTaskNotice';

/**
 * A tap beside the dialog does not close it, so the driver has to press the button, which reports
 * the acknowledgement.
 */
function Dialog({ visible, children }: { visible: boolean; children: ReactNode }) {
  return (
    <Mask visible={visible} opacity={0.5} maskClosable={false} style={styles.centre}>
      <View testID="task-notice" style={styles.dialog}>
        {children}
      </View>
    </Mask>
  );
}

/**
 * The props are the hook's return type itself, so the two cannot drift apart unnoticed by the type
 * check. Each change is keyed by its label, so a label may occur just once in adjustChanges.
 */
export function TaskNoticeModals(notices: ReturnType<typeof useTaskNotice>) {
  return (
    <>
      <Dialog visible={notices.adjustVisible}>
        <View style={look.line}>
          <Icons xml={warningIconSvg} size={20} />
          <Text style={styles.head}>
            指令<Text style={[look.heading, styles.red]}>内容</Text>有调整，以下是调整内容
          </Text>
        </View>
        {notices.adjustChanges.map(({ label, from, to }) => (
          <View key={label} style={look.line}>
            <Text style={styles.label}>{label}</Text>
            <Text numberOfLines={2} style={[styles.value, styles.old]}>
              {from}
            </Text>
            <Text style={look.minor}>→</Text>
            <Text numberOfLines={2} style={[styles.value, styles.red]}>
              {to}
            </Text>
          </View>
        ))}
        <TaskButton label="我已知晓" onPress={notices.onAcknowledgeAdjust} />
      </Dialog>
      <Dialog visible={notices.cancelVisible}>
        <Text style={styles.cancelled}>{'指令发起人已经取消了任务，\n请终止挪挂任务处理'}</Text>
        <TaskButton label="确认" onPress={notices.onCancelAck} />
      </Dialog>
    </>
  );
}

/**
 * The fixed label width makes the rows line up, and the old and new values share the remaining
 * width equally. The old value is aligned right so that it ends next to the arrow.
 */
const styles = StyleSheet.create({
  centre: { justifyContent: 'center' },
  dialog: { ...look.card, marginHorizontal: 20, padding: 18, gap: 18 },
  head: { ...look.heading, flex: 1 },
  red: { color: TONES.red.color },
  label: { ...look.minor, width: 60 },
  value: { flex: 1, fontSize: size.minor },
  old: { textAlign: 'right' },
  cancelled: { ...look.heading, marginVertical: 6, textAlign: 'center', lineHeight: 26 },
});
