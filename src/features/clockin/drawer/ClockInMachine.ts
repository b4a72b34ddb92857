import dayjs from 'dayjs';
import { showAlert } from '@/core/alerts';
import { getSystemTimeStamp } from '@/core/api/access';
import { messageOf } from '@/core/errorMessage';
import { DATE_TIME } from '@/core/helpers/time';
import { type Answer, hasData, SUCCESS as OK } from '@/core/http/envelope';
import type { LocationError, LocationFix } from '@/core/location/AMapGeolocation';
import { showConsequence } from '@/core/location/failure';
import { device } from '@/platform/device';
import type { Position } from '@/platform/location/types';
import { createObservable } from '@/platform/observable';
import { settings } from '@/platform/settings';
import { toast } from '@/platform/toast';
import { selectCurrentLimitingLocation, selectLocation } from './api';
import type { ClockInSource, PunchOutcome } from './ClockInSource';
import { carPositionOf, isInside, mergeFenceInfo } from './fenceRules';
import { isInternal } from './punchRequest';
import { checkSiteCode, readSiteCode, SCAN_FAILED } from './siteCode';
import { CLOCK_STATUS, type ClockSiteInfo, type ClockStatus, type FenceCheckResult } from './types';

const { POSITIONING, OUT_OF_RANGE, READY_TO_CLOCK, CLOCKING, SUCCESS } = CLOCK_STATUS;
const CLOSE_AFTER_MS = 2000;

export const NO_COORDINATES = '当前经纬度获取失败，请检查手机定位是否开启';

export interface ClockInState {
  status: ClockStatus;
  statusMessage: string;
  /** Undefined until a press or the driver's wish: then the site's setting decides, which can arrive after the opening. */
  scanMode?: boolean;
  /** After a press without success a code in view starts nothing, until the driver asks for the scanner again. */
  scanPaused: boolean;
  /** The phone's time at the last positioning. */
  punchTime: string;
  confirmedTime?: string | null;
  position?: LocationFix;
  carPosition?: Position;
  fenceInfo?: FenceCheckResult;
}

const now = () => dayjs().format(DATE_TIME);
const refused = (status: ClockStatus, alert: string): PunchOutcome => ({ accepted: false, status, alert });

/** One opening of a clock-in drawer. Once it has ended, no late answer or timer shows or sends anything. */
export class ClockInMachine {
  readonly state;
  private active = false;
  private scanBusy = false;
  private checkingRange = false;
  /** Why the last positioning had no position. */
  private failure?: LocationError;
  private statusBeforePress: ClockStatus = READY_TO_CLOCK;
  private closeTimer?: ReturnType<typeof setTimeout>;

  constructor(
    private readonly source: () => ClockInSource,
    private readonly locate: () => Promise<LocationFix | undefined>,
  ) {
    this.state = createObservable<ClockInState>({
      status: POSITIONING,
      statusMessage: '',
      scanPaused: false,
      punchTime: now(),
    });
  }

  /** Makes the one check of an opening. */
  async open() {
    this.active = true;
    const found = await this.positioning();
    if (!found) return;
    if (isInternal(this.source().businessType)) {
      const answer = await selectLocation(this.fenceQuery(found.site, found.position));
      this.handleLocationResponse(answer, { periodic: false });
    } else this.setRange(READY_TO_CLOCK, { statusMessage: '您已在打卡范围内' });
  }

  end() {
    this.active = false;
    clearTimeout(this.closeTimer);
  }

  showScanner = () => this.update({ scanMode: true, scanPaused: false });

  /** Punches; `scannedAt` is the server's time of an accepted site code. */
  onPress = async (scannedAt?: string) => {
    if (!this.active || this.punching) return;
    this.statusBeforePress = this.state.get().status;
    this.update({ status: CLOCKING });
    const outcome = await this.attemptPunch(scannedAt).catch(() => refused(READY_TO_CLOCK, '打卡失败，请重试'));
    // Also whoever has closed the drawer is told of his clock-in.
    if (outcome.accepted && outcome.toast) toast.success(outcome.toast);
    if (!this.active) return;

    if (outcome.accepted) {
      this.update({ status: SUCCESS, confirmedTime: outcome.clockedAt });
      this.closeTimer = setTimeout(() => this.source().close(), CLOSE_AFTER_MS);
      return;
    }
    const scanMode = this.source().forceQRScan || this.state.get().scanMode;
    this.update({ status: outcome.status ?? this.statusBeforePress, scanMode, scanPaused: true });
    if (outcome.alert) showConsequence(outcome.alert, this.failure);
  };

  onScanResult = async ({ data }: { data: string }) => {
    if (!this.active || this.punching || this.scanBusy || this.state.get().scanPaused) return;
    this.scanBusy = true;
    try {
      await this.punchByCode(data);
    } catch {
      if (this.active) toast.error('获取当前时间失败，请检查网络连接！');
      this.alert(SCAN_FAILED);
    } finally {
      this.scanBusy = false;
    }
  };

