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
  /** Whether the form that it was sent from is still open, and has not been opened anew. */
  isOpen: () => boolean;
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

/** The last call of the matter. Of a form's calls those count that `isMeant` accepts. */
export const pendingSend = <Body, Data>(
  { senders, about }: Matter,
  isMeant: (sent: Sent<Body, Data>) => unknown = () => true,
) =>
  pending
    .filter(
      (other) =>
        other.session === currentSession() &&
        other.senders.some((sender) => senders.includes(sender)) &&
        isAlike(other.about, about),
    )
    .map(({ sent }) => sent as Sent<Body, Data>)
    .findLast(isMeant);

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
  { about, mark, isOpen = () => true }: { about?: unknown; mark?: Mark<Body>; isOpen?: () => boolean },
): Promise<Answer<Data>> {
  const trace = mark?.leave(body, body);
  const sent: Sent<Body, Data> = { body, entries: body, trace, isOpen, answer: send(body) };
  keepPending({ senders: [send], about }, sent);
  const answer = await sent.answer;
  if (isAnswered(answer)) forgetPending(sent);
  return answer;
}
