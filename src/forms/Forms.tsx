import type { FieldValues } from 'react-hook-form';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { color } from '@/components/theme';
import { FieldList, type FieldListProps } from './fieldList/FieldList';
import { type FormScrollSettings, FormScrollView } from './fieldList/FormScrollView';
import { FORM_INSET } from './widgets/fieldStyles';

export interface FormsProps<Values extends FieldValues> extends FieldListProps<Values>, FormScrollSettings {
  /** The look of a stored record. Text inputs and pickers still take input unless they are `disabled`. */
  isView?: boolean;
  /** The title over the single photos; the empty text shows none. */
  uploadContainerTitle?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A scrolling list of fields on a form state that the caller owns. `QuickForm` brings its own. */
export function Forms<Values extends FieldValues>({
  enableAutomaticScroll,
  enableResetScrollToCoords,
  containerStyle,
  ...list
}: FormsProps<Values>) {
  const isVertical = list.layout === 'vertical' && !list.isView;
  return (
    <FormScrollView
      enableAutomaticScroll={enableAutomaticScroll}
      enableResetScrollToCoords={enableResetScrollToCoords}
      style={[isVertical ? styles.vertical : styles.horizontal, containerStyle]}
    >
      <FieldList {...list} />
    </FormScrollView>
  );
}

const styles = StyleSheet.create({
  horizontal: { paddingHorizontal: FORM_INSET, backgroundColor: color.background.blockBg },
  vertical: { backgroundColor: color.background.pageBg },
});
