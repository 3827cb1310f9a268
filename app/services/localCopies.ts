/** Files of this phone by the address under which a server keeps them since. */
const copies = new Map<string, string>();

export const keepLocalCopy = (address: string, uri: string) => void copies.set(address, uri);

/** A picture that was sent from here needn't be fetched again while the app runs. */
export const localCopyOf = (address: string) => copies.get(address) ?? address;
