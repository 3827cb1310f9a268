/** Check-ins in three acts: a tree to water, a roast for the feast, a vase to make. Below lie the app's words and slots. */
import { MOODS } from './acts';
import { halo, rays } from './cards';
import { at, fade, glow, uid } from './draw';
import { ablaze, bulbs, CHRISTMAS, SANTA } from './festivalSteps';
import { pako } from './pako';
import { moonlit } from './palette';
import { dusk, ground, motes, PROPS, scatter, soft, stage } from './places';
import type { Scene } from './season';
import { PIGMENT } from './shapes';
import { BELOW_HEADER, flakes, place, sign, whole } from './step';
import { icon } from './ui';
import { cloud } from './world';

const { pine, tree } = PROPS;
type Paint = (color: string) => string;
const same: Paint = (color) => color;

/** A slot of a check-in, 96 across: won in gold light, open in moonlight. A running ring is the app's. */
const slot = (art: () => string, on: boolean): Scene => ({
  w: 96,
  h: 96,
  draw: () =>
    `<circle cx="48" cy="50" r="42" fill="#0B1A5E" fill-opacity=".6"/><circle cx="48" cy="47" r="42" fill="${on ? '#FFF6D8' : '#2C48A8'}"/><circle cx="48" cy="47" r="40" fill="none" stroke="${on ? '#FFC93F' : '#8FA9F5'}" stroke-width="3.500" ${on ? '' : 'stroke-dasharray="7 7"'}/>${icon(19, 17, 58, art())}`,
});

// Watering -----------------------------------------------------------------------------------------------------------

/** A tree whose fruits are small moons; `lit` of five shine. */
function moonTree(x: number, y: number, s: number, lit: number, paint = same) {
  const k = uid('mt');
  const fruits = [
    [-54, -150, 15],
    [46, -166, 17],
    [-6, -196, 14],
    [66, -112, 13],
    [-30, -112, 13],
  ];
  return at(
    x,
    y,
    `<defs>${glow(k, -34, -180, 130, ['#D6FFB0', '#5FDB8A', '#14957F'].map(paint))}</defs><ellipse cy="2" rx="62" ry="12" fill="#0B4A5A" fill-opacity=".3"/><path d="M-15 0C-6 -30 -12 -66 -16 -100H14C10 -66 8 -30 19 0Z" fill="${paint('#A8604A')}"/><path d="M-92 -104A36 36 0 0 1 -74 -168A50 50 0 0 1 10 -216A46 46 0 0 1 84 -158A34 34 0 0 1 88 -96Q50 -66 0 -84Q-56 -66 -92 -104Z" fill="url(#${k})"/>${fruits.map(([cx, cy, r], i) => (i < lit ? `${halo(cx, cy, r * 2.4, r * 2.4, '#FFF3A8', 0.9)}<circle cx="${cx}" cy="${cy}" r="${r}" fill="#FFE07A"/><circle cx="${cx - r * 0.3}" cy="${cy - r * 0.3}" r="${r * 0.4}" fill="#fff"/>` : `<circle cx="${cx}" cy="${cy}" r="${r * 0.72}" fill="${paint('#2FB58A')}"/>`)).join('')}`,
    s,
  );
}
const can = () => {
  const k = uid('ca');
  return `<defs>${glow(k, -14, -14, 60, PIGMENT.teal)}</defs><path d="M-32 -8Q-56 0 -34 24" fill="none" stroke="#0A7C82" stroke-width="8"/><path d="M24 8L58 -20" stroke="#0A7C82" stroke-width="11" stroke-linecap="round"/><path d="M50 -32L70 -14" stroke="#2FC9C0" stroke-width="9" stroke-linecap="round"/><path d="M-32 -18H28L24 30H-28Z" fill="url(#${k})" stroke="url(#${k})" stroke-width="8" stroke-linejoin="round"/><ellipse cx="-2" cy="-20" rx="30" ry="7" fill="#0A6C76"/><path d="M-24 -8V16" stroke="#fff" stroke-width="5" stroke-linecap="round"/>`;
};
const garden = () =>
  `${ground(['#1F5FD0', '#5FB4F5', '#FFF0C8', '#FFD9A8', '#2A9C9C'], 620)}<rect y="618" width="390" height="226" fill="#2A9C9C"/>${halo(330, 130, 220, 200, '#FFFBE0', 0.8)}${rays(330, 120, 520, { count: 20, color: '#FFFBE0', opacity: 0.4 })}${soft(cloud(70, 150, 1.6, 0.95) + cloud(250, 90, 1.1, 0.9), 1.5)}
    <path d="M-10 430C60 360 130 380 190 420C260 350 340 360 400 410V844H-10Z" fill="#8FDCC0"/><path d="M-10 470C80 410 170 440 230 460C300 420 360 430 400 450V844H-10Z" fill="#5CC9A0"/>${tree(34, 432, 1)}${tree(366, 428, 1.1)}
    ${stage(236, 520, 190, { top: ['#E9FFB0', '#7BE08A', '#2AA58C'], wall: ['#2A9C7C', '#125E72'], lit: false, ring: '#FFF6C8', deep: 26 })}<ellipse cx="290" cy="512" rx="66" ry="17" fill="#8A5040"/><ellipse cx="290" cy="508" rx="62" ry="14" fill="#B5704F"/>`;
