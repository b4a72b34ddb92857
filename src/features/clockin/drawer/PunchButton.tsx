/*
 * Shows how a clock-in stands, as a status line above a round button. The status is first turned
 * into a look: a disc, a line, and perhaps a label and a tick. The markup then follows that look
 * alone, so a label brings the punch time with it and its absence brings the pulsing dots. A press
 * goes straight to the clock-in that the caller passed in.
 */
import { StyleSheet, View } from 'react-native';
import { Icons } from '@/components/Icons';
import { Touchable } from '@/components/kit/Touchable';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { PulsingDots } from './PulsingDots';
import { activeDisc, GREEN, inactiveDisc } from './pictures';
import { timeOfDay } from './timeOfDay';
import { CLOCK_STATUS, type ClockType } from './types';
import type { ClockIn } from './useClockIn';

const SIDE = 160;

interface Props {
  clockIn: ClockIn;
  type: ClockType;
  /** Says that the fence is being checked, not only that the position is awaited. */
  checksFence?: boolean;
}

/**
 * Leaving out the label is how a status disables the button, so a new case must decide on it
 * deliberately.
 */
function lookOf({ clockIn: { status, statusMessage }, type, checksFence }: Props) {
  switch (status) {
    case CLOCK_STATUS.POSITIONING:
      return { disc: inactiveDisc, line: checksFence ? '正在检查打卡范围...' : '正在获取您的位置' };
    // Still has a label, so a press goes through out of range too. With `||`, an empty message
    // also gives way to the fixed line.
    case CLOCK_STATUS.OUT_OF_RANGE:
      return { disc: inactiveDisc, line: statusMessage || '您超出打卡范围，请进入站点进行打卡', label: '不在范围内' };
    case CLOCK_STATUS.READY_TO_CLOCK: {
      const label = type === 'DEPART_APP' ? '出发打卡' : '到达打卡';
      return { disc: activeDisc, line: statusMessage || '您已在打卡范围内', label, ticked: true };
    }
    // CLOCKING and SUCCESS both end here. Without a label, a second press is blocked while the
    // punch is under way.
    default:
      return { disc: activeDisc, line: '正在打卡，请稍等' };
  }
}

/** The status line and the circular button, which can be pressed whenever it has a label. */
export function PunchButton(props: Props) {
  const { disc, line, label, ticked } = lookOf(props);
  const { press, punchTime } = props.clockIn;
  return (
    <View style={styles.body}>
      <View style={styles.line}>
        {ticked ? <Icons name="circle-check" size={16} color={GREEN} /> : null}
        <Text role="status" style={styles.status}>
          {line}
        </Text>
      </View>
      <Touchable aria-label={label ?? '打卡'} activeOpacity={0.5} disabled={!label} onPress={press}>
        <Icons xml={disc} size={SIDE} />
        <View style={[StyleSheet.absoluteFill, styles.face]}>
          {label ? (
            <>
              <Text style={styles.label}>{label}</Text>
              <Text style={styles.time}>{timeOfDay(punchTime)}</Text>
            </>
          ) : (
            <PulsingDots />
          )}
        </View>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 20 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  status: { flexShrink: 1, fontSize: size.minor, textAlign: 'center' },
  face: { alignItems: 'center', justifyContent: 'center', gap: 4 },
  label: { fontSize: size.H3, fontWeight: size.midWeight, color: color.font.textInBg },
  time: { fontSize: size.main, color: color.font.textInBg },
});
