/*
 * Covers the screen with a stored PDF and a sign button that stays disabled until a countdown has
 * run out. The seconds left are the single state: they drive the timer, the button's label and
 * whether it can be pressed. Mounting anew starts the count from the top.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Mask } from '@/components/kit/Mask';
import { Text } from '@/components/Text';
import { color, common, fontSize, size } from '@/components/theme';
import { useInterval } from '@/core/hooks/useInterval';
import { StoredPdfView } from '@/media/pdf/StoredPdfView';
import { QelButton } from '@/newcomponents/QelButton';

/**
 * The button starts as "15s签名确认" and reads plain "签名确认" once the count is at 0.
 */
const READING_SECONDS = 15;

/** The job-risk notice. Its reading time starts when it is mounted, and signing is the only way out. */
export function RiskNotice({ fileId, onSign }: { fileId: string; onSign: () => void }) {
  const [seconds, setSeconds] = useState(READING_SECONDS);
  const reading = seconds > 0;
  // The updater form counts from the latest value, not from the one this render saw, and the floor
  // at 0 stops a late tick from going negative. At 0 the delay becomes null.
  useInterval(() => setSeconds((left) => Math.max(left - 1, 0)), reading ? 1000 : null);

  return (
    <Mask visible maskClosable={false} style={styles.layer}>
      <View style={styles.panel}>
        <Text role="heading" style={styles.title}>
          岗位风险告知书
        </Text>
        <StoredPdfView fileId={fileId} style={common.flex1} />
        <QelButton type="primary" rounded={4} disable={reading} disabledStyle={styles.waiting} onPress={onSign}>
          {`${reading ? `${seconds}s` : ''}签名确认`}
        </QelButton>
      </View>
    </Mask>
  );
}

const styles = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center' },
  panel: {
    width: '90%',
    height: '70%',
    gap: 12,
    padding: 16,
    borderRadius: 10,
    backgroundColor: color.background.modalBg,
  },
  title: { fontSize: fontSize.big, fontWeight: size.midWeight, textAlign: 'center' },
  waiting: { opacity: 0.45 },
});
