import { AppState } from 'react-native';
import { GlobalSettings } from '@/constants/GlobalSettings';
import { callScreen } from '@/platform/callScreen';
import type { CallScreenEvents } from '@/platform/callScreen/types';
import { rooms } from '@/platform/rooms';
import { rtc } from '@/platform/rtc';
import type { Description, Peer, PeerHolder, PeerListeners } from '@/platform/rtc/types';
import { CallApi } from '@/services/api/CallApi';
import { appBridge } from '@/services/appBridge';
import { AccountActions } from '@/store/account/AccountSlice';
import { WebRTCActions } from '@/store/calls/WebRTCSlice';
import { setCallCommand, setIsLoggedIn } from '@/store/calls/WebsocketSlice';
import { store } from '@/store/store';
import { until } from '../../../tests/until';
import type { CallFrame, CallInfo } from './frames';
import { RNCallManager } from './RNCallManager';
import { WebRTCUtil } from './WebRTCUtil';
import WebRTCWSUtil from './WebRTCWSUtil';

jest.mock('@/platform/rtc', () => ({ rtc: {} }));
jest.mock('@/platform/callAudio', () => {
  const sounds = ['start', 'stop', 'startRingtone', 'stopRingtone', 'speaker', 'keepScreenOn'];
  return { callAudio: Object.fromEntries(sounds.map((name) => [name, jest.fn()])) };
});

const track = (kind: string) => ({ kind, enabled: true, stop: jest.fn() });
function makeMedia() {
  const tracks = [track('audio'), track('video')];
  const of = (kind: string) => () => tracks.filter((one) => one.kind === kind);
  return { getTracks: () => tracks, getAudioTracks: of('audio'), getVideoTracks: of('video') };
}

let told: PeerListeners;
let peer: jest.Mocked<Peer>;
let phone: CallScreenEvents;
let holder: PeerHolder;
const shown: string[] = [];
const navigate = jest.fn();

const status = () => store.getState().webRTC.callStatus;
const settle = () => new Promise((done) => setTimeout(done, 5));
const hear = async (frame: CallFrame) => {
  await WebRTCWSUtil.handleWSMessage(frame);
  await settle();
};
/** What has left for the server since the last look. */
function sent() {
  const frames = store.getState().websocket.callQueueData ?? [];
  store.dispatch(setCallCommand([]));
  return frames.map(({ command, callId }) => (callId ? `${String(command)} ${callId}` : command));
}

beforeEach(() => {
  jest.restoreAllMocks();
  shown.length = 0;
  navigate.mockClear();
  holder = { current: null };
  Object.assign(rtc, {
    connect(_config: unknown, listeners: PeerListeners) {
      told = listeners;
      let described = false;
      peer = {
        add: jest.fn(),
        offer: jest.fn(async () => ({ type: 'offer', sdp: 'mine' })),
        answer: jest.fn(async (_offer: Description) => ({ type: 'answer', sdp: 'mine' })),
        accept: jest.fn(async (_answer: Description) => !described && (described = true)),
        reach: jest.fn(),
        replaceVideo: jest.fn(),
        close: jest.fn(),
      };
      return peer;
    },
    open: jest.fn(async () => makeMedia()),
    release: jest.fn(),
  });
  jest.spyOn(callScreen, 'isAllowed').mockResolvedValue(true);
  jest.spyOn(callScreen, 'listen').mockImplementation((events) => {
    phone = events;
    return () => {};
  });
  jest.spyOn(callScreen, 'show').mockImplementation(({ uuid }) => void shown.push(uuid));
  Object.assign(appBridge, {
    NavigatorUtil: { navigate },
    rootNavigation: { isReady: () => true },
  });
  store.dispatch(setIsLoggedIn(true));
  GlobalSettings.ApiSecret = 'secret';
});
afterEach(() => {
  jest.useRealTimers();
  GlobalSettings.ApiSecret = '';
  WebRTCWSUtil.clean();
  RNCallManager.destroy();
  store.dispatch(setIsLoggedIn(false));
  store.dispatch(setCallCommand([]));
});

