import { NewDrawer } from '@/components/NewDrawer';
import { useModel, useOwnLoading } from '@/core/store/hooks';
import { TulvForm } from '@/forms/schema/TulvForm';
import { useXForm } from '@/forms/schema/useXForm';
import { repairTask } from '../orders/model';
import type { CompletionPhotos, RepairOrder } from '../orders/types';
import { toCompletionReport } from './rules';
import { finishChema } from './schemas';

export function FinishRepairDrawer({ order }: { order: RepairOrder }) {
  const form = useXForm<CompletionPhotos>();
  const isOpen = useModel(repairTask, (state) => state.reportVisible);
  const reporting = useOwnLoading(repairTask, 'reportRepair');

  const close = () => {
    repairTask.update({ reportVisible: false });
    form.resetFields();
  };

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
        onValidateSubmit={(photos) => repairTask.reportRepair(toCompletionReport(photos, order))}
      />
    </NewDrawer>
  );
}
