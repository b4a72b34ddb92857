/*
 * Follows an upkeep task through the provider's screens, from the filtered list to the report, and
 * looks at stocking notices and the driver's view. A provider's entries are saved with updateEnd,
 * while updateEndPresent reports the task after a vehicle check on another screen. The tests
 * therefore check both what each request carries and what the drawer still holds after a refusal,
 * a lost connection or a change of screen.
 */
import { maintainTaskState, TASK } from '../../../devserver/features/maintenance/taskState';
import { fillCarCheck, passCarCheck, takePhotos } from '../../inspections/passCarCheck';
import { choose, onePhoto } from '../../support/formSteps';
import { expect, test } from '../../support/test';
import { firstCard, inDrawer, tab } from './steps';

const path = (name: string) => `/api/carMaintainMonitor/${name}`;

test('a provider finds a task, receives it, saves it, changes a part and reports through the check', async ({
  signIn,
  backend,
}) => {
  // Triples the time limit, as this test walks through the whole life of a task.
  test.slow();
  const phone = await signIn('service');
  await phone.tap('保养任务');
  await phone.tap('筛选');
  await choose(phone, '状态', '待领取');
  await phone.tap('筛选完成');
  await phone.expectSent(path('selectPage'), {
    page: 1,
    pageSize: 10,
    queryData: { sign: 1, carId: '', maintainTimeLeft: null, maintainTimeRight: null, servicerStatus: 'STAY_RECEIVED' },
  });
  await expect(phone.page.getByRole('button', { name: '查看详情' })).toHaveCount(2);

  await phone.tap(firstCard(phone));
  await phone.tap('领取保养任务');
  await phone.answerAlert('确定领取保养任务');
  await phone.tap('保养完成');
  // Saving without photos must be stopped in the form. The check for an empty updateEnd log
  // further down proves that this first press sent nothing.
  await phone.tap(inDrawer(phone, '保存'));
  await phone.expectText('请上传机油照片');
  // A part's photo field is named after the part and its detail id, the same 20 and 21 that appear
  // in the requests.
  for (const field of ['机油-20', '机油滤芯-21', 'timerAttach']) await takePhotos(phone, field, 1);
  await choose(phone, '服务站点', '嘉定维修站');
  await phone.fill('备注', '已更换');
  await expect(phone.page.getByTestId('drawer').getByRole('alert')).toHaveCount(0);
  await phone.screenshot('maintenance-task-report');
  expect(backend.sent(path('updateEnd'))).toEqual([]);
  await phone.tap(inDrawer(phone, '保存'));
  // Kept in a variable because the final report must repeat these entries; only the status differs
  // there.
  const save = {
    attachInfo: {
      configAttach: onePhoto,
      timerAttach: onePhoto,
      afterAttach: [
        { name: '机油', id: '20', pic: onePhoto },
        { name: '机油滤芯', id: '21', pic: onePhoto },
      ],
    },
    carMaintainId: TASK.waiting,
    servicerStatus: 'STAY_MAINTAIN',
    remark: '已更换',
    servicerZoneId: 712,
    servicerSiteName: '嘉定维修站',
  };
  await phone.expectSent(path('updateEnd'), save);
  await phone.expectText('待提报');

  await phone.tap('配件明细');
  await choose(phone, '机油型号', '10W-40');
  await phone.fill('机油数量', '30.25');
  await phone.screenshot('maintenance-task-parts');
  await phone.tap(inDrawer(phone, '保存'));
  const row = { carMaintainId: TASK.waiting };
  // The oil quantity of 30.25 is cut to '30.2'. The filter goes along unchanged, since the request
  // carries the full list of parts.
  await phone.expectSent(path('updatePartModel'), {
    ...row,
    maintainDetailList: [
      { ...row, maintainDetailId: 20, partName: '机油', partBrand: '顺驰', partModel: '10W-40', partNum: '30.2' },
      { ...row, maintainDetailId: 21, partName: '机油滤芯', partBrand: '恒力', partModel: 'JX0818', partNum: '2' },
    ],
  });
  await phone.settle();

  await phone.tap('提报');
  await phone.tap(inDrawer(phone, '提报'));
  await passCarCheck(phone);
  // The report has to contain the oil model changed after the save, so a part list remembered from
  // the first load would fail here.
  await phone.expectSent(path('updateEndPresent'), {
    ...save,
    servicerStatus: 'STAY_REPORT',
    cost: 909.5,
    carId: '沪DB5072',
    servicerId: 71,
    totalMileage: 28.78,
    maintainMileage: 30,
    maintainDetailList: [expect.objectContaining({ partModel: '10W-40', hourCost: 80 }), expect.anything()],
  });

  await phone.tap('查看提报详情');
  // Three photos can be viewed, one for each part and one for the timer, and the buttons that
  // would change them are gone.
  await expect(inDrawer(phone, '查看')).toHaveCount(3);
  for (const button of ['添加照片', '删除', '保存', '提报']) await expect(inDrawer(phone, button)).toHaveCount(0);
  await phone.tap(inDrawer(phone, '收起'));
  await phone.tap('下期计划');
  await phone.expectText('36万公里保养节点', '备注：多尘线路提前更换');
  await phone.screenshot('maintenance-task-plan');
});

