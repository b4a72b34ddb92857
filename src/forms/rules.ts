/** Zero or more, with at most two decimals and no superfluous leading zero. */
export const moneyReg = /^(0|[1-9]\d*)(\.\d{1,2})?$/;

/** As `moneyReg`, with at most three decimals. */
export const numberThreeDotReg = /^(0|[1-9]\d*)(\.\d{1,3})?$/;

/** As `moneyReg`, but above zero. */
export const mm = /^(?!0(\.0+)?$)(0|[1-9]\d*)(\.\d{1,2})?$/;

/** The penalty points of a driving licence: 0 to 12. */
export const deductPoints = /^(\d|1[0-2])$/;

export function formatBankCardNumber(value: string | number | null | undefined, fallback = '--'): string {
  return value ? String(value).replace(/\d{4}(?=\d)/g, '$& ') : fallback;
}
