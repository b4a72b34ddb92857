/*
 * Draws one draft as a row with its title, subtitle and saving time, inside a `Swipeable` whose
 * right action is the delete button. The row keeps no state and calls no server: a press just runs
 * `onDelete`, and the owner of the list decides when the row goes.
 */
import { StyleSheet, View } from 'react-native';
import { Swipeable } from 'react-native-gesture-handler';
import { Touchable } from '@/components/kit/Touchable';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { formatTime } from '@/core/helpers/time';
import { hasNativeDriver } from '@/platform/nativeDriver';

/**
 * The texts may be missing. Without a title the button is announced as a bare 删除; with one, the
 * label tells the buttons of different rows apart.
 */
interface Props {
  title: string | null | undefined;
  subtitle: string | null | undefined;
  savedAt: string | null | undefined;
  onDelete: () => void;
}

/** A swipe to the left uncovers the delete button. */
export function DraftItem({ title, subtitle, savedAt, onDelete }: Props) {
  return (
    <Swipeable
      overshootRight={false}
      useNativeAnimations={hasNativeDriver}
      renderRightActions={() => (
        <Touchable aria-label={`删除${title ?? ''}`} style={styles.delete} onPress={onDelete}>
          <Text style={styles.deleteText}>删除</Text>
        </Touchable>
      )}
    >
      <View testID="draft" style={styles.row}>
        <View style={styles.head}>
          <Text numberOfLines={1} style={styles.title}>
            {title}
          </Text>
          <Text style={styles.minor}>{formatTime(savedAt, 'HH:mm')}</Text>
        </View>
        <Text numberOfLines={1} style={styles.minor}>
          {subtitle}
        </Text>
      </View>
    </Swipeable>
  );
}

/**
 * The row needs its own background, since the delete button lies behind it and would show through
 * before the swipe.
 */
const styles = StyleSheet.create({
  row: {
    height: 80,
    paddingHorizontal: 16,
    justifyContent: 'center',
    gap: 6,
    borderBottomWidth: size.hairlineWidth,
    borderColor: color.border.split,
    backgroundColor: color.background.blockBg,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flex: 1, fontWeight: 'bold' },
  minor: { fontSize: size.minor, color: color.font.textTips },
  delete: { width: 80, alignItems: 'center', justifyContent: 'center', backgroundColor: color.background.emphasisBg },
  deleteText: { color: color.font.textInBg },
});
