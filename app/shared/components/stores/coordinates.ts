import type { StoreInfo } from '@/store/subscriber/SubscriberSlice';
import type { MapRegion } from '@/platform/map/types';
import { device } from '@/platform/device';
import { openAddress } from '@/platform/openAddress';
import { isValidNumber } from '@/utils/isValidNumber';

/** What is shown of a shop that nobody has placed: the country and its sea. */
const COUNTRY: MapRegion = {
  latitude: 16.4534687,
  longitude: 110.3997271,
  latitudeDelta: 15,
  longitudeDelta: 15,
};
const STREETS = { latitudeDelta: 0.0922, longitudeDelta: 0.0421 };

export const isPlaced = ({ latitude, longitude }: Partial<StoreInfo>) =>
  isValidNumber(latitude) && isValidNumber(longitude);

export function regionOf(store: Partial<StoreInfo>): MapRegion {
  const at = (value: unknown, otherwise: number) => (isValidNumber(value) ? Number(value) : otherwise);
  return {
    latitude: at(store.latitude, COUNTRY.latitude),
    longitude: at(store.longitude, COUNTRY.longitude),
    latitudeDelta: isPlaced(store) ? STREETS.latitudeDelta : COUNTRY.latitudeDelta,
    longitudeDelta: isPlaced(store) ? STREETS.longitudeDelta : COUNTRY.longitudeDelta,
  };
}

/** 21.0285 is 21°1′42″: whole seconds, cut. */
function toDegreesMinutesAndSeconds(value: unknown) {
  const all = Math.abs(Number(value)) || 0;
  const degrees = Math.floor(all);
  const minutes = (all - degrees) * 60;
  return `${degrees}°${Math.floor(minutes)}′${Math.floor((minutes - Math.floor(minutes)) * 60)}″`;
}

export const convertDMS = (latitude: unknown, longitude: unknown) =>
  [
    toDegreesMinutesAndSeconds(latitude),
    Number(latitude) >= 0 ? 'N' : 'S',
    toDegreesMinutesAndSeconds(longitude),
    Number(longitude) >= 0 ? 'E' : 'W',
  ].join(' ');

/** Shows a place in the phone's own map: an address, and where that is if somebody has placed it. */
export function openInMap({ address, latitude, longitude }: Partial<StoreInfo>) {
  // Older iPhones refuse addresses with blanks.
  const label = encodeURIComponent(address ?? '');
  const at = isPlaced({ latitude, longitude }) ? `${latitude},${longitude}` : '';
  const ios = `maps:0,0?q=${label}${at && `@${at}`}`;
  const android = `geo:0,0?q=${at ? `${at}(${label})` : label}`;
  openAddress(device.os === 'ios' ? ios : android);
}
