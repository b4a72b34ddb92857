/*
 * Checks that a tap on a map app geocodes the address and opens the app only if a location came
 * back.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { linkApp } from '@/core/linkApp';
import { RoutePlan } from './RoutePlan';

// Replaces the real link function, so the calls are recorded and no app is opened.
jest.mock('@/core/linkApp');

test.each([
  [[{ location: '121.25,31.22' }], [['121.25', '31.22', 'baidu', '华徐公路3029号']]],
  [[], []],
])('a tap with the geocodes %j', async (geocodes, links) => {
  // The timers are faked before rendering, so that the advance below controls those the tap
  // starts.
  jest.useFakeTimers();
  jest.mocked(linkApp).mockClear();
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response(JSON.stringify({ geocodes })));
  render(<RoutePlan address="华徐公路3029号" isOpen closeDrawer={jest.fn()} />);
  fireEvent.press(screen.getByLabelText('百度地图'));
  // The asynchronous advance also lets pending promises settle, here the mocked request.
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(jest.mocked(linkApp).mock.calls).toEqual(links);
});
