/** What Pako does and wears: moods, poses and costumes, each a few numbers or shapes for pako(). */
import { at } from './draw';
import type { Act, Piece } from './pako';

const round = (d: string, color: string, width = 7) =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

// Props, each drawn around its own centre.

/** The four-pointed spark: the one accent for "new", "won", "magic". */
export const spark = (x: number, y: number, r: number, color = '#FFE476') =>
  at(
    x,
    y,
    `<path d="M0 -${r}Q${r * 0.16} -${r * 0.16} ${r} 0Q${r * 0.16} ${r * 0.16} 0 ${r}Q-${r * 0.16} ${r * 0.16} -${r} 0Q-${r * 0.16} -${r * 0.16} 0 -${r}Z" fill="${color}" stroke="${color}" stroke-width="${r * 0.16}" stroke-linejoin="round"/>`,
  );
export const zed = (x: number, y: number, s: number) =>
  at(x, y, round('M-12 -13H12L-12 13H12', '#FFFFFF', 8), s, -10);
const drop = (x: number, y: number, s: number, turn = 0) =>
  at(
    x,
    y,
    '<path d="M0 -20C9 -6 13 1 13 8A13 13 0 0 1 -13 8C-13 1 -9 -6 0 -20Z" fill="#76E5FD"/><circle cx="-4" cy="7" r="4" fill="#fff" opacity=".9"/>',
    s,
    turn,
  );
const puff = (x: number, y: number, s: number) =>
  at(
    x,
    y,
    '<path d="M-18 10A12 12 0 0 1 -12 -12A15 15 0 0 1 15 -9A11 11 0 0 1 16 10Z" fill="#fff" opacity=".92"/>',
    s,
  );
export const bread = (x: number, y: number, s = 1, turn = 0) =>
  at(
    x,
    y,
    `<path d="M-74 6C-78 -24 -30 -36 0 -36C30 -36 78 -24 74 6Z" fill="#F2A04A"/><path d="M-74 6C-78 -24 -30 -36 0 -36C14 -36 32 -33 46 -28C10 -26 -44 -20 -56 6Z" fill="#FFC77A"/>
  <path d="M-76 4Q-64 -4 -50 4T-24 4T2 4T28 4T54 4T76 4V12H-76Z" fill="#5BC46A" stroke="#5BC46A" stroke-width="6" stroke-linejoin="round"/>${round('M-70 12H70', '#FF6B5E', 9)}
  <path d="M-72 16H72C68 34 40 38 0 38C-40 38 -68 34 -72 16Z" fill="#E58A38"/>${round('M-30 -24L-18 -12M-2 -28L10 -14M26 -26L38 -13', '#FFE3B0', 6)}`,
    s,
    turn,
  );
const pillow = (x: number, y: number) =>
  at(
    x,
    y,
    `<path d="M-74 -30C-40 -44 40 -44 74 -30C88 -14 88 20 74 36C40 50 -40 50 -74 36C-88 20 -88 -14 -74 -30Z" fill="#4F87FF" stroke="#4F87FF" stroke-width="14" stroke-linejoin="round"/>
  <path d="M-72 -28C-40 -40 10 -42 40 -36C0 -34 -50 -26 -74 6C-80 -8 -80 -18 -72 -28Z" fill="#A9C6FF" stroke="#A9C6FF" stroke-width="6" stroke-linejoin="round"/>${spark(-18, 6, 12)}${spark(22, -8, 9, '#FFFFFF')}${spark(30, 22, 7)}`,
    0.94,
    -5,
  );
const phone = (x: number, y: number, turn: number) =>
  at(
    x,
    y,
    '<rect x="-25" y="-48" width="50" height="96" rx="13" fill="#3043A0"/><rect x="-19" y="-41" width="38" height="78" rx="7" fill="#19D3C5"/><path d="M-19 -34a7 7 0 0 1 7 -7H12L-19 16Z" fill="#8FF3EA"/>',
    1,
    turn,
  );
