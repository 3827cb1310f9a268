/** The school contest's place: a mountain at first light, and what stands on it. 390 units wide, like a phone. */
import { MOODS, POSES, spark } from './acts';
import { halo, rays } from './cards';
import { at, fade, glow, r1, uid, type Point } from './draw';
import { coin, thing } from './icons';
import { pako } from './pako';
import { adopt, NIGHT } from './palette';
import { motes, ringBits, soft, stars } from './places';
import { lotus, star, type Pigment } from './shapes';
import { icon, text } from './ui';
import { WARDROBE } from './wardrobe';
import { cloud, house, tree } from './world';

/** The contest's ground, named like its panels: 22, 18, 93. */
export const DEEP = '#16125D';
const PIGMENTS: Pigment[] = ['gold', 'orange', 'pink', 'violet', 'teal', 'blue'];

/** The lamp of a level: open and lit, or a bud of moonlight. */
export const lamp = (level: number, x: number, y: number, w: number, lit = true) =>
  icon(x - w / 2, y - w * 0.62, w, lotus(PIGMENTS[level - 1], lit));

/** Lettering of a section: white on the deep ground. */
export const lettering = (words: string, x: number, y: number, size = 22) =>
  text(x, y, words, {
    size,
    face: 'Grandstander',
    anchor: 'middle',
    more: `stroke="#7A2BD0" stroke-width="${size * 0.3}" paint-order="stroke" stroke-linejoin="round"`,
  });

/** A panel of the contest: its own night at 40 %, with a fine rim of light. */
export const panel = (x: number, y: number, w: number, h: number, r = 20) =>
  `<rect x="${x}" y="${y}" width="${w}" height="${h}" rx="${r}" fill="${DEEP}" fill-opacity=".4"/><rect x="${x + 0.75}" y="${y + 0.75}" width="${w - 1.5}" height="${h - 1.5}" rx="${r - 0.75}" fill="none" stroke="#fff" stroke-opacity=".2" stroke-width="1.500"/>`;

/** Lets a drawing run out softly between two heights. */
export function melting(body: string, from: number, to: number) {
  const k = uid('me');
  return `<defs><linearGradient id="${k}" gradientUnits="userSpaceOnUse" x1="0" y1="${from}" x2="0" y2="${to}"><stop stop-color="#fff"/><stop offset="1" stop-color="#000"/></linearGradient><mask id="${k}m"><rect width="390" height="${to}" fill="url(#${k})"/></mask></defs><g mask="url(#${k}m)">${body}</g>`;
}

const ROAD: Point[] = [
  [195, 0.08],
  [214, 0.2],
  [172, 0.33],
  [232, 0.48],
  [150, 0.62],
  [250, 0.78],
  [120, 0.96],
];
/** Swings out on both sides of a face that the page shows in the middle of the mountain, and begins beside the name below it. */
const ROAD_AROUND: Point[] = [
  [195, 0.08],
  [212, 0.17],
  [170, 0.28],
  [286, 0.46],
  [99, 0.62],
  [288, 0.79],
  [336, 0.99],
];

interface Summit {
  /** Height of the peak, and of the foot, where the mountain runs into the ground. */
  peak?: number;
  foot?: number;
  /** How many of the six lamps along the road are lit; none stand there with null. */
  lamps?: number | null;
  /** Without it only the morning is there. */
  hill?: boolean;
  /** A face stands in the middle: the road runs around it, on a broader mountain. */
  around?: boolean;
}

