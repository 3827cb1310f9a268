import { cut, svg } from './draw';
import { pako, type Act } from './pako';
import { registry, type Registry } from './registry';

/** How one packaged picture is drawn. */
export interface Recipe {
  /** Pixels across; the height follows the drawing's own. */
  width: number;
  /** The whole picture as SVG text (`svg()` of draw.ts). */
  draw: () => string;
  /** Size of the palette: 256 unless the picture needs less, 0 for full colour. */
  colors?: number;
}

/** Recipes by the picture's file below app/assets, as in "icons/ic_close/ic_close.png". */
export type Recipes = Record<string, Recipe>;

/** Recipes written by registry key instead of by file. */
export function byKey(name: Registry, recipes: Record<string, Recipe>): Recipes {
  const files = registry(name);
  return Object.fromEntries(
    Object.entries(recipes).map(([key, recipe]) => {
      const file = files.get(key);
      if (!file) throw new Error(`${name} has no picture called ${key}`);
      return [file, recipe];
    }),
  );
}

const PIXELS_PER_POINT = 3;

/** A drawing on the 96 grid, shown `points` wide. */
export const onGrid = (points: number, body: () => string): Recipe => ({
  width: points * PIXELS_PER_POINT,
  draw: () => svg(96, 96, body()),
});

/** A drawing cut to its own outline, shown `points` wide; `ratio` (width : height) fits it into a place of that shape. */
export const trimmed = (points: number, body: () => string, ratio?: number): Recipe => ({
  width: points * PIXELS_PER_POINT,
  draw: () => cut(body(), { pad: 2, ratio }),
});

/** Pako, shown `points` wide, alone on a transparent ground. */
export const figure = (points: number, act: Act, ratio?: number): Recipe =>
  trimmed(points, () => pako(act), ratio);
