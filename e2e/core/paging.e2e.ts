/*
 * Checks which pages a list asks for when its rows don't fill the screen. Each test sets the
 * backend's answer, opens a list and compares the page numbers of the recorded queries, so a
 * repeated or skipped page shows up in the sequence.
 */
import { times } from '../../devserver/framework/rows';
import { expect, test } from '../support/test';

// The tall screen leaves room below a short first page, which is what makes a list load on without
// scrolling.
test.use({ viewport: { width: 412, height: 1400 } });

const pagesOf = (queries: unknown[]) => queries.map((query) => Number(Object(query).page));

test('a list too short to scroll loads on until it fills the screen or ends', async ({ signIn, backend }) => {
  const VEHICLES = '/api/carMaintainStock/selectMonthStockInfo';
  const months = times(14, (index) => ({ stockMonthStr: `第${index}月` }));
  backend.faults.answer('/api/carMaintainStock/selectMonthStList', months);
  backend.faults.answer(VEHICLES, { rows: times(10, (index) => ({ carId: `沪A${index}` })), total: 95 });
  const phone = await signIn('service');
  await phone.tap('备货通知');
  await phone.expectText('第13月', '没有更多数据了');

  await phone.tap('第0月');
  await expect.poll(() => pagesOf(backend.sent(VEHICLES))).toEqual([1, 2]);
  await phone.settle();
  await phone.wait(5000);
  await phone.settle();
  // Ten rows a page and a total of 95 would allow ten pages, so this fails if loading goes on
  // after the screen is full.
  expect(pagesOf(backend.sent(VEHICLES)).length).toBeLessThanOrEqual(3);
});

test('it does so too after it has been shown empty', async ({ signIn, backend }) => {
  const BILLS = '/api/carCostBill/selectPage';
  backend.faults.answer(BILLS, { rows: [], total: 0 });
  const phone = await signIn('service');
  await phone.open('ServiceBill');
  await phone.expectText('暂无数据');
  backend.faults.answer(BILLS, { rows: [{ id: 1, cost: 70 }], total: 15 });
  await phone.control('pullToRefresh');
  // The first 1 is the empty opening and the second the refresh; its single row of 15 leaves room,
  // hence page 2.
  await expect.poll(() => pagesOf(backend.sent(BILLS))).toEqual([1, 1, 2]);
});

test('it asks once for a page that fails', async ({ signIn, backend }) => {
  const COSTS = '/api/App/selectDriverCarCostApplyAppList';
  backend.faults.answer(COSTS, { rows: [{ id: 1, cost: 70 }], total: 25 });
  const phone = await signIn('driver');
  // Page 1 is held until the refusal is in place, so that page 2 is the request that meets it.
  const release = backend.faults.hang(COSTS);
  await phone.open('ManageCost', { title: '报销记录' });
  await expect.poll(() => backend.sent(COSTS)).toHaveLength(1);
  backend.faults.refuse(COSTS, '系统繁忙');
  release();
  await phone.expectToast('系统繁忙');
  await phone.wait(5000);
  await phone.settle();
  expect(pagesOf(backend.sent(COSTS))).toEqual([1, 2]);
});

test('a list that was reloaded by a change of tab goes on with page 2', async ({ signIn, backend }) => {
  const REPAIRS = '/api/carRepair/driver/selectPage';
  backend.faults.answer(REPAIRS, { rows: [{ repairId: 'WX1' }], total: 15 });
  const phone = await signIn('driver');
  await phone.open('DriverMaintenance');
  await expect.poll(() => pagesOf(backend.sent(REPAIRS))).toEqual([1, 2]);
  for (const name of ['保养', '维修']) await phone.tap(phone.page.getByRole('tab', { name }));
  // The change of tab starts again at page 1, and the count must then go on to 2, not to 3.
  await expect.poll(() => pagesOf(backend.sent(REPAIRS))).toEqual([1, 2, 1, 2]);
});
