/** Pets, closet, streaks, the clan and its events, invitations. */
import { MOODS, POSES, spark } from '../../acts';
import { card, figureAt, glitter, halo, object, qrCode, rays, rings, scene, speech } from '../../cards';
import { at, fade, glow, r1, uid } from '../../draw';
import { sim, streak, thing, tool, voucher, zorbit, coin } from '../../icons';
import { adopt, C, moonlit } from '../../palette';
import { pako, type Act } from '../../pako';
import { byKey, onGrid, type Recipe } from '../../recipe';
import { cash, heart, phone, pin, PIGMENT, solid, type Pigment } from '../../shapes';
import { icon, plate, text } from '../../ui';
import { house, terrace, tree } from '../../world';

const line = (d: string, color: string, width: number, more = '') =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`;

/** The friend that grows with every day two people talk. */
const PET: Act = { coat: 'rose', level: 1, smile: 1, open: 0.6, ears: 0.4 };

/** A tab of the closet: pressed in pink, or waiting in blue. */
const tab = (words: 'Trang phục' | 'Pet', active: boolean) =>
  scene(115, 56, () => {
    const costume = words === 'Trang phục';
    const paint = active ? adopt : moonlit;
    const art = costume
      ? icon(7, 10, 32, thing('t-shirt', { shadow: false, paint }))
      : icon(
          18,
          11,
          30,
          thing('paw-prints', { shadow: false, paint: active ? () => '#FFFFFF' : () => '#C9D3FF' }),
        );
    return `${plate(1, 2, 113, 52, active ? { r: 18, face: ['#FF9BDD', '#E31D93'], edge: C.primaryShadow, drop: 5, rim: 0.6 } : { r: 18, face: ['#6B7FE0', '#3F52B8'], edge: '#25358F', drop: 5, rim: 0.3 })}${art}${text(costume ? 73 : 70, 31, words, { size: costume ? 12 : 15, anchor: 'middle', fill: active ? '#FFFFFF' : '#DCE4FF' })}`;
  });

/** A square button with its picture and name. */
const tile = (size: number, words: string, face: string[], edge: string, art: () => string) =>
  scene(size, size, () => {
    const s = size / 106;
    return at(
      0,
      0,
      `${plate(0, 0, 106, 106, { r: 22, face, edge, drop: 5, rim: 0.5 })}<ellipse cx="53" cy="42" rx="38" ry="34" fill="#fff" opacity=".24"/>${art()}${text(53, 91, words, { size: 13.5, anchor: 'middle', more: `stroke="${edge}" stroke-width="2.800" paint-order="stroke" stroke-linejoin="round"` })}`,
      s,
    );
  });

/** A milestone on the way of the two friends. */
const milestone = (pigment: Pigment, inside: string) =>
  onGrid(26, () => {
    const k = uid('ms');
    const [light, color, dark] = PIGMENT[pigment];
    return `<defs>${glow(k, 34, 30, 70, [light, color, dark])}</defs><circle cx="48" cy="52" r="42" fill="${dark}"/><circle cx="48" cy="48" r="42" fill="#FFFFFF"/><circle cx="48" cy="48" r="35" fill="url(#${k})"/>${inside}`;
  });

/** A medal of the invitation game; its lower edge carries the count. */
const medal = (pigment: Pigment, art: () => string) =>
  scene(106, 106, () => {
    const k = uid('md');
    const [light, color, dark] = PIGMENT[pigment];
    const rim = Array.from({ length: 14 }, (_, i) => {
      const a = (i * Math.PI) / 7;
      return `<circle cx="${r1(53 + 40 * Math.sin(a))}" cy="${r1(46 - 40 * Math.cos(a))}" r="7"/>`;
    }).join('');
    return `<defs>${fade(k, 20, 4, 90, 90, [light, color, dark])}</defs><g fill="${dark}" transform="translate(0 3)">${rim}<circle cx="53" cy="46" r="42"/></g><g fill="url(#${k})">${rim}<circle cx="53" cy="46" r="42"/></g><circle cx="53" cy="46" r="35" fill="#FFFFFF" opacity=".92"/><circle cx="53" cy="46" r="35" fill="${light}" opacity=".35"/>${art()}
      <path d="M18 72H88L96 84L88 98H18L10 84Z" transform="translate(0 2.500)" fill="${dark}" stroke="${dark}" stroke-width="4" stroke-linejoin="round"/><path d="M18 72H88L96 84L88 98H18L10 84Z" fill="${color}" stroke="${color}" stroke-width="4" stroke-linejoin="round"/><path d="M19 74H87" stroke="#fff" stroke-width="2" stroke-linecap="round" opacity=".7"/>`;
  });

/** A booklet of hints, 101 by 135. */
const handbook = (words: [string, string], face: string[], edge: string, art: () => string) =>
  scene(101, 135, () =>
    card(
      101,
      135,
      `${rays(50, 54, 76, { opacity: 0.3 })}${art()}<path d="M0 92H101V140H0Z" fill="${edge}" opacity=".55"/>${text(50.5, 109, words[0], { size: 12.5, weight: 500, anchor: 'middle' })}${text(50.5, 125, words[1], { size: 13.5, anchor: 'middle', weight: 700 })}`,
      { face, edge, r: 16, ring: null, rim: 0.55 },
    ),
  );

const clock = (x: number, y: number, s: number): string =>
  at(
    x,
    y,
    `${solid('M48 18A34 34 0 1 1 47.9 18Z', 'pink', { round: 2, inside: '<circle cx="48" cy="52" r="26" fill="#FFFFFF"/><path d="M48 36V52L60 60" fill="none" stroke="#2C1148" stroke-width="6" stroke-linecap="round" stroke-linejoin="round"/>' })}${line('M18 24L28 14M78 24L68 14', '#E31D93', 10)}${line('M28 86L22 92M68 86L74 92', '#B61A78', 8)}`,
    s / 96,
  );

const pair = (x: number, y: number, size: number) =>
  `${figureAt(x - size * 0.46, y, size, { ...MOODS.happy, front: '', turn: 0.25 })}${figureAt(x + size * 0.46, y, size, { coat: 'rose', smile: 1, open: 0.6, turn: -0.25, front: '' })}`;

export const recipes: Record<string, Recipe> = byKey('BaseImages', {
  // Closet
  imgDoveCostumeActive: tab('Trang phục', true),
  imgDoveCostumeInactive: tab('Trang phục', false),
  imgDovePetBtnActive: tab('Pet', true),
  imgDovePetBtnInactive: tab('Pet', false),
  imgDoveClosetBg: scene(335, 313, () => {
    const k = uid('cl');
    const hooks = [60, 132, 204, 276]
      .map((x) => `<circle cx="${x}" cy="11" r="3.500" fill="#FFE9A8"/>`)
      .join('');
    return `<defs>${fade(k, 0, 0, 335, 313, ['#8E7DF5', '#5B4BE0', '#3043A0'])}${fade(`${k}i`, 0, 20, 0, 300, ['#2B2F96', '#3A4ED1'])}</defs><rect y="5" width="335" height="308" rx="26" fill="#1B2A7A"/><rect width="335" height="307" rx="26" fill="url(#${k})"/><rect x="1" y="1" width="333" height="305" rx="25" fill="none" stroke="#fff" stroke-opacity=".45" stroke-width="1.500"/>
      <rect x="12" y="20" width="311" height="274" rx="18" fill="url(#${k}i)" opacity=".8"/>${hooks}`;
  }),

  // Pet
  imgDovePet: scene(
    160,
    160,
    () =>
      `${halo(80, 88, 78, 66, '#FFD7EF', 0.9)}${figureAt(80, 146, 196, PET)}${icon(112, 14, 32, heart('red'))}${spark(30, 44, 8)}`,
  ),
  imgDovePetActionText: tile(106, 'Nhắn tin', ['#FF9BDD', '#E83AA4'], '#A31570', () =>
    at(
      22,
      16,
      speech(58, 38, [18, 48], ['#FFFFFF', '#EAF4FF'], '#C9A0E0', 16) + icon(18, 8, 22, heart('red')),
    ),
  ),
  imgDovePetActionCall: tile(
    106,
    'Gọi điện',
    ['#7DF0DF', '#17B9B0'],
    '#0A7C82',
    () => `${icon(27, 12, 56, phone('violet'))}${line('M24 30Q17 40 24 50M84 30Q91 40 84 50', '#FFFFFF', 4)}`,
  ),
  imgDovePetActionCheckmood: tile(
    106,
    'Nạp tiền',
    ['#FFD35C', '#FF9A2E'],
    '#C75C12',
    () => `${icon(20, 8, 62, cash())}${icon(60, 42, 30, coin())}`,
  ),
  imgDoveTiredPetTimerBg: scene(
    180,
    50,
    () =>
      `${plate(2, 2, 176, 45, { r: 22, face: ['#5B6FE0', '#2B3A98'], edge: '#15206E', drop: 4 })}${clock(12, 7, 34)}`,
  ),
  imgDovePetTicket: scene(72, 60, () => `${icon(2, -4, 66, voucher())}${icon(36, 28, 26, heart('gold'))}`),
  imgDovePetTicketBadgeBg: scene(
    28,
    28,
    () =>
      `<circle cx="14" cy="14.500" r="13" fill="#8E1166"/><circle cx="14" cy="13.500" r="13" fill="#FFFFFF"/><circle cx="14" cy="13.500" r="10.800" fill="#E31D93"/>`,
  ),
  imgDoveHeartBeatBg: scene(375, 150, () => {
    const beat = 'M-6 82H96L112 60L128 104L146 34L166 118L180 82H206';
    return `${halo(260, 76, 120, 74, '#FFB8E6', 0.8)}${line(beat, '#FF9BDD', 14, 'opacity=".35"')}${line(beat, '#EE43B2', 6)}${line('M318 82H382', '#EE43B2', 6)}${icon(212, 26, 100, heart('pink'))}${figureAt(262, 108, 82, { ...PET, eyes: 'smile', bust: true })}${glitter(
      [
        [196, 34, 8],
        [330, 40, 9],
        [336, 118, 6],
      ],
    )}`;
  }),
  imgDoveFLoatPetStreakBg: scene(72, 84, () => {
    const k = uid('fs');
    return `<defs>${glow(k, 26, 24, 66, ['#FFFFFF', '#FFE3F4', '#FF9BDD'])}</defs><path d="M36 82L24 66H48Z" fill="#E31D93" stroke="#E31D93" stroke-width="4" stroke-linejoin="round"/><circle cx="36" cy="39" r="35" fill="#B61A78"/><circle cx="36" cy="36" r="35" fill="#FFFFFF"/><circle cx="36" cy="36" r="30" fill="url(#${k})"/>`;
  }),
  imgDoveStreakPass: milestone('orange', icon(20, 16, 56, streak())),
  imgDoveStreakNotPassYet: milestone(
    'gold',
    `<path d="M48 26V48L62 58" fill="none" stroke="#8A3A10" stroke-width="9" stroke-linecap="round" stroke-linejoin="round"/>`,
  ),
  imgDoveStreakNotPass: milestone(
    'moonlight',
    '<circle cx="48" cy="48" r="11" fill="#FFFFFF" opacity=".9"/>',
  ),

  // Clan
  imgDoveClanActionEvent: tile(
    106,
    'Đặt lịch hẹn',
    ['#FFD35C', '#FF9A2E'],
    '#C75C12',
    () => `${object('spiral-calendar', 22, 10, 60)}${icon(62, 44, 26, heart('red'))}`,
  ),
  imgDoveClanActionGift: tile(106, 'Tặng quà', ['#FF9BDD', '#E83AA4'], '#A31570', () =>
    object('wrapped-gift', 22, 8, 62),
  ),
  imgDoveClanActionText: tile(
    106,
    'Nhắn tin',
    ['#A9A4FF', '#6557EA'],
    '#3B2DAE',
    () =>
      `${figureAt(38, 72, 54, { bust: true, smile: 1 })}${figureAt(70, 78, 46, { bust: true, coat: 'rose', eyes: 'smile', smile: 1 })}${at(40, 8, speech(44, 24, [10, 31], ['#FFFFFF', '#FFFFFF'], '#8FD8D4', 10) + [13, 22, 31].map((x) => `<circle cx="${x}" cy="12" r="3" fill="#E31D93"/>`).join(''))}`,
  ),
  // Two ends of the same way, in the lower corners of the card that names the place.
  imgDoveClanEventLocationLeft: scene(
    52,
    52,
    () =>
      `${terrace(26, 42, 23, 5, { steps: 2, drop: 4, shrink: 0.16 })}${house(11, 37, 13, 1, '#FFC3DF', '#E58AB8', { awning: '#47DCD1' })}${tree(36, 38, 0.72)}`,
  ),
  imgDoveClanEventLocationRight: scene(
    80,
    80,
    () =>
      `${terrace(40, 67, 36, 8, { steps: 2, drop: 5, shrink: 0.16 })}${tree(17, 62, 0.72)}${house(54, 62, 14, 1, '#FFE2B0', '#E9AE86', { roof: '#7A6CF0', awning: '#FF8AD6' })}<ellipse cx="38" cy="63" rx="11" ry="3" fill="#10186B" opacity=".28"/>${icon(11, 8, 54, pin())}`,
  ),
  imgDoveGroupEventClock: onGrid(80, () => thing('alarm-clock')),
  imgDoveClanOnlineEmptyBanner: scene(255, 72, () =>
    card(
      255,
      72,
      `${figureAt(42, 82, 92, { bust: true, smile: 1, open: 0.5, ears: 0.4 })}${text(84, 31, 'Chưa có ai online', { size: 13.5 })}${text(84, 50, 'Tìm thêm bạn nào!', { size: 12, weight: 500 })}${icon(212, 18, 34, tool('magnifying-glass', { line: '#FFFFFF', tone: '#EE43B2' }))}`,
      { face: ['#5B8CF5', '#5B4BE0', '#7136EF'], r: 18 },
    ),
  ),

  // Invitations
  imgDoveS2SMyCard: scene(112, 124, () => {
    const front = card(
      84,
      92,
      `<rect x="15" y="11" width="54" height="54" rx="10" fill="#FFFFFF"/>${qrCode(20, 16, 44, '#3043A0')}${text(42, 80, 'Card của tui', { size: 11.5, anchor: 'middle', face: 'Grandstander' })}`,
      { face: ['#FF9BDD', '#E31D93', '#7136EF'], edge: '#5A1270', r: 14, ring: [70, 14], rim: 0.6 },
    );
    const paw = (x: number) => `<ellipse cx="${x}" cy="30" rx="7" ry="6" fill="#D9703A"/>`;
    return `<g transform="rotate(5 56 70)">${at(56, 57, pako({ bust: true, smile: 1, open: 0.5, ears: 0.3, gaze: [0, 0.6] }), 0.15)}${at(14, 27, front)}${paw(30)}${paw(82)}</g>${spark(13, 20, 8)}${spark(103, 112, 6, '#76E5FD')}`;
  }),
  imgDoveS2SBadgePackage: medal('blue', () => object('antenna-bars', 28, 16, 50)),
  imgDoveS2SBadgeDownload: medal('pink', () => icon(28, 16, 50, phone('pink'))),
  imgDoveS2SBadgePtm: medal('teal', () => icon(28, 16, 50, sim())),
  imgDoveS2SHandbookPtm: handbook(
    ['Mời bạn', 'mua SIM'],
    ['#7DF0DF', '#17B9B0', '#0A7C82'],
    '#0A5A66',
    () => `${figureAt(42, 88, 74, { ...MOODS.happy, front: '' })}${icon(58, 14, 36, sim())}`,
  ),
  imgDoveS2SHandbookPackage: handbook(
    ['Mời bạn', 'mua gói'],
    ['#BFE8FF', '#4F9CF5', '#2437A0'],
    '#1B2A7A',
    () =>
      `${figureAt(44, 88, 74, { coat: 'rose', smile: 1, open: 0.6, front: '' })}${object('antenna-bars', 58, 12, 36)}`,
  ),
  imgDoveS2SHandbookDownload: handbook(
    ['Mời bạn', 'tải app'],
    ['#FFC1E4', '#EE43B2', '#8E1166'],
    '#6A0F52',
    () => `${figureAt(50, 90, 76, { ...POSES.calling, front: '' })}${spark(82, 24, 8)}`,
  ),
  // The code lies on its own plate between the two
  imgDoveS2SMyCardBg: scene(
    335,
    250,
    () =>
      `${halo(168, 140, 166, 108, '#9A5CF0', 0.7)}${rings(168, 140, { size: 96, grow: 24, count: 3, opacity: 0.16 })}${figureAt(36, 214, 45, { ...MOODS.happy, front: '', turn: 0.4 })}${figureAt(301, 214, 45, { ...MOODS.happy, coat: 'rose', front: '', turn: -0.4 })}${glitter(
        [
          [40, 60, 8],
          [300, 44, 9],
          [38, 140, 5],
        ],
      )}`,
  ),
  imgDoveS2SDownloadRefScreenBanner: scene(
    375,
    230,
    () =>
      `${halo(188, 130, 180, 100, '#FFFFFF', 0.45)}${terrace(188, 196, 158, 22, { steps: 1, drop: 9, top: ['#FFFFFF', '#C9B0FF'], wall: ['#8E7DF5', '#4B38B8'], rim: '#FFFFFF' })}${pair(188, 204, 146)}${object('wrapped-gift', 154, 130, 68)}${icon(40, 60, 44, coin())}${icon(292, 54, 50, zorbit())}${icon(86, 24, 36, sim())}${glitter(
        [
          [188, 26, 11],
          [250, 48, 7],
          [136, 58, 7],
          [346, 128, 8],
          [24, 138, 7],
        ],
      )}`,
  ),
});
