/*
 * Lets the driver enter weight and photo for each segment of an order's route. The segments are
 * read into the mineTask model first, and the form appears only once that has succeeded. Saving
 * sends the entries with the order's id, reads the affected data again and returns to the page
 * before.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { FloatTemplateLayout } from '@/components/FloatTemplateLayout';
import { LoadAgain } from '@/components/LoadAgain';
import { Text } from '@/components/Text';
import { color } from '@/components/theme';
import { useEvent } from '@/core/hooks/useEvent';
import { lostIf } from '@/core/hooks/useLookUp';
import { isRefusal } from '@/core/http/envelope';
import type { ScreenProps } from '@/core/navigation/types';
import { itsFiles } from '@/core/send/marks';
import { useFormVisit } from '@/core/send/useFormVisit';
import { useSend } from '@/core/send/useSend';
import { useModel } from '@/core/store/hooks';
import { selectOrderLineLoadInfo, updateOrderLoadAnnex } from '../api';
import { loadFinishedPage } from '../lists/OrderList';
import { mineTask, reloadOrder } from '../model';
import { useScreenOrder, withOrder } from '../shared/withOrder';
import type { LoadEntry } from '../types';
import { LoadForm } from './LoadForm';

function LoadCarScreen({ navigation, route }: ScreenProps<'LoadCar'>) {
  const { id: orderId, carId } = useScreenOrder();
  const segments = useModel(mineTask, (state) => state.orderLineLoadInfo);
  // Undefined while reading, true with segments to fill in, false when there are none to show,
  // 'lost' when the reading failed and can be repeated.
  const [loaded, setLoaded] = useState<boolean | 'lost'>();

  const { formerSends } = useFormVisit();
  const load = useEvent(async () => {
    setLoaded(undefined);
    // Awaited before the segments are read; loaded is already undefined, so the screen shows as
    // loading meanwhile.
    await formerSends();
    const reading = mineTask.selectOrderLineLoadInfo({ id: orderId });
    // A refusal by the server becomes false and shows the notice, whereas other errors become
    // 'lost' and offer another try.
    setLoaded(await reading.catch((error: unknown) => (isRefusal(error) ? false : 'lost')));
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another order has other segments
  useEffect(() => void load(), [orderId, load]);

  const [save, saving] = useSend(updateOrderLoadAnnex, {
    prepare: (orderLoadInfoList: LoadEntry[]) => ({ orderLoadInfoList, orderId }),
    about: orderId,
    // The finished screen shows a list, so its first page is read again. Every other way in has
    // the single order reread.
    reread: () => (route.params?.pushPageNameSource === 'FinishTask' ? loadFinishedPage(1) : reloadOrder({ orderId })),
    mark: itsFiles(() => selectOrderLineLoadInfo({ id: orderId }), { isReplaced: true }),
    onDone: () => navigation.goBack(),
  });

  // The form takes its initial values from the segments, so it must not mount before they are
  // there.
  return (
    <FloatTemplateLayout title="载重录入" loading={loaded === undefined || saving}>
      <LoadAgain lookUps={[lostIf(loaded === 'lost', load)]} />
      {loaded === true ? (
        <LoadForm carId={carId} segments={segments} saving={saving} onSave={save} />
      ) : (
        <Text style={styles.notice}>{loaded === false ? '未获取到分段线路，请返回重试' : ''}</Text>
      )}
    </FloatTemplateLayout>
  );
}

export default withOrder(LoadCarScreen, () => ({ title: '载重录入' }));

const styles = StyleSheet.create({
  notice: { paddingVertical: 48, textAlign: 'center', color: color.font.textTips },
});
