/** What Pako does while he lives on the screen: each state is a short film that ends where it began. */
import { BEDTIME, bread, MOODS, POSES, spark, zed } from './acts';
import { at, startPicture } from './draw';
import { thing } from './icons';
import { lottie, type Pose } from './lottie';
import { pako, type Act } from './pako';
import { turned } from './palette';
import { HEADSET } from './props';

type Key = [time: number, act: Act];

const BOX: [number, number, number, number] = [-270, -440, 540, 470];

/** Things that float beside Pako. Never quite still, so that every pose has the group that moves them. */
const drift = (front: string, x = 0.1, y = 0.1) => at(x, y, front);
const floating = (act: Act): Act => ({ ...act, front: drift(act.front ?? '') });
const { success } = MOODS;
/** The home's shortcuts are at the right: what he dreams of floats at his left. */
const sleepy: Act = { ...MOODS.sleepy, front: zed(-170, -318, 0.8) };
const sleeping: Act = { ...BEDTIME, front: zed(-156, -300, 0.9) + zed(-196, -350, 1.25) };
const hungry: Act = {
  ...MOODS.hungry,
  gaze: [-0.9, -0.9],
  front: `<g transform="scale(-1 1)">${MOODS.hungry.front}</g>`,
};
const nodding: Act = {
  ...sleepy,
  lid: 0.92,
  nod: 0.5,
  open: 0.25,
  front: drift(sleepy.front ?? '', -6, -12),
};
const deepest: Act = { ...sleeping, squash: 0.1, nod: 0.85, front: drift(sleeping.front ?? '', -8, -16) };
const waving: Act = { ...POSES.waving, front: '' };
const wave: Act = { ...waving, right: [214, -206] };

/** What is left of the loaf after each bite: where it begins, from -74 to 74. */
const LEFT = [-90, -32, 18];
const CRUMBS = [-54, -26, 4, 30, 58];
/** The loaf in his hands, against the one in other pictures. */
const LOAF = 1.22;
interface Bite {
  /** How often he has bitten. */
  bites: number;
  /** The loaf is at his mouth. */
  up?: boolean;
  /** 0: the crumbs fly from his mouth; 1: they lie below. Unseen without it. */
  crumbs?: number;
  /** Size of the spark when all is eaten. */
  spark?: number;
}
/** A moment of the meal. All of them have the same parts, seen or not: see `lottie()`. */
export function meal({ bites, up = false, crumbs, spark: lit = 0.01 }: Bite, act: Act = {}): Act {
  const from = LEFT[Math.min(bites, 2)];
  const start = Math.max(-74, from);
  const [middle, half] = [(start + 74) / 2, (74 - start) / 2];
  const hand = Math.max(34, half * LOAF * 0.9);
  const lift = up ? 26 : 0;
  const teeth = `M${from} -60q22 12 0 24q22 12 0 24q22 12 0 24q22 12 0 24q22 12 0 24H110V-60Z`;
  const loaf = `<clipPath id="loaf"><path d="${teeth}"/></clipPath><g clip-path="url(#loaf)">${bread(0.1, 0)}</g>`;
  const fall = crumbs ?? 0;
  const seen = crumbs === undefined || crumbs === 1 ? 0.01 : 1;
  const bits = CRUMBS.map((x, i) =>
    at(
      x * (0.25 + fall * 1.1),
      -118 + fall * (84 + (i % 2) * 22) - (i % 3) * 6,
      `<ellipse rx="${11 - (i % 3)}" ry="${8 - (i % 2)}" fill="${['#FFC77A', '#E58A38', '#FFE3B0'][i % 3]}" fill-opacity="${seen}"/>`,
    ),
  ).join('');
  const done = bites > 2;
  return {
    ...MOODS.eating,
    open: 0.05,
    left: done ? [-104, -96] : [-hand, -88 - lift],
    right: done ? [106, -98] : [hand, -88 - lift],
    held: at(-middle * LOAF, -96 - lift, loaf, done ? 0.01 : LOAF, -4),
    front: bits + at(-178, -316, spark(0.1, 0, 40), lit) + at(164, -318, spark(0.1, 0, 26, '#FFFFFF'), lit),
    ...act,
  };
}
const chew: Act = { cheek: 0.5, squash: 0.02, nod: 0.2 };
/** Up to the mouth, a bite with its crumbs, and chewing. */
const bite = (start: number, bites: number): Key[] => [
  [start, meal({ bites })],
  [start + 0.25, meal({ bites, up: true }, { open: 0.8, cheek: 0.4 })],
  [start + 0.38, meal({ bites: bites + 1, up: true, crumbs: 0 }, { squash: 0.03 })],
  [start + 0.75, meal({ bites: bites + 1, crumbs: 0.8 }, chew)],
  [start + 0.82, meal({ bites: bites + 1, crumbs: 1 })],
  [start + 0.95, meal({ bites: bites + 1 }, chew)],
];
const thanks: Act = { open: 0.7, cheek: 0.4, ears: 0.8 };

