/** The journeys: long maps with their roads, tooltips and popups of missions, rewards, talks. */
import { COSTUMES, MOODS, POSES, spark } from '../../acts';
import { card, figureAt, glitter, halo, letters, object, rays, scene, speech } from '../../cards';
import { at, fade, svg, uid } from '../../draw';
import { badge, coin } from '../../icons';
import { ICE_LAND, island, pine, snowHouse, thingAt } from '../../islands';
import {
  cultureGround,
  CULTURE_HEIGHT,
  FESTIVAL_HEIGHT,
  festivalGround,
  festivalRoad,
  ICE_HEIGHT,
  iceGround,
  icePath,
  PARTS,
  ROADS,
} from '../../maps';
import { C } from '../../palette';
import { pako, type Act, type Piece } from '../../pako';
import { byKey, figure, type Recipe } from '../../recipe';
import { star } from '../../shapes';
import { say } from '../../step';
import { icon, plate, text } from '../../ui';
import { WARDROBE } from '../../wardrobe';
import { seasonBackground, SEASON, terrace } from '../../world';

/** The pictures of a long map, from top to bottom. */
const parts = (name: string, height: number, ground: (part: number) => string) => {
  const h = height / PARTS;
  return Object.fromEntries(
    Array.from({ length: PARTS }, (_, part): [string, Recipe] => [
      `${name}_${part + 1}`,
      { width: 720, draw: () => svg(375, h, ground(part), `0 ${h * part} 375 ${h}`) },
    ]),
  );
};

const ICE_SEASON = {
  ...SEASON,
  sky: ['#14187E', '#2A57C4', '#3A9BE8', '#A9E4FF', '#F2F9FF'],
  far: ['#A9CBF7', '#DCEBFF'],
  near: ['#86AEEE', '#C3DCFF'],
  top: ['#FFFFFF', '#CFE6FF'],
  wall: ['#8FBDF2', '#4670C8'],
  water: ['#FFFFFF', '#9FD4FF'],
};

/** A piece of the frozen land. */
const land = (stand: () => string): Recipe =>
  scene(200, 160, () => at(100, 124, island(0, 0, [ICE_LAND, stand], 1)));
const COLD: Act = { ...MOODS.happy, wear: COSTUMES.explorer, front: '' };

/** A frame that hangs below a mission; the app writes into it. */
const hanging = (h: number, face: string[], edge: string, inside = '') =>
  scene(120, h, () => at(2, 8, speech(116, h - 12, [58, -7], face, edge, 12) + inside));
/** A frame that stands above a mission. */
const standing = (w: number, h: number, face: string[], edge: string, inside = '') =>
  scene(w, h, () => at(3, 2, speech(w - 6, h - 14, [w / 2 - 3, h - 6], face, edge, 16) + inside));

/** Beside the mission to do next, which lies on his right. */
const onTheWay = (wear: Piece[]) =>
  figure(120, { ...POSES.waving, front: '', lean: 0, wear, turn: 0.5, gaze: [0.8, 0] });

/** A reward with its light, on no ground: it is shown on tiles and in one line with text. */
const reward = (art: () => string) =>
  scene(
    112,
    112,
    () => `${halo(56, 58, 56, 54, '#FFFFFF', 0.55)}${rays(56, 58, 56, { opacity: 0.7 })}${art()}`,
  );

/** A page of a talk: what Pako says, and Pako, whose feet stand on the stage of the screen's ground. */
const talk = (lines: string[], act: Act) =>
  scene(
    240,
    340,
    () =>
      `${halo(120, 228, 118, 112, '#FFFDF0', 0.8)}${at(122, 326, pako(act), 0.52)}${say(4, 2, 232, lines, [act.hop ? 122 : 130, 134], 15)}`,
  );

