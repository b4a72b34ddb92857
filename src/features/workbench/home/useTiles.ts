/*
 * Turns the audience, the user and the counters into the list of tiles, and handles a press on
 * one. Most presses go straight to the tile opener, but moving trailers is checked twice: once on
 * mount to decide whether its tile is shown, and again with the location before it opens.
 */
import { useEffect, useState } from 'react';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { useUser } from '@/core/hooks/useUser';
import type { Endpoint } from '@/core/http/endpoints';
import { dataOf } from '@/core/http/envelope';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { dailyReport } from '@/features/costs/daily/model';
import { checkMoveTrailerDriver, checkMoveTrailerDriverWithLocation } from '@/features/trailers/moveTasks/api';
import { toast } from '@/platform/toast';
import type { GridItem } from '../tiles/GridItem';
import { openTile } from '../tiles/openTile';
import { getDriverAuths, getServiceAuths } from '../tiles/tileTables';
import type { Audience } from './rules';
import { useCounters } from './useCounters';

/** Only a plain no counts: a check that fails must not keep a driver from his work. */
const passes = async (check: Endpoint<object, boolean>) => dataOf(await check({}, { silentError: true })) !== false;

/** The user's tiles with their badges, and what a press on one does. */
export function useTiles(audience: Audience) {
  const navigation = useAppNavigation();
  const user = useUser();
  const counts = useCounters(audience);
  // Starts as false, so the tile stays hidden until the check has answered and does not vanish
  // under a finger.
  const [movesTrailers, setMovesTrailers] = useState(false);

  useEffect(() => {
    void passes(checkMoveTrailerDriver).then(setMovesTrailers);
  }, []);

  // The check takes time, and the user may have left meanwhile: the focus test keeps a late answer
  // from opening a screen over another one.
  const [openMoveTasks] = useSingleFlight(async (tile: GridItem) => {
    if (!(await passes(checkMoveTrailerDriverWithLocation))) toast.info('分拨不存在');
    else if (navigation.isFocused()) openTile(navigation, tile);
  });

  function gridPress(tile: GridItem) {
    // Returns here, so this tile opens through the check and not by the general call below.
    if (tile.url === 'MoveTrailerTask') return void openMoveTasks(tile);
    if (tile.url === 'DailyReportAdd') void dailyReport.rest();
    openTile(navigation, tile);
  }

  const tiles =
    audience === 'service'
      ? getServiceAuths(
          user,
          counts.upkeepTasks,
          counts.batchRepairs,
          counts.rejectedMaintenance,
          counts.rejectedGreasing,
        )
      : getDriverAuths(user, counts.fuelConfirm, counts.violations, counts.deviceRepairs);

  // The filter sits after both tables, so it holds for drivers and service users alike.
  return { tiles: tiles.filter(({ url }) => movesTrailers || url !== 'MoveTrailerTask'), gridPress };
}
