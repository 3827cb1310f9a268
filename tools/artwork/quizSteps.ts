/** Knowing and guessing: grounds of the timed quiz and its ends, its rules, the crossword, and the quiz in pictures. */
import { COSTUMES, MOODS, POSES } from './acts';
import { halo, rays } from './cards';
import { at, fade, glow, uid } from './draw';
import { SANTA } from './festivalSteps';
import { ballOf } from './iceSteps';
import { glyph, thing } from './icons';
import { pako, type Piece } from './pako';
import { ground, lines, PROPS, ringBits, soft, sparks, stage, stars } from './places';
import type { Scene } from './season';
import { disc, heart, solid, star, type Pigment } from './shapes';
import { FEET, flakes, king, place, say, sign, step, warm, whole, type Scenery } from './step';
import { melting } from './summit';
import { icon, plate, text } from './ui';
import { cloud } from './world';

/**
 * FEET gives the point where a standing figure is set. It is read once here, and the steps below
 * place figures at X, Y or a few units off it, so a change in FEET moves them together.
 */
const [X, Y] = FEET;
const { pine, palm } = PROPS;
/**
 * Pairs of colours for the hills. WATER and the scene of the right answer both use them, so the
 * winter steps keep the same snow.
 */
const SNOW = [
  ['#DCEBFF', '#8FB0F5'],
  ['#F4FAFF', '#A9C4FA'],
];
/**
 * The last scene spreads this into a new object to change only the ring, which leaves the shared
 * floor as it is for the other steps.
 */
const ICE = { top: ['#FFFFFF', '#C4DCFF', '#6F93EC'], wall: ['#5A83E8', '#2238A0'], ring: '#FFB52E' };

/** A studio: rays of light behind the board. */
const studio = () =>
  `${ground(['#0F1C78', '#1A44B4', '#1878BC', '#1650A8', '#131E72'])}${rays(195, 330, 620, { count: 20, color: '#8FF6FF', opacity: 0.2 })}${halo(195, 330, 240, 130, '#7DF0FF', 0.3)}`;

/** Passed and not yet: the score, Pako and the stage come with the app. */
const passed = () =>
  `${ground(['#1B1470', '#3A2CB8', '#7A3CD0', '#E553A9', '#FFB06A'])}${stars(40, 4, 300)}${rays(195, 420, 700, { count: 24, color: '#FFF0A8', opacity: 0.5 })}${halo(195, 420, 260, 260, '#FFF3B8', 0.6)}${soft(cloud(10, 720, 2.6, 0.8, '#FFC9E8') + cloud(384, 736, 2.6, 0.8, '#FFC9E8'), 2)}${ringBits(26, 8, [6, 210, 90, 420])}${ringBits(26, 3, [296, 210, 90, 420])}`;
/**
 * The upper clouds are drawn with a softness of 9 and the lower ones with 2. Only the lower pair
 * goes through melting, between 660 and 740.
 */
const notYet = () =>
  `${ground(['#141B66', '#24429E', '#4A78C8', '#8FA6E8', '#5A5FC8'])}${stars(22, 6, 140)}${halo(300, 150, 200, 160, '#BFE0FF', 0.4)}${soft(cloud(50, 350, 1.7, 0.4, '#9DB8F0') + cloud(350, 420, 2, 0.4, '#9DB8F0'), 9)}${melting(soft(cloud(20, 720, 2.8, 0.7, '#B8C9FA') + cloud(380, 710, 2.8, 0.7, '#B8C9FA'), 2), 660, 740)}`;

// Rules --------------------------------------------------------------------------------------------------------------

const angel = () => {
  // The clip path and its reference must carry the same id, and an id counts for the whole SVG
  // document. It is therefore asked for inside the function, anew for each drawing, and not once
  // for the module.
  const k = uid('an');
  // The bust is set at 104, below the 96 grid, and the circle of radius 38 cuts it to the disc.
  // The ring over the head comes after the clipped group on purpose: its stroke reaches from -0.5
  // to 18.5, while the clip begins at 9, so inside the group its upper half would be lost.
  return `${disc('blue', `<clipPath id="${k}"><circle cx="48" cy="47" r="38"/></clipPath><g clip-path="url(#${k})">${at(48, 104, pako({ bust: true, eyes: 'smile', smile: 1, open: 0.6 }), 0.27)}</g>`)}<ellipse cx="48" cy="9" rx="22" ry="6.500" fill="none" stroke="#E8A21A" stroke-width="6"/><ellipse cx="48" cy="7.500" rx="22" ry="6.500" fill="none" stroke="#FFE98A" stroke-width="4"/>`;
};
/**
 * The art is a function and not a finished string, so each sheet draws its own, with its own ids.
 * The order here is the order on the sheet, and the sheet has room for four rows.
 */
