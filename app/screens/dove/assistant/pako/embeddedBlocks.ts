export interface TableCell {
  text?: string;
  /** Address of a picture before the words. */
  icon?: string | null;
  /** Sent as the user's next message. */
  customData?: string;
}

export interface PackageCell {
  packageName?: string;
  packageVolume?: string;
  packageDuration?: string;
  customData?: string;
}

export interface Grid<Cell> {
  row: number;
  column: number;
  items: { id?: string | number; data?: Cell }[];
}

export type PakoAIEmbeddedBlock =
  { type: 'table'; data: Grid<TableCell> } | { type: 'packageTable'; data: Grid<PackageCell> };

const BLOCK = /(\$\{[\s\S]*?\}\$)/;

/** Words and blocks in turn; a piece of words may be empty. */
export const piecesOf = (content: string) => content.split(BLOCK);
export const isBlock = (piece: string) => piece.startsWith('${') && piece.endsWith('}$');

/** An answer on its way may end in the middle of a block, which nobody wants to read. */
export function withoutOpenBlock(content: string) {
  const at = content.lastIndexOf('${');
  return at >= 0 && !content.includes('}$', at) ? content.slice(0, at) : content.replace(/\$$/, '');
}

const braced = (text: string) => (text.trim().startsWith('{') ? text : `{${text}}`);

function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

/** Services write blocks by hand, with the quotes and words of other languages. */
function repaired(text: string) {
  const whole = braced(
    text
      .replaceAll("'", '"')
      .replace(/\bNone\b/g, 'null')
      .replace(/\bTrue\b/g, 'true')
      .replace(/\bFalse\b/g, 'false'),
  )
    .replace(/([{,] *)"?(\w+)"? *:/g, '$1"$2":')
    .replace(/"icon": *(https?:\/\/[^",\s}]+)/g, '"icon": "$1"');
  return whole.slice(0, whole.lastIndexOf('}') + 1);
}

/** What a block shows, or null when nobody can read it. */
export function parseBlock(piece: string): PakoAIEmbeddedBlock | null {
  const inner = /\$\{([\s\S]+?)\}\$/.exec(piece)?.[1];
  if (!inner?.trim()) return null;
  const line = inner.replace(/\s+/g, ' ').trim();
  const found = [() => braced(inner), () => braced(line), () => repaired(line)].reduce<unknown>(
    (block, next) => block ?? parse(next()),
    undefined,
  );
  const { type, data } = (found ?? {}) as Partial<PakoAIEmbeddedBlock>;
  const isKnown = type === 'table' || type === 'packageTable';
  return isKnown && Array.isArray(data?.items) ? (found as PakoAIEmbeddedBlock) : null;
}

/** The cells line by line; what lies beyond the grid isn't drawn. */
export function linesOf<Cell>({ row, column, items }: Grid<Cell>) {
  const [rows, columns] = [Math.floor(Number(row)), Math.floor(Number(column))];
  if (!(rows > 0 && columns > 0)) return [];
  const count = Math.min(rows, Math.ceil(items.length / columns));
  return Array.from({ length: count }, (_, r) =>
    items.slice(r * columns, (r + 1) * columns).filter((one) => one?.data),
  );
}
