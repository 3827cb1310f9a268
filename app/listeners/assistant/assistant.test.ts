import { AccountActions } from '@/store/account/AccountSlice';
import { thunkGetConverations } from '@/store/pakoAI/operations';
import { isWithAgent } from '@/store/pakoAI/pages';
import { CHATBOT, hearPako, mayTell, tellAgain, tellPako } from '@/store/pakoAI/talk';
import { DefaultConfig } from '@/store/app/DefaultConfig';
import { store } from '@/store/store';
import { readDate } from '@/utils/readDate';
import { openSession } from '../../../standins/sessions';
import { logIn } from '../../../tests/logIn';
import { until } from '../../../tests/until';
import { withStandin } from '../../../tests/withStandin';
import { PATIENCE } from '../socket/watchLine';
import { runAssistant } from './runAssistant';

// As the service here answers, a moment is long.
PATIENCE.assistant = 1200;

const standin = withStandin();
const pako = () => store.getState().pakoAI;
const frames = (command: string) => standin().assistant.frames.filter((one) => one.command === command);
const contents = () => pako().conversation!.messages.map(({ content }) => content);
const isLinked = () => pako().isLoggedIn;
const ask = (message: string) => tellPako([{ message }]);

let stop: () => void;
let close: () => void;
beforeEach(async () => {
  standin().assistant.mend();
  standin().assistant.frames.length = 0;
  logIn(standin());
  stop = runAssistant();
  close = hearPako();
  await until(isLinked);
});
afterEach(() => {
  close();
  stop();
  standin().clearOrders();
  standin().world.assistantMood = undefined;
  standin().world.agentsAreSilent = false;
  store.dispatch(AccountActions.logout());
});

it('sends a question with its picture, and takes the answer down whole', async () => {
  expect(frames('customer_login')[0]).toMatchObject({ userId: '100201', token: expect.any(String) });
  const image = 'http://a/b.png';
  expect(tellPako([{ message: 'Gì đây?', messageType: 'image', image }])).toBe(true);
  expect(pako().state).toBe('sent');
  await until(() => pako().state === 'streaming');
  await until(() => pako().state === 'idle');
  expect(frames('customer_message')).toMatchObject([
    { content: 'Gì đây?', messageType: 'image', chatbotId: 15, image },
  ]);
  expect(contents().at(-1)).toMatch(/^Mình xem ảnh rồi nè.*lướt được liền!$/);
});

it('shows an answer of blocks whole, and then the person who takes over', async () => {
  ask('Xin chào');
  await until(() => pako().state === 'idle');
  expect(pako().conversation!.messages.at(-1)).toMatchObject({ messageType: 'component' });
  ask('Gặp nhân viên');
  await until(() => Boolean(pako().conversation!.messages.at(-1)!.accountId));
  expect(contents().slice(-2)).toEqual([
    'Mình chuyển bạn qua một bạn nhân viên nhé, chờ xíu nè.',
    'Chào bạn, mình là Thảo My. Mình hỗ trợ gì cho bạn ạ?',
  ]);
  ask('Cảm ơn nha');
  await until(() => pako().state === 'idle');
});

it('keeps what came of a broken answer, and hears the rest from the conversation', async () => {
  standin().world.assistantMood = 'break';
  ask('SIM kích hoạt sao?');
  await until(() => pako().state === 'streaming');
  await until(() => !isLinked());
  expect(pako()).toMatchObject({ state: 'idle' });
  expect(pako().conversation!.messages.at(-1)).toMatchObject({ isCut: true });
  expect(ask('Alo?')).toBe(false);
  await until(isLinked);
  const { token } = pako();
  const url = DefaultConfig.pakoAIGetConversationUrlV3;
  await store.dispatch(
    thunkGetConverations({ url, token, chatBotId: CHATBOT, take: 20, skip: 0, again: true }),
  );
  expect(contents().at(-1)).toMatch(/^Bạn chuẩn bị căn cước.*là xong\.$/);
  expect(contents().filter((one) => one === 'SIM kích hoạt sao?')).toHaveLength(1);
});

