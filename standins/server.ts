import './inVietnam';
import http from 'node:http';
import type { AddressInfo } from 'node:net';
import { by, now } from './clock';
import { RawReply, bad, failed, refuse, type Handler, type StandinRequest } from './http';
import { makeAssistantLine } from './chat/assistantLine';
import { makeLine } from './chat/line';
import { devSettings } from './devSettings';
import { parseBody } from './parseBody';
import { makePhone } from './phone/phone';
import { routes } from './routes';
import { servePage, type PageOptions } from './servePage';
import { makeWorld } from './world';

export interface StandinOptions extends PageOptions {
  port?: number;
  /** Loopback unless someone who knows why names another address. */
  address?: string;
  log?: (line: string) => void;
  /** How far its clock is ahead of this machine's (ms). */
  ahead?: number;
  /** How long each request is on its way (ms). */
  late?: number;
}

/** A reply that tests order in advance: the next request to `path` gets it, `times` times. */
export interface Order {
  /** How its path ends, or whether it is meant. */
  path: string | ((request: StandinRequest) => boolean);
  status?: number;
  body?: unknown;
  delay?: number;
  /** Drops the connection instead of answering. */
  drop?: boolean;
  /** Does what is asked, then drops the connection. */
  loseReply?: boolean;
  /** Answers no earlier. */
  after?: Promise<unknown>;
  /** Tells that the request has come. */
  onHit?: () => void;
  times: number;
}

const matches = (pattern: string[], path: string[]) => {
  if (pattern.length !== path.length) return null;
  const params: Record<string, string> = {};
  for (const [i, part] of pattern.entries()) {
    if (part.startsWith(':')) params[part.slice(1)] = decodeURIComponent(path[i]);
    else if (part !== path[i]) return null;
  }
  return params;
};

const table = Object.entries(routes).map(([key, handler]) => {
  const [method, path] = key.split(' ');
  return { method, path: path.split('/'), handler };
});

const find = (method: string, path: string): { handler: Handler; params: Record<string, string> } | null => {
  const parts = path.split('/');
  for (const row of table) {
    if (row.method !== method) continue;
    const params = matches(row.path, parts);
    if (params) return { handler: row.handler, params };
  }
  return null;
};

const unknown = (host: StandinRequest['host'], path: string) => {
  const text = `Máy chủ thử chưa có ${path}`;
  if (host !== 'api') return failed(text);
  return /^\/api\/(dove|community)/.test(path) ? bad(text) : refuse(text, 404);
};

/** An answer that comes into being while it is sent. */
const isStream = (body: unknown): body is AsyncIterable<string | Uint8Array> =>
  typeof body === 'object' && body !== null && Symbol.asyncIterator in body;

