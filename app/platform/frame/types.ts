/**
 * On a wide browser window the app shows inside a phone-sized frame. Returns true when it drew the frame:
 * the app itself then starts inside of it.
 */
export type ShowFrame = () => boolean;
