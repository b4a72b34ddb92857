/*
 * Opens the documents that hang on insurance policies and on news, and checks what the screens
 * show when one of them or a whole query fails. The backend's state or faults are changed just
 * before the step that is meant to meet them.
 */
import { newsState } from '../../devserver/features/records/news';
import { firstButton } from '../support/formSteps';
import { expect, test } from '../support/test';

test("a plate's policies open, and never stand in for another plate's", async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.open('CarInsurance');
  await phone.fill('请输入车牌号', '沪DA1286');
  await phone.tap('查询');
  await phone.expectSent('/api/policy/selectPage', { carId: '沪DA1286' });
  await phone.expectText('交强险', '商业险');
  await phone.screenshot('records-states/policies');
  await phone.tap('查看详情');
  await phone.settle();
  await expect(phone.page.locator('canvas')).toBeVisible();

  await phone.back();
  // The second query fails while the first plate's policies are on screen. They have to go, or
  // they would be read as those of 沪DB0000.
  backend.faults.refuse('/api/policy/selectPage');
  await phone.fill('请输入车牌号', '沪DB0000');
  await phone.tap('查询');
  await expect(phone.text('交强险')).toBeHidden();
});

test('pinned news comes first, and a broken attachment spares the other', async ({ signIn, backend }) => {
  // The additions must be in the store before the news is opened. The last one is a picture where
  // a document is expected.
  backend.use(newsState).news[2]?.attachInfo?.push('', backend.files.picture('road'));
  const phone = await signIn('driver');
  await phone.open('ManagerNews');
  await phone.expectSent('/api/newsManage/selectPage', {
    page: 1,
    pageSize: 20,
    queryData: { createTimeLeft: '', createTimeRight: '', newsName: '', publisher: '' },
  });
  await phone.tap(firstButton(phone, '查看详情'));
  // The first card has to be news 3, although the list is not stored in that order.
  await phone.expectSent('/api/newsManage/selectId', { newsManageId: '3' });
  await phone.screenshot('records-states/news');
  // One attachment is drawn and the picture gives the error text, so a failure stays with its own
  // attachment.
  await expect(phone.page.locator('canvas')).toHaveCount(1);
  await phone.expectText('请组织全体驾驶员学习', '文档格式错误或已损坏');
  await expect(phone.text('文档地址为空')).toBeHidden();
});
