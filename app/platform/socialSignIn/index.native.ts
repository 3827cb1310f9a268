import { getApp } from '@react-native-firebase/app';
import {
  AppleAuthProvider,
  FacebookAuthProvider,
  getAuth,
  GoogleAuthProvider,
  signInWithCredential,
  signOut,
} from '@react-native-firebase/auth';
import { GoogleSignin, isSuccessResponse, statusCodes } from '@react-native-google-signin/google-signin';
import * as Apple from 'expo-apple-authentication';
import { CryptoDigestAlgorithm, digestStringAsync, randomUUID } from 'expo-crypto';
import { AccessToken, LoginManager, Settings } from 'react-native-fbsdk-next';
import { settings } from '@/constants/settings';
import type { SocialPerson, SocialProvider, SocialSignIn, SocialSignInResult } from './types';

type Credential = Parameters<typeof signInWithCredential>[1];

const auth = () => getAuth(getApp());

/** The identity service turns the provider's token into a record of the user. */
const identify = async (credential: Credential, accessToken: string): Promise<SocialSignInResult> => {
  const { user } = await signInWithCredential(auth(), credential);
  return { profile: { providerData: user.providerData as unknown as SocialPerson[] }, accessToken };
};

const quietly = async (work: () => unknown) => {
  try {
    await work();
  } catch (error) {
    console.warn('[socialSignIn]', error);
  }
};

const GoogleLoginHelper = {
  async _signIn() {
    await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: true });
    const reply = await GoogleSignin.signIn();
    const idToken = isSuccessResponse(reply) ? reply.data.idToken : null;
    return idToken ? identify(GoogleAuthProvider.credential(idToken), idToken) : null;
  },
  async _singOut() {
    await quietly(() => signOut(auth()));
    await quietly(() => GoogleSignin.revokeAccess());
    await quietly(() => GoogleSignin.signOut());
  },
};

const FacebookLoginHelper = {
  async _loginFacebook() {
    const { isCancelled } = await LoginManager.logInWithPermissions(['public_profile', 'email']);
    if (isCancelled) return null;
    const token = await AccessToken.getCurrentAccessToken();
    if (!token) throw new Error('Something went wrong obtaining access token');
    return identify(FacebookAuthProvider.credential(token.accessToken), token.accessToken);
  },
  async _logOutFacebook() {
    await quietly(() => LoginManager.logOut());
    await quietly(() => signOut(auth()));
  },
};

const AppleLoginHelper = {
  async _signIn() {
    const nonce = randomUUID();
    const reply = await Apple.signInAsync({
      requestedScopes: [Apple.AppleAuthenticationScope.FULL_NAME, Apple.AppleAuthenticationScope.EMAIL],
      nonce: await digestStringAsync(CryptoDigestAlgorithm.SHA256, nonce),
    });
    const { identityToken, fullName } = reply;
    if (!identityToken) throw new Error('Apple Sign-In failed - no identify token returned');
    const result = await identify(AppleAuthProvider.credential(identityToken, nonce), identityToken);
    const [person, ...others] = result.profile.providerData;
    if (!person) return result;
    // Apple tells the name at the first sign-in only.
    const displayName = [fullName?.familyName, fullName?.givenName].filter(Boolean).join(' ');
    const named = { ...person, displayName: displayName || person.displayName };
    return { ...result, profile: { providerData: [named, ...others] } };
  },
  _signOut: () => quietly(() => signOut(auth())),
};

/** Google Sign-In and Facebook Login learn of this build's accounts when they are first needed. */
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
  GOOGLE: GoogleLoginHelper._signIn,
  FACEBOOK: FacebookLoginHelper._loginFacebook,
  APPLE: AppleLoginHelper._signIn,
};
const signOuts: Record<SocialProvider, () => Promise<void>> = {
  GOOGLE: GoogleLoginHelper._singOut,
  FACEBOOK: FacebookLoginHelper._logOutFacebook,
  APPLE: AppleLoginHelper._signOut,
};

const wasCancelled = (error: unknown) =>
  ['ERR_REQUEST_CANCELED', statusCodes.SIGN_IN_CANCELLED].includes((error as { code?: string }).code ?? '');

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
    await signOuts[provider]();
  },
};
