/*
 * Enters three kinds of order through the leader's form and compares the submitted batch with the
 * records expected. One form can yield several records: the main order comes first, followed by
 * its empty runs, which take over the car and driver. Choosing places, a car and a driver sets off
 * look-ups that fill in mileage, rates and costs, so the tests wait for such values before they go
 * on. The last test lets these look-ups and the submit itself fail.
 */
import type { Phone } from '../support/Phone';
import { expect, test } from '../support/test';
import { formSteps } from './formSteps';

const INSERT = '/api/order/insertOrderBatchList';
const DISTANCE = '/api/order/selectDistanceAddressList';
/**
 * Fixes the day and the hour but leaves minutes and seconds open, so the expectation relies on the
 * test clock standing on that day.
 */
const at = (hour: string) => expect.stringMatching(`^2026-06-15 ${hour}:\\d\\d:\\d\\d$`);

async function startOrder(phone: Phone, businessType: string) {
  const form = formSteps(phone);
  await phone.tap('工作台');
  await phone.tap('新增订单');
  await form.select('businessType', businessType);
  return form;
}

/**
 * Fills in the fields that each empty run needs. The prefix chooses between a run attached to
 * another order and a pure empty order, where it is empty and the status field is called
 * idlerType. The row picks one of several attached runs.
 */
async function describeEmptyRun(form: ReturnType<typeof formSteps>, prefix: string, row?: number) {
  await form.select(`${prefix}businessCategory`, '加油放空', row);
  await form.select(prefix ? `${prefix}emptyStatus` : 'idlerType', '计划放空', row);
  await form.times(prefix, '12', '13', row);
  await form.select(`${prefix}carFeature`, '单车', row);
}

