import type { IncomingMessage } from 'node:http';
import type { World } from './world';

/** One request as a stand-in's route sees it. */
export interface StandinRequest {
  method: string;
  /** api, chat or content: which of the three hosts was asked. */
  host: 'api' | 'chat' | 'content';
  path: string;
  query: URLSearchParams;
  headers: IncomingMessage['headers'];
  /** Parsed JSON or form fields; multipart uploads arrive as {fields, files}. */
  // eslint-disable-next-line typescript/no-explicit-any
  body: any;
  params: Record<string, string>;
  /** The subscriber whose personal secret came with the request, if it is a live one. */
  userId: string | null;
  time: string;
}

/** A field that a caller sends as text or number; anything else reads as empty. */
export const textOf = (value: unknown) =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';

/** A route answers with a JSON body, or with a status, headers and a raw body of its own. */
export class RawReply {
  constructor(
    public status: number,
    public body: unknown,
    public headers: Record<string, string> = {},
  ) {}
}

/** For whoever reads no reply. */
export const heard = () => new RawReply(200, '');

export type Handler = (request: StandinRequest, world: World) => unknown;

/** 'POST /api/auth/login': handler. A path may hold ':name' fields. */
export type Routes = Record<string, Handler>;

/** The main API's envelopes. */
export const ok = (data: unknown = true, more: object = {}) => ({
  errors: null,
  data,
  message: 'Thành công',
  ...more,
});
export const refuse = (message: string, code: string | number = 1) => ({
  errors: [{ code, message }],
  data: null,
  message,
});

/** The chat and content hosts' envelopes. */
export const success = (fields: object = {}) => ({ result: 'success', ...fields });
export const failed = (reason: string, detail = reason) => ({ result: 'failed', reason, detail });

/** The game and contest services' envelopes. */
export const fine = (data: unknown = null) => ({ status: 0, data });
export const bad = (message: string, status = 1, more: object = {}) => ({ status, message, ...more });
