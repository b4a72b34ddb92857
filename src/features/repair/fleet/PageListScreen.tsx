/*
 * Lists the fleet's repair orders and leads to creating one or opening its details. Pages come
 * through repairTask.fleetSelectPage. The screen also watches isInsertSuccess in repairTask, which
 * CreateRepairScreen raises after sending, and refreshes the list through its ref.
 */
import { useEffect, useRef } from 'react';
import { Glyph } from '@/components/kit/Glyph';
import { Pressable } from '@/components/kit/Pressable';
import { TulvFlatList, type TulvFlatListHandle } from '@/components/paging/TulvFlatList';
import { ScreenRoot } from '@/components/ScreenRoot';
import { themeVars } from '@/components/theme';
import type { ScreenProps } from '@/core/navigation/types';
import { useModel } from '@/core/store/hooks';
import { repairTask } from '../orders/model';
import type { RepairOrder } from '../orders/types';
import { RepairCard } from '../shared/RepairCard';

export default function PageListScreen({ navigation }: ScreenProps<'FleetRepair'>) {
  const list = useRef<TulvFlatListHandle<RepairOrder>>(null);
  const isInsertSuccess = useModel(repairTask, (state) => state.isInsertSuccess);

  // The flag is cleared before the refresh starts. That change runs the effect once more, but it
  // then finds false and stops, so one creation causes one refresh and the next can raise the flag
  // again.
  useEffect(() => {
    if (!isInsertSuccess) return;
    repairTask.update({ isInsertSuccess: false });
    // The optional call does nothing if the list is not mounted, and `void` marks the promise as
    // deliberately not awaited.
    void list.current?.executeRefreshAction();
  }, [isInsertSuccess]);

  const create = () => navigation.push('CreateFleetRepair', { type: 'add' });

  return (
    <ScreenRoot
      title="车队维修保养"
      headerRight={
        <Pressable role="button" aria-label="新增" onPress={create}>
          <Glyph name="plus" size={20} color={themeVars.black} />
        </Pressable>
      }
    >
      <TulvFlatList<RepairOrder>
        ref={list}
        uncontrolled
        onFetch={repairTask.fleetSelectPage}
        keyExtractor={(order) => order.repairId}
        renderItem={({ item }) => (
          <RepairCard order={item} onOpen={() => navigation.push('FleetRepairDetail', { repairId: item.repairId })} />
        )}
      />
    </ScreenRoot>
  );
}
