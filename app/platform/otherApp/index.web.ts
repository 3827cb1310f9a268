import { settings } from '@/constants/settings';
import { askBackEnd } from '../askBackEnd';
import type { OpenOtherApp } from './types';

/** The local back end plays the apps of the phone, each with a page of its own. Against a real one there are none. */
export const openOtherApp: OpenOtherApp = async (address) => {
  if (settings.secure) return false;
  const app = await askBackEnd<{ page: string | null }>(`app?link=${encodeURIComponent(address)}`).catch(
    () => null,
  );
  return Boolean(app?.page && window.open(app.page, '_blank'));
};
