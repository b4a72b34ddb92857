/*
 * Keeps the tiles of a photo control and runs an upload for each photo added or retried. A change
 * of tiles replaces the array and asks for a redraw; a finished upload or a deletion also reports
 * the ids to the host. Tiles and running uploads are joined by a numeric key, not by position. An
 * aborted upload ends silently, so whoever aborts it settles what becomes of the tile. `open`
 * makes the first report, and the function it returns ends the uploads still running.
 */
import { showDetailAlert } from '@/core/alerts';
import { createEchoFilter } from '../echoFilter';
import { finishedFileIds, isSameIdList } from '../finishedFileIds';
import { type AttemptOptions, type ResendPolicy, uploadAttempt } from '../upload/uploadAttempt';
import { isNetworkUploadFailure, type UploadFailure } from '../upload/uploadOutcome';
import type { UploadRequest } from '../upload/uploadRequest';
import type { WatermarkInfo } from '../watermark/watermarkCache';
import { alertPhotoFailure, alertUploadFailed, logRefusal } from './photoFailures';

export interface PhotoTile {
  /** Stays with the tile when others are deleted, so that an upload ends on the tile that started it. */
  key: number;
  /** Empty until the upload has succeeded. */
  id: string;
  status: 'stored' | 'uploading' | 'failed';
  /** What a retry sends. */
  request?: UploadRequest;
}

/** Where and when a camera photo was located. */
export type PhotoPlace = Pick<WatermarkInfo, 'address' | 'time'>;

/**
 * The list reads `current` when it reports, so an upload that ends late calls the callbacks of
 * that moment, not those of its start.
 */
export interface PhotoListHost {
  uploadNeedMark: boolean;
  enableUploadControl: boolean;
  getWatermarkInfo(): Promise<WatermarkInfo | undefined>;
  getCachedWatermark(): WatermarkInfo | undefined;
  onChange(ids: string[], place?: PhotoPlace): void;
  onPositionsChange(ids: string[]): void;
}

interface Send extends Pick<AttemptOptions, 'getWatermark' | 'resend'> {
  onFailure(failure: UploadFailure): void;
  getPlace?: () => PhotoPlace | undefined;
}

const AT_ONCE: ResendPolicy = { when: isNetworkUploadFailure, pauseMs: 0 };

/** The tiles of a multi-photo control and their uploads, without anything drawn. */
export class PhotoList {
  tiles: readonly PhotoTile[];
  private nextKey = 0;
  /**
   * Holds an entry from the start of an upload until it ends or is aborted; stopping and deleting
   * find the controller here.
   */
  private readonly running = new Map<number, { controller: AbortController; awaitsWatermark(): boolean }>();
  private readonly echoes = createEchoFilter();

  constructor(
    ids: string[],
    private readonly host: { readonly current: PhotoListHost },
    private readonly draw: () => void,
  ) {
    // Set directly, not through `show`, so that constructing a list does not ask for a redraw.
    this.tiles = this.storedTiles(ids);
  }

  /** Starts reporting; the returned function stops every upload. */
  open() {
    this.report();
    return () => this.abortAll();
  }

  /** Takes over a value from outside, unless it only repeats what the control shows or has reported. */
  followValue(ids: string[]) {
    if (this.echoes.isEcho(ids) || isSameIdList(ids, finishedFileIds(this.ids))) return;
    this.replaceAll(ids);
  }

  replaceAll(ids: string[]) {
    // Uploads are stopped first, since the new tiles get new keys even for ids shown before: a
    // late result would match no tile and still set off a report.
    this.abortAll();
    this.show(this.storedTiles(ids));
    this.report();
  }

  uploadCameraPhoto(request: UploadRequest) {
    const { uploadNeedMark, getWatermarkInfo, getCachedWatermark } = this.host.current;
    this.add(request, {
      getWatermark: uploadNeedMark ? getWatermarkInfo : undefined,
      resend: AT_ONCE,
      getPlace() {
        const watermark = getCachedWatermark();
        return watermark && { address: watermark.address, time: watermark.time };
      },
      onFailure(failure) {
        logRefusal(request, failure);
        alertPhotoFailure(failure);
      },
    });
  }

