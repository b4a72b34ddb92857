/*
 * Describes the trailer submissions a driver can make, each as a recipe handed to defineSends: the
 * path of the request, a number read from the dev server's state, the screens to fill in and the
 * press that sends. The number is chosen so that it rises when the server has stored the send.
 * Most of the task entries work on the first move task; continueTask puts it at a late step
 * directly in the server state, so the earlier steps need not be played on the phone. Where
 * isOffered is given, it looks at the screen to tell whether the press can still be made.
 */
import {
  changeTask,
  moveExceptions,
  moveStatus,
  moveSteps,
  moveTaskState,
} from '../../devserver/features/trailers/moveTaskState';
import { registrations } from '../../devserver/features/trailers/registrations';
import { yardTrailers } from '../../devserver/features/trailers/yard';
import { tractors, trailers } from '../../devserver/fleet/vehicles';
import type { Backend } from '../../devserver/framework/Backend';
import type { EnumRecord } from '../../devserver/framework/enums';
import { scanVehicle } from '../capture/steps';
import type { Phone } from '../support/Phone';
import { defineSends } from '../support/sends';
import { fillException, openTask, photograph, searchNumber, taskCard } from './steps';

/**
 * The fill of "a task's trailer" scans this id and its count compares with it, so both have to use
 * the same one.
 */
const [{ id: trailerId }] = trailers;

const tasks = (backend: Backend) => backend.use(moveTaskState).tasks;

/** Goes on with a task that has come as far as that step. */
async function continueTask(phone: Phone, backend: Backend, currentStep: EnumRecord) {
  // The state is changed before the screen opens, so the card comes up with its 继续任务 button. The
  // first task has to be the one that taskCard finds by its fixed test id.
  const [task] = tasks(backend);
  if (task) changeTask(task, { status: moveStatus.EXECUTING, driver: 'driver01', currentStep });
  await phone.open('MoveTrailerTask');
  await phone.tap(taskCard(phone).getByRole('button', { name: '继续任务' }));
  await phone.expectRoute('MoveTrailerTaskDetail');
}

export const sends = defineSends({
  // One of his own for the same truck and trailer is there already.
  'a registration': {
    path: '/api/moveTrailerRecord/submit',
    // Counts the registrations of everybody, the one that is there already included, so only a
    // rise tells that a new one was stored.
    stored: (backend) => backend.use(registrations).length,
    async fill(phone) {
      await phone.open('TransferRegistration');
      await searchNumber(phone, '车牌号', tractors[0].id);
      // Both trailer fields get the same number, that of the third trailer.
      for (const label of ['车挂号1', '车挂号2']) await searchNumber(phone, label, trailers[2].id);
      for (const name of ['beforeImage', 'afterImage']) await photograph(phone, name, 3);
    },
    press: (phone) => phone.tap('提交'),
  },

  'the acceptance of a task': {
    path: '/api/bindTrailer/acceptTask',
    // A colleague runs the next one.
    alike(backend) {
      // Skips the first task, which the driver himself is to accept, and hands the second to
      // driver02.
      const [, next] = tasks(backend);
      if (next) changeTask(next, { status: moveStatus.EXECUTING, driver: 'driver02' });
    },
    // Asks for driver01 by name, so the colleague's running task does not count.
    stored: (backend) => tasks(backend).filter(({ driver }) => driver === 'driver01').length,
    fill: (phone) => phone.open('MoveTrailerTask'),
    press: (phone) => phone.tap(taskCard(phone).getByRole('button', { name: '接受任务' })),
    async isOffered(phone) {
      // The list is read every ten seconds, which must not fall between this look and the press.
      await phone.jump(10_000);
      // The jump uses up a whole interval, so the read that was due happens here, and nearly ten
      // seconds are left for the press.
      await phone.settle();
      return taskCard(phone).getByRole('button', { name: '接受任务' }).isVisible();
    },
  },

  "a task's exception": {
    path: '/api/bindTrailer/updateException',
    // PLATFORM_TAKEN is what the server holds after fillException has chosen 月台占用.
    stored: (backend) =>
      tasks(backend).filter(({ exceptionType }) => exceptionType === moveExceptions.PLATFORM_TAKEN).length,
    async fill(phone) {
      await openTask(phone);
      await fillException(phone);
    },
    press: (phone) => phone.tap('确认'),
  },

  "a task's step": {
    path: '/api/bindTrailer/setStep',
    // Compares for this very step, so a task that has gone on to a later one is not counted.
    stored: (backend) => tasks(backend).filter(({ currentStep }) => currentStep === moveSteps.CONNECTED).length,
    fill: openTask,
    press: (phone) => phone.tap('备用头连接需求挂'),
    // A ticked box means the step is done, and it is not offered again.
    isOffered: async (phone) => !(await phone.page.getByRole('checkbox', { name: '备用头连接需求挂' }).isChecked()),
  },

  "a task's trailer": {
    path: '/api/bindTrailer/updateTrailerInfo',
    stored: (backend) => tasks(backend).filter((task) => task.trailerId === trailerId).length,
    async fill(phone, backend) {
      // Starts from PLATFORM_BOUND because the button for binding the trailer's code is pressed
      // next.
      await continueTask(phone, backend, moveSteps.PLATFORM_BOUND);
      await phone.tap('去绑定挂车资产码');
      await phone.pick('添加照片');
      await phone.tap('请扫描车挂号二维码');
      await scanVehicle(phone, trailerId);
    },
    press: (phone) => phone.tap('确认'),
  },

  'the end of a task': {
    path: '/api/bindTrailer/updateFinish',
    stored: (backend) => tasks(backend).filter(({ status }) => status === moveStatus.FINISHED).length,
    fill: (phone, backend) => continueTask(phone, backend, moveSteps.QR_BOUND),
    // The question that follows the tap belongs to the press, so fill stops before either of them.
    async press(phone) {
      await phone.tap('完成挪挂');
      await phone.answerAlert('确定完成该挪挂任务吗？');
    },
    isOffered: (phone) => phone.button('完成挪挂').isVisible(),
  },

  'a task that is given back': {
    path: '/api/bindTrailer/cancelProcess',
    // Giving a task back takes its driver away, so the plain count would fall. The minus sign
    // turns that into a rise: one held task counts as -1, and none as zero.
    stored: (backend) => -tasks(backend).filter(({ driver }) => driver).length,
    fill: openTask,
    async press(phone) {
      await phone.tap('取消处理');
      await phone.answerAlert('确定取消处理该任务吗？');
    },
    isOffered: (phone) => phone.button('取消处理').isVisible(),
  },

  "a trailer's move": {
    path: '/api/driverApp/carTrailer/moveTrailer',
    stored: (backend) => backend.use(yardTrailers).filter(({ moveTrailer }) => moveTrailer).length,
    async fill(phone) {
      await phone.open('TrailerInfo');
      await phone.tap('按所在分拨查询');
      await phone.tap('上海分拨中心');
    },
    press: (phone) => phone.tap(phone.page.getByTestId('trailer-card').first().getByRole('button', { name: '挪挂' })),
    // Playwright matches a name by substring unless exact is set, so a longer label that merely
    // contains 挪挂 does not pass for the offer.
    isOffered: (phone) =>
      phone.page.getByTestId('trailer-card').first().getByRole('button', { name: '挪挂', exact: true }).isVisible(),
  },
});
