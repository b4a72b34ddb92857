/*
 * Lays out one transport order as a card: its stations in route order, a grid of order data, and
 * the buttons that start or end the transport. What may be shown is decided elsewhere:
 * `trailerChip` and `transportButtons` work from `facts`, and `useTiles` supplies the action
 * tiles. The card holds no state of its own for sending; it asks `isSending` and passes presses up
 * through its callbacks.
 */
import { StyleSheet, View } from 'react-native';
import { CardPro } from '@/components/cards/CardPro';
import { QelButton } from '@/components/QelButton';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { withUnit } from '../rules';
import type { StationEntry } from '../types';
import { type CardFacts, trailerChip, transportButtons } from './cardRules';
import type { TransportChange } from './rules';
import { Station } from './Station';
import type { CheckOrderInfo } from './useAssignmentCheck';
import { useTiles } from './useTiles';

interface Props {
  facts: CardFacts;
  checkOrderInfo: CheckOrderInfo;
  btnPress: (change: TransportChange) => void;
  /**
   * Asked for each change separately, so the spinner appears on the pressed button alone.
   */
  isSending: (change: TransportChange) => boolean;
  /**
   * The index goes along because the station alone does not tell two passes of the same place
   * apart.
   */
  onScanPress: (station: StationEntry, index: number) => void;
  onLongPressAddress: (address: string) => void;
}

/**
 * The keys are the changes that `transportButtons` returns, so a further kind of change needs a
 * label here.
 */
const BUTTON_LABELS = { start: '开始运输', finish: '结束运输' };

/** One order with its stations, its data, the buttons that start and end it, and its action tiles. */
export function Card({ facts, checkOrderInfo, btnPress, isSending, onScanPress, onLongPressAddress }: Props) {
  const { order } = facts;
  const stations = order.stopDetailVos ?? [];
  const tiles = useTiles(facts, checkOrderInfo);
  // An empty list drops the whole button row, padding included.
  const buttons = transportButtons(facts);

  // While one change is being sent all buttons are disabled, so start and finish cannot be sent
  // side by side from this card. The mileage field has two faces: the settled figure once the
  // order is finished, the planned one before.
  return (
    <CardPro headerTitle={order.orderType?.value} btnList={tiles}>
      <View style={styles.stations}>
        {stations.map((station, index) => (
          <Station
            // biome-ignore lint/suspicious/noArrayIndexKey: a route can pass a station twice
            key={index}
            station={station}
            isLast={index === stations.length - 1}
            chip={trailerChip(station, index, facts)}
            onChipPress={() => onScanPress(station, index)}
            onAddressPress={onLongPressAddress}
          />
        ))}
      </View>
      <View style={styles.data}>
        <Datum wide label="运输凭单号" value={order.id} />
        <Datum label="车牌号" value={order.carId} />
        <Datum label="主驾司机" value={order.driverFirstName} />
        <Datum label="副驾司机" value={order.driverSecondName} />
        {order.isOrderFinish ? (
          <Datum label="结算里程" value={withUnit(order.statementMileage, '公里', '')} />
        ) : (
          <Datum label="计划里程" value={withUnit(order.plannedMileage, '公里', '')} />
        )}
        <Datum label="标准油耗" value={withUnit(order.fuelStandard, '升', '')} />
        <Datum label="业务类型" value={order.orderType?.value} />
      </View>
      {buttons.length > 0 ? (
        <View style={styles.buttons}>
          {buttons.map((change) => (
            <QelButton
              key={change}
              freezeTime={500}
              loading={isSending(change)}
              disable={buttons.some(isSending)}
              style={styles.button}
              onPress={() => btnPress(change)}
            >
              {BUTTON_LABELS[change]}
            </QelButton>
          ))}
        </View>
      ) : null}
    </CardPro>
  );
}

/**
 * A wide field fills a row by itself and its value can be selected, which here applies to the
 * order number alone. A null or missing value leaves the label standing over an empty text, so the
 * grid keeps its places.
 */
function Datum({ label, value, wide = false }: { label: string; value?: string | null; wide?: boolean }) {
  return (
    <View style={wide ? styles.wholeRow : styles.third}>
      <Text style={styles.label}>{label}</Text>
      <Text selectable={wide} style={styles.value}>
        {value}
      </Text>
    </View>
  );
}

/**
 * Three fields of 33.3% add up to 99.9% and fit on one row; a share rounded up to 33.4% would make
 * 100.2% and wrap the third. After the full-width order number, the six others thus form two rows
 * of three.
 */
const styles = StyleSheet.create({
  stations: { marginTop: 30, paddingHorizontal: 16 },
  data: {
    marginHorizontal: 16,
    paddingVertical: 16,
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: 12,
    borderTopWidth: size.hairlineWidth,
    borderColor: color.border.split,
  },
  wholeRow: { width: '100%' },
  third: { width: '33.3%', paddingRight: 8 },
  label: { fontSize: size.tips, color: color.font.textTips },
  value: { marginTop: 2, fontSize: size.minor, fontWeight: size.midWeight },
  buttons: { paddingHorizontal: 16, paddingBottom: 16, flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});
