import type { FieldValues } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { color } from '@/components/theme';
import { FieldList, type FieldListProps } from './fieldList/FieldList';
import { FormScrollView } from './fieldList/FormScrollView';
import { FORM_INSET } from './widgets/fieldStyles';

export interface LegacyFormsProps<Values extends FieldValues> extends FieldListProps<Values> {
  /** "normal" does not scroll, for a form inside something that does. */
  mode?: 'normal' | 'keyboardAwareScrollView';
}

/** The first library's `Forms`: fewer kinds of field and no view mode. */
export function LegacyForms<Values extends FieldValues>({ mode, ...list }: LegacyFormsProps<Values>) {
  const Frame = mode === 'normal' ? View : FormScrollView;
  return (
    <Frame style={styles.form}>
      <FieldList {...list} isLegacy />
    </Frame>
  );
}

const styles = StyleSheet.create({
  form: { paddingHorizontal: FORM_INSET, backgroundColor: color.background.blockBg },
});
