/*
 * Offers the app's download page in three ways: as a QR code to scan, through share() and as a
 * link put on the clipboard. All three use settings.APP_DOWNLOAD_PAGE. The rendered QR code hands
 * its svg object to a ref, and the share press turns that object into a PNG data URL, so the code
 * has to be mounted before sharing can work.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import QRCode from 'react-native-qrcode-svg';
import type Svg from 'react-native-svg';
import { TulvDashes } from '@/components/cards/TulvDashes';
import { QelButton } from '@/components/QelButton';
import { ScreenRoot } from '@/components/ScreenRoot';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { color } from '@/components/theme';
import { showAlert } from '@/core/alerts';
import { formatUserErrorMessage, messageOf } from '@/core/errorMessage';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { copyText } from '@/platform/clipboard';
import { settings } from '@/platform/settings';
import { share } from '@/platform/share';
import { Logo } from '../Logo';

/**
 * toDataURL answers through a callback with bare base64, so the promise waits for it and adds the
 * data URL prefix. With no svg it rejects, which reaches the catch in shareApp.
 */
const pictureOf = (code: Svg | null) =>
  new Promise<string>((resolve, reject) => {
    if (code) code.toDataURL((base64) => resolve(`data:image/png;base64,${base64}`));
    else reject(new Error('二维码资源未找到'));
  });

function copyLink() {
  copyText(settings.APP_DOWNLOAD_PAGE);
  showAlert('复制成功');
}

export default function ShareAPPScreen() {
  const code = useRef<Svg>(null);
  const [shareApp, sharing] = useSingleFlight(async () => {
    try {
      // pictureOf is awaited while the arguments are built, so share is not called when the
      // picture fails, and both failures end in the same alert.
      await share({ title: '分享', message: settings.APP_DOWNLOAD_PAGE, url: await pictureOf(code.current) });
    } catch (error) {
      showAlert(formatUserErrorMessage(messageOf(error), '保存失败'));
    }
  });

  return (
    <LinearGradient colors={['#7db440', '#A9BDC9']} style={styles.screen}>
      <ScreenRoot
        title={<Text style={styles.title}>分享APP</Text>}
        barStyle="light-content"
        backIconColor="#fff"
        headerStyle={styles.clear}
        containerStyle={styles.clear}
      >
        <ScrollView>
          <View style={styles.card}>
            <View style={styles.pictures}>
              <QRCode
                value={settings.APP_DOWNLOAD_PAGE}
                size={180}
                getRef={(svg) => {
                  // Kept in a ref, not in state: nothing drawn depends on it, and it is read at
                  // the press.
                  code.current = svg;
                }}
              />
              <Logo width={112} color={color.font.textMain} />
            </View>
            <QelButton type="cancel" disabled={sharing} onPress={shareApp}>
              {sharing ? '分享中...' : '分享App'}
            </QelButton>
            <TulvDashes />
            <QelButton onPress={copyLink}>复制分享链接</QelButton>
          </View>
        </ScrollView>
      </ScreenRoot>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  clear: { backgroundColor: 'transparent' },
  title: { fontSize: 18, color: '#fff' },
  card: { gap: 24, margin: 24, padding: 24, borderRadius: 12, backgroundColor: color.background.blockBg },
  pictures: { alignItems: 'center', gap: 20, paddingVertical: 16 },
});
