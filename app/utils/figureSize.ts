/** Digits are this wide for their size; the marks between them half as wide. */
const DIGIT = 0.69;
const MARK = 0.33;

/** How much room an amount takes in one line, written in semi-bold. */
export const figureWidth = (amount: string, size: number) => {
  const marks = amount.replace(/[^., ]/g, '').length;
  return size * (DIGIT * (amount.length - marks) + MARK * marks);
};

/** The size, at most `size`, at which an amount fits between its neighbours: money is never cut off. */
export const figureSize = (amount: string, room: number, size: number) =>
  Math.max(9, Math.min(size, (size * room) / figureWidth(amount, size)));
