/** The care of Pako on the home screen and the nodes of the journey maps. */
import { MOODS, POSES, spark } from '../../acts';
import { badPhoto } from '../../cards';
import { at, fade, glow, r1, svg, uid } from '../../draw';
import { hexagon, sign } from '../../icons';
import { pako, type Act } from '../../pako';
import { NIGHT } from '../../palette';
import { byKey, onGrid, type Recipe } from '../../recipe';
import { booklet, marked, phone, PIGMENT, type Pigment } from '../../shapes';
import { bubble, careTile } from '../../ui';

/**
 * `more` is written into the tag as it is, for attributes such as opacity or transform. It must
 * not repeat one already set here, since XML allows an attribute only once per element.
 */
const line = (d: string, color: string, width: number, more = '') =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`;

/** A picture of `w` by `h` points. */
const place = (w: number, h: number, body: () => string): Recipe => ({
  width: w * 3,
  // The canvas has the size of the place in points, so coordinates in `body` are points as well: a
  // node drawn at (47, 38) stands 47 points from the left and 38 from the top in the app's
  // measure.
  draw: () => svg(w, h, body()),
});

/** Pako holds on to the edge of the quiz's board, 14 above the lower end, and watches along. */
const watching = (act: Act) =>
  place(120, 98, () => {
    const k = uid('wa');
    // The clip ends at y 84, which leaves the lower 14 of 98 free, and the figure's origin at y 96
    // lies below it, so its lower part is cut off. The two ellipses stand outside the clipped
    // group because they must reach over the edge, from y 81.5 to 94.5. `act` is spread last, so a
    // caller can override the defaults before it.
    return `<clipPath id="${k}"><rect width="120" height="84"/></clipPath><g clip-path="url(#${k})">${at(60, 96, pako({ lean: 0, front: '', left: null, right: null, ...act }), 0.235)}</g>${[35, 85].map((x) => `<ellipse cx="${x}" cy="88" rx="8" ry="6.500" fill="#D9703A"/>`).join('')}`;
  });

/** The node of a map: a raised disc whose middle stays free for the number. */
function face(x: number, y: number, r: number, pigment: Pigment, rim = '#FFFFFF', drop = 0.12) {
  const k = uid('nf');
  const [light, color, dark] = PIGMENT[pigment];
  // Sizes follow `r`, so a node keeps its proportions. With r 36 and the drop of 0.12 the lower
  // disc sits 4.3 units down, and the face at 0.88 leaves a rim of about 4.3. A drop of 0 hides
  // the edge altogether, which lets a disc of radius 28 fill a place of 56 by 56 exactly. The
  // NIGHT veil covers only the lower disc, since the rim is painted after it.
  return `<defs>${glow(k, x - r * 0.3, y - r * 0.4, r * 1.6, [light, color, dark])}</defs><circle cx="${x}" cy="${y + r * drop}" r="${r}" fill="${dark}"/><circle cx="${x}" cy="${y + r * drop}" r="${r}" fill="${NIGHT}" opacity=".25"/><circle cx="${x}" cy="${y}" r="${r}" fill="${rim}"/>
    <circle cx="${x}" cy="${y}" r="${r1(r * 0.88)}" fill="url(#${k})"/>${line(`M${r1(x - r * 0.66)} ${r1(y - r * 0.24)}A${r1(r * 0.7)} ${r1(r * 0.7)} 0 0 1 ${r1(x - r * 0.24)} ${r1(y - r * 0.66)}`, '#FFFFFF', r * 0.12)}`;
}
/**
 * The teal disc takes 0.8 of the radius and leaves a white ring that parts the badge from the node
 * below: r 9 gives 7.2 and a ring of 1.8. Callers append it after the node, as it overlaps the
 * node's edge.
 */
const done = (x: number, y: number, r: number) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="#FFFFFF"/><circle cx="${x}" cy="${y}" r="${r1(r * 0.8)}" fill="#2FC9C0"/>${sign('check-bold', x, y, r * 1.3)}`;

/**
 * Sets `n` dots of radius `size` evenly on a circle of radius `r`. `turn` is in degrees and shifts
 * the whole ring clockwise.
 */
