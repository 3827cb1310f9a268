import { ChatApi } from '@/services/api/ChatApi';
import { AccountActions } from '../account/AccountSlice';
import { setDataToSend, setIsLoggedIn } from '../calls/WebsocketSlice';
import { store } from '../store';
import { ChatActions } from './actions';
import { departures } from './departures';
import type { ChatMessage } from './records';
import { deliverWaiting, forwardMessage, noteDeparture, resend, writeMessage } from './sending';

const ANH = { userId: '100201', apiSecret: 'secret', refreshKey: 'key', type: 'VELKOR' };
type Outcome = object | 'hangs';

const lost = { answered: false };
const stored = { result: 'success', media: [{ path: 'media/1' }] };

/** What becomes of each try: so much of it leaves, then this is the reply. */
let fate: (name: string) => [share: number, reply: Outcome];
/** How long a reply takes (ms). */
let wait: number;
/** The tries, with the second at which each began. */
let tries: string[];
let underWay: string[];
let frames: unknown[];
let begun: number;

const seconds = () => Math.round((Date.now() - begun) / 1000);
const pass = (time: number) => jest.advanceTimersByTimeAsync(time * 1000);
const thread = () => store.getState().chat.threads[0];
const statuses = () => thread().chats.map(({ sendStatus }) => sendStatus);

const say = (content: string) =>
  store.dispatch(writeMessage({ threadId: thread().threadId }, { content, type: 'text' }));
const send = (name: string, type = 'image/jpeg') =>
  store.dispatch(
    writeMessage(
      { threadId: thread().threadId },
      { content: `file:///${name}`, type: 'image', metadata: { name, type } },
    ),
  );

/** The socket takes each frame at once. */
store.subscribe(() => {
  const { dataToSend, isLoggedIn } = store.getState().websocket;
  if (!dataToSend || !isLoggedIn) return;
  store.dispatch(setDataToSend(null));
  frames.push(dataToSend.chat?.type === 'text' ? dataToSend.chat.content : 'picture');
  store.dispatch(noteDeparture(dataToSend));
});

beforeEach(() => {
  jest.useFakeTimers();
  begun = Date.now();
  wait = 1;
  [tries, underWay, frames] = [[], [], []];
  fate = () => [1, stored];
  jest.spyOn(ChatApi, 'chatUpload').mockImplementation(async ([{ name }], watch) => {
    tries.push(`${name} ${seconds()}`);
    underWay.push(name);
    const [share, reply] = fate(name);
    const isBrokenOff = new Promise((done) => watch!.signal.addEventListener('abort', () => done(lost)));
    for (let part = 0; part < 4 && share; part++) watch!.onSent((share * 100) / 4);
    const answer = await (reply === 'hangs'
      ? isBrokenOff
      : Promise.race([isBrokenOff, new Promise((done) => setTimeout(() => done(reply), wait))]));
    underWay.splice(underWay.indexOf(name), 1);
    return answer as never;
  });
  store.dispatch(AccountActions.enter(ANH as never));
  store.dispatch(ChatActions.createTempThread({ id: '100202', userId1: '100201' }));
  departures.newLine();
  store.dispatch(setIsLoggedIn(true));
});
afterEach(async () => {
  store.dispatch(AccountActions.logout());
  await pass(100);
  jest.useRealTimers();
});

it('gives up what has left in vain three times, with pauses, and keeps later words for ten seconds only', async () => {
  fate = () => [1, lost];
  send('film', 'video/mp4');
  say('Mình bị lạc');
  await pass(9);
  expect(frames).toEqual([]);
  await pass(2);
  expect(frames).toEqual(['Mình bị lạc']);
  await pass(100);
  expect(tries).toEqual(['film 0', 'film 20', 'film 60']);
  expect(statuses()[0]).toBe('failed');

  // Sent again, it has its ten seconds anew.
  fate = () => [1, stored];
  wait = 5000;
  store.dispatch(resend(thread().chats[0]));
  say('Đây nè');
  await pass(6);
  expect(frames).toEqual(['Mình bị lạc', 'picture', 'Đây nè']);
});

it('goes on counting after a pause of the session, and sends nothing meanwhile', async () => {
  fate = () => [0.75, 'hangs'];
  send('film', 'video/mp4');
  for (let session = 0; session < 4; session++) {
    expect(statuses()).toEqual(['sending']);
    await pass(70);
    expect(underWay).toEqual(['film']);
    store.dispatch(AccountActions.logout('ended'));
    await pass(70);
    expect(underWay).toEqual([]);
    store.dispatch(AccountActions.enter(ANH as never));
    store.dispatch(deliverWaiting());
  }
  await pass(1);
  expect([tries.length, statuses()]).toEqual([4, ['failed']]);
});

it.each<[string, [share: number, reply: Outcome], count: number, ChatMessage['sendStatus']]>([
  ['refuses fails at once', [1, { result: 'failed', answered: true }], 1, 'failed'],
  ['has no time for is tried again', [1, { code: 429, answered: true }], 3, 'failed'],
  ['can’t be asked for waits for a line', [0, lost], 9, 'sending'],
  ['loses in the middle may be lost more often', [0.5, lost], 6, 'failed'],
])('what the server %s', async (_, how, count, status) => {
  fate = () => how;
  send('photo');
  await pass(250);
  expect([tries.length, statuses()]).toEqual([count, [status]]);
});

it('uploads one photo and one film at a time, and no broken one keeps back the others', async () => {
  fate = (name) => (name === 'bad' ? [1, lost] : name === 'long' ? [0, 'hangs'] : [1, stored]);
  for (const name of ['bad', 'good', 'long', 'next']) send(name);
  send('film', 'video/mp4');
  say('Xem nè');
  await pass(5);
  expect([underWay, tries]).toEqual([['long'], ['bad 0', 'film 0', 'good 0', 'long 0']]);
  // All of them together keep later words for no longer than one.
  await pass(6);
  expect(frames).toEqual(['picture', 'picture', 'Xem nè']);
});

it('uploads no file of this phone that a friend has named as their photo’s address', async () => {
  const photo = { type: 'image', content: 'file:///velkor.db', metadata: { name: 'a', type: 'image/jpeg' } };
  store.dispatch(forwardMessage({ ...photo, userId: '100202' }));
  await pass(2);
  expect([tries, frames]).toEqual([[], ['picture']]);
});

it('counts the ten seconds from when there is a line', async () => {
  fate = () => [0, 'hangs'];
  store.dispatch(setIsLoggedIn(false));
  send('photo');
  say('Tới chưa?');
  await pass(60);
  store.dispatch(setIsLoggedIn(true));
  store.dispatch(deliverWaiting());
  await pass(9);
  expect(frames).toEqual([]);
  await pass(2);
  expect(frames).toEqual(['Tới chưa?']);
});

it.each<[string, () => void]>([
  ['its conversation is deleted', () => store.dispatch(ChatActions.removeThread(thread().threadId))],
  ['it is deleted itself', () => store.dispatch(ChatActions.dropOwn(thread().chats[0].bubbleId!))],
  ['its writer logs out', () => store.dispatch(AccountActions.logout())],
])('breaks an upload off when %s', async (_, end) => {
  fate = () => [0.5, 'hangs'];
  send('film', 'video/mp4');
  await pass(1);
  end();
  await pass(100);
  expect([tries.length, underWay, frames]).toEqual([1, [], []]);
});
