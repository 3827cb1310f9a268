/** The brand's own name and sign. */
import { COSTUMES } from './acts';
import { at, fade, glow, uid } from './draw';
import { pako, type Act, type Piece } from './pako';

/** The name, 300 wide, over Pako's tail with its bands and its moon. */
export function wordmark(color = '#FFFFFF', tail = '#EE43B2', band = '#FFD7EF') {
  const d = 'M14 96Q150 122 286 90';
  return `<text x="0" y="74" font-family="Grandstander" font-weight="600" font-size="100" fill="${color}">Velkor</text><path d="${d}" fill="none" stroke="${tail}" stroke-width="13" stroke-linecap="round"/>
    <path d="${d}" fill="none" stroke="${band}" stroke-width="13" stroke-dasharray="24 24" stroke-dashoffset="-20"/><circle cx="290" cy="89" r="13" fill="#FFC93F"/><circle cx="286" cy="85" r="4.500" fill="#FFFFFF"/>`;
}

/** The sign: Pako's face on a night-blue planet, square with round corners. */
export function brandSign() {
  const k = uid('bs');
  return `<defs>${fade(k, 16, 6, 80, 92, ['#76E5FD', '#2C80FF', '#3043A0'])}<clipPath id="${k}c"><rect width="96" height="96" rx="24"/></clipPath></defs><g clip-path="url(#${k}c)"><rect width="96" height="96" fill="url(#${k})"/><path d="M104 24A66 18 -16 0 0 -8 66" fill="none" stroke="#FFFFFF" stroke-width="7" opacity=".4"/>${at(48, 106, pako({ bust: true, ears: 0.3, smile: 1 }), 0.27)}</g>`;
}

/** The partner network's mark: two orbits around a core, and its name. */
export const partnerNetwork = (color: string) =>
  `<g fill="none" stroke="${color}" stroke-width="8"><path d="M76 22A36 36 0 1 0 76 74" stroke-linecap="round"/><path d="M62 36A17 17 0 1 0 62 60" stroke-linecap="round" opacity=".55"/></g><circle cx="52" cy="48" r="7" fill="#FF8F3A"/>
  <text x="94" y="69" font-family="Be Vietnam Pro" font-weight="700" font-size="58" fill="${color}">Corvanet</text>`;

const stroke = (d: string, color: string, width: number) =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

