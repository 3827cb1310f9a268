import { appManifest } from '@/manifest';
import { AccountActions, AccountSlice } from './account/AccountSlice';
import { AppSlice, AppActions } from './app/AppSlice';
import { DefaultConfig, type AppConfig } from './app/DefaultConfig';
import { OtpSlice, updateOtpToken } from './otp/OtpSlice';
import { PopupActions, PopupSlice } from './overlays/PopupSlice';
import {
  setDataToSend,
  updateScreenTracking,
  updateSessionTracking,
  WebsocketSlice,
} from './calls/WebsocketSlice';
import { withDefaults } from './app/readConfig';
import { switches, type SwitchName } from './app/switches';

const run = <S>(reducer: (state: S | undefined, action: never) => S, ...actions: object[]): S =>
  actions.reduce<S>(
    (state, action) => reducer(state, action as never),
    reducer(undefined, { type: '' } as never),
  );

afterEach(() => jest.useRealTimers());

describe('remote configuration', () => {
  const after = (...payloads: object[]) =>
    run(AppSlice.reducer, ...payloads.map((one) => AppActions.updateConfig(one))).config;

  it('adds and replaces keys, takes a real null, and no text that only stands for one', () => {
    const config = after(
      { disableVoucher: 'null', floatButton: 'undefined', faqUrl: null },
      { pakoEnable: '0' },
    );
    expect(config).toMatchObject({
      disableVoucher: 'true',
      faqUrl: null,
      pakoEnable: '0',
      disableAutopay: 1,
    });
    expect(config).not.toHaveProperty('floatButton');
  });

  it('forces the review mode for the version under review, until a reply says otherwise', () => {
    const pending = { android_pending_release_version: appManifest.runtimeVersion, inReview: 'false' };
    const other = { android_pending_release_version: 'another' };
    expect(after(pending).inReview).toBe('true');
    expect(after(pending, other).inReview).toBe('true');
    expect(after(pending, { ...other, inReview: 'false' }).inReview).toBe('false');
  });

  it.each<[SwitchName, unknown, boolean]>([
    ['disableExchangePoint', 1, true],
    ['disableExchangePoint', '1', false],
    ['disableAutopay', '1', true],
    ['enableOTT', 1, false],
    ['is_order_cancelable', '0', false],
    ['nctEnabled', '0', false],
    ['nctEnabled', 'yes', true],
    ['forceDoveVersion', undefined, false],
    // As spreadsheets write them: the form of each switch counts for all else.
    ['inReview', 'TRUE', true],
    ['inReview', 'True', true],
    ['inReview', 'FALSE', false],
    ['disableAutopay', 'TRUE', false],
    ['disableAutopay', 'FALSE', false],
    ['disableExchangePoint', 'FALSE', false],
    ['is_order_cancelable', 'FALSE', false],
    ['is_order_cancelable', 'có', true],
    ['showContactActiveSIM', 'False', false],
    ['showContactActiveSIM', 'TRUE', true],
    ['forceOriginVersion', 'FALSE', false],
    ['forceOriginVersion', 'TRUE', true],
    ['forceOriginVersion', 'NULL', true],
  ])('the switch %s sent as %j is %s', (name, value, on) => expect(switches[name][0](value)).toBe(on));

  it('is read over the built-in values, as one record while nothing changes', () => {
    const older = { pakoEnable: 0 } as Parameters<typeof withDefaults>[0];
    expect(withDefaults(older)).toEqual({ ...DefaultConfig, pakoEnable: 0 });
    expect(withDefaults(older)).toBe(withDefaults(older));
  });

  const { iceServers, iceCandidatePoolSize } = DefaultConfig.rtcCallConfig;
  it.each([
    ['', { iceServers, iceCandidatePoolSize }],
    [{ iceServers: null }, { iceServers, iceCandidatePoolSize }],
    ['{"iceServers":[{"urls":"stun:x"}]}', { iceServers: [{ urls: 'stun:x' }], iceCandidatePoolSize }],
  ])('calls find each other with the call servers %j', (rtcCallConfig, used) =>
    expect(withDefaults({ rtcCallConfig } as never).rtcCallConfig).toEqual(used),
  );

  const MOMO = '[{"type":"MOMO"}]';
  /** What an operator has typed, and what is read where `before` was in force. */
  it.each<[key: string, typed: unknown, read: unknown, before?: unknown]>([
    ['paymentMethods', '[{"type":"MOMO"},]', MOMO],
    ['paymentMethods', ' [ {"type" : "MOMO",}, ,\n] ', MOMO],
    ['paymentMethods', '[{"type":"MOMO"}', MOMO, MOMO],
    ['paymentMethods', '["MOMO', MOMO, MOMO],
    ['paymentMethods', '[]', '[]', MOMO],
    ['floatButton', '{"icon":" HTTPS://Cms.vn/A.png","name":"a,]"', undefined],
    [
      'floatButton',
      '{"icon":" HTTPS://Cms.vn/A.png","name":"a,]",}',
      '{"icon":"https://cms.vn/A.png","name":"a,]"}',
    ],
    ['disableVoucherTime', ' [Lưu ý] Tạm dừng, ', '[Lưu ý] Tạm dừng,'],
    ['dieu_kien_thanh_toan', null, DefaultConfig.dieu_kien_thanh_toan],
    ['dieu_kien_thanh_toan', ' ', 'https://velkor.vn/moi', 'https://velkor.vn/moi'],
    ['topup_callback_url', ' HTTPS://Api.velkor.vn/Back ', 'https://api.velkor.vn/Back'],
    ['topup_callback_url', 'api.velkor.vn/Back/', 'api.velkor.vn/Back/'],
    ['urlVnpayIpnRediect', 'https//velkor.vn/back', 'https//velkor.vn/back'],
    ['corvanetTopupCallbackUrl', '//velkor.vn/back', '//velkor.vn/back'],
    ...[
      '/',
      'https://',
      '-',
      '',
      'https://velkor.vn/',
      'api/back',
      'https://https://velkor.vn/a',
      'https://https//velkor.vn/a',
      'https://{{host}}/a',
      'https://velkor,vn/a',
      '// velkor.vn/a',
    ].map((typed): [string, string, unknown] => [
      'topup_callback_url',
      typed,
      DefaultConfig.topup_callback_url,
    ]),
    ['web_addCard_return_url_succ', '/added', '/added'],
    // These are opened.
    ['nd13Url', 'https//velkor.vn/nd-13', DefaultConfig.nd13Url],
    ['nd13Url', 'https://', DefaultConfig.nd13Url],
    ['dieu_kien_thanh_toan', 'velkor.vn:8080/moi', 'https://velkor.vn/moi', 'https://velkor.vn/moi'],
    ['rudivoVoteLink', 'velkor://?action=vote', 'velkor://?action=vote'],
    ['faqUrl', 'velkor.vn/ho-tro', DefaultConfig.faqUrl],
    ['faqUrl', '', ''],
    ['velkorHotline', '', DefaultConfig.velkorHotline],
    ['velkorHotline', 1789, 1789],
    ['timeVerifyGiftBox', null, '48h'],
    // These say something by being empty.
    ['payment_subscriber_note', ' ', ''],
    ['faqUrl', null, null],
    ['popupBanner', '', ''],
    ['online_feeship_discount', null, null],
    ['disableVoucher', '', ''],
    ['rudivoVoteCta', '', '', 'Bình chọn'],
  ])('%s typed as %j is %j', (...[key, typed, read, before]) => {
    const readIn = (config: object) => withDefaults(config as never)[key as keyof AppConfig];
    expect(readIn(after({ [key]: before }, { [key]: typed }))).toEqual(read);
    // An earlier build has stored it as it came.
    if (before === undefined) expect(readIn({ [key]: typed })).toEqual(read);
  });
});