const RULES: [name: string, words: string, art: () => string][] = [
  [
    'Nhanh tay lẹ mắt',
    'Trả lời càng sớm, điểm càng cao',
    () => disc('pink', icon(22, 20, 52, glyph('timer'))),
  ],
  ['Ngôi sao xanh', 'Đổi sang một câu hỏi khác', () => star('teal')],
  ['Thiên thần Pako', 'Bỏ bớt một nửa đáp án sai', angel],
  ['Ngôi sao hy vọng', 'Nhân đôi điểm của câu hỏi', () => star()],
];
/**
 * Colours of one rules sheet. The title colour also serves the names of the rules and the closing
 * line; row is the strip that shows 3 units below each white card.
 */
interface Ink {
  title: string;
  note: string;
  edge: string;
  row: string;
}
const RED: Ink = { title: '#B3134F', note: '#6A2A4A', edge: '#B3506A', row: '#F0B98A' };
/**
 * Worn by the rules without a feast; the three feast sheets share RED.
 */
const BLUE: Ink = { title: '#2446AE', note: '#2C3A7A', edge: '#5A78D8', row: '#B4C8F5' };
/** The rules are one sheet, whole also on short phones; Pako looks over its edge, dressed for the feast. */
const rules = (title: string, ink: Ink, wear: Piece[]): Scene => ({
  w: 350,
  h: 524,
  // Later shapes cover earlier ones: Pako comes first, the plate hides what hangs below its edge,
  // and the two ellipses at 125 and 225 go over that edge as his paws. Keep lean, front and wear
  // after the spread, or the mood's own values would win.
  draw: () => {
    // Upper edge of the plate, from which all else is measured. The scene's height does not follow
    // it: 108 + 408 + a drop of 7 ends at 523, just inside 524, so moving the sheet down needs a
    // greater h.
    const y = 108;
    // Rows begin 72 apart, at 190, 262, 334 and 406, and the last one ends at 471 with its strip.
    // The closing line stands at 498, so a fifth row, from 478 to 543, would run over it and past
    // the plate, which ends at 516.
    return `${at(175, y + 20, pako({ ...MOODS.happy, lean: 0, front: '', wear }), 0.28)}
      ${plate(0, y, 350, 408, { r: 26, face: ['#FFFDF6', '#FFF0DA'], edge: ink.edge, drop: 7, rim: 1 })}${[-50, 50].map((dx) => `<ellipse cx="${175 + dx}" cy="${y + 4}" rx="12" ry="9" fill="#D9703A"/>`).join('')}${text(175, y + 45, title, { size: 28, face: 'Grandstander', anchor: 'middle', fill: ink.title })}${text(175, y + 68, 'Trả lời trước khi hết giờ nhé!', { size: 14, weight: 500, anchor: 'middle', fill: ink.note })}
      ${RULES.map(([name, words, art], i) => {
        const top = y + 82 + i * 72;
        return `<rect x="16" y="${top + 3}" width="318" height="62" rx="16" fill="${ink.row}"/><rect x="16" y="${top}" width="318" height="62" rx="16" fill="#fff"/>${icon(28, top + 8, 46, art())}${text(88, top + 27, name, { size: 15.5, fill: ink.title })}${text(88, top + 47, words, { size: 13.5, weight: 500, fill: '#2C1148' })}`;
      }).join(
        '',
      )}${text(175, y + 390, 'Đúng càng nhiều, quà càng lớn!', { size: 14, anchor: 'middle', fill: ink.title })}`;
  },
});

// The crossword ------------------------------------------------------------------------------------------------------

const PADDY = ['#0B4A6E', '#1685A0', '#3FC4B0', '#4BC9AE', '#1F8A94'];
const MEADOW = { top: ['#FFF6C8', '#8FDC8A', '#2A9C8C'], wall: ['#1F8F88', '#0B4F6E'], ring: '#EE43B2' };
/**
 * Four circles with radii 120, 172, 224 and 276. Those with an even index are wide and dashed, the
 * others thin and plain. The centre stays at 195, 350 even where the light behind it lies lower.
 */
