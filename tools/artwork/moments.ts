/** Grounds of moments: a first meeting, a prize, a new level, the album. The app writes and lays its parts over them. */
import { COSTUMES, MOODS, POSES } from './acts';
import { halo, rays } from './cards';
import { at, fade, glow, r1, uid } from './draw';
import { thing } from './icons';
import { pako } from './pako';
import { CREAM } from './palette';
import { garland, ground, motes, PROPS, ringBits, soft, sparks, stage, stars } from './places';
import type { Scene } from './season';
import { king, place, sign, step, whole, type Floor } from './step';
import { icon } from './ui';
import { melting } from './summit';
import { WARDROBE } from './wardrobe';
import { cloud, house, palm, tree } from './world';

const { pine, crystal, lotus } = PROPS;

/** Light on the water: a way to where the talk is. */
const glitter = (from: number) =>
  Array.from({ length: 10 }, (_, i) => {
    const [x, y] = [195 + Math.sin(i * 2.4) * (14 + i * 4), from + i * 20];
    return `<ellipse cx="${r1(x)}" cy="${y}" rx="${34 + i * 7}" ry="${r1(2.4 + i * 0.3)}" fill="#fff" fill-opacity="${r1(5 - i * 0.25) / 10}"/>`;
  }).join('');

/** High above quiet water: the place stays calm below the talk. What grows there is out of sight on short phones. */
function water(y: number, colors: string[], floor: Floor & { mist: string }) {
  const k = uid('wt');
  return `<defs>${fade(k, 0, y, 0, 844, colors)}</defs><rect y="${y}" width="390" height="${844 - y}" fill="url(#${k})"/>${halo(195, y + 60, 250, 70, '#FFFFFF', 0.5)}<g fill="none" stroke="#fff">${[0, 1, 2, 3].map((i) => `<ellipse cx="195" cy="${y + 34 + i * 12}" rx="${196 + i * 62}" ry="${50 + i * 26}" stroke-width="${7 - i}" stroke-opacity="${0.2 - i * 0.04}"/>`).join('')}</g>${melting(soft(cloud(6, y + 4, 1.9, 0.95, floor.mist) + cloud(386, y + 4, 2, 0.95, floor.mist), 1.5), y - 16, y + 26)}${glitter(y + 70)}${lotus(56, 730, 0.95)}${lotus(92, 737, 0.55)}${lotus(332, 727, 0.85)}${stage(195, y - 6, 152, { deep: 13, ...floor })}`;
}

/** Wide at its shoulders: what Pako says stands inside. */
const arch = (y: number) =>
  `M44 492V${y + 259}C44 ${y + 137} 84 ${y + 112} 195 ${y + 112}S346 ${y + 137} 346 ${y + 259}V492`;
/** The gate of the passports: a ring over quiet water. The talk picture stands Pako on its stage. */
function gate() {
  const k = uid('pg');
  return `${ground(['#141B7E', '#2F4FC8', '#6A8CF5', '#FFD0E0', '#6A5AD0'])}${stars(50, 12, 330)}<defs>${fade(k, 0, 150, 0, 230, ['#FFD0F0', '#8A5CE0'])}</defs><circle cx="352" cy="292" r="30" fill="url(#${k})"/><path d="M398 276A52 13 -18 0 1 306 308" fill="none" stroke="#FFE7A8" stroke-width="5" stroke-linecap="round"/>
    <path d="${arch(3)}" fill="none" stroke="#17246E" stroke-width="26"/><path d="${arch(0)}" fill="none" stroke="${CREAM}" stroke-width="22"/><path d="${arch(0)}" fill="none" stroke="#EE43B2" stroke-width="22" stroke-dasharray="30 30"/>
    ${water(478, ['#E6BCEB', '#7A6CE6', '#2A2F9E', '#17196E'], { top: ['#FFFFFF', '#C4D8FF', '#6F86EC'], wall: ['#5A6AE0', '#231C80'], mist: '#FFE3EE' })}${motes(20, 8, '#FFFBE0', [40, 270, 310, 190])}`;
}

