/** Hands an address to the phone: its browser, its dialler, another app. */
export type OpenAddress = (address: string) => void;
