import type { Amount } from '@/core/money';

/** Keeps the digits and at most that many decimals. A trailing point stays, since the user is still typing. */
export const typedNumber = (decimals: number) => (typed: Amount) => {
  const [whole = '', ...fraction] = String(typed ?? '')
    .replace(/[^\d.]/g, '')
    .split('.');
  return fraction.length > 0 ? `${whole || 0}.${fraction.join('').slice(0, decimals)}` : whole;
};
