/** A school's own name ends it, mostly in two words: in a narrow place they go to the second line together. */
export const wholeEnd = (name?: string | null) =>
  name &&
  String(name)
    .trim()
    .replace(/ (?=\S+$)/, '\u00A0');
