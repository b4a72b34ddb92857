/*
 * Checks how the trailer screens behave when a request reaches the backend but its answer is lost,
 * late or an error. The faults are switched on just before the press they concern; `lose` lets the
 * call take effect without its answer, `drop` makes a call fail and `hang` holds an answer until
 * it is released. Several of them return a function that ends the fault, and a test calls it where
 * the connection should recover. The backend's record of sent requests then shows whether
 * something was sent twice or with outdated data.
 */
import { changeTask, moveTaskState } from '../../devserver/features/trailers/moveTaskState';
import { yardTrailers } from '../../devserver/features/trailers/yard';
import { tractors, trailers } from '../../devserver/fleet/vehicles';
import { field } from '../support/formSteps';
import { expect, test } from '../support/test';
import { fillException, openTask, photograph, searchNumber } from './steps';

const [{ id: trailerId }, { id: otherTrailerId }] = trailers;

test('a registration saved without an answer is found again, corrected and submitted as one', async ({
  signIn,
  backend,
}) => {
  test.slow();
  const api = (name: string) => `/api/moveTrailerRecord/${name}`;
  const phone = await signIn();
  await phone.open('TransferRegistration');
  await searchNumber(phone, '车牌号', tractors[0].id);
  await searchNumber(phone, '车挂号1', trailerId);
  await photograph(phone, 'beforeImage', 3);

  // Dropping the list as well takes away the means of finding out whether the save arrived, so the
  // form has to stay open with its entries.
  const ends = [backend.faults.lose(api('save')), backend.faults.drop(api('list'))];
  await phone.tap('暂存');
  await phone.settle();
  await phone.expectRoute('TransferRegistration');
  for (const end of ends) end();
  await searchNumber(phone, '车挂号1', otherTrailerId);
  await phone.tap('暂存');
  await phone.expectToast('暂存成功');
  await phone.expectRoute('Home');
  // The second save carries id 4 although the answer to the first never came. The phone has thus
  // found the stored record and corrects it, where a save without an id would stand for a second
  // registration.
  expect(backend.sent(api('save'))).toMatchObject([
    { trailerIdOne: trailerId },
    { trailerIdOne: otherTrailerId, moveTrailerRecordId: 4 },
  ]);

  await phone.open('TransferRegistration');
  await searchNumber(phone, '车挂号2', otherTrailerId);
  await photograph(phone, 'afterImage', 3);
  backend.faults.lose(api('submit'), 504);
  await phone.tap('提交');
  await phone.expectRoute('Home');
  // The submit took effect behind its 504, so the phone must reach Home without sending it again;
  // a blind retry would make this 2.
  expect(backend.sent(api('submit'))).toHaveLength(1);
});

test('a registration that is opened while it is being sent does not start from what was saved', async ({
  signIn,
  backend,
}) => {
  const api = (name: string) => `/api/moveTrailerRecord/${name}`;
  const phone = await signIn();
  await phone.open('TransferRegistration');
  await searchNumber(phone, '车牌号', tractors[0].id);
  await searchNumber(phone, '车挂号1', trailerId);
  await photograph(phone, 'beforeImage', 3);
  // Holds the answer back so that the form can be left and opened again while the save is still
  // undecided.
  const answer = backend.faults.hang(api('save'));
  await phone.tap('暂存');
  await phone.settle();
  await phone.back();
  await phone.expectRoute('Home');
  await phone.open('TransferRegistration');
  await phone.settle();
  answer();
  await phone.expectToast('暂存成功');
  // The number has to be in the form that was opened during the save; a form that started empty
  // would fail here.
  await expect(field(phone, 'trailerIdOne')).toContainText(trailerId);
});

