/*
 * Renders each sampled route with the native components against a back end in the same process, on
 * a fake clock. A route is opened once under each condition in FAILURES, then once undisturbed,
 * when background reading and the sample's presses are tried too. The helpers walk the drawn tree
 * recursively to find faults or to compare looks, and settle lets calls finish between steps. All
 * openings in a test share one back end, so a fault must end before the next begins.
 */
import { CommonActions } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { currentRoute, navigationRef, reset } from '@/core/navigation/root';
import { refreshShown } from '@/core/navigation/shownAgain';
import { noteUnansweredSend } from '@/core/send/unansweredSends';
import { endSession } from '@/core/store/session';
import { storage } from '@/platform/storage';
import { CALL_LIMIT_MS } from '@/platform/timeLimit';
import { App } from '@/shell/App';
import { modalStack, stackPageData } from '@/shell/routes';
import { Backend } from '../devserver/framework/Backend';
import { connect } from './support/connect';
import { CONNECTION_LOST, FAILURES, NEVER_ANSWERED } from './support/failures';
import { floorUnder, loadSamples } from './support/samples';
import { signedInStorage } from './support/signedInStorage';
import { TEST_START } from './support/testStart';

jest.mock('@/platform/permissions', () => ({
  ...jest.requireActual('@/platform/permissions'),
  // Grants whatever is asked for, since no system dialog can be answered here.
  requestPermissions: async (kinds: string[]) => kinds,
}));

jest.mock('@/platform/splash');
// The app logs each call, and warns of those that fail.
jest.spyOn(console, 'log').mockImplementation();
jest.spyOn(console, 'warn').mockImplementation();

/** Outlasts an opening mask and a new button's freeze. */
const OPENING_MS = 2100;

/** Outlasts the toasts of an opening. */
const LAST_TOAST_MS = 5000;

/** They outlast a sign-in, so another route may have loaded them. */
const ENUMS = '/selectEnumsByCode';

/**
 * A string is included because the children of a node may be bare text.
 */
type Drawn = ReturnType<typeof screen.toJSON> | string;

/** Texts and numbers outside `<Text>`: a browser shows them, Android crashes. */
function strayTexts(node: Drawn): string[] {
  if (typeof node === 'string') return [node];
  if (Array.isArray(node)) return node.flatMap(strayTexts);
  // Stops at a type containing Text, which takes in TextInput, so only strings outside such nodes
  // are reached.
  return node && !node.type.includes('Text') ? (node.children ?? []).flatMap(strayTexts) : [];
}

/** How many scrolling holders of a text field take the first press on what they hold only to close the keyboard. */
function numbHolders(node: Drawn): number {
  if (!node || typeof node === 'string') return 0;
  const nodes = Array.isArray(node) ? node : (node.children ?? []);
  const within = nodes.reduce((sum, child) => sum + numbHolders(child), 0);
  if (Array.isArray(node) || node.type !== 'RCTScrollView') return within;
  // Nested holders count one by one, because each may swallow a press of its own.
  return within + Number(!node.props.keyboardShouldPersistTaps && holdsField(node));
}

const holdsField = (node: Drawn): boolean =>
  typeof node === 'object' &&
  node !== null &&
  !Array.isArray(node) &&
  (node.type === 'TextInput' || (node.children ?? []).some(holdsField));

/** Also the frame around one, which comes and goes with it. */
function isCamera({ type, children }: Exclude<Drawn, string | null | unknown[]>): boolean {
  // Follows single children only: a view that holds a camera and a button is no mere frame and
  // stays in the comparison.
  const [only, ...others] = children ?? [];
  return type === 'CameraView' || (typeof only === 'object' && others.length === 0 && isCamera(only));
}

/** What shows, but for figures that run, and for cameras, which never start here. */
function looksOf(node: Drawn): string[] {
  // Each run of digits becomes one 0, so 10s and 9s look alike.
  if (typeof node === 'string') return [node.replace(/\d+/g, '0')];
  if (Array.isArray(node)) return node.flatMap(looksOf);
  return node && !isCamera(node) ? [node.type, ...(node.children ?? []).flatMap(looksOf)] : [];
}

