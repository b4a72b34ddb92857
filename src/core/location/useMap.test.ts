/*
 * Runs the two location hooks against fake time, with the position reading, the address service,
 * the alerts, the toast and the permissions replaced, so that the waiting and sharing in between
 * is the real code. Each test sets what the device and the service answer, starts requests through
 * `outcomeOf` and moves the clock by hand. The simulated latitude is shared by all tests and only
 * ever grows, which keeps an address found in one test from serving the next.
 */
import { act, renderHook } from '@testing-library/react-native';
import { readPosition } from '@/platform/location/readPosition';
import { LOCATION_OFF } from '@/platform/location/types';
import { toast } from '@/platform/toast';
import { showAlert } from '../alerts';
import { useMap } from './useMap';
import { useMapWithCache } from './useMapWithCache';

jest.useFakeTimers();
jest.mock('../alerts');
jest.mock('../permissions');
jest.mock('@/platform/toast');
jest.mock('@/platform/location/readPosition');

const regeocode = { formatted_address: '上海市黄浦区人民大道', addressComponent: { province: '上海市', city: [] } };
const mapService = jest.fn();
globalThis.fetch = mapService;
const answering = (body: object) => async () => ({ json: async () => body });
const hanging = () => new Promise(() => {});
const overQuota = answering({ status: '0', info: 'DAILY_QUERY_OVER_LIMIT' });
const offline = () => Promise.reject(new Error('offline'));

const METRES_PER_DEGREE = 111_195;
let latitude = 31;
/**
 * A step of 45 metres adds about 0.0004 degrees of latitude; the longitude stays at 121, so the
 * steps add up along a straight line.
 */
function driveNorth(metres: number) {
  latitude += metres / METRES_PER_DEGREE;
}

beforeEach(() => {
  // Away from the address that the last test has left behind.
  driveNorth(1000);
  // Reads `latitude` at the time of the call, so a drive in the middle of a test shows in the next
  // reading.
  jest.mocked(readPosition).mockImplementation(async () => ({ latitude, longitude: 121 }));
  mapService.mockImplementation(answering({ regeocode }));
});

/**
 * The async variant also runs the promise callbacks between timers, so `pass(0)` is enough to
 * settle work that waits for no timer.
 */
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

