/** Own shapes of the icon set on the 96 grid, built like those of icons.ts: lit from the top left, a hard edge below. */
import { at, fade, r1, uid } from './draw';
import { spark } from './acts';
import { coin, shade, sign } from './icons';
import { pako } from './pako';
import { CREAM, GOLD, INK, NIGHT } from './palette';

/** Light, colour and shade of the pigments that solid forms are made of. */
export const PIGMENT = {
  pink: ['#FF9BDD', '#EE43B2', '#B61A78'],
  gold: ['#FFF0B0', '#FFC93F', '#E8860F'],
  teal: ['#B8FFF4', '#2FC9C0', '#0A7C82'],
  blue: ['#A9D4FF', '#4F87FF', '#2B46B8'],
  violet: ['#D9CBFF', '#8E7DF5', '#4B38B8'],
  red: ['#FFB1A0', '#FF5A6A', '#B8163F'],
  orange: ['#FFD79A', '#FF8F3A', '#C24A12'],
  green: ['#D6FFB0', '#4FCB7E', '#14826A'],
  /** What is off, locked or not yet earned. */
  moonlight: ['#E3E8FF', '#A7B4F2', '#5E6FC9'],
  cream: ['#FFFFFF', '#FFF6EB', '#E9CFB8'],
} as const;
export type Pigment = keyof typeof PIGMENT;

const line = (d: string, color: string, width: number) =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

/** A solid form from one outline; `shine` is the path of its one highlight. */
export function solid(
  d: string,
  pigment: Pigment,
  {
    drop = 4,
    round = 8,
    shine = '',
    inside = '',
  }: { drop?: number; round?: number; shine?: string; inside?: string } = {},
) {
  const k = uid('so');
  const [light, color, dark] = PIGMENT[pigment];
  const join = `stroke-width="${round}" stroke-linejoin="round"`;
  return `<defs>${fade(k, 22, 10, 74, 88, [light, color, color, dark])}</defs><path d="${d}" transform="translate(0 ${drop})" fill="${dark}" stroke="${dark}" ${join}/><path d="${d}" transform="translate(0 ${drop})" fill="${NIGHT}" stroke="${NIGHT}" ${join} opacity=".25"/>
    <path d="${d}" fill="url(#${k})" stroke="url(#${k})" ${join}/>${inside}${shine && line(shine, '#FFFFFF', 5)}`;
}

export const heart = (pigment: Pigment = 'pink') =>
  solid('M48 80C24 63 11 50 11 34A19 19 0 0 1 48 25A19 19 0 0 1 85 34C85 50 72 63 48 80Z', pigment, {
    shine: 'M19 35A13 13 0 0 1 29 22',
  });

const points = (n: number, outer: number, inner: number, cx = 48, cy = 50) =>
  `M${Array.from({ length: n * 2 }, (_, i) => {
    const r = i % 2 ? inner : outer;
    return `${r1(cx + r * Math.sin((i * Math.PI) / n))} ${r1(cy - r * Math.cos((i * Math.PI) / n))}`;
  }).join('L')}Z`;

export const star = (pigment: Pigment = 'gold', inside = '') =>
  solid(points(5, 38, 19.5), pigment, { round: 12, shine: 'M28 37L40 35', inside });

/** A round plate with something on it. */
export const disc = (pigment: Pigment, inside: string) =>
  solid('M48 8A39 39 0 1 1 47.9 8Z', pigment, { round: 1, shine: 'M17 38A33 33 0 0 1 35 18', inside });

/** A padlock's white sign, 30 units wide around its own centre. */
export const closed = (x: number, y: number, size: number, hole = '#4B38B8') =>
  at(
    x,
    y,
    `<path d="M-8 -3V-9A8 8 0 0 1 8 -9V-3" fill="none" stroke="#FFFFFF" stroke-width="5"/><rect x="-13" y="-4" width="26" height="20" rx="6" fill="#FFFFFF"/><circle cy="5" r="3.500" fill="${hole}"/>`,
    size / 30,
  );

/** Where something is: a pin whose tip stands on the place. */
export const pin = (pigment: Pigment = 'pink') =>
  solid('M48 10A28 28 0 0 1 76 38C76 58 58 70 48 84C38 70 20 58 20 38A28 28 0 0 1 48 10Z', pigment, {
    round: 2,
    shine: 'M27 35A21 21 0 0 1 38 20',
    inside: `<circle cx="48" cy="38" r="12" fill="#FFFFFF"/>`,
  });

