/*
 * Checks when a visit's `formerSends` ends: at once for the visit that is sending and for one with
 * other parameters, but only after the send for a new visit with the same parameters.
 */
import { NavigationRouteContext } from '@react-navigation/native';
import { renderHook } from '@testing-library/react-native';
import { useFormVisit } from './useFormVisit';

function visit(key: string, params: object) {
  const route = { key, name: 'PermitApply', params };
  return renderHook(useFormVisit, {
    wrapper: ({ children }) => <NavigationRouteContext value={route}>{children}</NavigationRouteContext>,
  }).result.current;
}

test('a form opened again waits for what its former visit still sends, and for no other', async () => {
  let answer = () => {};
  const former = visit('a', { id: 1 });
  const sending = former.during(new Promise<void>((resolve) => (answer = resolve)));
  await Promise.all([former.formerSends(), visit('b', { id: 2 }).formerSends()]);

  const order: string[] = [];
  const waiting = visit('c', { id: 1 })
    .formerSends()
    .then(() => order.push('read'));
  // A `formerSends` that did not wait would let 'read' in during this tick, ahead of 'answered'.
  await Promise.resolve();
  order.push('answered');
  answer();
  await Promise.all([sending, waiting]);
  expect(order).toEqual(['answered', 'read']);
});
