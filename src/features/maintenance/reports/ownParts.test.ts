/*
 * Checks that an own part is rewritten on its way out while another part keeps its price.
 */
import { WHETHER_YES } from '@/core/enums';
import { normalizeMaintainReportBody } from './ownParts';
import type { MaterialDetail } from './types';

/**
 * Wraps the row in the smallest report body and takes it out again, so that the row rules are
 * reached through the exported function.
 */
const sent = (row: MaterialDetail) =>
  normalizeMaintainReportBody({ accountMaintainDetails: [{ materialDetailList: [row] }] }).accountMaintainDetails?.[0]
    ?.materialDetailList?.[0];

// The `id` of 9 comes from `maintainDetailId`, and `targetDetailId` is dropped.
test('an own part from the server goes out in the sending form, at the cost of its labour', () => {
  const row = { partName: '机滤', partBrand: '解放', partModel: 'J6', partNum: 2, hourCost: 35, maintainDetailId: 9 };
  expect(sent({ ...row, ifOwnMat: WHETHER_YES, unit_price: '80', targetDetailId: 4 })).toEqual({
    ...row,
    detail: '机滤（解放-J6）',
    number: '2',
    unit_price: '0',
    hour_cost: '35',
    sum_cost: '35',
    id: 9,
    afterPhotos: [],
    ifOwnMat: 12301,
  });
});

test.each([
  ['12301', '0'],
  ['WHETHER_YES', '0'],
  [12302, '80'],
  ['WHETHER_NO', '80'],
  [null, '80'],
])('ifOwnMat %p sends the unit price %p', (ifOwnMat, price) => {
  // The price tells the cases apart: only a recognised own part has its '80' replaced by '0'.
  expect(sent({ ifOwnMat, unit_price: '80' })?.unit_price).toBe(price);
});
