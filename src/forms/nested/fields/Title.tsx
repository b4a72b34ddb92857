/*
 * Draws a form's headings and free slots, neither of which holds a form value.
 */
import { StyleSheet } from 'react-native';
import { Text } from '@/components/Text';
import { renderSlot } from '../renderSlot';
import type { TemplateProps, TitleProps } from '../types';

export function Title({ value, textComponent, style }: TitleProps) {
  // An empty string hides even `textComponent`, whereas null or undefined still lets it show.
  if (value === '') return null;
  return renderSlot(textComponent) ?? (value ? <Text style={[styles.title, style]}>{value}</Text> : null);
}

export const Template = ({ render }: TemplateProps) => renderSlot(render);

const styles = StyleSheet.create({
  title: { paddingHorizontal: 12, paddingTop: 14, paddingBottom: 10, lineHeight: 22 },
});
