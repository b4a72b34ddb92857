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
}

/** A system dialog that closes only through its buttons. */
export function alert({ title, message, buttons }: AlertOptions): void {
  Alert.alert(title, message ?? '', buttons, { cancelable: false });
}
