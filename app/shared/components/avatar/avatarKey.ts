/** Under it `useWish` gives the picture that is on its way to the server. */
export const AVATAR_KEY = 'avatar';
