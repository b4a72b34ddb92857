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
const SHARE = 40;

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
          <View key={glyph} style={styles.share}>
            <TouchableOpacityEm
              aria-label={label}
              // A press between the two opens the photo, and does not delete it.
              hitSlop={glyph === 'eye' ? onDelete && { right: SHARE } : onOpen && { left: 0 }}
              onPress={() => onPress()}
              style={[styles.button, buttonSize]}
            >
              <Glyph name={glyph} size={size} color={color.icon.light} />
            </TouchableOpacityEm>
          </View>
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
    // No press beside the tile reaches them.
    overflow: 'hidden',
    pointerEvents: 'box-none',
  },
  share: { flex: 1, maxWidth: SHARE, alignItems: 'center', pointerEvents: 'box-none' },
  button: { alignItems: 'center', justifyContent: 'center', borderRadius: 999, backgroundColor: 'rgba(0,0,0,0.5)' },
});
