/*
 * Records the message, then opens the browser's share sheet or, where there is none, an alert that
 * offers to copy the message.
 */
import { alert } from './alert';
import { copyText } from './clipboard';
import { recordHistory } from './phone';
import type { ShareContent } from './share';

export async function share({ title, message }: ShareContent): Promise<void> {
  recordHistory('shared', message);
  if (!navigator.share) {
    const buttons = [{ text: '取消' }, { text: '复制', onPress: () => void copyText(message) }];
    return alert({ title, message, buttons });
  }
  try {
    await navigator.share({ title, text: message });
  } catch (error) {
    // Closing the sheet rejects with an AbortError, which counts as a normal end.
    if (!(error instanceof DOMException && error.name === 'AbortError')) throw error;
  }
}
