/*
 * Files fraud reports and tip-offs, follows their history and adds a reply to one. The bodies that
 * reach the backend are the main evidence: what was typed, which files went along, and how many
 * requests were made. Several tests leave a form or let a send fail, to show that the entries
 * survive it. Ids of uploaded files are not known beforehand, so they are matched by pattern.
 */
import { fraudState } from '../../devserver/features/records/fraudReports';
import { chooseIn } from '../support/formSteps';
import { expect, test } from '../support/test';
import { describeFraud } from './steps';

/**
 * Stands for an id the backend gives out: whatever string has at least one character.
 */
const anId = expect.stringMatching(/./);

test('a fraud report of a type of its own is filed', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.open('FraudReport');
  await phone.tap('我要举报');
  await phone.fill('举报主题', '虚报油耗');
  await phone.tap(phone.page.getByRole('radio', { name: '其他' }));
  await phone.fill('请输入举报类型', '倒卖燃油');
  await phone.fill('请输入被举报人姓名', '吴某');
  await phone.fill('简要描述你要举报的内容', '多次在服务区放油');
  // The file is still missing here, so this press has to stop at the form and ask for it.
  await phone.tap('提交');
  await phone.expectText(/^请填写$/);
  expect(backend.sent('/api/fraudReport/insert')).toEqual([]);
  await phone.pick('选择文件');
  await phone.expectText('上传成功');
  await phone.screenshot('records-states/fraudForm');
  await phone.tap('提交');
  await phone.expectToast('举报成功');
  // The typed type goes out as `reportType` itself, and `otherReportType` marks that it is not one
  // of the list.
  await phone.expectSent('/api/fraudReport/insert', {
    subject: '虚报油耗',
    reportType: '倒卖燃油',
    otherReportType: 'WHETHER_YES',
    reportName: '吴某',
    eventDescribe: '多次在服务区放油',
    attachInfo: [anId],
    complaintName: '',
    complaintPhone: '',
  });
  await phone.expectRoute('Home');
});

test('a refused fraud report is sent again as it stands, without the type that was taken back', async ({
  signIn,
  backend,
}) => {
  const INSERT = '/api/fraudReport/insert';
  const phone = await signIn('driver');
  await phone.open('FillFraudReport');
  await phone.tap(phone.page.getByRole('radio', { name: '其他' }));
  await phone.fill('请输入举报类型', '乱收费');
  await describeFraud(phone, '吴某');
  // Refuses the first send only; `accept` is called before the second press, with no field touched
  // in between.
  const accept = backend.faults.refuse(INSERT, '系统繁忙');
  await phone.tap('提交');
  await phone.expectToast('系统繁忙');
  accept();
  await phone.tap('提交');
  await phone.expectRoute('Home');
  // The 乱收费 typed under 其他 may be in neither send, and the mark for a type of one's own is off
  // again. Listing the same object twice requires the second send to repeat the first.
  const report = { subject: '装卸费', reportType: '违规收费', otherReportType: 'WHETHER_NO', attachInfo: [anId] };
  expect(backend.sent(INSERT)).toMatchObject([report, report]);
});

test('the fraud policy leads to its course', async ({ signIn }) => {
  const phone = await signIn('driver');
  await phone.open('FraudReport');
  await phone.tap(phone.page.getByRole('link', { name: '反舞弊知识宣讲' }));
  await phone.expectRoute('Material');
  await expect(phone.page.locator('canvas').first()).toBeVisible();
});

test('a reply waits for its report, keeps its files and joins the thread', async ({ signIn, backend }) => {
  const LIST = '/api/fraudReport/selectMobilePage';
  // The files already stored with the report, read here to be compared with what the reply sends.
  const files = backend.use(fraudState).reports[0]?.attachInfo ?? [];
  const phone = await signIn('driver');
  await phone.open('FillFraudReport');
  await phone.tap('上报记录');
  await phone.expectSent(LIST, { page: 1, pageSize: 10, queryData: {} });
  await phone.tap('联系审计监察部');
  await phone.fill('回复内容', '6月11日晚上付的');
  await phone.pick('选择文件');
  await phone.expectText('上传成功');
  await phone.tap('提交');
  // The reply sends the complete list, old files first and the new one after them. Sending the new
  // one alone would fail this check.
  await phone.expectSent('/api/fraudReport/insertDriverAppendFraud', {
    fraudReportId: 301,
    content: '6月11日晚上付的',
    attachInfo: [...files, anId],
  });
  await phone.expectRoute('FraudReportRecords');
  await phone.settle();
  // Coming back from the reply has not loaded the list again; the visit to the messages below
  // does.
  expect(backend.sent(LIST)).toHaveLength(1);

  await phone.tap('消息');
  await phone.expectText('已受理，请补充付款的时间和转账记录。', '6月11日晚上付的');
  await phone.tap('返回');
  // Polled because the request may leave a little after the screen has changed.
  await expect.poll(() => backend.sent(LIST)).toHaveLength(2);

  // Without its report a reply would not know the files to keep, so the button has to stay
  // disabled.
  backend.faults.refuse('/api/fraudReport/selectDailyById');
  await phone.tap('联系审计监察部');
  await phone.settle();
  await expect(phone.page.getByRole('button', { name: '提交' })).toBeDisabled();
});

test('the history leaves a tip-off form as it was', async ({ signIn, backend }) => {
  const INSERT = '/api/characterReport/insert';
  const phone = await signIn('driver');
  await phone.open('TipOff');
  await expect(phone.page.getByLabel('有新消息')).toBeVisible();
  // These entries are made before the history is opened and are not typed again before the send.
  await phone.fill('请填写举报对象', '沪宁线时刻表');
  await chooseIn(phone, 'reportType', '时效问题');
  await phone.fill('举报内容', '标准时长没有算上排队');

  await phone.tap('历史');
  await phone.expectText('No: 801', '已处理', '已更换热水器');
  await phone.tap('详情');
  await phone.expectText('宿舍问题', '证据照片');
  await phone.expectSent('/api/fileSystem/getFileListByFileIds', [anId]);
  await phone.tap('关闭');
  await phone.expectRoute('TipOffHistory');
  await phone.back();
  await phone.expectRoute('TipOff');

  await phone.tap('添加照片');
  await phone.pick('拍照');
  // The photo needs an unknown number of rounds. `toPass` repeats the block until the button
  // shows, and the short timeout of 200 ms makes each look brief, so that the next jump comes
  // soon.
  await expect(async () => {
    await phone.jump(500);
    await expect(phone.button('查看')).toBeVisible({ timeout: 200 });
  }).toPass();
  await phone.screenshot('records-states/tipOff');
  await phone.tap('提交');
  await phone.expectSent(INSERT, {
    reportObject: '沪宁线时刻表',
    reportType: 'DORMITORY_PROBLEM',
    reportContent: '标准时长没有算上排队',
    evidenceInfo: { annexList: [anId], attachment: '' },
  });
  await phone.expectText('No: 802', '待处理');
  // Having looked at report 801 in the history must not turn the new entry into a change of that
  // one.
  expect(backend.sent('/api/characterReport/update')).toEqual([]);
});
