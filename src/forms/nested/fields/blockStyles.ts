import { StyleSheet } from 'react-native';
import { color, size } from '@/components/theme';

export const LINE_COLOR = '#DDD';

export const blockStyles = StyleSheet.create({
  /** Overlaps the block above by a line's width, so that the two share one border. */
  frame: {
    marginTop: -size.hairlineWidth,
    borderWidth: size.hairlineWidth,
    borderColor: LINE_COLOR,
    backgroundColor: color.background.blockBg,
  },
  inset: { paddingHorizontal: 12 },
  grey: { backgroundColor: '#EDEDED' },
});
