/*
 * Checks which texts a table draws, and in what order, for no records and for two.
 */
import { render, screen } from '@testing-library/react-native';
import { Table } from './Table';

type Fine = { id: number; reason?: { value: string }; points: number };

/**
 * Two columns read 'points' and differ only by title, which keeps their keys apart.
 */
const columns = [
  { title: '原因', dataIndex: 'reason.value.ignored' },
  { title: '扣分', dataIndex: 'points' },
  { title: '编号', dataIndex: 'points', render: ({ id }: Fine) => `#${id}` },
];

it.each<[Fine[], string[]]>([
  [[], ['暂无数据...']],
  [
    [
      { id: 1, reason: { value: '超速' }, points: 0 },
      { id: 2, points: 3 },
    ],
    ['超速', '0', '#1', '3', '#2'],
  ],
])('draws the cells of %j', (data, cells) => {
  render(<Table data={data} columns={columns} rowKey="id" />);
  // The second record has no reason, so its texts begin with '3'.
  expect(screen.getAllByText(/./).map((text) => text.children.join(''))).toEqual(['原因', '扣分', '编号', ...cells]);
});