/** A winter hat with a white rim. */
const winterHat = (light: string, dark: string): Piece[] => [
  {
    hat: true,
    head: () =>
      `<path d="M-124 -268C-110 -350 -40 -404 40 -398C100 -394 150 -350 168 -296C130 -316 120 -300 124 -268Z" fill="${dark}"/><path d="M-124 -268C-110 -350 -40 -404 40 -398C0 -380 -50 -340 -62 -268Z" fill="${light}"/><circle cx="168" cy="-282" r="32" fill="#E3ECFF"/><circle cx="164" cy="-288" r="28" fill="#FFFFFF"/>
      ${stroke('M-134 -262C-80 -300 80 -300 134 -262', '#D6E0FF', 46)}${stroke('M-134 -268C-80 -306 80 -306 134 -268', '#FFFFFF', 40)}`,
  },
];
const ANTLERS: Piece[] = [
  {
    back: () =>
      [-1, 1]
        .map((s) =>
          at(
            s * 70,
            -292,
            `<g transform="scale(${s} 1)">${stroke('M0 0C6 -50 30 -72 60 -96M18 -50C-4 -66 -8 -84 -4 -104M34 -74C58 -70 74 -58 84 -44', '#8A4B3A', 24)}${stroke('M0 0C6 -50 30 -72 60 -96M18 -50C-4 -66 -8 -84 -4 -104', '#C98736', 12)}</g>`,
          ),
        )
        .join(''),
    head: () => '<circle cy="-160" r="24" fill="#F2385A"/><circle cx="-8" cy="-168" r="8" fill="#FFFFFF"/>',
  },
];
const blossomCrown: Piece[] = [
  {
    head: () =>
      [-104, -54, 0, 54, 104]
        .map((x, i) => {
          const y = -300 + Math.abs(x) * Math.abs(x) * 0.0042;
          const petal = Array.from({ length: 5 }, (_, n) => {
            const a = (n * 2 * Math.PI) / 5;
            return `<circle cx="${(20 * Math.sin(a)).toFixed(1)}" cy="${(-20 * Math.cos(a)).toFixed(1)}" r="17" fill="${i % 2 ? '#FFF0B0' : '#FFC93F'}"/>`;
          }).join('');
          return at(x, y, `${petal}<circle r="10" fill="#E8561F"/>`, i % 2 ? 0.95 : 1.2, i * 24);
        })
        .join(''),
  },
];
/** The lion of the new-year dance as a hood. */
const lionHood: Piece[] = [
  {
    hat: true,
    head: () =>
      `<path d="M-150 -226C-160 -330 -80 -392 0 -392C80 -392 160 -330 150 -226C120 -286 70 -296 0 -296C-70 -296 -120 -286 -150 -226Z" fill="#E2305F"/><path d="M-150 -226C-160 -330 -80 -392 0 -392C-70 -370 -116 -320 -118 -262C-132 -250 -144 -240 -150 -226Z" fill="#FF6A86"/>
      ${stroke('M-146 -232C-120 -290 -70 -302 0 -302C70 -302 120 -290 146 -232', '#FFF6EB', 20)}${stroke('M-146 -232C-120 -290 -70 -302 0 -302C70 -302 120 -290 146 -232', '#FFC93F', 8)}
      ${[-1, 1].map((s) => `<circle cx="${s * 58}" cy="-342" r="27" fill="#FFFFFF"/><circle cx="${s * 58 + 4}" cy="-338" r="15" fill="#2C1148"/><circle cx="${s * 58 - 1}" cy="-344" r="5" fill="#FFFFFF"/>${stroke(`M${s * 28} -378Q${s * 62} -392 ${s * 90} -366`, '#FFC93F', 13)}`).join('')}<circle cy="-358" r="16" fill="#FFC93F"/><circle cy="-392" r="20" fill="#2FC9C0"/>`,
  },
];
const heartGlasses: Piece[] = [
  {
    head: () =>
      `${stroke('M-24 -190H24', '#B61A78', 12)}${[-1, 1].map((s) => at(s * 56, -188, '<path d="M0 42C-34 18 -48 0 -48 -18A24 24 0 0 1 0 -28A24 24 0 0 1 48 -18C48 0 34 18 0 42Z" fill="#E31D93" stroke="#B61A78" stroke-width="9" stroke-linejoin="round"/><path d="M-32 -14A14 14 0 0 1 -18 -28" fill="none" stroke="#FFFFFF" stroke-width="9" stroke-linecap="round"/>', 1, s * 6)).join('')}`,
  },
];
/** A red headband with a golden star, as worn when the whole country celebrates. */
const headband: Piece[] = [
  {
    head: () =>
      `${stroke('M-146 -238C-96 -296 96 -296 146 -238', '#B8163F', 50)}${stroke('M-146 -244C-96 -302 96 -302 146 -244', '#F2385A', 42)}<path d="M0 -322L11 -296L38 -294L17 -276L24 -249L0 -264L-24 -249L-17 -276L-38 -294L-11 -296Z" fill="#FFD95C" stroke="#FFD95C" stroke-width="6" stroke-linejoin="round"/>
      <path d="M140 -240L196 -262L186 -226L204 -200L146 -222Z" fill="#F2385A" stroke="#F2385A" stroke-width="8" stroke-linejoin="round"/>`,
  },
];
const shades: Piece[] = [
  {
    head: () =>
      `${stroke('M-120 -206H120', '#2C1148', 14)}${[-1, 1].map((s) => `<path d="M${s * 14} -206H${s * 104}C${s * 106} -160 ${s * 88} -146 ${s * 60} -146C${s * 32} -146 ${s * 16} -162 ${s * 14} -206Z" fill="#2C1148"/><path d="M${s * 59 - 30} -198H${s * 59 + 4}L${s * 59 - 16} -160Z" fill="#FF8AD6" opacity=".85"/>`).join('')}`,
  },
];

