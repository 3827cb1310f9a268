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
} from '../../app/screens/dove/mission/map/layouts';
import { halo } from './cards';
import { fade, r1, uid, type Point } from './draw';
import {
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

/** A stretch of a journey with one kind of land. */
interface Land {
  look: Place;
  front: 'ice' | 'festival' | 'culture';
  stands: Stand[][];
}

const gold = ['#FFF0A0', '#FFC62E', '#F09A1C'];
const pink = ['#FFD9F0', '#FF8AC8', '#D0408E'];

const SNOW: Land = {
  look: PLACES.ice,
  front: 'ice',
  stands: [
    [stand('cabin', 46, -8, 1), stand('pine', 96, -22, 0.85), stand('pine', 14, 6, 1.1)],
    [stand('pine', 22, -4, 1.1), stand('pine', 58, -18, 0.8), stand('crystal', 34, 34, 0.8)],
    [thing('snowman', 44, 4, 60), stand('pine', 92, -20, 0.8), stand('pine', 8, 22, 1.15)],
    [stand('crystal', 30, 8, 1.15), stand('crystal', 62, 2, 0.8), stand('pine', 100, -20, 0.85)],
    [stand('pine', 20, -10, 1.2), stand('pine', 54, 2, 0.9), thing('wrapped-gift', 84, 0, 34)],
  ],
};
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
  stands: [
    [thing('christmas-tree', 40, 8, 84), thing('wrapped-gift', 84, 8, 32)],
    [stand('cabin', 44, -6, 1), stand('pine', 92, -16, 0.9)],
    [stand('pine', 20, -4, 1.15), thing('snowman', 64, 4, 54)],
    [stand('pine', 26, 0, 1), stand('pine', 60, -14, 0.8), thing('wrapped-gift', 88, -2, 30)],
  ],
};
const TET: Land = {
  look: PLACES.festival,
  front: 'festival',
  stands: [
    [stand('blossom', 34, 0, 1, gold), thing('tangerine', 82, 6, 30)],
    [
      stand('house', 10, -8, 26, 3, '#FFB08A', '#C9607A', { roof: '#B5164F', awning: '#FFD25C' }),
      stand('house', 42, -4, 24, 2, '#FFE2A8', '#D98F6E', { roof: '#8E1166', awning: '#47DCD1' }),
    ],
    [stand('blossom', 36, 0, 1.05, pink), thing('firecracker', 84, 4, 36)],
    [thing('long-drum', 40, 6, 52), thing('red-envelope', 84, 0, 30)],
    [
      stand('house', 12, -6, 26, 3, '#FFC98A', '#D07A5E', { roof: '#B5164F', awning: '#FF8AD6' }),
      stand('blossom', 78, -8, 0.75, gold),
    ],
  ],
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
  stands: [
    [stand('tree', 30, 2, 1.5, '#FF9BDD', '#D9509E'), thing('heart-with-ribbon', 78, 0, 36)],
    [thing('bouquet', 40, 6, 52), thing('love-letter', 84, 0, 32)],
    [
      stand('house', 10, -6, 26, 2, '#FFD0E8', '#E07CBE', { roof: '#E31D93', awning: '#FFFFFF' }),
      thing('balloon', 70, -4, 46),
    ],
    [thing('teddy-bear', 42, 6, 54), stand('tree', 88, -6, 1, '#FFB3E3', '#E060B8')],
  ],
};
const RICE: Land = {
  look: PLACES.culture,
  front: 'culture',
  stands: [
    [thing('hut', 44, 2, 62), stand('tree', 88, -10, 1)],
    [stand('palm', 20, 2, 1.15), thing('water-buffalo', 66, 10, 58)],
    [stand('lotus', 34, 26, 0.9), stand('tree', 26, -18, 1), stand('lotus', 76, 18, 0.7)],
    [stand('palm', 24, 0, 1.1), stand('tree', 54, 2, 0.9), thing('drum', 86, 4, 34)],
    [thing('canoe', 48, 22, 70), stand('palm', 14, -10, 1)],
  ],
};
const TOWN: Land = {
  look: {
    ...PLACES.culture,
    top: ['#FFF3B8', '#F5BE62', '#D97A4E'],
    wall: ['#D9784E', '#A03C62', '#4A1E72'],
    rim: '#FFF8D8',
  },
  front: 'culture',
  stands: [
    [
      stand('house', 8, -4, 28, 2, '#FFD25C', '#D98A1F', { roof: '#B5164F', awning: '#47DCD1' }),
      stand('house', 42, 0, 26, 2, '#FFE2B0', '#E9AE86', { roof: '#8E1166', awning: '#FF8AD6' }),
    ],
    [stand('lotus', 34, 24, 0.95), stand('tree', 24, -16, 1.1), thing('teapot', 78, 0, 36)],
    [thing('performing-arts', 42, 6, 50), stand('tree', 88, -8, 1, '#FF9BDD', '#D9509E')],
    [stand('blossom', 34, 0, 1, gold), thing('moon-cake', 82, 4, 32)],
    [thing('kite', 40, -8, 48), stand('palm', 14, 6, 1), stand('tree', 78, 0, 0.9)],
    [thing('dragon-face', 44, 4, 54), thing('red-paper-lantern', 88, 0, 34)],
  ],
};

