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

/** A system dialog that, unless `cancelable`, closes only through its buttons. */
export function alert({ title, message, buttons, cancelable = false, onDismiss }: AlertOptions): void {
  Alert.alert(title, message ?? '', buttons, { cancelable, onDismiss });
}
