/** The app's fixed colours under their theme keys (only those that the recipes use), and pigments derived from them. */
export const C = {
  primary: '#E31D93',
  primaryShadow: '#B61A78',
  primaryBtnGradient: ['#F664CD', '#E31D93'],
  primaryDarkBg: '#3043A0',
  primaryBright: '#E553A9',
  secondary1: '#4A84DC',
  doveSecondaryButtonBg: '#E1F8FF',
  doveSecondaryButtonShadow: '#CCF1FD',
  miniappBgColor: '#FFF6EB',
  miniappShadowColor: '#F7E3B3',
  homeMissionAllGradientBg: ['#8489FF', '#3E63E8'],
  homeMissionAllBg: '#386DDF',
  journeyBgColor: '#20C4F8',
  navBarGradientBg: ['#05167B', '#046CFF'],
  tabIconActiveBg: '#14187E',
  tabTitleActive: '#47DCD1',
  tabTitleInactive: '#66AAE2',
  homeNavIconActiveBorder: '#4AFFFF',
  progressBarGradient: ['#76E5FD', '#2C80FF'],
  coinTitle: '#FF9900',
  zorbitTitle: '#E31D93',
  usageCoinBgGradient: ['#FFE476', '#FFFFFF'],
  usageZorbitBgGradient: ['#FFC8EE', '#FFFFFF'],
  usageCoinBg: '#FFD77A',
  passportBgColorPremium: ['#FFF3C8', '#FFFFFF'],
  passportBgColorNormal: ['#C8E8FF', '#FFFFFF'],
  passportPhoneBgColorPremium: ['#FF8A00', '#FFC33A'],
  passportPhoneBgColorNormal: ['#76E5FD', '#7D84FF'],
  passportTintColorPremium: '#9248E5',
  passportTintColorNormal: '#0071CE',
  dailyMissionCoinBg: ['#4F87FF', '#243ABB'],
  doneCheckinBg: '#FFD77A',
  doneCheckinCenter: '#EB8D00',
  notDoneCheckinBg: ['#4150A0', '#1C1F6E'],
  circleInactive: '#A5B5FF',
  centerInactive: '#4156D6',
  centerActive: '#C40174',
  missionTooltipBg: '#725FE8',
  journeyMissionInsideBg: ['#3A4ED1', '#7136EF'],
  activeBtnBorder: '#F59CD9',
  seasonProgressFill: '#7CA2FF',
  myRankGoldTitleColor: '#FFEAA1',
  flexBadgeGradient: ['#FFD7EF', '#FF4DB6'],
  doveSignboardTitle: '#0071CE',
  journeyIncompleteShadowColor: '#A9A9A9',
  journeyCompletedShadowColor: '#391CAB',
  bts2024MarkGradient: {
    LEVEL_1: ['#FFD26B', '#EB8D00'],
    LEVEL_2: ['#FE7446', '#D74819'],
    LEVEL_3: ['#E553A9', '#B8006A'],
    LEVEL_4: ['#BE91EF', '#753AB7'],
    LEVEL_5: ['#19D3C5', '#007D86'],
    LEVEL_6: ['#66AAE2', '#0060D2'],
  },
};
/** Gold, cream and ink: warm partners of the fixed colours, used inside pictures only. */
export const GOLD = ['#FFF0B0', '#FFC93F', '#F0911A'];
export const CREAM = '#FFF6EB';
export const INK = '#2C1148';
export const NIGHT = '#10186B';

// Bringing foreign artwork into the palette: hues move towards the app's pigments, greys turn to ink and cream.
const HUES = [
  [-18, -12],
  [0, -6],
  [29, 12],
  [60, 60],
  [95, 86],
  [145, 164],
  [195, 190],
  [230, 242],
  [264, 264],
  [305, 302],
  [335, 342],
  [360, 354],
];
const lin = (c: number) => (c <= 0.04045 ? c / 12.92 : ((c + 0.055) / 1.055) ** 2.4);
const gam = (c: number) => (c <= 0.0031308 ? 12.92 * c : 1.055 * c ** (1 / 2.4) - 0.055);
function toLch(hex: string) {
  const [r, g, b] = [1, 3, 5].map((i) => lin(parseInt(hex.slice(i, i + 2), 16) / 255));
  const l = Math.cbrt(0.4122 * r + 0.5363 * g + 0.0514 * b),
    m = Math.cbrt(0.2119 * r + 0.6807 * g + 0.1074 * b),
    s = Math.cbrt(0.0883 * r + 0.2817 * g + 0.63 * b);
  const A = 1.978 * l - 2.4286 * m + 0.4506 * s,
    B = 0.0259 * l + 0.7828 * m - 0.8087 * s;
  return [
    0.2105 * l + 0.7936 * m - 0.0041 * s,
    Math.hypot(A, B),
    ((Math.atan2(B, A) * 180) / Math.PI + 360) % 360,
  ];
}
function toHex([L, c, h]: number[]) {
  const A = c * Math.cos((h * Math.PI) / 180),
    B = c * Math.sin((h * Math.PI) / 180);
  const l = (L + 0.3963 * A + 0.2158 * B) ** 3,
    m = (L - 0.1056 * A - 0.0639 * B) ** 3,
    s = (L - 0.0895 * A - 1.2915 * B) ** 3;
  return (
    '#' +
    [
      4.0767 * l - 3.3077 * m + 0.231 * s,
      -1.2684 * l + 2.6098 * m - 0.3413 * s,
      -0.0042 * l - 0.7034 * m + 1.7076 * s,
    ]
      .map((v) =>
        Math.round(Math.min(1, Math.max(0, gam(Math.min(1, Math.max(0, v))))) * 255)
          .toString(16)
          .padStart(2, '0'),
      )
      .join('')
  );
}
const sixDigits = (hex: string) => (hex.length === 4 ? hex.replace(/[0-9a-f]/gi, '$&$&') : hex);
/** A foreign colour in the app's key. */
export function adopt(hex: string) {
  let [L, c, h] = toLch(sixDigits(hex));
  if (c < 0.045) return toHex(L > 0.82 ? [L, 0.016, 75] : [Math.max(L, 0.3), 0.07, 285]);
  const i = Math.max(
    1,
    HUES.findIndex(([from]) => from >= h),
  );
  const [[a, x], [b, y]] = [HUES[i - 1], HUES[i]];
  h = x + ((h - a) / (b - a)) * (y - x);
  return toHex([Math.max(L, 0.32), Math.min(c * 1.08, 0.3), h]);
}
/** A colour as the moon shows it: for what is off, locked or not yet earned. */
export function moonlit(hex: string) {
  const [L, c] = toLch(sixDigits(hex));
  return toHex([0.46 + L * 0.46, 0.05 + Math.min(c, 0.2) * 0.25, 276]);
}
/** A pale thing with body: its greys take a hue. */
export const deepened = (hue: number) => (hex: string) => {
  const [L, c, h] = toLch(adopt(hex));
  return c < 0.08 ? toHex([Math.max(0.36, L - 0.14), 0.15, hue]) : toHex([L, c, h]);
};
/** A dark thing that stands before the night: its body becomes light. */
export const brightened = (hex: string) => {
  const [L, c, h] = toLch(adopt(hex));
  return c < 0.2 && L < 0.6 ? toHex([0.76 + L * 0.28, 0.045, 262]) : toHex([L, c, h]);
};
/** The same thing in another colour: every hue turned by so many degrees. */
export const turned = (degrees: number) => (hex: string) => {
  const [L, c, h] = toLch(adopt(hex));
  return toHex([L, c, (h + degrees + 360) % 360]);
};
