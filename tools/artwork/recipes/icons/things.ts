/** Icons of what a user owns, wins or pays with. */
import { at, fade, r1, uid } from '../../draw';
import { badge, coin, shade, sign, sim, streak, thing, voucher, wallet, zorbit } from '../../icons';
import { deepened, INK, turned } from '../../palette';
import { byKey, onGrid, type Recipe } from '../../recipe';
import {
  bankCard,
  booklet,
  cash,
  choice,
  coupon,
  dataPack,
  disc,
  heart,
  idCard,
  marked,
  padlock,
  page,
  PIGMENT,
  pin,
  point,
  shop,
  solid,
  star,
  tickBox,
  type Pigment,
} from '../../shapes';
import { spark } from '../../acts';

/** Public objects as they are. */
const objects: Record<string, Recipe> = Object.fromEntries(
  Object.entries({
    test: 'artist-palette',
    icSunny: 'sun-with-face',
    icHomeIdiom: 'open-book',
    icGift: 'wrapped-gift',
    icGainMuagoidichvu: 'shopping-bags',
    icGainHoatdongLoyalty: 'sports-medal',
    icGiftLifestyle: 'heart-with-ribbon',
    icBirthdayCake: 'birthday-cake',
    ic_medal: 'military-medal',
    ic_diamond: 'gem-stone',
    icDoveMenuRank: 'trophy',
  }).map(([key, name]) => [key, onGrid(40, () => thing(name))]),
);

/**
 * Bare stroke without a fill, for marks laid on finished forms. Round caps add half the width at
 * both ends, so a dash of 4 at width 9 comes out 13 long.
 */
const line = (d: string, color: string, width: number) =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

/** A SIM card still in its carrier card. */
function carrier() {
  // One id names the gradient in the defs and again in the url that paints the card. If the two
  // differ, the card loses its colours.
  const k = uid('cr');
  return `${shade(82, 34)}<defs>${fade(k, 10, 16, 86, 80, ['#FFD3F0', '#F17DCB', '#C2187F'])}</defs><rect x="7" y="21" width="82" height="56" rx="10" fill="#8E1166"/><rect x="7" y="17" width="82" height="56" rx="10" fill="url(#${k})"/>
    <path d="M88 26A60 16 -14 0 0 8 54" fill="none" stroke="#FFFFFF" stroke-width="6" opacity=".25"/>${line('M17 31H37M17 42H31', '#FFFFFF', 5)}${at(46, 20, sim(), 0.47)}`;
}

/** A card with a tiny QR code: the SIM that needs no card. */
function eSim() {
  // Upper left corners of the three eyes of the code. The fourth place, at 50 and 62, stays free
  // for loose strokes. Each dot is 5 wide inside a square of 16, so an offset of 5.5 puts it in
  // the middle.
  const cells = [
    [30, 42],
    [50, 42],
    [30, 62],
  ]
    .map(
      ([x, y]) =>
        `<rect x="${x}" y="${y}" width="16" height="16" rx="4" fill="none" stroke="#FFFFFF" stroke-width="4.5"/><rect x="${x + 5.5}" y="${y + 5.5}" width="5" height="5" rx="1.500" fill="#FFFFFF"/>`,
    )
    .join('');
  // The slant from 58,10 to 76,28 is the cut corner that makes the form read as a SIM. The short
  // strokes in the fourth corner are dots and dashes of the code, wide enough to last at 40
  // points.
  return solid('M26 10H58L76 28V78A8 8 0 0 1 68 86H28A8 8 0 0 1 20 78V16A6 6 0 0 1 26 10Z', 'teal', {
    round: 6,
    drop: 3,
    shine: 'M27 30C26 22 30 16 38 16',
    inside: `${cells}${line('M51 64V70M59 63H64M64 72V77M53 77H57', '#FFFFFF', 5)}`,
  });
}

/** A scalloped price burst that the app writes a discount on. */
const burst = () => {
  const k = uid('bu');
  // Fourteen circles, one every π/7, on a radius of 35 around 48,47: the first lands at 83,47.
  // Neighbours stand about 15.6 apart and are 18 wide, so they overlap and the rim has no gaps.
  const rim = Array.from(
    { length: 14 },
    (_, i) =>
      `<circle cx="${r1(48 + 35 * Math.cos((i * Math.PI) / 7))}" cy="${r1(47 + 35 * Math.sin((i * Math.PI) / 7))}" r="9"/>`,
  ).join('');
  // The same rim and middle are painted twice, first dark and 4 lower as the edge, then with the
  // gradient. Rim and drop reach down to 47 + 35 + 9 + 4 = 95 at most, which still fits the grid
  // of 96. The disc of 37 fills the inside of the rim.
  return `<defs>${fade(k, 20, 8, 76, 88, ['#F0335A', '#D31245', '#A80F4E'])}</defs><g fill="#6E0A3E" transform="translate(0 4)">${rim}<circle cx="48" cy="47" r="37"/></g><g fill="url(#${k})">${rim}<circle cx="48" cy="47" r="37"/></g>`;
};

