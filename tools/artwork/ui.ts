/** Pictures that sit under the app's own texts and numbers: plates, tiles, bubbles, cards. Measures are screen points. */
import { at, fade, glow, r1, uid } from './draw';
import { C, NIGHT } from './palette';
import { coin, sim, thing, zorbit } from './icons';
import { COSTUMES, MOODS, spark } from './acts';
import { pako } from './pako';

/** Text in the app's faces, for mock-ups only: packaged pictures carry no sentences. */
export const text = (
  x: number,
  y: number,
  words: string | number,
  { size = 14, weight = 600, fill = '#fff', anchor = 'start', face = 'Be Vietnam Pro', more = '' } = {},
) =>
  `<text x="${x}" y="${y}" font-family="${face}" font-weight="${weight}" font-size="${size}" fill="${fill}" text-anchor="${anchor}" ${more}>${words}</text>`;

/** A raised plate: lit face, hard darker edge below. The same build as the app's 3D buttons. */
export function plate(
  x: number,
  y: number,
  w: number,
  h: number,
  { r = 14, face = ['#5166D6', C.primaryDarkBg], edge = '#1F2B7D', drop = 3, rim = 0.28 } = {},
) {
  // SVG ids hold for the whole document, so each plate asks uid for its own gradient id. A care
  // tile with a price draws two plates in one picture; with a fixed id both would take the first
  // one's colours. The prefix alone does not separate them, since place in step.ts uses 'pl' too.
  const k = uid('pl');
  // The height h includes the drop: face and edge are both h - drop tall, and the edge sits drop
  // lower, so the whole ends exactly at y + h. A tile of 96 with drop 5 has a face from 0 to 91
  // and an edge from 5 to 96. The rim is inset by 0.75, half its stroke, so it ends flush with the
  // face instead of spilling over it. Keep h well above drop, or the heights turn negative.
  return `<defs>${fade(k, 0, y, 0, y + h, face)}</defs><rect x="${x}" y="${y + drop}" width="${w}" height="${h - drop}" rx="${r}" fill="${edge}"/><rect x="${x}" y="${y}" width="${w}" height="${h - drop}" rx="${r}" fill="url(#${k})"/>
    <rect x="${x + 0.75}" y="${y + 0.75}" width="${w - 1.5}" height="${h - drop - 1.5}" rx="${r - 0.75}" fill="none" stroke="#fff" stroke-opacity="${rim}" stroke-width="1.5"/>`;
}
/**
 * Art is drawn in a box of 96 units with its origin at the top left, so size is the width wanted
 * in the picture: 48 gives a scale of 0.5. To centre an icon, callers subtract half its size
 * themselves, as lamp does.
 */
export const icon = (x: number, y: number, size: number, body: string) => at(x, y, body, size / 96);

/** Header pill of a balance, 140 x 30. */
export const pill = (
  x: number,
  y: number,
  w: number,
  h: number,
  art: string,
  amount: string,
) => `${plate(x, y, w, h, { r: h / 2, drop: 2.5 })}${icon(x - 8, y - 2, h + 4, art)}${text(x + w / 2 + 4, y + h / 2 + 3.5, amount, { size: 14, anchor: 'middle' })}
  <circle cx="${x + w - 15}" cy="${y + h / 2 - 1}" r="8.5" fill="#47DCD1"/><path d="M${x + w - 15} ${y + h / 2 - 5}V${y + h / 2 + 3}M${x + w - 19} ${y + h / 2 - 1}H${x + w - 11}" stroke="#12307E" stroke-width="2.2" stroke-linecap="round"/>`;

/** Side-menu button, 40 x 40, with an optional count. */
export const menuButton = (x: number, y: number, art: string, count = 0) =>
  `${plate(x, y, 40, 40, { r: 12 })}${icon(x + 6, y + 4, 28, art)}${count ? `<circle cx="${x + 36}" cy="${y + 4}" r="9" fill="#fff"/><circle cx="${x + 36}" cy="${y + 4}" r="7.5" fill="#E31D93"/>${text(x + 36, y + 7.5, count, { size: 10, anchor: 'middle' })}` : ''}`;

/** The four care tiles. The label belongs to the picture; the price plate is laid over the lower edge by the app. */
const TILES = {
  feed: {
    label: 'Cho ăn',
    face: ['#FFD35C', '#FF9A2E'],
    edge: '#C75C12',
    // Art is a function, so nothing is drawn while the module loads and every tile gets a fresh
    // drawing when careTile calls it.
    art: () => thing('steaming-bowl', { shadow: false }),
  },
  sleep: { label: 'Đi ngủ', face: ['#A9A4FF', '#6557EA'], edge: '#3B2DAE', art: moonBed },
  wardrobe: {
    label: 'Kho đồ',
    face: ['#FF9BDD', '#E83AA4'],
    edge: '#A31570',
    art: () => thing('t-shirt', { shadow: false }),
  },
  play: {
    label: 'Chơi',
    face: ['#7DF0DF', '#17B9B0'],
    edge: '#0A7C82',
    art: () => thing('video-game', { shadow: false }),
  },
};
/**
 * Has to stay a function declaration: TILES above names it while the module is still loading, and
 * a const in this place would throw there.
 */
