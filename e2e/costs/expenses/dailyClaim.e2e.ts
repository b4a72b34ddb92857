/*
 * Takes daily expense claims through filing, viewing, correcting, filtering and scrapping, and
 * checks both what is sent and what the screens show afterwards. A claim holds one or more cost
 * blocks, whose amounts are summed on the form. Several tests hold or drop calls at an exact
 * moment to show that a running upload or a missing bank type doesn't let a wrong claim out.
 * Others move between the new claim, the records and an opened record to show that none of them
 * takes over the values of another.
 */
import { BRANCHES, CARD, dailyState, REJECTED_CLAIM } from '../../../devserver/features/costs/dailyState';
import { drivers } from '../../../devserver/fleet/people';
import { ALL } from '../../../devserver/framework/Faults';
import { choose, firstButton, lastButton, search } from '../../support/formSteps';
import { expect, test } from '../../support/test';
import { fillBlock, fillClaim, openRecords, press } from './steps';

const CLAIMS = '/api/dailyCostApply';
const COSTS = '/api/App/selectDriverCarCostApplyAppList';
test('a driver files a claim of two blocks', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.open('DailyReportAdd');
  // Submitting the untouched form brings up the messages of its required fields together.
  await press(phone, '提交');
  await phone.expectText('请选择费用项', '请选择地点', '请选择时间', '请上传照片,最多10张');

  await choose(phone, '费用项', '交通费');
  await fillBlock(phone, ['shanghai', '上海'], ['nanj', '南京'], '0.1');
  await expect(phone.button(/^2026-06-14/)).toBeInViewport({ ratio: 1 });
  await phone.fill('备注', '接车');
  await press(phone, '添加费用信息');
  await fillBlock(phone, ['suzhou', '苏州'], ['hefei', '合肥'], '1000.00');
  // Emptying the account number must also clear the bank type that belonged to it.
  await phone.fill('收款账号', '');
  await expect(phone.field('银行类型')).toHaveValue('');
  await phone.fill('收款账号', '6217001210024455');
  await search(phone, '开户行', BRANCHES[1].accountBank);
  await phone.tap('添加照片');
  await phone.pick('拍照');
  await expect(phone.button('查看')).toBeVisible();

  // The heading is tapped before and after the submit, so the refusal is tested with the faulty
  // block folded away. Its amount, 1000.00, has seven characters and breaks the limit of six.
  await phone.tap('费用信息二');
  await press(phone, '提交');
  expect(backend.sent(`${CLAIMS}/insert`)).toEqual([]);
  await phone.tap('费用信息二');
  await phone.expectText('长度不能超过6位');
  await phone.screenshot('daily-filled');
  await phone.fill('金额', '0.2');
  // Adding 0.1 and 0.2 as floating-point numbers gives 0.30000000000000004, so the shown total
  // must be rounded.
  await phone.expectText('合计：0.3元');
  await press(phone, '提交');

  // Both blocks share these times. The minutes are left open, as are the hours of the end.
  const period = {
    startTime: expect.stringMatching(/^2026-06-13 10:\d\d:00$/),
    endTime: expect.stringMatching(/^2026-06-14 /),
  };
  await phone.expectSent(`${CLAIMS}/insert`, {
    costItem: 'DAILY_TRAVEL',
    accountName: drivers[0].driverName,
    bankCardNumber: '6217001210024455',
    accountBank: BRANCHES[1].accountBank,
    bankName: '建设银行',
    attachment: [expect.stringMatching(/./)],
    dailyCostApplyDetailList: [
      { ...period, departure: '上海', destination: '南京', cost: '0.1', remark: '接车' },
      { ...period, departure: '苏州', destination: '合肥', cost: '0.2', remark: '' },
    ],
  });
  await phone.expectRoute('DailyReport');
  await phone.expectText('¥0.3元');
  await phone.screenshot('daily-list');
  await press(phone, '返回');
  // After filing, the form underneath has started afresh: the total, places, times and photo are
  // gone, while the account number is filled in from the card again.
  await phone.expectText('合计：0元', '请选择出发地', '选择开始时间');
  await expect(phone.field('收款账号')).toHaveValue(CARD.bankNo);
  await expect(phone.button('查看')).toBeHidden();
});

