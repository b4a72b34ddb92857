import Big from 'big.js';

/** A figure as forms and answers hold it. Whatever is not a number counts as 0. */
export type Amount = number | string | null | undefined;

function exact(amount: Amount) {
  const number = Number(amount);
  return new Big(Number.isFinite(number) ? number : 0);
}

export const sum = (amounts: readonly Amount[]) =>
  amounts.reduce((total: Big, amount) => total.plus(exact(amount)), new Big(0)).toNumber();

export const subtract = (from: Amount, ...amounts: Amount[]) => exact(from).minus(sum(amounts)).toNumber();

export const multiply = (...factors: Amount[]) =>
  factors.reduce((product: Big, factor) => product.times(exact(factor)), new Big(1)).toNumber();

/** Division by nothing gives 0. */
export const divide = (dividend: Amount, divisor: Amount) =>
  exact(divisor).eq(0) ? 0 : exact(dividend).div(exact(divisor)).toNumber();

/** Halves go away from zero. */
export const round = (amount: Amount, decimals = 2) => exact(amount).round(decimals, Big.roundHalfUp).toNumber();

/** Cuts toward zero. */
export const truncate = (amount: Amount, decimals = 2) => exact(amount).round(decimals, Big.roundDown).toNumber();

/** The rounded amount with exactly that many decimals: 120.5 gives "120.50". */
export const toFixed = (amount: Amount, decimals = 2) => exact(round(amount, decimals)).toFixed(decimals);
