import type { Answer } from '../http/envelope';
import { isSameData } from '../isSameData';
import { currentSession } from '../store/session';

/** One call, as it went out. */
export interface Sent<Body, Data> {
  body: Body;
  entries: unknown;
  /** What its mark will be known by. */
  left: unknown;
  /** The opening of the form that it was pressed in. */
  opening: symbol;
  answer: Promise<Answer<Data>>;
}

/** What a call is about. */
export interface Matter {
  /** The endpoint, and the component, which may make its function anew at each drawing. */
  senders: readonly unknown[];
  about: unknown;
}

interface Pending extends Matter {
  session: number;
  sent: unknown;
}

/** The calls of this sign-in that still run, or whose fate is unknown. They outlive the form that they were sent from. */
let pending: readonly Pending[] = [];

export const pendingSend = <Body, Data>({ senders, about }: Matter) =>
  pending.findLast(
    (other) =>
      other.session === currentSession() &&
      other.senders.some((sender) => senders.includes(sender)) &&
      isSameData(other.about, about),
  )?.sent as Sent<Body, Data> | undefined;

export function keepPending(matter: Matter, sent: unknown) {
  const session = currentSession();
  pending = [...pending.filter((other) => other.session === session), { ...matter, session, sent }];
}

/** For a call whose fate is known. */
export function forgetPending(sent: unknown) {
  pending = pending.filter((other) => other.sent !== sent);
}
