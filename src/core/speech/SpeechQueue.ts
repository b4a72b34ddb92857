import type { Subscription } from '@/platform/emitter';
import { speech } from '@/platform/speech';
import { QelAmapNavi } from '../bridges/navi';

export type SpeechEnd = 'finish' | 'cancel' | 'timeout';

export interface SpeakOptions {
  /** Waits its turn instead of cutting off what is being said. */
  queue?: boolean;
  onDone?: (reason: SpeechEnd) => void;
}

interface Entry extends Pick<SpeakOptions, 'onDone'> {
  id: string;
  watchdog: ReturnType<typeof setTimeout>;
}

const RESUME_DELAY_MS = 150;
const ignore = () => {};

/** How long to wait for an engine that never reports the end. */
const watchdogDelay = (text: string) => Math.min(60_000, Math.max(10_000, text.length * 700)) + 2000;

/** Speaks the app's own notices, holding the navigation's voice back meanwhile. */
export class SpeechQueue {
  /** False leaves a voice alone that the driver has muted. */
  pausesNaviVoice = true;

  private entries: Entry[] = [];
  private readonly cutOff = new Set<string>();
  private naviPaused = false;
  private resumeTimer?: ReturnType<typeof setTimeout>;

  /** Follows every utterance of the engine, the queue's own or not, until the subscription is removed. */
  listen(): Subscription {
    speech.setDefaultRate(0.5);
    const utterances = speech.onUtterance(({ type, utteranceId }) => {
      if (type === 'start') this.pauseNaviSpeech();
      // The end of a text that was cut off is reported late, and must not end the one that replaced it.
      else if (!this.cutOff.delete(utteranceId)) this.finishUtterance(type, utteranceId);
    });
    return {
      remove: () => {
        utterances.remove();
        this.cancelAllSpeech();
        this.resumeNaviSpeechSoon();
      },
    };
  }

  /** Gives the utterance's id, or nothing for an empty text. */
  speak(text: string, { queue = false, onDone }: SpeakOptions = {}): string | undefined {
    if (!text) return undefined;
    if (!queue) {
      this.cancelAllSpeech();
      speech.stop().catch(ignore);
    }
    this.pauseNaviSpeech();
    const id = `${Date.now()}-${Math.random()}`;
    const watchdog = setTimeout(() => this.finishUtterance('timeout', id), watchdogDelay(text));
    this.entries.push({ id, onDone, watchdog });
    speech.speak(text, id).catch(() => this.finishUtterance('cancel', id));
    return id;
  }

  pauseNaviSpeech() {
    clearTimeout(this.resumeTimer);
    if (this.naviPaused || !this.pausesNaviVoice) return;
    QelAmapNavi.stopSpeak();
    this.naviPaused = true;
  }

  private resumeNaviSpeechSoon() {
    if (!this.naviPaused || this.entries.length > 0) return;
    clearTimeout(this.resumeTimer);
    this.resumeTimer = setTimeout(() => {
      QelAmapNavi.startSpeak();
      this.naviPaused = false;
    }, RESUME_DELAY_MS);
  }

  /** An id that is not queued ends the oldest entry. */
  private finishUtterance(reason: SpeechEnd, id: string) {
    const entry = this.entries.find((queued) => queued.id === id) ?? this.entries[0];
    this.entries = this.entries.filter((queued) => queued !== entry);
    if (entry) release(entry, reason);
    this.resumeNaviSpeechSoon();
  }

  private cancelAllSpeech() {
    for (const entry of this.entries.splice(0)) {
      this.cutOff.add(entry.id);
      release(entry, 'cancel');
    }
  }
}

function release({ watchdog, onDone }: Entry, reason: SpeechEnd) {
  clearTimeout(watchdog);
  try {
    onDone?.(reason);
  } catch (error) {
    console.warn('A speech listener failed:', error);
  }
}
