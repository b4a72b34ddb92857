/*
 * Takes a signed-in driver through his contact details, his resignation and the sharing of the
 * app. The tests act through the phone's labels, then compare what the screen shows with what the
 * back end received or the device recorded.
 */
import { expect, test } from '../support/test';

test('a driver changes his emergency contact; a refusal keeps what he typed', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.open('PersonalInfo');
  await phone.expectText('紧急联系人：王秀兰');
  await phone.tap('修改');
  await phone.fill('紧急联系人', ' 张小军 ');
  // Ten digits, one short of a mobile number, so the form refuses before it asks for confirmation.
  await phone.fill('紧急联系电话', '1370000888');
  await phone.tap('保存');
  await phone.expectToast('请输入正确的手机号');

  // The refusal lasts until the returned function is called.
  const acceptAgain = backend.faults.refuse('/api/driverPersonInfo/updateById', '系统繁忙');
  await phone.fill('紧急联系电话', '13700008888');
  await phone.tap('保存');
  await phone.tap('确认');
  await phone.expectToast('系统繁忙');

  acceptAgain();
  // Nothing is filled in again, so this sends what the refused attempt left in the form. The
  // spaces around the name are gone by then.
  await phone.tap('保存');
  await phone.tap('确认');
  await phone.expectRoute('PersonalInfo');
  await phone.expectText('紧急联系人：张小军', '紧急联系电话：13700008888');
  await phone.expectSent('/api/driverPersonInfo/updateById', {
    emergencyContact: '张小军',
    emergencyPhone: '13700008888',
  });
});

test('a driver applies to resign and withdraws', async ({ signIn }) => {
  const phone = await signIn('driver');
  await phone.open('ResignationApply');
  // Spaces alone count as no reason, yet the trailing space after a real one is sent as typed.
  await phone.fill('真实离职原因', '  ');
  await phone.tap('确定');
  await phone.expectText('请输入真实离职原因');

  // Confirming without scrolling takes the date the picker offers, which is the one expected
  // below.
  await phone.tap('期望离职日期');
  await phone.tap('确认');
  await phone.fill('真实离职原因', '回乡创业 ');
  await phone.tap('确定');
  await phone.expectSent('/api/driverResignApplyMobile/submit', {
    expectedResignDate: '2026-06-16',
    realResignReason: '回乡创业 ',
  });
  await phone.expectText('申请状态：待审核');
  await expect(phone.field('真实离职原因')).toHaveValue('');

  await phone.tap('撤回');
  await phone.answerAlert('确认撤回？');
  await phone.expectToast('撤回成功');
  await expect(phone.text('申请状态：待审核')).toBeHidden();
});

test('the download page is shared and copied', async ({ signIn }) => {
  const phone = await signIn('driver');
  await phone.open('ShareAPP');
  await phone.tap('分享App');
  // Polled, because the share may be recorded a moment after the tap.
  await expect.poll(() => phone.history('shared')).toEqual([expect.stringContaining('/zuvAva/index.html')]);
  await phone.answerAlert('分享', '取消');
  await phone.tap('复制分享链接');
  await phone.answerAlert('复制成功');
  expect(await phone.history('copied')).toEqual([expect.stringMatching(/\/zuvAva\/index\.html$/)]);
});
