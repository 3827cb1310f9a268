/** The school contest of 2025: its home from top to bottom, titles, rules, quiz, results, the mission map. */
import { MOODS, POSES, spark } from '../../acts';
import {
  card,
  figureAt,
  glitter,
  GOLD_LETTERS,
  halo,
  letters,
  object,
  paper,
  rays,
  rings,
  scene,
  sky,
} from '../../cards';
import { at, fade, glow, r1, uid } from '../../draw';
import { coin, sign, thing } from '../../icons';
import { NIGHT } from '../../palette';
import { byKey, onGrid, type Recipe } from '../../recipe';
import { disc, lotus, star, type Pigment } from '../../shapes';
import { icon, plate, text } from '../../ui';
import { cloud, house, palm, skyLantern, terrace, tree } from '../../world';
import { campus, CAP, fading, honours } from './contest2024';

const line = (d: string, color: string, width: number, more = '') =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`;

/** A title between two lotuses, 195 wide unless its words need more. */
const title = (words: string, w = 195) =>
  scene(w, 56, () => {
    const size = Math.min(28, (w - 62) / (words.length * 0.56));
    return `${icon(0, 16, 26, lotus('pink'))}${icon(w - 26, 16, 26, lotus('gold'))}${letters(w / 2, 37, words, { size })}`;
  });

const HOME = ['#3EB1E3', '#4F9CF5', '#5B6FE0', '#5B4BE0', '#4A3BC4', '#3A3FB8'];
/** The stars above the contest's world, and the planet that frames the member's face. */
const homeTop = (y: number) =>
  `${cloud(40, 150, 0.9, 0.85)}${cloud(338, 120, 0.8, 0.85)}${letters(188, y, 'Đường lên đỉnh', { size: 33 })}${letters(188, y + 44, 'Velkor', { size: 44, ...GOLD_LETTERS })}`;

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

const RULES: [title: string, lines: string[]][] = [
  [
    '1. Ai được tham gia?',
    ['Người dùng Velkor đã đăng nhập và chọn trường.', 'Mỗi người ghi danh cho một trường duy nhất.'],
  ],
  [
    '2. Tích điểm thế nào?',
    ['Làm nhiệm vụ, đố vui và các trò chơi theo cấp.', 'Điểm của bạn cộng vào tổng điểm của trường.'],
  ],
  [
    '3. Nhiệm vụ mở khi nào?',
    ['Có 6 cấp, mở lần lượt trong suốt cuộc thi.', 'Cấp vừa mở là chơi được ngay.'],
  ],
  [
    '4. Đố vui có trợ giúp gì?',
    [
      'Ngôi sao xanh: đổi sang câu hỏi khác.',
      'Thiên thần Pako: bỏ một nửa đáp án sai.',
      'Ngôi sao hy vọng: nhân đôi điểm của câu.',
    ],
  ],
  [
    '5. Khi nào có quà?',
    ['Mỗi tuần: quà cho trường và bạn học dẫn đầu.', 'Chung cuộc: giải lớn cho các trường top đầu.'],
  ],
  ['6. Chơi đẹp nha!', ['Tài khoản gian lận sẽ bị loại khỏi cuộc thi.']],
];
const ruleSheet = (h: number, from: number) => {
  let y = from;
  return RULES.map(([name, lines]) => {
    const high = 44 + lines.length * 20;
    const block = `${paper(20, y, 335, high, { r: 18 })}${text(38, y + 28, name, { size: 15, fill: '#C2187F' })}${lines.map((words, i) => text(38, y + 50 + i * 20, words, { size: 12.5, weight: 500, fill: '#2C1148' })).join('')}`;
    y += high + 14;
    if (y > h) throw new Error('The rules need more room');
    return block;
  }).join('');
};

const step = (y: number, n: number, name: string, words: string, pigment: Pigment) =>
  `${paper(14, y, 327, 56, { r: 16 })}${at(22, y + 8, disc(pigment, text(48, 62, n, { size: 44, face: 'Grandstander', anchor: 'middle' })), 0.42)}${text(74, y + 25, name, { size: 14, fill: '#3043A0' })}${text(74, y + 43, words, { size: 11.5, weight: 500, fill: '#5A4A78' })}`;

/** The card of a result: the picture above, room for words below. */
const result = (won: boolean) =>
  scene(375, 511.5, () => {
    const k = uid('re');
    const [light, color, dark] = won ? ['#FFB347', '#E31D93', '#5B2FB8'] : ['#8FB4FF', '#5B6FE0', '#2B3A98'];
    const art = won
      ? `${rays(188, 176, 170, { count: 16, opacity: 0.4 })}${figureAt(188, 268, 196, { ...MOODS.success, wear: CAP })}${object('party-popper', 38, 60, 54)}${at(336, 60, `<g transform="scale(-1 1)">${object('party-popper', 0, 0, 54)}</g>`)}`
      : `${cloud(76, 110, 0.9, 0.8)}${cloud(306, 96, 0.8, 0.8)}${figureAt(188, 268, 196, MOODS.sad)}`;
    return `<defs>${fade(k, 60, 10, 300, 500, [light, color, dark])}<clipPath id="${k}c"><rect x="20" y="8" width="335" height="488" rx="32"/></clipPath></defs><rect x="20" y="15" width="335" height="488" rx="32" fill="${NIGHT}"/><rect x="20" y="8" width="335" height="488" rx="32" fill="url(#${k})"/><g clip-path="url(#${k}c)">${halo(188, 180, 166, 140, '#FFFFFF', 0.5)}${art}</g>
      <path d="M20 300Q188 262 355 300V464A32 32 0 0 1 323 496H52A32 32 0 0 1 20 464Z" fill="${dark}" opacity=".92"/><rect x="22" y="10" width="331" height="484" rx="30" fill="none" stroke="#fff" stroke-opacity=".55" stroke-width="2.500"/>`;
  });

const quiet = (h: number, colors: string[]) => () =>
  `${sky(375, h, colors, { ring: [320, 90], count: 20 })}${cloud(30, 130, 0.7, 0.5)}${cloud(340, 210, 0.8, 0.4)}`;

const wheel = () => {
  const colors = ['#EE43B2', '#FFD25C', '#2FC9C0', '#8E7DF5', '#FF8F3A', '#4F87FF'];
  const point = (i: number, r: number) =>
    `${r1(75 + r * Math.sin((i * Math.PI) / 3))} ${r1(78 - r * Math.cos((i * Math.PI) / 3))}`;
  const k = uid('wh');
  return `<defs>${glow(k, 50, 46, 120, ['#FFE9A8', '#FFB52E', '#C9570F'])}</defs><circle cx="75" cy="84" r="66" fill="#8A4310"/><circle cx="75" cy="78" r="66" fill="url(#${k})"/>${colors.map((color, i) => `<path d="M75 78L${point(i - 0.5, 55)}A55 55 0 0 1 ${point(i + 0.5, 55)}Z" fill="${color}"/>`).join('')}
    ${Array.from({ length: 12 }, (_, i) => `<circle cx="${r1(75 + 60.5 * Math.sin((i * Math.PI) / 6))}" cy="${r1(78 - 60.5 * Math.cos((i * Math.PI) / 6))}" r="2.600" fill="#FFFFFF"/>`).join('')}${icon(62, 28, 26, coin())}${icon(62, 98, 26, star('gold'))}<circle cx="75" cy="78" r="15" fill="#FFFFFF"/>${spark(75, 78, 10, '#E31D93')}<path d="M62 4H88L75 30Z" fill="#E31D93" stroke="#FFFFFF" stroke-width="4" stroke-linejoin="round"/>`;
};

const trophy = (place: number, face: string[], edge: string) =>
  scene(
    130,
    130,
    () =>
      `${halo(65, 66, 64, 60, face[0], 0.8)}${object(['1st-place-medal', '2nd-place-medal', '3rd-place-medal'][place - 1], 22, 2, 86)}${plate(22, 92, 86, 32, { r: 16, face, edge, drop: 4, rim: 0.6 })}${text(65, 112, `Top ${place}`, { size: 16, face: 'Grandstander', anchor: 'middle' })}`,
  );

export const recipes: Record<string, Recipe> = byKey('BaseImages', {
  // Home
  viz2025_home_bgr: fading(
    1100,
    () => `${sky(375, 1100, HOME, { ring: [188, 330], count: 26 })}${homeTop(138)}`,
    () =>
      `${halo(188, 300, 150, 120, '#FFFFFF', 0.6)}${rings(188, 318, { count: 3, size: 92, grow: 30, width: 7, opacity: 0.5, color: '#FFE9A8' })}${terrace(18, 350, 92, 18, { steps: 4, drop: 11, wet: [1] })}${house(-2, 314, 18, 3, '#FF9C86', '#D9607A', { awning: '#47DCD1' })}${tree(40, 322, 1)}${terrace(360, 356, 92, 18, { steps: 4, drop: 11, wet: [2] })}${object('school', 316, 262, 62)}${palm(304, 326, 0.7)}${skyLantern(70, 236, 0.8)}${skyLantern(306, 214, 0.9)}`,
  ),
  viz2025_home_bgr_unregistered: fading(
    1100,
    () => `${sky(375, 1100, HOME, { ring: [188, 330], count: 26 })}${homeTop(138)}`,
    () =>
      `${campus(188, 350, 1.15)}${cloud(20, 386, 1.3, 0.8)}${cloud(356, 390, 1.3, 0.8)}${figureAt(100, 372, 66, { ...POSES.waving, wear: CAP, front: '' })}${figureAt(282, 374, 62, { ...MOODS.happy, coat: 'rose', front: '' })}`,
  ),
  viz2025_home_bgr_bottom: scene(
    375,
    190,
    () =>
      `${cloud(70, 150, 1.5, 0.6)}${cloud(310, 152, 1.6, 0.6)}${campus(188, 146, 0.95)}${cloud(188, 196, 2.2, 0.7)}${cloud(30, 194, 1.6, 0.7)}${cloud(346, 194, 1.6, 0.7)}`,
  ),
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
  viz2025_home_step_join: title('Các bước tham gia'),
  viz2025_home_top_school_header: title('Top trường'),
  viz2025_home_header_top_school: title('Trường dẫn đầu'),
  viz2025_home_title_remain_gift: title('Quà còn lại'),
  viz2025_home_title_mission: title('Nhiệm vụ'),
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
    380,
    () =>
      `${halo(188, 190, 186, 186, '#FFF3B8', 0.7)}${rays(188, 180, 180, { count: 16, opacity: 0.35 })}${rings(188, 220, { count: 3, size: 130, grow: 26, width: 7, opacity: 0.3 })}${terrace(120, 184, 92, 18, { steps: 2, drop: 10 })}${terrace(286, 236, 86, 17, { steps: 2, drop: 10 })}${terrace(112, 354, 104, 20, { steps: 2, drop: 10 })}${glitter(
        [
          [30, 60, 10],
          [340, 50, 11],
          [196, 30, 8],
          [338, 320, 9],
        ],
      )}`,
  ),
  viz2025_home_school_top1: trophy(1, ['#FFE07A', '#F09A1F'], '#8A3A10'),
  viz2025_home_school_top2: trophy(2, ['#BFE0FF', '#4F87FF'], '#1B2A7A'),
  viz2025_home_school_top3: trophy(3, ['#FFC79A', '#E8601A'], '#7A2A10'),
  viz2025_home_bgr_topschool: scene(375, 270, () => honours([112, 126, 132])),
  viz2025_home_bgr_top_myschool: scene(
    375,
    250,
    () =>
      `${halo(188, 130, 186, 110, '#FFE9A8', 0.6)}<ellipse cx="188" cy="206" rx="184" ry="38" fill="${NIGHT}" opacity=".22"/>${terrace(188, 176, 178, 44, { steps: 3, drop: 11, shrink: 0.08, wet: [1] })}${tree(26, 176, 1)}${tree(350, 178, 1.1, '#FF9BDD', '#D9509E')}`,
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
  viz2025_home_icon_bird: onGrid(33, () => thing('phoenix-bird', { shadow: false })),

  // Histories, schools, members
  viz2025_point_history_bgr: fading(900, quiet(900, HOME)),
  viz2025_point_history_bgr_header: scene(335, 150, () =>
    card(335, 150, '', { face: ['#FF9BDD', '#C04FD0', '#5B4BE0'], edge: '#3B0F6E', r: 20, ring: [286, 40] }),
  ),
  viz2025_bg_community_my_school: fading(
    1000,
    () =>
      `${sky(375, 1000, HOME, { ring: [188, 200], count: 24 })}${halo(188, 200, 180, 130, '#FFFFFF', 0.4)}${cloud(30, 300, 1, 0.6)}${cloud(350, 260, 1, 0.6)}${skyLantern(50, 150, 0.9)}${skyLantern(330, 170, 0.8)}`,
  ),
  img_viz2025_top_school_weekly_bg: scene(375, 300, () => honours([142, 150, 158], '#FFB8E6')),
  img_viz2025_my_school_badge: scene(315, 176, () => {
    const k = uid('mb');
    const d =
      'M157 8C196 8 222 24 232 50H292L304 110Q236 164 157 168Q78 164 10 110L22 50H82C92 24 118 8 157 8Z';
    return `<defs>${fade(k, 30, 0, 290, 170, ['#FF9BDD', '#E31D93', '#7136EF'])}<clipPath id="${k}c"><path d="${d}"/></clipPath></defs><path d="${d}" transform="translate(0 5)" fill="#3B0F6E" stroke="#3B0F6E" stroke-width="9" stroke-linejoin="round"/><path d="${d}" fill="#FFE07A" stroke="#FFE07A" stroke-width="9" stroke-linejoin="round"/><path d="${d}" fill="url(#${k})"/><g clip-path="url(#${k}c)">${rays(157, 54, 150, { opacity: 0.3 })}</g><circle cx="157" cy="52" r="34" fill="#FFFFFF"/><rect x="28" y="77" width="259" height="25" rx="12.500" fill="#FFFFFF"/>`;
  }),
  img_viz2025_my_school_btn_final: scene(335, 128, () =>
    card(
      335,
      128,
      `${rays(168, 50, 180, { count: 16, opacity: 0.3 })}${object('trophy', 16, 26, 62)}${object('school', 258, 28, 60)}`,
      { face: ['#FFC93F', '#FF8F3A', '#E31D93'], edge: '#8E1166', r: 24, ring: null, drop: 6, rim: 0.6 },
    ),
  ),

  // Quiz and results
  viz2025_quiz_bgr: fading(
    1000,
    () =>
      `${sky(375, 1000, ['#3EB1E3', '#4F87FF', '#5B4BE0', '#7136EF', '#5B4BE0'], { ring: [60, 140], count: 20 })}`,
    () =>
      `${object('open-book', 12, 96, 46, -12)}${object('pencil', 320, 110, 40, 12)}${object('triangular-ruler', 318, 214, 36, -10)}${object('light-bulb', 18, 210, 36, 10)}`,
  ),
  viz2025_bgr_question: scene(
    335,
    230,
    () =>
      `${paper(2, 2, 331, 220, { r: 24, face: ['#FFFFFF', '#F1EDFF'], edge: '#8E7DF5' })}<rect x="10" y="10" width="315" height="204" rx="18" fill="none" stroke="#D9D1FF" stroke-width="1.800"/>${icon(294, 178, 30, lotus('pink'))}${icon(12, 178, 30, lotus('teal'))}`,
  ),
  viz2025_bgr_result: fading(
    900,
    () =>
      `${sky(375, 900, ['#2B2F96', '#5B3FE0', '#9248E5', '#5B4BE0'], { ring: [188, 300], count: 36 })}${halo(188, 330, 186, 260, '#FFB8E6', 0.35)}`,
  ),
  viz2025_bgr_result_success: result(true),
  viz2025_bgr_result_fail: result(false),

  // Mission map
  img_viz2025_my_mission_head: scene(375, 300, () => {
    const k = uid('mh');
    return `<defs>${fade(k, 0, 0, 0, 300, ['#3EB1E3', '#4F87FF', '#5B4BE0'])}</defs><path d="M0 0H375V270Q188 318 0 270Z" fill="url(#${k})"/>${rings(300, 80, { count: 3, size: 50, grow: 26, width: 7, opacity: 0.16 })}${cloud(70, 120, 0.8, 0.85)}${cloud(318, 140, 0.7, 0.8)}${campus(236, 226, 0.92)}${figureAt(96, 256, 136, { ...POSES.waving, wear: CAP, front: '' })}${glitter(
      [
        [170, 110, 8],
        [30, 180, 7],
      ],
    )}`;
  }),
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
  bg_play_now: scene(
    240,
    52,
    () =>
      `${plate(1, 1, 238, 50, { r: 18, face: ['#FFD35C', '#FF8F3A'], edge: '#B8480E', drop: 5, rim: 0.7 })}${at(34, 46, figureAt(0, 0, 58, { bust: true, eyes: 'smile', smile: 1 }))}${text(132, 30, 'Chơi ngay thôi!', { size: 17, anchor: 'middle', more: 'stroke="#B8480E" stroke-width="2.600" paint-order="stroke" stroke-linejoin="round"' })}${spark(222, 14, 6, '#FFFFFF')}`,
  ),
  bg_comming_soon: scene(
    240,
    52,
    () =>
      `${plate(1, 1, 238, 50, { r: 18, face: ['#8FA0F0', '#5467C4'], edge: '#2B3A98', drop: 5, rim: 0.45 })}${object('locked', 10, 8, 30)}${text(46, 29, 'Sắp mở', { size: 14 })}`,
  ),
  img_viz2025_mission_rules: {
    width: 1125,
    draw: () => {
      const h = 1010;
      return scene(
        375,
        h,
        () =>
          `${sky(375, h, HOME, { ring: [300, 60], count: 14 })}${letters(188, 156, 'Đường lên đỉnh Velkor', { size: 26 })}${ruleSheet(h - 90, 186)}`,
      ).draw();
    },
  },
  img_viz2025_bgr_register_package: fading(
    900,
    () =>
      `${sky(375, 900, ['#7136EF', '#C04FD0', '#E553A9', '#9248E5', '#5B4BE0'], { ring: [188, 170], count: 20 })}`,
    () =>
      `${halo(188, 190, 180, 110, '#FFF3B8', 0.55)}${figureAt(188, 238, 150, { ...MOODS.success, hop: 12, wear: CAP, front: '' })}${icon(36, 130, 46, coin())}${object('antenna-bars', 296, 120, 46)}${object('wrapped-gift', 40, 196, 44)}${cloud(40, 262, 1.1, 0.6)}${cloud(338, 262, 1.1, 0.6)}`,
  ),
  img_viz2025_bgr_recharge_card: scene(335, 124, () =>
    card(
      335,
      124,
      `${figureAt(276, 116, 112, { ...MOODS.happy, front: '', right: [176, -230] })}${at(34, 22, `<g transform="rotate(-6 60 40)"><rect y="5" width="128" height="76" rx="12" fill="#0A4A66"/><rect width="128" height="76" rx="12" fill="#17B9B0"/><rect width="128" height="24" rx="12" fill="#7DF0DF"/><rect x="12" y="40" width="104" height="22" rx="7" fill="#FFFFFF"/>${text(64, 56, '• • • •  • • • •', { size: 12, anchor: 'middle', fill: '#0A7C82' })}${text(14, 17, 'Thẻ nạp', { size: 12, fill: '#0A4A66' })}</g>`)}${sign('arrow-right-bold', 190, 62, 26)}`,
      { face: ['#8E7DF5', '#4A5CE0', '#20A8F0'], r: 20 },
    ),
  ),
});
