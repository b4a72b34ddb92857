/*
 * Exercises the order rules on small form values and batches: address texts, follow-up writes,
 * mileage fills, the records to send and changes of drivers. Several cases run through more than
 * one module, as when `fromBatch` opens a stored batch and `toBatch` turns it into records again,
 * so a failure there may come from either side.
 */
import { addressChainOf, getDistanceAddressList } from './addressTexts';
import { planDriverChange, storedDrivers } from './drivers';
import { followUpsOf } from './followUps';
import { fromBatch, toCarOption } from './fromBatch';
import { BranchOrder, EmptyOrder, OutOrder } from './orderKinds';
import { toLocationOption } from './places';
import { mileageWrites } from './routeFigures';
import { toBatch } from './toBatch';
import type { OrderValues } from './values';

/**
 * One place serves as origin, stop and destination; `toLocationOption` gives it the key names of
 * the role.
 */
const depot = { province: '江苏省', city: '苏州市', code: 7, name: '花桥', address: '金中路35号' };
const levels = (...labels: string[]) => labels.map((label) => ({ label, value: '' }));
const feature = { key: 41001, name: 'PLAIN', value: '平原' };

test('address texts come from the chosen mode alone', () => {
  // The origin also holds a region for mode '3', but mode '2' is chosen, so '上海市' must not show up
  // in its text. The second stop is in mode '1' with a pick only under '2'; `pointOf` finds no
  // place for it and it drops out, which leaves two stretches instead of three.
  const run: OrderValues = {
    start_locationStatus: '2',
    start_locationName_config_2: toLocationOption('start', depot),
    start_locationName_config_3: levels('上海市'),
    ordersStopList: [
      { locationStatus: '3', locationName_config_3: levels('安徽省', '芜湖市') },
      { locationStatus: '1', locationName_config_2: toLocationOption('stop', depot) },
    ],
    end_locationStatus: '3',
    end_locationName_config_3: levels('上海市'),
    end_locationAddress_3: '宝安公路',
  };
  // The first stop has no street address, so its province and city stand in for it.
  expect(getDistanceAddressList(addressChainOf(run, false))).toEqual([
    { sourceAddress: '江苏省苏州市金中路35号', destAddress: '安徽省芜湖市' },
    { sourceAddress: '安徽省芜湖市', destAddress: '上海市宝安公路' },
  ]);
  expect(addressChainOf(run, true).start).toBe('金中路35号');
});

// Before the order, the first leg ends where the order starts, so leg 0 takes the new origin.
// After the order, the first leg touches the destination and only a second one touches the origin;
// with a single leg nothing is written. 'NO' meets neither end.
test.each([
  ['OUT_BEFORE_EMPTY', 1, 'emptyBusiness[0].emptyBusiness_end_'],
  ['OUT_AFTER_EMPTY', 2, 'emptyBusiness[1].emptyBusiness_end_'],
  ['OUT_AFTER_EMPTY', 1, undefined],
  ['NO', 2, undefined],
])('under %s with %i legs a new origin goes to %s', (emptyType, count, target) => {
  const before: OrderValues = { emptyType, emptyBusiness: Array.from({ length: count }, () => ({})) };
  const origin = { start_locationStatus: '1', start_locationName_config_1: toLocationOption('start', depot) } as const;
  // The order's origin is the leg's destination, hence the option in the 'end' role. The sequence
  // of the writes matters to the comparison too.
  const expected = [
    [`${target}locationStatus`, '1'],
    [`${target}locationName_config_1`, toLocationOption('end', depot)],
    [`${target}locationAddress_1`, depot.address],
  ];
  expect(followUpsOf(OutOrder, before, { ...before, ...origin })).toEqual(target ? expected : []);
});

