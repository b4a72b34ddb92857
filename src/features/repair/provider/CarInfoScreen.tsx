import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { ListItem } from '@/components/list/ListItem';
import { ScreenRoot } from '@/components/ScreenRoot';
import { ScrollView } from '@/components/ScrollView';
import type { ScreenProps } from '@/core/navigation/types';
import { useLoading, useModel } from '@/core/store/hooks';
import { ignoreRefusal, repairTask } from '../orders/model';

export default function CarInfoScreen({ route }: ScreenProps<'RepairCarInfo'>) {
  const { carTrailerId } = route.params;
  const car = useModel(repairTask, (state) => state.carInfo);
  const loading = useLoading(repairTask, 'selectSerCarInfo');

  useEffect(() => {
    repairTask.selectSerCarInfo({ carTrailerId }).catch(ignoreRefusal);
    return () => repairTask.resetState('carInfo');
  }, [carTrailerId]);

  return (
    <ScreenRoot title="车辆详情" pageType="modal" loading={loading}>
      <ScrollView>
        <ListItem
          headerStyle={styles.noHeader}
          contentTitle={car?.id}
          contentData={[
            { label: '车辆品牌', value: car?.carBrand },
            { label: '车辆子品牌', value: car?.carSubBrand },
            { label: '车型', value: car?.carTypeId },
            { label: '车辆类型', value: car?.travelCarCategory?.value },
            { label: '驱动形式', value: car?.driveForm },
            { label: '马力（Ps）', value: car?.horsepower },
            { label: '排量（ML）', value: car?.displacement },
            { label: '变速箱型号', value: car?.gearboxModel },
            { label: '变速箱类型', value: car?.gearboxType?.value },
            { label: '排放标准', value: car?.emissionStandard?.value },
            { label: '国产/进口', value: car?.source?.value },
            { label: '加装液缓', value: car?.addLiquidBuffer?.value },
          ]}
        />
      </ScrollView>
    </ScreenRoot>
  );
}

const styles = StyleSheet.create({ noHeader: { display: 'none' } });
