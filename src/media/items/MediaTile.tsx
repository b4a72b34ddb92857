/*
 * Draws one item according to its status: a progress face while uploading, a retry face after a
 * failure, otherwise the picture or the video cover. Removing, stopping and retrying go straight
 * to the MediaList, whose redraw then brings the new item back as a prop. A disabled tile offers
 * viewing only. A video without a known length also mounts a hidden player, which writes the
 * length back into the list.
 */
import { StyleSheet, View } from 'react-native';
import { Icons } from '@/components/Icons';
import { Touchable } from '@/components/kit/Touchable';
import { Text } from '@/components/Text';
import { color, fontSize } from '@/components/theme';
import { useFileSource } from '@/core/hooks/useFileSource';
import { videoUploadSvg } from '@/icons/player';
import { Picture } from '@/platform/Picture';
import { Video } from '@/platform/video/Video';
import { formatVideoDuration } from '../fileKinds';
import { StoredImage } from '../StoredImage';
import { RetryFace } from '../tiles/RetryFace';
import { TileActions } from '../tiles/TileActions';
import { tileStyles } from '../tiles/tileStyles';
import { UploadingFace } from '../tiles/UploadingFace';
import type { MediaList } from './MediaList';
import type { MediaItem } from './mediaItem';
import { getPreviewSource, getThumbnailSource } from './previewSource';

interface Props {
  item: MediaItem;
  list: MediaList;
  disabled: boolean;
  enableAbort: boolean;
  onPreview: () => void;
}

const BUTTON_SIZE = { width: 24, height: 24 };
const VIDEO_SIGN = videoUploadSvg({ size: 16, color: color.icon.light });

/** Fills its holder with the face of one item. */
export function MediaTile({ item, list, disabled, enableAbort, onPreview }: Props) {
  const remove = () => list.removeItem(item.uid);
  const subject = item.kind === 'video' ? 'file' : 'photo';

  if (item.status === 'uploading') {
    return (
      <UploadingFace
        subject={subject}
        onStop={enableAbort && !disabled ? () => list.handleStopUpload(item) : undefined}
      />
    );
  }
  // A disabled tile skips this, as it may neither retry nor delete, and shows a failed item with
  // its ordinary face.
  if (item.status === 'error' && !disabled)
    return <RetryFace subject={subject} onRetry={() => list.uploadItem(item)} onDelete={remove} />;

  const face = item.kind === 'video' ? <VideoFace item={item} list={list} /> : <ImageFace item={item} />;
  // Without action buttons the whole face becomes the view button, provided there is a file to
  // open.
  if (disabled && (item.id || item.localUri)) {
    return (
      <Touchable role="button" aria-label="查看" activeOpacity={0.85} onPress={onPreview} style={tileStyles.face}>
        {face}
      </Touchable>
    );
  }
  return (
    <>
      <View style={tileStyles.face}>{face}</View>
      {disabled ? null : <TileActions buttonSize={BUTTON_SIZE} onOpen={onPreview} onDelete={remove} />}
    </>
  );
}

function ImageFace({ item: { id, localUri } }: Pick<Props, 'item'>) {
  // The stored photo wins over the local file, because useMediaUploadCore stops keeping the local
  // copy of a photo once it has an id.
  if (id) return <StoredImage fileId={id} label="照片" style={StyleSheet.absoluteFill} />;
  return localUri ? <Picture source={{ uri: localUri }} label="照片" style={StyleSheet.absoluteFill} /> : null;
}

function VideoFace({ item, list }: Pick<Props, 'item' | 'list'>) {
  // The hook runs at every render, whatever the item holds, as React requires.
  const source = getPreviewSource(item, useFileSource());
  const thumbnail = getThumbnailSource(item.thumbnailUri);

  function keepLength({ duration }: { duration: number }) {
    // 74.6 becomes 75. A length that rounds to 0, or is not a finite number, is not stored, so the
    // item still counts as having none.
    const seconds = Math.round(duration);
    if (Number.isFinite(seconds) && seconds > 0) list.updateItem(item.uid, { duration: seconds });
  }

  // The player is mounted only while the length is missing or 0. Storing the length through
  // keepLength redraws the tile without it.
  return (
    <>
      {source && !item.duration ? <Video source={source} paused onLoad={keepLength} style={styles.probe} /> : null}
      {thumbnail ? <Picture source={thumbnail} label="视频封面" style={StyleSheet.absoluteFill} /> : null}
      <View style={styles.length}>
        <Icons xml={VIDEO_SIGN} size={16} />
        <Text style={styles.lengthText}>{formatVideoDuration(item.duration)}</Text>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  /** An unseen player, only there to learn the length. */
  probe: { position: 'absolute', width: 1, height: 1, opacity: 0 },
  length: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 4,
    paddingVertical: 2,
    backgroundColor: color.background.maskBg,
  },
  lengthText: { fontSize: fontSize.smaller, color: color.font.textInBg },
});
