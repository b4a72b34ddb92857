/*
 * Follows a trailer move task from acceptance to its end, including what happens when its
 * initiator changes or cancels it meanwhile. The phone acts through the screens while asInitiator
 * alters the same task in the backend's state, and the phone finds out by asking again or by
 * having a request refused. The task's version ties the two together: a report sent with an older
 * one leads to a question before it is forced through. `accept` comes first in the tests that work
 * on the detail screen, since the steps and the exception panel are there.
 */
import { changeTask, moveStatus, moveTaskState } from '../../devserver/features/trailers/moveTaskState';
import { trailers } from '../../devserver/fleet/vehicles';
import type { Backend } from '../../devserver/framework/Backend';
import { scanVehicle } from '../capture/steps';
import type { Phone } from '../support/Phone';
import { expect, test } from '../support/test';

const API = '/api/bindTrailer';
const taskId = 7001;
const trailerId = trailers[0].id;

/**
 * Restricted to visible elements so that a copy of the card on a covered screen is not matched.
 */
const card = (phone: Phone) => phone.page.getByTestId(`move-task-${taskId}`).filter({ visible: true });
const notice = (phone: Phone) => phone.page.getByTestId('task-notice');

/**
 * Changes the task behind the phone's back. Nothing on the screen moves until the phone next hears
 * from the backend, so callers wait or send something afterwards.
 */
function asInitiator(backend: Backend, changes: Parameters<typeof changeTask>[1]) {
  for (const task of backend.use(moveTaskState).tasks) if (task.taskId === taskId) changeTask(task, changes);
}

async function accept(phone: Phone) {
  await phone.open('MoveTrailerTask');
  await phone.tap(card(phone).getByRole('button', { name: '接受任务' }));
  await phone.expectRoute('MoveTrailerTaskDetail');
}

async function scanAsset(phone: Phone) {
  await phone.tap('请扫描车挂号二维码');
  await scanVehicle(phone, trailerId);
}

test('a task is accepted, carried out and finished', async ({ signIn, backend }) => {
  test.slow();
  const phone = await signIn();
  await accept(phone);
  await phone.tap('备用头连接需求挂');
  await phone.expectSent(`${API}/setStep`, { taskId, targetStep: 'CONNECTED' });
  await phone.tap('挪挂到指定的目的月台');
  await phone.expectSent(`${API}/setStep`, { taskId, targetStep: 'PLATFORM_BOUND' });

  await phone.tap('去绑定挂车资产码');
  await phone.tap('确认');
  await phone.expectToast('请扫描或输入挂号二维码');
  await phone.pick('添加照片');
  await phone.settle();
  await phone.tap('请扫描车挂号二维码');
  await phone.expectRoute('ScanPage');
  // The scanner must fully cover the task before the change is made, otherwise the change could
  // still be met by the open task and bring up a notice.
  await phone.settle();
  // A change made while the scanner covers the task is taken over without a notice.
  asInitiator(backend, { remark: '改停北侧' });
  await scanVehicle(phone, trailerId);
  await phone.expectText('备注：改停北侧');
  await expect(notice(phone)).toHaveCount(0);
  await phone.screenshot('trailers/bind');
  await phone.tap('确认');
  await phone.expectSent(`${API}/updateTrailerInfo`, { taskId, trailerId, platformImage: [expect.any(String)] });
  await phone.expectText('去修改');

  // Tapping the finished step undoes it: the same endpoint is called with an empty trailer id and
  // no images.
  await phone.tap('绑定挪挂的资产二维码');
  await phone.expectSent(`${API}/updateTrailerInfo`, { taskId, trailerId: '', platformImage: [] });
  await phone.settle();
  await phone.tap('去绑定挂车资产码');
  // The reopened panel must not offer the trailer that was just unbound.
  await expect(phone.page.getByTestId('drawer')).not.toContainText(trailerId);
  await scanAsset(phone);
  await phone.tap('确认');
  await phone.expectText('去修改');

  await phone.tap('完成挪挂');
  await phone.answerAlert('确定完成该挪挂任务吗？');
  await phone.expectRoute('MoveTrailerTask');
  await phone.settle();
  await expect(card(phone)).toHaveCount(0);
  await expect(phone.page.getByTestId('counter-待接受总数')).toContainText('12');

  await phone.tap('按优先级');
  // Sorting is left to the backend, so a new order means asking for page 1 again.
  await phone.expectSent(`${API}/selectPage`, { page: 1, rows: 10, queryData: { tabType: 1, sortType: 3 } });
});

