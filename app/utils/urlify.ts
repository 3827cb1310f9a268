/** The web addresses in a text, or null. */
export const urlify = (text: string): string[] | null => text.match(/\bhttps?:\/\/\S+/gi);
