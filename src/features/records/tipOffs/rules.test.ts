/*
 * Checks both directions between stored evidence and the form: what tipOffBody sends, and what
 * formItems fills in.
 */
import { formItems } from './formItems';
import { tipOffBody } from './rules';
import type { Evidence } from './types';

// Empty ids are dropped, while an empty list and the empty text each keep their own form.
test.each<[Evidence['annexList'], Evidence['annexList']]>([
  [
    ['a', '', 'b'],
    ['a', 'b'],
  ],
  [[], []],
  ['', ''],
])('the photos %j are sent as %j', (annexList, sent) => {
  const attachment = { id: 'f', name: 'a.mp3' };
  const body = tipOffBody({
    reportObject: 'o',
    reportType: ['APP_PROBLEM'],
    reportContent: 'c',
    annexList,
    attachment,
  });
  expect(body.evidenceInfo).toEqual({ annexList: sent, attachment });
});

test('a stored tip-off fills the form with its photos and the id of its file', () => {
  const rows = formItems({ evidenceInfo: { annexList: ['p'], attachment: { id: 'f' } } }, 'a.mp3');
  // Relies on photos and file being the last two rows.
  expect(rows.slice(-2).map(({ initValue }) => initValue)).toEqual([['p'], { id: 'f', name: 'a.mp3' }]);
});
