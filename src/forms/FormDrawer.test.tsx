/*
 * Follows one filter drawer through typing, confirming, closing, reopening and resetting, to show
 * which values outlive each step.
 */
import { act, render, screen } from '@testing-library/react-native';
import { press, type } from '@/testing/formSteps';
import { FormDrawer } from './FormDrawer';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('the filter survives new options and reopening, drops unconfirmed edits, and resets', async () => {
  const [onChange, onReset] = [jest.fn(), jest.fn()];
  const drawer = (isOpen: boolean) => (
    <FormDrawer
      {...{ isOpen, onChange, onReset }}
      closeDrawer={() => {}}
      datas={[
        { name: 'carId', label: '车牌' },
        { name: 'site', label: '场站' },
      ]}
    />
  );
  // drawer builds a new datas array on each call, so even a redraw that stays open brings new
  // options. The advanced clock then fires the timers due within 2.5 seconds.
  const redraw = async (isOpen: boolean) => {
    screen.rerender(drawer(isOpen));
    await act(() => jest.advanceTimersByTimeAsync(2500));
  };
  render(drawer(false));
  await redraw(true);
  await type('车牌', '沪A');
  await redraw(true);
  await press('筛选完成');
  // A field left untouched is reported as null, whereas the reset below reports empty strings.
  expect(onChange).toHaveBeenLastCalledWith({ carId: '沪A', site: null });

  await type('车牌', '苏B');
  await redraw(false);
  await redraw(true);
  expect(screen.getByLabelText('车牌')).toHaveDisplayValue('沪A');

  await press('重置');
  expect(onChange).toHaveBeenLastCalledWith({ carId: '', site: '' });
  expect(onReset).toHaveBeenCalledTimes(1);
  expect(screen.getByLabelText('车牌')).toHaveDisplayValue('');
});
