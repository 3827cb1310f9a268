/**
 * The long maps of the season journeys: one way down from terrace to terrace, each season at its own hour. Where the
 * missions stand is given by the screens; every mission gets a terrace with its props, and the road finds its way.
 */
import {
  CULTURE,
  cornersOf,
  FESTIVAL,
  ICE,
  type JourneyNodeLayout,
  MAP_HEAD as TOP,
} from '../../app/screens/dove/mission/map/layouts';
import { halo } from './cards';
import { fade, r1, uid, type Point } from './draw';
import {
  along,
  garland,
  motes,
  peak,
  petals,
  PLACES,
  PROPS,
  scatter,
  shaft,
  shelf,
  soft,
  way,
  type Area,
  type Place,
} from './places';
import { cloud } from './world';

const W = 375;

/** Middles of the missions on a screen 375 wide. */
const middlesOf = (layout: JourneyNodeLayout): Point[] =>
  cornersOf(layout).map(({ left, top }) => {
    const s = W / layout.width;
    return [r1((left + layout.node.width / 2) * s), r1((top + layout.node.height / 2) * s)];
  });
const SPOTS = { ice: middlesOf(ICE), festival: middlesOf(FESTIVAL), culture: middlesOf(CULTURE) };

/** What stands on a terrace: x runs from its outer edge inwards, y from its middle down. */
type Stand = [kind: keyof typeof PROPS, x: number, y: number, ...rest: never[]];
const stand = <K extends keyof typeof PROPS>(kind: K, x: number, y: number, ...rest: unknown[]) =>
  [kind, x, y, ...rest] as unknown as Stand;
const thing = (name: string, x: number, y: number, size: number) =>
  ['put', x, y, name, size] as unknown as Stand;

/** A stretch of a journey with one kind of land, and what grows there. */
interface Land {
  look: Place;
  front: 'ice' | 'festival' | 'culture';
  wild: Stand[][];
  /** On the way between two stretches. */
  rest: Stand[];
}

const gold = ['#FFF0A0', '#FFC62E', '#F09A1C'];
const pink = ['#FFD9F0', '#FF8AC8', '#D0408E'];

const PINES = [
  [stand('pine', 110, -14, 0.85), stand('pine', 140, -22, 0.65)],
  [stand('pine', 116, -16, 0.7)],
  [stand('pine', 108, -18, 0.65), stand('pine', 132, -12, 0.85)],
];
const LODGE = [stand('cabin', 74, 0, 1.1), stand('pine', 26, 8, 0.95)];
const CRYSTALS = [
  [stand('crystal', 112, -8, 0.85), stand('crystal', 136, -14, 0.6)],
  [stand('pine', 114, -16, 0.75), stand('crystal', 138, -12, 0.65)],
];

/** Warm windows in the snow. */
const VILLAGE: Land = { look: PLACES.ice, front: 'ice', wild: PINES, rest: LODGE };
const GLACIER: Land = {
  look: {
    ...PLACES.ice,
    top: ['#F2FFFF', '#A9E8F7', '#4FA8E0'],
    wall: ['#54C4EA', '#2079C2', '#153F92'],
  },
  front: 'ice',
  wild: CRYSTALS,
  rest: LODGE,
};
/** So high up that the planets are near. */
const STARS: Land = {
  look: {
    ...PLACES.ice,
    top: ['#F6F1FF', '#C8BAFC', '#7F6AE2'],
    wall: ['#8F78F0', '#4C36BC', '#2A1B88'],
  },
  front: 'ice',
  wild: CRYSTALS,
  rest: LODGE,
};
const DAWN: Land = {
  look: {
    ...PLACES.ice,
    top: ['#FFF6FB', '#FBCDE8', '#B98CE6'],
    wall: ['#CC86DE', '#6C3DBA', '#342180'],
  },
  front: 'ice',
  wild: PINES,
  rest: LODGE,
};
/** The first green. */
const THAW: Land = {
  look: {
    ...PLACES.ice,
    top: ['#F6FFEC', '#B6F0B4', '#46BE9E'],
    wall: ['#58C8AE', '#2186A2', '#12507C'],
  },
  front: 'ice',
  wild: [
    [stand('tree', 116, -12, 1.2), stand('tree', 144, -16, 0.9)],
    [stand('tree', 114, -14, 1.05), stand('pine', 140, -16, 0.6)],
  ],
  rest: [stand('tree', 40, 4, 1.9), stand('tree', 80, -4, 1.3)],
};
const iceLand = (mission: number) =>
  [VILLAGE, GLACIER, STARS, DAWN, THAW][[6, 11, 14, 18].filter((first) => mission >= first).length];