  /** Album photos were taken elsewhere, so they carry no watermark. */
  uploadImageFiles(requests: UploadRequest[]) {
    // Counts over the whole batch: of three refused photos each goes to the log, but only the
    // first to the alert. Failures of another kind go there each time.
    let refusals = 0;
    for (const request of requests) {
      this.add(request, {
        onFailure(failure) {
          logRefusal(request, failure);
          if (failure.kind !== 'refused' || ++refusals === 1) alertPhotoFailure(failure);
        },
      });
    }
  }

  handleStopUpload(key: number) {
    const upload = this.running.get(key);
    if (!upload) return;
    // A retry never looks a watermark up, so a photo stopped before it had one must be taken again.
    this.patch(key, upload.awaitsWatermark() ? { status: 'failed', request: undefined } : { status: 'failed' });
    this.abort(key);
  }

  handleRetryUpload(key: number) {
    const tile = this.tiles.find((candidate) => candidate.key === key);
    if (tile?.status !== 'failed') return;
    if (!tile.request) return showDetailAlert('无法重传', '该项目没有可用的上传数据，请删除后重新上传');
    this.patch(key, { status: 'uploading' });
    void this.upload(key, tile.request, { resend: AT_ONCE, onFailure: alertUploadFailed });
  }

  handleDelete(key: number) {
    this.abort(key);
    this.show(this.tiles.filter((tile) => tile.key !== key));
    this.commitImages();
  }

  private get ids() {
    return this.tiles.map((tile) => tile.id);
  }

  private storedTiles(ids: string[]): PhotoTile[] {
    return ids.map((id) => ({ key: this.nextKey++, id, status: 'stored' }));
  }

  private add(request: UploadRequest, send: Send) {
    const key = this.nextKey++;
    this.show([...this.tiles, { key, id: '', status: 'uploading', request }]);
    void this.upload(key, request, send);
  }

  private async upload(key: number, request: UploadRequest, { getWatermark, resend, getPlace, onFailure }: Send) {
    const controller = new AbortController();
    // Asked at the moment of a stop, because the request may gain its mark text while the attempt
    // runs. Without `getWatermark` the answer is false.
    this.running.set(key, { controller, awaitsWatermark: () => !!getWatermark && request.markText === undefined });
    const outcome = await uploadAttempt(request, {
      watermarked: this.host.current.uploadNeedMark,
      waitForFile: true,
      getWatermark,
      resend,
      signal: controller.signal,
    });
    // After a stop and a retry the same key belongs to a newer attempt, so the old one has to
    // leave before it touches `running` or the tile.
    if (outcome.kind === 'stopped' || controller.signal.aborted) return;
    this.running.delete(key);

    if (outcome.kind === 'uploaded') {
      this.patch(key, { id: outcome.id, status: 'stored', request: undefined });
      this.commitImages(getPlace?.());
      return;
    }
    // Without the retry face a failed tile could only stand in the way.
    if (this.host.current.enableUploadControl) this.patch(key, { status: 'failed' });
    else this.handleDelete(key);
    onFailure(outcome);
  }

  private abort(key: number) {
    this.running.get(key)?.controller.abort();
    this.running.delete(key);
  }

  private abortAll() {
    for (const key of [...this.running.keys()]) this.abort(key);
  }

  private patch(key: number, changes: Partial<PhotoTile>) {
    this.show(this.tiles.map((tile) => (tile.key === key ? { ...tile, ...changes } : tile)));
  }

  private show(tiles: readonly PhotoTile[]) {
    this.tiles = tiles;
    this.draw();
  }

  private report(place?: PhotoPlace) {
    // Noted before the host hears of it, because the host may hand the same ids straight back as
    // its value.
    this.echoes.reported(finishedFileIds(this.ids));
    // Tiles without a finished upload report an empty text, so the ids keep their places, as in
    // `['A', '', '', 'D']`.
    this.host.current.onChange(this.ids, place);
  }

  /**
   * Successful uploads and deletions come through here; the opening report and a value taken over
   * do not, so they send no positions.
   */
  private commitImages(place?: PhotoPlace) {
    this.report(place);
    this.host.current.onPositionsChange(this.ids);
  }
}
