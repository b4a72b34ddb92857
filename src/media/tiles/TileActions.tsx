import { StyleSheet, View } from 'react-native';
import { Glyph } from '@/components/kit/Glyph';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { color } from '@/components/theme';
import type { TileSize } from './tileStyles';

interface Props {
  buttonSize: TileSize;
  eyeSize?: number;
  onOpen?: () => void;
  onDelete?: () => void;
  onRetry?: () => void;
}

const GLYPH_SIZE = 16;

/** The buttons across the middle of a filled tile, which share its width; one is drawn for each handler given. */
export function TileActions({ buttonSize, eyeSize = GLYPH_SIZE, onOpen, onDelete, onRetry }: Props) {
  const actions = [
    { glyph: 'eye', label: '查看', size: eyeSize, onPress: onOpen },
    { glyph: 'delete', label: '删除', size: GLYPH_SIZE, onPress: onDelete },
    { glyph: 'reload', label: '重传', size: GLYPH_SIZE, onPress: onRetry },
  ] as const;

  return (
    <View style={styles.row}>
      {actions.map(({ glyph, label, size, onPress }) =>
        onPress ? (
          <TouchableOpacityEm
            key={glyph}
            aria-label={label}
            hitSlop={{ left: 0, right: 0 }}
            onPress={() => onPress()}
            style={styles.share}
          >
            <View style={[styles.button, buttonSize]}>
              <Glyph name={glyph} size={size} color={color.icon.light} />
            </View>
          </TouchableOpacityEm>
        ) : null,
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    inset: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    pointerEvents: 'box-none',
  },
  share: { flex: 1, maxWidth: 40, minHeight: 40, alignItems: 'center', justifyContent: 'center' },
  button: { alignItems: 'center', justifyContent: 'center', borderRadius: 999, backgroundColor: 'rgba(0,0,0,0.5)' },
});
