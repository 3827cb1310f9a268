/**
 * The icon language. Every icon is drawn on a 96 grid with its optical centre at 48, 48.
 *
 *   thing(name)   what a user can own, eat or win: a public full-colour object, re-coloured by adopt()
 *   tool(name)    what a user can do: a duotone line icon whose second tone slides down to the right
 *   glyph(name)   what the app tints itself (back, arrows, close, eye): one even line in one colour
 *   own shapes    what only this app has: coin, Zorbit, passport, SIM, streak, badge, contest mark, tabs
 */
import { at, fade, glow, r1, uid } from './draw';
import { C, GOLD, NIGHT, adopt } from './palette';
import { spark } from './acts';

/** A public set of vector pictures: markup by name. */
type VectorSet = Record<string, { body: string; width?: number; height?: number } | undefined>;
const load = (name: string) => (require(`@iconify-json/${name}/icons.json`) as { icons: VectorSet }).icons;
const objects = load('fluent-emoji');
const lines = load('ph');
const signs = load('fluent-emoji-flat');
const marks = load('logos');
function find(set: VectorSet, name: string) {
  const picture = set[name];
  if (!picture) throw new Error(`No vector picture is called ${name}`);
  return picture;
}
const markup = (set: VectorSet, name: string) => find(set, name).body;

/** The soft shadow that a standing thing casts. */
export const shade = (y = 88, rx = 30) =>
  `<ellipse cx="48" cy="${y}" rx="${rx}" ry="4.5" fill="${NIGHT}" opacity=".22"/>`;

const PETALS = [0, 72, 144, 216, 288].map(
  (turn) => `<ellipse cx="48" cy="41" rx="6.5" ry="8.5" transform="rotate(${turn} 48 51)"/>`,
);
/** What the public set draws with a word of another language on it. */
const OURS: Record<string, () => string> = {
  'red-envelope': () =>
    `<rect x="20" y="10" width="56" height="78" rx="9" fill="#A5124C"/><rect x="20" y="7" width="56" height="78" rx="9" fill="#E2305F"/><path d="M20 26V16A9 9 0 0 1 29 7H67A9 9 0 0 1 76 16V26L48 38Z" fill="#F2506F"/><g fill="#FFD25C">${PETALS.join('')}</g><circle cx="48" cy="51" r="5" fill="#E8860F"/>`,
};

