/*
 * Checks the ledger's rules on plain items: what is refused, what a change of site removes, and
 * how reloaded items are matched with those held.
 */
import type { MaintainItem, MaterialDetail } from '../reports/types';
import { backFillArea, itemsRefusal, keepLocalMarks, mileageError, switchSite } from './rules';

const own = (fields: MaterialDetail = {}): MaterialDetail => ({ ifOwnMat: 12301, matId: 1, number: '1', ...fields });
const item = (...materialDetailList: MaterialDetail[]): MaintainItem => ({ materialDetailList });

test.each([
  [['', '0.5', '88.25', '1499999.99'], undefined],
  [['0', '0.00', '-1', '1500000'], '公里数必须大于0并且小于150万'],
  [['12.345', '012', 'abc'], '请输入数字，小数点最多后两位'],
])('the mileages %j give %p', (texts, message) => {
  for (const text of texts) expect(mileageError(text)).toBe(message);
});

// `partNum` counts only when `number` is null, so the '0' is refused despite a `partNum` of 2. A
// material without the own-part mark may have no quantity.
test.each([
  [item(own({ number: null, partNum: 2 }), { number: 0 }), undefined],
  [item(own({ number: '0', partNum: 2 })), '请完善产品明细'],
  [item(own({ matId: null })), '请完善产品明细'],
])('%j is refused with %p, in the background too', (checked, message) => {
  expect(itemsRefusal([checked], { implicit: true })).toBe(message);
});

// The item in area B is untouched. The other loses its own part and costs 0.1 + 0.2, exactly 0.3,
// while its kept answer of yes without own parts is what gets it refused later.
test('another site leaves the other materials and their cost, and only a background save lets the item wait', () => {
  const kept = [{ sum_cost: '0.1' }, { sumCost: 0.2 }];
  const untouched = item(own({ warehouseArea: 'B' }));
  const { items = [], message } = switchSite([untouched, item(own({ warehouseArea: 'A' }), ...kept)], 'B') ?? {};
  expect(items).toEqual([untouched, { materialDetailList: kept, totalCost: 0.3, ownMatFlag: 'WHETHER_YES' }]);
  expect(message).toBe('维修站已切换，请重新选择维保项【第2项维保项】中的澜驰配件');
  expect(itemsRefusal(items)).toBe('请重新选择维保项【第2项维保项】中的澜驰配件');
  expect(itemsRefusal(items, { implicit: true })).toBeUndefined();
});

// An empty area counts as given. The second run finds nothing to fill and returns null.
test('only own parts without an area are given the area of the report', () => {
  const filled = backFillArea([item(own(), own({ warehouseArea: '' }), {})], 'A') ?? [];
  expect(filled).toEqual([item(own({ warehouseArea: 'A' }), own({ warehouseArea: '' }), {})]);
  expect(backFillArea(filled, 'A')).toBeNull();
});

// '40.00' matches the held 40 and '2' the held id 2. The last item has a new text, so only its id
// leads back to -1 and to the answer that gets it refused.
test('reloaded items are known again by content or id, in whatever order they come', () => {
  const held: MaintainItem[] = [
    { itemKey: -1, id: 1, serviceContent: '补胎', ownMatFlag: 'WHETHER_YES' },
    { itemKey: -2, id: 2, serviceContent: '补胎' },
    { itemKey: -3, serviceContent: '换灯', totalCost: 30 },
    { itemKey: -4, serviceContent: '换灯', totalCost: 40 },
  ];
  const reloaded = [
    { id: 4, serviceContent: '换灯', totalCost: '40.00' },
    { id: 3, serviceContent: '换灯', totalCost: '30.00' },
    { id: '2', serviceContent: '补胎' },
    { id: 1, serviceContent: '补胎（后轮）' },
  ];
  const items = keepLocalMarks(reloaded, held);
  expect(items.map(({ itemKey }) => itemKey)).toEqual([-4, -3, -2, -1]);
  expect(itemsRefusal(items)).toBe('请重新选择维保项【补胎（后轮）】中的澜驰配件');
});
