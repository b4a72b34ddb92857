import { StyleSheet, View } from 'react-native';
import { Gird } from '@/components/cards/Gird';
import { Icons } from '@/components/Icons';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { cost, oilBlueIcon } from '@/icons/records';
import { mineTask } from '../model';
import type { OrderListRow } from '../types';
import { useAddUrea } from '../useAddUrea';

/** What a driver without a task may still do for the vehicle of his last one. */
export function NoTaskGrid({ lastOrder }: { lastOrder: OrderListRow }) {
  const navigation = useAppNavigation();
  const carId = lastOrder.carId ?? '';

  const addUrea = useAddUrea(carId);

  function refuel() {
    mineTask.update({ costInfo: lastOrder });
    navigation.navigate('QrCode');
  }

  const tiles = [
    {
      text: '费用报销',
      icon: <Icons xml={cost} />,
      open: () => navigation.navigate('IncidentReporting', { expenseType: 'noPendingOrder' }),
    },
    { text: '集中加油', icon: <Icons xml={oilBlueIcon} />, open: refuel },
    { text: '尿素加注', icon: <Icons xml={cost} />, open: addUrea },
  ];

  return (
    <View style={styles.box}>
      <Text style={styles.hint}>{'仅在没有"未完成"任务情况下使用'}</Text>
      <Text style={styles.plate}>{carId}</Text>
      <Gird data={tiles} onPress={({ open }) => open()} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    margin: 16,
    paddingTop: 16,
    gap: 8,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: color.background.blockBg,
  },
  hint: { textAlign: 'center', fontSize: size.minor, color: color.font.textTips },
  plate: { textAlign: 'center', fontSize: size.H3, fontWeight: size.midWeight },
});
