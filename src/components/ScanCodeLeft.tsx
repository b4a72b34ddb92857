/*
 * Draws a back arrow at a fixed place over the screen and calls goBack on the navigation it is
 * given.
 */
import { StyleSheet } from 'react-native';
import { whiteBack } from '@/icons/arrows';
import { Icons } from './Icons';
import { Touchable } from './kit/Touchable';

/** The back button of a scanning screen that has no header. */
export function ScanCodeLeft({ navigation }: { navigation: { goBack(): void }; type?: string }) {
  return (
    <Touchable role="button" aria-label="返回" style={styles.back} onPress={() => navigation.goBack()}>
      <Icons xml={whiteBack} />
    </Touchable>
  );
}

/**
 * The zIndex is above the 1000 of ScanAnimate, so the sweep does not cover the arrow.
 */
const styles = StyleSheet.create({
  back: { position: 'absolute', left: 10, top: 60, width: 60, paddingLeft: 10, zIndex: 2000 },
});
