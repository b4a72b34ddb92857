/*
 * Decides, without state or requests, how a month of pay reads, whether its card may be changed,
 * and whether a card number fits its bank.
 */
import { holds } from '@/core/isAlike';
import { PAY_ITEMS } from './payItems';
import type { CardChange, PayRecord, SalaryDetail } from './types';

const NOT_PAID = 50101;
const FAILED = 50102;
const PAID = 50103;

export function payStatusText({ payStatus }: PayRecord) {
  if (payStatus?.key === PAID) return '发放成功';
  return payStatus?.key === FAILED ? '发放失败' : '未发放';
}

/**
 * A failure reason wins over the sum. The number 0 gives empty text, while the text "0.00" gives
 * "0.00元".
 */
export const payNoticeText = ({ payFailedReason, actSalary }: PayRecord) =>
  payFailedReason || (actSalary ? `${actSalary}元` : '');

/**
 * A missing or zero key refuses the change; 50102 and any key not named above allow it.
 */
export const canChangeCard = ({ payStatus }: PayRecord) =>
  Boolean(payStatus?.key && payStatus.key !== PAID && payStatus.key !== NOT_PAID);

export const goesToCard = (months: readonly Partial<PayRecord>[], { year, month, reBankAccount }: CardChange) =>
  months.some((record) => holds(record, { year, month, bankAccount: reBankAccount }));

/** `bank` is the display text of the chosen bank. */
export function cardNumberError(cardNumber: string, bank: string | undefined) {
  // An empty number is left to the field's `required` rule.
  if (!cardNumber || !bank) return undefined;
  return cardNumber.length === (bank === '招商银行' ? 16 : 19) ? undefined : '银行卡号输入错误';
}

/** The number 0 leaves its row out; the text "0.00" does not. */
export const compositionRows = (detail: SalaryDetail) =>
  PAY_ITEMS.map(([field, title]) => ({ title, num: detail[field] })).filter(({ num }) => num);
