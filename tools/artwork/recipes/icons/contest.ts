/** The school contests: marks of missions and levels, lotuses, the quiz with its lifelines, the ranking's figures. */
import { MOODS, spark } from '../../acts';
import { at, fade, glow, r1, svg, uid } from '../../draw';
import { glyph, hexagon, sign, thing, tool, voucher, zorbit } from '../../icons';
import { C, INK, moonlit } from '../../palette';
import { pako, type Act, type Piece } from '../../pako';
import { laid, prop, topped } from '../../props';
import { byKey, figure, onGrid, trimmed, type Recipe } from '../../recipe';
import { cash, closed, disc, lotus, marked, point, solid, star, type Pigment } from '../../shapes';
import { icon, plate } from '../../ui';

/** The six levels from the first to the last: their theme colours and the pigments that go with them. */
const LEVELS = Object.values(C.bts2024MarkGradient);
/**
 * Runs parallel to LEVELS: pennant(i) takes its gradient from LEVELS[i] and its lotus from
 * PIGMENTS[i], so both lists need the same order and length. The 2025 entries use the indexes 0 to
 * 5, which is the whole of this list.
 */
const PIGMENTS: Pigment[] = ['gold', 'orange', 'pink', 'violet', 'teal', 'blue'];
/**
 * Builds numbered entries to be spread into the recipes. `recipe` gets indexes from 0, while the
 * keys count from 1: index 0 gives icBts2024MissionMark_LEVEL_1 with the colours of LEVELS[0]. The
 * count must not exceed the list that the callback reads.
 */
const levels = (count: number, recipe: (index: number) => [string, Recipe]) =>
  Object.fromEntries(Array.from({ length: count }, (_, i) => recipe(i)));

/**
 * The fill is switched off because SVG would otherwise fill the path in black. Round caps reach
 * half the width beyond both ends, so a line of width 40 is 20 units longer at either end than its
 * path says.
 */
const line = (d: string, color: string, width: number) =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

/** A round mark on the progress bar, its middle free for a number. */
const roundMark = ([light, dark]: readonly string[]) => {
  const k = uid('rm');
  // Painted from the bottom up: the dark disc, a quarter-strength veil of INK to deepen it, then a
  // white disc 5 units higher that leaves only a crescent of the edge in sight. The gradient disc
  // of radius 34 on the white one of 40 leaves a rim of 6. The outermost points are y 7 and y 92,
  // inside the 96 grid.
  return `<defs>${fade(k, 20, 8, 76, 88, [light, dark])}</defs><circle cx="48" cy="52" r="40" fill="${dark}"/><circle cx="48" cy="52" r="40" fill="${INK}" opacity=".25"/><circle cx="48" cy="47" r="40" fill="#FFFFFF"/><circle cx="48" cy="47" r="34" fill="url(#${k})"/>${line('M23 39A26 26 0 0 1 37 24', '#FFFFFF', 5)}`;
};
/**
 * Light before dark, the order in which roundMark takes its pair apart, so it can stand wherever
 * an entry of LEVELS can.
 */
const OFF = ['#A9B9F5', '#5467C4'];

/** What a school day is made of: one thing for each place within a level. */
const SCHOOL = [
  'backpack',
  'pencil',
  'open-book',
  'triangular-ruler',
  'microscope',
  'globe-showing-asia-australia',
  'artist-palette',
  'soccer-ball',
  'musical-keyboard',
  'graduation-cap',
];
/**
 * Stacks plate, thing and, when locked, a small lock badge. Both states share one geometry and
 * differ in colours and badge, so a mark does not shift when it is unlocked.
 */
