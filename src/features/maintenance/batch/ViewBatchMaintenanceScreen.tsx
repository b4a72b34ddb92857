/*
 * Displays one batch repair from the route parameters alone, without a request. No callbacks are
 * passed on, so neither the name nor an item can be pressed.
 */
import { List } from '@/components/list/List';
import { ScreenRoot } from '@/components/ScreenRoot';
import type { ScreenProps } from '@/core/navigation/types';
import { BatchHeader, RepairItemRow } from './BatchRows';

export default function ViewBatchMaintenanceScreen({ route }: ScreenProps<'ViewBatchMaintenance'>) {
  const { carId, batchRepairName, detail } = route.params;
  // Repair texts may repeat, so the index serves as the key; missing details leave just the
  // header.
  return (
    <ScreenRoot title="详情">
      <List
        data={detail ?? []}
        ListHeaderComponent={<BatchHeader carId={carId} batchRepairName={batchRepairName} />}
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item }) => <RepairItemRow detail={item} />}
      />
    </ScreenRoot>
  );
}