export function summit({ peak = 120, foot = 400, lamps = 6, hill = true, around = false }: Summit = {}) {
  const stops = around ? ROAD_AROUND : ROAD;
  const k = uid('su');
  const h = foot - peak;
  const y = (t: number) => peak + h * t;
  const slope = (s: number) =>
    around
      ? `M195 ${peak}C${195 + s * 20} ${y(0.16)} ${195 + s * 42} ${y(0.2)} ${195 + s * 70} ${y(0.34)}C${195 + s * 98} ${y(0.48)} ${195 + s * 170} ${y(0.6)} ${195 + s * 290} ${y(1.02)}`
      : `M195 ${peak}C${195 + s * 20} ${y(0.16)} ${195 + s * 44} ${y(0.2)} ${195 + s * 62} ${y(0.4)}C${195 + s * 92} ${y(0.58)} ${195 + s * 140} ${y(0.66)} ${195 + s * 250} ${y(1.02)}`;
  const bend = stops.slice(1).map(([x, t], i) => {
    const [px, pt] = stops[i];
    return `C${px} ${y(pt + (t - pt) * 0.55)} ${x} ${y(pt + (t - pt) * 0.45)} ${x} ${y(t)}`;
  });
  const line = (color: string, w: number, more = '') =>
    `<path d="M${stops[0][0]} ${y(stops[0][1])}${bend.join('')}" fill="none" stroke="${color}" stroke-width="${w}" stroke-linecap="round" ${more}/>`;
  const lit = stops
    .slice(1)
    .toReversed()
    .map(
      ([x, t], i) =>
        `${i < (lamps ?? 0) ? halo(x, y(t), 26, 20, '#FFF3B8', 0.9) : ''}${lamp(i + 1, x, y(t), 30 - i * 2.4, i < (lamps ?? 0))}`,
    )
    .join('');
  const rock = `<path d="${slope(-1)}H195Z" fill="url(#${k}l)"/><path d="${slope(1)}H195Z" fill="url(#${k}l)"/><path d="${slope(1)}H150C160 ${y(0.84)} 246 ${y(0.74)} 214 ${y(0.54)}C196 ${y(0.42)} 222 ${y(0.26)} 195 ${peak}Z" fill="url(#${k}r)"/><path d="M195 ${peak}C180 ${y(0.12)} 168 ${y(0.15)} 156 ${y(0.27)}Q170 ${y(0.24)} 178 ${y(0.3)}Q188 ${y(0.24)} 199 ${y(0.32)}Q212 ${y(0.24)} 222 ${y(0.29)}Q230 ${y(0.24)} 235 ${y(0.28)}C222 ${y(0.15)} 210 ${y(0.12)} 195 ${peak}Z" fill="url(#${k}s)"/>
    ${line(NIGHT, 15, 'stroke-opacity=".3" transform="translate(2 5)"')}${line('#FFF3D6', 11)}${line('#EE43B2', 2.4, 'stroke-dasharray="5 7"')}${tree(around ? 46 : 66, y(0.86), 1)}${house(around ? 70 : 306, y(0.87), 18, 2, '#FFE2B0', '#E9AE86', { roof: '#EE43B2' })}${tree(around ? 364 : 348, y(0.89), 1.1)}
    ${lamps === null ? '' : lit}
    <path d="M195 ${peak + 4}V${peak - 34}" stroke="#FFF6EB" stroke-width="3.500" stroke-linecap="round"/><path d="M197 ${peak - 34}C210 ${peak - 40} 216 ${peak - 28} 230 ${peak - 33}L226 ${peak - 16}C214 ${peak - 12} 208 ${peak - 22} 197 ${peak - 17}Z" fill="#EE43B2"/><circle cx="195" cy="${peak - 36}" r="3.500" fill="#FFE07A"/>`;
  return `<defs>${fade(k, 0, 0, 0, foot, [DEEP, '#3A2BB8', '#8A4BD8', '#F08AB8', '#FFD9A0'])}${fade(`${k}l`, 60, 0, 330, 0, ['#D3C6FF', '#9A86F5', '#6A55D0'])}${fade(`${k}r`, 190, 0, 420, 0, ['#6E56DC', '#4B36B8', '#2F2390'])}${glow(`${k}s`, 180, peak, 70, ['#FFFFFF', '#FFF6E8', '#E9D3FF'])}</defs>${melting(
    `<rect width="390" height="${foot}" fill="url(#${k})"/>${stars(40, 31, peak + 60)}${halo(195, peak + 24, 210, 170, '#FFF3C8', 0.85)}${soft(cloud(52, y(0.42), 1.6, 0.75, '#FFD0E0') + cloud(344, y(0.34), 1.4, 0.7, '#FFD0E0'), 1.5)}<path d="M-20 ${y(1)}Q40 ${y(0.52)} 96 ${y(0.72)}T200 ${y(1)}Z" fill="#A98BEA" fill-opacity=".7"/><path d="M230 ${y(1)}Q300 ${y(0.56)} 352 ${y(0.66)}T440 ${y(1)}Z" fill="#8E70D8" fill-opacity=".7"/>${hill ? rock : ''}${motes(22, 12, '#FFF3B8', [0, peak, 390, h])}`,
    foot - 130,
    foot,
  )}`;
}

