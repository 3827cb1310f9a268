/** What the mini-app host needs to open a page for this user. */
export interface MiniAppLaunchLink {
  appId: string | number;
  urlOpen?: string;
  /** As the token service gave it: a text, or a record. */
  verifyToken: unknown;
  phone?: string;
  name?: string | null;
  /** The address at which the host closes. */
  urlClose?: string;
  /** 0 shows the host's header. */
  fullscreen?: unknown;
  appname?: string;
  code?: string;
}
