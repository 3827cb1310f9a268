import { RawReply, success, type Routes } from '../http';
import type { World } from '../world';

declare module '../world' {
  interface World {
    rooms?: Record<string, Room>;
  }
}

/** Where a subscriber and an agent find each other: what each side has written, and who looks on. */
export interface Room {
  document: Record<string, unknown> | null;
  lists: Record<string, unknown[]>;
  watchers: Set<() => void>;
}

const roomsOf = (world: World): Record<string, Room> => (world.rooms ??= {});
export const roomAt = (world: World, path: string): Room =>
  (roomsOf(world)[path] ??= { document: null, lists: {}, watchers: new Set() });

/** The room as it is now, and again after each change. */
async function* changes(room: Room) {
  let wake: () => void = () => {};
  const watcher = () => wake();
  room.watchers.add(watcher);
  try {
    for (;;) {
      const next = new Promise<void>((done) => {
        wake = done;
      });
      yield `data: ${JSON.stringify({ document: room.document, lists: room.lists })}\n\n`;
      await next;
    }
  } finally {
    room.watchers.delete(watcher);
  }
}

/** Plays the data base through which the agent's calls are set up. */
export const routes: Routes = {
  'GET /phone/rooms/:collection/:id': ({ params }, world) =>
    new RawReply(200, changes(roomAt(world, `${params.collection}/${params.id}`)), {
      'content-type': 'text/event-stream',
      'cache-control': 'no-store',
    }),
  /** `document` lays fields over the room's, `item` goes to `list`, and without either the room is deleted. */
  'POST /phone/rooms/:collection/:id': ({ params, body }, world) => {
    const room = roomAt(world, `${params.collection}/${params.id}`);
    if (body?.document) room.document = { ...room.document, ...body.document };
    else if (body?.item) (room.lists[body.list] ??= []).push(body.item);
    else Object.assign(room, { document: null, lists: {} });
    for (const tell of room.watchers) tell();
    return success();
  },
};
