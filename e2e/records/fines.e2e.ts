/*
 * Covers the two kinds of fines, each on its own tab with its own services, from the list through
 * the appeal to the details. The first test takes one appeal through an empty text, a refusal by
 * the server and an acceptance. The second one takes away the permission for one kind and shows
 * that the other can still be appealed.
 */
import { fineState } from '../../devserver/features/records/fines';
import { accounts } from '../../devserver/fleet/people';
import { firstButton } from '../support/formSteps';
import { expect, test } from '../support/test';

const APPEAL = '/api/fine/appeal';

test('an appeal is refused, then accepted, and shows in the fine', async ({ signIn, backend }) => {
  // The kind must follow the tab, whatever the server calls it.
  for (const fine of backend.use(fineState).timeliness)
    fine.abnormalParentType = { key: 1, name: 'AGING', value: '时效罚款' };
  const phone = await signIn('driver');
  await phone.open('Penalty');
  const card = phone.page.getByTestId('fine-70312');
  await expect(card).toContainText('-120');
  await phone.expectSent('/api/fine/selectPage', {
    page: 1,
    pageSize: 10,
    queryData: { abnormalParentTypeList: ['ABNORMAL_PARENT_TYPE_AGING_CHECK'] },
  });

  await phone.tap(card.getByRole('button', { name: '申诉' }));
  // Spaces alone count as no text: the message appears and nothing is sent.
  await phone.fill('请输入申诉内容', '  ');
  await phone.tap('确定');
  await phone.expectText('申诉内容不能为空');
  await phone.screenshot('records-states/appeal');
  expect(backend.sent(APPEAL)).toEqual([]);

  const accept = backend.faults.refuse(APPEAL, '申诉通道繁忙');
  await phone.fill('请输入申诉内容', ' 高速封路 ');
  await phone.tap('确定');
  await phone.expectToast('申诉通道繁忙');
  // Neither the refusal nor a click elsewhere on the page may cost the user the text. The field
  // keeps its outer spaces; they are cut only from what is sent.
  await phone.page.mouse.click(10, 100);
  await expect(phone.field('请输入申诉内容')).toHaveValue(' 高速封路 ');
  accept();
  await phone.tap('确定');
  await phone.expectToast('申诉提交成功');
  await phone.expectSent(APPEAL, { fineId: 70312, appealContent: '高速封路' });
  // The card shows the accepted appeal at once and no longer offers another.
  await expect(card).toContainText('申诉内容高速封路');
  await expect(card.getByRole('button', { name: '申诉' })).toBeHidden();

  await phone.tap(card.getByRole('button', { name: '查看详情' }));
  await phone.expectSent('/api/fine/selectById', { id: '70312' });
  await phone.expectText('1. 发车晚点；2. 在途延误', '高速封路');
  await phone.tap(firstButton(phone, '查看'));
  await phone.expectText('OTM罚款信息', '上海分拨中心');
  await phone.screenshot('records-states/monitor');

  await phone.tap('返回');
  // Opening the details afresh must not bring back the 罚款 information that was open before.
  await phone.tap(firstButton(phone, '查看详情'));
  await phone.settle();
  await expect(phone.text('OTM罚款信息')).toBeHidden();
});

test('each kind has its own permission and service', async ({ signIn, backend }) => {
  const user = backend.use(accounts).coDriver;
  // Only the appeal of the first tab's kind is taken away, so the button has to be missing there
  // and present on the second tab.
  user.permissions = user.permissions.filter((path) => path !== '/fine/appeal');
  const phone = await signIn('coDriver');
  await phone.open('Penalty');
  // The same fine shows 80 for the co-driver where the driver above sees 120.
  await expect(phone.page.getByTestId('fine-70312')).toContainText('-80');
  // `toBeHidden` passes at once for a button that is not drawn yet, so the screen has to come to
  // rest first.
  await phone.settle();
  await expect(phone.button('申诉')).toBeHidden();

  await phone.tap(phone.page.getByRole('tab', { name: '行为考核' }));
  await phone.expectSent('/api/conductFine/selectPage', {
    page: 1,
    pageSize: 10,
    queryData: { fineDriverName: 'driver02', dataType: 'AUDITING_STATUS__Y' },
  });
  const card = phone.page.getByTestId('fine-5203');
  await expect(card).toContainText('-0');
  await phone.tap('申诉');
  await phone.fill('请输入申诉内容', '当时不是我驾驶');
  await phone.tap('确定');
  await phone.expectSent('/api/conductFine/appeal', { fineId: 5203, appealContent: '当时不是我驾驶' });
  await phone.tap(card.getByRole('button', { name: '查看详情' }));
  // This kind asks another service under another parameter name than `selectById` with `id` above.
  await phone.expectSent('/api/conductFine/selectOne', { conductFineId: '5203' });
  await phone.expectText('总部减免金额', '李卫东');
});