/** Two pages of a comic, open, with its title. */
const comic = (title: string, colors: string[], panels: string[]) =>
  scene(300, 300, () => {
    const frame = (x: number, y: number, w: number, h: number, face: string, art: string) => {
      const k = uid('fr');
      return `<clipPath id="${k}"><rect x="${x}" y="${y}" width="${w}" height="${h}" rx="8"/></clipPath><g clip-path="url(#${k})"><rect x="${x}" y="${y}" width="${w}" height="${h}" fill="${face}"/>${rays(x + w / 2, y + h / 2, w, { opacity: 0.35 })}${at(x, y, art)}</g>`;
    };
    return `${at(10, 56, `${card(280, 236, '', { face: colors, r: 24, ring: null })}<rect x="14" y="26" width="252" height="190" rx="14" fill="#FFF6EB"/>`)}${frame(34, 92, 130, 90, '#8FD0FF', panels[0])}${frame(172, 92, 94, 90, '#FFC1E4', panels[1])}${frame(34, 190, 94, 74, '#FFE08A', panels[2])}${frame(136, 190, 130, 74, '#B9A8FF', panels[3])}${letters(150, 48, title, { size: title.length > 15 ? 26 : 30 })}${glitter(
      [
        [24, 34, 9],
        [278, 40, 10],
      ],
    )}`;
  });

/** White names stand on it, over snow and lanterns alike. */
const nameRibbon = (face: string[], edge: string, light: string): Recipe => ({
  width: 960,
  draw: () => {
    const k = uid('nr');
    const end = (top: number) => `M0 ${top}H320L308 ${top + 17}L320 ${top + 34}H0Z`;
    return svg(
      320,
      37,
      `<defs>${fade(k, 0, 0, 0, 34, face)}</defs><path d="${end(3)}" fill="${edge}"/><path d="${end(0)}" fill="url(#${k})"/><path d="M0 .75H318" stroke="${light}" stroke-opacity=".7" stroke-width="1.5"/>`,
    );
  },
});

