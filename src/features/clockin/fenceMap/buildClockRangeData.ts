/*
 * Reduces loosely shaped server records to the polygons, circles and positions of a fence map. The
 * fence lists of a location check come first. For want of polygons or of circles, that kind alone
 * is derived from the record's own points, centre and radius. Unreadable entries are dropped on
 * the way instead of raising an error.
 */
import { isObject } from '@/core/json';
import type { Position } from '@/platform/location/types';
import { type FenceCircle, firstPresent, listOf, toCircles, toNumber, toPoint, toPoints, toPolygons } from './points';

export interface ClockRangeData {
  fencePolygons: Position[][];
  fenceCircles: FenceCircle[];
  center?: Position;
  userLocation?: Position;
  carLocation?: Position;
}

type Info = Record<string, unknown>;

// Where a site record may carry its range, for want of the fence lists of a location check.
const POINT_LISTS = [
  'locationRangeList',
  'rangePointList',
  'locationPointList',
  'locationPoints',
  'pointList',
  'points',
  'polygonPoints',
  'fencePointList',
  'fencePoints',
  'geoPoints',
  'coordinates',
];
const POINT_TEXTS = ['rangePoints', 'locationRange', 'locationPolygon', 'pointsString'];
/**
 * The order is the precedence: getCircleRadius takes the first field that holds a positive number.
 */
const RADII = [
  'radius',
  'distance',
  'range',
  'rangeRadius',
  'limitDistance',
  'distanceMeters',
  'radiusMeters',
  'clockRange',
];

/** "lon,lat; lon,lat" */
const parsePoints = (text: unknown) =>
  typeof text === 'string' ? toPoints(text.split(';').map((pair) => pair.split(','))) : [];

/**
 * The first list with entries wins as a whole, and lists under different fields are never merged.
 * Array fields go before text fields.
 */
function pickPointList(info: Info) {
  const candidates = [
    ...POINT_LISTS.map((field) => listOf(info[field])),
    ...POINT_TEXTS.map((field) => parsePoints(info[field])),
  ];
  return toPoints(candidates.find((list) => list.length > 0));
}

const getCenterPoint = (info: Info) =>
  toPoint([
    firstPresent(info, ['longitude', 'lon', 'lng', 'centerLon', 'centerLng']),
    firstPresent(info, ['latitude', 'lat', 'centerLat']),
  ]);

/**
 * Unreadable values count as 0 and are passed over like a real 0, so { radius: 0, distance: 500 }
 * gives 500. Without a positive value the result is undefined, and toCircles then draws nothing.
 */
const getCircleRadius = (info: Info) => RADII.map((field) => toNumber(info[field]) ?? 0).find((radius) => radius > 0);

/** What the fence map draws, from a location check's answer or a site record. */
export function buildClockRangeData(record: object = {}, position?: Position): ClockRangeData {
  // The spread gives a record that can be read by field name, and a null record simply yields no
  // fields.
  const info: Info = { ...record };
  const polygons = toPolygons(info.clockLonAndLatVoList);
  const circles = listOf(info.clockCircleVoList)
    .filter(isObject)
    .flatMap((circle) => toCircles([circle.centerLongitude, circle.centerLatitude], circle.radius));
  const points = pickPointList(info);
  const center = getCenterPoint(info) ?? points[0];
  // Falls back on the record's own centre or first range point, but not on a centre borrowed from
  // a fence below.
  const userLocation = toPoint(position) ?? center;

  // Polygons and circles fall back separately, so a record with fence polygons can still gain a
  // circle from its own centre and radius. The centre goes from the record to the first polygon's
  // first corner, then the first circle, then the user.
  return {
    fencePolygons: polygons.length > 0 ? polygons : toPolygons([points]),
    fenceCircles: circles.length > 0 ? circles : toCircles(center, getCircleRadius(info)),
    center: center ?? polygons[0]?.[0] ?? circles[0]?.center ?? userLocation,
    userLocation,
    carLocation: toPoint([info.carLongitude, info.carLatitude]),
  };
}
