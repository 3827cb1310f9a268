import type { PlaceItem } from '@/services/places';
import { isMatchSearch } from '@/utils/isMatchSearch';
import { nonAccentVietnamese } from '@/utils/nonAccentVietnamese';

/** Most parcels go there, so they stand above the alphabet. */
const CITIES = ['ha noi', 'ho chi minh', 'da nang', 'can tho', 'hai phong'];
const WORDS = /thị trấn|thị xã|tỉnh|huyện|xã|thành phố|quận|phường|thôn|xóm/g;

const folded = (name: string) => nonAccentVietnamese(name).toLowerCase();

/** The letter that a place stands under; none for the large cities. */
export function letterOf({ name, type }: PlaceItem): string {
  if (type === 'TT' && CITIES.some((city) => folded(name).includes(city))) return '';
  const own = name.normalize('NFC').toLowerCase().replace(WORDS, '').trim();
  // A name of nothing but such words keeps its own first letter.
  return folded(own || name)
    .charAt(0)
    .toUpperCase();
}

/** The places that hold what was typed, in the order of their letters. */
export const arrangePlaces = (places: readonly PlaceItem[], query: string): PlaceItem[] =>
  places
    .filter(({ name, description }) => isMatchSearch(name, query) || isMatchSearch(description, query))
    .map((place) => ({ place, letter: letterOf(place) }))
    .sort((a, b) => a.letter.localeCompare(b.letter))
    .map(({ place }) => place);

/** A list of provinces needs no "Tỉnh" in front of each. */
export const shortName = (name: string) => name.replace(/tỉnh|thành phố/gi, '').trim();
