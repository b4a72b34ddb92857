import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useInsets } from '@/components/hooks/useInsets';
import { NewDrawer } from '@/components/NewDrawer';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { navigate, resetTo } from '@/core/navigation/root';
import { addNotificationListener, initPush } from '@/platform/push';
import { pushTarget } from './pushTarget';

const OPEN_DELAY_MS = 1000;

/** Leads push messages to their screens, and shows a notice's text in a drawer at the top. */
export function MessagePush() {
  const [notice, setNotice] = useState<string | null>(null);
  const { top } = useInsets();

  useEffect(() => {
    initPush();
    const subscription = addNotificationListener((notification) => {
      if (!notification.extras) return;
      const target = pushTarget(notification);
      setNotice(target && 'notice' in target ? target.notice : null);
      if (!target || 'notice' in target) return;
      if (target.fromHome) resetTo('Home');
      setTimeout(() => navigate(...target.open), OPEN_DELAY_MS);
    });
    return () => subscription.remove();
  }, []);

  if (notice === null) return null;
  return (
    <NewDrawer
      isOpen
      placement="top"
      drawerHeight={190}
      showCloseIcon={false}
      showBlockBottom={false}
      maskClosable={false}
      closeDrawer={() => {}}
      btns={[{ title: '我知道了', type: 'cancel', onPress: () => setNotice(null) }]}
    >
      <ScrollView style={{ marginTop: top }} contentContainerStyle={styles.content}>
        <Text>{notice}</Text>
      </ScrollView>
    </NewDrawer>
  );
}

const styles = StyleSheet.create({ content: { padding: 20 } });
