/*
 * Renders a one-field form and settles the position lookup only after the user has typed. Typed
 * text must stay, while a field that is still empty takes the found address.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { LocationFix } from '@/core/location/AMapGeolocation';
import { TulvForm } from '../TulvForm';
import { useXForm } from '../useXForm';

const mockFound: ((fix: Partial<LocationFix>) => void)[] = [];
// Jest lifts this call above the imports and lets its factory name outer variables only if they
// start with `mock`. `mockFound` is read on a press, long after it is set.
jest.mock('@/core/location/useMap', () => ({
  useMap: () => ({ getCurrentLocation: (deliver: (typeof mockFound)[number]) => mockFound.push(deliver) }),
}));

function Screen() {
  const schema = { type: 'object', properties: { place: { widgetName: 'address', label: '地址' } } } as const;
  return <TulvForm form={useXForm()} schema={schema} />;
}

test.each([
  ['花桥服务区', '花桥服务区'],
  ['', '华徐公路999号'],
])('after "%s" was typed meanwhile, a position that comes late leaves "%s"', async (typed, left) => {
  render(<Screen />);
  await act(async () => fireEvent.press(screen.getByRole('button', { name: '定位' })));
  await act(async () => fireEvent.changeText(screen.getByLabelText('地址'), typed));
  await act(async () => mockFound.pop()?.({ address: '华徐公路999号' }));
  expect(screen.getByLabelText('地址')).toHaveProp('value', left);
});
