import { settings } from '@/constants/settings';
import { chooseInBrowser } from '../chooseInBrowser';
import type { Contact, Contacts } from './types';

/** A browser knows no contacts: the local back end lends it some. */
const load = async () => {
  const reply = await fetch(`http${settings.secure ? 's' : ''}://${settings.apiHost}/phone/contacts`);
  return (await reply.json()) as Contact[];
};

export const contacts: Contacts = {
  pick: async () => chooseInBrowser('Danh bạ', await load(), ({ name }) => name),
};