function moonBed() {
  const k = uid('mo');
  // The wide arc of radius 36 makes the moon, the one of 30 running back cuts the crescent out of
  // it. The stroke carries the same gradient as the fill, so it only thickens the shape and rounds
  // the two sharp horns.
  return `<defs>${glow(k, 34, 24, 60, ['#FFFFFF', '#FFF0A8', '#FFC13A'])}</defs><path d="M61 12A36 36 0 1 0 84 62A30 30 0 0 1 61 12Z" fill="url(#${k})" stroke="url(#${k})" stroke-width="5" stroke-linejoin="round"/>
    <path d="M33 48Q39 54 45 48M55 60Q60 65 66 60" fill="none" stroke="#A85A12" stroke-width="4.5" stroke-linecap="round"/><path d="M66 14H82L66 32H83" fill="none" stroke="#fff" stroke-width="6.5" stroke-linecap="round" stroke-linejoin="round"/>`;
}
/** A care tile; an empty price leaves the room that the app lays its own price plate on. */
export function careTile(name: keyof typeof TILES, x: number, y: number, w: number, price?: string) {
  // The price has three cases. Undefined gives the large icon and a low label; an empty string
  // moves both up but draws no plate; any other text moves them up and draws the plate too. So
  // test for undefined here, not for emptiness.
  const t = TILES[name],
    s = w / 91,
    room = price !== undefined;
  // Everything inside is laid out for a tile of 91 by 96 and scaled as one, so w = 182 doubles
  // label, strokes and corners as well and makes the tile 192 high. Both icon sizes stay centred
  // on 45.5: 24 + 43 / 2 and 17 + 57 / 2. Change a size only together with its x.
  return at(
    x,
    y,
    `${plate(0, 0, 91, 96, { r: 20, face: t.face, edge: t.edge, drop: 5, rim: 0.5 })}<ellipse cx="45.5" cy="${room ? 27 : 40}" rx="${room ? 27 : 31}" ry="${room ? 24 : 29}" fill="#fff" opacity=".26"/>${icon(room ? 24 : 17, room ? 4 : 10, room ? 43 : 57, t.art())}
    ${text(45.5, room ? 60.5 : 81, t.label, { size: 13, anchor: 'middle', more: `stroke="${t.edge}" stroke-width="2.6" paint-order="stroke" stroke-linejoin="round"` })}
    ${price ? `${plate(12, 75, 67, 22, { r: 11, drop: 2, face: ['#4A5FCB', '#2B3A98'] })}${icon(16, 76.5, 18, coin())}${text(52, 90, price, { size: 12, anchor: 'middle' })}` : ''}`,
    s,
  );
}

/** Speech bubble, 200 x 42, its tail towards the mascot. */
export function bubble(
  x: number,
  y: number,
  words: string,
  { w = 200, h = 42, fill = ['#8E7DF5', C.missionTooltipBg] } = {},
) {
  const k = uid('bu');
  // The body is h - 8 tall and the tail takes the rest: with h = 42 the body ends at 34, while the
  // tail starts at 33 and its tip lies at 43. The tail is drawn first, so the body hides the seam.
  // It is painted flat in fill[1], so fill needs two colours, the second being the lower one. The
  // words stay on one line and are not wrapped; w has to fit them.
  return `<defs>${fade(k, 0, y, 0, y + h, fill)}</defs><path d="M${x + w / 2 - 9} ${y + h - 9}L${x + w / 2 + 2} ${y + h + 1}L${x + w / 2 + 9} ${y + h - 9}Z" fill="${fill[1]}" stroke="${fill[1]}" stroke-width="3" stroke-linejoin="round"/><rect x="${x}" y="${y}" width="${w}" height="${h - 8}" rx="17" fill="url(#${k})"/>
    <rect x="${x + 1}" y="${y + 1}" width="${w - 2}" height="${h - 10}" rx="16" fill="none" stroke="#fff" stroke-opacity=".35" stroke-width="1.5"/>${text(x + w / 2, y + 22, words, { size: 12, weight: 500, anchor: 'middle' })}`;
}

