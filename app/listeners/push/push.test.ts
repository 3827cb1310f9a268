import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render } from '@testing-library/react';
import { createElement } from 'react';
import { logIn } from '../../../tests/logIn';
import { until } from '../../../tests/until';
import { withStandin } from '../../../tests/withStandin';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { rootNavigation } from '@/navigation/rootNavigation';
import { analytics } from '@/platform/analytics';
import { callScreen } from '@/platform/callScreen';
import { push } from '@/platform/push';
import type { PushPayload } from '@/platform/push/types';
import { CallApi } from '@/services/api/CallApi';
import WebRTCWSUtil from '@/services/calls/WebRTCWSUtil';
import { AccountActions } from '@/store/account/AccountSlice';
import { store } from '@/store/store';
import { onForeground, onOpened } from './NotificationStarter';
import { pushWhenClosed } from './pushWhenClosed';

const standin = withStandin();
const call = JSON.stringify({ command: 'onCall', callId: 77, hasVideo: true });
const ringing = () => store.getState().webRTC.ringing;

const Stack = createNativeStackNavigator();
// The stack measures itself.
globalThis.ResizeObserver = class {
  observe() {}
  unobserve() {}
  disconnect() {}
};
const showScreens = () => {
  const screen = createElement(Stack.Screen, { name: 'DoveHomeNavigateScreen', component: () => null });
  const stack = createElement(Stack.Navigator, null, screen);
  return render(createElement(NavigationContainer, { ref: rootNavigation } as never, stack));
};

let post: jest.SpyInstance;
let toFront: jest.SpyInstance;
let reported: jest.SpyInstance;
beforeEach(() => {
  jest.restoreAllMocks();
  post = jest.spyOn(push, 'post').mockImplementation(() => {});
  toFront = jest.spyOn(push, 'bringToFront').mockImplementation(() => {});
  reported = jest.spyOn(analytics, 'createNotification').mockImplementation(() => {});
  jest.spyOn(callScreen, 'isAllowed').mockResolvedValue(true);
  jest.spyOn(callScreen, 'show').mockImplementation(() => {});
});
afterEach(() => {
  WebRTCWSUtil.clean();
  store.dispatch(AccountActions.logout());
});

/** The user reads this conversation. */
const read = (params: object) => {
  jest.spyOn(rootNavigation, 'isReady').mockReturnValue(true);
  jest
    .spyOn(rootNavigation, 'getCurrentRoute')
    .mockReturnValue({ key: 'a', name: 'DoveThreadDetailScreen', params } as never);
};

describe('a push that comes while the app is open', () => {
  test.each<[string, object, PushPayload, shown: boolean, posted: boolean]>([
    ['the open conversation', { threadId: 42 }, { threadId: '42' }, false, false],
    ['another conversation', { threadId: 7 }, { threadId: '42' }, true, true],
    ['the open group', { groupId: 9 }, { groupId: '9' }, false, false],
    ['a conversation named beside the open group', { groupId: 9 }, { groupId: 9, threadId: 1 }, true, true],
    ['the assistant', { threadId: 'velkorGPT' }, { threadId: 'velkorGPT' }, true, false],
    ['a channel of its own', {}, { android_channel_id: 'news' }, true, false],
    ['nothing that can be read', {}, { data: '12' }, true, true],
    ['no record', {}, { data: 'null' }, true, true],
  ])('for %s', (_, open, payload, shown, posted) => {
    read(open);
    expect(onForeground(payload)).toEqual({ alert: shown, sound: shown, badge: false });
    expect(post.mock.calls).toEqual(posted ? [[payload]] : []);
    if (posted) expect(payload).toMatchObject({ channelId: 'velkor-channel-id' });
    expect(ringing()).toBeNull();
  });

  test('for a call rings instead of showing', () => {
    expect(onForeground({ data: call }).alert).toBe(false);
    expect(store.getState().webRTC).toMatchObject({ ringing: 77, callId: 77, video: true });
    expect(reported).not.toHaveBeenCalled();
  });
});

test('an opened push is reported and leads to its link, then to its conversation', async () => {
  logIn(standin());
  const steps: unknown[] = [];
  jest.spyOn(NavigatorUtil, 'gotoDeepLink').mockImplementation((link) => void steps.push(link));
  jest
    .spyOn(NavigatorUtil, 'gotoDoveThreadDetailSrceen')
    .mockImplementation((params) => void steps.push(params));
  const payload = { groupId: '15', chatId: 300, deepLink: 'velkor://?action=home' };
  // The app was swiped away, and its code runs on.
  showScreens().unmount();
  const done = onOpened(payload);
  expect(steps).toEqual([]);
  showScreens();
  await done;
  expect(steps).toEqual([payload.deepLink, { groupId: 15, threadId: undefined, scrollToChatId: 300 }]);
  const report = () => standin().requests.find(({ path }) => path.endsWith('/notification/status'));
  expect((await until(report)).body).toEqual(payload);
});

test('a push to a closed app brings the app forward and lasts as long as its call, whose end the caller hears', async () => {
  logIn(standin());
  jest.spyOn(CallApi, 'ringing').mockResolvedValue({ result: 'success', offer: '{}' } as never);
  let isOver = false;
  const handled = pushWhenClosed({ data: { command: 'onCall', callId: 78 } }).then(() => (isOver = true));
  expect([ringing(), toFront.mock.calls.length]).toEqual([78, 1]);
  await new Promise((done) => setTimeout(done, 300));
  expect(isOver).toBe(false);
  // The user declines on the phone's own call screen.
  WebRTCWSUtil.clean();
  const told = () => standin().line.frames.some((one) => one.command === 'reject' && one.callId === 78);
  await until(told);
  expect(isOver).toBe(false);
  await handled;
});

test('a push to a closed app that brings no call is over at once, and never fails', async () => {
  for (const data of [undefined, 'no JSON', 'null']) await pushWhenClosed({ data });
  expect([reported.mock.calls.length, toFront.mock.calls.length]).toEqual([3, 0]);
});
