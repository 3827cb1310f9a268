/** Hands a link to the app that it belongs to. False: no such app is on the phone, or it didn't open. */
export type OpenOtherApp = (address: string) => Promise<boolean>;