function missionMark(name: string, locked: boolean) {
  const body = thing(name, locked ? { shadow: false, paint: moonlit } : { shadow: false });
  // Two discs of radius 44, the lower one 4 units down, make the raised edge and reach from y 3 to
  // y 95. The inner disc of 38 leaves a rim of 6.
  const plate = `<circle cx="48" cy="51" r="44" fill="${locked ? '#3A4698' : '#7FA6E8'}"/><circle cx="48" cy="47" r="44" fill="${locked ? '#7C8BEB' : '#FFFFFF'}"/><circle cx="48" cy="47" r="38" fill="${locked ? '#4F5EC0' : '#E1F8FF'}"/>`;
  const shut = `<circle cx="76" cy="76" r="18" fill="#FFFFFF"/><circle cx="76" cy="76" r="14" fill="#4B38B8"/>${closed(76, 74.5, 20)}`;
  // At 0.67 a drawing on the 96 grid is about 64 units wide, so starting at x 16 it ends near 80
  // and sits in the middle. The badge comes last because it overlaps the thing's lower right
  // corner.
  return `${plate}${at(16, 14, body, 0.67)}${locked ? shut : ''}`;
}

/** The badge of a level in the history of points: a pennant for the number, a lotus below. */
const pennant = (i: number): Recipe => ({
  width: 52 * 3,
  // The canvas is 52 by 48 and the picture 52 * 3 pixels wide, so one unit is one point here,
  // unlike on the 96 grid.
  draw: () => {
    const k = uid('pe');
    const [light, dark] = LEVELS[i];
    // The 6-wide stroke with round joins rounds the corners and adds 3 units outside the path: the
    // pennant spans x 5 to 47 and touches y 0. The darker copy, 2 lower, must come first to show
    // as an edge. The lotus at 0.27 is about 26 wide, so from x 13 it is centred on 26, and from y
    // 22 it ends just above 48.
    return svg(
      52,
      48,
      `<defs>${fade(k, 0, 0, 0, 34, [light, dark])}</defs><path d="M8 3H44V26L26 36L8 26Z" transform="translate(0 2)" fill="${dark}" stroke="${dark}" stroke-width="6" stroke-linejoin="round"/><path d="M8 3H44V26L26 36L8 26Z" fill="url(#${k})" stroke="url(#${k})" stroke-width="6" stroke-linejoin="round"/>
      ${at(13, 22, lotus(PIGMENTS[i]), 0.27)}`,
    );
  },
});

/** The wheel of fortune. */
function wheel() {
  // Four colours go twice around eight slices. As 8 is a multiple of 4, the last slice also
  // differs from the first one beside it.
  const colors = ['#EE43B2', '#FFD25C', '#2FC9C0', '#8E7DF5'];
  const slices = Array.from({ length: 8 }, (_, i) => {
    // Slices are 45 degrees wide and start half a slice early: slice 0 runs from -22.5 to 22.5
    // degrees, so it lies centred beneath the pointer.
    const [a, b] = [i, i + 1].map((n) => (n * Math.PI) / 4 - Math.PI / 8);
    // Angles run clockwise from the top, hence sine for x and minus cosine for y. At -22.5 degrees
    // this gives about (35, 19.6).
    const p = (angle: number) => `${r1(48 + 34 * Math.sin(angle))} ${r1(51 - 34 * Math.cos(angle))}`;
    // The arc flags 0 1 choose the short way round, clockwise, which suits a slice of less than
    // half a turn.
    return `<path d="M48 51L${p(a)}A34 34 0 0 1 ${p(b)}Z" fill="${colors[i % 4]}"/>`;
  }).join('');
  // The hub is painted after the slices to cover the point where they meet, and the pointer last,
  // its tip at y 23 reaching 6 units into the slices.
  return `<circle cx="48" cy="55" r="40" fill="#8A4310"/><circle cx="48" cy="51" r="40" fill="#FFB52E"/>${slices}<path d="M17 43A32 32 0 0 1 34 22" fill="none" stroke="#FFFFFF" stroke-width="5" stroke-linecap="round" opacity=".8"/>
    <circle cx="48" cy="51" r="11" fill="#FFFFFF"/>${spark(48, 51, 7, '#E31D93')}<path d="M38 5H58L48 23Z" fill="#E31D93" stroke="#FFFFFF" stroke-width="4" stroke-linejoin="round"/>`;
}

