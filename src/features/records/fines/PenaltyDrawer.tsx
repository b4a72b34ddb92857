/*
 * Shows the road section held in the `penalty` model in a bottom drawer. The detail screen writes
 * the section and the flag; the drawer itself only lowers the flag.
 */
import { StyleSheet } from 'react-native';
import { ScrollView } from '@/components/ScrollView';
import { useModel } from '@/core/store/hooks';
import { NewDrawer } from '@/newcomponents/NewDrawer';
import { DetailRows } from './DetailRows';
import { penalty } from './model';
import { monitorRows } from './rules';

/** One road section of a timeliness fine. */
export function PenaltyDrawer() {
  const isOpen = useModel(penalty, (state) => state.drawVisible);
  // Closing leaves this record in place, so the rows keep their content while the drawer goes
  // away. Before a first choice it is an empty object.
  const record = useModel(penalty, (state) => state.shipmentMonitorRecord);
  return (
    <NewDrawer isOpen={isOpen} drawerHeight="95%" closeDrawer={() => penalty.update({ drawVisible: false })}>
      <ScrollView contentContainerStyle={styles.content}>
        <DetailRows title="OTM罚款信息" rows={monitorRows(record)} />
      </ScrollView>
    </NewDrawer>
  );
}

const styles = StyleSheet.create({ content: { paddingHorizontal: 16 } });