/**
 * The circle is about 263.9 round and a dash with its gap takes 22, so twelve fit almost exactly
 * and no seam shows. Another radius needs new dash lengths.
 */
const dashed = (name: string) =>
  `<circle cx="48" cy="48" r="42" fill="#FFF0F8" stroke="#F59CD9" stroke-width="5" stroke-dasharray="13.200 8.800"/>${sign(name, 48, 48, 46, '#E31D93')}`;

/** A blank plate for a sign in one colour, square with round corners. */
const tile = (pigment: Pigment, inside: string) =>
  solid(
    'M26 10H70A16 16 0 0 1 86 26V66A16 16 0 0 1 70 82H26A16 16 0 0 1 10 66V26A16 16 0 0 1 26 10Z',
    pigment,
    {
      round: 1,
      shine: 'M18 34V28A10 10 0 0 1 28 18',
      inside,
    },
  );

/** The three questions to the cards, as an even line until one is asked. */
const HEART = 'M48 80C24 63 11 50 11 34A19 19 0 0 1 48 25A19 19 0 0 1 85 34C85 50 72 63 48 80Z';
/**
 * Ten corners, points and notches in turn. The outline of 8 adds 4 on every side, so the form has
 * to keep at least that far from the grid's edge.
 */
const STAR = 'M48 12L58.500 35L83 38L65 55L69.500 80L48 68L26.500 80L31 55L13 38L37.500 35Z';
/**
 * The face is one arc that stops at 47.9, because an arc that ends where it began draws nothing; Z
 * closes the last tenth. Mouth and eyes are further parts of the same path and so share its
 * stroke.
 */
const SMILEY = 'M48 10A38 38 0 1 1 47.9 10ZM33 58Q48 70 63 58M36 38V41M60 38V41';
/**
 * Takes the second colour of the pigment, so each entry it is used with needs at least two.
 */
const outline = (d: string, pigment: Pigment) => line(d, PIGMENT[pigment][1], 8);

/** The season's planet, small. */
export function planet() {
  const k = uid('pi');
  // The orbit is drawn in two halves with the same ends: the far one before the ball, the near one
  // after it with the sweep turned round. This order alone makes the ring pass behind and in
  // front. The dark ball 3 lower is the shaded rim.
  return `<defs>${fade(k, 26, 22, 72, 76, ['#B8FFF4', '#2FC9C0', '#137A9E'])}</defs><path d="M84 25A44 12 -24 0 0 12 71" fill="none" stroke="#FFC93F" stroke-width="8"/><circle cx="48" cy="51" r="30" fill="#0B5C7A"/><circle cx="48" cy="48" r="30" fill="url(#${k})"/><path d="M26 38Q40 46 52 40T76 46" stroke="#D6FFF8" stroke-width="6" fill="none" opacity=".6"/>
    ${line('M25 42A24 24 0 0 1 36 29', '#FFFFFF', 4.5)}<path d="M84 25A44 12 -24 0 1 12 71" fill="none" stroke="#FFC93F" stroke-width="8" stroke-linecap="round"/>`;
}

/**
 * Has no shadow of its own, so it can go under a mark or into a group. The turn goes to the paint:
 * icDoveBoxes gives the box behind 200 and leaves the front one at 0.
 */
const gift = (turn = 0) => thing('wrapped-gift', { shadow: false, paint: turned(turn) });
/** The surprise box of the box shop: a lucky star looks out of it. */
const surprise = () => `${at(24, -1, star(), 0.5)}${at(3, 10, thing('wrapped-gift'), 0.93)}`;

/**
 * Values are functions, handed on to onGrid further down. Within a string, what comes later lies
 * on top, so the piece at the back is written first. Coin, star and streak take an argument that
 * changes the picture; their arrows keep them on the chosen value whatever a caller passes.
 */
