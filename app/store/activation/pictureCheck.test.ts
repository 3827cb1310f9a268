import { AccountActions } from '@/store/account/AccountSlice';
import { logIn } from '../../../tests/logIn';
import { until } from '../../../tests/until';
import { withStandin } from '../../../tests/withStandin';
import { store } from '../store';
import { ActivationSubscriberActions as activation, eKYCActions as account } from './actions';
import { forSim, NO_EMAIL } from './ActivationSubscriberSlice';

const standin = withStandin();
const sim = () => store.getState().activationSubscriber;
const bodies = (path: string) =>
  standin()
    .requests.filter((one) => one.path.endsWith(path))
    .map(({ body }) => body);
const photo = (name: string) => ({ uri: 'data:image/jpeg;base64,eA==', type: 'image/jpeg', name });
const card = { files: [photo('front.jpg'), photo('back.jpg')], type: 4 };
const selfie = { files: [photo('face.jpg')], type: 4 };

const stored = (...data: string[]) => ({ body: { errors: null, data } });

beforeEach(async () => {
  standin().clearOrders();
  standin().requests.length = 0;
  logIn(standin());
  store.dispatch(activation.setPhone('795000111'));
  await store.dispatch(activation.checkSubscriber({ phone: '0795000111', serial: '123456' }));
  store.dispatch(activation.setEkycInfo({}));
});
afterEach(() => void store.dispatch(AccountActions.logout()));

it('reads the card and compares the face for the order that was checked', async () => {
  expect(sim()).toMatchObject({ phone: '0795000111', subscriberInfo: { data: { orderCode: 'VK26120001' } } });
  await store.dispatch(activation.ocrCard(card));
  await store.dispatch(activation.verifyFace(selfie));
  await until(() => sim().ekycInfo.cmt && sim().ekycInfo.ekyc);
  expect(sim().ekycInfo).toMatchObject({
    phone: '0795000111',
    cmt: { idNumber: '079304012345' },
    ekyc: { verifyResult: { faceSim: 96.4 } },
  });
  const { image_front, image_back, image_liveness } = sim().serverFile;
  const order = { orderCode: 'VK26120001', phone: '0795000111' };
  expect(bodies('/check-cmt')).toEqual([{ ...order, image_front, image_back }]);
  expect(bodies('/verify-face')).toEqual([{ ...order, image_front, image_portrait: image_liveness }]);
});

it('compares the face with the card of the same run, however late that is stored', async () => {
  standin().order('/cms/user/upload', { delay: 300, ...stored('new-front', 'new-back') });
  const reading = store.dispatch(activation.ocrCard(card));
  await until(() => bodies('/upload').length === 1);
  await store.dispatch(activation.verifyFace(selfie));
  await reading;
  await until(() => bodies('/verify-face').length);
  expect(bodies('/verify-face')).toMatchObject([{ image_front: 'new-front' }]);
});

it('forgets the pictures and late answers of a run once another has begun', async () => {
  standin().order('/check-cmt', { delay: 200, body: { errors: null, data: { fullName: 'NGƯỜI KHÁC' } } });
  await store.dispatch(activation.ocrCard(card));
  standin().order('/cms/user/upload', { delay: 200, ...stored('old-front') });
  const late = store.dispatch(activation.ocrCard(card));
  store.dispatch(activation.setEkycInfo({}));
  expect(sim()).toMatchObject({ serverFile: {}, ekycInfo: { phone: '0795000111' } });
  await late;
  await new Promise((done) => setTimeout(done, 250));
  expect(sim()).toMatchObject({ serverFile: {}, ekycInfo: { phone: '0795000111' } });
  expect(sim().ekycInfo.cmt).toBeUndefined();

  // A corrected address belongs to the run that read it
  store.dispatch(activation.updateServerFile({ image_front: 'front' }));
  store.dispatch(activation.setEkycInfo({ cmt: { address: 'Huế' } }));
  expect(sim().serverFile).toEqual({ image_front: 'front' });
});

const unread = { errors: [{ code: '00', message: 'Xảy ra ngoại lệ trong quá trình xử lý' }] };
const told = { errors: [{ code: 7, message: 'Ảnh bị loá' }] };
it.each<[what: string, path: string, answer: object, recorded: object]>([
  ['the upload is refused', '/cms/user/upload', { body: told }, told],
  ['the upload gets lost', '/cms/user/upload', { drop: true }, unread],
  ['the upload brings no address', '/cms/user/upload', stored(), unread],
  ['the card is refused', '/check-cmt', { body: told }, told],
  ['the answer gets lost', '/check-cmt', { loseReply: true }, unread],
  ['the session is refused', '/check-cmt', { body: { errors: [], data: null } }, unread],
])('says in the result why there is none: %s', async (_, path, answer, recorded) => {
  standin().order(path, answer);
  await store.dispatch(activation.ocrCard(card));
  await until(() => sim().ekycInfo.cmt);
  expect(sim().ekycInfo.cmt).toMatchObject(recorded);
});

