/*
 * Puts text on the system clipboard, after recording it in the phone's history.
 */
import * as Clipboard from 'expo-clipboard';
import { recordHistory } from './phone';

export async function copyText(text: string): Promise<void> {
  recordHistory('copied', text);
  await Clipboard.setStringAsync(text);
}
