import { appBridge } from '@/services/appBridge';
import { newestFirst } from '@/shared/components/chat/daySections';
import { AccountActions } from '@/store/account/AccountSlice';
import { addCallCommand } from '@/store/calls/WebsocketSlice';
import { ChatActions } from '@/store/chat/actions';
import { isPending } from '@/store/chat/conversations';
import { WebRTCActions } from '@/store/calls/WebRTCSlice';
import { thunkGetGroups, thunkGetThreadDetail, thunkGetThreads } from '@/store/chat/operations';
import { writeMessage } from '@/store/chat/sending';
import { store } from '@/store/store';
import { threadBetween } from '../../../standins/chat/conversations';
import { logIn } from '../../../tests/logIn';
import { until } from '../../../tests/until';
import { withStandin } from '../../../tests/withStandin';
import { hasMissed } from './catchUp';
import { runSocket } from './runSocket';
import { PATIENCE } from './watchLine';

/** Time passes fifty times as fast as on a phone. */
const HURRY = 50;
jest.mock('@/utils/sleep', () => ({
  sleep: (ms: number) => new Promise((done) => setTimeout(done, ms / 50)),
}));
jest.mock('@/utils/elapsed', () => ({ elapsed: () => performance.now() * 50 }));
for (const key of Object.keys(PATIENCE) as (keyof typeof PATIENCE)[]) PATIENCE[key] /= HURRY;

const [ANH, HUY, LAN] = ['100201', '100202', '100301'];
const standin = withStandin();
const pause = (seconds: number) => new Promise((done) => setTimeout(done, (seconds * 1000) / HURRY));
const isOnline = () => store.getState().websocket.isLoggedIn;
const thread = () => store.getState().chat.threads[0];
const last = () => thread().chats.at(-1);
const said = (command: string) => standin().line.frames.filter((one) => one.command === command);
const arrived = (content: string) => said('chat').filter(({ chat }) => chat.content === content).length;
const write = (content: string, type = 'text') =>
  store.dispatch(writeMessage({ threadId: thread().threadId }, { content, type }));
const isSent = (count: number) =>
  thread()
    .chats.slice(-count)
    .every((one) => !isPending(one));

const { rootNavigation } = appBridge;
const openConversation = () => {
  const route = { key: 'chat', name: 'DoveThreadDetailScreen', params: { threadId: thread().threadId } };
  appBridge.rootNavigation = { getCurrentRoute: () => route } as never;
};

let stop: () => void;
beforeEach(async () => {
  const { world, line } = standin();
  world.friendsAreSilent = true;
  line.turn('good');
  line.frames.length = 0;
  logIn(standin());
  await store.dispatch(thunkGetThreads());
  await store.dispatch(thunkGetGroups());
  stop = runSocket();
  await until(isOnline);
});
afterEach(() => {
  stop();
  store.dispatch(AccountActions.logout());
  standin().clearOrders();
  appBridge.rootNavigation = rootNavigation;
});

it('sends again on another line what was said into a dead one, in its order', async () => {
  standin().line.fade();
  write('Một');
  write('Hai');
  await until(() => said('login').length > 1);
  // What comes later doesn't overtake what may still arrive.
  write('Ba');
  await until(() => isSent(3));
  const order = said('chat').map(({ chat }) => chat.content);
  expect(order).toEqual(['Một', 'Hai', 'Ba']);
});

it('sends nothing twice that the server takes late, or whose echo is lost', async () => {
  const { line } = standin();
  line.turn('frozen');
  write('Chuyển mình 200k nha');
  await pause(30);
  line.turn('good');
  line.loseEchoes(1);
  await until(() => isSent(1));
  await pause(70);
  expect(arrived('Chuyển mình 200k nha')).toBe(1);
});

it('sends nothing twice that the server took, though the line changes several times before anybody can say so', async () => {
  const { line } = standin();
  openConversation();
  standin().order(({ host }) => host === 'chat', { status: 502 }, Infinity);
  line.loseEchoes(1);
  write('Mẹ gửi 500k rồi nha');
  await until(() => arrived('Mẹ gửi 500k rồi nha') === 1);
  for (let times = 0; times < 2; times++) {
    line.turn('cut');
    await until(() => !isOnline());
    line.turn('good');
    await until(isOnline);
    // Whatever is sent again would leave after a minute.
    await pause(70);
  }
  standin().clearOrders();
  await until(() => isSent(1));
  await pause(70);
  expect(arrived('Mẹ gửi 500k rồi nha')).toBe(1);
});

it('sends nothing again, whatever is written next, before the server has said what it has', async () => {
  const { line } = standin();
  line.fade();
  write('Mua hộ 2 vé nha');
  const { length } = said('login');
  await until(() => said('login').length > length && isOnline());
  await pause(20);
  standin().order(({ host }) => host === 'chat', { status: 429 }, Infinity);
  await pause(50);
  write('Ghế giữa á');
  await pause(5);
  line.deliver();
  standin().clearOrders();
  await until(() => isSent(2));
  expect([arrived('Mua hộ 2 vé nha'), arrived('Ghế giữa á')]).toEqual([1, 1]);
});

it('sends nothing twice that an old line delivers after another one has taken over', async () => {
  const { line } = standin();
  line.fade();
  write('Trả mày 200k nè');
  const { length } = said('login');
  await until(() => said('login').length > length && isOnline());
  await pause(20);
  line.deliver();
  await until(() => isSent(1));
  expect(arrived('Trả mày 200k nè')).toBe(1);
});

