import type { EnumRecord } from '@/core/enums';

export interface StepScreenParams {
  orderId: string;
  orderSectionId: string;
  orderType?: EnumRecord | null;
  /** This end of the leg is neither the order's first stop nor its last. */
  intermediateSiteFlag?: boolean;
  /** No step can be worked, and nothing opens by itself. */
  isView?: boolean;
}

export interface DepartureParams extends StepScreenParams {
  /** The trailer that the leg should have. */
  trailerId?: string | null;
}
