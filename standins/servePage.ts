import fs from 'node:fs';
import type { IncomingMessage, ServerResponse } from 'node:http';
import path from 'node:path';
import type { BuildSettings } from '../app/constants/settings';
import zlib from 'node:zlib';
import { ticketKey } from './data/tickets';
import { devSettings, testAccount } from './devSettings';

export interface PageOptions {
  /** Folder of an exported browser build, served under plain "localhost". */
  app?: string;
  /** Laid over the settings of a development build. */
  settings?: Partial<BuildSettings>;
}

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.txt': 'text/plain; charset=utf-8',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
  '.wasm': 'application/wasm',
  '.ico': 'image/x-icon',
};

/** What a web server packs on its way. */
const PACKED = /\.(js|css|json|svg|ttf)$/;
const packed = new Map<string, Buffer>();

function pack(file: string) {
  const key = `${file} ${fs.statSync(file).mtimeMs}`;
  const body = packed.get(key) ?? zlib.gzipSync(fs.readFileSync(file));
  packed.set(key, body);
  return body;
}

/** Serves the exported app; the page is told where its back end is. */
export function servePage(
  req: IncomingMessage,
  res: ServerResponse,
  url: URL,
  { app, settings: given }: PageOptions,
  port: number,
) {
  if (!app)
    return void res.writeHead(404, { 'content-type': 'text/plain' }).end('Only the back end runs here.');
  const root = path.resolve(app);
  const wanted = path.resolve(root, `.${decodeURIComponent(url.pathname)}`);
  const inside = wanted.startsWith(root + path.sep);
  const file = inside && fs.existsSync(wanted) && fs.statSync(wanted).isFile() ? wanted : null;
  if (!file && path.extname(url.pathname)) return void res.writeHead(404).end();
  if (file && !file.endsWith('index.html')) {
    const type = TYPES[path.extname(file)] ?? 'application/octet-stream';
    // Their names say what is in them.
    const isLasting = /^\/(_expo|assets)\//.test(url.pathname);
    const kept = isLasting ? 'max-age=31536000, immutable' : 'max-age=3600';
    const headers = { 'content-type': type, 'cache-control': kept };
    if (PACKED.test(file) && /\bgzip\b/.test(String(req.headers['accept-encoding'])))
      return void res.writeHead(200, { ...headers, 'content-encoding': 'gzip' }).end(pack(file));
    res.writeHead(200, headers);
    return void fs.createReadStream(file).pipe(res);
  }
  const settings = JSON.stringify({
    ...devSettings(port),
    testAccount,
    ticketPrivateKey: ticketKey().privateKey,
    ...given,
  }).replace(/</g, '\\u003c');
  const page = fs
    .readFileSync(path.join(root, 'index.html'), 'utf8')
    .replace('<head>', () => `<head><script>window.VELKOR_SETTINGS=${settings}</script>`);
  res.writeHead(200, { 'content-type': TYPES['.html'], 'cache-control': 'no-store' }).end(page);
}
