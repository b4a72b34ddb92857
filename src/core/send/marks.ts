import { type Answer, isSuccess, type Page } from '../http/envelope';
import { serverNow, serverTimeOf } from '../http/serverClock';
import { holdsFileOf, takeFiles } from './uploadedFiles';

export type Trace = readonly string[];

/**
 * What becomes of a send whose answer was lost. The app claims a success only on a mark that nothing but this very press
 * can have left: not on "there is one like it" or "it has moved on", which an older record or a colleague can bring about.
 */
export interface Mark<Body> {
  /** Called as the call goes out. Gives what its mark will be known by; nothing when it cannot leave any. */
  leave(body: Body, entries: unknown): Trace | undefined;
  /** Looks for the mark. Undefined while that cannot be told, also after a reading that was lost or refused. */
  find(body: Body, trace: Trace): Promise<boolean | undefined>;
  /** The reading that looks for it. */
  read?: (body: Body) => Promise<Answer>;
  /** Sending again does no harm: the later call takes the place of the earlier one. Of the latter, where that differs. */
  isReplaced?: boolean | ((former: Body) => boolean);
}

type Read<Body, Data> = (body: Body) => Promise<Answer<Data>>;

type Options<Body> = Pick<Mark<Body>, 'isReplaced'>;

function markIn<Body, Data>(
  read: Read<Body, Data>,
  leave: Mark<Body>['leave'],
  isThere: (held: Data | null, body: Body, trace: Trace) => boolean | undefined,
  options?: Options<Body>,
): Mark<Body> {
  return {
    ...options,
    read,
    leave,
    async find(body, trace) {
      const answer = await read(body);
      return isSuccess(answer) ? isThere(answer.data ?? null, body, trace) : undefined;
    },
  };
}

/** A file that was uploaded for this press is in what `read` brings, wherever that has it. */
export const itsFiles = <Body, Data>(read: Read<Body, Data>, options?: Options<Body>): Mark<Body> =>
  markIn(
    read,
    (body, entries) => {
      const files = takeFiles(body, entries);
      return files.length > 0 ? files : undefined;
    },
    (held, _, files) => holdsFileOf(held, files),
    options,
  );

/** The gateway's clock and the data base's may differ by this much. */
const DOUBT_MS = 60_000;

/**
 * There is a new record, made after the press by the server's clock. `read` brings his own, and `isIt` compares the entries.
 * A record's time needs its seconds.
 */
export const itsNewRecord = <Body, Row extends object>(
  read: Read<Body, Page<Row> | readonly Row[]>,
  isIt: (row: Row, body: Body) => boolean,
  timeOf: (row: Row) => unknown = (row) => ('createTime' in row ? row.createTime : undefined),
): Mark<Body> =>
  markIn(
    read,
    () => (Number.isFinite(serverNow()) ? [String(serverNow())] : undefined),
    (held, body, [time]) => {
      // Times travel in whole seconds.
      const pressedAt = Math.floor(Number(time) / 1000) * 1000;
      const rows = held && isPage(held) ? held.rows : held;
      const times = (rows ?? []).map((row) => ({ isIt: isIt(row, body), madeAt: serverTimeOf(timeOf(row)) }));
      if (times.some(({ isIt, madeAt }) => isIt && madeAt >= pressedAt)) return true;
      // One that reads otherwise may be it too: the server can write a date or a text in its own way.
      return times.every(({ madeAt }) => madeAt < pressedAt - DOUBT_MS) ? false : undefined;
    },
  );

const isPage = <Row>(held: Page<Row> | readonly Row[]): held is Page<Row> => !Array.isArray(held);

/**
 * A record that he has changed holds his entries, and did not `before` the press. Only for what nobody else would enter just
 * so, such as a text or the time of his press, and not for a state that a colleague may set too. Where a colleague may
 * have been first, that is undefined.
 */
export const itsChange = <Body, Record extends object>(
  read: Read<Body, Record>,
  before: NoInfer<Record> | null | undefined,
  hasEntries: (record: Record, body: Body) => boolean | undefined,
  options: Options<Body> = { isReplaced: true },
): Mark<Body> =>
  markIn(
    read,
    (body) => (before && !hasEntries(before, body) ? [] : undefined),
    (held, body) => held !== null && hasEntries(held, body),
    options,
  );

/** For a save or a deletion without a mark: pressed again it does no harm, so nothing is looked for and nothing asked. */
export const HARMLESS_TWICE: Mark<unknown> = {
  isReplaced: true,
  leave: () => undefined,
  find: async () => undefined,
};
