import { createHash as mockHash } from 'node:crypto';
import { settings } from '@/constants/settings';
import type { SocialSignIn } from './types';

const mockApps: unknown[] = [];
const mockCredential = jest.fn((...given: string[]) => given);
const mockLogIn = jest.fn(async (..._given: unknown[]) => ({ isCancelled: false }));
let mockToken: { accessToken: string } | null;

jest.mock('@react-native-firebase/app', () => ({ getApp: () => ({}), getApps: () => mockApps }));
jest.mock('@react-native-firebase/auth', () => ({
  FacebookAuthProvider: { credential: (...given: string[]) => mockCredential(...given) },
  getAuth: () => ({}),
  signInWithCredential: async () => ({ user: { providerData: [{ uid: '7' }] } }),
}));
jest.mock('@react-native-google-signin/google-signin', () => ({
  GoogleSignin: { configure: () => {} },
  statusCodes: {},
}));
jest.mock('expo-apple-authentication', () => ({}));
jest.mock('expo-crypto', () => ({
  CryptoDigestAlgorithm: { SHA256: 'sha256' },
  randomUUID: () => 'nonce',
  digestStringAsync: async (name: string, text: string) => mockHash(name).update(text).digest('hex'),
}));
jest.mock('react-native-fbsdk-next', () => ({
  Settings: { initializeSDK: () => {} },
  LoginManager: { logInWithPermissions: (...given: unknown[]) => mockLogIn(...given) },
  AccessToken: { getCurrentAccessToken: async () => mockToken },
  AuthenticationToken: { getAuthenticationTokenIOS: async () => ({ authenticationToken: 'openid' }) },
}));

Object.assign(settings, { facebookAppId: '1', facebookClientToken: 'token' });
// Its types are the phones' own.
const { socialSignIn } = jest.requireActual<{ socialSignIn: SocialSignIn }>('./index.native');

test('a phone offers what its build has accounts for, and nothing without Firebase', () => {
  const offered = () => (['GOOGLE', 'FACEBOOK'] as const).filter(socialSignIn.offers);
  expect(offered()).toEqual([]);
  mockApps.push({});
  expect(offered()).toEqual(['FACEBOOK']);
});

test('an iPhone that may not track its user logs in with Facebook’s word on who they are', async () => {
  mockToken = { accessToken: 'full' };
  expect(await socialSignIn.signIn('FACEBOOK')).toMatchObject({ accessToken: 'full' });
  mockToken = null;
  expect(await socialSignIn.signIn('FACEBOOK')).toMatchObject({ accessToken: 'openid' });
  // Facebook learns the digest, Firebase what it was made of.
  const hidden = mockHash('sha256').update('nonce').digest('hex');
  expect([mockLogIn.mock.lastCall?.at(-1), mockCredential.mock.calls]).toEqual([
    hidden,
    [['full'], ['openid', 'nonce']],
  ]);
});
