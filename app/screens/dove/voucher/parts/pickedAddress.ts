import type { AddressSelection } from '@/services/places';

type Given = { [K in keyof AddressSelection]?: AddressSelection[K] | null };

/** An address as its picker hands it back: always the whole of it, so no ward of an earlier district is left. */
export const pickedAddress = ({
  province,
  district,
  ward,
  specificAddress,
}: Given): AddressSelection | null =>
  province || district || ward || specificAddress
    ? {
        province: province ?? null,
        district: district ?? null,
        ward: ward ?? null,
        specificAddress: specificAddress ?? '',
      }
    : null;
