import type { Id } from '@/core/id';

export type RecordId = Id;

/** An amount, a count or a text that is shown as the server sends it. */
export type Shown = number | string | null;

export interface PageRequest<Filter = Record<string, never>> {
  page: number;
  pageSize: number;
  queryData: Filter;
}
