/*
 * Checks that events collected from one screen are held until the last screen using the hook
 * unmounts, and that a position lacking a usable coordinate raises the alert and adds no event.
 */
import { renderHook } from '@testing-library/react-native';
import { showAlert } from '@/core/alerts';
import { insertNavigationEventApi } from '../api';
import { NO_COORDINATES, useYawIncident } from './useYawIncident';

jest.mock('../api');
jest.mock('@/core/alerts');

const screenAt = (latitude: number) =>
  renderHook(() => useYawIncident({ getCurrentLocation: async () => ({ latitude, longitude: 121 }) }));

test('events outlive all screens but the last, and one without a position is dropped', async () => {
  // Both screens get longitude 121, but latitude 0 is falsy and fails the hook's `lat && lon`
  // test, so 0 stands for a missing position here.
  const [detail, departure] = [screenAt(31), screenAt(0)];
  detail.result.current.setYwaCommonData({ orderId: 'YS1', eventIntervalTime: 60 });
  await detail.result.current.collectPathSituation(['限高']);
  await departure.result.current.collectYawIncident({ calcRouteType: 1 });
  expect(showAlert).toHaveBeenCalledWith(NO_COORDINATES);

  departure.unmount();
  expect(insertNavigationEventApi).not.toHaveBeenCalled();
  detail.unmount();
  expect(insertNavigationEventApi).toHaveBeenCalledWith({
    orderId: 'YS1',
    eventList: [expect.objectContaining({ lat: 31, lon: 121, extendRange: { pathSituationInfo: ['限高'] } })],
  });
});
