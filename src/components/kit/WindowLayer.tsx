import { type ReactNode, use } from 'react';
import { Modal } from 'react-native';
import { InFrontContext } from '@/core/navigation/InFrontContext';
import { ToastHost } from '@/platform/ToastHost';
import { AboveBarContext } from '../hooks/useInsets';
import { Frozen } from './Frozen';
import { KeyboardSpace } from './KeyboardSpace';
import { SendingCover } from './SendingCover';

type Props = { children?: ReactNode; animationType?: 'slide' | 'fade'; onRequestClose?: () => void };

/**
 * A transparent system layer over the whole app. It needs no host, so it works in both roots. A page that opens over
 * its screen would still lie beneath it, so meanwhile it steps aside.
 */
export function WindowLayer({ children, animationType, onRequestClose }: Props) {
  return (
    <Frozen frozen={!use(InFrontContext)}>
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
    </Frozen>
  );
}
