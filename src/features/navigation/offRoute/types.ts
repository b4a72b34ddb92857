/** [longitude, latitude] */
export type Point = [number, number];

export interface OffRouteMapData {
  standardLine: Point[];
  /** The track that was driven. */
  orderLine: Point[];
  /** The first and the last index in `orderLine` of each stretch off the route. */
  errorIndexRange: [number, number][];
  centerPint: Point;
  middleSites?: Point[];
  startPoint?: Point;
  endPoint?: Point;
}

export type OffRouteDetail = { [Field in keyof OffRouteMapData]?: OffRouteMapData[Field] | null };
