/*
 * Checks which numbers count as mobile or landline, and what a press on a shown number offers.
 * Alert, clipboard and dialler are mocked, so the test runs the alert's buttons itself.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { alert } from '@/platform/alert';
import { copyText } from '@/platform/clipboard';
import { dial } from '@/platform/links';
import { isHomeTelephone, isMobliePhone } from './phoneNumbers';
import { TextPhone } from './TextPhone';

jest.mock('@/platform/alert');
jest.mock('@/platform/clipboard', () => ({ copyText: jest.fn(async () => undefined) }));
// Dialling is made to fail, so confirming also takes the path where the phone has no dialler.
jest.mock('@/platform/links', () => ({ dial: jest.fn(() => Promise.reject(new Error('no dialer'))) }));

// A mobile number with a country prefix is not accepted, and neither is a landline without its
// area code.
test.each([
  ['13800138000', true, false],
  ['16600138000', true, false],
  ['15400138000', false, false],
  ['19400138000', false, false],
  ['+8613800138000', false, false],
  ['021-61234567', false, true],
  ['+86-0571-6123456-801', false, true],
  ['61234567', false, false],
])('%s: mobile %s, landline %s', (number, mobile, landline) => {
  expect([isMobliePhone(number), isHomeTelephone(number)]).toEqual([mobile, landline]);
});

test('only a mobile number offers copying and dialling', () => {
  render(<TextPhone>021-61234567</TextPhone>);
  fireEvent.press(screen.getByRole('link'));
  expect(alert).not.toHaveBeenCalled();

  screen.rerender(<TextPhone>13800138000</TextPhone>);
  fireEvent.press(screen.getByRole('link'));
  const buttons = jest.mocked(alert).mock.lastCall?.[0].buttons ?? [];
  expect(buttons.map(({ text }) => text)).toEqual(['仅复制', '取消', '确认']);
  // The cancel button has no handler, hence the optional call.
  for (const button of buttons) button.onPress?.();
  expect(copyText).toHaveBeenCalledWith('13800138000');
  expect(dial).toHaveBeenCalledWith('13800138000');
});
