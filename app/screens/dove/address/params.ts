import type { AddressSelection, PlaceSource } from '@/services/places';

export type AddressParams = {
  DoveAddressPickerScreen:
    | (Partial<AddressSelection> & {
        type?: PlaceSource;
        /** The street must be given, too. */
        isSpecificAddressRequired?: boolean;
        /** The open route or tab that gets the address in its params: the one below unless given. */
        backScreen?: string;
      })
    | undefined;
};
