/** Pako as assistant, the music player, rankings, quizzes and what waits while something loads. */
import { MOODS, POSES, spark } from '../../acts';
import {
  card,
  figureAt,
  glitter,
  halo,
  letters,
  object,
  paper,
  planet,
  ribbon,
  rings,
  scene,
  sky,
  speech,
  stars,
} from '../../cards';
import { lowPodium, podium } from '../../companions';
import { at, fade, glow, svg, uid } from '../../draw';
import { sign } from '../../icons';
import { C } from '../../palette';
import type { Act } from '../../pako';
import { HEADSET, laid } from '../../props';
import { found, puzzled, scoreCard, sun } from '../../quizSteps';
import { byKey, type Recipe } from '../../recipe';
import { disc, star } from '../../shapes';
import { careTile, icon, text } from '../../ui';
import { cloud, skyLantern } from '../../world';

/**
 * The last argument is pasted into the tag as it is, so it has to be whole attributes, such as
 * opacity=".35".
 */
const line = (d: string, color: string, width: number, more = '') =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`;

/**
 * Keys after the spread win: the happy mood keeps its face, but gets the headset, loses whatever
 * it had in front, and keeps its eyes open. Three pictures start from this act, and two of them
 * add arms of their own.
 */
const HELPER: Act = { ...MOODS.happy, wear: HEADSET, front: '', eyes: 'open' };

/** A whole screen behind words. */
const ground = (body: () => string): Recipe => ({ width: 780, draw: () => svg(390, 844, body()) });
/**
 * Shared by the two night grounds of the assistant, so that both keep the same sky.
 */
const NIGHT_SKY = ['#14187E', '#2A3BB0', '#5B3FE0', '#7A3CC8', '#2B2F96'];

/** A round scene of the mascot's day. */
const round = (colors: string[], act: Act, more = '') =>
  scene(150, 150, () => {
    // Takes three colours or more: all of them go into the glow, and the third also paints the
    // lower rim.
    const k = uid('rd');
    // Discs from back to front: the rim 4 lower, a white one of 70, and the glow of 65, which
    // leaves a white ring 5 wide. The rim ends at 79 + 70 = 149, just inside the 150. Nothing
    // clips the figure, and the extra drawing comes last, so it lies over him.
    return `<defs>${glow(k, 50, 40, 130, colors)}</defs><circle cx="75" cy="79" r="70" fill="${colors[2]}"/><circle cx="75" cy="75" r="70" fill="#FFFFFF"/><circle cx="75" cy="75" r="65" fill="url(#${k})"/>${figureAt(75, 128, 106, act)}${more}`;
  });

/** A hint of the assistant's tour, with the pointer where the app shows the thing. */
const TOUR: [lines: [string, string], act: Act, tail: number][] = [
  [['Chào bạn, mình là Pako AI.', 'Hỏi gì mình cũng trả lời nha!'], POSES.waving, 60],
  [['Gõ câu hỏi của bạn ở đây,', 'ngắn hay dài đều được.'], MOODS.happy, 168],
  [['Gửi ảnh cho mình xem,', 'mình sẽ kể lại điều mình thấy.'], POSES.thinking, 40],
  [['Chưa biết hỏi gì?', 'Chạm vào một gợi ý có sẵn nhé.'], { smile: 1, open: 0.5 }, 168],
  [['Muốn nhớ câu trả lời hay?', 'Nhấn giữ để sao chép.'], { ...MOODS.happy, turn: 0.3 }, 250],
  [['Kéo lên trên', 'để đọc lại chuyện cũ.'], { gaze: [0, -1], nod: -0.5, smile: 1 }, 168],
  [['Xong rồi đó!', 'Giờ thì hỏi mình câu đầu tiên đi.'], { ...MOODS.success, hop: 0 }, 168],
];
const hint = (i: number): Recipe =>
  scene(335, 104, () => {
    // The index counts from zero, while the keys and the number in the corner count from one.
    const [words, act, tail] = TOUR[i];
    // The tail is the x of the bubble's tip, measured inside the bubble; its y of 98 plus the
    // shift of 2 ends at 100 of the picture's 104. Bust, front and held come after the act, so a
    // mood that carries something cannot bring it into this small space. Words begin at 96, to the
    // right of Pako. The 7 is written out and has to follow the length of TOUR.
    return `${at(3, 2, speech(329, 84, [tail, 98], ['#FFFFFF', '#EAF4FF'], '#8FB8F0', 20))}${figureAt(48, 84, 84, { ...act, bust: true, front: '', held: '' })}${text(96, 38, words[0], { size: 14, fill: '#2C1148' })}${text(96, 60, words[1], { size: 13, weight: 500, fill: '#5A4A78' })}${text(312, 26, `${i + 1}/7`, { size: 11, anchor: 'end', fill: '#7F97D8' })}`;
  });

/**
 * Bars stand on y and grow upwards. Each is 6 wide with a gap of 3, and the three colours repeat.
 * Callers get uneven heights from a remainder instead of chance, so each run draws the same
 * picture: 40 + (i * 53) % 90 gives 40, 93, 56 and so on. Their 38 bars take 37 * 9 + 6 = 339
 * across.
 */
const equalizer = (x: number, y: number, heights: number[]) =>
  heights
    .map(
      (h, i) =>
        `<rect x="${x + i * 9}" y="${y - h}" width="6" height="${h}" rx="3" fill="${['#FF9BDD', '#8E7DF5', '#47DCD1'][i % 3]}"/>`,
    )
    .join('');

/** A rule with its sign. */
const rule = (y: number, art: string, title: string, words: string) =>
  `${paper(16, y, 303, 62, { r: 16 })}${at(24, y + 7, art, 0.5)}${text(84, y + 27, title, { size: 14, fill: '#3043A0' })}${text(84, y + 46, words, { size: 12, weight: 500, fill: '#5A4A78' })}`;

/**
 * Pictures made with ground fill 390 by 844 and come out 780 wide, two pixels to a unit; the
 * others name their own size first. The tour's hints are added from TOUR, so a new entry there
 * brings its own key, counted from 1.
 */
export const recipes: Record<string, Recipe> = byKey('BaseImages', {
  // Assistant
  img_velkor_gpt: ground(
    () =>
      `${sky(390, 844, NIGHT_SKY, { ring: [200, 330], count: 40 })}${halo(195, 320, 190, 170, '#FFB8E6', 0.7)}${figureAt(195, 420, 250, HELPER)}`,
  ),
  img_dove_velkor_gpt: ground(
    () =>
      `${sky(390, 844, NIGHT_SKY, { ring: [330, 120], count: 0 })}${stars(390, 300, 28)}${planet(56, 190, 34)}${cloud(30, 832, 1.7, 0.16)}${cloud(350, 836, 2, 0.16)}${skyLantern(352, 52, 0.6)}`,
  ),
  img_velkor_gpt_bg: ground(() => {
    const k = uid('gb');
    // The gradient runs straight down the full 844. The rings have their centre on the right edge,
    // so just their left halves are seen.
    return `<defs>${fade(k, 0, 0, 0, 844, ['#FFFFFF', '#EFEAFF', '#DDF0FF'])}</defs><rect width="390" height="844" fill="url(#${k})"/>${rings(390, 520, { size: 120, grow: 60, count: 3, width: 10, opacity: 0.5 })}`;
  }),
  img_dove_pako_peek: scene(150, 96, () => {
    // The clip ends at 87, the edge Pako peeks over, and leaves the last 9 units of the picture to
    // the paws.
    const k = uid('pk');
    // Each paw reaches from 80.5 to 95.5 and so laps over the edge at 87.
    const paws = [25, 125]
      .map((x) => `<ellipse cx="${x}" cy="88" rx="10" ry="7.5" fill="#D9652F"/>`)
      .join('');
    // The figure is placed at 122.5, below the picture's end, and the clip cuts him off straight.
    // The paws come after the clipped group and outside it; inside, they would be cut at the same
    // edge and no longer seem to hold it.
    return `<defs><clipPath id="${k}"><rect width="150" height="87"/></clipPath></defs><g clip-path="url(#${k})">${figureAt(75, 122.5, 134, { eyes: 'smile', open: 0.5, smile: 1, ears: 0.5, bust: true, front: '' })}</g>${paws}`;
  }),
  /** For the night on which the assistant stands in a list: he listens. */
  img_dove_assistant_words: scene(
    84,
    54,
    () =>
      `${at(20, 7, speech(46, 33, [21, 41], ['#FFFFFF', '#EFE9FF'], '#8A6BE8', 13))}${spark(39, 24, 10, '#EE43B2')}${spark(53, 17, 5, '#20B8D8')}${spark(53, 31, 4, '#FFB52E')}${spark(8, 18, 6, '#FFE07A')}${spark(76, 40, 6, '#8FF0FF')}`,
  ),
  img_dove_velkor_gpt_0: scene(
    260,
    74,
    () =>
      `${letters(130, 52, 'Pako AI', { size: 48 })}${glitter([
        [22, 26, 9],
        [238, 20, 10],
        [232, 58, 6],
      ])}`,
  ),
  img_dove_velkor_gpt_1: scene(
    375,
    280,
    () =>
      `${halo(188, 160, 184, 118, '#FFB8E6', 0.75)}${rings(188, 203, { size: 120, grow: 28, flat: 0.34, count: 3, width: 7, opacity: 0.25 })}${figureAt(188, 262, 222, { ...HELPER, left: [-150, -170], right: [168, -196] })}${at(14, 40, speech(96, 52, [80, 66], ['#FFFFFF', '#EAF4FF'], '#A9C6FF', 18) + object('books', 28, 5, 40))}${at(270, 24, speech(90, 52, [14, 66], ['#FF9BDD', '#EE43B2'], '#B61A78', 18) + object('light-bulb', 25, 5, 40))}${at(12, 132, speech(66, 44, [72, 22], ['#7DF0DF', '#2FC9C0'], '#0A7C82', 15) + sign('translate-bold', 33, 22, 26))}${at(300, 122, speech(62, 44, [-7, 22], ['#FFE07A', '#FFB52E'], '#C75C12', 15) + sign('image-bold', 31, 22, 26))}`,
  ),
  img_dove_velkor_gpt_2: scene(300, 56, () => ribbon(150, 26, 226, 'Hỏi gì cũng biết!', 'pink', 20)),
  img_dove_pako_empty: scene(200, 200, () => {
    const k = uid('pe');
    // The ground is a full square without round corners. The spread keeps the helper's headset and
    // face, and just the right arm and the mouth are set anew.
    return `<defs>${fade(k, 0, 0, 0, 200, ['#BFE8FF', '#8FB4FF', '#8E7DF5'])}</defs><rect width="200" height="200" fill="url(#${k})"/>${rings(150, 50, { size: 50, grow: 30, opacity: 0.25 })}${halo(100, 120, 90, 76)}${figureAt(100, 176, 150, { ...HELPER, right: [190, -232], open: 0.55 })}`;
  }),
  ...Object.fromEntries(TOUR.map((_, i) => [`img_dove_tooltip_copilot_step_${i + 1}`, hint(i)])),

  // The mascot's day and the bar below it
  img_dove_feed: round(['#FFE9A8', '#FFB347', '#E8701A'], MOODS.eating),
  img_dove_sleep: round(
    ['#A9A4FF', '#5B4BE0', '#24106E'],
    { ...MOODS.sleeping, front: '' },
    object('crescent-moon', 100, 16, 30),
  ),
  img_dove_play: round(['#A6FFF3', '#2FC9C0', '#0A6E78'], {
    ...MOODS.happy,
    front: '',
    left: [-60, -86],
    right: [62, -86],
    held: laid(careTile('play', 0, 0, 96).match(/<svg x="6"[\s\S]*<\/svg>/)?.[0] ?? '', 0, -84, 150),
  }),
  img_dove_navi_bar: scene(390, 104, () => {
    const k = uid('nb');
    // The outline is flat at 26 and swells to 4 around x 195, the middle of 390. Both slopes
    // mirror each other, from 146 to 195 and from 195 to 244, so a change on one side needs the
    // same on the other.
    const bar =
      'M30 26H146C158 26 160 4 195 4C230 4 232 26 244 26H360A24 24 0 0 1 384 50V76A24 24 0 0 1 360 100H30A24 24 0 0 1 6 76V50A24 24 0 0 1 30 26Z';
    // The colours are copied before they are reversed, because reverse works in place and would
    // turn the shared palette for everyone who reads it later. The two light strokes stop at 142
    // and 248, before the swelling starts.
    return `<defs>${fade(k, 0, 0, 0, 100, [...C.navBarGradientBg].reverse())}</defs><path d="${bar}" fill="url(#${k})" stroke="#5E8DF5" stroke-width="1.500"/>${line('M40 28H142M248 28H350', '#FFFFFF', 1.6, 'opacity=".35"')}`;
  }),
  img_loading_bg: ground(
    () =>
      `${sky(390, 844, ['#2436A6', '#386DDF', '#5B4BE0', '#9248E5'], { ring: [195, 420], count: 36 })}${halo(195, 400, 190, 200, '#FFB8E6', 0.45)}${planet(318, 150, 30)}${planet(60, 640, 20, ['#FFE9A8', '#FFB347', '#E8701A'], '#FFFFFF')}${cloud(60, 800, 1.9, 0.22)}${cloud(330, 812, 2.1, 0.22)}`,
  ),

  // Music
  img_nct_bg: ground(
    () =>
      `${sky(390, 844, ['#24106E', '#5A1F9A', '#C0307E', '#5A1F9A'], { ring: [195, 300], count: 20 })}${equalizer(
        24,
        830,
        Array.from({ length: 38 }, (_, i) => 40 + ((i * 53) % 90)),
      )}`,
  ),
  img_nct_playing_bg: scene(375, 420, () =>
    card(
      375,
      420,
      `${halo(188, 190, 180, 170, '#FF9BDD', 0.5)}${equalizer(
        20,
        412,
        Array.from({ length: 38 }, (_, i) => 14 + ((i * 37) % 44)),
      )}`,
      { face: ['#7136EF', '#A33CC8', '#E31D93'], edge: '#3B0F6E', r: 28, ring: [188, 190] },
    ),
  ),
  img_nct_audio_disc: scene(300, 300, () => {
    const k = uid('ad');
    // Grooves lie 12 apart, between the label's radius of 62 and the disc's of 146.
    const grooves = [138, 126, 114, 102, 90]
      .map(
        (r) =>
          `<circle cx="150" cy="150" r="${r}" fill="none" stroke="#7F6FE8" stroke-width="1.200" opacity=".5"/>`,
      )
      .join('');
    // A wedge from the centre to the disc's edge, 0.55 radians or about 32 degrees wide. The short
    // way round is right for the arc as long as the wedge stays under half a turn. The two calls
    // use -2.5 and 0.64, about π apart, so the gleams lie opposite each other as on a real record.
    const gleam = (a: number) =>
      `<path d="M150 150L${(150 + 146 * Math.cos(a)).toFixed(1)} ${(150 + 146 * Math.sin(a)).toFixed(1)}A146 146 0 0 1 ${(150 + 146 * Math.cos(a + 0.55)).toFixed(1)} ${(150 + 146 * Math.sin(a + 0.55)).toFixed(1)}Z" fill="#FFFFFF" opacity=".13"/>`;
    // The label's gradient takes the same id with an l behind it, so one uid serves both. The
    // label is painted after the gleams and hides the point where they meet. A pink disc of 149
    // under the one of 146 leaves a rim of 3, and the slanting orbit goes over everything.
    return `<defs>${glow(k, 110, 90, 230, ['#4B38B8', '#24106E', '#14104A'])}${fade(`${k}l`, 80, 80, 220, 220, ['#FF9BDD', '#E31D93', '#8E7DF5'])}</defs><circle cx="150" cy="150" r="149" fill="#EE43B2"/><circle cx="150" cy="150" r="146" fill="url(#${k})"/>${grooves}${gleam(-2.5)}${gleam(0.64)}<circle cx="150" cy="150" r="62" fill="url(#${k}l)"/><path d="M222 132A78 18 -14 0 1 76 170" fill="none" stroke="#FFE7A8" stroke-width="7" stroke-linecap="round"/>`;
  }),
  img_nct_playing_title: scene(240, 40, () => letters(120, 28, 'Giai điệu vũ trụ', { size: 25 })),
  img_nct_playing_footer: scene(300, 36, () =>
    letters(150, 24, 'Bật nhạc lên, vũ trụ đang nghe', { size: 17 }),
  ),

  // Rankings
  img_dove_rank_rule_bg: scene(335, 58, () => {
    const k = uid('rr');
    // Just the upper corners are round; the foot is cut straight at 58. The pale curves run out to
    // the right edge, while trophy and spark keep to the left.
    return `<defs>${fade(k, 0, 0, 335, 58, ['#8E7DF5', '#E553A9', '#FF9A4C'])}</defs><path d="M0 20A20 20 0 0 1 20 0H315A20 20 0 0 1 335 20V58H0Z" fill="url(#${k})"/>${line('M214 54Q262 8 320 8M246 54Q282 22 328 20M278 54Q302 36 330 32', '#FFFFFF', 6, 'opacity=".16"')}${object('trophy', 14, 9, 40)}${spark(64, 18, 5, '#FFFFFF')}`;
  }),
  img_dove_bxh_bg: scene(
    260,
    210,
    () =>
      `${halo(130, 118, 126, 90, '#C9D9FF', 0.8)}${object('trophy', 146, 66, 92)}${figureAt(96, 192, 154, { ...POSES.thinking, turn: 0.4 })}`,
  ),
  img_dove_bxh_hall_of_fame_bg: scene(390, 160, () => podium('#2A1F90')),
  img_dove_bxh_hall_of_fame_low_bg: scene(390, 92, () => lowPodium('#2A1F90')),

  // Quizzes
  img_quiz_rule_banner: scene(335, 436, () =>
    card(
      335,
      436,
      `${figureAt(280, 100, 92, { ...POSES.thinking, front: '' })}${letters(20, 48, 'Đố vui', { size: 32, anchor: 'start' })}${text(21, 76, 'Trả lời trước khi hết giờ nhé!', { size: 13, weight: 500 })}
    ${rule(106, disc('pink', sign('timer-bold', 48, 48, 48)), 'Nhanh tay lẹ mắt', 'Trả lời càng sớm, điểm càng cao')}${rule(176, disc('teal', icon(20, 18, 56, star('green'))), 'Ngôi sao xanh', 'Đổi sang một câu hỏi khác')}${rule(246, disc('blue', at(48, 104, figureAt(0, 0, 112, { bust: true, eyes: 'smile', smile: 1 }))), 'Thiên thần Pako', 'Bỏ bớt một nửa đáp án sai')}${rule(316, disc('violet', icon(20, 18, 56, star('gold'))), 'Ngôi sao hy vọng', 'Nhân đôi điểm của câu hỏi')}${text(168, 408, 'Đúng càng nhiều, quà càng lớn!', { size: 13, anchor: 'middle' })}`,
      { face: ['#8E7DF5', '#4A5CE0', '#20A8F0'], r: 24, ring: [270, 60] },
    ),
  ),
  img_dove_done_quiz_bg: scene(390, 472, sun),
  img_dove_fail_quiz_bg: scene(390, 352, scoreCard),
  imgDovePuzzleQuestionBoard: scene(
    338,
    84,
    () =>
      `${paper(2, 2, 334, 76, { r: 20, face: ['#FFFFFF', '#FFF3DC'], edge: '#D98F3A' })}<rect x="9" y="9" width="320" height="62" rx="14" fill="none" stroke="#F0B45A" stroke-width="1.600" stroke-dasharray="5 5"/>`,
  ),
  imgDovePuzzlePako: scene(210, 160, puzzled),
  imgDoveCompletePuzzleKeyword: scene(390, 318, found),
});
