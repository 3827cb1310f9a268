import { chooseInBrowser } from '../chooseInBrowser';
import type { SocialPerson, SocialSignIn } from './types';

const people: SocialPerson[] = [
  { uid: 'social-001', email: 'khanhlinh@example.com', displayName: 'Lê Khánh Linh', photoURL: '' },
  { uid: 'social-002', email: 'quocbao@example.com', displayName: 'Phạm Quốc Bảo', photoURL: '' },
  // The back end holds a number for this one, which must be confirmed first.
  { uid: 'social-linked', email: 'minhanh@example.com', displayName: 'Nguyễn Minh Anh', photoURL: '' },
];

const NAMES = { GOOGLE: 'Google', APPLE: 'Apple', FACEBOOK: 'Facebook' };

export const socialSignIn: SocialSignIn = {
  async signIn(provider) {
    const person = await chooseInBrowser(
      `Đăng nhập bằng ${NAMES[provider]}`,
      people,
      ({ displayName, email }) => `${displayName} · ${email}`,
    );
    return person && { profile: { providerData: [person] }, accessToken: `${provider}-${person.uid}` };
  },
  signOut: async () => {},
};
