import { bodyText } from '../http/bodyText';
import { maskReply, maskText } from '../http/maskSecrets';
import type { RawRequest, RecordedRequest } from './recorder';

/** A longer body says only how long it is: taking it apart would cost more than it tells. */
const READ = 200_000;
const SHOWN = 20_000;

const cut = (text: string) =>
  text.length > SHOWN ? `${text.slice(0, SHOWN)}\n… (${text.length} ký tự)` : text;

const read = (text: string, clean: (text: string) => string) =>
  text.length > READ ? `(${text.length} ký tự)` : cut(clean(text));

const cleanReply = (url: string) => (text: string) => {
  try {
    return maskReply(url, JSON.parse(text));
  } catch {
    return maskText(text);
  }
};

export function cleanRequest(raw: RawRequest): Omit<RecordedRequest, 'id'> {
  const { method, url, startedAt, duration, status, headers, body, answer } = raw;
  const { headers: responseHeaders, body: responseBody } = answer();
  return {
    method,
    url: maskText(url),
    startedAt,
    duration,
    status,
    requestHeaders: bodyText(headers),
    requestBody:
      body === null || body === undefined
        ? ''
        : typeof body === 'string'
          ? read(body, maskText)
          : cut(bodyText(body)),
    responseHeaders: responseHeaders.trim(),
    responseBody: read(responseBody, cleanReply(url)),
  };
}
