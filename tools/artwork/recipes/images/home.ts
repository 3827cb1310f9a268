/** What login, onboarding and the home bring with them: grounds, holders, bubbles and the guided tour. */
import { COSTUMES, MOODS, POSES, spark } from '../../acts';
import { wordmark } from '../../brand';
import { at, fade, svg, uid } from '../../draw';
import { coin, sim, tab, thing, voucher, zorbit } from '../../icons';
import { pako, type Act } from '../../pako';
import { C } from '../../palette';
import { byKey, trimmed, type Recipe } from '../../recipe';
import { planetScene, sceneSvg } from '../../scenes';
import { bubble, careTile, icon, menuButton, passport, pill, plate, text } from '../../ui';

const SCREEN = 780;

/** A picture without a margin, `w` by `h` points. */
const flat = (w: number, h: number, draw: () => string, more: Partial<Recipe> = {}): Recipe => ({
  width: Math.round(w * 3),
  draw: () => svg(w, h, draw()),
  ...more,
});
const screen = (draw: () => string): Recipe => ({
  width: SCREEN,
  draw: () => svg(390, 844, draw()),
  colors: 0,
});

/** A page of the first start: the planet, a title and a line in the calm part of the picture. */
const page = (act: Act, title: string, lines: string[], around = '') =>
  screen(
    () =>
      `${planetScene(act, false)}${around}${text(195, 560, title, { size: 30, face: 'Grandstander', anchor: 'middle' })}${lines
        .map((words, i) => text(195, 596 + i * 24, words, { size: 15, weight: 500, anchor: 'middle' }))
        .join('')}`,
  );

const W = 350;
/** A word from Pako, `h` high: the tour's pictures put it above or below what they explain. */
const advice = (y: number, lines: string[], w = W) => {
  const h = 34 + lines.length * 20;
  return `${plate(0, y, w, h, { r: 20, face: ['#FFFFFF', '#EAF5FF'], edge: '#8FB8F0', drop: 4, rim: 1 })}${at(44, y + h - 8, pako({ ...MOODS.happy, bust: true }), 0.2)}
    ${lines.map((words, i) => text(88, y + 27 + i * 20, words, { size: 14, weight: 500, fill: '#2C1148' })).join('')}`;
};
const heightOf = (lines: string[]) => 34 + lines.length * 20;
const GAP = 14;
/** Room for Pako's tuft, which stands out of his word. */
const TUFT = 14;

/** What a step shows lies at the bottom of its picture, Pako's word above it. */
const above = (h: number, lines: string[], target: () => string) => {
  const top = TUFT + heightOf(lines) + GAP;
  return flat(W, top + h, () => advice(TUFT, lines) + at(0, top, target()));
};
/** A step whose target begins farther right has less room for words. */
const below = (h: number, lines: string[], target: () => string, w = W) =>
  flat(W, h + GAP + heightOf(lines), () => target() + advice(h + GAP, lines, w));

const BALANCE = { w: 137, h: 29.4 };
const TILE = 87.5;
const SLOT = (390 - 24) / 5;
const tabItem = (name: 'passport' | 'store', x: number, label: string) =>
  `<rect x="${x}" width="${SLOT}" height="80" rx="16" fill="#FFFFFF"/>${icon(x + SLOT / 2 - 14, 12, 28, tab(name, true))}${text(x + SLOT / 2, 60, label, { size: 12, anchor: 'middle', fill: C.primaryDarkBg })}`;
const season = (name: string) => {
  const source = sceneSvg(name)?.source ?? '';
  return source.replace(/^<svg[^>]*>|<\/svg>$/g, '');
};