interface Terrace {
  x: number;
  y: number;
  ry: number;
  deep: number;
  land: Land;
  stands: Stand[];
}

/** What of the map a picture shows. */
type Window = [from: number, to: number];

const FAR = 300;
/**
 * A terrace behind each mission, which stands on its rim, and more where the way is long. Its middle lies on the side away
 * from the mission: there is the room for what stands on it.
 */
function terraces(spots: Point[], top: number, landOf: (mission: number) => Land): Terrace[] {
  const found = spots.flatMap(([x, y], i): [Point, Land][] => {
    const next = spots[i + 1];
    const own: [Point, Land] = [[x, y], landOf(i + 1)];
    if (!next || next[1] - y < FAR) return [own];
    const step = (next[1] - y) / 3;
    return [own, [[W - x, y + step], landOf(i + 1)], [[x, y + 2 * step], landOf(i + 2)]];
  });
  const last = spots[spots.length - 1];
  found.push([[W / 2 + (last[0] > W / 2 ? -40 : 40), last[1] + 190], landOf(spots.length)]);
  const counts = new Map<Land, number>();
  return found.map(([[x, y], land], i) => {
    const room = (found[i + 1]?.[0][1] ?? y + 160) - y;
    const ry = Math.min(78, Math.max(48, room * 0.5));
    const n = counts.get(land) ?? 0;
    counts.set(land, n + 1);
    return {
      x: x > W / 2 ? 62 : W - 62,
      y: r1(y + top - ry * 0.78),
      ry,
      deep: Math.min(land.look.deep, room * 0.42),
      land,
      stands: land.stands[n % land.stands.length],
    };
  });
}

/** The renderer stops at faint things that lie outside of a picture, so whatever would stand on its edge is left out. */
const drawTerrace =
  ([from, to]: Window) =>
  ({ x, y, ry, deep, land: { look, front }, stands }: Terrace) => {
    const outer = x < W / 2;
    const props = stands
      .map(([kind, dx, dy, ...rest]) => {
        // A house is named by its left edge.
        const px = outer ? dx : W - dx - (kind === 'house' ? Number(rest[0]) : 0);
        const py = y + dy;
        if (py - 96 < from || py + 14 > to) return '';
        if (kind === 'put')
          return PROPS.put(...([rest[0], px, py, rest[1]] as unknown as Parameters<typeof PROPS.put>));
        return (PROPS[kind] as (...given: unknown[]) => string)(px, py, ...rest);
      })
      .join('');
    return `${shelf([x, y, 300, ry], { ...look, deep: r1(deep) }, front)}${props}`;
  };

