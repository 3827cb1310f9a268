/**
 * Pako, the mascot: a small round planet lemur. Its ringed tail lies around it like the ring of a planet
 * and ends in a little moon that lights up with its mood.
 *
 * pako(options) returns SVG markup. Origin: the ground between the feet; y grows downwards.
 * A grown Pako is about 400 wide and 350 high. Light falls from the top left; there are no outlines.
 * Groups carry the classes trunk, leg, arm-left and arm-right, so that a script or CSS can move them.
 */
import { at, fade, glow, mix, r1, uid, type Point } from './draw';

/** An ellipse around the hips: start, end and tilt in degrees, height, radii. */
export interface Tail {
  from: number;
  to: number;
  tilt: number;
  y: number;
  rx: number;
  ry: number;
}

/** A costume piece: what it lays into each slot of the figure, and the colours of its cloth from light to shade. */
export interface Piece {
  cloth?: string[];
  /** The piece covers the tuft. */
  hat?: boolean;
  back?: () => string;
  body?: () => string;
  head?: () => string;
  neck?: () => string;
}

interface Figure {
  coat: 'sun' | 'rose';
  level: number;
  lean: number;
  hop: number;
  squash: number;
  turn: number;
  nod: number;
  gaze: Point;
  eyes: 'open' | 'smile' | 'shut' | 'dizzy';
  lid: number;
  lashes: boolean;
  brow: number;
  smile: number;
  open: number;
  wide: number;
  cheek: number;
  blush: number;
  ears: number;
  moon: 'calm' | 'glad' | 'blue' | 'hot' | 'call' | 'off';
  tail: Tail;
  left: Point | null;
  right: Point | null;
  feet: [Point, Point];
  bust: boolean;
  wear: Piece[];
  held: string;
  front: string;
}

/** What a mood, a pose or a picture says about Pako: only what differs from rest. */
export type Act = Partial<Omit<Figure, 'tail'>> & { tail?: Partial<Tail> };

/** Every number of a pose, at rest. */
export const REST: Figure = {
  coat: 'sun', // sun (Pako) | rose (the friend)
  level: 6, // 0 baby .. 6 grown; the tail has level + 1 coloured rings and closes further with each level
  lean: 0, // degrees the whole figure tips to the right
  hop: 0, // units above the ground
  squash: 0, // -0.2 stretched .. 0.2 flattened
  turn: 0, // -1 looks to the left .. 1 to the right
  nod: 0, // -1 looks up .. 1 down
  gaze: [0, 0], // pupils within the eyes, -1 .. 1 each way
  eyes: 'open', // open | smile | shut | dizzy
  lid: 0, // 0 wide open .. 1 closed, for open eyes
  lashes: false, // keeps the lid's edge as a part of open eyes, unseen: poses of one film need the same parts
  brow: 0, // -1 worried .. 1 angry; 0 draws no brows
  smile: 0.7, // -1 frown .. 1 smile
  open: 0, // 0 closed mouth .. 1 wide open
  wide: 1, // width of the mouth; 0.5 makes a small round one
  cheek: 0, // 0 .. 1 full cheeks
  blush: 0.5,
  ears: 0, // -1 hanging .. 1 pricked
  moon: 'calm', // calm | glad | blue | hot | call | off: the light at the tip of the tail
  tail: { from: -80, to: 192, tilt: -11, y: -104, rx: 190, ry: 62 }, // an ellipse around the hips: start, end and tilt in degrees, height, radii
  left: null, // a hand as [x, y]; null rests it on the tail
  right: null,
  feet: [
    [-52, 0],
    [52, 0],
  ],
  bust: false, // the ball alone with a larger face: for 48 px and below, and for avatars
  wear: [], // costume pieces, see acts.mjs
  held: '', // markup between arms and hands
  front: '', // markup over everything
};

