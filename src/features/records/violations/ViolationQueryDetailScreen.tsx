/*
 * Looks up one violation by the car and serial number from the route and shows it, or the empty
 * component while there is no record.
 */
import { ListEmptyComponent } from '@/components/list/ListEmptyComponent';
import { ScreenRoot } from '@/components/ScreenRoot';
import { isPending, useLookUp } from '@/core/hooks/useLookUp';
import type { ScreenProps } from '@/core/navigation/types';
import { getCarViolationMobileById } from './api';
import { ViolationRecord } from './ViolationRecord';

export default function ViolationQueryDetailScreen({ route }: ScreenProps<'ViolationQueryDetail'>) {
  const { carId, serialNum } = route.params ?? {};
  // The route may carry no params, so the lookup gets undefined unless both values are present and
  // not empty.
  const reading = useLookUp(getCarViolationMobileById, carId && serialNum ? { carId, serialNum } : undefined);

  return (
    <ScreenRoot title="违章详情" loading={isPending(reading)}>
      {reading.data ? <ViolationRecord record={reading.data} /> : <ListEmptyComponent load={reading} />}
    </ScreenRoot>
  );
}
