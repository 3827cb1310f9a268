import { getApp } from '@react-native-firebase/app';
import {
  AppleAuthProvider,
  FacebookAuthProvider,
  getAuth,
  GoogleAuthProvider,
  signInWithCredential,
  signOut,
} from '@react-native-firebase/auth';
import { GoogleSignin, isSuccessResponse } from '@react-native-google-signin/google-signin';
import * as Apple from 'expo-apple-authentication';
import { randomUUID } from 'expo-crypto';
import { AccessToken, LoginManager, Settings } from 'react-native-fbsdk-next';
import { settings } from '@/constants/settings';
import { sha256Hex } from '@/utils/sha256Hex';
import type { SocialPerson, SocialProvider, SocialSignIn, SocialSignInResult } from './types';

type Credential = Parameters<typeof signInWithCredential>[1];

const auth = () => getAuth(getApp());

/** The identity service turns the provider's token into a record of the user. */
const identify = async (credential: Credential, accessToken: string): Promise<SocialSignInResult> => {
  const { user } = await signInWithCredential(auth(), credential);
  return { profile: { providerData: user.providerData as unknown as SocialPerson[] }, accessToken };
};

/** Loads Google Sign-In and Facebook Login with the accounts of this build, when they are first needed. */
let prepared = false;
const prepare = () => {
  if (prepared) return;
  prepared = true;
  const { googleWebClientId, googleIosClientId } = settings;
  GoogleSignin.configure({
    scopes: ['email'],
    offlineAccess: true,
    webClientId: googleWebClientId,
    iosClientId: googleIosClientId,
  });
  Settings.initializeSDK();
};

const signIns: Record<SocialProvider, () => Promise<SocialSignInResult | null>> = {
  async GOOGLE() {
    await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: true });
    const reply = await GoogleSignin.signIn();
    const idToken = isSuccessResponse(reply) ? reply.data.idToken : null;
    return idToken ? identify(GoogleAuthProvider.credential(idToken), idToken) : null;
  },
  async FACEBOOK() {
    const { isCancelled } = await LoginManager.logInWithPermissions(['public_profile', 'email']);
    if (isCancelled) return null;
    const token = await AccessToken.getCurrentAccessToken();
    if (!token) throw new Error('Something went wrong obtaining access token');
    return identify(FacebookAuthProvider.credential(token.accessToken), token.accessToken);
  },
  async APPLE() {
    const nonce = randomUUID();
    const reply = await Apple.signInAsync({
      requestedScopes: [Apple.AppleAuthenticationScope.FULL_NAME, Apple.AppleAuthenticationScope.EMAIL],
      nonce: sha256Hex(nonce),
    });
    if (!reply.identityToken) throw new Error('Apple Sign-In failed - no identify token returned');
    const result = await identify(AppleAuthProvider.credential(reply.identityToken, nonce), reply.identityToken);
    const [person] = result.profile.providerData;
    const { familyName, givenName } = reply.fullName ?? {};
    // Apple tells the name at the first sign-in only.
    const displayName = [familyName, givenName].filter(Boolean).join(' ') || person?.displayName;
    return { ...result, profile: { providerData: person ? [{ ...person, displayName }] : [] } };
  },
};

const wasCancelled = (error: unknown) =>
  ['ERR_REQUEST_CANCELED', 'SIGN_IN_CANCELLED'].includes((error as { code?: string }).code ?? '');

export const socialSignIn: SocialSignIn = {
  async signIn(provider) {
    prepare();
    try {
      return await signIns[provider]();
    } catch (error) {
      if (wasCancelled(error)) return null;
      throw error;
    }
  },
  async signOut(provider) {
    prepare();
    const quietly = (work: () => unknown) => Promise.resolve().then(work).catch(() => {});
    await quietly(() => signOut(auth()));
    if (provider === 'FACEBOOK') await quietly(() => LoginManager.logOut());
    if (provider === 'GOOGLE') {
      await quietly(() => GoogleSignin.revokeAccess());
      await quietly(() => GoogleSignin.signOut());
    }
  },
};
