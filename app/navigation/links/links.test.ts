import { logIn } from '../../../tests/logIn';
import { until } from '../../../tests/until';
import { withStandin } from '../../../tests/withStandin';
import { settings } from '@/constants/settings';
import { appBridge } from '@/services/appBridge';
import { NotificationApi } from '@/services/api/NotificationApi';
import { leaveWorks } from '@/services/whileBusy';
import { AccountActions } from '@/store/account/AccountSlice';
import { AppActions } from '@/store/app/AppSlice';
import { DoveSlice } from '@/store/dove/DoveSlice';
import { thunkGetAllMission } from '@/store/dove/operations';
import { MiniAppActions } from '@/store/miniApps/MiniAppSlice';
import { store } from '@/store/store';
import { pageAddress } from '@/screens/dove/web/parts/pageAddress';
import * as moves from '../moves';
import '../NavigatorUtil';
import { deepLinkActions } from './gamifiedLinks';
import { gotoDeepLink } from './gotoDeepLink';
import { isOwnPage } from './knownPages';
import { openMissionJourney } from './missionJourneys';
import { appLinkPrefix, readLink, type LinkWriter } from './readLink';
import { staysInPage } from './staysInPage';

jest.mock('@/platform/openAddress', () => ({ openAddress: jest.fn() }));
const { openAddress } = jest.requireMock<{ openAddress: jest.Mock }>('@/platform/openAddress');

const standin = withStandin();
let navigate: jest.SpyInstance;
let replace: jest.SpyInstance;
let goBack: jest.SpyInstance;
const sleeping = jest.fn();

beforeEach(() => {
  jest.restoreAllMocks();
  openAddress.mockReset();
  sleeping.mockReset();
  navigate = jest.spyOn(moves.untyped, 'navigate').mockImplementation(() => {});
  replace = jest.spyOn(moves.untyped, 'replace').mockImplementation(() => {});
  goBack = jest.spyOn(moves, 'goBack').mockImplementation(() => {});
  appBridge.dialogs = { showDoveSleepingDialog: sleeping } as never;
  store.dispatch(AppActions.updateState({ isDoveVersion: true }));
});
afterEach(() => void store.dispatch(AccountActions.logout()));

const opened = async () => {
  await until(() => navigate.mock.calls.length);
  return navigate.mock.calls;
};
/** Long enough for a refusal to have come back. */
const nothingOpens = async () => {
  await new Promise((done) => setTimeout(done, 300));
  expect(navigate).not.toHaveBeenCalled();
};

const page = 'https://stranger.example/news?id=3';
/** A page of the brand, not a link of the app. */
const news = `http://${settings.sites.web}/app-moi-ra-mat`;

test('a query keeps its texts, and brings records parsed and repeated fields together', () => {
  expect(readLink('velkor://app?id=07&data=%7B%22a%22%3A1%7D&x=1&x=2#id=9')).toEqual({
    id: '07',
    data: { a: 1 },
    x: ['1', '2'],
  });
  // Phones write down no record that is nested some hundred deep.
  const { deep } = readLink(`velkor://app?deep=${'['.repeat(3000)}${']'.repeat(3000)}`);
  expect(JSON.stringify(deep).length).toBeLessThan(300);
});

test.each([
  ['velkor://app?action=topup&amount=50&addedPhone=09', 'DoveTopUpScreen', { amount: 50, addedPhone: '09' }],
  [news, 'DoveWebViewScreen', { url: news }],
  ['velkor://app?action=FAQ&id=1', 'DoveFAQ', { action: 'FAQ', id: '1' }],
  // Nothing that every object has is taken for an action.
  ['velkor://app?action=constructor', 'Doveconstructor', { action: 'constructor' }],
  [page, 'DoveWebViewScreen', { id: '3', url: page, anonymous: true }],
  // Card and signature go to no page that a link names.
  ['velkor://app?action=SignContractScreen&bienBan=https%3A%2F%2Fa.vn', 'DoveSignContractScreen', undefined],
])('%s opens %s', (address, name, params) => {
  gotoDeepLink(address);
  expect(navigate.mock.calls).toEqual([[name, params]]);
  expect(openAddress).not.toHaveBeenCalled();
});

