/*
 * Takes a driver's cost reports through the form, both new ones and edits of stored ones, and
 * checks the bodies that reach the backend. A new report gets its order from the detail screen or
 * the navigation that was open before it, while an edit is opened with the id of its stored
 * report. Several tests hold back, drop or refuse a request to show that the form neither sends
 * too early nor mixes the data of one report or item into another.
 */
import { REPORT } from '../../../devserver/features/costs/reportState';
import { orderTypes } from '../../../devserver/features/tasks/enums';
import { ORDER, orderById, taskState } from '../../../devserver/features/tasks/state';
import { expectNavigationPage, startNavigation, tapTile } from '../../navigation/steps';
import { search } from '../../support/formSteps';
import { expect, test } from '../../support/test';
import { fillTimeAndCost, photograph } from './steps';

const INSERT = '/api/App/insertDriverCarCostApply';
const UPDATE = '/api/App/updateDriverCarCostApply';
/**
 * Shown for a unit price outside the accepted band, which the form works out as amount divided by
 * litres.
 */
const ODD_PRICE = '计算出的单价异常，请检查并输入正确的数量和金额';

test('a fuel price outside the band is refused; corrected, it is saved, listed and edited', async ({
  signIn,
  backend,
}) => {
  const phone = await signIn();
  await phone.open('TaskDetail', { id: ORDER.internal });
  await phone.tap('费用报销');
  await search(phone, '费用项', '加油费');
  await phone.expectToast('只有司机垫付加油费的时候才需要上报');
  await fillTimeAndCost(phone, '700');
  // 700 for 10 litres makes 70 a litre, which is refused.
  await phone.fill('加油升数', '10');
  // The price is judged when the field loses focus, so the test has to leave it.
  await phone.field('加油升数').blur();
  await phone.expectText(ODD_PRICE);
  await phone.tap('费用上报');
  await phone.expectText('加油机照片不能为空', '加油小票不能为空');
  await phone.screenshot('costs/fuel-refused');
  await photograph(phone, 'annex1Id');
  await photograph(phone, 'annex2Id');
  await phone.tap('费用上报');
  await phone.settle();
  await phone.expectText(ODD_PRICE);
  // With both photos in place only the odd price is left to stop the report, so an empty list
  // shows that the price alone is enough to block it.
  expect(backend.sent(INSERT)).toEqual([]);

  // 700 for 100 litres makes 7 a litre, which lies inside the band, and the message goes away.
  await phone.fill('加油升数', '100');
  await phone.field('加油升数').blur();
  await expect(phone.text(ODD_PRICE)).toBeHidden();
  await phone.tap('费用上报');
  // Kept as a value because the edit further down must send the same fields again, apart from its
  // id, the amount and the form of the item's id.
  const report = {
    carCostApplyConfigName: '加油费',
    carCostApplyConfigId: 1,
    orderId: ORDER.internal,
    cost: 700,
    number: '100',
    happenPlace: expect.stringContaining('华徐公路'),
    happenTime: expect.stringMatching(/^2026-06-15 10:0\d:00$/),
    repairPosition: null,
    otherFields: {
      fuelMode: 'CASH',
      fuelLocation: null,
      fixedPoint: 'WHETHER_NO',
      fuelMeterMileage: 0,
      form: 'PURCHASE',
      emptyBarrels: null,
    },
    annex1Id: expect.stringMatching(/./),
    annex2Id: expect.stringMatching(/./),
    annex3Id: '',
    annexFieldRange: [],
  };
  await phone.expectSent(INSERT, report);
  await phone.expectRoute('TaskDetail');

  await phone.open('ManageCost', { title: '报销记录' });
  await phone.expectText('未付款', '¥700元', '发票金额与上报金额不符');
  await phone.screenshot('costs/driver-list');
  await phone.tap(phone.page.getByRole('button', { name: '修改上报费用' }).first());
  await expect(phone.field('金额')).toHaveValue('700');
  // Lets the stored report finish loading before the amount is changed.
  await phone.settle();
  await phone.fill('金额', '720');
  await phone.tap('费用上报');
  // The item's id goes out as the string '1' in an edit, but as the number 1 in a new report.
  await phone.expectSent(UPDATE, { ...report, id: 9, cost: 720, carCostApplyConfigId: '1' });
  await phone.expectText('¥720元');
});

