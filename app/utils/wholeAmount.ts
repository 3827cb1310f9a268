/** An amount as a number: people type "50.000", and that is no 50. */
export const wholeAmount = (amount: unknown) =>
  Number(typeof amount === 'string' ? amount.replace(/\.(?=\d{3}(?!\d))/g, '') : amount);
