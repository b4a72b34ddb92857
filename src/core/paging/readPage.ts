import { keepQuiet } from '../async/quietly';
import { type Answer, dataOf, hasData, isSuccess, type Page, SUCCESS } from '../http/envelope';

export type PageAnswer<Row> = Answer<Page<Row>>;

/** For a list that a success without data must leave as it is. */
export const withData = <Row>(answer: PageAnswer<Row>): PageAnswer<Row> =>
  isSuccess(answer) && !hasData(answer) ? {} : answer;

/** The rows and total of a successful answer; missing data is an empty page. */
export function readPage<Row>(answer: PageAnswer<Row>): { rows: Row[]; total: number } | undefined {
  if (!isSuccess(answer)) return undefined;
  return { rows: answer.data?.rows ?? [], total: answer.data?.total ?? 0 };
}

/** Reads as many rows anew as a list holds, as one page. A page that does not arrive is the answer to all. */
export async function readHeldPages<Row>(
  fetchPage: (page: number) => Promise<PageAnswer<Row>>,
  held: number,
): Promise<PageAnswer<Row>> {
  const start = keepQuiet();
  const rows: Row[] = [];
  for (let page = 1; ; page++) {
    const answer = await start(() => fetchPage(page));
    const read = readPage(answer);
    if (!read) return answer;
    rows.push(...read.rows);
    if (read.rows.length === 0 || rows.length >= Math.min(held, read.total)) {
      return { ...answer, data: { rows, total: read.total } };
    }
  }
}

/** For a list that shows too little to know a record by: reads in full the rows that may be it. */
export async function readRecords<Row, Data>(
  page: Promise<PageAnswer<Row>>,
  mayBeIt: (row: Row) => boolean,
  read: (row: Row) => Promise<Answer<Data>>,
): Promise<Answer<(Data | null)[]>> {
  const latest = readPage(await page);
  const records = latest && (await Promise.all(latest.rows.filter(mayBeIt).map(read)));
  return records?.every(isSuccess) ? { code: SUCCESS, data: records.map(dataOf) } : undefined;
}
