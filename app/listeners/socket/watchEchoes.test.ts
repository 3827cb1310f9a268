import { AccountActions } from '@/store/account/AccountSlice';
import { thunkGetGroups, thunkGetThreads } from '@/store/chat/operations';
import { writeMessage } from '@/store/chat/sending';
import { store } from '@/store/store';
import { logIn } from '../../../tests/logIn';
import { withStandin } from '../../../tests/withStandin';
import { runSocket } from './runSocket';

/** Ten seconds of patience take a fifth of one. */
jest.mock('@/utils/sleep', () => ({
  sleep: (ms: number) => new Promise((done) => setTimeout(done, ms / 50)),
}));

const standin = withStandin();
const until = async (isSo: () => boolean) => {
  for (const end = Date.now() + 4000; !isSo() && Date.now() < end;)
    await new Promise((done) => setTimeout(done, 10));
  expect(isSo()).toBe(true);
};
const thread = () => store.getState().chat.threads[0];
const last = () => thread().chats.at(-1);
const arrived = (content: string) =>
  standin().line.frames.filter((one) => one.command === 'chat' && one.chat.content === content);

let stop: () => void;
beforeEach(async () => {
  standin().world.friendsAreSilent = true;
  logIn(standin());
  await store.dispatch(thunkGetThreads());
  await store.dispatch(thunkGetGroups());
  stop = runSocket();
  await until(() => store.getState().websocket.isLoggedIn);
});
afterEach(() => {
  stop();
  store.dispatch(AccountActions.logout());
});
const write = (content: string) => store.dispatch(writeMessage({ threadId: thread().threadId }, { content }));

it('sends again on another line what was said into a dead one', async () => {
  standin().line.fade();
  write('Một');
  write('Hai');
  await until(() =>
    thread()
      .chats.slice(-2)
      .every(({ sendStatus }) => sendStatus === 'sent'),
  );
  expect([arrived('Một').length, arrived('Hai').length]).toEqual([1, 1]);
});

it('asks for a lost echo, and sends nothing twice', async () => {
  standin().line.loseEchoes(1);
  write('Ba');
  await until(() => last()?.sendStatus !== 'sending');
  expect([arrived('Ba').length, last()?.content]).toEqual([1, 'Ba']);
});

it('offers to try again what two lines have lost', async () => {
  const { line } = standin();
  line.fade();
  write('Bốn');
  const logins = () => line.frames.filter(({ command }) => command === 'login').length;
  const before = logins();
  // The next line fades too, before what was missed is known and the message leaves again.
  standin().order('/chat/threads', { delay: 200 }, 9);
  await until(() => logins() > before);
  line.fade();
  await until(() => last()?.sendStatus === 'failed');
  expect(last()?.content).toBe('Bốn');
});
