/*
 * Lays a warning over the page until it is closed by the cross, by dismissing the mask, or by the
 * timer. All three call the same onClose, and the component keeps no state of its own, so its
 * owner must take it down.
 */
import { StyleSheet, View } from 'react-native';
import { useScreenFocused } from '@/components/hooks/useScreenFocused';
import { Mask } from '@/components/kit/Mask';
import { Touchable } from '@/components/kit/Touchable';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { useInterval } from '@/core/hooks/useInterval';

const SHOWN_MS = 7000;

/** Asks the driver to charge the trailer's GPS device, and closes by itself once he has had the time to read it. */
export function BatteryWarning({ onClose }: { onClose: () => void }) {
  // The delay is null while the screen is not in front, so the warning does not count down unseen.
  // An interval repeats, so onClose would come again every 7 seconds if the owner left this
  // mounted.
  useInterval(onClose, useScreenFocused() ? SHOWN_MS : null);

  return (
    <Mask visible onDismiss={onClose} style={styles.overlay}>
      <View style={styles.box}>
        <Text style={styles.title}>{'提    示'}</Text>
        <Text style={styles.text}>
          此挂车GPS主机设备处于缺电状态，影响车辆GPS定位和胎温胎压检测功能，请行驶时打开车辆边灯（即示廓灯）为设备充电。
        </Text>
        <Touchable aria-label="关闭提示" onPress={onClose} style={styles.close}>
          <Text style={styles.closeMark}>×</Text>
        </Touchable>
      </View>
    </Mask>
  );
}

/**
 * The cross is positioned absolutely and takes no room, which keeps the title centred.
 */
const styles = StyleSheet.create({
  overlay: { justifyContent: 'center', padding: 32 },
  box: { gap: 14, padding: 20, borderRadius: 8, backgroundColor: color.background.modalBg },
  title: { textAlign: 'center', fontSize: size.H3, fontWeight: 'bold', color: color.font.textEmphasisTips },
  text: { lineHeight: 26, color: color.font.textEmphasisTips },
  close: { position: 'absolute', top: 6, right: 14 },
  closeMark: { fontSize: size.H2, color: color.font.textTips },
});
