/*
 * Checks the driver's feedback about a navigation through two entrances: from the departure
 * confirmation, and as a page of its own that gets only the leg's ids. Both tests store a feedback
 * for the order before the screen opens, because the prefill is read from the backend. The first
 * then changes and sends it, while the second lets the prefill race against typing.
 */
import { reportState } from '../../devserver/features/navigation/reportState';
import { centres } from '../../devserver/fleet/sites';
import { legAt } from '../clockin/legAt';
import { expect, test } from '../support/test';
import { orderId } from './steps';

const SAVED = { feedbackType: 'FEEDBACK_NO_TRUCKS', problemDesc: '望亭出口白天禁止货车通行' };
const leg = { orderId, orderSectionId: `${orderId}-1` };

test('the saved feedback is prefilled, changed and sent', async ({ signIn, backend }) => {
  backend.use(reportState).feedback.set(orderId, SAVED);
  const phone = await signIn('driver');
  await phone.open('DepartureConfirmation', legAt(backend, orderId, 'dispatchCheck'));
  await phone.tap('导航异常反馈');
  await expect(phone.field('反馈描述')).toHaveValue(SAVED.problemDesc);
  await expect(phone.page.getByRole('radio', { name: '货车禁行' })).toBeChecked();
  await phone.screenshot('navigation-feedback');

  // An emptied description is turned away with a toast. The report expected below therefore
  // carries the new type and the new text, not the saved ones.
  await phone.fill('反馈描述', '');
  await phone.tap('确认');
  await phone.expectToast('异常描述不可为空！');
  await phone.tap('限高限宽');
  await phone.fill('反馈描述', '桥洞限高3.8米');
  await phone.tap('确认');
  await phone.expectToast('上报成功！');
  await phone.expectSent('/api/taskRouteApp/updateTrackDesc', {
    ...leg,
    feedbackType: 'FEEDBACK_HEIGHT_LIMIT',
    problemDesc: '桥洞限高3.8米',
    latitude: centres.shanghai.latitude,
    longitude: centres.shanghai.longitude,
  });
  await expect(phone.field('反馈描述')).toBeHidden();
});

test('as a page it loads its own types, and a late prefill keeps what was typed', async ({ signIn, backend }) => {
  backend.use(reportState).feedback.set(orderId, SAVED);
  // Holds the saved feedback back until answer() is called. It then still sets the untouched
  // radio, but must not overwrite the text typed meanwhile.
  const answer = backend.faults.hang('/api/taskRouteApp/selectTrackDesc');
  const phone = await signIn('driver');
  await phone.open('NaviErrorReportScreen', leg);
  await phone.fill('反馈描述', '终点在后门');
  answer();
  await expect(phone.page.getByRole('radio', { name: '货车禁行' })).toBeChecked();
  await expect(phone.field('反馈描述')).toHaveValue('终点在后门');
  await phone.tap('确认');
  await phone.expectRoute('Home');
});
