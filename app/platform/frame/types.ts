/**
 * On a wide browser window the app shows inside a phone-sized frame, and in nobody else's. Returns true where it doesn't
 * start: around that frame, and in any other one.
 */
export type ShowFrame = () => boolean;
