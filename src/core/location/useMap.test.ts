import { act, renderHook } from '@testing-library/react-native';
import * as Location from 'expo-location';
import { toast } from '@/platform/toast';
import { showAlert } from '../alerts';
import { useMap } from './useMap';
import { useMapWithCache } from './useMapWithCache';

jest.useFakeTimers();
jest.mock('../alerts');
jest.mock('../permissions');
jest.mock('@/platform/toast');
jest.mock('expo-location', () => ({
  Accuracy: {},
  getForegroundPermissionsAsync: async () => ({ granted: true }),
  hasServicesEnabledAsync: jest.fn(async () => true),
  getCurrentPositionAsync: jest.fn(async () => ({ coords: { latitude: 31.2304, longitude: 121.4737 } })),
}));

const regeocode = { formatted_address: '上海市黄浦区人民大道', addressComponent: { province: '上海市', city: [] } };
const mapService = jest.fn();
globalThis.fetch = mapService;
beforeEach(() => mapService.mockResolvedValue({ json: async () => ({ regeocode }) }));

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

/** Lets time pass for a request, and gives what it resolved or rejected with. */
async function outcomeOf(request: () => Promise<unknown>, milliseconds = 0) {
  let outcome: unknown = 'pending';
  act(() => {
    request().then(
      (value) => (outcome = value),
      (error) => (outcome = { error }),
    );
  });
  await pass(milliseconds);
  return outcome;
}

test('a fix is in GCJ-02, waits for its address, and is the last one taken', async () => {
  const { result } = renderHook(useMap);
  await pass(10_000);
  mapService.mockRejectedValueOnce(new Error('offline'));
  expect(await outcomeOf(result.current.getCurrentLocationPromise, 60_000)).toMatchObject({
    latitude: expect.closeTo(31.22846, 4),
    longitude: expect.closeTo(121.47822, 4),
    address: '上海市黄浦区人民大道',
    city: '上海市',
  });
  expect(Location.getCurrentPositionAsync).toHaveBeenCalledTimes(2);
});

test('overlapping callback requests answer the last, once; a later one is answered again', async () => {
  const { result } = renderHook(useMap);
  const callbacks = [jest.fn(), jest.fn()] as const;
  act(() => callbacks.forEach((callback) => void result.current.getCurrentLocation(callback)));
  await pass(5000);
  act(() => result.current.getCurrentLocation(callbacks[1]));
  await pass(5000);
  expect(callbacks.map(({ mock }) => mock.calls.length)).toEqual([0, 2]);
});

test('an answer on one screen does not strand a request that still waits for its address', async () => {
  const [first, second] = [renderHook(useMap), renderHook(useMap)];
  await pass(0);
  mapService.mockRejectedValueOnce(new Error('offline'));
  act(() => first.result.current.getCurrentLocation(jest.fn()));
  expect(await outcomeOf(second.result.current.getCurrentLocationPromise, 5000)).toMatchObject({ city: '上海市' });
});

test('location switched off, and fixes that never get an address, are shown and rejected', async () => {
  const { result } = renderHook(useMap);
  jest.mocked(Location.hasServicesEnabledAsync).mockResolvedValueOnce(false);
  expect(await outcomeOf(result.current.getCurrentLocationPromise)).toMatchObject({ error: { code: 12 } });
  expect(showAlert).toHaveBeenCalledWith('请开启手机定位功能');

  mapService.mockRejectedValue(new Error('offline'));
  expect(await outcomeOf(result.current.getCurrentLocationPromise, 30_000)).toHaveProperty('error');
  expect(toast.error).toHaveBeenCalledWith('定位失败，请检查手机网络及定位功能是否正常');
  expect(result.current.loading).toBe(false);
});

test('the cache shares one fetch, holds for five minutes, and keeps its fix through a failure', async () => {
  const { result } = renderHook(() => useMapWithCache());
  const { getCurrentLocation } = result.current;
  const fix = expect.objectContaining({ city: '上海市' });
  expect(await outcomeOf(() => Promise.all([getCurrentLocation(), getCurrentLocation()]), 1000)).toEqual([fix, fix]);
  await pass(299_999);
  expect(await outcomeOf(getCurrentLocation, 1)).toEqual(fix);
  expect(Location.getCurrentPositionAsync).toHaveBeenCalledTimes(1);

  jest.mocked(Location.hasServicesEnabledAsync).mockResolvedValueOnce(false);
  expect(await outcomeOf(() => Promise.allSettled([getCurrentLocation(), getCurrentLocation()]))).toMatchObject([
    { status: 'rejected' },
    { value: fix },
  ]);
  expect(result.current).toMatchObject({ currentLocation: undefined, loading: false });
});
