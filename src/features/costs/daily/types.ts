/*
 * Describes a daily claim in its three shapes: the values the form holds, the body that is sent
 * and the records that are read back. `BlockValues` keeps places and times as pairs, which
 * `claimBody` flattens into one `DailyCostApplyDetail` per block. The remaining types cover the
 * list query, the approval trail and the bank look-ups.
 */
import type { EnumRecord } from '@/core/enums';
import type { Id } from '@/core/id';
import type { DateValue } from '@/forms/widgets/date/dateText';
import type { Choice } from '@/forms/widgets/searchSelect/sections';

export type ClaimId = Id;
export type FormType = 'add' | 'edit' | 'view';

/** One cost block. */
export interface DailyCostApplyDetail {
  departure?: string | null;
  destination?: string | null;
  startTime?: string | null;
  endTime?: string | null;
  cost?: number | string | null;
  remark?: string | null;
}

export interface AccountValues {
  accountName: string;
  bankCardNumber: string;
  accountBank: string;
  bankName: string;
}

export interface ClaimBody extends AccountValues {
  /** The name of an enum record. */
  costItem: string;
  attachment: string[];
  dailyCostApplyDetailList: DailyCostApplyDetail[];
}

/**
 * The cost item is sent as a bare name but read back as an enum record, hence the `Omit`. All
 * fields are optional, so `{}` can stand for no claim opened.
 */
export interface DailyCostApply extends Partial<Omit<ClaimBody, 'costItem'>> {
  dailyCostApplyId?: ClaimId;
  costItem?: EnumRecord | null;
  auditStatus?: EnumRecord | null;
}

export interface ClaimRow extends Pick<DailyCostApply, 'costItem' | 'auditStatus'> {
  dailyCostApplyId: ClaimId;
  payStatus?: EnumRecord | null;
  totalCost?: number | null;
  auditRemark?: string | null;
  dailyCostApplyDetailGroupVo?: { startTime?: string | null; endTime?: string | null; location?: string } | null;
}

export interface ClaimQuery {
  page: number;
  pageSize: number;
  queryData: {
    /**
     * A formatted date here, whereas the filter in the store holds a number of months.
     */
    startCreateTime?: string;
    costItemList?: string[];
    payStatusList?: string[];
    auditStatusList?: string[];
  };
}

export interface OaNode {
  nodeName?: string;
  handlerName?: string;
  time?: string;
  /** The handler's opinion. */
  operate?: string;
  note?: string;
}

export interface OaApproval {
  oaId?: number | string;
  auditStatus?: { value: string } | null;
  createTime?: string;
  createName?: string;
  oaDataList?: OaNode[] | null;
}

export interface DriverBankCard {
  name?: string;
  accountBank?: string;
  bankName?: string;
  bankNo?: string;
}

export interface BankQuery {
  page: number;
  pageSize: number;
  queryData: { accountBank: string };
}

export interface BankBranch {
  accountBank: string;
  /** The bank's type. */
  ehrBankName?: string;
}

export interface BlockValues {
  /**
   * Departure first, then destination; either may still be unchosen.
   */
  port: (Choice | undefined)[];
  /**
   * Start first, then end.
   */
  time: DateValue[];
  cost: string;
  remark: string;
}

/**
 * Only the first block carries the cost item, which applies to the whole claim.
 */
export type FirstBlockValues = BlockValues & { costItem: [string] };
export type PhotoValues = { annexList: string[] };
