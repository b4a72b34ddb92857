import { ScreenRoot } from '@/components/ScreenRoot';
import { END } from '@/core/enums';
import { useUser } from '@/core/hooks/useUser';
import type { ScreenProps } from '@/core/navigation/types';
import { type KindRoute, kindOf } from '../kinds';
import { RecordList } from './RecordList';

/** The user's own inspections. Each opens as an ended one, so that nothing is handled from here. */
export default function HistoryScreen({ route }: ScreenProps<KindRoute<'history'>>) {
  const createCode = useUser()?.code ?? undefined;
  return (
    <ScreenRoot title="历史记录">
      <RecordList kind={kindOf(route.name)} filter={{ createCode }} opensAs={END} />
    </ScreenRoot>
  );
}