const tour: Record<string, Recipe> = {
  img_festival_tooltip_step_1: above(
    92,
    ['Chăm Pako ở đây nè: cho ăn, ru ngủ,', 'thay đồ và cùng chơi nhé!'],
    () =>
      (['feed', 'sleep', 'wardrobe', 'play'] as const)
        .map((name, i) => careTile(name, i * TILE + 2, 0, TILE - 4, i < 2 ? '' : undefined))
        .join(''),
  ),
  img_festival_tooltip_step_2: below(
    34,
    ['Đây là xu của bạn. Làm', 'nhiệm vụ để có thêm nha!'],
    () => pill(8, 2, BALANCE.w - 8, BALANCE.h, coin(), ''),
    280,
  ),
  img_festival_tooltip_step_3: below(
    34,
    ['Còn đây là Zorbit, điểm thưởng', 'để đổi voucher và quà xịn.'],
    () => pill(W - BALANCE.w + 8, 2, BALANCE.w - 8, BALANCE.h, zorbit(), ''),
  ),
  img_festival_tooltip_step_4: above(40, ['Đập hộp mỗi ngày, biết đâu', 'trúng quà lớn!'], () =>
    menuButton(W - 40, 0, thing('wrapped-gift', { shadow: false })),
  ),
  img_festival_tooltip_step_5: above(40, ['Voucher của bạn nằm gọn', 'trong đây.'], () =>
    menuButton(W - 40, 0, voucher()),
  ),
  img_festival_tooltip_step_6: above(
    209,
    ['Đi hết hành trình của mùa', 'để nhận quà đặc biệt!'],
    () => `${season('imgJourneyMissionHomeBg')}${at(12, 77, season('journeyMissionBannerBtn'))}`,
  ),
  img_festival_tooltip_step_7: above(80, ['Hộ chiếu giữ số dư, gói cước', 'và SIM của bạn.'], () =>
    tabItem('passport', 0, 'Hộ chiếu'),
  ),
  img_festival_tooltip_step_8: above(80, ['Cửa hàng: mua gói cước,', 'nạp tiền và chọn SIM mới.'], () =>
    tabItem('store', Math.min(SLOT * 3, W - SLOT), 'Cửa hàng'),
  ),
  // The passport lies at the screen's top: there is no room for words above it, but over the balances below.
  img_festival_tooltip_step_9: flat(
    W,
    260,
    () =>
      at(0, 0, passport(false), W / 343) +
      advice(162, ['Thẻ hộ chiếu và số dư của bạn,', 'xem nhanh mỗi ngày.']),
  ),
  img_festival_tooltip_step_10: above(
    96,
    ['Các gói cước bạn đang dùng.', 'Chạm để xem chi tiết nhé!'],
    () =>
      `${plate(0, 0, W, 92, { r: 18, face: ['#FFFFFF', '#EEF5FF'], edge: '#A9C3EE', drop: 4 })}${icon(18, 16, 56, sim())}<rect x="92" y="24" width="150" height="14" rx="7" fill="#C9D8FA"/><rect x="92" y="50" width="96" height="12" rx="6" fill="#E3EBFC"/>`,
  ),
};

const plateOnly = (w: number, h: number, r: number) => flat(w, h, () => plate(0, 0, w, h, { r, drop: 3 }));
const price = flat(
  68,
  23,
  () => `${plate(0, 0, 68, 23, { r: 11, drop: 2, face: ['#4A5FCB', '#2B3A98'] })}${icon(4, 2, 18, coin())}`,
);

/** A round portrait before a sky. */
const portrait = (coat: 'sun' | 'rose', sky: string[]) =>
  flat(96, 96, () => {
    const k = uid('av');
    return `<defs>${fade(k, 0, 0, 0, 96, sky)}<clipPath id="${k}c"><circle cx="48" cy="48" r="48"/></clipPath></defs><g clip-path="url(#${k}c)"><rect width="96" height="96" fill="url(#${k})"/>${at(48, 116, pako({ bust: true, coat }), 0.3)}</g>`;
  });

export const recipes = byKey('BaseImages', {
  img_dove_default_homelogin: screen(() => planetScene(POSES.waving)),
  img_dove_default_onboarding_1: page(POSES.waving, 'Chào bạn, mình là Pako!', [
    'Cùng mình khám phá vũ trụ Velkor,',
    'nơi SIM của bạn biết chơi đùa.',
  ]),
  img_dove_default_onboarding_2: page(MOODS.eating, 'Chăm mình mỗi ngày', [
    'Cho ăn, ru ngủ, thay đồ thật xinh:',
    'mình lớn lên cùng bạn.',
  ]),
  img_dove_default_onboarding_3: page(
    { ...POSES.calling, front: '' },
    'Gọi, chat, lướt thả ga',
    ['Nạp tiền, đăng ký gói và xem số dư', 'chỉ trong vài chạm.'],
    at(300, 150, icon(0, 0, 56, sim()), 1, 12),
  ),
  img_dove_default_onboarding_4: page(
    { ...MOODS.success, hop: 14, wear: COSTUMES.explorer },
    'Làm nhiệm vụ, nhận quà',
    ['Gom xu và Zorbit để đổi voucher,', 'data và thật nhiều bất ngờ.'],
    icon(40, 150, 52, thing('wrapped-gift', { shadow: false })) +
      icon(300, 140, 46, coin()) +
      spark(330, 220, 12),
  ),
  imgBackgroundLogin: screen(() => planetScene(POSES.waving, false)),
  imgHeaderLogin: trimmed(220, () => wordmark()),
  dove_img_default_avatar: portrait('rose', ['#BFE8FF', '#7FB8FF']),
  imgDefaultAvatar: portrait('sun', ['#FFD7EF', '#FF9BDD']),
  img_coin_holder_bg: plateOnly(140, 30, 15),
  img_square_holder_bg: plateOnly(40, 40, 12),
  img_coin_feed: price,
  img_coin_sleep: price,
  img_dove_pako_talk_bts: flat(200, 43, () => bubble(0, 0, '')),
  img_dove_pako_talk: flat(200, 43, () => bubble(0, 0, '')),
  ...tour,
});