const drumRings = () =>
  [0, 1, 2, 3]
    .map(
      (i) =>
        `<circle cx="195" cy="350" r="${120 + i * 52}" fill="none" stroke="#fff" stroke-opacity=".13" stroke-width="${i % 2 ? 3 : 9}" ${i % 2 ? '' : 'stroke-dasharray="5 12"'}/>`,
    )
    .join('');
/**
 * Pako stands 4 above the stage's own point. The empty front follows the spread so that it
 * replaces whatever the pose would hold there.
 */
const crossword = () =>
  `${ground(PADDY)}${halo(195, 330, 280, 220, '#F0FFD8', 0.5)}${drumRings()}${stage(195, 780, 186, MEADOW)}${at(195, 776, pako({ ...POSES.thinking, front: '', gaze: [-0.2, -1] }), 0.62)}`;
/** Where a short phone has no room for the ground's foot: the same one, small, on a stage of his own. */
export const puzzled = () =>
  `${stage(105, 122, 102, { ...MEADOW, deep: 12, shade: false })}${at(105, 121, pako({ ...POSES.thinking, front: '', gaze: [-0.2, -1] }), 0.33)}`;
/**
 * Each tile is drawn around its own zero, from -21 to 21, so the turn spins it about its middle
 * and not about the corner of the picture. The list mixes letters and numbers, which TypeScript
 * infers as a union, hence the casts on the coordinates and the turn.
 */
const shuffling = () =>
  `${ground(PADDY)}${halo(195, 430, 280, 260, '#F0FFD8', 0.6)}${drumRings()}${stage(195, 640, 176, MEADOW)}${[
    ['V', 74, 380, -12],
    ['I', 136, 330, 8],
    ['Ệ', 206, 316, -5],
    ['T', 276, 334, 10],
    ['?', 326, 392, -8],
  ]
    .map(([letter, x, y, turn]) =>
      at(
        x as number,
        y as number,
        `${plate(-21, -21, 42, 42, { r: 10, face: ['#5A94FF', '#3D72F4'], edge: '#1F3FA8', drop: 4, rim: 0.6 })}${text(0, 8, letter, { size: 22, weight: 700, anchor: 'middle' })}`,
        1,
        turn as number,
      ),
    )
    .join(
      '',
    )}${at(195, 640, pako({ ...POSES.thinking, front: '', gaze: [0.2, -1] }), 0.6)}${sign(['Đang xếp ô chữ...'], ['Chờ Pako một xíu nha'], { edge: '#0B4A6E', y: 186, size: 30 })}`;
const puzzleTitle = (): Scene => ({
  w: 350,
  h: 112,
  // With paint-order the stroke is laid down first and the fill over it, so 5 of its 10 units show
  // as an outline. In the usual order the stroke would eat into the letters.
  draw: () =>
    `${icon(2, 10, 92, thing('red-paper-lantern', { shadow: false }))}${text(196, 52, 'Ô chữ', { size: 44, face: 'Grandstander', anchor: 'middle', fill: '#FFF3B8', more: 'stroke="#0B4A6E" stroke-width="10" paint-order="stroke" stroke-linejoin="round"' })}${text(196, 92, 'nét Việt', { size: 32, face: 'Grandstander', anchor: 'middle', more: 'stroke="#C2187F" stroke-width="10" paint-order="stroke" stroke-linejoin="round"' })}${icon(284, 22, 62, heart())}${sparks(
      [
        [104, 22, 8],
        [278, 98, 7, '#fff'],
      ],
    )}`,
});
/**
 * The hills go back to front, then the three furrows, then the palms over them. A furrow's control
 * points lie 46 higher than its ends, which lifts its middle by three quarters of that: the one
 * from 724 peaks at 689.5.
 */
const solved = () =>
  `${ground(['#0B4A6E', '#1685A0', '#5AD0B4', '#F0F8B8', '#2A9C9C'])}${halo(195, 360, 280, 240, '#FFFFE0', 0.7)}${rays(195, 350, 620, { count: 24, color: '#FFFFE3', opacity: 0.36 })}${ringBits(18, 6, [6, 214, 62, 280])}${ringBits(18, 9, [322, 214, 62, 280])}<path d="M-10 672C90 620 290 620 400 672V844H-10Z" fill="#4FC08E"/><path d="M-10 704C90 656 290 656 400 704V844H-10Z" fill="#2A9C88"/>${[724, 746, 768].map((d) => `<path d="M-10 ${d}C90 ${d - 46} 290 ${d - 46} 400 ${d}" fill="none" stroke="#E9FFB0" stroke-opacity=".4" stroke-width="3"/>`).join('')}${palm(22, 690, 1.4)}${palm(370, 694, 1.25)}`;

