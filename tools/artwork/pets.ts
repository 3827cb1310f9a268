/**
 * Pets: the small moons of Pako's planet. Each is a ball on four short feet with one ring around its middle; ears, horns,
 * marks and colours make the kind. Drawn like Pako: lit from the top left, no outlines, origin on the ground.
 * A grown pet is about 240 wide and 200 high.
 */
import { at, fade, glow, r1, uid } from './draw';

const INK = '#2C1148';
const line = (d: string, width: number, color = INK) =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

interface Kind {
  name: string;
  fur: [string, string, string];
  paw: [string, string];
  ring: [string, string];
  /** Behind the body, on the body, over the face. */
  back: (ears: number) => string;
  marks?: string;
  front?: string;
  nose?: string;
}

/** A pair of ears; `ears` from -1 hanging to 1 pricked. */
const pair = (x: number, y: number, lean: number, ear: string, ears: number) =>
  [-1, 1]
    .map(
      (s) =>
        `<g transform="translate(${s * x} ${r1(y - ears * 6)}) scale(${s} 1) rotate(${r1(lean - ears * 14)})">${ear}</g>`,
    )
    .join('');

export const KINDS = {
  rabbit: {
    name: 'Thỏ Trăng',
    fur: ['#FFFFFF', '#EFE6FF', '#B9A3EE'],
    paw: ['#D9C9FA', '#9C82DC'],
    ring: ['#FF9BDD', '#E31D93'],
    back: (ears) =>
      pair(
        36,
        -150,
        14,
        '<path d="M-18 10C-30 -40 -22 -96 2 -98C26 -96 30 -40 18 10Z" fill="#D9C9FA"/><path d="M-8 4C-16 -34 -10 -76 2 -78C14 -76 16 -34 9 4Z" fill="#FFB3D9"/>',
        ears,
      ),
  },
  tiger: {
    name: 'Hổ Con',
    fur: ['#FFE08A', '#FFA63A', '#E0651A'],
    paw: ['#FFC46B', '#D9702A'],
    ring: ['#7DF0DF', '#17B9B0'],
    back: (ears) =>
      pair(72, -160, 8, '<circle r="29" fill="#F08A2A"/><circle cy="3" r="15" fill="#FFE3C4"/>', ears),
    marks: `${line('M-14 -182V-164M0 -188V-160M14 -182V-164', 9, '#A8431A')}${line('M-110 -96L-84 -92M-108 -72L-86 -72M110 -96L84 -92M108 -72L86 -72', 9, '#A8431A')}`,
  },
  buffalo: {
    name: 'Nghé Sao',
    fur: ['#A9B4E8', '#6C78C8', '#3A4290'],
    paw: ['#5A66B8', '#2B3278'],
    ring: ['#FFE07A', '#FF9F2E'],
    back: (ears) =>
      `${[-1, 1].map((s) => `<path d="M${s * 44} -160C${s * 70} -214 ${s * 116} -206 ${s * 122} -168C${s * 100} -184 ${s * 84} -168 ${s * 74} -136Z" fill="#FFF0D2"/><path d="M${s * 108} -196Q${s * 121} -186 ${s * 122} -168Q${s * 112} -178 ${s * 100} -178Z" fill="#E0A65C"/>`).join('')}${pair(98, -122, 62, '<ellipse rx="15" ry="28" fill="#5A66B8"/><ellipse cy="2" rx="8" ry="18" fill="#FFB3C9"/>', ears)}`,
    nose: '<ellipse cy="-76" rx="34" ry="21" fill="#FFD7DC"/><ellipse cx="-11" cy="-80" rx="4" ry="5.500" fill="#2C1148"/><ellipse cx="11" cy="-80" rx="4" ry="5.500" fill="#2C1148"/>',
  },
  dragon: {
    name: 'Rồng Nhí',
    fur: ['#D6FFB0', '#4FCB9E', '#14827A'],
    paw: ['#7BE0B0', '#1F8F80'],
    ring: ['#FFC1E4', '#EE43B2'],
    back: (ears) =>
      `${pair(34, -164, 16, '<path d="M-11 8C-14 -22 -4 -50 16 -62C12 -42 16 -16 12 8Z" fill="#FFC93F"/>', ears)}<path d="M-26 -176L0 -212L26 -176Z" fill="#FF8F3A" stroke="#FF8F3A" stroke-width="8" stroke-linejoin="round"/>${[-1, 1].map((s) => `<path d="M${s * 96} -116C${s * 132} -150 ${s * 150} -130 ${s * 148} -96C${s * 138} -106 ${s * 128} -104 ${s * 122} -92C${s * 116} -100 ${s * 106} -98 ${s * 98} -88Z" fill="#FFC93F"/>`).join('')}`,
    marks: '<ellipse cy="-30" rx="46" ry="26" fill="#F4FFD6"/>',
  },
  cat: {
    name: 'Mèo Mây',
    fur: ['#FFFFFF', '#D6EDFF', '#7FB4EE'],
    paw: ['#BFE0FF', '#6A9FE0'],
    ring: ['#FFD77A', '#FF8F3A'],
    back: (ears) =>
      pair(
        62,
        -162,
        4,
        '<path d="M-30 18L-14 -40L32 6Z" fill="#9CC8F5" stroke="#9CC8F5" stroke-width="12" stroke-linejoin="round"/><path d="M-12 8L-6 -20L16 4Z" fill="#FFB3D9" stroke="#FFB3D9" stroke-width="6" stroke-linejoin="round"/>',
        ears,
      ),
    front: line('M-92 -92L-66 -88M-92 -74L-66 -76M92 -92L66 -88M92 -74L66 -76', 4.5, '#6A9FE0'),
  },
} satisfies Record<string, Kind>;
export type PetKind = keyof typeof KINDS;

