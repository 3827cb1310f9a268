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
      facts.push({
        key: (row.key ?? '').replace(/:\s*$/, ''),
        value: String(row.value ?? ''),
        style: 3,
        text: row.text,
      });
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

/** How light a colour is to the eye, from 0 to 1. */
const lightOf = (rgb: number[]) =>
  rgb.reduce((sum, part, i) => sum + [0.2126, 0.7152, 0.0722][i]! * (part / 255) ** 2.2, 0);

/** The package's colour for words on its own faint ground: as dark as reading them takes. */
export function wordsOf(ink: string): string {
  if (!HEX.test(ink)) return ink;
  let rgb = [1, 3, 5].map((at) => parseInt(ink.slice(at, at + 2), 16));
  const ground = lightOf(rgb.map((part) => 255 - (255 - part) / 10)) + 0.05;
  while (ground / (lightOf(rgb) + 0.05) < 4.7) rgb = rgb.map((part) => Math.floor(part * 0.95));
  return `#${rgb.map((part) => part.toString(16).padStart(2, '0')).join('')}`;
}
