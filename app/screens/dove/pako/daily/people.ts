import type { Contact } from '@/platform/contacts/types';
import { nonAccentVietnamese } from '@/utils/nonAccentVietnamese';
import type { ChosenContact } from '../params';

export interface Section {
  title: string;
  data: Contact[];
}

const firstOf = (text: string | undefined) => Array.from(text ?? '')[0];
export const initialOf = ({ familyName, givenName }: Contact) =>
  firstOf(familyName) ?? firstOf(givenName) ?? '';

/** The contacts by their family name; who has none stands first, under the given name. */
export function sectionsOf(contacts: Contact[]): Section[] {
  const compare = (a = '', b = '') => a.localeCompare(b, 'vi');
  const sorted = [...contacts].sort(
    (a, b) => compare(a.familyName, b.familyName) || compare(a.givenName, b.givenName),
  );
  const sections: Section[] = [];
  for (const contact of sorted) {
    const title = initialOf(contact);
    const last = sections.at(-1);
    if (last?.title === title) last.data.push(contact);
    else sections.push({ title, data: [contact] });
  }
  return sections;
}

const folded = (text: string) => nonAccentVietnamese(text).toLowerCase();

/** Those whose name or number holds the typed text; everybody without one. */
export function matching(sections: Section[], text: string): Section[] {
  if (!text) return sections;
  const wanted = folded(text);
  const isMatch = ({ familyName = '', givenName = '', phoneNumbers }: Contact) =>
    phoneNumbers.some(({ number }) => number.includes(text)) ||
    folded(`${familyName} ${givenName}`).includes(wanted);
  return sections
    .map(({ title, data }) => ({ title, data: data.filter(isMatch) }))
    .filter(({ data }) => data.length);
}

export const toChosen = ({ givenName = '', phoneNumbers, birthday }: Contact): ChosenContact => ({
  name: givenName,
  phone: phoneNumbers[0]?.number,
  birthday: birthday
    ? [birthday.day, birthday.month, birthday.year].filter((part) => part !== undefined).join('/')
    : '',
});
