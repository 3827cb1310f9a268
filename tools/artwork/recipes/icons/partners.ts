/**
 * The brand, its partners, payment services and social networks. Foreign names get initials in one neutral style; only
 * the login's buttons show their makers' marks, as those ask for.
 */
import { brandSign, partnerNetwork, wordmark } from '../../brand';
import { at, svg, uid } from '../../draw';
import { emblem, makersMark, sign, tool } from '../../icons';
import { C } from '../../palette';
import { byKey, onGrid, trimmed } from '../../recipe';

const initials: Record<string, [letters: string, color: number]> = {
  icVnpays: ['VN', 5],
  icMomo: ['MO', 2],
  icFacebook: ['FB', 3],
  icInstagram: ['IG', 1],
  icTiktok: ['TT', 5],
  icDoveS2SMessenger: ['MS', 3],
  icDoveS2STiktok: ['TT', 4],
  icDoveS2SInstargram: ['IG', 2],
  icDoveS2SZalo: ['ZL', 5],
};

/** A payment service on one line: its initials and the ways it takes money. */
const ways = (letters: string) =>
  svg(
    640,
    96,
    `${emblem(letters, 5)}${['qr-code', 'bank', 'credit-card', 'device-mobile'].map((name, i) => at(132 + i * 118, 6, tool(name), 0.88)).join('')}`,
  );

function outlined(body: string) {
  const k = uid('wm');
  return `<defs><linearGradient id="${k}"><stop stop-color="#E31D93"/><stop offset="1" stop-color="#7136EF"/></linearGradient></defs>${body.replace('#BRAND', `url(#${k})`)}`;
}

export const recipes = byKey('BaseIcons', {
  icLoginFB: onGrid(48, () => makersMark('facebook')),
  icLoginGoogle: onGrid(48, () => makersMark('google-icon')),
  icLoginApple: onGrid(48, () => makersMark('apple')),
  ...Object.fromEntries(
    Object.entries(initials).map(([key, [letters, color]]) => [
      key,
      onGrid(48, () => emblem(letters, color)),
    ]),
  ),
  icVnpay: { width: 600, draw: () => ways('VN') },
  icVelkor: onGrid(64, brandSign),
  ic_velkor_qr_logo: onGrid(
    48,
    () => `<rect width="96" height="96" rx="26" fill="#FFFFFF"/>${at(6, 6, brandSign(), 0.875)}`,
  ),
  icTxtVelkor: trimmed(110, () => outlined(wordmark('#BRAND'))),
  ic_velkor_title: trimmed(120, () => wordmark(C.primaryDarkBg)),
  icCorvanetLogo: trimmed(90, () => partnerNetwork('#0060D2'), 3.8),
  ic_ticket_sponsor: trimmed(
    120,
    () => `${partnerNetwork('#0A7C82')}${sign('music-notes-fill', 412, 46, 70, '#FF8F3A')}`,
  ),
});