it('takes another line when one is dead, and says what never arrived again there', async () => {
  ask('Có ai không?');
  await until(() => pako().state === 'idle');
  standin().assistant.fade();
  const logins = frames('customer_login').length;
  ask('Alo?');
  await until(() => frames('customer_login').length > logins && isLinked());
  const { token } = pako();
  const url = DefaultConfig.pakoAIGetConversationUrlV3;
  await store.dispatch(
    thunkGetConverations({ url, token, chatBotId: CHATBOT, take: 20, skip: 0, again: true }),
  );
  const lost = pako().conversation!.messages.at(-1)!;
  expect(lost).toMatchObject({ content: 'Alo?', sendStatus: 'not_sent' });
  const [answer] = pako().conversation!.messages.slice(-2);
  expect(readDate(lost.datetime)!.isBefore(readDate(answer.datetime)!)).toBe(false);
  tellAgain(lost);
  await until(() => pako().state === 'idle');
  expect(contents().filter((one) => one === 'Alo?')).toHaveLength(1);
});

it('takes another line when the very first words of a conversation meet a dead one', async () => {
  standin().world.conversations!['customer-100201'].messages.length = 0;
  standin().assistant.fade();
  const logins = frames('customer_login').length;
  ask('Alo?');
  await until(() => frames('customer_login').length > logins && isLinked());
});

it('takes several words for a person who helps, and leaves a silent line alone', async () => {
  ask('Gặp nhân viên');
  await until(() => isWithAgent(pako().conversation!.messages));
  standin().world.agentsAreSilent = true;
  const logins = frames('customer_login').length;
  for (const words of ['SIM mình mất sóng', 'Từ sáng giờ']) {
    expect(mayTell(pako())).toBe(true);
    ask(words);
  }
  await new Promise((done) => setTimeout(done, 1500));
  expect([pako().state, frames('customer_login').length]).toEqual(['sent', logins]);
  standin().world.agentsAreSilent = false;
  ask('Cảm ơn nha');
  await until(() => pako().state === 'idle');
});

it('leaves a renewed login its conversation, and comes back by itself but after a close that was meant', async () => {
  ask('Pako ăn gì?');
  await until(() => pako().state === 'idle');
  const before = contents();
  const { apiSecret, refreshKey } = openSession(standin().world, '100201');
  store.dispatch(AccountActions.renew({ apiSecret, refreshKey }));
  await new Promise((done) => setTimeout(done, 200));
  expect([contents(), isLinked()]).toEqual([before, true]);

  standin().assistant.close(4000);
  await until(() => !isLinked());
  await until(isLinked);
  standin().assistant.close(1000);
  await until(() => !isLinked());
  await new Promise((done) => setTimeout(done, 2800));
  expect(isLinked()).toBe(false);
  expect(ask('Alo?')).toBe(false);
  await until(isLinked);
});

it("never writes into a former user's conversation, nor shows it", async () => {
  ask('Bí mật của Minh Anh');
  await until(() => pako().state === 'streaming');
  store.dispatch(AccountActions.logout());
  expect([isLinked(), pako().token ?? null, ask('Ai đó?')]).toEqual([false, null, false]);
  await until(isLinked);
  ask('Khách hỏi');
  await until(() => frames('customer_message').length === 2);
  standin().order('/lifestyle/app/open', { status: 500, delay: 50 });
  logIn(standin(), '100202');
  expect([isLinked(), ask('Huy hỏi')]).toEqual([false, false]);
  await until(isLinked);
  ask('Huy hỏi');
  await until(() => frames('customer_message').length === 3);
  expect(frames('customer_message').map(({ from, content }) => [from, content])).toEqual([
    ['customer-100201', 'Bí mật của Minh Anh'],
    [expect.stringContaining('visitor'), 'Khách hỏi'],
    ['customer-100202', 'Huy hỏi'],
  ]);
  expect(JSON.stringify(pako().conversation)).not.toMatch(/Minh Anh|Khách hỏi/);
});
