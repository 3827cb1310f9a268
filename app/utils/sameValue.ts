/** Whether two plain records, lists or values say the same: their fields stand in the same order. */
export const sameValue = (a: unknown, b: unknown) => JSON.stringify(a) === JSON.stringify(b);