/** He mostly looks about: a moving face costs a phone a fraction of what a moving body does. */
const [left, right]: Act[] = [{ gaze: [-0.7, -0.3] }, { gaze: [0.8, -0.5] }];
const lookAround: Key[] = [
  [0, {}],
  [0.4, left],
  [1.3, left],
  [1.38, { ...left, lid: 1 }],
  [1.5, left],
  [1.9, right],
  [3, right],
  [3.3, {}],
];
const breath: Act = { squash: 0.02, ears: 0.25, tail: { tilt: -8 } };

const FILMS = {
  IDLE: [...lookAround, [4.4, {}], [4.8, breath], [5.6, {}], [6, {}]],
  IDLE_DECISION_MAKING: [...lookAround, [4.6, {}], [4.85, breath], [5.3, {}], [6.2, {}]],
  IDLE_WAVING: [
    [0, waving],
    [0.35, wave],
    [0.7, waving],
    [1.05, wave],
    [1.4, waving],
    [2.9, waving],
    [2.98, { ...waving, lid: 1 }],
    [3.1, waving],
    [4.2, waving],
  ],
  WANT_TO_PLAY: [
    [0, { ...success, hop: 0, squash: 0.06 }],
    [0.35, { ...success, hop: 46 }],
    [0.7, { ...success, hop: 0, squash: 0.06 }],
    [1, { ...success, hop: 0, squash: 0.06 }],
  ],
  WAKING_UP: [
    [0, { lid: 0.95, ears: -0.5, squash: 0.06, open: 0.1 }],
    [0.9, { lid: 0.5, ears: 0, open: 0.8 }],
    [1.6, { lid: 0.05, ears: 0.5, squash: -0.03, open: 0.3 }],
    [2.2, { lid: 0.05, ears: 0.3, open: 0.3 }],
    [2.8, { lid: 0.95, ears: -0.5, squash: 0.06, open: 0.1 }],
  ],
  EATING: [
    ...bite(0, 0),
    ...bite(1, 1),
    ...bite(2, 2),
    [3, meal({ bites: 3 })],
    [3.2, meal({ bites: 3, spark: 1.15 }, { ...thanks, squash: -0.03 })],
    [3.4, meal({ bites: 3, spark: 1 }, thanks)],
    [4.6, meal({ bites: 3, spark: 0.8 }, thanks)],
    [5, meal({ bites: 3 })],
  ],
  HUNGRY: [
    [0, floating(hungry)],
    [0.5, { ...floating(hungry), open: 0.65, gaze: [-0.9, -0.4] }],
    [1, floating(hungry)],
    [2.4, floating(hungry)],
    [2.8, { ...hungry, squash: 0.03, front: drift(hungry.front ?? '', 0, -7) }],
    [3.3, floating(hungry)],
    [5.2, floating(hungry)],
  ],
  SLEEPY: [
    [0, floating(sleepy)],
    [1, nodding],
    [2.2, nodding],
    [2.6, floating(sleepy)],
    [3.6, floating(sleepy)],
  ],
  SLEEPING: [
    [0, floating(sleeping)],
    [0.9, deepest],
    [1.5, deepest],
    [2.4, floating(sleeping)],
    [4, floating(sleeping)],
  ],
} satisfies Record<string, Key[]>;

export type FilmName = keyof typeof FILMS;
export const filmNames = Object.keys(FILMS) as FilmName[];

/** The look that a level and a costume give, over what the moment brings along. */
export const dressed = (act: Act, look: Act): Act => ({
  ...act,
  ...look,
  wear: [...(act.wear ?? []), ...(look.wear ?? [])],
});

/** A film with the look that a level and a costume give. */
export function film(name: FilmName, look: Act = {}) {
  const keys: Key[] = FILMS[name];
  const poses = keys.map(([time, act]): Pose => {
    startPicture();
    return { time, markup: pako({ lashes: true, ...dressed(act, look) }) };
  });
  return lottie(poses, { box: BOX, name });
}

