/**
 * What every place of the game is built from, back to front: air and light, terraces with what stands on them, the road,
 * and the round stage for the one to look at first. Measures are screen points, 390 by 844.
 */
import { spark } from './acts';
import { halo } from './cards';
import { at, fade, glow, r1, uid, type Point } from './draw';
import { thing } from './icons';
import { NIGHT } from './palette';
import { icon, text } from './ui';
import { house, palm, tree } from './world';

export const W = 390;
export const H = 844;
export type Area = [x: number, y: number, w: number, h: number];

/** The same scatter at every run: calls draw(x, y, t, i) `count` times, t from 0 to 1. */
export function scatter(
  count: number,
  seed: number,
  draw: (x: number, y: number, t: number, i: number) => string,
  [x, y, w, h]: Area = [0, 0, W, H],
) {
  let n = seed * 7919 + 17;
  const next = () => (n = (n * 16807) % 2147483647) / 2147483647;
  next();
  next();
  return Array.from({ length: count }, (_, i) =>
    draw(r1(x + next() * w), r1(y + next() * h), next(), i),
  ).join('');
}

/** Out of focus: far behind, or so near that only its colour matters. */
export const soft = (body: string, by = 4) => {
  const k = uid('so');
  return `<filter id="${k}" x="-30%" y="-30%" width="160%" height="160%"><feGaussianBlur stdDeviation="${by}"/></filter><g filter="url(#${k})">${body}</g>`;
};
/** Light that falls from one side through the air: from (x, y) down, `lean` to the right at its foot. */
export const shaft = (
  x: number,
  y: number,
  w: number,
  h: number,
  lean: number,
  color = '#FFF3B8',
  strength = 0.4,
) => {
  const k = uid('sh');
  return `<linearGradient id="${k}" x2="0" y2="1"><stop stop-color="${color}" stop-opacity="${strength}"/><stop offset="1" stop-color="${color}" stop-opacity="0"/></linearGradient><path d="M${x} ${y}H${x + w}L${x + w * 1.9 + lean} ${y + h}H${x + lean - w * 0.4}Z" fill="url(#${k})"/>`;
};
/** Small lights in the air. */
export const motes = (count: number, seed: number, color = '#FFF0B0', area?: Area) =>
  scatter(
    count,
    seed,
    (x, y, t) =>
      `<circle cx="${x}" cy="${y}" r="${r1(0.8 + t * 1.8)}" fill="${color}" fill-opacity="${r1(0.3 + t * 0.6)}"/>`,
    area,
  );
/** A win, and nothing else, throws pieces of the ring into the air. */
export function ringBits(count: number, seed: number, area: Area, size = 1) {
  const colors = ['#FF8AD6', '#FFE07A', '#FFFFFF', '#5FE6DC', '#EE43B2', '#FFB52E'];
  return scatter(
    count,
    seed,
    (x, y, t, i) =>
      at(
        x,
        y,
        `<path d="M-7 3Q0 -6 7 3" fill="none" stroke="${colors[i % 6]}" stroke-width="${r1(3.4 + t * 2.4)}" stroke-linecap="round"/>`,
        size * (0.55 + t * 0.75),
        t * 720 + i * 47,
      ),
    area,
  );
}
/** Dark below, so that buttons and white texts stand calm. */
export const dusk = (y: number, color = NIGHT, strength = 0.8, h = H - y) => {
  const k = uid('du');
  return `<linearGradient id="${k}" x2="0" y2="1"><stop stop-color="${color}" stop-opacity="0"/><stop offset=".3" stop-color="${color}" stop-opacity="${r1(strength * 4.5) / 10}"/><stop offset=".6" stop-color="${color}" stop-opacity="${r1(strength * 8.5) / 10}"/><stop offset="1" stop-color="${color}" stop-opacity="${strength}"/></linearGradient><rect y="${y}" width="${W}" height="${h}" fill="url(#${k})"/>`;
};
/** Dark above, down to `y`: light rises behind white names, never through them. */
export const eve = (y: number, color: string) => {
  const k = uid('ev');
  return `<linearGradient id="${k}" x2="0" y2="1"><stop stop-color="${color}" stop-opacity=".9"/><stop offset=".7" stop-color="${color}" stop-opacity=".8"/><stop offset="1" stop-color="${color}" stop-opacity="0"/></linearGradient><rect width="${W}" height="${y}" fill="url(#${k})"/>`;
};
export const ground = (colors: readonly string[], h = H) => {
  const k = uid('gr');
  return `<defs>${fade(k, 0, 0, 0, h, colors)}</defs><rect width="${W}" height="${h}" fill="url(#${k})"/>`;
};
/** Stars keep away from titles, also where no clock stands above them; `from` leaves the way back alone, too. */
export const stars = (count: number, seed: number, h = 300, from = 0) =>
  scatter(
    count,
    seed,
    (x, y, t) =>
      (x > 44 && x < 346) || y < from
        ? ''
        : `<circle cx="${x}" cy="${y}" r="${t > 0.8 ? 1.7 : 0.9}" fill="#fff" fill-opacity="${r1(0.4 + t * 0.5)}"/>`,
    [0, 0, W, h],
  );

