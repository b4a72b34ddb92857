import type { EnumRecord } from '@/core/enums';

export interface TrailerBindRecord {
  id: number | string;
  /** "OPERATE_BIND" is a binding, any other name an unbinding. */
  operateType?: EnumRecord | null;
  createTime?: string;
  orderId?: string;
  operateAddress?: string;
  carId?: string;
  trailerId?: string;
  actualSchedule?: string;
  businessType?: EnumRecord | null;
}

/** What the bind drawer's form starts with. */
export interface BindDrawerValues {
  orderId?: string;
  carId?: string;
  trailerId?: string;
  operateAddress?: string;
  locationName?: string;
  locationCode?: string;
}

export interface BindOperation extends BindDrawerValues {
  operateType: 'OPERATE_BIND' | 'OPERATE_UNBUNDLING';
  remark: string;
}

/** Empty when the server sent no list at all. */
export type BindStatus = 'bind' | 'unBind' | '';
