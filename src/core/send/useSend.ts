import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { withTimeLimit } from '@/platform/timeLimit';
import { toast } from '@/platform/toast';
import { askToConfirm, showAlert } from '../alerts';
import { quietly } from '../async/quietly';
import type { KeyOf } from '../async/singleFlight';
import { type Awaiting, requireAnswers } from '../hooks/useLookUp';
import { useSingleFlight } from '../hooks/useSingleFlight';
import { type Answer, isAnswered, isSuccess } from '../http/envelope';
import { isSameData } from '../isSameData';
import { isInView, whenInView } from '../navigation/screenInView';
import { refreshShown } from '../navigation/shownAgain';
import { currentSession } from '../store/session';
import type { Mark } from './marks';
import { forgetPending, keepPending, pendingSend, type Sent } from './pendingSends';
import { useSendMark } from './SendBoundary';
import { endSequel, leaveToSequel } from './sequel';
import { useUploadScope } from './UploadBoundary';
import { noteUnansweredSend } from './unansweredSends';
import { forgetFiles, isSameAnew } from './uploadedFiles';
import { useFormVisit } from './useFormVisit';

/**
 * What became of a press: "declined" when the user was asked about a former one, and leaves it at that. Nothing at all when
 * there was nothing to send, or when he has signed out meanwhile.
 */
export type SendOutcome = 'done' | 'refused' | 'unanswered' | 'declined' | undefined;

type Subject = string | number | null | undefined | readonly unknown[] | { [name: string]: unknown };

export interface SendOptions<Body, Data, Args extends unknown[]> {
  /**
   * Makes the body of what the button was pressed with, mostly from the form, whose entries it takes before it awaits
   * anything else. Nothing when there is nothing to send, of which the user knows by then. Without it the button gives the
   * body.
   */
  prepare?: (...args: Args) => Promise<Body | null | undefined> | Body | null | undefined;
  /**
   * For an action on a stored record, such as a list's row: which one. Its calls go their own way, and freeze nothing.
   * Without it the call sends what the screen's form holds.
   */
  record?: KeyOf<NoInfer<Args>>;
  /** What a form is about, where the same form serves several orders or records. A function tells it from the body. */
  about?: Subject | ((body: NoInfer<Body>) => Subject);
  /** What of the body the user has entered, where it also says when and where he pressed. */
  entriesOf?: (body: NoInfer<Body>) => unknown;
  /** For a form in a drawer whose component outlives it: whether that is open. */
  isOpen?: boolean;
  /** Look-ups without whose answer nothing can be sent. */
  needs?: readonly Awaiting[];
  /**
   * Has what shows the change read again, after a success and after a lost answer. No form waits for it. `isLate` is that of
   * `onDone`: a screen that is read at each return needs it only then.
   */
  reread?: (body: NoInfer<Body>, isLate: boolean) => unknown;
  /** What shows after a lost answer that the call has arrived. Without a mark nothing does, and the user decides. */
  mark?: Mark<NoInfer<Body>>;
  /**
   * The word on a success: a text, or a way of telling. By default it is the server's own. With the empty text what
   * follows says enough, so he is told only after a lost answer, and when he has left the screen and sees nothing follow.
   */
  tell?: string | ((message: string | undefined) => unknown);
  /**
   * What a success means to the app, also when the user has left the sending screen. `onDone` follows it. After a lost
   * answer there is no `data`.
   */
  onArrived?: (body: NoInfer<Body>, data: Data | null | undefined) => unknown;
  /**
   * What follows a success, in view of the form that was sent and of no other. `isLate` tells that he had gone on to another
   * screen by himself, and has just come back.
   */
  onDone?: (data: Data | null | undefined, body: NoInfer<Body>, isLate: boolean) => unknown;
  /** What follows a refusal, or a lost call that has not been found. The request layer has said what was wrong. */
  onFailed?: (answer: Answer<Data>, body: NoInfer<Body>) => unknown;
}

/** Stands in for the server's word on a call whose answer was lost. */
export const ARRIVED = '操作成功';
const CORRECTIONS_UNSENT = '上次提交已成功，此后的修改未提交';
/** Asked before a press that may do a thing twice. */
export const UNKNOWN = '上次提交的结果未知，可能已成功，仍然提交？';
const ARRIVED_BEFORE = '上次提交已成功，仍然提交？';

/** What looks for a lost call may hang as long as that did. After ten seconds it no longer holds the form. */
const lookBriefly = <Result>(look: () => Promise<Result>) => withTimeLimit(10_000, look).catch(() => undefined);

