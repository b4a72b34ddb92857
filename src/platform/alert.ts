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
}

/** A system dialog that, unless `cancelable`, closes only through its buttons. */
export function alert({ title, message, buttons, cancelable = false }: AlertOptions): void {
  Alert.alert(title, message ?? '', buttons, { cancelable });
}
