import type { APIResponseDialogPayload } from './APIResponseDialogPayload';

/** A value as a server sent it that nobody has described yet. Give what you read a type of its own. */
// eslint-disable-next-line typescript/no-explicit-any
export type ServerValue = any;

export interface ApiError {
  code?: string | number;
  message?: string;
}

interface Envelope<Data> {
  errors?: ApiError[] | null;
  data?: Data;
  message?: string | null;
  result?: 'success' | 'failed';
  detail?: string;
  reason?: string;
  status?: number | string;
  code?: number | string;
  /**
   * Stands on every failed transport. False: no word of the server arrived, so nobody knows whether it did what was
   * asked. What costs or counts then asks it: see `sendForSure`.
   */
  answered?: boolean;
  /** Nobody waited for the answer any longer, neither the app nor a gateway: the server may still be at work. */
  isSlow?: boolean;
  /** The server has refused it for a login that ran out, and only the login's renewal got lost. */
  isUndone?: boolean;
  /** It came for a user who has left, and was kept from who is here now: nobody knows what it said. */
  isWithheld?: boolean;
  /** Nothing was sent: a guest has no answer to it, and no failure either. */
  isUnasked?: boolean;
  dialog?: APIResponseDialogPayload;
  /** Shown as a toast. */
  displayMessage?: string;
  /** Zorbit points that the call earned. */
  point?: number | string;
}

/**
 * The body that every server call resolves with, whatever its host. Ask `isSuccess` whether it is a success.
 * Main API: `errors` and `data`. Chat and content hosts: `result` and fields of their own, `More`.
 * Game and contest services: `status` and `data`. A failed transport: `status` "error".
 *
 * `Data` and `More` say what the server means to send; a broken entry comes all the same: see `rowsOf`.
 */
export type ApiResponse<Data = unknown, More extends object = object> = Envelope<Data> & Partial<More>;

/** A page of the game and contest services. */
export interface Rows<Row> {
  rows: Row[];
  count?: number;
}
