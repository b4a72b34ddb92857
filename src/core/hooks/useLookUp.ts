import { useEffect, useState } from 'react';
import { alert } from '@/platform/alert';
import { toast } from '@/platform/toast';
import { isStartedQuietly } from '../async/quietly';
import { type Answer, dataOf, isAnswered, isSuccess } from '../http/envelope';
import { isSameData } from '../isSameData';
import { useOnShownAgain } from '../navigation/shownAgain';
import { Freshness } from '../send/unansweredSends';
import { useFormVisit } from '../send/useFormVisit';
import { useEvent } from './useEvent';

/** A refusal and an empty answer are "answered" too, and so is a look-up that has nothing to ask. */
export type LookUpStatus = 'pending' | 'lost' | 'answered';

/** Where one question to the server stands. */
export interface LookUp<Data = unknown> {
  status: LookUpStatus;
  /** What the server said to this very question; undefined until it has. */
  answer: Answer<Data>;
  data: Data | null;
  /** Asks again, and gives the best answer then held. */
  reload(): Promise<Answer<Data>>;
  /** Asks again, and gives what has arrived, for a sender that must know what the server now holds. */
  reread(): Promise<Answer<Data>>;
  /** A send that got no answer may have changed what the server says. */
  isOutdated(): boolean;
  /** Asks again if so. What is held stays in view, also when that fails. */
  refresh(): void;
}

interface Entry<Data> {
  status: LookUpStatus;
  answer?: Answer<Data>;
  freshness: Freshness;
}

const nothing = async () => undefined;
const NOTHING_ASKED = {
  status: 'answered',
  answer: undefined,
  data: null,
  reload: nothing,
  reread: nothing,
  isOutdated: () => false,
  refresh() {},
} as const;

/**
 * Files each answer under its question, for as long as the caller is mounted. A changed question therefore has no
 * answer until its own arrives, and a good answer outlasts a later failure of the same question.
 * The function given back only reads: a question is "pending" until its `reload` has been called and has ended.
 */
export function useLookUps<Question, Data>(endpoint: (question: Question) => Promise<Answer<Data>>) {
  // The map is for askers that overlap between two renders; its copy draws the caller again.
  const [entries] = useState(() => new Map<string, Entry<Data>>());
  const [drawn, draw] = useState(entries);

  const ask = useEvent(async (question: Question) => {
    const key = JSON.stringify(question);
    const file = (entry: Entry<Data>) => draw(new Map(entries.set(key, entry)));
    const { status, freshness = new Freshness() } = entries.get(key) ?? {};
    const endReading = freshness.begin();
    if (status === 'lost' && !isStartedQuietly()) file({ status: 'pending', freshness });

    const arrived = await endpoint(question);
    endReading();
    const held = entries.get(key)?.answer;
    const counts = isSuccess(arrived) || (isAnswered(arrived) && !isSuccess(held));
    // What has not changed keeps its identity, so that no effect takes it for news.
    const answer = counts && !isSameData(arrived, held) ? arrived : held;
    file({ status: answer ? 'answered' : 'lost', answer, freshness });
    return { arrived, answer };
  });

  return (question: Question): LookUp<Data> => {
    const key = JSON.stringify(question);
    const { status = 'pending', answer } = drawn.get(key) ?? {};
    return {
      status,
      answer,
      data: dataOf(answer),
      reload: async () => (await ask(question)).answer,
      reread: async () => (await ask(question)).arrived,
      isOutdated: () => entries.get(key)?.freshness.isOutdated() ?? false,
      refresh: () => entries.get(key)?.freshness.refresh(() => ask(question)),
    };
  };
}

interface Options {
  /**
   * A second reading would replace what the user has entered since the first. That one waits for what a former visit still
   * sends.
   */
  fillsForm?: boolean;
}

/**
 * Asks whenever the question changes, and again when the user comes back after a send that got no answer. With
 * `undefined` there is nothing to ask. See `useLookUps`.
 */
export function useLookUp<Question, Data>(
  endpoint: (question: Question) => Promise<Answer<Data>>,
  question: NoInfer<Question> | undefined,
  { fillsForm = false }: Options = {},
): LookUp<Data> {
  const lookUpOf = useLookUps(endpoint);
  const lookUp = question === undefined ? NOTHING_ASKED : lookUpOf(question);
  const ask = useEvent(lookUp.reload);
  const { formerSends } = useFormVisit();
  const begin = useEvent(async () => {
    if (fillsForm && question !== undefined) await formerSends();
    return ask();
  });
  const key = JSON.stringify(question);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the key stands for the question
  useEffect(() => void begin(), [key, begin]);
  useOnShownAgain(() => {
    if (!fillsForm) lookUp.refresh();
  });
  return lookUp;
}

/**
 * The record that a form was handed by the screen before. While a former visit's change of it is on its way that one is
 * out of date: it is then read again, once the change has ended.
 */
export function useHandedRecord<Question, Data>(
  handed: Data,
  endpoint: (question: Question) => Promise<Answer<Data>>,
  question: NoInfer<Question>,
) {
  const { isReopened } = useFormVisit();
  const reading = useLookUp(endpoint, isReopened ? question : undefined, { fillsForm: true });
  return { record: reading.data ?? handed, reading };
}

/** What `LoadAgain` and the guards need of a look-up, however it is made. */
export type Awaiting = Pick<LookUp, 'status'> & { reload(): unknown };

/** For a load that its model keeps, and of which it notes only whether it was lost. */
export const lostIf = (lost: boolean, reload: () => unknown): Awaiting => ({
  status: lost ? 'lost' : 'answered',
  reload,
});

export const isPending = ({ status }: Awaiting) => status === 'pending';
export const isLost = ({ status }: Awaiting) => status === 'lost';

/** What a model still holds from an earlier screen serves meanwhile, so its look-up is neither awaited nor missed. */
export const unlessHeld = (lookUp: Awaiting, isHeld: boolean): Awaiting =>
  isHeld ? { ...lookUp, status: 'answered' } : lookUp;

/** For a form that is nothing without its record: a refusal is no answer either. */
export const lostWithout = (record: unknown, lookUp: Awaiting): Awaiting =>
  record || isPending(lookUp) ? lookUp : { ...lookUp, status: 'lost' };

export function reloadLost(lookUps: readonly Awaiting[]) {
  for (const lookUp of lookUps.filter(isLost)) lookUp.reload();
}

/** A sender's guard: true when all are answered. Otherwise it tells the user, and asks again for what was lost. */
export function requireAnswers(...lookUps: Awaiting[]) {
  if (lookUps.some(isLost)) toast.warning('数据加载失败，正在重新加载，请稍后再试');
  else if (lookUps.some(isPending)) toast.warning('数据加载中，请稍后再试');
  else return true;
  reloadLost(lookUps);
  return false;
}

/**
 * The guard for look-ups that a send can do without: it waits for them, but of a lost one it only warns, since a call
 * that always fails must not bar the work. True when the send may go on.
 */
export async function preferAnswers(lookUps: readonly Awaiting[], warning: { title: string; message: string }) {
  if (!requireAnswers(...lookUps.filter(isPending))) return false;
  if (!lookUps.some(isLost)) return true;
  return new Promise<boolean>((resolve) => {
    function loadAgain() {
      reloadLost(lookUps);
      resolve(false);
    }
    const buttons = [
      { text: '仍然提交', onPress: () => resolve(true) },
      { text: '重新加载', onPress: loadAgain },
    ];
    alert({ ...warning, buttons, onDismiss: () => resolve(false) });
  });
}