const thirsty = () =>
  `${garden()}${moonTree(292, 508, 0.98, 0)}${at(124, 530, pako({ gaze: [0.8, -0.7], turn: 0.4, brow: -0.6, smile: 0.4, open: 0.4, moon: 'glad' }), 0.54)}${motes(18, 3, '#FFFBE0', [0, 250, 390, 230])}${dusk(540, '#123A8E', 0.96)}${sign(['Cây khát nước rùi!'], ['Tưới đủ 3 lần trong ngày', 'là cây kết trái trăng đó'], { edge: '#12408E', y: 636, size: 30 })}`;
const watering = () => {
  const drops = scatter(
    20,
    9,
    (x, y, t) =>
      at(
        x,
        y,
        '<path d="M0 -7C3 -2 5 0 5 3A5 5 0 0 1 -5 3C-5 0 -3 -2 0 -7Z" fill="#8FF0FF"/><circle cx="-1.500" cy="2.500" r="1.500" fill="#fff"/>',
        0.7 + t * 0.6,
        14,
      ),
    [232, 424, 40, 78],
  );
  return `${garden()}${moonTree(292, 508, 0.98, 0)}${at(118, 530, pako({ ...MOODS.happy, front: '', lean: 4, eyes: 'open', smile: 1, open: 0.6, gaze: [0.9, -0.3], turn: 0.4, right: [138, -176], held: at(168, -206, can(), 1.35, 26) }), 0.54)}${drops}${motes(18, 3, '#FFFBE0', [0, 100, 390, 380])}${dusk(566, '#123A8E', 0.96)}`;
};

// The roast ----------------------------------------------------------------------------------------------------------

