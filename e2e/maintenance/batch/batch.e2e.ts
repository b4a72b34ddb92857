/*
 * Plays a service provider at work on batch repairs: finding a repair by scan, tab or filter,
 * photographing its items, then saving them or reporting the whole repair. A photo saves its item
 * by itself, so saves can come from the photo as well as from 保存, and the tests count the calls to
 * tell these apart. Faults refuse or hold back a call to show what the screens allow in the
 * meantime.
 */
import { scanVehicle } from '../../capture/steps';
import { takePhotos } from '../../inspections/passCarCheck';
import { choose, field } from '../../support/formSteps';
import { expect, test } from '../../support/test';
import { inDrawer, tab } from '../tasks/steps';

const WAITING = '/api/carRepair/service/selectListForStayMaintain';
/**
 * Shared by the tabs 进行中 and 已完成, which differ by the state in the body; the tab 待维修 loads from
 * `WAITING`.
 */
const BY_STATE = '/api/carRepair/service/selectByCondition';
const SAVE_ITEM = '/api/carRepair/servicer/updateDetailForQuoted';
const READY = '/api/carRepair/servicer/selectDetailForReadyReport';
const SUBMIT = '/api/carRepair/service/submitAccountMaintain';

const servicerId = '900001';
/**
 * Accepts any text that is not empty, since the ids of uploaded photos are not known beforehand.
 */
const id = expect.stringMatching(/./);
/**
 * Serves both as route parameters and as the filter's query data, so the keys must fit both.
 */
const inProgress = { carId: '沪DC3915', batchRepairName: '夏季空调检修' };

test('a provider scans a vehicle, photographs an item and reports the repair', async ({ signIn, backend }) => {
  const phone = await signIn('service');
  await phone.tap('批量维修');
  await phone.expectSent('/api/carRepair/service/updateReceive', { serviceId: servicerId });
  await phone.tap('扫码维修');
  await scanVehicle(phone, '沪DA1286');
  await phone.expectRoute('EditBatchMaintenance');
  await phone.expectSent(READY, { servicerId, carId: '沪DA1286' });
  await phone.settle();
  await choose(phone, '批量维修名称', '夏季空调检修');
  // The sum of the two items reported below: 80.1 + 120.2 = 200.3.
  await phone.expectText('总计费用：200.3元');

  await phone.tap('更换空调滤芯');
  await takePhotos(phone, 'beforePhoto', 1);
  // The photo alone triggers this save, before 确认 is tapped. The side without a photo goes out as
  // one entry with an empty text, not as an empty list.
  await phone.expectSent(SAVE_ITEM, {
    quotedId: 11,
    beforePhoto: [{ beforePhoto: id }],
    afterPhoto: [{ afterPhoto: '' }],
  });
  await takePhotos(phone, 'afterPhoto', 1);
  await phone.screenshot('maintenance-batch-item');
  await phone.tap('确认');
  await expect(phone.page.getByRole('button', { name: '更换空调滤芯' })).toHaveCSS(
    'background-color',
    'rgb(238, 238, 238)',
  );

  // The report form is first confirmed empty, to see that it names both required fields.
  await phone.tap('提报');
  await phone.tap('确定');
  await phone.expectText('请选择维修站', '请输入公里数');
  await choose(phone, '维修站', '青浦维修站');
  await phone.fill('公里数', '286500');
  await phone.screenshot('maintenance-batch-report');
  // Counted right before submitting, so that the one reload expected after the return can be told
  // from earlier loads.
  const loadsBefore = backend.sent(WAITING).length;
  await phone.tap('确定');
  await phone.expectToast('提交成功');
  const repair = { carCostApplyConfigId: 18, carCostApplyConfigName: '维修' };
  // Only the first item was photographed, so the second is listed without photo fields. `targetId`
  // joins the ids of both items, the first being the 11 saved above.
  await phone.expectSent(SUBMIT, {
    servicerId,
    servicerName: '青浦顺达汽车服务站',
    servicerSiteName: '青浦维修站',
    carTrailerId: '沪DA1286',
    mileage: '286500',
    maintainCost: 200.3,
    accountMaintainDetails: [
      {
        ...repair,
        serviceContent: '更换空调滤芯',
        totalCost: '80.1',
        beforePhotos: [{ before_photo: id }],
        afterPhotos: [{ after_photo: id }],
      },
      { ...repair, serviceContent: '加注制冷剂', totalCost: '120.2' },
    ],
    targetId: '11,12',
  });
  await phone.expectRoute('BatchMaintenance');
  await phone.settle();
  expect(backend.sent(WAITING)).toHaveLength(loadsBefore + 1);
  await phone.tap(tab(phone, '进行中'));
  await phone.expectSent(BY_STATE, {
    page: 1,
    pageSize: 10,
    queryData: { servicerId, repairStatus: 'WAIT_PUT_FORWARD' },
  });
});

