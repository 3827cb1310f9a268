/** The school contest of 2025: its home from top to bottom, titles, rules, quiz, results, the mission map. */
import { MOODS, spark } from '../../acts';
import { card, figureAt, halo, letters, object, paper, rays, scene } from '../../cards';
import { at, fade, r1, svg, uid } from '../../draw';
import { coin, sign } from '../../icons';
import { motes, soft, stage } from '../../places';
import { byKey, onGrid, type Recipe } from '../../recipe';
import { disc, lotus, star, type Pigment } from '../../shapes';
import {
  camp,
  DEEP,
  ending,
  gate,
  ledge,
  lettering,
  melting,
  morning,
  panel,
  prize,
  slope,
  students,
  summit,
  welcome,
  wheel,
} from '../../summit';
import { icon, plate, text } from '../../ui';
import { WARDROBE } from '../../wardrobe';
import { cloud } from '../../world';
import { CAP } from './contest2024';

const line = (d: string, color: string, width: number, more = '') =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`;

/** A title between two lotuses, 195 wide unless its words need more. Around few words the lotuses stand closer. */
const title = (words: string, w = 195, most = 28) =>
  scene(w, 38, () => {
    const unit = words.length * 0.56;
    const size = Math.min(most, (w - 62) / unit);
    const aside = r1(Math.max(0, (w - 74 - size * unit) / 2));
    return `${icon(aside, 4, 26, lotus('pink'))}${icon(w - 26 - aside, 4, 26, lotus('gold'))}${letters(w / 2, 25, words, { size, edge: '#4B22A8', width: 0.14 })}`;
  });

/** A phone is 390 wide, a picture of the contest 375. */
const UNIT = 375 / 390;
/** Behind the upper part of a screen. */
const whole = (h: number, body: () => string): Recipe => ({
  width: 750,
  draw: () => svg(375, h * UNIT, at(0, 0, body(), UNIT)),
});

type Ledge = [x: number, y: number, w: number];
/** The podium, down to the foot of its picture: first, second, third. */
const steps = (first: Ledge, second: Ledge, third: Ledge, foot: number) =>
  melting(
    (
      [
        [second, 2],
        [third, 3],
        [first, 1],
      ] as const
    )
      .map(([[x, y, w], place]) => ledge(x, y, w, foot - y, place))
      .join(''),
    foot - 50,
    foot,
  );

const RULES: [title: string, words: string[], art: string, colors: string[]][] = [
  [
    'Một người, một trường',
    ['Bạn chọn trường một lần. Điểm', 'của bạn là điểm của cả trường.'],
    'school',
    ['#FFD35C', '#FF9A2E'],
  ],
  [
    '6 cấp, 60 nhiệm vụ',
    ['Mỗi cấp mở vào một ngày riêng.', 'Cấp vừa mở là chơi được ngay.'],
    'world-map',
    ['#FF9BDD', '#E83AA4'],
  ],
  [
    'Đố vui có trợ giúp',
    ['Đổi câu hỏi, loại trừ 50/50 hoặc', 'nhân đôi điểm, đúng lúc nha!'],
    'light-bulb',
    ['#A9A4FF', '#6557EA'],
  ],
  [
    'Lượt quay là quà',
    ['Nhiệm vụ khó tặng thêm', 'lượt quay may mắn.'],
    'party-popper',
    ['#7DF0DF', '#17A9A4'],
  ],
  [
    'Vào top là có voucher',
    ['Mỗi tuần, ghé Kho quà và', 'chọn một món mang về.'],
    'wrapped-gift',
    ['#FFB98A', '#F0662E'],
  ],
];
const RULES_HEIGHT = 1300;
/** One picture, longer than the screen: room for the header above, and for the button and a phone's bar at its very end. */
function rulebook() {
  const k = uid('rb');
  const rule = ([name, words, art, colors]: (typeof RULES)[number], i: number) => {
    const g = uid('ru');
    return at(
      20,
      456 + i * 120,
      `${panel(0, 0, 350, 108)}<defs>${fade(g, 0, 12, 84, 96, colors)}</defs><circle cx="56" cy="54" r="38" fill="url(#${g})"/><circle cx="56" cy="54" r="37" fill="none" stroke="#fff" stroke-opacity=".5" stroke-width="1.500"/>${prize(art, 24, 22, 64)}<circle cx="26" cy="26" r="12" fill="#F6BF3F"/>${text(26, 31, i + 1, { size: 14, anchor: 'middle', fill: '#4A2600' })}${text(108, 38, name, { size: 16 })}${words.map((line, n) => text(108, 60 + n * 19, line, { size: 14, weight: 400, fill: '#E9E6FF' })).join('')}`,
    );
  };
  return `<defs>${fade(k, 0, 0, 0, RULES_HEIGHT, [DEEP, '#221A86', '#3A2BB0', '#4A35C8'])}</defs><rect width="390" height="${RULES_HEIGHT}" fill="url(#${k})"/>${summit({ peak: 158, foot: 440 })}${lettering('Lên đỉnh dễ ợt!', 195, 408, 28)}${text(195, 434, '5 điều nhớ trước khi lên đường', { size: 14, weight: 500, anchor: 'middle' })}${RULES.map(rule).join('')}
    ${halo(195, 1130, 195, 90, '#FF9BDD', 0.5)}${soft(cloud(70, 1176, 1.5, 0.6, '#FFC9E8') + cloud(320, 1172, 1.5, 0.6, '#FFC9E8'), 3)}${students(1176, 0.3)}`;
}

/** A reason to take part. */
const reason = (words: [string, string], face: string[], edge: string, art: string) =>
  scene(98, 130, () =>
    card(
      98,
      130,
      `${rays(49, 48, 70, { opacity: 0.3 })}${art}${text(49, 98, words[0], { size: 12.5, anchor: 'middle' })}${text(49, 114, words[1], { size: 12.5, anchor: 'middle' })}`,
      { face, edge, r: 18, ring: null, rim: 0.6 },
    ),
  );

const step = (y: number, n: number, name: string, words: string, pigment: Pigment) =>
  `${paper(14, y, 327, 56, { r: 16 })}${at(22, y + 8, disc(pigment, text(48, 62, n, { size: 44, face: 'Grandstander', anchor: 'middle' })), 0.42)}${text(74, y + 25, name, { size: 14, fill: '#3043A0' })}${text(74, y + 43, words, { size: 11.5, weight: 500, fill: '#5A4A78' })}`;

const trophy = (place: number, face: string[], edge: string) =>
  scene(
    130,
    130,
    () =>
      `${halo(65, 66, 64, 60, face[0], 0.8)}${object(['1st-place-medal', '2nd-place-medal', '3rd-place-medal'][place - 1], 22, 2, 86)}${plate(22, 92, 86, 32, { r: 16, face, edge, drop: 4, rim: 0.6 })}${text(65, 112, `Top ${place}`, { size: 16, face: 'Grandstander', anchor: 'middle' })}`,
  );

export const recipes: Record<string, Recipe> = byKey('BaseImages', {
  // Home
  viz2025_home_bgr: whole(420, () => summit({ peak: 118, foot: 370, lamps: 3, around: true })),
  viz2025_home_bgr_unregistered: whole(
    420,
    () => `${summit({ peak: 110, foot: 350, lamps: null })}${students(284, 0.3)}`,
  ),
  viz2025_home_bgr_bottom: whole(284, () => welcome()),
  viz2025_home_three_reason: title('3 lý do để tham gia', 341),
  viz2025_reason1: reason(
    ['Quà xịn', 'mỗi tuần'],
    ['#FFD35C', '#FF9A2E', '#E8601A'],
    '#8A3A10',
    object('wrapped-gift', 19, 14, 60),
  ),
  viz2025_reason2: reason(
    ['Chơi vui', 'cùng bạn bè'],
    ['#FF9BDD', '#E31D93', '#8E1166'],
    '#6A0F52',
    `${figureAt(34, 78, 48, { ...MOODS.happy, front: '' })}${figureAt(64, 78, 48, { coat: 'rose', smile: 1, open: 0.6, front: '' })}`,
  ),
  viz2025_reason3: reason(
    ['Đưa trường', 'lên top'],
    ['#7DF0DF', '#17B9B0', '#0A7C82'],
    '#0A4A66',
    `${object('school', 12, 26, 50)}${object('trophy', 50, 14, 38)}`,
  ),
  viz2025_rule: scene(355, 358, () =>
    card(
      355,
      358,
      `${figureAt(298, 92, 90, { ...MOODS.happy, wear: CAP, front: '' })}${letters(18, 48, 'Cách chơi', { size: 30, anchor: 'start' })}${text(19, 74, 'Bốn bước là vào cuộc đua', { size: 12.5, weight: 500 })}${step(98, 1, 'Chọn trường của bạn', 'Điểm của bạn góp vào điểm của trường', 'pink')}${step(160, 2, 'Làm nhiệm vụ', 'Nhiệm vụ mở dần theo 6 cấp', 'violet')}${step(222, 3, 'Tích điểm mỗi tuần', 'Đố vui, trò chơi, rủ bạn cùng chơi', 'teal')}${step(284, 4, 'Nhận quà', 'Quà tuần và quà chung cuộc cho top đầu', 'orange')}`,
      { face: ['#8E7DF5', '#4A5CE0', '#20A8F0'], r: 24, ring: [300, 50] },
    ),
  ),
  viz2025_home_individual_award: title('Giải cá nhân'),
  viz2025_home_step_join: title('Các bước tham gia', 255),
  viz2025_home_top_school_header: title('Top trường'),
  viz2025_home_header_top_school: title('Trường dẫn đầu'),
  viz2025_home_title_remain_gift: title('Quà còn lại'),
  viz2025_home_title_mission: title('Nhiệm vụ', 195, 21.6),
  viz2025_home_title_minishow: title('Minishow'),
  viz2025_home_header_gift_for_school: title('Quà cho trường', 255),
  viz2025_home_bgr_minishow: scene(
    375,
    240,
    () =>
      `${card(375, 240, `${halo(188, 130, 170, 110, '#FF9BDD', 0.6)}${[60, 130, 245, 315].map((x, i) => `<path d="M${x} -6L${x - 50 + i * 22} 200H${x + 18 + i * 18}Z" fill="#FFFFFF" opacity=".12"/>`).join('')}${figureAt(188, 216, 128, { ...MOODS.success, hop: 14, front: '' })}${figureAt(84, 220, 96, { ...MOODS.happy, coat: 'rose', front: '' })}${figureAt(294, 220, 96, { ...MOODS.happy, front: '', wear: CAP })}${object('studio-microphone', 216, 104, 40, 18)}${object('guitar', 84, 146, 54)}${object('musical-notes', 38, 44, 34)}${object('musical-note', 312, 46, 30)}`, { face: ['#3B1F9E', '#7136EF', '#E31D93'], edge: '#24106E', r: 26, ring: null })}`,
  ),
  viz2025_home_bgr_gift_top_school: scene(
    375,
    390,
    () =>
      `${halo(188, 190, 186, 186, '#FFB8E6', 0.35)}${rays(188, 180, 184, { count: 16, opacity: 0.3 })}${stage(128, 170, 84, { deep: 14 })}${stage(290, 166, 74, { deep: 12 })}${stage(116, 350, 92, { deep: 14 })}${figureAt(292, 366, 118, { ...MOODS.success, wear: CAP, front: '', hop: 0, turn: -0.3 })}`,
  ),
  viz2025_home_school_top1: trophy(1, ['#FFE07A', '#F09A1F'], '#8A3A10'),
  viz2025_home_school_top2: trophy(2, ['#BFE0FF', '#4F87FF'], '#1B2A7A'),
  viz2025_home_school_top3: trophy(3, ['#FFC79A', '#E8601A'], '#7A2A10'),
  viz2025_home_bgr_topschool: scene(
    375,
    350,
    // Tall phones, too, end the steps behind the list.
    () =>
      `${halo(188, 110, 186, 120, '#FFB8E6', 0.35)}${rays(188, 130, 130, { count: 18, color: '#FFF3C8', opacity: 0.35 })}${steps([188, 92, 117], [76, 108, 108], [299, 112, 108], 350)}`,
  ),
  viz2025_home_bgr_top_myschool: scene(
    375,
    330,
    // The winner stands to the right of the middle, beside the cup.
    () =>
      `${halo(188, 130, 186, 120, '#FFB8E6', 0.4)}${rays(188, 134, 134, { count: 18, color: '#FFF3C8', opacity: 0.35 })}${steps([188, 137, 122], [76, 149, 108], [300, 155, 108], 330)}${prize('trophy', 127, 88, 56)}`,
  ),
  viz2025_home_my_gift_store: onGrid(
    64,
    () => `${object('wrapped-gift', 4, 2, 78)}${icon(50, 50, 44, star('gold'))}`,
  ),
  viz2025_home_point_history: onGrid(59, () => `${object('scroll', 4, 4, 82)}${icon(48, 48, 46, coin())}`),
  viz2025_home_bgr_button: scene(160, 76, () =>
    card(160, 76, '', {
      face: ['#8E7DF5', '#5B4BE0', '#3A3FB8'],
      edge: '#1B1A66',
      r: 20,
      drop: 5,
      rim: 0.55,
      ring: [140, 20],
    }),
  ),
  viz2025_home_spin: scene(150, 152, wheel),
  viz2025_home_icon_bird: onGrid(33, () => disc('gold', sign('bird-fill', 48, 47, 66))),

  // Histories, schools, members
  viz2025_point_history_bgr: whole(420, () => slope()),
  viz2025_point_history_bgr_header: scene(335, 150, () =>
    card(335, 150, '', { face: ['#FF9BDD', '#C04FD0', '#5B4BE0'], edge: '#3B0F6E', r: 20, ring: [286, 40] }),
  ),
  viz2025_bg_community_my_school: whole(
    560,
    () =>
      `${morning(195, 210, 540)}${melting(soft(cloud(12, 336, 1.2, 0.7, '#FFC9E8') + cloud(374, 316, 1.1, 0.7, '#FFC9E8'), 3), 400, 540)}`,
  ),
  img_viz2025_top_school_weekly_bg: scene(
    375,
    390,
    () =>
      `${halo(188, 130, 186, 120, '#FFB8E6', 0.35)}${rays(188, 150, 150, { count: 18, color: '#FFF3C8', opacity: 0.35 })}${steps([188, 140, 118], [93, 150, 108], [286, 160, 108], 390)}`,
  ),
  img_viz2025_my_school_badge: scene(315, 176, gate),
  img_viz2025_my_school_btn_final: scene(
    335,
    118,
    () =>
      `${plate(0, 0, 335, 118, { r: 24, face: ['#7A62E8', '#4B36B8'], edge: '#120F4E', drop: 5, rim: 0.5 })}${halo(58, 56, 56, 54, '#FFE98A', 0.55)}${prize('trophy', 16, 12, 84)}${halo(275, 56, 56, 54, '#FFB8E6', 0.35)}${figureAt(276, 98, 88, { ...MOODS.happy, front: '', wear: WARDROBE.student })}`,
  ),

  // Quiz and results
  viz2025_quiz_bgr: whole(844, () => morning(195, 300, 820, 0.24)),
  viz2025_bgr_question: scene(
    335,
    230,
    () =>
      `${paper(2, 2, 331, 220, { r: 24, face: ['#FFFFFF', '#F1EDFF'], edge: '#8E7DF5' })}<rect x="10" y="10" width="315" height="204" rx="18" fill="none" stroke="#D9D1FF" stroke-width="1.800"/>${icon(294, 178, 30, lotus('pink'))}${icon(12, 178, 30, lotus('teal'))}`,
  ),
  viz2025_bgr_result: whole(
    844,
    () => `${halo(195, 320, 195, 320, '#8A4BD8', 0.6)}${motes(30, 4, '#FFE98A')}`,
  ),
  viz2025_bgr_result_success: scene(375, 511.5, () => at(0, 0, ending(true), UNIT)),
  viz2025_bgr_result_fail: scene(375, 511.5, () => at(0, 0, ending(false), UNIT)),

  // Mission map
  img_viz2025_my_mission_head: scene(375, 300, () =>
    at(0, 0, summit({ peak: 134, foot: 312, lamps: 2 }), UNIT),
  ),
  img_viz2025_countdown_bg: scene(335, 96, () =>
    card(335, 96, `${object('hourglass-not-done', 14, 20, 54)}`, {
      face: ['#5B6FE0', '#3043A0', '#1B2A7A'],
      edge: '#10186B',
      r: 20,
    }),
  ),
  bg_viz2025_mission_level: scene(
    84,
    36,
    () =>
      `<rect x="1.500" y="1.500" width="81" height="33" rx="12" fill="#FFFFFF" fill-opacity=".1" stroke="#FFFFFF" stroke-width="2.500"/>${line('M12 8H46', '#FFFFFF', 3, 'opacity=".6"')}${spark(72, 10, 5)}`,
  ),
  // No frame: it is a heading, and nothing to press.
  bg_play_now: scene(
    250,
    56,
    () =>
      `<defs><linearGradient id="now"><stop stop-color="#fff" stop-opacity=".2"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></linearGradient></defs><rect y="8" width="250" height="40" rx="14" fill="url(#now)"/>`,
  ),
  bg_comming_soon: scene(250, 60, () =>
    plate(0, 0, 250, 60, { r: 16, face: ['#5A2AB0', '#8E1F66'], edge: '#240B52', drop: 4, rim: 0.6 }),
  ),
  img_viz2025_mission_rules: {
    width: 750,
    draw: () => scene(375, RULES_HEIGHT * UNIT, () => at(0, 0, rulebook(), UNIT)).draw(),
  },
  // A top-up's sheet begins 135 below the top, a package's 219 and more: neither cuts the flag or Pako's face.
  img_viz2025_bgr_register_package: whole(
    420,
    () =>
      `${summit({ peak: 190, foot: 410, lamps: 2 })}${figureAt(322, 204, 58, { ...MOODS.happy, wear: CAP, front: '' })}${soft(cloud(322, 218, 0.8, 0.8, '#FFD0E8'), 1)}`,
  ),
  img_viz2025_foot: scene(390, 170, camp),
  // The same morning as at the foot of taller pages.
  img_viz2025_welcome_low: scene(390, 180, () => welcome(180)),
  img_viz2025_bgr_recharge_card: scene(335, 124, () =>
    card(
      335,
      124,
      `${figureAt(276, 116, 112, { ...MOODS.happy, front: '', right: [176, -230] })}${at(34, 22, `<g transform="rotate(-6 60 40)"><rect y="5" width="128" height="76" rx="12" fill="#0A4A66"/><rect width="128" height="76" rx="12" fill="#17B9B0"/><rect width="128" height="24" rx="12" fill="#7DF0DF"/><rect x="12" y="40" width="104" height="22" rx="7" fill="#FFFFFF"/>${text(64, 56, '• • • •  • • • •', { size: 12, anchor: 'middle', fill: '#0A7C82' })}${text(14, 17, 'Thẻ nạp', { size: 12, fill: '#0A4A66' })}</g>`)}${sign('arrow-right-bold', 190, 62, 26)}`,
      { face: ['#8E7DF5', '#4A5CE0', '#20A8F0'], r: 20 },
    ),
  ),
});
