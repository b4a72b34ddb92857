import { StyleSheet, View } from 'react-native';
import { useScreenFocused } from '@/components/hooks/useScreenFocused';
import { ScanAnimate } from '@/components/ScanAnimate';
import { ScanCodeLeft } from '@/components/ScanCodeLeft';
import { CameraStatusCard } from '@/media/camera/CameraStatusCard';
import { ALL_CODE_TYPES } from '@/media/camera/codeTypes';
import { ScanCamera } from '@/media/camera/ScanCamera';
import type { Code } from '@/platform/camera/types';

interface Props {
  /** Called again and again while a code is in view. */
  onBarCodeRead: (code: Code) => void;
  /** Hides the back control, as does a missing `navigation`. */
  hideHeader?: boolean;
  navigation?: { goBack(): void };
}

/** The bare code reader, for a screen of its own or a part of one. The camera runs while that screen has focus. */
export function ScanCode({ onBarCodeRead, hideHeader = false, navigation }: Props) {
  const focused = useScreenFocused();
  return (
    <View style={styles.reader}>
      {navigation && !hideHeader ? <ScanCodeLeft navigation={navigation} /> : null}
      {focused ? (
        <ScanCamera flashMode="auto" barCodeTypes={ALL_CODE_TYPES} style={styles.camera} onBarCodeRead={onBarCodeRead}>
          {(camera) => <CameraStatusCard {...camera} />}
        </ScanCamera>
      ) : null}
      <ScanAnimate />
    </View>
  );
}

const styles = StyleSheet.create({
  reader: { flex: 1, backgroundColor: '#000', overflow: 'hidden' },
  camera: { flex: 1, alignItems: 'center', justifyContent: 'flex-end', padding: 16, paddingBottom: 60 },
});
