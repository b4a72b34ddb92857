/*
 * Checks when the navigation voice is held back and given back around the queue's notices. `setUp`
 * puts an emitter and fake timers under a real queue, so each test plays the engine itself: it
 * speaks, reports an utterance event and moves the clock.
 */
import { createEmitter } from '@/platform/emitter';
import { speech, type UtteranceEvent } from '@/platform/speech';
import { QelAmapNavi } from '../bridges/navi';
import { SpeechQueue } from './SpeechQueue';

jest.mock('../bridges/navi', () => ({ QelAmapNavi: { stopSpeak: jest.fn(), startSpeak: jest.fn() } }));

function setUp() {
  jest.useFakeTimers();
  const engine = createEmitter<UtteranceEvent>();
  jest.spyOn(speech, 'onUtterance').mockImplementation(engine.listen);
  jest.spyOn(speech, 'speak').mockResolvedValue();
  jest.spyOn(speech, 'stop').mockResolvedValue();
  const queue = new SpeechQueue();
  queue.listen();
  return { queue, report: (type: UtteranceEvent['type'], utteranceId = '') => engine.emit({ type, utteranceId }) };
}

test('a new text cuts off the last, and the navigation voice returns 150 ms after the new one', () => {
  const { queue, report } = setUp();
  const onDone = jest.fn();
  const first = queue.speak('延误', { onDone });
  const second = queue.speak('取证');
  // Speaking the second text has already ended the first entry with `cancel`, so this late report
  // must neither call `onDone` again nor end the second entry.
  report('cancel', first);
  jest.advanceTimersByTime(1000);
  expect(onDone.mock.calls).toEqual([['cancel']]);
  expect(QelAmapNavi.stopSpeak).toHaveBeenCalledTimes(1);

  report('finish', second);
  jest.advanceTimersByTime(149);
  expect(QelAmapNavi.startSpeak).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  expect(QelAmapNavi.startSpeak).toHaveBeenCalledTimes(1);
});

test('an engine that never reports the end cannot hold the navigation voice off', () => {
  const onDone = jest.fn();
  setUp().queue.speak('字'.repeat(30), { onDone });
  // Thirty characters give 30 × 700 + 2000 = 23,000 ms for the watchdog, and the voice returns 150
  // ms later, at 23,150.
  jest.advanceTimersByTime(22_999);
  expect(onDone).not.toHaveBeenCalled();
  jest.advanceTimersByTime(151);
  expect(onDone).toHaveBeenCalledWith('timeout');
  expect(QelAmapNavi.startSpeak).toHaveBeenCalled();
});

test('a muted navigation voice is neither stopped nor restarted', () => {
  const { queue, report } = setUp();
  queue.pausesNaviVoice = false;
  report('finish', queue.speak('取证'));
  // Would also fire a restart that was merely delayed.
  jest.runAllTimers();
  expect(QelAmapNavi.stopSpeak).not.toHaveBeenCalled();
  expect(QelAmapNavi.startSpeak).not.toHaveBeenCalled();
});