// The quiz in pictures -----------------------------------------------------------------------------------------------

const DROP = 'M48 12C62 34 76 46 76 62A28 27 0 0 1 20 62C20 46 34 34 48 12Z';
/** Seeds of water: the same drop, something else asleep in each. */
const seed = (pigment: Pigment, inside: string) =>
  solid(DROP, pigment, { round: 6, shine: 'M29 62A19 19 0 0 1 35 47', inside: icon(30, 42, 38, inside) });
/**
 * The right answer. The gift, the mixed seeds, the first option and the success scene all take it
 * from here, so the player meets the same seed each time.
 */
const seedling = () => seed('teal', thing('seedling', { shadow: false }));
/**
 * Takes the function and not its result, so nothing is drawn while the table of scenes is being
 * built.
 */
const option = (draw: () => string): Scene => ({ w: 96, h: 96, draw });

/**
 * Shared ground of the gift and the mix-up, which spread it and then add or replace fields. The
 * success scene builds its own from SNOW and ICE, so a change here does not reach it.
 */
const WATER: Scenery = {
  sky: ['#0F2A8E', '#2F7FE0', '#7FD0F8', '#E6FAFF', '#4F8FE8'],
  light: [195, 450, '#F2FFFF', 250],
  hills: SNOW,
  floor: ICE,
  foot: '#12307E',
  night: 12,
};
const trees = () => `${pine(24, 570, 1.4)}${pine(368, 574, 1.5)}`;
/**
 * The two figures stand at 108 and 268, and the seed lies midway, at 188. The hands meet there
 * too: 108 + 176 × 0.45 is about 187, and 268 - 176 × 0.44 about 191. Moving or scaling one figure
 * means setting its hand again. The seed comes after both, so it lies over the hands.
 */
const gift = () =>
  `${place({ ...WATER, far: ballOf(104, 214, 44, ['#F2FFFF', '#8FE3F0', '#2F8FD8'], '#FFE9B8'), mid: trees() })}${at(268, Y - 4, king({ turn: -0.35, left: [-176, -170] }), 0.44)}${at(108, Y + 2, pako({ wear: warm, turn: 0.4, gaze: [0.9, -0.1], open: 0.5, right: [176, -170], moon: 'glad' }), 0.45)}${halo(188, 566, 66, 66, '#E6FFFF', 0.95)}${icon(160, 534, 56, seedling())}${flakes(14)}${say(75, 334, 240, ['Giữ hạt mầm này cẩn thận', 'nhé, nó quý lắm đó!'], [258, 448], 16)}`;
/**
 * Each x, y is the middle of a seed: the halo takes it directly, the 68 wide icon starts 34 before
 * it. The pairs mirror each other about 195. These seeds are written out again in the options, so
 * a change must be made in both places.
 */
const mixedUp = () =>
  `${place({ ...WATER, sky: ['#24106E', '#5B3FE0', '#A07CF5', '#FFD0EC', '#6A4CD8'], light: [195, 430, '#FFF0FA', 250], foot: '#24126E', mid: trees() })}${(
    [
      [70, 430, seed('violet', thing('snowflake', { shadow: false }))],
      [148, 350, seedling()],
      [242, 350, seed('orange', thing('fire', { shadow: false }))],
      [320, 430, seed('pink', heart('cream'))],
    ] as [number, number, string][]
  )
    .map(([x, y, art]) => `${halo(x, y, 52, 52, '#FFFFFF', 0.7)}${icon(x - 34, y - 34, 68, art)}`)
    .join(
      '',
    )}${at(X, Y, pako({ ...POSES.thinking, front: '', wear: warm, gaze: [0, -1] }), 0.56)}${flakes(9)}${sign(['Ơ, lẫn hết rùi!'], ['Hạt nào là của Thuỷ Vương tặng nhỉ?', 'Giúp Pako nhớ lại nha'], { edge: '#22106E' })}`;
