/*
 * Keeps the items of a media control outside React state and runs their uploads, up to one at a
 * time for each item. Edits from inside pass through change, which stores the items, redraws and
 * reports them; a value from outside passes through followValue, which redraws but reports
 * nothing. Both end in show, which aborts the uploads of items that have gone. An upload's outcome
 * returns as a patch to its item and is dropped if the item has left or the list is closed.
 */
import { alert } from '@/platform/alert';
import type { PickedAsset } from '@/platform/pickers.types';
import { createEchoFilter } from '../echoFilter';
import { isSameIdList } from '../finishedFileIds';
import { discardPicked } from '../upload/localCopies';
import { readFileSize } from '../upload/localFile';
import { type ResendPolicy, uploadAttempt } from '../upload/uploadAttempt';
import type { UploadResult } from '../upload/uploadOutcome';
import type { WatermarkInfo } from '../watermark/watermarkCache';
import { createDraftItem, type MediaItem, type MediaLimits, type MediaType, validateItem } from './mediaItem';
import { idsAmong, idsOf, takeInValue, type ValueEntry } from './valueIntake';

export interface MediaListHost extends MediaLimits {
  /** The most items. */
  limit: number;
  multiple: boolean;
  mediaType: MediaType;
  enableWatermark: boolean;
  getWatermarkInfo(): Promise<WatermarkInfo | undefined>;
  onIdsChange?: (ids: string[]) => void;
  onItemsChange?: (items: readonly MediaItem[]) => void;
}

/** A time-out is not sent again: a video may already have taken minutes. */
const AFTER_LOST_CONNECTION: ResendPolicy = {
  when: ({ answer }) => answer?.transportFailure === 'connection',
  pauseMs: 600,
  pauseAfterLast: true,
};

const logVideoAnswer = ({ answer }: UploadResult) => console.info('[MediaUpload][video upload response]', answer);

/** The items of a media control and their uploads, without anything drawn. */
export class MediaList {
  items: readonly MediaItem[] = [];
  private isOpen = true;
  /**
   * The ids of the last value from outside. They tell a new value from one handed in again.
   */
  private receivedIds: string[] = [];
  /**
   * The ids the holder already knows, whether told to it or received from it. A change of status
   * alone leaves them equal, so onIdsChange stays quiet.
   */
  private reportedIds: string[] = [];
  /**
   * One controller for each running upload, by uid. An entry here also bars a second upload of the
   * same item.
   */
  private readonly stoppers = new Map<string, AbortController>();
  private readonly echoes = createEchoFilter();

  constructor(
    private readonly host: { readonly current: MediaListHost },
    private readonly draw: () => void,
  ) {}

  /** The returned function stops every upload; whatever arrives after it changes nothing. */
  open() {
    // Set again here because an effect may clean up and run once more on the same list.
    this.isOpen = true;
    return () => {
      this.isOpen = false;
      for (const stopper of this.stoppers.values()) stopper.abort();
    };
  }

  get room() {
    // The limit can fall below the number of items: a limit of 3 with 5 items gives 0, not -2.
    return Math.max(0, this.host.current.limit - this.items.length);
  }

  /** Shows a value from outside without reporting it back. */
  followValue(entries: readonly ValueEntry[]) {
    const ids = idsAmong(entries);
    const idsChanged = !isSameIdList(ids, this.receivedIds);
    // Stored before the early return below, so the next value is compared with this one even when
    // this one was an echo.
    this.receivedIds = ids;
    // A holder that hands back the ids just reported brings nothing new. Taking that value in
    // could drop drafts, which have no id yet.
    if (idsChanged && ids.length === entries.length && this.echoes.isEcho(ids)) return;

    const items = takeInValue(this.items, entries, { mediaType: this.host.current.mediaType, idsChanged });
    // The same array coming back means that nothing changed, so nothing is drawn.
    if (items === this.items) return;
    this.reportedIds = idsOf(items);
    this.show(items);
  }

  appendAssets(assets: PickedAsset[], sourceType: MediaItem['sourceType']) {
    // With a limit of 1 and one item held, room is 0, yet one asset is still taken; without
    // multiple it replaces the held item.
    const taken = Math.max(this.room, 1);
    discardPicked(assets.slice(taken));
    const drafts = assets.slice(0, taken).map((asset) => createDraftItem(asset, sourceType));
    if (drafts.length === 0) return;
    this.change(this.host.current.multiple ? [...this.items, ...drafts] : drafts);
    // The tiles appear before the files are read.
    requestAnimationFrame(() => {
      // The uploads start side by side. A draft removed before this frame is skipped by the check
      // in uploadItem.
      for (const draft of drafts) void this.uploadItem(draft);
    });
  }

