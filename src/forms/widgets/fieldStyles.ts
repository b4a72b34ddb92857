import { StyleSheet } from 'react-native';
import { color, size } from '@/components/theme';

export const FIELD_HEIGHT = 54;
export const FORM_INSET = 21;
/** The grey in which the first component library writes a field's value. */
export const LEGACY_TEXT_COLOR = '#7C7D7E';

export const fieldStyles = StyleSheet.create({
  value: { fontSize: size.main, color: color.font.textMain },
  placeholder: { fontSize: size.main, color: color.input.placeholder },
});
