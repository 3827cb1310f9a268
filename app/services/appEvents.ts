import type { ServerValue } from './http/ApiResponse';

/** What parts of the app that don't know each other tell each other. */
interface AppEvents {
  /** The chat server has confirmed an own message: its whole frame. */
  WS: ServerValue;
  /** Somebody wants to talk to the assistant, and there is no link. */
  PAKO_AI_LINK: null;
}

const listeners = new Map<keyof AppEvents, Set<(data: never) => void>>();

export const appEvents = {
  emit<Name extends keyof AppEvents>(name: Name, data: AppEvents[Name]) {
    for (const listener of listeners.get(name) ?? []) listener(data as never);
  },
  /** Gives the way to stop. */
  listen<Name extends keyof AppEvents>(name: Name, listener: (data: AppEvents[Name]) => void) {
    const all = listeners.get(name) ?? new Set();
    listeners.set(name, all.add(listener));
    return () => void all.delete(listener);
  },
};
