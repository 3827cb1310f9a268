/**
 * What the larger pictures are composed of: rings of light, cards, lettering, ribbons, steps of honour, quiet skies.
 * Measures are screen points.
 */
import { spark } from './acts';
import { at, fade, glow, r1, svg, uid } from './draw';
import { sign, thing } from './icons';
import { pako, type Act } from './pako';
import { C, NIGHT } from './palette';
import type { Recipe } from './recipe';
import { idCard, PIGMENT, type Pigment } from './shapes';
import { icon, text } from './ui';

/** A picture of `w` by `h` points, `density` pixels to the point. */
export const scene = (
  w: number,
  h: number,
  body: () => string,
  { density = 3, colors }: { density?: number; colors?: number } = {},
): Recipe => ({ width: Math.min(1242, Math.round(w * density)), draw: () => svg(w, h, body()), colors });

/**
 * The planet's rings as quiet decoration. Their faintness lies in the stroke: the renderer loses parts of clipped groups
 * that hold see-through groups reaching beyond the picture.
 */
export const rings = (
  x: number,
  y: number,
  {
    count = 4,
    size = 90,
    grow = 44,
    flat = 0.36,
    width = 8,
    opacity = 0.16,
    turn = -14,
    color = '#FFFFFF',
  } = {},
) =>
  Array.from({ length: count }, (_, i) => {
    const rx = size + i * grow;
    return `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${r1(rx * flat)}" transform="rotate(${turn} ${x} ${y})" fill="none" stroke="${color}" stroke-width="${width}" stroke-opacity="${(opacity * (1 - i / (count + 1))).toFixed(3)}"/>`;
  }).join('');

/** Rays behind something won; they fade towards their ends. */
export const rays = (
  x: number,
  y: number,
  r: number,
  { count = 12, opacity = 0.18, color = '#FFFFFF' } = {},
) => {
  const k = uid('ra');
  const p = (turn: number) => {
    const angle = (turn * Math.PI * 2) / count;
    return `${r1(x + r * Math.cos(angle))} ${r1(y + r * Math.sin(angle))}`;
  };
  return `<radialGradient id="${k}" gradientUnits="userSpaceOnUse" cx="${x}" cy="${y}" r="${r}"><stop offset=".4" stop-color="${color}"/><stop offset=".96" stop-color="${color}" stop-opacity="0"/></radialGradient><g fill="url(#${k})" opacity="${opacity}">${Array.from({ length: count }, (_, i) => `<path d="M${x} ${y}L${p(i - 0.22)}L${p(i + 0.22)}Z"/>`).join('')}</g>`;
};

/** A soft light. */
export const halo = (x: number, y: number, rx: number, ry = rx, color = '#FFF3B8', opacity = 0.85) => {
  const k = uid('ha');
  return `<radialGradient id="${k}"><stop stop-color="${color}" stop-opacity="${opacity}"/><stop offset="1" stop-color="${color}" stop-opacity="0"/></radialGradient><ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="url(#${k})"/>`;
};

interface Card {
  face?: readonly string[];
  edge?: string;
  r?: number;
  drop?: number;
  rim?: number;
  /** Centre of the rings; null leaves them out. */
  ring?: [number, number] | null;
}
/** A raised card with rings of light; `inside` is clipped to its corners. */
export function card(w: number, h: number, inside = '', options: Card = {}) {
  const k = uid('cd');
  const {
    face = ['#5B8CF5', '#386DDF', '#3A4ED1'],
    edge = C.tabIconActiveBg,
    r = 20,
    drop = 4,
    rim = 0.38,
  } = options;
  const ring = options.ring === undefined ? ([w - 50, h * 0.3] as const) : options.ring;
  return `<defs>${fade(k, 0, 0, w * 0.8, h, face)}<clipPath id="${k}c"><rect width="${w}" height="${h - drop}" rx="${r}"/></clipPath></defs><rect y="${drop}" width="${w}" height="${h - drop}" rx="${r}" fill="${edge}"/><g clip-path="url(#${k}c)"><rect width="${w}" height="${h}" fill="url(#${k})"/>${ring ? rings(...ring, { size: w * 0.26, grow: w * 0.13, opacity: 0.13 }) : ''}</g>${inside && `<g clip-path="url(#${k}c)">${inside}</g>`}
    <rect x=".75" y=".75" width="${w - 1.5}" height="${h - drop - 1.5}" rx="${r - 0.75}" fill="none" stroke="#fff" stroke-opacity="${rim}" stroke-width="1.5"/>`;
}

