/** The number of a scratch card, or one that a phone has saved, without the blanks with which people write it. */
export const withoutBlanks = (number: unknown) => String(number ?? '').replace(/\s/g, '');
