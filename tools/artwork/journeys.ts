/**
 * The long maps of the season journeys. Where the missions stand is given by the screens; the roads run through them,
 * and islands of the season fill the water beside them.
 */
import { object, rings } from './cards';
import { at, fade, glow, r1, uid, type Point } from './draw';
import { road } from './map';
import { spark } from './acts';
import { cloud, house, palm, skyLantern, terrace, tree, type Terrace } from './world';

/**
 * `gap` is measured from the lower edge of the box before, not from its middle, and `left` is the
 * left edge of the box.
 */
type Spot = [gap: number, left: number];

/** Middles of the missions: each stands `gap` below the one before. */
const middles = (spots: Spot[], w: number, h: number): Point[] => {
  let y = 0;
  return spots.map(([gap, left]) => {
    const top = y + gap;
    // Carries the lower edge on to the next spot, so the list must stay in order from top to
    // bottom and a changed gap moves every mission after it. In `ICE`, [0, 400] gives the middle
    // (450, 50), and [270, 240] then starts at 370 and gives (290, 420).
    y = top + h;
    return [left + w / 2, top + h / 2];
  });
};

/**
 * Measured in units of a map 746 wide, while the other two are 375 wide; `icePath` converts
 * between them.
 */
export const ICE = {
  width: 746,
  height: 7376,
  spots: middles(
    [
      [0, 400],
      [270, 240],
      [220, 380],
      [300, 500],
      [200, 280],
      [200, 140],
      [200, 260],
      [220, 420],
      [300, 240],
      [280, 500],
      [300, 280],
      [250, 140],
      [240, 300],
      [240, 500],
      [152, 183],
      [256, 300],
      [300, 100],
      [200, 480],
      [250, 100],
      [150, 240],
      [300, 520],
    ],
    100,
    100,
  ),
};
export const FESTIVAL = {
  width: 375,
  height: 4580,
  spots: middles(
    [
      [0, 228],
      [130, 127],
      [88, 184],
      [122, 252],
      [90, 176],
      [116, 71],
      [412, 37],
      [108, 252],
      [71, 35],
      [149, 231],
      [178, 54],
      [112, 262],
      [80, 45],
      [141, 231],
      [81, 70],
      [95, 221],
      [446, 32],
      [117, 68],
      [118, 284],
      [170, 36],
      [110, 258],
    ],
    60,
    60,
  ),
};
export const CULTURE = {
  width: 375,
  height: 6915,
  spots: middles(
    [
      [400, 210],
      [90, 68],
      [100, 216],
      [80, 78],
      [170, 176],
      [116, 78],
      [130, 230],
      [140, 70],
      [146, 176],
      [170, 100],
      [412, 182],
      [110, 100],
      [80, 210],
      [70, 80],
      [30, 220],
      [150, 120],
      [136, 184],
      [70, 82],
      [104, 170],
      [100, 140],
      [70, 84],
      [234, 90],
      [54, 200],
      [94, 90],
      [84, 194],
      [124, 96],
      [80, 210],
      [170, 78],
      [90, 220],
      [90, 80],
      [110, 232],
      [80, 72],
    ],
    90,
    83,
  ),
};

const SNOW: Terrace = {
  top: ['#FFFFFF', '#CFE6FF'],
  wall: ['#8FBDF2', '#4670C8'],
  rim: '#FFFFFF',
  water: ['#E8F6FF', '#9FD4FF'],
};
const LOVE: Terrace = {
  top: ['#FFE3F4', '#FFA8DC'],
  wall: ['#E060B8', '#8A2C9C'],
  rim: '#FFFFFF',
  water: ['#FFFFFF', '#FFC8EE'],
};
const WARM: Terrace = {
  top: ['#FFE9A0', '#F9B85C'],
  wall: ['#E0763C', '#9A2F5C'],
  rim: '#FFF8DC',
  water: ['#FFF3DC', '#8FE0FF'],
};