/** The one morning: its header is dark. */
const morning = () =>
  `${ground(['#BFE6FF', '#DDF2FF', '#FFF3E0', '#FFD9E4', '#F7B8DC'])}${halo(316, 236, 190, 170, '#FFFFFF', 0.95)}${soft(cloud(26, 112, 1.1, 0.95, '#E3F1FF') + cloud(356, 262, 1.2, 0.95, '#FFEFF4'), 1.2)}
    <path d="M-10 440C60 362 130 370 200 410C270 360 340 366 400 400V844H-10Z" fill="#F9C4E0"/>${pine(34, 414, 1.25)}${pine(353, 407, 1.2)}${water(478, ['#FFE3F1', '#F9B4DC', '#C98AE0', '#9A7CE0'], { top: ['#FFFFFF', '#FFE0F0', '#F79CCF'], wall: ['#EE8ACB', '#A04CB0'], ring: '#E31D93', mist: '#FFFFFF' })}`;

const hello = () => `${place({
  sky: ['#0F1C78', '#1D4FC0', '#3FA4EC', '#BFF3FF', '#3A8FE0'],
  light: [195, 430, '#E6FFFF', 260],
  hills: [
    ['#CFF3FF', '#6FB8F5'],
    ['#EFFCFF', '#8FCFFA'],
  ],
  floor: { top: ['#FFFFFF', '#A6ECFF', '#3F98EC'], wall: ['#2F86E8', '#12399E'], ring: '#FFD15C' },
  foot: '#0F2A8E',
  far: rays(195, 430, 420, { count: 20, color: '#E6FFFF', opacity: 0.34 }),
  mid: `${crystal(34, 598, 2, -4)}${crystal(74, 606, 1.3)}${crystal(344, 604, 2.1, 6)}${crystal(310, 610, 1.1)}`,
})}
  ${at(182, 656, king({ open: 0.6, smile: 1, left: [-170, -210] }), 0.69)}${sparks([
    [66, 420, 11],
    [44, 330, 7, '#fff'],
  ])}${sign(['Ai ghé chơi đó?'], ['Thuỷ Vương muốn làm quen với bạn'], { edge: '#0F2A8E' })}`;
/** Where the king of the waters asks his questions: he listens below them, and above the button of short phones too. */
const hall = () =>
  `${ground(['#13308E', '#2F6FE0', '#7CC0F8', '#CDEBFF', '#8FBCF5'])}${stars(24, 6, 150, 60)}${halo(195, 590, 260, 200, '#FFFFFF', 0.7)}${soft(`${crystal(40, 690, 2.6, -4)}${crystal(350, 694, 2.8, 6)}`, 1.6)}<path d="M-10 660C80 630 300 630 400 660V844H-10Z" fill="#DDF0FF"/><path d="M-10 704C100 680 290 680 400 704V844H-10Z" fill="#B4D6FA"/>${crystal(84, 664, 1.1)}${crystal(312, 664, 1.2, 5)}${stage(195, 664, 112, { top: ['#FFFFFF', '#A6ECFF', '#3F98EC'], wall: ['#2F86E8', '#12399E'], ring: '#FFD15C', deep: 12 })}${at(190, 666, king({ gaze: [0, -0.8], nod: -0.4, smile: 0.9, eyes: 'open' }), 0.34)}`;

/** The upper part in even shade: prizes and white words stand there. */
const calm = (color: string, to: number) => {
  const k = uid('cm');
  return `<linearGradient id="${k}" x2="0" y2="1"><stop stop-color="${color}" stop-opacity=".8"/><stop offset=".6" stop-color="${color}" stop-opacity=".62"/><stop offset="1" stop-color="${color}" stop-opacity="0"/></linearGradient><rect width="390" height="${to}" fill="url(#${k})"/>`;
};
/** Something was done: prizes and button stand above, Pako cheers below them. */
const won = () =>
  `${ground(['#1B1470', '#3A23A8', '#6A34C4', '#C84CB4', '#FF9A8A'])}${stars(36, 3, 260)}${rays(195, 680, 760, { count: 26, color: '#FFE9A0', opacity: 0.5 })}${calm('#2A1290', 600)}${halo(195, 660, 250, 190, '#FFD98A', 0.85)}
    ${melting(soft(cloud(24, 756, 2.2, 0.8, '#F7A8D8') + cloud(370, 752, 2.3, 0.8, '#F7A8D8'), 2), 740, 790)}${stage(195, 734, 160, { top: ['#FFF3C4', '#FFB86A', '#E0589A'], wall: ['#C23A94', '#6A1C80'], deep: 15 })}${at(195, 738, pako({ ...MOODS.success, front: '', hop: 14, nod: -0.4 }), 0.44)}
    ${ringBits(13, 12, [4, 200, 44, 120])}${ringBits(13, 15, [342, 200, 44, 120])}${ringBits(8, 4, [10, 520, 70, 130])}${ringBits(8, 6, [312, 520, 70, 130])}`;