const cloudShape =
  '<circle cx="-62" cy="64" r="7"/><circle cx="-46" cy="46" r="12"/><path d="M-40 30A32 32 0 0 1 -38 -28A40 40 0 0 1 34 -32A32 32 0 0 1 42 28A24 24 0 0 1 4 38A26 26 0 0 1 -40 30Z"/>';
const thought = (x: number, y: number, inner: string, s = 1) =>
  at(
    x,
    y,
    `<g fill="#C9E2FF" transform="translate(1.5 4)">${cloudShape}</g><g fill="#fff">${cloudShape}</g>${inner}`,
    s,
  );
export const envelope = (x: number, y: number, turn = 0) =>
  at(
    x,
    y,
    '<rect x="-26" y="-38" width="52" height="76" rx="8" fill="#E2305F"/><path d="M-26 -24V-30a8 8 0 0 1 8 -8H18a8 8 0 0 1 8 8V-24L0 -8Z" fill="#B5164F"/><circle cy="-4" r="12" fill="#FFD25C"/>',
    1,
    turn,
  );

export const MOODS = {
  happy: { eyes: 'smile', smile: 1, open: 0.75, blush: 0.65, lean: -3, ears: 0.6, moon: 'glad' },
  sad: {
    brow: -1,
    smile: -0.9,
    ears: -1,
    nod: 0.5,
    gaze: [0, 0.4],
    moon: 'blue',
    tail: { tilt: 3, y: -88, to: 184 },
    front: drop(-82, -152, 0.95, 8),
  },
  angry: {
    brow: 1,
    lid: 0.12,
    smile: -0.8,
    cheek: 0.7,
    blush: 0.95,
    ears: 0.4,
    squash: 0.03,
    moon: 'hot',
    tail: { tilt: -20 },
    front: puff(-176, -262, 1) + puff(182, -270, 1.15),
  },
  sleepy: {
    lid: 0.58,
    brow: -0.35,
    open: 0.7,
    wide: 0.55,
    smile: 0.2,
    ears: -0.45,
    lean: 5,
    nod: 0.1,
    left: [-74, -84],
    right: [78, -88],
    tail: { tilt: -2, y: -88 },
    held: pillow(2, -80),
    front: zed(156, -318, 0.8),
  },
  sleeping: {
    eyes: 'shut',
    smile: 0.5,
    ears: -0.5,
    nod: 0.7,
    squash: 0.07,
    lean: 3,
    left: [-62, -66],
    right: [58, -64],
    tail: { tilt: 0, y: -44, ry: 46, rx: 196, to: 206 },
    front: zed(150, -300, 0.9) + zed(184, -350, 1.25),
  },
  hungry: {
    brow: -0.6,
    gaze: [0.9, -0.9],
    open: 0.35,
    smile: 0.6,
    left: [-44, -68],
    right: [46, -66],
    tail: { tilt: -2, y: -86 },
    front: drop(22, -122, 0.55) + thought(184, -346, bread(2, 0, 0.44, -8), 1.12),
  },
  eating: {
    eyes: 'smile',
    cheek: 1,
    smile: 0.7,
    blush: 0.7,
    ears: 0.3,
    moon: 'glad',
    left: [-62, -88],
    right: [64, -88],
    held: bread(0, -100, 0.92, -4),
  },
  success: {
    hop: 44,
    eyes: 'smile',
    smile: 1,
    open: 1,
    blush: 0.7,
    ears: 1,
    squash: -0.03,
    moon: 'glad',
    left: [-176, -250],
    right: [178, -254],
    feet: [
      [-62, 6],
      [60, -2],
    ],
    tail: { tilt: -18, to: 210 },
    front:
      spark(-196, -324, 22) +
      spark(206, -332, 28) +
      spark(-218, -176, 13, '#FFFFFF') +
      spark(232, -210, 14, '#76E5FD'),
  },
  failed: {
    eyes: 'dizzy',
    smile: -0.7,
    ears: -0.8,
    lean: -5,
    moon: 'off',
    left: [-106, -66],
    right: [108, -64],
    tail: { tilt: 4, y: -46, ry: 46, to: 172 },
    front: drop(118, -262, 0.85, -14),
  },
} satisfies Record<string, Act>;