/** A round stage with a ring of light: whoever stands on it is the one to look at. Feet at (x, y). */
export function stage(
  x: number,
  y: number,
  rx: number,
  {
    top = ['#C9B8FF', '#7A6CF0', '#4B3BC4'],
    wall = ['#4F3FD0', '#2A1C86'],
    ring = '#FFE07A',
    deep = 22,
    flat = 0.2,
    lit = true,
    /** Off where the picture ends with the stage: a cut shadow shows its edge. */
    shade = true,
  } = {},
) {
  const k = uid('st'),
    ry = rx * flat,
    slab = (r: number, dy: number, h: number) =>
      `<path d="M${r1(x - r)} ${r1(y + dy)}V${r1(y + dy + h)}A${r1(r)} ${r1(r * flat)} 0 0 0 ${r1(x + r)} ${r1(y + dy + h)}V${r1(y + dy)}Z" fill="url(#${k}w)"/><ellipse cx="${x}" cy="${r1(y + dy)}" rx="${r1(r)}" ry="${r1(r * flat)}" fill="url(#${k}t)"/><path d="M${r1(x - r + 1)} ${r1(y + dy)}A${r1(r - 1)} ${r1(r * flat - 1)} 0 0 0 ${r1(x + r - 1)} ${r1(y + dy)}" fill="none" stroke="#fff" stroke-opacity=".55" stroke-width="1.6"/>`;
  return `<defs>${glow(k + 't', x - rx * 0.3, y - ry * 0.5, rx * 1.3, top)}${fade(k + 'w', x - rx, 0, x + rx, 0, [wall[0], wall[0], wall[1]])}</defs>${shade ? `<ellipse cx="${x}" cy="${r1(y + deep * 1.7)}" rx="${r1(rx * 1.2)}" ry="${r1(ry * 1.25)}" fill="${wall[1]}" fill-opacity=".34"/>` : ''}
    ${slab(rx, deep * 0.62, deep * 0.6)}${slab(rx * 0.84, 0, deep * 0.62)}${lit ? halo(x, y, rx * 0.78, ry * 0.78, '#FFFBE0', 0.85) : ''}<ellipse cx="${x}" cy="${y}" rx="${r1(rx * 0.7)}" ry="${r1(ry * 0.7)}" fill="none" stroke="${ring}" stroke-width="2.6" stroke-dasharray="13 8" stroke-linecap="round" stroke-opacity=".9"/>`;
}

/** Several centred lines. */
export const lines = (
  x: number,
  y: number,
  list: string[],
  { gap = 20, ...style }: { gap?: number } & Parameters<typeof text>[3] = {},
) => list.map((words, i) => text(x, y + i * gap, words, { anchor: 'middle', ...style })).join('');

/** Sparks at given places: up to four. */
export const sparks = (list: [x: number, y: number, r: number, color?: string][]) =>
  list.map(([x, y, r, color = '#FFE476']) => spark(x, y, r, color)).join('');

export interface Place {
  /** A terrace's floor and wall, and the light on its edge. */
  top: string[];
  wall: string[];
  rim: string;
  deep: number;
  road: string[];
  dash: string;
  edge: string;
}
type Front = 'ice' | 'festival' | 'culture';

export const PLACES = {
  ice: {
    top: ['#F4F8FF', '#B4CCFA', '#6484DE'],
    wall: ['#6C97EE', '#2D49BA', '#1B2684'],
    rim: '#F4FAFF',
    road: ['#E9FCFF', '#6FD6FB', '#2F86E8'],
    dash: '#FFFFFF',
    edge: '#F4FBFF',
    deep: 62,
  },
  festival: {
    top: ['#FFD58A', '#F58A4E', '#B93A78'],
    wall: ['#C8467E', '#7A2478', '#45186E'],
    rim: '#FFE9B8',
    road: ['#FFF3D6', '#FFDFA6', '#F5B873'],
    dash: '#E2305F',
    edge: '#D9772F',
    deep: 58,
  },
  culture: {
    top: ['#F3F7A0', '#9ADF78', '#38B08A'],
    wall: ['#6CC76A', '#2A9A7C', '#126A78'],
    rim: '#FBFFD0',
    road: ['#FFF9E0', '#FBE3B0', '#E6B873'],
    dash: '#D98A3C',
    edge: '#B9793A',
    deep: 46,
  },
};

