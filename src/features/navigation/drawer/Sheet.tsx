/*
 * Draws the in-transit sheet: a handle, the delay line, the standard toll and a grid of shortcuts.
 * It holds no state of its own. The shift of the sheet and the fading of its contents are both
 * interpolated from the `position` that `useSheet` animates, so they keep in step without a render
 * for each frame.
 */
import { Animated, StyleSheet, View } from 'react-native';
import { GridLayout } from '@/components/cards/GridLayout';
import { useInsets } from '@/components/hooks/useInsets';
import { Icons } from '@/components/Icons';
import { Pressable } from '@/components/kit/Pressable';
import { Text } from '@/components/Text';
import { color, fontSize } from '@/components/theme';
import { drawerDownArrowSvg, drawerUpArrowSvg } from '@/icons/arrows';
import { ic_normal, ic_warn, shortcutIcons } from '@/icons/inTransit';
import { serviceAreaSvg } from '@/icons/records';
import type { AmapMpIdData } from '../types';
import type { DelayDisplay } from './useDelayEstimate';
import { COLLAPSED } from './useSheet';

/**
 * `TileName` is derived from these entries, and `as const` keeps it from widening to `string`. A
 * new entry makes the `actions` record in `NaviOnWayDrawer` fail to compile until it has an action
 * for that name.
 */
const TILES = [
  { url: 'NewEventReport', text: '事件上报', xml: shortcutIcons.ic_event_reporting },
  { url: 'IncidentReporting', text: '费用上报', xml: shortcutIcons.ic_expense_reporting },
  { url: 'CarCheck', text: '在途检查', xml: shortcutIcons.ic_check_ontheway },
  { url: 'JamEvidence', text: '堵车取证', xml: shortcutIcons.ic_jam_evidence },
  { url: 'ServiceArea', text: '服务区', xml: serviceAreaSvg },
] as const;

export type TileName = (typeof TILES)[number]['url'];

/**
 * How far the sheet sinks when collapsed, before the height of a toll line is added.
 */
const COLLAPSED_OFFSET = 110;
/**
 * Also the line height of the toll text, so the extra shift matches the room the line takes.
 */
const FEE_HEIGHT = 30;

interface Props {
  position: Animated.Value;
  expanded: boolean;
  delay: DelayDisplay;
  roadConsume: AmapMpIdData['roadConsume'];
  jamAvailable: boolean;
  onToggle(): void;
  onTile(name: TileName): void;
}

/**
 * Drawn when there is a `diffTime`. `earlyArrival` alone would not do as a sign, since it is also
 * true while nothing has been estimated.
 */
function DelayLine({ earlyArrival, diffTime }: DelayDisplay) {
  return (
    <View style={styles.delay}>
      <Icons xml={earlyArrival ? ic_normal : ic_warn} size={36} />
      <Text style={[styles.delayText, earlyArrival ? styles.early : styles.late]}>
        {`预计时间${earlyArrival ? '提前' : '延误'}：`}
        <Text style={[styles.delayText, styles.difference]}>{diffTime}</Text>
      </Text>
    </View>
  );
}

export function Sheet({ position, expanded, delay, roadConsume, jamAvailable, onToggle, onTile }: Props) {
  const { bottom } = useInsets();
  // A missing toll and a toll of 0 both give no line, and the sheet then sinks by 110 instead of
  // 140.
  const feeHeight = Number(roadConsume ?? 0) === 0 ? 0 : FEE_HEIGHT;
  // Not clamped, so closing carries the sheet on past its collapsed place. Without a toll,
  // position 400 gives a shift of 110 and position 800 one of 220.
  const translateY = position.interpolate({
    inputRange: [0, COLLAPSED],
    outputRange: [0, COLLAPSED_OFFSET + feeHeight],
  });
  // Closing moves the position beyond this range. `clamp` holds the opacity at 0 there; without
  // it, position 800 and no toll would give -1.
  const opacity = position.interpolate({
    inputRange: [0, COLLAPSED + feeHeight],
    outputRange: [1, 0],
    extrapolate: 'clamp',
  });
  // The jam tile is dimmed, not disabled: a press still goes to `onTile`.
  const tiles = TILES.map(({ url, text, xml }) => ({
    url,
    text,
    icon: <Icons xml={xml} size={30} />,
    opacity: url === 'JamEvidence' && !jamAvailable ? 0.2 : 1,
  }));

  // `expanded` changes as a move begins, so the tiles stop taking touches at once and not when
  // they have faded. The delay line stands outside the fading part, which keeps it readable while
  // the sheet is collapsed.
  return (
    <Animated.View testID="on-way-sheet" style={[styles.sheet, { paddingBottom: bottom, transform: [{ translateY }] }]}>
      <Pressable role="button" aria-label={expanded ? '收起' : '展开'} onPress={onToggle} style={styles.handle}>
        <Icons xml={expanded ? drawerDownArrowSvg : drawerUpArrowSvg} width={36} height={14} />
      </Pressable>
      {delay.diffTime ? <DelayLine {...delay} /> : null}
      <Animated.View aria-hidden={!expanded} style={[{ opacity }, !expanded && styles.untouchable]}>
        {feeHeight > 0 ? (
          <Text style={[styles.fee, !expanded && styles.unseen]}>{`标准路费：¥${roadConsume}`}</Text>
        ) : null}
        <GridLayout data={tiles} onPress={({ url }) => onTile(url)} />
      </Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  sheet: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingHorizontal: 12,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: color.background.blockBg,
    boxShadow: '0 -2px 12px rgba(0,0,0,0.15)',
  },
  handle: { height: 32, alignItems: 'center', justifyContent: 'center' },
  delay: { height: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  delayText: { flexShrink: 1, fontSize: fontSize.big },
  early: { color: '#00B22A' },
  late: { color: '#F53F3F' },
  difference: { fontWeight: 'bold', color: color.font.textMain },
  fee: { lineHeight: FEE_HEIGHT, textAlign: 'center', fontSize: fontSize.minor, color: color.font.textTips },
  unseen: { opacity: 0 },
  untouchable: { pointerEvents: 'none' },
});