/** A roast as round as its eater. */
function bird(x: number, y: number, s: number, color = ['#FFE0A0', '#F59A3A', '#B8501A'], bone = '#FFF6EB') {
  const k = uid('bi');
  const leg = (d: number) =>
    `<g transform="translate(${d * 52} 14) rotate(${d * 38})"><rect x="-7" y="-62" width="14" height="34" rx="7" fill="${bone}"/><circle cx="-6" cy="-62" r="8" fill="${bone}"/><circle cx="6" cy="-62" r="8" fill="${bone}"/><path d="M0 -40C20 -36 28 -8 22 12C10 24 -10 24 -22 12C-28 -8 -20 -36 0 -40Z" fill="url(#${k})"/></g>`;
  return at(
    x,
    y,
    `<defs>${glow(k, -26, -26, 118, color)}</defs><ellipse cy="14" rx="72" ry="46" fill="${color[2]}"/><ellipse cy="8" rx="72" ry="46" fill="url(#${k})"/>${leg(-1)}${leg(1)}<path d="M-46 -10A52 34 0 0 1 -14 -28" fill="none" stroke="#fff" stroke-opacity=".85" stroke-width="7" stroke-linecap="round"/>`,
    s,
  );
}
const GOLDEN = [
  ['#FFEBC0', '#F9B45A', '#C46A24'],
  ['#FFE0A0', '#F59A3A', '#B8501A'],
  ['#FFD58A', '#EC7F2A', '#9A3A14'],
];
const camp = () => {
  const k = uid('cp');
  const pole = (x: number) =>
    `<path d="M${x - 16} 470L${x} 330L${x + 16} 470" fill="none" stroke="#7A3F2E" stroke-width="9" stroke-linecap="round" stroke-linejoin="round"/><path d="M${x - 12} 318L${x} 332L${x + 12} 318" fill="none" stroke="#7A3F2E" stroke-width="9" stroke-linecap="round" stroke-linejoin="round"/>`;
  return `${place({ ...CHRISTMAS, sky: ['#141058', '#3A1F96', '#9A3C9E', '#FF9A5A', '#4A1F7E'], light: [224, 450, '#FFC46A', 230], hills: [], floor: null, mist: '', foot: '#24104E' })}<g transform="translate(0 50)"><path d="M-10 420C60 372 130 380 200 404C270 372 340 376 400 400V844H-10Z" fill="#B9A4F0"/><defs>${fade(k, 0, 440, 0, 620, ['#EDE8FF', '#A48CE0', '#4A2C86'])}</defs><path d="M-10 462C90 420 290 420 400 462V844H-10Z" fill="url(#${k})"/>${pine(24, 424, 1.3)}${pine(366, 420, 1.4)}${pine(330, 408, 0.9)}
    ${halo(240, 420, 190, 120, '#FFB84A', 0.8)}${pole(158)}${pole(326)}<path d="M140 330H350" stroke="#C98A5E" stroke-width="8" stroke-linecap="round"/>${bird(242, 334, 0.86)}${ablaze(242, 470, 0.95)}${at(100, 500, pako({ wear: SANTA, turn: 0.5, gaze: [0.9, -0.4], open: 0.5, smile: 1, moon: 'glad', right: [150, -150], left: null }), 0.46)}</g>${bulbs(80)}${flakes(6)}${dusk(530, '#24104E', 0.95)}${sign(['Gà quay đêm tiệc'], [], { y: BELOW_HEADER + 34, edge: '#1F1268', size: 32 })}`;
};

// Pottery ------------------------------------------------------------------------------------------------------------

