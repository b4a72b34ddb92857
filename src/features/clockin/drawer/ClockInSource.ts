import type { PunchFacts } from './punchRequest';
import type { ClockSiteInfo, ClockStatus } from './types';

/** Its texts are shown only if the drawer is still open. */
export type PunchOutcome =
  | { accepted: true; clockedAt?: string | null; toast?: string }
  | {
      accepted: false;
      /** By default the status before the press. */
      status?: ClockStatus;
      alert?: string;
    };

export type SendPunch = (facts: PunchFacts) => Promise<PunchOutcome>;

/** What differs between the drawers that clock in. */
export interface ClockInSource {
  orderId?: number | string;
  businessType?: string;
  locationCode?: string;
  /** The site as last looked up; empty until then. */
  site: ClockSiteInfo;
  /** Opens with the scanner, and returns to it after a press without success. */
  forceQRScan: boolean;
  /** Shows the site's fences and keeps checking while the driver is outside them. */
  watchesFence: boolean;
  /** The punch names its place by the phone's address, not by the site. */
  sendsAddress: boolean;
  /** Reads the site and its channel afresh, at the opening and at each press. */
  lookUp(): Promise<ClockSiteInfo>;
  /** `lookUp` has rejected with this message. */
  onLookUpRefused(message: string): void;
  punch: SendPunch;
  close(): void;
}
