import { type Answer, isTransportFailure } from '@/core/http/envelope';
import type { ExpandMpidResult, LegRef, NavigationEvent } from '../types';

const DEFAULT_BATCH = 10;

type Upload = (batch: LegRef & { carId?: string; eventList: NavigationEvent[] }) => Promise<Answer>;

/** Buffers yaw and no-entry events, and uploads the latest of each kind at the pace that the server set for the leg. */
export class EventCollector {
  private events: NavigationEvent[] = [];
  private commonData: Partial<ExpandMpidResult> = {};
  private timer?: ReturnType<typeof setTimeout>;

  constructor(private readonly send: Upload) {}

  setCommonData(route: Partial<ExpandMpidResult>) {
    this.commonData = { ...route };
    this.schedule();
  }

  add(event: NavigationEvent) {
    this.events.push(event);
    this.schedule();
  }

  /** Uploads what is buffered at once, and forgets the leg. */
  finish() {
    if (this.timer !== undefined) void this.upload();
    this.discard();
  }

  discard() {
    this.events = [];
    this.setCommonData({});
  }

  private schedule() {
    const { eventIntervalTime } = this.commonData;
    if (eventIntervalTime && this.events.length > 0) {
      this.timer ??= setTimeout(() => this.upload(), eventIntervalTime * 1000);
    } else {
      clearTimeout(this.timer);
      this.timer = undefined;
    }
  }

  private async upload() {
    const { carId, orderId, stopSeq, eventMaxNum } = this.commonData;
    const latest = (type: NavigationEvent['eventType']) =>
      this.events.filter(({ eventType }) => eventType === type).slice(-(eventMaxNum || DEFAULT_BATCH));
    const eventList = [...latest('NAVIGATION_YAW'), ...latest('NAVIGATION_NO_ENTRY')];
    this.events = [];
    this.schedule();

    const answer = await this.send({ carId, orderId, stopSeq, eventList });
    const sameLeg = orderId === this.commonData.orderId && stopSeq === this.commonData.stopSeq;
    if (!isTransportFailure(answer) || !sameLeg) return;
    this.events.unshift(...eventList);
    this.schedule();
  }
}
