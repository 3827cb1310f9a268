import type { RegisteredPackage } from '@/services/api/AccountApi';
import type { Package } from '@/services/api/PackageApi';

/** What a registration needs of a package; the rest is for the analytics. */
export type PackageToBuy = Pick<Package, 'id' | 'code' | 'price'> & Partial<Package>;

/** One package in the place of another one that has to be cancelled first. */
export interface PackageSwitch {
  oldPackage: RegisteredPackage;
  newPackage: PackageToBuy;
  ref?: string;
  /** The contest's mission that the registration counts for. */
  missionCommunityId?: string | null;
}
