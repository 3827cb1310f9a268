import { showAlert } from '../alert';
import { askBackEnd } from '../askBackEnd';
import { chooseInBrowser } from '../chooseInBrowser';
import type { SocialPerson, SocialSignIn } from './types';

const NAMES = { GOOGLE: 'Google', APPLE: 'Apple', FACEBOOK: 'Facebook' };

export const socialSignIn: SocialSignIn = {
  offers: () => true,
  async signIn(provider) {
    const title = `Đăng nhập bằng ${NAMES[provider]}`;
    const people = await askBackEnd<SocialPerson[]>('social-accounts').catch((error: unknown) => {
      showAlert(title, 'Trình duyệt chưa hỗ trợ cách này. Bạn đăng nhập bằng số điện thoại nhé.');
      throw error;
    });
    const name = ({ displayName, email }: SocialPerson) => `${displayName} · ${email}`;
    const person = await chooseInBrowser(title, people, name);
    return person && { profile: { providerData: [person] }, accessToken: `${provider}-${person.uid}` };
  },
  signOut: async () => {},
};
