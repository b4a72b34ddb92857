/*
 * Shows a number spinner while the field can be changed, and its plain value when it is disabled
 * or read-only.
 */
import { StyleSheet } from 'react-native';
import { type NumberInputSettings, NumberInput as Spinner } from '../../widgets/NumberInput';
import type { XFormWidgetProps } from '../types';
import { PlainValue, ROW_HEIGHT, settingsOf } from './widgetBasics';

export function NumberInput(props: XFormWidgetProps<number | string> & NumberInputSettings) {
  const { schema, value, onChange, readOnly, disabled } = props;
  // A locked field never reaches the spinner, which is why no `disabled` is set below. There,
  // `style` follows the spread and replaces one from the settings.
  if (disabled || readOnly) return <PlainValue value={value} />;
  return (
    <Spinner
      {...settingsOf(props)}
      accessibilityLabel={schema.label}
      value={value}
      onChange={onChange}
      style={styles.row}
    />
  );
}

const styles = StyleSheet.create({ row: { minHeight: ROW_HEIGHT, justifyContent: 'center' } });
