import { createEmitter } from './emitter';
import { speechEngine } from './speechEngine';

export interface UtteranceEvent {
  type: 'start' | 'finish' | 'cancel';
  utteranceId: string;
}

const events = createEmitter<UtteranceEvent>();
let rate = 0.5;

/** Text to speech. Listeners hear of every utterance, whoever asked for it; one that fails counts as cancelled. */
export const speech = {
  async speak(text: string, utteranceId: string): Promise<void> {
    speechEngine.speak(text, rate * 2, (type) => events.emit({ type, utteranceId }));
  },
  stop: (): Promise<void> => speechEngine.stop(),
  /** From 0 to 1; 0.5 is the voice's normal pace. */
  setDefaultRate(next: number): void {
    rate = next;
  },
  onUtterance: events.listen,
};