test("a link gives a screen only what its row reads, and opens no page that is the app's own", () => {
  const own = `http://${settings.sites.web}/help`;
  gotoDeepLink('velkor://app?action=homeTab&scrollToTop=false&x=1');
  gotoDeepLink(`velkor://app?action=WebViewScreen&html=%3Cb%3E&url=${encodeURIComponent(own)}`);
  gotoDeepLink('velkor://app?action=PaymentWebviewScreen&url=https%3A%2F%2Fa.vn');
  gotoDeepLink('velkor://app?action=SearchSubscriberScreen_step2&specificAddress=1');
  expect(navigate.mock.calls).toEqual([
    ['DoveHomeScreen', { scrollToTop: false }],
    ['DoveWebViewScreen', { action: 'WebViewScreen', url: own }],
    ['DoveSearchSubscriberScreen', { sim: {} }],
  ]);
});

test('a link may replace the screen, call a number, or lead nowhere', () => {
  gotoDeepLink('velkor://app?action=badgeScreen&method=replace');
  expect(replace).toHaveBeenCalledWith('DoveBadgeScreen', expect.anything());
  gotoDeepLink('tel:18001234');
  expect(openAddress).toHaveBeenCalledWith('tel:18001234');
  gotoDeepLink('velkor://app');
  gotoDeepLink('');
  gotoDeepLink({ url: page } as never);
  gotoDeepLink('vn.velkor.app://app', 'outside');
  gotoDeepLink('velkor://app?action=WebViewScreen&url=data%3Atext%2Fhtml%2C%3Cb%3E');
  expect([navigate.mock.calls.length, openAddress.mock.calls.length]).toEqual([0, 1]);
});

test('the classic presentation ignores links to the gamified one', () => {
  store.dispatch(AppActions.updateState({ isDoveVersion: false }));
  gotoDeepLink('velkor://?action=DoveBadgeScreen');
  gotoDeepLink('velkor://?action=HotLineActionSheet');
  gotoDeepLink('tel:1');
  expect(navigate.mock.calls).toEqual([['HotLineActionSheet', { action: 'HotLineActionSheet' }]]);
  expect(openAddress).not.toHaveBeenCalled();
});

describe('the mission that a link leaves pending', () => {
  const mission = { missionId: 7, missionAction: 'CHECK_PASSPORT' };
  const follow = (completedAt?: Date, missionType = 'DAILY', SLEEP_STATUS = 'AWAKE') => {
    const done = completedAt && {
      missionId: '7',
      completedAt: completedAt.toISOString(),
      V2_DOVE_MISSION: { missionType },
    };
    store.dispatch(DoveSlice.actions.setPendingCompleteMission(null));
    const state = store.getState();
    jest.spyOn(store, 'getState').mockReturnValue({
      ...state,
      dove: { ...state.dove, missions: [mission], userMissions: done ? [done] : [], pako: { SLEEP_STATUS } },
    } as never);
    gotoDeepLink('velkor://?action=badgeScreen&pendingCompleteMission=CHECK_PASSPORT');
    jest.mocked(store.getState).mockRestore();
    return store.getState().dove.pendingCompleteMission;
  };
  const yesterday = new Date(Date.now() - 24 * 3600_000);

  test.each([
    ['was never done', undefined, 'DAILY', 'CHECK_PASSPORT'],
    ['is a daily one and was done yesterday', yesterday, 'DAILY', 'CHECK_PASSPORT'],
    ['is a daily one and was done today', new Date(), 'DAILY', null],
    ['was done for good', yesterday, 'JOURNEY', null],
  ])('%s', (_, completedAt, type, pending) => {
    expect(follow(completedAt, type)).toBe(pending);
    expect(navigate).toHaveBeenCalledTimes(1);
  });

  test('waits for an awake mascot, and so does its screen', () => {
    expect(follow(undefined, 'DAILY', 'SLEEPY')).toBeNull();
    expect(sleeping).toHaveBeenCalledWith('SLEEPY');
    expect(navigate).not.toHaveBeenCalled();
  });
});

