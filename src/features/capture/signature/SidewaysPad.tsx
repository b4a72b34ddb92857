/*
 * Shows a signature canvas beside a footer whose controls are turned a quarter clockwise. With the
 * phone held so that the text reads upright, the screen's left edge is the bottom, and the footer
 * reads clear, prompt, confirm from left to right. The canvas owns the drawing; this component
 * reads it on confirm and passes it up. The caller reports progress back through `upload`, which
 * picks the prompt and covers the canvas.
 */
import { type PropsWithChildren, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useInsets } from '@/components/hooks/useInsets';
import { Button } from '@/components/kit/Button';
import { LoadingCover } from '@/components/Loading';
import { Text } from '@/components/Text';
import { color, flexStyles, fontSize } from '@/components/theme';
import { SignatureCanvas, type SignatureCanvasHandle } from '@/media/signature/SignatureCanvas';
import { toast } from '@/platform/toast';

/**
 * The size of a control before it is turned; the slot swaps the two numbers.
 */
const CONTROL = { width: 120, height: 40 };
/**
 * Keyed by the values of `upload`, with `idle` for when it is undefined.
 */
const PROMPTS = { idle: '请签名', running: '签名上传中', failed: '签名上传失败' };

interface Props {
  /** Of the confirmed drawing, which stays on the pad meanwhile. */
  upload?: 'running' | 'failed';
  /**
   * Not called for an empty pad, which gets a hint instead.
   */
  onConfirm: (pngDataUrl: string) => void;
}

/** A signature pad for the phone held sideways: its footer runs down the left edge of the upright screen. */
export function SidewaysPad({ upload, onConfirm }: Props) {
  const canvas = useRef<SignatureCanvasHandle>(null);
  const { bottom } = useInsets();

  function confirm() {
    const drawing = canvas.current?.read();
    if (drawing) onConfirm(drawing);
    else toast.info(PROMPTS.idle);
  }

  // The loading cover lies over the canvas and not over the footer, so the clear button has to be
  // disabled separately to keep the drawing during an upload.
  return (
    <View style={styles.pad}>
      <View style={[styles.footer, { marginBottom: bottom }]}>
        <Turned>
          <Button
            color={color.navy}
            bordered={false}
            textStyle={styles.label}
            disabled={upload === 'running'}
            onPress={() => canvas.current?.clear()}
          >
            清除
          </Button>
        </Turned>
        <Turned>
          <Text style={[styles.prompt, upload === 'failed' && styles.failure]}>{PROMPTS[upload ?? 'idle']}</Text>
        </Turned>
        <Turned>
          <Button color={color.navy} bordered={false} textStyle={styles.label} onPress={confirm}>
            确定
          </Button>
        </Turned>
      </View>
      <View style={flexStyles.flex1}>
        <SignatureCanvas ref={canvas} rotated />
        {upload === 'running' ? <LoadingCover /> : null}
      </View>
    </View>
  );
}

/** A transform takes no part in layout, so the slot has the size that the control has once it is turned. */
function Turned({ children }: PropsWithChildren) {
  // The 120 by 40 box is centred in a slot 40 wide and 120 high, so it first sticks out by 40 on
  // the left and right. Turned about its centre, it fills the slot exactly. Without the slot, the
  // footer would be laid out 120 wide.
  return (
    <View style={styles.slot}>
      <View style={styles.turned}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  pad: { flex: 1, flexDirection: 'row', backgroundColor: color.background.pageBg },
  footer: { justifyContent: 'space-between', paddingHorizontal: 12, paddingVertical: 20 },
  slot: { width: CONTROL.height, height: CONTROL.width, alignItems: 'center', justifyContent: 'center' },
  turned: { ...CONTROL, justifyContent: 'center', transform: [{ rotate: '90deg' }] },
  label: { fontSize: fontSize.big, color: color.font.textInBg },
  prompt: { fontSize: fontSize.medium, color: color.font.textTips, textAlign: 'center' },
  failure: { color: color.font.textEmphasisTips },
});
