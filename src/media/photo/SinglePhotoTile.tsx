/*
 * Draws one photo tile and its full view from the state that the photo hook returns. The hook
 * decides what is shown, picked or sent; kept here is only whether the viewer is open. A pick in
 * progress looks like an upload and turns the upload controls on, whatever `enableUploadControl`
 * says.
 */
import { useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { smallUploadSize, type TileSize, tileStyles } from '../tiles/tileStyles';
import { ImageShow } from '../viewer/ImageShow';
import { UploadTile } from './UploadTile';
import type { useSinglePhoto } from './useSinglePhoto';

export interface SinglePhotoLook {
  disabled?: boolean;
  /** Offers to stop an upload. */
  enableUploadControl?: boolean;
  /**
   * Laid over the small default size property by property, so one may be given alone and the rest
   * keep their defaults.
   */
  boxSize?: Partial<TileSize>;
  /** Wins over `boxSize`. */
  uploadSize?: Partial<TileSize>;
  label?: string;
  /**
   * Without it the label is not handed to the tile at all.
   */
  labelInBox?: boolean;
  eyeIconStyle?: { size?: number };
  /** Applies only while disabled. */
  containerStyle?: StyleProp<ViewStyle>;
  boxStyle?: StyleProp<ViewStyle>;
}

export function SinglePhotoTile({ photo, ...look }: SinglePhotoLook & { photo: ReturnType<typeof useSinglePhoto> }) {
  const [isViewing, setIsViewing] = useState(false);
  return (
    <View style={look.disabled ? [tileStyles.readOnly, look.containerStyle] : undefined}>
      <UploadTile
        fileId={photo.shownId}
        loading={photo.isPicking || photo.status === 'uploading'}
        isFailed={photo.status === 'failed'}
        disabled={look.disabled}
        enableUploadControl={photo.isPicking || look.enableUploadControl}
        uploadSize={{ ...smallUploadSize, ...look.boxSize, ...look.uploadSize }}
        label={look.labelInBox ? look.label : undefined}
        eyeSize={look.eyeIconStyle?.size}
        style={look.boxStyle}
        handleUpload={photo.handleUpload}
        handleOpen={() => setIsViewing(true)}
        handleDelete={photo.handleDelete}
        handleStopUpload={photo.handleStopUpload}
        handleRetryUpload={photo.handleRetryUpload}
      />
      <ImageShow visible={isViewing} uris={[photo.shownId]} onCancle={() => setIsViewing(false)} />
    </View>
  );
}
