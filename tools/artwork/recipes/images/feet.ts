/** For the foot of short white pages: Pako with what the page is about. One look says why he stands there. */
import { MOODS, spark } from '../../acts';
import { figureAt, halo, scene } from '../../cards';
import { at } from '../../draw';
import type { Act } from '../../pako';
import { deepened } from '../../palette';
import { HEADSET, laid, prop } from '../../props';
import { byKey } from '../../recipe';
import { booklet, padlock } from '../../shapes';
import { thing } from '../../icons';
import { icon } from '../../ui';

/** He stands on a pale floor, a little aside from what belongs to his errand. */
const foot = (act: Act, beside: string) =>
  scene(390, 232, () =>
    at(
      45,
      0,
      `${halo(150, 128, 190, 112, '#DDF0FD', 1)}<ellipse cx="150" cy="212" rx="112" ry="13" fill="#C6E0F6"/>${beside}${figureAt(136, 214, 178, { ...MOODS.happy, front: '', eyes: 'open', lean: 0, ...act })}${spark(38, 66, 8, '#F59CD9')}${spark(284, 22, 8, '#FFD25C')}`,
    ),
  );
/** Steel is too pale for a white page. */
const steel = (name: string, hue: number) => thing(name, { shadow: false, paint: deepened(hue) });

export const recipes = byKey('BaseImages', {
  img_foot_key: foot(
    { right: [168, -214], turn: 0.25, gaze: [0.7, -0.4], held: prop('key', 196, -262, 176, 8) },
    icon(206, 134, 82, padlock('violet')),
  ),
  img_foot_spanner: foot(
    {
      right: [168, -206],
      turn: 0.25,
      gaze: [0.6, 0.4],
      held: laid(steel('wrench', 262), 190, -246, 190, -8),
    },
    icon(208, 130, 84, steel('gear', 290)),
  ),
  img_foot_headset: foot(
    { wear: HEADSET, open: 0.6, turn: 0.25, gaze: [0.7, -0.5], right: [150, -150] },
    '<path d="M220 40H270A17 17 0 0 1 287 57V91A17 17 0 0 1 270 108H248L226 124V108H220A17 17 0 0 1 203 91V57A17 17 0 0 1 220 40Z" fill="#3E63E8"/><path d="M235 66Q236 56 245 56Q255 56 255 66Q255 72 245 77V83M245 94V94.500" fill="none" stroke="#FFFFFF" stroke-width="7" stroke-linecap="round" stroke-linejoin="round"/>',
  ),
  img_foot_parcel: foot(
    {
      left: [-84, -62],
      right: [86, -62],
      smile: 1,
      open: 0.5,
      nod: -0.3,
      held: prop('package', 0, -58, 172),
    },
    '',
  ),
  img_foot_passport: foot(
    { right: [158, -196], turn: 0.2, smile: 1, open: 0.5, held: laid(booklet('blue'), 196, -218, 220, 10) },
    '',
  ),
});