interface Letters {
  size?: number;
  face?: readonly string[];
  edge?: string;
  anchor?: 'start' | 'middle' | 'end';
  width?: number;
}
/** Short words as part of a drawing: lit letters on a hard dark edge. */
export function letters(x: number, y: number, words: string, options: Letters = {}) {
  const k = uid('le');
  const {
    size = 28,
    face = ['#FFFFFF', '#FFF6EB', '#FFD9F1'],
    edge = '#7A1268',
    anchor = 'middle',
    width = 0.24,
  } = options;
  const line = (dy: number, more: string) =>
    `<text x="${x}" y="${r1(y + dy)}" font-family="Grandstander" font-weight="600" font-size="${size}" text-anchor="${anchor}" stroke="${edge}" stroke-width="${r1(size * width)}" stroke-linejoin="round" ${more}>${words}</text>`;
  return `<defs>${fade(k, 0, y - size * 0.75, 0, y + size * 0.1, face)}</defs>${line(size * 0.1, `fill="${edge}"`)}${line(0, `fill="url(#${k})" paint-order="stroke"`)}`;
}
export const GOLD_LETTERS = { face: ['#FFFBE0', '#FFE07A', '#FFB52E'], edge: '#8A3A10' } as const;

/** A ribbon with its words, centred at x, y; its ends are folded back. */
export function ribbon(x: number, y: number, w: number, words: string, pigment: Pigment = 'pink', size = 20) {
  const k = uid('ri');
  const [light, color, dark] = PIGMENT[pigment];
  const half = w / 2;
  const h = size * 2;
  const tail = (s: number) =>
    `<path d="M${s * (half - 16)} ${-h / 2 + 9}H${s * (half + 22)}L${s * (half + 10)} ${9}L${s * (half + 22)} ${h / 2 + 9}H${s * (half - 16)}Z" fill="${dark}" stroke="${dark}" stroke-width="4" stroke-linejoin="round"/><path d="M${s * (half - 16)} ${h / 2 + 9}L${s * (half - 1)} ${h / 2 - 2}H${s * (half - 16)}Z" fill="${NIGHT}" opacity=".5"/>`;
  return at(
    x,
    y,
    `<defs>${fade(k, 0, -h / 2, 0, h / 2, [light, color, color])}</defs>${tail(-1)}${tail(1)}<rect x="${-half}" y="${-h / 2 + 3}" width="${w}" height="${h}" rx="10" fill="${dark}"/><rect x="${-half}" y="${-h / 2}" width="${w}" height="${h}" rx="10" fill="url(#${k})"/>
    <rect x="${-half + 3}" y="${-h / 2 + 3}" width="${w - 6}" height="${h - 6}" rx="7.5" fill="none" stroke="#fff" stroke-opacity=".55" stroke-width="1.5"/>${text(0, size * 0.34, words, { size, face: 'Grandstander', anchor: 'middle', more: `stroke="${dark}" stroke-width="3" paint-order="stroke" stroke-linejoin="round"` })}`,
  );
}

/** A round step of honour: x and y of the middle of its top, `h` its height, with the place on its front. */
export function step(
  x: number,
  y: number,
  rx: number,
  h: number,
  pigment: Pigment,
  place: string | number = '',
) {
  const k = uid('st');
  const [light, color, dark] = PIGMENT[pigment];
  const ry = r1(rx * 0.24);
  return `<defs>${fade(k, x - rx, 0, x + rx, 0, [light, color, color, dark])}${fade(`${k}t`, x - rx, y - ry, x + rx, y + ry, ['#FFFFFF', light])}</defs><path d="M${x - rx} ${y}V${y + h}A${rx} ${ry} 0 0 0 ${x + rx} ${y + h}V${y}Z" fill="url(#${k})"/><path d="M${x - rx} ${y + 9}A${rx} ${ry} 0 0 0 ${x + rx} ${y + 9}" fill="none" stroke="#fff" stroke-width="3" opacity=".5"/>
    <ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="url(#${k}t)"/><ellipse cx="${x}" cy="${y}" rx="${r1(rx * 0.8)}" ry="${r1(ry * 0.8)}" fill="${color}" opacity=".35"/>${place === '' ? '' : letters(x, y + ry + 40, String(place), { size: 34, face: ['#FFFFFF', light], edge: dark })}`;
}