// `filledMileage` remembers the last calculated figure, '250.00'. A distance of 250,000 m gives
// that figure again, so the typed '260' stays; 1500 m gives '1.50', which replaces both fields.
// Without a distance the field is emptied only if it still equals the remembered figure.
test.each([
  ['a typed mileage stays while the distance does', '260', 250_000, {}],
  ['a new distance replaces it', '260', 1500, { gpsMileage: '1.50', filledMileage: '1.50' }],
  ['a lost distance takes its own figure along', '250.00', undefined, { gpsMileage: undefined }],
  ['but not a typed one', '260', undefined, {}],
])('%s', (_, gpsMileage, distance, writes) => {
  // The distance for `empty_1` must write nothing, because the form holds no such leg.
  const facts = { out: { distance }, empty_1: { distance: 9000 } };
  const made = mileageWrites(OutOrder, { gpsMileage, filledMileage: '250.00' }, facts);
  // `toStrictEqual` tells `{ gpsMileage: undefined }` from `{}`; with `toEqual` the last two cases
  // would look the same.
  expect(Object.fromEntries(made)).toStrictEqual(writes);
});

describe('figures that are not known', () => {
  // '三千' cannot be read as a number, so the branch order's freight after tax is expected as null
  // and not as 0.
  const values: OrderValues = {
    carIdConfig: toCarOption('沪A1', '17.5米'),
    standardOilPrice: 7.2,
    fuelStandard: 0,
    standardGasPer: 30,
    receivableFreightExp: '三千',
  };
  const unknown = { fuelCostTotal: '0.00', scheduleFeature: undefined, standardGasPer: null };

  // No route facts are passed. For the same missing distance an outside order expects empty texts,
  // a pure empty run 0 for consumption and null for tolls.
  test.each([
    [OutOrder, { fuelConsumptionTotal: '', standardGasTotal: '', roadBridgeCost: '', roadBridgeCostTotal: '' }],
    [BranchOrder, { fixedCost: 0, carTotalOnlineTime: 0, profit: 0, actualReceivableFreight: null }],
    [EmptyOrder, { fuelConsumptionTotal: 0, standardGasTotal: 0, roadBridgeCost: null, roadBridgeCostTotal: null }],
  ])('travel as each business type has them %#', (kind, fields) => {
    expect(toBatch(kind, values, {})).toMatchObject([{ ...unknown, ...fields }]);
  });

  test('known tolls are a text in an outside order and a number in a pure empty run', () => {
    // 250 km × 3.15 = 787.5 for the toll, 30 per 100 km gives 75 of gas, and 250 km lies below the
    // 700 km limit of a 17.5 m car, hence 950.
    const route = { distance: 250_000, scheduleFeature: feature };
    expect(toBatch(OutOrder, values, { out: route })).toMatchObject([
      { roadBridgeCostTotal: '787.5', fixedCost: 950, fuelConsumptionTotal: '', standardGasTotal: 75 },
    ]);
    expect(toBatch(EmptyOrder, values, { empty: route })).toMatchObject([{ roadBridgeCostTotal: 787.5 }]);
  });
});

test('a copy turned into another business type drops the former empty type and its legs', () => {
  // A main order and one leg: the branch kind knows this empty type and gives two records, the
  // outside kind does not and gives one.
  const batch = [{ id: 1, emptyType: { key: 1, name: 'BRANCH_AFTER_EMPTY', value: '' } }, { id: 2 }];
  expect(toBatch(BranchOrder, fromBatch(BranchOrder, batch, 'copy'), {})).toHaveLength(2);
  expect(toBatch(OutOrder, fromBatch(OutOrder, batch, 'copy'), {})).toMatchObject([{ emptyType: undefined }]);
});

// The first row matches 1 with the stored '1', and the second takes 2 and '2' for one person.
// Without a first driver there is neither call nor message. The last row expects two calls
// although order 11 has no driver yet.
test.each([
  [{ driverFirstId: 1 }, '未作修改，无法提交', 0],
  [{ driverFirstId: 2, driverSecondId: '2' }, '主副驾司机不能为同一人', 0],
  [{ driverSecondId: 2 }, undefined, 0],
  [{ driverFirstId: 2 }, undefined, 2],
])('a change of the drivers to %j', (chosen, message, calls) => {
  const batch = [{ id: 10, driverFirstId: '1', driverSecondId: null }, { id: 11 }];
  // `storedDrivers` serves here to build the form's options; the ids in the calls come from the
  // batch, so id 0 plays no part.
  const { changes, refusal } = planDriverChange(storedDrivers({ id: 0, ...chosen }), batch);
  expect([refusal?.message, changes.length]).toEqual([message, calls]);
});