/** 3D button as the app draws it, for mock-ups. */
export const button = (
  x: number,
  y: number,
  w: number,
  h: number,
  words: string,
  { face = C.primaryBtnGradient, edge = C.primaryShadow, drop = 4, size = 14, fill = '#fff', r = h / 2 } = {},
) =>
  `${plate(x, y, w, h, { r, face, edge, drop, rim: 0.45 })}${text(x + w / 2, y + (h - drop) / 2 + size * 0.36, words, { size, anchor: 'middle', fill })}`;

/**
 * Passport card, 343 x 123: round stamps, the ring and Pako; the lower left stays quiet for the app's two lines of text.
 * The stamps are faint and clear of the app's ringed arrow between them.
 */
export function passport(premium: boolean) {
  const k = uid('pp');
  // Both variants need the same keys, as the drawing below reads them without asking which one it
  // got.
  const p = premium
    ? {
        face: ['#4B22A8', '#9248E5', '#E553A9'],
        edge: '#BE91EF',
        ring: '#FFC33A',
        glow: '#FFE9A8',
        ink: '#FFE9A8',
      }
    : {
        face: ['#0B4DB8', '#2C80FF', '#76E5FD'],
        edge: '#99C9F1',
        ring: '#FFFFFF',
        glow: '#D6F6FF',
        ink: '#DDF4FF',
      };
  // Drawn around its own centre, then moved and turned. The radius goes into the shapes and the
  // scale stays 1, so the lines are equally thick on the stamps of 16 and 12. The dashed ring lies
  // 5 inside, so r must be larger than that.
  const stamp = (x: number, y: number, r: number, turn: number) =>
    at(
      x,
      y,
      `<circle r="${r}" fill="none" stroke="${p.ink}" stroke-width="1.8"/><circle r="${r - 5}" fill="none" stroke="${p.ink}" stroke-width="1" stroke-dasharray="2 3"/><circle r="${r1(r * 0.3)}" fill="${p.ink}"/><ellipse rx="${r1(r * 0.56)}" ry="${r1(r * 0.16)}" transform="rotate(-24)" fill="none" stroke="${p.ink}" stroke-width="2"/>`,
      1,
      turn,
    );
  // The face is 119 high and the edge lies 4 lower, which makes 123. The clip is needed because
  // the orbits reach far beyond the card, the widest with a radius of 264, and Pako stands at 128,
  // below the face, so his lowest part is cut off. The rim comes last and outside the clip group,
  // so that nothing covers it.
  return `<defs>${fade(k, 0, 118, 300, 0, p.face)}<clipPath id="${k}c"><rect width="343" height="119" rx="18"/></clipPath><radialGradient id="${k}g"><stop stop-color="${p.glow}" stop-opacity=".75"/><stop offset="1" stop-color="${p.glow}" stop-opacity="0"/></radialGradient></defs>
    <rect y="4" width="343" height="119" rx="18" fill="${p.edge}"/><g clip-path="url(#${k}c)"><rect width="343" height="119" fill="url(#${k})"/>
    ${[0, 1, 2, 3, 4, 5].map((i) => `<ellipse cx="268" cy="76" rx="${74 + i * 38}" ry="${24 + i * 15}" transform="rotate(-16 268 76)" fill="none" stroke="#fff" stroke-width="1.5" opacity="${r1(0.26 - i * 0.035)}"/>`).join('')}
    <g opacity=".25">${stamp(172, 27, 16, -14)}${stamp(164, 97, 12, 20)}</g><ellipse cx="268" cy="70" rx="88" ry="66" fill="url(#${k}g)"/>
    ${at(268, 128, pako({ wear: premium ? COSTUMES.explorer : [], level: premium ? 6 : 4, eyes: premium ? 'smile' : 'open', smile: 1, open: premium ? 0.6 : 0, ears: 0.3, right: premium ? [186, -226] : null, tail: { y: -118 } }), premium ? 0.33 : 0.36)}
    ${text(20, 31, 'PASSPORT', { size: 11, weight: 700, fill: p.ink, more: 'letter-spacing="3"' })}${premium ? spark(206, 24, 7, '#fff') + spark(326, 30, 8, '#FFE476') : spark(326, 28, 6, '#fff')}</g>
    <rect x="1" y="1" width="341" height="117" rx="17" fill="none" stroke="#fff" stroke-opacity=".4" stroke-width="1.5"/>`;
}

/** Reward card, 3 : 4. A ray burst in the reward's colour; the number is laid on by the app. */
const REWARDS = {
  coin: { band: '#FF4D9A', back: ['#FFB3D9', '#FF5FA8', '#C4287A'], art: () => coinPile() },
  box: {
    band: '#FF8B0A',
    back: ['#FFE0A0', '#FFAA3C', '#E06A10'],
    art: () => icon(16, 12, 80, thing('wrapped-gift')),
  },
  costume: {
    band: '#39A5FD',
    back: ['#BFE8FF', '#5DB5FF', '#2566DB'],
    // Placed by the middle of the feet, not by a corner like the icons: 56 is the middle of the
    // card.
    art: () => at(56, 104, pako({ wear: COSTUMES.country, eyes: 'smile', smile: 1, open: 0.5 }), 0.235),
  },
};
/**
 * Stands below REWARDS, so the entry there wraps it in an arrow; naming it directly would read it
 * before it exists. The large coin comes last and overlaps the two small ones.
 */
