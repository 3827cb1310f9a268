/** No screen of this feature takes params, but for the address that the picker adds to the form. */
import type { AddressSelection } from '@/services/places';

export type IdentityParams = {
  DoveEkycScreen: undefined;
  DoveUpdateAccountScreen: undefined;
  DoveSignContractLandscapeScreen: undefined;
  DoveUpdateInfoResultScreen: Partial<AddressSelection> | undefined;
};
