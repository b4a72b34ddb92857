/*
 * Pins down two things about the drawer's rows: when `itemsRefusal` turns them down, and what
 * `toLedger` sends after a row has been deleted and another added.
 */
import { itemsRefusal, ledgerItems, toLedger } from './items';

// The 0.1 and 0.2 row guards the money sum: plain floating-point addition gives
// 0.30000000000000004, which would exceed the estimate of 0.3. The last row shows that a quotation
// of 900 passes an estimate of 800, as only reports are capped.
test.each([
  ['quota', [], 1, '维保项不能为空'],
  ['report', [], 1, '维保项不能为空'],
  ['report', ['0.1', '0.2'], 0.3, undefined],
  ['report', ['0.1', '0.21'], 0.3, '超出预估金额，请联系维保岗确认'],
  ['quota', ['900'], 800, undefined],
] as const)('%s of %j against an estimate of %d', (type, amounts, estimatedCost, refusal) => {
  // Both amount fields are filled because each list type totals a different one.
  const items = amounts.map((amount) => ({ cost: amount, totalCost: amount }));
  expect(itemsRefusal(type, items, { repairId: 'WX1', estimatedCost })).toBe(refusal);
});

test('a ledger line keeps its own further fields when the one above it is deleted, and an added one has none', () => {
  const line = (id: number, name: string) => ({
    id,
    totalCost: 0.1,
    carCostApplyConfigId: 12,
    carCostApplyConfigName: '维修',
    beforePhotos: [{ before_photo: `b${id}` }],
    maintainFaultType: { key: id, name, value: name },
    isOldRecycle: true,
  });
  const ledger = {
    targetId: 'WX1',
    maintainCost: 0.2,
    createUser: 'not sent back',
    repairPosition: { key: 1, name: 'IN_STATION', value: '站内' },
    accountMaintainDetails: [line(1, 'LIGHTING'), line(2, 'CIRCUIT')],
  };
  const added = { totalCost: '0.2', carCostApplyConfigName: '13|救援', afterPhotos: ['a', ''] };

  expect(toLedger([...ledgerItems(ledger).slice(1), added], ledger)).toEqual({
    targetId: 'WX1',
    repairPosition: 'IN_STATION',
    maintainCost: 0.3,
    accountMaintainDetails: [
      { ...line(2, ''), totalCost: '0.1', maintainFaultType: 'CIRCUIT', afterPhotos: [], isOldRecycle: undefined },
      {
        totalCost: '0.2',
        carCostApplyConfigId: 13,
        carCostApplyConfigName: '救援',
        beforePhotos: [],
        afterPhotos: [{ after_photo: 'a' }],
      },
    ],
  });
});
