/** Everything Pako can put on: whole costumes, and single things for the head. */
import { COSTUMES } from './acts';
import { at } from './draw';
import { thing } from './icons';
import type { Piece } from './pako';
import { CROWN, HEADSET, topped } from './props';

const line = (d: string, color: string, width: number) =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;
const COLLAR = 'M-160 -142C-114 -102 -60 -95 0 -95C60 -95 114 -102 160 -142';
/** A soft edge around the neck with its own shadow. */
const collar = (color: string, width: number, shadow: string) =>
  `<g transform="translate(0 ${width * 0.45})" opacity=".4">${line(COLLAR, shadow, width)}</g>${line(COLLAR, color, width)}`;
const buttons = (color: string) =>
  [-74, -44].map((y) => `<circle cy="${y}" r="7" fill="${color}"/>`).join('');

const student: Piece[] = [
  {
    cloth: ['#FFFFFF', '#EAF1FF', '#B9CDF5'],
    body: () => line('M0 -95V0', '#B9CDF5', 5),
    neck: () =>
      `${collar('#E2305F', 24, '#8A0F44')}<path d="M0 -92L-26 -40L-4 -54L0 -84L4 -54L26 -40Z" fill="#C41E4E" stroke="#C41E4E" stroke-width="8" stroke-linejoin="round"/><circle cy="-90" r="15" fill="#FF5A7E"/>`,
  },
  ...topped(() => thing('graduation-cap', { shadow: false }), 230, -322),
];
const chef: Piece[] = [
  {
    hat: true,
    cloth: ['#FFFFFF', '#F6F1FF', '#CFC4EE'],
    body: () =>
      [-1, 1]
        .map((s) => [-74, -44].map((y) => `<circle cx="${s * 24}" cy="${y}" r="7" fill="#8E7DF5"/>`).join(''))
        .join(''),
    head: () =>
      `<path d="M-98 -292C-170 -306 -166 -396 -96 -392C-74 -440 74 -440 96 -392C166 -396 170 -306 98 -292Z" fill="#DCD3F7"/><path d="M-98 -292C-170 -306 -166 -396 -96 -392C-74 -436 54 -440 82 -404C20 -412 -50 -380 -64 -292Z" fill="#FFFFFF"/><path d="M-104 -264V-300Q0 -326 104 -300V-264Q0 -288 -104 -264Z" fill="#FFFFFF" stroke="#DCD3F7" stroke-width="5" stroke-linejoin="round"/>${line('M-40 -392Q-46 -356 -36 -322M40 -392Q46 -356 36 -322', '#DCD3F7', 6)}`,
    neck: () => collar('#EE43B2', 20, '#8A0F44'),
  },
];
const rain: Piece[] = [
  {
    hat: true,
    cloth: ['#FFF0A0', '#FFCB3D', '#EE9A1C'],
    body: () => `${line('M0 -95V0', '#D98A1F', 6)}${buttons('#FFFFFF')}`,
    head: () =>
      `<path d="M-152 -214C-166 -330 -82 -396 6 -394C96 -392 166 -326 150 -214C122 -288 66 -304 0 -304C-66 -304 -122 -288 -152 -214Z" fill="#EE9A1C"/><path d="M-152 -214C-166 -330 -82 -396 6 -394C40 -394 70 -386 94 -372C0 -384 -106 -330 -124 -258C-136 -248 -146 -234 -152 -214Z" fill="#FFE07A"/>${line('M-148 -222C-122 -290 -66 -306 0 -306C66 -306 122 -290 148 -222', '#FFF6D0', 13)}<circle cx="-76" cy="-346" r="9" fill="#FFFFFF" opacity=".85"/>`,
    neck: () => collar('#FFF6D0', 18, '#A8620F'),
  },
];
const football: Piece[] = [
  {
    cloth: ['#FF7A7A', '#E2304E', '#A5123C'],
    body: () => [-84, -28, 28, 84].map((x) => line(`M${x} -110V0`, '#FFE07A', 9)).join(''),
    head: () =>
      `${line('M-146 -238C-96 -296 96 -296 146 -238', '#B8163F', 46)}${line('M-146 -244C-96 -302 96 -302 146 -244', '#F2385A', 38)}<path d="M0 -318L10 -295L34 -293L15 -277L21 -253L0 -266L-21 -253L-15 -277L-34 -293L-10 -295Z" fill="#FFD95C" stroke="#FFD95C" stroke-width="5" stroke-linejoin="round"/>`,
    neck: () => collar('#FFE07A', 13, '#7A0F2E'),
  },
];
const winter: Piece[] = [
  {
    hat: true,
    cloth: ['#B8FFF4', '#38C7C0', '#0F7F8C'],
    head: () =>
      `<circle cy="-404" r="36" fill="#D6E4FF"/><circle cx="-6" cy="-410" r="30" fill="#FFFFFF"/><path d="M-136 -262C-140 -350 -76 -390 0 -390C76 -390 140 -350 136 -262Z" fill="#0F8FA0"/><path d="M-136 -262C-140 -350 -76 -390 0 -390C30 -390 58 -384 82 -372C0 -372 -84 -340 -96 -262Z" fill="#4FE0D6"/>${line('M-62 -376V-282M0 -388V-286M62 -376V-282', '#0B7A88', 6)}${line('M-136 -256Q0 -300 136 -256', '#D6E4FF', 44)}${line('M-136 -262Q0 -306 136 -262', '#FFFFFF', 38)}`,
    neck: () =>
      `${collar('#EE43B2', 34, '#0A5A66')}${line(COLLAR, '#FF9BDD', 8)}<path d="M70 -104L96 -18L122 -30L108 -112Z" fill="#D12A98" stroke="#D12A98" stroke-width="10" stroke-linejoin="round"/>`,
  },
];
const astronaut: Piece[] = [
  {
    cloth: ['#FFFFFF', '#E6ECFF', '#AEBCEB'],
    body: () =>
      '<rect x="-40" y="-76" width="80" height="46" rx="12" fill="#3A52C4"/><circle cx="-20" cy="-53" r="9" fill="#EE43B2"/><circle cx="4" cy="-53" r="9" fill="#FFC93F"/><circle cx="26" cy="-53" r="6" fill="#47DCD1"/>',
    head: () =>
      `<path d="M-176 -200C-176 -336 -96 -400 0 -400C96 -400 176 -336 176 -200C176 -150 140 -118 0 -118C-140 -118 -176 -150 -176 -200Z" fill="#BFE8FF" fill-opacity=".1" stroke="#FFFFFF" stroke-width="12"/>${line('M-140 -260C-126 -318 -92 -350 -48 -364', '#FFFFFF', 14)}`,
    neck: () => collar('#FF8F3A', 22, '#3A4A8C'),
  },
];
const lion: Piece[] = [
  {
    hat: true,
    cloth: ['#FFE07A', '#FFB52E', '#E8701A'],
    body: () => line('M-130 -60Q-98 -34 -66 -60T-2 -60T62 -60T126 -60', '#E2305F', 12),
    head: () =>
      `<path d="M-150 -226C-160 -330 -80 -392 0 -392C80 -392 160 -330 150 -226C120 -286 70 -296 0 -296C-70 -296 -120 -286 -150 -226Z" fill="#E2305F"/><path d="M-150 -226C-160 -330 -80 -392 0 -392C-70 -370 -116 -320 -118 -262C-132 -250 -144 -240 -150 -226Z" fill="#FF6A86"/>${line('M-146 -232C-120 -290 -70 -302 0 -302C70 -302 120 -290 146 -232', '#FFF6EB', 20)}${line('M-146 -232C-120 -290 -70 -302 0 -302C70 -302 120 -290 146 -232', '#FFC93F', 8)}${[-1, 1].map((s) => `<circle cx="${s * 58}" cy="-342" r="27" fill="#FFFFFF"/><circle cx="${s * 58 + 4}" cy="-338" r="15" fill="#2C1148"/><circle cx="${s * 58 - 1}" cy="-344" r="5" fill="#FFFFFF"/>`).join('')}<circle cy="-358" r="16" fill="#FFC93F"/><circle cy="-396" r="20" fill="#2FC9C0"/>`,
    neck: () => collar('#FFF6EB', 20, '#8A3A10'),
  },
];
const magician: Piece[] = [
  {
    cloth: ['#8E7DF5', '#4B38B8', '#24106E'],
    back: () =>
      '<path d="M-130 -170C-190 -120 -222 -70 -208 -44C-190 -14 -120 -24 0 -20C120 -24 190 -14 208 -44C222 -70 190 -120 130 -170Z" fill="#C2187F"/>',
    body: () => `<path d="M-30 -100L0 -40L30 -100Z" fill="#FFFFFF"/>${buttons('#FFE07A')}`,
    neck: () =>
      `${collar('#E31D93', 16, '#1B0A4A')}<path d="M0 -92L-30 -108V-74ZM0 -92L30 -108V-74Z" fill="#FFC93F" stroke="#FFC93F" stroke-width="7" stroke-linejoin="round"/><circle cy="-91" r="8" fill="#E8860F"/>`,
  },
  ...topped(() => thing('top-hat', { shadow: false }), 250, -342),
];
const beach: Piece[] = [
  {
    cloth: ['#B8FFF4', '#35C7E8', '#1A6FC4'],
    body: () =>
      [
        [-92, -70],
        [-38, -46],
        [22, -66],
        [82, -54],
      ]
        .map(([x, y], i) => at(x, y, thing('hibiscus', { shadow: false }), 0.42 - (i % 2) * 0.08))
        .map((flower) => `<g transform="translate(-20 -20)">${flower}</g>`)
        .join(''),
    head: () =>
      `${line('M-120 -206H120', '#2C1148', 14)}${[-1, 1].map((s) => `<path d="M${s * 14} -206H${s * 104}C${s * 106} -160 ${s * 88} -146 ${s * 60} -146C${s * 32} -146 ${s * 16} -162 ${s * 14} -206Z" fill="#2C1148"/><path d="M${s * 59 - 30} -198H${s * 59 + 4}L${s * 59 - 16} -160Z" fill="#FF8AD6" fill-opacity=".85"/>`).join('')}`,
    neck: () => collar('#FFFFFF', 14, '#0F4A7A'),
  },
];

/** Costumes by the name that the closet knows. */
export const WARDROBE = {
  ...COSTUMES,
  student,
  chef,
  rain,
  football,
  winter,
  astronaut,
  lion,
  magician,
  beach,
  crown: CROWN,
  headset: HEADSET,
} satisfies Record<string, Piece[]>;
export type CostumeName = keyof typeof WARDROBE;
