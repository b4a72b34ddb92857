/*
 * Draws orange text tags, singly or as a group that wraps onto further rows. In a group the string
 * is everything at once: the label, the React key and the value handed to `onChange`, so the texts
 * of one group need to be distinct.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '../Text';
import { TouchableOpacityEm } from '../TouchableOpacityEm';
import { size } from '../theme';

export function Tag({ children, onPress }: { children: string; onPress?: () => void }) {
  // The wrapper keeps the press event from `onPress`, which is called without arguments.
  return (
    <TouchableOpacityEm aria-label={children} onPress={() => onPress?.()} style={styles.tag}>
      <Text style={styles.text}>{children}</Text>
    </TouchableOpacityEm>
  );
}

export function TagGroup({ data = [], onChange }: { data?: readonly string[]; onChange?: (text: string) => void }) {
  return (
    <View style={styles.group}>
      {data.map((text) => (
        <Tag key={text} onPress={() => onChange?.(text)}>
          {text}
        </Tag>
      ))}
    </View>
  );
}

const ORANGE = '#e79a4e';

const styles = StyleSheet.create({
  group: { marginTop: 10, flexDirection: 'row', flexWrap: 'wrap' },
  tag: {
    marginRight: 6,
    marginBottom: 9,
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: ORANGE,
    backgroundColor: '#fcf4eb',
  },
  text: { fontSize: size.minor, color: ORANGE },
});
