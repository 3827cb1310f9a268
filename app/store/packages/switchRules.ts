import type { RegisteredPackage } from '@/services/api/AccountApi';

/** Package codes as the configuration writes them: one text with commas, and a blank here and there. */
export const codeList = (value: unknown): string[] =>
  (typeof value === 'string' && value !== '') || typeof value === 'number'
    ? String(value)
        .split(',')
        .map((code) => code.trim())
    : [];

interface Lists {
  /** Packages of which a subscriber has one at a time. */
  packagePhoneDetailChonsoClient?: unknown;
  /** Those among them that take each other's place by themselves. */
  danhSachGoiKhongCanHuy?: unknown;
}

/**
 * The package in use that has to go for another one: the server replaces it by itself ('replaced'), or it must be
 * cancelled first ('cancelled'). Null when both can be had together, or it is the one in use that is wished anew.
 */
export function switchOf(code: string, registered: RegisteredPackage[], config: Lists) {
  const exclusive = codeList(config.packagePhoneDetailChonsoClient);
  const old = registered.find(({ packageCode }) => exclusive.includes(packageCode));
  if (!old || old.packageCode === code || !exclusive.includes(code)) return null;
  const kept = codeList(config.danhSachGoiKhongCanHuy);
  return {
    old,
    way: kept.includes(old.packageCode) && kept.includes(code) ? 'replaced' : 'cancelled',
  } as const;
}
