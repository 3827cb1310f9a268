import { contacts } from '@/platform/contacts';

export const ContactUtils = { getAllContacts: () => contacts.readAll() };
