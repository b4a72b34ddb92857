import { StyleSheet, View } from 'react-native';
import { CheckBox, type CheckBoxProps } from './kit/CheckBox';

/** A check-box row that fills its slot; its state belongs to the holder. */
export function ControlledCheckBox(props: CheckBoxProps) {
  return (
    <View style={[styles.slot, props.disabled && styles.untouchable]}>
      <CheckBox {...props} />
    </View>
  );
}

const styles = StyleSheet.create({
  slot: { flexGrow: 1, flexShrink: 1 },
  untouchable: { pointerEvents: 'none' },
});