/** The mountain far away, its flag at x, y. */
export function crag(x: number, y: number, scale = 1) {
  const k = uid('cg');
  return at(
    x,
    y,
    `<defs>${fade(k, -60, 0, 70, 0, ['#D3C6FF', '#9A86F5', '#5B48C8'])}</defs><path d="M0 22C12 52 34 84 78 132H-78C-34 84 -12 52 0 22Z" fill="url(#${k})"/><path d="M0 22C12 52 34 84 78 132H8C30 104 -6 84 8 62Q12 44 0 22Z" fill="#4B36B8" fill-opacity=".55"/><path d="M0 22C-6 37 -13 50 -21 62Q-13 58 -7 65Q0 57 8 63Q15 57 21 62C13 50 6 37 0 22Z" fill="#fff"/><path d="M2 66C22 78 -22 88 6 100S-18 118 10 132" fill="none" stroke="#FFF3D6" stroke-width="5" stroke-linecap="round"/><path d="M0 24V2" stroke="#FFF6EB" stroke-width="2.400" stroke-linecap="round"/><path d="M1.500 2C9 -2 13 5 22 1L19.500 12C12 15 8 9 1.500 12Z" fill="#EE43B2"/><circle cy="1" r="2.400" fill="#FFE07A"/>`,
    scale,
  );
}

/** The wheel of fortune, 150 by 152. */
export const wheel = () => {
  const colors = ['#EE43B2', '#FFD25C', '#2FC9C0', '#8E7DF5', '#FF8F3A', '#4F87FF'];
  const point = (i: number, r: number) =>
    `${r1(75 + r * Math.sin((i * Math.PI) / 3))} ${r1(78 - r * Math.cos((i * Math.PI) / 3))}`;
  const k = uid('wh');
  return `<defs>${glow(k, 50, 46, 120, ['#FFE9A8', '#FFB52E', '#C9570F'])}</defs><circle cx="75" cy="84" r="66" fill="#8A4310"/><circle cx="75" cy="78" r="66" fill="url(#${k})"/>${colors.map((color, i) => `<path d="M75 78L${point(i - 0.5, 55)}A55 55 0 0 1 ${point(i + 0.5, 55)}Z" fill="${color}"/>`).join('')}
    ${Array.from({ length: 12 }, (_, i) => `<circle cx="${r1(75 + 60.5 * Math.sin((i * Math.PI) / 6))}" cy="${r1(78 - 60.5 * Math.cos((i * Math.PI) / 6))}" r="2.600" fill="#FFFFFF"/>`).join('')}${icon(62, 28, 26, coin())}${icon(62, 98, 26, star('gold'))}<circle cx="75" cy="78" r="15" fill="#FFFFFF"/>${spark(75, 78, 10, '#E31D93')}<path d="M62 4H88L75 30Z" fill="#E31D93" stroke="#FFFFFF" stroke-width="4" stroke-linejoin="round"/>`;
};

