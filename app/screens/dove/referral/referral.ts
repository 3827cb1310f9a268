import { settings } from '@/constants/settings';
import type { S2SHistoryRow, S2SProfile, S2SReward } from '@/store/dove/socialRecords';
import type { IconName } from '@/theme/AppTheme';
import { isValidNumber } from '@/utils/isValidNumber';

const amountOf = (value: unknown) => (isValidNumber(value) ? Number(value) : 0);

/** Turns at the gift box, from "promotion,turns" joined by ";". Null when there are none to speak of. */
export function boxesIn(promotions: string | null | undefined): number | null {
  if (!promotions || typeof promotions !== 'string') return null;
  return promotions.split(';').reduce((sum, one) => sum + (parseInt(one.split(',')[1], 10) || 0), 0);
}

/** What a friend earns their friend. */
export interface Prize {
  icon: IconName;
  amount: number;
}
type Earned = Pick<S2SReward, 'airTime' | 'promotions' | 'coin' | 'zorbit'>;

const listed = (prizes: [icon: IconName, amount: number | null | undefined, always?: boolean][]): Prize[] =>
  prizes.flatMap(([icon, given, always]) => {
    const amount = amountOf(given);
    return amount || always ? { icon, amount } : [];
  });

/** Money, boxes, coins, Zorbit: each only when it was earned. */
export const prizesOf = ({ airTime, promotions, coin, zorbit }: Earned) => {
  const boxes = boxesIn(promotions);
  return listed([
    ['icCash', airTime],
    ['icDoveBox', boxes, boxes !== null],
    ['icCoin', coin],
    ['icZorbit', zorbit],
  ]);
};

/** What waits until friends have activated their SIMs. */
export const pendingPrizesOf = (profile: S2SProfile | null | undefined) =>
  listed([
    ['icCash', profile?.pendingAirTime],
    ['icDoveBox', profile?.pendingPromotionTurn],
    ['icCoin', profile?.pendingCoin],
    ['icZorbit', profile?.pendingZorbit],
  ]);

/** What the friend did. */
export function labelOf({ type, packageCodes }: S2SHistoryRow) {
  if (type === 'DOWNLOAD') return 'Mời tải app';
  if (type === 'PACKAGE') return `Mời đăng ký gói ${packageCodes ?? ''}`;
  if (type === 'PTM') return packageCodes ? `Mời mua SIM kèm gói ${packageCodes}` : 'Mời mua SIM';
  return '';
}

/** A friend's number belongs to the friend: its end is enough to know them by. */
export const maskedPhone = ({ invitedPhone }: S2SHistoryRow) =>
  `079 **** ${String(invitedPhone ?? '').slice(-3)}`;

const UNITS: Record<string, string> = { 1: 'Giờ', 2: 'Ngày', 3: 'Tháng' };
export const validityOf = ({ efficiency, efficiencyType }: NonNullable<S2SReward['Package']>) =>
  `${efficiency ?? ''} ${UNITS[String(efficiencyType)] ?? ''}`;

const siteOf = (env: string | undefined) => settings.sites[env === 'DEV' ? 'webDev' : 'web'];
const scheme = settings.secure ? 'https' : 'http';

/** The link that brings a friend, as it is shown: without its scheme. */
export const shownLink = (code: string, env: string | undefined) => `${siteOf(env)}?ref=${code}`;
export const personalLink = (code: string, env: string | undefined) => `${scheme}://${shownLink(code, env)}`;

/** The link to an offer. Whoever has no code yet shares it without one. */
export function offerLink(type: string, packageCode: string, code: string, env: string | undefined) {
  const site = `${scheme}://${siteOf(env)}`;
  if (type === 'PACKAGE') return `${site}/san-pham/${packageCode}?ref=${code}`;
  if (type === 'PTM') return `${site}/sim-data?packageCode=${packageCode}&ref=${code}`;
  if (type === 'DOWNLOAD') return `${scheme}://${settings.sites.appLink}/app?ref=${code}`;
  return '';
}

/** The part of a code that everybody's begins with, and what is the user's own. */
const START = 'S2S.';
export const splitCode = (code: string): [prefix: string, own: string] =>
  code.startsWith(START) ? [START, code.slice(START.length)] : ['', code];

/** Letters and digits are all that a code may hold. A letter with its accent goes as a whole. */
export const codeLetters = (typed: string) => typed.normalize('NFC').replace(/[^A-Za-z0-9]/g, '');
