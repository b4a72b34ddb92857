import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { FloatTemplateLayout } from '@/components/FloatTemplateLayout';
import { Text } from '@/components/Text';
import { color } from '@/components/theme';
import type { ScreenProps } from '@/core/navigation/types';
import { useLoading, useModel } from '@/core/store/hooks';
import { mineTask } from '../model';
import { LoadForm } from './LoadForm';

export default function LoadCarScreen({ route }: ScreenProps<'LoadCar'>) {
  // Reloads empty the store's order for a while; this screen stays with the one that it was opened for.
  const [{ id: orderId, carId }] = useState(() => mineTask.getState().costInfo);
  const segments = useModel(mineTask, (state) => state.orderLineLoadInfo);
  const saving = useLoading(mineTask, 'insertLoadCar');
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

const styles = StyleSheet.create({
  notice: { paddingVertical: 48, textAlign: 'center', color: color.font.textTips },
});
