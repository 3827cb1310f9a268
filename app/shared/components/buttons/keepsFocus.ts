/** In browsers a pressed button takes the focus from the field in hand, and all that moves with the focus moves under the finger. */
export const keepsFocus = { onMouseDown: (event: Event) => event.preventDefault() } as object;