const petals = (x: number, y: number, r: number, n: number, size: number, color: string, turn = 0) =>
  Array.from({ length: n }, (_, i) => {
    // Degrees become radians here, and 0 points straight up. With five petals the second one
    // stands at 72 degrees.
    const angle = ((i * 360) / n + turn) * (Math.PI / 180);
    return `<circle cx="${r1(x + r * Math.sin(angle))}" cy="${r1(y - r * Math.cos(angle))}" r="${size}" fill="${color}"/>`;
  }).join('');

/** A five-petalled spring blossom. */
const blossom = (x: number, y: number, r: number, color = '#FFD25C', heart = '#E8860F') =>
  `${petals(x, y + r * 0.08, r * 0.56, 5, r * 0.46, '#E8A21F')}${petals(x, y, r * 0.56, 5, r * 0.46, color)}<circle cx="${x}" cy="${y}" r="${r1(r * 0.24)}" fill="${heart}"/>`;

/** Christmas: a bauble; the current one hangs in a wreath. */
const bauble = (x: number, y: number, r: number, pigment: Pigment) =>
  `<rect x="${x - 6}" y="${y - r - 6}" width="12" height="9" rx="2.500" fill="#F0A22A"/><circle cx="${x}" cy="${y - r - 7}" r="3" fill="none" stroke="#F0A22A" stroke-width="2"/>${face(x, y, r, pigment, PIGMENT[pigment][0])}`;
/**
 * The dark leaves come first and a little lower, so they look like the shade of the lighter ones.
 * Both sets of seven berries are about 51 degrees apart, and their turns of 12 and 38 put the
 * yellow ones halfway between the red. The light leaves reach inwards to 31 - 7 = 24, just under
 * the disc of radius 25, so no gap opens between them.
 */
const wreath = () =>
  `${petals(47, 40, 32, 14, 8, '#0F7A5E')}${petals(47, 38.5, 31, 14, 7, '#2FAE7A')}${petals(47, 38, 32, 7, 3, '#FF5A6A', 12)}${petals(47, 38, 32, 7, 2, '#FFE476', 38)}${face(47, 38, 25, 'pink')}
  <path d="M47 71L30 62V82ZM47 71L64 62V82Z" fill="#E2305F" stroke="#E2305F" stroke-width="4" stroke-linejoin="round"/><circle cx="47" cy="71.500" r="5.500" fill="#B5164F"/>`;

/** New year: a lacquer plate with blossoms at its side. */
const twig = (d: string) => line(d, '#8A4B3A', 3);

/**
 * Runs from the lower tip up the left side to the cleft and down the right, mirrored about `x`. At
 * s 1 the side points are 62 apart and the tip lies 29 below `y`. The chord of a lobe is about
 * 31.8, slightly more than twice the radius of 15.5, so SVG enlarges the arc to a half circle.
 */
const HEART_PATH = (x: number, y: number, s: number) =>
  `M${x} ${r1(y + 29 * s)}C${r1(x - 20 * s)} ${r1(y + 14 * s)} ${r1(x - 31 * s)} ${r1(y + 4 * s)} ${r1(x - 31 * s)} ${r1(y - 10 * s)}A${r1(15.5 * s)} ${r1(15.5 * s)} 0 0 1 ${x} ${r1(y - 17 * s)}A${r1(15.5 * s)} ${r1(15.5 * s)} 0 0 1 ${r1(x + 31 * s)} ${r1(y - 10 * s)}C${r1(x + 31 * s)} ${r1(y + 4 * s)} ${r1(x + 20 * s)} ${r1(y + 14 * s)} ${x} ${r1(y + 29 * s)}Z`;
/**
 * Builds a raised heart around (x, y), the point where the number stands. Only the outline and the
 * highlight's path scale with `s`; the stroke, the drop of 4 and the span of the gradient are
 * fixed, so a small heart such as the one at 0.42 has a relatively heavier rim.
 */
function loveNode(x: number, y: number, s: number, pigment: Pigment) {
  const k = uid('hn');
  const [light, color, dark] = PIGMENT[pigment];
  const d = HEART_PATH(x, y, s);
  // Shared by the dark and the white heart, so both grow by the same 2.5 units beyond the path and
  // the edge below follows the rim.
  const join = 'stroke-width="5" stroke-linejoin="round"';
  // The coloured heart is drawn at 0.94 and without a stroke, which leaves the white one visible
  // around it. For s 0.98 at y 36 the dark copy ends near y 71, inside the place of 74.
  return `<defs>${fade(k, x - 20, y - 24, x + 20, y + 28, [light, color, dark])}</defs><path d="${d}" transform="translate(0 4)" fill="${dark}" stroke="${dark}" ${join}/><path d="${d}" fill="#FFFFFF" stroke="#FFFFFF" ${join}/><path d="${HEART_PATH(x, y, s * 0.94)}" fill="url(#${k})"/>${line(`M${r1(x - 23 * s)} ${r1(y - 9 * s)}A${r1(9 * s)} ${r1(9 * s)} 0 0 1 ${r1(x - 15 * s)} ${r1(y - 17 * s)}`, '#FFFFFF', 3)}`;
}

