/*
 * Lets the user pick, send, watch, replace, retry and remove a single video in a small tile.
 * `useVideoUpload` holds the state of the file; the component itself remembers only whether the
 * preview is open. From that state it draws either the uploading face or a pressable tile with
 * action buttons, and the preview is laid over both.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icons } from '@/components/Icons';
import { Glyph } from '@/components/kit/Glyph';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { color, fontSize } from '@/components/theme';
import { useFileSource } from '@/core/hooks/useFileSource';
import { useUploadHold } from '@/core/send/UploadBoundary';
import { videoUploadSvg } from '@/icons/player';
import { getPreviewSource } from '../items/previewSource';
import { TileActions } from '../tiles/TileActions';
import { smallUploadSize, type TileSize, tileStyles } from '../tiles/tileStyles';
import { UploadingFace } from '../tiles/UploadingFace';
import { useVideoUpload, type VideoUploadOptions } from './useVideoUpload';
import { VideoPreview } from './VideoPreview';

export interface VideoUploadProps extends VideoUploadOptions {
  label?: string;
  labelInBox?: boolean;
  /**
   * A side that is left out comes from the small tile: `{ width: 100 }` gives 100 by 70.
   */
  uploadSize?: Partial<TileSize>;
  containerStyle?: StyleProp<ViewStyle>;
  boxStyle?: StyleProp<ViewStyle>;
}

const VIDEO_SIGN = videoUploadSvg();

/** A tile for one video, without stop, thumbnail or watermark. Forms use `MediaUpload` instead. */
export function VideoUpload({ label = '上传视频', labelInBox = true, ...props }: VideoUploadProps) {
  const { disabled = false } = props;
  const video = useVideoUpload(props);
  const source = getPreviewSource(video, useFileSource());
  const [isPreviewing, setIsPreviewing] = useState(false);
  const size = { ...smallUploadSize, ...props.uploadSize };
  // An upload error takes precedence over one from the player; either brings up the retry button.
  const problem = video.error || video.previewError;
  const isBusy = video.isPicking || video.isUploading;
  // While busy, `UploadingFace` places its own hold, so this one covers only a failure at rest. A
  // disabled tile must not hold the form, since it offers neither retry nor delete to clear the
  // failure.
  useUploadHold(video.hasFailed && !isBusy && !disabled ? 'failed' : undefined, 'file');

  // The preview is closed first; if the flag stayed set, the next video would open in the preview
  // unasked.
  function remove() {
    setIsPreviewing(false);
    video.handleRemove();
  }

  // Only a pick can be stopped here, by giving it up; a running upload shows a bare spinner. At
  // rest, the actions come after the pressable face and so lie on top of it, while a press beside
  // them replaces the video. In a tile of 70 the sign grows from 18 to 56 once there is a source,
  // and each circle measures 23.3. Delete is also offered for a failure without a source, so that
  // the user can get rid of it.
  const tile = isBusy ? (
    <UploadingFace subject="file" onStop={video.isPicking ? video.giveUp : undefined} />
  ) : (
    <>
      <TouchableOpacityEm
        aria-label={source ? '更换视频' : label || '上传视频'}
        disabled={disabled}
        onPress={video.handleUpload}
        style={[tileStyles.face, props.boxStyle]}
      >
        {source || disabled ? null : <Glyph name="plus" size={14} color={color.font.textTips} />}
        <Icons xml={VIDEO_SIGN} size={source ? Math.min(size.width, size.height) * 0.8 : 18} />
        {!source && labelInBox && label ? <Text style={tileStyles.caption}>{label}</Text> : null}
        {problem ? (
          <Text numberOfLines={2} style={styles.problem}>
            {problem}
          </Text>
        ) : null}
      </TouchableOpacityEm>
      <TileActions
        buttonSize={{ width: size.width / 3, height: size.height / 3 }}
        onOpen={source && (() => setIsPreviewing(true))}
        onDelete={(source || video.hasFailed) && !disabled ? remove : undefined}
        onRetry={problem && !disabled ? video.handleRetry : undefined}
      />
    </>
  );

  // The preview sits outside the sized tile, so a change to the uploading face does not unmount
  // it. It needs a source as well as the flag, and goes when either is lost. A playback error
  // covers the player with the message and a button to upload again.
  return (
    <View style={[styles.frame, disabled && styles.disabled, props.containerStyle]}>
      <View style={size}>{tile}</View>
      {isPreviewing && source ? (
        <VideoPreview source={source} onError={video.handlePreviewError} onClose={() => setIsPreviewing(false)}>
          {video.previewError ? (
            <View style={[StyleSheet.absoluteFill, styles.failure]}>
              <Text style={styles.failureText}>{video.previewError}</Text>
              <TouchableOpacityEm aria-label="重新上传" onPress={video.handleRetry} style={styles.again}>
                <Text style={styles.againText}>重新上传</Text>
              </TouchableOpacityEm>
            </View>
          ) : null}
        </VideoPreview>
      ) : null}
    </View>
  );
}

/**
 * Two lines of `problem` take 22 at the bottom of the tile. In the default tile of 70 they start
 * at 48, just below the action circles, which end at about 46.7.
 */
const styles = StyleSheet.create({
  frame: { flexDirection: 'row' },
  disabled: { opacity: 0.7 },
  problem: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    fontSize: 9,
    lineHeight: 11,
    textAlign: 'center',
    color: color.font.textEmphasisTips,
    backgroundColor: color.background.blockBg,
  },
  failure: { alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24, backgroundColor: 'rgba(0,0,0,0.7)' },
  failureText: { fontSize: fontSize.minor, color: color.font.textInBg, textAlign: 'center' },
  again: { paddingHorizontal: 20, paddingVertical: 8, borderRadius: 18, backgroundColor: color.background.blockBg },
  againText: { fontSize: fontSize.minor },
});
