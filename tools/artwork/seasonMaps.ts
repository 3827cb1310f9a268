/** What a season shows of its planet: the map with the way through it, its boards and banners, and the comic of its journey. */
import { COSTUMES, MOODS, POSES } from './acts';
import { halo, rays } from './cards';
import { at, fade, glow, uid, type Point } from './draw';
import { thing } from './icons';
import { pako, type Act, type Piece } from './pako';
import { C, CREAM, NIGHT } from './palette';
import {
  ground,
  motes,
  PLACES,
  PROPS,
  shaft,
  shelf,
  snow,
  soft,
  sparks,
  stars,
  way,
  type Area,
  type Place,
} from './places';
import { PIGMENT } from './shapes';
import { banner, board, comic, type Scene } from './season';
import { king, say, warm, whole } from './step';
import { icon, text } from './ui';
import { cloud, palm, tree } from './world';

/**
 * These are called on their own, without PROPS before them, so they must not rely on `this`. Other
 * things go through `PROPS.put`, which takes a picture's name, its place and its size.
 */
const { pine, crystal, cabin, blossom, lotus } = PROPS;

/** The frames of a comic page. */
const frames = (name: string) => {
  // One id serves the whole page, and the letter given to each frame tells the clips apart. Two
  // frames of a page must not share a letter.
  const k = uid(name);
  // The border is drawn after the clipped group. Inside it, the clip would cut off the outer half
  // of the stroke and leave 3.5 of its 7 points.
  return (d: string, id: string, body: string) =>
    `<clipPath id="${k}${id}"><path d="${d}"/></clipPath><g clip-path="url(#${k}${id})">${body}</g><path d="${d}" fill="none" stroke="${CREAM}" stroke-width="7" stroke-linejoin="round"/>`;
};

/** Two frames: what calls, and Pako who jumps out of his frame to answer. */
function callPage(words: string[], shout: [string, string], wear: Piece[], caller: string, props: string) {
  // Called once for the page, so both frames build on the same id with `a` and `b`.
  const frame = frames('lp');
  // The upper scene, painted past the edges of its frame and then cut. The props lie before the
  // pale ground and the caller before the props, so a tall prop cannot hide who is calling.
  const palace = `<rect width="390" height="420" fill="#1B3FB8"/>${halo(270, 150, 240, 200, '#BFF3FF', 0.95)}${rays(270, 170, 380, { count: 20, color: '#E6FFFF', opacity: 0.4 })}<path d="M-10 330C80 270 200 300 400 250V430H-10Z" fill="#E6F3FF"/>${props}${caller}`;
  // The lower scene holds light and clouds but not Pako, since whatever is in here is cut at the
  // frame. Both clouds are joined first and pass through soft as one piece.
  const ride = `<rect y="390" width="390" height="460" fill="#6A2CC0"/>${halo(200, 650, 290, 230, '#FFB0E0', 0.95)}${rays(200, 640, 470, { count: 26, color: '#FFE9F8', opacity: 0.55 })}${soft(cloud(30, 800, 2.6, 0.95, '#FFE3F3') + cloud(370, 812, 2.6, 0.95, '#FFE3F3'), 1.5)}`;
  // Pako is added after the second frame and outside its clip, which lets him break out over the
  // border. Bubble and cries come last and lie over everything. Each cry turns around its own
  // anchor, so its position is written twice, as in 84, 462 for the first: moving the text without
  // the centre of its rotation would swing it away.
  return `<rect width="390" height="844" fill="#2A1268"/>${frame('M8 8H382V330L8 392Z', 'a', palace)}${frame('M8 406L382 344V836H8Z', 'b', ride)}${at(186, 770, pako({ ...MOODS.success, front: '', hop: 22, lean: -5, wear }), 0.8)}
    ${say(24, 84, 178, words, [214, 196], 15)}${text(84, 462, shout[0], { size: 44, face: 'Grandstander', anchor: 'middle', fill: '#FFE07A', more: 'transform="rotate(-10 84 462)" stroke="#B3134F" stroke-width="10" paint-order="stroke" stroke-linejoin="round"' })}${text(300, 432, shout[1], { size: 44, face: 'Grandstander', anchor: 'middle', fill: '#FFE07A', more: 'transform="rotate(-10 300 432)" stroke="#B3134F" stroke-width="10" paint-order="stroke" stroke-linejoin="round"' })}`;
}