/** The plastic stool that stands in front of every school gate. */
const stool = () =>
  `<ellipse cx="48" cy="86" rx="36" ry="4.500" fill="#10186B" opacity=".22"/><path d="M30 36L26 76H36L39 40M66 36L70 76H60L57 40" fill="#0E6E62" stroke="#0E6E62" stroke-width="4" stroke-linejoin="round"/>
  ${solid('M22 34L13 82H25L31 52H65L71 82H83L74 34Z', 'green', { round: 6, drop: 2 })}<path d="M34 55H62L64 64H32Z" fill="#14826A"/>${solid('M19 18H77A6 6 0 0 1 83 25L81 33H15L13 25A6 6 0 0 1 19 18Z', 'green', { round: 6, shine: 'M20 24H34', inside: '<ellipse cx="50" cy="26" rx="9" ry="3.500" fill="#14826A"/>' })}`;

/**
 * The transforms apply from right to left: size, turn, mirror, then the move to the shoulder.
 * Because the mirror follows the turn, one angle serves both sides, with `s` as -1 or 1.
 */
const feather = (s: number, turn: number, size: number, color: string) =>
  `<path d="M0 0C30 -34 92 -40 128 -12C104 20 40 30 0 0Z" fill="${color}" transform="translate(${s * 118} -170) scale(${s} 1) rotate(${turn}) scale(${size})"/>`;
const ANGEL: Piece[] = [
  {
    // On either side the bluest and lowest feather comes first and the white, highest one last, so
    // the lighter ones overlap the darker.
    back: () =>
      [-1, 1]
        .map(
          (s) =>
            `${feather(s, 34, 0.85, '#C9D9FF')}${feather(s, 4, 1.05, '#E3ECFF')}${feather(s, -28, 1.15, '#FFFFFF')}`,
        )
        .join(''),
    // No cx is given, so the rings centre on x 0. The darker ring lies 4 units below the light one
    // and shows as its underside.
    head: () =>
      '<ellipse cy="-402" rx="86" ry="24" fill="none" stroke="#E8860F" stroke-width="17"/><ellipse cy="-406" rx="86" ry="24" fill="none" stroke="#FFD95C" stroke-width="15"/><path d="M-78 -412A82 20 0 0 1 -20 -426" fill="none" stroke="#FFFFFF" stroke-width="6" stroke-linecap="round"/>',
  },
];
const angel: Act = { wear: ANGEL, eyes: 'smile', smile: 1, moon: 'glad', left: [-30, -92], right: [32, -92] };

/** A lifeline of the quiz: dim until it can be used. */
const lifeline = (body: () => string, pigment: Pigment, ready: boolean) =>
  onGrid(
    56,
    () =>
      `<circle cx="48" cy="48" r="47" fill="${ready ? '#FFE476' : '#6A7AD6'}"/>${at(4, 4, disc(ready ? pigment : 'moonlight', ''), 0.92)}<g${ready ? '' : ' opacity=".55"'}>${at(20, 18, body(), 0.58)}</g>`,
  );
/**
 * The figure's drawing rises into negative y from its origin, so the origin is put at y 104, below
 * the 96 grid, to bring the head into view.
 */
const face = () => at(48, 104, pako({ bust: true, wear: [], eyes: 'smile', smile: 1 }), 0.28);

/** The medal of the second, lifted by both ends of its ribbon. */
function silver() {
  const k = uid('si');
  // The ribbon starts at (-118, -330) and (118, -330), 12 units above the `left` and `right`
  // points of viz2025_rank_myschool_top2; move them together. Its inner ends lie beneath the
  // discs, which therefore come later.
  return `<defs>${glow(k, -30, -500, 150, ['#FFFFFF', '#D5DEFA', '#8797D6'])}</defs>${line('M-118 -330L-44 -420M118 -330L44 -420', '#8E7DF5', 40)}<circle cy="-452" r="96" fill="#5E6FC9"/><circle cy="-464" r="96" fill="url(#${k})"/><circle cy="-464" r="70" fill="none" stroke="#FFFFFF" stroke-width="9" opacity=".8"/>
    <text y="-428" text-anchor="middle" font-family="Grandstander" font-weight="600" font-size="104" fill="#4B38B8">2</text>`;
}

/**
 * One value worn in two pictures, viz2025_home_icon_tich_diem and viz2025_rank_myschool_top1, so a
 * change here shows in both.
 */