const own: Record<string, () => string> = {
  icDaiLy: shop,
  icIdCard: () => `${shade(80, 34)}${at(7, 18, idCard(), 1.52)}`,
  icShipTruck: () => thing('delivery-truck', { paint: turned(160) }),
  icGainMuagoidata: () => marked(thing('antenna-bars', { shadow: false }), 'plus-bold', 'teal'),
  icMessageOfSpace: () => marked(at(5, 3, planet(), 0.96), 'chat-dots-fill'),
  icHomeChat: () => disc('blue', sign('chat-circle-dots-fill', 48, 47, 54)),
  icDoveClosetPet: () => tile('orange', sign('paw-print-fill', 48, 46, 54)),
  // At 0.7 a thing of 96 is 67 wide, so 14 on the left centres it. It sits 3 higher than that from
  // the top, because the plate runs from 10 to 82 and has its middle at 46.
  icDoveClosetDress: () => tile('gold', at(14, 11, thing('dress', { shadow: false }), 0.7)),
  icDoveClosetAccessory: () => tile('teal', at(14, 11, thing('ribbon', { shadow: false }), 0.7)),
  icDoveBox: surprise,
  icDoveService: () => thing('bellhop-bell'),
  icDoveGift: () => marked(gift(), 'percent-bold', 'violet'),
  icDovePet: () => disc('orange', sign('paw-print-fill', 48, 47, 52)),
  icDoveClanGift: () => marked(gift(-75), 'heart-fill'),
  // Stands without a plate, so it brings its own colour and fills 88 of the 96.
  icNctMusicNote: () => sign('music-notes-fill', 48, 48, 88, '#FF8AD6'),
  icDoveClothes: () => thing('t-shirt'),
  icSimCard: sim,
  icCardSim: carrier,
  icESim: eSim,
  icActivateSim: () => marked(sim(), 'check-fat-fill', 'teal'),
  icBuySim: () => marked(sim(), 'shopping-cart-simple-fill'),
  icWallet: wallet,
  icAddWallet: () => marked(wallet(), 'plus-bold', 'teal'),
  icPassport: () => booklet(),
  icVoucher: () => `${voucher()}${spark(16, 16, 7)}${spark(82, 84, 6, '#FFFFFF')}`,
  icCoupon: () => coupon(),
  icCard: () => bankCard('blue'),
  icCreditCard: () => bankCard('pink'),
  icCards: () => bankCard('teal'),
  icCreditCards: () => `${at(10, -6, bankCard('gold'), 0.88)}${at(0, 14, bankCard('violet'), 0.88)}`,
  icCheckboxOn: () => tickBox(true),
  icCheckboxOff: () => tickBox(false),
  icCheck: () => choice(true),
  icUnCheck: () => choice(false),
  icPoint: () => `${zorbit()}${spark(84, 14, 10)}`,
  icPointInactive: () => point('moonlight'),
  // The white disc fills the whole grid, so the point keeps its outline on a coloured ground.
  icPointOverBg: () => `<circle cx="48" cy="48" r="48" fill="#FFFFFF"/>${at(7, 6, point(), 0.86)}`,
  icCoin: () => coin(),
  icZorbit: zorbit,
  icCash: cash,
  icHeart: () => outline(HEART, 'pink'),
  icStar: () => outline(STAR, 'blue'),
  icSmiley: () => outline(SMILEY, 'teal'),
  icSmileyFill: () =>
    disc('teal', `${line('M33 58Q48 72 63 58', '#FFFFFF', 8)}${line('M36 38V42M60 38V42', '#FFFFFF', 9)}`),
  icHeartFill: () => heart(),
  icStarFill: () => star('blue'),
  icHeartLifestyle: () => `${heart()}${spark(80, 18, 10)}${spark(16, 76, 7, '#FFFFFF')}`,
  icAddFriend: () => dashed('user-plus-fill'),
  icIndicator: () => pin(),
  // The two coins overlap in the middle and leave the upper right and lower left corners free,
  // where the arrows run. Each arrow is a curve and a separate head, all in one path.
  icExchangeVelkor: () =>
    `${at(0, 0, coin(), 0.6)}${at(40, 38, zorbit(), 0.58)}${line('M66 10C78 12 84 18 85 28M78 24L85 30L90 22M30 86C18 84 12 78 11 68M18 72L11 66L6 74', '#4F87FF', 6)}`,
  icEchangeGift: () => marked(thing('wrapped-gift', { shadow: false }), 'arrows-left-right-bold', 'blue'),
  icItemSale: burst,
  icStreakLock: () => marked(streak('off'), 'lock', 'violet'),
  icStarLoading: () => `${star()}${spark(82, 18, 9, '#FFFFFF')}`,
  icDefaultFile: () => page(),
  ic_qozstar: () => disc('violet', at(15, 11, star(), 0.68)),
  ic_qozstar_star: () => star(),
  ic_qozstar_star_1: () => star('pink'),
  ic_qozstar_gift: () => marked(thing('wrapped-gift', { shadow: false }), 'star-fill', 'gold'),
  ic_qozstar_gift_1: () => `${at(6, 20, thing('wrapped-gift'), 0.78)}${at(52, 0, star(), 0.4)}`,
  ic_gift_clock: () => marked(thing('wrapped-gift', { shadow: false }), 'clock-bold', 'violet'),
  ic_glow_star: () => `${star()}${spark(14, 18, 8)}${spark(84, 72, 9, '#FFFFFF')}`,
  ic_ticket_vip_badge: () => marked(voucher(), 'crown-simple-fill', 'gold'),
  // Despite the key there is no gift box here, but an identification card with a tick. The next
  // two keys likewise stand for a signed page and a voucher.
  ic_gift_box_ekyc: () => marked(thing('identification-card', { shadow: false }), 'check-fat-fill', 'teal'),
  ic_gift_box_sign: () => marked(page(line('M30 44H62M30 56H50', '#A9D4FF', 6)), 'pen-nib-fill', 'violet'),
  ic_gift_box_voucher: () => marked(voucher(), 'gift-fill', 'gold'),
  ic_coin_done: () => at(2, 2, coin(), 0.96),
  ic_coin_not_done: () => coin(false),
  ic_checkin_box: () => `${at(0, 2, thing('wrapped-gift'))}${spark(12, 16, 8)}${spark(84, 14, 6, '#FFFFFF')}`,
  icDoveBadge: () => badge(),
  icDoveBadges: () =>
    `${at(29, 0, badge(['#BFE8FF', '#4F87FF', '#2B46B8']), 0.7)}${at(-4, 26, badge(), 0.74)}`,
  icDovePlanet: () => `${planet()}${spark(16, 20, 7)}${spark(80, 80, 6, '#FF8AD6')}`,
  icDoveMenuPlanet: planet,
  icDoveStamp: () => tile('gold', sign('stamp-fill', 48, 46, 50)),
  icDoveWallet: () => marked(wallet(), 'lightning-fill', 'gold'),
  icDoveVoucher: voucher,
  icDoveBuySim: () => marked(sim(), 'plus-bold'),
  icDoveActiveSim: () => marked(sim(), 'lightning-fill', 'orange'),
  icDovePack: () => dataPack('violet'),
  icDovePackage: () => thing('satellite-antenna', { paint: deepened(282) }),
  icDoveCard: () => bankCard('orange'),
  icDoveMoney: () => `${at(4, -4, cash(), 0.88)}${at(44, 44, coin(), 0.5)}`,
  icDoveCoin: () => `${coin()}${spark(84, 16, 9, '#FFFFFF')}`,
  icDoveBoxes: () => `${at(34, 0, gift(200), 0.64)}${at(-2, 26, gift(), 0.72)}`,
  icDovePremium: () => tile('violet', sign('crown-simple-fill', 48, 45, 54, '#FFE476')),
  icDoveLocked: () => padlock('violet'),
  icDoveNormalItemLock: () => padlock('blue'),
  icDovePremiumItemLock: () => padlock('gold'),
  // White with nothing behind it, so it shows only on a coloured ground.
  icDoveItemPremiumTag: () => sign('crown-simple-fill', 48, 48, 88, '#FFFFFF'),
  icDoveStreak: () => streak(),
  // Ten points high, beside a number: one bold form.
  icDoveStreakFill: () => streak('gold'),
  // The face lies between y 72 and 85 of the plain streak. If that form changes, eyes and mouth
  // have to move with it.
  icDoveFirePet: () =>
    `${streak()}${line('M37 72V76M56 72V76', INK, 6)}${line('M42 81Q46.500 85 51 81', INK, 4)}`,
  icNctLogo: () => disc('violet', sign('music-notes-fill', 47, 47, 50)),
};

/**
 * Own drawings are spread last, so a key that stood in both lists would take its drawing from own.
 */
export const recipes = byKey('BaseIcons', {
  ...objects,
  ...Object.fromEntries(Object.entries(own).map(([key, body]) => [key, onGrid(40, body)])),
});