test('a new claim is as it was left after a look at the records', async ({ signIn }) => {
  const phone = await signIn('driver');
  await phone.open('DailyReportAdd');
  await choose(phone, '费用项', '交通费');
  await phone.fill('金额', '100');
  await press(phone, '添加费用信息');
  await fillBlock(phone, ['suzhou', '苏州'], ['hefei', '合肥'], '20.5');

  // Runs once with the system's back and once with the button on the screen. The opened record
  // totals 206.5, which must not replace the draft's 100 + 20.5 = 120.5.
  for (const leave of [() => phone.back(), () => press(phone, '返回')]) {
    await press(phone, '报销记录');
    await press(phone, firstButton(phone, '查看上报信息'));
    await phone.expectText('合计：206.5元');
    await phone.back();
    await phone.expectRoute('DailyReport');
    await phone.settle();
    await leave();
    await phone.expectRoute('DailyReportAdd');
    await phone.settle();
    await phone.expectText('合计：120.5元', '交通费', '费用信息二', '苏州', '合肥');
    await expect(phone.field('金额')).toHaveValue('20.5');
  }
  await press(phone, '删除费用信息');
  // Only the second block is removed, so the first one's 100 remains.
  await phone.expectText('合计：100元');
});

test('a running upload holds the submit back', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.open('DailyReportAdd');
  await phone.settle();
  // Set after the form has settled, so that it is the upload that never ends.
  backend.faults.hang(ALL);
  await phone.tap('添加照片');
  await phone.pick('拍照');
  await phone.button('点击停止').waitFor();
  await phone.tap('提交');
  await phone.wait(1000);
  await phone.expectToast('照片上传中，请稍后再试');
});

test('a rejected claim is read and corrected, and the new claim underneath stays new', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await openRecords(phone);
  await phone.expectText('金额与车票不符');

  // If the record can't be fetched, the correction must not open and the list stays.
  const restore = backend.faults.refuse(`${CLAIMS}/selectDailyCostApplyById`);
  await press(phone, '修改上报信息');
  await phone.expectRoute('DailyReport');
  restore();

  await press(phone, firstButton(phone, '查看上报信息'));
  await phone.expectText('查看日常费用上报信息', '起点', '审核意见:驳回', '合计：206.5元');
  await expect(phone.field('金额')).not.toBeEditable();
  await phone.screenshot('daily-view');
  await phone.text('合计：').scrollIntoViewIfNeeded();
  await phone.screenshot('daily-trail');
  await press(phone, '返回');

  await press(phone, '修改上报信息');
  await expect(phone.field('收款账号')).not.toBeEditable();
  await phone.fill('金额', '60');
  await press(phone, '提交');
  await phone.expectToast('修改成功');
  // The array has to match in length too, so exactly one update may be sent. The first block keeps
  // its 139.5 and the second now has 60, which makes the 199.5 expected in the list.
  expect(backend.sent(`${CLAIMS}/update`)).toMatchObject([
    {
      dailyCostApplyId: REJECTED_CLAIM,
      costItem: 'DAILY_TRAVEL',
      bankCardNumber: CARD.bankNo,
      dailyCostApplyDetailList: [
        { cost: '139.5', startTime: '2026-06-12 08:00:00' },
        { cost: '60', destination: '合肥' },
      ],
    },
  ]);
  await phone.expectText('¥199.5元');

  // Opening a record once more before going back shows that neither it nor the correction has
  // filled the new claim.
  await press(phone, firstButton(phone, '查看上报信息'));
  await phone.back();
  await phone.settle();
  await phone.back();
  await phone.expectRoute('DailyReportAdd');
  await phone.expectText('日常费用上报', '合计：0元', '选择费用项');
  await expect(phone.button('费用信息二')).toBeHidden();
  await expect(lastButton(phone, '报销记录')).toHaveText('报销记录0');
});