const CHRISTMAS: Land = {
  look: {
    ...PLACES.ice,
    top: ['#FFF6FA', '#D9C9FA', '#8E7CE0'],
    wall: ['#A05CC0', '#5A2C9A', '#2A1A78'],
    rim: '#FFFFFF',
    road: PLACES.festival.road,
    dash: PLACES.festival.dash,
    edge: PLACES.festival.edge,
    deep: 52,
  },
  front: 'festival',
  // The second stands lower than elsewhere: clear of the name above.
  wild: [PINES[0], [stand('pine', 116, -2, 0.65)], PINES[2]],
  rest: LODGE,
};
const TET: Land = {
  look: PLACES.festival,
  front: 'festival',
  wild: [[stand('blossom', 122, -12, 0.62, gold)], [stand('blossom', 122, -12, 0.62, pink)]],
  rest: [stand('blossom', 44, 4, 1.1, gold), stand('blossom', 84, -6, 0.8, pink)],
};
const LOVE: Land = {
  look: {
    ...PLACES.festival,
    top: ['#FFE9F3', '#FF9CCB', '#C8489E'],
    wall: ['#D9509E', '#8A2C9C', '#4A1A86'],
    rim: '#FFFFFF',
    dash: '#E31D93',
    edge: '#D9609E',
  },
  front: 'festival',
  wild: [
    [stand('tree', 120, -12, 1.2, '#FF9BDD', '#D9509E')],
    [stand('tree', 120, -14, 1, '#FFB3E3', '#E060B8'), stand('tree', 140, -10, 1.2, '#FF9BDD', '#D9509E')],
  ],
  rest: [stand('tree', 40, 4, 2, '#FF9BDD', '#D9509E'), stand('tree', 78, -4, 1.4, '#FFB3E3', '#E060B8')],
};
const RICE: Land = {
  look: PLACES.culture,
  front: 'culture',
  wild: [[stand('palm', 122, -8, 0.85)], [stand('tree', 118, -10, 1.1), stand('tree', 142, -14, 0.85)]],
  rest: [stand('palm', 36, 4, 1.3), stand('lotus', 78, 16, 0.9)],
};
const TOWN: Land = {
  look: {
    ...PLACES.culture,
    top: ['#FFF3B8', '#F5BE62', '#D97A4E'],
    wall: ['#D9784E', '#A03C62', '#4A1E72'],
    rim: '#FFF8D8',
  },
  front: 'culture',
  wild: [[stand('blossom', 124, -12, 0.6, gold)], [stand('tree', 120, -12, 1.1, '#FF9BDD', '#D9509E')]],
  rest: [stand('blossom', 44, 4, 1.1, gold), stand('blossom', 84, -6, 0.8, pink)],
};

const street = (front: string, side: string, other: string, otherSide: string): Stand[] => [
  stand('house', 30, 2, 28, 3, front, side, { roof: '#B5164F', awning: '#FFD25C' }),
  stand('house', 66, 6, 26, 2, other, otherSide, { roof: '#8E1166', awning: '#47DCD1' }),
];

