import { createContext, type ReactNode } from 'react';
import { Modal } from 'react-native';
import { detachesScreensInWindows } from '@/platform/detachedScreens';
import { ToastHost } from '@/platform/ToastHost';

export interface SystemWindowProps {
  children?: ReactNode;
  animationType?: 'slide' | 'fade';
  onRequestClose?: () => void;
}

/** What a navigator takes as `detachInactiveScreens`. */
export const DetachScreensContext = createContext(true);

/** A transparent window over the whole app. It needs no host, so it works in both roots. The newest lies on top. */
export const SystemWindow = ({ children, animationType, onRequestClose }: SystemWindowProps) => (
  <Modal
    animationType={animationType}
    transparent
    statusBarTranslucent
    navigationBarTranslucent
    onRequestClose={() => onRequestClose?.()}
  >
    <DetachScreensContext value={detachesScreensInWindows}>{children}</DetachScreensContext>
    <ToastHost />
  </Modal>
);
