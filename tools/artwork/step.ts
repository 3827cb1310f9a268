/**
 * A step of a journey as one picture, 390 by 844: a place with its own hour, a short title, what to do, and on the stage the
 * one who does it. The app lays its header and buttons over it, so nothing stands there.
 */
import { halo } from './cards';
import { fade, uid, type Point } from './draw';
import { pako, type Act, type Piece } from './pako';
import { INK, NIGHT } from './palette';
import { dusk, ground, H, lines, snow, soft, stage, stars, W } from './places';
import { CROWN, TRIDENT } from './props';
import type { Scene } from './season';
import { WARDROBE } from './wardrobe';
import { cloud } from './world';

export type Floor = NonNullable<Parameters<typeof stage>[3]>;

export interface Scenery {
  /** From the top to the foot. */
  sky: string[];
  light: [x: number, y: number, tint?: string, r?: number];
  /** Behind the hills. */
  far?: string;
  /** The farther hill and the nearer one. */
  hills?: string[][];
  /** On the hills. */
  mid?: string;
  floor?: Floor | null;
  mist?: string;
  /** The colour under the buttons. */
  foot?: string;
  /** How many stars. */
  night?: number;
  rx?: number;
}

export const whole = (draw: () => string): Scene => ({ w: W, h: H, draw });
/** A step is shown a little higher than it is drawn: so its stage keeps away from the buttons of every phone. */
const LIFT = 24;
export const step = (draw: () => string): Scene => ({ w: W, h: H, y: LIFT, draw });

/**
 * Where every step keeps its things: words above, the acting one on the stage, buttons below. Short phones show no more than
 * from just above the words down to the stage's foot, so the two stand close together.
 */
export const FEET: Point = [195, 650];
const WORDS = 174;
/** The words of a step that has a header. */
export const BELOW_HEADER = 218;

const wave = (y: number, lift: number) =>
  `M-10 ${y}C50 ${y - lift} 120 ${y - lift * 0.8} 190 ${y - 8}C250 ${y - lift * 1.1} 330 ${y - lift} 400 ${y - 14}V${H + LIFT}H-10Z`;
/** A place from back to front: sky, one light, what stands far away, two hills, the stage, mist, and calm dark for the buttons. */
export function place({
  sky,
  light: [x, y, tint = '#FFF3B8', r = 230],
  far = '',
  hills = [],
  mid = '',
  floor,
  mist = '#E6F2FF',
  foot = NIGHT,
  night = 26,
  rx = 176,
}: Scenery) {
  const k = uid('pl'),
    [back, front] = hills;
  return `${ground(sky, H + LIFT)}${night ? stars(night, 6, 300, 60) : ''}${halo(x, y, r, r * 0.86, tint, 0.9)}${far}
    ${back ? `<defs>${fade(k + 'a', 0, 470, 0, 640, back)}${fade(k + 'b', 0, 530, 0, 720, front)}</defs><path d="${wave(548, 62)}" fill="url(#${k}a)"/><g transform="translate(390 0) scale(-1 1)"><path d="${wave(590, 44)}" fill="url(#${k}b)"/></g>` : ''}${mid}
    ${mist ? soft(cloud(14, 664, 2.2, 0.8, mist) + cloud(380, 668, 2.2, 0.8, mist), 2) : ''}${floor ? stage(FEET[0], FEET[1], rx, floor) : ''}${dusk(672, foot, 0.86, H + LIFT - 672)}`;
}
/** Snow keeps off words, faces and buttons: beside letters a flake reads as an accent. */
export const flakes = (seed: number) =>
  snow(seed, (x, y, r) => y - r > 290 && y + r < 700 && (y + r < 340 || x + r < 56 || x - r > 334));
/** The title that belongs to the picture: short, in two lines at most; below it what to do, to be read. */
export const sign = (
  title: string[],
  words: string[],
  { y = WORDS, edge = NIGHT, size = 34, fill = '#FFFFFF' } = {},
) =>
  `${halo(195, y + 18, 220, 92, edge, 0.5)}${lines(195, y, title, { size, face: 'Grandstander', gap: size * 1.12, fill, more: `stroke="${edge}" stroke-width="${size * 0.24}" paint-order="stroke" stroke-linejoin="round"` })}${lines(195, y + (title.length - 1) * size * 1.12 + 32, words, { size: 15, weight: 500, gap: 22, more: `stroke="${edge}" stroke-opacity=".5" stroke-width="3" paint-order="stroke" stroke-linejoin="round"` })}`;
const TAIL = 32;
/** A speech bubble on white, its tail towards `to`. */
export function say(x: number, y: number, w: number, words: string[], to: Point, size = 15) {
  const h = words.length * (size + 7) + 22,
    foot = to[1] > y,
    edge = foot ? y + h - 6 : y + 6,
    from = Math.min(Math.max(to[0], x + 34), x + w - 34),
    // It points there; drawn all the way it would be a needle.
    part = Math.min(1, TAIL / Math.hypot(to[0] - from, to[1] - edge)),
    tip = [from + (to[0] - from) * part, edge + (to[1] - edge) * part];
  return `<rect x="${x}" y="${y + 4}" width="${w}" height="${h}" rx="20" fill="${NIGHT}" fill-opacity=".24"/><path d="M${from - 11} ${edge}L${tip[0]} ${tip[1]}L${from + 11} ${edge}Z" fill="#fff" stroke="#fff" stroke-width="3" stroke-linejoin="round"/><rect x="${x}" y="${y}" width="${w}" height="${h}" rx="20" fill="#fff"/>${lines(x + w / 2, y + 14 + size, words, { size, gap: size + 7, fill: INK })}`;
}

const line = (d: string, color: string, width: number) =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;
const COLLAR = 'M-160 -142C-114 -102 -60 -95 0 -95C60 -95 114 -102 160 -142';
const ROBE: Piece[] = [
  {
    ...CROWN[0],
    cloth: ['#A6FFF3', '#2FB3DC', '#1558B0'],
    body: () => line('M-130 -52Q-98 -28 -66 -52T-2 -52T62 -52T126 -52', '#E6FDFF', 9),
    neck: () =>
      `<g transform="translate(0 11)" opacity=".4">${line(COLLAR, '#0B3F94', 26)}</g>${line(COLLAR, '#F2FDFF', 26)}`,
  },
];
export const king = (more: Act = {}) =>
  pako({ wear: ROBE, smile: 0.9, eyes: 'smile', moon: 'call', right: [192, -176], held: TRIDENT, ...more });
/** Dressed for the snow. */
export const warm = WARDROBE.winter;
