/*
 * Draws one photo tile purely from its properties and keeps no state. A single face is chosen from
 * the loading flag, the failure flag, the file id and `disabled`, in that order of precedence, and
 * placed in a frame of the merged size. Presses go straight back to the caller's handlers.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Glyph } from '@/components/kit/Glyph';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { color } from '@/components/theme';
import { StoredImage } from '../StoredImage';
import { RetryFace } from '../tiles/RetryFace';
import { TileActions } from '../tiles/TileActions';
import { defaultUploadSize, type TileSize, tileStyles } from '../tiles/tileStyles';
import { UploadingFace } from '../tiles/UploadingFace';

interface Props {
  fileId?: string;
  loading?: boolean;
  isFailed?: boolean;
  disabled?: boolean;
  enableUploadControl?: boolean;
  uploadSize?: Partial<TileSize>;
  /** Shown under the plus of an empty tile. */
  label?: string;
  eyeSize?: number;
  style?: StyleProp<ViewStyle>;
  handleUpload?: () => void;
  handleOpen?: () => void;
  handleDelete?: () => void;
  handleStopUpload?: () => void;
  handleRetryUpload?: () => void;
}

/**
 * The share of the tile's width and height that goes to an action button: a tile 80 wide gets
 * buttons 30 wide.
 */
const ACTION_SHARE = 0.375;

export function UploadTile(props: Props) {
  const { fileId, disabled, enableUploadControl, label, handleUpload } = props;
  // A caller may give just one dimension; the other then comes from the default.
  const size = { ...defaultUploadSize, ...props.uploadSize };
  // Dropping the handler here withholds deletion from both the failed face and the stored photo of
  // a disabled tile.
  const handleDelete = disabled ? undefined : props.handleDelete;

  function face() {
    // Loading comes before the file id, so while a photo is being replaced the tile shows the
    // progress and not the old picture.
    if (props.loading) return <UploadingFace onStop={enableUploadControl ? props.handleStopUpload : undefined} />;
    if (props.isFailed) {
      return <RetryFace onRetry={props.handleRetryUpload} onDelete={handleDelete} />;
    }
    if (!fileId && disabled) {
      return (
        <View style={[tileStyles.face, styles.empty]}>
          <Text style={tileStyles.caption}>{label || '暂无照片'}</Text>
        </View>
      );
    }
    if (!fileId) {
      return (
        <TouchableOpacityEm
          aria-label="添加照片"
          onPress={() => handleUpload?.()}
          style={[tileStyles.face, styles.empty]}
        >
          <Glyph name="plus" size={22} color={color.font.textTips} />
          {label ? <Text style={tileStyles.caption}>{label}</Text> : null}
        </TouchableOpacityEm>
      );
    }
    // Without an upload handler the photo is still shown, but it takes no press and has no label
    // that promises a replacement.
    const isReplaceable = !disabled && handleUpload !== undefined;
    return (
      <>
        <TouchableOpacityEm
          touchable={isReplaceable}
          aria-label={isReplaceable ? '更换照片' : undefined}
          onPress={() => handleUpload?.()}
          style={[tileStyles.face, disabled && styles.picture]}
        >
          <StoredImage fileId={fileId} label="照片" style={StyleSheet.absoluteFill} />
        </TouchableOpacityEm>
        <TileActions
          buttonSize={{ width: size.width * ACTION_SHARE, height: size.height * ACTION_SHARE }}
          eyeSize={props.eyeSize}
          onOpen={props.handleOpen}
          onDelete={handleDelete}
        />
      </>
    );
  }

  // The caller's style comes last, so it can override even the computed size.
  return <View style={[size, disabled && tileStyles.readOnly, props.style]}>{face()}</View>;
}

const styles = StyleSheet.create({
  empty: { borderWidth: 1, borderStyle: 'dashed', borderColor: color.border.split },
  picture: { pointerEvents: 'none' },
});
