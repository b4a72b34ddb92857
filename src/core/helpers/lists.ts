import { sum } from '../money';

export interface GroupTags {
  showPendingIdx?: number;
  showFinishIdx?: number;
}

/** Tags each row with where the open (`seq` 0) and the settled (`seq` 1) group began; -1 until it has. */
export function sortListTag<Row extends { seq?: number | null }>(
  rows: readonly Row[],
  showTag = false,
): (Row & GroupTags)[] {
  if (!showTag) return [...rows];
  let showPendingIdx = -1;
  let showFinishIdx = -1;
  return rows.map((row, index) => {
    if (row.seq === 0 && showPendingIdx < 0) showPendingIdx = index;
    if (row.seq === 1 && showFinishIdx < 0) showFinishIdx = index;
    return { ...row, showPendingIdx, showFinishIdx };
  });
}

/** Drops each row that repeats its neighbour's value of the field. */
export const uniqAdjoinBy = <Row>(rows: readonly Row[], field: keyof Row) =>
  rows.filter((row, index) => index === 0 || row[field] !== rows[index - 1]?.[field]);

/** The items that are not hidden and whose permission path, if they have one, the user holds. */
export const filterAuth = <Item extends { path?: string; hide?: boolean }>(
  permissions: readonly string[],
  items: readonly Item[] = [],
) => items.filter(({ path, hide }) => !hide && (!path || permissions.includes(path)));

export const resolveCostMap = <Row extends { costMap?: object | null }>(rows: readonly Row[]): Row[] =>
  rows.map((row) => ({ ...row, ...row.costMap }));

export const arrayFormatToMap = <Row>(
  rows: readonly Row[] | null | undefined,
  field: keyof Row,
): Partial<Record<string, Row>> => Object.fromEntries((rows ?? []).map((row) => [String(row[field]), row]));

/** The sum of a record's values; not-a-number when one of them is no figure. */
export function getSum(record?: object | null) {
  const figures = Object.values(record ?? {}).map(Number);
  return figures.some(Number.isNaN) ? Number.NaN : sum(figures);
}