export const POSES = {
  waving: {
    right: [190, -232],
    open: 0.55,
    smile: 1,
    turn: -0.15,
    lean: -3,
    ears: 0.4,
    moon: 'glad',
    front: round('M222 -272Q236 -256 236 -236M232 -296Q258 -272 260 -238', '#FFFFFF'),
  },
  thinking: {
    gaze: [0.9, -1],
    turn: 0.25,
    nod: -0.4,
    smile: 0.1,
    brow: -0.35,
    left: [-34, -124],
    lean: 3,
    front: thought(
      186,
      -340,
      [-24, 0, 24].map((x) => `<circle cx="${x}" r="8" fill="#4A84DC"/>`).join(''),
      0.95,
    ),
  },
  calling: {
    left: [-148, -160],
    turn: 0.2,
    open: 0.5,
    smile: 0.9,
    lean: 4,
    ears: 0.5,
    moon: 'call',
    held: phone(-152, -198, -10),
    front: round('M-196 -250Q-214 -222 -210 -190M-220 -268Q-248 -228 -240 -180', '#47DCD1'),
  },
} satisfies Record<string, Act>;

/** A cushion at his back. */
const CUSHION: Piece = {
  back: () =>
    at(
      0,
      -172,
      `<path d="M-196 -96C-90 -130 90 -130 196 -96C222 -40 222 50 196 104C90 132 -90 132 -196 104C-222 50 -222 -40 -196 -96Z" fill="#7C6CF0" stroke="#7C6CF0" stroke-width="26" stroke-linejoin="round"/><path d="M-192 -92C-90 -124 60 -126 150 -106C40 -104 -130 -90 -196 60C-216 10 -212 -50 -192 -92Z" fill="#B9AEFF" stroke="#B9AEFF" stroke-width="10" stroke-linejoin="round"/>${spark(-178, 66, 17)}${spark(184, 34, 15, '#FFFFFF')}`,
      1,
      -3,
    ),
};
/** Its fold lies on his belly, its hem on the tail. */
const BLANKET = `<path d="M-164 -112C-96 -84 96 -84 164 -112C186 -84 194 -62 190 -44C120 -8 -120 -8 -190 -44C-194 -62 -186 -84 -164 -112Z" fill="#3E63E8" stroke="#3E63E8" stroke-width="8" stroke-linejoin="round"/><path d="M-172 -74C-100 -38 100 -38 172 -74" fill="none" stroke="#7FB2FF" stroke-width="9" stroke-linecap="round" stroke-dasharray="2 24"/>${spark(-96, -42, 12)}${spark(6, -32, 10, '#FFFFFF')}${spark(104, -43, 12)}
  <path d="M-166 -114C-96 -84 96 -84 166 -114" fill="none" stroke="#FFF6EB" stroke-width="23" stroke-linecap="round"/>`;

/** In bed, as the game shows him. */
export const BEDTIME: Act = {
  ...MOODS.sleeping,
  wear: [CUSHION],
  held: BLANKET,
  left: [-74, -92],
  right: [70, -92],
};

/**
 * Costumes. A piece fills some of the slots back, body, head and neck (drawn in this order; body and neck are clipped
 * to the figure). `cloth` colours torso and arms from light to shade; `hat` hides the tuft.
 */
const SCARF =
  'M-165 -150C-112 -106 -60 -99 0 -99C60 -99 112 -106 165 -150V-118C112 -74 60 -67 0 -67C-60 -67 -112 -74 -165 -118Z';
const collar = (color: string, width: number) =>
  round('M-160 -142C-114 -102 -60 -95 0 -95C60 -95 114 -102 160 -142', color, width);
const coinPrint = (x: number, y: number) =>
  at(
    x,
    y,
    '<circle r="12" fill="none" stroke="#FFD25C" stroke-width="4.5"/><rect x="-3.5" y="-3.5" width="7" height="7" fill="#FFD25C"/>',
  );