/** Lets time pass for a request, and gives what it resolved or rejected with. */
async function outcomeOf(request: () => Promise<unknown>, milliseconds = 0) {
  // Stays "pending" when the request has not settled in the given time, so a request that is too
  // slow fails the comparison instead of hanging the test.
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

test('a fix waits for its address through a lost call, and is the last one taken', async () => {
  const { result } = renderHook(useMap);
  await pass(10_000);
  // Only the next call is lost. `locate` then goes on waiting, and a later fix gets its address
  // from the default answer.
  mapService.mockRejectedValueOnce(new Error('offline'));
  expect(await outcomeOf(result.current.getCurrentLocationPromise, 60_000)).toMatchObject({
    latitude,
    longitude: 121,
    address: '上海市黄浦区人民大道',
    city: '上海市',
  });
  // The count covers the ten idle seconds before the request and the rest of the minute after its
  // answer, so it also shows that readings do not go on without a request.
  expect(readPosition).toHaveBeenCalledTimes(2);
});

test('overlapping callback requests answer the last, once; a later one is answered again', async () => {
  const { result } = renderHook(useMap);
  const callbacks = [jest.fn(), jest.fn()] as const;
  act(() => callbacks.forEach((callback) => void result.current.getCurrentLocation(callback)));
  await pass(5000);
  act(() => result.current.getCurrentLocation(callbacks[1]));
  await pass(5000);
  // The second request replaces the pending callback of the first. Whichever fix comes first goes
  // to the second callback and clears it, so the other fix finds nobody to tell. The later request
  // brings that callback to two calls.
  expect(callbacks.map(({ mock }) => mock.calls.length)).toEqual([0, 2]);
});

test('an answer on one screen does not strand a request that still waits for its address', async () => {
  const [first, second] = [renderHook(useMap), renderHook(useMap)];
  await pass(0);
  // Both requests need an address, but one call is lost. The module is stopped only when the last
  // waiting request ends, so one that has lost its look-up still gets another fix.
  mapService.mockRejectedValueOnce(new Error('offline'));
  act(() => first.result.current.getCurrentLocation(jest.fn()));
  expect(await outcomeOf(second.result.current.getCurrentLocationPromise, 5000)).toMatchObject({ city: '上海市' });
});

test('location switched off is shown and rejected', async () => {
  const { result } = renderHook(useMap);
  jest.mocked(readPosition).mockResolvedValueOnce(LOCATION_OFF);
  // No time has to pass here: an error with a code ends the request at once, without waiting for
  // the address limit.
  expect(await outcomeOf(result.current.getCurrentLocationPromise)).toMatchObject({ error: { code: 12 } });
  expect(showAlert).toHaveBeenCalledWith('请开启手机定位功能');
});

// The numbers are the time until the failure and the most calls the service may get. A refusal
// ends the request at once; the other two cases run into the 18-second limit of `locate`, so 19
// seconds are enough.
test.each([
  ['is over quota', overQuota, 0, 1],
  ['hangs', hanging, 19_000, 3],
  ['is out of reach', offline, 19_000, 10],
])('while the address service %s only a request for an address fails', async (_, service, milliseconds, mostCalls) => {
  mapService.mockImplementation(service);
  const { result } = renderHook(() => [useMap('position'), useMap(), useMap('addressIfAny')] as const);
  const [position, address, addressIfAny] = result.current;
  expect(await outcomeOf(position.getCurrentLocationPromise)).toMatchObject({ latitude });
  expect(mapService).not.toHaveBeenCalled();

  let failure: Promise<unknown>;
  await outcomeOf(() => {
    // Caught right away, so that the rejection is handled while the test keeps the promise and
    // turns to another request.
    failure = address.getCurrentLocationPromise().catch(() => 'failed');
    return failure;
  });
  // A request for the position is answered even while the one for an address may still be waiting.
  expect(await outcomeOf(position.getCurrentLocationPromise)).toMatchObject({ latitude });
  expect(await outcomeOf(() => failure, milliseconds)).toBe('failed');
  // Three requests have ended, but there is one toast: the position requests report nothing.
  expect(jest.mocked(toast.error).mock.calls).toEqual([['定位失败，请检查手机网络及定位功能是否正常']]);
  expect(result.current[1].loading).toBe(false);
  // An idle minute, in which a request that went on after its failure would exceed the allowed
  // calls.
  await pass(60_000);
  expect(mapService.mock.calls.length).toBeLessThanOrEqual(mostCalls);

  // The 18-second limit does not apply to this need, so with a hanging service the look-up itself
  // has to give up within the eight seconds.
  expect(await outcomeOf(addressIfAny.getCurrentLocationPromise, 8000)).toMatchObject({ latitude, address: '' });
  mapService.mockImplementation(answering({ regeocode }));
  expect(await outcomeOf(address.getCurrentLocationPromise)).toMatchObject({ city: '上海市' });
});

test('an address serves within 50 m of where it was looked up', async () => {
  const { result } = renderHook(useMap);
  const lookUps = [];
  // The distance counts from the place of the look-up, not from the previous fix. At 45 m the
  // first address still serves; 10 m further the total is 55 m, which takes a second call.
  for (const metres of [0, 45, 10]) {
    driveNorth(metres);
    expect(await outcomeOf(result.current.getCurrentLocationPromise)).toMatchObject({ latitude, city: '上海市' });
    lookUps.push(mapService.mock.calls.length);
  }
  expect(lookUps).toEqual([1, 1, 2]);
});

// A missing city comes as an empty list or an empty text. The district then gives the name, except
// in a municipality, where the province does although there is a district. With neither city nor
// district the province is left.
test.each<[place: string, component: object, city: string]>([
  ['a city', { province: '江苏省', city: '苏州市', district: '昆山市' }, '苏州市'],
  ['a municipality', { province: '上海市', city: [], district: '青浦区' }, '上海市'],
  ['a city right under its province', { province: '湖北省', city: [], district: '仙桃市' }, '仙桃市'],
  ['the same, as an empty text', { province: '海南省', city: '', district: '文昌市' }, '文昌市'],
  ['a place that is in no city', { province: '海南省', city: [], district: [] }, '海南省'],
])('%s has a name', async (_, addressComponent, city) => {
  mapService.mockImplementation(answering({ regeocode: { ...regeocode, addressComponent } }));
  const { result } = renderHook(useMap);
  expect(await outcomeOf(result.current.getCurrentLocationPromise)).toMatchObject({ city });
});

test('the cache shares one fetch, holds for five minutes, and keeps its fix through a failure', async () => {
  const { result } = renderHook(() => useMapWithCache());
  const { getCurrentLocation } = result.current;
  const fix = expect.objectContaining({ city: '上海市' });
  // Mounting has already started a fetch with a delay of 1000 ms. Both calls join it, which is why
  // they need that second and why only one reading is made.
  expect(await outcomeOf(() => Promise.all([getCurrentLocation(), getCurrentLocation()]), 1000)).toEqual([fix, fix]);
  // Setting the clock back an hour must not lengthen the life of the fix.
  jest.setSystemTime(Date.now() - 3_600_000);
  await pass(299_999);
  // The call comes with 1 ms of the 300,000 left and is still served from the cache. The
  // millisecond that passes afterwards makes the fix expire for the next step.
  expect(await outcomeOf(getCurrentLocation, 1)).toEqual(fix);
  expect(readPosition).toHaveBeenCalledTimes(1);

  jest.mocked(readPosition).mockResolvedValueOnce(LOCATION_OFF);
  // The first call starts the fetch and sees it fail; the second only joins and gets the earlier
  // fix, expired as it is. The displayed location is cleared all the same.
  expect(await outcomeOf(() => Promise.allSettled([getCurrentLocation(), getCurrentLocation()]))).toMatchObject([
    { status: 'rejected' },
    { value: fix },
  ]);
  expect(result.current).toMatchObject({ currentLocation: undefined, loading: false });
});
