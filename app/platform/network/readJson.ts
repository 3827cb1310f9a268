const DEEPEST = 100;

/** The text without what is nested deeper than that. The last text of a broken reply may lack its closing sign. */
export function shallow(text: string) {
  let [depth, from, kept] = [0, 0, ''];
  for (const { 0: part, index } of text.matchAll(/"(?:[^"\\]+|\\.)*"?|[[\]{}]/g)) {
    if (part === '[' || part === '{') {
      if (depth++ === DEEPEST) kept += `${text.slice(from, index)}null`;
    } else if ((part === ']' || part === '}') && --depth === DEEPEST) from = index + 1;
  }
  return kept + text.slice(from);
}

/** Phones refuse JSON that is nested some hundred deep: one friend's odd message would keep its whole conversation away. */
export function readJson(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch (error) {
    if (error instanceof RangeError) return JSON.parse(shallow(text));
    throw error;
  }
}