test('a report refused after the check keeps its input, and the second try skips the check', async ({
  signIn,
  backend,
}) => {
  const phone = await signIn('service');
  await phone.open('MaintenanceTaskDetail', { carMaintainId: TASK.rejected });
  await phone.tap('提报');
  await phone.fill('备注', '已补拍');
  await takePhotos(phone, '机油-50', 1);
  await phone.wait(1000);
  // The photo is saved in the background after a pause. Such a save stays silent, which is why the
  // success toast must be missing from the history.
  await expect.poll(() => backend.sent(path('updateEnd'))).toHaveLength(1);
  await phone.settle();
  expect(await phone.history('toast')).not.toContain('操作成功');

  // The refusal arrives on the check screen, after the drawer was left. The test expects the way
  // back to the task with the remark still in its field.
  const accept = backend.faults.refuse(path('updateEndPresent'), '里程与码表不符');
  await phone.tap(inDrawer(phone, '提报'));
  await fillCarCheck(phone);
  await phone.tap('提交');
  await phone.expectRoute('MaintenanceTaskDetail');
  expect((await phone.history('toast')).at(-1)).toBe('里程与码表不符');
  await expect(phone.field('备注')).toHaveValue('已补拍');

  accept();
  // The check was passed the first time, so this press sends the report directly; nothing fills in
  // a check here.
  await phone.tap(inDrawer(phone, '提报'));
  await phone.expectText('车队审核中');
  // Task ids count from 1 and the array from 0, hence the subtraction.
  expect(backend.use(maintainTaskState).tasks[TASK.rejected - 1]?.remark).toBe('已补拍');
});

test('a task that fails to load shows nothing of the one before', async ({ signIn, backend }) => {
  const phone = await signIn('service');
  await phone.open('MaintenanceTaskDetail', { carMaintainId: TASK.waiting });
  await phone.expectText('领取保养任务');
  await phone.back();
  backend.faults.refuse(path('selectId'));
  await phone.open('MaintenanceTaskDetail', { carMaintainId: TASK.otherWaiting });
  // The failed load has to be over before the texts are counted, because their absence would also
  // be true of a screen that is still loading.
  await phone.settle();
  await expect(phone.page.getByText(/沪DB5072|领取保养任务/)).toHaveCount(0);
});

test('a provider reads which parts to stock for a vehicle', async ({ signIn }) => {
  const phone = await signIn('service');
  await phone.tap('备货通知');
  await phone.tap('2026年06月');
  // The label 2026年06月 is sent as 2026-06.
  await phone.expectSent('/api/carMaintainStock/selectMonthStockInfo', {
    page: 1,
    pageSize: 10,
    queryData: { servicerId: 71, stockMonth: '2026-06' },
  });
  await phone.expectText('31.5 万公里');
  await phone.screenshot('maintenance-stocking-month');
  await phone.tap('沪DB5072');
  await phone.expectText('产品明细', '配件型号', 'JX0818');
});

test('a driver follows repairs and upkeep', async ({ signIn }) => {
  const phone = await signIn('driver');
  await phone.open('DriverMaintenance');
  await phone.expectText('工单号');
  await phone.tap(tab(phone, '保养'));
  await phone.expectText('维保业务');
  // The driver's list has its own endpoint and sends no filter.
  await phone.expectSent(path('driver/selectPage'), { page: 1, pageSize: 10, queryData: {} });
  await phone.screenshot('maintenance-driver');
  await phone.tap('查看详情');
  await phone.expectRoute('DriverMaintenanceDetail');
  await phone.expectText('保养时间', '13800002001');
  await phone.back();
  await phone.tap('申请维修');
  await phone.expectRoute('ApplyRepair');
});

test('a photo whose save was lost is there when the drawer is opened again', async ({ signIn, backend }) => {
  const phone = await signIn('service');
  await phone.open('MaintenanceTaskDetail', { carMaintainId: TASK.rejected });
  // The photo is uploaded, but the request that attaches it to the task is lost.
  const reconnect = backend.faults.drop(path('updateEnd'));
  await phone.tap('提报');
  await takePhotos(phone, '机油-50', 1);
  await phone.wait(1000);
  await phone.settle();
  await phone.tap(inDrawer(phone, '收起'));
  await phone.settle();
  reconnect();
  await phone.tap('提报');
  await phone.settle();
  // One photo was there before and one was taken here, so a count of 1 would mean that reopening
  // the drawer fell back to the stored task.
  await expect(phone.page.getByTestId('field-机油-50').getByRole('button', { name: '查看' })).toHaveCount(2);
});
