/**
 * The world: every season is a small planet. All land is built from round terraces (the ring motif again),
 * lit by a low warm sun from the top left. Measures are screen points of a 390 x 844 phone.
 */
import { at, fade, glow, r1, uid } from './draw';
import { NIGHT } from './palette';

/** The colours of one season; another season replaces this table and keeps the shapes. */
export const SEASON = {
  sky: ['#2436A6', '#386DDF', '#35B4F6', '#A9E4FF', '#FFD9E8'],
  far: ['#8FB6F5', '#B9D0FB'],
  near: ['#6C8FE8', '#9DBBF7'],
  top: ['#C9F58A', '#63D98C'],
  wall: ['#2FB58A', '#14758F'],
  water: ['#FFE3EF', '#8FE0FF'],
  path: ['#FFF0CF', '#F7CF93'],
  ground: ['#3BA9DC', '#2A6AD0', '#2446AE', '#1B2A86', '#161F6C'],
};

export const cloud = (x: number, y: number, s = 1, o = 0.9, tint = '#D7ECFF') =>
  at(
    x,
    y,
    `<g opacity="${o}"><path d="M-44 12A14 14 0 0 1 -38 -14A22 22 0 0 1 2 -24A17 17 0 0 1 30 -12A13 13 0 0 1 42 12Z" fill="${tint}"/><path d="M-44 9A14 14 0 0 1 -40 -15A22 22 0 0 1 0 -25A17 17 0 0 1 26 -14C10 -16 6 -4 -8 -5C-20 -5 -26 6 -44 9Z" fill="#fff"/></g>`,
    s,
  );

/** Limestone peaks standing in mist. */
function peaks(list: number[][], colors: string[]) {
  const k = uid('pk');
  return (
    `<defs>${fade(k, 0, 250, 0, 400, colors)}</defs>` +
    list
      .map(([x, y, w, h]) => {
        const d = `M${r1(x - w)} ${y}C${r1(x - w * 0.9)} ${r1(y - h * 0.5)} ${r1(x - w * 0.62)} ${r1(y - h * 0.96)} ${r1(x - w * 0.12)} ${r1(y - h)}C${r1(x + w * 0.4)} ${r1(y - h * 1.02)} ${r1(x + w * 0.55)} ${r1(y - h * 0.62)} ${r1(x + w * 0.74)} ${r1(y - h * 0.44)}C${r1(x + w * 0.9)} ${r1(y - h * 0.28)} ${r1(x + w)} ${r1(y - h * 0.1)} ${r1(x + w)} ${y}Z`;
        return `<path d="${d}" fill="url(#${k})"/><path d="M${r1(x - w * 0.78)} ${r1(y - h * 0.42)}C${r1(x - w * 0.66)} ${r1(y - h * 0.76)} ${r1(x - w * 0.46)} ${r1(y - h * 0.92)} ${r1(x - w * 0.16)} ${r1(y - h * 0.95)}" fill="none" stroke="#fff" stroke-width="3" stroke-linecap="round" opacity=".35"/>`;
      })
      .join('')
  );
}

