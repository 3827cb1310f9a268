/** What a web page says of itself. */
export interface PageSummary {
  title?: string;
  description?: string;
  /** Address of its picture. */
  image?: string;
}

/** Null when the page can't be had now. One that says nothing of itself gives an empty summary. */
export type ReadPage = (url: string) => Promise<PageSummary | null>;
