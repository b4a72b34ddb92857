/*
 * Fits the multi-line text control to a form entry. The form's value, change handler and lock are
 * set after the entry's settings and win over them, while the label comes before and can be
 * replaced.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { common } from '@/components/theme';
import { TulvTextarea as Textarea } from '../../widgets/TulvTextarea';
import type { XFormWidgetProps } from '../types';
import { settingsOf, type TextSettings } from './widgetBasics';

export interface TulvTextareaProps extends XFormWidgetProps<string>, TextSettings {
  containerStyle?: StyleProp<ViewStyle>;
  disabled?: boolean;
}

export function TulvTextarea(props: TulvTextareaProps) {
  const { schema, value, onChange, readOnly } = props;
  // These two are taken out to be merged: either side may lock the box, and the entry's style
  // follows the standard one.
  const { containerStyle, disabled, ...input } = settingsOf(props);
  return (
    <Textarea
      aria-label={schema.label}
      {...input}
      value={value}
      onChangeText={onChange}
      disabled={disabled || readOnly}
      count={readOnly ? null : undefined}
      containerStyle={[styles.box, containerStyle]}
    />
  );
}

const styles = StyleSheet.create({
  box: {
    ...common.borderContent,
    width: '96%',
    height: 'auto',
    minHeight: 110,
    alignSelf: 'center',
    marginBottom: 6,
    paddingHorizontal: 8,
    borderRadius: 4,
  },
});
