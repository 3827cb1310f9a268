/** A number as its fields and servers want it: people paste it as it is written, "0912 345 678". */
export const withoutBlanks = (number: unknown) => String(number ?? '').replace(/\s/g, '');
