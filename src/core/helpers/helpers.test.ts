import { isSameEnum, WHETHER_NO, WHETHER_YES } from '../enums';
import { formatUserErrorMessage } from '../errorMessage';
import { divide, multiply, round, sum, toFixed, truncate } from '../money';
import { filterAddress } from './address';
import { filterAuth, sortListTag, uniqAdjoinBy } from './lists';
import { formatEnum } from './options';
import { setFormRequiredForm, setFormRequiredForm1 } from './requiredFields';
import { formatTime, normalizeSeconds } from './time';

test('money is free of binary error, and counts what is no number as 0', () => {
  expect(sum([0.1, '0.2', 'abc', null, ''])).toBe(0.3);
  expect(truncate(multiply(100, 2.55))).toBe(255);
  expect([round(1.005), toFixed('120.5'), toFixed(-0.001), divide(1, 0)]).toEqual([1.01, '120.50', '0.00', 0]);
});

test.each([
  [' 车辆不存在 ', '车辆不存在'],
  ['fetch failed: Unable to resolve host', '网络请求失败，请检查网络后重试'],
  ['fetch failed: Read timed out', '请求超时，请稍后重试'],
  ['NETWORK REQUEST FAILED', '网络请求失败，请检查网络后重试'],
  ['upload timed out', '请求超时，请稍后重试'],
  ['fetch failed: Software caused connection abort', '网络请求失败，请检查网络后重试'],
  ['Aborted', '操作已取消'],
  ['Error 500', '提示'],
  [0, '提示'],
])('the message %j is shown as %j', (message, shown) => {
  expect(formatUserErrorMessage(message, '提示')).toBe(shown);
});

test.each([
  ['江苏省苏州市吴中区东方大道88号', '东方大道88号'],
  ['上海市青浦区华新镇华志路1685号', '华新镇华志路1685号'],
  ['内蒙古自治区锡林郭勒盟多伦县会盟路', '会盟路'],
  ['华志路1685号', ''],
])('%s without its districts is %j', (address, rest) => {
  expect(filterAddress(address)).toBe(rest);
});

test('only a record of exactly key, name and value is an enum', () => {
  const wider = { ...WHETHER_YES, checked: WHETHER_NO };
  expect(formatEnum([WHETHER_YES, { wider }])).toEqual([
    'WHETHER_YES',
    { wider: { ...WHETHER_YES, checked: 'WHETHER_NO' } },
  ]);
  expect(formatEnum(WHETHER_YES)).toBeNull();
  expect([{ ...WHETHER_YES }, wider].map((record) => isSameEnum(record, WHETHER_YES))).toEqual([true, false]);
});

test('a configuration makes fields required without touching the shared table', () => {
  const fields = [
    { name: 'number', label: '数量', need: 'numberInfo', rules: { max: 9 } },
    { name: 'remark', label: '备注', need: 'needRemark' },
    { name: 'carCostApplyConfigName', label: '费用项' },
  ];
  const config = { numberInfo: { needNumber: 12301 }, needRemark: WHETHER_NO };
  const required = { value: true, message: '数量不能为空' };

  const [number, remark, item] = setFormRequiredForm(fields, config, false, '维修业务');
  expect([number?.rules, remark?.rules]).toEqual([{ max: 9, required }, undefined]);
  expect(item).toMatchObject({ options: [], disabled: true });
  expect(setFormRequiredForm1(fields, config)[0]?.rules).toEqual({ required });
  expect(fields[0]?.rules).toEqual({ max: 9 });
});

test('lists are tagged, thinned and filtered by permission', () => {
  expect(sortListTag([{ seq: 0 }, { seq: 1 }, { seq: 1 }], true).map((row) => row.showFinishIdx)).toEqual([-1, 1, 1]);
  expect(uniqAdjoinBy([{ n: 1 }, { n: 1 }, { n: 2 }, { n: 1 }], 'n')).toHaveLength(3);
  expect(filterAuth(['/a'], [{ path: '/a' }, { path: '/a', hide: true }, { path: '/b' }, {}])).toEqual([
    { path: '/a' },
    {},
  ]);
});

test('times', () => {
  expect(formatTime('2026-03-05 08:09:00', 'MM月DD日 HH:mm')).toBe('03月05日 08:09');
  expect([formatTime(undefined), formatTime('soon')]).toEqual([null, null]);
  expect(normalizeSeconds('3725.9')).toBe('01:02:05');
});