describe('a mini app', () => {
  const api = `http://${settings.apiHost}`;
  const app = {
    appId: 201,
    name: 'Quay số Pako',
    code: 'MINI_201',
    fullscreen: 0,
    urlOpen: `${api}/mini/201`,
    urlClose: `${api}/mini/close`,
  };
  const know = (more: object) =>
    store.dispatch(MiniAppActions.updateState({ miniApps: [{ ...app, ...more }] }));
  const launch = (more = '') => gotoDeepLink(`velkor://?action=MiniApp&appId=201${more}`);
  beforeEach(() => logIn(standin()));

  test('opens its own page with a token, whatever page the link names', async () => {
    know({ byPassConfirm: '1' });
    launch('&missionId=9&gameMode=easy&link=%7B%22urlOpen%22%3A%22https%3A%2F%2Fevil.example%22%7D');
    const [[name, params]] = await opened();
    expect(name).toBe('MiniApp');
    expect(params).toMatchObject({
      missionId: '9',
      gameMode: 'easy',
      link: { appId: 201, urlOpen: app.urlOpen, appname: app.name, phone: '0912345678' },
    });
    expect(params.link.verifyToken).toMatchObject({ verifyToken: expect.any(String) });
  });

  test.each([
    ['what both balances are', {}, [expect.any(Number), expect.any(Number)]],
    ['that nobody can say them', { body: { status: 1, result: 'failed' } }, [undefined, undefined]],
  ])('opens once its page can be told %s', async (_, order, balances) => {
    know({ byPassConfirm: '1' });
    for (const path of ['/dove/app/user', '/loyalty/profile'])
      standin().order(path, { delay: 100, ...order });
    launch();
    await opened();
    const { dove, loyalty } = store.getState();
    expect([dove.pako?.coin, loyalty.myLoyalty?.point]).toEqual(balances);
  });

  test('that was wanted last opens, whatever comes first', async () => {
    const other = { ...app, appId: 202, byPassConfirm: 1 };
    store.dispatch(MiniAppActions.updateState({ miniApps: [{ ...app, byPassConfirm: 1 }, other] }));
    standin().order('/lifestyle/app/open', { delay: 200 });
    launch();
    gotoDeepLink('velkor://?action=MiniApp&appId=202');
    await opened();
    await new Promise((done) => setTimeout(done, 300));
    expect(navigate.mock.calls.map(([, { link }]) => link.appId)).toEqual([202]);
  });

  test('that asks for consent gets nothing more than its token, and asks first where the link isn’t ours', async () => {
    know({ byPassConfirm: '0' });
    launch('&missionId=9');
    expect(Object.keys((await opened())[0][1])).toEqual(['link']);
    const asks = ['DoveDetailMiniAppScreen', { app: { appId: 201 } }, undefined];
    navigate.mockClear();
    for (const isDoveVersion of [true, false]) {
      store.dispatch(AppActions.updateState({ isDoveVersion }));
      gotoDeepLink('velkor://?action=MiniApp&appId=201', 'outside');
    }
    store.dispatch(AppActions.updateState({ isDoveVersion: true }));
    gotoDeepLink('velkor://?action=MiniApp&appId=201&method=replace', 'page');
    expect([navigate.mock.calls, replace.mock.calls]).toEqual([[asks, asks], [asks]]);
  });

  test.each([
    ['ours', { missionId: '9', next: 'x', shop: '1', phone: '0900000000', coin: '5', zorbit: '6' }],
    ['outside', { missionId: '9', shop: '1' }],
  ] as const)(
    'is told of its user, and of what its address says, by no link but our own (%s)',
    async (writer, told) => {
      know({ byPassConfirm: 1, urlOpen: `${app.urlOpen}?next=home&missionId=1` });
      const more = 'missionId=9&next=x&shop=1&phone=0900000000&coin=5&zorbit=6';
      gotoDeepLink(`velkor://?action=MiniApp&appId=201&${more}`, writer);
      const { link: _link, action: _action, appId: _appId, ...fields } = (await opened())[0][1];
      expect(fields).toEqual(told);
    },
  );

  test('behind a link of its own learns the number', () => {
    know({ deepLink: 'velkor://?action=badgeScreen' });
    launch();
    expect(navigate).toHaveBeenCalledWith('DoveBadgeScreen', {
      action: 'badgeScreen',
      velkorPhoneNumber: '0912345678',
    });
  });

  test('stays closed for the next user', async () => {
    know({ byPassConfirm: 1 });
    const asked = new Promise<void>((onHit) => standin().order('/lifestyle/app/open', { delay: 100, onHit }));
    launch();
    store.dispatch(AccountActions.logout());
    await asked;
    await nothingOpens();
  });

  test('stays closed for who has gone back from the busy sign', async () => {
    know({ byPassConfirm: 1 });
    const asked = new Promise<void>((onHit) => standin().order('/lifestyle/app/open', { delay: 100, onHit }));
    launch();
    await asked;
    leaveWorks();
    await nothingOpens();
  });

  test('is asked for a new token each time when it has a token service of its own', async () => {
    know({ byPassConfirm: 1, urlGetToken: `${api}/mini/201/token` });
    for (const token of ['first', 'second']) {
      navigate.mockClear();
      standin().order('/mini/201/token', { body: { result: 'success', token } });
      launch();
      expect((await opened())[0][1].link.verifyToken).toBe(token);
    }
  });
});