/** What stands at each mission: a place of its own, which tells what is to be done there. */
const STOPS: Record<'ice' | 'festival' | 'culture', Stand[][]> = {
  ice: [
    // The first place lies under the banner, here and below.
    [],
    [thing('castle', 49, 12, 66)],
    [thing('snowman', 64, 10, 60)],
    [thing('camping', 65, 10, 84)],
    [stand('cabin', 62, 4, 0.95)],
    [thing('sled', 65, 14, 83)],
    [thing('skis', 60, 12, 74)],
    [thing('penguin', 50, 10, 60), thing('penguin', 90, 16, 48)],
    [thing('bullseye', 62, 10, 60)],
    [thing('full-moon', 64, 8, 56)],
    [thing('locomotive', 65, 12, 84)],
    [thing('ringed-planet', 63, 6, 84)],
    [thing('rocket', 60, 10, 83)],
    [thing('pickup-truck', 68, 16, 84)],
    [thing('coat', 56, 10, 64)],
    [thing('red-envelope', 50, 10, 57), thing('firecracker', 94, 14, 51)],
    [thing('mobile-phone', 55, 10, 69), thing('coin', 94, 14, 39)],
    [thing('house-with-garden', 68, 12, 84)],
    [thing('seedling', 60, 10, 60)],
    [thing('potted-plant', 60, 12, 78)],
    [thing('fountain', 64, 10, 58)],
  ],
  festival: [
    [],
    [thing('candle', 55, 8, 72)],
    [thing('crystal-ball', 58, 10, 75)],
    [thing('deer', 60, 10, 82)],
    [thing('poultry-leg', 58, 10, 62)],
    [thing('mobile-phone', 56, 10, 72)],
    [thing('pine-decoration', 58, 10, 82)],
    [thing('red-envelope', 46, 20, 48), thing('firecracker', 88, 22, 44)],
    [thing('camera-with-flash', 60, 10, 54)],
    [thing('dragon-face', 60, 10, 82)],
    street('#FFB08A', '#C9607A', '#FFE2A8', '#D98F6E'),
    [thing('long-drum', 58, 10, 78)],
    [thing('scroll', 60, 10, 54)],
    [thing('tangerine', 53, 10, 58), thing('tangerine', 90, 14, 45)],
    [thing('pineapple', 46, 12, 50), thing('watermelon', 84, 18, 46)],
    [thing('performing-arts', 60, 10, 62)],
    [thing('love-letter', 58, 10, 72)],
    [thing('heart-with-ribbon', 58, 10, 78)],
    [thing('books', 60, 10, 75)],
    [thing('bouquet', 58, 10, 78)],
    [thing('teddy-bear', 60, 10, 72)],
  ],
  culture: [
    [thing('drum', 63, 10, 88)],
    [thing('hut', 65, 8, 98)],
    [thing('dress', 58, 10, 70)],
    [stand('rice', 64, 12, 0.9)],
    [stand('palm', 24, 0, 1.1), thing('hut', 85, 10, 78)],
    [thing('house-with-garden', 60, 6, 75)],
    [thing('closed-mailbox-with-raised-flag', 60, 10, 78)],
    [thing('water-buffalo', 65, 12, 92)],
    [thing('scroll', 60, 10, 75)],
    [thing('canoe', 70, 20, 105)],
    [thing('red-paper-lantern', 58, 10, 82)],
    [thing('steaming-bowl', 60, 10, 80)],
    [thing('banjo', 60, 10, 82)],
    street('#FFD25C', '#D98A1F', '#FFE2B0', '#E9AE86'),
    [thing('radio', 60, 6, 72)],
    [thing('puzzle-piece', 60, 10, 75)],
    [thing('amphora', 58, 10, 85)],
    [thing('sports-medal', 58, 10, 78)],
    [thing('kite', 60, 2, 82)],
    [stand('lotus', 44, 16, 1.3)],
    [thing('teapot', 60, 10, 75)],
    [thing('performing-arts', 60, 10, 75)],
    [thing('moon-cake', 60, 12, 70)],
    [thing('dragon-face', 60, 10, 82)],
    street('#FFC98A', '#D07A5E', '#FFE2A8', '#D98F6E'),
    [thing('long-drum', 60, 10, 78)],
    [stand('lotus', 44, 16, 1.2)],
    [thing('red-paper-lantern', 58, 10, 78)],
    [thing('violin', 60, 10, 75)],
    [thing('sailboat', 63, 14, 85)],
    [thing('scroll', 60, 10, 72)],
    [thing('party-popper', 63, 6, 82)],
  ],
};

