import { recordHistory } from './phone';
import type { SpeechEngine } from './speechEngine';

const MS_PER_CHARACTER = 200;

/** Ends the utterances that are being mimed. */
const cancellers = new Set<() => void>();

/** Without a voice (headless browsers have none) an utterance still takes its time and reports its events. */
const mime: SpeechEngine['speak'] = (text, pace, report) => {
  const end = (type: 'finish' | 'cancel') => {
    clearTimeout(timer);
    cancellers.delete(cancel);
    report(type);
  };
  const cancel = () => end('cancel');
  const timer = setTimeout(() => end('finish'), (text.length * MS_PER_CHARACTER) / pace);
  cancellers.add(cancel);
  report('start');
};

// Browsers load their voices on the first request for them.
window.speechSynthesis?.getVoices();

export const speechEngine: SpeechEngine = {
  speak(text, pace, report) {
    recordHistory('spoken', text);
    if (!window.speechSynthesis?.getVoices().length) return mime(text, pace, report);
    const utterance = new SpeechSynthesisUtterance(text);
    utterance.lang = 'zh-CN';
    utterance.rate = pace;
    utterance.onstart = () => report('start');
    utterance.onend = () => report('finish');
    utterance.onerror = () => report('cancel');
    window.speechSynthesis.speak(utterance);
  },
  async stop() {
    for (const cancel of [...cancellers]) cancel();
    window.speechSynthesis?.cancel();
  },
};
