import { success, textOf, type Routes } from '../http';
import { drawing } from '../data/pictures';
import { moveCoins, playerOf } from '../game/players';
import { escapeText, page } from './page';

const HIDDEN = /token|phone/i;

/** What the page got from the app, as a partner's developer would like to see it. */
const facts = (query: URLSearchParams) =>
  [...query]
    .map(
      ([key, value]) =>
        `<li>${escapeText(key)}: ${escapeText(HIDDEN.test(key) ? `${value.slice(0, 4)}…` : value)}</li>`,
    )
    .join('');

const ready =
  "<script>setTimeout(function () { window.ReactNativeWebView && ReactNativeWebView.postMessage(JSON.stringify({ type: 'APP_DATA_READY', success: true })); }, 1200);</script>";

const WIN = 500;

/** The game of one of the day's missions tells the app itself that it is over. */
const DECIDES = '202';
const advice =
  '<a href="velkor://?action=completeMission&amp;missionAction=DECISION_MAKER">Nghe lời khuyên</a>';

/** Partners' pages. Each behaves in its own way: see `kinds`. */
export const routes: Routes = {
  'GET /mini/close': () => page('Hẹn gặp lại!', ''),
  'GET /mini/:appId': ({ params, query }) => {
    const { appId } = params;
    const close = escapeText(query.get('closeLink') ?? '');
    const win = `/mini/${appId}/win?${escapeText(query.toString())}`;
    const isSilent = appId === '204';
    const content = `<svg viewBox="0 0 32 32" width="88" style="margin:24px 0">${drawing(isSilent ? '1f92b' : '1f389')}</svg>
<p>Chào ${escapeText(query.get('fullname') ?? 'bạn')}, bạn có ${escapeText(query.get('coin') ?? '0')} xu.</p>
<a href="${win}">Chơi và nhận ${WIN} xu</a><a href="${close}?from=${appId}">Đóng</a>${appId === DECIDES ? advice : ''}
<ul style="text-align:left;font-size:12px;color:#5A4A78">${facts(query)}</ul>`;
    return page('Ứng dụng của đối tác', content + (isSilent ? '' : ready));
  },
  'GET /mini/:appId/win': ({ query }, world) => {
    const userId = world.miniAppTokens?.[textOf(query.get('verifyToken'))];
    if (userId) moveCoins(playerOf(world, userId), WIN, 'MINI_APP', 'Chơi cùng ứng dụng của đối tác');
    const close = escapeText(query.get('closeLink') ?? '');
    return page(userId ? `Bạn được ${WIN} xu!` : 'Phiên chơi đã hết hạn', `<a href="${close}">Về Velkor</a>`);
  },
  /** A partner with a token service of its own. */
  'GET /mini/token/:appId': ({ userId, params }, world) => {
    const token = `partner-${params.appId}-${Math.random().toString(36).slice(2)}`;
    if (userId) (world.miniAppTokens ??= {})[token] = userId;
    return success({ token, phone: '0912345678' });
  },
};
