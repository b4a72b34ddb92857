/*
 * Covers changes whose answer is lost or late while the driver carries on. Faults either lose an
 * answer after the change was made or hold it back, and the test then corrects, leaves or reopens
 * the form before releasing it. What counts in the end is both the screen and the backend's own
 * state, which shows whether a change was stored once and with the latest values.
 */
import { orderChanges } from '../../devserver/features/orderChanges/endpoints';
import { ORDER, orderById, taskState } from '../../devserver/features/tasks/state';
import { expect, test } from '../support/test';
import { chooseCoDriver, chooseCoDriverOutside, fillLoad, loadWeight } from './steps';

test('a load that was corrected after a lost answer is saved as corrected', async ({ signIn, backend }) => {
  const path = '/api/App/updateOrderLoadAnnex';
  const phone = await signIn('driver');
  await fillLoad(phone, '42');

  // The save goes through without its answer, and reading the load fails too, so the phone cannot
  // tell whether 42 was stored. The corrected 24 must still be sent and replace it.
  const ends = [backend.faults.lose(path, 504), backend.faults.drop('/api/App/selectOrderLineLoadInfo')];
  await phone.tap('确定');
  await phone.settle();
  await phone.expectRoute('LoadCar');
  for (const end of ends) end();
  await loadWeight(phone).fill('24');
  await phone.tap('确定');
  await phone.expectToast('载重录入成功');
  await phone.expectRoute('TaskDetail');
  expect(orderById(backend.use(taskState).orders, ORDER.singleLeg).loads[0]).toMatchObject({ totalWeight: 24 });
});

test('the drivers of a leg let go of its page once they are closed, and he is told of what arrives later', async ({
  signIn,
  backend,
}) => {
  const path = '/api/orderModify/modifyOrderInfo';
  const phone = await signIn('driver');
  await chooseCoDriver(phone);
  await phone.settle();
  // The answer is held until the driver has closed the drawer and reached the load page. He must
  // be able to move on meanwhile, and the result still has to reach him there.
  const answer = backend.faults.hang(path);
  await phone.withClockStopped(async () => {
    await phone.tap('确认');
    await phone.back();
    await phone.wait(1000);
    await phone.tap('载重录入');
    await phone.expectRoute('LoadCar');
    answer();
  });
  await phone.expectToast('操作成功');
  expect(backend.use(orderChanges).requested).toHaveLength(2);
});

test('a load opened again while it is being saved waits for what is saved', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await fillLoad(phone, '42');
  const answer = backend.faults.hang('/api/App/updateOrderLoadAnnex');
  await phone.tap('确定');
  await phone.back();
  await phone.tap('载重录入');
  await phone.settle();
  // Showing the field now would offer the weight from before the save. It stays hidden until the
  // answer comes and then holds 42.
  await expect(loadWeight(phone)).toBeHidden();
  answer();
  await expect(loadWeight(phone)).toHaveValue('42');
});

test('a mileage correction opened again while it is being sent shows the application', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.open('TaskDetail', { id: ORDER.finished, isView: true });
  await phone.tap('里程调整');
  await phone.fill('实际里程', '320.5');
  await phone.fill('调整说明', '绕行');
  const answer = backend.faults.hang('/api/orderMileage/insertModify');
  await phone.tap('确认');
  await phone.back();
  await phone.tap('里程调整');
  // While the application is on its way the form must not accept another; it turns into the
  // pending view once answered.
  await expect(phone.field('实际里程')).not.toBeEditable();
  answer();
  await phone.expectText('待审核', '320.5 公里');
});

test('choosing other drivers outlasts a new reading of the order', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await chooseCoDriverOutside(phone);
  const ends = [
    backend.faults.lose('/api/orderModify/insertCollection'),
    backend.faults.drop('/api/orderModify/selectList'),
  ];
  // The order now reports a waiting request, so the next reading differs from the one on screen.
  // The chosen driver must survive that.
  orderById(backend.use(taskState).orders, ORDER.branch).existsWait = 1;
  await phone.tap('确定');
  await phone.settle();
  await phone.expectText('孙立新');
  for (const end of ends) end();
  await phone.tap('确定');
  // Declining the question keeps the choice and sends nothing more: the single stored request is
  // the one whose answer was lost.
  await phone.answerAlert('仍然提交？', '取消');
  await phone.expectText('孙立新');
  expect(backend.use(orderChanges).requested).toHaveLength(1);
});