/** Three moments, cut on the slant of the ring: a valley, a drum that sounds, and off he goes. */
function drumPage() {
  // Four frames share this id, with the letters `a` to `d`.
  const frame = frames('co');
  // The whole valley is moved up by 10. Its hills run from -10 to 400, beyond the frame on both
  // sides, so that no end of a line shows. The four pale furrows lie 16 apart, and the top of each
  // bend moves 30 to the right, from 120 to 210, which keeps them from looking like copies.
  const valley = `${at(0, -10, `${ground(['#FF9A6A', '#FFD08A', '#FFF0B8', '#8FD8B0'], 330)}${halo(270, 130, 180, 150, '#FFFDE0', 0.95)}${rays(270, 130, 360, { count: 20, color: '#FFFBE0', opacity: 0.5 })}<path d="M-10 220C20 120 60 90 90 170C120 100 170 110 190 200C240 130 300 150 400 210V340H-10Z" fill="#7FC0B8"/><path d="M-10 250C60 210 150 240 210 232C270 214 340 220 400 244V350H-10Z" fill="#4FB89A"/>${[258, 274, 290, 306].map((y, i) => `<path d="M-10 ${y}Q${120 + i * 30} ${y - 18} 400 ${y + 6}" fill="none" stroke="#E9FFB0" stroke-opacity=".7" stroke-width="3"/>`).join('')}${palm(40, 262, 1.3)}${tree(88, 256, 1.1)}${icon(300, 206, 54, thing('hut'))}`)}`;
  // The ground is as large as the page and relies on the frame to cut it. Halo and rays are
  // centred on x = 114, where the drum is placed too, so the light seems to come from it.
  const cave = `${at(0, 0, `<rect width="390" height="844" fill="#1B1258"/>${halo(114, 500, 190, 170, '#FFB84A', 0.95)}${rays(114, 510, 300, { count: 18, color: '#FFE9A0', opacity: 0.6 })}`)}`;
  // Starts at 540, above the highest corner of its frame at 575, so the slanted cut is filled. It
  // holds no figure, for the same reason as in callPage.
  const sky = `<rect y="540" width="390" height="304" fill="#7A2CC0"/>${halo(200, 720, 260, 190, '#FF9BDD', 0.9)}${rays(190, 740, 420, { count: 26, color: '#FFE3F8', opacity: 0.6 })}`;
  // The first three scenes are wholly inside their frames. The drum is 92 wide, drawn from -46 and
  // scaled by 1.7, so it spans about 36 to 192 around its centre. In the third frame Pako is
  // placed at 652, well below the cut at 578, which leaves just his upper part in view as a
  // close-up. In the last he is drawn after the frame and may leap over its border. Bubbles, the
  // cry and sparks follow, so no frame covers them.
  return `<rect width="390" height="844" fill="#2A1268"/>
    ${frame('M8 8H382V268L8 322Z', 'a', `${valley}${at(150, 306, pako({ ...POSES.waving, front: '', wear: COSTUMES.country, turn: 0.4 }), 0.36)}`)}
    ${frame('M8 336L222 305V580L8 606Z', 'b', `${cave}${at(114, 490, icon(-46, -52, 92, thing('drum')), 1.7)}`)}${frame('M236 303L382 282V561L236 578Z', 'c', `<rect x="230" y="270" width="160" height="320" fill="#0F6A8E"/>${halo(310, 440, 120, 150, '#8FF6E8', 0.8)}${at(312, 652, pako({ wear: COSTUMES.country, eyes: 'open', open: 0.9, wide: 0.6, ears: 1, gaze: [-0.8, 0.3], turn: -0.3, brow: -0.5 }), 0.74)}`)}
    ${frame('M8 620L382 575V836H8Z', 'd', sky)}${at(128, 826, pako({ ...MOODS.success, front: '', wear: COSTUMES.country, hop: 10, lean: -4 }), 0.52)}
    ${say(196, 104, 172, ['Thung lũng này giấu', 'một nhịp trống cổ!'], [206, 214], 13)}${text(64, 384, 'TÙNG!', { size: 34, face: 'Grandstander', fill: '#FFE07A', more: 'transform="rotate(-10 64 384)" stroke="#B3134F" stroke-width="9" paint-order="stroke" stroke-linejoin="round"' })}${say(214, 646, 160, ['Đi tìm chủ nhân', 'của nó thôi!'], [206, 734], 13)}${sparks(
      [
        [190, 350, 11],
        [40, 480, 9, '#fff'],
      ],
    )}`;
}

