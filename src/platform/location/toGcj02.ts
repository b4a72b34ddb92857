import gcoord from 'gcoord';
import type { CoordinateType, Position } from './types';

/** Satellites give WGS-84, which lies some 500 m from the back end's coordinates. */
export function toGcj02(position: Position, from: CoordinateType = 'GPS'): Position {
  const point: [number, number] = [position.longitude, position.latitude];
  const [longitude, latitude] = gcoord.transform(point, from === 'BAIDU' ? gcoord.BD09 : gcoord.WGS84, gcoord.GCJ02);
  return { latitude: Number(latitude.toFixed(6)), longitude: Number(longitude.toFixed(6)) };
}
