/**
 * For a `FlatList` that may grow long: two screens of rows stay drawn above and below the one in view, not ten, and they
 * come a few at a time, so that a touch never waits for rows that nobody sees.
 */
export const FEW_AHEAD = { windowSize: 5, maxToRenderPerBatch: 10 } as const;
