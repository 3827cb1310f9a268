import type { RegisteredPackage } from '@/services/api/AccountApi';

const GB = 1024;

/** Data left and data in all, both in the subscriber's disfavour; nothing without a data allowance. */
export function dataLeftOf({ data, dataRemain }: RegisteredPackage) {
  if (!Number(data)) return null;
  const left = Math.floor((Number(dataRemain ?? 0) * 10) / GB) / 10;
  const all = Math.ceil((Number(data) * 10) / GB) / 10;
  return `${left.toFixed(1)}/${all.toFixed(1)}GB`;
}

const ROWS = [
  ['Phút ngoại mạng miễn phí', 'othersCallRemain', 'othersCall', 'phút'],
  ['Phút nội mạng miễn phí', 'networkCallRemain', 'networkCall', 'phút'],
  ['SMS ngoại mạng miễn phí', 'othersSmsRemain', 'othersSms', 'SMS'],
  ['SMS nội mạng miễn phí', 'networkSmsRemain', 'networkSms', 'SMS'],
] as const;

/** Minutes and messages that come with a package. */
export const allowancesOf = (pack: RegisteredPackage) =>
  ROWS.filter(([, , all]) => Number(pack[all])).map(([label, left, all, unit]) => ({
    label,
    text: `${pack[left] ?? 0}/${pack[all]} ${unit}`,
  }));

/** Packages of whose data some is gone, or none yet: whatever doesn't exceed the allowance. */
export const reachedThreshold = (packages: RegisteredPackage[]) =>
  packages.filter(({ data, dataRemain }) => Number(data) > 0 && Number(dataRemain) / Number(data) <= 1);
