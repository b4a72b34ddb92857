import { useEffect } from 'react';
import { useLoading, useModel } from '@/core/store/hooks';
import { maintenanceDetails } from '@/features/maintenance/ledger/model';
import { toast } from '@/platform/toast';
import { type DrawerType, ignoreRefusal, repairTask } from '../orders/model';
import { useOpenOrder } from '../orders/useOpenOrder';

/** The order on the service provider's screen, its own ledger, and the way into the drawer. */
export function useTaskDetail(repairId: string) {
  const order = useOpenOrder('servicerRepairInfo', repairId);
  const ledger = useModel(repairTask, (state) => (state.ledgerRepairId === repairId ? state.reportRepairInfo : null));
  const loading = useLoading(repairTask, 'servicerSelectId', 'updateQuote', 'updateBackQuote', 'saveAccount');

  useEffect(() => {
    repairTask.selectRepairInfo({ repairId }).catch(ignoreRefusal);
    maintenanceDetails.getMaintainOptions().catch(ignoreRefusal);
    return () => repairTask.resetState('drawerType');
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

  return { order, ledger, loading, open: (type: DrawerType) => void openDrawer(type).catch(ignoreRefusal) };
}
