import { t } from '@/i18n/i18n';
import type { Package } from '@/services/api/PackageApi';

/** A line of what a package holds. */
export interface PackageFact {
  key: string;
  value?: string;
  /** 1: what every package has; 2: icons; 3: what this one adds. */
  style: 1 | 2 | 3;
  text?: 'bold' | (string & {});
  /** Addresses of pictures. */
  icons?: string[];
}

/** Some texts mean that there is none. */
const holds = (value: unknown): value is string | number =>
  value !== undefined && value !== null && value !== '' && String(value) !== '0';

export function packageFacts(pack: Package): PackageFact[] {
  const { code, data, call, sms, promotionText, promotionIcons, promotionAddtional: more } = pack;
  const facts: PackageFact[] = [];
  if (code) facts.push({ key: t('package_code'), value: code, style: 1, text: 'bold' });
  if (holds(data)) facts.push({ key: t('Capacity'), value: String(data), style: 1, text: 'bold' });
  if (holds(call)) facts.push({ key: t('Calling Minutes'), value: String(call), style: 1 });
  if (holds(sms)) facts.push({ key: t('Message'), value: String(sms), style: 1 });
  // One address alone is no list.
  const icons = String(promotionIcons ?? '').split(',');
  if (icons.length > 1) facts.push({ key: promotionText ?? '', style: 2, icons });
  for (const row of Array.isArray(more) ? more : [])
    if (row)
      facts.push({ key: String(row.key ?? ''), value: String(row.value ?? ''), style: 3, text: row.text });
  return facts;
}

/** Tenths of full strength, from 10 % to 80 %, as the last two digits of a colour. */
const TENTHS = ['1A', '33', '4D', '66', '80', '99', 'B3', 'CC'];
const HEX = /^#[\dA-F]{6}$/i;

const shade = (colour: string, step: number) =>
  HEX.test(colour) && TENTHS[step] ? colour + TENTHS[step] : undefined;

/** The rows deepen from one to the next: what shows in the corners of row `i`, and its line. */
export const getBgrColor = (colour: string, i: number) => shade(colour, i - 1);
export const getColorDivider = (colour: string, i: number) => shade(colour, i);

/** The colour that a package is drawn in. */
export const inkOf = ({ contentColor }: Pick<Package, 'contentColor'>, otherwise: string) =>
  contentColor && HEX.test(contentColor) ? contentColor : otherwise;