const TEETH = Array.from({ length: 6 }, (_, i) => i);
/** The packet that a data plan comes in: sealed at both ends. */
const PACKET = `M20 15${TEETH.map((i) => `L${r1(24.7 + i * 9.3)} 10L${r1(29.3 + i * 9.3)} 15`).join('')}C79 36 79 60 75.8 81${TEETH.map((i) => `L${r1(71.3 - i * 9.3)} 86L${r1(66.7 - i * 9.3)} 81`).join('')}C17 60 17 36 20 15Z`;
const BARS = ['M34 61V56', 'M48 61V47', 'M62 61V37'];

/** A data plan. */
export const dataPack = (pigment: Pigment = 'violet') =>
  `${shade(91, 27)}${solid(PACKET, pigment, {
    round: 4,
    drop: 3,
    shine: 'M26 30.5H37',
    inside: `${line('M24 23H72M24 73H72', '#FFFFFF', 2.5).replace('/>', ' opacity=".55"/>')}${BARS.map((d, i) => line(d, ['#FFFFFF', '#FFFFFF', '#FFE476'][i], 9)).join('')}`,
  })}`;

/** The same as a duotone line, like those of `tool()`. */
export const dataPackLine = (ink: string, tone: string) =>
  `<path d="${PACKET}" transform="translate(5 5)" fill="${tone}"/>${line(PACKET, ink, 6)}${line(BARS.join(''), ink, 7)}`;