test('"保存" stays while an item is refused, and sends it again', async ({ signIn, backend }) => {
  const phone = await signIn('service');
  await phone.open('BatchMaintenance');
  await phone.tap(tab(phone, '进行中'));
  await phone.expectText('提报人');
  await phone.tap('查看详情');
  const accept = backend.faults.refuse(SAVE_ITEM, '照片保存失败');
  await phone.tap('加注制冷剂');
  await takePhotos(phone, 'beforePhoto', 1);
  await phone.tap(inDrawer(phone, '收起'));
  await phone.tap('保存');
  // Gives a late toast or a surplus save the time to appear before they are counted.
  await phone.wait(800);
  await phone.settle();
  // One save came from the photo and one from 保存. Both were refused, so the item still counts as
  // unsaved and no success may be shown.
  expect(backend.sent(SAVE_ITEM)).toHaveLength(2);
  expect(await phone.history('toast')).not.toContain('保存成功');

  accept();
  await phone.tap('保存');
  await phone.expectToast('保存成功');
  await phone.expectRoute('BatchMaintenance');
  // One load came from opening the tab, the other from returning to the list after the save.
  await expect.poll(() => backend.sent(BY_STATE)).toHaveLength(2);
  expect(backend.sent(SAVE_ITEM)).toHaveLength(3);
});

test('a photo still reaches its item when the item\'s card is closed first, and "保存" waits for it', async ({
  signIn,
  backend,
}) => {
  const phone = await signIn('service');
  await phone.open('EditBatchMaintenance', inProgress);
  await phone.tap('加注制冷剂');
  const answer = backend.faults.hang('/api/fileSystem/upload/fileText/single');
  await phone.pick(field(phone, 'beforePhoto').getByRole('button', { name: '添加照片' }));
  // The stop button shows that the upload is under way, so the card is closed in the middle of it
  // and not before.
  await phone.button('点击停止').waitFor();
  await phone.tap(inDrawer(phone, '收起'));
  await phone.tap('保存');
  // The item cannot be saved in full while its photo is on the way, so 保存 asks for patience and
  // has to be tapped again later.
  await phone.expectToast('照片上传中，请稍后再试');
  answer();
  await phone.expectSent(SAVE_ITEM, expect.objectContaining({ beforePhoto: [{ beforePhoto: id }] }));
  await phone.tap('保存');
  await phone.expectToast('保存成功');
});

test('a screen over the list leaves its other tabs standing', async ({ signIn, backend }) => {
  const phone = await signIn('service');
  // Searches the serialised body, so the state is found wherever it is nested.
  const finishedLoads = () => backend.sent(BY_STATE).filter((body) => JSON.stringify(body).includes('"FINISH"'));
  await phone.open('BatchMaintenance');
  await phone.tap(tab(phone, '已完成'));
  await phone.expectText('提报人');
  await phone.tap(tab(phone, '待维修'));
  await phone.tap(phone.page.getByRole('button', { name: '查看详情' }).first());
  await phone.expectRoute('ViewBatchMaintenance');
  // A reload set off by the covering screen would have time to start here and would then be
  // counted below.
  await phone.wait(1000);
  await phone.back();
  await phone.tap(tab(phone, '已完成'));
  await phone.settle();
  // The single load is that of the first visit; coming back to the tab must not cause another.
  expect(finishedLoads()).toHaveLength(1);
});

test('nothing is reported until the items have been read', async ({ signIn, backend }) => {
  const phone = await signIn('service');
  const answer = backend.faults.refuse(READY, '系统繁忙');
  await phone.open('EditBatchMaintenance', inProgress);
  await phone.settle();
  await phone.tap('提报');
  await choose(phone, '维修站', '青浦维修站');
  await phone.fill('公里数', '1');
  await phone.tap('确定');
  await phone.settle();
  // The form is filled in, but the items, their cost and their ids are unknown, so the press must
  // send nothing.
  expect(backend.sent(SUBMIT)).toEqual([]);

  answer();
  await phone.tap('确定');
  // The ids 41 and 42 were typed nowhere, so they show that the items have been read since the
  // refusal ended.
  await phone.expectSent(SUBMIT, expect.objectContaining({ mileage: '1', targetId: '41,42' }));
});

test('the filter keeps its picks across searches and openings, and "重置" empties them', async ({ signIn }) => {
  const phone = await signIn('service');
  await phone.open('BatchMaintenance');
  await phone.tap('筛选');
  await phone.tap(inDrawer(phone, '批量维修名称'));
  await phone.tap(phone.page.getByRole('button', { name: '夏季空调检修' }));
  await phone.tap(inDrawer(phone, '车牌号'));
  await phone.tap(phone.page.getByRole('button', { name: '沪DC3915' }));
  await phone.tap('筛选完成');
  await phone.expectSent(WAITING, { page: 1, pageSize: 10, queryData: { servicerId, ...inProgress } });
  await phone.tap(tab(phone, '进行中'));
  await phone.expectText('提报人');

  await phone.tap('筛选');
  // The picks were made on the tab 待维修 and must also show in the drawer opened from 进行中.
  await expect(phone.page.getByTestId('drawer')).toContainText(/夏季空调检修.*沪DC3915/);
  await phone.screenshot('maintenance-batch-filter');
  await phone.tap('重置');
  await phone.expectSent(WAITING, { page: 1, pageSize: 10, queryData: { servicerId } });
  // Opened once more to see that the picks have left the drawer as well as the query.
  await phone.tap('筛选');
  await expect(phone.page.getByTestId('drawer')).not.toContainText('沪DC3915');
});
