/** The web addresses in a text, or null. */
export const urlify = (text: unknown): string[] | null => String(text ?? '').match(/\bhttps?:\/\/\S+/gi);
