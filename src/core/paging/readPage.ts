/** What a list endpoint answers, as far as paging reads it. */
export type PageAnswer<Row> =
  { code: number; data?: { rows?: Row[] | null; total?: number | null } | null } | null | undefined;

/** The rows and total of a successful answer; missing data is an empty page. */
export function readPage<Row>(answer: PageAnswer<Row>): { rows: Row[]; total: number } | undefined {
  if (answer?.code !== 1) return undefined;
  return { rows: answer.data?.rows ?? [], total: answer.data?.total ?? 0 };
}
