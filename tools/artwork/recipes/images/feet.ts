/** For the foot of short white pages: Pako with what the page is about. One look says why he stands there. */
import { MOODS, spark } from '../../acts';
import { figureAt, halo, scene } from '../../cards';
import { at, fade, uid } from '../../draw';
import { thing } from '../../icons';
import type { Act } from '../../pako';
import { deepened } from '../../palette';
import { HEADSET, laid, prop } from '../../props';
import { byKey } from '../../recipe';
import { padlock, PIGMENT } from '../../shapes';

const GROUND = 214;

/** He stands on a pale floor, a little aside from what belongs to his errand. */
const foot = (draw: () => { act: Act; beside?: string; x?: number }) =>
  scene(390, 232, () => {
    const { act, beside = '', x = 136 } = draw();
    return at(
      45,
      0,
      `${halo(150, 128, 190, 112, '#DDF0FD', 1)}<ellipse cx="156" cy="212" rx="134" ry="14" fill="#C6E0F6"/>${beside}${figureAt(x, GROUND, 178, { ...MOODS.happy, front: '', eyes: 'open', lean: 0, ...act })}${spark(38, 66, 8, '#F59CD9')}${spark(284, 22, 8, '#FFD25C')}`,
    );
  });

/** A drawing of the 96 grid that stands on the floor: `base` is its lower edge there. */
const standing = (body: string, x: number, size: number, base: number) =>
  `<ellipse cx="${x}" cy="${GROUND}" rx="${size * 0.34}" ry="5" fill="#10186B" opacity=".24"/>${laid(body, x, GROUND - (size * (base - 48)) / 96, size)}`;

/** Steel is too pale for a white page. */
const steel = (name: string, hue: number) => thing(name, { shadow: false, paint: deepened(hue) });

const arc = (d: string, color: string, width: number) =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round"/>`;

/** A key around the middle of its bow: paler than his fur. */
function key(x: number, y: number, turn: number) {
  const k = uid('ke');
  const shape = (paint: string) =>
    `<g fill="none" stroke="${paint}" stroke-linecap="round" stroke-linejoin="round"><circle r="30" stroke-width="21"/><path d="M38 0H138" stroke-width="18"/><path d="M108 6V27M133 6V31" stroke-width="16"/></g>`;
  return at(
    x,
    y,
    `<defs>${fade(k, -40, -40, 110, 60, ['#FFE78C', '#FFDC66', '#FFC93F'])}</defs><g transform="translate(2 6)">${shape('#D9840F')}</g>${shape(`url(#${k})`)}${arc('M-27 -14A30 30 0 0 1 -8 -29', '#FFFFFF', 6)}`,
    1,
    turn,
  );
}

/** What he is asked; its tail points at him. */
function question() {
  const k = uid('qu');
  const [light, color, dark] = PIGMENT.blue;
  const d = 'M234 24H278A18 18 0 0 1 296 42V74A18 18 0 0 1 278 92H240L208 106L216 80V42A18 18 0 0 1 234 24Z';
  const join = 'stroke-width="4" stroke-linejoin="round"';
  return at(
    28,
    18,
    `<defs>${fade(k, 216, 22, 290, 100, [light, color, dark])}</defs><path d="${d}" transform="translate(0 4)" fill="${dark}" stroke="${dark}" ${join}/><path d="${d}" fill="url(#${k})" stroke="url(#${k})" ${join}/>
    <path d="M246 50Q247 40 256 40Q266 40 266 50Q266 56 256 61V66M256 77V77.500" fill="none" stroke="#FFFFFF" stroke-width="7" stroke-linecap="round" stroke-linejoin="round"/>${arc('M223 46V43A12 12 0 0 1 231 32', '#FFFFFF', 4)}`,
    0.9,
  );
}

/** A passport with its spine, the planet as its emblem, two words and the sign of its chip. */
function passport() {
  const k = uid('pp');
  const [light, color, dark] = PIGMENT.blue;
  const gold = '#FFE476';
  return `<defs>${fade(k, 20, 8, 78, 88, [light, color, dark])}</defs><rect x="18" y="8" width="63" height="79" rx="7" fill="${dark}"/><rect x="19" y="7" width="60.500" height="77.500" rx="6.500" fill="#FFF6EB"/>
    <rect x="17" y="4" width="60" height="78" rx="7" fill="url(#${k})"/><path d="M24 4H27V82H24A7 7 0 0 1 17 75V11A7 7 0 0 1 24 4Z" fill="${dark}" opacity=".55"/>
    <g fill="none" stroke="${gold}" stroke-width="3" stroke-linecap="round"><path d="M38 15H66"/><path d="M36 59H44M49 59H68"/><path d="M46 70H58" stroke-width="2"/><circle cx="52" cy="70" r="3" fill="${color}" stroke-width="2"/></g>
    <g transform="translate(52 36) rotate(-18)" fill="none"><circle r="11" fill="${gold}"/><ellipse rx="18" ry="5" stroke="${color}" stroke-width="6"/><ellipse rx="18" ry="5" stroke="${gold}" stroke-width="2.500"/><path d="M-11 0A11 11 0 0 1 11 0Z" fill="${gold}"/></g>`;
}

export const recipes = byKey('BaseImages', {
  img_foot_key: foot(() => ({
    act: {
      right: [186, -228],
      turn: 0.25,
      gaze: [0.7, -0.4],
      held: key(220, -244, -20),
    },
    beside: standing(padlock('violet'), 246, 70, 86),
  })),
  img_foot_spanner: foot(() => ({
    act: {
      right: [206, -244],
      turn: 0.25,
      gaze: [0.6, -0.3],
      held: laid(steel('wrench', 262), 206, -246, 194, 14),
    },
    beside: standing(steel('gear', 290), 246, 72, 84),
  })),
  img_foot_headset: foot(() => ({
    act: { wear: HEADSET, open: 0.6, turn: 0.25, gaze: [0.7, -0.5] },
    beside: question(),
    x: 128,
  })),
  img_foot_parcel: foot(() => ({
    act: {
      left: [-62, -68],
      right: [62, -68],
      smile: 1,
      open: 0.5,
      nod: -0.6,
      held: prop('package', 0, -60, 184),
    },
    x: 150,
  })),
  img_foot_passport: foot(() => ({
    act: { right: [172, -190], turn: 0.2, smile: 1, open: 0.5, held: laid(passport(), 236, -216, 210, 8) },
  })),
});
