import type { Clipboard } from './types';

export const clipboard: Clipboard = {
  setText: async (text) => {
    try {
      await navigator.clipboard.writeText(text);
      return true;
    } catch {
      // Plain pages on the local network have no clipboard of their own.
      const field = Object.assign(document.createElement('textarea'), { value: text });
      document.body.append(field);
      field.select();
      // oxlint-disable-next-line typescript/no-deprecated
      const done = document.execCommand('copy');
      field.remove();
      return done;
    }
  },
};
