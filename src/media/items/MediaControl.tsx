/*
 * Draws a wrapping row of media tiles followed by a tile for adding more, together with the
 * previews and the source sheet. `useMediaUploadCore` owns the list and the open or closed state
 * of every overlay; this component turns that state into views and sends presses back to it.
 * Adding runs from `handleAdd`, through the sheet when the core asks for one, to `addFrom`.
 */
import { StyleSheet, View } from 'react-native';
import { Glyph } from '@/components/kit/Glyph';
import { Text } from '@/components/Text';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { color } from '@/components/theme';
import { tileStyles } from '../tiles/tileStyles';
import { UploadingFace } from '../tiles/UploadingFace';
import { VideoPreview } from '../video/VideoPreview';
import { ImageShow } from '../viewer/ImageShow';
import { MediaTile } from './MediaTile';
import { SourceSheet } from './SourceSheet';
import { type MediaCoreOptions, type MediaOptions, useMediaUploadCore } from './useMediaUploadCore';

export interface MediaControlProps extends MediaOptions {
  /** Shown under the plus of the add tile. */
  label?: string;
}

/** What `MediaUpload` and `MediaMultiUpload` both draw. */
export function MediaControl({ label, ...options }: MediaControlProps & MediaCoreOptions) {
  // These defaults serve the tiles below; the core receives the options as the caller gave them.
  const { disabled = false, enableAbort = true, multiple } = options;
  const core = useMediaUploadCore(options);
  // Shared by the item, picking and add tiles, so one can replace another without a shift in the
  // layout. The caller's size comes first, and the margins here win over any it contains.
  const tile = [core.mergedUploadSize, styles.tile, multiple && styles.gridTile];

  // The picking tile takes the place of the add tile, so a second pick can't be started from here
  // meanwhile. The image viewer stays mounted and closing it only clears `visible`, which keeps
  // its other props as they were. The video preview and the sheet are mounted only while the core
  // holds something for them.
  return (
    <View style={styles.tiles}>
      {core.list.items.map((item) => (
        <View key={item.uid} style={tile}>
          <MediaTile
            item={item}
            list={core.list}
            disabled={disabled}
            enableAbort={enableAbort}
            onPreview={() => core.handlePreview(item)}
          />
        </View>
      ))}
      {core.isPicking ? (
        <View style={tile}>
          <UploadingFace subject={options.mediaType === 'image' ? 'photo' : 'file'} onStop={core.giveUp} />
        </View>
      ) : core.canAddMore ? (
        <View style={tile}>
          <TouchableOpacityEm aria-label={label || '添加'} onPress={core.handleAdd} style={tileStyles.face}>
            <Glyph name="plus" size={14} color={color.font.textTips} />
            {label ? <Text style={[tileStyles.caption, styles.label]}>{label}</Text> : null}
          </TouchableOpacityEm>
        </View>
      ) : null}
      <ImageShow
        {...core.imagePreview}
        onCancle={() => core.setImagePreview((shown) => ({ ...shown, visible: false }))}
      />
      {core.videoPreview ? (
        <VideoPreview source={core.videoPreview} onClose={() => core.setVideoPreview(undefined)} />
      ) : null}
      {core.actionSheet ? (
        <SourceSheet {...core.actionSheet} onChoose={core.addFrom} onClose={core.closeActionSheet} />
      ) : null}
    </View>
  );
}

/**
 * Spacing lies on the tiles themselves: 12 below each one, so wrapped rows stay apart, and 12 to
 * the right only when several files are allowed.
 */
const styles = StyleSheet.create({
  tiles: { flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap' },
  tile: { marginBottom: 12 },
  gridTile: { marginRight: 12 },
  label: { marginTop: 8 },
});
