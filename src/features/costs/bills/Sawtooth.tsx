import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { color } from '@/components/theme';

/** How far the receipt that the bills make up stands from the window's sides. */
export const RECEIPT_MARGIN = 12;

const TEETH = 24;
const OUTLINE = `M0 0v10${'l1 10 1-10'.repeat(TEETH)}V0z`;

/** The receipt's torn-off edge. */
export function Sawtooth() {
  return (
    <View style={styles.edge}>
      <Svg width="100%" height={20} viewBox={`0 0 ${TEETH * 2} 20`} preserveAspectRatio="none">
        <Path d={OUTLINE} fill={color.background.blockBg} />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({ edge: { marginHorizontal: RECEIPT_MARGIN } });
