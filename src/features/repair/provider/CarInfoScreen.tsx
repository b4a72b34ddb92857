/*
 * Shows the servicer the technical record of one vehicle, looked up by the plate in the route. The
 * lookup passes through three displays: a loading state while it is pending, the list of
 * properties once data is there, and otherwise the empty component, which receives the lookup
 * itself.
 */
import { StyleSheet } from 'react-native';
import { ListEmptyComponent } from '@/components/list/ListEmptyComponent';
import { ListItem } from '@/components/list/ListItem';
import { ScreenRoot } from '@/components/ScreenRoot';
import { ScrollView } from '@/components/ScrollView';
import { isPending, useLookUp } from '@/core/hooks/useLookUp';
import type { ScreenProps } from '@/core/navigation/types';
import { selectSerCarInfo } from '../orders/api';

export default function CarInfoScreen({ route }: ScreenProps<'RepairCarInfo'>) {
  const { carTrailerId } = route.params;
  const reading = useLookUp(selectSerCarInfo, { carTrailerId });
  // Stays undefined or null until an answer with data arrives, and also when the lookup yields
  // none; both cases take the empty branch below.
  const car = reading.data;

  // Enum properties are shown through value with optional chaining, since any field of the record
  // may be null or missing.
  return (
    <ScreenRoot title="车辆详情" pageType="modal" loading={isPending(reading)}>
      {car ? (
        <ScrollView>
          <ListItem
            headerStyle={styles.noHeader}
            contentTitle={car.id}
            contentData={[
              { label: '车辆品牌', value: car.carBrand },
              { label: '车辆子品牌', value: car.carSubBrand },
              { label: '车型', value: car.carTypeId },
              { label: '车辆类型', value: car.travelCarCategory?.value },
              { label: '驱动形式', value: car.driveForm },
              { label: '马力（Ps）', value: car.horsepower },
              { label: '排量（ML）', value: car.displacement },
              { label: '变速箱型号', value: car.gearboxModel },
              { label: '变速箱类型', value: car.gearboxType?.value },
              { label: '排放标准', value: car.emissionStandard?.value },
              { label: '国产/进口', value: car.source?.value },
              { label: '加装液缓', value: car.addLiquidBuffer?.value },
            ]}
          />
        </ScrollView>
      ) : (
        <ListEmptyComponent load={reading} />
      )}
    </ScreenRoot>
  );
}

/**
 * Hides the list item's own header, so only the title and the rows of properties remain.
 */
const styles = StyleSheet.create({ noHeader: { display: 'none' } });