test('both tabs are filtered, and a rejected claim is scrapped', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await openRecords(phone);
  await phone.tap('筛选');
  // The later period replaces the earlier one, and 住宿费 tapped twice is off again. What remains is
  // six months and the rejected state.
  for (const chip of ['12个月', '6个月', '住宿费', '住宿费', '不通过']) await phone.tap(chip);
  await phone.screenshot('daily-filter');
  await phone.control('pullToRefresh');
  await phone.settle();
  const unfiltered = { page: 1, pageSize: 5, queryData: { startCreateTime: '2026-03-15 00:00:00' } };
  // The two equal queries come from the opening and the refresh: chips that are chosen but not
  // confirmed must not take effect.
  expect(backend.sent(`${CLAIMS}/selectMobilePage`)).toEqual([unfiltered, unfiltered]);
  await press(phone, '查询');
  await phone.expectSent(`${CLAIMS}/selectMobilePage`, {
    page: 1,
    pageSize: 5,
    queryData: { startCreateTime: '2025-12-15 00:00:00', auditStatusList: ['AUDITSTATUS_LOSE'] },
  });

  await press(phone, '修改上报信息');
  await phone.tap('废弃该条');
  await phone.answerAlert('是否废弃选项?');
  await phone.expectSent(`${CLAIMS}/updateDailyCostApplyToScrap`, { id: REJECTED_CLAIM });
  await phone.expectRoute('DailyReport');
  await phone.expectText('暂无数据');

  await press(phone, phone.page.getByRole('tab', { name: '成本费用报销' }));
  await phone.tap('筛选');
  for (const chip of ['未付款', '已付款']) await phone.tap(phone.page.getByRole('checkbox', { name: chip }));
  await press(phone, '查询');
  const filtered = { sign: '1', payStatusList: 'PAY_WAIT,PAY_ALREADY' };
  expect(backend.sent(COSTS).at(-1)).toMatchObject(filtered);

  // Queries sent so far are counted so that only those after the report was opened are compared.
  const before = backend.sent(COSTS).length;
  await press(phone, firstButton(phone, '修改上报费用'));
  // What is searched for in a report is no choice of the filter's.
  await press(phone, '费用项');
  await phone.fill('搜索', '停车');
  await phone.settle();
  await phone.tap('取消');
  await press(phone, '费用上报');
  await phone.expectRoute('DailyReport');
  await phone.settle();
  await phone.control('pullToRefresh');
  // One query follows the return and one the refresh, and both must still carry the payment
  // filter.
  await expect.poll(() => backend.sent(COSTS).slice(before)).toMatchObject([filtered, filtered]);
  await phone.tap('筛选');
  await expect(phone.page.getByRole('checkbox', { name: '路桥费' })).toBeVisible();
});

test("a new branch drops the former bank's type, which a submit asks for again", async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.open('DailyReportAdd');
  await expect(phone.field('银行类型')).not.toHaveValue('');
  await press(phone, '开户行');
  // The calls fail only once the branches are listed, so the choice can be made but the lookup of
  // its bank type can't succeed. The field must then be empty and not keep the former bank's type.
  const mend = backend.faults.drop(ALL);
  await press(phone, BRANCHES[1].accountBank);
  await expect(phone.field('银行类型')).toHaveValue('');
  mend();
  // With the connection back, the submit repeats the lookup and fills in the type.
  await press(phone, '提交');
  await expect(phone.field('银行类型')).toHaveValue(BRANCHES[1].ehrBankName);
});

test("a claim that waits for its bank's type goes out as it was, also when he has gone on to the records", async ({
  signIn,
  backend,
}) => {
  const phone = await signIn('driver');
  await fillClaim(phone, '88.5');
  await press(phone, '开户行');
  // Two faults follow each other on the same call: the lookup after the choice of branch is
  // dropped, then the one made by the submit is held.
  const mend = backend.faults.drop('/api/bankConfig/selectPage');
  await press(phone, BRANCHES[1].accountBank);
  mend();
  const answer = backend.faults.hang('/api/bankConfig/selectPage');
  await press(phone, '提交');
  // He leaves the form while the submit still waits. The answer must then send the claim with its
  // 88.5, not one emptied or changed by the move.
  await phone.tap('报销记录');
  await phone.expectRoute('DailyReport');
  answer();
  await phone.expectToast('上报成功');
  await phone.expectText('¥88.5元');
});

test.describe('in April', () => {
  // The clock is set to the following year, so the times of December 2026 lie in the year before.
  test.use({ now: '2027-04-01 09:00' });

  test('a rejected claim may keep the time of last year with which it was filed', async ({ signIn, backend }) => {
    const phone = await signIn('driver');
    const [claim] = backend.use(dailyState).claims;
    const lastYear = { startTime: '2026-12-20 08:00:00', endTime: '2026-12-20 11:30:00' };
    // The stored claim is changed before the records are opened, so the form loads these times.
    // With no claim the loop does nothing.
    for (const block of claim?.dailyCostApplyDetailList ?? []) Object.assign(block, lastYear);
    await openRecords(phone);
    await press(phone, '修改上报信息');
    await press(phone, '提交');
    await phone.expectToast('修改成功');
    // Both blocks must go out with the times they came with.
    expect(backend.sent(`${CLAIMS}/update`)).toMatchObject([{ dailyCostApplyDetailList: [lastYear, lastYear] }]);
  });
});
