/*
 * Runs the operations through the real store against a test server and checks what was sent and
 * what the store then holds. Before each test the server's ordered replies are cleared and the
 * user is logged in anew. The store is shared by all the tests, so what one leaves behind is there
 * for the next.
 */
import { store } from '@/store/store';
import { logIn } from '../../tests/logIn';
import { withStandin } from '../../tests/withStandin';
import { callFriend, eKYCUploadFile, thunkChatGPTAction, uploadFile } from './idleOperations';

const standin = withStandin();
/**
 * The body of the latest request whose path ends this way, or undefined if there was none.
 */
const sent = (path: string) => standin().requests.findLast((one) => one.path.endsWith(path))?.body;
/**
 * The pictures differ in name only; their content plays no part in these tests.
 */
const photo = (name: string) => ({ uri: 'data:image/jpeg;base64,eA==', type: 'image/jpeg', name });

beforeEach(() => {
  standin().clearOrders();
  logIn(standin());
});

test('the assistant answers in one piece, and a refusal leaves the question', async () => {
  const { chatgpt } = store.getState().chat;
  // Counted beforehand because the chat may already hold messages; only the growth is compared.
  const before = chatgpt.chats.length;
  const reply = await store.dispatch(thunkChatGPTAction({ message: 'Xin chào' })).unwrap();
  const after = store.getState().chat.chatgpt;
  expect(after.state).toBe('idle');
  // The question is added in either case and the answer only on success, hence 2 or 1.
  expect(after.chats.length - before).toBe(reply.result === 'success' ? 2 : 1);
});

test('three pictures of a SIM’s owner are stored, then checked together', async () => {
  // The order of this list gives each address its role: first front, then back, then face. The
  // check must name the third one as the portrait.
  standin().order('/cms/user/upload', { body: { errors: null, data: ['front', 'back', 'face'] } });
  standin().order('/hoamang/check-cmt-and-ekyc', { body: { errors: null, data: { cmt: { ok: 1 } } } });
  await store.dispatch(uploadFile({ files: ['a', 'b', 'c'].map(photo), type: 4 }));
  expect(sent('/check-cmt-and-ekyc')).toMatchObject({
    image_portrait: 'face',
    image_front: 'front',
    image_back: 'back',
  });
  expect(store.getState().activationSubscriber.ekycInfo).toMatchObject({ cmt: { ok: 1 } });
});

test('an account’s pictures are kept only once the server has them', async () => {
  // The refusal comes first, while nothing is stored yet, so an empty record proves that it left
  // no trace. The same call with an accepting reply then fills it.
  standin().order('/others/upload-v2', { body: { errors: [{ message: 'no' }], data: null } });
  await store.dispatch(eKYCUploadFile({ file: [photo('a')] }));
  expect(store.getState().eKYC.serverFile).toEqual({});
  standin().order('/others/upload-v2', { body: { errors: null, data: ['front'] } });
  await store.dispatch(eKYCUploadFile({ file: [photo('a')] }));
  expect(store.getState().eKYC.serverFile).toMatchObject({ image_front: 'front' });
});

test('a friend’s phone is called in the name that the build gives the service', async () => {
  await callFriend('1002', { type: 'CALL' });
  expect(sent('/user/sendVoipNotification')).toMatchObject({ userId: '1002', serviceId: expect.any(String) });
});