test('a promotion opens its page with a token and the address that closes it', async () => {
  logIn(standin());
  gotoDeepLink('velkor://?action=Promotion&promotionCode=VONGQUAY');
  const [[name, params]] = await opened();
  expect(name).toBe('DoveWebViewScreen');
  const url = new URL(params.url);
  expect([url.searchParams.get('turn'), url.searchParams.get('token')]).toEqual(['1', expect.any(String)]);
  expect(url.searchParams.get('closeLink')).toBe(params.closeLink);
});

test('a finished mission goes back, is completed once and shows its reward', async () => {
  logIn(standin());
  await store.dispatch(thunkGetAllMission());
  const { missionAction } = store.getState().dove.missions!.find((one) => one.missionType === 'DAILY')!;
  gotoDeepLink(`velkor://?action=completeMission&missionAction=${missionAction}`);
  expect(goBack).toHaveBeenCalledTimes(1);
  expect(await opened()).toEqual([['DoveCompleteMissionScreen', { missionAction }]]);
});

test('the daily sheet does the mission that a link has begun', async () => {
  logIn(standin());
  await store.dispatch(thunkGetAllMission());
  const link = 'velkor://?action=GainActionSheet&type=DIEM_DANH&pendingCompleteMission=';
  for (const one of ['CHECK_MOOD_JOURNEY', 'NONE_OF_OURS']) gotoDeepLink(link + one);
  const sheet = { type: 'DIEM_DANH', showWeekStatuses: true };
  expect(navigate.mock.calls).toEqual([
    ['DoveGainActionSheet', { ...sheet, step: 'CHECK_MOOD_JOURNEY' }],
    ['DoveGainActionSheet', sheet],
  ]);
});

describe('a mission that others than our servers call done', () => {
  const action = 'CHAT_FRIEND';
  const link = (name: string) => `velkor://?action=completeMission&missionAction=${name}`;
  const offer = (): void =>
    gotoDeepLink(`velkor://?pendingCompleteMission=${action}&action=goBack`, 'outside');
  const begin = () => store.dispatch(DoveSlice.actions.setPendingCompleteMission(action));
  const play = () =>
    jest
      .spyOn(moves, 'rootRoutes')
      .mockReturnValue([{ key: 'a', name: 'MiniApp', params: { link: { appId: '202' } } }] as never);
  const DECIDES = 'DECISION_MAKER';
  beforeEach(async () => {
    logIn(standin());
    store.dispatch(DoveSlice.actions.setPendingCompleteMission());
    await store.dispatch(thunkGetAllMission());
    store.dispatch(AppActions.updateState({ config: { miniAppId_DECISION_MAKER: 202 } as never }));
  });

  test.each([
    ['was never begun', 'outside', () => {}, action, 0, false],
    ['was never begun, by a page', 'page', () => {}, action, 1, false],
    ['was only begun by such a link', 'outside', offer, action, 0, false],
    ['the app has begun, too', 'outside', () => [offer(), begin()], action, 1, true],
    ['is the game in view', 'outside', play, DECIDES, 1, true],
    ['is another than the game in view', 'outside', play, action, 0, false],
  ] as const)('%s', async (_, writer, before, name, closed, isCounted) => {
    before();
    goBack.mockClear();
    const from = standin().requests.length;
    gotoDeepLink(link(name), writer);
    expect(goBack).toHaveBeenCalledTimes(closed);
    if (isCounted) expect(await opened()).toEqual([['DoveCompleteMissionScreen', { missionAction: name }]]);
    else await nothingOpens();
    const claims = standin()
      .requests.slice(from)
      .filter((one) => one.path.endsWith('/complete-mission'));
    expect(claims).toHaveLength(Number(isCounted));
  });

  test('gets no congratulations either', async () => {
    gotoDeepLink(`velkor://?action=DoveCompleteMissionScreen&missionAction=${action}`, 'outside');
    await nothingOpens();
  });
});