/** A public object: own ids, the app's palette (or what `paint` makes of its colours). */
export function thing(name: string, { shadow = true, paint = adopt } = {}) {
  const k = uid('o');
  if (OURS[name]) return `${shadow ? shade() : ''}${OURS[name]()}`;
  const body = markup(objects, name)
    .replace(/(id="|url\(#|href="#)/g, `$1${k}`)
    .replace(/#[0-9a-fA-F]{6}\b|#[0-9a-fA-F]{3}\b/g, (hex: string, i: number, all: string) =>
      all.slice(i - 4, i) === 'url(' || all.slice(i - 6, i) === 'href="' ? hex : paint(hex),
    );
  return `${shadow ? shade() : ''}<svg x="6" y="4" width="84" height="84" viewBox="0 0 32 32">${body}</svg>`;
}

/** A duotone line icon. */
export function tool(name: string, { line = C.primaryDarkBg, tone = C.activeBtnBorder } = {}) {
  const body = markup(lines, `${name}-duotone`)
    .replace('opacity=".2"', `fill="${tone}" transform="translate(14 14)"`)
    .replace('currentColor', line);
  return `<svg x="6" y="6" width="84" height="84" viewBox="0 0 256 256">${body}</svg>`;
}

/** A plain line icon for places that the app tints. */
export const glyph = (name: string, color = '#FFFFFF') =>
  `<svg x="6" y="6" width="84" height="84" viewBox="0 0 256 256">${markup(lines, `${name}-bold`).replace('currentColor', color)}</svg>`;

/** A sign with its style ("heart-fill", "plus-bold"), for small places inside other drawings: centred at x, y. */
export function sign(name: string, x: number, y: number, size: number, color = '#FFFFFF') {
  // Lines that are drawn small need more body.
  const weight = name.endsWith('-bold') ? ` stroke="${color}" stroke-width="14" stroke-linejoin="round"` : '';
  return `<svg x="${r1(x - size / 2)}" y="${r1(y - size / 2)}" width="${size}" height="${size}" viewBox="0 0 256 256"><g${weight}>${markup(lines, name).replace('currentColor', color)}</g></svg>`;
}

/** The mark of somebody whose login is offered, as its maker draws it: shape and colours stay. */
export function makersMark(name: string) {
  const { body, width = 256, height = 256 } = find(marks, name);
  return `<svg x="6" y="6" width="84" height="84" viewBox="0 0 ${width} ${height}">${body}</svg>`;
}

/** A bank or partner: its initials on a plate, never its real mark. */
export function emblem(letters: string, n = 0) {
  const k = uid('em'),
    [light, dark] = Object.values(C.bts2024MarkGradient)[n % 6];
  return `<defs>${fade(k, 20, 8, 76, 88, [light, dark])}</defs><rect x="8" y="10" width="80" height="80" rx="24" fill="${dark}"/><rect x="8" y="10" width="80" height="80" rx="24" fill="${NIGHT}" opacity=".3"/><rect x="8" y="6" width="80" height="78" rx="24" fill="url(#${k})"/>
    <path d="M8 62Q52 66 88 34" fill="none" stroke="#fff" stroke-width="12" opacity=".16"/><text x="48" y="${letters.length > 2 ? 56 : 58}" text-anchor="middle" font-family="Grandstander" font-weight="600" font-size="${letters.length > 2 ? 30 : 38}" fill="#fff">${letters}</text>`;
}

/** Coin: Pako's face stamped into gold; not yet earned it is made of moonlight. */
export function coin(earned = true) {
  const k = uid('coin');
  const [edge, rim, face, relief, mask, eyes] = earned
    ? [
        '#B1530C',
        ['#FFEE9E', '#FFB52E', '#E07C12'],
        ['#FFE27A', '#FFC63A', '#FFA21C'],
        '#E5850F',
        '#FFF3B8',
        '#A64A0A',
      ]
    : [
        '#3A4698',
        ['#C9D2FF', '#8E9BE8', '#5F6CC6'],
        ['#B3BEFA', '#8F9CE8', '#7684DA'],
        '#6170CC',
        '#D5DCFF',
        '#4553AC',
      ];
  return `<defs>${fade(k + 'r', 14, 10, 82, 88, rim)}${glow(k + 'f', 36, 30, 54, face)}</defs>
    <circle cx="48" cy="51" r="41" fill="${edge}"/><circle cx="48" cy="47" r="41" fill="url(#${k}r)"/><circle cx="48" cy="47" r="32.5" fill="url(#${k}f)"/>
    <g fill="${relief}"><circle cx="29.5" cy="33" r="8"/><circle cx="66.5" cy="33" r="8"/><path d="M48 24C64 24 73 35 73 48C73 62 62 70 48 70C34 70 23 62 23 48C23 35 32 24 48 24Z"/></g>
    <path d="M48 40C51 33 58 31.5 63 34C69 37 70 47 66.5 53C62.5 60 55 62 48 62C41 62 33.5 60 29.5 53C26 47 27 37 33 34C38 31.5 45 33 48 40Z" fill="${mask}"/>
    <g fill="${eyes}"><ellipse cx="39" cy="48" rx="3.8" ry="4.8"/><ellipse cx="57" cy="48" rx="3.8" ry="4.8"/></g>
    <path d="M16.5 37A33.5 33.5 0 0 1 37 16" fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round" opacity=".9"/>`;
}

/** Zorbit: a planet whose ring is the long stroke of a Z. The ring sticks out, so the outline differs from the coin's. */
export function zorbit() {
  const k = uid('zo');
  const ring = (sweep: 0 | 1) =>
    `<path d="M86 19A48 13 -39 0 ${sweep} 10 77" fill="none" stroke="url(#${k}g)" stroke-width="10" stroke-linecap="round"/>`;
  return `<defs>${glow(k + 'p', 34, 26, 66, ['#FF9BE0', '#EE43B2', '#AD0F76'])}${fade(k + 'g', 84, 18, 12, 78, ['#FFF3B8', '#FFC93F', '#FF9C1F'])}<clipPath id="${k}c"><circle cx="48" cy="47" r="36"/></clipPath></defs>
    ${ring(0)}<circle cx="48" cy="51" r="36" fill="#7E0F5C"/><circle cx="48" cy="47" r="36" fill="url(#${k}p)"/>
    <g clip-path="url(#${k}c)"><path d="M24 32Q44 19 70 29M27 67Q52 77 74 61" fill="none" stroke="#fff" stroke-width="10" stroke-linecap="round"/>
    <path d="M86 24A48 13 -39 0 1 10 82" fill="none" stroke="#7E0F5C" stroke-width="10" opacity=".4"/></g>${ring(1)}`;
}

const FLAMES = {
  lit: [
    ['#FF6FC4', '#FF5A5F', '#FF8A1F'],
    ['#FFC23A', '#FFF0A0'],
  ],
  /** Kept to the end. */
  gold: [
    ['#FFF0A0', '#FFC93F', '#FF9A1F'],
    ['#FF8A3A', '#EE2F7F'],
  ],
  off: [
    ['#C5CEFF', '#8C9BEB', '#6A7AD6'],
    ['#DCE3FF', '#F4F6FF'],
  ],
};
/** Streak: a flame that blows like Pako's tuft. "off" is the day not yet kept. */
export function streak(kind: keyof typeof FLAMES = 'lit') {
  const k = uid('fl');
  const [outside, inside] = FLAMES[kind];
  const outer =
    'M47 90C24 90 11 75 13 56C15 41 28 35 30 20C30.5 14 29 9 28 6C46 9 58 22 60 37C64 33 66 27 65 20C79 31 85 46 83 61C81 79 69 90 47 90Z';
  return `<defs>${fade(k + 'a', 40, 6, 56, 92, outside)}${fade(k + 'b', 48, 40, 48, 90, inside)}</defs>
    <path d="${outer}" fill="url(#${k}a)" stroke="url(#${k}a)" stroke-width="5" stroke-linejoin="round"/>
    <path d="M48 88C34 88 27 78 29 67C31 57 40 53 42 42C52 47 57 55 57 62C60 60 62 57 62 53C69 60 71 66 69 73C67 83 59 88 48 88Z" fill="url(#${k}b)"/>
    <path d="M22 54C24 47 30 42 34 35" fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round" opacity=".65"/>`;
}

/** SIM card with a gold chip and the app's ring. */
export function sim() {
  const k = uid('sim');
  return `${shade(90, 27)}<defs>${fade(k, 20, 8, 78, 88, ['#9EDCFF', '#4F87FF', '#3043A0'])}${fade(k + 'c', 34, 40, 62, 74, GOLD)}</defs>
    <path d="M26 10H58L76 28V78A8 8 0 0 1 68 86H28A8 8 0 0 1 20 78V16A6 6 0 0 1 26 10Z" fill="url(#${k})" stroke="url(#${k})" stroke-width="6" stroke-linejoin="round"/>
    <rect x="31" y="42" width="34" height="32" rx="7" fill="url(#${k}c)"/><path d="M31 53H42V63H31M65 53H54V63H65M48 42V50M48 66V74" fill="none" stroke="#B1620F" stroke-width="3.2"/>
    <path d="M27 31C26 22 30 16 38 16" fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round" opacity=".8"/>`;
}

/** Wallet with a coin looking out. */
export function wallet() {
  const k = uid('wa');
  return `${shade(88, 34)}<defs>${fade(k, 14, 30, 84, 88, ['#A9ADFF', '#6C70F0', '#3E4BC8'])}</defs>
    ${at(32, 4, coin(), 0.46)}<path d="M14 36A10 10 0 0 1 24 26H70A10 10 0 0 1 80 36V44H14Z" fill="#2F3A9E"/>
    <path d="M10 38C18 42 76 42 80 38A6 6 0 0 1 86 44V74A11 11 0 0 1 75 85H21A11 11 0 0 1 10 74Z" fill="url(#${k})"/>
    <path d="M88 53H70A9.5 9.5 0 0 0 70 72H88A3 3 0 0 0 91 69V56A3 3 0 0 0 88 53Z" fill="#EE43B2"/><circle cx="71" cy="62.5" r="4.8" fill="#FFE476"/>
    <path d="M19 52V62" stroke="#fff" stroke-width="5" stroke-linecap="round" opacity=".6"/>`;
}

/** Voucher: a torn-off ticket with a spark. */
export function voucher() {
  const k = uid('vo');
  return `${shade(82, 34)}<defs>${fade(k, 10, 24, 84, 76, ['#FF8AD6', '#EE43B2', '#C2187F'])}</defs><g transform="rotate(-10 48 48)">
    <path d="M12 26H60A6 6 0 0 0 70 26H84A6 6 0 0 1 90 32V64A6 6 0 0 1 84 70H70A6 6 0 0 0 60 70H12A6 6 0 0 1 6 64V57A9 9 0 0 0 6 39V32A6 6 0 0 1 12 26Z" fill="#8E1166" transform="translate(0 4)"/>
    <path d="M12 26H60A6 6 0 0 0 70 26H84A6 6 0 0 1 90 32V64A6 6 0 0 1 84 70H70A6 6 0 0 0 60 70H12A6 6 0 0 1 6 64V57A9 9 0 0 0 6 39V32A6 6 0 0 1 12 26Z" fill="url(#${k})"/>
    <path d="M70 26H84A6 6 0 0 1 90 32V64A6 6 0 0 1 84 70H70A6 6 0 0 0 65 67V29A6 6 0 0 0 70 26Z" fill="#FFF6EB"/><path d="M77 37V59" stroke="#EE43B2" stroke-width="5" stroke-linecap="round" stroke-dasharray="1 9"/>
    ${spark(37, 48, 17)}</g>`;
}

/** Badge: a scalloped medal on ribbons. */
export function badge(colors = ['#D9B8FF', '#9A5CF0', '#6230C4']) {
  const k = uid('ba');
  const rim = Array.from(
    { length: 12 },
    (_, i) =>
      `<circle cx="${r1(48 + 28 * Math.cos((i * Math.PI) / 6))}" cy="${r1(38 + 28 * Math.sin((i * Math.PI) / 6))}" r="8.5"/>`,
  ).join('');
  return `<defs>${fade(k, 22, 8, 74, 72, colors)}${glow(k + 'g', 40, 28, 30, GOLD)}</defs>
    <path d="M28 54L18 86L32 82L40 92L48 66L56 92L64 82L78 86L68 54Z" fill="#E31D93"/><path d="M48 66L56 92L64 82L78 86L68 54Z" fill="#B61A78"/>
    <g transform="translate(0 3)" fill="#4A229C">${rim}<circle cx="48" cy="38" r="30"/></g><g fill="url(#${k})">${rim}<circle cx="48" cy="38" r="30"/></g><circle cx="48" cy="38" r="22" fill="url(#${k}g)"/>${spark(48, 38, 14, '#FFFFFF')}`;
}

/** A six-sided mark in two theme colours, with room for a number. */
export function hexagon([light, dark]: readonly string[], inside = '') {
  const k = uid('ma');
  const hex = (y: number, r: number) =>
    `M${[0, 1, 2, 3, 4, 5].map((i) => `${r1(48 + r * Math.sin((i * Math.PI) / 3))} ${r1(y - r * Math.cos((i * Math.PI) / 3))}`).join('L')}Z`;
  return `<defs>${fade(k, 30, 10, 66, 88, [light, dark])}</defs><g stroke-linejoin="round" stroke-width="16"><path d="${hex(52, 34)}" fill="${dark}" stroke="${dark}"/><path d="${hex(52, 34)}" fill="${NIGHT}" stroke="${NIGHT}" opacity=".3"/>
    <path d="${hex(47, 34)}" fill="url(#${k})" stroke="url(#${k})"/></g><path d="${hex(47, 34)}" fill="none" stroke="#fff" stroke-width="3.5" stroke-linejoin="round" opacity=".55"/>${inside}`;
}

/** Contest mark of a level 1 to 6: the level's two theme colours, its number and as many moons. */
export function mark(level: number) {
  const moons = Array.from(
    { length: level },
    (_, i) => `<circle cx="${r1(48 + (i - (level - 1) / 2) * 7)}" cy="66" r="2.8" fill="#fff"/>`,
  ).join('');
  return hexagon(
    Object.values(C.bts2024MarkGradient)[level - 1],
    `<text x="48" y="57" text-anchor="middle" font-family="Grandstander" font-weight="600" font-size="38" fill="#fff">${level}</text>${moons}`,
  );
}

/** Zodiac sign on a small night sky. */
export function zodiac(name: string) {
  const k = uid('zd'),
    glyph = /<path fill="#fff" d="[^"]+"/.exec(markup(signs, name))![0].replace('#fff', '#FFF0B0');
  return `<defs>${glow(k, 32, 26, 70, ['#8F7BFF', '#4A49D6', '#1C1F6E'])}</defs><circle cx="48" cy="51" r="40" fill="#10124A"/><circle cx="48" cy="47" r="40" fill="url(#${k})"/>
    <path d="M85 36A46 12 -18 0 1 12 61" fill="none" stroke="#F59CD9" stroke-width="4" stroke-linecap="round" opacity=".9"/><circle cx="12" cy="61" r="5.5" fill="#FFE476"/>
    <svg x="19" y="18" width="58" height="58" viewBox="0 0 32 32">${glyph}/></svg>${spark(25, 27, 5, '#FFFFFF')}${spark(72, 70, 4, '#FFFFFF')}`;
}

/**
 * Tab icons: one silhouette in two states. Inactive: an even line. Active: the same shape filled with light, plus one
 * pink moon. On the dark bar, Home is Pako himself, awake or asleep; the classic bar is white and has a house.
 */
const TABS: Record<
  'passport' | 'store' | 'menu' | 'closet' | 'home' | 'discover' | 'service' | 'loyalty',
  [shape: string, detail: string, moon: number[]]
> = {
  passport: [
    '<rect x="20" y="12" width="56" height="72" rx="12"/>',
    '<circle cx="48" cy="42" r="11"/><path d="M30 49Q50 50 66 35M36 70H60"/>',
    [70, 16],
  ],
  store: [
    '<path d="M20 32H76L82 74A9 9 0 0 1 73 84H23A9 9 0 0 1 14 74Z"/>',
    '<path d="M33 42V28A15 15 0 0 1 63 28V42M35 62Q48 72 61 62"/>',
    [80, 22],
  ],
  menu: [
    '<rect x="14" y="14" width="29" height="29" rx="9"/><rect x="14" y="53" width="29" height="29" rx="9"/><rect x="53" y="53" width="29" height="29" rx="9"/>',
    '',
    [67.5, 28.5, 14.5],
  ],
  closet: [
    '<path d="M48 40L84 66A8 8 0 0 1 79 80H17A8 8 0 0 1 12 66Z"/>',
    '<path d="M48 40V34C48 29 58 28 58 20A10 10 0 0 0 38 20"/>',
    [80, 34],
  ],
  home: [
    '<path d="M15 45L48 16L81 45V75A9 9 0 0 1 72 84H24A9 9 0 0 1 15 75Z"/>',
    '<path d="M36 63Q48 73 60 63M39 50V51M57 50V51"/>',
    [79, 20],
  ],
  discover: ['<circle cx="48" cy="49" r="35"/>', '<path d="M62 35L54 55L34 63L42 43Z"/>', [79, 18]],
  service: [
    '<path d="M28 13H56L76 33V77A8 8 0 0 1 68 85H28A8 8 0 0 1 20 77V21A8 8 0 0 1 28 13Z"/>',
    '<path d="M34 68H62M34 52H50"/>',
    [76, 17],
  ],
  loyalty: [
    '<path d="M48 82C25 65 13 52 13 36A18 18 0 0 1 48 27A18 18 0 0 1 83 36C83 52 71 65 48 82Z"/>',
    '<path d="M36 46Q48 57 60 46"/>',
    [81, 19],
  ],
};
const BAR = {
  dark: { off: C.tabTitleInactive, on: ['#D8FFFB', C.tabTitleActive, '#1FB5AE'], detail: '#0B3C8C' },
  light: { off: '#8E9BE8', on: ['#7CEBE2', '#25C4BC', '#0C8F97'], detail: '#FFFFFF' },
};
/** Two Pako heads, one behind the other; `grow` moves the outline out or in. */
const heads = (grow: number, x = 0) =>
  [
    [55, 37, 9, 9],
    [36, 57, 27, 23],
    ...(x ? [] : [[17, 37, 9, 9]]),
    ...(grow < 0
      ? [
          [50, 43, 9, 9],
          [22, 43, 9, 9],
        ]
      : []),
  ]
    .map(([cx, cy, rx, ry]) => `<ellipse cx="${cx + x}" cy="${cy}" rx="${rx + grow}" ry="${ry + grow}"/>`)
    .join('');
function clanTab(active: boolean) {
  const k = uid('cl'),
    hole = (x: number, grow: number, fill: string) => `<g fill="${fill}">${heads(grow, x)}</g>`;
  const eyes = (color: string) =>
    `<path d="M27 55V59M45 55V59" stroke="${color}" stroke-width="7.5" stroke-linecap="round"/>`;
  return `<mask id="${k}b"><rect width="96" height="96" fill="#fff"/>${active ? '' : hole(25, -4, '#000')}${hole(0, active ? 6 : 3.5, '#000')}</mask>
    <mask id="${k}f"><rect width="96" height="96" fill="#fff"/>${active ? '' : hole(0, -4, '#000')}</mask>${fade(k, 10, 20, 66, 84, ['#D8FFFB', C.tabTitleActive, '#1FB5AE'])}
    <g mask="url(#${k}b)">${hole(25, 3.5, active ? '#1FA9B0' : C.tabTitleInactive)}</g><g mask="url(#${k}f)">${hole(0, 3.5, active ? `url(#${k})` : C.tabTitleInactive)}</g>
    ${eyes(active ? '#0B3C8C' : C.tabTitleInactive)}${active ? '<circle cx="82" cy="20" r="9" fill="#FF6FC4"/><circle cx="79.5" cy="17.5" r="2.7" fill="#fff"/>' : ''}`;
}
export function tab(name: 'clan' | keyof typeof TABS, active: boolean, bar: keyof typeof BAR = 'dark') {
  if (name === 'clan') return clanTab(active);
  const [shape, detail, [mx, my, mr = 9]] = TABS[name],
    k = uid('tab');
  if (!active)
    return `<g fill="none" stroke="${BAR[bar].off}" stroke-width="7.5" stroke-linecap="round" stroke-linejoin="round">${shape}${detail}${name === 'menu' ? `<circle cx="${mx}" cy="${my}" r="${mr}"/>` : ''}</g>`;
  return `<defs>${fade(k, 20, 8, 76, 90, BAR[bar].on)}</defs><g stroke-linecap="round" stroke-linejoin="round"><g fill="url(#${k})" stroke="url(#${k})" stroke-width="7.5">${shape}</g>
    <g fill="none" stroke="${name === 'store' || name === 'closet' ? `url(#${k})` : BAR[bar].detail}" stroke-width="7.5">${detail}</g>${name === 'store' ? '<path d="M35 60Q48 70 61 60" fill="none" stroke="#0B3C8C" stroke-width="7.5"/>' : ''}</g>
    <circle cx="${mx}" cy="${my}" r="${mr}" fill="#FF6FC4"/><circle cx="${mx - mr * 0.3}" cy="${my - mr * 0.3}" r="${r1(mr * 0.3)}" fill="#fff"/>`;
}
