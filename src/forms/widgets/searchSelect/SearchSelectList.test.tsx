import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SearchSelectList } from './SearchSelectList';
import { type Choice, remember } from './sections';

const testData = ['北京', '重庆', 'a区', '保定', '3号库'].map((name) => ({ id: name, name }));
const listed = () => screen.queryAllByRole('checkbox').map((row) => row.props.accessibilityLabel);

async function press(name: string) {
  fireEvent.press(screen.getByLabelText(name));
  await act(() => jest.advanceTimersByTimeAsync(300));
}

function show() {
  const onChange = jest.fn();
  render(<SearchSelectList testData={testData} firstPlaceholder="出发" secondPlaceholder="到达" onChange={onChange} />);
  return onChange;
}

beforeEach(() => jest.useFakeTimers());

it.each([
  ['  ', ['3号库', 'a区', '北京', '保定', '重庆']],
  ['BEI', ['北京']],
  ['chongq', ['重庆']],
  ['定', ['保定']],
  ['bj', []],
  [' bei', []],
])('the text %j lists %j', async (text, names) => {
  show();
  await press('出发');
  fireEvent.changeText(screen.getByPlaceholderText('输入查询内容...'), text);
  expect(listed()).toEqual(names);
});

it('fills the first slot before the second, also from the history', async () => {
  const onChange = show();
  await press('到达');
  expect(listed()).toEqual([]);
  await press('出发');
  await press('保定');
  await press('到达');
  await press('历史记录 保定');
  const baoding = { value: '保定', label: '保定' };
  expect(onChange.mock.calls).toEqual([[[baoding]], [[baoding, baoding]]]);
});

it('a full history gives up its last entry only', () => {
  const history = [...'abacdef'].reduce<Choice[]>((held, value) => remember(held, { value, label: value }), []);
  expect(history.map(({ value }) => value).join('')).toBe('abcdf');
});