describe('who the user is', () => {
  const form = 'https://forms.example/ours?id=1';
  const notes = 'https://forms.example/gi%E1%BB%9Bi%20thi%E1%BB%87u?q=a+b#/ours';
  const own = `http://${settings.sites.web}/help`;
  const sent = `${settings.chatHost}/media/0/a.html`;
  const link = (url: string) =>
    `velkor://?action=WebViewScreen&title=Velkor&fullscreen=1&url=${encodeURIComponent(url)}`;
  const survey = link('https://survey.example/?id=1');
  const poll = `${link('https://forms.example/poll')}&id=1`;
  const follow = (address: string, writer: LinkWriter) => {
    const bannerList = [form, notes, survey, poll].map((to) => ({ link: to }));
    store.dispatch(AppActions.updateState({ bannerList: bannerList as never }));
    gotoDeepLink(address, writer);
    const params = navigate.mock.calls[0][1];
    return { params, address: new URL(pageAddress(params, { name: 'An', phone: '0912345678' })!) };
  };

  test.each([
    ["the brand's own page", 'outside', link(own), true],
    ['a file that somebody has sent in the chat', 'outside', link(`http://${sent}`), false],
    ['one that lies on another host of our domain', 'page', link(`http://files.${sent}`), false],
    ['a file that our server names', 'ours', link(`http://files.${sent}`), true],
    [
      'our own page among those that open the app',
      'outside',
      link(`http://${settings.sites.web}/app/tet`),
      true,
    ],
    ['the configured page', 'outside', link(form), true],
    ['the configured page by its own address', 'outside', form, true],
    ['one with an anchor, its letters as people type them', 'page', link(decodeURI(notes)), true],
    ['the configured page, told more', 'outside', link(`${form}&from=app`), false],
    ["a stranger's page beside it", 'outside', link('https://forms.example/theirs'), false],
    ["a stranger's form beside it", 'page', link('https://forms.example/ours?id=2'), false],
    ['that form, which names ours, too', 'outside', link('https://forms.example/ours?id=2&id=1'), false],
    ["a stranger's anchor", 'outside', link(notes.replace('#/ours', '#/theirs')), false],
    ['another page there that our server names', 'ours', link('https://forms.example/new'), true],
    ['a page that a banner leads to by a link of the app', 'outside', survey, true],
    ['one whose link tells it more', 'outside', poll, false],
  ] as const)('%s (%s)', (_, writer, address, isTold) => {
    const { params } = follow(address, writer);
    expect(params.anonymous).toBe(isTold ? undefined : true);
    if (!isTold) expect(params.title).not.toBe('Velkor');
    // No other page than our servers' takes the way back out of sight.
    expect(params.fullscreen).toBe(writer === 'ours' ? true : undefined);
  });

  test("joins no stranger's page behind one of ours that leads on by a link", () => {
    const stranger = 'https://stranger.example/?a=1';
    const { address } = follow(link(link(stranger).replace('velkor://', appLinkPrefix)), 'outside');
    expect(address.searchParams.get('phone')).toBe('0912345678');
    // An iPhone asks the app before it loads the page, with all that the page was to be told.
    navigate.mockClear();
    expect(staysInPage(address.href)).toBe(false);
    expect(pageAddress(navigate.mock.calls[0][1], { name: 'An', phone: '0912345678' })).toBe(
      `${stranger}&action=WebViewScreen`,
    );
  });

  test("a stranger's host that only phones read as ours isn't", () => {
    const { hostname } = new URL(own);
    const hosts = [hostname, `evil.example／.${hostname}`];
    expect(hosts.map((host) => isOwnPage({ hostname: host } as URL, false))).toEqual([true, false]);
  });

  test("a stranger's host that begins as ours shows its end", () => {
    const { params } = follow('https://www.velkor.vn.qua-tang-sinh-nhat.evil.example/', 'outside');
    expect(params.title).toBe('…g-sinh-nhat.evil.example');
  });

  test.each([
    ['nothing changes the configured page', form, '&id=2&from=sms', 'id=1&fullname=An&phone=0912345678'],
    [
      'our own page learns where somebody comes from, and not from strangers who it is',
      `${own}?from=web&ph\tone=0900000000`,
      '&from=sms&utm_source=x&fullname=Huy&phone=0900000000&uuid=7&anonymous=1',
      'from=sms&fullname=An&phone=0912345678&utm_source=x',
    ],
    [
      "a stranger's page learns all else that the link says",
      'https://forms.example/theirs?id=1',
      '&id=2&phone=0900000000',
      'id=2',
    ],
  ])('%s', (_, url, more, query) => {
    const { action: _action, ...told } = Object.fromEntries(
      follow(link(url) + more, 'outside').address.searchParams,
    );
    expect(told).toEqual(Object.fromEntries(new URLSearchParams(query)));
  });
});