/** What stands on an island, on its middle. */
type Props = [land: Terrace, stand: () => string];
const thingAt = (name: string, x: number, size: number, y = 4) => object(name, x - size / 2, y - size, size);
const fir = (x: number, size: number) => thingAt('evergreen-tree', x, size);
const pine = (x: number, y: number, s: number) =>
  at(
    x,
    y,
    `<path d="M-3 0V-8H3V0Z" fill="#8A4B3A"/>${[
      [19, -6, 18],
      [15, -18, 16],
      [11, -29, 15],
    ]
      .map(
        ([w, base, h]) =>
          `<path d="M${-w} ${base}Q0 ${base + 5} ${w} ${base}L0 ${base - h}Z" fill="#2A9C8C" stroke="#2A9C8C" stroke-width="2" stroke-linejoin="round"/><path d="M${-w * 0.86} ${base - 1}L0 ${base - h}L${w * 0.42} ${base - h * 0.52}Q${-w * 0.1} ${base - h * 0.32} ${-w * 0.86} ${base - 1}Z" fill="#FFFFFF"/>`,
      )
      .join('')}`,
    s,
  );
const snowHouse = (x: number, y: number, w: number, floors: number, front: string, side: string) =>
  house(x, y, w, floors, front, side, { roof: '#FFFFFF', awning: '#F59CD9' });

const WINTER: Props[] = [
  [SNOW, () => pine(-26, 2, 1) + pine(2, -4, 1.3) + pine(30, 4, 0.9)],
  [SNOW, () => thingAt('snowman', -4, 46) + pine(32, 2, 0.9)],
  [
    SNOW,
    () =>
      snowHouse(-24, 0, 20, 2, '#FF9C86', '#D9607A') +
      snowHouse(2, 1, 18, 3, '#FFE2B0', '#E9AE86') +
      pine(38, 4, 0.8),
  ],
  [SNOW, () => pine(-30, 2, 1) + thingAt('wrapped-gift', 4, 36) + thingAt('wrapped-gift', 32, 24)],
  [SNOW, () => thingAt('christmas-tree', 0, 58) + thingAt('wrapped-gift', 34, 24)],
];
/**
 * An empty land hands over no colours, so `terrace` falls back on its own.
 */
const TET: Props[] = [
  [
    {},
    () => thingAt('red-paper-lantern', -22, 38) + tree(14, 0, 1.1, '#FFD25C', '#F09A2A') + tree(38, 4, 0.8),
  ],
  [
    WARM,
    () =>
      house(-30, 0, 20, 3, '#FF9C86', '#D9607A', { awning: '#47DCD1' }) +
      house(-6, 1, 18, 2, '#FFE2B0', '#E9AE86', { roof: '#7A6CF0' }) +
      tree(32, 3, 1, '#FFD25C', '#F09A2A'),
  ],
  [
    {},
    () =>
      tree(-26, 0, 1.2, '#FF9BDD', '#D9509E') + thingAt('firecracker', 12, 36) + thingAt('tangerine', 36, 22),
  ],
  [WARM, () => thingAt('long-drum', -10, 44) + thingAt('red-envelope', 28, 30)],
  [
    {},
    () =>
      palm(-24, 0, 0.9) +
      house(0, 1, 19, 3, '#C9B0FF', '#8A6BE0', { awning: '#FFC93F' }) +
      thingAt('red-paper-lantern', 36, 26),
  ],
];
const SWEET: Props[] = [
  [LOVE, () => tree(-28, 0, 1.1, '#FF9BDD', '#D9509E') + thingAt('heart-with-ribbon', 8, 40)],
  [LOVE, () => thingAt('bouquet', -14, 44) + thingAt('love-letter', 26, 32)],
  [
    LOVE,
    () =>
      house(-24, 0, 20, 3, '#FFD0E8', '#E07CBE', { roof: '#E31D93', awning: '#FFFFFF' }) +
      tree(20, 2, 1, '#FF9BDD', '#D9509E') +
      thingAt('balloon', 42, 34),
  ],
  [LOVE, () => thingAt('teddy-bear', -8, 46) + tree(34, 2, 0.9, '#FFB3E3', '#E060B8')],
];
const OLD_LAND: Props[] = [
  [WARM, () => thingAt('drum', -14, 40) + palm(22, 2, 0.9)],
  [{}, () => thingAt('hut', -8, 50) + tree(32, 2, 1)],
  [{}, () => thingAt('water-buffalo', -8, 46) + tree(32, 2, 0.9) + tree(-40, 3, 0.8)],
  [WARM, () => thingAt('bow-and-arrow', 22, 36) + palm(-20, 0, 1)],
  [{}, () => thingAt('canoe', -6, 52, 8) + palm(32, 2, 0.8)],
];
const OLD_TOWN: Props[] = [
  [{}, () => thingAt('lotus', -20, 36) + thingAt('lotus', 18, 44, 8)],
  [
    WARM,
    () =>
      house(-32, 0, 21, 2, '#FFD25C', '#D98A1F', { roof: '#B5164F', awning: '#47DCD1' }) +
      house(-7, 1, 20, 2, '#FFE2B0', '#E9AE86', { roof: '#8E1166', awning: '#FF8AD6' }) +
      thingAt('red-paper-lantern', 36, 28),
  ],
  [{}, () => thingAt('kite', 14, 42, -12) + tree(-20, 0, 1.1) + tree(36, 4, 0.8)],
  [LOVE, () => thingAt('performing-arts', -8, 44) + tree(34, 2, 0.9, '#FF9BDD', '#D9509E')],
  [{}, () => thingAt('teapot', -16, 36) + thingAt('moon-cake', 20, 32) + tree(44, 3, 0.8)],
  [WARM, () => thingAt('dragon-face', -8, 46) + tree(34, 2, 0.9, '#FFD25C', '#F09A2A')],
];

