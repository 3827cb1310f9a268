/** The launcher icon and its variants, as the chooser in the settings shows them. */
import { launcher, LAUNCHERS } from '../../brand';
import { svg } from '../../draw';
import type { Recipes } from '../../recipe';

export const recipes: Recipes = Object.fromEntries(
  Object.keys(LAUNCHERS).map((name) => [
    `icons/ic_app_icon/base/${name}.png`,
    { width: 384, draw: () => svg(96, 96, launcher(name)) },
  ]),
);