/** A board in the snow, 112 by 133, tilted like the words on it. */
function snowBoard(inside = '') {
  // Names the gradient of the board's face, as several boards can stand in one document.
  const k = uid('bd');
  // The heap of snow is drawn after the post and hides its foot. The board turns around 56, 48
  // together with its cap of snow and with `inside`, so what is passed in is laid out as if the
  // board were straight. It is drawn after the cap and would cover it if placed too high. Without
  // it the board stays empty, as the season's own sign does.
  return `<ellipse cx="56" cy="129" rx="34" ry="5" fill="${NIGHT}" fill-opacity=".3"/><rect x="49" y="74" width="14" height="54" rx="5" fill="#8A4B3A"/><rect x="49" y="74" width="6" height="54" rx="3" fill="#C98A5E"/><path d="M28 130C34 116 48 118 56 116C66 114 80 118 86 130Z" fill="#F4FAFF"/><g transform="rotate(-2.540 56 48)"><defs>${fade(k, 0, 10, 0, 84, ['#FFFFFF', '#DFF1FF'])}</defs><rect x="3" y="15" width="106" height="74" rx="14" fill="#2446AE"/><rect x="3" y="10" width="106" height="74" rx="14" fill="#4FB8F5"/><rect x="8" y="15" width="96" height="64" rx="10" fill="url(#${k})"/><path d="M0 16C2 2 16 4 24 3C40 -2 60 4 76 1C92 -1 112 0 112 15C106 22 100 14 92 17C84 22 78 13 68 15C58 22 50 13 40 16C32 23 24 14 16 19C10 24 2 24 0 16Z" fill="#fff"/>${inside}</g>`;
}
/** The way on, 350 by 128. */
function onwards(place: string, colors: string[], edge: string, wear: Piece[], props: string) {
  // Serves the gradient of the face and, with a `c`, the clip with its round corners.
  const k = uid('bn');
  // The face is 128 high and the same shape lies 5 lower as its edge, which makes the 133 that the
  // pictures below declare. Hill, props and Pako are clipped to the round corners; the words are
  // not. The thin line is inset by half its width: 0.75 in, 348.5 wide and 1.5 thick, it ends
  // exactly on the 350 of the card, with its radius cut from 12 to 11.25 to match.
  return `<defs>${fade(k, 0, 0, 350, 128, colors)}<clipPath id="${k}c"><rect width="350" height="128" rx="12"/></clipPath></defs><rect y="5" width="350" height="128" rx="12" fill="${edge}"/><g clip-path="url(#${k}c)"><rect width="350" height="128" fill="url(#${k})"/>${halo(270, 66, 120, 90, '#FFFFFF', 0.75)}<path d="M150 128C200 92 300 84 360 104V130H150Z" fill="#EFF8FF"/>${props}${at(272, 122, pako({ ...POSES.waving, front: '', wear }), 0.27)}</g><rect x=".75" y=".75" width="348.500" height="126.500" rx="11.250" fill="none" stroke="#fff" stroke-opacity=".6" stroke-width="1.500"/>${text(18, 48, 'Hành trình', { size: 26, face: 'Grandstander', more: `stroke="${edge}" stroke-width="5" paint-order="stroke" stroke-linejoin="round"` })}${text(18, 78, place, { size: 26, face: 'Grandstander', fill: '#FFE98A', more: `stroke="${edge}" stroke-width="5" paint-order="stroke" stroke-linejoin="round"` })}${text(18, 104, 'Đi tiếp thôi nào!', { size: 14, weight: 500 })}`;
}

