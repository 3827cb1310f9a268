import { Const } from '@/constants/Const';
import type { Offset } from '@/hooks/useDrag';

const TOP = 80;
const BOTTOM = 150;

/** Where a release leaves what floats at the lower right: at the nearer side, and clear of the screen's ends. */
export const restAtFoot = (
  x: number,
  y: number,
  dragged: Offset,
  width = Const.fullScreenWidth,
  height = Const.floor,
): Offset => ({
  x: Math.abs(x) <= Math.abs(width - x) ? -(width - 130) : 0,
  y: y >= TOP && y <= height - BOTTOM ? dragged.y : Math.abs(y) <= Math.abs(height - y) ? -(height - 250) : 0,
});