export interface PetAct {
  /** Where in a step the feet are, 0 to 1; both ends are the same. */
  stride?: number;
  hop?: number;
  squash?: number;
  lean?: number;
  ears?: number;
  eyes?: 'open' | 'smile' | 'shut';
  gaze?: number;
  smile?: number;
  tired?: boolean;
  paint?: (hex: string) => string;
}

export function pet(kind: PetKind, act: PetAct = {}) {
  const k: Kind = KINDS[kind];
  const { stride = 0, hop = 0, squash = 0, lean = 0, gaze = 0, tired = false } = act;
  const ears = tired ? -1 : (act.ears ?? 0);
  const eyes = act.eyes ?? 'open';
  const smile = tired ? -0.8 : (act.smile ?? 1);
  const id = uid('pet');
  const step = (phase: number) => {
    const turn = (stride + phase) * Math.PI * 2;
    return [Math.cos(turn) * 13 * (stride ? 1 : 0), -Math.max(0, Math.sin(turn)) * 13];
  };
  const foot = (x: number, phase: number, y = -13) => {
    const [dx, dy] = step(phase);
    return `<ellipse cx="${r1(x + dx)}" cy="${r1(y + dy)}" rx="24" ry="16" fill="url(#${id}p)"/>`;
  };
  const eye = (s: number) => {
    if (eyes === 'smile') return at(s * 40, -112, line('M-13 4Q0 -15 13 4', 7));
    if (eyes === 'shut') return at(s * 40, -112, line('M-13 0Q0 12 13 0', 7));
    const lid = uid('pl');
    const open = `<ellipse rx="15" ry="18.500" fill="${INK}"/><path d="M-10 6A11 10 0 0 0 10 6A16 11 0 0 1 -10 6Z" fill="#9C5BE8"/><circle cx="${r1(gaze * 4 - 4)}" cy="-7" r="6" fill="#FFFFFF"/><circle cx="${r1(gaze * 4 + 6)}" cy="5" r="2.600" fill="#FFFFFF"/>`;
    return at(
      s * 40,
      -112,
      tired
        ? `<clipPath id="${lid}"><path d="M-22 -2Q0 -8 22 -2V24H-22Z"/></clipPath><g clip-path="url(#${lid})">${open}</g>${line('M-17 -2Q0 -8 17 -2', 5.5)}`
        : open,
    );
  };
  const ring = (front: boolean) =>
    `<path d="M${front ? -122 : 122} ${front ? -42 : -72}A126 32 -7 0 ${front ? 0 : 0} ${front ? 122 : -122} ${front ? -72 : -42}" fill="none" stroke="url(#${id}r)" stroke-width="${front ? 17 : 12}" stroke-linecap="round"/>`;
  const body =
    'M0 -182C70 -182 112 -142 116 -88C118 -44 78 -14 0 -14C-78 -14 -118 -44 -116 -88C-112 -142 -70 -182 0 -182Z';
  const drawing = `<defs>${glow(`${id}f`, -48, -150, 230, k.fur)}${fade(`${id}r`, -120, 0, 120, 0, [k.ring[0], k.ring[1], k.ring[1]])}<radialGradient id="${id}p" cx=".35" cy=".2" r=".9"><stop stop-color="${k.paw[0]}"/><stop offset="1" stop-color="${k.paw[1]}"/></radialGradient><clipPath id="${id}c"><path d="${body}"/></clipPath></defs>
    <ellipse cy="3" rx="${r1(92 * (1 - hop / 300))}" ry="11" fill="#10186B" fill-opacity="${(0.26 - hop / 700).toFixed(2)}"/><g transform="translate(0 ${r1(-hop)}) rotate(${r1(lean)}) scale(${(1 + squash).toFixed(3)} ${(1 - squash).toFixed(3)})">${ring(false)}${foot(-30, 0.5, -17)}${foot(66, 0, -17)}${k.back(ears)}
    <path d="${body}" fill="url(#${id}f)"/><ellipse rx="34" ry="13" fill="#FFFFFF" fill-opacity=".5" transform="translate(-44 -160) rotate(-24)"/><g clip-path="url(#${id}c)">${k.marks ?? ''}</g>
    <ellipse cx="-66" cy="-82" rx="15" ry="10" fill="#FF5F93" fill-opacity=".5"/><ellipse cx="66" cy="-82" rx="15" ry="10" fill="#FF5F93" fill-opacity=".5"/>${k.front ?? ''}${k.nose ?? `<path d="M-8 -95Q0 -99 8 -95Q7 -86 0 -84Q-7 -86 -8 -95Z" fill="${INK}"/>`}${eye(-1)}${eye(1)}${at(0, k.nose ? -60 : -77, line(`M-11 ${r1(-smile * 2)}Q0 ${r1(smile * 11)} 11 ${r1(-smile * 2)}`, 5.5))}
    ${ring(true)}${foot(-66, 0)}${foot(30, 0.5)}</g>`;
  return act.paint ? drawing.replace(/#[0-9A-Fa-f]{6}\b/g, act.paint) : drawing;
}
