import fs from 'node:fs';
import { createRequire } from 'node:module';
import { smooth } from '../../tools/artwork/smooth';
import { RawReply, type Routes } from '../http';

const resolve = createRequire(__filename).resolve;

interface DrawingSet {
  icons: Record<string, { body: string }>;
  aliases?: Record<string, { parent: string }>;
}

const sets = new Map<string, unknown>();
/** The sets are large: each is read when the first picture asks for it. */
const load = <T>(file: string): T => {
  if (!sets.has(file)) sets.set(file, JSON.parse(fs.readFileSync(resolve(`@iconify-json/${file}`), 'utf8')));
  return sets.get(file) as T;
};

const codeOf = (sign: string) => Array.from(sign, (c) => c.codePointAt(0)!.toString(16)).join('-');

/** Address of a card that shows a sign on a colour. "cms://" becomes the content host when a reply leaves. */
export const card = (sign: string, colour: string) =>
  `cms://pictures/${codeOf(sign)}/${colour.replace('#', '')}.svg`;

/** The same as a square, for the icons of apps. */
export const tile = (sign: string, colour: string) => card(sign, colour).replace('.svg', '-tile.svg');

/** Upright, with several signs below each other. */
export const poster = (signs: string, colour: string) => card(signs, colour).replace('.svg', '-poster.svg');

/** A sign in one of the two sets, which share their names. */
const find = (set: string, sign: string) => {
  const { icons, aliases } = load<DrawingSet>(`${set}/icons.json`);
  const name =
    load<Record<string, string>>('fluent-emoji-flat/chars.json')[sign.replace(/-fe0f$/, '')] ?? 'sparkles';
  return icons[name] ?? icons[aliases?.[name]?.parent ?? 'sparkles'];
};
/** The drawing of a sign, 32 units wide. */
export const drawing = (sign: string) => find('fluent-emoji-flat', sign).body;
/** The same as a thing with light and shade. */
const thing = (sign: string) => smooth((find('fluent-emoji', sign) ?? find('fluent-emoji-flat', sign)).body);

const svg = (width: number, height: number, content: string) =>
  new RawReply(
    200,
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${content}</svg>`,
    { 'content-type': 'image/svg+xml', 'cache-control': 'max-age=86400' },
  );

/** Light from the top left, and the ring of a planet behind what lies on it. */
const ground = (width: number, height: number, colour: string) => {
  const [x, y] = [width / 2, height / 2];
  const ring = [0.62, 0.86, 1.1].map(
    (size, i) =>
      `<ellipse cx="${x}" cy="${y}" rx="${height * size}" ry="${height * size * 0.36}" stroke-opacity="${0.24 - i * 0.06}"/>`,
  );
  return (
    `<linearGradient id="light" x2="1" y2="1"><stop stop-color="#fff" stop-opacity=".42"/><stop offset=".5" stop-color="#fff" stop-opacity=".06"/><stop offset="1" stop-color="#14187E" stop-opacity=".34"/></linearGradient>` +
    `<radialGradient id="halo"><stop stop-color="#fff" stop-opacity=".75"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient>` +
    `<rect width="${width}" height="${height}" fill="#${colour}"/><rect width="${width}" height="${height}" fill="url(#light)"/>` +
    `<g fill="none" stroke="#fff" stroke-width="${height / 26}" transform="rotate(-14 ${x} ${y})">${ring.join('')}</g>` +
    `<circle cx="${x}" cy="${y}" r="${height * 0.48}" fill="url(#halo)"/>`
  );
};
const onCard = (sign: string, colour: string) =>
  svg(
    640,
    400,
    `${ground(640, 400, colour)}<ellipse cx="320" cy="322" rx="104" ry="16" fill="#14187E" opacity=".22"/><g transform="translate(200 72) scale(7.5)">${thing(sign)}</g>`,
  );
const onPoster = (signs: string[], colour: string) =>
  svg(
    400,
    640,
    ground(400, 640, colour) +
      signs
        .map((sign, i) => `<g transform="translate(110 ${24 + i * 202}) scale(5.6)">${thing(sign)}</g>`)
        .join(''),
  );
const onTile = (sign: string, colour: string) =>
  svg(200, 200, `${ground(200, 200, colour)}<g transform="translate(32 30) scale(4.25)">${thing(sign)}</g>`);

/** What a package lets its user do for free. */
const FREE: Record<string, [drawing: string, colour: string]> = {
  chat: ['chat-circle-dots-fill', '2E8FE8'],
  photos: ['camera-fill', 'E31D93'],
  videos: ['play-circle-fill', '6E3BD1'],
  music: ['music-notes-fill', '12A79B'],
};
/** Pictures that the packages name: a friend of the tier, and its banner. */
const TIERS: Record<string, [sign: string, colour: string]> = {
  1: ['1f9cb', 'FF9ED8'],
  2: ['1f3a7', '17BEB1'],
  3: ['1f680', '2E8FE8'],
  VKD5: ['26a1', 'EFE6FF'],
  VKD10: ['1f4e1', 'EFE6FF'],
  VKT15: ['1f4da', 'EFE6FF'],
  VKT30: ['1f37f', 'EFE6FF'],
  VKT50: ['1f9f3', 'EFE6FF'],
  NHACCHO: ['1f3a7', 'FFE3F1'],
  DATA3G: ['1f4f6', 'DEFCF9'],
};

export const routes: Routes = {
  'GET /pictures/:sign/:look': ({ params: { sign, look } }) => {
    const colour = /^[0-9a-f]{6}/i.exec(look)?.[0] ?? 'F1F4FF';
    if (look.endsWith('-poster.svg')) return onPoster(sign.split('-'), colour);
    return look.endsWith('-tile.svg') ? onTile(sign, colour) : onCard(sign, colour);
  },

  'GET /packages/:name': ({ params }) => {
    const name = params.name.replace('.png', '');
    if (name in FREE) {
      const [sign, colour] = FREE[name];
      const { body } = load<DrawingSet>('ph/icons.json').icons[sign];
      return svg(256, 256, `<g color="#${colour}">${body}</g>`);
    }
    const [kind, tier] = name.split('-');
    const known = TIERS[tier];
    if (!known) return new RawReply(404, '');
    const [sign, colour] = known;
    return kind === 'banner' ? onCard(sign, colour) : svg(32, 32, thing(sign));
  },
};
