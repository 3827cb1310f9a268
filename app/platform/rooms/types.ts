/** A place in the data base that two sides share while they find each other. */
export interface Room {
  id: string;
  /** Writes the room's record anew. */
  set(record: object): Promise<unknown>;
  /** Adds an entry to one of its lists. */
  add(list: string, entry: object): Promise<unknown>;
  /** Tells the record now and after each change; undefined when there is none. */
  follow(tell: (record: Record<string, unknown> | undefined) => void): () => void;
  /** Tells each entry of a list once. */
  followList(list: string, tell: (entry: object) => void): () => void;
  /** Deletes the lists' entries and the record. */
  remove(lists: string[]): Promise<unknown>;
}

export interface Rooms {
  /** A new room of that collection. Nothing is written yet. */
  create(collection: string): Room;
}
