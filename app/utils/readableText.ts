/** Where a server's record usually holds its text; the first is that of the app's language. */
const USUAL = ['vi', 'message', 'text', 'title', 'detail', 'reason'];

/** What can be read of a value that should have been a text: a record of languages, a list of complaints. */
export function readableText(value: unknown): string {
  if (typeof value === 'string') return value;
  if (typeof value === 'number') return String(value);
  if (!value || typeof value !== 'object') return '';
  const usual = USUAL.map((key) => readableText((value as Record<string, unknown>)[key])).find(Boolean);
  return usual ?? Object.values(value).map(readableText).filter(Boolean).join('\n');
}
