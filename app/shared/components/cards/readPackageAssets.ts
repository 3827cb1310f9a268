import type { PackageAssets } from '@/store/packages/PackageRecord';
import { parsed } from '@/utils/parsed';

/** The look of a package's card; empty when the server sent none that can be read. */
export function readPackageAssets(assets: unknown): PackageAssets {
  const value = parsed(assets);
  return value && typeof value === 'object' ? value : {};
}
