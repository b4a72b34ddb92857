import type { ExpandMpidResult, LegRef, NavigationEvent } from '../types';

const DEFAULT_BATCH = 10;

type Upload = (batch: LegRef & { carId?: string; eventList: NavigationEvent[] }) => unknown;

type Leg = Partial<ExpandMpidResult>;

const isSameLeg = (a: Leg, b: Leg) => a.orderId === b.orderId && a.stopSeq === b.stopSeq;

/** Buffers yaw and no-entry events, and uploads the latest of each kind at the pace that the server set for the leg. */
export class EventCollector {
  private events: NavigationEvent[] = [];
  private commonData: Leg = {};
  private timer?: ReturnType<typeof setTimeout>;

  constructor(private readonly send: Upload) {}

  get leg() {
    return this.commonData;
  }

  /** What is still buffered goes out under the leg before. */
  setCommonData(route: Leg) {
    if (this.commonData.orderId && !isSameLeg(route, this.commonData)) this.finish();
    this.commonData = { ...route };
    this.schedule();
  }

  /** `leg` is the one that ran when the event happened; the next may have begun while its position was sought. */
  add(event: NavigationEvent, leg = this.commonData) {
    const { carId, orderId, stopSeq, eventIntervalTime } = leg;
    if (!orderId || isSameLeg(leg, this.commonData)) {
      this.events.push(event);
      this.schedule();
    } else if (eventIntervalTime) this.send({ carId, orderId, stopSeq, eventList: [event] });
  }

  /** Uploads what is buffered at once, and forgets the leg. */
  finish() {
    if (this.timer !== undefined) this.upload();
    this.discard();
  }

  discard() {
    this.events = [];
    this.commonData = {};
    this.schedule();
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

  /** Whatever becomes of the call, its events are not sent again: they may have arrived. */
  private upload() {
    const { carId, orderId, stopSeq, eventMaxNum } = this.commonData;
    const latest = (type: NavigationEvent['eventType']) =>
      this.events.filter(({ eventType }) => eventType === type).slice(-(eventMaxNum || DEFAULT_BATCH));
    const eventList = [...latest('NAVIGATION_YAW'), ...latest('NAVIGATION_NO_ENTRY')];
    this.events = [];
    this.schedule();

    this.send({ carId, orderId, stopSeq, eventList });
  }
}
