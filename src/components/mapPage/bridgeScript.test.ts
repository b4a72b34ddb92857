/*
 * Runs the bridge script texts in a bare Node context and checks what they post to the app and
 * hand to `drawMap`. `openPage` builds the fake page and returns the collected posts with a way to
 * fire events.
 */
import { runInNewContext } from 'node:vm';
import { generateIOSScript, getPlatformScript } from './bridgeScript';

/**
 * One `addEventListener` serves both window and document and drops the event's name, so `fire`
 * reaches each listener whatever it listens for. `setTimeout` is a mock that never runs its
 * callback, which leaves delayed reports out.
 */
function openPage(script: string) {
  const posted: unknown[] = [];
  const listeners: ((event: { data: string }) => void)[] = [];
  const addEventListener = (_: string, listener: (typeof listeners)[number]) => listeners.push(listener);
  const postMessage = (text: string) => posted.push(JSON.parse(text));
  const window = { ReactNativeWebView: { postMessage }, drawMap: jest.fn(), addEventListener };
  const page = { window, document: { addEventListener, getElementById: () => null }, setTimeout: jest.fn() };
  // The script runs twice in one context: without its guard each listener would be added twice and
  // messages would arrive doubled.
  runInNewContext(script + script, page);
  const fire = (data: string) => {
    for (const listener of listeners) listener({ data });
  };
  return { posted, fire, drawMap: window.drawMap };
}

test('the bridge delivers each message once, and logs only errors until debugging is switched on', () => {
  const { posted, fire, drawMap } = openPage(getPlatformScript(false));
  // 'broken' fails to parse and posts an error. The second message is logged before its flag takes
  // effect, so only the third posts a debug line.
  for (const data of ['broken', '{"debugEnabled":true}', '{"zoom":3}']) fire(data);
  expect(drawMap.mock.calls).toEqual([[{ debugEnabled: true }], [{ zoom: 3 }]]);
  expect(posted).toEqual([
    { type: 'log', data: { message: expect.stringContaining('处理消息出错: '), level: 'error' } },
    { type: 'log', data: { message: expect.any(String), level: 'debug' } },
  ]);
});

test('the iOS variant reports readiness itself', () => {
  const { posted, fire } = openPage(generateIOSScript(false));
  fire('load');
  expect(posted).toEqual([{ type: 'DOMContentLoaded', data: 'LOAD_SUCCESS' }]);
});