/** Small stars, always the same ones. */
/** Those beside words read as accents: `from` keeps the left side free for them. */
export const stars = (w: number, h: number, count = 24, from = 0) =>
  Array.from(
    { length: count },
    (_, i) =>
      `<circle cx="${r1(from + ((i * 97 + 31) % 100) * ((w - from) / 100))}" cy="${r1(((i * 61 + 17) % 100) * (h / 100))}" r="${i % 4 ? 1 : 1.8}" fill="#fff" fill-opacity="${i % 3 ? 0.45 : 0.85}"/>`,
  ).join('');

/** A whole ground from top to bottom, with stars and large quiet rings. */
export function sky(
  w: number,
  h: number,
  colors: readonly string[],
  { ring = [w * 0.8, h * 0.2], count = 24 } = {},
) {
  const k = uid('sk');
  return `<defs>${fade(k, 0, 0, 0, h, colors)}</defs><rect width="${w}" height="${h}" fill="url(#${k})"/>${rings(ring[0], ring[1], { size: w * 0.4, grow: w * 0.2, count: 5, width: 10, opacity: 0.08 })}${count ? stars(w, h * 0.6, count) : ''}`;
}

/** A planet with its ring. */
export function planet(
  x: number,
  y: number,
  r: number,
  colors = ['#FFC9EE', '#C99BF5', '#6C78E8'],
  ring = '#FFE7A8',
) {
  const k = uid('pl');
  const arc = (sweep: 0 | 1) =>
    `<path d="M${r1(r * 1.62)} ${r1(-r * 0.74)}A${r1(r * 1.86)} ${r1(r * 0.44)} -24.5 0 ${sweep} ${r1(-r * 1.62)} ${r1(r * 0.74)}" fill="none" stroke="${ring}" stroke-width="${r1(r * 0.13)}" stroke-linecap="round"/>`;
  return at(
    x,
    y,
    `<defs>${glow(k, -r * 0.4, -r * 0.46, r * 1.8, colors)}</defs>${arc(0)}<circle r="${r}" fill="url(#${k})"/><path d="M${r1(-r * 0.8)} ${r1(-r * 0.3)}Q0 ${r1(r * 0.1)} ${r1(r * 0.86)} ${r1(-r * 0.26)}" fill="none" stroke="#fff" stroke-width="${r1(r * 0.14)}" stroke-linecap="round" opacity=".25"/>${arc(1)}`,
  );
}

/** A white paper with room for words: x, y of its upper left corner. */
export function paper(
  x: number,
  y: number,
  w: number,
  h: number,
  { r = 16, face = ['#FFFFFF', '#EAF4FF'], edge = '#A9C6FF' } = {},
) {
  const k = uid('pa');
  return `<defs>${fade(k, 0, y, 0, y + h, face)}</defs><rect x="${x}" y="${y + 3}" width="${w}" height="${h}" rx="${r}" fill="${edge}"/><rect x="${x}" y="${y}" width="${w}" height="${h}" rx="${r}" fill="url(#${k})"/>`;
}

/** A speech bubble of any shape; `tail` is its tip, from which side it comes follows from its place. */
export function speech(
  w: number,
  h: number,
  tail: [number, number],
  face: readonly string[],
  edge: string,
  r = 18,
) {
  const k = uid('sp');
  const [x, y] = tail;
  const side = x < 0 || x > w;
  const base = side
    ? `M${x < 0 ? 4 : w - 4} ${y - 9}L${x} ${y}L${x < 0 ? 4 : w - 4} ${y + 9}Z`
    : `M${x - 10} ${y < 0 ? 4 : h - 4}L${x} ${y}L${x + 10} ${y < 0 ? 4 : h - 4}Z`;
  const join = 'stroke-width="3" stroke-linejoin="round"';
  return `<defs>${fade(k, 0, 0, 0, h, face)}</defs><g transform="translate(0 3)"><path d="${base}" fill="${edge}" stroke="${edge}" ${join}/><rect width="${w}" height="${h}" rx="${r}" fill="${edge}"/></g><path d="${base}" fill="url(#${k})" stroke="url(#${k})" ${join}/><rect width="${w}" height="${h}" rx="${r}" fill="url(#${k})"/><rect x="1.5" y="1.5" width="${w - 3}" height="${h - 3}" rx="${r - 1.5}" fill="none" stroke="#fff" stroke-opacity=".5" stroke-width="1.5"/>`;
}