const question: Scene = {
  w: 322,
  h: 200,
  draw: () => {
    // One id serves two definitions, the clip as it is and the gradient with a g added.
    const k = uid('pq');
    // The rounded clip holds the whole picture, figures included. The coin with the question mark
    // comes last and covers the place where the hands meet, about 138 to 168, so the picture does
    // not give the answer away.
    return `<clipPath id="${k}"><rect width="322" height="200" rx="14"/></clipPath><g clip-path="url(#${k})"><defs>${fade(`${k}g`, 0, 0, 0, 200, ['#2F7FE0', '#8FD8FA', '#E6F8FF'])}</defs><rect width="322" height="200" fill="url(#${k}g)"/><path d="M0 174C80 148 240 148 322 174V200H0Z" fill="#F4FAFF"/>${pine(26, 178, 0.9)}${pine(300, 180, 0.8)}${at(226, 194, king({ turn: -0.3, left: [-170, -160] }), 0.34)}${at(78, 194, pako({ wear: warm, turn: 0.4, gaze: [0.9, 0], open: 0.5, right: [170, -160] }), 0.35)}${halo(151, 128, 50, 50, '#FFFFFF', 0.95)}<circle cx="151" cy="130" r="23" fill="#C98736"/><circle cx="151" cy="127" r="23" fill="#FFD15C"/>${text(151, 137, '?', { size: 28, face: 'Grandstander', anchor: 'middle', more: 'stroke="#B1530C" stroke-width="4" paint-order="stroke"' })}</g>`;
  },
};
/**
 * The raised hands land at about 133 and 258, the two sides of the seed, which is 126 wide from
 * 132. Changing the figure's scale or the icon's size alone would pull them apart.
 */
const right = () =>
  `${place({ sky: ['#0F4A8E', '#1FA0B8', '#8FF0D8', '#F4FFD8', '#2FA8B0'], light: [195, 450, '#FFFFE3', 270], hills: SNOW, floor: { ...ICE, ring: '#17B9B0' }, foot: '#0F3F7E', night: 10, far: rays(195, 450, 460, { count: 22, color: '#FFFFE3', opacity: 0.45 }), mid: trees() })}${ringBits(16, 5, [10, 250, 70, 300])}${ringBits(16, 8, [310, 250, 70, 300])}${at(X, Y, pako({ ...MOODS.success, front: '', hop: 16, wear: warm, left: [-120, -330], right: [122, -332] }), 0.52)}${halo(195, 410, 90, 90, '#FFFFFF', 0.9)}${icon(132, 334, 126, seedling())}${sign(['Đúng rùi nè!'], ['Hạt mầm nước giờ là của cậu'], { edge: '#0B4A7E' })}`;

/** What the seasons send for their quizzes and crosswords, by the names in their theme. */
export const quizSteps: Record<string, Scene> = {
  quizBg: whole(studio),
  quizRuleBg: whole(
    () =>
      `${ground(['#3A1478', '#8A2C9A', '#E0507E', '#FF9A5A', '#8A2C86'])}${halo(195, 210, 240, 170, '#FFE3A0', 0.8)}${rays(195, 220, 520, { count: 22, color: '#FFF3D0', opacity: 0.26 })}`,
  ),
  quizRuleBanner: rules('Đố vui có thưởng', BLUE, COSTUMES.country),
  'quizRuleBanner-noel': rules('Đố vui Giáng sinh', RED, SANTA),
  'quizRuleBanner-tet': rules('Đố vui ngày Tết', RED, COSTUMES.newYear),
  'quizRuleBanner-love': rules('Đố vui Valentine', RED, []),
  doneQuizBg: whole(passed),
  notDoneQuizBg: whole(notYet),

  puzzleBg: whole(crossword),
  loadingPuzzleBg: whole(shuffling),
  puzzleBanner: puzzleTitle(),
  puzzleCompleteBg: whole(solved),

  quizJourneyBg1: step(gift),
  quizJourneyBg2: step(mixedUp),
  quizJourneyQuizImg: question,
  quizJourneyQuizOptions1: option(seedling),
  quizJourneyQuizOptions2: option(() => seed('violet', thing('snowflake', { shadow: false }))),
  quizJourneyQuizOptions3: option(() => seed('orange', thing('fire', { shadow: false }))),
  quizJourneyQuizOptions4: option(() => seed('pink', heart('cream'))),
  quizJourneySuccessBg: step(right),
};