it('says nothing into the line that a phone had before it slept', async () => {
  standin().line.fade();
  await pause(61);
  document.dispatchEvent(new Event('visibilitychange'));
  write('Dậy rồi');
  await until(() => isSent(1));
  expect([arrived('Dậy rồi'), last()?.tries]).toEqual([1, 1]);
});

it('misses what a list has told before the line, unless the line was heard later', async () => {
  const nothing = async () => {};
  expect([await hasMissed(nothing, 0), await hasMissed(nothing, Date.now())]).toEqual([true, false]);
});

it('takes no first list for news that the line should have brought', async () => {
  store.dispatch(AccountActions.logout());
  logIn(standin());
  const load = () => store.dispatch(thunkGetThreads()).then(() => {});
  expect(await hasMissed(load, Date.now())).toBe(false);
  expect(store.getState().chat.threads.some(({ isUnread }) => isUnread)).toBe(true);
});

it('keeps the line of a call when the user comes back to it', async () => {
  const media = {} as never;
  store.dispatch(WebRTCActions.setLocalStream(media));
  const logins = said('login').length;
  await pause(61);
  document.dispatchEvent(new Event('visibilitychange'));
  await pause(2);
  store.dispatch(WebRTCActions.setLocalStream(null));
  expect(said('login').length).toBe(logins);
});

it('offers to try again what two lines have lost', async () => {
  const { line } = standin();
  line.fade();
  write('Bốn');
  const { length } = said('login');
  await until(() => said('login').length > length);
  await until(isOnline);
  // The next line fades before the message leaves on it, however busy the machine is.
  const release = standin().hold(({ path }) => path.endsWith('/threads'));
  await pause(61);
  line.fade();
  release();
  await until(() => last()?.sendStatus === 'failed');
  expect([arrived('Bốn'), last()?.content]).toEqual([0, 'Bốn']);
});

it.each([
  ['refuses', () => standin().line.refuseLogins(2)],
  ['leaves unanswered', () => standin().line.turn('frozen')],
])('logs in again when a restarted server %s the login', async (_, spoil) => {
  const { line } = standin();
  spoil();
  line.fade();
  write('Có ai không');
  await until(() => !isOnline());
  await pause(12);
  line.turn('good');
  await until(isOnline);
  await until(() => isSent(1));
});

it('brings to who only reads what a dead line keeps back, and takes another line', async () => {
  const { world, line } = standin();
  const { threadId } = thread();
  await store.dispatch(thunkGetThreadDetail(threadId));
  openConversation();
  line.fade();
  const { length } = said('login');
  const { chats } = threadBetween(world, ANH, HUY);
  chats.push({ ...chats[0], chatId: 9001, userId: HUY, content: 'Tao đang đứng trước cổng' });
  await until(() => last()?.content === 'Tao đang đứng trước cổng');
  await until(() => said('login').length > length);
  // A line that works is left alone, however silent it is.
  await until(isOnline);
  const from = standin().requests.length;
  await pause(100);
  expect(said('login')).toHaveLength(length + 1);
  // Each look brings the whole conversation.
  const looks = standin().requests.slice(from);
  expect(looks.filter(({ path }) => path.endsWith(`/chat/thread/${threadId}`)).length).toBeLessThan(4);
});

it('asks a server in trouble with one voice, however often a friend speaks meanwhile', async () => {
  const { line, requests } = standin();
  openConversation();
  standin().order(({ host }) => host === 'chat', { status: 502 }, Infinity);
  for (let times = 0; times < 6; times++) {
    line.tell(ANH, { command: 'onChat', from: { userId: HUY } });
    await pause(35);
  }
  const from = requests.length;
  await pause(150);
  expect(requests.length - from).toBeLessThan(3);
});

it('looks around when the app comes back, and begins anew on another network', async () => {
  const { world, line } = standin();
  const { length } = said('login');
  const { threadId, chats } = threadBetween(world, ANH, LAN);
  store.dispatch(ChatActions.readThread({ threadId }));
  line.fade();
  chats.push({
    ...chats[0],
    chatId: 9100,
    userId: LAN,
    content: 'Ê',
    time: new Date(Date.now() + 60_000).toISOString(),
  });
  document.dispatchEvent(new Event('visibilitychange'));
  // On a busy machine the new line may be given up, too, and the next one takes over.
  await until(() => said('login').length > length && isOnline());
  const before = said('login').length;
  (window as unknown as { velkorNetwork: (type: string) => void }).velkorNetwork('cellular');
  await until(() => said('login').length > before && isOnline());
});

it('says the end of a call again, before anything newer', async () => {
  standin().line.fade();
  store.dispatch(addCallCommand({ command: 'hangup', callId: 1 }));
  await until(() => said('hangup').length === 1);
  await pause(20);
  expect(said('hangup')).toHaveLength(1);
});

it('lets words overtake a photo that takes longer than ten seconds, for the friend and here', async () => {
  standin().order('/chat/upload', { delay: 1000 });
  write('data:image/png;base64,iVBORw0KGgo=', 'image');
  write('Cái này bị hư nè');
  await until(() => isSent(2));
  expect(said('chat').map(({ chat }) => chat.type)).toEqual(['text', 'image']);
  const [newest, second] = newestFirst(thread().chats);
  expect([second.type, newest.type]).toEqual(['text', 'image']);
});
