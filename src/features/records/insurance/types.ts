import type { EnumRecord } from '@/core/enums';

export interface Policy {
  insuranceProductType?: EnumRecord | null;
  expireTime?: string | null;
  insuranceCompany?: string | null;
  /** Despite the plural, the id of one PDF. */
  insurancePolicyFiles?: string | null;
}