/** A wide terrace: its lit floor, and the wall that falls from it into the mist. */
export function shelf([x, y, rx, ry]: Area, look: Place, front: Front) {
  const k = uid('sf'),
    { top, wall, rim, deep } = look;
  // What hangs on the edge follows its bend: narrow where the wall turns away, and nothing at its very ends.
  const edge = (t: number) => [r1(x - rx * Math.cos(t * Math.PI)), r1(y + ry * Math.sin(t * Math.PI))];
  const along = (
    n: number,
    wide: number,
    draw: (one: Record<'x' | 'y' | 'w', number>, i: number) => string,
  ) =>
    Array.from({ length: n }, (_, i) => {
      const t = (i + 0.5) / n;
      const [px, py] = edge(t);
      const w = r1(wide * Math.sin(t * Math.PI));
      return px < -16 || px > W + 16 || w < wide * 0.3 ? '' : draw({ x: px, y: py, w }, i);
    }).join('');
  const rimAt = (px: number) => r1(y + ry * Math.sqrt(1 - ((px - x) / rx) ** 2));
  const fronts = {
    ice: () =>
      along(
        46,
        5.5,
        ({ x: px, y: py, w }, i) =>
          `<path d="M${r1(px - w)} ${rimAt(px - w) - 1}L${px} ${r1(py + 12 + ((i * 7) % 5) * 5)}L${r1(px + w)} ${rimAt(px + w) - 1}Z" fill="#E6F6FF" fill-opacity=".85"/>`,
      ),
    festival: () =>
      along(
        34,
        5,
        ({ x: px, y: py, w }, i) =>
          `<path d="M${r1(px - w)} ${r1(py + 36)}V${r1(py + 20)}A${w} 5 0 0 1 ${r1(px + w)} ${r1(py + 20)}V${r1(py + 36)}Z" fill="${i % 3 ? '#FFC45A' : '#FF8F5A'}" fill-opacity="${i % 2 ? 0.95 : 0.6}"/>`,
      ),
    culture: () =>
      [15, 29]
        .map(
          (d) =>
            `<path d="M${x - rx} ${y + d}A${rx} ${ry} 0 0 0 ${x + rx} ${y + d}" fill="none" stroke="#EAF9A8" stroke-opacity=".75" stroke-width="2.4"/><path d="M${x - rx} ${y + d + 3}A${rx} ${ry} 0 0 0 ${x + rx} ${y + d + 3}" fill="none" stroke="#0E5A6A" stroke-opacity=".28" stroke-width="4"/>`,
        )
        .join(''),
  };
  return `<defs>${glow(k + 't', x - rx * 0.35, y - ry * 0.2, rx * 1.25, top)}${fade(k + 'w', 0, y, 0, y + ry + deep, wall)}</defs><ellipse cx="${x}" cy="${y + deep + 26}" rx="${rx * 1.03}" ry="${ry}" fill="${NIGHT}" fill-opacity=".26"/>
    <path d="M${x - rx} ${y}V${y + deep}A${rx} ${ry} 0 0 0 ${x + rx} ${y + deep}V${y}Z" fill="url(#${k}w)"/>${fronts[front]()}<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${rim}"/><ellipse cx="${x}" cy="${y - 2}" rx="${rx - 2}" ry="${ry - 2}" fill="url(#${k}t)"/>`;
}

/** The bends of the road from mission to mission: for each stretch its two handles and its end. */
const bends = (points: Point[]) =>
  points.slice(1).map((c, i): [Point, Point, Point] => {
    const [a, b, e] = [points[i - 1] ?? points[i], points[i], points[i + 2] ?? c];
    return [
      [b[0] + (c[0] - a[0]) / 5, b[1] + (c[1] - a[1]) / 5],
      [c[0] - (e[0] - b[0]) / 5, c[1] - (e[1] - b[1]) / 5],
      c,
    ];
  });
