import { getApp, getApps } from '@react-native-firebase/app';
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
import { settings } from '@/constants/settings';
import { device } from '../device';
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

const isFacebookKnown = Boolean(settings.facebookAppId && settings.facebookClientToken);

/**
 * Its native part throws without an account, so no code of ours but its own login touches it. An iPhone's build with an
 * account starts that part with the app, to bring people back from Facebook.
 */
async function facebook() {
  const library = await import('react-native-fbsdk-next');
  library.Settings.initializeSDK();
  return library;
}

const FacebookLoginHelper = {
  async _loginFacebook() {
    const { AccessToken, AuthenticationToken, LoginManager } = await facebook();
    const nonce = randomUUID();
    const hidden = await digestStringAsync(CryptoDigestAlgorithm.SHA256, nonce);
    const asked = ['public_profile', 'email'];
    const { isCancelled } = await LoginManager.logInWithPermissions(asked, 'enabled', hidden);
    if (isCancelled) return null;
    const token = await AccessToken.getCurrentAccessToken();
    if (token) return identify(FacebookAuthProvider.credential(token.accessToken), token.accessToken);
    // An iPhone that may not track its user only says who they are.
    const limited = await AuthenticationToken.getAuthenticationTokenIOS();
    if (!limited) throw new Error('Something went wrong obtaining access token');
    const { authenticationToken } = limited;
    return identify(FacebookAuthProvider.credential(authenticationToken, nonce), authenticationToken);
  },
  async _logOutFacebook() {
    await quietly(async () => isFacebookKnown && (await facebook()).LoginManager.logOut());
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

/** Google Sign-In learns of this build's accounts when it is first needed. */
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

const known: Record<SocialProvider, () => boolean> = {
  GOOGLE: () =>
    Boolean(settings.googleWebClientId && (device.os === 'android' || settings.googleIosClientId)),
  FACEBOOK: () => isFacebookKnown,
  APPLE: () => device.os === 'ios',
};

export const socialSignIn: SocialSignIn = {
  // Firebase tells who has signed in, whoever the provider is.
  offers: (provider) => getApps().length > 0 && known[provider](),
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
