/** What a web page says of itself. */
export interface PageSummary {
  title?: string;
  description?: string;
  /** Address of its picture. */
  image?: string;
}

/** Null when the page says nothing, or can't be reached. */
export type ReadPage = (url: string) => Promise<PageSummary | null>;
