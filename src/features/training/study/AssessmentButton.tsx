/*
 * Draws the button that leads from a signed course to its assessment. The rules read the course
 * record to decide whether it appears and whether it is already passed; the caller can add a lock
 * of its own and handles the press.
 */
import { StyleSheet } from 'react-native';
import { QelButton } from '@/components/QelButton';
import { color, size } from '@/components/theme';
import type { Course } from '../course/types';
import { hasAssessment, hasPassed, isSigned } from './rules';

interface Props {
  course: Course | undefined;
  locked?: boolean;
  onPress: () => void;
}

/** Shows once a course that has an assessment is signed. */
export function AssessmentButton({ course, locked = false, onPress }: Props) {
  if (!isSigned(course) || !hasAssessment(course)) return null;
  // The label follows the pass alone, so a locked button is greyed but still reads as open.
  const disabled = hasPassed(course) || locked;
  const tint = disabled ? 'rgba(0,0,0,0.5)' : color.theme;
  return (
    <QelButton
      type="cancel"
      disabled={disabled}
      style={[styles.outline, { borderColor: tint }]}
      textStyle={[styles.label, { color: tint }]}
      onPress={onPress}
    >
      {hasPassed(course) ? '已评估' : '学习评估'}
    </QelButton>
  );
}

const styles = StyleSheet.create({
  outline: { borderWidth: 1 },
  label: { fontSize: size.minor },
});
