/*
 * Loses the answer to a changed cost of 721, checks that the form stays open, and expects the list
 * to show the new amount once the signal is back and the driver returns.
 */
import { ALL } from '../../devserver/framework/Faults';
import { test } from '../support/test';

test('a list shows on the return what a send without an answer has changed', async ({ signIn, backend }) => {
  const phone = await signIn('driver');
  await phone.open('ManageCost', { title: '报销记录' });
  await phone.tap(phone.page.getByRole('button', { name: '修改上报费用' }).first());
  await phone.settle();
  await phone.fill('金额', '721');
  const regainSignal = backend.faults.lose(ALL);
  await phone.tap('费用上报');
  await phone.settle();
  await phone.expectRoute('IncidentReporting');

  regainSignal();
  await phone.back();
  await phone.expectText('¥721元');
});