/** What the app reads again by itself is not to be noticed, whether it arrives or not. */
async function expectUnnoticedReading(backend: Backend) {
  await act(() => jest.advanceTimersByTimeAsync(LAST_TOAST_MS));
  await settle(backend);
  const looks = looksOf(screen.toJSON());
  for (const condition of ['calls are refused', 'the connection is lost']) {
    const end = FAILURES[condition]?.(backend.faults);
    // Both calls make the app read again by itself while the fault is in force.
    act(() => {
      noteUnansweredSend();
      refreshShown();
    });
    // Looks twice: after 100 ms, when a loading sign would show, and once the calls have ended.
    for (const pass of [() => jest.advanceTimersByTimeAsync(100), () => settle(backend)]) {
      await act(async () => void (await pass()));
      expect(looksOf(screen.toJSON())).toEqual(looks);
    }
    end?.();
  }
}

/**
 * Ends after two rounds in a row without a new request, or after 20 rounds, which is 7 seconds of
 * fake time. If only the first two rounds send something, it stops after the fourth.
 */
async function settle(backend: Backend) {
  for (let quietRounds = 0, round = 0; quietRounds < 2 && round < 20; round += 1) {
    const sent = backend.requests.length;
    await act(() => jest.advanceTimersByTimeAsync(350));
    quietRounds = backend.requests.length === sent ? quietRounds + 1 : 0;
  }
}

const samples = loadSamples();

// With FEATURES set, the samples may cover only some routes, so completeness is checked without
// it. Comparing sorted lists reveals doubles as well as gaps.
if (!process.env.FEATURES) {
  test('every route has exactly one sample', () => {
    const registered = [...stackPageData, ...modalStack].map(({ name }) => name);
    expect(samples.map(({ route }) => route).sort()).toEqual(registered.sort());
  });
}

for (const { feature, route, becomes, needsNoAnswer, role, presses, path } of samples) {
  test(`${feature} ${route} renders on Android`, async () => {
    // These two stay real so that promises and Node's own callbacks go on while the clock stands
    // still.
    jest.useFakeTimers({ now: new Date(TEST_START), doNotFake: ['nextTick', 'queueMicrotask'] });
    const backend = new Backend();
    const steps = path(backend);
    connect(backend);
    // The session lives in a module and would outlast the previous test.
    endSession();
    const stored = role ? signedInStorage(backend, role) : { token: '' };
    // Must be stored before the app is rendered, which looks for a session as it starts.
    for (const [key, value] of Object.entries(stored)) await storage.set(key, value);

    render(<App />);
    await settle(backend);

    async function arrive(justBefore?: () => void) {
      // Going back to the floor first makes the route open anew for each condition.
      act(() => reset({ routes: [{ name: floorUnder(steps) }] }));
      await settle(backend);
      for (const step of steps) {
        // The fault begins just before the route itself, so the pages on the way to it load
        // normally.
        if (step.route === route) justBefore?.();
        act(() => navigationRef.dispatch(CommonActions.navigate(step.route, step.params)));
        await settle(backend);
      }
    }

    for (const [condition, begin] of Object.entries(FAILURES)) {
      let end = () => {};
      let before = 0;
      await arrive(() => {
        end = begin(backend.faults);
        before = backend.requests.length;
      });
      // Only calls made since the fault began count, and the shared enums do not, so a page that
      // asks for nothing need not offer a reload.
      const needsAnswer = !needsNoAnswer && backend.requests.slice(before).some(({ path }) => !path.endsWith(ENUMS));
      if (condition === NEVER_ANSWERED && needsAnswer) expect(screen.queryAllByText('暂无数据...')).toEqual([]);
      // Until here the calls were hanging; this takes them past their time limit, so the page is
      // next checked as it looks after giving up.
      if (condition === NEVER_ANSWERED) await act(async () => void jest.advanceTimersByTime(CALL_LIMIT_MS));
      // The condition is part of the compared value so that a failure names it.
      expect({ condition, stray: strayTexts(screen.toJSON()) }).toEqual({ condition, stray: [] });
      if (condition === CONNECTION_LOST && needsAnswer) {
        expect(screen.queryAllByText('重新加载')).not.toEqual([]);
      }
      end();
    }

    await arrive();
    // Some routes lead on to another, which the sample then names.
    expect(currentRoute()).toBe(becomes ?? route);
    expect(strayTexts(screen.toJSON())).toEqual([]);
    expect(numbHolders(screen.toJSON())).toBe(0);
    await expectUnnoticedReading(backend);
    for (const label of presses) {
      await act(() => jest.advanceTimersByTimeAsync(OPENING_MS));
      const control = screen.getByLabelText(label);
      expect(control).toBeEnabled();
      fireEvent.press(control);
      await settle(backend);
      expect({ label, stray: strayTexts(screen.toJSON()) }).toEqual({ label, stray: [] });
    }
    // Read last, so it covers the failing openings as well as the presses.
    expect(backend.problems).toEqual([]);
  }, 120_000);
}
