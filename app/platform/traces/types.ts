/**
 * Clears what somebody leaves on the phone outside of the store: what partners' pages have kept in the web views, and
 * the pictures that were taken or chosen, cards of identity among them. Never fails.
 */
export type ForgetTraces = () => void;
