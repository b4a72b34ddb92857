import { StyleSheet } from 'react-native';
import { FloatTemplateLayout } from '@/components/FloatTemplateLayout';
import { QelButton } from '@/components/QelButton';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import type { ScreenProps } from '@/core/navigation/types';
import { TulvForm } from '@/forms/schema/TulvForm';
import { useXForm } from '@/forms/schema/useXForm';
import { finishedFileIds } from '@/media/finishedFileIds';
import { toast } from '@/platform/toast';
import { mineTask } from '../model';
import { useScreenOrder, withOrder } from '../shared/withOrder';
import { type ClaimValues, PHOTOS_MISSING, photosFor, schema } from './schema';

function ApplyNewTaskScreen({ navigation }: ScreenProps<'ApplyNewTask'>) {
  const form = useXForm<ClaimValues>();
  const order = useScreenOrder();

  const [claim, claiming] = useSingleFlight(async ({ carId, driverSecond, photos }: ClaimValues) => {
    const fileIds = finishedFileIds(photos);
    if (fileIds.length !== photosFor(order).limit) return toast.error(PHOTOS_MISSING);
    if (!order.id) return;
    const answer = await mineTask
      .insertOrderDriverModifyRecord({
        orderId: order.id,
        voucherPhoto: fileIds.join(','),
        afterCarId: carId === order.carId ? '' : carId,
        driverSecondId: driverSecond?.value ?? '',
      })
      .catch(() => null);
    if (!answer) return;
    toast.success('认领成功！');
    if (navigation.isFocused()) navigation.goBack();
  });

  return (
    <FloatTemplateLayout title="执行任务" loading={claiming}>
      <TulvForm form={form} schema={schema(order)} onValidateSubmit={claim} />
      <QelButton style={styles.button} onPress={form.submit}>
        执行任务
      </QelButton>
    </FloatTemplateLayout>
  );
}

export default withOrder(ApplyNewTaskScreen, () => ({ title: '执行任务' }));

const styles = StyleSheet.create({ button: { margin: 16 } });