/**
 * Places that the open plate of the mission before, or Pako's hat, would cover or grow together with: no trees stand
 * there, and the rest is so much nearer to the edge and, where a tall card opens, further up.
 */
type Cleared = Partial<Record<number, [aside: number, up?: number]>>;
const CLEARED = {
  ice: {
    2: [8, -2],
    3: [4, -34],
    5: [-8, 14],
    7: [0],
    8: [4, -34],
    9: [10, -20],
    10: [4, -18],
    11: [0, -34],
    12: [0],
    13: [0],
    15: [-25, -10],
    16: [0],
    17: [0],
    18: [4, 14],
    19: [8, -22],
    20: [0],
    21: [0],
  },
  festival: { 9: [14, -34], 13: [14, -23], 16: [14, -16], 20: [0], 21: [14, -26] },
  culture: {
    1: [0, 34],
    2: [4, 26],
    3: [10, 57],
    4: [28, 8],
    5: [-4, 10],
    7: [0, -12],
    11: [0, 14],
    12: [0, 46],
    13: [0, 58],
    14: [-20, -10],
    17: [0, 58],
    18: [4, 18],
    19: [0, 18],
    20: [-4, -14],
    22: [-44, -30],
    23: [0, 30],
    24: [4, 42],
    26: [0, 46],
    28: [0, 34],
    29: [4, 34],
    30: [0, 18],
    31: [0, 46],
  },
} satisfies Record<string, Cleared>;

interface Terrace {
  x: number;
  y: number;
  rx: number;
  ry: number;
  deep: number;
  land: Land;
  stands: Stand[];
  lift: number;
  /** So much nearer to the edge. */
  aside: number;
  /** Where the road runs at a height. */
  road: (y: number) => number;
  /** A mission's place: what stands there has a round floor of its own. */
  isStop: boolean;
}

/** What of the map a picture shows. */
type Window = [from: number, to: number];

const FAR = 300;
/**
 * A terrace behind each mission, which stands on its rim, and more where the way is long. Its middle lies on the side away
 * from the mission: there is the room for what stands on it.
 */
function terraces(
  spots: Point[],
  top: number,
  landOf: (mission: number) => Land,
  stops: Stand[][],
  /** So much higher than the middle of the terrace: clear of a name below, or lower, clear of what hangs above. */
  lift = 0,
  cleared: Cleared = {},
): Terrace[] {
  const found = spots.flatMap(([x, y], i): [Point, Land, Stand[]?, Cleared[number]?][] => {
    const next = spots[i + 1];
    const own: [Point, Land, Stand[], Cleared[number]?] = [[x, y], landOf(i + 1), stops[i], cleared[i + 1]];
    if (!next || next[1] - y < FAR) return [own];
    const step = (next[1] - y) / 3;
    return [own, [[W - x, y + step], landOf(i + 1)], [[x, y + 2 * step], landOf(i + 2)]];
  });
  const last = spots[spots.length - 1];
  found.push([[W / 2 + (last[0] > W / 2 ? -40 : 40), last[1] + 190], landOf(spots.length)]);
  const end = found[found.length - 1][0];
  const drawn = along([...spots, end].map(([x, y]): Point => [x, y + top]));
  const road = (at: number) => (drawn.find(([, y]) => y > at) ?? drawn[drawn.length - 1])[0];
  return found.map(([[x, y], land, own, clear], i) => {
    const room = (found[i + 1]?.[0][1] ?? y + 160) - y;
    const ry = Math.min(78, Math.max(48, room * 0.5));
    // Of the first one under a banner only the ends are seen: both are round.
    const isIsland = !i && top > 0;
    return {
      x: isIsland ? W / 2 : x > W / 2 ? 62 : W - 62,
      y: r1(y + top - ry * (isIsland ? 0.92 : 0.78)),
      rx: isIsland ? 180 : 300,
      ry,
      deep: Math.min(land.look.deep, room * 0.42),
      land,
      stands: [...(clear || isIsland ? [] : land.wild[i % land.wild.length]), ...(own ?? land.rest)],
      road,
      lift: own ? lift + (clear?.[1] ?? 0) : 0,
      aside: clear?.[0] ?? 0,
      isStop: Boolean(own?.length),
    };
  });
}