it('takes the account type from a login, and the time at which to remind', () => {
  const { updateUserInfo, setLastTimeRemindLaterND13 } = AccountActions;
  const google = run(
    AccountSlice.reducer,
    updateUserInfo({ gafType: 'GOOGLE' }),
    updateUserInfo({ gafType: '' }),
  );
  expect(google.gafType).toBe('GOOGLE');
  for (const time of ['2024-05-01T10:00:00', '01/05/2024 10:00:00']) {
    const later = run(AccountSlice.reducer, setLastTimeRemindLaterND13(time));
    expect(later.lastTimeRemindLaterND13).toBe('2024-05-01 10:00:00');
  }
});

it("lets a code of the phone's owner stand for every purpose that is known", () => {
  const codes = run(OtpSlice.reducer, updateOtpToken({ charge: 'a' }), updateOtpToken({ fingerprint: 'b' }));
  expect(codes).toMatchObject({ charge: 'b', fingerprint: 'b' });
  expect(codes).not.toHaveProperty('payment');
  expect(Object.keys(codes.expiration)).toEqual(['charge', 'fingerprint']);
});

it('changes popups only when the configuration does', () => {
  const list = [
    { id: 7, type: 'app', image: 'a' },
    { id: 'x', type: 'app' },
  ];
  const { setPopups, updatePopupLatestShownDate } = PopupActions;
  const seen = run(PopupSlice.reducer, setPopups(list), setPopups(list), updatePopupLatestShownDate(7));
  expect(seen.data[7]).toMatchObject({ new: false, lastShown: expect.stringMatching(/GMT[+-]\d{4}$/) });
  expect(PopupSlice.reducer(seen, setPopups(list))).toBe(seen);
  const [{ image: _, ...bare }] = list;
  const { 7: left, ...others } = PopupSlice.reducer(seen, setPopups([bare])).data;
  expect([left.lastShown, left.image, others]).toEqual([seen.data[7].lastShown, undefined, {}]);
});

describe('socket', () => {
  it('measures the time on a screen to the second', () => {
    jest.useFakeTimers({ now: new Date(2024, 0, 1, 10, 0, 0, 400) });
    const home = run(WebsocketSlice.reducer, updateScreenTracking({ name: 'Home' }));
    expect(home.screenTrackingToSend).toBeNull();
    jest.setSystemTime(new Date(2024, 0, 1, 10, 1, 15, 900));
    expect(
      WebsocketSlice.reducer(home, updateScreenTracking({ name: 'Home' })).screenTrackingToSend,
    ).toBeNull();
    const left = WebsocketSlice.reducer(home, updateScreenTracking({ name: 'Chat', params: {} }));
    expect(left.screenTrackingToSend).toEqual({ screen: 'Home', value: 75, params: undefined });
  });

  it('reports a session once, when the app is left', () => {
    const report = (...states: string[]) =>
      run(WebsocketSlice.reducer, ...states.map((state) => updateSessionTracking({ state })))
        .sessionTrackingToSend;
    expect(report('active')).toBeNull();
    expect(report('inactive', 'background')).toBeNull();
    expect(report('active', 'inactive', 'background')).toMatchObject({ value: 0 });
  });

  it('sends the numbers of a message as texts', () => {
    const metadata = {
      size: 2048,
      duration: 12.5,
      type: 'video/mp4',
      forwardFrom: { metadata: { size: 1 } },
    };
    const { dataToSend } = run(
      WebsocketSlice.reducer,
      setDataToSend({ command: 'chat', chat: { metadata } }),
    );
    expect(dataToSend?.chat?.metadata).toEqual({ ...metadata, size: '2048', duration: '12.5' });
  });
});