/** The launcher's variants: the ground from light to shade, and what Pako wears. Full-bleed squares. */
export const LAUNCHERS: Record<string, { ground: string[]; act: Act; more?: string; scale?: number }> = {
  default: { ground: ['#FFD79A', '#FF8F6A', '#D9379F'], act: { wear: shades, eyes: 'shut', smile: 1 } },
  Tet1: {
    ground: ['#FFD25C', '#FF8A4C', '#E2305F'],
    act: { wear: COSTUMES.newYear, eyes: 'smile', smile: 1, open: 0.5 },
  },
  Tet2: {
    ground: ['#FFE3F4', '#EE43B2', '#7A1FA0'],
    act: { wear: lionHood, smile: 1, open: 0.5 },
    scale: 0.235,
  },
  Tet3: { ground: ['#B8FFF4', '#2FC9C0', '#0F7A86'], act: { wear: blossomCrown, eyes: 'smile', smile: 1 } },
  Noel1: {
    ground: ['#D6FFB0', '#2FAE7A', '#0F5F5E'],
    act: { wear: winterHat('#FF8A8A', '#E2305F'), smile: 1, open: 0.4 },
    scale: 0.235,
  },
  Noel2: { ground: ['#C9F3FF', '#4F9CF5', '#27379E'], act: { wear: ANTLERS, smile: 1 }, scale: 0.235 },
  Valentine1: {
    ground: ['#FFFFFF', '#FFE3F4', '#F9A5DB'],
    act: { coat: 'rose', eyes: 'smile', smile: 1, open: 0.5 },
  },
  Valentine2: { ground: ['#FFE3F4', '#FF9BDD', '#E2305F'], act: { wear: heartGlasses, smile: 1, open: 0.5 } },
  Valentine3: { ground: ['#E3D6FF', '#A06BF0', '#5A2FBE'], act: { wear: [], smile: 1, eyes: 'smile' } },
  Vietnam: {
    ground: ['#FFF0B0', '#FFC93F', '#EE8A1C'],
    act: { wear: headband, smile: 1, open: 0.6, eyes: 'smile' },
  },
  Nonla: { ground: ['#B8FFB0', '#35C7B5', '#14758F'], act: { wear: COSTUMES.country }, scale: 0.235 },
  Culture: { ground: ['#76E5FD', '#2C80FF', '#3043A0'], act: { ears: 0.3, smile: 1 } },
};

/** The ground of a launcher icon on the 96 grid: its season's light and the ring. */
export function launcherGround(name: string) {
  const k = uid('la');
  return `<defs>${glow(k, 30, 22, 100, LAUNCHERS[name].ground)}</defs><rect width="96" height="96" fill="url(#${k})"/><path d="M104 24A66 18 -16 0 0 -8 66" fill="none" stroke="#FFFFFF" stroke-width="7" opacity=".4"/>`;
}

/** Who looks out of a launcher icon, on the 96 grid. */
export function launcherFace(name: string) {
  const { act, scale = 0.27 } = LAUNCHERS[name];
  const bust = at(48, scale < 0.27 ? 112 : 106, pako({ ...act, bust: true, moon: 'glad' }), scale);
  const pair = `${at(71, 108, pako({ bust: true, coat: 'rose', eyes: 'smile', smile: 1 }), 0.205)}${at(32, 110, pako({ bust: true, eyes: 'smile', smile: 1 }), 0.205)}<path d="M48 36C36 27 30 21 30 14A9 9 0 0 1 48 10A9 9 0 0 1 66 14C66 21 60 27 48 36Z" fill="#FF5F93" stroke="#FFFFFF" stroke-width="3"/>`;
  return name === 'Valentine3' ? pair : bust;
}

/** Launcher icon on the 96 grid: the bust before a ring, in the colours of its season. */
export const launcher = (name: string) => `${launcherGround(name)}${launcherFace(name)}`;

/** Pako's face in one colour, for places where the system paints it. */
export const monochrome = () => {
  const k = uid('mo');
  return `<mask id="${k}"><rect width="96" height="96" fill="#000000"/><g fill="#FFFFFF"><circle cx="21" cy="32" r="11.500"/><circle cx="75" cy="32" r="11.500"/><path d="M44 20C42 12 50 5 61 7C57 9 56 12 57 14C61 12 66 13 69 16C64 16 61 19 60 24Z"/><path d="M48 18C72 18 84 34 85 52C86 72 70 82 48 82C26 82 10 72 11 52C12 34 24 18 48 18Z"/></g>
    <path d="M48 40C52 31 62 29 70 32C79 36 80 50 75 59C69 69 58 73 48 73C38 73 27 69 21 59C16 50 17 36 26 32C34 29 44 31 48 40Z" fill="#000000"/><g fill="#FFFFFF"><ellipse cx="36" cy="52" rx="5.500" ry="7"/><ellipse cx="60" cy="52" rx="5.500" ry="7"/></g></mask><rect width="96" height="96" fill="#FFFFFF" mask="url(#${k})"/>`;
};
