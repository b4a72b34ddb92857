import * as Speech from 'expo-speech';

export interface SpeechEngine {
  /** `pace` 1 is normal. Utterances queue up. */
  speak(text: string, pace: number, report: (type: 'start' | 'finish' | 'cancel') => void): void;
  stop(): Promise<void>;
}

export const speechEngine: SpeechEngine = {
  speak: (text, pace, report) =>
    Speech.speak(text, {
      // Android's side takes the whole text for a language code, and would not know "zh-CN".
      language: 'zh',
      rate: pace,
      onStart: () => report('start'),
      onDone: () => report('finish'),
      onStopped: () => report('cancel'),
      onError: () => report('cancel'),
    }),
  stop: () => Speech.stop(),
};
