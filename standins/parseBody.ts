import type { IncomingMessage } from 'node:http';

const MOST = 32 * 1024 * 1024;

export interface UploadedFile {
  name: string;
  type: string;
  content: Buffer;
}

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

/** Byte for byte: file contents stay as they are, names and texts are read as UTF-8. */
function parseForm(bytes: Buffer, type: string) {
  const fields: Record<string, string> = {};
  const files: Record<string, UploadedFile> = {};
  const boundary = /boundary="?([^";]+)/.exec(type)?.[1];
  const utf8 = (text: string) => Buffer.from(text, 'latin1').toString('utf8');
  for (const part of boundary ? bytes.toString('latin1').split(`--${boundary}`).slice(1, -1) : []) {
    const start = part.indexOf('\r\n\r\n');
    const head = utf8(part.slice(0, start));
    const content = part.slice(start + 4, -2);
    const name = / name="([^"]*)"/.exec(head)?.[1] ?? '';
    const file = / filename="([^"]*)"/.exec(head)?.[1];
    if (file === undefined) fields[name] = utf8(content);
    else
      files[files[name] ? `${name}${Object.keys(files).length}` : name] = {
        name: file,
        type: /content-type: *(.*)/i.exec(head)?.[1] ?? '',
        content: Buffer.from(content, 'latin1'),
      };
  }
  return { fields, files };
}

/** JSON and form bodies become records; uploads become {fields, files}; anything else stays text. */
export async function parseBody(req: IncomingMessage): Promise<unknown> {
  const bytes = await read(req);
  if (!bytes.length) return undefined;
  const type = req.headers['content-type'] ?? '';
  if (type.includes('multipart/form-data')) return parseForm(bytes, type);
  const text = bytes.toString('utf8');
  if (type.includes('x-www-form-urlencoded')) return Object.fromEntries(new URLSearchParams(text));
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
