import { places, placesIn } from '../data/places';
import { success, type Routes } from '../http';

const areas = (list: typeof places) => list.map(({ id, name }) => ({ areaId: id, name }));

const streets = ['12 Lê Lợi', '85 Trần Hưng Đạo', '7 Nguyễn Trãi', '210 Hai Bà Trưng', '34 Lý Thường Kiệt'];

/** A shop in every district. */
const stores = placesIn('TT').flatMap((province) =>
  placesIn('QH', province.id).map((district, i) => ({
    Id: district.id,
    name: `Cửa hàng Velkor ${district.name}`,
    address: `${streets[(district.id + i) % streets.length]}, ${district.name}, ${province.name}`,
    phone: `028 3822 ${String(1000 + district.id).slice(-4)}`,
    activeTime: '8:00 - 20:00',
    latitude: 10.776 + i * 0.012,
    longitude: 106.7 + i * 0.009,
    provinceId: province.id,
    wardId: district.id,
  })),
);

const same = (id: number, wanted: string | null) => !wanted || String(id) === wanted;

export const routes: Routes = {
  'GET /api/v2/area/provinces': () => success({ data: areas(placesIn('TT')) }),
  'GET /api/v2/area/wards': ({ query }) => success({ data: areas(placesIn('QH', query.get('provinceId'))) }),
  'GET /api/v2/area/stores': ({ query }) => {
    const [page, limit] = [Number(query.get('page')), Number(query.get('limit')) || 50];
    const text = (query.get('q') ?? '').toLowerCase();
    const found = stores
      .filter((one) => same(one.provinceId, query.get('provinceId')) && same(one.wardId, query.get('wardId')))
      .filter(({ name, address }) => `${name} ${address}`.toLowerCase().includes(text));
    return success({ data: { rows: found.slice(page * limit, (page + 1) * limit), count: found.length } });
  },
};
