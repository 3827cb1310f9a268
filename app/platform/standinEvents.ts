import { settings } from '@/constants/settings';
import { device } from './device';
import { replaceAddress } from './replaceAddress.web';

/** What the local back end plays for the phone: its push service, other apps with links, the update service. */
export interface StandinEvents {
  /** A push has arrived. */
  push: Record<string, unknown>;
  /** The user taps a push in the phone's list. */
  opened: Record<string, unknown>;
  voip: Record<string, unknown>;
  link: string;
}

let line: Promise<EventSource> | undefined;

/** For the browser halves. Only the local back end has such a line; it stands on its page "phone". */
export function onStandinEvent<K extends keyof StandinEvents>(
  kind: K,
  listener: (data: StandinEvents[K]) => void,
) {
  if (settings.secure || typeof EventSource === 'undefined') return () => {};
  line ??= device.uniqueId().then((id) => {
    const address = `http://${settings.apiHost.replace(/^[^.]*/, 'phone')}/events`;
    return new EventSource(`${address}?device=${device.os}-${id}`);
  });
  const take = (event: MessageEvent<string>) => listener(JSON.parse(event.data) as StandinEvents[K]);
  void line.then((source) => source.addEventListener(kind, take));
  return () => void line?.then((source) => source.removeEventListener(kind, take));
}

/** A field of the page's address that plays something once: loading the page again doesn't repeat it. */
export function takeFromAddress(name: string) {
  const url = new URL(location.href);
  const value = url.searchParams.get(name);
  if (value === null) return null;
  url.searchParams.delete(name);
  replaceAddress(url);
  return value;
}