async function dial() {
  await WebRTCWSUtil.startWebcam(holder, {}, 'caller', true);
  WebRTCWSUtil.startCall(holder, 7, 'video');
}
async function dialled() {
  await dial();
  sent();
  await hear({ command: 'call', result: 'success', callId: 5 });
  sent();
}
/** The phones' names of a call. An iPhone writes them in capitals. */
const upper = (callId: number) => `ABCDEF01-0000-4000-8000-00000000000${callId}`;
const lower = (callId: number) => upper(callId).toLowerCase();
const incoming = (callId: number): CallInfo => ({
  command: 'onCall',
  callId,
  uuid: upper(callId),
  type: 'VIDEO',
  hasVideo: true,
});
const rings = (callId: number) => ({ command: 'ringing', result: 'success', callId, offer: '{"sdp":"x"}' });
async function rung(callId = 5) {
  jest.spyOn(CallApi, 'ringing').mockResolvedValue(rings(callId) as never);
  await hear(incoming(callId));
}
async function joined() {
  await rung();
  phone.onAnswer(upper(5));
  await WebRTCWSUtil.startWebcam(holder, {}, 'callee', true);
  await WebRTCWSUtil.joinCall(holder, 'videoCalls', 5, 'video');
}

test('a call runs from the dial to the talk, and its candidates wait for the answer', async () => {
  await dial();
  expect(sent()).toEqual(['call']);
  await hear({ command: 'call', result: 'success', callId: 5 });
  told.onCandidate({ candidate: 'a' });
  expect([status(), sent()]).toEqual(['connecting', ['offer 5']]);
  await hear({ command: 'onRinging', callId: 5 });
  expect([status(), sent()]).toEqual(['ring', []]);
  await hear({ command: 'onAnswer', callId: '5', answer: '{"type":"answer","sdp":"y"}' });
  // Late or repeated signals neither take the call back nor send anything again.
  await hear({ command: 'onRinging', callId: 5 });
  await hear({ command: 'offer', callId: 5 });
  await hear({ command: 'onAnswer', callId: '5', answer: '{}' });
  expect([status(), sent()]).toEqual(['answering', ['candidate 5']]);
  told.onIce('connected');
  told.onCandidate({ candidate: 'b' });
  expect([status(), sent()]).toEqual(['inCall', ['candidate 5']]);
});

test.each([
  ['before the answer', [], 'cancel 5'],
  ['in the talk', [{ command: 'onAnswer', callId: 5, answer: '{}' }], 'hangup 5'],
])('who hangs up %s says so once', async (_, frames, end) => {
  await dialled();
  for (const frame of frames) await hear(frame);
  WebRTCWSUtil.clean();
  WebRTCWSUtil.clean();
  expect(sent()).toEqual([end]);
  expect([status(), holder.current, peer.close.mock.calls.length]).toEqual(['', null, 1]);
});

test('whoever leaves before the server knows the call rings nobody', async () => {
  store.dispatch(setIsLoggedIn(false));
  await dial();
  WebRTCWSUtil.clean();
  expect(sent()).toEqual([]);

  store.dispatch(setIsLoggedIn(true));
  await dial();
  sent();
  WebRTCWSUtil.clean();
  // The next call doesn't take the reply to the last one for its own.
  await dial();
  expect(sent()).toEqual(['call']);
  await hear({ command: 'call', result: 'success', callId: 5 });
  expect([status(), store.getState().webRTC.callId, sent()]).toEqual(['', null, ['cancel 5']]);
  await hear({ command: 'call', result: 'success', callId: 6 });
  expect([status(), sent()]).toEqual(['connecting', ['offer 6']]);
});

