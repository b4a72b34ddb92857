import { showAlert, showDetailAlert } from '@/core/alerts';
import { sleep } from '@/core/async/sleep';
import { messageOf } from '@/core/errorMessage';
import { requestImagePermission } from '@/core/permissions';
import { alert } from '@/platform/alert';
import { imagePicker } from '@/platform/imagePicker';
import type { PickedAsset, PickerOptions } from '@/platform/pickers.types';
import { toast } from '@/platform/toast';
import { normalizeLocalFileUri } from '../fileNames';
import { discardPicked } from '../upload/localCopies';
import { waitForLocalFileReady } from '../upload/localFile';
import type { UploadRequest } from '../upload/uploadRequest';
import { toPhotoRequest } from './photoRequest';

export interface PhotoPickerOptions extends PickerOptions {
  /** Opens the camera at once, without the choice of source. */
  onlyCamera?: boolean;
  /** The largest photo accepted, in KB; 0 means no limit. */
  singleFileMaxSize?: number;
  /** The caller waits for the local file itself. */
  skipFileReadyWait?: boolean;
  /** Accepted from form descriptors; it has no effect. */
  immediatelyLaunchCamera?: boolean;
}

export type PhotoSource = 'camera' | 'imageLibrary';

type OnPicked = (requests: UploadRequest[], source: PhotoSource) => unknown;

interface Variant {
  /** Otherwise one photo that is too large drops the whole pick. */
  skipsOversized: boolean;
  cameraPauseMs: number;
  /** No further pick starts until the caller has finished with this one. */
  awaitsCaller: boolean;
}

const COMPRESSION = { quality: 0.7, maxWidth: 1000, maxHeight: 1000 };

const chooseSource = () =>
  new Promise<PhotoSource | undefined>((resolve) =>
    alert({
      title: '选择上传图片方式',
      message: '',
      buttons: [
        { text: '拍照', onPress: () => resolve('camera') },
        { text: '图片库', onPress: () => resolve('imageLibrary') },
        { text: '取消', style: 'cancel', onPress: () => resolve(undefined) },
      ],
      onDismiss: () => resolve(undefined),
    }),
  );

function createPhotoPicker({ skipsOversized, cameraPauseMs, awaitsCaller }: Variant) {
  let underWay: AbortSignal | undefined;

  async function convert(assets: PickedAsset[], { singleFileMaxSize, skipFileReadyWait }: PhotoPickerOptions) {
    const requests: UploadRequest[] = [];
    for (const [position, asset] of assets.entries()) {
      if (singleFileMaxSize && (asset.fileSize ?? 0) / 1024 > singleFileMaxSize) {
        showAlert('上传图片过大，请压缩后重新上传!');
        if (skipsOversized) continue;
        return undefined;
      }
      const request = toPhotoRequest(asset, position);
      if (!skipFileReadyWait) await waitForLocalFileReady(request.file.uri);
      requests.push(request);
    }
    return requests.length > 0 ? requests : undefined;
  }

  async function pickFrom(source: PhotoSource, options: PhotoPickerOptions) {
    const selectionLimit = source === 'camera' ? 1 : (options.selectionLimit ?? 1);
    const open = source === 'camera' ? imagePicker.openCamera : imagePicker.openAlbum;
    let assets: PickedAsset[];
    try {
      assets = await open({ ...COMPRESSION, ...options, selectionLimit });
    } catch (error) {
      showDetailAlert('选择照片发生错误', messageOf(error));
      return undefined;
    }
    let requests: UploadRequest[] | undefined;
    try {
      requests = await convert(selectionLimit > 1 ? assets.slice(0, selectionLimit) : assets, options);
    } catch (error) {
      toast.error('选择图片时发生错误！');
      console.warn('Could not prepare the picked photos:', error);
    }
    const taken = requests?.map(({ file }) => file.uri) ?? [];
    discardPicked(assets.filter(({ uri }) => !taken.includes(normalizeLocalFileUri(uri))));
    return requests;
  }

  /**
   * One pick at a time for all controls: a call while another is under way, and not given up, does nothing.
   * `onOpen` is the moment to seek the location; an earlier failure alert would displace the choice of source.
   */
  async function showImagePicker(
    options: PhotoPickerOptions,
    onPicked: OnPicked,
    onOpen?: () => unknown,
    signal = new AbortController().signal,
  ) {
    if (underWay && !underWay.aborted) return;
    underWay = signal;
    try {
      await requestImagePermission();
      const source = options.onlyCamera ? 'camera' : await chooseSource();
      if (!source) return;
      onOpen?.();
      const requests = await pickFrom(source, options);
      if (!requests) return;
      if (source === 'camera' && cameraPauseMs > 0) await sleep(cameraPauseMs);
      const handled = onPicked(requests, source);
      if (awaitsCaller) await handled;
    } finally {
      if (underWay === signal) underWay = undefined;
    }
  }

  return {
    showImagePicker,
    upLoadCameraImage: (options: PhotoPickerOptions = {}) => pickFrom('camera', options),
    upLoadLibraryImage: (options: PhotoPickerOptions = {}) => pickFrom('imageLibrary', options),
  };
}

export const photoPicker = createPhotoPicker({ skipsOversized: false, cameraPauseMs: 0, awaitsCaller: false });

/** The picker of `UploadFile`, which gives the camera a fixed time to write its file. */
export const olderPhotoPicker = createPhotoPicker({ skipsOversized: true, cameraPauseMs: 350, awaitsCaller: true });
