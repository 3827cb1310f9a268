/** The school contest of 2024: headings, steps of honour, fortune cards, lifelines, the state of each week. */
import { MOODS, POSES, spark } from '../../acts';
import {
  card,
  figureAt,
  glitter,
  halo,
  letters,
  object,
  paper,
  rays,
  ribbon,
  scene,
  sky,
  step,
} from '../../cards';
import { at, fade, glow, svg, uid } from '../../draw';
import { sign, thing } from '../../icons';
import { C } from '../../palette';
import type { Act } from '../../pako';
import { topped } from '../../props';
import { byKey, onGrid, type Recipe } from '../../recipe';
import { disc, lotus, star, type Pigment } from '../../shapes';
import { crag } from '../../summit';
import { icon, text } from '../../ui';
import { WARDROBE } from '../../wardrobe';
import { cloud, terrace, tree } from '../../world';

/**
 * The last argument lands in the tag unchanged and has to be whole attributes.
 */
const line = (d: string, color: string, width: number, more = '') =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`;

/** A student of Pako's class. */
export const CAP = topped(() => thing('graduation-cap', { shadow: false }), 230, -322);

/** The left half of a laurel wreath that lies at the foot of a shield. */
function laurel() {
  // Drawn twice for the foot of the badge, the second time mirrored at 335 - x. The stems then end
  // at 132 and 203, and the stars are laid over the gap. Each call takes a new id for its
  // gradients.
  const k = uid('la');
  // Eight pairs, from the middle of the wreath out to its tip.
  const leaves = Array.from({ length: 8 }, (_, i) => {
    // The pairs follow the bend of the stem: the first sits at 124,55, the last at 29.5 and about
    // 24.6. Steps to the side are even, while the climb grows with the square of i. Further out,
    // leaves shrink by 0.045 a step and turn by 5 degrees, so the last pair has about 0.69 of its
    // full size.
    const [x, y] = [124 - i * 13.5, 55 - i * i * 0.62];
    return [-1, 1]
      .map((side) =>
        at(
          x,
          y,
          `<path d="M0 0C-4 -8 -14 -10 -21 -6C-17 2 -8 5 0 0Z" fill="url(#${k}${side > 0 ? 'd' : ''})"/>`,
          1 - i * 0.045,
          side > 0 ? -22 + i * 5 : 48 + i * 5,
        ),
      )
      .join('');
  }).join('');
  // The gradients are measured in a leaf's own space, from -20 to 0, so each leaf is shaded alike
  // wherever it lies. One side takes the darker set. The stem is painted first, and the leaves
  // cover it.
  return `<defs>${fade(k, -20, -10, 0, 4, ['#FFF0B0', '#FFC93F'])}${fade(`${k}d`, -20, -10, 0, 4, ['#FFC93F', '#E8860F'])}</defs>${line('M132 57Q70 52 22 18', '#E8860F', 2.5)}${leaves}`;
}

/** A heading across the screen, 80 high. */
const heading = (words: string, pigment: Pigment, things: [string, string]) =>
  scene(375, 80, () => {
    // Twelve units a letter and 30 for the ends, but no less than 170: a heading of 8 characters
    // would need 126 and gets 170, one of 16 gets 222.
    const w = Math.max(170, words.length * 12 + 30);
    // Both things are 42 wide and keep about 20 from the ribbon, so they move outwards as it
    // grows. At 18 characters the ribbon is 246 wide and the right one ends exactly at 375; longer
    // headings need a smaller step per letter.
    return `${ribbon(188, 38, w, words, pigment, 21)}${object(things[0], 188 - w / 2 - 62, 14, 42, -8)}${object(things[1], 188 + w / 2 + 22, 14, 42, 8)}`;
  });

/** Three steps of honour on a terrace; the app puts names, points and faces above them. */
export const honours = (tops: [number, number, number], light = '#FFE9A8') => {
  // Upper edges of the steps in order of rank, so a smaller number means a higher step. On the
  // picture the second stands left, the first in the middle and the third right.
  const [first, second, third] = tops;
  // Everything below hangs on the first step's top: 112 puts the foot at 230, and terrace, trees
  // and shadow follow it.
  const foot = first + 118;
  // Heights are worked out from the tops so that the steps share one ground: with 112, 134 and 144
  // they are 122, 94 and 84. The outer two end at 228, the first at 234; it is painted last and so
  // stands a little before them.
  return `${halo(188, first + 10, 186, 110, light, 0.75)}${rays(188, first + 10, 120, { opacity: 0.5 })}<ellipse cx="188" cy="${foot + 34}" rx="186" ry="34" fill="#10186B" opacity=".22"/>${terrace(188, foot + 12, 180, 32, { steps: 2, drop: 12, shrink: 0.09, wet: [0] })}${tree(26, foot + 4, 1)}${tree(350, foot + 4, 1.05, '#FF9BDD', '#D9509E')}
    ${step(76, second, 50, foot - second - 2, 'blue', 2)}${step(299, third, 50, foot - third - 2, 'orange', 3)}${step(188, first, 58, foot - first + 4, 'gold', 1)}`;
};

/** A ground for a whole screen that runs out softly at its foot; `front` lies before it. */
export const fading = (h: number, body: () => string, front = () => ''): Recipe => ({
  width: 750,
  // The picture is 375 units across and comes out 750 wide, two pixels to a unit.
  draw: () => {
    const k = uid('fa');
    // In the mask white shows and clear hides. It is solid down to 0.8 of the height and gone at
    // the foot, so a ground of 900 begins to fade at 720. The front is added after the masked
    // group and stays solid; whatever must not fade belongs there.
    return svg(
      375,
      h,
      `<defs><linearGradient id="${k}" x2="0" y2="1"><stop offset=".8" stop-color="#fff"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></linearGradient><mask id="${k}m"><rect width="375" height="${h}" fill="url(#${k})"/></mask></defs><g mask="url(#${k}m)">${body()}</g>${front()}`,
    );
  },
});

/** The school on its terrace. */
export const campus = (x: number, y: number, size: number) =>
  at(
    x,
    y,
    `${terrace(0, 0, 130, 26, { steps: 3, drop: 11, shrink: 0.16, wet: [1] })}${object('school', -50, -124, 104)}${tree(-72, -22, 1.2)}${tree(74, -20, 1.3, '#FF9BDD', '#D9509E')}${tree(-98, -4, 0.9, '#FFD25C', '#F09A2A')}${tree(100, 0, 0.9)}`,
    size,
  );

/** What a week without gifts shows. */
/** Why a week has no gifts: the mountain in the evening, and Pako below it with something that says what to wait for. */
const waiting = (words: [string, string], act: Act, more = '') =>
  scene(335, 340, () => {
    const k = uid('wt');
    // More than 26 characters drop the title from 22 to 17.5 to keep it on the card. Of the titles
    // used here, just the one about the race still being on is that long.
    const title = { anchor: 'middle', face: 'Grandstander', size: words[0].length > 26 ? 17.5 : 22 };
    // Puts a dark outline around the letters. The paint order lays the stroke under the fill;
    // otherwise it would eat into the letters from both sides and leave them thin.
    const ink = (w: number) =>
      `stroke="#2A1690" stroke-width="${w}" paint-order="stroke" stroke-linejoin="round"`;
    // Painted from far to near: sky, light, mountain, cloud, two hills, Pako, the extra object,
    // the words. No clip holds this card together, so both hills repeat its lower corners of 24 in
    // their own paths. A new corner radius has to be changed in all three places.
    return `<defs>${fade(k, 0, 0, 0, 340, ['#3A3FB8', '#7A6CF0', '#F0A8D8', '#FFE3C8'])}</defs><rect width="335" height="340" rx="24" fill="url(#${k})"/>${halo(240, 150, 90, 84, '#FFF3C8', 0.8)}${at(240, 132, crag(0, 0, 1.18))}${cloud(46, 214, 0.9, 0.8, '#FFE3EE')}<path d="M0 288Q84 258 176 278T335 272V316A24 24 0 0 1 311 340H24A24 24 0 0 1 0 316Z" fill="#6FCFB8"/><path d="M0 308Q104 284 204 300T335 294V316A24 24 0 0 1 311 340H24A24 24 0 0 1 0 316Z" fill="#2FA88A"/>${figureAt(112, 314, 166, act)}${more}${text(168, 44, words[0], { ...title, more: ink(5) })}${text(168, 70, words[1], { size: 14, weight: 500, anchor: 'middle', more: ink(3) })}`;
  });

/** A vending machine on the 96 grid. */
function machine() {
  const k = uid('vm');
  // Six names for two rows of three; the order here is the order on the shelves.
  const goods = ['cup-with-straw', 'beverage-box', 'chocolate-bar', 'candy', 'cookie', 'bubble-tea'];
  // Column from the remainder, row from the whole part: the fifth, i = 4, goes to x 34 and y 49.
  // Rows stand 36 apart, which leaves the shelf between them free for the drinks.
  const shelf = goods
    .map((name, i) => object(name, 21 + (i % 3) * 13, 13 + Math.floor(i / 3) * 36, 13))
    .join('');
  // Bottles for the middle shelf, 14 apart, each a cap and a body in its own two colours. The body
  // is 5 wide and starts 2.5 left of the cap's centre, so both stay in line.
  const drinks = [
    ['#FFC93F', '#FF8F3A'],
    ['#2FC9C0', '#17A9A4'],
    ['#8E7DF5', '#5B45D8'],
  ]
    .map(
      ([cap, can], i) =>
        `<circle cx="${26 + i * 14}" cy="36" r="3.600" fill="${cap}"/><rect x="${23.5 + i * 14}" y="33" width="5" height="12" rx="2" fill="${can}"/>`,
    )
    .join('');
  // The dark body lies 4 lower as the edge. Glass, goods and shelf boards follow in this order, so
  // the boards cover the feet of what stands on them; the drinks end at 45, just above the lower
  // board at 47. The glass has its own gradient, named by the same id with a g.
  return `<defs>${fade(k, 16, 4, 80, 90, ['#FF9BDD', '#EE43B2', '#B61A78'])}${fade(`${k}g`, 22, 12, 60, 66, ['#E8FBFF', '#A9DDFB'])}</defs><rect x="15" y="8" width="66" height="82" rx="9" fill="#8E1166"/><rect x="15" y="4" width="66" height="82" rx="9" fill="url(#${k})"/><rect x="21" y="11" width="39" height="54" rx="5" fill="url(#${k}g)"/>${shelf}<path d="M21 28.500H60M21 47H60" stroke="#fff" stroke-width="2.500"/>${drinks}<rect x="65" y="16" width="11" height="14" rx="3" fill="#FFF6EB"/><circle cx="70.500" cy="38" r="3.500" fill="#FFE07A"/><rect x="66" y="46" width="9" height="3" rx="1.500" fill="#7A0F5E"/><rect x="25" y="70" width="31" height="10" rx="4" fill="#7A0F5E"/><path d="M20 16A6 6 0 0 1 26 9" fill="none" stroke="#fff" stroke-width="3" stroke-linecap="round"/>`;
}

/** Light around a card, gone before the picture ends. */
const shine = (w: number, h: number, m: number) =>
  Array.from({ length: 12 }, (_, i) => {
    // Insets at the middle of twelve equal steps: with a margin of 8.2 they run from about 0.34 to
    // 7.86 and never reach the card itself.
    const to = (m * (i + 0.5)) / 12;
    // Each sheet is faint, but they pile up towards the card, where all twelve together cover
    // about 68 percent. The corner shrinks with the inset and nears 13, the card's own, so the
    // light follows its outline.
    return `<rect x="${to}" y="${to}" width="${w - 2 * to}" height="${h - 2 * to}" rx="${13 + m - to}" fill="#FFE98A" fill-opacity=".09"/>`;
  }).join('');
const fortune = (w: number, h: number, pigment: string[], edge: string, inside: string, glowing = false) =>
  scene(w, h, () => {
    const k = uid('fo');
    // A glowing card gives up 8 percent of its width on each side to the light: 102.5 leaves a
    // margin of 8.2 and a card 86.1 wide. Without light the margin is zero, and the card fills the
    // picture.
    const m = glowing ? w * 0.08 : 0;
    // The light goes down first, then the edge 3 lower, the cream border of 4 and the coloured
    // field. The rays are clipped to that field. What is passed as inside is neither clipped nor
    // shifted by the margin, so its position counts from the picture's corner: 22 with a size of
    // 58 centres the lotus at 51 of 102.5.
    return `${glowing ? shine(w, h, m) : ''}<defs>${glow(k, w * 0.3, h * 0.24, h, pigment)}<clipPath id="${k}c"><rect x="${m + 4}" y="${m + 4}" width="${w - 2 * m - 8}" height="${h - 2 * m - 11}" rx="10"/></clipPath></defs><rect x="${m}" y="${m + 3}" width="${w - 2 * m}" height="${h - 2 * m - 3}" rx="13" fill="${edge}"/><rect x="${m}" y="${m}" width="${w - 2 * m}" height="${h - 2 * m - 3}" rx="13" fill="#FFF6EB"/><rect x="${m + 4}" y="${m + 4}" width="${w - 2 * m - 8}" height="${h - 2 * m - 11}" rx="10" fill="url(#${k})"/><g clip-path="url(#${k}c)">${rays(w / 2, h / 2, h * 0.62, { opacity: 0.3 })}</g>${inside}`;
  });

/** What a help does, large enough to be read at 40 points. */
const mark = (words: string, color: string) => {
  // Fourteen a letter and 20 for the ends: 50% makes 62, x2 makes 48.
  const w = 20 + words.length * 14;
  // Centred at 90 less half the width, so the coloured pill ends at 90 for any length and grows to
  // the left. The white border adds 3, up to 93 of the 96.
  return at(
    90 - w / 2,
    78,
    `<rect x="${-w / 2 - 3}" y="-18" width="${w + 6}" height="36" rx="18" fill="#FFFFFF"/><rect x="${-w / 2}" y="-15" width="${w}" height="30" rx="15" fill="${color}"/>${text(0, 8, words, { size: 23, anchor: 'middle', weight: 700 })}`,
  );
};

/** A lifeline, 120 by 120. */
const help = (pigment: Pigment, inside: string) =>
  onGrid(120, () => `${halo(48, 50, 47, 45, '#FFFFFF', 0.6)}${at(7, 6, disc(pigment, ''), 0.86)}${inside}`);

/**
 * Rows are 54 high and their callers place them 60 apart, which leaves a gap of 6. The second
 * argument is the name of an object, not finished drawing.
 */
const wayToPoints = (y: number, art: string, title: string, words: string) =>
  `${paper(14, y, 307, 54, { r: 15 })}${object(art, 22, y + 6, 42)}${text(74, y + 24, title, { size: 14, fill: '#3043A0' })}${text(74, y + 42, words, { size: 11.5, weight: 500, fill: '#5A4A78' })}`;

/**
 * Carries rays but no words. From their centre at 80,40 the upper corners are about 89.4 away, so
 * a radius of 90 just reaches them. The two buttons differ in their colours alone.
 */
const badgeButton = (face: string[], edge: string) =>
  scene(160, 86, () =>
    card(160, 86, `${rays(80, 40, 90, { opacity: 0.35 })}`, {
      face,
      edge,
      r: 22,
      ring: null,
      drop: 6,
      rim: 0.65,
    }),
  );

/**
 * Words are part of the pictures. Headings, help marks and the title in waiting adapt to their
 * length; elsewhere size and place are fixed numbers, so a longer text has to be checked against
 * its neighbours.
 */
export const recipes: Record<string, Recipe> = byKey('BaseImages', {
  img_bts2024_giai_ca_nhan_head: heading('Giải cá nhân', 'pink', ['1st-place-medal', 'wrapped-gift']),
  img_bts2024_giai_cong_dong_head: heading('Giải cộng đồng', 'violet', ['school', 'trophy']),
  img_bts2024_mission_head: heading('Nhiệm vụ', 'teal', ['backpack', 'pencil']),
  img_bts2024_bxh_head: heading('Bảng xếp hạng', 'blue', ['trophy', 'bar-chart']),
  img_bts2024_bxh_head_1: heading('Xếp hạng trường', 'orange', ['school', 'trophy']),
  img_bts2024_bxh_member_head: heading('Xếp hạng bạn học', 'pink', ['graduation-cap', 'trophy']),
  img_bts2024_my_school_member_rank_head: heading('Ai đang dẫn đầu?', 'violet', ['graduation-cap', 'crown']),
  img_bts2024_giveaway_head: heading('Quà bất ngờ', 'orange', ['wrapped-gift', 'balloon']),
  img_bts2024_double_point_head: heading('Nhân đôi điểm', 'teal', ['high-voltage', 'glowing-star']),

  img_bts2024_co_che_tich_diem: scene(335, 354, () =>
    card(
      335,
      354,
      `${figureAt(280, 92, 92, { ...MOODS.happy, wear: CAP, front: '' })}${letters(18, 46, 'Tích điểm', { size: 29, anchor: 'start' })}${text(19, 72, 'Điểm của bạn là điểm của trường', { size: 12.5, weight: 500 })}${wayToPoints(100, 'backpack', 'Làm nhiệm vụ', 'Mỗi nhiệm vụ xong là có điểm')}${wayToPoints(160, 'red-question-mark', 'Đố vui trắc nghiệm', 'Trả lời càng nhanh, điểm càng cao')}${wayToPoints(220, 'joker', 'Lật bài may mắn', 'Chọn một lá, nhận điểm bất ngờ')}${wayToPoints(280, 'high-voltage', 'Nhân đôi điểm', 'Thứ 6 may mắn được x2 điểm')}`,
      { face: ['#8E7DF5', '#4A5CE0', '#20A8F0'], r: 24, ring: [280, 50] },
    ),
  ),
  img_bts2024_top_school_bg: scene(375, 420, () => honours([112, 134, 144])),
  img_bts2024_top_school_weekly_bg: scene(375, 420, () => honours([112, 134, 144], '#FFB8E6')),

  img_bts2024_member_banner: scene(335, 112, () =>
    card(
      335,
      112,
      `${figureAt(228, 104, 92, { ...MOODS.happy, wear: CAP, front: '' })}${figureAt(290, 104, 84, { coat: 'rose', smile: 1, open: 0.6, front: '' })}${letters(18, 46, 'Đồng bọn', { size: 27, anchor: 'start' })}${text(19, 74, 'Cùng đưa trường lên top', { size: 12, weight: 500 })}`,
      { face: ['#0E8F9C', '#2C80FF', '#7136EF'] },
    ),
  ),
  img_bts2024_mission_next_banner: scene(335, 92, () =>
    card(
      335,
      92,
      `${object('backpack', 18, 12, 62, -8)}${text(92, 38, 'Nhiệm vụ tiếp theo', { size: 13, weight: 500 })}${text(92, 62, 'Tích điểm ngay thôi!', { size: 17 })}<circle cx="301" cy="44" r="16" fill="#FFFFFF"/>${line('M297 36L305 44L297 52', '#E31D93', 4)}`,
      { face: ['#FF9BDD', '#E31D93', '#C2187F'], edge: '#8E1166', r: 18 },
    ),
  ),
  img_bts2024_weekly_prize: scene(335, 130, () =>
    card(
      335,
      130,
      `${rays(250, 66, 120, { opacity: 0.4 })}${object('trophy', 206, 12, 92)}${object('wrapped-gift', 272, 64, 48)}${letters(18, 54, 'Giải tuần', { size: 30, anchor: 'start' })}${text(19, 84, 'Top trường, top bạn học', { size: 13, weight: 500 })}`,
      { face: ['#FFC93F', '#FF8F3A', '#E31D93'], edge: '#8E1166', ring: null },
    ),
  ),
  img_bts2024_my_mission_head: scene(335, 180, () =>
    card(
      335,
      180,
      `${campus(240, 150, 0.78)}${figureAt(80, 166, 108, { ...POSES.waving, wear: CAP, front: '' })}${letters(204, 42, 'Bản đồ nhiệm vụ', { size: 25 })}${cloud(40, 60, 0.6, 0.8)}`,
      { face: ['#7FC4FF', '#4F87FF', '#3A4ED1'], ring: [240, 40] },
    ),
  ),
  img_bts2024_mission_level_head: scene(375, 74, () => halo(188, 36, 187, 36, '#C9B8FF', 0.3)),
  img_bts2024_mission_progress_bg: scene(
    335,
    64,
    () =>
      `<rect y="4" width="335" height="60" rx="20" fill="#15206E"/><rect width="335" height="60" rx="20" fill="#2B3A98"/><rect x="1" y="1" width="333" height="58" rx="19" fill="none" stroke="#fff" stroke-opacity=".25" stroke-width="1.500"/><rect x="16" y="25" width="303" height="12" rx="6" fill="#15206E"/>`,
  ),

  img_bts2024_quiz_board: scene(
    335,
    240,
    () =>
      `<rect y="6" width="335" height="226" rx="24" fill="#8A4310"/><rect width="335" height="226" rx="24" fill="#E8913A"/><rect x="3" y="3" width="329" height="220" rx="22" fill="none" stroke="#FFD79A" stroke-width="3"/><rect x="13" y="13" width="309" height="200" rx="15" fill="#1F6F6E"/><rect x="13" y="13" width="309" height="100" rx="15" fill="#2A8F88" opacity=".6"/><rect x="132" y="222" width="70" height="13" rx="5" fill="#B8621A"/><rect x="142" y="218" width="24" height="7" rx="3" fill="#FFFFFF"/><rect x="172" y="218" width="18" height="7" rx="3" fill="#F59CD9"/>`,
  ),
  img_bts2024_quiz_book: scene(
    160,
    130,
    () =>
      `${halo(80, 66, 78, 62, '#FFFFFF', 0.6)}${object('open-book', 26, 14, 108)}${glitter([
        [24, 34, 8],
        [138, 28, 9],
        [80, 12, 6],
      ])}`,
  ),
  img_bts2024_done_quiz_bg: scene(
    375,
    300,
    () =>
      `${halo(188, 150, 184, 146, '#FFF3B8', 0.85)}${rays(188, 150, 148, { count: 16, opacity: 0.7 })}${icon(20, 30, 54, star('gold'))}${icon(304, 24, 58, star('gold'))}${icon(28, 214, 40, star('pink'))}${icon(312, 212, 42, star('teal'))}${glitter(
        [
          [100, 24, 8],
          [272, 30, 8],
          [110, 276, 7],
          [264, 278, 7],
        ],
      )}`,
  ),

  img_bts2024_blue_star: help(
    'blue',
    `${icon(17, 12, 62, star('teal'))}${at(70, 72, `<circle r="16" fill="#FFFFFF"/><circle r="13" fill="#2C80FF"/>${sign('arrows-clockwise-bold', 0, 0, 18)}`)}`,
  ),
  img_bts2024_pako_star: help(
    'pink',
    `${at(48, 94, figureAt(0, 0, 96, { bust: true, eyes: 'smile', smile: 1 }))}<ellipse cx="48" cy="16" rx="21" ry="6" fill="none" stroke="#FFD95C" stroke-width="5"/>${mark('50%', '#E31D93')}`,
  ),
  img_bts2024_lucky_star: help('violet', `${icon(15, 9, 66, star('gold'))}${mark('x2', '#7136EF')}`),
  img_bts2024_lucky_star_used: help(
    'violet',
    `<g opacity=".8">${icon(15, 9, 66, star('moonlight'))}</g>${at(70, 74, `<circle r="16" fill="#FFFFFF"/><circle r="13" fill="#2FC9C0"/>${sign('check-bold', 0, 0, 18)}`)}`,
  ),

  img_bts2024_home_bg: fading(
    900,
    () =>
      `${sky(375, 900, ['#2436A6', '#386DDF', '#35B4F6', '#7FC4FF', '#5B8CF5', '#3A4ED1', '#3A4ED1'], { ring: [300, 120] })}${cloud(60, 190, 0.8, 0.8)}${cloud(320, 150, 0.7, 0.7)}${letters(188, 150, 'Đường lên đỉnh', { size: 34 })}${letters(188, 196, 'Velkor', { size: 46, face: ['#FFFBE0', '#FFE07A', '#FFB52E'], edge: '#8A3A10' })}`,
    () => `${campus(188, 380, 1.1)}${cloud(30, 420, 1.3, 0.7)}${cloud(350, 424, 1.3, 0.7)}`,
  ),

  // He looks over the board's upper edge, which lies 160 below the picture's own, and holds it with both hands.
  img_bts2024_lucky_card_mascot: scene(300, 180, () => {
    // Cuts Pako off at 161, one unit past the board's edge at 160, so that no gap can open between
    // the two.
    const k = uid('lm');
    // A darker ellipse 2 lower gives the hand its underside. Together they reach from 153 to 175
    // and lap over the edge.
    const hand = (x: number) =>
      `<ellipse cx="${x}" cy="165" rx="12" ry="10" fill="#B8552A"/><ellipse cx="${x}" cy="163" rx="12" ry="10" fill="#D9703A"/>`;
    // The hands stay outside the clipped group, or their lower halves would go at 161. They sit at
    // 104 and 196, 46 to either side of the middle, where the raised arms come down. Lean is held
    // at 0 for the same reason: a tilted body would part from its hands.
    return `${halo(150, 100, 148, 92, '#FFE9A8', 0.6)}<clipPath id="${k}"><rect width="300" height="161"/></clipPath><g clip-path="url(#${k})">${figureAt(150, 187, 138, { ...MOODS.happy, front: '', lean: 0, gaze: [0, 0.8], wear: WARDROBE.magician, left: [-128, -96], right: [128, -96] })}</g>${hand(104)}${hand(196)}`;
  }),
  img_bts2024_lucky_card_bg: scene(335, 428, () => {
    const k = uid('lb');
    // Nested sheets: a dark one 8 lower, the gold one, and the violet field 6 further in with its
    // corner down from 38 to 32, which keeps the gold rim even. Dashes of 2 with round ends make
    // the dotted line.
    return `<defs>${fade(k, 0, 0, 0, 420, ['#8E7DF5', '#5B3FD0', '#3A1F9A'])}${fade(`${k}e`, 0, 0, 0, 420, ['#FFF0B0', '#FFC93F', '#E8860F'])}</defs><rect y="8" width="335" height="420" rx="38" fill="#0C0A40"/><rect width="335" height="420" rx="38" fill="url(#${k}e)"/><rect x="6" y="6" width="323" height="408" rx="32" fill="url(#${k})"/><rect x="13" y="13" width="309" height="394" rx="26" fill="none" stroke="#FFE9A0" stroke-opacity=".55" stroke-width="1.500" stroke-dasharray="2 7" stroke-linecap="round"/>`;
  }),
  img_bts2024_lucky_card: fortune(
    82,
    108,
    ['#A9A4FF', '#5B4BE0', '#2B2F96'],
    '#1B1A66',
    icon(17, 30, 48, lotus('gold')),
  ),
  img_bts2024_lucky_card_highlight: fortune(
    102.5,
    135,
    ['#FFC1E4', '#EE43B2', '#8E1166'],
    '#5A0F3E',
    icon(22, 38, 58, lotus('gold')),
    true,
  ),
  // The points stand in its middle.
  img_bts2024_lucky_card_result: scene(295, 410.5, () => {
    const k = uid('lr');
    // Pako is placed at 424, below the field's end at 393, so the clip lets him rise from its
    // lower edge. The clip also holds back the rays, whose radius of 300 goes far beyond the card.
    // The lotus is drawn after the group, centred at 109 + 39 = 148, and the space between the two
    // stays free.
    return `<defs>${glow(k, 105, 115, 400, ['#FFFFFF', '#D6F4FF', '#8FCBFF', '#5B8CF5'])}<clipPath id="${k}c"><rect x="9" y="9" width="277" height="384" rx="26"/></clipPath></defs><rect y="8" width="295" height="402" rx="34" fill="#12307E"/><rect width="295" height="402" rx="34" fill="#FFFDF4"/><g clip-path="url(#${k}c)"><rect width="295" height="402" fill="url(#${k})"/>${rays(147.5, 201, 300, { count: 22, opacity: 0.55 })}<rect x="19" y="19" width="257" height="364" rx="18" fill="none" stroke="#FFC93F" stroke-width="2.500"/>${figureAt(147.5, 424, 150, { ...MOODS.happy, front: '', lean: 0, bust: true, wear: WARDROBE.student })}</g>${icon(109, 34, 78, lotus('gold'))}`;
  }),

  img_bts2024_default_school: onGrid(
    96,
    () => `${disc('blue', '')}${icon(20, 16, 56, thing('school', { shadow: false }))}`,
  ),
  img_bts2024_default_member: onGrid(
    96,
    () => `${disc('pink', '')}${figureAt(48, 96, 96, { bust: true, wear: CAP, smile: 1 })}`,
  ),
  img_bts2024_my_school_badge: scene(335, 190, () => {
    const k = uid('sb');
    // One outline for four uses: the clip, the dark edge, the gold border and the face. Kept in
    // one string, they cannot drift apart.
    const d = 'M28 30Q168 -10 307 30L322 118Q250 172 168 178Q86 172 14 118Z';
    // A stroke of 12 lies half outside the outline, and the face covers the inner half, so 6 of
    // gold remain. The dark copy has the same stroke and sits 7 lower; without it the edge would
    // vanish behind the border.
    return `<defs>${fade(k, 20, 0, 320, 180, ['#8E7DF5', '#4A5CE0', '#20A8F0'])}<clipPath id="${k}c"><path d="${d}"/></clipPath></defs><path d="${d}" transform="translate(0 7)" fill="#1B1A66" stroke="#1B1A66" stroke-width="12" stroke-linejoin="round"/><path d="${d}" fill="#FFD95C" stroke="#FFD95C" stroke-width="12" stroke-linejoin="round"/><path d="${d}" fill="url(#${k})"/><g clip-path="url(#${k}c)">${rays(168, 90, 180, { opacity: 0.28 })}</g>${spark(44, 52, 8)}${spark(292, 52, 8)}`;
  }),
  img_bts2024_my_school_badge_bottom: scene(
    335,
    64,
    () =>
      `${laurel()}<g transform="translate(335 0) scale(-1 1)">${laurel()}</g>${icon(143, 4, 50, star())}${icon(108, 22, 30, star())}${icon(197, 22, 30, star())}`,
  ),
  img_bts2024_my_school_btn_final: badgeButton(['#FFE07A', '#FF9F2E', '#E8601A'], '#8A3A10'),
  img_bts2024_my_school_btn_this_week: badgeButton(['#FF9BDD', '#E31D93', '#9248E5'], '#5A1270'),
  img_bts2024_school_reward_tab_head: scene(335, 76, () =>
    card(
      335,
      76,
      `${object('trophy', 14, 8, 56)}${object('school', 272, 10, 50)}${text(168, 31, 'Trường mình lọt top!', { size: 16, anchor: 'middle' })}${text(168, 53, 'Quà của cả trường đây nè', { size: 12.5, weight: 500, anchor: 'middle' })}`,
      { face: ['#FFC93F', '#FF8F3A', '#E31D93'], edge: '#8E1166', r: 18 },
    ),
  ),
  img_bts2024_member_in_top: scene(335, 76, () =>
    card(
      335,
      76,
      `${object('1st-place-medal', 14, 10, 52)}${at(298, 76, figureAt(0, 0, 66, { bust: true, wear: CAP, smile: 1, open: 0.5 }))}${text(164, 31, 'Bạn lọt top rồi!', { size: 16, anchor: 'middle' })}${text(164, 53, 'Quà của bạn đây nè', { size: 12.5, weight: 500, anchor: 'middle' })}`,
      { face: ['#8E7DF5', '#E553A9', '#FF8F3A'], edge: '#5A1270', r: 18 },
    ),
  ),
  img_bts2024_double_point_banner: scene(335, 110, () =>
    card(
      335,
      110,
      `${rays(266, 54, 110, { opacity: 0.4 })}${letters(266, 74, 'x2', { size: 62, face: ['#FFFBE0', '#FFE07A', '#FFB52E'], edge: '#8A3A10' })}${text(20, 42, 'Chạm để nhân đôi', { size: 18 })}${text(20, 66, 'điểm nhiệm vụ của bạn', { size: 13.5, weight: 500 })}`,
      { face: ['#0E8F9C', '#17B9B0', '#2C80FF'], edge: '#0A4A66', r: 18 },
    ),
  ),
  img_bts2024_give_away_redeemed: scene(335, 110, () =>
    card(
      335,
      110,
      `${figureAt(274, 104, 104, { ...MOODS.success, hop: 12, front: '' })}${at(36, 48, `<circle r="18" fill="#FFFFFF"/><circle r="14.500" fill="#2FC9C0"/>${sign('check-bold', 0, 0, 20)}`)}${text(66, 43, 'Đã bật x2 điểm!', { size: 17 })}${text(66, 66, 'Chơi ngay kẻo hết giờ nha', { size: 12.5, weight: 500 })}`,
      { face: ['#5B8CF5', '#5B4BE0', '#9248E5'], r: 18 },
    ),
  ),

  /** The foot of a coupon's page: white above, like the sheet. */
  img_coupon_machine: scene(390, 254, () => {
    const k = uid('cm');
    // The gradient starts in pure white, so the upper edge joins a white sheet without a seam.
    // Machine and Pako both stand on the pale hill; he is drawn later and so comes before the
    // machine, with head and eyes turned towards it. At 176 the machine's grid is enlarged about
    // 1.83 times.
    return `<defs>${fade(k, 0, 0, 0, 254, ['#FFFFFF', '#E3F2FF', '#BFE0FF'])}</defs><rect width="390" height="254" fill="url(#${k})"/>${cloud(60, 100, 1.2, 0.95, '#FFFFFF')}${cloud(330, 80, 1.2, 0.95, '#FFFFFF')}<path d="M0 254V222Q195 176 390 222V254Z" fill="#A9CBFF"/>${icon(200, 44, 176, machine())}${figureAt(132, 218, 160, { ...POSES.waving, turn: 0.45, gaze: [0.9, -0.1], front: '', eyes: 'open' })}`;
  }),
  img_bts2024_school_not_in_top: waiting(
    ['Trường mình chưa lọt top', 'Rủ bạn bè cùng cày điểm nhé!'],
    MOODS.sad,
    object('school', 236, 250, 64),
  ),
  img_bts2024_member_not_in_top: waiting(['Bạn chưa lọt top tuần này', 'Thêm chút điểm nữa thôi!'], {
    ...MOODS.sad,
    wear: CAP,
  }),
  img_bts2024_not_done_yet: waiting(
    ['Cuộc đua tuần này vẫn đang nóng', 'Hết tuần mới biết ai có quà'],
    { ...MOODS.happy, front: '', turn: 0.3 },
    object('stopwatch', 236, 250, 60),
  ),
  img_bts2024_not_come: waiting(['Tuần này chưa tới đâu', 'Nghỉ chút rồi đua tiếp nha'], MOODS.sleepy),
  img_bts2024_before_reward_time: waiting(
    ['Sắp tới giờ trao quà rồi', 'Chờ thêm một chút nha!'],
    { ...POSES.thinking, front: '' },
    object('hourglass-not-done', 236, 250, 60),
  ),
  img_bts2024_mission_rules: scene(335, 320, () =>
    card(
      335,
      320,
      `${letters(168, 46, 'Luật chơi', { size: 30 })}${[
        ['1', 'Chọn trường của bạn', 'Mỗi người chỉ thuộc về một trường'],
        ['2', 'Làm nhiệm vụ theo cấp', 'Cấp mới mở dần trong cuộc thi'],
        ['3', 'Gom điểm mỗi tuần', 'Điểm của bạn cộng vào điểm trường'],
        ['4', 'Nhận quà khi lọt top', 'Quà tuần và quà chung cuộc'],
      ]
        .map(([n, title, words], i) => {
          const y = 70 + i * 58;
          return `${paper(14, y, 307, 50, { r: 15 })}<circle cx="42" cy="${y + 25}" r="16" fill="${Object.values(C.bts2024MarkGradient)[i][1]}"/>${text(42, y + 31, n, { size: 17, face: 'Grandstander', anchor: 'middle' })}${text(70, y + 22, title, { size: 14, fill: '#3043A0' })}${text(70, y + 39, words, { size: 11.5, weight: 500, fill: '#5A4A78' })}`;
        })
        .join('')}`,
      { face: ['#FF9BDD', '#C04FD0', '#5B4BE0'], edge: '#3B0F6E', r: 24, ring: [280, 30] },
    ),
  ),
});