export const recipes = byKey('BaseImages', {
  img_dove_journey_path: { width: 746, draw: () => svg(375, ROADS.ice, icePath()) },
  img_journey_mission_bg: { width: 640, draw: () => svg(375, ICE_HEIGHT, iceGround()) },
  img_festival_journey_path: { width: 600, draw: () => svg(375, ROADS.festival, festivalRoad()) },
  // A breath of light behind a name's ribbon. Its upper and lower rims are soft: hard ones would cross the terraces.
  img_festival_name_band: {
    width: 595,
    colors: 0,
    draw: () => {
      const k = uid('nb');
      const stops = (shades: number[][], color: string) =>
        shades
          .map(([to, strength]) => `<stop offset="${to}" stop-color="${color}" stop-opacity="${strength}"/>`)
          .join('');
      const along = [
        [0, 0.3],
        [1, 0],
      ];
      // 12 of 60 at the top and at the bottom.
      const across = [
        [0, 0],
        [0.05, 0.16],
        [0.1, 0.5],
        [0.15, 0.84],
        [0.2, 1],
      ];
      const rims = [...across, ...across.toReversed().map(([to, strength]) => [1 - to, strength])];
      return svg(
        297.5,
        80,
        `<defs><linearGradient id="${k}">${stops(along, '#44B7D9')}</linearGradient><linearGradient id="${k}r" gradientUnits="userSpaceOnUse" x1="0" y1="10" x2="0" y2="70">${stops(rims, '#fff')}</linearGradient><mask id="${k}m" maskUnits="userSpaceOnUse" x="0" y="0" width="297.5" height="80"><rect width="297.5" height="80" fill="url(#${k}r)"/></mask></defs><path d="M297.5 10H40A30 30 0 0 0 40 70H297.5Z" fill="url(#${k})" mask="url(#${k}m)"/>`,
      );
    },
  },
  img_festival_name_ribbon: nameRibbon(['#8466F2', '#5A3FD6'], '#2E1A86', '#CFC2FF'),
  img_festival_name_ribbon_current: nameRibbon(['#EE43B2', '#CC1585'], '#7A0B58', '#FFC4EA'),
  ...parts('img_festival_journey_mission_bg', FESTIVAL_HEIGHT, (part) => festivalGround(part)),
  ...parts('img_culture_journey_mission_bg', CULTURE_HEIGHT, cultureGround),
  img_festival_journey_mission_bg: {
    width: 780,
    draw: () => svg(375, 812, festivalGround(0, [300, 1112]), '0 300 375 812'),
  },
  img_journey_pako_ice: onTheWay(WARDROBE.winter),
  img_journey_pako_festival: onTheWay(COSTUMES.newYear),
  img_journey_pako_culture: onTheWay(COSTUMES.country),
  img_festival_default_bg: { width: 780, draw: () => svg(390, 844, seasonBackground()) },
  img_dove_sao_thuy_bg: { width: 780, draw: () => svg(390, 844, seasonBackground(ICE_SEASON)) },
  img_journey_mission_banner: scene(335, 118, () =>
    card(
      335,
      118,
      `${halo(276, 56, 62, 52, '#FFF3B8', 0.75)}${terrace(276, 108, 84, 16, { steps: 3, drop: 10, ...ICE_LAND })}${pine(234, 96, 0.7)}${pine(320, 94, 0.85)}${thingAt('wrapped-gift', 276, 70, 92)}${spark(226, 34, 6, '#FFFFFF')}${spark(318, 30, 7, '#FFE07A')}${letters(18, 46, 'Hành trình', { size: 28, anchor: 'start' })}${text(20, 72, 'Xong từng chặng,', { size: 14, weight: 600 })}${text(20, 91, 'nhận từng quà', { size: 14, weight: 600 })}`,
      { face: ['#3A2CC8', '#2F5FE0', '#4FC8F5'] },
    ),
  ),

  img_dove_journey_tree: land(() => pine(0, 0, 1.7)),
  img_dove_journey_trees: land(() => pine(-28, 0, 1.2) + pine(2, -4, 1.6) + pine(32, 3, 1)),
  img_dove_journey_box: land(() => thingAt('wrapped-gift', 0, 62)),
  img_dove_journey_tree_box: land(() => pine(-24, 0, 1.5) + thingAt('wrapped-gift', 18, 44)),
  img_dove_journey_house: land(
    () => snowHouse(-30, 0, 26, 3, '#FF9C86', '#D9607A') + snowHouse(2, 1, 24, 2, '#FFE2B0', '#E9AE86'),
  ),
  img_dove_journey_house_pako: land(
    () => snowHouse(-46, 0, 26, 3, '#FF9C86', '#D9607A') + figureAt(20, 4, 74, COLD),
  ),
  img_dove_journey_one_pako: land(() => figureAt(0, 4, 92, COLD)),
  img_dove_journey_two_pako: land(
    () => figureAt(-30, 2, 70, COLD) + figureAt(30, 5, 70, { ...MOODS.happy, coat: 'rose', front: '' }),
  ),

  img_dove_mission_tooltip_bg: hanging(100, ['#8E7DF5', C.missionTooltipBg], '#3B2DAE'),
  img_dove_mission_completed_tooltip_bg: hanging(66, ['#4FE0D0', '#12A7A6'], '#0A7C82'),
  img_dove_mission_gray_tooltip_bg: hanging(100, ['#F4F7FF', '#D6DFFB'], '#8E9BE8'),
  img_dove_mission_coming_soon_tooltip_bg: hanging(
    120,
    ['#8489FF', '#3E63E8'],
    '#25358F',
    `${figureAt(58, 76, 72, { ...POSES.thinking, front: '' })}${text(58, 93, 'Sắp ra mắt', { size: 12, anchor: 'middle' })}`,
  ),
  img_festival_mission_popup: scene(250, 268, () =>
    plate(0, 0, 250, 268, { r: 24, face: ['#FFFDF4', '#FFEBC8'], edge: '#D98A3C', drop: 6, rim: 0.9 }),
  ),
  img_festival_coming_mission_popup: scene(250, 139, () =>
    card(
      250,
      139,
      glitter([
        [22, 26, 7],
        [228, 30, 8],
      ]),
      { face: ['#5B8CF5', '#3E63E8', '#3A4ED1'], r: 22, ring: [210, 30] },
    ),
  ),
  imgDoveMissionCultureTooltipBg: standing(180, 190, ['#7F6CF2', '#4632BE'], '#28187E'),
  imgDoveMissionCultureTitleBg: standing(124, 70, ['#7F6CF2', '#4632BE'], '#28187E'),
  imgDoveCultureComingSoonBg: scene(
    148,
    42,
    () =>
      `${at(2, 5, speech(144, 33, [72, -4], ['#5B6FE0', '#3043A0'], '#1B2A7A', 12))}${object('hourglass-not-done', 12, 7, 28)}`,
  ),

  img_star_complete_mission: scene(
    304,
    124,
    () =>
      `${halo(152, 64, 148, 58, '#FFF3B8', 0.75)}${at(38, 36, icon(-2, 0, 76, star('gold')), 1, -14)}${at(194, 20, icon(0, 0, 76, star('gold')), 1, 14)}${icon(98, 4, 108, star('gold'))}${glitter(
        [
          [20, 34, 9],
          [284, 34, 10],
          [92, 18, 7],
          [214, 14, 7],
          [40, 112, 6],
          [266, 112, 6],
        ],
      )}`,
  ),
  img_mission_reward_coin: reward(
    () => `${icon(6, 44, 48, coin())}${icon(58, 44, 48, coin())}${icon(24, 8, 64, coin())}`,
  ),
  img_mission_reward_box: reward(() => object('wrapped-gift', 14, 12, 84)),
  img_mission_reward_badge: reward(() => icon(14, 12, 84, badge())),
  img_mission_reward_costume: reward(() =>
    figureAt(56, 101, 92, { wear: COSTUMES.country, eyes: 'smile', smile: 1, open: 0.5 }),
  ),

  img_check_passport_talk_1: talk(['Chào cậu, tớ là Pako!', 'Mình đi dạo vũ trụ nhé?'], {
    ...POSES.waving,
    front: '',
    wear: COSTUMES.explorer,
  }),
  img_check_passport_talk_2: talk(['Muốn đi đâu cũng cần', 'hộ chiếu vũ trụ đó nha.'], {
    ...POSES.thinking,
    front: '',
    wear: COSTUMES.explorer,
  }),
  img_check_passport_talk_3: talk(['Mở hộ chiếu của cậu ra,', 'xem có gì hay nào!'], {
    ...MOODS.success,
    hop: 8,
    front: '',
    wear: COSTUMES.explorer,
  }),
  img_check_mood_talk_1: talk(['Hôm nay cậu thấy thế nào?', 'Vui, buồn hay hơi mệt?'], {
    ...POSES.thinking,
    front: '',
  }),
  img_check_mood_talk_2: talk(['Kể tớ nghe một chút nhé,', 'tớ luôn ở đây nè!'], { ...MOODS.happy, lean: 0 }),
  img_popup_dove_comics: comic(
    'Truyện của Pako',
    ['#FFB3D9', '#E31D93', '#9248E5'],
    [
      figureAt(64, 92, 96, { ...POSES.waving, front: '' }),
      figureAt(46, 92, 84, { ...MOODS.happy, coat: 'rose', front: '' }),
      figureAt(46, 76, 72, MOODS.eating),
      figureAt(44, 78, 70, { ...MOODS.happy, front: '' }) +
        figureAt(94, 78, 62, { coat: 'rose', smile: 1, front: '' }),
    ],
  ),
  img_popup_dove_journey_comics: comic(
    'Nhật ký hành trình',
    ['#7FE3F5', '#2C80FF', '#4B38B8'],
    [
      figureAt(58, 92, 92, { ...POSES.waving, wear: COSTUMES.explorer, front: '' }) +
        object('rocket', 92, 10, 34),
      figureAt(46, 94, 74, { ...POSES.thinking, front: '', wear: COSTUMES.country }),
      object('world-map', 16, 10, 60),
      figureAt(64, 86, 80, { ...MOODS.success, hop: 0, front: '' }),
    ],
  ),
});