/** Data name the three hosts "api://", "chat://" and "cms://": their addresses depend on the port. */
const withAddresses = (text: string, domain: string) =>
  text.replace(/\b(api|chat|cms):\/\//g, `http://$1.${domain}/`);

/** Starts the local back end: three hosts on one port, told apart by the first label of the host name. */
export async function startStandin(options: StandinOptions = {}) {
  const { port = 0, address = '127.0.0.1', log = () => {}, late } = options;
  const clock = { ahead: options.ahead ?? 0 };
  const world = by(clock, makeWorld);
  const line = by(clock, () => makeLine(world, withAddresses));
  const assistant = by(clock, () => makeAssistantLine(world, withAddresses));
  const phone = by(clock, () => makePhone(world, line, withAddresses));
  const { appSecret } = devSettings(port);
  const requests: StandinRequest[] = [];
  const orders: Order[] = [];
  let gate: { holds: (request: StandinRequest) => boolean; opened: Promise<void> } | null = null;

  const serve: http.RequestListener = async (req, res) => {
    const url = new URL(req.url ?? '/', `http://${req.headers.host ?? 'localhost'}`);
    const label = url.hostname.split('.')[0].replace(/-dev$/, '');
    if (label === 'phone') return phone.handle(req, res, url);
    const host = label === 'chat' ? 'chat' : label === 'cms' ? 'content' : 'api';
    const isPage = !/^(api|chat|cms)(-dev)?$/.test(label);
    if (isPage) return servePage(req, res, url, options, (server.address() as AddressInfo).port);

    const cors = {
      'access-control-allow-origin': '*',
      'access-control-allow-headers': String(req.headers['access-control-request-headers'] ?? '*'),
      'access-control-allow-methods': 'GET,POST,PUT,PATCH,DELETE',
      // The app goes by its servers' time, and browsers keep that to themselves unless told otherwise.
      'access-control-expose-headers': 'date',
      date: new Date(now()).toUTCString(),
      'access-control-max-age': '7200',
    };
    if (req.method === 'OPTIONS') return void res.writeHead(204, cors).end();

    const domain = url.host.slice(url.host.indexOf('.') + 1);
    const send = (status: number, body: unknown, headers: Record<string, string> = {}) => {
      const raw = typeof body === 'string' || body instanceof Uint8Array;
      const type = raw ? 'text/plain; charset=utf-8' : 'application/json; charset=utf-8';
      const text = typeof body === 'string' ? body : JSON.stringify(body);
      res
        .writeHead(status, { 'content-type': type, ...cors, ...headers })
        .end(body instanceof Uint8Array ? body : withAddresses(text, domain));
    };

    /**
     * The connection ends. In front of a browser it does so in the middle of the reply: when no word has come on a
     * connection that served before, browsers send the request once more by themselves.
     */
    const breakOff = () => {
      if (!req.headers['sec-fetch-mode']) return void req.socket.destroy();
      res.writeHead(200, { ...cors, 'content-length': '1000' }).write('{', () => req.socket.destroy());
    };

    try {
      const secret = String(req.headers.apisecret ?? '');
      const session = world.sessions.find((one) => one.apiSecret === secret && secret !== '');
      const request: StandinRequest = {
        method: req.method ?? 'GET',
        host,
        path: url.pathname,
        query: url.searchParams,
        headers: req.headers,
        body: await parseBody(req),
        params: {},
        userId: session && session.expiresAt > now() ? session.userId : null,
        time: new Date(now()).toISOString(),
      };
      if (late) await new Promise((done) => setTimeout(done, late));
      requests.push(request);

      while (gate?.holds(request)) await gate.opened;
      const order = orders.find(({ path }) =>
        typeof path === 'string' ? request.path.endsWith(path) : path(request),
      );
      if (order) {
        if (--order.times <= 0) orders.splice(orders.indexOf(order), 1);
        order.onHit?.();
        if (order.delay) await new Promise((done) => setTimeout(done, order.delay));
        await order.after;
        if (order.drop) return breakOff();
        if (order.status || order.body !== undefined) return send(order.status ?? 200, order.body ?? {});
      }

      // A personal secret that ran out is answered with 401 wherever it comes from, as the real hosts do.
      const personal = secret !== '' && secret !== appSecret && !request.path.endsWith('/auth/refreshlogin');
      if (personal && !request.userId) return send(401, refuse('Phiên đăng nhập đã hết hạn', 401));

      const found = find(request.method, request.path);
      if (!found) {
        log(`? ${request.method} ${host} ${request.path}: no such endpoint yet`);
        return send(200, unknown(host, request.path));
      }
      request.params = found.params;
      const reply = await found.handler(request, world);
      if (order?.loseReply) return breakOff();
      if (reply instanceof RawReply && isStream(reply.body)) {
        res.writeHead(reply.status, { ...cors, ...reply.headers });
        try {
          for await (const piece of reply.body) res.write(piece);
        } catch {
          return void req.socket.destroy();
        }
        return void res.end();
      }
      if (reply instanceof RawReply) return send(reply.status, reply.body, reply.headers);
      send(200, reply);
    } catch (error) {
      log(`! ${req.method} ${url.pathname}: ${(error as Error).stack}`);
      send(500, refuse('Máy chủ thử gặp lỗi', 500));
    }
  };
  /** Anybody's page may ask for an address that is none: its connection ends, not the back end. */
  const safely = async (connection: { destroy(): unknown }, answer: () => unknown) => {
    try {
      await by(clock, answer);
    } catch (error) {
      log(`! ${(error as Error).stack}`);
      connection.destroy();
    }
  };
  const server = http.createServer((req, res) => void safely(res, () => serve(req, res)));

  // The content host plays the assistant's platform, too.
  server.on('upgrade', (request, socket, head) => {
    // Whatever comes in later is answered by this back end's clock, too.
    const emit = socket.emit.bind(socket);
    socket.emit = (...event: Parameters<typeof emit>) => by(clock, () => emit(...event));
    void safely(socket, () =>
      (request.headers.host?.startsWith('cms') ? assistant : line).accept(request, socket, head),
    );
  });

  // A connection closed for idleness just as the app asks again would look like a lost one.
  server.keepAliveTimeout = 0;
  await new Promise<void>((done, fail) => {
    server.once('error', fail);
    server.listen(port, address, done);
  });

  return {
    port: (server.address() as AddressInfo).port,
    server,
    world,
    /** Sends the app pushes and links: `phone.send('push', { title })`. */
    phone,
    /** The chat server's socket: `line.frames`, `line.turn(...)`, `line.cut()`, `line.mend()`. */
    line,
    /** The newer assistant's socket: `assistant.frames`, `assistant.close(1000)`. */
    assistant,
    /** Time passes for it, all at once. For the app as well: `pass` in tests/pass.ts. */
    pass: (ms: number) => void (clock.ahead += ms),
    /** Every request since the start, oldest first. */
    requests,
    /** Orders the answer of the next request whose path ends with `path`, or that a function picks. */
    order: (path: Order['path'], what: Omit<Order, 'path' | 'times'>, times = 1) =>
      void orders.push({ path, times, ...what }),
    clearOrders: () => void orders.splice(0),
    /** Keeps requests waiting, in their order, until the function that it gives is called. */
    hold(holds: (request: StandinRequest) => boolean = () => true) {
      let open = () => {};
      const opened = new Promise<void>((done) => (open = done));
      gate = { holds, opened };
      return () => {
        gate = null;
        open();
      };
    },
    stop: () =>
      new Promise<void>((done) => {
        line.end();
        line.cut();
        assistant.cut();
        server.closeAllConnections();
        server.close(() => done());
      }),
  };
}

export type Standin = Awaited<ReturnType<typeof startStandin>>;
