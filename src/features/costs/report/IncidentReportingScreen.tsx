import { FloatTemplateLayout } from '@/components/FloatTemplateLayout';
import type { ScreenProps } from '@/core/navigation/types';
import { useModel } from '@/core/store/hooks';
import { mineTask } from '@/features/tasks/model';
import { CostApplyScreen } from './form/CostApplyScreen';
import { useReportOrder } from './form/useReportOrder';
import { costApply } from './model';
import { ReportedCosts } from './ReportedCosts';
import { useReportScreen } from './useReportScreen';

export default function IncidentReportingScreen({ route }: ScreenProps<'IncidentReporting'>) {
  const { id, expenseType, from, pushPageNameSource } = route.params ?? {};
  const isNaviPage = from === 'naviPage';
  const { stored, loading } = useReportScreen(id, { withViolation: true });
  const order = useModel(mineTask, (state) => state.costInfo);
  const orderId = useReportOrder(expenseType);
  const isAwaited = useModel(costApply, (state) => Boolean(id) && !state.queryInfo.id);

  // The current order's type says nothing about a report that belongs to another order.
  const orderType = !isAwaited && String(orderId) === String(order.id) ? order.orderType?.value : undefined;

  return (
    <FloatTemplateLayout
      title="费用报销"
      loading={loading && !isNaviPage}
      extraDom={<ReportedCosts rows={order.carCostApplyDetailVos} />}
    >
      <CostApplyScreen
        canUpdate
        stored={stored}
        isNaviPage={isNaviPage}
        expenseType={expenseType}
        isFromManageCost={pushPageNameSource === 'ManageCost'}
        orderType={orderType}
      />
    </FloatTemplateLayout>
  );
}
