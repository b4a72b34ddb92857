/*
 * Shows the privacy policy as a full-screen page that slides in, with a fixed header above a
 * WebView. The text is the constant policyHtml, a complete page held in the app, so nothing is
 * fetched to show it and scripts can stay off. The parent owns the visibility: the close mark only
 * calls onClose.
 */
import { Modal, StyleSheet, View } from 'react-native';
import { useInsets } from '@/components/hooks/useInsets';
import { Pressable } from '@/components/kit/Pressable';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { WebView } from '@/platform/webView/WebView';
import { policyHtml } from './policyHtml';

/** Only the close mark closes it; the back key does not. */
export function PolicyModal({ visible, onClose }: { visible: boolean; onClose(): void }) {
  // With statusBarTranslucent the modal reaches under the status bar, so the page pads itself by
  // the insets.
  const insets = useInsets();
  return (
    <Modal visible={visible} animationType="slide" statusBarTranslucent onRequestClose={() => {}}>
      <View style={[styles.page, { paddingTop: insets.top, paddingBottom: insets.bottom }]}>
        <View style={styles.header}>
          <Text role="heading" style={styles.title}>
            隐私协议
          </Text>
          <Pressable role="button" aria-label="关闭" onPress={onClose} style={styles.close}>
            <Text style={styles.closeMark}>✕</Text>
          </Pressable>
        </View>
        <WebView title="隐私协议" scripts={false} style={styles.page} source={{ html: policyHtml }} />
      </View>
    </Modal>
  );
}

/**
 * The close mark is positioned absolutely, so it does not push the title off centre.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.background.modalBg },
  header: {
    height: 48,
    justifyContent: 'center',
    borderBottomWidth: size.hairlineWidth,
    borderColor: color.border.split,
  },
  title: { textAlign: 'center', fontSize: 18, fontWeight: size.midWeight },
  close: { position: 'absolute', right: 0, width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  closeMark: { fontSize: 18, fontWeight: 'bold', color: color.font.textEmphasisTips },
});