/** Where the header's words stand, on short phones too: a light beside them would read as an accent. */
const besideWords = (x: number, y: number) => y > 210 || x < 50 || x > 340;
/**
 * Given to the motes of the festival and culture maps. Its 210 is the height that besideWords uses
 * for the snow of the ice map, so a header of another height means changing both.
 */
const AIR: Area = [0, 210, 390, 600];

/** Short phones cut the picture above and below, and the banner hides it down to 294: the prize stands lower. */
const SHELVES: Area[] = [
  [300, 364, 170, 28],
  [90, 426, 200, 36],
  [310, 498, 220, 42],
  [100, 592, 260, 58],
  [230, 806, 330, 92],
];
/** Where the way rests, from its end down: the mascot stands below the last. */
const STOPS: Point[] = [
  [232, 384],
  [96, 426],
  [202, 461],
  [290, 498],
  [250, 527],
];
/**
 * Leads from the prize at the top right down past the lower edge of the screen, so that no end
 * shows. The points 96, 426 and 290, 498 are also in STOPS, and a bend moved here needs its stop
 * moved as well. planetMap draws the shelves first, then this road and then the stops, so the
 * discs lie on the road.
 */
const ROAD: Point[] = [
  [330, 346],
  [292, 370],
  [96, 426],
  [290, 498],
  [112, 600],
  [196, 780],
  [190, 880],
];
/** A mission on the way, still in moonlight. */
const stop = (x: number, y: number, r: number) => {
  // Each disc asks for a glow of its own because the glow is placed in the coordinates of the map;
  // one shared by all would be right for a single stop.
  const k = uid('st');
  // The light sits up and to the left of the middle: for a radius of 11 at 232, 384 it is centred
  // near 228.7, 379.6. The inner disc is 2.5 smaller and leaves a white rim. planetMap adds the
  // index to 11, so the discs grow from 11 to 15 towards the viewer.
  return `<defs>${glow(k, x - r * 0.3, y - r * 0.4, r * 1.5, PIGMENT.moonlight)}</defs><circle cx="${x}" cy="${y + 4}" r="${r}" fill="${NIGHT}" fill-opacity=".35"/><circle cx="${x}" cy="${y}" r="${r}" fill="#fff"/><circle cx="${x}" cy="${y}" r="${r - 2.5}" fill="url(#${k})"/>`;
};
/** The planet's terraces, down to the one on which the mascot stands. */
const planetMap = (
  colors: string[],
  look: Place,
  front: 'ice' | 'festival' | 'culture',
  props: string,
  air: string,
) =>
  `${ground(colors)}${stars(30, 5)}${soft(cloud(78, 273, 1.1, 0.4) + cloud(238, 262, 0.7, 0.3), 1)}${[
    ...SHELVES,
  ]
    .sort((a, b) => b[1] - a[1])
    .map((one) => shelf(one, look, front))
    .join(
      '',
    )}${way(ROAD, look)}${STOPS.map(([x, y], i) => stop(x, y, 11 + i)).join('')}${halo(330, 330, 46, 40, '#FFF3B8', 0.9)}${PROPS.put('trophy', 330, 354, 52)}${props}${soft(shaft(-70, -40, 120, 760, 250, '#FFF6E0', 0.4), 14)}${air}${halo(195, 806, 150, 60, '#FFFBE0', 0.85)}`;

/**
 * Drawn in the straight coordinates of snowBoard, which tilts it. The book is 44 wide from 34, so
 * its middle is 56, the same as that of the words and the board.
 */
