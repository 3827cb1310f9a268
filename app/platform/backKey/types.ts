/**
 * The phone's back key (Escape in the browser). The newest listener is asked first; one that returns true
 * has taken the press. Returns the function that ends the listening.
 */
export type OnBackKey = (listener: () => boolean) => () => void;