export const COSTUMES = {
  /** Countryside: palm-leaf hat and checked scarf. */
  country: [
    {
      hat: true,
      head: () => `${round('M-126 -268C-136 -200 -100 -130 -40 -104M126 -268C136 -200 100 -130 40 -104', '#EA3CA4', 6)}<path d="M-120 -246C-60 -222 60 -222 120 -246L110 -236C60 -208 -60 -208 -110 -236Z" fill="#A93A1C" opacity=".25"/>
      <path d="M-172 -262C-120 -300 -46 -372 -12 -402Q0 -412 12 -402C46 -372 120 -300 172 -262C120 -232 -120 -232 -172 -262Z" fill="#F6D488"/><path d="M-172 -262C-120 -300 -46 -372 -12 -402Q0 -412 8 -405C-20 -340 -60 -280 -96 -243C-130 -247 -156 -253 -172 -262Z" fill="#FFF0C2"/>
      ${round('M-34 -382Q0 -370 34 -382M-68 -350Q0 -330 68 -350M-104 -318Q0 -288 104 -318M-140 -286Q0 -246 140 -286', '#DDAA5A', 4)}${round('M-171 -262C-120 -232 120 -232 171 -262', '#C98736', 7)}`,
      neck: () => `<clipPath id="scarf"><path d="${SCARF}"/></clipPath><path d="${SCARF}" transform="translate(3 9)" fill="#A93A1C" opacity=".25"/><g clip-path="url(#scarf)"><path d="${SCARF}" fill="#1FA8A0"/>
      <g stroke="#fff" stroke-width="9" opacity=".7" fill="none">${Array.from({ length: 15 }, (_, i) => `<path d="M${-154 + i * 22} -170V-30"/>`).join('')}<path d="M-165 -134C-112 -90 -60 -83 0 -83C60 -83 112 -90 165 -134"/></g></g>`,
    },
  ],
  /** Explorer: flight jacket and goggles. */
  explorer: [
    {
      cloth: ['#5C7BEA', '#3A52C4', '#25358F'],
      body: () => '<path d="M0 -95V0" stroke="#FFE476" stroke-width="6"/>',
      head: () =>
        `${round('M-140 -244C-92 -290 92 -290 140 -244', '#3043A0', 17)}${[-1, 1].map((s) => at(s * 45, -279, '<ellipse rx="41" ry="29" fill="#FFC24A"/><ellipse rx="32" ry="21" fill="#19C2B8"/><path d="M-24 -4C-20 -16 -4 -20 10 -18L-8 16C-18 12 -24 6 -24 -4Z" fill="#B8FFF7" opacity=".85"/>', 1, s * 9)).join('')}`,
      neck: () =>
        `<g transform="translate(0 12)" opacity=".4">${collar('#1B2A7A', 27)}</g>${collar('#FFF6EB', 27)}${collar('#FFFFFF', 9)}`,
    },
  ],
  /** New year: a dress with a print of coins and a ringed turban. */
  newYear: [
    {
      hat: true,
      cloth: ['#FF6A86', '#E2305F', '#A5124C'],
      body: () =>
        [
          [-74, -78],
          [-26, -58],
          [30, -66],
          [84, -76],
        ]
          .map(([x, y]) => coinPrint(x, y))
          .join(''),
      head: () =>
        ['#B5164F', '#E2305F', '#C41E55', '#F2506F']
          .map((color, i) =>
            round(
              `M${-124 + i * 12} ${-262 - i * 17}C${-70 + i * 6} ${-310 - i * 15} ${70 - i * 6} ${-310 - i * 15} ${124 - i * 12} ${-262 - i * 17}`,
              color,
              25,
            ),
          )
          .join('') +
        at(
          0,
          -322,
          '<circle r="16" fill="#FFD25C"/><circle cx="-4" cy="-4" r="6" fill="#fff" opacity=".8"/>',
        ),
      neck: () =>
        `<g transform="translate(0 8)" opacity=".4">${collar('#8A0F44', 13)}</g>${collar('#FFD25C', 13)}`,
    },
  ],
} satisfies Record<string, Piece[]>;