test("a fine's notice data go with its photo, and come from the next one", async ({ signIn, backend }) => {
  const phone = await signIn();
  await phone.open('IncidentReporting', { id: REPORT.fine, pushPageNameSource: 'ManageCost' });
  await expect(phone.field('文书编号')).toHaveValue('3205831900412876');
  await phone.settle();
  // Opening a stored fine must show the stored document number without having its photo read
  // again.
  expect(backend.sent('/api/App/getTrafficViolationInfoByImageId')).toEqual([]);
  // The number was read from the photo, so it has to go when the photo goes; otherwise the fine
  // could be sent with the number of another notice.
  await phone.tap(phone.page.getByTestId('field-annex5Id').getByLabel('删除'));
  await expect(phone.field('文书编号')).toHaveValue('');
  await photograph(phone, 'annex5Id');
  await expect(phone.field('文书编号')).toHaveValue('3101181900537204');
  await phone.screenshot('costs/fine');
  await search(phone, '处罚服务区/检查站', '安亭检查站');
  await phone.tap('费用上报');
  await phone.expectSent(
    UPDATE,
    expect.objectContaining({
      happenPlace: '江苏省-苏州市',
      punishCheckpoint: '安亭检查站',
      punishReason: '其他',
      pointDeduct: '3',
      pointDeductDriver: '1001',
      illegalDocumentNo: '3101181900537204',
    }),
  );
});

test("a repair order fixes its own report's item, and no other report's", async ({ signIn, backend }) => {
  // Changed before signing in, so that the app already loads the order as a repair.
  orderById(backend.use(taskState).orders, ORDER.branch).orderType = orderTypes.REPAIR_BUSINESS;
  const phone = await signIn();
  // The form below is opened without any parameters. Visiting the order first is what gives the
  // new report its order and its fixed item.
  await phone.open('NewCostDetail', { id: ORDER.branch });
  await phone.settle();
  await phone.open('IncidentReporting');
  await phone.fill('维修部位内容', '更换刹车片');
  await fillTimeAndCost(phone, '860');
  await photograph(phone, 'annex1Id');
  await phone.tap('费用上报');
  const item = { carCostApplyConfigName: '维修业务', carCostApplyConfigId: 7, repairPosition: 'HEAD' };
  await phone.expectSent(INSERT, expect.objectContaining(item));
  await phone.expectRoute('NewCostDetail');
  await phone.settle();

  // The repair order was the last one visited, yet this stored toll must keep its own item and its
  // own order.
  await phone.open('IncidentReporting', { id: REPORT.toll, pushPageNameSource: 'ManageCost' });
  await phone.settle();
  await phone.tap('费用上报');
  await phone.expectSent(
    UPDATE,
    expect.objectContaining({ carCostApplyConfigName: '路桥费', orderId: ORDER.finished }),
  );
  await phone.settle();

  // Stored under the order type's name, it keeps its rows also away from its order.
  await phone.open('NewCostDetail', { id: ORDER.internal });
  // Id 9 is the repair report inserted above. The order visited just before is a different one, so
  // the repair rows must come from the report itself.
  await phone.open('IncidentReporting', { id: 9, pushPageNameSource: 'ManageCost' });
  await expect(phone.field('维修部位内容')).toHaveValue('更换刹车片');
  await phone.fill('金额', '890');
  await phone.tap('费用上报');
  const content = expect.objectContaining({ maintenanceContent: '更换刹车片' });
  await phone.expectSent(UPDATE, expect.objectContaining({ cost: 890, repairPosition: 'HEAD', otherFields: content }));
});

test("a stored report keeps its photos when its item's configuration fails to load", async ({ signIn, backend }) => {
  const phone = await signIn();
  // Without the item's configuration the form does not know which photo tiles to show.
  backend.faults.refuse('/api/basicDataPub/CarCostApplyConfig/selectEffectByName');
  await phone.open('IncidentReporting', { id: REPORT.toll, pushPageNameSource: 'ManageCost' });
  await phone.settle();
  await phone.fill('金额', '230');
  await expect(phone.page.getByTestId('field-annex1Id')).toBeHidden();
  await phone.tap('费用上报');
  // The tile is hidden, but the stored photo's id must still be sent, or saving a new amount would
  // remove the photo.
  await phone.expectSent(UPDATE, expect.objectContaining({ cost: 230, annex1Id: expect.stringMatching(/./) }));
});

