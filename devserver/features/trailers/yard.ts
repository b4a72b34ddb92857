/*
 * Builds a yard of 36 trailers and serves paging, lookup and the start and cancelling of a move.
 * The yard is shared state and its records are changed in place: a move is written to the
 * trailer's moveTrailer and taken away by setting null, so later lookups and pages show it. The
 * search for nearby sites leaves the yard alone and ranks the fleet's sites by distance.
 */
import type { NearbySiteQuery, TrailerInfoRecord, TrailerMove, TrailerPageQuery } from '@/features/trailers/info/types';
import { drivers } from '../../fleet/people';
import { allSites, centres, metresBetween } from '../../fleet/sites';
import { tractors, trailers } from '../../fleet/vehicles';
import { refuse } from '../../framework/answers';
import { defineEndpoints, defineState } from '../../framework/feature';
import { cycle, like, paged, times } from '../../framework/rows';

// The app never fetches these groups; it only shows the records.
const shown = (key: number, name: string, value: string) => ({ key, name, value });
const BIG = shown(60103, 'BIG', '17.5米');
const MIDDLE = shown(60102, 'MIDDLE', '13.7米');
const SMALL = shown(60101, 'SMALL', '12.5米');

/** The trailers that stand at the centres, the fleet's own first. */
export const yardTrailers = defineState(() =>
  times(36, (index): TrailerInfoRecord & { locationName: string } => {
    // Indexes 0 to 25 stand in Shanghai; the other ten are shared between Suzhou and Hangzhou.
    const site = index < 26 ? centres.shanghai : cycle([centres.suzhou, centres.hangzhou], index);
    // The same index picks the vehicle for carId below, so that vehicle belongs to the fleet named
    // here.
    const { fleetName } = cycle(tractors, index);
    // Once the fleet's own trailers run out, plate and idle time are computed from the index: 30
    // gives 沪M4210挂 (3100 + 1110) and 4小时40分钟.
    return {
      trailerId: trailers[index]?.id ?? `沪M${3100 + index * 37}挂`,
      locationName: site.name,
      address: site.address,
      fleetName,
      zoneName: '华东大区',
      carTrailerSize: cycle([BIG, BIG, MIDDLE, MIDDLE, MIDDLE, SMALL, BIG, MIDDLE], index),
      trailerMaterial: cycle([shown(60201, 'ALUMINIUM', '铝合金'), shown(60202, 'STEEL', '钢制')], index),
      transportStatus: shown(60301, 'FREE', '空闲'),
      freeTimeLengthVo: `${(index % 9) + 1}小时${10 + index}分钟`,
      scheduleName: cycle(['南京-上海01', '合肥-上海02', '武汉-杭州01'], index),
      businessType: index % 4 === 3 ? shown(60402, 'VIRTUAL_BUSINESS', '虚拟业务') : shown(60401, 'TRUNK', '干线'),
      driverFirstName: cycle(drivers, index).driverName,
      driverFleetName: fleetName,
      carId: cycle(tractors, index).id,
      fleetStatus: shown(60501, 'USABLE', '可用'),
      trailerOperateStatus: shown(60601, 'IN_SERVICE', '运营中'),
      trailerStatus: shown(60701, 'NORMAL', '正常'),
      moveTrailer: null,
    };
  }),
);

export const yardEndpoints = defineEndpoints(({ json, use }) => {
  const yard = use(yardTrailers);
  const find = (id: string) => yard.find(({ trailerId }) => trailerId === id) ?? refuse('未找到该挂车');
  // The first move gets 501.
  let lastMoveId = 500;

  json<NearbySiteQuery>('/api/tyreReport/selectDistance', ({ name, num, ...position }) => {
    // Each coordinate falls back to the Shanghai centre on its own, and only when it is undefined,
    // not when it is null.
    const { latitude = centres.shanghai.latitude, longitude = centres.shanghai.longitude } = position;
    // The map makes new objects, so sorting leaves allSites in its order. Distances are rounded to
    // a tenth of a kilometre: 12345 metres become 12.3. The cut to num follows the sort, so that
    // the nearest remain.
    return like(allSites, name, 'name')
      .map((site) => ({ ...site, km: Math.round(metresBetween(site, { latitude, longitude }) / 100) / 10 }))
      .sort((a, b) => a.km - b.km)
      .slice(0, num);
  });

  // Both filters need an exact match, and the size is compared by its name, such as BIG, not by
  // the text shown.
  json<TrailerPageQuery>('/api/driverApp/carTrailer/selectPage', ({ queryData, ...page }) =>
    paged(
      yard.filter(
        ({ locationName, carTrailerSize }) =>
          locationName === queryData.locationName && carTrailerSize?.name === queryData.carTrailerSize,
      ),
      page,
    ),
  );
  json<{ trailerId: string }>('/api/driverApp/carTrailer/selectById', ({ trailerId }) => find(trailerId));
  // A trailer has at most one move at a time; a second is refused until the first is cancelled.
  json<TrailerMove>('/api/driverApp/carTrailer/moveTrailer', ({ trailerId }) => {
    const trailer = find(trailerId);
    if (trailer.moveTrailer) refuse('该挂车正在挪挂中');
    trailer.moveTrailer = { id: ++lastMoveId };
  });
  // Looks up by the id of the move, not of the trailer. Cancelling twice is refused, because the
  // first call has already removed the id.
  json<{ id: number }>('/api/driverApp/carTrailer/cancelMove', ({ id }) => {
    const trailer = yard.find(({ moveTrailer }) => moveTrailer?.id === id) ?? refuse('挪挂记录不存在');
    trailer.moveTrailer = null;
  });
});
