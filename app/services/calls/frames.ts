type Id = string | number;

/** A signal about a call, as the chat host sends and takes it. */
export interface CallFrame {
  command?: unknown;
  /** "success" on the reply to an own signal that was accepted. */
  result?: unknown;
  callId?: Id;
  /** JSON texts: how a side describes itself, and a way to reach it. */
  offer?: unknown;
  answer?: unknown;
  candidate?: unknown;
  status?: unknown;
  /** 1: the call has moved a shared pet's streak. */
  pet?: Id;
  uuid?: string;
  [field: string]: unknown;
}

/** The signal that announces an incoming call. */
export interface CallInfo extends CallFrame {
  caller?: {
    id?: Id;
    phone?: string;
    avatar?: string;
    nickname?: string;
    fullname?: string;
  };
  callerName?: string;
  type?: string;
  hasVideo?: boolean;
}