export const TERRACES = {
  ice: terraces(SPOTS.ice, TOP, iceLand, STOPS.ice, -14, CLEARED.ice),
  festival: terraces(
    SPOTS.festival,
    TOP,
    (mission) => (mission <= 6 ? CHRISTMAS : mission <= 16 ? TET : LOVE),
    STOPS.festival,
    20,
    CLEARED.festival,
  ),
  culture: terraces(
    SPOTS.culture,
    0,
    (mission) => (mission <= 10 ? RICE : TOWN),
    STOPS.culture,
    0,
    CLEARED.culture,
  ),
};

/** How far from the edge the middle of a mission's own floor lies. */
const PLAZA = 64;
/** A mission stands on the rim across from its place. The whole floor is to be seen. */
const floorOf = ({ x, y, lift, aside }: Terrace) => {
  const inwards = PLAZA - aside;
  return { middle: x < W / 2 ? inwards : W - inwards, y: y - lift + 9, rx: Math.min(54, inwards - 4) };
};
/** Under a floor, lanterns would look like its wheels. */
const isClearOfFloors = (x: number, y: number) =>
  TERRACES.festival
    .filter(({ isStop }) => isStop)
    .map(floorOf)
    .every((floor) => Math.abs(x - floor.middle) > floor.rx + 12 || Math.abs(y - floor.y) > 34);
/** The renderer stops at faint things that lie outside of a picture: what isn't seen at all is left out. */
const drawStands = ([from, to]: Window, terrace: Terrace) => {
  const { x, lift, aside, land, stands, road, isStop } = terrace;
  const y = terrace.y - lift;
  // Away from the missions, the road may run on either side.
  const isLeft = isStop ? x < W / 2 : road(y + 60) > W / 2;
  const { middle, rx } = floorOf(terrace);
  const ry = r1(rx * 0.26);
  const plaza =
    isStop && y + 27 > from && y - 5 < to
      ? `<ellipse cx="${middle}" cy="${y + 13}" rx="${rx}" ry="${ry}" fill="${land.look.wall[0]}" fill-opacity=".55"/><ellipse cx="${middle}" cy="${y + 9}" rx="${rx}" ry="${ry}" fill="${land.look.rim}"/><ellipse cx="${middle}" cy="${y + 9}" rx="${rx - 6}" ry="${r1(ry - 2.5)}" fill="${land.look.top[1]}" fill-opacity=".8"/>`
      : '';
  const things = stands
    .map(([kind, inner, dy, ...rest]) => {
      const dx = inner - aside;
      // A house is named by its left edge.
      const px = isLeft ? dx : W - dx - (kind === 'house' ? Number(rest[0]) : 0);
      const py = y + dy;
      const height = kind === 'put' ? Number(rest[1]) * 0.95 : 96;
      if (py + 14 < from || py - height > to) return '';
      const isNear = [0, 30, 60].some((up) => Math.abs(road(py - up) - px) < 52);
      if (dx > 2 * PLAZA - 10 && isNear) return '';
      if (kind === 'put')
        return PROPS.put(...([rest[0], px, py, rest[1]] as unknown as Parameters<typeof PROPS.put>));
      return (PROPS[kind] as (...given: unknown[]) => string)(px, py, ...rest);
    })
    .join('');
  return `${plaza}${things}`;
};

