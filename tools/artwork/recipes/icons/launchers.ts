/** The launcher icon with its variants, and the first picture after the start. */
import { launcher, launcherFace, launcherGround, LAUNCHERS, monochrome } from '../../brand';
import { at, svg, uid } from '../../draw';
import { pako } from '../../pako';
import type { Recipe, Recipes } from '../../recipe';

const square = (width: number, body: () => string, colors = 256): Recipe => ({
  width,
  colors,
  draw: () => svg(96, 96, body()),
});

/** As the chooser in the settings shows them. */
const variants: Recipes = Object.fromEntries(
  Object.keys(LAUNCHERS).map((name) => [
    `icons/ic_app_icon/base/${name}.png`,
    square(384, () => launcher(name)),
  ]),
);

/** The ring lies flat around him: its far half behind the head, its near half in front. */
function orbit(x: number, y: number, body: string) {
  const k = uid('or');
  const half = (sweep: 0 | 1) =>
    at(
      x,
      y,
      `<path d="M-216 0A216 62 0 0 ${sweep} 216 0" fill="none" stroke="url(#${k})" stroke-width="18" stroke-linecap="round"/>`,
      1,
      -14,
    );
  return `<defs><linearGradient id="${k}"><stop stop-color="#EE43B2"/><stop offset=".6" stop-color="#FF9C6A"/><stop offset="1" stop-color="#FFCB4F"/></linearGradient></defs>${half(1)}${body}${half(0)}`;
}

/** What the system takes: its masks leave the middle two thirds of the foreground. */
const system: Recipes = {
  'launcher/icon.png': square(1024, () => launcher('Culture')),
  'launcher/foreground.png': square(1024, () =>
    at(48, 79, pako({ ...LAUNCHERS.Culture.act, bust: true }), 0.165),
  ),
  'launcher/background.png': square(1024, () => launcherGround('Culture')),
  'launcher/monochrome.png': square(432, () => at(16, 16, monochrome(), 2 / 3), 0),
  'launcher/notification.png': square(96, () => at(4, 4, monochrome(), 0.92), 0),
  'launcher/splash.png': {
    width: 1024,
    // The browser's start shows the same, and turns the ring (public/index.html).
    draw: () => svg(512, 512, orbit(256, 326, at(256, 470, pako({ bust: true }), 0.92))),
  },
};

/** The same for each icon that the user may choose, under the name that the phones know it by. */
const alternates: Recipes = Object.fromEntries(
  Object.keys(LAUNCHERS)
    .filter((name) => name !== 'Culture')
    .flatMap((name) => {
      const file = `launcher/alternate/${name === 'default' ? 'Oldschool' : name}`;
      const face = () => at(18.7, 14.3, launcherFace(name), 0.61);
      return [
        [`${file}.png`, square(1024, () => launcher(name))],
        [`${file}-foreground.png`, square(1024, face)],
      ];
    }),
);

export const recipes: Recipes = { ...variants, ...system, ...alternates };
