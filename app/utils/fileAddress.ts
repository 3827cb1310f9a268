/** The address of a picture on this device, for whom some facilities name only a path. */
export const fileAddress = (path: string) => (/^[a-z]+:/i.test(path) ? path : `file://${path}`);
