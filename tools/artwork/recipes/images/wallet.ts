/** Passports and their benefits, balances, vouchers, tickets, packages. */
import { COSTUMES, MOODS, POSES, spark } from '../../acts';
import { card, figureAt, glitter, halo, object, rays, rings, scene, sky, stamp } from '../../cards';
import { at, fade, r1, uid } from '../../draw';
import { coin, sign, sim, thing, voucher, wallet, zorbit } from '../../icons';
import { byKey, onGrid } from '../../recipe';
import { booklet, padlock, solid } from '../../shapes';
import { icon, passport, plate, text } from '../../ui';
import { cloud } from '../../world';

/**
 * Strokes a path without filling it, with round ends and joints. `more` goes into the tag as raw
 * attributes: `ticket` passes the dash pattern "1 9" there, and the round ends turn those short
 * dashes into dots.
 */
const line = (d: string, color: string, width: number, more = '') =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`;

/**
 * Three colours per passport, from dark to light. The order matters, because `columnHead` takes
 * them apart by position and `benefits` hands the list to the card's face as it stands.
 */
const PASSPORT = { normal: ['#0B4DB8', '#2C80FF', '#76E5FD'], premium: ['#4B22A8', '#9248E5', '#E553A9'] };

/** The passport above its benefits: the lower left stays free for two lines. */
const benefits = (premium: boolean) =>
  scene(335, 116, () =>
    card(
      335,
      116,
      `${halo(262, 62, 90, 66, premium ? '#FFE9A8' : '#D6F6FF', 0.75)}${icon(15, 8, 34, booklet(premium ? 'violet' : 'blue'))}${figureAt(262, 118, 124, premium ? { ...MOODS.happy, wear: COSTUMES.explorer, right: [186, -226] } : { ears: 0.3, smile: 1 })}${glitter(
        premium
          ? [
              [186, 24, 7],
              [318, 26, 8],
              [196, 88, 5],
            ]
          : [[316, 28, 7]],
      )}`,
      {
        face: premium ? PASSPORT.premium : PASSPORT.normal,
        edge: premium ? '#BE91EF' : '#99C9F1',
        ring: [262, 70],
        r: 18,
      },
    ),
  );

/** The head of a column of benefits, 140 by 51. */
const columnHead = (words: string, premium: boolean) =>
  scene(140, 51, () => {
    // The gradient and the plate that it fills find each other by this id, so both places must use
    // the same `k`.
    const k = uid('ch');
    // The colours are taken apart so that the fade below can run the other way, light first, while
    // `benefits` uses them dark first.
    const [dark, color, light] = premium ? PASSPORT.premium : PASSPORT.normal;
    // The white rim is inset by 0.75, half its stroke, so it stays within the plate: 6.75 + 126.5
    // + 0.75 gives 134, the plate's own right edge. One word sits at y 31; "Super Passport" is
    // split into two lines at 23 and 39. A third word would land at 55, below the picture's 51.
    // Inside the map, `line` is a word and hides the path helper of that name.
    return `<defs>${fade(k, 0, 0, 140, 51, [light, color, dark])}</defs><rect x="6" y="4" width="128" height="43" rx="14" fill="url(#${k})"/><rect x="6.750" y="4.750" width="126.500" height="41.500" rx="13.250" fill="none" stroke="#fff" stroke-opacity=".5" stroke-width="1.500"/>${icon(12, 10, 30, booklet(premium ? 'violet' : 'blue'))}${words
      .split(' ')
      .map((line, i, { length }) =>
        text(length > 1 ? 82 : 86, (length > 1 ? 23 : 31) + i * 16, line, {
          size: 15,
          face: 'Grandstander',
          anchor: 'middle',
        }),
      )
      .join('')}${premium ? spark(120, 18, 6) : ''}`;
  });

/** An open padlock. */
const opened = () =>
  `${line('M58 46V26A14 14 0 0 1 86 26V32', '#FFFFFF', 15)}${line('M58 46V26A14 14 0 0 1 86 26V32', '#A6FFF3', 9)}${solid('M18 46H68V82H18Z', 'teal', { round: 14, shine: 'M18 58V50', inside: '<circle cx="43" cy="60" r="7" fill="#2C1148"/><path d="M43 62V73" stroke="#2C1148" stroke-width="7" stroke-linecap="round"/>' })}`;

/** A ticket torn off at its lower third; `w` by `h`, light, so that words and codes can be read on it. */
function ticket(w: number, h: number, band: string[], edge: string, inside = '') {
  // One id serves three definitions: `k` is the coloured band, `k` with "p" the paper and `k` with
  // "c" the clip.
  const k = uid('ti');
  // Radius of the two notches. The outline leaves each side at `y - r` and returns at `y + r`, so
  // the arc between them is exactly a half circle.
  const r = 13;
  // Height of the tear line, shared by the notches and the dots so that they stay level. At 520
  // high it is 364, and the notches run from 351 to 377.
  const y = Math.round(h * 0.7);
  // The outline goes clockwise from the top left. Its corners use sweep flag 1 and bulge outward;
  // the notches use 0 and bite inward. It ends at h - 8, which leaves room for the copy that is
  // drawn 4 lower: 512 and 516 in a ticket of 520.
  const form = `M22 4H${w - 22}A18 18 0 0 1 ${w - 4} 22V${y - r}A${r} ${r} 0 0 0 ${w - 4} ${y + r}V${h - 26}A18 18 0 0 1 ${w - 22} ${h - 8}H22A18 18 0 0 1 4 ${h - 26}V${y + r}A${r} ${r} 0 0 0 4 ${y - r}V22A18 18 0 0 1 22 4Z`;
  // Painting order makes the ticket: the lowered copy shows as a coloured rim below, the paper
  // covers the rest of it, and the dots come last so that `inside` can't hide them. Band, rings
  // and `inside` are clipped to the outline, or they would spill into the notches and past the
  // corners. The band is 14 deep at the sides and sags to 20 in the middle, halfway to its control
  // point at 26.
  return `<defs>${fade(k, 0, 0, w, 0, band)}${fade(`${k}p`, 0, 0, 0, h, ['#FFFFFF', '#FFF9F2', '#FFEFF8'])}<clipPath id="${k}c"><path d="${form}"/></clipPath></defs><path d="${form}" transform="translate(0 4)" fill="${edge}"/><path d="${form}" fill="url(#${k}p)"/>
    <g clip-path="url(#${k}c)"><path d="M0 0H${w}V14Q${w / 2} 26 0 14Z" fill="url(#${k})"/>${rings(w - 30, h - 26, { size: 50, grow: 34, color: band[1], opacity: 0.14 })}${rings(20, 70, { size: 40, grow: 30, count: 3, color: band[0], opacity: 0.1 })}${inside}</g>${line(`M26 ${y}H${w - 26}`, band[1], 2.4, 'stroke-dasharray="1 9"')}`;
}

/**
 * Callers place their things in a space that is moved up by 44, so what they draw between y 44 and
 * 220 is what shows. A figure at y 200 ends up at 156 of 176. The halo stays outside that shift
 * and uses the picture's own coordinates. `colors` needs two entries, the first for the halo and
 * the second for the rings.
 */
const game = (colors: string[], inside: string) =>
  scene(
    300,
    176,
    () =>
      `${halo(150, 88, 148, 86, colors[0], 0.8)}${at(0, -44, `${rings(150, 150, { size: 80, grow: 28, count: 3, width: 7, color: colors[1], opacity: 0.35 })}${inside}`)}`,
  );

/** Light bursts out on both sides of a prize, which itself stays free with its name. */
const burst = () => {
  // Five colours are dealt out by index, dropped directions included, so a change to the number of
  // beams or colours shifts the whole pattern.
  const colors = ['#EE43B2', '#FFC93F', '#2FC9C0', '#8E7DF5', '#FF8F3A'];
  // Twenty directions, 18 degrees apart, of which 14 are drawn: ten as strokes and four as sparks.
  const beams = Array.from({ length: 20 }, (_, i) => {
    // A unit vector for the direction. As y points down in SVG, index 5 aims straight down and
    // index 15 straight up.
    const [x, y] = [Math.cos((i * Math.PI) / 10), Math.sin((i * Math.PI) / 10)];
    // Leaves out the steep directions, indexes 4 to 6 and 14 to 16, which keeps the space above
    // and below the prize free. The empty string vanishes in the final join.
    if (Math.abs(x) < 0.5) return '';
    // Start and end as shares of the ellipse below. Even beams are longer, and odd ones begin
    // further out, so the burst looks uneven.
    const [from, to] = i % 2 ? [1.02, 1.2] : [0.94, 1.28];
    const color = colors[i % colors.length];
    // Indexes 1, 9, 13 and 17 become sparks; 5 has already been dropped. Index 13 gets the smaller
    // size, the other three the larger one.
    if (i % 4 === 1) return spark(r1(150 + 120 * x), r1(95 + 79 * y), i % 8 === 1 ? 13 : 10, color);
    // The shares scale an ellipse of 108 by 72 around (150, 95). Index 0 runs from about x 251.5
    // to 288.2, still within the width of 300.
    const d = `M${r1(150 + 108 * from * x)} ${r1(95 + 72 * from * y)}L${r1(150 + 108 * to * x)} ${r1(95 + 72 * to * y)}`;
    return line(d, color, i % 2 ? 5 : 7);
  });
  return beams.join('');
};

/**
 * Size, corners and ring are fixed here so that the tiles match; only colours and art vary. `art`
 * may be empty, which leaves the bare card.
 */
const tile = (face: string[], edge: string, art: string) =>
  scene(168, 120, () => card(168, 120, art, { face, edge, r: 16, ring: [140, 100] }));

/**
 * Where two pictures differ by kind of passport, one helper with a flag draws both, so a change to
 * `benefits` or `columnHead` shows in the normal and the premium picture alike.
 */
export const recipes = byKey('BaseImages', {
  imgDoveNormalPassportBg: scene(343, 123, () => passport(false)),
  imgDovePremiumPassportBg: scene(343, 123, () => passport(true)),
  imgDoveNormalPassportBenefitBg: benefits(false),
  imgDoveSuperPassportBenefitBg: benefits(true),
  imgTitleNormalPassportBenefit: columnHead('Passport', false),
  imgTitleSuperPassportBenefit: columnHead('Super Passport', true),
  icLockPassport: onGrid(24, () => padlock('violet')),
  icUnlockPassport: onGrid(24, opened),
  icBoxPassport: onGrid(96, () => `${thing('wrapped-gift')}${icon(50, 46, 44, booklet('violet'))}`),
  // Its clouds melt into the page on all sides.
  imgBottomPassport: scene(335, 150, () => {
    // Names the mask; with "f" added it names the gradient that fills the mask.
    const k = uid('bp');
    // Seven clouds set close together, every second one 3 lower, so that their tops don't form a
    // straight line.
    const clouds = [22, 74, 120, 168, 216, 262, 312]
      .map((x, i) => cloud(x, 114 + (i % 2) * 3, 1, 0.97))
      .join('');
    // A radial gradient is round, so a unit circle is scaled to 166 by 48 around (167.5, 100). The
    // mask is full up to 62 percent of that and reaches zero at x 1.5 and 333.5 and at y 148, just
    // inside the picture's edges. Only the clouds and the white floor are masked. They follow the
    // figures and booklets, so they cover the lower parts of these.
    return `<defs><radialGradient id="${k}f" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="1" gradientTransform="translate(167.500 100) scale(166 48)"><stop offset=".62" stop-color="#fff"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient><mask id="${k}"><rect width="335" height="150" fill="url(#${k}f)"/></mask></defs>${icon(56, 46, 46, booklet('blue'))}${icon(232, 44, 48, booklet('violet'))}${figureAt(128, 106, 106, { ...MOODS.happy, front: '' })}${figureAt(212, 106, 106, { ...MOODS.happy, coat: 'rose', front: '' })}<g mask="url(#${k})">${clouds}<rect y="112" width="335" height="38" fill="#fff"/></g>${glitter(
      [
        [104, 18, 7],
        [238, 20, 8],
      ],
    )}`;
  }),

  imgDoveMainBalanceBg: tile(['#FFFFFF', '#E4F6FF', '#B9E4FF'], '#5BA8EA', `${icon(119, 67, 40, wallet())}`),
  imgDoveMainZorbitBg: tile(['#FFFFFF', '#FFEEF9', '#FFC9EB'], '#E07ABF', ''),
  imgDoveVoucherZorbitBadge: scene(
    105,
    78,
    () =>
      `${icon(2, 8, 66, voucher())}${icon(50, 24, 54, zorbit())}${spark(50, 12, 7)}${spark(12, 66, 5, '#FFFFFF')}`,
  ),
  img_dove_passport_random_sim: scene(
    90,
    94,
    () =>
      `${figureAt(44, 91, 70, { ...MOODS.happy, front: '', right: [176, -238] })}${icon(57, 12, 32, sim())}${object('four-leaf-clover', 3, 10, 26)}`,
  ),
  /** Stands in for a notification's own picture. */
  imgNotification: scene(
    40,
    40,
    () => `<circle cx="20" cy="20" r="20" fill="#DDF0FF"/>${figureAt(20, 46, 44, { bust: true, smile: 1 })}`,
  ),
  imageBgrDetailNoti: scene(390, 228, () => {
    // Goes in after the sky, the halo and both zorbits, because later elements cover earlier ones
    // in SVG.
    const glad = figureAt(195, 214, 150, { ...MOODS.success, front: '' });
    return `${sky(390, 228, ['#7A3FE0', '#E31D93', '#FF8A4C'], { ring: [195, 130], count: 0 })}${halo(195, 126, 130, 100)}${icon(40, 118, 50, zorbit())}${icon(304, 52, 54, zorbit())}${glad}${spark(92, 60, 12)}${spark(300, 150, 9)}`;
  }),
  imgSaleBanner: scene(
    40,
    20,
    () =>
      `${plate(0, 0, 40, 20, { r: 8, face: ['#FFD25C', '#FF8A1F'], edge: '#C2410C', drop: 2.5, rim: 0.7 })}${text(20, 13, 'SALE', { size: 11, weight: 700, anchor: 'middle' })}`,
  ),

  img_gift_bg_colorful: scene(300, 190, burst),

  img_dove_voucher_used: scene(120, 96, () => stamp('Đã dùng', '#0E8F9C')),
  img_dove_voucher_expired: scene(120, 96, () => stamp('Hết hạn', '#D2315B')),
  img_dove_thumb_voucher_bg: scene(162, 90, () =>
    card(162, 90, `${halo(120, 46, 50, 44)}${icon(84, 8, 72, voucher())}`, {
      face: ['#FFD7EF', '#FF9BDD', '#E553A9'],
      edge: '#B61A78',
      r: 14,
    }),
  ),
  img_viz2025_voucher_default_vkgiftset: scene(335, 188, () =>
    card(
      335,
      188,
      `${rays(168, 96, 220)}${halo(168, 100, 130, 84)}${icon(96, 60, 68, voucher())}${object('wrapped-gift', 124, 36, 108)}${icon(212, 66, 60, coin())}${icon(66, 112, 46, zorbit())}${icon(246, 120, 42, sim())}${glitter(
        [
          [42, 50, 10],
          [292, 46, 11],
          [120, 30, 7],
          [220, 30, 7],
        ],
      )}`,
      { face: ['#FFE0A0', '#FF9BDD', '#9248E5'], edge: '#5A1F9A', ring: null },
    ),
  ),
  img_viz2025_voucher_bgr: scene(375, 280, () => {
    // Names the upright gradient; with "m" added it names the mask that the gradient fills.
    const k = uid('vb');
    // The sky is solid down to 62 percent of the height, about y 174, and fades to nothing at 280.
    // The glitter is in the same masked group, so it would fade along with the sky if it were
    // moved down.
    return `<defs><linearGradient id="${k}" x2="0" y2="1"><stop stop-color="#fff"/><stop offset=".62" stop-color="#fff"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></linearGradient><mask id="${k}m"><rect width="375" height="280" fill="url(#${k})"/></mask></defs><g mask="url(#${k}m)">${sky(375, 280, ['#4B38B8', '#A3288E', '#E553A9'], { count: 0, ring: [300, 90] })}${glitter(
      [[338, 30, 7]],
    )}</g>`;
  }),
  // One line high: the vouchers themselves begin above the fold.
  img_bts2024_voucher_store_banner: scene(335, 64, () =>
    card(
      335,
      64,
      `${halo(40, 32, 44, 36)}${object('trophy', 16, 8, 46)}${text(74, 27, 'Kho quà của tôi', { size: 16 })}${text(74, 46, 'Xem bạn có quà gì nào', { size: 12.5, weight: 500 })}${sign('caret-right-bold', 310, 30, 18)}`,
      { face: ['#35B4F6', '#3E63E8', '#4B38B8'], edge: '#15308C', r: 18, ring: [250, 20] },
    ),
  ),

  img_ticket_bg: scene(351, 520, () => ticket(351, 520, ['#8E7DF5', '#EE43B2', '#FF9A4C'], '#C58AE0')),
  img_ticket_bg_vip: scene(351, 520, () =>
    ticket(
      351,
      520,
      ['#FFE07A', '#F0A22A', '#E8860F'],
      '#D98A1F',
      `${at(300, 40, icon(-22, -10, 44, thing('crown', { shadow: false })), 1, 8)}`,
    ),
  ),
  // Its middle stays free for a code or a line; a low strip still shows all four things.
  img_ticket_music: scene(339, 260, () => {
    const k = uid('tm');
    // Two columns of things, 44 wide and 10 from either side: the left one ends at 54, the right
    // one begins at 285. All four lie between y 80 and 178, around the middle of the height. `as
    // const` keeps each entry a tuple, so that `name` and the two numbers have their own types.
    const thingsOf = (
      [
        ['musical-notes', 10, 82],
        ['guitar', 10, 134],
        ['studio-microphone', 285, 80],
        ['drum', 285, 134],
      ] as const
    ).map(([name, x, y]) => object(name, x, y, 44));
    return `<defs>${fade(k, 0, 0, 339, 260, ['#FFE3F4', '#E4DCFF', '#CFE9FF'])}</defs><rect width="339" height="260" fill="url(#${k})"/>${rings(170, 136, { size: 96, grow: 40, width: 10, opacity: 0.7 })}${thingsOf.join('')}`;
  }),

  img_game_reg_package: game(
    ['#D6F6FF', '#8FC4FF'],
    `${object('package', 14, 104, 84)}${object('rocket', 200, 84, 96)}${line('M112 74Q146 50 186 70M186 70L173 59M186 70L170 77', '#E31D93', 7)}${figureAt(150, 200, 130, { ...POSES.thinking, front: '', left: [-170, -120], right: [170, -130] })}`,
  ),
  img_game_reg_package_fail: game(
    ['#E3E8FF', '#A7B4F2'],
    `${object('package', 196, 110, 84)}${figureAt(128, 204, 158, MOODS.failed)}${line('M204 58L232 86M232 58L204 86', '#F2385A', 10)}`,
  ),
  img_game_reg_package_fail_1: game(
    ['#E3E8FF', '#A7B4F2'],
    `${object('package', 18, 110, 84)}${figureAt(186, 204, 158, MOODS.sad)}${line('M52 58L80 86M80 58L52 86', '#F2385A', 10)}`,
  ),
  img_game_reg_package_success: game(
    ['#FFF3B8', '#FFD25C'],
    `${rays(150, 132, 130, { opacity: 0.4 })}${figureAt(140, 212, 146, MOODS.success)}${object('rocket', 212, 76, 84)}`,
  ),
});
