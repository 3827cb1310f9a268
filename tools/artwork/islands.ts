/** Small round islands of a season's landscape, for single pictures. */
import { object } from './cards';
import { at } from './draw';
import { house, terrace, type Terrace } from './world';

export const ICE_LAND: Terrace = {
  top: ['#FFFFFF', '#CFE6FF'],
  wall: ['#8FBDF2', '#4670C8'],
  rim: '#FFFFFF',
  water: ['#E8F6FF', '#9FD4FF'],
};
/** What stands on an island, on its middle. */
type Props = [land: Terrace, stand: () => string];
/**
 * `x` is the middle of the thing and `y` its lower edge. With x = 10 and size 40, the square
 * begins at (-10, -36), its foot 4 below the island's middle.
 */
const thingAt = (name: string, x: number, size: number, y = 4) => object(name, x - size / 2, y - size, size);
/**
 * Each row is half the width, the base and the height of one tier. The lowest comes first so that
 * the upper ones overlap it; the tip ends at -29 - 15 = -44 before scaling. The white shape
 * reaches only 0.42 of the half width to the right, which leaves a green side.
 */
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

/** A round island with its props, its lowest floor at y. */
export const island = (x: number, y: number, [land, stand]: Props, size = 1) =>
  at(
    x,
    y,
    `<ellipse cy="22" rx="98" ry="25" fill="#10186B" opacity=".2"/>${terrace(0, 0, 86, 20, { steps: 3, drop: 11, shrink: 0.2, wet: [1], ...land })}${at(0, -22, stand())}`,
    size,
  );

export { pine, snowHouse, thingAt };
