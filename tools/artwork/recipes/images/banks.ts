/** Banks: initials on a plate in one neutral style, never a real mark. */
import { fade, uid, svg } from '../../draw';
import { NIGHT } from '../../palette';
import { byKey, type Recipe } from '../../recipe';
import { text } from '../../ui';

/** Light and shade of the plates, and the form that lies on them. */
const PLATES = [
  ['#4F9CF5', '#2446AE'],
  ['#2FC9A8', '#0B6E74'],
  ['#F57A9E', '#B01E5C'],
  ['#8E7DF5', '#4B38B8'],
  ['#FFB347', '#C9570F'],
  ['#35B4F6', '#0E63B8'],
  ['#E060C8', '#8A1A86'],
  ['#5C77D8', '#1F2B7D'],
] as const;
/**
 * They inherit white at low opacity from the group around them. Several reach beyond the 120 by 80
 * and rely on the plate's clip.
 */
const FORMS = [
  '<path d="M-6 70Q60 76 126 34V96H-6Z"/>',
  '<circle cx="96" cy="18" r="44"/>',
  '<path d="M-6 -6H50L-6 66Z"/>',
  '<path d="M14 84V40M34 84V40M86 84V40M106 84V40" stroke="#fff" stroke-width="9"/><path d="M0 34L60 4L120 34Z"/>',
  '<path d="M60 -20L126 40L60 100L-6 40Z"/>',
];

const bank = (letters: string, i: number): Recipe => ({
  width: 360,
  draw: () => {
    const k = uid('bk');
    const [light, dark] = PLATES[i % PLATES.length];
    // Looked up by length: two letters get 46, three 42, four 35, anything longer 27.
    const size = letters.length > 4 ? 27 : [52, 52, 46, 42, 35][letters.length];
    // Colours repeat after eight banks, so the form shifts by one more each round: bank 0 gets
    // form 0, bank 8 the same colours with form 17 % 5 = 2. Forty pairs come before a repeat,
    // enough for the 38 banks listed.
    return svg(
      120,
      80,
      `<rect width="120" height="80" fill="#fff"/><defs>${fade(k, 10, 0, 90, 80, [light, dark])}<clipPath id="${k}c"><rect x="3" y="3" width="114" height="71" rx="16"/></clipPath></defs><rect x="3" y="7" width="114" height="70" rx="16" fill="${dark}"/><rect x="3" y="7" width="114" height="70" rx="16" fill="${NIGHT}" opacity=".3"/><g clip-path="url(#${k}c)"><rect width="120" height="80" fill="url(#${k})"/><g fill="#fff" opacity=".15">${FORMS[(i * 2 + Math.floor(i / PLATES.length)) % FORMS.length]}</g></g>
      <rect x="4.500" y="4.500" width="111" height="68" rx="14.500" fill="none" stroke="#fff" stroke-opacity=".45" stroke-width="1.800"/>${text(60, 39 + size * 0.35, letters, { size, face: 'Grandstander', anchor: 'middle' })}`,
    );
  },
});

/**
 * Number keys are walked in rising order, however they are written. The look follows the position
 * and not the id, so an id added in the middle gives all later banks other colours and forms.
 */
const INITIALS: Record<number, string> = {
  1: 'ABB',
  2: 'ACB',
  3: 'BVB',
  4: 'EIB',
  5: 'GPB',
  6: 'HDB',
  7: 'IVB',
  8: 'MB',
  9: 'MSB',
  12: 'SCB',
  13: 'SHB',
  14: 'SEAB',
  15: 'STB',
  17: 'TCB',
  18: 'TPB',
  19: 'VAB',
  20: 'VCB',
  21: 'VIB',
  23: 'VPB',
  24: 'NASB',
  25: 'OCB',
  26: 'BIDV',
  27: 'VTB',
  28: 'DAB',
  30: 'LVB',
  31: 'OJB',
  32: 'VNM',
  33: 'VISA',
  34: 'JCB',
  35: 'AMEX',
  36: 'MC',
  37: 'AGRI',
  38: 'NCB',
  39: 'NAB',
  40: 'KLB',
  41: 'VRB',
  42: 'PBVN',
  43: 'PVCB',
};

export const recipes = byKey(
  'BaseImages',
  Object.fromEntries(
    Object.entries(INITIALS).map(([id, letters], i) => [`img_bank_${id}`, bank(letters, i)]),
  ),
);
