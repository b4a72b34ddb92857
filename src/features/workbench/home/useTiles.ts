import { useUser } from '@/core/hooks/useUser';
import { users } from '@/core/models/users';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useModel } from '@/core/store/hooks';
import type { GridItem } from '../tiles/GridItem';
import { openTile } from '../tiles/openTile';
import { getDriverAuths, getServiceAuths } from '../tiles/tileTables';

/** The user's tiles with their badges, and what a press on one does. */
export function useTiles(isDriver: boolean) {
  const navigation = useAppNavigation();
  const user = useUser();
  const count = useModel(users, (state) => state.count);
  const tiles = isDriver ? getDriverAuths(user, count, 0, 0) : getServiceAuths(user, 0, 0, 0, 0);
  return { tiles, gridPress: (tile: GridItem) => openTile(navigation, tile) };
}
