export type SocialProvider = 'GOOGLE' | 'APPLE' | 'FACEBOOK';

export interface SocialPerson {
  uid: string;
  email: string;
  displayName: string;
  photoURL?: string | null;
}

export interface SocialSignInResult {
  /** The identity service's record of the user; the first entry is the provider's own. */
  profile: { providerData: SocialPerson[] };
  /** The provider's token, which our server exchanges for a login. */
  accessToken: string;
}

export interface SocialSignIn {
  /** False when this build knows no account of ours there: nobody could sign in. */
  offers(provider: SocialProvider): boolean;
  /** Null when the user gave up; it rejects when the provider failed. */
  signIn(provider: SocialProvider): Promise<SocialSignInResult | null>;
  /** Never rejects: a logout goes on whatever the provider says. */
  signOut(provider: SocialProvider): Promise<void>;
}
