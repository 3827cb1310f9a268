import { askBackEnd } from '../askBackEnd';
import { chooseInBrowser } from '../chooseInBrowser';
import type { Contact, Contacts } from './types';

export const contacts: Contacts = {
  pick: async () => chooseInBrowser('Danh bạ', await askBackEnd<Contact[]>('contacts'), ({ name }) => name),
  readAll: () => askBackEnd<Contact[]>('contacts'),
};
