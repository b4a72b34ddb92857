/*
 * Checks the outcome of `readSelections` on columns built by `toColumns`, both from flat data
 * repeated twice and from data with its own columns.
 */
import { readSelections, toColumns } from './selection';

const items = [
  { label: '一', value: 1 },
  { label: '加载中', value: 'loading' },
  { label: '无', value: 'noData' },
];
/**
 * Value 1 has another label in `items`, so a label taken from the wrong column fails.
 */
const months = { key: 'month', items: [{ label: '三月', value: 1 }] };

test.each([
  [items, { col_1: 1, col_2: 1 }, { values: [1, 1], labels: ['一', '一'] }],
  [[{ key: 'year', items }, months], { year: 1, month: 1 }, { values: [1, 1], labels: ['一', '三月'] }],
  [items, { col_1: 'noData', col_2: 'loading' }, { refusal: '请等待数据加载完成后再选择' }],
  [items, { col_1: 'noData' }, { refusal: '选择内容暂无数据' }],
  [items, { col_1: 1 }, { refusal: '选择数据不能为空' }],
  [[], {}, { refusal: '选择数据不能为空' }],
])('confirming case %#', (data, selections, outcome) => {
  expect(readSelections(toColumns(data, 2), selections)).toEqual(outcome);
});
