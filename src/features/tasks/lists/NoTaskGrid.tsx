/*
 * Shows the plate of the last finished order's vehicle with tiles for expenses, refuelling and
 * urea. Ongoingtask puts it in place of the empty list. Each tile hands on its context
 * differently: by a route parameter, by the held order or by the plate given to the hook.
 */
import { StyleSheet, View } from 'react-native';
import { Icons } from '@/components/Icons';
import { Loading } from '@/components/Loading';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { cardSurface, color, size } from '@/components/theme';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useBackStep } from '@/core/navigation/useSmartBack';
import { cost, oilBlueIcon } from '@/icons/records';
import { holdOrder } from '../model';
import type { OrderListRow } from '../types';
import { useAddUrea } from '../useAddUrea';

/** What a driver without a task may still do for the vehicle of his last one. */
export function NoTaskGrid({ lastOrder }: { lastOrder: OrderListRow }) {
  const navigation = useAppNavigation();
  // An order without a plate gives an empty string, which leaves the plate line blank.
  const carId = lastOrder.carId ?? '';

  const [addUrea, isChecking] = useAddUrea(carId);
  const goBack = useBackStep();

  // The scan page gets no parameters, so the order has to be held before it opens.
  function refuel() {
    holdOrder(lastOrder);
    navigation.navigate('QrCode');
  }

  // The text is also the React key and the accessible name, so no two tiles may share it.
  const tiles = [
    {
      text: '费用报销',
      icon: cost,
      open: () => navigation.navigate('IncidentReporting', { expenseType: 'noPendingOrder' }),
    },
    { text: '集中加油', icon: oilBlueIcon, open: refuel },
    { text: '尿素加注', icon: cost, open: addUrea },
  ];

  // The tiles call open without arguments, which keeps the press event from reaching addUrea as a
  // parameter. The loading cover at the end shows while the urea check runs.
  return (
    <View style={styles.box}>
      <Text style={styles.hint}>{'仅在没有"未完成"任务情况下使用'}</Text>
      <Text style={styles.plate}>{carId}</Text>
      <View style={styles.tiles}>
        {tiles.map(({ text, icon, open }) => (
          <TouchableOpacityEm key={text} aria-label={text} onPress={() => open()} style={styles.tile}>
            <Icons xml={icon} />
            <Text style={styles.label}>{text}</Text>
          </TouchableOpacityEm>
        ))}
      </View>
      <Loading loading={isChecking} onBack={goBack} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { ...cardSurface, margin: 16, paddingTop: 16, gap: 8 },
  tiles: { flexDirection: 'row' },
  tile: { flex: 1, paddingVertical: 16, gap: 8, alignItems: 'center' },
  label: { fontSize: size.minor },
  hint: { textAlign: 'center', fontSize: size.minor, color: color.font.textTips },
  plate: { textAlign: 'center', fontSize: size.H3, fontWeight: size.midWeight },
});