const COATS = {
  sun: {
    fur: ['#FFE7A3', '#FFBB4D', '#F0782C'],
    paw: ['#F08C3E', '#BE4A2B'],
    deep: '#A93A1C',
    tail: ['#FF8AD6', '#EA3CA4', '#BC1A7E'],
    band: '#FFF6EB',
  },
  rose: {
    fur: ['#FFC9E8', '#F879C4', '#C5379A'],
    paw: ['#DB4CA4', '#8E2078'],
    deep: '#8A1A70',
    tail: ['#FFE476', '#FFBE37', '#F08A1C'],
    band: '#FFFDF5',
  },
};
const MOONS = {
  calm: ['#FFFFFF', '#FFF1B0', '#FFCB4F'],
  glad: ['#FFFFFF', '#FFF6C8', '#FFD95C'],
  blue: ['#FFFFFF', '#BFE6FF', '#5AA8F5'],
  hot: ['#FFE3C9', '#FF8A5C', '#E8323F'],
  call: ['#FFFFFF', '#A6FFF3', '#19D3C5'],
  off: ['#E9DCEB', '#BDA9CC', '#8C74A6'],
};
const INK = '#2C1148';

// Outlines that never change: the planet-shaped body, its shorter form for busts, the heart-shaped face.
const BODY =
  'M0 -310C86 -310 144 -262 153 -186C158 -146 157 -116 146 -88C128 -40 76 -20 0 -20C-76 -20 -128 -40 -146 -88C-157 -116 -158 -146 -153 -186C-144 -262 -86 -310 0 -310Z';
const BALL =
  'M0 -310C86 -310 146 -262 155 -192C162 -122 96 -82 0 -82C-96 -82 -162 -122 -155 -192C-146 -262 -86 -310 0 -310Z';
const HEART =
  'M0 -231C14 -261 46 -271 77 -261C113 -249 125 -211 117 -175C105 -131 57 -116 0 -116C-57 -116 -105 -131 -117 -175C-125 -211 -113 -249 -77 -261C-46 -271 -14 -261 0 -231Z';
const TORSO = 'M-175 -156C-124 -104 -62 -97 0 -97C62 -97 124 -104 175 -156V0H-175Z';

const line = (d: string, width = 6, color = INK) =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round"/>`;

/** The tail: a ribbon on a tilted ellipse, thin behind the body and thick in front. */
function makeTail({ tilt, y: cy, rx, ry }: Tail, thick: number) {
  const rad = Math.PI / 180,
    cos = Math.cos(tilt * rad),
    sin = Math.sin(tilt * rad);
  const point = (angle: number): Point => {
    const x = rx * Math.cos(angle * rad),
      y = ry * Math.sin(angle * rad);
    return [x * cos - y * sin, cy + x * sin + y * cos];
  };
  /** The stretch from angle a to b; lo and hi cut a strip out of its width (-1 inner edge .. 1 outer edge). */
  const piece = (a: number, b: number, lo = -1, hi = 1) => {
    const outer: string[] = [],
      inner: string[] = [],
      steps = Math.max(3, Math.ceil((b - a) / 4));
    for (let i = 0; i <= steps; i++) {
      const angle = mix(a, b, i / steps),
        [x, y] = point(angle),
        [x2, y2] = point(angle + 0.5);
      const length = Math.hypot(x2 - x, y2 - y),
        nx = (y2 - y) / length,
        ny = (x - x2) / length;
      const half = thick * (0.36 + 0.14 * Math.sin(angle * rad));
      outer.push(`${r1(x + nx * half * hi)} ${r1(y + ny * half * hi)}`);
      inner.push(`${r1(x + nx * half * lo)} ${r1(y + ny * half * lo)}`);
    }
    return `M${outer.join('L')}L${inner.reverse().join('L')}Z`;
  };
  return { point, piece };
}

