import { faces } from './faces';
import type { BringFaces, LoadFonts } from './types';

// The bundler gives a face's address itself where a phone has the number of an asset.
const rule = ([family, face]: [string, unknown]) =>
  `@font-face{font-family:"${family}";src:url("${String(face)}");font-display:swap}`;

/** Nearly every text is written in these: they come before the first one is drawn. */
const FIRST = ['BeVietnamPro-Regular', 'BeVietnamPro-SemiBold'];

const bring = (isWanted: (face: FontFace) => boolean) =>
  document.fonts.forEach((face) => isWanted(face) && void face.load().catch(() => {}));

/** The browser fetches a face when a text first needs it and puts it in place by itself, so nothing waits. */
export const loadFonts: LoadFonts = () => {
  const style = document.createElement('style');
  style.textContent = Object.entries(faces).map(rule).join('');
  document.head.append(style);
  // Some browsers tell the name with its quotes.
  bring(({ family }) => FIRST.includes(family.replaceAll('"', '')));
  return Promise.resolve();
};

export const bringFaces: BringFaces = () => bring(() => true);
