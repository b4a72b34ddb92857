/*
 * Fills the gaps in an order's off-route detail so that the map page gets complete data, and holds
 * the line colours and default centre that the page's script also uses.
 */
import type { OffRouteDetail, OffRouteMapData, Point } from './types';

/**
 * The page's script embeds this centre as its own fallback as well.
 */
export const DEFAULT_MAP_DATA: Readonly<OffRouteMapData> = {
  standardLine: [],
  orderLine: [],
  errorIndexRange: [],
  centerPint: [116.397428, 39.90923],
};

/**
 * Shared by the page's lines and the drawer's legend, so a change here keeps the two in step.
 */
export const LINE_COLORS = { standard: '#3366FF', actual: '#00FF00', offRoute: '#FF0000' } as const;

/**
 * Null, undefined or anything else that is not an array becomes an empty list.
 */
const points = (list: Point[] | null | undefined) => (Array.isArray(list) ? list : []);

export function processMapData(detail?: OffRouteDetail | null): OffRouteMapData {
  const standardLine = points(detail?.standardLine);
  const middleSites = points(detail?.middleSites);
  // The centre is the given one, else the first point of the standard line, else the default: a
  // lone line [[121, 31]] gives [121, 31]. Optional fields without a value are left out, not set
  // to undefined.
  return {
    standardLine,
    orderLine: points(detail?.orderLine),
    errorIndexRange: detail?.errorIndexRange ?? [],
    centerPint: detail?.centerPint ?? standardLine[0] ?? DEFAULT_MAP_DATA.centerPint,
    ...(middleSites.length > 0 && { middleSites }),
    ...(detail?.startPoint && { startPoint: detail.startPoint }),
    ...(detail?.endPoint && { endPoint: detail.endPoint }),
  };
}