/** A round island with its props, its lowest floor at y. */
export const island = (x: number, y: number, [land, stand]: Props, size = 1) =>
  at(
    x,
    y,
    `<ellipse cy="22" rx="98" ry="25" fill="#10186B" opacity=".2"/>${terrace(0, 0, 86, 20, { steps: 3, drop: 11, shrink: 0.2, wet: [1], ...land })}${at(0, -22, stand())}`,
    size,
  );

/** Where the road leaves room beside two missions: x on the side away from them, y between them. */
function gaps(spots: Point[], least: number, width: number): Point[] {
  // `slice(1)` shifts the index by one, so `spots[i]` is the mission before [x, y], and the first
  // mission has no pair of its own.
  return spots.slice(1).flatMap(([x, y], i): Point[] => {
    const [fromX, fromY] = spots[i];
    const middle = (x + fromX) / 2;
    if (y - fromY < least) return [];
    // The island goes to the side opposite the pair's average x. The sixth and seventh festival
    // missions, at (101, 876) and (67, 1348), average 84, left of 187.5, so their island stands at
    // x = 323, y = 1126.
    return [[middle > width / 2 ? 52 : width - 52, (y + fromY) / 2 + 14]];
  });
}

/**
 * Changing this moves the seams and with them the islands that are left out near a seam. Valid
 * parts run from 0 to `PARTS` - 1.
 */
export const PARTS = 3;

interface Stretch {
  /**
   * Lower end of the stretch in the ground's own y. Stretches must be listed with rising values,
   * as the search for an island's stretch takes the first that reaches below it, and the last
   * should end at the full height.
   */
  until: number;
  colors: string[];
  props: Props[];
}
/**
 * The water with its islands, from one season's stretch to the next. A map is cut into `PARTS` pictures that continue each
 * other: the one of `part` gets the islands that lie in it, and none lies on a seam.
 */
