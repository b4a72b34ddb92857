import { Alert } from 'react-native';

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

/** A system dialog that, unless `cancelable`, closes only through its buttons. */
export function alert({ title, message, buttons, cancelable = false, onDismiss }: AlertOptions): void {
  const [heading, body] = message || fitsTitle(title) ? [title, message ?? ''] : ['提示', title];
  Alert.alert(heading, body, buttons, { cancelable, onDismiss });
}
