/*
 * Turns the map component's props into the plain message that the page's renderFence reads.
 * Positions become [longitude, latitude] pairs, and fences pass through the point readers again,
 * so that short polygons and circles without a radius are left out.
 */
import type { Position } from '@/platform/location/types';
import { type FenceCircle, toCircles, toPoint, toPolygons } from './points';

type Pair = readonly [number, number];

export interface FenceMapContent {
  fencePolygons?: Position[][];
  fenceCircles?: FenceCircle[];
  /**
   * Without a name the page shows no label.
   */
  fenceName?: string;
  center?: Position;
  userLocation?: Position;
  vehicleLocation?: Position;
  /** Pixels. */
  userMarkerOffset?: Pair;
  /**
   * When it is null the page uses [-15, -30] for the truck: half of its 30-pixel side, and the
   * whole of it.
   */
  carMarkerOffset?: Pair;
  userDotOffset?: Pair;
  debugMode?: boolean;
}

const pair = ({ longitude, latitude }: Position): Pair => [longitude, latitude];

/**
 * Gives null for a position that is missing or has an unreadable coordinate. The page takes a null
 * carLocation as the order to remove the truck, while a missing user location is replaced by the
 * centre.
 */
function pairOrNull(position?: Position) {
  const point = toPoint(position);
  return point ? pair(point) : null;
}

/** The message that the fence page draws. */
export const buildMapPayload = (content: FenceMapContent) => ({
  mapCenter: pairOrNull(content.center),
  fencePolygons: toPolygons(content.fencePolygons).map((points) => points.map(pair)),
  fenceCircles: (content.fenceCircles ?? [])
    .flatMap(({ center, radius }) => toCircles(center, radius))
    .map(({ center, radius }) => ({ center: pair(center), radius })),
  fenceName: content.fenceName ?? '',
  userLocation: pairOrNull(content.userLocation) ?? pairOrNull(content.center),
  carLocation: pairOrNull(content.vehicleLocation),
  userMarkerOffset: content.userMarkerOffset ?? null,
  carMarkerOffset: content.carMarkerOffset ?? null,
  userDotOffset: content.userDotOffset ?? null,
  debugEnabled: content.debugMode || undefined,
});