function water(
  width: number,
  height: number,
  top: number,
  spots: Point[],
  stretches: Stretch[],
  least: number,
  part: number,
) {
  const k = uid('wa');
  const last = stretches.length - 1;
  const stops = stretches
    .flatMap(({ until, colors }, i) => {
      const from = i ? stretches[i - 1].until : 0;
      return colors.map((color, n) => {
        // Share of the way through this stretch, not the picture number of the same name outside.
        // The offsets of 0.35 leave room around each border for the colours to blend: on the
        // festival ground, the first stretch has its last colour at about y = 1082, the second its
        // first at about 1511, with the border at 1316. In the last stretch the sum can pass 1, so
        // it is capped.
        const part = (n + (i ? 0.35 : 0)) / (colors.length - (i === last ? 1 : 0.35));
        return `<stop offset="${((from + (until - from) * Math.min(1, part)) / height).toFixed(4)}" stop-color="${color}"/>`;
      });
    })
    .join('');
  // Parts keep the coordinates of the whole map; the range only decides what is drawn. On the
  // festival ground of 4860, part 1 covers 1620 to 3240. The gradient also spans the full height,
  // which makes the colours meet at the seams.
  const [from, to] = [part, part + 1].map((n) => (height / PARTS) * n);
  // The renderer stops at faint things that lie outside the picture.
  const within = (y: number, before: number, after = before) => y > from - before && y < to + after;
  const count = Math.round(height / 150);
  // Rings within 30 of a seam are drawn in both neighbouring parts, so that they continue across
  // it. They alternate between the left and right side.
  const waves = Array.from({ length: count }, (_, i) =>
    !within(60 + i * 150, 30)
      ? ''
      : rings(i % 2 ? width - 46 : 46, 60 + i * 150, {
          count: 2,
          size: 130,
          grow: 44,
          flat: 0.3,
          width: 2.4,
          opacity: 0.16,
          turn: 0,
        }),
  ).join('');
  const land = gaps(spots, least, width)
    .map(([x, y], i) => {
      // The negative margins reverse the test: an island must lie more than 100 below the part's
      // top and more than 60 above its bottom, otherwise no part shows it. Returning an empty text
      // instead of filtering beforehand keeps `i` the same for every part.
      if (!within(y + top, -100, -60)) return '';
      const { props } = stretches.find(({ until }) => y + top < until) ?? stretches[last];
      // `i` counts islands over the whole map, so a new stretch need not begin with the first of
      // its props. The remainder of y only varies the size: y = 1126 leaves 1 and gives 0.92.
      return island(x, y + top, props[i % props.length], y % 3 > 1 ? 1 : 0.92);
    })
    .join('');
  const air = Array.from({ length: Math.round(height / 190) }, (_, i) => {
    // Six places and three kinds of things: as 6 is a multiple of 3, each x keeps its kind, for
    // example sparks at 28 and 60 and clouds at 190 and 130. The places suit a width of 375.
    const x = [28, 338, 190, 60, 310, 130][i % 6];
    const y = 120 + i * 190;
    if (!within(y, 0)) return '';
    return i % 3 === 2 ? cloud(x, y, 0.62, 0.75) : i % 3 ? skyLantern(x, y, 0.8) : spark(x, y, 6, '#FFFFFF');
  }).join('');
  return `<defs><linearGradient id="${k}" gradientUnits="userSpaceOnUse" x1="0" y1="0" x2="0" y2="${height}">${stops}</linearGradient></defs><rect width="${width}" height="${height}" fill="url(#${k})"/>${waves}${land}${air}`;
}

/** Room for the header and the banner above the festival map. */
const FESTIVAL_TOP = 200;
/**
 * 280 more than the map: 200 above it, as in `FESTIVAL_TOP`, and 80 below.
 */
export const FESTIVAL_GROUND = FESTIVAL.height + 280;
export const festivalGround = (part: number) => {
  const [, , , , , sixth] = FESTIVAL.spots;
  // Both borders fall into the two longest pauses between missions. The sixth mission lies at 1076
  // on the ground and the seventh at 1548, with the border at 1316; the second border, 3353, lies
  // between 3103 and 3609. New gaps in `FESTIVAL` need new distances here.
  const [tet, love] = [sixth[1] + 240 + FESTIVAL_TOP, FESTIVAL.spots[15][1] + 250 + FESTIVAL_TOP];
  return water(
    375,
    FESTIVAL_GROUND,
    FESTIVAL_TOP,
    FESTIVAL.spots,
    [
      { until: tet, colors: ['#14187E', '#2446AE', '#3A7DE6', '#6FB6F5'], props: WINTER },
      { until: love, colors: ['#3E63E8', '#5B4BE0', '#7A3CC8', '#9A3CC8'], props: TET },
      { until: FESTIVAL_GROUND, colors: ['#9248E5', '#C04FD0', '#E553A9'], props: SWEET },
    ],
    140,
    part,
  );
};

