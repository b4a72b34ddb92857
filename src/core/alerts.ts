/*
 * Builds the app's dialogs and hands them to the platform's `alert`. Texts pass through
 * `formatUserErrorMessage` with a fallback, which is why callers may give a value of any type. The
 * two-button question serves both the callback form and the promise form.
 */
import { type AlertOptions, alert } from '@/platform/alert';
import { formatUserErrorMessage } from './errorMessage';

type Action = () => unknown;

const titleOf = (message: unknown) => formatUserErrorMessage(message, '提示');
/**
 * `void` discards what the action returns, so the dialog does not wait for an asynchronous action.
 */
const button = (text: string, action?: Action) => ({ text, onPress: () => void action?.() });

export function showAlert(message: unknown, onConfirm?: Action) {
  alert({ title: titleOf(message), buttons: [button('确定', onConfirm)] });
}

const question = (message: unknown, onConfirm?: Action, onCancel?: Action): AlertOptions => ({
  title: titleOf(message),
  buttons: [{ ...button('取消', onCancel), style: 'cancel' }, button('确定', onConfirm)],
});

export function showCancelAlert(message: unknown, onConfirm?: Action, onCancel?: Action) {
  alert(question(message, onConfirm, onCancel));
}

export function showDetailAlert(title: unknown, detail: unknown, onConfirm?: Action) {
  alert({
    title: titleOf(title),
    message: formatUserErrorMessage(detail, '请稍后重试'),
    buttons: [button('确定', onConfirm)],
  });
}

/** `showCancelAlert` as a question: true when the user presses "确定", false also when a newer alert takes its place. */
export const askToConfirm = (message: unknown) =>
  new Promise<boolean>((resolve) => {
    // A promise settles once, so an `onDismiss` that follows a button press cannot change the
    // answer.
    const decline = () => resolve(false);
    alert({ ...question(message, () => resolve(true), decline), onDismiss: decline });
  });
