/** What login, onboarding and the home bring with them: grounds, holders, bubbles and the guided tour. */
import { TOUR_WORDS } from '../../../../app/screens/dove/home/shell/tourWords';
import { GREETINGS } from '../../../../app/screens/dove/login/parts/greetings';
import { COSTUMES, MOODS, POSES, spark } from '../../acts';
import { wordmark } from '../../brand';
import { at, fade, svg, uid } from '../../draw';
import { coin, sim, tab, thing, zorbit } from '../../icons';
import { pako, type Act } from '../../pako';
import { C } from '../../palette';
import { byKey, trimmed, type Recipe } from '../../recipe';
import { HARBOUR, planetScene, standing, type Planet } from '../../scenes';
import { town } from '../../season';
import { bubble, icon, plate, text } from '../../ui';
import { cloud, skyLantern } from '../../world';

const SCREEN = 780;

/** A picture without a margin, `w` by `h` points. */
const flat = (w: number, h: number, draw: () => string, more: Partial<Recipe> = {}): Recipe => ({
  width: Math.round(w * 3),
  draw: () => svg(w, h, draw()),
  ...more,
});
const screen = (draw: () => string): Recipe => ({
  width: SCREEN,
  draw: () => svg(390, 844, draw()),
  colors: 0,
});

/** A page of the first start: the planet, a title and a line in the calm part of the picture. Tall phones show a town below. */
const page = (planet: Planet, act: Act, [title, ...lines]: (typeof GREETINGS)[number], around = '') =>
  screen(
    () =>
      `${planetScene(act, false, planet)}<g opacity=".34">${town(782)}</g>${around}${text(195, 520, title, { size: 27, face: 'Grandstander', anchor: 'middle' })}${lines
        .map((words, i) => text(195, 557 + i * 25, words, { size: 16, weight: 500, anchor: 'middle' }))
        .join('')}`,
  );

const object = (name: string) => thing(name, { shadow: false });
const planet = (
  colors: Omit<Planet, 'on'>,
  objects: [name: string, angle: number, size: number][],
): Planet => ({
  ...colors,
  on: () => objects.map(([name, angle, size]) => standing(angle, size, object(name))).join(''),
});

/** Where there is always something to eat, and a bed. */
const KITCHEN = planet(
  {
    sky: ['#2A1470', '#5B2C9E', '#D0569E', '#8A3A9C', '#3A2A8C', '#1B2A7A'],
    ground: ['#FFE9B8', '#FFB45C', '#E8663E', '#8A2F6A'],
    glow: '#FFC93F',
    rings: ['#BFF3EA', '#7FD8F0'],
  },
  [
    ['steaming-bowl', -44, 50],
    ['banana', -29, 38],
    ['teddy-bear', 30, 44],
    ['bubble-tea', 45, 46],
  ],
);
/** Where everybody can be reached. */
const STATION = planet(
  {
    sky: ['#0B1A5C', '#16409E', '#1E8FD8', '#2A5CC4', '#223A9C', '#1B2A7A'],
    ground: ['#D9CCFF', '#8F7BFF', '#5140D0', '#2A2A8C'],
    glow: '#8FE3FF',
    rings: ['#FF9BDD', '#FFE9B8'],
  },
  [
    ['satellite-antenna', -42, 52],
    ['headphone', -27, 36],
    ['antenna-bars', 30, 40],
    ['speech-balloon', 44, 42],
  ],
);
/** Where the prizes come from. */
const TREASURY = planet(
  {
    sky: ['#3A0E66', '#8E1A86', '#EE43B2', '#7A3AC4', '#33309A', '#1B2A7A'],
    ground: ['#FFFBD6', '#FFD25C', '#F09A2C', '#A8417A'],
    glow: '#FFE07A',
    rings: ['#BFF3EA', '#FFFFFF'],
  },
  [
    ['wrapped-gift', -44, 48],
    ['balloon', -29, 44],
    ['trophy', 30, 44],
    ['admission-tickets', 45, 42],
  ],
);

const W = 350;
/** A word from Pako, `h` high: the tour's pictures put it above or below what they explain. */
const advice = (y: number, lines: string[], w = W) => {
  const h = 34 + lines.length * 20;
  return `${plate(0, y, w, h, { r: 20, face: ['#FFFFFF', '#EAF5FF'], edge: '#8FB8F0', drop: 4, rim: 1 })}${at(44, y + h - 8, pako({ ...MOODS.happy, bust: true }), 0.2)}
    ${lines.map((words, i) => text(88, y + 27 + i * 20, words, { size: 14, weight: 500, fill: '#2C1148' })).join('')}`;
};
const heightOf = (lines: string[]) => 34 + lines.length * 20;
const GAP = 14;
/** Room for Pako's tuft, which stands out of his word. */
const TUFT = 14;

