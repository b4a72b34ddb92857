/*
 * Covers notices and documents: how they are opened, shown safely inside a frame or on a canvas,
 * and reported as read. The notice state is set before the sign-in, and the requests sent show
 * which notices produce a receipt.
 */
import { noticeState } from '../../devserver/features/workbench/state';
import { expect, test } from '../support/test';

const RECEIPT = '/api/proclamation/updateRead';

test('the banner opens the home notice, whose scripts do not run, and the hazard document', async ({
  signIn,
  backend,
}) => {
  const { notices } = backend.use(noticeState);
  // Had the script run, it would have replaced the body's text with 脚本.
  notices.首页 = { ...notices.首页, content: '<p>安全第一</p><script>document.body.textContent = "脚本"</script>' };
  const phone = await signIn('driver');
  await phone.expectSent('/api/proclamation/selectQueryModule', { module: '首页', hasModal: 'false' });
  await phone.tap('公告');
  await phone.expectText('公告详情', '创建人：安全管理部', /推送的时间：2026-06-12/);
  // `useInnerText` compares the rendered text; the default text content would include the source
  // of the script element.
  await expect(phone.page.frameLocator('iframe[title="公告内容"]').locator('body')).toHaveText('安全第一', {
    useInnerText: true,
  });
  // Opening the home notice sends no receipt, unlike the task notice below.
  expect(backend.sent(RECEIPT)).toEqual([]);

  await phone.back();
  await phone.tap('隐患举报');
  await phone.expectText('行舟APP隐患举报');
  await expect(phone.page.locator('canvas').first()).toBeVisible();
});

test('a document that is no PDF says so', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.open('DocumentViewPage', { source: backend.files.picture('road') });
  await phone.expectText('文档查看', '文档格式错误或已损坏');
});

test('the task notice is marked as read when it is opened', async ({ signIn, backend }) => {
  // With no creator given, the page shows two dashes. The numeric id 7 goes back in the receipt as
  // a string.
  backend.use(noticeState).notices.我的任务 = { id: 7, title: '端午发车安排', createTime: '2026-06-14 08:00:00' };
  const phone = await signIn('driver');
  await phone.open('NewMineTask');
  await phone.settle();
  await phone.open('NotificationDetail', { module: 'mineTask' });
  await phone.expectText('端午发车安排', '创建人：--', '推送的时间：2026-06-14 08:00:00');
  await phone.expectSent(RECEIPT, { proclamationId: '7' });
});
