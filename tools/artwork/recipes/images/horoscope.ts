/** Cards, love and luck: the horoscope and the mini games. */
import { COSTUMES, MOODS, spark } from '../../acts';
import { card, figureAt, glitter, halo, object, planet, rays, rings, scene, speech } from '../../cards';
import { at, fade, glow, r1, uid } from '../../draw';
import { coin } from '../../icons';
import type { Act } from '../../pako';
import { CROWN, laid } from '../../props';
import { byKey } from '../../recipe';
import { heart, PIGMENT, solid, star, type Pigment } from '../../shapes';
import { icon } from '../../ui';

/** The back of a fortune card, 110 by 154: a small night sky in a frame, its sign on a planet's ring. */
function cardBack(pigment: Pigment, sign: string) {
  const k = uid('cb');
  const [light, color, dark] = PIGMENT[pigment];
  const moons = Array.from({ length: 12 }, (_, i) => {
    const angle = (i * Math.PI) / 6;
    return `<circle cx="${r1(55 + 35 * Math.sin(angle))}" cy="${r1(76 - 35 * Math.cos(angle))}" r="${i % 3 ? 1.4 : 2.4}" fill="#FFE9A8"/>`;
  }).join('');
  return `<defs>${fade(k, 10, 0, 96, 150, [light, color, dark])}<clipPath id="${k}c"><rect x="4" y="4" width="102" height="143" rx="11"/></clipPath></defs><rect y="3" width="110" height="151" rx="14" fill="${dark}"/><rect width="110" height="150" rx="14" fill="#FFF6EB"/><rect x="4" y="4" width="102" height="142" rx="11" fill="url(#${k})"/>
    <g clip-path="url(#${k}c)">${rays(55, 76, 110, { count: 14, opacity: 0.13 })}</g><rect x="10" y="10" width="90" height="130" rx="7" fill="none" stroke="#FFE9A8" stroke-width="1.600"/>${halo(55, 76, 40, 40, '#FFFFFF', 0.55)}<circle cx="55" cy="76" r="35" fill="none" stroke="#FFE9A8" stroke-width=".9"/>${moons}
    ${sign}${[
      [21, 23],
      [89, 23],
      [21, 127],
      [89, 127],
    ]
      .map(([x, y]) => spark(x, y, 6, '#FFE9A8'))
      .join('')}`;
}
const smiley = () =>
  solid('M48 10A38 38 0 1 1 47.9 10Z', 'gold', {
    round: 1,
    shine: 'M20 36A30 30 0 0 1 36 20',
    inside:
      '<g fill="none" stroke="#8A3A10" stroke-width="6" stroke-linecap="round"><path d="M31 44V49M65 44V49M30 60Q48 76 66 60"/></g>',
  });

/** The sign of a mini game: a round planet with its scene. */
function game(colors: string[], edge: string, inside: string) {
  const k = uid('ga');
  return `<defs>${glow(k, 52, 40, 130, colors)}<clipPath id="${k}c"><path d="M0 0H160V80A72 72 0 0 1 8 80Z"/></clipPath></defs><circle cx="80" cy="84" r="73" fill="${edge}"/><circle cx="80" cy="79" r="73" fill="#FFFFFF"/><circle cx="80" cy="79" r="68" fill="url(#${k})"/>${rays(80, 84, 66, { opacity: 0.16 })}${inside}`;
}
const fan = () =>
  (
    [
      [-16, 'violet', 34],
      [0, 'pink', 54],
      [16, 'blue', 74],
    ] as const
  )
    .map(([turn, pigment, x]) =>
      at(
        x + 26,
        112,
        at(-26, -72, at(0, 0, cardBack(pigment, icon(35, 56, 40, star('gold'))), 0.5)),
        1,
        turn,
      ),
    )
    .join('');
const ORACLE: Act = { ...MOODS.happy, wear: CROWN, left: [-60, -96], right: [62, -96] };

