import { StyleSheet } from 'react-native';
import { color, fontSize } from '@/components/theme';

export interface TileSize {
  width: number;
  height: number;
}

export const defaultUploadSize: TileSize = { width: 80, height: 80 };
export const smallUploadSize: TileSize = { width: 70, height: 70 };

export const tileStyles = StyleSheet.create({
  /** Fills the tile; buttons that reach past its edge lie beside it, not in it. */
  face: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
    overflow: 'hidden',
    backgroundColor: color.upload.background,
  },
  /** Only its buttons take a press. Another one reaches the card that the tile lies on. */
  readOnly: { pointerEvents: 'box-none' },
  caption: { marginTop: 4, fontSize: fontSize.small, color: color.font.textTips, textAlign: 'center' },
});
