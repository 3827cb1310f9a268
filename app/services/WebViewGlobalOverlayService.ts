import { appBridge } from './appBridge';

export interface OverlayState {
  loading: boolean;
  /** From 0 to 1. */
  progress: number;
  appName?: string;
  logo?: number;
}

const RESET = 500;
/** Whatever a partner's page does, the app is free again after this (ms). */
const LONGEST = 30_000;

let state: OverlayState = { loading: false, progress: 0 };
let limit: ReturnType<typeof setTimeout> | undefined;
const watchers = new Set<() => void>();

const change = (next: Partial<OverlayState>) => {
  state = { ...state, ...next };
  watchers.forEach((watcher) => watcher());
};

/** What covers the app while a mini app starts. Whoever shows it sees to it that it goes. */
export const WebViewGlobalOverlayService = {
  show(progress = 0, appName?: string, logo?: number) {
    const { app, account } = appBridge.store?.getState() ?? {};
    if (app?.isDoveVersion && !account?.userInfo?.apiSecret) return;
    clearTimeout(limit);
    limit = setTimeout(WebViewGlobalOverlayService.hide, LONGEST);
    change({ loading: true, progress, appName, logo });
  },
  updateProgress: (progress: number) => change({ progress }),
  hide() {
    clearTimeout(limit);
    if (!state.loading && !state.progress) return;
    change({ loading: false });
    setTimeout(() => change({ progress: 0 }), RESET);
  },
  state: () => state,
  watch(watcher: () => void) {
    watchers.add(watcher);
    return () => void watchers.delete(watcher);
  },
};
