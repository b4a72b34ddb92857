/*
 * Listens for push messages while it is mounted and sends each through `pushTarget`: a screen goes
 * to `openPushedScreen`, a notice into the state that the drawer shows. A second effect follows
 * the token, starting push at the sign-in and dropping the notice at the sign-out. The drawer has
 * no other way out for the user than its button.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useInsets } from '@/components/hooks/useInsets';
import { NewDrawer } from '@/components/NewDrawer';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { globalModel } from '@/core/models/global';
import { useModel } from '@/core/store/hooks';
import { addNotificationListener, askToShowNotifications, initPush } from '@/platform/push';
import { openPushedScreen, whenAtWork } from './openPushedScreen';
import { isDismissal, pushTarget } from './pushTarget';

/** Leads push messages to their screens, and shows a notice's text in a drawer at the top. */
export function MessagePush() {
  const [notice, setNotice] = useState<string | null>(null);
  const { top } = useInsets();
  const signedIn = useModel(globalModel, ({ token }) => Boolean(token));

  useEffect(() => {
    const subscription = addNotificationListener((notification) => {
      if (!notification.extras || isDismissal(notification.notificationEventType)) return;
      const target = pushTarget(notification);
      // Any new message takes the old notice away, even one that leads nowhere.
      setNotice(null);
      if (target && 'open' in target) openPushedScreen(target);
      // Without a token once the tree is ready, the notice is dropped, not kept for later.
      if (target && 'notice' in target) whenAtWork(() => setNotice(target.notice));
    });
    return () => subscription.remove();
  }, []);

  // Whoever is signed in has accepted the privacy policy; for the others, their tick starts the SDK.
  useEffect(() => {
    if (!signedIn) return setNotice(null);
    initPush();
    void askToShowNotifications();
  }, [signedIn]);

  // Compared with null, since a notice without content is an empty text and still opens the
  // drawer.
  if (notice === null) return null;
  return (
    <NewDrawer
      isOpen
      inWindow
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
