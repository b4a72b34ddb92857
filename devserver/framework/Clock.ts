import dayjs, { type ConfigType, type ManipulateType } from 'dayjs';

/** The back end's time. It runs at the normal pace from wherever it was set. */
export class Clock {
  private offset = 0;

  now() {
    return dayjs(Date.now() + this.offset);
  }

  /** Now, or that far from now, as times travel: `clock.time(-2, 'hour')`. */
  time(amount = 0, unit: ManipulateType = 'day') {
    return this.now().add(amount, unit).format('YYYY-MM-DD HH:mm:ss');
  }

  /** Today, or that far from today, as "YYYY-MM-DD". */
  date(amount = 0, unit: ManipulateType = 'day') {
    return this.now().add(amount, unit).format('YYYY-MM-DD');
  }

  set(time: ConfigType) {
    this.offset = dayjs(time).valueOf() - Date.now();
  }

  advance(milliseconds: number) {
    this.offset += milliseconds;
  }
}
