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
  /** The old package has gone already. */
  isCancelled?: boolean;
}

/** A switch whose old package is given up, until the new one is there: it outlives the app. */
export interface OpenSwitch {
  /** Whose: nobody else may pay for it. */
  user: string;
  what: PackageSwitch;
  /** When something left for the server that it hasn't answered yet, by its own time. */
  sentAt: number | null;
  /** That was the registration: the new package may still come. */
  isRegistering: boolean;
}
