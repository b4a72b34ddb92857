/*
 * Shows the camera scanner with a hint above, a torch switch, and, after a while, an offer to type
 * the number instead. Scan results and pausing pass straight between the caller and `QrScanner`.
 * The torch state belongs to the caller too; the only state kept here is whether the offer is due.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useInsets } from '@/components/hooks/useInsets';
import { Pressable } from '@/components/kit/Pressable';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { useTimeout } from '@/core/hooks/useTimeout';
import { QrScanner, type QrScannerProps } from '@/media/camera/QrScanner';
import { TorchSwitch } from '@/media/camera/TorchSwitch';

/**
 * Ten seconds, in the milliseconds that the timer takes.
 */
const MANUAL_HINT_DELAY_MS = 10_000;

interface Props extends Pick<QrScannerProps, 'onScanResult' | 'paused' | 'showScanBar'> {
  /**
   * An empty hint leaves the header out altogether, so that no empty pill is drawn.
   */
  hint: string;
  torchOn: boolean;
  onToggleTorch: () => void;
  /** With it, manual entry is suggested to a user who has been trying for a while. */
  onGiveUp?: () => void;
}

/**
 * `torchOn` stays in `scanner` on purpose of use: the spread hands it to `QrScanner`, and the
 * switch reads it as well.
 */
export function ScanPanel({ hint, onToggleTorch, onGiveUp, ...scanner }: Props) {
  const { top } = useInsets();
  // Never set back, so once due the offer stays until the panel is unmounted. Without `onGiveUp`
  // it remains hidden even then.
  const [isOverdue, setOverdue] = useState(false);

  useTimeout(() => setOverdue(true), MANUAL_HINT_DELAY_MS);

  const header = hint ? <Text style={[styles.pill, styles.text, { marginTop: top + 70 }]}>{hint}</Text> : null;
  const footer =
    isOverdue && onGiveUp ? (
      <Pressable role="button" aria-label="点击前往手动输入" style={[styles.pill, styles.giveUp]} onPress={onGiveUp}>
        <Text style={styles.text}>未能识别？</Text>
        <Text style={[styles.text, styles.link]}>点击前往手动输入</Text>
      </Pressable>
    ) : null;

  return (
    <QrScanner {...scanner} header={header} footer={footer}>
      <TorchSwitch on={scanner.torchOn} onToggle={onToggleTorch} />
    </QrScanner>
  );
}

const styles = StyleSheet.create({
  pill: {
    alignSelf: 'center',
    maxWidth: '90%',
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderRadius: 18,
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
  giveUp: { flexDirection: 'row', marginBottom: 24 },
  text: { fontSize: size.minor, color: color.font.textInBg },
  link: { textDecorationLine: 'underline' },
});
