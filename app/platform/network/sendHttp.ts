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
    return JSON.parse(text) as unknown;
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

/** One request over HTTP. Phones and browsers share this interface; the start stays free of a client library. */
export const sendHttp = (request: HttpRequest) =>
  new Promise<HttpReply>((done, fail) => {
    const { method, url, headers = {}, data, asFile, patience = PATIENCE } = request;
    const xhr = new XMLHttpRequest();
    xhr.open(method.toUpperCase(), url);
    for (const [name, value] of Object.entries(headers)) xhr.setRequestHeader(name, value);
    if (asFile) xhr.responseType = 'blob';
    // Pictures and films take their time on a weak line.
    xhr.timeout = patience * 1000 * (asFile || data instanceof FormData ? 6 : 1);
    const lose = (isSlow: boolean) => () => fail(new HttpError('Network Error', request, undefined, isSlow));
    xhr.onerror = xhr.onabort = lose(false);
    xhr.ontimeout = lose(true);
    xhr.onload = () => {
      const body: unknown = asFile ? xhr.response : read(xhr.responseText);
      const reply = { status: xhr.status, headers: headersOf(xhr), data: body };
      if (xhr.status >= 200 && xhr.status < 300) done(reply);
      else fail(new HttpError(`Request failed with status code ${xhr.status}`, request, reply));
    };
    const isPlain = typeof data === 'string' || data instanceof FormData;
    xhr.send(data && !isPlain ? JSON.stringify(data) : (data as string | null | undefined));
  });
