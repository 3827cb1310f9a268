import { settings } from '@/constants/settings';
import { randomId } from '../randomId';
import type { Rooms } from './types';

interface Now {
  document: Record<string, unknown> | null;
  lists: Record<string, object[] | undefined>;
}

/** The browser has no data base of this kind: the local back end keeps the rooms. */
export const rooms: Rooms = {
  create(collection) {
    const id = randomId();
    const address = `http${settings.secure ? 's' : ''}://${settings.apiHost}/phone/rooms/${collection}/${id}`;
    const write = async (body: object) => {
      const { ok, status } = await fetch(address, {
        method: 'POST',
        headers: { 'content-type': 'application/json' },
        body: JSON.stringify(body),
      });
      if (!ok) throw new Error(`Not written: ${status}`);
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
