/*
 * Lets the user enter a cost report or change a stored one, next to the costs already reported for
 * the order. The route's id goes to useReportScreen, which yields the stored report and the enums,
 * while useReportOrder picks the order from expenseType and the presence of an id. That order then
 * supplies the form's finish time and order type as well as the earlier costs.
 */
import { FloatTemplateLayout } from '@/components/FloatTemplateLayout';
import type { ScreenProps } from '@/core/navigation/types';
import { withOrder } from '@/features/tasks/shared/withOrder';
import { CostApplyScreen } from './form/CostApplyScreen';
import { useReportOrder } from './form/useReportOrder';
import { costApply } from './model';
import { ReportedCosts } from './ReportedCosts';
import { useReportScreen } from './useReportScreen';

function IncidentReportingScreen({ route }: ScreenProps<'IncidentReporting'>) {
  const { id, expenseType, from, pushPageNameSource } = route.params ?? {};
  const isNaviPage = from === 'naviPage';
  const { stored, enums, loading } = useReportScreen(id);
  const { orderId, order } = useReportOrder(expenseType, Boolean(id));
  const orderType = order.orderType?.value;

  return (
    <FloatTemplateLayout
      title="费用报销"
      loading={loading && !isNaviPage}
      extraDom={<ReportedCosts rows={order.carCostApplyDetailVos} />}
    >
      <CostApplyScreen
        canUpdate
        stored={stored}
        enums={enums}
        isNaviPage={isNaviPage}
        orderId={orderId}
        finishTime={order.transportFinishTime}
        isFromManageCost={pushPageNameSource === 'ManageCost'}
        orderType={orderType}
      />
    </FloatTemplateLayout>
  );
}

/**
 * The queue for an order id ends in the costApply state, which is read with getState inside the
 * callback, so its value counts at the time of the call and not at import.
 */
export default withOrder(IncidentReportingScreen, ({ route: { params } }) => ({
  title: '费用报销',
  // A stored report, and one for a finished order, name their order themselves.
  optional: Boolean(params?.id || params?.expenseType || costApply.getState().queryInfo.orderId),
}));
