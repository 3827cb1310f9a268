/**
 * The phone's back key (in the browser its Back button and Escape). The newest listener is asked first; one that returns true
 * has taken the press. Returns the function that ends the listening.
 */
export type OnBackKey = (listener: () => boolean) => () => void;
