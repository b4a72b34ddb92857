/*
 * Binds the shared picker to a form field, with the field's error drawn below it. The caller's
 * `options` are spread last, so they can replace the default choices, the placeholder and even
 * `value` or `onChange`.
 */
import { StyleSheet, View } from 'react-native';
import { Select as PickerSelect } from '../../widgets/select/Select';
import type { SelectFieldProps } from '../types';
import { useBoundField } from '../useBoundField';
import { blockStyles } from './blockStyles';
import { FieldError } from './FieldError';

/**
 * Kept outside the component so that each render passes the same array.
 */
const YES_OR_NO = [
  { label: '是', value: '是' },
  { label: '否', value: '否' },
];

/** Unless its `options` say otherwise, it asks whether the vehicle is out of service. */
export function Select(props: SelectFieldProps) {
  const { value, onChange, message } = useBoundField(props);
  return (
    <View style={[blockStyles.frame, styles.block]}>
      <PickerSelect
        options={YES_OR_NO}
        placeholder="请选择车辆停用状态"
        containerStyle={blockStyles.inset}
        value={value}
        onChange={onChange}
        {...props.options}
      />
      <FieldError message={message} errorComponent={props.errorComponent} indent={10} />
    </View>
  );
}

const styles = StyleSheet.create({ block: { borderRadius: 3 } });