/** First light behind a title: calm night in the middle, the mountain at the right. */
export function slope(h = 420) {
  const k = uid('sl');
  return melting(
    `<defs>${fade(k, 0, 0, 0, h, [DEEP, '#2E2299', '#6A3CC8', '#B45CC0', '#7A4CCB', '#4A35C0', '#3A2BB0'])}</defs><rect width="390" height="${h}" fill="url(#${k})"/>${stars(44, 31, 130)}${halo(346, 96, 120, 80, '#FFE3A8', 0.6)}${soft(cloud(292, 128, 0.8, 0.7, '#FFD0E0') + cloud(30, 132, 1, 0.45, '#B98AE0'), 1)}${crag(350, 42, 0.55)}${soft(cloud(384, 118, 0.55, 0.8, '#B47AD8') + cloud(318, 121, 0.5, 0.8, '#9A62CC'), 1)}`,
    h - 180,
    h,
  );
}

/** The morning without the mountain, with light from one point: where somebody leads, or where a card is turned. */
export const morning = (x: number, y: number, foot: number, opacity = 0.3) =>
  `${summit({ peak: foot * 0.34, foot, hill: false })}${melting(rays(x, y, 360, { count: 20, color: '#FFF3C8', opacity }), foot - 130, foot)}`;

const WALLS = [
  ['#FFF0B0', '#FFD25C', '#F0911A', '#A84A10'],
  ['#EDE6FF', '#B9A6FF', '#7A62E8', '#3A2BA0'],
  ['#FFE0F2', '#FF9BDD', '#D8419E', '#8E1166'],
];
const FLOWERS: Pigment[] = ['gold', 'violet', 'pink'];
/** A step of the podium: its number and the contest's flower on the wall, and sparks that only tall phones show. x and y of the middle of its top. */
export function ledge(x: number, y: number, w: number, h: number, place: 1 | 2 | 3) {
  const k = uid('le');
  const [top, ...wall] = WALLS[place - 1];
  return `<defs>${fade(k, x - w / 2, 0, x + w / 2, 0, wall)}</defs><path d="M${x - w / 2} ${y}V${y + h}H${x + w / 2}V${y}Z" fill="url(#${k})"/><ellipse cx="${x}" cy="${y}" rx="${w / 2}" ry="${w * 0.12}" fill="${top}"/>${text(x, y + 52, place, { size: 36, face: 'Grandstander', anchor: 'middle', more: `stroke="${wall[1]}" stroke-width="6" paint-order="stroke" stroke-linejoin="round"` })}${halo(x, y + 92, w * 0.44, 34, top, 0.7)}${icon(x - 25, y + 65, 50, lotus(FLOWERS[place - 1]))}${Array.from({ length: 4 - place }, (_, i) => spark(x + (i - (3 - place) / 2) * 22, y + 150, 9, top)).join('')}`;
}

const student = { front: '', wear: WARDROBE.student } as const;

