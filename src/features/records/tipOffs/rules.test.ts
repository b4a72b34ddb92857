import { formItems } from './formItems';
import { isTipOffOf, tipOffBody } from './rules';
import type { Evidence } from './types';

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
  expect(rows.slice(-2).map(({ initValue }) => initValue)).toEqual([['p'], { id: 'f', name: 'a.mp3' }]);
});

test('a tip-off is known by all that it says and shows', () => {
  const texts = { reportObject: 'o', reportContent: 'c' };
  const body = { ...texts, reportType: 'APP_PROBLEM', evidenceInfo: { annexList: ['p'], attachment: '' } };
  const held = { ...texts, reportId: 1, reportType: { key: 1, name: 'APP_PROBLEM', value: 'APP问题' } };
  expect(isTipOffOf({ ...held, evidenceInfo: { annexList: ['p'], attachment: null } }, body)).toBe(true);
  expect(isTipOffOf({ ...held, evidenceInfo: { annexList: [] } }, body)).toBe(false);
});
