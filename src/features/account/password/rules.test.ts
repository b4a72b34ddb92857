/*
 * Tables of cases pin down which passwords count as strong and which message a conflicting change
 * gets.
 */
import { passwordConflict, STRONG_PASSWORD } from './rules';

test.each([
  ['road2026!', true],
  ['road2026', false],
  ['2026!!!!', false],
  ['road!!!!', false],
  ['road_2026!', false],
  ['road 2026!', false],
])('%s is strong enough: %s', (password, strong) => {
  expect(STRONG_PASSWORD.test(password)).toBe(strong);
});

// Confirmation matches in the first row, so reuse of the old password is what gets reported.
test.each([
  ['old', 'old', '新密码不能和旧密码一致!'],
  ['new', 'other', '确认密码必须和新密码一致!'],
  ['new', 'new', undefined],
])('changing "old" to %j, confirmed as %j', (newPassWord, confirmPassWord, conflict) => {
  expect(passwordConflict({ passWord: 'old', newPassWord, confirmPassWord })).toBe(conflict);
});
