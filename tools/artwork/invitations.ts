/** What a season shows where friends are brought along: the night behind their lists, and what invites to it. */
import { MOODS, POSES } from './acts';
import { card, figureAt, halo, letters, object, rings, sky } from './cards';
import { at, fade, uid } from './draw';
import { coin, sim, zorbit } from './icons';
import type { Act } from './pako';
import type { Scene } from './season';
import { garland } from './places';
import { icon, text } from './ui';
import { skyLantern } from './world';

/**
 * Drawing width of the full-width backgrounds. The banners are 350 wide and the event cards 335,
 * so positions taken from one kind of picture do not fit another.
 */
const W = 390;
const NIGHT = ['#14187E', '#2B3AAE', '#3F56DC', '#4A5BE0'];

/** No stars: beside letters they read as accents. The first card of a list begins in the middle of the figures: they look over its edge. */
const over = (art: () => string): Scene => ({
  w: W,
  // So tall that the widest phones show it no larger than they are wide.
  h: 1000,
  // SVG paints in document order: the sky lies lowest, then the glow, then `art`. Since `art` is
  // called in here, building the table of pictures draws nothing yet.
  draw: () =>
    `${sky(W, 1000, NIGHT, { ring: [195, 186], count: 0 })}${halo(195, 190, 190, 110, '#B98CFF', 0.55)}${art()}`,
});
/**
 * `act` is spread after `level: 5`, so an act that brings a level of its own wins over the 5.
 */
const one = (act: Act) => figureAt(195, 226, 124, { level: 5, ...act });
/**
 * The pair stands on both sides of the middle at 195, at 138 and 250, with turns of opposite sign.
 * Keys after a spread replace those of the pose or mood.
 */
const two = () =>
  `${figureAt(138, 226, 114, { ...POSES.waving, front: '', turn: 0.3 })}${figureAt(250, 228, 110, { ...MOODS.happy, coat: 'rose', turn: -0.2 })}`;

/** A banner as high as its picture asks for. */
const invitation = (h: number, face: string[], edge: string, inside: () => string): Scene => ({
  w: 350,
  h,
  // Corners and ring follow the height: `clanBanner` at 120 gets radius 20 and its ring at y = 84,
  // `s2sEditRefBanner` at 88 gets radius 14 and 61.6.
  draw: () => card(350, h, inside(), { face, edge, r: h > 100 ? 20 : 14, ring: [290, h * 0.7] }),
});

/** Three steps on the way to a gift; the lower right stays free for a button as wide as half the card. */
const steps = (list: [art: () => string, words: string][]): Scene => ({
  w: 350,
  h: 168,
  // The columns are centred at x = 63, 175 and 287, and the two dotted lines are fixed between
  // them, so the layout holds exactly three steps. A `|` in the words breaks the line: the first
  // line sits at y = 89, the second at 106. A third would fall at 123, close to the sentence at
  // 144.
  draw: () =>
    card(
      350,
      168,
      `<path d="M104 44H132M216 44H244" stroke="#EE43B2" stroke-opacity=".6" stroke-width="3" stroke-linecap="round" stroke-dasharray="1 8"/>${list
        .map(([art, words], i) => {
          const x = 63 + i * 112;
          const lines = words
            .split('|')
            .map((line, n) =>
              text(x, 89 + n * 17, line, { size: 14, weight: 500, anchor: 'middle', fill: '#2C1148' }),
            );
          return `${at(x - 27, 16, art())}<circle cx="${x - 30}" cy="22" r="11" fill="#E31D93" stroke="#FFFFFF" stroke-width="2"/>${text(x - 30, 26.5, i + 1, { size: 13, anchor: 'middle' })}${lines.join('')}`;
        })
        .join('')}${text(20, 144, 'Dễ ợt, thử liền!', { size: 15, face: 'Grandstander', fill: '#C2187F' })}`,
      { face: ['#FFFFFF', '#FFF1FA', '#FFE3F4'], edge: '#D66DB4', r: 20, ring: null },
    ),
});
/** Dusk: the hour at which friends meet. No stars, for the same reason. */
const DUSK = ['#14187E', '#3426A8', '#6A35C0', '#8A3BB8'];

