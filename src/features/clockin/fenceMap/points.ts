import { isObject } from '@/core/json';
import type { Position } from '@/platform/location/types';

export interface FenceCircle {
  center: Position;
  /** Metres. */
  radius: number;
}

/** A finite number, or a text that holds one. The empty text is no value. */
export function toNumber(value: unknown) {
  const number = typeof value === 'string' && value.trim() ? Number(value) : value;
  return typeof number === 'number' && Number.isFinite(number) ? number : undefined;
}

export const firstPresent = (record: Record<string, unknown>, fields: string[]) =>
  fields.map((field) => record[field]).find((value) => value != null);

/** Reads [longitude, latitude], or a record under any of the names that the back end uses. */
export function toPoint(value: unknown): Position | undefined {
  if (isObject(value)) {
    return toPoint([
      firstPresent(value, ['longitude', 'lng', 'lon', 'x', 'centerLng', 'centerLon']),
      firstPresent(value, ['latitude', 'lat', 'y', 'centerLat']),
    ]);
  }
  const [longitude, latitude] = Array.isArray(value) ? value.map(toNumber) : [];
  return longitude === undefined || latitude === undefined ? undefined : { longitude, latitude };
}

export const listOf = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);

export const toPoints = (list: unknown) => listOf(list).flatMap((entry) => toPoint(entry) ?? []);

export const toPolygons = (list: unknown) =>
  listOf(list)
    .map(toPoints)
    .filter((points) => points.length >= 3);

/** One circle, or none when it lacks a centre or a radius. */
export function toCircles(centre: unknown, metres: unknown): FenceCircle[] {
  const center = toPoint(centre);
  const radius = toNumber(metres);
  return center && radius ? [{ center, radius }] : [];
}
