/*
 * Shows when `useReadAgain` repeats its last reading: once an unanswered send has been noted and
 * the overlay or drawer above has closed. Each test makes the first reading itself, since without
 * one there is nothing to repeat.
 */
import { renderHook } from '@testing-library/react-native';
import { addOpenDrawer } from '../navigation/openDrawers';
import { refreshShown, useOverlay } from '../navigation/shownAgain';
import { noteUnansweredSend } from './unansweredSends';
import { useReadAgain } from './useReadAgain';

test('a list is read again when a dialog over it closes after a send that got no answer', async () => {
  const read = jest.fn(async () => {});
  const list = renderHook(() => useReadAgain(read));
  await list.result.current();
  // No send is unanswered yet, so this closing finds the reading fresh and the count stays at one.
  renderHook(useOverlay).unmount();
  expect(read).toHaveBeenCalledTimes(1);
  const dialog = renderHook(useOverlay);
  noteUnansweredSend();
  dialog.unmount();
  expect(read).toHaveBeenCalledTimes(2);
});

test('what a drawer lies over is read again only when that has closed', async () => {
  const read = jest.fn(async () => {});
  const record = renderHook(() => useReadAgain(read));
  await record.result.current();
  const close = addOpenDrawer({ takesKey: () => true, close() {} });
  noteUnansweredSend();
  refreshShown();
  expect(read).toHaveBeenCalledTimes(1);
  close();
  expect(read).toHaveBeenCalledTimes(2);
});
