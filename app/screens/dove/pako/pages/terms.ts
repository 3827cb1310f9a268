import { parsed } from '@/utils/parsed';
import { rowsOf } from '@/services/http/rowsOf';

export interface TermDocument {
  title?: string;
  link?: string;
  /** The card's picture. */
  bg?: string;
}

/** The documents as the configuration lists them; none when it can't be read. */
export const readTerms = (value: unknown): TermDocument[] =>
  rowsOf<TermDocument>(parsed(value), undefined, { title: '' });
