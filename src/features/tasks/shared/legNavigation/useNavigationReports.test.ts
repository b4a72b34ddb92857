/*
 * Follows a closing from `ownNavi` to the server call while the running leg changes in between,
 * with the navigation requests and the position mocked.
 */
import { act, renderHook } from '@testing-library/react-native';
import { insertSingleNavigationEvent } from '@/features/navigation/api';
import { naviOnWay } from '@/features/navigation/model';
import { readPosition } from '@/platform/location/readPosition';
import type { Reading } from '@/platform/location/types';
import { ownNavi } from '@/platform/navi/ownNavi';
import { useNavigationReports } from './useNavigationReports';

jest.mock('@/features/navigation/api');
jest.mock('@/platform/location/readPosition');
jest.mock('@/core/location/useMapWithCache', () => ({ usePositionWithCache: () => ({}) }));

test('a closing counts for the leg that was closed, though its position comes when the driver has gone on', async () => {
  // Keeps the promise's resolver, so the test decides when the position arrives and the report
  // waits until then.
  let locate = (_: Reading) => {};
  jest.mocked(readPosition).mockReturnValue(new Promise((resolve) => (locate = resolve)));
  const leg = { carId: '沪DA1286', orderId: 'YS1', stopSeq: 1 };
  const screen = renderHook(() =>
    useNavigationReports({ ownerId: 'TaskDetail', trackedLeg: () => leg, eventSubject: () => leg }),
  );
  // This matches the screen's own leg, so the report takes its subject from `eventSubject`,
  // including the `carId` that the stored order lacks.
  naviOnWay.update({ order: { id: 'YS1' }, sectionNum: 1 });
  ownNavi.startNavi('MP1', {});
  ownNavi.exitCurrentNavi();

  // The stop moves on while the report still waits. Had the leg been read after the position, the
  // call would name stop 2 instead of 1.
  naviOnWay.update({ sectionNum: 2 });
  screen.unmount();
  await act(async () => locate({ latitude: 31, longitude: 121 }));
  expect(insertSingleNavigationEvent).toHaveBeenCalledWith({
    ...leg,
    eventType: 'NAVIGATION_CLOSE',
    lat: 31,
    lon: 121,
  });
});
