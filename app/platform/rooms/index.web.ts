import { settings } from '@/constants/settings';
import { randomId } from '../randomId';
import type { Rooms } from './types';

interface Now {
  document: Record<string, unknown> | null;
  lists: Record<string, object[] | undefined>;
}

const AGAIN = 1000;

/** The browser has no data base of this kind: the local back end keeps the rooms. */
export const rooms: Rooms = {
  create(collection) {
    const id = randomId();
    const address = `http${settings.secure ? 's' : ''}://${settings.apiHost}/phone/rooms/${collection}/${id}`;
    const send = (body: object) =>
      fetch(address, {
        method: 'POST',
        headers: { 'content-type': 'application/json' },
        body: JSON.stringify(body),
      });
    let last: Promise<unknown> = Promise.resolve();
    /** As on phones, what is written without a line leaves when it is back, in its order. */
    const write = (body: object) => {
      const work = last.then(async () => {
        let reply = await send(body).catch(() => null);
        while (!reply) {
          await new Promise((done) => setTimeout(done, AGAIN));
          reply = await send(body).catch(() => null);
        }
        if (!reply.ok) throw new Error(`Not written: ${reply.status}`);
      });
      last = work.catch(() => {});
      return work;
    };
    const watch = (tell: (now: Now) => void) => {
      const source = new EventSource(address);
      source.onmessage = ({ data }: MessageEvent<string>) => tell(JSON.parse(data) as Now);
      return () => source.close();
    };
    return {
      id,
      set: (document) => write({ document }),
      add: (list, item) => write({ list, item }),
      follow: (tell) => watch(({ document }) => tell(document ?? undefined)),
      followList(list, tell) {
        let known = 0;
        return watch(({ lists }) => {
          const entries = lists[list] ?? [];
          for (const entry of entries.slice(known)) tell(entry);
          known = entries.length;
        });
      },
      remove: () => write({}),
    };
  },
};