/** The first land: a bronze drum, struck from above. */
function drum(pigment: Pigment, more = '') {
  // One id serves two gradients: the plain one for the drumhead and the one with "w" added for the
  // wall.
  const k = uid('dr');
  const [light, color, dark] = PIGMENT[pigment];
  const rays = Array.from({ length: 12 }, (_, i) => {
    const a = (i * Math.PI) / 6;
    // The rays run between two ellipses, not circles, because the drumhead is seen at a slant. The
    // first goes from (61, 40) to (75, 40). Their inner ends lie under the dark middle, which is
    // painted later and dims them.
    return `M${r1(45 + 16 * Math.cos(a))} ${r1(40 + 11 * Math.sin(a))}L${r1(45 + 30 * Math.cos(a))} ${r1(40 + 20.5 * Math.sin(a))}`;
  }).join('');
  // The wall is as wide at y 40 as the drumhead, from 3 to 87, and the drumhead is painted over
  // that seam. `more` comes last, so sparks and the done badge lie on top; the badge at (76, 64)
  // with radius 11 still ends inside 90 by 83.
  return `<defs>${fade(k, 10, 6, 80, 70, [light, color, dark])}${fade(`${k}w`, 4, 0, 86, 0, [color, dark])}</defs><ellipse cx="45" cy="77" rx="34" ry="5.500" fill="${NIGHT}" opacity=".25"/>
    <path d="M3 40C4 56 15 56 14 72A31 7 0 0 0 76 72C75 56 86 56 87 40Z" fill="url(#${k}w)"/>${line('M13 66Q45 81 77 66', light, 2.5, 'opacity=".6"')}<ellipse cx="45" cy="40" rx="42" ry="29" fill="${light}"/><ellipse cx="45" cy="40" rx="38.500" ry="26" fill="url(#${k})"/>
    <ellipse cx="45" cy="40" rx="32" ry="21.500" fill="none" stroke="${light}" stroke-width="1.800" opacity=".8"/>${line(rays, light, 2.4, 'opacity=".65"')}<ellipse cx="45" cy="40" rx="19" ry="14" fill="${dark}" opacity=".55"/>${more}`;
}

/** The second land: a lotus leaf's flower, seen from above. */
function flower(pigment: Pigment, more = '') {
  const k = uid('fl');
  const [light, color, dark] = PIGMENT[pigment];
  // Draws eight petals 45 degrees apart. Reading the transform from right to left, a petal is
  // pushed out by `r`, turned, flattened to 0.86 and moved to (45, 40). The flattening has to
  // follow the turn, so that the whole flower is squashed in one direction and not every petal
  // along its own axis.
  const ring = (r: number, w: number, h: number, turn: number, tone: string) =>
    Array.from(
      { length: 8 },
      (_, i) =>
        `<path d="M0 0C${-w} ${-h * 0.4} ${-w} ${-h * 0.85} 0 ${-h}C${w} ${-h * 0.85} ${w} ${-h * 0.4} 0 0Z" fill="${tone}" transform="translate(45 40) scale(1 .86) rotate(${i * 45 + turn}) translate(0 ${-r})"/>`,
    ).join('');
  // The coloured ring is turned by 22.5 degrees, half a step, so its petals show in the gaps of
  // the light ring painted over it. The dark ring has the same turn and size but lies 4 units
  // lower, which makes it the edge.
  return `<defs>${glow(k, 36, 28, 46, [light, color])}</defs><ellipse cx="45" cy="74" rx="34" ry="6" fill="${NIGHT}" opacity=".22"/><g transform="translate(0 4)">${ring(2, 15, 41, 22.5, dark)}</g>${ring(2, 15, 41, 22.5, color)}${ring(2, 14, 36, 0, light)}
    <ellipse cx="45" cy="41.500" rx="22" ry="19" fill="${dark}"/><ellipse cx="45" cy="39.500" rx="22" ry="19" fill="url(#${k})"/><ellipse cx="45" cy="39.500" rx="18" ry="15" fill="${dark}" opacity=".5"/>${more}`;
}

