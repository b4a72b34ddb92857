import { type Answer, isAnswered } from '../http/envelope';
import { isAlike } from '../isAlike';
import { currentSession } from '../store/session';
import type { Mark, Trace } from './marks';

/** One call, as it went out. */
export interface Sent<Body, Data> {
  body: Body;
  entries: unknown;
  /** What its mark will be known by. */
  trace: Trace | undefined;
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
      isAlike(other.about, about),
  )?.sent as Sent<Body, Data> | undefined;

export function keepPending(matter: Matter, sent: unknown) {
  const session = currentSession();
  pending = [...pending.filter((other) => other.session === session), { ...matter, session, sent }];
}

/** For a call whose fate is known. */
export function forgetPending(sent: unknown) {
  pending = pending.filter((other) => other.sent !== sent);
}

/** For a call that goes out without a press of its own. The next press of its matter learns of it, as of a pressed one. */
export async function sendUnpressed<Body, Data>(
  send: (body: Body) => Promise<Answer<Data>>,
  body: Body,
  { about, mark }: { about?: unknown; mark?: Mark<Body> },
): Promise<Answer<Data>> {
  const trace = mark?.leave(body, body);
  const sent: Sent<Body, Data> = { body, entries: body, trace, opening: Symbol(), answer: send(body) };
  keepPending({ senders: [send], about }, sent);
  const answer = await sent.answer;
  if (isAnswered(answer)) forgetPending(sent);
  return answer;
}
