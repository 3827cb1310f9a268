import { HttpError, type HttpRequest } from './sendHttp';

/** A reply that is read while it arrives. */
export interface TextReader {
  status: number;
  /** The next piece of text; `done` at the end. It rejects when the connection breaks. */
  read(): Promise<{ done: boolean; value?: string }>;
  cancel(): void;
}

/** Sends a request and resolves as soon as the server answers. Rejects when there is no answer at all. */
export const streamHttp = (request: HttpRequest & { data: string }) =>
  new Promise<TextReader>((answered, fail) => {
    const { method, url, headers = {}, data } = request;
    const xhr = new XMLHttpRequest();
    const broken = () => new HttpError('Network Error', request);
    let taken = 0;
    let ended = false;
    let problem: HttpError | undefined;
    let wake = () => {};

    const reader: TextReader = {
      status: 0,
      async read() {
        while (xhr.responseText.length === taken && !ended) await new Promise<void>((next) => (wake = next));
        if (problem) throw problem;
        const value = xhr.responseText.slice(taken);
        taken += value.length;
        return value ? { done: false, value } : { done: true };
      },
      cancel: () => xhr.abort(),
    };

    xhr.open(method.toUpperCase(), url);
    for (const [name, value] of Object.entries(headers)) xhr.setRequestHeader(name, value);
    xhr.onreadystatechange = () => {
      if (xhr.readyState < xhr.HEADERS_RECEIVED || !xhr.status) return;
      reader.status = xhr.status;
      answered(reader);
    };
    xhr.onprogress = () => wake();
    xhr.onerror = xhr.onabort = () => {
      problem = broken();
      fail(problem);
    };
    xhr.onloadend = () => {
      ended = true;
      wake();
    };
    xhr.send(data);
  });