const CLAY = {
  clay: ['#F0B08A', '#C8704F', '#8A3F34'],
  raw: ['#F5BE98', '#D07E58', '#94483A'],
  done: ['#E3F6FF', '#5AA8F5', '#2440A8'],
};
function vase(state: keyof typeof CLAY, paint = same) {
  const k = uid('va');
  const c = CLAY[state].map(paint);
  if (state === 'clay')
    return `<defs>${glow(k, 34, 42, 56, c)}</defs><path d="M14 76C12 52 30 36 50 36C72 36 86 54 82 76Q48 88 14 76Z" fill="url(#${k})"/><path d="M26 56Q36 46 50 46" fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round" stroke-opacity=".7"/>`;
  return `<defs>${glow(k, 34, 34, 62, c)}</defs><path d="M36 10H60L57 24C80 34 84 62 66 84H30C12 62 16 34 39 24Z" fill="url(#${k})" stroke="url(#${k})" stroke-width="5" stroke-linejoin="round"/><ellipse cx="48" cy="10" rx="14" ry="4.500" fill="${c[2]}"/>${state === 'done' ? '<path d="M20 50Q34 40 48 50T76 50" fill="none" stroke="#fff" stroke-width="4"/>' : ''}<path d="M27 44Q30 34 38 31" fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round" stroke-opacity=".8"/>`;
}
/** By the light of the kiln. What Pako has in his hands tells how far the vase has come. */
function workshop(state: keyof typeof CLAY) {
  const k = uid('po');
  const flames = soft(
    '<path d="M290 486C288 452 304 448 306 424C320 436 330 440 328 456C338 450 340 470 344 486Z" fill="#FF8A2E"/><path d="M302 486C302 466 314 462 316 446C326 456 332 470 332 486Z" fill="#FFE07A"/>',
    1.2,
  );
  const shelf = (x: number, y: number) =>
    `<rect x="${x}" y="${y}" width="104" height="9" rx="3" fill="#8A4A4A"/><rect x="${x}" y="${y + 9}" width="104" height="5" fill="#3A1540"/>`;
  // On short phones what is told covers both shelves, whole.
  const proud = state === 'done';
  // On short phones what is told lies above 340, and the acts' words begin at 600.
  const maker = `${at(-4, -52, pako({ ...MOODS.happy, front: '', eyes: proud ? 'smile' : 'open', lean: 0, nod: proud ? 0 : 0.5, gaze: [0.2, 0.8], smile: 1, open: proud ? 0.7 : 0.2, left: [-52, -28], right: [70, -28] }), 0.74)}
    <defs>${fade(k, -74, 0, 78, 0, ['#E0A07A', '#B0645A', '#6A3058'])}</defs><ellipse cy="8" rx="92" ry="14" fill="#1B0A38" fill-opacity=".5"/><path d="M-72 -44V-14A72 20 0 0 0 72 -14V-44Z" fill="#7A3A50"/><path d="M-72 -24A72 20 0 0 0 72 -24" fill="none" stroke="#FFC98A" stroke-opacity=".5" stroke-width="3"/><ellipse cy="-44" rx="74" ry="20" fill="url(#${k})"/><ellipse cy="-47" rx="52" ry="13" fill="none" stroke="#FFE3C8" stroke-opacity=".6" stroke-width="2.500" stroke-dasharray="30 16"/>${icon(-45, -130, 90, vase(state))}${[-44, 45].map((x) => `<ellipse cx="${x}" cy="-73" rx="16" ry="17" fill="#D9703A"/>`).join('')}`;
  return `${ground(['#2A1250', '#5A2060', '#A8405A', '#D9704A', '#3A1A4E'])}<rect y="530" width="390" height="314" fill="#4A1E48"/><path d="M0 530H390" stroke="#8A3F5A" stroke-width="3"/>
    ${shelf(36, 288)}${icon(61, 237, 54, vase('done'))}${shelf(250, 288)}${icon(278, 244, 48, vase('raw'))}
    <g transform="translate(4 46)">${halo(318, 410, 170, 150, '#FF9A3A', 0.85)}<path d="M250 486V410A66 66 0 0 1 382 410V486Z" fill="#7A3440"/><path d="M258 486V412A58 58 0 0 1 374 412V486Z" fill="#A84F48"/><path d="M282 486V428A34 34 0 0 1 350 428V486Z" fill="#3A0F28"/>${flames}</g>
    ${halo(160, 480, 190, 150, proud ? '#FFF0B8' : '#FFC98A', 0.6)}${motes(30, 4, '#FFC96B', [230, 340, 150, 190])}${at(150, 592, maker, 0.76)}${dusk(600, '#21103F', 0.97)}`;
}
const STAGES = ['clay', 'raw', 'done'] as const;

/** What the seasons send for their check-ins, by the names in their theme. */
export const checkinSteps: Record<string, Scene> = {
  checkinWateringBg1: whole(thirsty),
  checkinWateringBg2: whole(watering),
  checkinTreeActive: slot(() => moonTree(48, 90, 0.4, 4), true),
  checkinTreeInactive: slot(() => moonTree(48, 90, 0.4, 0, moonlit), false),

  checkinRoastTurkeyBg: whole(camp),
  checkinRoastTurkeyInactive: slot(() => bird(48, 54, 0.52, GOLDEN[1].map(moonlit), '#D3DBFF'), false),
  ...Object.fromEntries(
    GOLDEN.map((color, i) => [
      `checkinRoastTurkeyActive${i + 1}`,
      slot(() => bird(48, 54, 0.52, color, i === 1 ? '#FFE3B8' : '#F2C9A0'), true),
    ]),
  ),

  checkinMakeBotteryBg: whole(() => workshop('clay')),
  checkinMakeBotteryBg1: whole(() => workshop('raw')),
  checkinMakeBotteryBg2: whole(() => workshop('done')),
  ...Object.fromEntries(
    STAGES.flatMap((state, i) => [
      [`checkinMakeBotteryInactive${i + 1}`, slot(() => vase(state, moonlit), false)],
      [`checkinMakeBotteryActive${i + 1}`, slot(() => vase(state), true)],
    ]),
  ),
};
