/** The header bar and the top block of a month's pay, which run into each other. */
export const PAY_BLUE = '#0F00D1';
