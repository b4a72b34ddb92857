/*
 * Draws the card of a move task: its type, age, route, remark and urge count. The caller can add
 * content under the route and an action at the lower right. The texts come from the task record,
 * with the route split and the age worded by the helpers in `rules`, and each optional part is
 * left out when its value is missing. The card holds no state and loads nothing.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icons } from '@/components/Icons';
import { Text } from '@/components/Text';
import { fontSize, size } from '@/components/theme';
import { urgeBellIconSvg } from '@/icons/trailerMoves';
import { look, TONES } from './look';
import { formatDuration, splitRoute } from './rules';
import type { MoveTrailerTaskRecord } from './types';

/**
 * Renders nothing for a missing or empty text, so callers can pass an optional value without
 * testing it first.
 */
export function ToneBadge({ tone, text }: { tone: keyof typeof TONES; text?: string }) {
  return text ? <Text style={[styles.badge, TONES[tone]]}>{text}</Text> : null;
}

interface Props {
  task: MoveTrailerTaskRecord;
  /** A line under the route. */
  children?: ReactNode;
  /** Stands at the card's lower right. */
  action?: ReactNode;
}

/** The card of a task, in the list and on its own page. */
export function TaskSummary({ task, children, action }: Props) {
  // A route without a second part yields a falsy `routeTo`, and the arrow line is then dropped.
  const { routeFrom, routeTo } = splitRoute(task.route);
  // Only '挪出' is shown in blue; any other type is orange. A task without a type gets no badge at
  // all.
  const kind = task.moveType?.value;
  // The age is worked out while rendering, so it stands still until the next render. The last line
  // appears for an urge count or an action. A count of 0 with an action shows the action alone.
  // The count is tested with a ternary because `&&` would hand the number 0 itself to a `View`,
  // and React Native allows text only inside `Text`.
  return (
    <View testID={`move-task-${task.taskId}`} style={look.card}>
      <View style={look.line}>
        <ToneBadge tone={kind === '挪出' ? 'blue' : 'orange'} text={kind} />
        <Text style={styles.age}>{`已发布时长：${formatDuration(task.createTime)}`}</Text>
      </View>
      <Text style={styles.place}>{routeFrom}</Text>
      {routeTo ? (
        <View style={look.line}>
          <Text style={styles.accent}>→</Text>
          <Text style={styles.place}>{routeTo}</Text>
        </View>
      ) : null}
      {children}
      {task.remark ? <Text style={look.minor}>{`备注：${task.remark}`}</Text> : null}
      {task.urgeCount || action ? (
        <View style={look.line}>
          {task.urgeCount ? (
            <View style={styles.urge}>
              <Icons xml={urgeBellIconSvg} size={22} />
              <Text style={look.minor}>
                {'已催 '}
                <Text style={styles.accent}>{task.urgeCount}</Text>
                {' 次'}
              </Text>
            </View>
          ) : null}
          <View style={styles.action}>{action}</View>
        </View>
      ) : null}
    </View>
  );
}

/**
 * `action` fills the rest of its line and aligns to the end, so the action stays at the right even
 * when there is no urge count beside it.
 */
const styles = StyleSheet.create({
  badge: { flexShrink: 1, paddingHorizontal: 8, paddingVertical: 3, borderRadius: 4, fontSize: fontSize.common },
  age: { ...look.minor, flex: 1, textAlign: 'right', fontSize: fontSize.common },
  place: { flexShrink: 1, fontSize: fontSize.big, fontWeight: size.midWeight },
  accent: { fontSize: fontSize.big, fontWeight: 'bold', color: TONES.orange.color },
  urge: {
    ...look.line,
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderRadius: 16,
    backgroundColor: TONES.orange.backgroundColor,
  },
  action: { flex: 1, alignItems: 'flex-end' },
});
