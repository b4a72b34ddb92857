import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { FloatTemplateLayout } from '@/components/FloatTemplateLayout';
import { Text } from '@/components/Text';
import { color } from '@/components/theme';
import type { ScreenProps } from '@/core/navigation/types';
import { useModel, useOwnLoading } from '@/core/store/hooks';
import { mineTask } from '../model';
import { useScreenOrder, withOrder } from '../shared/withOrder';
import { LoadForm } from './LoadForm';

function LoadCarScreen({ route }: ScreenProps<'LoadCar'>) {
  const { id: orderId, carId } = useScreenOrder();
  const segments = useModel(mineTask, (state) => state.orderLineLoadInfo);
  const saving = useOwnLoading(mineTask, 'insertLoadCar');
  const [loaded, setLoaded] = useState<boolean>();

  useEffect(() => {
    mineTask.selectOrderLineLoadInfo({ id: orderId }).then(setLoaded, () => setLoaded(false));
  }, [orderId]);

  return (
    <FloatTemplateLayout title="载重录入" loading={loaded === undefined || saving}>
      {loaded ? (
        <LoadForm
          carId={carId}
          segments={segments}
          onSave={(orderLoadInfoList) =>
            mineTask.insertLoadCar({ orderLoadInfoList, orderId, pushPageNameSource: route.params?.pushPageNameSource })
          }
        />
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
