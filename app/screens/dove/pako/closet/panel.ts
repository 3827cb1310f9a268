import { Const } from '@/constants/Const';

/** The panel is drawn 426 units wide and 398 high; it takes the width of the screen. */
const width = Const.fullScreenWidth - 40;
const unit = width / 426;

export const PANEL = {
  width,
  height: Math.round(398 * unit),
  /** Where its grids begin and end. */
  costumesTop: 32 * unit,
  petsTop: 48 * unit,
  foot: 80 * unit,
  side: 26 * unit,
  heading: 34 * unit,
  tile: { width: 89 * unit, height: 103 * unit, marginHorizontal: 2 * unit },
  columns: 4,
  gap: 8,
};