  updateItem(uid: string, patch: Partial<MediaItem>) {
    this.updateItems(new Map([[uid, patch]]));
  }

  /** Several patches by `uid`, reported as one change. */
  updateItems(patches: ReadonlyMap<string, Partial<MediaItem>>) {
    // A result that arrives after its item was removed ends here, without a redraw or a report.
    if (!this.items.some(({ uid }) => patches.has(uid))) return;
    this.change(this.items.map((item) => (patches.has(item.uid) ? { ...item, ...patches.get(item.uid) } : item)));
  }

  removeItem(uid: string) {
    this.change(this.items.filter((item) => item.uid !== uid));
  }

  handleStopUpload({ uid }: MediaItem) {
    // Only gives the signal. The item changes its status when the attempt settles in uploadItem.
    this.stoppers.get(uid)?.abort();
  }

  /** Also the retry of a failed item. */
  async uploadItem(item: MediaItem) {
    if (!this.holds(item.uid) || this.stoppers.has(item.uid)) return;
    const stopper = new AbortController();
    this.stoppers.set(item.uid, stopper);
    const result = await this.checkAndSend(item, stopper.signal);
    // Removed before the item is patched, so that a retry pressed on the failed tile is not
    // refused as still running.
    this.stoppers.delete(item.uid);
    this.updateItem(item.uid, result);
  }

  private async checkAndSend(item: MediaItem, signal: AbortSignal): Promise<Partial<MediaItem>> {
    const { uid, kind, localUri: uri = '', name = '', mimeType: type = '' } = item;
    // A size of 0 counts as unknown, since drafts get 0 when the picker names none.
    const fileSize = item.fileSize || (await readFileSize(uri));
    const reason = validateItem({ ...item, fileSize }, this.host.current);
    if (reason) {
      this.alertVideo(item, '视频上传失败', reason);
      return { status: 'error', errorMessage: reason, fileSize };
    }

    // On a retry this also clears the old error and brings back the uploading face.
    this.updateItem(uid, { status: 'uploading', errorMessage: '', fileSize });
    const { enableWatermark, getWatermarkInfo } = this.host.current;
    const watermarked = enableWatermark && kind === 'image' && item.sourceType === 'camera';
    const outcome = await uploadAttempt(
      { file: { uri, name, type } },
      {
        watermarked,
        getWatermark: watermarked ? getWatermarkInfo : undefined,
        resend: AFTER_LOST_CONNECTION,
        onResult: kind === 'video' ? logVideoAnswer : undefined,
        signal,
      },
    );

    if (outcome.kind === 'uploaded') return { id: outcome.id, status: 'success', errorMessage: '' };
    if (outcome.kind === 'stopped') return { status: 'error', errorMessage: '上传已停止，可重传' };
    this.alertVideo(item, '视频请求失败', outcome.message || '接口失败，视频上传失败');
    return { status: 'error', errorMessage: outcome.message || '上传失败' };
  }

  private alertVideo({ uid, kind }: MediaItem, title: string, reason: string) {
    // Photos show their failure on the tile alone. A video removed in the meantime raises no alert
    // either.
    if (kind !== 'video' || !this.holds(uid)) return;
    const { maxSize } = this.host.current;
    alert({
      title,
      message: maxSize ? `${reason}\n最大支持上传${maxSize}MB视频` : reason,
      buttons: [{ text: '确定' }],
    });
  }

  private holds(uid: string) {
    // A closed list holds nothing, so no upload can start after closing.
    return this.isOpen && this.items.some((item) => item.uid === uid);
  }

  private show(items: readonly MediaItem[]) {
    this.items = items;
    // The items must be replaced before this loop, because holds looks them up in the new list.
    for (const [uid, stopper] of this.stoppers) if (!this.holds(uid)) stopper.abort();
    this.draw();
  }

  private change(items: readonly MediaItem[]) {
    if (!this.isOpen) return;
    this.show(items);
    this.host.current.onItemsChange?.(items);

    const ids = idsOf(items);
    if (isSameIdList(ids, this.reportedIds)) return;
    // Both records are made before the callback, so a holder that sets its value at once is
    // already recognised as an echo.
    this.reportedIds = ids;
    this.echoes.reported(ids);
    this.host.current.onIdsChange?.(ids);
  }
}