/** The road from the first mission to the island at its end, where the season's prize waits. */
const toTheEnd = (
  from: Point[],
  width: number,
  height: number,
  prize: Props | null,
  look?: Parameters<typeof road>[1],
) => {
  // The prize stands 190 below the last mission, but at least 70 above the lower edge. The
  // festival gets 4164 + 190 = 4354; for the culture map the limit of 6845 wins over 6888.5.
  const y = Math.min(height - 70, from[from.length - 1][1] + 190);
  // The island is drawn after the road and covers its end.
  return `${road([...from, [width / 2, y - 30]], look)}${prize ? island(width / 2, y, prize, 1.35) : ''}`;
};
const PRIZE = () =>
  thingAt('trophy', 0, 46) + thingAt('wrapped-gift', -34, 26) + thingAt('wrapped-gift', 36, 22);

/**
 * Uses the map's own coordinates, without `FESTIVAL_TOP`. Road and ground match only when the road
 * is placed that much lower.
 */
export const festivalRoad = () => toTheEnd(FESTIVAL.spots, 375, FESTIVAL.height, [LOVE, PRIZE]);

export const cultureGround = (part: number) => {
  const half = (CULTURE.spots[9][1] + CULTURE.spots[10][1]) / 2;
  // The added point above the top edge lets the road enter from outside the picture. The whole
  // road is drawn in each part so that it carries on over the seams, but the prize only in the
  // last, where it stands.
  const way = toTheEnd(
    [[187, -40], ...CULTURE.spots],
    375,
    CULTURE.height,
    part === PARTS - 1 ? [{}, PRIZE] : null,
  );
  return `${water(
    375,
    CULTURE.height,
    0,
    CULTURE.spots,
    [
      { until: half, colors: ['#14187E', '#2A57C4', '#2C9BD8', '#2FB5A8', '#1F8FB0'], props: OLD_LAND },
      {
        until: CULTURE.height,
        colors: ['#3A7DE6', '#4A5CE0', '#7A4FE0', '#C04FD0', '#E86A9E'],
        props: OLD_TOWN,
      },
    ],
    150,
    part,
  )}${way}`;
};

/** The ice season's path: a frozen road with snow islands beside it, on a transparent ground. */
export const icePath = () => {
  const s = ICE.width / 375;
  // Divided by the scale here and enlarged again by `at` below, so that road and islands are laid
  // out on the same 375 units as the other maps. The 150 for `gaps` counts in these units too:
  // middles 300 apart become 150.8 and get an island, those 252 apart become 126.7 and get none.
  const spots = ICE.spots.map(([x, y]): Point => [r1(x / s), r1(y / s)]);
  const land = gaps(spots, 150, 375)
    .map(([x, y], i) => island(x, y, WINTER[i % WINTER.length], 0.95))
    .join('');
  return at(
    0,
    0,
    `${land}${toTheEnd(spots, 375, ICE.height / s, [SNOW, PRIZE], { face: '#F2FAFF', edge: '#7FA9E8', dash: '#7FD0F8' })}`,
    s,
  );
};

/** The night of the ice season above and behind its path. */
export const iceGround = (height: number) => {
  const k = uid('ig');
  // Scattered by remainders instead of chance, so the same height gives the same picture each
  // time. 137 and 375 share no divisor, so no two of the 90 flakes have the same x. Flake 3 has x
  // = 411 - 375 = 36 and radius 3.4.
  const flakes = Array.from(
    { length: 90 },
    (_, i) =>
      `<circle cx="${(i * 137) % 375}" cy="${r1((i * 389) % height)}" r="${1 + (i % 4) * 0.8}" fill="#fff" opacity="${0.25 + (i % 3) * 0.2}"/>`,
  ).join('');
  // The glow's middle lies up and to the left of the disc's, which puts the brightest spot off
  // centre. Its radius of 70 still reaches the far edge of the disc, about 65 away.
  return `<defs>${fade(k, 0, 0, 0, height, ['#14187E', '#2446AE', '#3A7DE6', '#5FB0F0', '#4A84DC', '#3A4ED1'])}${glow(`${k}m`, 286, 150, 70, ['#FFFFFF', '#E3F2FF', '#9CC8F5'])}</defs><rect width="375" height="${height}" fill="url(#${k})"/><circle cx="300" cy="166" r="44" fill="url(#${k}m)"/>${rings(300, 166, { count: 3, size: 74, grow: 30, width: 5, opacity: 0.22 })}${flakes}`;
};

/** Small pieces of the ice season's landscape, by what stands on them. */
export const ICE_LAND = SNOW;
export { fir, pine, snowHouse, thingAt };