/** A new level: the small Pakos of yesterday look up to the grown one. */
const grown = () =>
  `${ground(['#0B2FA8', '#0A84D8', '#35C7F0', '#A8F0E0', '#FFE9A8'])}${rays(195, 690, 800, { count: 26, color: '#FFFFFF', opacity: 0.6 })}${calm('#0B3FA8', 600)}${halo(195, 670, 260, 200, '#FFF6C8', 0.95)}
    ${melting(soft(cloud(16, 758, 2.2, 0.9, '#FFFFFF') + cloud(380, 760, 2.4, 0.9, '#FFFFFF'), 1.5), 752, 802)}${stage(195, 746, 180, { top: ['#FFFFFF', '#8FE6E0', '#2A9CC8'], wall: ['#1F86C0', '#0B3F94'], ring: '#EE43B2', deep: 15 })}
    ${[
      [62, 2],
      [328, 4],
    ]
      .map(([x, level]) =>
        at(
          x,
          748,
          pako({
            level,
            gaze: [x < 195 ? 1 : -1, -0.8],
            turn: x < 195 ? 0.5 : -0.5,
            open: 0.3,
            moon: 'glad',
          }),
          0.24,
        ),
      )
      .join(
        '',
      )}${at(195, 754, pako({ ...MOODS.success, front: '', hop: 0, level: 6, wear: WARDROBE.crown }), 0.38)}
    ${ringBits(9, 21, [4, 200, 44, 72])}${ringBits(9, 25, [342, 200, 44, 72])}`;
/** The planet that carries a level's number. */
const levelPlanet = () => {
  const k = uid('lp');
  const ring = (sweep: number) => `M113 42A55 16 -18 0 ${sweep} 11 82`;
  return `${halo(62, 62, 62, 62, '#FFFBD0', 0.9)}<defs>${glow(k, 42, 38, 84, ['#FFD0F0', '#EE43B2', '#9A1478'])}</defs><path d="${ring(0)}" fill="none" stroke="#E8860F" stroke-width="7"/><circle cx="62" cy="65" r="42" fill="#6E0F52"/><circle cx="62" cy="62" r="42" fill="url(#${k})"/><path d="M28 51A35 35 0 0 1 46 30" fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round"/><path d="${ring(1)}" fill="none" stroke="#FFF3C4" stroke-width="10" stroke-linecap="round"/><path d="${ring(1)}" fill="none" stroke="#FFC93F" stroke-width="7" stroke-linecap="round"/>`;
};

const horizon = () => {
  const k = uid('ho');
  return `<defs>${glow(k, 120, 800, 330, ['#9BF3E4', '#2FB5C0', '#1F63B8', '#1B2A86'])}</defs>${halo(195, 760, 300, 90, '#8FF0FF', 0.55)}<circle cx="195" cy="1130" r="390" fill="url(#${k})"/><path d="M-10 800Q195 724 400 800M-10 826Q195 752 400 826" fill="none" stroke="#fff" stroke-opacity=".16" stroke-width="7"/>${at(52, 768, house(-8, 0, 16, 3, '#FF9C86', '#D9607A', { awning: '#47DCD1' }) + house(12, 0, 15, 2, '#FFE2B0', '#E9AE86', { roof: '#7A6CF0' }), 1, -16)}${at(98, 754, tree(0, 0, 0.9), 1, -10)}${at(306, 757, palm(0, 0, 0.9), 1, 12)}${at(338, 768, tree(0, 0, 1), 1, 18)}`;
};

const day = () =>
  `${ground(['#1A2FA8', '#2F6AD8', '#5A5FE0', '#3A2CA8', '#1B1A70'])}${halo(330, 60, 260, 170, '#8FE0FF', 0.5)}${stars(26, 7, 200)}${soft(cloud(40, 120, 1.8, 0.5) + cloud(370, 350, 2, 0.4), 2)}${horizon()}`;