function drawEye(p: Figure, s: number) {
  const x = s * 51 * (1 - s * p.turn * 0.12);
  if (p.eyes === 'smile') return at(x, -186, line('M-19 6Q0 -22 19 6', 8));
  if (p.eyes === 'shut') return at(x, -186, line('M-19 0Q0 17 19 0', 8));
  if (p.eyes === 'dizzy') {
    const curl = Array.from(
      { length: 34 },
      (_, i) => `${r1(Math.cos(i / 2.4) * (2 + i * 0.58) * s)} ${r1(Math.sin(i / 2.4) * (2 + i * 0.58))}`,
    );
    return at(x, -186, line(`M${curl.join('L')}`, 5.5));
  }
  const gx = p.gaze[0] * 6,
    gy = p.gaze[1] * 7,
    clip = uid('lid');
  const lid = mix(-30, 25, p.lid),
    slant = s * p.brow * (p.brow > 0 ? 10 : 5);
  return at(
    x,
    -186,
    `<clipPath id="${clip}"><path d="M-30 ${r1(lid + slant)}L30 ${r1(lid - slant)}V40H-30Z"/></clipPath>
    <g clip-path="url(#${clip})"><g transform="scale(${(1 - s * p.turn * 0.1).toFixed(3)} 1)"><ellipse rx="21" ry="26" fill="${INK}"/>
    <path d="M${r1(gx - 15)} ${r1(gy + 8)}A16 15 0 0 0 ${r1(gx + 15)} ${r1(gy + 8)}A24 17 0 0 1 ${r1(gx - 15)} ${r1(gy + 8)}Z" fill="#9C5BE8"/>
    <circle cx="${r1(gx - 6)}" cy="${r1(gy - 10)}" r="8.5" fill="#fff"/><circle cx="${r1(gx + 9)}" cy="${r1(gy + 6)}" r="3.6" fill="#fff"/></g></g>
    ${(p.lid > 0.15 || p.lashes) && p.brow <= 0 ? `<g opacity="${p.lid > 0.15 ? 1 : 0.01}">${line(`M-23 ${r1(lid + slant + 2)}Q0 ${r1(lid - 4)} 23 ${r1(lid - slant + 2)}`)}</g>` : ''}`,
  );
}

function drawMouth(p: Figure) {
  const w = (15 + p.open * 6) * p.wide,
    dip = p.smile * 14,
    jaw = 8 + p.open * 26;
  if (p.open < 0.03) return line(`M${r1(-w)} ${r1(-dip * 0.2)}Q0 ${r1(dip)} ${r1(w)} ${r1(-dip * 0.2)}`);
  if (p.wide < 0.8)
    return `<ellipse cy="${r1(jaw * 0.4)}" rx="${r1(w)}" ry="${r1(jaw * 0.5)}" fill="#7A1642" stroke="${INK}" stroke-width="5"/>`;
  return `<path d="M${r1(-w)} 0Q0 ${r1(p.smile * 5 - 2)} ${r1(w)} 0C${r1(w + 1)} ${r1(jaw)} ${r1(-w - 1)} ${r1(jaw)} ${r1(-w)} 0Z" fill="#7A1642" stroke="${INK}" stroke-width="5" stroke-linejoin="round"/>
    <ellipse cy="${r1(jaw * 0.56)}" rx="${r1(w * 0.5)}" ry="${r1(jaw * 0.16)}" fill="#FF7FA0"/>`;
}

/** The face lies on the ball: its parts slide when Pako turns or nods. */
function drawFace(p: Figure, size: number, cream: string) {
  const cheek = (
    s: number,
  ) => `${p.cheek ? `<ellipse cx="${r1(s * (78 + 8 * p.cheek))}" cy="-156" rx="${r1(40 + 8 * p.cheek)}" ry="${r1(32 + 8 * p.cheek)}" fill="${cream}"/>` : ''}
    <ellipse cx="${r1(s * (92 + 10 * p.cheek))}" cy="-146" rx="19" ry="12" fill="#FF5F93" opacity="${p.blush}"/>`;
  const brow = (s: number) =>
    p.brow
      ? at(s * 50, p.brow > 0 ? -217 : -226, line('M-17 1Q0 -6 17 1', 9, '#D6702C'), 1, -s * p.brow * 20)
      : '';
  const nose = `<path d="M-11 -170Q0 -175 11 -170Q10 -158 0 -156Q-10 -158 -11 -170Z" fill="${INK}"/>`;
  return at(
    p.turn * 24,
    p.nod * 14 - 186 * (1 - size),
    `<path d="${HEART}" fill="${cream}"/>${cheek(-1)}${cheek(1)}
    <g class="eyes">${drawEye(p, -1)}${drawEye(p, 1)}</g>${brow(-1)}${brow(1)}${at(p.turn * 6, p.nod * 3, nose + at(0, -144, drawMouth(p)))}`,
    size,
  );
}