/** A tab lies at the bottom of its picture, Pako's word above it. */
const above = (h: number, lines: string[], target: () => string) => {
  const top = TUFT + heightOf(lines) + GAP;
  return flat(W, top + h, () => advice(TUFT, lines) + at(0, top, target()));
};
const SLOT = (390 - 24) / 5;
const tabItem = (name: 'passport' | 'store', x: number, label: string) =>
  `<rect x="${x}" width="${SLOT}" height="80" rx="16" fill="#FFFFFF"/>${icon(x + SLOT / 2 - 14, 12, 28, tab(name, true))}${text(x + SLOT / 2, 60, label, { size: 12, anchor: 'middle', fill: C.primaryDarkBg })}`;
/** Pako's word alone: the home itself shines through the tour's ground beside it. */
const word = (...lines: string[]) => flat(W, TUFT + heightOf(lines), () => advice(TUFT, lines));

/** Two steps bring their tab along. */
const TABS: Record<string, () => string> = {
  Step_7: () => tabItem('passport', 0, 'Hộ chiếu'),
  Step_8: () => tabItem('store', Math.min(SLOT * 3, W - SLOT), 'Cửa hàng'),
};
const tour: Record<string, Recipe> = Object.fromEntries(
  Object.entries(TOUR_WORDS).map(([step, lines]) => [
    `img_festival_tooltip_${step.toLowerCase()}`,
    TABS[step] ? above(80, lines, TABS[step]) : word(...lines),
  ]),
);

const plateOnly = (w: number, h: number, r: number) => flat(w, h, () => plate(0, 0, w, h, { r, drop: 3 }));
const price = flat(
  68,
  20,
  () => `${plate(0, 0, 68, 20, { r: 9, drop: 2, face: ['#4A5FCB', '#2B3A98'] })}${icon(4, 1, 16, coin())}`,
);

/** A round portrait before a sky. */
const portrait = (coat: 'sun' | 'rose', sky: string[]) =>
  flat(96, 96, () => {
    const k = uid('av');
    return `<defs>${fade(k, 0, 0, 0, 96, sky)}<clipPath id="${k}c"><circle cx="48" cy="48" r="48"/></clipPath></defs><g clip-path="url(#${k}c)"><rect width="96" height="96" fill="url(#${k})"/>${at(48, 116, pako({ bust: true, coat }), 0.3)}</g>`;
  });

const PEEK = { w: 220, h: 132, edge: 120 };

/** Pako holds on to the edge that he looks over; his paws hang over it. */
function peeking() {
  const k = uid('pe');
  const paw = (x: number) =>
    `<ellipse cx="${x}" cy="${PEEK.edge}" rx="17" ry="12" fill="url(#${k}p)"/><path d="M${x - 6} ${PEEK.edge + 3}v7M${x + 6} ${PEEK.edge + 3}v7" stroke="#A93A1C" stroke-width="2" stroke-linecap="round" opacity=".5"/>`;
  return `<defs>${fade(`${k}p`, 0, PEEK.edge - 12, 0, PEEK.edge + 12, ['#FFBB4D', '#E87B35'])}<clipPath id="${k}"><rect width="${PEEK.w}" height="${PEEK.edge}"/></clipPath></defs>
    <g clip-path="url(#${k})">${at(PEEK.w / 2, 191, pako({ ...MOODS.happy, eyes: 'open', gaze: [0, 0.9], nod: 0.25, lean: 0, bust: true }), 0.5)}</g>${paw(48)}${paw(PEEK.w - 48)}`;
}

export const recipes = byKey('BaseImages', {
  img_dove_default_homelogin: screen(() => planetScene(POSES.waving)),
  img_dove_default_onboarding_1: page(HARBOUR, POSES.waving, GREETINGS[0]),
  img_dove_default_onboarding_2: page(KITCHEN, MOODS.eating, GREETINGS[1]),
  img_dove_default_onboarding_3: page(
    STATION,
    { ...POSES.calling, front: '' },
    GREETINGS[2],
    at(300, 150, icon(0, 0, 56, sim()), 1, 12),
  ),
  img_dove_default_onboarding_4: page(
    TREASURY,
    { ...MOODS.success, hop: 14, wear: COSTUMES.explorer },
    GREETINGS[3],
    icon(44, 150, 46, zorbit()) + icon(300, 140, 46, coin()) + spark(330, 220, 12),
  ),
  imgBackgroundLogin: screen(() => planetScene(null, false)),
  img_sky_lantern: flat(48, 48, () => skyLantern(24, 24, 1)),
  img_sky_cloud: flat(100, 45, () => cloud(51, 34.5, 0.82, 1)),
  img_login_pako: flat(PEEK.w, PEEK.h, peeking),
  imgHeaderLogin: trimmed(220, () => wordmark()),
  dove_img_default_avatar: portrait('rose', ['#BFE8FF', '#7FB8FF']),
  imgDefaultAvatar: portrait('sun', ['#FFD7EF', '#FF9BDD']),
  img_coin_holder_bg: plateOnly(140, 30, 15),
  img_square_holder_bg: plateOnly(40, 40, 12),
  img_coin_feed: price,
  img_coin_sleep: price,
  img_dove_pako_talk_bts: flat(200, 43, () => bubble(0, 0, '')),
  img_dove_pako_talk: flat(200, 43, () => bubble(0, 0, '')),
  ...tour,
});
