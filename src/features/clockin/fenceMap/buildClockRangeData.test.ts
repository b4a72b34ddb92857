/*
 * Checks how both shapes of input, a location check's lists and a site record's own fields, are
 * reduced to the same range data, and which centre is chosen when several or none are given.
 */
import { buildClockRangeData } from './buildClockRangeData';

const at = (longitude: number, latitude: number) => ({ longitude, latitude });
/**
 * Expected from three notations: arrays, records with differing names, and text.
 */
const triangle = [at(1, 2), at(3, 4), at(5, 6)];

// In the first case [5, ''] has no latitude, which leaves two points, too few for a polygon. In
// the second, the empty points list gives way to the text, whose parts "" and "7" are dropped, and
// radius 0 gives way to distance 500.
test.each([
  [
    'the lists of a location check, without their broken entries',
    {
      clockLonAndLatVoList: [
        [
          [1, 2],
          [3, 4],
          [5, ''],
        ],
        [{ lng: '1', lat: 2 }, { x: 3, y: 4 }, null, [5, 6]],
        'none',
      ],
      clockCircleVoList: [0, '', 'wide', '300'].map((radius) => ({ centerLongitude: 7, centerLatitude: '8', radius })),
      carLongitude: 9,
      carLatitude: 10,
    },
    {
      fencePolygons: [triangle],
      fenceCircles: [{ center: at(7, 8), radius: 300 }],
      center: at(1, 2),
      carLocation: at(9, 10),
    },
  ],
  [
    "a site record's own range",
    { points: [], rangePoints: '1,2; 3, 4;;7; 5,6', radius: 0, distance: 500, lon: '7', lat: '8' },
    { fencePolygons: [triangle], fenceCircles: [{ center: at(7, 8), radius: 500 }], center: at(7, 8) },
  ],
  ['nothing', {}, { fencePolygons: [], fenceCircles: [], center: at(0, 1) }],
])('reads %s', (_, info, expected) => {
  // The position is at(0, 1) in each case, so it is also the centre when the input is empty.
  // toEqual ignores undefined fields, so a missing carLocation need not be listed.
  expect(buildClockRangeData(info, at(0, 1))).toEqual({ ...expected, userLocation: at(0, 1) });
});