export function pako(options: Act = {}) {
  const p: Figure = { ...REST, ...options, tail: { ...REST.tail, ...options.tail } };
  const coat = COATS[p.coat],
    grown = p.level / 6,
    id = uid('pako'),
    paint = (name: string) => `url(#${id}${name})`;
  const cloth = p.wear.find((piece) => piece.cloth)?.cloth;
  const slot = (name: 'back' | 'body' | 'head' | 'neck') =>
    p.wear.map((piece) => piece[name]?.() ?? '').join('');
  const full = (markup: string) => (p.bust ? '' : markup); // what a bust leaves out

  // Tail: its length grows with the level; bands alternate between colour and cream.
  const { from } = p.tail,
    to = mix(Math.min(56, p.tail.to), p.tail.to, grown ** 0.75),
    bands = 2 * (p.level + 1);
  const tail = makeTail(p.tail, mix(34, 41, grown));
  const tailBetween = (lo: number, hi: number) =>
    Array.from({ length: bands }, (_, i) => {
      const a = Math.max(mix(from, to, i / bands), lo),
        b = Math.min(mix(from, to, (i + 1) / bands) + 0.4, hi);
      return b > a ? `<path d="${tail.piece(a, b)}" fill="${i % 2 ? coat.band : paint('tail')}"/>` : '';
    }).join('');
  const frontEnd = Math.min(to, 180),
    [tipX, tipY] = tail.point(to),
    tipBehind = Math.sin((to * Math.PI) / 180) < -0.3;
  const moon = at(
    tipX,
    tipY,
    `<circle r="44" fill="${paint('halo')}"/><circle r="23" fill="${paint('moon')}"/>`,
  );

  const ear = (s: number) =>
    at(
      s * 106 - p.turn * 6,
      -268 - p.ears * (p.ears < 0 ? 34 : 8),
      `<circle r="42" fill="${paint('fur')}"/><circle cx="${r1(p.turn * 4 - s * 2)}" cy="4" r="26" fill="${paint('inner')}"/>`,
      1,
      p.ears < 0 ? -s * p.ears * 30 : 0,
    );
  const tuft = p.wear.some((piece) => piece.hat)
    ? ''
    : at(
        4 + p.turn * 10,
        -300,
        `<path d="M-40 10C-46 -34 -10 -62 36 -55C24 -46 19 -37 21 -28C36 -37 54 -34 66 -21C50 -20 42 -12 40 10Z" fill="${paint('tuft')}" stroke="${paint('tuft')}" stroke-width="7" stroke-linejoin="round"/>`,
        mix(0.5, 1, grown),
        p.ears * 7,
      );
  const craters = [
    [92, -272, 12],
    [114, -246, 6.5],
    [66, -290, 6],
  ]
    .map(
      ([x, y, r]) =>
        `<ellipse rx="${r}" ry="${r1(r * 0.8)}" transform="translate(${x} ${y}) rotate(38)" fill="${coat.fur[2]}" opacity=".42"/>`,
    )
    .join('');
  const foot = ([x, y]: Point) =>
    full(`<g class="leg">${at(x, y - 14, `<ellipse rx="35" ry="21" fill="${paint('paw')}"/>`)}</g>`);

  // Arms: short and soft; a shade under them starts at the shoulder and grows towards the hand.
  const arm = (s: number, hand: Point | null) => {
    const onTail = tail.point(s < 0 ? 128 : 36),
      side = s < 0 ? 'arm-left' : 'arm-right',
      shade = uid('arm');
    const [hx, hy] = hand ?? (to > 130 ? [onTail[0], onTail[1] - 16] : [s * 100, -80]);
    const sx = s * 128,
      sy = cloth ? -102 : -116,
      reach = Math.hypot(hx - sx, hy - sy) / 100;
    const mx = (sx + hx) / 2 + s * 16 * reach,
      my = (sy + hy) / 2 + 14 * reach;
    const d = `M${sx} ${sy}Q${r1(mx)} ${r1(my)} ${r1(hx)} ${r1(hy)}`;
    return {
      shade: `<linearGradient id="${shade}" gradientUnits="userSpaceOnUse" x1="${sx}" y1="${sy}" x2="${r1(hx)}" y2="${r1(hy)}"><stop offset=".25" stop-color="${coat.deep}" stop-opacity="0"/><stop offset="1" stop-color="${coat.deep}" stop-opacity=".34"/></linearGradient>
        <g transform="translate(3 6)">${line(d, 42, `url(#${shade})`)}</g>`,
      limb: `<g class="${side}">${line(d, 38, cloth ? paint('cloth') : paint('fur'))}</g>`,
      hand: `<g class="${side}">${at(hx, hy, `<ellipse cy="3" rx="21" ry="23" fill="${paint('paw')}"/>`, 1, (Math.atan2(hy - my, hx - mx) * 180) / Math.PI - 90)}</g>`,
    };
  };
  const left = arm(-1, p.left),
    right = arm(1, p.right);

  const size = mix(0.64, 1, grown),
    shape = p.bust ? BALL : BODY,
    light = MOONS[p.moon];
  const clip = (markup: string) => `<g clip-path="${paint('body')}">${markup}</g>`;
  return `<defs>${glow(id + 'fur', -66, -256, 350, coat.fur)}${glow(id + 'cream', -50, -234, 200, ['#FFFFFF', '#FFF6EB', '#FFDDC0'])}${glow(id + 'tuft', -8, -34, 84, coat.fur)}
    ${fade(id + 'tail', -170, -150, 180, -40, coat.tail)}${glow(id + 'moon', -7, -8, 32, light)}${cloth ? glow(id + 'cloth', -110, -150, 300, cloth) : ''}
    <radialGradient id="${id}paw" cx=".35" cy=".2" r=".9"><stop stop-color="${coat.paw[0]}"/><stop offset="1" stop-color="${coat.paw[1]}"/></radialGradient>
    <linearGradient id="${id}inner" x2="0" y2="1"><stop stop-color="#FFC4D2"/><stop offset="1" stop-color="#FF8FB0"/></linearGradient>
    <radialGradient id="${id}halo"><stop offset=".5" stop-color="${light[1]}" stop-opacity="${p.moon === 'off' ? 0 : 0.6}"/><stop offset="1" stop-color="${light[1]}" stop-opacity="0"/></radialGradient>
    <radialGradient id="${id}shine"><stop stop-color="#fff" stop-opacity=".55"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient>
    <clipPath id="${id}body"><path d="${shape}"/></clipPath></defs>
    ${full(`<ellipse cy="3" rx="${r1(124 * size * (1 - p.hop / 400))}" ry="${r1(13 * size)}" fill="#10186B" opacity="${(0.28 - p.hop / 900).toFixed(2)}"/>`)}
    <g transform="translate(0 ${r1(-p.hop)}) rotate(${p.lean}) scale(${(size * (1 + p.squash)).toFixed(3)} ${(size * (1 - p.squash)).toFixed(3)})">
    <g class="trunk">${slot('back')}${full(`${tipBehind ? moon : ''}${tailBetween(-180, 0)}${tailBetween(180, 360)}`)}</g>${foot(p.feet[0])}${foot(p.feet[1])}
    <g class="trunk">${ear(-1)}${ear(1)}${tuft}<path d="${shape}" fill="${paint('fur')}"/><ellipse rx="52" ry="20" fill="${paint('shine')}" transform="translate(-62 -276) rotate(-24)"/>${craters}
    ${drawFace(p, p.bust ? 1.16 : mix(1.14, 1, grown), paint('cream'))}
    ${clip(`${cloth ? `<path d="${TORSO}" fill="${paint('cloth')}"/>` : ''}${slot('body')}${full(`<path d="${tail.piece(Math.max(from, -4), Math.min(184, to))}" transform="translate(5 13)" fill="${coat.deep}" opacity=".3"/>${left.shade}${right.shade}`)}`)}
    ${slot('head')}${full(`${tailBetween(0, 180)}<path d="${tail.piece(0, frontEnd, 0.35, 1)}" fill="#8C1466" opacity=".16"/><path d="${tail.piece(3, frontEnd - 3, -0.72, -0.42)}" fill="#fff" opacity=".4"/>${tipBehind ? '' : moon}${left.limb}${right.limb}`)}
    ${clip(slot('neck'))}${p.held}${full(left.hand + right.hand)}${p.front}</g></g>`;
}