export const recipes = byKey('BaseImages', {
  img_flip_card_message: scene(232, 78, () =>
    at(12, 1, speech(216, 70, [-9, 38], ['#FFFFFF', '#FFEAF7'], '#F59CD9')),
  ),
  img_flip_card_message_left: scene(232, 78, () =>
    at(4, 1, speech(216, 70, [225, 38], ['#FFFFFF', '#FFEAF7'], '#F59CD9')),
  ),
  img_card_back: scene(110, 154, () =>
    cardBack('violet', planet(55, 76, 17, ['#FFE9A8', '#FFC93F', '#E8860F'], '#FFFFFF')),
  ),
  imgCardBgLove: scene(110, 154, () => cardBack('pink', icon(32, 53, 46, heart('red')))),
  imgCardBgCareer: scene(110, 154, () => cardBack('teal', icon(31, 51, 48, star('gold')))),
  imgCardBgEmotion: scene(110, 154, () => cardBack('blue', icon(33, 54, 44, smiley()))),
  bgrResultLove: scene(300, 217.2, () => {
    const small = (x: number, y: number, size: number, pigment: Pigment, turn: number) =>
      at(x, y, icon(-size / 2, -size / 2, size, heart(pigment)), 1, turn);
    return card(
      300,
      217.2,
      `${halo(150, 92, 150, 110, '#FFFFFF', 0.95)}${small(34, 44, 34, 'pink', -16)}${small(266, 40, 26, 'red', 14)}${small(22, 150, 20, 'red', 12)}${small(276, 158, 36, 'pink', 18)}${small(60, 194, 16, 'pink', -10)}${small(236, 198, 18, 'red', 8)}${glitter(
        [
          [62, 24, 6],
          [240, 70, 5],
          [44, 100, 5],
          [262, 112, 7],
        ],
      )}`,
      { face: ['#FFF3FA', '#FFD9F1', '#FFC0E4'], edge: '#F07CC0', ring: [150, 100], rim: 0.9 },
    );
  }),
  imgLogoViThanQuyetDinh: scene(160, 160, () =>
    game(
      ['#C9B0FF', '#7A5CF0', '#3A22A0'],
      '#24106E',
      `${figureAt(80, 138, 124, { ...ORACLE, held: laid(`<circle cx="48" cy="48" r="40" fill="#47DCD1" opacity=".35"/>`, 0, -92, 120), front: '' })}${object('crystal-ball', 59, 92, 42)}${glitter(
        [
          [28, 58, 8],
          [134, 52, 9],
          [132, 104, 6],
        ],
      )}`,
    ),
  ),
  imgLogoDapHop: scene(160, 160, () =>
    game(
      ['#FFE9A8', '#FFAA3C', '#E0561A'],
      '#8A3A10',
      `${object('wrapped-gift', 32, 44, 96)}${object('hammer', 92, 14, 60, 18)}${glitter([
        [34, 42, 10],
        [28, 96, 6],
        [92, 34, 7],
        [134, 98, 8],
      ])}`,
    ),
  ),
  imgLogoBoiTinhDuyem: scene(160, 160, () =>
    game(
      ['#FFE3F4', '#FF8AC8', '#D0207E'],
      '#7E0F5C',
      `${icon(44, 18, 72, heart('red'))}${figureAt(54, 138, 84, { ...MOODS.happy, front: '', lean: 4 })}${figureAt(108, 138, 84, { ...MOODS.happy, coat: 'rose', front: '', lean: -5 })}${glitter(
        [
          [26, 70, 7],
          [136, 64, 8],
        ],
      )}`,
    ),
  ),
  imgLogoGieoQue: scene(160, 160, () =>
    game(
      ['#D6FFE9', '#35C7A0', '#0B6E74'],
      '#0A4A58',
      `${rings(80, 96, { count: 2, size: 44, grow: 16, width: 4, opacity: 0.5 })}${object('turtle', 30, 58, 78)}${icon(92, 28, 36, coin())}${icon(114, 62, 28, coin())}${icon(66, 22, 24, coin())}${glitter(
        [
          [44, 46, 8],
          [126, 108, 7],
        ],
      )}`,
    ),
  ),
  imgLogoLatTheBai: scene(160, 160, () =>
    game(
      ['#BFE8FF', '#4F9CF5', '#2437A0'],
      '#15206E',
      `${at(0, 4, fan())}${glitter([
        [26, 62, 8],
        [136, 54, 9],
        [80, 24, 6],
      ])}`,
    ),
  ),
  imgLogoTamChuyen: scene(160, 160, () =>
    game(
      ['#FFF0C2', '#FF9C86', '#D9379F'],
      '#7E1566',
      `${figureAt(48, 140, 80, { ...MOODS.happy, front: '', turn: 0.3 })}${figureAt(112, 140, 80, { coat: 'rose', open: 0.6, smile: 1, turn: -0.3, front: '' })}
      ${at(24, 24, at(0, 0, speech(58, 34, [34, 42], ['#FFFFFF', '#E1F8FF'], '#A9C6FF', 15)) + [17, 29, 41].map((x) => `<circle cx="${x}" cy="17" r="4" fill="#4A84DC"/>`).join(''))}${at(88, 34, speech(46, 30, [20, 37], ['#FF9BDD', '#EE43B2'], '#B61A78', 13) + icon(13, 5, 20, heart('gold')))}`,
    ),
  ),
  img_dove_title_check_mood_daily: scene(300, 92, () => {
    const faces: Act[] = [
      { eyes: 'smile', smile: 1, open: 0.6 },
      { brow: -1, smile: -0.9 },
      { brow: 1, smile: -0.8, moon: 'hot' },
      { wear: COSTUMES.explorer, smile: 1 },
      { lid: 0.6, smile: 0 },
    ];
    return `${card(300, 92, '', { face: ['#8E7DF5', '#725FE8', '#4B38B8'], r: 24, ring: [250, 20] })}${faces.map((act, i) => figureAt(36 + i * 57, 82, 74, { ...act, bust: true })).join('')}`;
  }),
});