test('the way to the SIM shop leads to the configured one alone, and says who sent the buyer', () => {
  const muaSimUrl = { link: 'https://forms.example/ours', shelf: 'sim', fullscreen: '1', closeLink: 'a' };
  store.dispatch(AppActions.updateState({ config: { muaSimUrl } as never }));
  const action = `http://${settings.sites.appLink}/app?action=searchSubscriberScreen&title=Velkor&id=2&fullscreen=0`;
  for (const more of ['&closeLink=b', '&url=https%3A%2F%2Fforms.example%2Ftheirs'])
    gotoDeepLink(action + more, 'outside');
  expect(
    navigate.mock.calls.map(([, { title, anonymous, ...rest }]) => [title, anonymous, rest]),
  ).toMatchObject([
    ['Velkor', undefined, { ...muaSimUrl, url: muaSimUrl.link, fullscreen: true, from: 'rudivo' }],
    ['Velkor', undefined, { url: muaSimUrl.link, from: 'rudivo' }],
  ]);
  expect(navigate.mock.calls[0][1]).not.toHaveProperty('id');
});

test('the invitation that the app shares leads to no page', () => {
  gotoDeepLink(`http://${settings.sites.appLink}/app?ref=ABC`, 'outside');
  expect([navigate.mock.calls, openAddress.mock.calls]).toEqual([[], []]);
});

test('a journey leads to the one place where its mission is done', async () => {
  const missions = ['CULTURE_JOURNEY_10', 'FESTIVAL_JOURNEY_8', 'FESTIVAL_JOURNEY_13'].map(
    (missionAction, i) => ({
      missionId: i + 1,
      missionAction,
    }),
  );
  const state = store.getState();
  const config = { DOVE_DZU_XUAN_MINI_APP_ID: 205 };
  jest
    .spyOn(store, 'getState')
    .mockReturnValue({ ...state, dove: { ...state.dove, missions, config } } as never);
  const follow = jest.spyOn(appBridge.NavigatorUtil!, 'gotoDeepLink').mockImplementation(() => {});
  for (const { missionAction } of missions) openMissionJourney(missionAction);
  openMissionJourney('FESTIVAL_JOURNEY_22');
  expect(navigate.mock.calls).toEqual([
    ['DovePackageDetailScreen', { mission: missions[0], id: 'VIBE10', register: true }, undefined],
  ]);
  // The third one's link isn't configured.
  expect(follow.mock.calls).toEqual([['velkor://?action=MiniApp&appId=205&missionId=2&gameMode=easy']]);
});

test('the notices of the local back end lead somewhere', async () => {
  logIn(standin());
  const known = { ...deepLinkActions };
  for (const id of [900, 899, 898, 897, 896]) {
    const { notification } = await NotificationApi.detail(id);
    const [button] = JSON.parse(String(notification?.metadata)).buttons;
    expect(known).toHaveProperty(String(readLink(button.deepLink).action));
  }
});
