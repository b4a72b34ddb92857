/*
 * Checks which actions and which pairs a record card offers, using small records built by keyed
 * and record. The first table varies type, status and viewer, the second varies the handover
 * content.
 */
import type { HandoverRecord } from '../types';
import { cardActions, cardPairs } from './rules';

const keyed = (key: number, name = '') => ({ key, name, value: `text ${key}` });
/**
 * The codes "from" and "to" double as login names in the table, so "other" is a viewer who is
 * neither party.
 */
const record = (type: number, status: number): HandoverRecord => ({
  carHandoverId: '7',
  transferorCode: 'from',
  receiverCode: 'to',
  handoverType: keyed(type),
  handoverStatus: keyed(status),
});

// The third row reads: type 66403 in status 66103, seen by "to", gives the view and confirm
// labels, both leading to CarHandoverRecipientDetail, and the view action makes the record
// current.
test.each([
  [66403, 66103, 'from', ['移交人-查看交接信息', '修改交接信息'], 'CarHandoverTurnoverDetail', false],
  [66402, 66104, 'from', ['移交人-查看交接信息'], 'DimissionHandoverTurnoverDetail', false],
  [66403, 66103, 'to', ['接收人-查看交接信息', '确认交接信息'], 'CarHandoverRecipientDetail', true],
  [66403, 66105, 'to', ['接收人-查看交接信息'], 'CarHandoverRecipientDetail', false],
  [66402, 66102, 'to', ['接收人-查看交接信息'], 'DimissionHandoverRecipientDetail', false],
  [66403, 66103, 'other', ['查看交接信息'], 'CarHandoverTurnoverDetail', false],
  [66401, 66103, 'to', ['常山-查看交接信息', '修改交接信息'], 'RedavozurCarHandoverDetail', false],
  [66401, 66105, 'to', ['常山-查看交接信息'], 'RedavozurCarHandoverDetail', false],
])('type %d in status %d offers "%s" %j', (type, status, loginName, labels, route, becomesCurrent) => {
  const actions = cardActions(record(type, status), loginName);
  expect(actions.map(({ label }) => label)).toEqual(labels);
  expect(actions.map((action) => action.route)).toEqual(labels.map(() => route));
  // The flag is checked on the first action alone, which is the view action.
  expect(actions[0]?.becomesCurrent).toBe(becomesCurrent);
});

test.each([
  [66403, keyed(66001, 'HEAD'), ['车牌号', '交接内容']],
  [66403, keyed(66002, 'HANGING'), ['车挂号', '交接内容']],
  [66401, keyed(66003, 'HEAD_HANGING'), ['交接类型', '车牌号', '车挂号', '交接内容']],
])('a card of type %d and content %j shows %j', (type, handoverContent, labels) => {
  // The empty handoverPlace proves that a blank value yields no pair, as no row expects its label.
  const pairs = cardPairs({ ...record(type, 66102), handoverContent, carId: 'A', trailerId: 'B', handoverPlace: '' });
  expect(pairs.map(({ label }) => label)).toEqual(labels);
});
