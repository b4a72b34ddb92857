/*
 * Drives the violation list and its details on a simulated phone, and checks both the screen and
 * the requests that reached the backend. The first test changes the backend state midway to tell
 * fresh data from old. The second pushes a notice twice, untapped and tapped, to see when it
 * navigates.
 */
import { violationState } from '../../devserver/features/records/violations';
import { firstButton } from '../support/formSteps';
import { expect, test } from '../support/test';

const LIST = '/api/carViolationMobile/selectPage';
const pageOf = (handleStatus: number, page: number) => ({
  page,
  pageSize: 10,
  queryData: { empId: 'driver01', handleStatus },
});

test('both tabs page and reload together', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.open('ViolationQuery');
  const tab = (name: RegExp) => phone.page.getByRole('tab', { name });
  await expect(tab(/未处理完/)).toContainText('2');
  await phone.expectText('处理倒计时：12天');
  await phone.settle();
  // The order of the two requests does not matter: status 10 and status 20 are both loaded at the
  // start, although one tab is showing.
  expect(backend.sent(LIST)).toEqual(expect.arrayContaining([pageOf(10, 1), pageOf(20, 1)]));
  await expect(phone.page.getByText('人为标注')).toHaveCount(1);

  await phone.tap(tab(/已处理完/));
  await phone.jump(2000);
  await phone.page.getByLabel('加载更多').scrollIntoViewIfNeeded();
  await phone.settle();
  await phone.expectSent(LIST, pageOf(20, 2));

  // Taken straight out of the backend state, so the badge can fall from 2 to 1 only through a new
  // answer.
  backend.use(violationState).violations.shift();
  // Marks where the later requests begin. Without the slice, the first load's page 1 requests
  // would already satisfy the last check.
  const before = backend.sent(LIST).length;
  await phone.tap(tab(/未处理完/));
  await phone.settle();
  await phone.control('pullToRefresh');
  await expect(tab(/未处理完/)).toContainText('1');
  await phone.settle();
  expect(backend.sent(LIST).slice(before)).toEqual(expect.arrayContaining([pageOf(10, 1), pageOf(20, 1)]));

  await phone.tap(firstButton(phone, '查看详情'));
  await phone.expectSent('/api/carViolationMobile/selectById', { carId: '沪DA1286', serialNum: 'WZ2613' });
  await phone.expectText('电子眼抓拍');

  await phone.back();
  // The details of WZ2613 were just on screen, so a refused WZ2612 must not show their text.
  backend.faults.refuse('/api/carViolationMobile/selectById');
  await phone.open('ViolationQueryDetail', { carId: '沪DA1286', serialNum: 'WZ2612' });
  await phone.settle();
  await expect(phone.text('电子眼抓拍')).toBeHidden();
});

test('a violation notice opens the list once the driver taps it', async ({ signIn }) => {
  const phone = await signIn('driver');
  await phone.expectRoute('Home');
  const notice = { title: '违章提示：沪DA1286', content: '您有一条新的违章记录', extras: {} };
  await phone.control('push', notice);
  await phone.wait(2000);
  // The wait comes first because a wrong jump to the list would need time to happen.
  expect(await phone.route()).toBe('Home');

  await phone.control('push', { ...notice, opened: true });
  await phone.wait(1000);
  await phone.expectRoute('ViolationQuery');
  await phone.expectText('处理倒计时：12天');
});
