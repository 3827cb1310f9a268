/** What Pako holds and puts on his head in single pictures, made of the icon set's own things. */
import { at } from './draw';
import { thing } from './icons';
import type { Piece } from './pako';

const SHADOW = /<ellipse cx="48" cy="\d+" rx="\d+" ry="4.5" fill="#10186B" opacity=".22"\/>/;

/** A drawing of the 96 grid laid into a figure without its shadow: its middle at x, y, `size` units wide. */
export const laid = (body: string, x: number, y: number, size: number, turn = 0) =>
  at(x, y, `<g transform="translate(-48 -48)">${body.replace(SHADOW, '')}</g>`, size / 96, turn);

/** A public object in Pako's hands or beside him. */
export const prop = (name: string, x: number, y: number, size: number, turn = 0) =>
  laid(thing(name, { shadow: false }), x, y, size, turn);

/** An object worn on the head. */
export const topped = (body: () => string, size: number, y = -336, turn = 0): Piece[] => [
  { hat: true, head: () => laid(body(), 0, y, size, turn) },
];

const arc = (d: string, color: string, width: number) =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round"/>`;

/** A headset with its microphone in front of the mouth, which lies over the arms: they would cut it in two. */
export const HEADSET: Piece[] = [
  {
    head: () =>
      `${arc('M-140 -210C-146 -352 146 -352 140 -210', '#25358F', 20)}${arc('M-136 -226C-136 -346 136 -346 136 -226', '#7D95F5', 7)}
      ${[-1, 1].map((s) => at(s * 142, -192, '<rect x="-20" y="-36" width="40" height="72" rx="20" fill="#25358F"/><rect x="-13" y="-28" width="26" height="54" rx="13" fill="#EE43B2"/>')).join('')}`,
    neck: () =>
      `${arc('M-142 -160C-140 -118 -100 -108 -58 -112', '#25358F', 9)}<ellipse cx="-50" cy="-113" rx="17" ry="11" fill="#EE43B2"/>`,
  },
];

/** A gold crown. */
export const CROWN: Piece[] = [
  {
    hat: true,
    head: () =>
      `<path d="M-74 -286L-88 -366L-42 -334L0 -388L42 -334L88 -366L74 -286Q0 -264 -74 -286Z" fill="#E8860F" stroke="#E8860F" stroke-width="12" stroke-linejoin="round" transform="translate(0 7)"/>
      <path d="M-74 -286L-88 -366L-42 -334L0 -388L42 -334L88 -366L74 -286Q0 -264 -74 -286Z" fill="#FFC93F" stroke="#FFC93F" stroke-width="12" stroke-linejoin="round"/><path d="M-74 -288L-88 -366L-42 -334L0 -386C-20 -340 -40 -310 -48 -282Z" fill="#FFF0B0" opacity=".8"/>
      <circle cx="0" cy="-304" r="13" fill="#EE43B2"/><circle cx="-46" cy="-308" r="8" fill="#47DCD1"/><circle cx="46" cy="-308" r="8" fill="#47DCD1"/>${[-88, 0, 88].map((x) => `<circle cx="${x}" cy="${x ? -372 : -394}" r="10" fill="#FFF0B0"/>`).join('')}`,
  },
];

/** The staff of the king of the waters. */
export const TRIDENT = at(
  206,
  -150,
  `${arc('M0 130V-170', '#B1530C', 17)}${arc('M0 130V-172', '#FFC93F', 11)}${arc('M-44 -206C-44 -130 44 -130 44 -206M0 -140V-232', '#B1530C', 18)}${arc('M-44 -208C-44 -134 44 -134 44 -208M0 -140V-234', '#FFC93F', 12)}${arc('M-46 -206C-46 -170 -34 -154 -14 -148', '#FFF0B0', 4)}<circle cy="-140" r="13" fill="#47DCD1"/>`,
  0.9,
  6,
);