test('a refused call ends, and one whose reply the broken line has taken is asked for again', async () => {
  await dial();
  sent();
  await hear({ command: 'call', result: 'failed' });
  expect(status()).toBe('callFailed');
  WebRTCWSUtil.clean();

  await dial();
  const [frame] = store.getState().websocket.callQueueData!;
  sent();
  store.dispatch(setIsLoggedIn(false));
  expect(WebRTCWSUtil.holds(frame)).toBe(true);
  store.dispatch(setIsLoggedIn(true));
  // A line may say everything twice.
  for (const _ of [1, 2]) await hear({ command: 'call', result: 'success', callId: 5 });
  expect([status(), sent()]).toEqual(['connecting', ['offer 5']]);
  expect(WebRTCWSUtil.holds(frame)).toBe(false);
});

test('a call given up on a dead line is cancelled on the next one, and keeps no new call from going out', async () => {
  await dial();
  const [frame] = store.getState().websocket.callQueueData!;
  sent();
  WebRTCWSUtil.clean();
  store.dispatch(setIsLoggedIn(false));
  await dial();
  // What was said on the old line leaves first.
  expect(WebRTCWSUtil.holds(frame)).toBe(true);
  store.dispatch(setIsLoggedIn(true));
  sent();
  await hear({ command: 'call', result: 'success', callId: 5 });
  // The server has heard of the new call before the end of the old one.
  await hear({ command: 'call', result: 'failed' });
  expect(sent()).toEqual(['cancel 5', 'call']);
  await hear({ command: 'call', result: 'success', callId: 6 });
  expect([status(), sent()]).toEqual(['connecting', ['offer 6']]);
  expect(WebRTCWSUtil.holds(frame)).toBe(false);
});

test('a server that takes a repeated call for another one is asked until it has forgotten the first', async () => {
  jest.useFakeTimers();
  const loseLine = () => {
    sent();
    store.dispatch(setIsLoggedIn(false));
    store.dispatch(setIsLoggedIn(true));
  };
  const refuse = () => WebRTCWSUtil.handleWSMessage({ command: 'call', result: 'failed' });
  void dial();
  await jest.advanceTimersByTimeAsync(10);
  loseLine();
  for (let i = 0; i < 5; i++) {
    void refuse();
    await jest.advanceTimersByTimeAsync(3000);
    expect([status(), sent()]).toEqual(['', ['call']]);
  }
  await WebRTCWSUtil.handleWSMessage({ command: 'call', result: 'success', callId: 5 });
  expect(sent()).toEqual(['offer 5']);
  // The offer is said twice, and refused the second time.
  loseLine();
  await WebRTCWSUtil.handleWSMessage({ command: 'offer', result: 'failed', callId: 5 });
  expect(status()).toBe('connecting');
  WebRTCWSUtil.clean();

  // No server holds a call for good.
  void dial();
  await jest.advanceTimersByTimeAsync(10);
  loseLine();
  await jest.advanceTimersByTimeAsync(60_000);
  await refuse();
  expect(status()).toBe('callFailed');
});

test('an answer that the server has heard before still brings the two together', async () => {
  jest.useFakeTimers();
  void joined();
  await jest.advanceTimersByTimeAsync(10);
  store.dispatch(setIsLoggedIn(false));
  store.dispatch(setIsLoggedIn(true));
  const refuse = () => WebRTCWSUtil.handleWSMessage({ command: 'answer', result: 'failed', callId: 5 });
  await refuse();
  expect(status()).toBe('answering');
  await jest.advanceTimersByTimeAsync(10_000);
  expect(status()).toBe('callFailed');
});

test('a talk whose answer was refused the second time ends by hanging up', async () => {
  await joined();
  told.onIce('connected');
  await hear({ command: 'answer', result: 'failed', callId: 5 });
  sent();
  WebRTCWSUtil.clean();
  expect(sent()).toEqual(['hangup 5']);
});

