import dayjs from 'dayjs';
import vietnamese from 'dayjs/locale/vi';
import { enTranslations } from './en';
import { viTranslations } from './vi';

type Values = Record<string, string | number>;
type Table = Record<string, string | object[]>;

export const translationTables: Record<string, Table> = { vi: viTranslations, en: enTranslations };

const PRODUCT_LANGUAGE = 'vi';
const listeners = new Set<() => void>();
let current: string | undefined;

// The months, too, are Vietnamese from the first screen on. Given by hand: a build that drops what nobody uses would
// drop a locale that is only imported.
dayjs.locale(vietnamese);

/** What the current language holds under a key, else the Vietnamese table. An empty text counts as held. */
const find = (key: string): string | object[] | undefined => {
  const table = [current, PRODUCT_LANGUAGE].find(
    (code) => code && Object.hasOwn(translationTables[code], key),
  );
  return table && translationTables[table][key];
};

/** The one translator. Keys are whole texts: dots, colons and blanks in them mean nothing. */
export const i18nConfig = {
  /** The code last set; none before the first. */
  get language() {
    return current;
  },
  changeLanguage(code: string) {
    if (!Object.hasOwn(translationTables, code) || code === current) return;
    current = code;
    dayjs.locale(code);
    for (const listener of listeners) listener();
  },
  onChange(listener: () => void) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
  list: (key: string) => find(key) as { name: string; value: string }[],
};

/**
 * The text of a key. A key that no table holds shows as it stands, and so does a placeholder without a value:
 * "{{timeout}}" must reach the code dialog, which fills it second by second.
 */
export function t(key: string, values: Values = {}): string {
  const text = find(key) ?? key;
  return String(text).replace(/\{\{(\w+)\}\}/g, (whole, name: string) =>
    String(Object.hasOwn(values, name) ? (values[name] ?? whole) : whole),
  );
}
