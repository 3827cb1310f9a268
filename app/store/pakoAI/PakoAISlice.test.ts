import { withStandin } from '../../../tests/withStandin';
import { DefaultConfig } from '@/store/app/DefaultConfig';
import { store } from '../store';
import { thunkGetConverations, type ConversationPage } from './operations';
import { PakoAIActions } from './PakoAISlice';

const standin = withStandin();
const assistant = () => store.getState().pakoAI;
const load = (skip: number, more: Partial<ConversationPage> = {}) =>
  store.dispatch(
    thunkGetConverations({
      url: DefaultConfig.pakoAIGetConversationUrlV3,
      token: 't',
      chatBotId: 15,
      take: 20,
      skip,
      ...more,
    }),
  );
const messages = () => assistant().conversation?.messages ?? [];
const contents = () => messages().map(({ content }) => content);
const own = (content: string) => ({ content, myUserId: 'me', messageType: 'text' });
const say = (...words: string[]) => store.dispatch(PakoAIActions.appendChatGPTChat(words.map(own)));
const answer = (content: string, isCut?: boolean) =>
  store.dispatch(PakoAIActions.appendChatGPTChat({ content, messageType: 'text', isCut }));

beforeEach(() => {
  standin().world.assistantTokens = { t: '100201' };
  store.dispatch(PakoAIActions.leave());
});
afterEach(() => standin().clearOrders());

/** The service's next answer: what it holds of the conversation. */
const holds = (words: { content: string; customerId?: string }[], delay?: number) => {
  const held = words.map((one) => ({ ...one, messageType: 'text', datetime: new Date().toISOString() }));
  standin().order('/chatbot/conversation', {
    delay,
    body: { result: 'success', conversation: { conversationId: 'c', messages: held } },
  });
};

it('pages back to the first words, each page once, and starts anew with the newest', async () => {
  await load(0, { take: 0 });
  expect(assistant()).toMatchObject({ customer: { customerId: expect.anything() }, doneLoadMessages: true });
  expect(assistant().skip).toBeUndefined();
  await load(20);
  expect(messages()).toHaveLength(0);

  await load(0);
  expect([messages().length, assistant().skip, assistant().doneLoadMessages]).toEqual([20, 0, false]);
  await load(20);
  await load(20);
  expect(messages()).toHaveLength(40);
  standin().order('/chatbot/conversation', { status: 500 });
  await load(40);
  expect(assistant()).toMatchObject({ skip: 20, doneLoadMessages: false });
  await load(40);
  await load(60);
  expect([messages().length, assistant().doneLoadMessages]).toEqual([50, true]);

  // The listener asks without messages: an open talk stays
  await load(0, { take: 0 });
  expect(messages()).toHaveLength(50);
  await load(0, { again: true });
  expect([messages().length, assistant().skip]).toEqual([50, 60]);
  await load(0);
  expect([messages().length, assistant().skip]).toEqual([20, 0]);
});

it('adds own words in their order, and shows another conversation whole', async () => {
  await load(0);
  say('a', 'b');
  expect(assistant()).toMatchObject({ state: 'sent', lastContent: 'b' });
  expect(contents().slice(-2)).toEqual(['a', 'b']);
  answer('Dạ');
  expect(assistant().state).toBe('idle');

  const other = { conversationId: 'other', messages: [{ content: 'x' }] };
  standin().order('/chatbot/conversation', { body: { result: 'success', conversation: other } });
  await load(60);
  expect(assistant().conversation).toEqual(other);
});

it('keeps what was said while the first page was on its way, once, and the turn goes on', async () => {
  holds([{ content: 'cũ' }]);
  await load(0);
  holds([{ content: 'cũ' }, { content: 'Alo?', customerId: 'c1' }], 50);
  const page = load(0);
  say('Alo?', 'Còn đó không?');
  await page;
  expect(contents()).toEqual(['cũ', 'Alo?', 'Còn đó không?']);
  expect(assistant().state).toBe('sent');
});

it('leaves out of an older page what new words have pushed into it', async () => {
  await load(0);
  const { conversationId, messages: held } = standin().world.conversations!['customer-100201'];
  const datetime = new Date().toISOString();
  held.push({ content: 'mới', messageType: 'text', datetime, conversationId });
  await load(20);
  held.pop();
  expect(new Set(messages().map((one) => one.datetime)).size).toBe(messages().length);
  expect(messages()).toHaveLength(39);
});

it('says after a broken line what has arrived, and keeps half an answer until the whole one is there', async () => {
  holds([{ content: 'cũ' }]);
  await load(0);
  say('Gói nào rẻ?');
  answer('Gói Velkor', true);
  holds([{ content: 'cũ' }, { content: 'Gói nào rẻ?', customerId: 'c1' }]);
  await load(0, { again: true });
  expect(contents()).toEqual(['cũ', 'Gói nào rẻ?', 'Gói Velkor']);
  holds([{ content: 'cũ' }, { content: 'Gói nào rẻ?', customerId: 'c1' }, { content: 'Gói Velkor Chill' }]);
  await load(0, { again: true });
  expect(contents()).toEqual(['cũ', 'Gói nào rẻ?', 'Gói Velkor Chill']);

  say('Mất hút');
  store.dispatch(PakoAIActions.setChatGPTState('idle'));
  holds([{ content: 'Gói Velkor Chill' }]);
  await load(0);
  expect(messages().at(-1)).toMatchObject({ content: 'Mất hút', sendStatus: 'not_sent' });
});
