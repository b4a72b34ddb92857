/*
 * Draws one message of a report's thread as an avatar beside a bubble with the text and its time.
 * The sender's entry in `SENDERS` decides the side, the colours and the initial.
 */
import { StyleSheet, View } from 'react-native';
import { windowWidth } from '@/components/dimensions';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import type { FraudMessage } from './types';

/**
 * `name` is matched against the message's `msgType`. 'row-reverse' puts the avatar after the
 * bubble, so the driver's own messages stand opposite to those of the audit department.
 */
const SENDERS = [
  { name: 'DRIVER', initial: '我', avatar: '#58a7d7', bubble: '#a4d8a1', direction: 'row-reverse' },
  { name: 'AUDIT_DEPT', initial: '审', avatar: '#dfa760', bubble: 'transparent', direction: 'row' },
] as const;

export function MessageRow({ message }: { message: FraudMessage }) {
  const sender = SENDERS.find(({ name }) => name === message.msgType?.name);
  // A message with no type, or with one not listed above, draws nothing. It still counts in the
  // screen's list, so the text for an empty thread doesn't appear in its place.
  if (!sender) return null;
  return (
    <View style={[styles.row, { flexDirection: sender.direction }]}>
      <View style={[styles.avatar, { backgroundColor: sender.avatar }]}>
        <Text style={styles.initial}>{sender.initial}</Text>
      </View>
      <View style={[styles.bubble, { backgroundColor: sender.bubble }]}>
        <Text style={styles.content}>{message.content}</Text>
        <Text style={styles.time}>{message.createTime}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { gap: 8 },
  avatar: { width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
  initial: { fontSize: size.main, color: color.font.textInBg },
  bubble: {
    width: (windowWidth * 2) / 3,
    padding: 10,
    gap: 4,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: color.border.split,
  },
  content: { fontSize: size.minor, lineHeight: 20 },
  time: { textAlign: 'right', fontSize: size.tips, color: color.font.textTips },
});
