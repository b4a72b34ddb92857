/*
 * Header link to the handover records, which shows the record count held by the carHandover store.
 */
import { isCounted } from '@/components/cards/Badge';
import { HeaderLink } from '@/components/HeaderLink';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useModel } from '@/core/store/hooks';
import { carHandover } from './model';

export function RecordsLink({ onOpen }: { onOpen?: () => void }) {
  const navigation = useAppNavigation();
  const recordCount = useModel(carHandover, (state) => state.recordCount);

  function open() {
    // The optional callback runs first, so the caller's work has begun before the records screen
    // is asked for.
    onOpen?.();
    navigation.navigate('VehicleHandoverRecords');
  }

  return <HeaderLink label="交接记录" count={isCounted(recordCount) ? recordCount : undefined} onPress={open} />;
}
