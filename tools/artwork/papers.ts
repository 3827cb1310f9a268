/** Cards of the terms, and what the two passports give. */
import { MOODS } from './acts';
import { figureAt, halo, object, rings } from './cards';
import { fade, glow, uid } from './draw';
import { thing, voucher, zorbit } from './icons';
import { motes, stars } from './places';
import type { Scene } from './season';
import { icon, text } from './ui';
import { WARDROBE } from './wardrobe';

const scene = (w: number, h: number, draw: () => string): Scene => ({ w, h, draw });

/** The app writes over the left half. */
const term = (colors: string[], art: () => string) =>
  scene(350, 112, () => {
    const k = uid('tm');
    return `<defs>${fade(k, 0, 0, 350, 112, colors)}</defs><rect width="350" height="112" fill="url(#${k})"/>${rings(300, 44, { size: 80, grow: 46, opacity: 0.4 })}${halo(286, 57, 74, 58, '#FFFFFF', 0.8)}${art()}`;
  });

const [W, H] = [140, 165];
type Gift = [name: string, words: string[], colors: string[], art: () => string];
const many = (art: () => string) => () =>
  icon(14, 32, 52, art()) + icon(74, 32, 52, art()) + icon(39, 6, 62, art());
const one = (art: () => string) => () => icon(36, 12, 68, art());
const dressed = (wear: 'country' | 'lion') => () =>
  figureAt(W / 2, 86, 74, { ...MOODS.happy, front: '', lean: 0, wear: WARDROBE[wear] });
const GIFTS: Gift[] = [
  ['normal1', ['Zorbit', 'mỗi ngày'], ['#D6F4FF', '#6FB8F7', '#3A6FD8'], one(zorbit)],
  ['normal2', ['Trang phục', 'cơ bản'], ['#D3FBF3', '#4FC9C0', '#1A7F9E'], dressed('country')],
  ['normal3', ['Voucher', 'hằng tháng'], ['#DDE6FF', '#8094F0', '#4350B8'], one(voucher)],
  ['super1', ['Zorbit', 'nhân đôi'], ['#FFD7F0', '#E553A9', '#8A2CA8'], many(zorbit)],
  ['super2', ['Trang phục', 'huyền thoại'], ['#FFE3A8', '#FF9A4A', '#C2307F'], dressed('lion')],
  ['super3', ['Voucher', 'hằng tuần'], ['#E0D3FF', '#9A6CF0', '#5A2CB8'], many(voucher)],
];
/** The app lays a padlock over its foot. */
const gift = ([, words, colors, art]: Gift) => {
  const k = uid('gf');
  const lines = words.map((line, i) =>
    text(W / 2, 102 + i * 17.5, line, {
      size: 15.5,
      anchor: 'middle',
      more: `stroke="${colors[2]}" stroke-width="3.5" paint-order="stroke" stroke-linejoin="round"`,
    }),
  );
  return `<defs>${glow(k, 54, 50, 130, colors)}</defs><rect x="6" y="3" width="${W - 12}" height="${H - 8}" rx="14" fill="url(#${k})"/>${halo(W / 2, 54, 58, 48, '#FFFFFF', 0.6)}${art()}<rect x="6.75" y="3.75" width="${W - 13.5}" height="${H - 9.5}" rx="13.25" fill="none" stroke="#fff" stroke-opacity=".5" stroke-width="1.5"/>${lines.join('')}`;
};
const sign = (art: () => string) =>
  scene(
    42,
    42,
    () =>
      `<circle cx="21" cy="22" r="20" fill="#1A0F52"/><circle cx="21" cy="20" r="20" fill="#fff"/>${icon(7, 6, 28, art())}`,
  );

export const paperPictures: Record<string, Scene> = {
  termUse: term(['#FFF3D6', '#FFD08A'], () => object('scroll', 240, 10, 92)),
  termPrivacy: term(['#E3F6FF', '#9CCBFA'], () => object('locked-with-key', 240, 10, 92)),
  termZorbit: term(['#FFE9F6', '#F7A8D8'], () => icon(240, 10, 92, zorbit())),
  termContest: term(['#EDE8FF', '#B4A6F7'], () => object('trophy', 240, 10, 92)),
  ...Object.fromEntries(GIFTS.map((one) => [`passport-${one[0]}`, scene(W, H, () => gift(one))])),
  passportBenefitBg: scene(390, 1240, () => {
    const k = uid('pb');
    return `<defs>${fade(k, 0, 0, 0, 1240, ['#14187E', '#2B2FA8', '#5A48D8', '#3A2BB0'])}</defs><rect width="390" height="1240" fill="url(#${k})"/>${stars(40, 12, 300)}${motes(30, 7, '#FFE9A8', [0, 260, 390, 900])}`;
  }),
  passportSign1: sign(zorbit),
  passportSign2: sign(() => thing('t-shirt', { shadow: false })),
  passportSign3: sign(voucher),
};
