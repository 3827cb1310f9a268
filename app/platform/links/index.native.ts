import { Linking } from 'react-native';
import type { Links } from './types';

/**
 * Facebook and Google bring the user back to their login with an address, too, and an iPhone's scene tells everybody of
 * it. Whoever opened that one would only be handed it again, without end.
 */
const isLogin = (address: string) => /^(fb\d|com\.googleusercontent\.)/i.test(address);

export const links: Links = {
  async initial() {
    const address = await Linking.getInitialURL();
    return address && isLogin(address) ? null : address;
  },
  onLink(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => isLogin(url) || listener(url));
    return () => subscription.remove();
  },
};