/**
 * 72 / 88 brings a card 88 units wide to the width of the place. Taking the type from badPhoto's
 * own parameter makes the compiler reject a kind that badPhoto does not accept.
 */
const photo = (wrong: Parameters<typeof badPhoto>[0]) =>
  place(72, 55, () => at(0, 0.5, badPhoto(wrong), 72 / 88));

/**
 * A white sign of 56 centred on (28, 28) fills the square of icPattern1. icPattern3 shrinks it by
 * 0.86 to about 48 for its smaller place.
 */
const scattered = (name: string) => sign(name, 28, 28, 56, '#FFFFFF');

const hint = (fill: string[]) => place(200, 42, () => bubble(0, 0, '', { fill }));
/**
 * 91 is both the width of the place and the size handed to careTile, so the two have to change
 * together.
 */
const tile = (name: 'feed' | 'sleep' | 'wardrobe' | 'play', priced = false) =>
  place(91, 96, () => careTile(name, 0, 0, 91, priced ? '' : undefined));

/**
 * The states of one node share their centre: both smaller Tet nodes are drawn at (40, 30) and both
 * larger Valentine hearts at (36, 36), so the map's number stays in the middle when the state
 * changes. In the quiz figures the keys after a spread replace those of the pose or mood, which is
 * how lean is set to 0 there.
 */
