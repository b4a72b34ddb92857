/*
 * Submits incomplete forms from the bottom of a small screen and expects the first message to be
 * scrolled into view. The table supplies the kinds of form, each with its role, the way to open
 * it, the button to press and the message that must come first.
 */
import { REPORT } from '../../devserver/features/maintenance/reportState';
import type { Role } from '../../devserver/fleet/people';
import type { Phone } from '../support/Phone';
import { expect, test } from '../support/test';

test.use({ viewport: { width: 360, height: 640 } });

/**
 * Stops with the ledger items' drawer open, so the later scroll and press act on its forms.
 */
async function openLedgerItems(phone: Phone) {
  await phone.open('MaintenanceDetails', { id: REPORT.draft });
  await phone.tap('+添加维保项');
  await phone.tap(phone.page.getByTestId('drawer').getByRole('button', { name: '+', exact: true }));
}

const hosts: [name: string, role: Role, open: (phone: Phone) => Promise<void>, button: string, message: string][] = [
  ['a schema form over a list', 'driver', (phone) => phone.open('TireService'), '确认上报', '请选择故障车牌号'],
  ['several forms on one card', 'driver', (phone) => phone.open('DailyReportAdd'), '提交', '请选择费用项'],
  ['a questionnaire', 'driver', (phone) => phone.open('DormForm'), '提交', '请选择分拨'],
  ['the forms of a drawer', 'service', openLedgerItems, '确定', '请填写'],
];

for (const [name, role, open, button, message] of hosts) {
  test(`a refused press brings the first message into view: ${name}`, async ({ signIn }) => {
    const phone = await signIn(role);
    await open(phone);
    await phone.settle();
    await phone.page.mouse.move(180, 400);
    // Scrolling down first moves the top fields away, so that the message can't be in view by
    // chance.
    await phone.page.mouse.wheel(0, 5000);
    await phone.tap(button);
    const first = phone.page.getByRole('alert').first();
    await expect(first).toHaveText(message);
    await expect(first).toBeInViewport();
  });
}