test('the initiator changes the target, then cancels', async ({ signIn, backend }) => {
  const phone = await signIn();
  await accept(phone);
  await phone.settle();
  asInitiator(backend, { route: 'A区停车位3->28号月台' });
  // Gives the phone time to ask for the task again by itself, as nothing is pressed here.
  await phone.wait(10_000);
  // The notice names just the platform at the end of the route: "A区停车位3->28号月台" is shown as a
  // target that went from 11 to 28.
  await expect(notice(phone)).toContainText('目标11号月台→28号月台');
  await phone.screenshot('trailers/notice');
  await phone.tap('我已知晓');
  await expect(card(phone).last()).toContainText('28号月台');

  asInitiator(backend, { status: moveStatus.CANCELLED });
  await phone.wait(10_000);
  await expect(notice(phone)).toContainText('请终止挪挂任务处理');
  await phone.tap('确认');
  await phone.expectRoute('MoveTrailerTask');
  await phone.settle();
  // A cancelled task must be gone from the list, and its notice must not follow the driver there.
  await expect(card(phone)).toHaveCount(0);
  await expect(notice(phone)).toHaveCount(0);
});

test('an exception on a stale version keeps its entries and is forced through', async ({ signIn, backend }) => {
  const phone = await signIn();
  await accept(phone);
  await phone.tap('反馈异常');
  // The missing entries are named one at a time, first the type and then the photo. A description
  // is not demanded, as the test with version 0 sends its report without one.
  await phone.tap('确认');
  await phone.expectToast('请选择异常类型');
  await phone.tap('月台占用');
  await phone.tap('确认');
  await phone.expectToast('请上传现场照片');
  await phone.pick('添加照片');
  await phone.fill('异常描述', '月台有车未走');
  await phone.screenshot('trailers/feedback');

  // This raises the version in the backend while the phone still holds 2, which makes the next
  // report stale.
  asInitiator(backend, { urgeCount: 3 });
  await phone.tap('确认');
  await expect(phone.alert).toBeVisible();
  await expect(phone.field('异常描述')).toHaveValue('月台有车未走');
  await phone.answerAlert('指令内容已被发起人修改，是否继续提交？');
  await expect(phone.page.getByTestId('exception-card')).toContainText('月台占用');
  const report = {
    taskId,
    version: 2,
    exceptionType: 'PLATFORM_TAKEN',
    exceptionImage: [expect.any(String)],
    exceptionDesc: '月台有车未走',
  };
  // Both sends carry the same entries and the old version 2. The first is turned down as stale,
  // and the second gets through because the driver's consent sets `forceSubmit`.
  expect(backend.sent(`${API}/updateException`)).toEqual([
    { ...report, forceSubmit: false },
    { ...report, forceSubmit: true },
  ]);
  await phone.screenshot('trailers/exception');

  await phone.tap('反馈异常');
  // The panel opens with the type already reported, so the driver does not start from nothing.
  await expect(phone.page.getByRole('radio', { name: '月台占用' })).toBeChecked();
  await phone.tap('取消');
  await phone.tap('取消处理');
  await phone.answerAlert('确定取消处理该任务吗？');
  await phone.expectSent(`${API}/cancelProcess`, { taskId });
  await phone.expectRoute('MoveTrailerTask');
});

test('an exception on a task without a version is sent with version 0', async ({ signIn, backend }) => {
  // This answer to the acceptance has no version, so the phone must put 0 into the report instead
  // of leaving the field out.
  backend.faults.answer(`${API}/acceptTask`, { taskId, status: moveStatus.EXECUTING });
  const phone = await signIn();
  await accept(phone);
  await phone.tap('反馈异常');
  await phone.tap('月台占用');
  await phone.pick('添加照片');
  await phone.tap('确认');
  await phone.expectSent(`${API}/updateException`, expect.objectContaining({ taskId, version: 0 }));
});

test('the list polls only in the foreground, and recovers from a failed load', async ({ signIn, backend }) => {
  // Set before signing in, so that the very first load of the list fails.
  const recover = backend.faults.drop(`${API}/selectPage`);
  const phone = await signIn();
  await phone.open('MoveTrailerTask');
  await phone.expectText('网络连接失败，请检查网络后重试');
  recover();
  // The connection works again by now, so a poll during the wait would bring up the card. Its
  // absence shows that none was made in the background.
  await phone.control('background');
  await phone.wait(10_000);
  await phone.settle();
  await expect(card(phone)).toHaveCount(0);
  await phone.control('foreground');
  await phone.wait(10_000);
  // The card arrives through the poll alone, without the driver pressing anything after the
  // failure.
  await expect(card(phone)).toBeVisible();
});
