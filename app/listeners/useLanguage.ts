import { useEffect } from 'react';
import { AppActions } from '@/store/app/AppSlice';
import { useInReview } from '@/store/app/selectors';
import { useAppDispatch } from '@/store/hooks';

/** What the last choice followed: a language chosen by hand stays, also while it draws everything anew. */
let followed: boolean | undefined;

/**
 * The app speaks Vietnamese, and English to the store's reviewers. Another language draws everything anew, also an open
 * top-up or a bank's page: it is heard from the next start on.
 */
export function useLanguage() {
  const dispatch = useAppDispatch();
  const inReview = useInReview();
  useEffect(() => {
    if (inReview === followed) return;
    followed = inReview;
    dispatch(AppActions.updateLanguage(inReview ? 'en' : 'vi'));
  }, [inReview, dispatch]);
}
