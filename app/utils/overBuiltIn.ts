type Fields = Record<string, unknown>;

export const formOf = (value: unknown) =>
  Array.isArray(value) ? 'list' : typeof value === 'object' && value !== null ? 'record' : typeof value;

/**
 * What a server has sent over what the app is built with, key by key at any depth. A null, another form and an empty list
 * count as not sent. Keys that only the server knows are added.
 */
export function overBuiltIn<Value>(builtIn: Value, sent: unknown): Value {
  if (builtIn === undefined) return (sent ?? undefined) as Value;
  if (formOf(sent) !== formOf(builtIn) || (Array.isArray(sent) && !sent.length)) return builtIn;
  if (formOf(sent) !== 'record') return sent as Value;
  const all = { ...builtIn } as Fields;
  for (const [key, value] of Object.entries(sent as Fields)) all[key] = overBuiltIn(all[key], value);
  return all as Value;
}
