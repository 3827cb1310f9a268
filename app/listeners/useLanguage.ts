import { useEffect } from 'react';
import { i18nConfig } from '@/i18n/i18n';
import { AppActions } from '@/store/app/AppSlice';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useInReview } from '@/store/app/selectors';

/** What the last choice followed: a language chosen by hand stays, also while it draws everything anew. */
let followed: boolean | undefined;
/** Another language draws everything anew, also an open bank page: the way back from English waits for the next start. */
let isPutOff = false;

/** The app speaks Vietnamese, and English to the store's reviewers. */
export function useLanguage() {
  const dispatch = useAppDispatch();
  const inReview = useInReview();
  const language = useAppSelector(({ app }) => app.language);

  useEffect(() => {
    if (inReview === followed) return;
    isPutOff = followed === true;
    followed = inReview;
    dispatch(AppActions.updateLanguage(inReview ? 'en' : 'vi'));
  }, [inReview, dispatch]);

  useEffect(() => {
    if (isPutOff) return void (isPutOff = false);
    i18nConfig.changeLanguage(language);
  }, [language]);
}
