import type { ReactNode } from 'react';
import { Modal } from 'react-native';
import { ToastHost } from '@/platform/ToastHost';
import { KeyboardSpace } from './KeyboardSpace';

type Props = { children?: ReactNode; onRequestClose?: () => void };

/** A transparent system layer over the whole app. It needs no host, so it works in both roots. */
export function WindowLayer({ children, onRequestClose }: Props) {
  return (
    <Modal transparent statusBarTranslucent navigationBarTranslucent onRequestClose={() => onRequestClose?.()}>
      <KeyboardSpace>{children}</KeyboardSpace>
      <ToastHost />
    </Modal>
  );
}