/** Sky, terraces from the lowest up, what stands before the wall of the one above, and what is in the air. */
function ground(
  height: number,
  colors: string[],
  list: Terrace[],
  [from, to]: Window,
  { air, behind = '', hung }: { air: (area: Area) => string; behind?: string; hung?: (area: Area) => string },
) {
  const k = uid('gr');
  const area: Area = [0, from, W, to - from];
  const seen = list
    .filter(({ y, ry, deep }) => y + ry + deep + 40 > from && y - ry - 100 < to)
    .sort((a, b) => a.y - b.y);
  const shelves = seen
    .toReversed()
    .map(({ x, y, rx, ry, deep, land: { look, front } }) =>
      shelf([x, y, rx, ry], { ...look, deep: r1(deep) }, front),
    );
  return `<defs>${fade(k, 0, 0, 0, height, colors)}</defs><rect width="${W}" height="${height}" fill="url(#${k})"/>${behind}${shelves.join('')}${hung?.(area) ?? ''}${seen.map((one) => drawStands([from, to], one)).join('')}${air(area)}`;
}

const flakes = ([x, y, w, h]: [number, number, number, number]) =>
  scatter(
    Math.round(h / 13),
    3,
    (px, py, t) =>
      // Beside the header's words they would read as accents.
      py < 60 && px > 90 && px < 285
        ? ''
        : `<circle cx="${px}" cy="${py}" r="${r1(1 + t * 1.8)}" fill="#fff" fill-opacity="${r1(0.45 + t * 0.5)}"/>`,
    [x, y, w, h],
  );

/** The road and, at its end, the season's prize. */
function roadTo(spots: Point[], look: Place, from: Point[] = [], prize = true) {
  const [x, y] = spots[spots.length - 1];
  const end: Point = [W / 2 + (x > W / 2 ? -40 : 40), y + 160];
  const road = way([...from, ...spots, [end[0], end[1] - 16]], look, 38);
  if (!prize) return road;
  return `${road}${halo(end[0], end[1] - 16, 90, 60, '#FFF3B8', 0.9)}<ellipse cx="${end[0]}" cy="${end[1] + 3}" rx="88" ry="20" fill="${look.edge}" fill-opacity=".7"/><ellipse cx="${end[0]}" cy="${end[1] - 2}" rx="88" ry="20" fill="#FFF9E0"/>${PROPS.put('wrapped-gift', end[0] - 52, end[1] - 12, 46)}${PROPS.put('trophy', end[0], end[1] + 2, 84)}${PROPS.put('wrapped-gift', end[0] + 52, end[1] - 2, 40)}`;
}

const whole = (height: number): Window => [0, height];

export const ICE_HEIGHT = Math.round((ICE.height * W) / ICE.width) + 300;
/** A mountain at night: the moon on snow, warm windows. */
export const iceGround = () =>
  ground(
    ICE_HEIGHT,
    ['#131A78', '#1F3AA8', '#2F63D0', '#4A86E4', '#3A70DC', '#2A4CB8', '#1F2F98'],
    TERRACES.ice,
    whole(ICE_HEIGHT),
    {
      // Its upper end is the night that goes on above it.
      air: (area) =>
        `${soft(shaft(-70, -40, 120, 860, 250, '#7DBBFF', 0.42), 14)}${flakes(area)}<defs>${fade('night', 0, 0, 0, 52, ['#131A78', '#131A7800'])}</defs><rect width="${W}" height="52" fill="url(#night)"/>`,
      behind: `${halo(312, 96, 130, 110, '#E9F7FF', 0.7)}<circle cx="312" cy="92" r="34" fill="#F7FCFF"/><circle cx="302" cy="84" r="6" fill="#CFE3FF"/><circle cx="322" cy="100" r="4" fill="#CFE3FF"/>`,
    },
  );