test('a connection that is broken for good ends the call and hangs up', async () => {
  jest.useFakeTimers();
  void dial();
  await jest.advanceTimersByTimeAsync(10);
  await WebRTCWSUtil.handleWSMessage({ command: 'call', result: 'success', callId: 5 });
  await WebRTCWSUtil.handleWSMessage({ command: 'onAnswer', callId: 5, answer: '{}' });
  told.onIce('connected');
  // It came back once.
  for (const ice of ['failed', 'connected', 'disconnected', 'failed']) {
    told.onIce(ice);
    await jest.advanceTimersByTimeAsync(10_000);
    expect(status()).toBe('inCall');
  }
  sent();
  await jest.advanceTimersByTimeAsync(6000);
  expect(status()).toBe('callFailed');
  WebRTCWSUtil.clean();
  expect(sent()).toEqual(['hangup 5']);
});

const from = (id: number, callId: number): CallInfo => ({ ...incoming(callId), caller: { id } });

test.each([
  ['the own call was first', 4, ['offer 4'], 'connecting'],
  ['theirs was first', 6, ['cancel 6', 'answer 5'], 'answering'],
])('of two calls that cross, one goes on: %s', async (_, own, frames, end) => {
  jest.spyOn(CallApi, 'ringing').mockResolvedValue(rings(5) as never);
  await dial();
  sent();
  // Theirs comes before the own call has its id.
  await hear(from(7, 5));
  await hear({ command: 'call', result: 'success', callId: own });
  expect([status(), sent(), shown]).toEqual([end, frames, []]);
});

test.each(['just before', 'while the camera opens'])(
  'who calls somebody who rings %s answers them',
  async (when) => {
    jest.spyOn(CallApi, 'ringing').mockResolvedValue(rings(5) as never);
    if (when === 'just before') await hear(from(7, 5));
    const opening = WebRTCWSUtil.startWebcam(holder, {}, 'caller', true, 7);
    if (when !== 'just before') void hear(from(7, 5));
    await opening;
    WebRTCWSUtil.startCall(holder, 7, 'video');
    await settle();
    expect([status(), sent()]).toEqual(['answering', ['answer 5']]);
  },
);

test('who calls again has given up the first call, and a return of the line ends what is over', async () => {
  jest.spyOn(CallApi, 'ringing').mockImplementation(async (callId) => rings(Number(callId)) as never);
  await hear(from(7, 5));
  await hear(from(7, 6));
  expect([store.getState().webRTC.callId, shown]).toEqual([6, [lower(5), lower(6)]]);
  jest.spyOn(CallApi, 'ringing').mockResolvedValue({ result: 'failed' } as never);
  store.dispatch(setIsLoggedIn(false));
  store.dispatch(setIsLoggedIn(true));
  await settle();
  expect([store.getState().webRTC.callId, status()]).toEqual([null, '']);
});

test('a friend whose app was closed in the middle of the talk rings again', async () => {
  jest.spyOn(CallApi, 'ringing').mockImplementation(async (callId) => rings(Number(callId)) as never);
  // An iPhone shows the next call before the app hears of it.
  const endAll = jest.spyOn(callScreen, 'endAll');
  await dialled();
  await hear({ command: 'onAnswer', callId: 5, answer: '{}' });
  told.onMedia(makeMedia());
  told.onIce('connected');
  // As long as the two hear each other, it is a push that comes late.
  await hear(from(7, 4));
  expect([status(), sent()]).toEqual(['inCall', ['reject 4']]);
  told.onIce('disconnected');
  await hear(from(8, 6));
  await hear(from(7, 7));
  expect([status(), sent(), shown]).toEqual(['ring', ['reject 6', 'hangup 5'], [lower(7)]]);
  expect(endAll).not.toHaveBeenCalled();
});

