/*
 * Draws a horizontal dashed line as a row of small views, sized from the width that the row
 * measures at layout.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { color } from '../theme';

interface Props {
  /** The width that all gaps share. */
  totalGapWidth?: number;
  lineHeight?: number;
  /** The number of dashes. */
  density?: number;
}

export function TulvDashes({ totalGapWidth = 100, lineHeight = 1, density = 50 }: Props) {
  // Zero until the first layout, so the dashes have no width in the first render.
  const [width, setWidth] = useState(0);
  // A row 350 wide gives (350 - 100) / 50 = 5 per dash by default; one narrower than the gaps
  // gives 0.
  const dash = { width: Math.max(0, width - totalGapWidth) / density, height: lineHeight };
  return (
    <View style={styles.row} onLayout={(event) => setWidth(event.nativeEvent.layout.width)}>
      {[...Array(density).keys()].map((position) => (
        <View key={position} style={[styles.dash, dash]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row', justifyContent: 'space-between' },
  dash: { backgroundColor: color.background.formBg },
});
