/*
 * Lays round icon buttons over a tile and divides the width among those that have a handler. The
 * row and the shares take no press themselves, so whatever misses a button reaches the layer
 * beneath. Open and delete stand side by side, so their touch areas are cut to keep a near miss
 * harmless.
 */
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
/**
 * Both the widest share of a button and how far the eye's touch area reaches to the right, so that
 * it spans the share of the delete button beside it.
 */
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
      {actions.map(({ glyph, label, size, onPress }) => {
        // A missing handler leaves no gap: a lone button in a tile 70 wide gets a share of 40,
        // centred with 15 on either side.
        if (!onPress) return null;
        // What lies between the two opens the photo: a press there must not delete it.
        const endsAtCircle = glyph === 'delete' && onOpen !== undefined;
        // With open and delete in a tile 70 wide, each share is 35. A circle of 23.3 leaves 11.7,
        // which `between` and the delete area split evenly, so the circle stays centred although
        // its area starts at its left edge. The 5.8 before it falls through to the eye's widened
        // area; over the circle, delete wins because it is drawn later.
        return (
          <View key={glyph} style={styles.share}>
            {endsAtCircle ? <View style={styles.between} /> : null}
            <TouchableOpacityEm
              aria-label={label}
              hitSlop={{ left: 0, right: glyph === 'eye' && onDelete ? SHARE : 0 }}
              onPress={() => onPress()}
              style={[styles.area, endsAtCircle && [styles.fromCircle, { flexBasis: buttonSize.width }]]}
            >
              <View style={[styles.button, buttonSize]}>
                <Glyph name={glyph} size={size} color={color.icon.light} />
              </View>
            </TouchableOpacityEm>
          </View>
        );
      })}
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
  share: { flex: 1, maxWidth: SHARE, flexDirection: 'row', pointerEvents: 'box-none' },
  between: { flexGrow: 1, pointerEvents: 'none' },
  area: { flexGrow: 1, minHeight: 40, alignItems: 'center', justifyContent: 'center' },
  fromCircle: { alignItems: 'flex-start' },
  button: { alignItems: 'center', justifyContent: 'center', borderRadius: 999, backgroundColor: 'rgba(0,0,0,0.5)' },
});
