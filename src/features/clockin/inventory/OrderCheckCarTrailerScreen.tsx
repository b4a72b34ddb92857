/*
 * Lists the vehicles of an order that are due for inventory, and opens the inventory of the one
 * pressed. Each time the screen gains focus, checkInventories asks the server and writes the
 * answer to the task store, from which the list is drawn. The local status only tells the empty
 * state whether the check is pending, answered or lost.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Glyph } from '@/components/kit/Glyph';
import { Touchable } from '@/components/kit/Touchable';
import { ListEmptyComponent } from '@/components/list/ListEmptyComponent';
import { ScreenRoot } from '@/components/ScreenRoot';
import { Text } from '@/components/Text';
import { cardSurface, color } from '@/components/theme';
import { messageOf } from '@/core/errorMessage';
import type { LookUpStatus } from '@/core/hooks/useLookUp';
import { isRefusal } from '@/core/http/envelope';
import type { ScreenProps } from '@/core/navigation/types';
import { useModel, useOwnLoading } from '@/core/store/hooks';
import { checkCarTrailerInventory } from '@/features/inventory/check/model';
import { mineTask } from '@/features/tasks/model';
import { isInventoryDue, vehicleIdsOf } from '@/features/tasks/rules';
import type { Order } from '@/features/tasks/types';
import { toast } from '@/platform/toast';

/** The result is kept in the task store, since the order card's tile goes by it too. */
function checkInventories(order: Order, setStatus: (status: LookUpStatus) => void) {
  // Cleared by the returned function, after which a late answer changes neither the status nor the
  // store.
  let isShown = true;
  setStatus('pending');
  void checkCarTrailerInventory
    .checkCarTrailer({ carTrailerIdList: vehicleIdsOf(order) })
    .catch((error) => {
      // Shown even when the screen has been left, unlike the status below.
      toast.error(messageOf(error));
      // A refusal is an answer from the server, so only other failures count as lost.
      if (isShown) setStatus(isRefusal(error) ? 'answered' : 'lost');
    })
    .then((answer) => {
      // After a failure the catch above yields undefined, so this also stops a failed check from
      // emptying the stored lists.
      if (!isShown || !answer) return;
      setStatus('answered');
      const checkList = answer.data ?? [];
      const needCheckList = checkList.filter(isInventoryDue);
      // The three fields are written together, so the button's flag always agrees with the list it
      // is derived from.
      mineTask.update({ checkList, needCheckList, isShowCheckBtn: needCheckList.length > 0 });
    });
  return () => {
    isShown = false;
  };
}

/** The order's vehicles that are still due for this month's inventory. */
export default function OrderCheckCarTrailerScreen({ navigation, route }: ScreenProps<'OrderCheckCarTrailer'>) {
  const { costInfo } = route.params;
  const due = useModel(mineTask, (state) => state.needCheckList);
  const [status, setStatus] = useState<LookUpStatus>('pending');
  // Holds the stop function of the latest check. A reload from the empty state starts a check
  // outside the focus effect, and the effect's cleanup must end that one, so it reads the ref only
  // when it runs.
  const stopCheck = useRef(() => {});
  // Memoised because useFocusEffect runs again whenever its callback changes; a new function on
  // each render would start a check with each change of status.
  const check = useCallback(() => {
    stopCheck.current = checkInventories(costInfo, setStatus);
    return () => stopCheck.current();
  }, [costInfo]);
  useFocusEffect(check);

  // After a lost check the empty state stands above the vehicles still in the store, so both can
  // be visible.
  return (
    <ScreenRoot title="车辆盘点" loading={useOwnLoading(checkCarTrailerInventory, 'checkCarTrailer')}>
      {status === 'lost' || due.length === 0 ? <ListEmptyComponent load={{ status, reload: check }} /> : null}
      {due.map(({ id, carTrailerId, inventoryType }) => {
        const label = `${inventoryType?.name === 'HEAD' ? '车牌号' : '车挂号'}：${carTrailerId ?? ''}`;
        return (
          <Touchable
            key={label}
            aria-label={label}
            style={styles.card}
            onPress={() => navigation.navigate('CheckCarTrailerInventory', { idFromRoute: id })}
          >
            <Text>{label}</Text>
            <Glyph name="right" size={16} color={color.font.textTips} />
          </Touchable>
        );
      })}
    </ScreenRoot>
  );
}

const styles = StyleSheet.create({
  card: {
    ...cardSurface,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: 12,
    marginHorizontal: 16,
    padding: 16,
  },
});
