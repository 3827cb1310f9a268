import type { AddressRequest } from '@/services/places';

export type AddressParams = { DoveAddressPickerScreen: AddressRequest | undefined };
