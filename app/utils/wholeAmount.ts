const GROUPED = /^-?[1-9]\d{0,2}(\.\d{3})+$/;

/** An amount as a number: people type "50.000", and that is no 50. Databases print 5000 as "5000.000". */
export const wholeAmount = (amount: unknown) =>
  Number(typeof amount === 'string' && GROUPED.test(amount.trim()) ? amount.replaceAll('.', '') : amount);
