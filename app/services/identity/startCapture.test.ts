import { GlobalSettings } from '@/constants/GlobalSettings';
import type { IdentityEvent } from '@/platform/identityCheck/types';
import { appBridge } from '@/services/appBridge';
import { AccountActions } from '@/store/account/AccountSlice';
import { ActivationSubscriberActions } from '@/store/activation/actions';
import { forGift, forSim } from '@/store/activation/ActivationSubscriberSlice';
import { store } from '@/store/store';
import { logIn } from '../../../tests/logIn';
import { until } from '../../../tests/until';
import { withStandin } from '../../../tests/withStandin';
import { CardType, EKYCActions, start_eKYC, takeCapture, type EKYCAction } from './startCapture';

const standin = withStandin();
const navigate = jest.fn();
const capture = jest.fn();
Object.assign(appBridge, { NavigatorUtil: { navigate }, dialogs: { openIdentityCapture: capture } });

const picture = 'data:image/jpeg;base64,eA==';
const card = { frontImg: 'shown', frontImgOrigin: picture, backImgOrigin: picture, cardType: 'CCCDAUTO' };
const uploads = () => standin().requests.filter(({ path }) => /upload/.test(path));

beforeEach(() => {
  jest.clearAllMocks();
  logIn(standin());
  standin().requests.length = 0;
});
afterEach(() => void store.dispatch(AccountActions.logout()));

const REVIEW = 'DoveActivationEkycResultScreen';
it.each<
  [EKYCAction | undefined, slice: 'activationSubscriber' | 'eKYC', path: string, next: unknown[] | null]
>([
  [undefined, 'activationSubscriber', '/cms/user/upload', [REVIEW, undefined]],
  [
    EKYCActions.GiftBox,
    'activationSubscriber',
    '/cms/user/upload',
    [REVIEW, { action: 'GiftBox', id: 7, addressType: 'URBOX' }],
  ],
  [EKYCActions.UpdateInfomation, 'eKYC', '/others/upload-v2', ['DoveUpdateAccountScreen', undefined]],
  [EKYCActions.ExchangeESIM, 'eKYC', '/cms/user/upload', null],
])('a run for %s writes into %s and leads on with the selfie', async (action, slice, path, next) => {
  start_eKYC(null, action, 7, 'URBOX');
  expect(capture).toHaveBeenCalledWith(expect.objectContaining({ cardType: CardType.CCCDAUTO }));
  takeCapture('card_result', JSON.stringify(card));
  expect(navigate).not.toHaveBeenCalled();
  takeCapture('liveness_result', { livenessImg: picture });
  expect(store.getState()[slice].localFile).toEqual({ ...card, livenessImg: picture });
  expect(navigate.mock.calls).toEqual(next ? [next] : []);
  await until(() => uploads().length === 2);
  expect(uploads().every((one) => one.path.endsWith(path))).toBe(true);
  // Whichever is faster comes first.
  const counts = uploads().map(({ body }) => Object.keys(body.files as object).length);
  expect(Math.min(...counts) + Math.max(...counts)).toBe(3);
});

it('changes no picture, no result and no purpose for who only opens the camera', async () => {
  const state = () => store.getState().activationSubscriber;
  store.dispatch(ActivationSubscriberActions.setPhone('0795000111'));
  start_eKYC();
  takeCapture('card_result', card);
  const { localFile, ekycFor, ekycRun } = state();
  expect([localFile, ekycFor]).toEqual([card, forSim('0795000111')]);
  start_eKYC(null, EKYCActions.GiftBox, 7);
  expect(state()).toMatchObject({ localFile, ekycFor, ekycRun });
  takeCapture('card_result', { ...card, frontImg: 'other' });
  expect(state()).toMatchObject({ localFile: { frontImg: 'other' }, ekycFor: forGift(7) });
  expect(state().ekycRun).not.toBe(ekycRun);
});

it('keeps what comes of a face that was taken before its card', async () => {
  start_eKYC();
  takeCapture('liveness_result', { livenessImg: picture });
  takeCapture('card_result', card);
  const state = () => store.getState().activationSubscriber;
  expect(state().localFile).toEqual({ ...card, livenessImg: picture });
  await until(() => state().ekycInfo.ekyc);
});

it.each<[what: string, event: IdentityEvent, data: object, other: string]>([
  ['a card that is taken after it', 'card_result', card, 'image_front'],
  ['another selfie', 'liveness_result', { livenessImg: picture }, 'image_portrait'],
])('forgets what was said of a face, and asks anew, for %s', async (_, event, data, other) => {
  const state = () => store.getState().activationSubscriber;
  start_eKYC();
  takeCapture('card_result', card);
  takeCapture('liveness_result', { livenessImg: picture });
  await until(() => state().ekycInfo.ekyc);
  takeCapture(event, data);
  expect(state().ekycInfo.ekyc).toBeUndefined();
  await until(() => state().ekycInfo.ekyc);
  const asked = standin().requests.filter(({ path }) => path.endsWith('/verify-face'));
  expect(new Set(asked.map(({ body }) => body[other])).size).toBe(2);
  expect(asked).toHaveLength(2);
});

it('shows the one side of a passport twice', async () => {
  start_eKYC(CardType.PASSPORT, EKYCActions.UpdateInfomation);
  takeCapture('card_result', { cardType: 'PASSPORT', frontImgOrigin: picture });
  await until(() => uploads().length);
  const files = Object.values(uploads()[0].body.files) as { name: string }[];
  expect(files.map(({ name }) => name)).toEqual(['fronImg.jpg', 'backImg.jpg']);
});

it.each<[what: string, event: IdentityEvent, data: unknown, user: string, moves: number]>([
  ['leads on with pictures that it cannot read', 'liveness_result', '{', '', 1],
  ['drops what somebody else had taken', 'liveness_result', {}, '100202', 0],
])('%s', (_, event, data, user, moves) => {
  start_eKYC(null, EKYCActions.UpdateInfomation);
  if (user) GlobalSettings.UserId = user;
  takeCapture(event, data);
  expect(navigate).toHaveBeenCalledTimes(moves);
  expect(uploads()).toEqual([]);
});