const coinPile = () =>
  `${icon(8, 42, 44, coin())}${icon(60, 42, 44, coin())}${icon(29, 12, 56, coin())}${spark(18, 28, 7, '#fff')}${spark(96, 26, 9, '#FFE476')}`;
/**
 * Draws at the origin; the caller places it. The plus sign is added here, so count comes without
 * one: 50 reads +50.
 */
export function reward(name: keyof typeof REWARDS, count: string | number) {
  const k = uid('re'),
    w = REWARDS[name];
  // Twelve wedges, 30 degrees apart and 13 wide: the second runs from 24 to 37 degrees. Their
  // length of 110 goes well past the corners, about 79 from the centre, so the clip cuts them and
  // their outer ends never show.
  const rays = Array.from(
    { length: 12 },
    (_, i) =>
      `<path d="M56 56L${r1(56 + 110 * Math.cos(((i * 30 - 6) * Math.PI) / 180))} ${r1(56 + 110 * Math.sin(((i * 30 - 6) * Math.PI) / 180))}L${r1(56 + 110 * Math.cos(((i * 30 + 7) * Math.PI) / 180))} ${r1(56 + 110 * Math.sin(((i * 30 + 7) * Math.PI) / 180))}Z"/>`,
  ).join('');
  // The clip rounds only the upper corners, because the band joins straight on at 112 and rounds
  // the lower ones itself. Picture and band make 144; the shade lies 5 lower, so the card takes up
  // 149.
  return `<defs>${glow(k, 40, 36, 100, w.back)}<clipPath id="${k}c"><path d="M0 14A14 14 0 0 1 14 0H98A14 14 0 0 1 112 14V112H0Z"/></clipPath></defs>
    <rect y="5" width="112" height="144" rx="14" fill="${NIGHT}" opacity=".5"/><g clip-path="url(#${k}c)"><rect width="112" height="112" fill="url(#${k})"/><g fill="#fff" opacity=".16">${rays}</g>${w.art()}</g>
    <path d="M0 112H112V130A14 14 0 0 1 98 144H14A14 14 0 0 1 0 130Z" fill="${w.band}"/><path d="M0 112H112V115H0Z" fill="#fff" opacity=".35"/>${text(56, 134, `+${count}`, { size: 17, anchor: 'middle' })}`;
}

/** Home banner, 350 x 128: words left, the mascot right, one ring through both. */
export function banner() {
  const k = uid('bn');
  // Order matters: the rings and the glow come before the mascot, icons and words, so they pass
  // behind them. The rings grow to a radius of 234 and need the clip to stay on the banner. The
  // button follows outside the clip, which it does not need, ending at 110 of 128.
  return `<defs>${fade(k, 0, 0, 350, 128, ['#8B3DF0', '#E31D93', '#FF8A4C'])}<clipPath id="${k}c"><rect width="350" height="128" rx="14"/></clipPath><radialGradient id="${k}g"><stop stop-color="#FFF3B8" stop-opacity=".95"/><stop offset="1" stop-color="#FFD25C" stop-opacity="0"/></radialGradient></defs>
    <g clip-path="url(#${k}c)"><rect width="350" height="128" fill="url(#${k})"/>${[0, 1, 2, 3].map((i) => `<ellipse cx="272" cy="92" rx="${96 + i * 46}" ry="${30 + i * 20}" transform="rotate(-14 272 92)" fill="none" stroke="#fff" stroke-width="9" opacity="${r1(0.16 - i * 0.03)}"/>`).join('')}
    <ellipse cx="272" cy="72" rx="92" ry="74" fill="url(#${k}g)" opacity=".8"/>
    ${at(268, 122, pako({ ...MOODS.success, front: '', hop: 24 }), 0.3)}${icon(186, 66, 36, sim())}${icon(314, 10, 28, coin())}${icon(196, 12, 26, zorbit())}${icon(312, 80, 32, thing('wrapped-gift', { shadow: false }))}
    ${text(18, 40, 'Sinh nhật Pako', { size: 22, face: 'Grandstander' })}${text(18, 62, 'Nạp 50K, nhận hộp quà', { size: 12.5, weight: 500 })}</g>${button(18, 80, 104, 30, 'Nạp ngay', { face: ['#FFFFFF', '#FFF0DC'], edge: '#F2B98C', fill: '#C2187F', size: 13, drop: 3 })}`;
}
