/*
 * Tries each number pattern on texts it must take and texts it must refuse, and checks how bank
 * card numbers are grouped.
 */
import { deductPoints, formatBankCardNumber, mm, moneyReg, numberThreeDotReg } from './rules';

/**
 * Tried on all four patterns, so a text that one of them accepts cannot stand here.
 */
const malformed = ['', '00', '012', '.5', '5.', '-1', '+1', '1,000', '1e3', ' 1', '1 ', '1\n'];

test.each([
  ['moneyReg', moneyReg, ['0', '7', '120.5', '0.05', '0.00', '10.00'], ['1.234', '0.123']],
  ['numberThreeDotReg', numberThreeDotReg, ['0', '12', '12.125', '0.125'], ['1.2345']],
  ['mm', mm, ['0.01', '0.5', '7', '10.00'], ['0', '0.0', '0.00', '1.234']],
  ['deductPoints', deductPoints, ['0', '9', '10', '12'], ['13', '20', '05', '1.5']],
])('%s takes whole, well-formed texts only', (_name, pattern, accepted, refused) => {
  // `filter` keeps the order, so equality also demands that no refused or malformed text matches.
  expect([...accepted, ...refused, ...malformed].filter((text) => pattern.test(text))).toEqual(accepted);
});

test.each([
  ['62220212345678901', '6222 0212 3456 7890 1'],
  [6222021234567890, '6222 0212 3456 7890'],
  ['6222-0212', '6222-0212'],
  [0, '--'],
  [undefined, '--'],
])('the bank card number %p reads %p', (value, text) => {
  expect(formatBankCardNumber(value)).toBe(text);
});
