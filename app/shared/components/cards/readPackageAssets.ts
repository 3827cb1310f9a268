import type { PackageAssets } from '@/store/packages/PackageRecord';
import { isJSONStringified } from '@/utils/isJSONStringified';

/** The look of a package's card; empty when the server sent none that can be read. */
export function readPackageAssets(assets: unknown): PackageAssets {
  const value: unknown = isJSONStringified(assets) ? JSON.parse(assets as string) : assets;
  return value && typeof value === 'object' ? value : {};
}
