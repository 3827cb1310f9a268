import { t as appTranslate } from './i18n';

type Values = Record<string, string | number>;
type Translate = (key: string, options?: Values) => string;

/** A screen's own translate function, or the app's when there is none or it fails. */
export function translate(t: Translate | null | undefined, key: string, options?: Values): string {
  try {
    if (t) return t(key, options);
  } catch {
    // The app's translator answers instead.
  }
  return appTranslate(key, options);
}

/** Store reviewers read the phrase itself, which is English. */
export const translateInReviewMode = (inReview: boolean, t: Translate, key: string) =>
  inReview ? key : t(key);
