import { refuse } from './answers';

export interface PageQuery {
  page?: number | string;
  pageSize?: number | string;
}

export function paged<Row>(rows: readonly Row[], { page = 1, pageSize = 10 }: PageQuery) {
  const end = Number(page) * Number(pageSize);
  return { rows: rows.slice(end - Number(pageSize), end), total: rows.length };
}

/** The row with that id, given as a number or as a form's text. Refuses the call when there is none. */
export const byId = <Row extends { id: number | string }>(rows: readonly Row[], id: unknown): Row =>
  rows.find((row) => String(row.id) === String(id)) ?? refuse('记录不存在');

export const nextId = (rows: readonly { id: number }[]) => Math.max(0, ...rows.map((row) => row.id)) + 1;

/** The rows of which one of the fields contains the typed text; all of them when nothing is typed. */
export const like = <Row>(rows: readonly Row[], typed: string | null | undefined, ...fields: (keyof Row)[]) =>
  rows.filter((row) => fields.some((field) => String(row[field]).includes(typed ?? '')));

/** Goes round a list without end, to vary seeded rows: `cycle(plates, index)`. */
export const cycle = <Item>(items: readonly [Item, ...Item[]], index: number) =>
  items[index % items.length] ?? items[0];

export const times = <Row>(count: number, row: (index: number) => Row) =>
  Array.from({ length: count }, (_, index) => row(index));
