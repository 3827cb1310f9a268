/** Files of this phone by the address under which a server keeps them since. */
const copies = new Map<string, string>();

export const keepLocalCopy = (address: string, uri: string) => void copies.set(address, uri);

/** The files go with who has chosen them. */
export const forgetLocalCopies = () => copies.clear();

/** A picture that was sent from here needn't be fetched again while the app runs. */
export const localCopyOf = (address: string) => copies.get(address) ?? address;