test("a driver's own lost calls are not taken for the initiator's changes", async ({ signIn, backend }) => {
  const api = (name: string) => `/api/bindTrailer/${name}`;
  const phone = await signIn();
  await openTask(phone);

  const row = phone.page.getByRole('checkbox', { name: '备用头连接需求挂' });
  const endStep = backend.faults.lose(api('setStep'));
  await phone.tap(row);
  // The step has been stored although its answer was lost, so the box must end up checked, and the
  // task's version has moved on through the driver's own call.
  await expect(row).toBeChecked();
  endStep();

  await fillException(phone);
  // With the task's detail dropped too, the phone cannot learn the new version until both faults
  // are ended below.
  const ends = [backend.faults.lose(api('updateException')), backend.faults.drop(api('selectTaskDetail'))];
  await phone.tap('确认');
  await phone.settle();
  for (const end of ends) end();
  await phone.fill('异常描述', '月台有车未走');
  await phone.tap('确认');
  await expect(phone.field('异常描述')).toBeHidden();
  await expect(phone.alert).toBeHidden();
  // The version goes from 3 to 4 because the first report was stored. Sending 3 again would look
  // stale and raise the question about the initiator's changes; the hidden alert and `forceSubmit:
  // false` show that it was not asked.
  expect(backend.sent(api('updateException'))).toMatchObject([
    { version: 3, exceptionDesc: '' },
    { version: 4, exceptionDesc: '月台有车未走', forceSubmit: false },
  ]);

  // The task is read once more after the report; the initiator's change comes later.
  await phone.settle();
  // This change is one the phone did not make, so here the question has to appear.
  for (const task of backend.use(moveTaskState).tasks) if (task.taskId === 7001) changeTask(task, { urgeCount: 3 });
  await phone.tap('反馈异常');
  await phone.tap('确认');
  await phone.answerAlert('指令内容已被发起人修改，是否继续提交？', '取消');
  await phone.tap('取消');

  backend.faults.lose(api('cancelProcess'), 504);
  await phone.tap('取消处理');
  await phone.answerAlert('确定取消处理该任务吗？');
  await phone.expectRoute('MoveTrailerTask');
});

test('no word of a failure follows an accepted report whose task cannot be read again', async ({ signIn, backend }) => {
  const phone = await signIn();
  await openTask(phone);
  await fillException(phone);
  // Lets earlier requests finish, so that the drop hits the reading that follows the report and
  // not one still under way.
  await phone.settle();
  backend.faults.drop('/api/bindTrailer/selectTaskDetail');
  await phone.tap('确认');
  await expect(phone.field('异常描述')).toBeHidden();
  await phone.settle();
  expect(await phone.history('toast')).toEqual([]);
});

test('a late answer leaves a panel alone that was opened again', async ({ signIn, backend }) => {
  const phone = await signIn();
  await openTask(phone);
  await fillException(phone);
  await phone.settle();
  const release = backend.faults.hang('/api/bindTrailer/updateException');
  await phone.tap('确认');
  await phone.tap('取消');
  await expect(phone.field('异常描述')).toBeHidden();
  await phone.tap('反馈异常');
  await phone.fill('异常描述', '又来一车');
  // The first report is still unanswered, so this press is met with a toast and sends nothing,
  // which the count of 1 at the end confirms.
  await phone.tap('确认');
  await phone.expectToast('提交中，请稍候');
  release();
  await expect(phone.page.getByTestId('exception-card')).toContainText('月台占用');
  await phone.settle();
  // The late answer may update the card behind the panel, but it must neither close the reopened
  // panel nor wipe the new text.
  await expect(phone.field('异常描述')).toHaveValue('又来一车');
  expect(backend.sent('/api/bindTrailer/updateException')).toHaveLength(1);
});

test('a trailer whose move was answered by nobody shows as moved', async ({ signIn, backend }) => {
  const phone = await signIn();
  await phone.open('TrailerInfo');
  await phone.tap('按所在分拨查询');
  await phone.tap('上海分拨中心');
  const card = phone.page.getByTestId('trailer-card').first();
  backend.faults.lose('/api/driverApp/carTrailer/moveTrailer');
  await phone.tap(card.getByRole('button', { name: '挪挂' }));
  await expect(card.getByRole('button', { name: '已挪挂' })).toBeVisible();
  // Looks at the backend's own yard too, so that the changed button is known to rest on one stored
  // move.
  expect(backend.use(yardTrailers).filter(({ moveTrailer }) => moveTrailer)).toHaveLength(1);
});
