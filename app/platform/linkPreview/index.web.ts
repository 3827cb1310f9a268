import { settings } from '@/constants/settings';
import { askBackEnd } from '../askBackEnd.web';
import type { PageSummary, ReadPage } from './types';

/** Browsers don't let a page read other sites, so the local back end plays them. */
export const readPage: ReadPage = (url) =>
  settings.secure
    ? Promise.resolve(null)
    : askBackEnd<PageSummary | null>(`page?url=${encodeURIComponent(url)}`).catch(() => null);
