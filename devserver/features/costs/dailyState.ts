/*
 * Sets up nine expense claims for the first driver, along with the cost items, bank branches and
 * card that the claim endpoints use. Age, cost item and number of trips follow from a claim's
 * index, and dates count back from the clock. One claim is rejected, which gives the update route
 * something it accepts.
 */
import type { ClaimBody } from '@/features/costs/daily/types';
import { drivers } from '../../fleet/people';
import { defineEnum, type EnumRecord } from '../../framework/enums';
import { defineState } from '../../framework/feature';
import { cycle, times } from '../../framework/rows';
import { auditStatus } from './reportState';

export const dailyCostItems = defineEnum(86200, {
  DAILY_TRAVEL: '交通费',
  DAILY_LODGING: '住宿费',
  DAILY_MEALS: '餐费',
});

export const BRANCHES = [
  { accountBank: '中国工商银行上海青浦支行', ehrBankName: '工商银行' },
  { accountBank: '中国建设银行南京江宁支行', ehrBankName: '建设银行' },
  { accountBank: '中国农业银行杭州萧山支行', ehrBankName: '农业银行' },
] as const;
export const CARD = {
  accountBank: BRANCHES[0].accountBank,
  bankName: BRANCHES[0].ehrBankName,
  bankNo: '6222021001116245702',
};

/**
 * A stored claim holds its cost item as an enum record, where the request body has its own form of
 * it; the server adds the other fields.
 */
export interface Claim extends Omit<ClaimBody, 'costItem'> {
  id: number;
  empId: string;
  createTime: string;
  costItem: EnumRecord;
  auditStatus: EnumRecord;
  auditRemark?: string;
}

/**
 * An id, not an index: it is compared with index + 1, so the first claim is the rejected one.
 */
export const REJECTED_CLAIM = 1;

export const dailyState = defineState(({ clock, files }) => {
  const receipt = files.picture('receipt', '车票');
  // Takes the number of days as a positive figure and negates it for the clock.
  const block = (daysAgo: number, departure: string, destination: string, cost: number) => ({
    departure,
    destination,
    cost,
    startTime: `${clock.date(-daysAgo)} 08:00:00`,
    endTime: `${clock.date(-daysAgo)} 11:30:00`,
    remark: '异地接车',
  });
  // daysAgo runs 2, 17, 32 and on to 122. The first trip lies a day before that; the first two
  // claims add a second trip on the day itself, so claim 1 comes to 139.5 + 67 = 206.5.
  const claims = times(9, (index): Claim => {
    const daysAgo = 2 + index * 15;
    const isRejected = index + 1 === REJECTED_CLAIM;
    return {
      id: index + 1,
      empId: drivers[0].empId,
      createTime: clock.time(-daysAgo),
      costItem: cycle<EnumRecord>([dailyCostItems.DAILY_TRAVEL, dailyCostItems.DAILY_LODGING], index),
      auditStatus: isRejected ? auditStatus.AUDITSTATUS_LOSE : auditStatus.AUDITSTATUS_ALREADY,
      auditRemark: isRejected ? '金额与车票不符' : undefined,
      dailyCostApplyDetailList: [
        block(daysAgo + 1, '上海', '南京', 139.5 + index * 10),
        ...(index < 2 ? [block(daysAgo, '南京', '合肥', 67)] : []),
      ],
      attachment: [receipt],
      accountName: drivers[0].driverName,
      bankCardNumber: CARD.bankNo,
      accountBank: CARD.accountBank,
      bankName: CARD.bankName,
    };
  });
  return { claims };
});
