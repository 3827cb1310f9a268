import { settings } from '@/constants/settings';

/** Address of a catalogue picture on the content host. */
export const picture = (name: string) =>
  `${settings.secure ? 'https' : 'http'}://${settings.contentHost}/packages/${name}.png`;