test('a branch order with an empty run after it', async ({ signIn, backend }) => {
  // Triples the time limit, as the form takes many steps.
  test.slow();
  const phone = await signIn('leader');
  const form = await startOrder(phone, '网点业务');
  // A start typed by hand has no location code or name. The record therefore carries null for
  // both, and the schedule begins with the province: 江苏省-宁波北仑网点.
  await form.manualPlace('start_', ['江苏省', '南京市'], '将军大道9号');
  await phone.expectSent('/api/order/selectLocation', { province: '将军大道9号', city: '南京市' });
  await form.select('emptyType', '网点后放空');
  await form.place('end_', '宁波北仑网点');
  await form.select('siteTaskType', '网点送货');
  // The start at 11 lies after the arrival at 10, which brings up the message. The hours stay as
  // they are and appear like this in the submitted record.
  await form.times('', '11', '10');
  await phone.expectText('计划发车时间不能大于计划到达时间');
  await form.search('customerBranchConfig', '昆山花桥网点');
  // Picking the branch also brings its customer's details, which appear in the record without
  // being typed.
  await expect(form.input('customerName')).toHaveValue('昆山花桥商贸');
  await form.input('businessPerson').fill('郑凯');
  await form.search('carIdConfig', '苏EJ2049');
  await form.search('driverFirstConfig', '张建国-driver01-上海一车队');
  // Waits for the calculated distance and toll before typing over the mileage. Otherwise a late
  // answer could replace the 425 entered below.
  await expect(form.input('plannedMileage')).toHaveValue('420.17');
  await expect(form.input('roadBridgeCostTotal')).toHaveValue('882.35');
  await form.input('plannedMileage').fill('425');
  await form.input('receivableFreightExp').fill('4200');
  await form.input('returnCycle').fill('30');
  await phone.screenshot('orders-branch');

  // Only the end is chosen. The run follows the branch order, so its start is that order's end,
  // the Beilun branch.
  await form.place('emptyBusiness_end_', '杭州分拨中心');
  await describeEmptyRun(form, 'emptyBusiness_');
  await phone.screenshot('orders-branch-leg');
  await phone.tap('提交并审核');

  // Car, driver and rates are picked once on the form, but both records must carry them.
  const shared = {
    auditStatus: 'EXT_ORDER_PASS',
    gpsMileage: 0,
    ordersStopList: [],
    carId: '苏EJ2049',
    driverFirstId: 1001,
    driverFirstName: '张建国',
    driverFirstTelephone: '13800001001',
    scheduleFeature: 'SCHEDULE_FEATURE_PLAIN',
    standardPrice: 7.2,
    roadBridgeCost: 2.1,
  };
  // The costs still rest on the calculated 420.17, not on the typed 425: 420.17 × 32 / 100 gives
  // 134.45 of fuel, and 134.45 × 7.2 gives 968.04. The profit is 4200 − 968.04 − 882.35 − 340 =
  // 2009.61, from the freight entered, not from the 3960.00 actually receivable. For the empty run
  // the standard is 25 instead of 32, and 40.83 × 7.2 gives 293.98.
  await phone.expectSent(INSERT, [
    {
      ...shared,
      businessType: 'BRANCH_BUSINESS',
      sourceProvince: '江苏省',
      sourceCity: '南京市',
      firstLocationCode: null,
      firstLocationName: null,
      sourceAddress: '将军大道9号',
      destProvince: '浙江省',
      destCity: '宁波市',
      lastLocationCode: 315001,
      lastLocationName: '宁波北仑网点',
      destAddress: '浙江省宁波市北仑区富春江路668号',
      plannedSchedule: '江苏省-宁波北仑网点',
      actualSchedule: '江苏省-宁波北仑网点',
      siteTaskType: 'SITE_TASK_DELIVER',
      plannedStartTime: at('11'),
      planArriveTime: at('10'),
      siteCode: 215301,
      siteName: '昆山花桥网点',
      customerName: '昆山花桥商贸',
      customerTelephone: '13900215301',
      customerSubject: '昆山花桥网点有限公司',
      signContract: 'HT215301',
      laborCost: '120',
      businessPerson: '郑凯',
      plannedMileage: '425',
      statementMileage: '425',
      carTotalOnlineTime: 51,
      roadBridgeCostTotal: '882.35',
      receivableFreightExp: '4200',
      actualReceivableFreight: '3960.00',
      returnCycle: '30',
      emptyType: 'BRANCH_AFTER_EMPTY',
      fuelStandard: 32,
      fuelConsumptionTotal: 134.45,
      fuelCostTotal: '968.04',
      standardGasPer: 30,
      standardGasTotal: 126.05,
      fixedCost: 340,
      profit: '2009.61',
    },
    {
      ...shared,
      businessType: 'EMPTY_BUSINESS',
      sourceProvince: '浙江省',
      sourceCity: '宁波市',
      firstLocationCode: 315001,
      firstLocationName: '宁波北仑网点',
      sourceAddress: '浙江省宁波市北仑区富春江路668号',
      destProvince: '浙江省',
      destCity: '杭州市',
      lastLocationCode: '310001',
      lastLocationName: '杭州分拨中心',
      destAddress: '浙江省杭州市萧山区靖江街道保税路299号',
      plannedSchedule: '宁波北仑网点-杭州分拨中心',
      actualSchedule: '宁波北仑网点-杭州分拨中心',
      businessCategory: 'ORDER_VENT_OIL',
      idlerType: 'IDLER_TYPE_PLANNED',
      carFeature: 'SINGLE_CAR',
      plannedStartTime: at('12'),
      planArriveTime: at('13'),
      plannedMileage: '163.36',
      statementMileage: '163.36',
      roadBridgeCostTotal: '343.04',
      fuelStandard: 25,
      fuelConsumptionTotal: 40.83,
      fuelCostTotal: '293.98',
      standardGasPer: 24,
      standardGasTotal: 39.2,
    },
  ]);
  expect(backend.sent(DISTANCE)[0]).toEqual([{ sourceAddress: '', destAddress: '' }]);
  await phone.expectToast('新增成功');
  await phone.expectRoute('Home');
});

