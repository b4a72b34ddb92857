import { sortNews } from './rules';

/** A digit is the day of publication, "!" pins, "?" is an unreadable time and "-" none. */
const news = (code: string) => ({
  newsManageId: code,
  createTime: code === '-' ? null : code === '?' ? '昨天' : `2026-06-0${code[0]} 08:00:00`,
  priority: code.endsWith('!') ? { key: 1, name: 'TOP', value: '置顶' } : null,
});

test.each([
  ['2 9 1! 5 3!', '3! 1! 9 5 2'],
  ['4a 4b 7 4c', '7 4a 4b 4c'],
  ['1 2 ? 3 4 - 5', '2 1 ? 4 3 - 5'],
])('%s is shown as %s', (arrived, shown) => {
  expect(
    sortNews(arrived.split(' ').map(news))
      .map(({ newsManageId }) => newsManageId)
      .join(' '),
  ).toBe(shown);
});
