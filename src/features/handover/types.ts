import type { EnumRecord } from '@/core/enums';

export type HandoverType = 'CHANGE' | 'QUIT' | 'PICK_CAR';

export interface HandoverCheckDetail {
  /** "WHETHER_YES", "WHETHER_NO", or the empty text while unanswered. */
  whether?: string | null;
  /** File ids, or the empty text once every photo is removed. The tank has a single id. */
  annexList?: string[] | string | null;
  explain?: string | null;
  number?: string | number | null;
}

/** By check key. A pick-up also keeps the file id of its `acceptanceForm` here. */
export type CheckDetails = Partial<Record<string, HandoverCheckDetail | string | null>>;

interface HandoverFields {
  carHandoverId: string;
  carId?: string | null;
  trailerId?: string | null;
  handoverPlace?: string | null;
  transferorCode?: string | null;
  transferorName?: string | null;
  receiverCode?: string | null;
  receiverName?: string | null;
  transferorRemark?: string | null;
  receiverRemark?: string | null;
  carHandoverDetail?: CheckDetails | null;
  trailerHandoverDetail?: CheckDetails | null;
  /** The transferor's signature. */
  confirmImg?: string | null;
  /** The receiver's signature. */
  receiverImg?: string | null;
}

export interface HandoverRecord extends HandoverFields {
  handoverType?: EnumRecord | null;
  handoverContent?: EnumRecord | null;
  handoverStatus?: EnumRecord | null;
  handoverPromise?: EnumRecord | null;
  handoverIsNormal?: EnumRecord | null;
  createTime?: string | null;
}

/** A record as it is sent: enums go by name. */
export interface HandoverBody extends HandoverFields {
  handoverType?: string;
  handoverContent?: string;
  handoverPromise?: string;
  handoverIsNormal?: string;
}

export interface Confirmation {
  receiverRemark: string;
  carHandoverId: string;
  receiverImg: string;
}

export interface TankInfo {
  /** In litres. */
  number?: number | string | null;
  /** The expected cost of filling up, in yuan. */
  cost?: number | string | null;
}

export interface HandoverQrPayload {
  loginName?: string;
  userName?: string;
  handoverType: HandoverType;
  curCarHandoverId: string;
}

export interface DetailParams {
  carHandoverId: string;
  mode?: 'view' | 'updateInfo' | 'confirmInfo';
  role?: 'transferor' | 'receiver';
}
