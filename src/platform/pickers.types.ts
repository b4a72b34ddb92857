export interface PickerOptions {
  /** Photos when absent. */
  mediaType?: 'image' | 'video' | 'mixed';
  /** How many files the album may return; one when absent. */
  selectionLimit?: number;
  /** Compression of photos, from 0 to 1. */
  quality?: number;
  maxWidth?: number;
  maxHeight?: number;
  /** Longest recording in seconds; 0 means no limit. */
  durationLimit?: number;
  videoQuality?: 'low' | 'medium' | 'high';
  cameraType?: 'back' | 'front';
  /** Keeps a copy of a camera photo in the phone's gallery. */
  saveToPhotos?: boolean;
}

export interface PickedAsset {
  uri?: string;
  fileName?: string;
  /** The MIME type. */
  type?: string;
  fileSize?: number;
  /** In seconds. */
  duration?: number;
  width?: number;
  height?: number;
  originalPath?: string;
  fileExtension?: string;
}

/** Both give an empty list when the user cancels, and reject when the picker fails. */
export interface ImagePicker {
  openCamera(options: PickerOptions): Promise<PickedAsset[]>;
  openAlbum(options: PickerOptions): Promise<PickedAsset[]>;
}

export type DocumentKind = 'image' | 'video' | 'audio';

export interface PickedDocument {
  uri: string;
  name: string;
  type: string;
  size: number;
}
