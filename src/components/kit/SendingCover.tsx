import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsBeingSent } from '@/core/send/SendBoundary';
import { toast } from '@/platform/toast';

const explain = () => toast.info('提交中，请稍候');

/** Keeps touches from its holder while the screen's form is being sent. It is invisible, so a touch is told why. */
export function SendingCover() {
  const sending = useIsBeingSent();
  // What the send itself has opened, such as a question, must be answered.
  const [isPartOfSend, setIsPartOfSend] = useState(sending);
  if (isPartOfSend && !sending) setIsPartOfSend(false);
  if (!sending || isPartOfSend) return null;
  return (
    <View
      testID="sending-cover"
      style={[StyleSheet.absoluteFill, styles.cover]}
      onStartShouldSetResponder={() => true}
      onResponderGrant={explain}
    />
  );
}

const styles = StyleSheet.create({ cover: { zIndex: 60000 } });