test('a call that nobody takes or that never connects ends, also when the server’s word on it got lost', async () => {
  jest.useFakeTimers();
  for (const takes of [false, true]) {
    void dial();
    await jest.advanceTimersByTimeAsync(10);
    for (const frame of [
      { command: 'call', result: 'success', callId: 5 },
      { command: 'onRinging', callId: 5 },
      ...(takes ? [{ command: 'onAnswer', callId: 5, answer: '{}' }] : []),
    ])
      await WebRTCWSUtil.handleWSMessage(frame);
    await jest.advanceTimersByTimeAsync(takes ? 20_000 : 60_000);
    expect(status()).toBe(takes ? 'answering' : 'ring');
    await jest.advanceTimersByTimeAsync(takes ? 20_000 : 60_000);
    expect(status()).toBe('callFailed');
    WebRTCWSUtil.clean();
  }
});

test('who leaves while the camera opens places no call and keeps no camera', async () => {
  let open: (media: unknown) => void = () => {};
  jest.spyOn(rtc, 'open').mockReturnValue(new Promise((done) => (open = done as never)));
  const opening = WebRTCWSUtil.startWebcam(holder, {}, 'caller');
  WebRTCWSUtil.clean();
  open(makeMedia());
  expect(await opening).toBe(false);
  expect(rtc.release).toHaveBeenCalledTimes(1);
  expect(store.getState().webRTC.localStream).toBeNull();
});

test.each([
  'onAnswer',
  'candidate',
  'onHangup',
  'hangup',
  'onCancel',
  'cancel',
  'onReject',
  'onCameraStatus',
])('"%s" of another call changes nothing', async (command) => {
  await dialled();
  const before = store.getState().webRTC;
  await hear({ command, callId: 99, answer: '{}', candidate: '{}' });
  expect(store.getState().webRTC).toBe(before);
  expect([peer.accept.mock.calls, peer.reach.mock.calls]).toEqual([[], []]);
});

test('an incoming call is answered once, by the phone’s capitals, and ended from there', async () => {
  await rung();
  expect([status(), shown]).toEqual(['ring', [lower(5)]]);
  phone.onAnswer(upper(5));
  phone.onAnswer(upper(5));
  expect(navigate.mock.calls).toEqual([['AnswerCallScreen']]);
  await WebRTCWSUtil.startWebcam(holder, {}, 'callee', true);
  await WebRTCWSUtil.joinCall(holder, 'videoCalls', 5, 'video');
  expect([status(), sent()]).toEqual(['answering', ['answer 5']]);
  await hear({ command: 'answer', result: 'success', callId: 5 });
  // On Android an answered call goes on in the app.
  phone.onEnd(upper(5));
  expect(status()).toBe('answering');
  WebRTCWSUtil.clean();
  expect(sent()).toEqual(['hangup 5']);
});

test('a declined call is gone: what comes late stores nothing', async () => {
  let answer: (reply: unknown) => void = () => {};
  jest.spyOn(CallApi, 'ringing').mockReturnValue(new Promise((done) => (answer = done as never)));
  await hear(incoming(5));
  phone.onEnd(lower(5));
  expect(sent()).toEqual(['reject 5']);
  answer(rings(5));
  await hear(rings(5));
  expect([status(), store.getState().webRTC.callId]).toEqual(['', null]);
});

test('a push for a call long over stops ringing; without an answer the notice is repeated', async () => {
  jest.spyOn(CallApi, 'ringing').mockResolvedValue({ result: 'failed' } as never);
  await hear(incoming(5));
  expect([shown, store.getState().webRTC.callId]).toEqual([[lower(5)], null]);

  jest.useFakeTimers();
  const notice = jest.spyOn(CallApi, 'ringing').mockClear();
  notice
    .mockResolvedValueOnce({ status: 'error', answered: false } as never)
    .mockResolvedValue(rings(6) as never);
  void WebRTCWSUtil.handleWSMessage(incoming(6));
  await jest.advanceTimersByTimeAsync(3100);
  expect([notice.mock.calls.length, status()]).toEqual([2, 'ring']);
  // Nobody takes it.
  await jest.advanceTimersByTimeAsync(60_000);
  jest.useRealTimers();
  expect([status(), sent()]).toEqual(['', ['reject 5', 'reject 6']]);
});