/** Friends around something, on a ground that stays quiet below y = `floor` for what the app writes there. */
function meeting(w: number, floor: number, around: () => string, lamps = 4) {
  // The fill refers to its gradient by id, so each drawing asks for a new one; with a fixed id,
  // two of these pictures in one page would share a definition.
  const k = uid('me');
  const [x, size] = [w / 2, w * 0.2];
  // The gradient ends at `floor`, and the ellipse hides that edge: it spans from `floor` - 18 to
  // `floor` + 46 in the colour that the callers use for the ground below. Their rectangles start
  // inside that span, at 128 for a floor of 118 and at 230 for one of 196, so no seam shows.
  // `around()` comes before the two figures, which therefore stand in front of it.
  return `<defs>${fade(k, 0, 0, 0, floor, ['#1B1A78', '#6A35B8', '#D0529E'])}</defs><rect width="${w}" height="${floor + 40}" fill="url(#${k})"/>${garland(-10, lamps, w + 10, lamps + 6, 6, 0.62, 26)}${halo(x, floor - 14, w * 0.38, 58, '#FFC45A', 0.9)}<ellipse cx="${x}" cy="${floor + 14}" rx="${w * 0.7}" ry="32" fill="#3A1566"/>${around()}${figureAt(x - size * 1.1, floor + 6, size, { ...MOODS.happy, front: '', turn: 0.3 })}${figureAt(x + size * 1.1, floor + 6, size * 0.96, { ...MOODS.happy, coat: 'rose', front: '', turn: -0.3 })}`;
}
const eventCard = (around: () => string): Scene => ({
  w: 335,
  h: 227,
  // The rectangle runs one unit past the card's height of 227, and the face has the same colour,
  // so no strip of another colour can appear at the lower edge.
  draw: () =>
    card(335, 227, `${meeting(335, 118, around)}<rect y="128" width="335" height="100" fill="#3A1566"/>`, {
      face: ['#3A1566', '#3A1566'],
      edge: '#1B0F4E',
      r: 20,
      ring: null,
    }),
});

/**
 * Drawn from the origin in a square of 54, because `steps` moves each picture to 27 left of its
 * column's middle. Any other picture for a step has to keep that size to stay centred.
 */
const letter = () => object('love-letter', 0, 0, 54);
const gift = () => object('wrapped-gift', 0, 0, 54);

