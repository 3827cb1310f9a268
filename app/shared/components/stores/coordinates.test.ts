import { convertDMS, regionOf } from './coordinates';

it.each([
  [21.0285, 105.8542, '21°1′42″ N 105°51′15″ E'],
  ['10.5', '106.25', '10°30′0″ N 106°15′0″ E'],
  [-33.8688, -151.2093, '33°52′7″ S 151°12′33″ W'],
  [0, 'x', '0°0′0″ N 0°0′0″ W'],
])('writes %s, %s as people read it', (latitude, longitude, text) => {
  expect(convertDMS(latitude, longitude)).toBe(text);
});

it('shows streets around a shop, and the country when nobody has placed it', () => {
  const shop = { Id: 1, name: 'Quận 1', address: '12 Lê Lợi', phone: '' };
  expect(regionOf({ ...shop, latitude: '10.7', longitude: 106.7 })).toMatchObject({
    latitude: 10.7,
    latitudeDelta: 0.0922,
  });
  expect(regionOf(shop)).toMatchObject({ latitude: 16.4534687, longitudeDelta: 15 });
});
