import { type Answer, dataOf, hasData, isSuccess, type Page } from '../http/envelope';

export type PageAnswer<Row> = Answer<Page<Row>>;

/** For a list that a success without data must leave as it is. */
export const withData = <Row>(answer: PageAnswer<Row>): PageAnswer<Row> =>
  isSuccess(answer) && !hasData(answer) ? {} : answer;

/** The rows and total of a successful answer; missing data is an empty page. */
export function readPage<Row>(answer: PageAnswer<Row>): { rows: Row[]; total: number } | undefined {
  if (!isSuccess(answer)) return undefined;
  return { rows: answer.data?.rows ?? [], total: answer.data?.total ?? 0 };
}

/** For a sender that looks for what it has sent among a list's first rows. */
export async function findRow<Row>(page: Promise<PageAnswer<Row>>, isIt: (row: Row) => boolean): Promise<Answer<Row>> {
  const answer = await page;
  return answer && { ...answer, data: dataOf(answer)?.rows?.find(isIt) ?? null };
}