it('fails the face together with the card that it needs', async () => {
  standin().order('/cms/user/upload', { drop: true });
  await store.dispatch(activation.ocrCard(card));
  await store.dispatch(activation.verifyFace(selfie));
  expect(sim().ekycInfo).toMatchObject({ cmt: unread, ekyc: unread });
  expect(bodies('/verify-face')).toEqual([]);
});

it("asks for a gift under the winner's own number", async () => {
  await store.dispatch(activation.ocrCardGiftBox({ ...card, ekycTransactionId: 42 }));
  await store.dispatch(activation.verifyFaceGiftBox({ ...selfie, ekycTransactionId: 42 }));
  await until(() => sim().ekycInfo.ekyc);
  const winner = { phone: '0912345678', orderCode: '0912345678', transactionId: 42 };
  expect(bodies('/xac-minh-qua/ocr')).toMatchObject([winner]);
  expect(bodies('/xac-minh-qua/verify-face')).toMatchObject([winner]);
});

it("keeps all of an account's pictures, in whatever order they are stored", async () => {
  store.dispatch(account.setEkycInfo({}));
  standin().order('/upload-v2', { delay: 200, ...stored('front') });
  const reading = store.dispatch(account.ocrCard({ ...card, type: 3 }));
  await until(() => bodies('/upload-v2').length === 1);
  standin().order('/upload-v2', stored('selfie'));
  await store.dispatch(account.verifyFace({ ...selfie, type: 3 }));
  await reading;
  await until(() => store.getState().eKYC.ekycInfo.ekyc);
  expect(store.getState().eKYC.serverFile).toEqual({ image_front: 'front', image_liveness: 'selfie' });
  expect(bodies('/others/check-cmt')).toEqual([{ file1_path: 'front', file1_type: 0, file1_name: 'cmndMT' }]);
  expect(bodies('/others/verify-face')).toMatchObject([{ file1_path: 'front', file3_path: 'selfie' }]);
  await store.dispatch(account.ocrCard({ ...card, type: 1 }));
  expect(bodies('/cms/user/upload')).toMatchObject([{ fields: { type: '1' } }]);
});

it('leaves no card and no signature to who has the phone after a logout, not even late ones', async () => {
  store.dispatch(account.setEkycInfo({}));
  standin().order('/upload-v2', { delay: 200, ...stored('front') });
  const reading = store.dispatch(account.ocrCard({ ...card, type: 3 }));
  store.dispatch(account.setLocalFile({ frontImg: 'front.jpg' }));
  store.dispatch(account.setSignature('data:image/png;base64,AA'));
  store.dispatch(AccountActions.logout());
  await reading;
  const { localFile, serverFile, ekycInfo, signature } = store.getState().eKYC;
  expect({ localFile, serverFile, ekycInfo, signature }).toEqual({
    localFile: {},
    serverFile: {},
    ekycInfo: {},
    signature: null,
  });
});

it('asks the owner of an eSIM for an address, unless one is known', async () => {
  const check = async (data: object) => {
    standin().order('/check-order-code', { body: { errors: null, data } });
    await store.dispatch(activation.checkSubscriber({ phone: '0795000111', serial: '1' }));
    return sim().email;
  };
  expect(await check({ simType: 'PHY' })).toContain('@');
  expect(await check({ simType: 'ESIM' })).toBe('');
  expect(await check({ simType: 'ESIM', custEmail: 'an@example.com' })).toBe('an@example.com');
});

it('keeps nothing of one SIM for the next, nor of a SIM for a gift', async () => {
  const check = (phone: string, data: object) => {
    standin().order('/check-order-code', { delay: 50, body: { errors: null, data } });
    store.dispatch(activation.setPhone(phone));
    return store.dispatch(activation.checkSubscriber({ phone, serial: '1' }));
  };
  await check('0795000111', { orderCode: 'A', custEmail: 'an@example.com' });
  store.dispatch(activation.setContactPhone('0901234567'));
  store.dispatch(activation.setEkycInfo({ cmt: { fullName: 'AN' } }));
  store.dispatch(activation.setEkycFor(forSim('0795000111')));
  await check('0795000112', { orderCode: 'B' });
  expect(sim()).toMatchObject({ ekycInfo: {}, ekycFor: '', email: NO_EMAIL, contactPhone: '0' });
  expect(sim().ekycInfo.cmt).toBeUndefined();

  // Who picks the phone up after a logout can't use the card that was shown on it.
  store.dispatch(activation.setEkycFor(forSim('0795000112')));
  store.dispatch(AccountActions.logout());
  expect(sim().ekycFor).toBe('');

  // An order serves the number that it was checked for, and an answer that comes after another one was typed nobody.
  const late = check('0795000113', { orderCode: 'C' });
  store.dispatch(activation.setPhone('0795000114'));
  await late;
  expect(sim()).toMatchObject({ phone: '0795000114', subscriberInfo: null });
});
