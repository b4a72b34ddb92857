/*
 * Collects the driver's completion photos in a drawer and reports them for one order. The drawer
 * is opened from outside by setting reportVisible in repairTask, which ApplyRepairScreen does. A
 * valid form is turned into a report by toCompletionReport and sent, and success closes the
 * drawer.
 */
import { NewDrawer } from '@/components/NewDrawer';
import { itsFiles } from '@/core/send/marks';
import { useSend } from '@/core/send/useSend';
import { useModel } from '@/core/store/hooks';
import { TulvForm } from '@/forms/schema/TulvForm';
import { useXForm } from '@/forms/schema/useXForm';
import { updateReport } from '../orders/api';
import { repairTask } from '../orders/model';
import type { CompletionPhotos, OrderKey, RepairOrder } from '../orders/types';
import { toCompletionReport } from './rules';
import { finishChema } from './schemas';

/**
 * Used twice below: to read the order again and as the source for the mark.
 */
const reread = (order: OrderKey) => repairTask.rereadOrder('driverCarInfo', order);

export function FinishRepairDrawer({ order }: { order: RepairOrder }) {
  const form = useXForm<CompletionPhotos>();
  const isOpen = useModel(repairTask, (state) => state.reportVisible);

  // Used for dismissal and for success alike. Resetting the fields keeps the photos of one round
  // from showing up when the drawer is opened again.
  const close = () => {
    repairTask.update({ reportVisible: false });
    form.resetFields();
  };

  const [report, reporting] = useSend(updateReport, {
    about: order.repairId,
    isOpen,
    reread,
    mark: itsFiles(reread),
    onDone: close,
  });

  return (
    <NewDrawer
      isOpen={isOpen}
      drawerTitle="提报"
      drawerHeight="80%"
      loading={reporting}
      closeDrawer={close}
      btns={[{ title: '提报', onPress: form.submit }]}
    >
      <TulvForm
        form={form}
        schema={finishChema}
        onValidateSubmit={(photos) => report(toCompletionReport(photos, order))}
      />
    </NewDrawer>
  );
}