/** The hall of the badges: a trophy above, Pako looking up below, both outside of the album. */
const hallOfBadges = () =>
  `${ground(['#141060', '#2C2188', '#452EA6', '#33218C', '#1A1466'])}${halo(195, 300, 300, 260, '#7A68E8', 0.45)}${stars(40, 11, 240)}${rays(195, 150, 420, { count: 16, color: '#D9CBFF', opacity: 0.26 })}${halo(195, 128, 130, 58, '#FFE07A', 0.7)}${icon(167, 102, 56, thing('trophy', { shadow: false }))}${sparks(
    [
      [129, 128, 8, '#fff'],
      [261, 112, 10],
      [250, 138, 6, '#fff'],
    ],
  )}${stage(195, 782, 150, { deep: 18 })}${at(195, 788, pako({ ...POSES.waving, front: '', gaze: [0, -1], nod: -0.6, right: [186, -236], open: 0.7 }), 0.38)}`;

/** Into the old town: the second land of the culture journey begins behind its gate. */
const oldTown = () =>
  `${place({
    sky: ['#2A1478', '#8A2C86', '#F0785A', '#FFD98A', '#8A3A7E'],
    light: [195, 450, '#FFF3C8', 270],
    hills: [
      ['#F0B07A', '#B8567A'],
      ['#FFD9A0', '#D9785E'],
    ],
    floor: { top: ['#FFF8E0', '#FFC97A', '#E8785A'], wall: ['#C23A5E', '#6A1458'], ring: '#17B9B0' },
    mist: '#FFE9D0',
    foot: '#3A1058',
    night: 20,
    mid: `${house(26, 566, 38, 3, '#FFC98A', '#D07A5E', { roof: '#B5164F', awning: '#47DCD1' })}${house(70, 572, 34, 2, '#FFE9C0', '#E0A080', { roof: '#7A2CA0', awning: '#FF8AD6' })}${house(318, 568, 38, 3, '#FFB08A', '#C9607A', { roof: '#8E1166', awning: '#FFD25C' })}${house(358, 574, 32, 2, '#FFE2A8', '#D98F6E', { roof: '#B5164F', awning: '#47DCD1' })}`,
  })}${garland(-30, 236, 420, 236, 6, 1.1, 70)}${at(195, 650, pako({ ...MOODS.happy, lean: 0, front: '', wear: COSTUMES.country, right: [168, -206], left: [-166, -206] }), 0.6)}
    ${sign(['Qua miền phố cổ!'], ['Hỏi vũ trụ một điều rồi đi tiếp nhé'], { edge: '#4A1466' })}`;

/** The lower half of a daily mission's row shows who does it, whole, and left of its reward. */
const dailyRow = (draw: () => string): Scene => ({ w: 350, h: 104, draw });
const three = (['happy', 'sad', 'angry'] as const).map((mood) => ({
  ...MOODS[mood],
  front: '',
  lean: 0,
  squash: 0,
  hop: 0,
  bust: true,
}));

/** The grounds of the journeys' first steps and of everything that is won, by their names in a season's theme. */
export const momentPictures: Record<string, Scene> = {
  checkPassportBg: whole(gate),
  checkMoodBg: whole(morning),
  setNicknameBg1: step(hello),
  setNicknameBg2: whole(hall),
  completeMissionBg: whole(won),
  levelUpBg: whole(grown),
  levelUpLevelBg: { w: 124, h: 124, draw: levelPlanet },
  dailyMissionScreenBg: whole(day),
  'daily-CHECK_MOOD': dailyRow(() => three.map((act, i) => at(34 + i * 56, 111, pako(act), 0.138)).join('')),
  'daily-CHAT_FRIEND': dailyRow(
    () =>
      `${at(34, 111, pako({ gaze: [0.6, 0], turn: 0.4, open: 0.5, smile: 1, bust: true }), 0.138)}${icon(72, 63, 32, thing('sparkling-heart', { shadow: false }))}${at(144, 111, pako({ ...MOODS.happy, front: '', lean: 0, coat: 'rose', turn: -0.4, bust: true }), 0.138)}`,
  ),
  'daily-DECISION_MAKER': dailyRow(
    () =>
      `${halo(34, 78, 50, 26, '#D9FFF8', 0.8)}${icon(14, 57, 40, thing('crystal-ball'))}${at(96, 111, pako({ gaze: [-1, 0], turn: -0.6, open: 0.5, wide: 0.6, ears: 0.6, bust: true }), 0.138)}`,
  ),
  badgeScreenBg: whole(hallOfBadges),
  startCulturePhase2Bg: step(oldTown),
};
