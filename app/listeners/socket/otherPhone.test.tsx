import { render } from '@testing-library/react';
import { Provider } from 'react-redux';
import { AccountActions } from '@/store/account/AccountSlice';
import { note, settle } from '@/store/payment/journal';
import { store } from '@/store/store';
import { openSession } from '../../../standins/sessions';
import { logIn } from '../../../tests/logIn';
import { until } from '../../../tests/until';
import { withStandin } from '../../../tests/withStandin';
import WebsocketListener from './WebsocketListener';

const ANH = '100201';
const standin = withStandin();
const isOnline = () => store.getState().websocket.isLoggedIn;
const isLeft = () => !store.getState().account.userInfo.apiSecret;
const logins = () => standin().line.frames.filter(({ command }) => command === 'login').length;
const comeForward = () => document.dispatchEvent(new Event('visibilitychange'));
const start = () =>
  render(
    <Provider store={store}>
      <WebsocketListener />
    </Provider>,
  );
/** The server hasn't heard of it. */
const owed = { kind: 'report', key: 'a', user: ANH, at: 0, what: { isTold: false } } as const;

let other: WebSocket | undefined;
/** She logs in on another phone. Gives what the server says there. */
async function logInElsewhere() {
  const { world, port } = standin();
  const { apiSecret } = openSession(world, ANH);
  other = new WebSocket(`ws://chat.localhost:${port}/ws`);
  const heard: string[] = [];
  other.onmessage = ({ data }) => void heard.push(JSON.parse(String(data)).command);
  other.onopen = () =>
    other!.send(JSON.stringify({ command: 'login', apiSecret, userId: ANH, deviceId: 'new' }));
  await until(() => heard.includes('login'));
  return heard;
}

let view: ReturnType<typeof start>;
beforeEach(async () => {
  // Here the server has its say, and no test hands it on.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  logIn(standin());
  view = start();
  await until(isOnline);
});
afterEach(() => {
  settle(owed);
  other?.close();
  view.unmount();
  store.dispatch(AccountActions.logout());
});

it.each([true, false])(
  'lets the server hear of a paid top-up before it leaves, and takes the account back from no other phone (last one wins: %s)',
  async (lastLineWins) => {
    standin().world.lastLineWins = lastLineWins;
    note(owed);
    const heard = await logInElsewhere();
    await until(() => !isOnline());
    const before = logins();
    // Also if the phone has ended the app meanwhile.
    view.unmount();
    view = start();
    comeForward();
    await new Promise((done) => setTimeout(done, 1500));
    expect([isLeft(), logins(), heard]).toEqual([false, before, ['login']]);
    settle(owed);
    await until(isLeft);
  },
);

it('leaves from behind other apps, and when it has had no line', async () => {
  standin().line.turn('cut', ANH);
  await until(() => !isOnline());
  standin().line.turn('good');
  jest.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden');
  comeForward();
  const heard = await logInElsewhere();
  await until(isLeft);
  expect(heard).toEqual(['login']);
  jest.restoreAllMocks();
});

it('stays with who logs in here once more before it has left, such as by linking their number', async () => {
  note(owed);
  await logInElsewhere();
  await until(() => !isOnline());
  logIn(standin());
  await until(isOnline);
  settle(owed);
  await new Promise((done) => setTimeout(done, 1500));
  expect([isLeft(), isOnline()]).toEqual([false, true]);
});
