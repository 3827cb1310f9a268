import fs from 'node:fs';
import { createRequire } from 'node:module';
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

/** The drawing of a sign, 32 units wide. */
export const drawing = (sign: string) => {
  const { icons, aliases } = load<DrawingSet>('fluent-emoji-flat/icons.json');
  const name =
    load<Record<string, string>>('fluent-emoji-flat/chars.json')[sign.replace(/-fe0f$/, '')] ?? 'sparkles';
  return (icons[name] ?? icons[aliases?.[name]?.parent ?? 'sparkles']).body;
};

const svg = (width: number, height: number, content: string) =>
  new RawReply(
    200,
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${content}</svg>`,
    { 'content-type': 'image/svg+xml', 'cache-control': 'max-age=86400' },
  );

const onCard = (sign: string, colour: string) =>
  svg(
    640,
    400,
    `<rect width="640" height="400" fill="#${colour}"/><circle cx="540" cy="60" r="190" fill="#fff" opacity=".16"/>` +
      `<circle cx="70" cy="380" r="140" fill="#fff" opacity=".12"/><g transform="translate(208 88) scale(7)">${drawing(sign)}</g>`,
  );
const onTile = (sign: string, colour: string) =>
  svg(
    200,
    200,
    `<rect width="200" height="200" fill="#${colour}"/><circle cx="165" cy="20" r="80" fill="#fff" opacity=".18"/>` +
      `<g transform="translate(36 36) scale(4)">${drawing(sign)}</g>`,
  );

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
  2: ['1f57a', '17BEB1'],
  3: ['1f680', '2E8FE8'],
  VKD5: ['26a1', 'EFE6FF'],
  VKD10: ['1f4e1', 'EFE6FF'],
  VKT15: ['1f4da', 'EFE6FF'],
  VKT30: ['1f37f', 'EFE6FF'],
  VKT50: ['1f9f3', 'EFE6FF'],
};

export const routes: Routes = {
  'GET /pictures/:sign/:look': ({ params: { sign, look } }) => {
    const colour = /^[0-9a-f]{6}/i.exec(look)?.[0] ?? 'F1F4FF';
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
    return kind === 'banner' ? onCard(sign, colour) : svg(32, 32, drawing(sign));
  },
};
