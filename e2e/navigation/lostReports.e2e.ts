import { eventTypes, reportState } from '../../devserver/features/navigation/reportState';
import { orderById, taskState } from '../../devserver/features/tasks/state';
import { centres } from '../../devserver/fleet/sites';
import { choose } from '../support/formSteps';
import { expect, test } from '../support/test';
import { expectNavigationPage, orderId, startNavigation, tapMenuEntry } from './steps';

test("an event is known by the order's new report of its kind, not by the co-driver's", async ({ signIn, backend }) => {
  const path = '/api/App/eventReport/insert';
  const phone = await signIn('driver');
  await phone.open('TaskDetail', { id: orderId });
  await phone.tap('事件上报');
  await choose(phone, '事件类型', '堵车');
  await phone.pick('添加照片');
  await phone.settle();
  orderById(backend.use(taskState).orders, orderId).eventReportDetailVos.push({
    reportType: eventTypes.TRAFFIC_JAM,
    createTime: backend.clock.time(-1, 'hour'),
  });

  const end = backend.faults.drop(path);
  await phone.tap('上传');
  await phone.expectText('上报记录');
  await phone.expectRoute('NewEventReport');
  end();
  backend.faults.lose(path);
  await phone.tap('上传');
  await phone.expectToast('操作成功');
  await phone.expectRoute('TaskDetail');
  expect(backend.use(reportState).events).toHaveLength(1);
});

test('a request for jam photos whose answer was lost locks out a second one', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await startNavigation(phone);
  const askForPhotos = async () => {
    await tapMenuEntry(phone, '堵车取证');
    await phone.answerAlert('请确认需要堵车自动取证', '确认');
  };
  const end = backend.faults.drop('/api/App/selectOrderOne');
  backend.faults.lose('/api/App/trafficReport/insert', 504);
  await askForPhotos();
  await phone.expectToast('堵车自动拍照失败，请稍后重试');
  end();
  await askForPhotos();
  await phone.expectToast('堵车自动拍照开始！等待获取照片');
  await expectNavigationPage(phone);
  await tapMenuEntry(phone, '堵车取证');
  await phone.expectToast('请1分钟30秒后再操作');
  expect(backend.use(reportState).photoRequests).toHaveLength(1);
});

test('an event is reported without an address while the address service is over quota', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  backend.faults.refuse('/v3/geocode/regeo');
  const { latitude, longitude } = centres.hefei;
  await phone.control('setPosition', { latitude, longitude });
  await phone.jump(6 * 60_000);
  await phone.open('TaskDetail', { id: orderId });
  await phone.tap('事件上报');
  await choose(phone, '事件类型', '堵车');
  await phone.pick('添加照片');
  await phone.settle();
  await phone.tap('上传');
  await phone.expectToast('上报成功');
  expect(backend.use(reportState).events).toMatchObject([{ lat: latitude, lon: longitude }]);
});
