/*
 * Draws one task of the list as a summary card with a priority badge and a button. The button's
 * label follows the status, but the press just hands the task to onAction, and the caller decides
 * what happens.
 */
import { View } from 'react-native';
import { Icons } from '@/components/Icons';
import { Text } from '@/components/Text';
import { paperPlaneIconSvg } from '@/icons/trailerMoves';
import { look, type TONES } from '../look';
import { hasStatus } from '../rules';
import { TaskButton } from '../TaskButton';
import { TaskSummary, ToneBadge } from '../TaskSummary';
import type { MoveTrailerTaskRecord } from '../types';

export type TaskAction = (task: MoveTrailerTaskRecord) => unknown;

/**
 * Tones by priority key. A missing priority is looked up as 0, which is not in the table, so it
 * gets blue like any other unlisted key.
 */
const PRIORITY_TONES: Partial<Record<number, keyof typeof TONES>> = { 90301: 'red', 90302: 'green', 90303: 'blue' };

export function TaskItem({ data, onAction }: { data: MoveTrailerTaskRecord; onAction: TaskAction }) {
  // Every status other than EXECUTING gets the label for accepting.
  const action = (
    <TaskButton
      label={hasStatus(data, 'EXECUTING') ? '继续任务' : '接受任务'}
      icon={<Icons xml={paperPlaneIconSvg} size={24} />}
      onPress={() => onAction(data)}
    />
  );
  return (
    <TaskSummary task={data} action={action}>
      <View style={look.line}>
        <Text style={look.minor}>优先级：</Text>
        <ToneBadge tone={PRIORITY_TONES[data.priority?.key ?? 0] ?? 'blue'} text={data.priority?.value} />
      </View>
    </TaskSummary>
  );
}
