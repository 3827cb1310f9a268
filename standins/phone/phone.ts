import type { IncomingMessage, ServerResponse } from 'node:http';
import { now } from '../clock';
import type { StandinEvents } from '../../app/platform/standinEvents';
import type { ChatLine } from '../chat/line';
import type { Mood } from '../chat/assistant';
import { orderFriends, type FriendOrder } from '../chat/friendOrders';
import { tirePet } from '../game/pets';
import { countTask } from '../contest/contestants';
import { openNextLevel } from '../contest/missionMap';
import { playClan, type ClanMove } from '../game/clan';
import { countStep } from '../game/missions';
import { playFriend, type FriendsMove } from '../game/referral';
import { spendData } from '../main/packages';
import type { World } from '../world';
import { judge, waitingCalls, type AgentCall } from './agents';
import { agentPage, friendPage } from './callers';
import { page } from './page';

declare module '../world' {
  interface World {
    ring?: (device: string, signal: StandinEvents['voip']) => void;
    openLink?: (link: string) => void;
    /** The update that the app finds. */
    update?: string;
  }
}

/** How often a silent line says that it is still there (ms). */
const BREATH = 20_000;

/** How long a broken line stays down (ms). */
const OUTAGE = 15_000;

const readText = async (req: IncomingMessage) => {
  let text = '';
  for await (const part of req) text += String(part);
  return text;
};

/**
 * Plays what a phone brings to the app from outside: pushes, links of other apps, updates. The browser's app listens
 * at `phone.<host>/events`; the page `phone.<host>` sends.
 */
export function makePhone(
  world: World,
  line: Pick<ChatLine, 'cut' | 'mend'>,
  withAddresses: (text: string, domain: string) => string,
) {
  /** Their open lines, with the phone's id. */
  const apps = new Map<ServerResponse, string | null>();
  /** What the hosts' names end with. */
  let domain = '';
  /** Where the app's page stands, as its last visit told. */
  let app = '';

  const send = <K extends keyof StandinEvents>(kind: K, data: StandinEvents[K]) => {
    for (const one of apps.keys()) one.write(`event: ${kind}\ndata: ${JSON.stringify(data)}\n\n`);
    return apps.size;
  };

  /** A call's push reaches one phone: an iPhone by the way that raises its call screen. */
  world.ring = (device: string, signal: StandinEvents['voip']) => {
    for (const [one, id] of apps) {
      if (!id?.endsWith(device)) continue;
      const data = JSON.stringify(signal);
      const [kind, payload] = id.startsWith('ios')
        ? ['voip', { uuid: signal.uuid, aps: { payload: signal } }]
        : ['push', { data }];
      one.write(`event: ${kind}\ndata: ${withAddresses(JSON.stringify(payload), domain)}\n\n`);
    }
  };

  // Other apps hand the user back with a link.
  world.openLink = (link: string) => send('link', link);

  const listen = (req: IncomingMessage, res: ServerResponse, device: string | null) => {
    app = req.headers.origin ?? app;
    domain = (req.headers.host ?? '').replace(/^[^.]*\./, '');
    res.writeHead(200, {
      'content-type': 'text/event-stream',
      'cache-control': 'no-store',
      'access-control-allow-origin': '*',
    });
    res.write(': here\n\n');
    apps.set(res, device);
    const breath = setInterval(() => res.write(': here\n\n'), BREATH);
    req.on('close', () => {
      clearInterval(breath);
      apps.delete(res);
    });
  };

  return {
    send,
    /** Whether an app listens. */
    isConnected: () => apps.size > 0,
    /** How many apps and tabs hear what is sent. */
    count: () => apps.size,
    async handle(req: IncomingMessage, res: ServerResponse, url: URL) {
      const answer = (body: unknown, type = 'application/json') =>
        void res
          .writeHead(200, { 'content-type': `${type}; charset=utf-8`, 'access-control-allow-origin': '*' })
          .end(typeof body === 'string' ? body : JSON.stringify(body));

      if (url.pathname === '/events') return listen(req, res, url.searchParams.get('device'));
      if (url.pathname === '/update') return answer({ id: world.update ?? null });
      const hosts = url.host.slice(url.host.indexOf('.') + 1);
      if (url.pathname === '/friend')
        return answer(
          friendPage(world, `chat.${hosts}`, url.searchParams.get('id') ?? undefined),
          'text/html',
        );
      if (url.pathname === '/agent') return answer(agentPage(`api.${hosts}`), 'text/html');
      if (url.pathname === '/agent-calls') return answer(waitingCalls(world));
      if (req.method === 'GET') return answer(page(app || `http://localhost:${url.port}`), 'text/html');

      // Another site's page may not steer the app of a developer who happens to visit it.
      if (req.headers.origin && req.headers.origin !== url.origin) return void res.writeHead(403).end();
      const { kind, data } = JSON.parse(await readText(req)) as { kind: string; data: unknown };
      if (kind === 'popup') world.config = { ...world.config, popupBanner: JSON.stringify(data) };
      else if (kind === 'update') {
        world.update = `update-${now()}`;
        world.config = { ...world.config, expoUpdate: 1 };
      } else if (kind === 'agent') {
        const { id, verdict } = data as AgentCall;
        judge(world, id, verdict);
      } else if (kind === 'pako') world.assistantMood = data as Mood;
      else if (kind === 'assistant') world.config = { ...world.config, newPakoAI: data };
      else if (kind === 'wallet') world.wallet = Boolean(data);
      else if (kind === 'season') world.season = data as World['season'];
      else if (kind === 'friends') orderFriends(world, data as FriendOrder);
      else if (kind === 'clan') {
        const notice = playClan(world, data as ClanMove);
        if (notice) send('push', notice);
      } else if (kind === 'step') {
        const player = world.sessions.at(-1);
        if (player) countStep(world, player.userId);
      } else if (kind === 'tire') tirePet(world, Number(data));
      else if (kind === 'referral') {
        const host = world.sessions.at(-1);
        if (host) playFriend(world, host.userId, data as FriendsMove);
      } else if (kind === 'spendData') {
        const subscriber = world.sessions.at(-1);
        if (subscriber) spendData(world, subscriber.userId);
      } else if (kind === 'contestLevel') openNextLevel(world, Number(data));
      else if (kind === 'contestTask') {
        const student = world.sessions.at(-1);
        if (student) countTask(world, student.userId);
      } else if (kind === 'line') {
        line.cut();
        setTimeout(line.mend, OUTAGE);
      } else send(kind as 'push', data as StandinEvents['push']);
      answer({ apps: apps.size });
    },
  };
}
