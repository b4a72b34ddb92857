import { NavigationContext } from '@react-navigation/native';
import { use, useRef } from 'react';
import { Keyboard } from 'react-native';
import { toast } from '@/platform/toast';
import { askToConfirm, showAlert } from '../alerts';
import { anyCall, type KeyOf, sharedFlight } from '../async/singleFlight';
import { type Awaiting, requireAnswers } from '../hooks/useLookUp';
import { useSingleFlight } from '../hooks/useSingleFlight';
import { type Answer, isAnswered, isSuccess } from '../http/envelope';
import { isSameData } from '../isSameData';
import { isInView, whenInView } from '../navigation/screenInView';
import { refreshShown } from '../navigation/shownAgain';
import { currentSession } from '../store/session';
import { useSendMark } from './SendBoundary';
import { useUploadScope } from './UploadBoundary';
import { noteUnansweredSend } from './unansweredSends';
import { useFormVisit } from './useFormVisit';

/** What became of a press. Nothing at all when nothing was sent, or when the user has signed out meanwhile. */
export type SendOutcome = 'done' | 'refused' | 'unanswered' | undefined;

export interface SendOptions<Body, Data, Read, Args extends unknown[]> {
  /**
   * Makes the body of what the button was pressed with, mostly from the form. Nothing when there is nothing to send, of
   * which the user knows by then. Without it the button gives the body.
   */
  prepare?: (...args: Args) => Promise<Body | null | undefined> | Body | null | undefined;
  /**
   * For an action on a stored record, such as a list's row: tells its calls apart, so that those for other records go
   * their own way. Without it the call sends what the screen's form holds.
   */
  record?: KeyOf<NoInfer<Args>>;
  /** Look-ups without whose answer nothing can be sent. */
  needs?: readonly Awaiting[];
  /** Reads again what the screen shows: after a success, and to find out what became of a call whose answer was lost. */
  reread?: (body: NoInfer<Body>) => Promise<Answer<Read>>;
  /**
   * Looks for what was sent, where `reread` would not show it or a success needs no reading: after a lost answer, and
   * first of all at the press that follows one. It resolves to what has just arrived, never to an older answer.
   */
  find?: (body: NoInfer<Body>) => Promise<Answer<Read>>;
  /** Has a list elsewhere read again, after a success and after a lost answer. Nothing waits for it. */
  refresh?: (body: NoInfer<Body>) => unknown;
  /** For a refusal that may come from a state which has changed meanwhile: it is followed by that reading too. */
  rereadRefused?: boolean;
  /**
   * Whether that reading shows the call's effect; undefined when it cannot tell. After a lost answer the user is then told,
   * and led on.
   */
  isDone?: (read: Read | null, body: NoInfer<Body>) => boolean | undefined;
  /**
   * For a save that a later one replaces: what has been corrected since a lost answer is then sent too, though the earlier
   * call has arrived. Where a sender does not only save, it tells whether the earlier call did.
   */
  canAmend?: boolean | ((earlier: NoInfer<Body>) => boolean);
  /**
   * The word on a success: a text, or a way of telling. By default it is the server's own. With the empty text what
   * follows says enough, so he is told only after a lost answer, and when he has left the screen and sees nothing follow.
   */
  tell?: string | ((message: string | undefined) => unknown);
  /** What a success means to the app, also when the user has left the sending screen. `onDone` follows it. */
  onArrived?: (body: NoInfer<Body>) => unknown;
  /** What follows a success, in view of the sending screen only. After a lost answer there is no `data`. */
  onDone?: (data: Data | null | undefined, body: NoInfer<Body>) => unknown;
  /** What follows a refusal, or a lost call that has not been found done. The request layer has said what was wrong. */
  onFailed?: (answer: Answer<Data>, body: NoInfer<Body>) => unknown;
  /** What the user has entered, where the body also says when and where he pressed. */
  entriesOf?: (body: NoInfer<Body>) => unknown;
}

/** Stands in for the server's word on a call whose answer was lost. */
export const ARRIVED = '操作成功';
const ARRIVED_BEFORE = '上次提交已成功，此后的修改未提交';
/** Asked before a press that may do a thing twice. */
export const UNKNOWN = '上次提交的结果未知，可能已成功，仍然提交？';

/**
 * The one way to send a change: `const [renew, renewing] = useSend(renewPermit, { reread: permit.reread, onDone: leave })`.
 *
 * `send` is an endpoint, or a function made outside the component: by it a screen that is opened again knows the call that
 * its former visit still has on its way, and joins it.
 *
 * It sends once for each press, and not while an upload or a needed look-up is unfinished. A form takes no entries until
 * the answer is there. When that is lost the server may have acted all the same, so the app finds out what it holds.
 */