/** Sky, terraces from the lowest up, and what is in the air. */
function ground(
  height: number,
  colors: string[],
  list: Terrace[],
  [from, to]: Window,
  { air, behind = '' }: { air: (area: [number, number, number, number]) => string; behind?: string },
) {
  const k = uid('gr');
  const seen = list.filter(({ y, ry, deep }) => y + ry + deep + 40 > from && y - ry - 100 < to);
  return `<defs>${fade(k, 0, 0, 0, height, colors)}</defs><rect width="${W}" height="${height}" fill="url(#${k})"/>${behind}${[
    ...seen,
  ]
    .sort((a, b) => b.y - a.y)
    .map(drawTerrace([from, to]))
    .join('')}${air([0, from, W, to - from])}`;
}

const flakes = ([x, y, w, h]: [number, number, number, number]) =>
  scatter(
    Math.round(h / 13),
    3,
    (px, py, t) =>
      `<circle cx="${px}" cy="${py}" r="${r1(1 + t * 1.8)}" fill="#fff" fill-opacity="${r1(0.45 + t * 0.5)}"/>`,
    [x, y, w, h],
  );

/** The road and, at its end, the season's prize. */
function roadTo(spots: Point[], look: Place, from: Point[] = [], prize = true) {
  const [x, y] = spots[spots.length - 1];
  const end: Point = [W / 2 + (x > W / 2 ? -40 : 40), y + 168];
  const road = way([...from, ...spots, end], look, 38);
  if (!prize) return road;
  return `${road}${halo(end[0], end[1] - 16, 90, 60, '#FFF3B8', 0.9)}${PROPS.put('wrapped-gift', end[0] - 44, end[1] + 8, 40)}${PROPS.put('trophy', end[0], end[1], 66)}${PROPS.put('wrapped-gift', end[0] + 44, end[1] + 10, 34)}`;
}

/** Room for the header and the banner above the missions. */
const TOP = 196;
const whole = (height: number): Window => [0, height];

export const ICE_HEIGHT = Math.round((ICE.height * W) / ICE.width) + 300;
/** A mountain at night: the moon on snow, warm windows. */
export const iceGround = () =>
  ground(
    ICE_HEIGHT,
    ['#131A78', '#1F3AA8', '#2F63D0', '#4A86E4', '#3A70DC', '#2A4CB8', '#1F2F98'],
    terraces(SPOTS.ice, TOP, () => SNOW),
    whole(ICE_HEIGHT),
    {
      air: (area) => `${soft(shaft(-70, -40, 120, 860, 250, '#E9F7FF', 0.42), 14)}${flakes(area)}`,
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
    terraces(SPOTS.festival, TOP, (mission) => (mission <= 6 ? CHRISTMAS : mission <= 16 ? TET : LOVE)),
    window,
    {
      air: ([x, y, w, h]) => {
        const tet = [SPOTS.festival[6][1] + TOP - 130, SPOTS.festival[15][1] + TOP + 160];
        const cords = SPOTS.festival
          .slice(6, 16)
          .filter((_, i) => i % 3 === 0)
          .map(([, top]) => top + TOP - 128)
          .filter((top) => top > y + 20 && top < y + h - 130)
          .map((top, i) =>
            soft(
              i % 2
                ? garland(-20, top, 395, top + 40, 5, 0.9, 50)
                : garland(-20, top + 40, 395, top, 5, 0.9, 50),
              0.8,
            ),
          )
          .join('');
        const from = Math.max(y, tet[0]);
        const to = Math.min(y + h, tet[1]);
        return `${y < tet[0] ? flakes([x, y, w, Math.min(y + h, tet[0]) - y]) : ''}${to > from ? petals(9, [x, from, w, to - from]) : ''}${cords}${motes(Math.round(h / 40), 4, '#FFE9A0', [x, y, w, h])}`;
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
    terraces(SPOTS.culture, 0, (mission) => (mission <= 10 ? RICE : TOWN)),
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
      air: ([x, y, w, h]) =>
        `${n ? '' : soft(shaft(-60, -40, 120, 900, 260, '#FFF6C8', 0.5), 14)}${motes(Math.round(h / 34), 8, '#FFFBD6', [x, y, w, h])}`,
    },
  )}${roadTo(SPOTS.culture, PLACES.culture, [[187, 330]], n === PARTS - 1)}`;
