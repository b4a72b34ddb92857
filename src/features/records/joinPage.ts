import type { Page } from '@/core/http/envelope';

/** A list after a page has arrived: the first page replaces the held rows, a further one follows them. */
export function joinPage<Row>(held: readonly Row[], page: Page<Row> | null | undefined, isFirst?: boolean) {
  const rows = page?.rows ?? [];
  return { rows: isFirst ? rows : [...held, ...rows], total: page?.total ?? 0 };
}