/** The card of a result, 350 by 522 at (20, 0): a picture that melts into the panel of words. */
export function ending(won: boolean) {
  const k = uid('en');
  const morningAfter = `<defs>${fade(k, 0, 0, 0, 343, ['#3A2BB8', '#A24BC8', '#F08AB8', '#FFC98A'])}</defs><rect x="20" width="350" height="522" fill="url(#${k})"/>${rays(195, 183, 340, { count: 22, color: '#FFF8D0', opacity: 0.6 })}${halo(195, 173, 200, 170, '#FFFBE0', 0.9)}${ringBits(34, 7, [24, 5, 342, 210])}<g transform="translate(0 -46)">${soft(cloud(60, 313, 2, 0.9, '#FFE3EE') + cloud(340, 317, 2, 0.9, '#FFE3EE'), 2)}<path d="M20 363C100 343 150 303 195 285C240 303 290 343 370 363V453H20Z" fill="#B9A6FF"/><path d="M195 285C170 295 150 307 130 319Q150 313 166 323Q184 313 200 323Q220 313 236 321Q250 313 262 319C240 307 220 295 195 285Z" fill="#fff"/><path d="M262 297V125" stroke="#FFF6EB" stroke-width="6" stroke-linecap="round"/><path d="M265 127C292 113 306 137 336 125L328 165C302 175 288 153 265 163Z" fill="#EE43B2"/><circle cx="262" cy="123" r="6" fill="#FFE07A"/>${at(184, 305, pako({ ...MOODS.success, ...student, hop: 20 }), 0.52)}</g>`;
  const evening = `<defs>${fade(k, 0, 0, 0, 353, ['#141B66', '#24429E', '#5A7FD0', '#A9B8F0'])}</defs><rect x="20" width="350" height="522" fill="url(#${k})"/>${halo(286, 69, 130, 90, '#BFE0FF', 0.5)}<path d="M230 333C280 253 300 183 318 103C336 183 360 253 420 333Z" fill="#6F86D8"/><path d="M318 103C311 131 304 151 296 169Q306 163 313 171Q322 163 329 169Q336 163 340 169C333 151 325 131 318 103Z" fill="#E3ECFF"/><path d="M318 105V79" stroke="#FFF6EB" stroke-width="3" stroke-linecap="round"/><path d="M320 79C330 74 336 83 346 78L343 91C334 94 328 87 320 91Z" fill="#EE43B2"/>${halo(318, 83, 40, 34, '#FFE9A8', 0.8)}<g transform="translate(0 -46)">${soft(cloud(60, 313, 2, 0.8, '#C9D6FA') + cloud(330, 323, 2.1, 0.8, '#C9D6FA'), 2)}${halo(150, 273, 140, 90, '#FFF3C8', 0.5)}${at(158, 301, pako({ ...MOODS.sad, ...student, eyes: 'open', brow: -0.8, smile: 0.25, ears: -0.4, gaze: [0.9, -0.8], turn: 0.3, moon: 'calm' }), 0.54)}</g>`;
  return `<rect x="20" y="7" width="350" height="522" rx="32" fill="#0C0A40"/><clipPath id="${k}c"><rect x="20" width="350" height="522" rx="32"/></clipPath><g clip-path="url(#${k}c)">${won ? morningAfter : evening}<linearGradient id="${k}f" gradientUnits="userSpaceOnUse" x1="0" y1="258" x2="0" y2="304"><stop stop-color="#2A1C8E" stop-opacity="0"/><stop offset="1" stop-color="#2A1C8E"/></linearGradient><rect x="20" y="258" width="350" height="264" fill="url(#${k}f)"/></g><rect x="21" y="1" width="348" height="520" rx="31" fill="none" stroke="#fff" stroke-opacity=".5" stroke-width="2"/>`;
}

/** The school's own sign, 315 wide: an arch like its gate, and the ring as a ribbon for the number of members. */
export function gate() {
  const k = uid('ga');
  const end = (s: number) =>
    `<g transform="translate(157.500 0) scale(${s} 1)"><path d="M108 104H156L143 119L156 134H108Z" fill="#8E1166"/><path d="M122 104H135L128 119L135 134H122Z" fill="#FFF6EB" fill-opacity=".9"/></g>`;
  const arch = 'M48 122V88C48 36 96 6 157.5 6S267 36 267 88V122Z';
  // Three steps lead up to it.
  const stairs = [2, 1, 0]
    .map(
      (i) =>
        `<rect x="${62 - i * 15}" y="${128 + i * 13}" width="${191 + i * 30}" height="18" rx="7" fill="#B8620E"/><rect x="${62 - i * 15}" y="${125 + i * 13}" width="${191 + i * 30}" height="18" rx="7" fill="${['#FFD98A', '#FFE6AE', '#FFF3D0'][i]}"/>`,
    )
    .join('');
  return `${halo(157, 76, 157, 84, '#FFE9A8', 0.55)}${stairs}<defs>${fade(k, 60, 0, 250, 150, ['#FFFFFF', '#FFF6E3', '#FFE3B0'])}${fade(`${k}g`, 0, 0, 0, 150, ['#FFF0B0', '#FFC93F', '#E8860F'])}${fade(`${k}r`, 0, 0, 315, 0, ['#C2187F', '#EE43B2', '#C2187F'])}</defs>${end(-1)}${end(1)}
    <path d="${arch}" fill="#9A4A08" transform="translate(0 4)"/><path d="${arch}" fill="url(#${k}g)"/><path d="M56 122V90C56 44 102 14 157.500 14S259 44 259 90V122Z" fill="url(#${k})"/><path d="M72 76C80 46 106 28 136 24" fill="none" stroke="#fff" stroke-width="6" stroke-linecap="round"/>${lamp(1, 92, 55, 23)}${lamp(3, 223, 55, 23)}
    <rect x="26" y="101" width="263" height="30" rx="11" fill="#7A0F5E"/><rect x="26" y="97" width="263" height="30" rx="11" fill="url(#${k}r)"/><rect x="27" y="98" width="261" height="28" rx="10" fill="none" stroke="#fff" stroke-opacity=".5" stroke-width="1.500"/>`;
}

