/*
 * Shows the fleet one repair order, read-only, with the decision it may call for. useOpenOrder
 * supplies the order and the state of its loading; the order fills the form, and both go to
 * Decision, which offers a button if a step is due.
 */
import { FloatTemplateLayout } from '@/components/FloatTemplateLayout';
import { LoadAgain } from '@/components/LoadAgain';
import type { ScreenProps } from '@/core/navigation/types';
import { useIsBeingSent } from '@/core/send/SendBoundary';
import { useOwnLoading } from '@/core/store/hooks';
import { repairTask } from '../orders/model';
import { useOpenOrder } from '../orders/useOpenOrder';
import { ReadForm } from '../shared/ReadForm';
import { Decision } from './Decision';
import { orderValues } from './rules';
import { prewSchema } from './schemas';

export default function RepairDetailScreen({ route }: ScreenProps<'FleetRepairDetail'>) {
  const { order, orderLoad } = useOpenOrder('fleetCarInfo', route.params.repairId);
  const loading = useOwnLoading(repairTask, 'fleetSelectId');
  // Decision shows no loading state of its own, so the screen combines this with the loading of
  // the order.
  const deciding = useIsBeingSent();

  return (
    <FloatTemplateLayout
      title="工单详情"
      loading={loading || deciding}
      loadingDom={order ? <Decision order={order} orderLoad={orderLoad} /> : null}
    >
      <LoadAgain lookUps={[orderLoad]} />
      <ReadForm schema={prewSchema(order)} values={order ? orderValues(order) : {}} readOnly readOnlyVerticalLayout />
    </FloatTemplateLayout>
  );
}
