// biome-ignore-all lint/suspicious/noArrayIndexKey: a card's lines have no identity but their place
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { isPresent } from '@/components/list/isPresent';
import { OptionalText } from '@/components/list/OptionalText';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import {
  type CardAction,
  CardActionRow,
  type ContentEntry,
  ContentRow,
  type DescriptionLine,
  DescriptionRow,
  type TaskLine,
  TaskRow,
} from './ListItemLines';

export interface ListItemProps {
  /**
   * This flag alone decides about the line: without it `tagPending` is ignored. `showFinish` and
   * `tagFinish` work the same way, and both lines can show at once.
   */
  showPending?: boolean;
  tagPending?: ReactNode;
  showFinish?: boolean;
  tagFinish?: ReactNode;
  /**
   * Placed straight into a view, as are `table` and `children`. React Native takes a bare string
   * only inside a text component, so these three need elements.
   */
  logo?: ReactNode;
  /**
   * Its text is rendered even when there is no title, and its `flex: 1` keeps `titleExtra` at the
   * right edge.
   */
  title?: ReactNode;
  titleStyle?: StyleProp<TextStyle>;
  titleExtra?: ReactNode;
  noticeTitle?: ReactNode;
  /**
   * Lives inside the notice block, so it appears only together with a `noticeTitle`.
   * `contentExtra` depends on `content` in the same way.
   */
  noticeDesc?: ReactNode;
  content?: ReactNode;
  contentExtra?: ReactNode;
  /**
   * The rows of this and the other arrays are keyed by position, so after a reordering any state
   * inside a row stays with the place, not with the entry.
   */
  descData?: readonly DescriptionLine[];
  contList?: readonly ContentEntry[];
  taskData?: readonly TaskLine[];
  /** Puts a dot before each task line. */
  addLeft?: boolean;
  table?: ReactNode;
  btns?: readonly CardAction[];
  /** Drawn after the card. */
  children?: ReactNode;
}

/**
 * Stacks the state lines, the card and the children. The card's body has a fixed order: title row,
 * notice, content, descriptions, entries, tasks, table. The row components return null for what is
 * hidden or has no value, so the arrays can be passed unfiltered, and a null row adds no gap. The
 * buttons follow outside the body, where its gap of 8 does not reach them.
 */
export function ListItem(props: ListItemProps) {
  return (
    <View>
      {props.showPending ? <Text style={styles.stateTag}>{props.tagPending}</Text> : null}
      {props.showFinish ? <Text style={styles.stateTag}>{props.tagFinish}</Text> : null}
      <View style={styles.card}>
        <View style={styles.body}>
          <View style={styles.titleRow}>
            {props.logo}
            <Text style={[styles.title, props.titleStyle]}>{props.title}</Text>
            <OptionalText style={styles.titleExtra}>{props.titleExtra}</OptionalText>
          </View>
          {isPresent(props.noticeTitle) ? (
            <View style={styles.notice}>
              <Text style={styles.noticeTitle}>{props.noticeTitle}</Text>
              <OptionalText style={styles.noticeDesc}>{props.noticeDesc}</OptionalText>
            </View>
          ) : null}
          {isPresent(props.content) ? (
            <Text style={styles.content}>
              {props.content} <OptionalText style={styles.contentExtra}>{props.contentExtra}</OptionalText>
            </Text>
          ) : null}
          {props.descData?.map((line, index) => (
            <DescriptionRow key={index} {...line} />
          ))}
          {props.contList?.map((entry, index) => (
            <ContentRow key={index} {...entry} />
          ))}
          {props.taskData?.map((line, index) => (
            <TaskRow key={index} line={line} bullet={props.addLeft} />
          ))}
          {props.table}
        </View>
        {props.btns?.map((action, index) => (
          <CardActionRow key={index} {...action} />
        ))}
      </View>
      {props.children}
    </View>
  );
}

/**
 * The card holds the horizontal padding and the body the vertical one, so the buttons share the
 * card's side margins but sit flush with its lower edge.
 */
const styles = StyleSheet.create({
  stateTag: { marginTop: 12, marginHorizontal: 14, fontSize: size.minor, color: color.font.textTips },
  card: {
    marginTop: 10,
    marginHorizontal: 10,
    paddingHorizontal: 14,
    borderRadius: 8,
    backgroundColor: color.background.blockBg,
  },
  body: { paddingVertical: 14, gap: 8 },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flex: 1, fontSize: 15, color: color.label.main },
  titleExtra: { fontSize: size.tips, color: color.font.textTips },
  notice: { paddingVertical: 8, gap: 6 },
  noticeTitle: { textAlign: 'center', fontSize: 24, fontWeight: '500' },
  noticeDesc: { textAlign: 'center', fontSize: size.minor, color: color.font.textTips },
  content: { fontSize: 18, fontWeight: '500' },
  contentExtra: { fontSize: 11 },
});
