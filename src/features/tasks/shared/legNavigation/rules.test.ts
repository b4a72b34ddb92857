/*
 * Checks the options built for starting a leg's navigation and the filter that drops repeated
 * events.
 */
import { createRepeatFilter, type LegStart, naviStartOptions } from './rules';

/**
 * `endLonLat` has no comma: 120 is read as the longitude, and the absent latitude becomes NaN.
 */
const leg: LegStart = {
  sourcePage: 'TaskDetail',
  orderSectionId: '1',
  order: {},
  section: {},
  amapMpIdInfo: {},
  route: { startLonLat: '116.40,39.90', endLonLat: '120' },
};

test('points are read longitude first, and only a test build gets the test options', () => {
  const options = naviStartOptions(leg, {}, { mapStyle: 0, isTestBuild: false });
  expect(options).toMatchObject({
    startPoint: { latitude: 39.9, longitude: 116.4 },
    endPoint: { latitude: Number.NaN, longitude: 120 },
    overlayContext: { expandMpid: '' },
  });
  expect(options).not.toHaveProperty('naviType');
  expect(naviStartOptions(leg, {}, { mapStyle: 2, isTestBuild: true })).toMatchObject({
    naviType: 2,
    autoLockCar: true,
  });
});

// 1150 is 150 ms after the accepted 1000 and is dropped. 1250 is measured from 1000 too, not from
// the dropped 1150, so its 250 ms let it pass. 1300 passes for its different payload.
test('only the same event within 200 ms of the last accepted one is dropped', () => {
  const isNew = createRepeatFilter();
  expect([isNew(['a'], 1000), isNew(['a'], 1150), isNew(['a'], 1250), isNew(['b'], 1300)]).toEqual([
    true,
    false,
    true,
    true,
  ]);
});
