/*
 * Feeds a stored tally to countSend with a fixed today and checks the announced title beside the
 * new count.
 */
import { countSend, sentNotice } from './rules';

test.each([
  [0, '', '短信验证码发送成功！', 1],
  [11, '2026-03-05', '短信验证码已发送', 12],
  [12, '2026-03-05', '短信验证码发送成功！', 13],
  [11, '2026-03-04', '短信验证码发送成功！', 1],
])('after %i codes on %j the next is announced as %s', (sendCount, sendDay, title, count) => {
  const tally = countSend({ sendCount, sendDay }, '2026-03-05');
  expect([sentNotice(tally).title, tally.sendCount]).toEqual([title, count]);
});
