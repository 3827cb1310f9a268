const SCHEME_AND_HOST = /^(velkor:\/\/|(https?|wss?):\/\/[^/?#]*)/i;

/** An address as browsers tell it: without the blanks and the capitals with which somebody has typed it. Other texts only lose blanks. */
export const plainAddress = (text: string) =>
  text.trim().replace(SCHEME_AND_HOST, (start) => start.toLowerCase());