test('an outside order with a trailer and two empty legs, one with a stop', async ({ signIn }) => {
  test.slow();
  const phone = await signIn('leader');
  const form = await startOrder(phone, '外部业务');
  await form.place('start_', '苏州分拨中心');
  await form.times('', '11', '12');
  await form.input('customerName').fill('合肥恒通');
  await form.input('customerTelephone').fill('13955510000');
  await form.search('carIdConfig', '沪DC3915');
  await form.search('trailerNo', '苏E4468挂');
  await form.search('driverFirstConfig', '张建国');
  await form.search('driverSecondConfig', '李卫东');
  await form.input('receivableFreightExp').fill('4600');
  await form.input('returnCycle').fill('45');
  await form.select('emptyType', '外部业务前放空');
  // The empty run before the order is already there, and this adds the one after it. The button
  // then disappears, so two is the limit.
  await phone.tap('+增加放空');
  await expect(phone.button('+增加放空')).toBeHidden();
  await form.place('end_', '合肥分拨中心');

  const leg = 'emptyBusiness[].emptyBusiness_';
  // Each run needs just its outer place, the start of the first and the end of the second. The
  // inner places come from the order itself, Suzhou as its start and Hefei as its end.
  await form.place(`${leg}start_`, '上海嘉定网点');
  await form.place(`${leg}end_`, '南京分拨中心', 1);
  // The second of these buttons belongs to the first empty run, as the expected stop list shows.
  await phone.tap(phone.page.getByRole('button', { name: '+新增途经地' }).nth(1));
  await form.place(`${leg}ordersStopList[].`, '昆山花桥网点');
  await phone.screenshot('orders-outside-leg');
  await describeEmptyRun(form, leg, 0);
  await describeEmptyRun(form, leg, 1);
  // Lets the calculations set off by the last choices finish before the order is submitted.
  await phone.settle();
  await phone.tap('提交并审核');

  // What all three records share: the trailer with its features, the second driver and the rates.
  // The toll total depends on each distance, so it only has to begin with a digit.
  const record = (fields: object) =>
    expect.objectContaining({
      trailerNo: '苏E4468挂',
      carriageMaterial: 'CARRIAGE_ALUMINIUM',
      tireType: 'TYRE_TUBELESS',
      driverSecondId: 1002,
      standardPrice: 7.2,
      roadBridgeCost: 2.55,
      roadBridgeCostTotal: expect.stringMatching(/^\d/),
      ...fields,
    });
  // The main order stands first, although the first empty run is driven before it. The stop lies
  // between that run's start and end in the schedule, and counts from 1.
  await phone.expectSent(INSERT, [
    record({ businessType: 'OUT_BUSINESS', actualSchedule: '苏州分拨中心-合肥分拨中心', fixedCost: 470 }),
    record({
      actualSchedule: '上海嘉定网点-昆山花桥网点-苏州分拨中心',
      ordersStopList: [expect.objectContaining({ locationCode: 215301, seq: 1 })],
      fuelStandard: 25,
    }),
    record({ actualSchedule: '合肥分拨中心-南京分拨中心', firstLocationCode: '230001', standardGasPer: 24 }),
  ]);
  await phone.expectRoute('Home');
});

test('a pure empty run survives a refused car, a failed distance and a refused submit', async ({ signIn, backend }) => {
  test.slow();
  const phone = await signIn('leader');
  const form = await startOrder(phone, '放空业务');
  // Submitted while still empty, to see the required fields reported before any are filled in.
  await phone.tap('提交并审核');
  await phone.expectText('请输入始发地省市');
  await phone.screenshot('orders-empty-required');
  await form.place('start_', '上海分拨中心');
  await form.place('end_', '苏州分拨中心');
  await describeEmptyRun(form, '');
  await form.search('carIdConfig', '沪DA1286');
  await form.search('trailerNo', '沪K8216挂');
  await form.search('driverFirstConfig', '张建国');
  // Only the check of the second car is refused. The first car and its trailer have already been
  // accepted.
  backend.faults.refuse('/api/check/checkCarTrailerId', '车辆年审已过期');
  await form.search('carIdConfig', '苏EJ2049');
  await phone.answerAlert('车辆年审已过期');

  // Waits for the first distance, so that the fault set next meets the request for the new end and
  // not the one still running.
  await expect(form.input('gpsMileage')).not.toHaveValue('0.00');
  backend.faults.refuse(DISTANCE, '测距失败');
  await form.place('end_', '南京分拨中心');
  await phone.expectToast('测距失败');
  // The old distance belonged to Suzhou, so a failed look-up has to clear it rather than leave it
  // standing for Nanjing. The mileage is then entered by hand.
  await expect(form.input('gpsMileage')).toHaveValue('');
  await form.input('gpsMileage').fill('290');
  await phone.settle();

  const allow = backend.faults.refuse(INSERT, '该车辆已有任务');
  await phone.tap('提交并审核');
  await phone.expectToast('该车辆已有任务');
  allow();
  await phone.tap('提交并审核');
  await phone.expectRoute('Home');

  const [refused, accepted] = backend.sent(INSERT);
  // The refused submit must not change the form: the second press sends the same records again.
  expect(accepted).toEqual(refused);
  // The typed 290 becomes the planned mileage, but the totals are not worked out from it: the toll
  // stays null, gas 0 and fuel 0.00, though the toll rate of 2.1 is known.
  expect(accepted).toMatchObject([
    {
      plannedMileage: '290',
      roadBridgeCost: 2.1,
      roadBridgeCostTotal: null,
      standardGasTotal: 0,
      fuelCostTotal: '0.00',
    },
  ]);
  // The trailer chosen with the first car must leave no trace after the change of car, neither its
  // number nor its tyre and material fields. The whole text is searched, so nested fields count
  // too.
  expect(JSON.stringify(accepted)).not.toMatch(/trailerNo|tireType|carriageMaterial|driverSecond/);
});
