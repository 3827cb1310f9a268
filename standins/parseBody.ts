import type { IncomingMessage } from 'node:http';

const MOST = 32 * 1024 * 1024;

const read = async (req: IncomingMessage) => {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of req) {
    size += (chunk as Buffer).length;
    if (size > MOST) throw new Error('body too large');
    chunks.push(chunk as Buffer);
  }
  return Buffer.concat(chunks);
};

/** JSON and form bodies become records; uploads become {fields, files}; anything else stays text. */
export async function parseBody(req: IncomingMessage): Promise<unknown> {
  const bytes = await read(req);
  if (!bytes.length) return undefined;
  const type = req.headers['content-type'] ?? '';
  if (type.includes('multipart/form-data')) {
    const form = await new Response(bytes, { headers: { 'content-type': type } }).formData();
    const fields: Record<string, string> = {};
    const files: Record<string, { name: string; type: string; size: number }> = {};
    for (const [name, value] of form as unknown as Iterable<[string, string | File]>) {
      if (typeof value === 'string') fields[name] = value;
      else files[name] = { name: value.name, type: value.type, size: value.size };
    }
    return { fields, files };
  }
  const text = bytes.toString('utf8');
  if (type.includes('x-www-form-urlencoded')) return Object.fromEntries(new URLSearchParams(text));
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
