import ListCell from './ListCell';

/**
 * For a `FlatList` that may grow long: two screens of rows stay drawn above and below the one in view, not ten, and they
 * come a few at a time, so that a touch never waits for rows that nobody sees. A row that breaks is left out.
 */
export const FEW_AHEAD = {
  windowSize: 5,
  maxToRenderPerBatch: 10,
  // It takes rows of any type; said with a type of its own, no list would know its rows any more.
  CellRendererComponent: ListCell as unknown as null,
} as const;