test('a phone that lets no app come forward calls its user in, once they have answered', async () => {
  const takeBack = jest.fn();
  const notice = jest.spyOn(callScreen, 'announce').mockReturnValue(takeBack);
  const isSeen = jest.spyOn(AppState, 'currentState', 'get').mockReturnValue('background');
  jest.useFakeTimers();
  jest.spyOn(CallApi, 'ringing').mockResolvedValue(rings(5) as never);
  void WebRTCWSUtil.handleWSMessage(incoming(5));
  await jest.advanceTimersByTimeAsync(10);
  phone.onAnswer(upper(5));
  await jest.advanceTimersByTimeAsync(4000);
  expect([notice.mock.calls.length, takeBack.mock.calls.length]).toEqual([1, 0]);
  isSeen.mockReturnValue('active');
  await jest.advanceTimersByTimeAsync(100);
  expect(takeBack).toHaveBeenCalled();
});

test('the microphone’s button is one, on the phone’s call screen and in the app', async () => {
  const tell = jest.spyOn(callScreen, 'mute');
  await joined();
  const isHeard = () => {
    const { audio, localStream } = store.getState().webRTC;
    const [track] = (localStream as ReturnType<typeof makeMedia>).getAudioTracks();
    return [audio, track.enabled];
  };
  sent();
  phone.onMute(upper(5), true);
  expect([isHeard(), sent(), tell.mock.calls]).toEqual([[false, false], ['speakerStatus 5'], []]);
  WebRTCWSUtil.setMute(false);
  // The phone tells what it has been told.
  phone.onMute(upper(5), false);
  expect([isHeard(), sent(), tell.mock.calls]).toEqual([
    [true, true],
    ['speakerStatus 5'],
    [[lower(5), false]],
  ]);
  WebRTCWSUtil.setMute(true);
  WebRTCWSUtil.clean();
  expect(store.getState().webRTC.audio).toBe(true);
});

test('the phone lists a call as missed that nobody has answered', async () => {
  const missed = jest.spyOn(callScreen, 'miss');
  await rung();
  await hear({ command: 'onCancel', callId: 5 });
  await joined();
  WebRTCWSUtil.clean();
  expect(missed.mock.calls).toEqual([[lower(5)]]);
});

test.each([5, 'x'])('a call rings whose caller’s program has named it %j', async (uuid) => {
  const end = jest.spyOn(callScreen, 'end');
  // An iPhone has shown it under an id of its own, and taken it back.
  WebRTCWSUtil.announce({ ...incoming(1), uuid: uuid as string }, true);
  await until(() => shown.length);
  expect(shown).toEqual([expect.stringMatching(/^[\da-f-]{36}$/)]);
  await hear({ ...incoming(2), uuid: uuid as string });
  expect([sent(), end.mock.calls]).toEqual([['reject 2'], []]);
});

test('a third person who rings in between is refused by their own id', async () => {
  await joined();
  sent();
  const before = store.getState().webRTC;
  await hear(incoming(6));
  phone.onAnswer(upper(6));
  expect([store.getState().webRTC, sent(), shown]).toEqual([before, ['reject 6'], [lower(5)]]);
  expect(navigate).toHaveBeenCalledTimes(1);
});

test('the caller gives up: the phone stops ringing, before and after its notice has been answered', async () => {
  const endAll = jest.spyOn(callScreen, 'endAll');
  jest.spyOn(CallApi, 'ringing').mockReturnValue(new Promise(() => {}));
  await hear(incoming(5));
  await hear({ command: 'onCancel', callId: 5 });
  expect([endAll.mock.calls.length, store.getState().webRTC.callId]).toEqual([1, null]);
  await rung(6);
  await hear({ command: 'onCancel', callId: 6 });
  expect([endAll.mock.calls.length, status()]).toEqual([2, '']);
});

