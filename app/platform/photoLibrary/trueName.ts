/** What a file begins with says what it holds; a film names its kind behind the length of its first part. */
const BEGINNINGS: [at: number, text: string, ending: string][] = [
  [0, '\xff\xd8\xff', 'jpg'],
  [0, '\x89PNG', 'png'],
  [0, 'GIF8', 'gif'],
  [8, 'WEBP', 'webp'],
  [4, 'ftyphe', 'heic'],
  [4, 'ftypmif1', 'heic'],
  [4, 'ftypqt', 'mov'],
  [4, 'ftyp', 'mp4'],
];

/** How many bytes `trueName` looks at. */
export const HEAD = 12;

/** A file's name with the ending of what it really holds; an unknown content keeps the given one. */
export function trueName(name: string, head: Uint8Array) {
  const text = String.fromCharCode(...head);
  const found = BEGINNINGS.find(([at, beginning]) => text.startsWith(beginning, at));
  return found ? name.replace(/\.\w+$/, `.${found[2]}`) : name;
}