/** The foot of a white sheet: the mountain in morning mist, and two who are already there. On short pages it is lower: the mountain sinks into the mist. */
export function welcome(h = 284) {
  const sunk = h - 284;
  const size = h < 284 ? 0.28 : 0.33;
  const k = uid('we');
  return `<defs>${fade(k, 0, 0, 0, h, ['#FFFFFF', '#E3F2FF', '#BFE0FF'])}${fade(`${k}m`, 0, 36, 0, 284, ['#E4DCFF', '#C9D9FF', '#A9CBFF'])}</defs><rect width="390" height="${h}" fill="url(#${k})"/>${at(0, sunk * 0.3, `<path d="M0 384V196Q56 134 104 170T196 230T300 140T390 164V384Z" fill="#D9E6FF"/><path d="M60 284C120 240 164 156 196 66C228 156 274 240 336 284Z" fill="url(#${k}m)"/><path d="M196 66C186 96 178 116 170 134Q182 128 190 138Q200 128 208 136Q216 130 222 136C214 116 206 96 196 66Z" fill="#fff" fill-opacity=".9"/><path d="M196 68V38" stroke="#B9A6F0" stroke-width="3" stroke-linecap="round"/><path d="M197.500 38C207 33 212 42 222 38L219 51C210 54 205 47 197.500 51Z" fill="#F59CD9"/>`)}${at(0, sunk, soft(cloud(80, 206, 1, 0.9, '#FFFFFF') + cloud(316, 194, 1, 0.9, '#FFFFFF'), 1))}${students(h - 32, size)}`;
}

/** The foot of a night page: a camp on the hills below the mountain. 170 high. */
export function camp() {
  const k = uid('ca');
  return `<defs>${fade(k, 0, 60, 0, 170, ['#7A62E8', '#4A35C8'])}${fade(`${k}f`, 0, 104, 0, 170, ['#3A2BB0', '#2A1C8E'])}</defs>${halo(195, 110, 195, 90, '#FF9BDD', 0.35)}<path d="M0 170V122Q60 70 128 104T262 96T390 112V170Z" fill="url(#${k})"/>${tree(42, 118, 0.9)}${house(330, 114, 18, 2, '#FFE2B0', '#E9AE86', { roof: '#EE43B2' })}${tree(368, 120, 1)}<path d="M0 170V146Q90 118 195 134T390 140V170Z" fill="url(#${k}f)"/>${halo(196, 128, 96, 52, '#FFC45A', 0.75)}${prize('tent', 156, 62, 84)}${lamp(1, 96, 150, 30)}${lamp(3, 268, 152, 30)}${lamp(5, 318, 146, 24)}`;
}

/** Two students who have come already; feet at y. */
export const students = (y: number, size = 0.36) =>
  `${at(128, y, pako({ ...POSES.waving, ...student, turn: 0.2 }), size)}${at(226, y + 6, pako({ ...MOODS.happy, coat: 'rose', front: '', wear: WARDROBE.explorer }), size * 0.8)}`;

export const prize = (name: string, x: number, y: number, size: number, paint = adopt) =>
  icon(x, y, size, thing(name, { shadow: false, paint }));
