import { withStandin } from '../../../tests/withStandin';
import { DefaultConfig } from '@/store/app/DefaultConfig';
import { store } from '../store';
import { thunkGetConverations } from './operations';
import { PakoAIActions } from './PakoAISlice';

const standin = withStandin();
const assistant = () => store.getState().pakoAI;
const load = (skip: number, take = 20) =>
  store.dispatch(
    thunkGetConverations({ url: DefaultConfig.pakoAIGetConversationUrlV3, chatBotId: 15, take, skip }),
  );
const contents = () => assistant().conversation?.messages.length;

it('pages back to the first words, each page once, and starts anew with the newest', async () => {
  await load(0, 0);
  expect(assistant()).toMatchObject({ customer: { customerId: expect.anything() }, doneLoadMessages: true });
  expect(assistant().skip).toBeUndefined();
  await load(20);
  expect(contents()).toBe(0);

  await load(0);
  expect([contents(), assistant().skip, assistant().doneLoadMessages]).toEqual([20, 0, false]);
  await load(20);
  await load(20);
  expect(contents()).toBe(30);
  standin().order('/chatbot/conversation', { status: 500 });
  await load(40);
  expect(assistant()).toMatchObject({ skip: 20, doneLoadMessages: false });
  await load(40);
  expect(assistant().doneLoadMessages).toBe(true);

  // The listener asks without messages: an open talk stays
  await load(0, 0);
  expect(contents()).toBe(30);
  await load(0);
  expect([contents(), assistant().skip]).toEqual([20, 0]);
});

it('adds own words in their order, and shows another conversation whole', async () => {
  await load(0);
  const own = (content: string) => ({ content, myUserId: 'me', messageType: 'text' });
  store.dispatch(PakoAIActions.appendChatGPTChat([own('a'), own('b')]));
  expect(assistant()).toMatchObject({ state: 'sent', lastContent: 'b' });
  expect(assistant().conversation?.messages.slice(-2)).toMatchObject([{ content: 'a' }, { content: 'b' }]);
  store.dispatch(PakoAIActions.appendChatGPTChat({ content: 'Dạ', messageType: 'text' }));
  expect(assistant().state).toBe('idle');

  const other = { conversationId: 'other', messages: [{ content: 'x' }] };
  standin().order('/chatbot/conversation', { body: { result: 'success', conversation: other } });
  await load(60);
  expect(assistant().conversation).toEqual(other);
});
