/** One page, and where the next begins: a number, an offset or an id. The last page has no `next`. */
export interface Page<Row, Next> {
  rows: readonly Row[];
  next?: Next | null;
}

export type ListStatus = 'loading' | 'failed' | 'more' | 'all';
type Id = string | number | null | undefined;

/** Where a list gets its pages and leaves its rows. */
interface Place<Row, Next> {
  /** Null when the page didn't come. */
  ask: (next: Next | undefined) => Promise<Page<Row, Next> | null>;
  idOf: (row: Row) => Id;
  read: () => readonly Row[];
  write: (rows: Row[]) => void;
  /** Something that is shown has changed. */
  tell: () => void;
}

/** After so many pages in a row without anything new the server has no more to say. */
const PATIENCE = 5;

/**
 * The pages of one question. Only the newest run may change anything, a failed page is asked for again, no id comes
 * twice, and rows stay in sight until newer ones are here.
 */
export class Pages<Row, Next> {
  /** Of the list's end: whether there is more, and whether it comes. */
  status: ListStatus = 'loading';
  refreshing = false;
  private next: Next | undefined;
  private run = 0;
  private renewing = false;
  /** The end was reached while the rows were being renewed: it won't be reported again. */
  private due = false;

  constructor(private readonly place: Place<Row, Next>) {}

  /** The list from its start. `rows`: as many as the user had, so that nothing jumps. */
  async start({ pulled = false, rows = 1 } = {}) {
    this.due ||= this.status === 'loading' && this.next !== undefined;
    this.renewing = true;
    this.refreshing = pulled;
    // Who asks once more for what didn't come sees that it is on its way.
    const isUntold = this.status === 'failed' && this.next === undefined;
    if (!this.place.read().length || isUntold) this.status = 'loading';
    // Rows that were here before the first question are no end that waits.
    else if (!this.run) this.status = 'more';
    this.place.tell();
    await this.load(undefined, rows);
  }

  async more() {
    if (this.renewing) this.due = true;
    else if (this.status === 'failed' && this.next === undefined) await this.start();
    else if (this.status === 'more' || this.status === 'failed') {
      this.status = 'loading';
      this.place.tell();
      await this.load(this.next, 1);
    }
  }

  /** What is still on its way changes nothing any more. */
  end() {
    this.run++;
  }

  private async load(from: Next | undefined, wanted: number) {
    const { ask, idOf, read, write } = this.place;
    const run = ++this.run;
    const { renewing } = this;
    /** What the new rows come after. */
    const before = () => (renewing ? [] : read());
    const known = new Set<Id>(before().map(idOf));
    const isNew = (row: Row) => {
      const id = idOf(row);
      if (id === undefined || id === null) return true;
      const isKnown = known.has(id);
      known.add(id);
      return !isKnown;
    };
    const added: Row[] = [];
    let next = from;
    let isLast = false;
    for (let idle = 0; !isLast && added.length < wanted;) {
      const page = await ask(next).catch((error: unknown) => {
        console.error(error);
        return null;
      });
      if (run !== this.run) return;
      if (!page) {
        // A page that failed while the rows were renewed leaves them, and their end, as they were. Rows that no answer
        // has followed yet have no end.
        const isUntold = this.status === 'more' && this.next === undefined;
        if (!renewing || this.status === 'loading' || isUntold) this.status = 'failed';
        this.settle();
        return;
      }
      const fresh = page.rows.filter(isNew);
      added.push(...fresh);
      idle = fresh.length ? 0 : idle + 1;
      isLast = page.next === undefined || page.next === null || page.next === next || idle >= PATIENCE;
      next = page.next ?? undefined;
      if (!renewing) this.next = next;
    }
    this.next = next;
    // Read anew: rows may have come or gone by other ways while the page was on its way.
    const now = before();
    const ids = new Set(now.map(idOf));
    write([...now, ...added.filter((row) => !ids.has(idOf(row) ?? NaN))]);
    this.status = isLast ? 'all' : 'more';
    this.settle();
  }

  private settle() {
    const isDue = this.due && this.status === 'more';
    this.renewing = false;
    this.refreshing = false;
    this.due = false;
    this.place.tell();
    if (isDue) void this.more();
  }
}
