import type { ReactNode } from 'react';
import { Modal } from 'react-native';
import { ToastHost } from '@/platform/ToastHost';
import { AboveBarContext } from '../hooks/useInsets';
import { KeyboardSpace } from './KeyboardSpace';
import { SendingCover } from './SendingCover';

type Props = { children?: ReactNode; animationType?: 'slide' | 'fade'; onRequestClose?: () => void };

/** A transparent system layer over the whole app. It needs no host, so it works in both roots. */
export function WindowLayer({ children, animationType, onRequestClose }: Props) {
  return (
    <Modal
      animationType={animationType}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={() => onRequestClose?.()}
    >
      <KeyboardSpace>
        <AboveBarContext value={false}>{children}</AboveBarContext>
        <SendingCover />
      </KeyboardSpace>
      <ToastHost />
    </Modal>
  );
}
