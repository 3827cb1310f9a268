import {
  cornersOf,
  CULTURE,
  FESTIVAL,
  ICE,
  MAP_HEAD,
  WAITS,
} from '../../app/screens/dove/mission/map/layouts';
import { TERRACES } from './maps';

/** The terrace whose floor is seen at a point; none where a wall or the sky is. */
function floorAt(place: keyof typeof TERRACES, x: number, y: number) {
  const nearest = TERRACES[place]
    .toSorted((a, b) => a.y - b.y)
    .find((one) => {
      const aside = (x - one.x) / one.rx;
      const bow = one.ry * Math.sqrt(1 - aside ** 2);
      return Math.abs(aside) < 1 && y >= one.y - bow && y <= one.y + bow + one.deep;
    });
  return nearest && y <= nearest.y + nearest.ry * Math.sqrt(1 - ((x - nearest.x) / nearest.rx) ** 2)
    ? nearest
    : undefined;
}

test.each([
  ['ice', ICE, MAP_HEAD],
  ['festival', FESTIVAL, MAP_HEAD],
  ['culture', CULTURE, 0],
] as const)(
  'Pako waits with both feet on one floor at every mission of the %s map',
  (place, layout, head) => {
    const unit = 375 / layout.width;
    const inTheAir = cornersOf(layout).flatMap(({ left, top }, index) => {
      const [width, aside, down] = WAITS[place][index];
      const x = (left + layout.node.width / 2) * unit + aside;
      const y = (top + layout.node.height / 2) * unit + head + down;
      const floors = new Set([-0.2, 0.2].map((foot) => floorAt(place, x + foot * width, y)));
      return floors.size > 1 || floors.has(undefined) ? [index + 1] : [];
    });
    expect(inTheAir).toEqual([]);
  },
);