/** The receiver of a telephone. */
export function receiver(pigment: Pigment = 'pink') {
  const k = uid('rc');
  const [light, color, dark] = PIGMENT[pigment];
  return `<defs>${fade(k, 40, 40, 210, 230, [light, color, color, dark])}</defs>${sign('phone-fill', 48, 52, 92, dark)}${sign('phone-fill', 48, 47, 92, `url(#${k})`)}${line('M20 37C21 31 24 27 29 24', '#FFFFFF', 5)}`;
}

/** A shop around the corner, with its awning out. */
export function shop() {
  const k = uid('sh');
  const width = 15.2;
  const awning = (y: number, colors: string[]) =>
    TEETH.slice(1)
      .map((_, i) => {
        const x = r1(10 + i * width);
        return `<path d="M${r1(20 + i * 11.2)} ${y}H${r1(31.2 + i * 11.2)}L${r1(x + width)} ${y + 24}A${width / 2} 7 0 0 1 ${x} ${y + 24}Z" fill="${colors[i % 2]}"/>`;
      })
      .join('');
  return `${shade(89, 34)}<defs>${fade(k, 18, 40, 78, 86, ['#FFFFFF', '#FFF6EB', '#F3D9C6'])}</defs><rect x="17" y="36" width="62" height="51" rx="6" fill="#D9A98F"/><rect x="17" y="34" width="62" height="50" rx="6" fill="url(#${k})"/>
    <path d="M25 84V59A5 5 0 0 1 30 54H40A5 5 0 0 1 45 59V84Z" fill="#2FC9C0"/><circle cx="40" cy="70" r="2.2" fill="#FFFFFF"/><rect x="51" y="54" width="21" height="17" rx="4" fill="#4F87FF"/><path d="M51 66V58A4 4 0 0 1 55 54H64Z" fill="#A9D4FF"/>
    ${awning(17, ['#B61A78', '#C9B7D9'])}${awning(13, ['#EE43B2', '#FFFFFF'])}<rect x="18" y="8" width="60" height="8" rx="4" fill="#B61A78"/>${line('M23 11H50', '#FFFFFF', 3)}`;
}

/** A small round mark at the lower right of another drawing: what happens with the thing ("lock", or a sign's name). */
export function marked(body: string, name: string, pigment: Pigment = 'pink') {
  const [, color, dark] = PIGMENT[pigment];
  return `${at(-1, 0, body, 0.92)}<circle cx="73" cy="75" r="21" fill="#FFFFFF"/><circle cx="73" cy="76.500" r="16.500" fill="${dark}"/><circle cx="73" cy="74.500" r="16.500" fill="${color}"/>${name === 'lock' ? closed(73, 73.5, 22, color) : sign(name, 73, 74.5, 23)}`;
}

/** Points: a disc with a spark cut out of it, so that it stays readable when the app tints it. */
export function point(pigment: Pigment = 'teal') {
  const k = uid('po');
  const [light, color, dark] = PIGMENT[pigment];
  const hole = 'M48 20Q52 43 75 47Q52 51 48 74Q44 51 21 47Q44 43 48 20Z';
  const form = `M48 7A40 40 0 1 1 47.9 7Z${hole}`;
  return `<defs>${fade(k, 20, 10, 76, 86, [light, color, dark])}</defs><path fill-rule="evenodd" d="${form}" transform="translate(0 4)" fill="${dark}"/><path fill-rule="evenodd" d="${form}" fill="url(#${k})"/>${line('M15 39A34 34 0 0 1 33 17', '#FFFFFF', 5)}`;
}

/** A banknote with its coin: the balance in đồng. */
export function cash() {
  const k = uid('ca');
  return `${shade(84, 34)}<defs>${fade(k, 10, 20, 86, 78, ['#A8F5D0', '#35C7A0', '#0F8A80'])}</defs><g transform="rotate(-8 48 48)"><rect x="7" y="24" width="82" height="50" rx="9" fill="#0A6468"/><rect x="7" y="20" width="82" height="50" rx="9" fill="url(#${k})"/>
    <rect x="13" y="26" width="70" height="38" rx="5" fill="none" stroke="#E6FFF3" stroke-width="2.500" opacity=".75"/><circle cx="48" cy="45" r="15" fill="#E6FFF3"/><text x="48" y="54" text-anchor="middle" font-family="Be Vietnam Pro" font-weight="700" font-size="25" fill="#0F8A80">đ</text>
    <circle cx="22" cy="45" r="4" fill="#E6FFF3" opacity=".8"/><circle cx="74" cy="45" r="4" fill="#E6FFF3" opacity=".8"/></g>`;
}

/** The passport as a booklet. */
export function booklet(pigment: 'blue' | 'violet' = 'blue') {
  const k = uid('bk');
  const [light, color, dark] = PIGMENT[pigment];
  return `${shade(90, 28)}<defs>${fade(k, 20, 8, 78, 88, [light, color, dark])}</defs><rect x="23" y="14" width="56" height="74" rx="9" fill="${CREAM}"/><rect x="18" y="8" width="56" height="76" rx="9" fill="${dark}"/><rect x="18" y="6" width="56" height="76" rx="9" fill="url(#${k})"/>
    <g fill="none" stroke="#FFE476" stroke-width="4" stroke-linecap="round"><circle cx="46" cy="38" r="11" fill="#FFE476"/><path d="M63 28A22 7 -28 0 1 29 48"/><path d="M34 64H58"/></g>${line('M25 26V16A4 4 0 0 1 29 12', '#FFFFFF', 4)}`;
}

/** A lotus of one colour: shut and dim, or open and lit. */
export function lotus(pigment: Pigment, open = true) {
  const k = uid('lo');
  const [light, color, dark] = open
    ? PIGMENT[pigment]
    : [PIGMENT[pigment][0], PIGMENT.moonlight[1], PIGMENT.moonlight[2]];
  const petal = (turn: number, size: number, tone: string, tip = 0.5) =>
    `<path d="M0 0C-17 -13 -18 -34 0 -${r1(50 + tip * 4)}C18 -34 17 -13 0 0Z" fill="${tone}" stroke="${tone}" stroke-width="4" stroke-linejoin="round" transform="translate(48 76) rotate(${turn}) scale(${size})"/>`;
  const paint = `url(#${k})`;
  const wide = open ? 1 : 0.62;
  return `<defs>${fade(k, 0, -54, 0, 0, [light, color])}${fade(`${k}b`, 0, -54, 0, 0, [color, dark])}</defs>${open ? `<defs><radialGradient id="${k}g"><stop stop-color="${light}" stop-opacity=".9"/><stop offset="1" stop-color="${light}" stop-opacity="0"/></radialGradient></defs><circle cx="48" cy="48" r="46" fill="url(#${k}g)"/>` : ''}
    <ellipse cx="48" cy="82" rx="34" ry="6" fill="${open ? '#1B9A8C' : '#4A5AB0'}"/>${[-78, 78].map((a) => petal(a * wide, 0.82, `url(#${k}b)`)).join('')}${[-48, 48].map((a) => petal(a * wide, 0.98, `url(#${k}b)`)).join('')}${[-25, 25].map((a) => petal(a * wide, 1.06, paint)).join('')}${petal(0, 1.14, paint, 1)}
    ${open ? spark(48, 52, 9, '#FFFFFF') : ''}`;
}

/** An empty tick box or a ticked one. */
export const tickBox = (on: boolean) =>
  on
    ? solid(
        'M22 12H74A10 10 0 0 1 84 22V70A10 10 0 0 1 74 80H22A10 10 0 0 1 12 70V22A10 10 0 0 1 22 12Z',
        'pink',
        {
          round: 2,
          inside: line('M29 47L43 61L68 34', '#FFFFFF', 11),
        },
      )
    : `<rect x="13" y="13" width="70" height="70" rx="14" fill="#FFFFFF" stroke="#A5B5FF" stroke-width="7"/>`;

/** One of several choices: a ring, filled when taken. */
export const choice = (on: boolean) =>
  `<circle cx="48" cy="48" r="36" fill="#FFFFFF" stroke="${on ? '#E31D93' : '#A5B5FF'}" stroke-width="8"/>${on ? '<circle cx="48" cy="48" r="19" fill="#E31D93"/>' : ''}`;

/** A sheet of paper with room for words in its middle. */
export function page(inside = '', pigment: Pigment = 'blue') {
  const k = uid('pg');
  const [light, color] = PIGMENT[pigment];
  return `${shade(91, 28)}<defs>${fade(k, 16, 8, 80, 90, ['#FFFFFF', '#F1F4FF', '#CFD9FF'])}</defs><path d="M26 6H58L80 28V80A8 8 0 0 1 72 88H26A8 8 0 0 1 18 80V14A8 8 0 0 1 26 6Z" fill="url(#${k})" stroke="${color}" stroke-width="4" stroke-linejoin="round"/><path d="M58 6V20A8 8 0 0 0 66 28H80Z" fill="${light}" stroke="${color}" stroke-width="4" stroke-linejoin="round"/>${inside}`;
}

/** A bank card seen from the front. */
export function bankCard(pigment: Pigment = 'teal', more = '') {
  const k = uid('bc');
  const [light, color, dark] = PIGMENT[pigment];
  return `${shade(80, 34)}<defs>${fade(k, 10, 18, 86, 76, [light, color, dark])}${fade(`${k}c`, 18, 34, 36, 50, GOLD)}</defs><rect x="7" y="24" width="82" height="52" rx="10" fill="${dark}"/><rect x="7" y="24" width="82" height="52" rx="10" fill="${NIGHT}" opacity=".25"/><rect x="7" y="19" width="82" height="52" rx="10" fill="url(#${k})"/>
    <path d="M88 30A60 16 -14 0 0 8 56" fill="none" stroke="#FFFFFF" stroke-width="6" opacity=".22"/><rect x="17" y="34" width="18" height="14" rx="4" fill="url(#${k}c)"/>${line('M18 60H38M46 60H54', '#FFFFFF', 5)}${spark(76, 57, 8)}${more}`;
}

/** A padlock in one pigment. */
export const padlock = (pigment: Pigment = 'violet') =>
  `${shade(90, 26)}${line('M31 42V30A17 17 0 0 1 65 30V42', '#FFFFFF', 15)}${line('M31 42V30A17 17 0 0 1 65 30V42', '#C5CEFF', 9)}${solid('M24 42H72V78H24Z', pigment, { round: 14, shine: 'M24 54V46', inside: `<circle cx="48" cy="56" r="7" fill="${INK}"/><path d="M48 58V69" stroke="${INK}" stroke-width="7" stroke-linecap="round"/>` })}`;

/** Coins in a heap. */
export const coins = () => `${at(2, 38, coin(), 0.56)}${at(42, 38, coin(), 0.56)}${at(20, 4, coin(), 0.6)}`;

/** A phone with the app's sky on its screen. */
export function phone(pigment: Pigment = 'violet') {
  const k = uid('ph');
  const [, color, dark] = PIGMENT[pigment];
  return `${shade(90, 24)}<defs>${fade(k, 28, 12, 68, 80, ['#B8FFF4', '#35B4F6', '#3E5BE8'])}</defs><rect x="22" y="9" width="52" height="80" rx="13" fill="${dark}"/><rect x="22" y="6" width="52" height="80" rx="13" fill="${color}"/><rect x="28" y="13" width="40" height="66" rx="7" fill="url(#${k})"/>
    <path d="M28 36V20A7 7 0 0 1 35 13H56Z" fill="#FFFFFF" opacity=".35"/>${spark(50, 48, 11, '#FFFFFF')}`;
}

/** A voucher that takes something off the price. */
export function coupon(pigment: Pigment = 'teal') {
  return solid(
    'M14 24H82A5 5 0 0 1 87 29V38A10 10 0 0 0 87 57V67A5 5 0 0 1 82 72H14A5 5 0 0 1 9 67V57A10 10 0 0 0 9 38V29A5 5 0 0 1 14 24Z',
    pigment,
    {
      round: 4,
      shine: 'M17 34A5 5 0 0 1 22 31',
      inside: `${line('M32 31V65', '#FFFFFF', 3.5)}${sign('percent-bold', 60, 48, 36)}`,
    },
  );
}

/** An identity card, 54 by 37, with Pako's portrait. */
export const idCard = () =>
  `<rect x="0" y="2" width="54" height="35" rx="4" fill="#7F97D8"/><rect width="54" height="35" rx="4" fill="#E1F8FF"/><rect width="54" height="9" rx="4" fill="#4F87FF"/><rect y="5" width="54" height="4" fill="#4F87FF"/><rect x="5" y="13" width="15" height="17" rx="2.500" fill="#A9D4FF"/>${at(12.5, 33, pako({ bust: true }), 0.05)}${line('M25 15H47M25 21H43M25 27H47', '#7F97D8', 2.6)}`;
