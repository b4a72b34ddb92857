/*
 * Simulates urea dispensers that a driver scans, orders from and then finds in his records. The
 * state holds the past records and, for each dispenser, the time until which it is busy. A status
 * request and an order share one check of that time. Only an order that passes it adds a record
 * and makes the dispenser busy.
 */
import type { UreaOrder, UreaRecord } from '@/features/costs/urea/types';
import { demoCodes } from '../../demo/demoCodes';
import { centres } from '../../fleet/sites';
import { tractors } from '../../fleet/vehicles';
import { defineEndpoints, defineState } from '../../framework/feature';
import { cycle, nextId, paged, times } from '../../framework/rows';

export const DISPENSER = { free: 'HY20417', busy: 'HY20418' };
export const dispenserCode = (deviceId: string) => `https://hy.urea.example/pump?id=${deviceId}`;

/**
 * Thirteen records run from id 13 down to 1, 70 hours apart, with the newest first. The cost
 * repeats every four: 75, 87.5, 100, 112.5, then 75 again. One dispenser is busy for a year from
 * the start, so it stays refused during a demo.
 */
export const ureaState = defineState(({ clock }) => ({
  records: times(13, (index): UreaRecord & { id: number } => ({
    id: 13 - index,
    carId: tractors[0].id,
    cost: 75 + (index % 4) * 12.5,
    fuelTime: clock.time(-70 * (index + 1), 'hour'),
    locationName: cycle([centres.shanghai, centres.nanjing, centres.hangzhou], index).name,
  })),
  busyUntil: new Map([[DISPENSER.busy, clock.time(1, 'year')]]),
}));

export const ureaEndpoints = defineEndpoints(({ json, form, none, use, clock }) => {
  const { records, busyUntil } = use(ureaState);
  // Compares times as text, which needs `clock.time` to give strings that sort in time order. A
  // dispenser without an entry, or whose time has passed, counts as free, so entries need no
  // cleaning up.
  const verdictOn = (deviceId = '') =>
    (busyUntil.get(deviceId) ?? '') > clock.time()
      ? { isSuccess: false, reason: '设备正在加注中' }
      : { isSuccess: true };
  use(demoCodes).push(() => [
    { label: 'A free urea dispenser', text: dispenserCode(DISPENSER.free) },
    { label: 'A busy urea dispenser', text: dispenserCode(DISPENSER.busy) },
  ]);

  form('/api/ureaScanAddRecord/selectDeviceStatus', ({ deviceId }) => verdictOn(deviceId));
  none('/api/ureaScanAddRecord/selectScanAddCarList', () => tractors.slice(0, 3).map(({ id }) => id));
  json<UreaOrder>('/api/ureaScanAddRecord/selectPlaceOrder', ({ carId, deviceId }) => {
    const verdict = verdictOn(deviceId);
    if (verdict.isSuccess) {
      // Blocks the dispenser for five minutes, so a second order within that time gets the busy
      // verdict and adds no record.
      busyUntil.set(deviceId ?? '', clock.time(5, 'minute'));
      records.unshift({
        id: nextId(records),
        carId,
        cost: 25,
        fuelTime: clock.time(),
        locationName: centres.shanghai.name,
      });
    }
    return verdict;
  });
  // The figures are fixed and must agree with the record an order adds: 10 litres at 2.5 make its
  // cost of 25.
  form('/api/ureaScanAddRecord/selectScanAddResult', ({ ureaOrderNo }) => ({
    ureaorderno: ureaOrderNo,
    cost: 25,
    liter: 10,
    price: 2.5,
  }));
  form('/api/ureaScanAddRecord/update', () => 1);
  form('/api/ureaScanAddRecord/selectPage', (query) => paged(records, query));
});
