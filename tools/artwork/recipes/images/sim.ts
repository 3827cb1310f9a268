/** The SIM on its way into the phone: its card, the scanners' masks, faults of an identity picture, balances, calls. */
import { MOODS, POSES, spark } from '../../acts';
import {
  badPhoto,
  card,
  figureAt,
  glitter,
  halo,
  object,
  qrCode,
  rings,
  scene,
  sky,
  speech,
} from '../../cards';
import { at, fade, glow, svg, uid } from '../../draw';
import { coin, sim, thing, tool } from '../../icons';
import { pako, type Act } from '../../pako';
import { NIGHT } from '../../palette';
import { prop } from '../../props';
import { byKey, onGrid, type Recipe } from '../../recipe';
import { bankCard, cash, dataPack, idCard } from '../../shapes';
import { icon, text } from '../../ui';
import { cloud, house, palm, tree } from '../../world';

const line = (d: string, color: string, width: number, more = '') =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`;

/** On a white page a cloud's lit side needs a colour of its own. */
const pale = (clouds: string) => clouds.replaceAll('#fff', '#E3F1FE');

/** A sheet in Pako's left paw, and the pen in his right one, which has just signed it. */
function contract() {
  const k = uid('co');
  const words = [-92, -73].map((y, i) => line(`M-72 ${y}H${i ? 4 : 44}`, '#8FA6E8', 8)).join('');
  return `<defs>${fade(k, -90, -114, 60, -10, ['#FFFFFF', '#EAF4FF', '#C9DFFB'])}</defs><g transform="rotate(-4)"><rect x="-98" y="-108" width="166" height="104" rx="14" fill="#6C8FE0"/><rect x="-98" y="-114" width="166" height="104" rx="14" fill="url(#${k})"/>${words}${line('M-70 -32C-58 -62 -46 -60 -50 -38C-52 -24 -36 -38 -28 -44C-24 -30 -12 -34 0 -42', '#E31D93', 7)}</g>
    ${at(90, -86, `<path d="M-9 -62A9 9 0 0 1 9 -62V52L0 76L-9 52Z" fill="#2B46B8"/><path d="M-9 -62A9 9 0 0 1 2 -70V52H-9Z" fill="#5B8CF5"/><path d="M-9 52H9L0 76Z" fill="#FFD25C"/>`, 1, 58)}`;
}

const BARS = [3, 1, 2, 1, 4, 2, 1, 3, 1, 1, 2, 4, 1, 2, 3, 1, 1, 3, 2, 1, 4, 1, 2, 2, 1, 3];
const barcode = (x: number, y: number, h: number, unit: number) => {
  let at = x;
  return BARS.map((w, i) => {
    const bar = i % 2 ? '' : `<rect x="${at}" y="${y}" width="${w * unit}" height="${h}" fill="${NIGHT}"/>`;
    at += w * unit;
    return bar;
  }).join('');
};
/** The card that a SIM is broken out of, its back up; its serial number ends in four cells, of which `next` is typed. */
function holder(filled: number, inside = '', next = -1) {
  const k = uid('ho');
  const cells = [0, 1, 2, 3]
    .map((i) => {
      const on = i < filled;
      return `<rect x="${205 + i * 26}" y="134" width="22" height="26" rx="5" fill="${on ? '#3043A0' : '#E6F0FF'}"${i === next ? ' stroke="#E31D93" stroke-width="3"' : ''}/>${on ? `<circle cx="${216 + i * 26}" cy="147" r="4" fill="#FFFFFF"/>` : ''}`;
    })
    .join('');
  return `<defs>${fade(k, 30, 20, 300, 190, ['#FFFFFF', '#F1F6FF', '#CFE0FF'])}${fade(`${k}s`, 30, 16, 312, 50, ['#8E7DF5', '#386DDF', '#20C4F8'])}<clipPath id="${k}c"><rect x="26" y="16" width="291" height="178" rx="18"/></clipPath></defs><rect x="26" y="22" width="291" height="178" rx="18" fill="${NIGHT}" opacity=".45"/><g clip-path="url(#${k}c)"><rect x="26" y="16" width="291" height="178" fill="url(#${k})"/><rect x="26" y="16" width="291" height="34" fill="url(#${k}s)"/>${rings(280, 34, { size: 40, grow: 24, width: 5, opacity: 0.2 })}</g>
    ${text(44, 39, 'Velkor', { size: 18, face: 'Grandstander' })}<rect x="46" y="66" width="86" height="104" rx="12" fill="none" stroke="#A9C6FF" stroke-width="2.500" stroke-dasharray="6 5"/>${icon(45, 70, 88, sim())}
    ${barcode(152, 66, 34, 2.9)}${text(152, 120, 'Số serial', { size: 11.5, weight: 500, fill: '#5467C4' })}${text(150, 152, '8984 01', { size: 12.5, fill: '#3043A0' })}${cells}${inside}`;
}
const simCard = (filled: number) =>
  scene(
    343,
    214,
    () =>
      `${card(343, 214, '', { face: ['#7FC4FF', '#4F87FF', '#3A4ED1'], r: 22 })}${holder(filled, '', filled)}`,
  );

/** Pako looks in from the upper edge of a window and covers nothing of it. */
const peeping = (x: number, y: number) => {
  const k = uid('pp');
  const scale = 0.3;
  return at(
    x,
    y + 34,
    `<clipPath id="${k}"><rect x="-200" y="-400" width="400" height="${400 - 40 / scale}"/></clipPath><g clip-path="url(#${k})">${pako({ bust: true, gaze: [0, 1], nod: 0.5, ears: 0.6 })}</g>`,
    scale,
  );
};

/** A full-screen veil with one clear window, its corners marked. */
const mask = (x: number, y: number, w: number, h: number, hint: string, sample: string): Recipe => ({
  width: 780,
  draw: () => {
    const r = 22;
    const l = 30;
    const corner = (cx: number, cy: number, sx: number, sy: number) =>
      line(
        `M${cx + sx * l} ${cy}H${cx + sx * r}Q${cx} ${cy} ${cx} ${cy + sy * r}V${cy + sy * l}`,
        '#EE43B2',
        6,
      );
    return svg(
      390,
      844,
      `<path fill-rule="evenodd" d="M0 0H390V844H0ZM${x + r} ${y}H${x + w - r}A${r} ${r} 0 0 1 ${x + w} ${y + r}V${y + h - r}A${r} ${r} 0 0 1 ${x + w - r} ${y + h}H${x + r}A${r} ${r} 0 0 1 ${x} ${y + h - r}V${y + r}A${r} ${r} 0 0 1 ${x + r} ${y}Z" fill="${NIGHT}" fill-opacity=".68"/>${corner(x, y, 1, 1)}${corner(x + w, y, -1, 1)}${corner(x, y + h, 1, -1)}${corner(x + w, y + h, -1, -1)}
      ${peeping(195, y)}${text(195, y + h + 44, hint, { size: 15, anchor: 'middle' })}${at(195, y + h + 68, sample)}`,
    );
  },
});

/** What points are exchanged for: Pako holds it up. */
const exchange = (thingInHand: string, act: Act = {}) =>
  scene(
    150,
    120,
    () =>
      `${halo(75, 62, 74, 56, '#FFFFFF', 0.5)}${figureAt(58, 112, 92, { ...MOODS.happy, front: '', right: [176, -220], ...act })}${thingInHand}`,
  );

/** The light behind him on a white page, 350 by 240. */
const calm = () =>
  `${halo(175, 122, 175, 118, '#D6EDFC', 1)}${spark(54, 58, 8, '#F59CD9')}${spark(306, 44, 10, '#FFD25C')}${spark(322, 178, 7, '#76D5F5')}`;

/** Pako on his way with a parcel, as large as on the tall street. */
const rider = () =>
  `${figureAt(196, 246, 118, { ...MOODS.happy, front: '', eyes: 'open', turn: -0.5, left: [-104, -96], right: [40, -110] })}${icon(130, 168, 118, thing('motor-scooter', { shadow: false }))}${icon(216, 190, 44, thing('wrapped-gift', { shadow: false }))}`;

export const recipes: Record<string, Recipe> = {
  ...byKey('BaseImages', {
    sim1: simCard(0),
    sim2: simCard(1),
    sim3: simCard(2),
    sim4: simCard(3),
    img_sim_scan_qr: scene(375, 240, () => {
      const k = uid('qr');
      return `${halo(190, 120, 180, 116, '#76E5FD', 0.5)}${at(128, 44, holder(-1).replace(/<rect x="205"[\s\S]*$/, '') + `<rect x="206" y="108" width="92" height="76" fill="#EAF2FF"/>${qrCode(214, 110, 70)}`, 0.76, 5)}
        <defs>${fade(k, 60, 20, 170, 210, ['#8489FF', '#3E63E8', '#25358F'])}</defs>${at(72, 118, `<rect x="-52" y="-92" width="104" height="196" rx="22" fill="#1B2A7A"/><rect x="-52" y="-96" width="104" height="196" rx="22" fill="url(#${k})"/><rect x="-44" y="-86" width="88" height="174" rx="14" fill="#FFFFFF"/>${qrCode(-30, -42, 60, '#3043A0')}${line('M-36 -36V-44A6 6 0 0 1 -30 -50H-22M36 -36V-44A6 6 0 0 0 30 -50H22M-36 12V20A6 6 0 0 0 -30 26H-22M36 12V20A6 6 0 0 1 30 26H22', '#E31D93', 4.5)}${line('M-40 -12H40', '#47DCD1', 4)}<circle cy="64" r="11" fill="#E31D93"/>`, 1, -8)}${glitter(
          [
            [36, 60, 9],
            [348, 50, 10],
            [338, 196, 7],
            [186, 24, 6],
          ],
        )}`;
    }),
    img_dove_show_card: scene(
      350,
      240,
      () =>
        `${calm()}${figureAt(170, 226, 228, {
          ...MOODS.happy,
          front: '',
          left: [-96, -62],
          right: [98, -66],
          held: at(-95, -118, idCard(), 3.5, -1),
        })}`,
    ),
    img_dove_show_gift: scene(
      350,
      240,
      () =>
        `${calm()}${figureAt(172, 226, 228, {
          eyes: 'smile',
          smile: 1,
          open: 0.5,
          ears: 0.5,
          moon: 'glad',
          left: [-80, -72],
          right: [84, -72],
          held: icon(-74, -176, 148, thing('wrapped-gift', { shadow: false })),
        })}`,
    ),
    img_id_front: onGrid(32, () => tool('identification-card')),
    img_id_back: onGrid(32, () => tool('credit-card')),
    /** Pako lends his sheet and pen: for who signs with the phone upright. */
    img_dove_sign: scene(
      350,
      240,
      () =>
        `${calm()}${figureAt(172, 226, 228, {
          ...MOODS.happy,
          front: '',
          eyes: 'open',
          left: [-100, -62],
          right: [90, -86],
          held: contract(),
        })}`,
    ),
    img_dove_video_call: scene(
      350,
      240,
      () =>
        `${calm()}${[122, 82].map((r) => `<ellipse cx="175" cy="126" rx="${r}" ry="${r * 0.62}" fill="none" stroke="#CDEBFB" stroke-width="2"/>`).join('')}${figureAt(168, 226, 216, POSES.calling).replaceAll('stroke="#47DCD1"', 'stroke="#14A79C"')}`,
    ),
    /** For the dusk of the clan: friends at their fire. */
    img_quiet_fire: scene(390, 210, () => {
      const k = uid('qf');
      return `<defs>${fade(k, 0, 150, 0, 210, ['#5A2A9A', '#3A1566'])}</defs>${halo(195, 160, 170, 90, '#FFC45A', 0.6)}<path d="M0 210V182Q195 138 390 182V210Z" fill="url(#${k})"/>${object('tent', 290, 112, 66)}${object('fire', 172, 134, 46)}${figureAt(112, 182, 84, { ...MOODS.happy, front: '', turn: 0.3 })}${figureAt(268, 182, 80, { ...MOODS.happy, coat: 'rose', front: '', turn: -0.3 })}`;
    }),
    /** Stands in a line of text: not every phone's font has it. */
    img_target: scene(24, 24, () => icon(0, 0, 24, thing('bullseye', { shadow: false }))),
    /** For the foot of a dark page. */
    img_quiet_reader: scene(
      390,
      210,
      () =>
        `${halo(195, 140, 180, 100, '#B98CFF', 0.55)}<path d="M0 210V190Q195 150 390 190V210Z" fill="#fff" fill-opacity=".1"/>${figureAt(184, 192, 128, { ...MOODS.happy, front: '', eyes: 'open', turn: 0.2, gaze: [0.7, 0], right: [172, -170], held: prop('scroll', 222, -190, 190, 8) })}`,
    ),
    /** Pako brings a letter: for who writes to somebody new. */
    img_quiet_letter: scene(
      390,
      210,
      () =>
        `${halo(195, 116, 186, 92, '#EAF7FF', 1)}${figureAt(184, 198, 162, { ...MOODS.happy, front: '', eyes: 'open', gaze: [0.6, 0.3] })}${object('love-letter', 236, 96, 74, 12)}${spark(74, 92, 8, '#FFE08A')}${spark(326, 58, 7, '#FFD0EA')}`,
    ),
    /** The same for a page that is free from its middle down: Pako comes nearer. */
    img_quiet_letter_tall: scene(
      390,
      330,
      () =>
        `${halo(195, 168, 195, 140, '#EAF7FF', 1)}${figureAt(181, 270, 211, { ...MOODS.happy, front: '', eyes: 'open', gaze: [0.6, 0.3] })}${object('love-letter', 249, 137, 96, 12)}${spark(34, 118, 10, '#FFE08A')}${spark(352, 74, 9, '#FFD0EA')}`,
    ),
    /** A scratch card over which Pako looks. The app writes the code's digits into its field. */
    img_quiet_scratch_card: scene(390, 300, () => {
      const k = uid('sc');
      const paw = (x: number) =>
        `<ellipse cx="${x}" cy="112" rx="15" ry="11" fill="#B4591F"/><ellipse cx="${x - 2}" cy="109" rx="12" ry="7.500" fill="#D98238"/>`;
      return `<defs>${fade(k, 30, 104, 330, 290, ['#8FD0FF', '#5B8CF5', '#7A5CE8'])}<clipPath id="${k}c"><rect x="30" y="104" width="330" height="182" rx="22"/></clipPath></defs>${halo(195, 170, 195, 130, '#DDF1FF', 1)}
      ${figureAt(195, 174, 190, { ...MOODS.happy, front: '', lean: 0, eyes: 'open', gaze: [0, 1], nod: 0.35 })}
      <rect x="30" y="110" width="330" height="182" rx="22" fill="#3A3FA8"/><g clip-path="url(#${k}c)"><rect x="30" y="104" width="330" height="182" fill="url(#${k})"/>${rings(330, 128, { size: 50, grow: 30, count: 4, width: 7, opacity: 0.26 })}</g><rect x="31" y="105" width="328" height="180" rx="21" fill="none" stroke="#FFFFFF" stroke-opacity=".5" stroke-width="2"/>
      ${text(52, 158, 'Thẻ cào', { size: 26, face: 'Grandstander' })}<rect x="46" y="196" width="298" height="62" rx="14" fill="#FFFFFF"/>${paw(132)}${paw(258)}
      ${spark(30, 74, 9, '#FFD25C')}${spark(352, 60, 8, '#F59CD9')}${spark(92, 40, 6, '#76E5FD')}`;
    }),
    /** What pays by itself: a card in his hands, and round him what it pays and the day that it knows. */
    img_dove_auto_pay: scene(
      350,
      300,
      () =>
        `${rings(175, 186, { size: 104, grow: 30, count: 3, width: 9, opacity: 0.95 })}${figureAt(
          168,
          284,
          244,
          {
            ...MOODS.happy,
            front: '',
            left: [-74, -66],
            right: [76, -70],
            held: icon(-76, -142, 152, bankCard('teal')),
          },
        )}${object('spiral-calendar', 262, 28, 76, 8)}${object('package', 12, 38, 66, -8)}${object('rocket', 282, 196, 60, 6)}${spark(100, 26, 9, '#FFD25C')}${spark(336, 140, 7, '#76E5FD')}${spark(24, 170, 7, '#F59CD9')}`,
    ),
    /** The same for tall phones, where he stands in a poster. */
    img_dove_auto_pay_tall: scene(
      350,
      420,
      () =>
        `${rings(175, 236, { size: 110, grow: 28, count: 3, width: 9, opacity: 0.95 })}${figureAt(
          168,
          356,
          300,
          {
            ...MOODS.happy,
            front: '',
            left: [-74, -66],
            right: [76, -70],
            held: icon(-76, -142, 152, bankCard('teal')),
          },
        )}${object('spiral-calendar', 254, 14, 84, 8)}${object('package', 16, 28, 74, -8)}${object('rocket', 286, 308, 58, 6)}${spark(128, 30, 11, '#FFD25C')}${spark(334, 158, 8, '#76E5FD')}${spark(16, 164, 8, '#F59CD9')}${spark(46, 372, 7, '#FFD25C')}`,
    ),
    /** The same street for tall phones, and nearer. */
    img_dove_delivery_tall: scene(390, 330, () => {
      const k = uid('dt');
      const street = 'M-30 318Q195 222 420 318';
      return `<defs>${glow(k, 120, 190, 360, ['#D9F7E4', '#8FE0CE', '#4FB9D6'])}</defs>${halo(250, 170, 170, 140, '#FFE9A8', 0.75)}${pale(cloud(58, 52, 0.7, 1, '#C9E3FA') + cloud(300, 30, 0.55, 1, '#C9E3FA'))}<path d="M0 256Q195 182 390 256V330H0Z" fill="url(#${k})"/><path d="${street}" fill="none" stroke="#FFFFFF" stroke-width="24" stroke-opacity=".85"/><path d="${street}" fill="none" stroke="#7CC9DC" stroke-width="3" stroke-dasharray="15 13"/>
      ${at(50, 238, house(0, 0, 38, 3, '#FFE0B8', '#F2A98B'))}${at(104, 226, house(0, 0, 34, 4, '#FFC3DF', '#E58AB8'))}${tree(24, 254, 1.3)}${palm(352, 250, 1.35)}${at(296, 230, house(0, 0, 38, 2, '#FFF0C8', '#E9C27A', { roof: '#3E63E8' }))}
      ${rider()}`;
    }),
    img_dove_delivery: scene(390, 200, () => {
      const k = uid('dl');
      return `<defs>${glow(k, 120, 70, 330, ['#D9F7E4', '#8FE0CE', '#4FB9D6'])}</defs>${halo(250, 96, 140, 92, '#FFE9A8', 0.75)}<path d="M0 147Q195 93 390 147V200H0Z" fill="url(#${k})"/><path d="M0 178Q195 123 390 178" fill="none" stroke="#FFFFFF" stroke-width="15" stroke-opacity=".85"/><path d="M0 178Q195 123 390 178" fill="none" stroke="#7CC9DC" stroke-width="2" stroke-dasharray="10 9"/>
      ${at(70, 132, house(0, 0, 24, 3, '#FFE0B8', '#F2A98B'))}${at(104, 127, house(0, 0, 22, 4, '#FFC3DF', '#E58AB8'))}${tree(50, 140, 0.9)}${palm(330, 136, 0.9)}${at(286, 125, house(0, 0, 24, 2, '#FFF0C8', '#E9C27A', { roof: '#3E63E8' }))}${at(76, -27, rider(), 0.68)}`;
    }),
    img_serial_scanner: scene(
      343,
      214,
      () =>
        `${card(343, 214, '', { r: 22 })}${holder(0, line('M144 78V66A8 8 0 0 1 152 58H164M306 78V66A8 8 0 0 0 298 58H286M144 90V100A8 8 0 0 0 152 108H164M306 90V100A8 8 0 0 1 298 108H286', '#E31D93', 4) + line('M150 83H300', '#F2385A', 3))}`,
    ),
    substract_serial_scanner: mask(
      30,
      322,
      330,
      104,
      'Đưa mã vạch trên thẻ SIM vào khung',
      `<rect x="-78" width="156" height="44" rx="10" fill="#FFFFFF"/>${at(-66, 8, barcode(0, 0, 28, 2.35))}`,
    ),
    substract_qr_scanner: mask(
      60,
      262,
      270,
      270,
      'Tìm mã QR trên thẻ SIM',
      `<rect x="-30" width="60" height="60" rx="12" fill="#FFFFFF"/>${qrCode(-21, 9, 42)}`,
    ),
    img_ekyc_error_1: scene(88, 66, () => badPhoto('blurred')),
    img_ekyc_error_2: scene(88, 66, () => badPhoto('dark')),
    img_ekyc_error_3: scene(88, 66, () => badPhoto('bright')),
    img_ekyc_error_4: scene(88, 66, () => badPhoto('cut')),
    imgVelkorData: exchange(`${icon(98, 18, 50, dataPack())}${spark(96, 14, 6)}`),
    imgVelkorCall: exchange(line('M107 50Q113 61 109 73M117 42Q127 59 121 79', '#35B4F6', 5), {
      ...POSES.calling,
      turn: -0.2,
      lean: -3,
      front: '',
      left: null,
      held: `<g transform="scale(-1 1)">${POSES.calling.held}</g>`,
      right: [148, -160],
    }),
    imgVelkorBalance: exchange(`${icon(94, 34, 54, cash())}${icon(106, 6, 34, coin())}`),
    imgVelkorSMS: exchange(
      at(
        98,
        14,
        speech(48, 34, [8, 44], ['#FF9BDD', '#E31D93'], '#8E1166', 14) +
          [14, 24, 34].map((x) => `<circle cx="${x}" cy="17" r="3.600" fill="#FFFFFF"/>`).join(''),
      ),
    ),
    ringring: scene(
      220,
      190,
      () =>
        `${[88, 70, 52].map((r, i) => `<circle cx="110" cy="98" r="${r}" fill="#47DCD1" opacity="${0.12 + i * 0.08}"/>`).join('')}${figureAt(110, 176, 170, POSES.calling)}`,
    ),
    imgGroup: scene(
      350,
      152,
      () =>
        `${sky(350, 152, ['#7FC4FF', '#5B8CF5', '#7136EF'], { ring: [280, 30], count: 0 })}${halo(175, 130, 190, 80)}${figureAt(66, 150, 96, { ...MOODS.happy, level: 4, front: '' })}${figureAt(284, 150, 96, { coat: 'rose', level: 4, smile: 1, open: 0.5, front: '' })}${figureAt(138, 154, 124, { coat: 'rose', ...MOODS.happy, front: '' })}${figureAt(214, 154, 124, { ...POSES.waving, front: '' })}${glitter(
          [
            [24, 40, 8],
            [176, 24, 9],
            [326, 46, 8],
          ],
        )}`,
    ),
    img_giphy_power_dark: scene(
      100,
      50,
      () =>
        `<rect x="2" y="9" width="96" height="32" rx="10" fill="#14142B" opacity=".86"/><rect x="9" y="17" width="17" height="16" rx="4" fill="none" stroke="#47DCD1" stroke-width="2.500"/><path d="M15 21V29L21 25Z" fill="#EE43B2"/>${text(31, 22, 'Powered by', { size: 8, weight: 500 })}${text(31, 35, 'GIPHY', { size: 13.5, weight: 700 })}`,
    ),
    imgLogoUrbox: scene(
      240,
      120,
      () =>
        `${object('package', 18, 28, 62)}${text(86, 73, 'URBOX', { size: 38, weight: 700, fill: '#3043A0' })}${line('M88 84H210', '#F59CD9', 5)}`,
    ),
    img_tooltip: scene(180, 64, () => at(3, 2, speech(174, 50, [87, 58], ['#FFFFFF', '#EAF4FF'], '#8FB8F0'))),
    bgIndicator: scene(
      320,
      320,
      () =>
        `${sky(320, 320, ['#FFFFFF', '#E9F3FF', '#BBD6FF'], { count: 0 })}${cloud(40, 322, 2, 0.9)}${cloud(288, 326, 2.2, 0.9)}${cloud(170, 334, 1.8, 0.9)}${halo(160, 196, 150, 130, '#FFFFFF', 1)}${glitter(
          [
            [36, 120, 8],
            [286, 104, 9],
            [292, 250, 7],
            [30, 262, 7],
          ],
        )}`,
    ),
  }),
  ...byKey('Images', {
    image_sim_card: scene(
      343,
      214,
      () => `${card(343, 214, '', { face: ['#7FC4FF', '#4F87FF', '#3A4ED1'], r: 22 })}${holder(3)}`,
    ),
    image_failed: scene(
      200,
      176,
      () => `${halo(100, 96, 98, 78, '#C9D9FF', 0.8)}${figureAt(100, 166, 170, { ...MOODS.failed })}`,
    ),
    image_empty: scene(
      220,
      180,
      () =>
        `${halo(110, 100, 108, 78, '#C9D9FF', 0.85)}${object('open-file-folder', 128, 86, 76)}${figureAt(84, 170, 150, { ...POSES.thinking })}`,
    ),
  }),
};
