/*
 * Checks which provider's position wins, and after how many seconds, when satellites and network
 * answer at different speeds or not at all. `phoneWith` scripts both providers, and each row of
 * the table names their behaviour, the expected reading and the time it takes. Fake timers let the
 * 30 seconds of the longest case pass at once.
 */
import Geolocation from '@react-native-community/geolocation';
import { readPosition } from './readPosition';
import { toGcj02 } from './toGcj02';
import { LOCATION_OFF, NO_POSITION } from './types';

jest.useFakeTimers();

/**
 * The two positions differ, so a result shows which provider it came from.
 */
const SATELLITES = { latitude: 31.2304, longitude: 121.4737 };
const NETWORK = { latitude: 31.24, longitude: 121.48 };
const CODES = { PERMISSION_DENIED: 1, POSITION_UNAVAILABLE: 2, TIMEOUT: 3 };
const DETAILS = { accuracy: 10, altitude: null, altitudeAccuracy: null, heading: null, speed: null };

/** A number is the seconds until the provider's fix. */
type Provider = number | 'off' | 'silent';

/**
 * A provider that is off fails at once, a silent one only when the request's own timeout runs out.
 */
function phoneWith(satellites: Provider, network: Provider) {
  jest.mocked(Geolocation.getCurrentPosition).mockImplementation((found, failed, options) => {
    const [provider, position] = options?.enableHighAccuracy ? [satellites, SATELLITES] : [network, NETWORK];
    const fail = (code: number) => failed?.({ code, message: '', ...CODES });
    if (provider === 'off') fail(CODES.POSITION_UNAVAILABLE);
    else if (provider === 'silent') setTimeout(() => fail(CODES.TIMEOUT), options?.timeout);
    else setTimeout(() => found({ coords: { ...position, ...DETAILS }, timestamp: Date.now() }), provider * 1000);
  });
}

// Satellites have the first 4 s to themselves: a network fix after 1 s is held until 4, one after
// 9 s is taken on arrival. If satellites fail at once, that wait is skipped and the network's fix
// counts after 1 s.
test.each<[string, Provider, Provider, reading: object, seconds: number]>([
  ['in the open', 3, 1, toGcj02(SATELLITES), 3],
  ['under a roof', 'silent', 1, toGcj02(NETWORK), 4],
  ['under a roof, with a slow network', 'silent', 9, toGcj02(NETWORK), 9],
  ['in the mountains', 20, 'silent', toGcj02(SATELLITES), 20],
  ['without a network provider', 20, 'off', toGcj02(SATELLITES), 20],
  ['with only the coarse permission', 'off', 1, toGcj02(NETWORK), 1],
  ['in a tunnel', 'silent', 'silent', NO_POSITION, 30],
  ['with location switched off', 'off', 'off', LOCATION_OFF, 0],
])('%s', async (_, satellites, network, reading, seconds) => {
  phoneWith(satellites, network);
  const start = Date.now();
  // The clock is read as the reading arrives, because `runAllTimersAsync` goes on to later timers,
  // such as the losing provider's.
  const outcome = readPosition('Hight_Accuracy').then((read) => [read, (Date.now() - start) / 1000]);
  await jest.runAllTimersAsync();
  expect(await outcome).toEqual([reading, seconds]);
});

test("it asks Android's own providers for a recent fix, and for no permission", async () => {
  phoneWith('off', 'off');
  await readPosition('Hight_Accuracy');
  expect(Geolocation.setRNConfiguration).toHaveBeenCalledWith({
    locationProvider: 'android',
    skipPermissionRequests: true,
  });
  // One request went to each provider, and both accept a fix up to 10 s old.
  const ages = jest.mocked(Geolocation.getCurrentPosition).mock.calls.map(([, , options]) => options?.maximumAge);
  expect(ages).toEqual([10_000, 10_000]);
});