const inBook = () =>
  `${icon(34, 20, 44, thing('open-book', { shadow: false }))}${text(56, 73, 'Truyện tranh', { size: 14.5, anchor: 'middle', fill: C.doveSignboardTitle })}`;
/** At the right of its place: the mascot stands before the left. */
const aside = (board: string) => at(20, 24, board, 0.82);
/**
 * The pose of whoever calls. One comic spreads it first and then overrides brow and smile for a
 * worried look. Another spreads it last over a figure in rose, which works because it sets neither
 * coat nor clothes.
 */
const KING: Act = { turn: -0.3, open: 0.6, smile: 1, left: [-176, -210] };
/**
 * Face and edge without an ink, so banner keeps its usual writing on it. The look of the same name
 * in season.ts is not exported, so a change of colour has to be made in both.
 */
const SUNSET: [string[], string] = [['#8B3DF0', '#E31D93', '#FF8A4C'], '#6A1270'];
/**
 * The same pair for the banner of the culture journey.
 */
const FIELDS: [string[], string] = [['#0E8F9C', '#2FB56A', '#E8C24A'], '#0A4A52'];

/** By the names that the local season gives them. */
export const seasonMaps: Record<string, Scene> = {
  'seasonMapsBg-ice': whole(() =>
    planetMap(
      ['#131A78', '#1F3AA8', '#2F63D0', '#4A86E4', '#2A4CB8'],
      PLACES.ice,
      'ice',
      `${pine(370, 374, 0.7)}${cabin(42, 436, 0.8)}${PROPS.put('rocket', 350, 502, 56)}${crystal(48, 612, 0.9)}${pine(22, 604, 0.9)}${PROPS.put('sled', 296, 620, 54)}${PROPS.put('snowman', 28, 740, 46)}`,
      snow(3, besideWords),
    ),
  ),
  'seasonMapsBg-festival': whole(() =>
    planetMap(
      ['#3A1C86', '#7A2C9A', '#D0497E', '#F5804E', '#B03A86'],
      PLACES.festival,
      'festival',
      `${blossom(377, 376, 0.55)}${blossom(40, 438, 0.75, ['#FFD9F0', '#FF8AC8', '#D0408E'])}${PROPS.put('dragon-face', 350, 504, 54)}${PROPS.put('long-drum', 40, 612, 54)}${PROPS.put('red-paper-lantern', 296, 610, 50)}${PROPS.put('tangerine', 28, 738, 38)}`,
      motes(30, 4, '#FFE9A0', AIR),
    ),
  ),
  'seasonMapsBg-culture': whole(() =>
    planetMap(
      ['#0F6A8E', '#2A9AA8', '#8FD8B0', '#4FB8A8', '#2A8FA0'],
      PLACES.culture,
      'culture',
      `${palm(368, 374, 0.6)}${PROPS.put('hut', 40, 438, 58)}${lotus(348, 502, 0.9)}${PROPS.put('amphora', 42, 612, 54)}${PROPS.put('kite', 298, 604, 52)}${PROPS.put('water-buffalo', 30, 740, 48)}`,
      motes(30, 4, '#FFFBD6', AIR),
    ),
  ),
  'seasonMapsMissionBanner-ice': {
    w: 350,
    h: 133,
    // The props are placed in the card's coordinates, with their feet on the pale hill. They stand
    // at 206 and 336, to both sides of Pako at 272, who is drawn after them. The same clothes
    // return on the journey's own banner and in its comics.
    draw: () =>
      onwards(
        'Sao Thuỷ',
        ['#1D4FC0', '#3F98EC', '#8FE3FF'],
        '#14388E',
        warm,
        `${pine(206, 112, 0.8)}${pine(336, 110, 1)}`,
      ),
  },
  'seasonMapsMissionBanner-festival': {
    w: 350,
    h: 133,
    // The second tree brings its own three colours, and the first keeps those of blossom. The
    // costume must stay in step with the festival's banner of the journey, which names it
    // separately.
    draw: () =>
      onwards(
        'Sao Lễ Hội',
        ['#5A1F9E', '#D0497E', '#FFB46A'],
        '#5A0F5E',
        COSTUMES.newYear,
        `${blossom(212, 114, 0.6)}${blossom(338, 112, 0.7, ['#FFD9F0', '#FF8AC8', '#D0408E'])}`,
      ),
  },
  'seasonMapsMissionBanner-culture': {
    w: 350,
    h: 133,
    // The face ends in a light yellow on which white would be weak, but the words start at 18 and
    // carry a stroke in the edge colour, so that colour has to stay dark.
    draw: () =>
      onwards(
        'Sao Cội Nguồn',
        ['#0F6A8E', '#2FB5A0', '#E8F0A0'],
        '#0A4A52',
        COSTUMES.country,
        `${palm(208, 112, 0.6)}${palm(340, 110, 0.7)}`,
      ),
  },
  'journeyMissionScreenBanner-ice': banner(
    'Sao Thuỷ',
    'Gieo lại hạt mầm nước',
    [['#1D4FC0', '#3F98EC', '#7FD8FF'], '#12308E'],
    () => at(272, 114, pako({ ...POSES.waving, front: '', wear: warm }), 0.27),
  ),
  'journeyMissionScreenBanner-festival': banner('Mùa lễ hội', 'Giáng sinh, Tết và Valentine', SUNSET, () =>
    at(272, 114, pako({ ...MOODS.success, front: '', hop: 8, wear: COSTUMES.newYear }), 0.26),
  ),
  'journeyMissionScreenBanner-culture': banner('Cội nguồn', 'Theo nhịp trống qua đồng lúa', FIELDS, () =>
    at(272, 114, pako({ ...POSES.waving, front: '', wear: COSTUMES.country }), 0.27),
  ),
  'journeySignBoard-ice': { w: 112, h: 133, draw: () => aside(snowBoard(inBook())) },
  'journeySignBoard-festival': { w: 112, h: 133, draw: () => aside(board(['Truyện', 'lễ hội'], 17)) },
  'journeySignBoard-culture': { w: 112, h: 133, draw: () => aside(board(['Truyện', 'trống cổ'], 17)) },
  'seasonSignBoard-ice': { w: 112, h: 133, draw: () => snowBoard() },

  'journeyComics-ice1': comic([
    [
      ['#131A78', '#4A86E4'],
      ['Sao Thuỷ lạnh tới mức', 'hạt mầm nào cũng ngủ quên.'],
      () => `${crystal(60, 190, 1.6)}${pine(300, 196, 1.3)}${pine(336, 200, 1)}${cabin(250, 196, 0.9)}`,
    ],
    [
      ['#1D4FC0', '#8FE3FF'],
      ['“Ai giúp ta gieo lại', 'khu vườn này đây?”'],
      () => at(250, 206, king({ ...KING, brow: -0.5, smile: 0.3 }), 0.34),
    ],
    [
      ['#7A2CC0', '#FF9BDD'],
      ['Pako giơ tay:', '“Để tớ với bạn tớ lo!”'],
      () => at(190, 200, pako({ ...POSES.waving, front: '', wear: warm }), 0.31),
    ],
  ]),
  'journeyComics-ice2': whole(() =>
    callPage(
      ['Hai mươi mốt chặng', 'đang chờ cậu đó!'],
      ['LÊN', 'ĐƯỜNG!'],
      warm,
      at(246, 346, king(KING), 0.52),
      `${crystal(44, 330, 2.4, -4)}${crystal(100, 326, 1.5)}`,
    ),
  ),
  'journeyComics-culture1': whole(drumPage),
  'journeyComics-culture2': whole(() =>
    callPage(
      ['Đi theo tiếng trống', 'qua đồng lúa nhé!'],
      ['THEO', 'TỚ!'],
      COSTUMES.country,
      at(246, 346, pako({ coat: 'rose', wear: COSTUMES.country, ...KING }), 0.46),
      `${palm(44, 330, 1.6)}${tree(96, 326, 1.3)}`,
    ),
  ),
};