export const invitationPictures: Record<string, Scene> = {
  clanBg: { w: W, h: 844, draw: () => sky(W, 844, DUSK, { ring: [350, 560], count: 0 }) },
  // Behind the head of the form, it runs out into the ground below.
  createEventBg: {
    w: W,
    h: 330,
    draw: () => {
      const k = uid('ce');
      // The mask is opaque down to 0.66 of the height, about y = 218, and fades to nothing at 330.
      // The ground rectangle from y = 230 thus lies wholly within the fade. Gradient and mask need
      // different ids, hence the added `m`.
      return `<defs><linearGradient id="${k}" x2="0" y2="1"><stop offset=".66" stop-color="#fff"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></linearGradient><mask id="${k}m"><rect width="${W}" height="330" fill="url(#${k})"/></mask></defs><g mask="url(#${k}m)">${meeting(W, 196, () => `${object('tent', 288, 134, 76)}${object('fire', 172, 158, 46)}`, 88)}<rect y="230" width="${W}" height="100" fill="#3A1566"/></g>`;
    },
  },
  myEventBanner: eventCard(
    () =>
      `${object('watermelon', 40, 92, 34)}${object('fire', 146, 82, 42)}${object('umbrella-on-ground', 250, 66, 62)}`,
  ),
  attendeeEventBanner: eventCard(() => `${object('fire', 146, 82, 42)}${object('tent', 246, 58, 72)}`),
  clanBanner: invitation(
    120,
    ['#0B5FA8', '#1FA8B0', '#7BE0B0'],
    '#0A3A6E',
    () =>
      `${halo(262, 66, 86, 56, '#FFF8D0', 0.75)}${skyLantern(190, 30, 0.7)}${figureAt(232, 116, 86, { ...POSES.waving, front: '', turn: 0.3 })}${figureAt(300, 118, 80, { ...MOODS.happy, coat: 'rose' })}${letters(18, 52, 'Rủ cả hội', { size: 23, anchor: 'start' })}${text(19, 80, 'Về chung một nhà', { size: 14 })}`,
  ),
  s2sBg: { w: W, h: 844, draw: () => sky(W, 844, [...NIGHT, '#3A3BB8'], { ring: [330, 560], count: 0 }) },
  // Scrolls along above it
  scrollableS2SBg: {
    w: W,
    h: 300,
    // Has no sky of its own: between glow and rings the picture stays transparent, so what lies
    // beneath shows through.
    draw: () => halo(195, 130, 190, 110, '#B98CFF', 0.45) + rings(300, 140, { size: 120, opacity: 0.1 }),
  },
  s2sHistoryBg: over(
    () =>
      `${object('money-with-wings', 72, 124, 56)}${object('wrapped-gift', 268, 128, 54)}${icon(316, 104, 34, coin())}${icon(44, 108, 32, zorbit())}${one(MOODS.happy)}`,
  ),
  s2sPendingHistoryBg: over(
    () => `${icon(66, 130, 52, sim())}${object('hourglass-not-done', 276, 122, 58)}${one(MOODS.sleepy)}`,
  ),
  s2sRewardBg_PTM: over(() => `${icon(36, 126, 54, sim())}${object('wrapped-gift', 312, 122, 50)}${two()}`),
  s2sRewardBg_PACKAGE: over(
    () => `${object('package', 32, 124, 56)}${object('wrapped-gift', 312, 122, 50)}${two()}`,
  ),
  s2sRewardBg_DOWNLOAD: over(
    () => `${object('mobile-phone-with-arrow', 32, 124, 54)}${object('wrapped-gift', 312, 122, 50)}${two()}`,
  ),
  s2sPtmInstruction: steps([
    [letter, 'Gửi link|cho bạn bè'],
    [() => icon(0, 0, 54, sim()), 'Bạn mua SIM|kèm gói'],
    [gift, 'SIM kích hoạt,|quà về tay'],
  ]),
  s2sPackageInstruction: steps([
    [letter, 'Gửi link|cho bạn bè'],
    [() => object('package', 0, 0, 54), 'Bạn đăng ký|gói cước'],
    [gift, 'Bạn|nhận quà'],
  ]),
  s2sDownloadInstruction: steps([
    [letter, 'Gửi link|cho bạn bè'],
    [() => object('mobile-phone-with-arrow', 0, 0, 54), 'Bạn tải App,|nhập mã của bạn'],
    [gift, 'Bạn|nhận quà'],
  ]),
  s2sEditRefBanner: invitation(
    88,
    ['#FF8A4C', '#F0559A', '#B93BD0'],
    '#6A1270',
    () =>
      `${halo(288, 40, 62, 40, '#FFF3C8', 0.7)}${figureAt(290, 112, 116, { ...POSES.thinking, front: '', bust: true })}${letters(16, 36, 'Chọn mã thật chất nha!', { size: 17, anchor: 'start' })}${text(17, 60, 'Chỉ đổi được 1 lần thui', { size: 13, weight: 500 })}`,
  ),
  s2sDownloadRefBanner: invitation(
    326,
    ['#7A2BD0', '#E31D93', '#FF8A5C'],
    '#5A0F6E',
    () =>
      `${rings(190, 196, { size: 130, grow: 40, width: 10 })}${halo(186, 170, 160, 86, '#FFF3C8', 0.8)}${figureAt(122, 246, 148, { ...POSES.waving, front: '', turn: 0.3 })}${figureAt(240, 248, 138, { ...MOODS.happy, coat: 'rose', turn: -0.3 })}${object('wrapped-gift', 288, 192, 52)}${letters(175, 50, 'Tới lượt bạn rủ cạ cứng', { size: 23 })}${text(175, 80, 'Thêm một người, thêm một phần quà', { size: 14, weight: 500, anchor: 'middle' })}<rect x="20" y="265" width="310" height="44" rx="22" fill="#8E1166"/><rect x="20" y="261" width="310" height="44" rx="22" fill="#FFFFFF"/>${text(175, 289, 'Mời bạn ngay', { size: 16, anchor: 'middle', fill: '#B8157B' })}`,
  ),
};