const CAP = topped(() => thing('graduation-cap', { shadow: false }), 230, -322);

/** A round place of the contest's home. */
const button = (name: string) =>
  onGrid(
    44,
    () =>
      `${plate(0, 0, 96, 96, { r: 45, face: ['#8E7DF5', '#4B36B8'], edge: '#241A7E', drop: 7, rim: 0.5 })}${icon(17, 14, 62, tool(name, { line: '#FFFFFF', tone: '#EE43B2' }))}`,
  );

/**
 * In viz2025_home_icon_tich_diem the replace calls look for the exact text of two moves. A search
 * without a match leaves the string as it is, so the numbers given to `at` and those searched for
 * must stay equal.
 */
export const recipes = byKey('BaseIcons', {
  // 2024
  ...levels(5, (i) => [`icBts2024MissionMark_LEVEL_${i + 1}`, onGrid(44, () => hexagon(LEVELS[i]))]),
  ...levels(5, (i) => [`icBts2024MissionMarkRound_LEVEL_${i + 1}`, onGrid(56, () => roundMark(LEVELS[i]))]),
  icBts2024MissionMark_default: onGrid(44, () => hexagon(['#FFA6D4', '#BD7098'])),
  icBts2024UndoneMissionMark: onGrid(44, () => hexagon(OFF)),
  icBts2024LevelUndone: onGrid(40, () => roundMark(OFF)),
  icBts2024LevelDone: onGrid(40, () => marked(roundMark(['#F664CD', '#E31D93']), 'check-fat-fill', 'teal')),
  icBts2024MissionDoneTick: onGrid(32, () => sign('check-circle-fill', 48, 48, 92, '#47DCD1')),
  icBts2024MissionLock: onGrid(28, () => glyph('lock-simple')),
  icBts2024Reward: onGrid(48, () => marked(thing('wrapped-gift', { shadow: false }), 'star-fill', 'pink')),
  icBts2024PointHistory: onGrid(48, () => marked(point(), 'clock-bold', 'violet')),
  icBts2024Voucher: onGrid(48, () => marked(voucher(), 'plus-bold', 'teal')),
  icBts2024SandClock: onGrid(50, () => thing('hourglass-not-done')),
  icBts2024DoubleBadge: onGrid(90, () => {
    const rays = Array.from({ length: 16 }, (_, i) => {
      // Even points lie at 44 and odd ones at 34, so the 16 points make a star of eight tips: the
      // first is (48, 3), the next about (61, 15.6).
      const r = i % 2 ? 34 : 44;
      return `${r1(48 + r * Math.sin((i * Math.PI) / 8))} ${r1(47 - r * Math.cos((i * Math.PI) / 8))}`;
    }).join('L');
    // join put an L only between the points, so M and Z are added here to open and close the
    // outline.
    return `${solid(`M${rays}Z`, 'gold', { round: 5 })}<circle cx="48" cy="47" r="28" fill="#E31D93"/><text x="47" y="58" text-anchor="middle" font-family="Grandstander" font-weight="600" font-size="32" fill="#FFFFFF">x2</text>`;
  }),

  // 2025
  icViz2025SandClock: onGrid(
    50,
    () => `${thing('hourglass-done')}${spark(18, 18, 8)}${spark(80, 26, 6, '#FF8AD6')}`,
  ),
  ...levels(6, (i) => [`viz2025_home_mission_pass_lotus${i + 1}`, onGrid(44, () => lotus(PIGMENTS[i]))]),
  ...levels(6, (i) => [`viz2025_home_mission_lotus${i + 1}`, onGrid(44, () => lotus(PIGMENTS[i], false))]),
  ...levels(6, (i) => [`viz2025_point_history_LEVEL_${i + 1}`, pennant(i)]),
  ...levels(10, (i) => [
    `icViz2025UndoneMissionMarkLevel${i + 1}`,
    onGrid(44, () => missionMark(SCHOOL[i], false)),
  ]),
  ...levels(10, (i) => [
    `icViz2025UndoneMissionMarkLockLevel${i + 1}`,
    onGrid(44, () => missionMark(SCHOOL[i], true)),
  ]),
  icViz2025UndoneMissionMark: onGrid(44, () => missionMark('school', false)),
  viz2025_home_icon_tich_diem: trimmed(
    139,
    () =>
      `${at(-330, -10, lotus('pink'), 1.9)}${at(216, -36, lotus('teal'), 1.6)}${pako({ ...MOODS.success, hop: 0, wear: CAP, front: `${laid(point(), -196, -330, 104, -10)}${laid(point('gold'), 204, -338, 118, 10)}` })}`
        .replace('translate(-330 -10)', 'translate(-330 -170)')
        .replace('translate(216 -36)', 'translate(196 -146)'),
    139 / 96,
  ),
  // Its lower part stays free, so that the winner's step is the highest.
  viz2025_rank_myschool_top1: {
    width: 68 * 3,
    // A fixed canvas instead of trimmed, which would cut away the free space. The origin is at y
    // 80 of 108, leaving 28 units below it, and at x 34, half the width.
    draw: () =>
      svg(
        68,
        108,
        at(
          34,
          80,
          pako({
            ...MOODS.success,
            hop: 0,
            front: '',
            lean: 0,
            wear: CAP,
            left: [-62, -76],
            right: [62, -76],
            held: `${prop('trophy', 0, -66, 128)}${spark(-150, -400, 24)}${spark(160, -410, 30)}`,
          }),
          0.162,
        ),
      ),
  },
  viz2025_rank_myschool_top2: trimmed(
    53,
    () =>
      pako({
        coat: 'rose',
        smile: 1,
        open: 0.6,
        ears: 0.3,
        moon: 'glad',
        left: [-118, -318],
        right: [118, -318],
        tail: { tilt: -12, rx: 168 },
        held: silver(),
      }),
    53 / 76,
  ),
  viz2025_rank_myschool_top3: trimmed(
    31,
    () =>
      pako({
        level: 0,
        open: 0.4,
        right: [118, -230],
        held: `${line('M118 -236Q60 -420 20 -560', '#F59CD9', 8)}<path d="M4 -560L36 -560L20 -580Z" fill="#C24A12"/><ellipse cx="20" cy="-680" rx="98" ry="112" fill="#FF8F3A"/><path d="M-50 -700A74 84 0 0 1 -6 -758" fill="none" stroke="#FFFFFF" stroke-width="15" stroke-linecap="round"/>${spark(34, -664, 44, '#FFFFFF')}`,
      }),
    31 / 79,
  ),
  bts_2025_quiz_green_chair: onGrid(72, stool),
  bts_2025_quiz_green_star: onGrid(
    72,
    () => `${star('gold')}${spark(82, 20, 9, '#F59CD9')}${spark(14, 72, 7, '#FFFFFF')}`,
  ),
  bts_2025_quiz_angle_pako: figure(84, angel),
  bts_2025_quiz_blue_star: lifeline(stool, 'blue', false),
  bts_2025_quiz_blue_star_focus: lifeline(stool, 'blue', true),
  bts_2025_quiz_pako_star: lifeline(face, 'violet', false),
  bts_2025_quiz_pako_star_focus: lifeline(face, 'violet', true),
  bts_2025_quiz_lucky_star: lifeline(star, 'pink', false),
  bts_2025_quiz_lucky_star_focus: lifeline(star, 'pink', true),
  bts_2025_quiz_ic_point: trimmed(64, () => `${lotus('pink')}${spark(90, 12, 9)}`, 64 / 60),
  bts_2025_quiz_ic_spin: onGrid(64, wheel),
  bts_2025_ic_turn: onGrid(24, wheel),
  bts_2025_ic_time: onGrid(28, () => disc('orange', sign('clock-bold', 48, 47, 58))),
  bts_2025_ic_money: onGrid(28, cash),
  icViz2025Left: onGrid(20, () => sign('caret-left-fill', 48, 48, 96)),
  icViz2025IcZorbit: onGrid(28, zorbit),
  icVIZ2025icShare: button('share-network'),
  icVIZ2025icTurn: button('arrows-clockwise'),
  icVIZ2025icNotification: button('bell'),
  icVIZ2025icRules: button('scroll'),
});
