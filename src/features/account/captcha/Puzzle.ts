/*
 * Runs a slider captcha as a small state machine outside React. A load fetches an id, then the
 * number of slides, then the pictures; a release sends the slider's position for a verdict, which
 * leads to a pass, another try on the same picture or a new load. Changes go through one
 * observable state, and one timer carries the delayed steps. Loads and checks share one
 * `createLatest`, so a newer one makes the answer of an older one void.
 */
import { createLatest } from '@/core/async/latestOnly';
import { dataOf, isSuccess } from '@/core/http/envelope';
import { createObservable } from '@/platform/observable';
import type { captchaService, PuzzlePictures } from './api';

export interface PuzzleState {
  id: string;
  /** Slides still allowed on this picture. */
  count: number;
  /**
   * True from the start, so a release before the first load has ended is not sent.
   */
  refreshing: boolean;
  verification: boolean;
  /** Covers the slider, after a pass too. */
  errMessage: string | null;
  /** The slider's position, from 0 to 1. */
  value: number;
  pictures: PuzzlePictures | null;
}

const DEBOUNCE_MS = 300;
const MESSAGE_MS = 1000;

/** One slider captcha: loading a puzzle, having slides judged, and starting over. */
export class Puzzle {
  readonly state = createObservable<PuzzleState>({
    id: '',
    count: 0,
    refreshing: true,
    verification: false,
    errMessage: null,
    value: 0,
    pictures: null,
  });

  /**
   * Shared by `load`, `release` and `stop`: each call takes the right to write from whatever began
   * before it.
   */
  private readonly begin = createLatest();
  private timer?: ReturnType<typeof setTimeout>;

  constructor(
    private readonly service: ReturnType<typeof captchaService>,
    private readonly onVerification: (passed: boolean, state: PuzzleState) => void,
  ) {}

  /** Calls that come together cause one load. */
  readonly getImageSrc = () => this.later(DEBOUNCE_MS, () => this.load());

  /**
   * An arrow field, like `getImageSrc` and `release`, because they are handed over bare as event
   * handlers.
   */
  readonly drag = (value: number) => this.set({ value });

  readonly release = async (value: number) => {
    const { id, count, refreshing } = this.state.get();
    if (!id || refreshing) return this.set({ value: 0 });

    const isCurrent = this.begin();
    const answer = await this.service.check(id, value).catch(() => undefined);
    // A reload or `stop` came during the check, so the verdict belongs to a puzzle no longer in
    // play.
    if (!isCurrent()) return;

    if (!isSuccess(answer)) {
      this.set({ errMessage: answer?.message || '验证失败!' });
      this.later(MESSAGE_MS, this.getImageSrc);
    } else if (answer.data?.status) {
      this.set({ verification: true, errMessage: '验证成功！' });
      this.onVerification(true, this.state.get());
    } else if (answer.data) {
      // With 2 slides left, a refusal leaves 1 and the slider returns after the message; the next
      // leaves 0 and loads a new puzzle.
      this.set({ count: count - 1, errMessage: '验证失败!' });
      this.later(MESSAGE_MS, count - 1 < 1 ? this.getImageSrc : () => this.reset());
    }
  };

  /**
   * Drops the pending step and makes answers under way void. A later `getImageSrc` starts the
   * puzzle up again.
   */
  stop() {
    clearTimeout(this.timer);
    this.begin();
  }

  private async load() {
    const isCurrent = this.begin();
    // Comes before the fetch, so that a passed id is withdrawn at once and not only when the new
    // puzzle arrives.
    this.reset();
    this.set({ refreshing: true, pictures: null });
    const outcome = await this.fetchPuzzle().catch(() => ({ errMessage: '滑动验证加载失败!' }));
    // An overtaken load leaves `refreshing` alone too, since the newer one is still busy.
    if (isCurrent()) this.set({ ...outcome, refreshing: false });
  }

  private async fetchPuzzle(): Promise<Partial<PuzzleState>> {
    const id = dataOf(await this.service.newPuzzle())?.uid;
    if (!id) return { errMessage: '获取 cuid 失败!' };
    // A missing number, or 0, keeps the count already in the state.
    const count = dataOf(await this.service.openPuzzle(id))?.number || this.state.get().count;
    const pictures = await this.service.pictures(id);
    return { id, count, pictures, errMessage: pictures ? null : '获取验证码图片地址失败!' };
  }

  private reset() {
    this.set({ errMessage: null, value: 0, verification: false });
    this.onVerification(false, this.state.get());
  }

  /**
   * A new step replaces the waiting one: a reload asked for while a message shows cancels that
   * message's own follow-up.
   */
  private later(delay: number, step: () => unknown) {
    clearTimeout(this.timer);
    this.timer = setTimeout(step, delay);
  }

  /**
   * Sets a fresh object each time; React compares snapshots by identity and would miss a change
   * made in place.
   */
  private set(patch: Partial<PuzzleState>) {
    this.state.set({ ...this.state.get(), ...patch });
  }
}
