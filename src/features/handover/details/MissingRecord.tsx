import { ListEmptyComponent } from '@/components/list/ListEmptyComponent';
import type { Awaiting } from '@/core/hooks/useLookUp';
import { Spinner } from '../Spinner';

/** In place of a record that is being read, or that has been deleted meanwhile. For a lost one there is `LoadAgain`. */
export function MissingRecord({ status }: Pick<Awaiting, 'status'>) {
  if (status === 'pending') return <Spinner />;
  return status === 'answered' ? <ListEmptyComponent /> : null;
}
