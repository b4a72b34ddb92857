/*
 * Draws a tile whose upload failed: a press on the face asks the parent to send again, one on the
 * small corner button to drop the file. It keeps no state of its own, and both handlers come from
 * the parent.
 */
import { StyleSheet } from 'react-native';
import { Glyph } from '@/components/kit/Glyph';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { color } from '@/components/theme';
import { useUploadHold } from '@/core/send/UploadBoundary';
import type { UnfinishedUpload } from '@/core/send/UploadScope';
import { tileStyles } from './tileStyles';

const AMBER = '#D46B08';

interface Props {
  subject?: UnfinishedUpload['subject'];
  onRetry?: () => void;
  onDelete?: () => void;
}

/** Holds back the form that it is drawn in, unless it is read-only and so could never be got rid of. */
export function RetryFace({ subject = 'photo', onRetry, onDelete }: Props) {
  // Without `onDelete` the status is undefined, but the call stays, because a hook has to run on
  // every render.
  useUploadHold(onDelete && 'failed', subject);
  // The corner button is a sibling of the face, not its child: it reaches 5 beyond the edge, and
  // the face clips its content. Coming last, it also takes the press where the two overlap.
  return (
    <>
      <TouchableOpacityEm aria-label="重传" onPress={() => onRetry?.()} style={[tileStyles.face, styles.face]}>
        <Glyph name="reload" size={20} color={AMBER} />
        <Text style={[tileStyles.caption, styles.caption]}>重传</Text>
      </TouchableOpacityEm>
      {onDelete ? (
        <TouchableOpacityEm aria-label="删除" onPress={() => onDelete()} style={styles.corner}>
          <Glyph name="close" size={12} color={color.icon.light} />
        </TouchableOpacityEm>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  face: { backgroundColor: '#FFFBE6', borderWidth: 1, borderColor: '#FFE58F' },
  caption: { color: AMBER },
  corner: {
    position: 'absolute',
    top: -5,
    right: -5,
    width: 20,
    height: 20,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color.background.emphasisBg,
  },
});
