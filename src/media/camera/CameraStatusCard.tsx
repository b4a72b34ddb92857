/*
 * Turns the camera's status into a small overlay card. It keeps no state: status, error and the
 * retry callback come from ScanCamera, and the result of a retry arrives as new props.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/kit/Button';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import type { CameraStatus } from './ScanCamera';

/** Tells why there is no picture yet, and offers another try once the camera has given up. */
export function CameraStatusCard({
  status,
  error,
  retryCamera,
}: Pick<CameraStatus, 'status' | 'error' | 'retryCamera'>) {
  // A running camera needs no card, so nothing covers the picture.
  if (status === 'READY') return null;
  // Any remaining status except ERROR gets the waiting text, a refused permission included. An
  // absent or empty error message falls back to a general request to retry.
  return (
    <View style={styles.card}>
      <Text style={styles.title}>{status === 'ERROR' ? '相机初始化失败' : '相机启动中，请稍等...'}</Text>
      {status === 'ERROR' ? (
        <>
          <Text style={styles.reason}>{error?.message || '请重试'}</Text>
          <Button color={color.theme} onPress={() => retryCamera()}>
            重新初始化
          </Button>
        </>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 10, padding: 16, borderRadius: 8, backgroundColor: 'rgba(0,0,0,0.7)' },
  title: { color: color.font.textInBg },
  reason: { color: color.font.textIgnore, fontSize: size.tips, textAlign: 'center' },
});