export interface Terrace {
  steps?: number;
  drop?: number;
  shrink?: number;
  wet?: number[];
  top?: string[];
  wall?: string[];
  rim?: string;
  roof?: string;
  water?: string[];
}
/** A terraced hill: `steps` round floors; rx, ry of the lowest one; `drop` between floors; wet floors mirror the sky. */
export function terrace(
  cx: number,
  y: number,
  rx: number,
  ry: number,
  {
    steps = 3,
    drop = 12,
    shrink = 0.2,
    wet = [],
    top = SEASON.top,
    wall = SEASON.wall,
    rim = '#EFFFC2',
    roof,
    water = SEASON.water,
  }: Terrace = {},
) {
  const k = uid('te');
  let out = `<defs>${fade(k + 'w', cx - rx, 0, cx + rx, 0, [wall[0], wall[0], wall[1]])}${fade(k + 't', cx - rx, y - ry, cx + rx, y + ry, top)}${fade(k + 'm', cx - rx, y - ry, cx + rx, y + ry, water)}</defs>`;
  for (let i = 0; i < steps; i++) {
    const f = 1 - shrink * i,
      a = rx * f,
      b = ry * f,
      fy = y - i * drop,
      last = i === steps - 1;
    out += `<path d="M${r1(cx - a)} ${r1(fy)}V${r1(fy + drop)}A${r1(a)} ${r1(b)} 0 0 0 ${r1(cx + a)} ${r1(fy + drop)}V${r1(fy)}Z" fill="url(#${k}w)"/>
      <ellipse cx="${cx}" cy="${r1(fy)}" rx="${r1(a)}" ry="${r1(b)}" fill="${rim}"/><ellipse cx="${cx}" cy="${r1(fy + 1.6)}" rx="${r1(a - 2.4)}" ry="${r1(b - 1.6)}" fill="${last && roof ? roof : wet.includes(i) ? `url(#${k}m)` : `url(#${k}t)`}"/>`;
  }
  return out;
}

/** A narrow town house: x of its left edge, y of the ground. */
export function house(
  x: number,
  y: number,
  w: number,
  floors: number,
  front: string,
  side: string,
  { roof = '#E8506E', awning }: { roof?: string; awning?: string } = {},
) {
  const h = floors * 17 + 7,
    d = w * 0.28;
  let out = `<path d="M${x + w} ${y}V${y - h}L${x + w + d} ${y - h - 3}V${y - 4}Z" fill="${side}"/><rect x="${x}" y="${y - h}" width="${w}" height="${h}" rx="2" fill="${front}"/>
    <path d="M${x - 2} ${y - h + 2}L${x + 3} ${y - h - 7}H${x + w + d - 2}L${x + w + d + 2} ${y - h - 1}L${x + w + 1} ${y - h + 2}Z" fill="${roof}"/>`;
  for (let f = 0; f < floors; f++) {
    const fy = y - 17 * f;
    if (f === 0)
      out += `<rect x="${x + 3}" y="${fy - 13}" width="${w - 6}" height="13" rx="1.5" fill="#FFE9A8"/>${awning ? `<path d="M${x - 1} ${fy - 12}L${x + 2} ${fy - 17}H${x + w - 2}L${x + w + 1} ${fy - 12}Z" fill="${awning}"/>` : ''}`;
    else
      out += `<rect x="${x + w * 0.16}" y="${fy - 14}" width="${r1(w * 0.28)}" height="9" rx="1.5" fill="#FFE9A8"/><rect x="${r1(x + w * 0.56)}" y="${fy - 14}" width="${r1(w * 0.28)}" height="9" rx="1.5" fill="${f % 2 ? '#FFE9A8' : '#7A8FE0'}"/><path d="M${x + 1} ${fy - 2.5}H${x + w - 1}" stroke="#fff" stroke-width="2" opacity=".7"/>`;
  }
  return out;
}
export const tree = (x: number, y: number, s: number, a = '#3CCB8E', b = '#1B9A8C') =>
  at(
    x,
    y,
    `<path d="M-2 0L-1 -16H2L3 0Z" fill="#8A4B3A"/><path d="M-15 -14A10 10 0 0 1 -10 -30A13 13 0 0 1 13 -30A10 10 0 0 1 15 -13Q0 -7 -15 -14Z" fill="${b}"/><path d="M-15 -15A10 10 0 0 1 -10 -30A13 13 0 0 1 11 -32C2 -28 4 -20 -4 -19C-8 -18 -10 -14 -15 -15Z" fill="${a}"/>`,
    s,
  );
export const palm = (x: number, y: number, s: number) =>
  at(
    x,
    y,
    `<path d="M-3 0Q0 -26 8 -46L12 -45Q6 -22 4 0Z" fill="#A85F49"/>${[
      [-1, 34, '#2BB894'],
      [-1, -6, '#4FD79A'],
      [-1, -44, '#7BEBA4'],
      [1, -52, '#2BB894'],
      [1, -12, '#1FA58E'],
      [1, 30, '#15847F'],
    ]
      .map(
        ([side, turn, color]) =>
          `<path d="M0 0C8 -11 24 -12 31 4C22 -3 11 -2 0 3Z" fill="${color}" stroke="${color}" stroke-width="1.5" stroke-linejoin="round" transform="translate(10 -46) scale(${side} 1) rotate(${turn})"/>`,
      )
      .join(
        '',
      )}<circle cx="9" cy="-42" r="3" fill="#B85A3A"/><circle cx="14" cy="-41" r="3" fill="#D9773F"/>`,
    s,
  );
/** A paper lantern that floats in the sky. */
export const skyLantern = (x: number, y: number, s: number, o = 1) => {
  const k = uid('sl');
  return at(
    x,
    y,
    `<radialGradient id="${k}"><stop stop-color="#FFE9A0" stop-opacity=".7"/><stop offset="1" stop-color="#FFE28A" stop-opacity="0"/></radialGradient><g opacity="${o}"><circle r="24" fill="url(#${k})"/><path d="M-7 -9Q0 -13 7 -9L8.5 5Q0 9 -8.5 5Z" fill="#FFB347"/><path d="M-7 -9Q0 -13 2 -11L0 7Q-6 7 -8.5 5Z" fill="#FFE07A"/><path d="M-6 7Q0 9 6 7" stroke="#E0568C" stroke-width="1.8" fill="none"/></g>`,
    s,
    (x % 7) - 3,
  );
};

/**
 * The season background with the stage for Pako: his feet stand at (195, 466). The near lanterns and clouds and the light
 * on the water are the app's: they drift (DriftingSky).
 */
export function seasonBackground(s = SEASON) {
  const k = uid('bg'),
    land = { top: s.top, wall: s.wall, water: s.water };
  // Only at the edges: beside a balance or a letter they would read as a part of it.
  const stars = [
    [10, 64],
    [381, 88],
    [14, 122],
    [384, 150],
  ]
    .map(
      ([x, y], i) =>
        `<circle cx="${x}" cy="${y}" r="${i % 3 ? 1 : 1.7}" fill="#fff" opacity="${i % 2 ? 0.6 : 0.9}"/>`,
    )
    .join('');
  const planet = at(
    66,
    196,
    `<defs>${glow(k + 'p', -18, -20, 78, ['#FFC9EE', '#C99BF5', '#6C78E8'])}</defs><g opacity=".92"><path d="M70 -32A80 19 -19 0 0 -70 19" fill="none" stroke="#FFE7A8" stroke-width="5" opacity=".8"/><circle r="43" fill="url(#${k}p)"/><path d="M-40 -14Q0 2 41 -12M-42 8Q-6 22 38 18" stroke="#fff" stroke-width="6" fill="none" opacity=".2"/><path d="M70 -32A80 19 -19 0 1 -70 19" fill="none" stroke="#FFE7A8" stroke-width="5" stroke-linecap="round"/></g>`,
  );
  return `<defs>${fade(k + 's', 0, 0, 0, 400, s.sky)}${fade(k + 'g', 0, 404, 0, 844, s.ground)}<linearGradient id="${k}h" x2="0" y2="1"><stop stop-color="#D9F3FF" stop-opacity=".8"/><stop offset="1" stop-color="#D9F3FF" stop-opacity="0"/></linearGradient>
    <radialGradient id="${k}sun" cx="0" cy="0" r="1"><stop stop-color="#FFF3C4" stop-opacity=".75"/><stop offset="1" stop-color="#FFD9E8" stop-opacity="0"/></radialGradient>
    <radialGradient id="${k}spot"><stop stop-color="#FFFBD6" stop-opacity=".85"/><stop offset="1" stop-color="#FFFBD6" stop-opacity="0"/></radialGradient></defs>
    <rect width="390" height="844" fill="url(#${k}s)"/>${stars}${planet}
    <ellipse cx="195" cy="385" rx="300" ry="120" fill="url(#${k}spot)" opacity=".7"/>
    ${peaks(
      [
        [30, 400, 46, 118],
        [96, 400, 34, 84],
        [352, 400, 54, 140],
        [290, 400, 32, 92],
        [232, 400, 26, 60],
      ],
      s.far,
    )}
    ${peaks(
      [
        [-4, 410, 44, 84],
        [142, 410, 34, 62],
        [392, 410, 46, 96],
        [318, 410, 34, 66],
      ],
      s.near,
    )}
    ${cloud(60, 392, 1.3, 0.7, '#EAF4FF')}${cloud(300, 396, 1.5, 0.7, '#EAF4FF')}${cloud(180, 400, 1.1, 0.6, '#EAF4FF')}
    <path d="M0 404H390V844H0Z" fill="url(#${k}g)"/><path d="M0 404H390V424H0Z" fill="url(#${k}h)"/>
    ${terrace(28, 436, 92, 17, { ...land, steps: 4, drop: 11, shrink: 0.2, wet: [1] })}${terrace(366, 430, 100, 18, { ...land, steps: 4, drop: 12, shrink: 0.19, wet: [0, 2] })}
    ${house(2, 404, 19, 3, '#FF9C86', '#D9607A', { awning: '#47DCD1' })}${house(26, 406, 17, 4, '#FFE2B0', '#E9AE86', { roof: '#7A6CF0' })}${house(47, 405, 18, 2, '#8FE3DA', '#3FA9B8', { awning: '#FF8AD6' })}
    ${tree(76, 414, 0.8)}${house(338, 396, 20, 3, '#C9B0FF', '#8A6BE0', { awning: '#FFC93F' })}${house(363, 396, 18, 2, '#FFD0A0', '#E8936E', { roof: '#2FA9A4' })}${palm(318, 404, 0.85)}${tree(392, 402, 0.9)}
    ${[
      [240, 176, 0.5],
      [310, 158, 0.45],
    ]
      .map(([x, y, z]) => skyLantern(x, y, z, 0.55 + z * 0.45))
      .join('')}
    <ellipse cx="195" cy="500" rx="210" ry="44" fill="${NIGHT}" opacity=".22"/>
    ${terrace(195, 486, 176, 34, { ...land, steps: 3, drop: 11, shrink: 0.13, wet: [1] })}
    <ellipse cx="195" cy="464" rx="112" ry="18" fill="#FFF6D8" opacity=".55"/><ellipse cx="195" cy="464" rx="96" ry="15" fill="none" stroke="#EE43B2" stroke-width="3" stroke-dasharray="14 9" opacity=".55"/>
    ${tree(52, 486, 0.95, '#55DB97', '#159488')}${tree(348, 488, 1.05, '#55DB97', '#159488')}
    <g fill="none" stroke="#fff" stroke-width="2" opacity=".07">${[0, 1, 2, 3, 4, 5, 6].map((i) => `<path d="M-10 ${540 + i * 42}Q195 ${604 + i * 46} 400 ${540 + i * 42}"/>`).join('')}</g>`;
}