export const recipes = byKey('BaseIcons', {
  ic_dove_feed_bg: tile('feed', true),
  ic_dove_sleep_bg: tile('sleep', true),
  ic_dove_wardrobe_bg: tile('wardrobe'),
  ic_dove_play_bg: tile('play'),
  icDoveFeedTooltipBg: hint(['#FFB44D', '#F0861C']),
  icDoveSleepTooltipBg: hint(['#8E7DF5', '#5B49D6']),
  icDoveWardrobeTooltipBg: hint(['#F664CD', '#D9309A']),
  icDovePlayTooltipBg: hint(['#35D3C6', '#12A39E']),

  icDoveHomeNavIconBg: onGrid(64, () => {
    const k = uid('hn');
    // The disc of radius 48 fills the grid from edge to edge. The light band starts at x 99 and
    // ends at x -4, both outside the grid, so neither of its ends is seen.
    return `<defs>${glow(k, 34, 24, 88, ['#7DF6FF', '#2C80FF', '#1B2FB0'])}</defs><circle cx="48" cy="48" r="48" fill="url(#${k})"/><path d="M99 30A62 17 -16 0 0 -4 68" fill="none" stroke="#FFFFFF" stroke-width="5" opacity=".3"/>`;
  }),
  icDoveNotiBg: onGrid(
    28,
    () =>
      `<circle cx="48" cy="48" r="42" fill="#FFFFFF"/><circle cx="48" cy="48" r="35" fill="#E31D93"/><path d="M22 40A28 28 0 0 1 36 24" fill="none" stroke="#FFFFFF" stroke-width="5" stroke-linecap="round" opacity=".7"/>`,
  ),
  icDoveLevelBg: onGrid(28, () => hexagon(['#F664CD', '#B61A78'])),
  icDovePassportNormalBadge: onGrid(48, () => booklet('blue')),
  icDovePassportPremiumBadge: onGrid(48, () => marked(booklet('violet'), 'crown-simple-fill', 'gold')),
  icDovePassportNormalPhoneBadge: onGrid(48, () => marked(phone(), 'identification-badge-fill', 'blue')),
  icDovePassportPremiumPhoneBadge: onGrid(48, () => marked(phone(), 'crown-simple-fill', 'violet')),

  // Strewn behind other things, tinted and half transparent.
  icPattern1: place(56, 56, () => scattered('planet-duotone')),
  // A planet's rings: they go with whatever a package shows before them.
  icPattern2: place(
    52,
    70,
    () =>
      `<g fill="none" stroke="#FFFFFF" stroke-width="4.500">${[9, 18, 27].map((r) => `<ellipse cx="26" cy="35" rx="${r * 0.62}" ry="${r * 1.2}"/>`).join('')}</g>`,
  ),
  icPattern3: place(48, 48, () => at(-2, 0, scattered('sparkle-duotone'), 0.86)),

  icDoveBlurred: photo('blurred'),
  icDoveDark: photo('dark'),
  icDoveBright: photo('bright'),
  icDoveLost: photo('cut'),

  icDoveJourneyIncompleteBg: place(56, 56, () => face(28, 28, 28, 'blue', '#FFFFFF', 0)),
  icDoveJourneyCompleteBg: place(56, 56, () => face(28, 28, 28, 'violet', '#FFE476', 0)),
  icDoveMissionCompleteTick: onGrid(
    56,
    () =>
      `${line('M29 48L43 62L69 34', '#3A2BB8', 13, 'opacity=".4" transform="translate(0 4)"')}${line('M29 48L43 62L69 34', '#FFFFFF', 12)}`,
  ),

  // Where the number stands is fixed by the map: (47, 38) and (30, 32).
  icDoveFestivalCurrentMissonBg: place(94, 88, wreath),
  icDoveFestivalJourneyIncompleteBg: place(60, 64, () => bauble(30, 33, 22, 'moonlight')),
  icDoveFestivalJourneyCompleteBg: place(60, 64, () => `${bauble(30, 33, 22, 'red')}${done(50, 51, 9)}`),
  // (68, 40) and (40, 30).
  icDoveFestivalTetMissionBg: place(
    114,
    86,
    () =>
      `${twig('M34 62Q14 52 6 22M16 46Q10 44 4 46M11 36Q18 30 20 18')}${face(68, 40, 36, 'red', '#FFE476')}${blossom(11, 18, 10)}${blossom(22, 14, 8, '#FFE9A0')}${blossom(10, 46, 9, '#FFE9A0')}${blossom(29, 66, 13)}`,
  ),
  icDoveFestivalTetIncompleteBg: place(
    94,
    66,
    () =>
      `${twig('M62 44Q78 42 88 24M78 38Q84 42 90 42')}${face(40, 30, 27, 'moonlight', '#E3E8FF')}${blossom(86, 22, 7, '#C9D2FF', '#7A8AE0')}${blossom(73, 44, 9, '#C9D2FF', '#7A8AE0')}`,
  ),
  icDoveFestivalTetCompleteBg: place(
    94,
    66,
    () =>
      `${twig('M62 44Q78 42 88 24M78 38Q84 42 90 42')}${face(40, 30, 27, 'orange', '#FFE476')}${blossom(86, 22, 7)}${blossom(86, 43, 6, '#FFE9A0')}${done(67, 48, 10)}`,
  ),
  // (32, 44) and (36, 36).
  icDoveFestivalValentineMissionBg: place(
    81,
    84,
    () =>
      `${line('M66 30Q60 46 56 58', '#F59CD9', 2.5)}${loveNode(32, 44, 0.94, 'pink')}${loveNode(64, 19, 0.42, 'red')}${spark(68, 56, 6)}`,
  ),
  icDoveFestivalValentineIncompleteBg: place(71, 74, () => loveNode(36, 36, 0.98, 'moonlight')),
  icDoveFestivalValentineCompleteBg: place(
    71,
    74,
    () => `${loveNode(36, 36, 0.98, 'violet')}${done(59, 57, 10)}`,
  ),

  icDoveCultureP1Bg: place(90, 83, () => drum('pink', `${spark(10, 10, 6)}${spark(82, 12, 5, '#FFFFFF')}`)),
  icDoveCultureP1IncompleteBg: place(90, 83, () => drum('moonlight')),
  icDoveCultureP1CompleteBg: place(90, 83, () => drum('gold', done(76, 64, 11))),
  icDoveCultureP2Bg: place(90, 83, () => flower('pink', `${spark(8, 12, 6)}${spark(84, 14, 5, '#FFFFFF')}`)),
  icDoveCultureP2IncompleteBg: place(90, 83, () => flower('moonlight')),
  icDoveCultureP2CompleteBg: place(90, 83, () => flower('violet', done(76, 64, 11))),

  icQuizPako: watching({ ...POSES.thinking, nod: 0, lean: 0, gaze: [-0.6, 0.9], front: '', left: null }),
  icQuizPakoHurry: watching({ brow: -0.9, gaze: [0, 0.9], open: 0.5, smile: -0.2, ears: -0.4, moon: 'hot' }),
  icQuizPakoRight: watching({ ...MOODS.happy, lean: 0, front: '', left: null, right: null }),
  icQuizPakoWrong: watching({ ...MOODS.sad, lean: 0, front: '', left: null, right: null }),
});