test('a toll reported from the navigation page leads back to it', async ({ signIn }) => {
  const phone = await signIn();
  await startNavigation(phone);
  await tapTile(phone, '费用上报');
  await search(phone, '费用项', '路桥费');
  await fillTimeAndCost(phone, '215');
  await photograph(phone, 'annex1Id');
  await phone.tap('费用上报');
  await phone.expectToast('上报成功');
  await expectNavigationPage(phone);
});

test("a report waits for its own item's photos, and an edit for its stored report", async ({ signIn, backend }) => {
  const phone = await signIn();
  await phone.open('NewCostDetail', { id: ORDER.internal });
  await phone.tap('费用报销');
  await search(phone, '费用项', '停车费');
  // Waits for the parking item's tile, so that its disappearance below means something.
  await expect(phone.page.getByTestId('field-annex1Id')).toBeVisible();
  // Dropped only after parking has loaded: the toll's configuration is the one that fails to
  // arrive.
  const mend = backend.faults.drop('/api/basicDataPub/CarCostApplyConfig/selectEffectByName');
  await search(phone, '费用项', '路桥费');
  await fillTimeAndCost(phone, '215');
  // The tile of the earlier item must not stay, as it would ask for photos by the wrong item's
  // rules.
  await expect(phone.page.getByTestId('field-annex1Id')).toBeHidden();
  await phone.screenshot('costReport-lost');
  mend();
  // With the connection back, this press fetches the missing configuration. The tile appears and
  // nothing is sent, since the toll's photo is still to be taken.
  await phone.tap('费用上报');
  await expect(phone.page.getByTestId('field-annex1Id')).toBeVisible();
  expect(backend.sent(INSERT)).toEqual([]);
  await phone.back();

  const reconnect = backend.faults.drop('/api/App/selectCarCostApplyAppDriverDetail');
  await phone.open('IncidentReporting', { id: REPORT.toll, pushPageNameSource: 'ManageCost' });
  await phone.expectText('数据加载失败，请检查网络');
  // Without its stored report an edit has nothing to start from, so it offers only a reload and no
  // way to submit.
  await expect(phone.button('费用上报')).toBeHidden();
  reconnect();
  await phone.tap('重新加载');
  await phone.tap('费用上报');
  await phone.expectSent(UPDATE, expect.objectContaining({ id: REPORT.toll }));
});

test('a fine waits for the reading of its notice, and goes without it only when meant', async ({ signIn, backend }) => {
  const phone = await signIn();
  await phone.open('IncidentReporting', { id: REPORT.fine, pushPageNameSource: 'ManageCost' });
  await phone.settle();
  // Set after the stored fine has loaded, so that only the reading of the new photo hangs.
  backend.faults.hang('/api/App/getTrafficViolationInfoByImageId');
  await photograph(phone, 'annex5Id');
  await phone.tap('费用上报');
  await phone.expectToast('数据加载中，请稍后再试');
  // Before this wait a press is only told to try later. After 30 seconds the reading counts as
  // failed, and the driver may choose to send the fine without it.
  await phone.wait(30_000);
  await phone.tap('费用上报');
  await phone.answerAlert('违法详情识别失败', '仍然提交');
  await phone.expectSent(UPDATE, expect.objectContaining({ illegalDocumentNo: '' }));
  // One update in all: the press during the reading sent nothing.
  expect(backend.sent(UPDATE)).toHaveLength(1);
});

test("a stored report's photos do not pass to another item", async ({ signIn }) => {
  const phone = await signIn();
  await phone.open('IncidentReporting', { id: REPORT.toll, pushPageNameSource: 'ManageCost' });
  await phone.settle();
  await search(phone, '费用项', '停车费');
  // The control for adding shows that the tile is empty, although the toll had a photo in the same
  // field.
  await expect(phone.page.getByTestId('field-annex1Id').getByLabel('添加照片')).toBeVisible();
});
