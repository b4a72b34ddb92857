/*
 * Checks the way from a stored item to a draft and back: `openDraft` makes the rows, the row
 * helpers change them, and `toItem` writes the item that is opened again. The typed-number helpers
 * are checked on their own.
 */
import type { MaintainItem } from '../../reports/types';
import { type Draft, lacksProducts, openDraft, toItem } from './drafts';
import { normalizeHourCost, normalizeProductNumber, withHourCost, withProduct, withQuantity } from './productRows';

const boughtIn = { detail: '螺栓', sum_cost: '20' };
const ownPart = { id: 9, ifOwnMat: 12301, matId: 1, productId: 1, partName: '机油', partBrand: '甲', partNum: 3 };
const stored: MaintainItem = { id: 4, materialDetailList: [ownPart, boughtIn] };

/**
 * The typed cost of 100 counts only for an item without own parts, and the empty photo id stands
 * for an unfinished upload.
 */
const store = (draft: Draft) =>
  toItem(
    draft,
    { serviceContent: '保养', carCostApplyConfig: ['32|保养'], totalCost: '100', afterPhotos: ['a', ''] },
    stored,
  );

// Surplus decimals are cut, not rounded: 1.25 gives the quantity 1.2.
test.each([
  ['1.25', '1.2', '1.25'],
  ['.5', '0.5', '0.5'],
  ['12.', '12.', '12.'],
  ['1..2.3', '1.2', '1.23'],
  ['-3', '3', '3'],
  ['007.10', '007.1', '007.10'],
  ['', '', ''],
])('typing %p gives the quantity %p and the labour cost %p', (typed, quantity, labour) => {
  expect([normalizeProductNumber(typed), normalizeHourCost(typed)]).toEqual([quantity, labour]);
});

// Swapping the product clears the quantity, so the draft lacks products until 5 is typed. The
// total is 20 bought in plus 15.5 labour, and the typed 100 is ignored.
test('a changed product and quantity are what the item opens with next time', () => {
  const draft = openDraft(0, stored);
  const swapped = { ...draft, rows: draft.rows.map((row) => withProduct(row, { matId: 2, partName: '滤芯' }, 'A')) };
  expect(lacksProducts(swapped)).toBe(true);

  const item = store({ ...swapped, rows: swapped.rows.map((row) => withHourCost(withQuantity(row, '5'), '15.5')) });
  expect(item).toMatchObject({ id: 4, totalCost: 35.5, materialDetailList: [boughtIn, { id: 9, detail: '滤芯' }] });
  expect(openDraft(0, item).rows).toMatchObject([
    { productId: '2', matId: '2', partName: '滤芯', partBrand: '', partNum: '5', hourCost: '15.5' },
  ]);
});

test("a trailer's item loses its own parts and costs what was typed; unfinished photos are left out", () => {
  expect(store(openDraft(0, stored, true))).toEqual({
    id: 4,
    itemKey: expect.any(Number),
    serviceContent: '保养',
    carCostApplyConfigId: 32,
    carCostApplyConfigName: '保养',
    totalCost: 100,
    ownMatFlag: 'WHETHER_NO',
    materialDetailList: [boughtIn],
    afterPhotos: [{ after_photo: 'a' }],
  });
});
