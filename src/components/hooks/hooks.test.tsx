/*
 * Runs four hooks in real renders and checks when they write, call back or hand out a new result.
 * The identity and permission tests first fill the storage or the user model, then read the hook
 * through a Provider with the app's store.
 */
import { act, renderAsync, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { users } from '@/core/models/users';
import { store } from '@/core/store/store';
import { storage } from '@/platform/storage';
import { Frozen } from '@/testing/Frozen';
import { useBeforePaint } from './useBeforePaint';
import { useForceRender } from './useForceRender';
import { useIdentity } from './useIdentity';
import { usePermission } from './usePermission';

const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;

/**
 * Logs every write and undo with its id, so the tests can compare their exact order.
 */
function Screen({ id, log }: { id: number; log: string[] }) {
  useBeforePaint(() => {
    log.push(`write ${id}`);
    return () => void log.push(`undo ${id}`);
  }, [id]);
  return null;
}

test('useBeforePaint writes and undoes for a change of its dependencies, and not for a freeze', async () => {
  const log: string[] = [];
  const screen = (id: number, frozen: boolean) => (
    <Frozen frozen={frozen}>
      <Screen id={id} log={log} />
    </Frozen>
  );
  const { rerenderAsync, unmountAsync } = await renderAsync(screen(1, false));
  await rerenderAsync(screen(1, true));
  await rerenderAsync(screen(1, false));
  // Freezing and thawing with the same id must neither undo the write nor repeat it.
  expect(log).toEqual(['write 1']);

  // The id changes while the screen is frozen, and the change must lead to one undo and one write.
  await rerenderAsync(screen(2, true));
  await rerenderAsync(screen(2, false));
  // The screen is frozen again when it unmounts, and its last undo must still run.
  await rerenderAsync(screen(2, true));
  await unmountAsync();
  expect(log).toEqual(['write 1', 'undo 1', 'write 2', 'undo 2']);
});

test('useForceRender calls back once, after the render with the last value', () => {
  const seen: unknown[] = [];
  const { result } = renderHook(() => {
    // The callback reads `forced` only once it is called, after the assignment. The type is
    // written out because TypeScript cannot infer a constant that its own initializer refers to.
    const forced: ReturnType<typeof useForceRender<string>> = useForceRender(() => seen.push(forced.refValue));
    return forced;
  });
  // Both runs fall into one batch, so the callback comes once and sees 'submit', not 'save'.
  act(() => {
    result.current.run('save');
    result.current.run('submit');
  });
  // The same value again must still bring a render and a callback.
  act(() => result.current.run('submit'));
  expect(seen).toEqual(['submit', 'submit']);
});

// The user type may arrive as a string or a number. The last row holds broken JSON, which must
// give the plain defaults instead of an error.
test.each([
  ['{"userType":"60"}', '{"name":"DRIVER"}', { isExternalDriver: true, identity: { name: 'DRIVER' } }],
  ['{"userType":10}', '', { isExternalDriver: false, identity: null }],
  ['{', '{', { isExternalDriver: false, identity: null }],
])('useIdentity reads %s and %s', async (user, identity, expected) => {
  await storage.set('userData', user);
  await storage.set('new_identity', identity);
  const { result } = renderHook(useIdentity, { wrapper });
  // An empty async act gives the hook's pending reads time to settle before the result is
  // compared.
  await act(async () => undefined);
  expect(result.current).toEqual(expected);
});

test('usePermission passes any held path, and an equal user record changes nothing', () => {
  const signIn = () =>
    act(() => void users.update({ userData: { loginName: 'a', userName: 'a', permissions: ['/app/a'] } }));
  const { result } = renderHook(usePermission, { wrapper });
  expect(result.current.checkAuth('/app/a')).toBe(false);
  signIn();
  const before = result.current;
  // `map` calls checkAuth detached from its object and adds an index and the array, so it must
  // depend on neither. A list passes if one of its paths is held; an empty list and null do not.
  expect(['/app/a', ['/app/b', '/app/a'], '/app/b', [], null].map(before.checkAuth)).toEqual([
    true,
    true,
    false,
    false,
    false,
  ]);
  // Signs in with a new but equal record; `toBe` then demands the very same result object, not
  // just an equal one.
  signIn();
  expect(result.current).toBe(before);
});
