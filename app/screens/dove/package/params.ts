import type { PackagePageParams } from '@/shared/packages/PackagePage';
import type { PackageSwitch } from '@/store/packages/PackageSwitch';

export type PackageParams = {
  /** `choosable`: for a SIM order, which gets its id. `exchangeQozStar`: what it costs in stars. */
  DovePackageDetailScreen:
    | (PackagePageParams & {
        exchangeQozStar?: { star?: number | string };
        /** The step of the journey that is done here. */
        mission?: object;
      })
    | undefined;
  DoveStepRegisterPackageScreen: PackageSwitch;
  DoveOtherPackageRow: undefined;
};