/** Gives the function that tells whether he has signed out meanwhile. The next user neither sends for him nor hears of it. */
function watchSignIn() {
  const session = currentSession();
  return () => session !== currentSession();
}

/** One opening of a form. A drawer's ends as it closes, any other with its component. */
function useOpening(isOpen: boolean) {
  const opening = useRef(Symbol());
  // biome-ignore lint/correctness/useExhaustiveDependencies: a closing ends it too
  useEffect(
    () => () => {
      opening.current = Symbol();
    },
    [isOpen],
  );
  return opening;
}

/**
 * The one way to send a change: `const [renew, renewing] = useSend(renewPermit, { reread: permit.reread, onDone: leave })`.
 *
 * It sends once for each press, and not while an upload or a needed look-up is unfinished. A form takes no entries until
 * the answer is there.
 *
 * A success is claimed on the server's word, or after a lost answer on the call's `mark`, and on nothing else. Until its
 * fate is known the call is remembered, and the next press of its matter, also from a form that is opened again, looks for
 * it first and asks the user where that cannot tell. For that `send` is an endpoint or a function made outside the component.
 */
export function useSend<Body, Data, Args extends unknown[] = [body: Body]>(
  send: (body: Body) => Promise<Answer<Data>>,
  options: SendOptions<Body, Data, Args> = {},
) {
  const { prepare, record, about, entriesOf = (body) => body, isOpen = true, needs = [] } = options;
  const { reread, mark, tell, onArrived, onDone, onFailed } = options;
  const screen = use(NavigationContext);
  const uploads = useUploadScope();
  const markSend = useSendMark(isOpen);
  const visit = useFormVisit();
  const opening = useOpening(isOpen);
  const [component] = useState({});

  /** To another screen, by himself: a page that has opened unasked leaves the focus where it was. */
  const hasGoneOn = () => screen !== undefined && !screen.isFocused();

  /** What he has gone on to was read before the change. It may show the same record, and is not to be masked for it. */
  function readAgain(body: Body, isLate = hasGoneOn()) {
    if (!isLate) return reread?.(body, isLate);
    noteUnansweredSend();
    const reading = quietly(() => reread?.(body, isLate));
    // Last, since a list in view reads all its pages, and not only the first.
    refreshShown();
    return reading;
  }

  function announce(message: string | undefined) {
    if (typeof tell === 'function') tell(message);
    else if (tell ?? message) toast.success(tell ?? message ?? '');
  }

  const announceArrival = () => (tell === '' ? toast.success(ARRIVED) : announce(ARRIVED));

  function leadOn(data: Data | null | undefined, body: Body, pressedIn: symbol, isLate = hasGoneOn()) {
    forgetFiles(body);
    onArrived?.(body, data);
    // A form that was sent must not stay open for a second time. Of a row's action he may know nothing any more.
    if (!record) whenInView(screen, () => pressedIn === opening.current && onDone?.(data, body, isLate));
    else if (isInView(screen)) onDone?.(data, body, false);
  }

  /** For a call that has been found after its answer was lost. */
  function arrive(sent: Sent<Body, Data>, pressedIn: symbol): SendOutcome {
    forgetPending(sent);
    announceArrival();
    leadOn(undefined, sent.body, pressedIn);
    return 'done';
  }

  /** Whether a call without an answer has arrived; undefined while nothing can tell. */
  const findOut = async ({ body, trace }: Sent<Body, Data>) =>
    trace && mark && lookBriefly(() => mark.find(body, trace));

  const isReplaced = ({ body }: Sent<Body, Data>) =>
    typeof mark?.isReplaced === 'function' ? mark.isReplaced(body) : mark?.isReplaced;

  async function settle(
    sent: Sent<Body, Data>,
    answer: Answer<Data>,
    pressedIn: symbol,
    isRepeat = false,
  ): Promise<SendOutcome> {
    const { body } = sent;
    const hasLeft = watchSignIn();
    if (isAnswered(answer)) forgetPending(sent);
    if (isSuccess(answer)) {
      // Whoever has left the screen or closed the form sees nothing follow.
      const seesSequel = isInView(screen) && (record || pressedIn === opening.current);
      if (tell === '' && !seesSequel) announceArrival();
      else {
        announce(answer.message);
        if (!(tell ?? answer.message)) leaveToSequel(() => hasLeft() || announceArrival());
      }
      // What follows may itself leave the screen.
      const isLate = hasGoneOn();
      leadOn(answer.data, body, pressedIn, isLate);
      const reading = readAgain(body, isLate);
      // Until then a row still offers what has just been done.
      if (record) await reading;
      return 'done';
    }
    if (!isAnswered(answer)) {
      noteUnansweredSend();
      if (!sent.trace || reread !== mark?.read) void readAgain(body);
      if (await findOut(sent)) return arrive(sent, pressedIn);
      if (hasLeft()) return undefined;
    } else if (isRepeat) {
      // The lost call may have done it already, which what he sees must tell.
      void readAgain(body);
    }
    const fail = async () => onFailed?.(answer, body);
    await (isAnswered(answer) ? fail() : lookBriefly(fail));
    return isAnswered(answer) ? 'refused' : 'unanswered';
  }

  /** What the fate of the matter's former call makes of a press. Nothing when that is to be sent, or he has signed out. */
  async function lookFirst(former: Sent<Body, Data>, entries: unknown, pressedIn: symbol): Promise<SendOutcome> {
    const hasLeft = watchSignIn();
    const isSame = isSameData(former.entries, entries);
    // Its files are forgotten once it has arrived.
    const isEnteredAnew = isSameAnew(former.entries, entries);
    // The reading that looks for the call may close it.
    const isCorrected = !record && former.isOpen();
    // It may still be on its way, from a form that was closed meanwhile.
    const answer = await former.answer;
    if (hasLeft()) return undefined;
    if (isAnswered(answer)) {
      forgetPending(former);
      if (isSame) return settle(former, answer, pressedIn);
      const isDone = isSuccess(answer) && isEnteredAnew && !isReplaced(former);
      return isDone && !(await askToConfirm(ARRIVED_BEFORE)) ? 'declined' : undefined;
    }

    const hasArrived = (isSame || !isReplaced(former)) && (await findOut(former));
    if (hasLeft()) return undefined;
    if (hasArrived) {
      // The reading after the loss may have been lost too.
      const reading = readAgain(former.body);
      if (record) await reading;
    }
    if (hasArrived && isSame) return arrive(former, pressedIn);
    if (hasArrived !== false && !isReplaced(former)) {
      if (hasArrived && isCorrected) {
        forgetPending(former);
        showAlert(CORRECTIONS_UNSENT);
        leadOn(undefined, former.body, pressedIn);
        return 'done';
      }
      if (!(await askToConfirm(hasArrived ? ARRIVED_BEFORE : UNKNOWN))) return 'declined';
    }
    forgetPending(former);
    return undefined;
  }

  async function bodyOf(args: Args) {
    // The default of `Args` ties them to the body.
    if (!prepare) return { body: args[0] as Body };
    const body = await prepare(...args);
    return body == null ? undefined : { body };
  }

  async function run(...args: Args): Promise<SendOutcome> {
    if (!record && uploads.refuses()) return undefined;
    if (!requireAnswers(...needs)) return undefined;
    endSequel();
    toast.makeWay();
    const hasLeft = watchSignIn();
    const pressedIn = opening.current;
    const end = record ? undefined : markSend();
    if (!record) Keyboard.dismiss();
    try {
      const prepared = await bodyOf(args);
      if (!prepared || hasLeft()) return undefined;
      const { body } = prepared;
      const entries = entriesOf(body);
      const subject = typeof about === 'function' ? about(body) : about;
      const matter = { senders: [send, component], about: record ? record(...args) : subject };
      // Other entries in another opening of a form are another matter. Saves keep their order all the same.
      const isMeant = (former: Sent<Body, Data>) =>
        record || former.isOpen() || isReplaced(former) || isSameAnew(former.entries, entries);
      let isRepeat = false;
      // Another opening of the form may send meanwhile.
      for (let former = pendingSend(matter, isMeant); former; former = pendingSend(matter, isMeant)) {
        isRepeat = true;
        const known = await lookFirst(former, entries, pressedIn);
        if (known || hasLeft()) return known;
      }

      const trace = mark?.leave(body, entries);
      const sent = { body, entries, trace, isOpen: () => pressedIn === opening.current, answer: send(body) };
      keepPending(matter, sent);
      const answer = await sent.answer;
      return hasLeft() ? undefined : await settle(sent, answer, pressedIn, isRepeat);
    } finally {
      end?.();
    }
  }

  return useSingleFlight(
    record ? run : (...args: Args) => visit.during(run(...args)),
    record ?? (() => opening.current),
  );
}