export function useSend<Body, Data, Read = unknown, Args extends unknown[] = [body: Body]>(
  send: (body: Body) => Promise<Answer<Data>>,
  options: SendOptions<Body, Data, Read, Args> = {},
) {
  const {
    prepare,
    record,
    needs = [],
    reread,
    find = reread,
    refresh,
    isDone,
    tell,
    onArrived,
    onDone,
    onFailed,
  } = options;
  const { rereadRefused = false, canAmend = false, entriesOf = (body) => body } = options;
  const screen = use(NavigationContext);
  const uploads = useUploadScope();
  const markSend = useSendMark();
  const visit = useFormVisit();
  const keyOf = record ?? anyCall;
  /** What was sent without an answer, until the server has said what became of it. */
  const unanswered = useRef<{ key: unknown; body: Body }[]>([]);

  function announce(message: string | undefined) {
    if (typeof tell === 'function') tell(message);
    else if (tell ?? message) toast.success(tell ?? message ?? '');
  }

  const announceArrival = () => (tell === '' ? toast.success(ARRIVED) : announce(ARRIVED));

  function leadOn(data: Data | null | undefined, body: Body) {
    onArrived?.(body);
    // He has gone on meanwhile, to something that was read before the change. A page that opened unasked is not that.
    if (screen && !screen.isFocused()) {
      noteUnansweredSend();
      refreshShown();
    }
    if (!onDone) return;
    // A form that was sent must not stay open for a second time. Of a row's action he may know nothing any more.
    if (!record) whenInView(screen, () => onDone(data, body));
    else if (isInView(screen)) onDone(data, body);
  }

  /** Whether the server holds the call's effect; undefined while it does not say. */
  async function findOut(body: Body) {
    const answer = await find?.(body);
    if (!isAnswered(answer)) return undefined;
    return isSuccess(answer) && isDone ? isDone(answer.data ?? null, body) : false;
  }

  async function settle(answer: Answer<Data>, key: unknown, body: Body): Promise<SendOutcome> {
    if (isSuccess(answer)) {
      if (tell === '' && !isInView(screen)) announceArrival();
      else announce(answer.message);
      leadOn(answer.data, body);
      refresh?.(body);
      await reread?.(body);
      return 'done';
    }
    if (isAnswered(answer)) {
      if (rereadRefused) await find?.(body);
      await onFailed?.(answer, body);
      return 'refused';
    }
    noteUnansweredSend();
    refresh?.(body);
    if (await findOut(body)) {
      announceArrival();
      leadOn(undefined, body);
      return 'done';
    }
    if (find) unanswered.current.push({ key, body });
    await onFailed?.(answer, body);
    return 'unanswered';
  }

  /** Looks whether an earlier call has arrived after all. Gives what became of the press if that settles it. */
  async function lookFirst(key: unknown, body: Body): Promise<SendOutcome> {
    const earlier = unanswered.current.find((other) => isSameData(other.key, key));
    if (!earlier) return undefined;
    const hasArrived = await findOut(earlier.body);
    if (hasArrived === undefined && isDone && !(await askToConfirm(UNKNOWN))) return 'unanswered';
    unanswered.current = unanswered.current.filter((other) => other !== earlier);
    const isCorrected = !isSameData(entriesOf(earlier.body), entriesOf(body));
    const isAmendable = typeof canAmend === 'function' ? canAmend(earlier.body) : canAmend;
    if (!hasArrived || (isCorrected && isAmendable)) return undefined;
    if (isCorrected) showAlert(ARRIVED_BEFORE);
    else announceArrival();
    leadOn(undefined, earlier.body);
    refresh?.(earlier.body);
    return 'done';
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
    const session = currentSession();
    const hasLeft = () => session !== currentSession();
    const end = record ? undefined : markSend();
    if (!record) Keyboard.dismiss();
    try {
      const prepared = await bodyOf(args);
      if (!prepared) return undefined;
      const { body } = prepared;
      const key = keyOf(...args);
      const known = await lookFirst(key, body);
      // The sign-in can end during any of these waits. The next user neither sends this nor hears of it.
      if (known || hasLeft()) return known;
      const answer = await sharedFlight(send)(body);
      return hasLeft() ? undefined : await settle(answer, key, body);
    } finally {
      end?.();
    }
  }

  return useSingleFlight(record ? run : (...args: Args) => visit.during(run(...args)), keyOf);
}