test('who calls a friend while another one rings declines that one, whose end leaves the new call alone', async () => {
  await rung();
  await dial();
  expect(sent()).toEqual(['reject 5', 'call']);
  await hear({ command: 'call', result: 'success', callId: 8 });
  phone.onEnd(upper(5));
  WebRTCWSUtil.clean({ current: null });
  expect([status(), sent()]).toEqual(['connecting', ['offer 8']]);
});

test('an answer on the phone that came before the call’s record opens the call all the same', async () => {
  jest.spyOn(CallApi, 'ringing').mockResolvedValue(rings(5) as never);
  RNCallManager.init({ declined: WebRTCWSUtil.clean, muted() {} });
  phone.onAnswer(upper(5));
  expect(navigate).not.toHaveBeenCalled();
  WebRTCWSUtil.announce(incoming(5), true);
  expect(navigate.mock.calls).toEqual([['AnswerCallScreen']]);
  expect(shown).toEqual([]);
});

test.each(['video', 'audio'] as const)(
  'whoever answers a %s call is thought to show as much',
  async (kind) => {
    // The screen was opened for the other kind, and the camera turned while it opened.
    store.dispatch(WebRTCActions.setVideo(kind === 'audio'));
    await WebRTCWSUtil.startWebcam(holder, {}, 'caller', kind === 'video');
    WebRTCWSUtil.startCall(holder, 7, kind);
    expect(store.getState().webRTC.video).toBe(kind === 'video');
  },
);

test('a camera turned off before the call had an id is told with the answer', async () => {
  await dial();
  WebRTCWSUtil.toggleCamera(false);
  await hear({ command: 'call', result: 'success', callId: 5 });
  sent();
  await hear({ command: 'onAnswer', callId: 5, answer: '{}' });
  expect(sent()).toEqual(['cameraStatus 5']);
});

test('an agent is called into a room that stands, though the first write gets lost', async () => {
  jest.useFakeTimers();
  const set = jest.fn<Promise<void>, [object]>(async () => {});
  set.mockRejectedValueOnce(new Error('lost'));
  set.mockReturnValueOnce(new Promise(() => {}));
  const nothing = () => () => {};
  const room = {
    id: 'r1',
    set,
    add: async () => {},
    remove: async () => {},
    follow: nothing,
    followList: nothing,
  };
  jest.spyOn(rooms, 'create').mockReturnValue(room);
  await WebRTCUtil.startWebcam(holder, {});
  void WebRTCUtil.startCall(holder, 'rooms');
  await jest.advanceTimersByTimeAsync(5000);
  expect([set.mock.calls.length, store.getState().webRTC.roomId || null]).toEqual([2, null]);
  await jest.advanceTimersByTimeAsync(3000);
  expect([set.mock.calls.length, store.getState().webRTC.roomId]).toEqual([3, 'r1']);
  await WebRTCUtil.clean(holder);
});

test('the end of an agent’s call gives camera and microphone back, before anybody knows the verdict', async () => {
  jest.useFakeTimers();
  let tell: (record: Record<string, unknown>) => void = () => {};
  const done = async () => {};
  const room = {
    id: 'r2',
    set: done,
    add: done,
    remove: done,
    follow(listener: typeof tell) {
      tell = listener;
      return () => {};
    },
    followList: () => () => {},
  };
  jest.spyOn(rooms, 'create').mockReturnValue(room);
  const begin = async () => {
    await WebRTCUtil.startWebcam(holder, {});
    await WebRTCUtil.startCall(holder, 'rooms');
    tell({ answer: {} });
    await jest.advanceTimersByTimeAsync(0);
    expect(status()).toBe('connecting');
  };
  const isOver = () => [status(), store.getState().webRTC.localStream, holder.current];
  await begin();
  told.onIce('connected');
  await jest.advanceTimersByTimeAsync(60_000);
  expect(status()).toBe('connecting');
  told.onIce('disconnected');
  expect(isOver()).toEqual(['finished', null, null]);
  await WebRTCUtil.clean(holder);

  // An agent who has answered and never comes.
  await begin();
  await jest.advanceTimersByTimeAsync(30_000);
  expect(isOver()).toEqual(['finished', null, null]);
  await WebRTCUtil.clean(holder);
});

