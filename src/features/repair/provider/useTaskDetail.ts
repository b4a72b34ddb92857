import { useEffect } from 'react';
import { useModel, useOwnLoading } from '@/core/store/hooks';
import { useNatures } from '@/features/maintenance/shared/useNatures';
import { toast } from '@/platform/toast';
import { type DrawerType, ignoreRefusal, repairTask } from '../orders/model';
import { useOpenOrder } from '../orders/useOpenOrder';

/** The order on the service provider's screen, its own ledger, and the way into the drawer. */
export function useTaskDetail(repairId: string) {
  const { order, orderLoad } = useOpenOrder('servicerRepairInfo', repairId);
  const ledger = useModel(repairTask, (state) => (state.ledgerRepairId === repairId ? state.reportRepairInfo : null));
  const loading = useOwnLoading(repairTask, 'servicerSelectId', 'updateQuote', 'updateBackQuote', 'saveAccount');
  const costItems = useNatures();

  useEffect(() => {
    repairTask.selectRepairInfo({ repairId }).catch(ignoreRefusal);
    return () => repairTask.resetState('drawerType', 'reportRepairInfo');
  }, [repairId]);

  async function openDrawer(drawerType: DrawerType) {
    if (drawerType === 'report' && !ledger) {
      await repairTask.selectRepairInfo({ repairId });
      const { servicerRepairInfo, reportRepairInfo } = repairTask.getState();
      if (servicerRepairInfo?.repairId !== repairId) return;
      if (!reportRepairInfo) return toast.error('台账加载失败，请稍后重试');
    }
    repairTask.update({ drawerType, quotationVisible: true });
  }

  return {
    order,
    orderLoad,
    ledger,
    costItems,
    loading,
    open: (type: DrawerType) => void openDrawer(type).catch(ignoreRefusal),
  };
}
