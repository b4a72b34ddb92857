import { StyleSheet } from 'react-native';
import { PatchClockButton } from '../makeUp/PatchClockButton';
import { STEP_BLUE } from './Step';

/** The small button under a step that is due. */
export function StepButton(props: { onPress: () => void; children: string }) {
  return <PatchClockButton {...props} style={styles.button} textStyle={styles.label} />;
}

const styles = StyleSheet.create({ button: { borderColor: STEP_BLUE }, label: { color: STEP_BLUE } });
