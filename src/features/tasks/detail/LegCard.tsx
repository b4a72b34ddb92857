/*
 * Shows one leg of an order as a card: both stations, the leg's key facts, the drivers and the
 * buttons to depart, navigate and arrive. `hiddenCellBtn` decides how the two confirmations look,
 * and `useLegSteps` carries them out. Opening the driver list and the map is left to the caller.
 */
import { StyleSheet, View } from 'react-native';
import { DashLine } from '@/components/cards/DashLine';
import { Glyph } from '@/components/kit/Glyph';
import { QelButton } from '@/components/QelButton';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { cardSurface, color, size } from '@/components/theme';
import { isInternalOrder, withUnit } from '../rules';
import type { Order, SectionPojo } from '../types';
import { Facts } from './Facts';
import { LegStation } from './LegStation';
import { getTrailerId, hiddenCellBtn } from './rules';
import { useLegSteps } from './useLegSteps';

interface Props {
  order: Order;
  section: SectionPojo;
  position: number;
  /**
   * Removes the driver rows, and is also passed on to the rules for the buttons and to the steps.
   */
  isView: boolean;
  onDrivers: () => void;
  onNavigate: () => void;
}

export function LegCard({ order, section, position, isView, onDrivers, onNavigate }: Props) {
  // Each result serves twice: `hidden` and `grey` shape the button, and the whole object goes to
  // the matching step when it is pressed.
  const { depart, arrive } = hiddenCellBtn(order, position, isView);
  const steps = useLegSteps(order, section, isView);
  // Needs both an internal order and a navigation id on the section; without either one the button
  // is left out.
  const navigable = isInternalOrder(order) && Boolean(section.amapMpIdData?.navigationMpid);

  // The truck falls back with `||`, so an empty `carId` on the section also gives way to the
  // order's truck.
  return (
    <View testID={`leg-${section.sectionNum}`} style={styles.card}>
      <Text style={styles.title}>区间线路：{section.sectionNum}</Text>
      <LegStation section={section} end="start" />
      <LegStation section={section} end="arrive" />
      <DashLine />
      <Facts
        facts={{
          车牌号: section.carId || order.carId,
          车挂号: getTrailerId(order, section),
          计划里程: withUnit(section.planMileage, '公里'),
        }}
      />
      {isView ? null : (
        <>
          <DashLine />
          <DriverRow label="主驾司机" name={order.driverFirstName} onPress={onDrivers} />
          <DriverRow label="副驾司机" name={order.driverSecondName} onPress={onDrivers} />
        </>
      )}
      <View style={styles.buttons}>
        {depart.hidden ? null : (
          <ActionButton title="发车确认" grey={depart.grey} onPress={() => steps.depart(depart)} />
        )}
        {navigable ? <ActionButton title="导航" onPress={onNavigate} /> : null}
        {arrive.hidden ? null : (
          <ActionButton title="到达确认" grey={arrive.grey} onPress={() => steps.arrive(arrive)} />
        )}
      </View>
    </View>
  );
}

/**
 * A missing name leaves the row in place and pressable, so `onPress` is still reachable while no
 * second driver is set.
 */
function DriverRow({ label, name, onPress }: { label: string; name?: string | null; onPress: () => void }) {
  return (
    <TouchableOpacityEm aria-label={label} style={styles.driver} onPress={onPress}>
      <Text style={styles.driverLabel}>{label}</Text>
      <Text style={styles.driverName}>{name}</Text>
      <Glyph name="right" size={14} color={color.font.textTips} />
    </TouchableOpacityEm>
  );
}

/**
 * `grey` changes the button's type only; `onPress` is handed over either way, which lets the step
 * respond to a grey button.
 */
function ActionButton({ title, grey, onPress }: { title: string; grey?: boolean; onPress: () => void }) {
  return (
    <QelButton type={grey ? 'gray' : 'primary'} freezeTime={1} style={styles.button} onPress={onPress}>
      {title}
    </QelButton>
  );
}

/**
 * `flex: 1` on each button lets one, two or three of them share the row evenly, whichever are
 * hidden.
 */
const styles = StyleSheet.create({
  card: { ...cardSurface, marginHorizontal: 16, marginBottom: 12, padding: 12 },
  title: { marginBottom: 10, fontSize: size.minor, color: color.font.textTips },
  driver: { height: 40, flexDirection: 'row', alignItems: 'center', gap: 4 },
  driverLabel: { flex: 1, fontSize: size.minor, color: color.font.textTips },
  driverName: { fontSize: size.minor, fontWeight: size.midWeight },
  buttons: { flexDirection: 'row', gap: 8, marginTop: 4 },
  button: { flex: 1, height: 40, paddingHorizontal: 0 },
});
