/*
 * Lets a driver claim an order by confirming the truck, naming a second driver and adding voucher
 * photos. The button submits the form, validated values go to `claim`, and `prepare` shapes them
 * into the request. After success the screen goes back.
 */
import { StyleSheet } from 'react-native';
import { FloatTemplateLayout } from '@/components/FloatTemplateLayout';
import { QelButton } from '@/components/QelButton';
import type { ScreenProps } from '@/core/navigation/types';
import { useSend } from '@/core/send/useSend';
import { TulvForm } from '@/forms/schema/TulvForm';
import { useXForm } from '@/forms/schema/useXForm';
import { finishedFileIds } from '@/media/finishedFileIds';
import { toast } from '@/platform/toast';
import { insertOrderDriverModifyRecord } from '../api';
import { useScreenOrder, withOrder } from '../shared/withOrder';
import { type ClaimValues, PHOTOS_MISSING, photosFor, schema } from './schema';

function ApplyNewTaskScreen({ navigation }: ScreenProps<'ApplyNewTask'>) {
  const form = useXForm<ClaimValues>();
  const order = useScreenOrder();

  // Returns no request when the photo count is off or the order has no id. A truck left as it was
  // travels as an empty `afterCarId`, so only a different `carId` is sent as a change.
  function prepare({ carId, driverSecond, photos }: ClaimValues) {
    const fileIds = finishedFileIds(photos);
    // Only finished uploads count, and the number must match exactly: two of three finished photos
    // stop the claim.
    if (fileIds.length !== photosFor(order).limit) toast.error(PHOTOS_MISSING);
    else if (order.id)
      return {
        orderId: order.id,
        voucherPhoto: fileIds.join(','),
        afterCarId: carId === order.carId ? '' : carId,
        driverSecondId: driverSecond?.value ?? '',
      };
  }

  const [claim, claiming] = useSend(insertOrderDriverModifyRecord, {
    prepare,
    about: order.id,
    tell: '认领成功！',
    onDone: () => navigation.goBack(),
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
