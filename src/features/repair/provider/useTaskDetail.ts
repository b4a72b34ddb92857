/*
 * Gathers what the provider's detail screen needs: the order, its ledger, the cost items, one
 * combined busy flag and `open`. The ledger is requested on mount, while `open` checks that the
 * needed data is present before it shows a drawer. Results arrive through the shared `repairTask`
 * store, so they are matched against `repairId` before use.
 */
import { useEffect } from 'react';
import { byBody } from '@/core/async/singleFlight';
import { requireAnswers } from '@/core/hooks/useLookUp';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { isSuccess } from '@/core/http/envelope';
import { useIsBeingSent } from '@/core/send/SendBoundary';
import { useModel, useOwnLoading } from '@/core/store/hooks';
import { useNatures } from '@/features/maintenance/shared/useNatures';
import { toast } from '@/platform/toast';
import { type DrawerType, repairTask } from '../orders/model';
import { useOpenOrder } from '../orders/useOpenOrder';

/** The order on the service provider's screen, its own ledger, and the way into the drawer. */
export function useTaskDetail(repairId: string) {
  const { order, orderLoad } = useOpenOrder('servicerRepairInfo', repairId);
  // The store holds one ledger at a time, so a ledger loaded for another order is treated as none.
  const ledger = useModel(repairTask, (state) => (state.ledgerRepairId === repairId ? state.reportRepairInfo : null));
  const loading = useOwnLoading(repairTask, 'servicerSelectId');
  const sending = useIsBeingSent();
  const costItems = useNatures();

  useEffect(() => {
    void repairTask.selectRepairInfo({ repairId });
    // Runs on leaving and also when `repairId` changes, so neither an open drawer nor a ledger
    // carries over to the next order.
    return () => repairTask.resetState('drawerType', 'reportRepairInfo');
  }, [repairId]);

  const [open, opening] = useSingleFlight(async (drawerType: DrawerType) => {
    if (!requireAnswers(orderLoad)) return;
    // Only the report drawer depends on the ledger, so a missing one is requested again here and
    // the other drawers open without that wait.
    if (drawerType === 'report' && !ledger) {
      const answer = await repairTask.selectRepairInfo({ repairId });
      const { servicerRepairInfo, reportRepairInfo } = repairTask.getState();
      // The store may have moved to another order during the wait; opening the drawer then would
      // show it over the wrong one.
      if (servicerRepairInfo?.repairId !== repairId) return;
      if (!reportRepairInfo) {
        // He has been told why it was refused.
        if (isSuccess(answer) || !answer?.message) toast.error('台账加载失败，请稍后重试');
        return;
      }
    }
    repairTask.update({ drawerType, quotationVisible: true });
  }, byBody);

  return { order, orderLoad, ledger, costItems, loading: loading || sending || opening, open };
}
