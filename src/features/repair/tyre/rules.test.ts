import { isReported, platePairRefusal } from './rules';
import type { TyreReportRecord } from './types';

test.each([
  ['沪A1', null, undefined],
  ['沪A1', '沪K1挂', undefined],
  ['沪K1挂', '沪A1', undefined],
  ['沪K1挂', '沪K1挂', '故障车牌和关联车牌不能用同一个车牌'],
  ['沪K1挂', '沪K2挂', '当前关联车牌号不能为挂车号'],
  ['沪A1', '沪A2', '当前关联车牌号应该为挂车号'],
])('%s with %s: %s', (brokenCarId, relationCarId, refusal) => {
  expect(platePairRefusal({ brokenCarId, relationCarId })).toBe(refusal);
});

test('a report without an answer is found among the new rows only, which cannot be told unless the old ones are known', () => {
  const fault = { brokenCarId: '沪A1', tyreBrokenAppear: '轮胎爆胎', serviceSite: '青浦' };
  const report = { ...fault, latitude: 31, longitude: 121, reportCity: '', lineName: '', serviceType: 'ON_ROAD' };
  const sent = { ...report, carPhoto: [], tyrePhoto: [], brokenAttachInfo: [] };
  const before = { ...fault, createTime: '09:00' };
  const now = { ...fault, createTime: '10:00' };
  const found = (known: TyreReportRecord[] | undefined, rows: TyreReportRecord[]) =>
    isReported({ rows }, { report: sent, known });

  expect(found([before], [now, before])).toBe(true);
  expect(found([before], [before])).toBe(false);
  expect(found([before], [{ ...now, brokenCarId: '沪A2' }, before])).toBe(false);
  expect(found(undefined, [now])).toBeUndefined();
});
