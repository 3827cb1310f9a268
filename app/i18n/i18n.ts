import i18next from 'i18next';
import { enTranslations } from './en';
import { viTranslations } from './vi';

export const translationTables = { vi: viTranslations, en: enTranslations };

/** The one translator. Keys are whole texts: dots, colons and blanks in them mean nothing. */
export const i18nConfig = i18next.createInstance();

void i18nConfig.init({
  resources: { vi: { translation: viTranslations }, en: { translation: enTranslations } },
  supportedLngs: ['en', 'vi'],
  fallbackLng: 'vi',
  keySeparator: false,
  nsSeparator: false,
  initAsync: false,
  interpolation: { escapeValue: false },
  // "{{timeout}}" must reach the code dialog, which fills it second by second.
  missingInterpolationHandler: (_text, [placeholder]: string[]) => placeholder,
});

/** The text of a key, for code outside of screens. A key that no table holds shows as it stands. */
export const t = (key: string, values?: Record<string, string | number>): string =>
  i18nConfig.t(key, values ?? {});
