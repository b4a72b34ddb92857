/*
 * Checks how an order's stops become station entries: merged neighbours, legs and time labels for
 * an internal order, and the added ends for another one.
 */
import { WHETHER_YES } from '@/core/enums';
import { stationEntries } from './stationEntries';
import type { OrderStopDetail } from './types';

const internal = (stops: OrderStopDetail[]) =>
  stationEntries({ orderType: { key: 41903, name: 'IN_BUSINESS', value: '' }, appInBusinessOrderStopDetailVos: stops });

// A "*" marks a stop at which trailers change.
test.each([
  ['A A B A', 'A>A B> A>'],
  ['A B* C D* E', 'A>B B>D C> D>E E>'],
])('the stops %s give the stations %s', (stops, stations) => {
  // "B*" splits into the name "B" and its mark; a stop without a mark has no second character and
  // gets null.
  const entries = internal(
    stops.split(' ').map((stop) => ({ locationName: stop[0], dropTrailer: stop[1] ? WHETHER_YES : null })),
  );
  // C is neither first nor a trailer change, so its leg has no end. D is the last change, so its
  // leg runs to the final stop E.
  expect(entries.map(({ title, via }) => `${title}>${via?.endLocationName}`).join(' ')).toBe(stations);
});

test('a station shows the planned times that it has', () => {
  const [both, none] = internal([
    { locationName: 'A', planArriveTime: '2024-03-05 08:30:00', planDepartTime: '2024-03-05 09:00:00' },
    { locationName: 'B' },
  ]);
  expect(both?.labels).toEqual([
    { label: '到达', labelDesc: '03-05  08:30' },
    { label: '出发', labelDesc: '03-05  09:00' },
  ]);
  expect(none?.labels).toEqual([]);
});

// The source has a city but no province, so it gives no station, while the destination's province
// earns it one.
test('another order lists its stops between the ends that it names', () => {
  const entries = stationEntries({
    sourceCity: '上海',
    appOutBusinessOrderStopDetailVos: [{ province: '江苏' }],
    destProvince: '浙江',
    destCity: '宁波',
    destAddress: '北仑',
  });
  expect(entries).toEqual([{ title: '江苏' }, { title: '浙江', label: '宁波', labelDesc: '北仑' }]);
});
