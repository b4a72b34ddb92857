/*
 * Translates between the flat driver fields of stored orders and the form's two driver options,
 * and plans the calls that a change of drivers takes. `seatFields` names the fields for either
 * seat, `storedDriver` puts them into an option, and `driversOf` reads them back out, so the plan
 * works on ids and names and not on labels.
 */
import type { Id } from '@/core/id';
import { holds, isAlike } from '@/core/isAlike';
import type { DriverChange, Drivers, Maybe, StoredOrder } from '../types';
import type { DriverOption, OrderValues } from './values';

export type Seat = 'First' | 'Second';

type DriverValues = Pick<OrderValues, `driver${Seat}Config`>;

export function seatFields(seat: Seat, id: Maybe<Id>, name: Maybe<string>, telephone: Maybe<string>) {
  const fields: Drivers = {};
  fields[`driver${seat}Id`] = id;
  fields[`driver${seat}Name`] = name;
  fields[`driver${seat}Telephone`] = telephone;
  return fields;
}

/** An empty seat reads "-" and sends nothing. */
function storedDriver(seat: Seat, record: StoredOrder): DriverOption {
  const id = record[`driver${seat}Id`];
  const name = record[`driver${seat}Name`];
  // `join` writes null and undefined as nothing, so a name "Li" with id 5 reads "Li-5".
  const label = [name, id].join('-');
  return id == null ? { label } : { value: id, label, ...seatFields(seat, id, name, record[`driver${seat}Telephone`]) };
}

export const storedDrivers = (record: StoredOrder): DriverValues => ({
  driverFirstConfig: storedDriver('First', record),
  driverSecondConfig: storedDriver('Second', record),
});

export const driversOf = ({ driverFirstConfig: first, driverSecondConfig: second }: DriverValues): Drivers => ({
  ...seatFields('First', first?.driverFirstId, first?.driverFirstName, first?.driverFirstTelephone),
  ...seatFields('Second', second?.driverSecondId, second?.driverSecondName, second?.driverSecondTelephone),
});

/**
 * Ids alone are compared, so a changed name or telephone is no change. A stored '1' matches a
 * chosen 1, and null matches undefined.
 */
const hasDrivers = (order: Drivers, { driverFirstId, driverSecondId }: Drivers) =>
  holds(order, { driverFirstId, driverSecondId });

interface ChangePlan {
  changes: DriverChange[];
  refusal?: { kind: 'warning' | 'error'; message: string };
}

/** One call for each order of the batch, or none and the reason. Once it `mayHaveChanged`, the batch no longer tells of one. */
export function planDriverChange(
  values: DriverValues,
  batch: readonly StoredOrder[],
  mayHaveChanged = false,
): ChangePlan {
  const { driverFirstId, driverFirstName, driverSecondId, driverSecondName } = driversOf(values);
  const [main, ...legs] = batch;
  // Without a first driver or a main order nothing is sent, and no reason is given either.
  if (driverFirstId == null || !main) return { changes: [] };
  // A leg without a first driver does not count as differing, or an untouched batch would pass for
  // a changed one.
  const chosen = { driverFirstId, driverSecondId };
  // A change may have reached only some of the orders.
  const isChange =
    !hasDrivers(main, chosen) || legs.some((leg) => leg.driverFirstId != null && !hasDrivers(leg, chosen));
  // Asked before the check for one person in both seats, so an untouched batch gets this warning
  // even if its two drivers are the same.
  if (!isChange && !mayHaveChanged) {
    return { changes: [], refusal: { kind: 'warning', message: '未作修改，无法提交' } };
  }
  if (isAlike(driverFirstId, driverSecondId)) {
    return { changes: [], refusal: { kind: 'error', message: '主副驾司机不能为同一人' } };
  }
  // Each order gets a call, including legs that had no driver and orders that already hold the
  // chosen ones.
  return { changes: batch.map(({ id }) => ({ id, driverFirstId, driverFirstName, driverSecondId, driverSecondName })) };
}
