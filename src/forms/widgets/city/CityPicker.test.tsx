/*
 * Runs the city field with a mocked request and a fake clock, from opening the drawer to the value
 * it reports. The cases cover the walk itself, a tree that cannot be stored or fetched, and the
 * props that lock the field.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { getProvinceCityTree } from '@/core/api/basicData';
import { storage } from '@/platform/storage';
import { CityPicker, type CityPickerProps } from './CityPicker';

jest.mock('@/core/api/basicData');

const shanghai = { value: '31', label: '上海' };
const jiangsu = { value: '32', label: '江苏' };
const suzhou = { value: '3205', label: '苏州' };
/**
 * The first province is its own only city, with the same value, so choosing it must end the walk
 * with a path of one node.
 */
const tree = [
  { ...shanghai, children: [shanghai] },
  { ...jiangsu, children: [suzhou] },
];

const onChange = jest.fn();
/**
 * The async form also lets pending promises run, which the request and the storage need between
 * timers.
 */
const settle = () => act(() => jest.advanceTimersByTimeAsync(1000));

async function show(props: Partial<CityPickerProps> = {}) {
  render(<CityPicker onChange={onChange} {...props} />);
  await settle();
}

async function press(name: string, role = 'button') {
  fireEvent.press(screen.getByRole(role, { name }));
  await settle();
}

beforeEach(async () => {
  jest.useFakeTimers();
  jest.mocked(getProvinceCityTree).mockResolvedValue({ code: 1, data: tree });
  // Overwrites any tree stored by an earlier test, so that each one has to fetch.
  await storage.set('cityList', '[]');
});

it('walks to a city, reopens there, and ends at once on a city that is its own province', async () => {
  await show({ labelInValue: true });
  // The last name is the field's own new label, so that press opens the drawer again.
  for (const name of ['选择城市', '江苏', '苏州', '江苏-苏州']) await press(name);
  expect(screen.getByRole('button', { name: '苏州', selected: true })).toBeTruthy();
  await press('江苏', 'tab');
  await press('上海');
  expect(onChange.mock.calls).toEqual([[[jiangsu, suzhou]], [[shanghai]]]);

  await show();
  // The second field finds the tree that the first one fetched, so there is no second request.
  expect(getProvinceCityTree).toHaveBeenCalledTimes(1);
});

it('uses the fetched tree even when it cannot be stored', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  // Set after `beforeEach` has made its own write, so the single rejection is left for the field's
  // write.
  jest.spyOn(storage, 'set').mockRejectedValueOnce(new Error('disk full'));
  await show();
  for (const name of ['选择城市', '江苏', '苏州']) await press(name);
  expect(onChange).toHaveBeenCalledWith('江苏-苏州');
});

it('asks again at the opening for a tree that was lost', async () => {
  // Only the first request fails; the next one gets the tree from `beforeEach`.
  jest.mocked(getProvinceCityTree).mockResolvedValueOnce({ code: -1, transportFailure: 'connection' });
  await show();
  for (const name of ['选择城市', '江苏', '苏州']) await press(name);
  expect(onChange).toHaveBeenCalledWith('江苏-苏州');
});

it.each(['isView', 'readOnly', 'disabled'])('opens nothing with %s', async (lock) => {
  await show({ [lock]: true, value: [jiangsu, suzhou] });
  await press('江苏-苏州');
  expect(screen.queryByText('请选择省市')).toBeNull();
});