export const icePath = () => roadTo(SPOTS.ice, PLACES.ice);

/** Heights of the two roads that are pictures of their own. */
export const ROADS = { ice: (ICE.height * W) / ICE.width, festival: FESTIVAL.height };

export const PARTS = 3;
const part = (height: number, n: number): Window => [(height / PARTS) * n, (height / PARTS) * (n + 1)];

export const FESTIVAL_HEIGHT = FESTIVAL.height + 280;
/** Lantern streets at dusk, from the snow of Christmas to the pink of Valentine. */
export const festivalGround = (n: number, window = part(FESTIVAL_HEIGHT, n)) =>
  ground(
    FESTIVAL_HEIGHT,
    [
      '#1B1A78',
      '#3A2CA0',
      '#5A2CA0',
      '#A03C8E',
      '#E8785A',
      '#F5905A',
      '#C8487E',
      '#B83A9E',
      '#E86AB0',
      '#8A3AA8',
    ],
    TERRACES.festival,
    window,
    {
      hung: ([, y, , h]) =>
        SPOTS.festival
          .slice(6, 16)
          .filter((_, i) => i % 3 === 0)
          .map(([, top]) => top + TOP - 128)
          .filter((top) => top > y + 20 && top < y + h - 130)
          .map((top, i) =>
            soft(
              i % 2
                ? garland(-20, top, 395, top + 40, 5, 0.9, 50, isClearOfFloors)
                : garland(-20, top + 40, 395, top, 5, 0.9, 50, isClearOfFloors),
              0.8,
            ),
          )
          .join(''),
      air: ([x, y, w, h]) => {
        const tet = [SPOTS.festival[6][1] + TOP - 130, SPOTS.festival[15][1] + TOP + 160];
        const from = Math.max(y, tet[0]);
        const to = Math.min(y + h, tet[1]);
        return `${y < tet[0] ? flakes([x, y, w, Math.min(y + h, tet[0]) - y]) : ''}${to > from ? petals(9, [x, from, w, to - from], Math.round((to - from) / 60)) : ''}${motes(Math.round(h / 40), 4, '#FFE9A0', [x, y, w, h])}`;
      },
    },
  );

export const festivalRoad = () => roadTo(SPOTS.festival, PLACES.festival);

export const CULTURE_HEIGHT = CULTURE.height;
/** Rice terraces in the first sun, then the old town in the warm light of the afternoon. */
export const cultureGround = (n: number) =>
  `${ground(
    CULTURE.height,
    [
      '#FFE3A8',
      '#FFD08A',
      '#A8DCB8',
      '#4FB8A8',
      '#2A8FA0',
      '#2A7FA8',
      '#5A5CB8',
      '#A04C9A',
      '#E8785E',
      '#F5A05A',
      '#B8467E',
    ],
    TERRACES.culture,
    part(CULTURE.height, n),
    {
      behind: n
        ? ''
        : `${halo(40, 60, 300, 260, '#FFF8D0', 0.95)}${[
            [40, 330, 60, 150],
            [330, 320, 70, 190],
            [250, 330, 40, 90],
            [130, 340, 50, 100],
          ]
            .map(([x, y, w, h]) => peak(x, y, w, h, ['#7FB8C0', '#E6E3B8']))
            .join('')}${cloud(90, 150, 0.9, 0.9, '#FFF3D8')}${cloud(300, 110, 0.7, 0.9, '#FFF3D8')}`,
      // On the land, not over what stands there: it would look faded.
      hung: () => (n ? '' : soft(shaft(-60, -40, 120, 900, 260, '#FFF6C8', 0.5), 14)),
      air: ([x, y, w, h]) => motes(Math.round(h / 34), 8, '#FFFBD6', [x, y, w, h]),
    },
  )}${roadTo(SPOTS.culture, PLACES.culture, [[187, 330]], n === PARTS - 1)}`;
