/*
 * Small texts shared by the rows and the photo sections: the required star, notes, captions and
 * errors. All but the error are drawn from their props alone; `FieldError` looks its message up in
 * the form's context and so must stand inside a `FieldList`.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { FieldMessage } from '../FieldMessage';
import { LEGACY_TEXT_COLOR } from '../widgets/fieldStyles';
import { useFieldList } from './FieldListContext';

export function RequiredMark({ style }: { style?: StyleProp<TextStyle> }) {
  return <Text style={[styles.required, style]}>*</Text>;
}

/** The red note beside a photo title. */
export function TitleNote({ tips }: { tips?: string }) {
  return tips ? <Text style={styles.note}>{`（${tips}）`}</Text> : null;
}

/**
 * The star is nested in the caption's own text, so the two wrap as one.
 */
export function PhotoCaption({ isRequired, children }: { isRequired: boolean; children: ReactNode }) {
  return (
    <Text style={styles.caption}>
      {isRequired ? <RequiredMark /> : null}
      {children}
    </Text>
  );
}

/** The message of a field's error; nothing while it has none. */
export function FieldError({ name, style }: { name: string; style?: StyleProp<TextStyle> }) {
  const { control, errors } = useFieldList();
  const message = errors[name]?.message;
  // Under a run-time name the entry may hold nested errors, whose `message` need not be text.
  // Those draw nothing, and neither does an error with an empty message.
  if (!message || typeof message !== 'string') return null;
  return (
    <FieldMessage form={control} style={[styles.error, style]}>
      {message}
    </FieldMessage>
  );
}

const styles = StyleSheet.create({
  required: { fontSize: 15, color: color.label.tips },
  note: { flexShrink: 1, fontSize: size.minor, color: color.label.tips },
  caption: { fontSize: size.minor, fontWeight: size.midWeight, color: LEGACY_TEXT_COLOR },
  error: { color: color.label.tips },
});
