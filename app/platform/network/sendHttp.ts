import { Platform } from 'react-native';
import { readJson } from './readJson';

/** Follows an upload. */
export interface UploadWatch {
  /** So many more percent of the body have left. */
  onSent: (more: number) => void;
  /** Breaks it off. */
  signal: AbortSignal;
}

export interface HttpRequest {
  method: string;
  url: string;
  headers?: Record<string, string>;
  /** A record leaves as JSON; a form and a text leave as they are. */
  data?: object | string | null;
  /** The body arrives as a file's content. */
  asFile?: boolean;
  /** Seconds that the server may be silent; files get more. */
  patience?: number;
  /** Of a form. */
  watch?: UploadWatch;
}

export interface HttpReply {
  status: number;
  headers: Record<string, string>;
  /** What JSON text says, any other text as it is, an empty text without a body. */
  // eslint-disable-next-line typescript/no-explicit-any
  data: any;
}

/** A reply that reports a failure, or none at all (also none in time): then the message is "Network Error". */
export class HttpError extends Error {
  constructor(
    message: string,
    public request: HttpRequest,
    public response?: HttpReply,
    /** The server was silent for too long: it may still be at work. */
    public isSlow = false,
  ) {
    super(message);
  }
}

const read = (text: string): unknown => {
  try {
    return readJson(text);
  } catch {
    return text;
  }
};

const headersOf = (xhr: XMLHttpRequest) =>
  Object.fromEntries(
    (xhr.getAllResponseHeaders() ?? '')
      .split('\r\n')
      .filter(Boolean)
      .map((line) => [
        line.slice(0, line.indexOf(':')).toLowerCase(),
        line.slice(line.indexOf(':') + 1).trim(),
      ]),
  );

const PATIENCE = 30;

const MB = 2 ** 20;
/** So much of what counts as sent may still lie in buffers on the way (MB), and a weak line needs so long for each (ms). */
const BUFFERS = 4;
const WEAK = 80_000;

/** Calls `end` once an upload has stood still for so long (ms), however long it takes. */
function watchUpload(xhr: XMLHttpRequest, watch: UploadWatch | undefined, silence: number, end: () => void) {
  let timer: ReturnType<typeof setTimeout>;
  let sent = 0;
  // Android phones tell of each byte twice, and of the last ones nothing: a small photo may leave without a word.
  const isAndroid = Platform.OS === 'android';
  const tell = (percent: number) => {
    // A phone that finds its connection dead begins the same request anew.
    watch?.onSent(percent < sent ? percent : percent - sent);
    sent = percent;
  };
  const listen = (loaded = 0) => {
    clearTimeout(timer);
    timer = setTimeout(end, silence + Math.min(Math.floor(loaded / MB), BUFFERS) * WEAK);
  };
  xhr.upload.onprogress = ({ loaded, total, lengthComputable }) => {
    listen(loaded);
    if (lengthComputable) tell(Math.ceil((100 * loaded) / total / (isAndroid ? 2 : 1)));
  };
  xhr.onloadend = () => {
    clearTimeout(timer);
    if (isAndroid && xhr.status) tell(100);
  };
  watch?.signal.addEventListener('abort', () => xhr.abort());
  listen();
}

/** One request over HTTP. Phones and browsers share this interface; the start stays free of a client library. */
export const sendHttp = (request: HttpRequest) =>
  new Promise<HttpReply>((done, fail) => {
    const { method, url, headers = {}, data, asFile, patience = PATIENCE, watch } = request;
    const xhr = new XMLHttpRequest();
    xhr.open(method.toUpperCase(), url);
    for (const [name, value] of Object.entries(headers)) xhr.setRequestHeader(name, value);
    if (asFile) xhr.responseType = 'blob';
    const lose = (isSlow: boolean) => () => fail(new HttpError('Network Error', request, undefined, isSlow));
    if (watch?.signal.aborted) return lose(false)();
    // Pictures and films take their time on a weak line.
    const isUpload = data instanceof FormData;
    const limit = patience * 1000 * (asFile || isUpload ? 6 : 1);
    // Only iPhones count the silence here. Others count the whole request, and a film may take longer.
    if (!isUpload || Platform.OS === 'ios') xhr.timeout = limit;
    xhr.onerror = xhr.onabort = lose(false);
    xhr.ontimeout = lose(true);
    xhr.onload = () => {
      const body: unknown = asFile ? xhr.response : read(xhr.responseText);
      const reply = { status: xhr.status, headers: headersOf(xhr), data: body };
      if (xhr.status >= 200 && xhr.status < 300) done(reply);
      else fail(new HttpError(`Request failed with status code ${xhr.status}`, request, reply));
    };
    // Browsers ask the server first wherever an upload is listened to.
    if (isUpload) {
      watchUpload(xhr, watch, limit, () => {
        lose(true)();
        xhr.abort();
      });
    }
    const isPlain = typeof data === 'string' || isUpload;
    return xhr.send(data && !isPlain ? JSON.stringify(data) : (data as string | null | undefined));
  });
