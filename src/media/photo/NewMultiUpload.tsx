/*
 * Draws the tiles that the photo list hook supplies, followed by one for adding more, and opens a
 * viewer over them. The hook holds the uploads and the value; this component holds only which
 * picture is being viewed. Buttons on a tile call the list with the tile's key, so they still
 * reach the right photo after others were deleted.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { color, fontSize } from '@/components/theme';
import type { TileSize } from '../tiles/tileStyles';
import { ImageShow } from '../viewer/ImageShow';
import { UploadTile } from './UploadTile';
import { type PhotoListOptions, usePhotoList } from './usePhotoList';

export interface NewMultiUploadProps extends PhotoListOptions {
  uploadSize?: Partial<TileSize>;
  /** A hint above the tiles. */
  tips?: string;
}

/** A row of photo tiles; its value is the list of their file ids. */
export function NewMultiUpload({ uploadSize, tips, ...options }: NewMultiUploadProps) {
  // The adding tile also stays while a pick is under way, even if no more may be added, and its
  // stop button then calls `giveUp`.
  const { list, canAdd, enableUploadControl, isPicking, giveUp, handleUpload } = usePhotoList(options);
  const [viewedIndex, setViewedIndex] = useState<number>();
  // The viewer gets stored photos alone, so the viewed index counts within this list. With an
  // uploading tile before A and B, opening B gives 1, not 2.
  const stored = list.tiles.filter((tile) => tile.status === 'stored');

  return (
    <View style={styles.frame}>
      {tips ? <Text style={styles.tips}>{tips}</Text> : null}
      <View style={styles.tiles}>
        {list.tiles.map((tile) => (
          <UploadTile
            key={tile.key}
            fileId={tile.id}
            loading={tile.status === 'uploading'}
            isFailed={tile.status === 'failed'}
            disabled={options.disabled}
            enableUploadControl={enableUploadControl}
            uploadSize={uploadSize}
            handleOpen={() => setViewedIndex(stored.indexOf(tile))}
            handleDelete={() => list.handleDelete(tile.key)}
            handleStopUpload={() => list.handleStopUpload(tile.key)}
            handleRetryUpload={() => list.handleRetryUpload(tile.key)}
          />
        ))}
        {canAdd || isPicking ? (
          <UploadTile
            loading={isPicking}
            enableUploadControl
            uploadSize={uploadSize}
            handleUpload={handleUpload}
            handleStopUpload={giveUp}
          />
        ) : null}
      </View>
      <ImageShow
        visible={viewedIndex !== undefined}
        uris={stored.map((tile) => tile.id)}
        index={viewedIndex}
        onCancle={() => setViewedIndex(undefined)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flexShrink: 1 },
  tips: { marginBottom: 8, fontSize: fontSize.tips, color: color.font.textTips },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
});
