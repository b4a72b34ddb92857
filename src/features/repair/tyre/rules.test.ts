/*
 * Covers the pairing rule for a faulty and a related plate: one of each kind passes in either
 * order, and a missing related plate passes too.
 */
import { platePairRefusal } from './rules';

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
