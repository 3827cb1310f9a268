/** Whether a value is the JSON text of a record or a list. */
export function isJSONStringified(value: unknown): value is string {
  try {
    const parsed: unknown = JSON.parse(String(value));
    return typeof parsed === 'object' && parsed !== null;
  } catch {
    return false;
  }
}
