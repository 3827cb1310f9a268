import type { PlaceItem, PlaceLevel } from '@/services/places';
import { arrangePlaces, letterOf, shortName } from './arrangePlaces';

const place = (name: string, type: PlaceLevel = 'TT', description?: string): PlaceItem => ({
  id: name,
  name,
  type,
  description,
});

it.each<[name: string, type: PlaceLevel, letter: string]>([
  ['Thành phố Hà Nội', 'TT', ''],
  ['TP. Hồ Chí Minh', 'TT', ''],
  ['Tỉnh Bắc Ninh', 'TT', 'B'],
  ['Quận 1', 'QH', '1'],
  ['Huyện Đông Anh', 'QH', 'D'],
  ['Phường Xã Đàn', 'PX', 'D'],
  // Only provinces stand above the alphabet
  ['Phường Hà Nội', 'PX', 'H'],
  ['Thị trấn', 'PX', 'T'],
  // As some servers write accents
  ['Quận Đống Đa'.normalize('NFD'), 'QH', 'D'],
])('%s (%s) stands under "%s"', (name, type, letter) => expect(letterOf(place(name, type))).toBe(letter));

it('finds places however they are typed, large cities first', () => {
  const all = ['Tỉnh An Giang', 'Thành phố Hà Nội', 'Tỉnh Hà Giang', 'Thành phố Đà Nẵng'].map((name) =>
    place(name),
  );
  const found = (query: string) => arrangePlaces(all, query).map(({ name }) => shortName(name));
  expect(found('')).toEqual(['Hà Nội', 'Đà Nẵng', 'An Giang', 'Hà Giang']);
  expect(found('HANOI')).toEqual(['Hà Nội']);
  expect(found('ha g')).toEqual(['Hà Giang']);
  expect(found('xyz')).toEqual([]);
  expect(arrangePlaces([place('Quận 1', 'QH', 'Trung tâm')], 'trung tam')).toHaveLength(1);
});