  updateLocation = async () => {
    const position = await this.locate().catch(() => undefined);
    if (position?.latitude && position.longitude) this.update({ position });
  };

  requestLimitingLocation = async () => {
    const { position } = this.state.get();
    if (!position || this.checkingRange) return;
    this.checkingRange = true;
    const answer = await selectCurrentLimitingLocation(this.fenceQuery(this.source().site, position));
    this.checkingRange = false;
    this.handleLocationResponse(answer, { periodic: true });
  };

  private get punching() {
    const { status } = this.state.get();
    return status === CLOCKING || status === SUCCESS;
  }

  private update(fields: Partial<ClockInState>) {
    if (this.active) this.state.set({ ...this.state.get(), ...fields });
  }

  private alert(message: string) {
    if (this.active) showAlert(message);
  }

  /** From a press on, only that press's outcome changes the status. */
  private setRange(status: ClockStatus, fields: Partial<ClockInState> = {}) {
    // A code can be scanned before the first check has answered; a refusal must not return to waiting for it.
    if (this.punching && this.statusBeforePress === POSITIONING) this.statusBeforePress = status;
    this.update(this.punching ? fields : { ...fields, status });
  }

  private fenceQuery(site: ClockSiteInfo, { latitude, longitude }: Position) {
    const { orderId, locationCode } = this.source();
    return { orderId, locationCode, locationName: site.name, latitude, longitude };
  }

  /** The site and the phone's position, both fresh; nothing when either is not to be had. */
  private async positioning() {
    this.update({ punchTime: now() });
    let site: ClockSiteInfo;
    try {
      site = await this.source().lookUp();
    } catch (error) {
      if (this.active) this.source().onLookUpRefused(messageOf(error));
      // The drawer closes over this, and no further alert may take the place of the reason.
      this.end();
      return;
    }
    if (!this.active) return;

    this.failure = undefined;
    const position = await this.locate().catch((error) => {
      this.failure = error;
    });
    if (!position?.latitude || !position.longitude) {
      this.setRange(OUT_OF_RANGE);
      if (position) this.alert(NO_COORDINATES);
      else if (this.active) showConsequence('定位失败，请重试', this.failure);
      return;
    }
    this.update({ position });
    return this.active ? { site, position } : undefined;
  }

  private handleLocationResponse(answer: Answer<FenceCheckResult>, { periodic }: { periodic: boolean }) {
    const { fenceInfo, carPosition } = this.state.get();
    if (hasData(answer)) {
      this.setRange(isInside(answer.data) ? READY_TO_CLOCK : OUT_OF_RANGE, {
        statusMessage: answer.data.message || answer.message || '',
        fenceInfo: mergeFenceInfo(fenceInfo, answer.data),
        carPosition: carPositionOf(answer.data) ?? carPosition,
      });
    } else if (!periodic) {
      const statusMessage = (answer?.code !== OK && answer?.message) || '位置检查失败';
      this.setRange(OUT_OF_RANGE, { statusMessage, fenceInfo: answer?.data ?? undefined });
      this.alert(statusMessage);
    }
  }

  private async attemptPunch(scannedAt?: string): Promise<PunchOutcome> {
    const found = await this.positioning();
    if (!found) return refused(READY_TO_CLOCK, '当前定位信息获取失败，请退出重试！');

    if (isInternal(this.source().businessType) && !scannedAt) {
      const refusal = await this.verifyLocationPromise(found.site, found.position);
      if (refusal) return refused(OUT_OF_RANGE, refusal);
    }
    if (!this.active) return { accepted: false };
    const pressedAt = this.state.get().punchTime;
    return this.source().punch({ ...found, pressedAt, scannedAt, phoneDeviceNo: device.uniqueId });
  }

  /** Gives the reason why the driver may not punch here, if there is one. */
  private async verifyLocationPromise(site: ClockSiteInfo, position: Position) {
    const answer = await selectLocation(this.fenceQuery(site, position));
    if (!hasData(answer)) return '位置验证失败，请检查网络连接后重试';
    this.update({ statusMessage: answer.data.message || answer.message || '' });
    return isInside(answer.data) ? undefined : '位置验证失败，您不在打卡范围内，请确保在指定区域内打卡';
  }

  private async punchByCode(code: string) {
    const read = readSiteCode(code, settings.SITE_CODE_KEY);
    if ('refusal' in read) return this.alert(read.refusal);
    const serverTime = (await getSystemTimeStamp())?.data;
    if (!serverTime) return;
    const checked = checkSiteCode(read.payload, serverTime, this.source().site.name);
    if ('refusal' in checked) return this.alert(checked.refusal);
    this.update({ scanMode: false });
    await this.onPress(checked.scannedAt);
  }
}
