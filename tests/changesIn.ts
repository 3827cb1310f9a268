import type { Standin } from '../standins/server';

/** They change nothing, tell only what was looked at, or say the same again (the badge that one shows off). */
const HARMLESS =
  /get|list|search|find|check|detail|profile|status|config|event|address|history|force-update|app\/open|flex-badge|log$/i;
/** Though their names sound harmless. */
const WRITING = /\/update|getotp|getloginotp|checkin/;

/** The requests that change something at the server, by their paths. */
export const changesIn = (requests: Standin['requests']) =>
  requests
    .filter(({ method }) => method !== 'GET')
    .map((one) => one.path)
    .filter((one) => WRITING.test(one) || !HARMLESS.test(one));
