/** Entries of menus, utilities and settings: full-colour things, since they stand on white rows and on the blue ground. */
import { at, fade, uid } from '../../draw';
import { sign, sim, thing, tool } from '../../icons';
import { pako } from '../../pako';
import { HEADSET } from '../../props';
import { byKey, onGrid } from '../../recipe';
import {
  bankCard,
  cash,
  coupon,
  dataPack,
  disc,
  marked,
  padlock,
  page,
  receiver,
  solid,
  type Pigment,
} from '../../shapes';

const lines = (color: string) =>
  `<path d="M32 42H64M32 54H64M32 66H50" fill="none" stroke="${color}" stroke-width="6" stroke-linecap="round"/>`;

/** White key plates with a line on them: a finger or a face opens the app. */
const reader = (name: string) => {
  const k = uid('re');
  return `<defs>${fade(k, 0, 4, 0, 88, ['#FFFFFF', '#E1F8FF'])}</defs><rect x="5" y="8" width="86" height="84" rx="24" fill="#A9CFF0"/><rect x="5" y="4" width="86" height="82" rx="24" fill="url(#${k})"/>${at(13, 10, tool(name), 0.73)}`;
};

/** Pako and his friend, close together. */
const friends = () =>
  `${at(66, 88, pako({ bust: true, coat: 'rose', smile: 1 }), 0.19)}${at(33, 104, pako({ bust: true, eyes: 'smile', smile: 1 }), 0.21)}`;

/** Four tiles of the menu in four colours. */
const tiles = () =>
  (
    [
      [8, 8, 'pink'],
      [51, 8, 'gold'],
      [8, 49, 'teal'],
      [51, 49, 'violet'],
    ] as [number, number, Pigment][]
  )
    .map(([x, y, pigment]) =>
      at(
        x,
        y,
        solid(
          'M22 6H74A16 16 0 0 1 90 22V74A16 16 0 0 1 74 90H22A16 16 0 0 1 6 74V22A16 16 0 0 1 22 6Z',
          pigment,
          { round: 1, drop: 8 },
        ),
        0.39,
      ),
    )
    .join('');

/** In the blue and pink of the SIMs that stand beside it. */
const shop = () => {
  const k = uid('sh');
  const scallops = (from: number, fill: string) =>
    [0, 1, 2, 3, 4]
      .filter((i) => i % 2 === from)
      .map((i) => {
        const [top, low] = [20 + i * 11.2, 8 + i * 16];
        return `<path d="M${top} 10H${top + 11.2}L${low + 16} 34V38A8 8 0 0 1 ${low} 38V34Z" fill="${fill}"/>`;
      })
      .join('');
  return `<defs>${fade(k, 18, 30, 80, 90, ['#9EDCFF', '#4F87FF', '#3043A0'])}${fade(`${k}p`, 10, 8, 60, 48, ['#FF8AD6', '#EE43B2', '#C2187F'])}</defs>
    <rect x="15" y="32" width="66" height="58" rx="9" fill="#26347F"/><rect x="15" y="30" width="66" height="56" rx="9" fill="url(#${k})"/>
    <rect x="23" y="54" width="24" height="18" rx="4" fill="#FFF6EB"/><path d="M55 86V59A5 5 0 0 1 60 54H68A5 5 0 0 1 73 59V86Z" fill="#FFD25C"/><circle cx="60.500" cy="71" r="2.600" fill="#B1620F"/>
    ${scallops(0, `url(#${k}p)`)}${scallops(1, '#FFFFFF')}`;
};

const gear = () => {
  const teeth = Array.from(
    { length: 8 },
    (_, i) => `<rect x="39" y="4" width="18" height="22" rx="6" transform="rotate(${i * 45} 48 47)"/>`,
  ).join('');
  const k = uid('ge');
  const body = `${teeth}<circle cx="48" cy="47" r="32"/>`;
  return `<defs>${fade(k, 18, 8, 78, 88, ['#D9CBFF', '#8E7DF5', '#4B38B8'])}</defs><g fill="#3A2BA0" transform="translate(0 4)">${body}</g><g fill="url(#${k})">${body}</g><circle cx="48" cy="48.500" r="14" fill="#3A2BA0"/><circle cx="48" cy="50" r="12" fill="#FFFFFF"/><path d="M24 38A26 26 0 0 1 38 24" fill="none" stroke="#FFFFFF" stroke-width="5" stroke-linecap="round"/>`;
};

const entries: Record<string, () => string> = {
  // Menu
  icDoveSubInfo: () => thing('identification-card'),
  icFillReferer: friends,
  icDoveReferer: () => marked(coupon('orange'), 'user-plus-fill'),
  icDoveFaq: () => disc('violet', sign('question-mark-bold', 48, 47, 52)),
  icDoveVelkorCall: () => marked(receiver(), 'heart-fill', 'violet'),
  icDoveUtility: tiles,
  icDoveSetting: gear,
  // Utilities
  icDoveLookup: () => marked(page(lines('#A9D4FF')), 'magnifying-glass-bold', 'orange'),
  icDoveTimer: () => marked(cash(), 'clock-bold', 'violet'),
  icDoveTruck: () => thing('delivery-truck'),
  icDoveList: shop,
  icDoveTerm: () => thing('scroll'),
  icDoveUtilities: () => marked(page(lines('#B8E8C8'), 'green'), 'check-fat-fill', 'green'),
  icDoveAddPaper: () => marked(page(lines('#D9CBFF'), 'violet'), 'plus-bold'),
  icDovePhoneSupport: () => at(48, 106, pako({ bust: true, coat: 'rose', smile: 1, wear: HEADSET }), 0.275),
  icDoveHotline: () => marked(receiver('teal'), 'headset-fill', 'orange'),
  icDoveSupport: () => marked(sim(), 'headset-fill', 'violet'),
  icDovePayment: () => bankCard('violet'),
  // Settings
  icChangePass: () => padlock('pink'),
  icFaceIdDove: () => tool('fingerprint'),
  icDoveFaceID: () => reader('scan-smiley'),
  icFingerprint: () => reader('fingerprint'),
  ic_sync_velkor: () => disc('teal', sign('arrows-clockwise-bold', 48, 47, 56)),
  icDovePhone: () => receiver(),
  // Usage
  icDoveDataUsage: () => thing('antenna-bars'),
  icDoveSmsUsage: () => disc('pink', sign('chat-text-fill', 48, 47, 54)),
  icDovePackageUsage: () => marked(dataPack('violet'), 'clock-counter-clockwise-bold', 'pink'),
  icDoveServiceUsage: () => marked(thing('bellhop-bell', { shadow: false }), 'star-fill', 'pink'),
  icDoveCallUsage: () => disc('teal', sign('phone-fill', 48, 47, 54)),
};

export const recipes = byKey(
  'BaseIcons',
  Object.fromEntries(Object.entries(entries).map(([key, body]) => [key, onGrid(40, body)])),
);