test('a friend who still rings can’t end the call with an agent', async () => {
  await rung();
  await WebRTCUtil.startWebcam(holder, {});
  expect(sent()).toEqual(['reject 5']);
  await hear({ command: 'onCancel', callId: 5 });
  expect(store.getState().webRTC.localStream).not.toBeNull();
  await WebRTCUtil.clean(holder);
});

test('an app behind others rings with a notice until the user comes and lets it show its calls', async () => {
  const takeBack = jest.fn();
  const announce = jest.spyOn(callScreen, 'announce').mockReturnValue(takeBack);
  const allow = jest.spyOn(callScreen, 'allow').mockResolvedValue(true);
  const allowed = jest.spyOn(callScreen, 'isAllowed').mockResolvedValue(false);
  const ringing = jest.spyOn(CallApi, 'ringing').mockResolvedValue(rings(5) as never);
  const state = jest.spyOn(AppState, 'currentState', 'get').mockReturnValue('background');
  await hear(incoming(5));
  // The caller hears that it rings here.
  expect([announce.mock.calls.length, ringing.mock.calls.length, allow.mock.calls, shown]).toEqual([
    1,
    1,
    [],
    [],
  ]);
  state.mockReturnValue('active');
  await new Promise((done) => setTimeout(done, 150));
  expect([takeBack.mock.calls.length, allow.mock.calls.length, shown]).toEqual([1, 1, [lower(5)]]);

  WebRTCWSUtil.clean();
  state.mockReturnValue('background');
  allowed.mockResolvedValue(false);
  await hear(incoming(6));
  takeBack.mockClear();
  await hear({ command: 'onCancel', callId: 6 });
  expect(takeBack).toHaveBeenCalled();
});

// The last ones: from the first logout on, this phone is known to have nobody.
test('nobody’s phone rings for who has logged out of it, also when the push has started the app', async () => {
  const end = jest.spyOn(callScreen, 'end').mockImplementation(() => {});
  GlobalSettings.ApiSecret = '';
  await hear(incoming(5));
  expect(store.getState().webRTC.callId).toBe(5);
  store.dispatch(AccountActions.enter({ userId: 7, apiSecret: 'hers' }));
  store.dispatch(AccountActions.logout());
  await new Promise((done) => setTimeout(done, 250));
  expect(store.getState().webRTC).toMatchObject({ callId: null, ringing: null });
  shown.length = 0;
  await hear(incoming(6));
  expect([shown, end.mock.calls, store.getState().webRTC.callId]).toEqual([[], [[upper(6)]], null]);
});

test('once its user is logged out or on another phone nothing rings, here or there, and who talks goes on', async () => {
  store.dispatch(AccountActions.enter({ userId: 7, apiSecret: 'hers' }));
  await rung();
  expect(shown).toEqual([lower(5)]);
  store.dispatch(AccountActions.logout('ended'));
  expect([store.getState().webRTC.callId, sent()]).toEqual([null, []]);

  const goElsewhere = (isElsewhere: boolean) => store.dispatch(AccountActions.updateState({ isElsewhere }));
  store.dispatch(AccountActions.enter({ userId: 7, apiSecret: 'hers' }));
  await dialled();
  goElsewhere(true);
  expect([status(), sent()]).toEqual(['', []]);
  goElsewhere(false);
  await joined();
  told.onIce('connected');
  goElsewhere(true);
  expect(status()).toBe('inCall');
  goElsewhere(false);
});
