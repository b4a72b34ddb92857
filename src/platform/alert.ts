import { Alert } from 'react-native';
import { getAppState, onAppStateChange } from './appState';

export interface AlertButton {
  text: string;
  onPress?: () => void;
  style?: 'default' | 'cancel' | 'destructive';
}

export interface AlertOptions {
  title: string;
  message?: string;
  /** One to three, in the order shown. */
  buttons: AlertButton[];
  /** A tap outside closes it too; it then needs no buttons. */
  cancelable?: boolean;
  /** Called when it goes without a button being pressed, as when a newer alert takes its place. */
  onDismiss?: () => void;
}

/** Android cuts a title off after two lines, which on a narrow phone hold this many characters. */
const TITLE_ROOM = 26;

const fitsTitle = (text: string) => text.length <= TITLE_ROOM && !text.includes('\n');

/** The alert on the screen. */
let shown: AlertOptions | undefined;
const waiting: AlertOptions[] = [];

function showNext() {
  const next = waiting.shift();
  if (next) show(next);
}

function show(options: AlertOptions) {
  const { title, message, buttons, cancelable = false, onDismiss } = options;
  shown = options;
  // What else waits has its turn after the answer, unless that has led to an alert of its own.
  const answered = (action?: () => void) => () => {
    if (shown === options) shown = undefined;
    action?.();
    if (!shown) showNext();
  };
  const [heading, body] = message || fitsTitle(title) ? [title, message ?? ''] : ['提示', title];
  Alert.alert(
    heading,
    body,
    buttons.map((button) => ({ ...button, onPress: answered(button.onPress) })),
    { cancelable, onDismiss: answered(onDismiss) },
  );
}

onAppStateChange((state) => {
  if (state === 'active') showNext();
});

/**
 * A system dialog that, unless `cancelable`, closes only through its buttons. React Native loses one that falls due in
 * the background, with its callbacks, so that it is held until the return.
 */
export function alert(options: AlertOptions): void {
  if (getAppState() === 'background') waiting.push(options);
  else show(options);
}

/** Takes down a former user's alerts. Android closes one only to show another, which then says why. */
export function endAlerts(reason: string): void {
  for (const { onDismiss } of waiting.splice(0)) onDismiss?.();
  if (shown) alert({ title: reason, buttons: [{ text: '确定' }] });
}
