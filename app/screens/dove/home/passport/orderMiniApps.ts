import type { MiniAppRecord } from '@/store/miniApps/MiniAppSlice';

/** The catalogue with the apps first that were opened last. */
export function orderMiniApps(apps: MiniAppRecord[], recent: MiniAppRecord[]): MiniAppRecord[] {
  if (!Array.isArray(recent) || !recent.length) return apps;
  const ranks = new Map(recent.map(({ appId }, rank) => [String(appId), rank]));
  const rankOf = ({ appId }: MiniAppRecord) => ranks.get(String(appId)) ?? recent.length;
  return [...apps].sort((a, b) => rankOf(a) - rankOf(b));
}
