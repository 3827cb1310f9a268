import { useCallback, useEffect, useRef, useState } from 'react';
import { loadMedia } from '@/platform/giphy/api';
import type { GiphyContentType, GiphyMedia } from '@/platform/giphy/types';

const TYPING = 400;

/** The pictures of a kind, page by page. A page that failed is asked for again, never skipped. */
export function useGiphyPages(type: GiphyContentType, query: string) {
  const [media, setMedia] = useState<GiphyMedia[]>([]);
  const [status, setStatus] = useState<'loading' | 'failed' | 'more' | 'all'>('loading');
  /** The list that is asked for now: the answers for an older one are dropped. */
  const list = useRef({ type, query, media });

  const load = useCallback(async () => {
    const mine = list.current;
    setStatus('loading');
    try {
      const page = await loadMedia(mine.type, mine.query, mine.media.length);
      if (mine !== list.current) return;
      const known = new Set(mine.media.map(({ id }) => id));
      mine.media = [...mine.media, ...page.media.filter(({ id }) => !known.has(id))];
      setMedia(mine.media);
      setStatus(page.isLast ? 'all' : 'more');
    } catch {
      if (mine === list.current) setStatus('failed');
    }
  }, []);

  useEffect(() => {
    list.current = { type, query, media: [] };
    setMedia([]);
    setStatus('loading');
    const timer = setTimeout(() => void load(), query ? TYPING : 0);
    return () => clearTimeout(timer);
  }, [type, query, load]);

  return { media, status, load };
}