/** Points on the road, a few for each stretch. */
export const along = (points: Point[]): Point[] =>
  bends(points).flatMap(([one, two, end], i) =>
    Array.from({ length: 12 }, (_, n): Point => {
      const t = (n + 1) / 12;
      const at = (k: 0 | 1) =>
        (1 - t) ** 3 * points[i][k] +
        3 * (1 - t) ** 2 * t * one[k] +
        3 * (1 - t) * t ** 2 * two[k] +
        t ** 3 * end[k];
      return [at(0), at(1)];
    }),
  );

/** The road through the missions: a ribbon with its own edge and shadow. */
export function way(points: Point[], { road, dash, edge }: Place, width = 40) {
  const k = uid('wy');
  const d = `M${points[0].map(r1).join(' ')}${bends(points)
    .map((bend) => `C${bend.flat().map(r1).join(' ')}`)
    .join('')}`;
  const line = (color: string, w: number, more = '') =>
    `<path d="${d}" fill="none" stroke="${color}" stroke-width="${w}" stroke-linecap="round" ${more}/>`;
  return `<defs>${fade(k, 0, 0, W, 0, road)}</defs>${line(NIGHT, width + 10, 'stroke-opacity=".22" transform="translate(5 12)"')}${line(edge, width + 4, 'transform="translate(0 5)"')}${line('#fff', width + 3, 'stroke-opacity=".9"')}${line(`url(#${k})`, width - 2)}${line(dash, 5, 'stroke-dasharray="3 15" stroke-opacity=".9"')}`;
}

// What stands on the terraces: each around the middle of its foot. -----------------------------------------------

const put = (name: string, x: number, y: number, size: number) =>
  icon(x - size / 2, y - size * 0.93, size, thing(name));
const pine = (x: number, y: number, s: number) =>
  at(
    x,
    y,
    `<ellipse cy="1" rx="22" ry="5" fill="${NIGHT}" fill-opacity=".2"/><path d="M-4 0V-12H4V0Z" fill="#7A4538"/>${[
      [24, -8, 26],
      [20, -25, 24],
      [14, -41, 23],
    ]
      .map(
        ([w, y0, h]) =>
          `<path d="M${-w} ${y0}Q0 ${y0 + 7} ${w} ${y0}L0 ${y0 - h}Z" fill="#1F7F92" stroke="#1F7F92" stroke-width="3" stroke-linejoin="round"/><path d="M${-w} ${y0}Q${-w * 0.4} ${y0 + 4} ${-w * 0.1} ${y0 + 2}L${w * 0.34} ${y0 - h * 0.5}L0 ${y0 - h}Z" fill="#F4FAFF" stroke="#F4FAFF" stroke-width="2.500" stroke-linejoin="round"/>`,
      )
      .join('')}`,
    s,
  );
const crystal = (x: number, y: number, s: number, turn = 0) => {
  const k = uid('cr');
  return at(
    x,
    y,
    `<defs>${fade(k, -10, -50, 10, 0, ['#F2FFFF', '#7FE3FF', '#3E7BE8'])}</defs><ellipse rx="20" ry="5" fill="#8FF0FF" fill-opacity=".5"/><path d="M-14 0L-10 -26L-4 -34L2 -22V0Z" fill="#4A8FF0"/><path d="M-6 0V-38L3 -52L12 -38V0Z" fill="url(#${k})"/><path d="M-6 -38L3 -52V0H-6Z" fill="#fff" fill-opacity=".5"/><path d="M10 0L12 -20L19 -26L23 -16L20 0Z" fill="#6FB8FA"/>`,
    s,
    turn,
  );
};
const cabin = (x: number, y: number, s: number) =>
  at(
    x,
    y,
    `${halo(0, -10, 60, 34, '#FFC96B', 0.75)}<ellipse cy="2" rx="40" ry="7" fill="${NIGHT}" fill-opacity=".2"/><path d="M-28 0V-28H22V0Z" fill="#E08A5A"/><path d="M22 0V-28L34 -32V-5Z" fill="#A9506A"/><path d="M-36 -24L-6 -52L30 -55L42 -30L22 -24Z" fill="#DCEBFF" stroke="#DCEBFF" stroke-width="5" stroke-linejoin="round"/><path d="M-36 -24L-6 -52L18 -24Z" fill="#fff" stroke="#fff" stroke-width="6" stroke-linejoin="round"/><rect x="-18" y="-20" width="12" height="12" rx="2" fill="#FFE98A"/><path d="M2 0V-15A5 5 0 0 1 13 -15V0Z" fill="#FFD15C"/><path d="M-12 -20V-8M-18 -14H-6" stroke="#E08A5A" stroke-width="1.600"/>`,
    s,
  );
/** A tree in blossom: apricot gold or peach pink. */
const blossom = (x: number, y: number, s: number, tint = ['#FFF0A0', '#FFC62E', '#F09A1C']) => {
  const k = uid('bl');
  return at(
    x,
    y,
    `<defs>${glow(k, -14, -62, 60, tint)}</defs><ellipse cy="1" rx="26" ry="6" fill="${NIGHT}" fill-opacity=".22"/><path d="M-4 0C-2 -16 -8 -24 -18 -34M0 0C0 -22 8 -28 18 -40M-2 -10C-2 -24 0 -34 0 -48" fill="none" stroke="#7A3F3A" stroke-width="5" stroke-linecap="round"/><path d="M-36 -34A16 16 0 0 1 -28 -62A22 22 0 0 1 12 -76A19 19 0 0 1 36 -48A15 15 0 0 1 24 -26Q8 -20 0 -32Q-20 -20 -36 -34Z" fill="url(#${k})"/>${scatter(13, 5, (px, py, t) => `<circle cx="${px}" cy="${py}" r="${r1(2 + t * 2)}" fill="#fff" fill-opacity=".75"/>`, [-28, -66, 54, 34])}`,
    s,
  );
};
const lantern = (x: number, y: number, s: number, color = ['#FFB14A', '#F2385A', '#B3134F']) => {
  const k = uid('ln');
  return at(
    x,
    y,
    `${halo(0, 4, 40, 40, '#FFB85A', 0.7)}<defs>${glow(k, -4, -2, 20, color)}</defs><path d="M0 -26V-13" stroke="#FFE07A" stroke-width="1.600"/><rect x="-6" y="-15" width="12" height="5" rx="2" fill="#FFD25C"/><ellipse rx="15" ry="12.500" fill="url(#${k})"/><path d="M-7 -11Q-12 0 -7 11M7 -11Q12 0 7 11M0 -12V12" fill="none" stroke="#FFD98A" stroke-opacity=".65" stroke-width="1.300"/><rect x="-6" y="10" width="12" height="4" rx="2" fill="#FFD25C"/><path d="M-3 14V23M0 14V26M3 14V23" stroke="#FFC93F" stroke-width="1.600" stroke-linecap="round"/>`,
    s,
  );
};
/** A cord of lanterns between two points; none hangs where there is no room. */
export const garland = (
  x1: number,
  y1: number,
  x2: number,
  y2: number,
  count: number,
  size: number,
  sag = 40,
  hasRoom: (x: number, y: number) => boolean = () => true,
) => {
  const q = (t: number) => [x1 + (x2 - x1) * t, y1 + (y2 - y1) * t + sag * 4 * t * (1 - t) * 0.5];
  return `<path d="M${x1} ${y1}Q${(x1 + x2) / 2} ${(y1 + y2) / 2 + sag} ${x2} ${y2}" fill="none" stroke="#5A1C5E" stroke-width="2"/>${Array.from(
    { length: count },
    (_, i) => {
      const [x, y] = q((i + 0.5) / count);
      return hasRoom(x, y + 24 * size)
        ? lantern(r1(x), r1(y + 24 * size), size * (0.9 + (i % 2) * 0.15))
        : '';
    },
  ).join('')}`;
};
const lotus = (x: number, y: number, s: number) => {
  const k = uid('lo'),
    petal = (a: number, z: number, c: string) =>
      `<path d="M0 0C-11 -9 -11 -24 0 -36C11 -24 11 -9 0 0Z" transform="rotate(${a}) scale(${z})" fill="${c}"/>`;
  return at(
    x,
    y,
    `<defs>${fade(k, 0, -36, 0, 0, ['#FFF0F8', '#FF8AC8'])}</defs><ellipse cx="-18" cy="4" rx="18" ry="6" fill="#2FA88A"/><ellipse cx="17" cy="6" rx="21" ry="7" fill="#4FC79A"/>${petal(-68, 0.8, '#F06AB4')}${petal(68, 0.8, '#F06AB4')}${petal(-36, 0.95, `url(#${k})`)}${petal(36, 0.95, `url(#${k})`)}${petal(0, 1.05, `url(#${k})`)}`,
    s,
  );
};
/** Ripe rice: ears that bend under their grains. */
const rice = (x: number, y: number, s: number) => {
  const ear = (lean: number, high: number) => {
    const side = Math.sign(lean);
    const bend: Point[] = [
      [side * 3, 0],
      [side * 2, -high],
      [lean * 0.85, -high * 1.22],
      [lean, -high * 0.58],
    ];
    const on = (t: number): Point => {
      const [a, b, c, d] = [(1 - t) ** 3, 3 * (1 - t) ** 2 * t, 3 * (1 - t) * t ** 2, t ** 3];
      const sum = (k: 0 | 1) => a * bend[0][k] + b * bend[1][k] + c * bend[2][k] + d * bend[3][k];
      return [sum(0), sum(1)];
    };
    const grains = Array.from({ length: 6 }, (_, i) => {
      const t = 0.5 + i * 0.1;
      const [px, py] = on(t);
      const [qx, qy] = on(t + 0.02);
      const turn = (Math.atan2(qy - py, qx - px) * 180) / Math.PI;
      return [-1, 1]
        .map((hand) =>
          at(
            px,
            py,
            `<ellipse cx="4" cy="${hand * 3}" rx="5.4" ry="2.9" transform="rotate(${hand * 24})" fill="${hand < 0 ? '#FFE27A' : '#F5B52E'}"/>`,
            1,
            turn,
          ),
        )
        .join('');
    }).join('');
    const path = `M${bend[0].join(' ')}C${bend.slice(1).flat().map(r1).join(' ')}`;
    return `<path d="${path}" fill="none" stroke="#A9B83A" stroke-width="2.6" stroke-linecap="round"/>${grains}`;
  };
  const leaf = (lean: number, high: number, color: string) =>
    `<path d="M-3 0Q${r1(lean * 0.2)} ${-high} ${lean} ${r1(-high * 0.9)}Q${r1(lean * 0.5)} ${r1(-high * 0.6)} 4 0Z" fill="${color}"/>`;
  return at(
    x,
    y,
    `<ellipse cy="1" rx="20" ry="5" fill="${NIGHT}" fill-opacity=".2"/>${leaf(-26, 30, '#2F9A6A')}${leaf(27, 34, '#2F9A6A')}${ear(-33, 58)}${ear(31, 70)}${leaf(-12, 40, '#4FBF7E')}${leaf(14, 36, '#4FBF7E')}`,
    s,
  );
};
export const peak = (x: number, y: number, w: number, h: number, colors: string[]) => {
  const k = uid('pe');
  return `<defs>${fade(k, 0, y - h, 0, y, colors)}</defs><path d="M${x - w} ${y}C${r1(x - w * 0.9)} ${r1(y - h * 0.5)} ${r1(x - w * 0.6)} ${r1(y - h * 0.97)} ${r1(x - w * 0.1)} ${y - h}C${r1(x + w * 0.4)} ${r1(y - h * 1.02)} ${r1(x + w * 0.56)} ${r1(y - h * 0.6)} ${r1(x + w * 0.75)} ${r1(y - h * 0.42)}C${r1(x + w * 0.9)} ${r1(y - h * 0.26)} ${x + w} ${r1(y - h * 0.1)} ${x + w} ${y}Z" fill="url(#${k})"/>`;
};
export const PROPS = { put, pine, crystal, cabin, blossom, lantern, lotus, rice, tree, palm, house };

/** `falls` says where a flake may be, with all that it covers: none is ever cut. */
export const snow = (seed = 3, falls: (x: number, y: number, r: number) => boolean = () => true) => {
  const near = scatter(9, seed + 4, (x, y, t) => {
    const r = r1(4 + t * 5);
    return falls(x, y, r + 7) ? `<circle cx="${x}" cy="${y}" r="${r}" fill="#fff" fill-opacity=".55"/>` : '';
  });
  return `${scatter(70, seed, (x, y, t) => {
    const r = r1(1 + t * 1.8);
    return falls(x, y, r)
      ? `<circle cx="${x}" cy="${y}" r="${r}" fill="#fff" fill-opacity="${r1(0.45 + t * 0.5)}"/>`
      : '';
  })}${near && soft(near, 2.2)}`;
};
export const petals = (seed: number, area?: Area, count = 26) =>
  scatter(
    count,
    seed,
    (x, y, t, i) =>
      at(
        x,
        y,
        `<path d="M0 -5C4 -3 4 3 0 6C-4 3 -4 -3 0 -5Z" fill="${i % 3 ? '#FFD95C' : '#FF9BDD'}"/>`,
        0.6 + t * 0.7,
        t * 360,
      ),
    area,
  );
