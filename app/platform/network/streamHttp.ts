import { HttpError, type HttpRequest } from './sendHttp';

/** A reply that is read while it arrives. */
export interface TextReader {
  status: number;
  /** What kind of text it is. */
  type?: string | null;
  /** The next piece of text; `done` at the end. It rejects when the connection breaks. */
  read(): Promise<{ done: boolean; value?: string }>;
  cancel(): void;
}

interface StreamRequest extends HttpRequest {
  data?: string;
  /** Goes without cookies. On phones those of the web views go along with a request. */
  anonymous?: boolean;
}

/** Sends a request and resolves as soon as the server answers. Rejects when there is no answer at all. */
export const streamHttp = (request: StreamRequest) =>
  new Promise<TextReader>((answered, fail) => {
    const { method, url, headers = {}, data, patience, anonymous } = request;
    const xhr = new XMLHttpRequest();
    const broken = () => new HttpError('Network Error', request);
    let taken = 0;
    let silence: ReturnType<typeof setTimeout> | undefined;
    let ended = false;
    let problem: HttpError | undefined;
    let wake = () => {};

    /** A server that says nothing for too long has gone. */
    const listen = () => {
      clearTimeout(silence);
      if (patience) silence = setTimeout(() => xhr.abort(), patience * 1000);
    };
    /** A letter whose bytes haven't all come reads as a sign of its own: it is left for the next piece. */
    const ready = () => (ended ? xhr.responseText : xhr.responseText.replace(/\uFFFD$/, ''));

    const reader: TextReader = {
      status: 0,
      async read() {
        while (ready().length <= taken && !ended) await new Promise<void>((next) => (wake = next));
        if (problem) throw problem;
        const value = ready().slice(taken);
        taken += value.length;
        return value ? { done: false, value } : { done: true };
      },
      cancel: () => xhr.abort(),
    };

    xhr.open(method.toUpperCase(), url);
    for (const [name, value] of Object.entries(headers)) xhr.setRequestHeader(name, value);
    if (anonymous) xhr.withCredentials = false;
    xhr.onreadystatechange = () => {
      if (xhr.readyState < xhr.HEADERS_RECEIVED || !xhr.status) return;
      reader.status = xhr.status;
      reader.type = xhr.getResponseHeader('content-type');
      answered(reader);
    };
    xhr.onprogress = () => {
      listen();
      wake();
    };
    xhr.onerror = xhr.onabort = () => {
      problem = broken();
      fail(problem);
    };
    xhr.onloadend = () => {
      ended = true;
      clearTimeout(silence);
      wake();
    };
    listen();
    xhr.send(data);
  });