/** A rubber stamp with its word. */
export const stamp = (words: string, color: string) =>
  `<g transform="rotate(-14 60 48)"><rect x="5" y="22" width="110" height="52" rx="12" fill="#FFFFFF" opacity=".82"/><rect x="6.500" y="23.500" width="107" height="49" rx="10.500" fill="none" stroke="${color}" stroke-width="4"/><rect x="12" y="29" width="96" height="38" rx="6" fill="none" stroke="${color}" stroke-width="1.500" stroke-dasharray="5 3"/>${text(60, 55, words, { size: 20, face: 'Grandstander', anchor: 'middle', fill: color })}</g>`;

/** A QR code in miniature: its three corners and some grain. */
export const qrCode = (x: number, y: number, size: number, color = NIGHT) => {
  const u = size / 11;
  const corner = (cx: number, cy: number) =>
    `<rect x="${x + cx * u + u * 0.4}" y="${y + cy * u + u * 0.4}" width="${u * 2.4}" height="${u * 2.4}" rx="${u * 0.4}" fill="none" stroke="${color}" stroke-width="${u * 0.8}"/><rect x="${x + (cx + 1.15) * u}" y="${y + (cy + 1.15) * u}" width="${u * 0.9}" height="${u * 0.9}" fill="${color}"/>`;
  const grain = Array.from({ length: 121 }, (_, i) => {
    const [cx, cy] = [i % 11, Math.floor(i / 11)];
    const inCorner = (cx < 4 && cy < 4) || (cx > 6 && cy < 4) || (cx < 4 && cy > 6);
    return inCorner || Math.abs(Math.sin(i * 12.9898) * 43758.5) % 1 > 0.52
      ? ''
      : `<rect x="${(x + cx * u).toFixed(1)}" y="${(y + cy * u).toFixed(1)}" width="${u.toFixed(1)}" height="${u.toFixed(1)}" fill="${color}"/>`;
  }).join('');
  return corner(0, 0) + corner(7.8, 0) + corner(0, 7.8) + grain;
};

/** What is wrong with a picture of an identity card, 88 by 66, with the mark of refusal. */
export function badPhoto(wrong: 'blurred' | 'dark' | 'bright' | 'cut') {
  const k = uid('ek');
  // So large that the fault itself is what one sees.
  const identity = at(-1, 2, idCard(), 1.5);
  const seen = {
    blurred: () =>
      `<filter id="${k}f"><feGaussianBlur stdDeviation="2.6"/></filter><g filter="url(#${k}f)">${identity}</g>`,
    dark: () => `${identity}<rect width="88" height="62" fill="#0E1244" opacity=".66"/>`,
    bright: () =>
      `${identity}${halo(52, 26, 40, 30, '#FFFFFF', 1)}${halo(52, 26, 26, 20, '#FFFFFF', 1)}${spark(52, 26, 17, '#FFFFFF')}`,
    cut: () => at(22, -6, identity, 1.12, 10),
  }[wrong]();
  return `<clipPath id="${k}"><rect x="1" y="1" width="86" height="60" rx="10"/></clipPath><rect x="1" y="4" width="86" height="60" rx="10" fill="#7F97D8"/><g clip-path="url(#${k})"><rect width="88" height="62" fill="#DCE8FF"/>${seen}</g><circle cx="76" cy="54" r="11.500" fill="#FFFFFF"/><circle cx="76" cy="54" r="9.500" fill="#F2385A"/>${sign('x-bold', 76, 54, 11)}`;
}

export const glitter = (points: [number, number, number][]) =>
  points.map(([x, y, r], i) => spark(x, y, r, ['#FFE476', '#FFFFFF', '#76E5FD'][i % 3])).join('');

/** A public object: x, y of its upper left corner. */
export const object = (name: string, x: number, y: number, size: number, turn = 0) =>
  turn
    ? at(
        x + size / 2,
        y + size / 2,
        icon(-size / 2, -size / 2, size, thing(name, { shadow: false })),
        1,
        turn,
      )
    : icon(x, y, size, thing(name, { shadow: false }));

/** Pako standing at x, y; a grown one is `size` points wide. */
export const figureAt = (x: number, y: number, size: number, act: Act = {}) =>
  at(x, y, pako(act), size / 400);