/** The score is a sun, and Pako has it in both hands; the app writes the figure on it, 108 below the upper edge. */
export const sun = () => {
  const k = uid('pa');
  // The ribbon is one ellipse in two halves with the same ends; only the sweep flag differs. The
  // upper half is drawn before the discs and passes behind the sun, the lower half after them and
  // passes in front. The pink dashes of 17 with gaps of 17 lie on a white line of the same width,
  // which makes the stripes.
  return `${stage(195, 412, 168, { top: ['#FFF8D8', '#FFC46A', '#E8608E'], wall: ['#D0408E', '#6E1C86'], shade: false })}${at(195, 418, pako({ ...MOODS.success, front: '', hop: 14, left: [-132, -318], right: [134, -320] }), 0.6)}
    <defs>${glow(k, 160, 72, 130, ['#FFFDE8', '#FFE07A', '#FFB02E', '#E8701A'])}</defs><path d="M306 86A124 52 -11 0 0 84 132" fill="none" stroke="#B61A78" stroke-width="12"/><circle cx="195" cy="110" r="88" fill="#B1530C"/><circle cx="195" cy="102" r="88" fill="url(#${k})"/><path d="M126 76A74 74 0 0 1 164 35" fill="none" stroke="#fff" stroke-width="9" stroke-linecap="round"/><path d="M306 86A124 52 -11 0 1 84 132" fill="none" stroke="#FFF6EB" stroke-width="16" stroke-linecap="round"/><path d="M306 86A124 52 -11 0 1 84 132" fill="none" stroke="#EE43B2" stroke-width="16" stroke-dasharray="17 17"/>`;
};
/** Not yet: Pako shows the score on a card whose middle lies 236 below the upper edge. */
export const scoreCard = () =>
  `${stage(195, 280, 176, { top: ['#E3EEFF', '#9AB4F5', '#5468CC'], wall: ['#4A5AC0', '#232C86'], ring: '#7DF6E8', shade: false })}${halo(195, 236, 150, 110, '#FFF3C8', 0.55)}${at(195, 264, pako({ ...MOODS.sad, eyes: 'open', brow: -0.8, smile: 0.3, ears: -0.4, gaze: [0, -0.3], moon: 'calm', left: [-85, -114], right: [85, -114] }), 0.72)}
    ${plate(105, 178, 180, 122, { r: 22, face: ['#FFFFFF', '#E3EEFF'], edge: '#7F97D8', drop: 6, rim: 1 })}${[
      [134, 181],
      [256, 181],
    ]
      .map(([x, y]) => `<ellipse cx="${x}" cy="${y}" rx="17" ry="13" fill="#D9703A"/>`)
      .join('')}`;
/** The keyword was found: Pako between two drums of the village. */
export const found = () => {
  const k = uid('dr');
  // The x joins the gradient's id, so the drums at 66 and 324 each have their own. Two drums at
  // one x would share an id.
  const drum = (x: number) =>
    at(
      x,
      272,
      `<defs>${glow(k + x, -14, -18, 62, ['#FFF6C8', '#F5B84A', '#B8681A'])}</defs><path d="M-40 0V18A40 17 0 0 0 40 18V0Z" fill="#8A4A14"/><ellipse rx="40" ry="17" fill="url(#${k}${x})"/><ellipse rx="27" ry="11" fill="none" stroke="#fff" stroke-opacity=".7" stroke-width="2" stroke-dasharray="5 5"/><path d="M0 -8L3 -1L10 0L3 2L0 8L-3 2L-10 0L-3 -1Z" fill="#FFFBE0"/>`,
    );
  // The drums stand 129 to either side of Pako and are drawn after him, so they cover him where
  // they overlap.
  return `${stage(195, 276, 132, { top: ['#FFFDE0', '#FFD98A', '#F0904A'], wall: ['#D9663A', '#8A2A4E'], deep: 12, ring: '#E31D93', shade: false })}${at(195, 276, pako({ ...MOODS.success, front: '', hop: 10, wear: COSTUMES.country }), 0.5)}${drum(66)}${drum(324)}
    ${lines(195, 34, ['Từ khoá đây rùi!'], { size: 33, face: 'Grandstander', fill: '#FFF3B8', more: 'stroke="#0B4A6E" stroke-width="9" paint-order="stroke" stroke-linejoin="round"' })}`;
};