/** A gift that nobody has opened yet, rocking. */
function blindBox(colour: number) {
  const box = (turn: number, y: number, glitter: number) => {
    startPicture();
    return (
      at(
        48,
        88 + y,
        at(-48, -88, thing('wrapped-gift', { shadow: false, paint: turned(colour * 150) })),
        0.82,
        turn,
      ) +
      spark(12, 20, 7 + glitter * 3) +
      spark(84, 30, 8 - glitter * 3, ['#FFFFFF', '#76E5FD', '#FF9BDD'][colour])
    );
  };
  const poses: Pose[] = [
    [0, 0, 0, 0],
    [0.25, -7, -3, 1],
    [0.5, 7, -3, 0],
    [0.75, -4, 0, 1],
    [1, 0, 0, 0],
    [1.8, 0, 0, 0.6],
    [2.2, 0, 0, 0],
  ].map(([time, turn, y, glitter]) => ({ time, markup: box(turn, y, glitter) }));
  return lottie(poses, { box: [0, 0, 96, 96], name: `BLIND_BOX_${colour + 1}` });
}

/** Pieces of the ring that fall over a whole screen: something was won. */
function celebration() {
  const colors = ['#FF8AD6', '#FFE07A', '#FFFFFF', '#5FE6DC', '#EE43B2', '#FFB52E'];
  const H = 844;
  const falling = (part: number) => {
    startPicture();
    return Array.from({ length: 26 }, (_, i) => {
      // Left and right only: words stand in the middle.
      const x = (i % 2 ? 338 : 10) + ((i * 97) % 42);
      // A step without a common divisor: else they fall in four heaps.
      const y = -30 - ((i * 331) % H) + part * (2 * H + 60);
      const bit = `<path d="M-7 3Q0 -6 7 3" fill="none" stroke="${colors[i % 6]}" stroke-width="4.500" stroke-linecap="round"/>`;
      return at(x + (part ? 10 : 0) * (i % 4 < 2 ? 1 : -1), y, bit, 0.9 + (i % 4) * 0.2, i * 47 + part * 300);
    }).join('');
  };
  const poses: Pose[] = [0, 9].map((time) => ({ time, markup: falling(time / 9) }));
  return lottie(poses, { box: [0, 0, 390, H], name: 'CELEBRATION' });
}

/** Pako waits to be asked. The app plays it at three times its pace. */
function assistant() {
  const pose = (act: Act, rise: number, dots: number) => {
    startPicture();
    const bubble = `<path d="M60 0H190A60 60 0 0 1 190 130H110L60 176L66 130A66 66 0 0 1 60 0Z" fill="#FFFFFF" stroke="#2446AE" stroke-width="10" stroke-linejoin="round"/>`;
    const dot = (i: number) => at(78 + i * 48, 66 - (i === 1 ? dots : 0), '<circle r="14" fill="#E31D93"/>');
    return (
      at(470, 890, pako({ bust: true, lashes: true, wear: HEADSET, ...act }), 1.6) +
      at(190, 190 - rise, bubble + [0, 1, 2].map(dot).join(''))
    );
  };
  const glad: Act = { smile: 1, open: 0.3 };
  const poses: Pose[] = [
    { time: 0, markup: pose(glad, 0.1, 0.1) },
    { time: 1.5, markup: pose({ ...glad, ears: 0.35, nod: 0.2 }, 14, 18) },
    { time: 2.7, markup: pose(glad, 4, 4) },
    { time: 3, markup: pose({ ...glad, lid: 1 }, 3, 14) },
    { time: 3.4, markup: pose(glad, 2, 18) },
    { time: 150 / 29.97, markup: pose(glad, 0.1, 0.1) },
  ];
  return lottie(poses, { box: [0, 0, 800, 800], name: 'icon chatgpt velkor', rate: 29.97 });
}

/** The documents that ship with the app. */
export const packaged: Record<string, () => object> = {
  dove_pako: () => film('IDLE'),
  dove_pet: () => film('WANT_TO_PLAY', { coat: 'rose', level: 1 }),
  assistant_float: assistant,
  blind_box_1: () => blindBox(0),
  blind_box_2: () => blindBox(1),
  blind_box_3: () => blindBox(2),
  celebration,
};
