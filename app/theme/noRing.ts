/** Browsers put a ring around what has the focus. Around a text field with its own border, or a whole page, it is odd. */
export const noRing = { outlineStyle: 'solid', outlineWidth: 0 } as const;
