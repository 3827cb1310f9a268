/**
 * Clears what somebody leaves on the phone outside of the store: what partners' pages have kept in the web views, the
 * notices that the phone still shows, and the pictures that were taken or chosen, cards of identity among them, except
 * for those whose addresses are given. Never fails.
 */
export type ForgetTraces = (kept: string[]) => void;
