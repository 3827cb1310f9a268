export interface ContactNumber {
  number: string;
  /** Its label in the contacts: mobile, home and the like. */
  type: string;
}

export interface Contact {
  name: string;
  /** The parts of the name, as far as the contact keeps them apart. */
  familyName?: string;
  givenName?: string;
  /** Months count from 1; many leave out the year. */
  birthday?: { day: number; month: number; year?: number };
  emails: { address: string; type?: string }[];
  phoneNumbers: ContactNumber[];
}

export interface Contacts {
  /** Lets the user take one of the phone's contacts; null when they give up. */
  pick(): Promise<Contact | null>;
  /** The whole address book, for who has allowed it. */
  readAll(): Promise<Contact[]>;
}
