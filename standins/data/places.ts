/** A few provinces with what lies in them: enough to choose from on every level. */
interface Province {
  name: string;
  fee: number;
  districts: Record<string, string[]>;
}

const provinces: Province[] = [
  {
    name: 'TP. Hồ Chí Minh',
    fee: 20000,
    districts: {
      'Quận 1': ['Phường Bến Nghé', 'Phường Bến Thành', 'Phường Đa Kao'],
      'Quận 3': ['Phường Võ Thị Sáu', 'Phường 9', 'Phường 12'],
      'Quận Bình Thạnh': ['Phường 13', 'Phường 25', 'Phường 26'],
      'TP. Thủ Đức': ['Phường Thảo Điền', 'Phường Linh Trung', 'Phường Hiệp Phú'],
    },
  },
  {
    name: 'Hà Nội',
    fee: 20000,
    districts: {
      'Quận Hoàn Kiếm': ['Phường Hàng Bạc', 'Phường Hàng Bông', 'Phường Tràng Tiền'],
      'Quận Cầu Giấy': ['Phường Dịch Vọng', 'Phường Nghĩa Đô', 'Phường Yên Hoà'],
      'Quận Đống Đa': ['Phường Láng Hạ', 'Phường Ô Chợ Dừa', 'Phường Kim Liên'],
    },
  },
  {
    name: 'Đà Nẵng',
    fee: 25000,
    districts: {
      'Quận Hải Châu': ['Phường Thạch Thang', 'Phường Hoà Cường Bắc'],
      'Quận Sơn Trà': ['Phường An Hải Bắc', 'Phường Thọ Quang'],
    },
  },
  {
    name: 'Cần Thơ',
    fee: 25000,
    districts: {
      'Quận Ninh Kiều': ['Phường Tân An', 'Phường Xuân Khánh'],
      'Quận Cái Răng': ['Phường Lê Bình', 'Phường Hưng Phú'],
    },
  },
  {
    name: 'Thừa Thiên Huế',
    fee: 30000,
    districts: {
      'Quận Thuận Hoá': ['Phường Vĩnh Ninh', 'Phường Phú Nhuận'],
      'Quận Phú Xuân': ['Phường Thuận Lộc'],
    },
  },
  {
    name: 'Lâm Đồng',
    fee: 30000,
    districts: { 'TP. Đà Lạt': ['Phường 1', 'Phường 4', 'Phường 10'], 'TP. Bảo Lộc': ['Phường B’Lao'] },
  },
  {
    name: 'Tỉnh Bà Rịa - Vũng Tàu',
    fee: 30000,
    districts: {
      'Thành phố Vũng Tàu': ['Phường Thắng Tam', 'Phường 7'],
      // The islands have no wards.
      'Huyện Côn Đảo': [],
    },
  },
];

export type Level = 'TT' | 'QH' | 'PX';

export interface Place {
  id: number;
  type: Level;
  name: string;
  parent: number | null;
  /** Delivery fee in đồng. */
  feeShip?: number;
}

/** Every place with an id that tells where it lies: 1, 101, 10101. */
export const places: Place[] = provinces.flatMap(({ name, fee, districts }, p) => {
  const id = p + 1;
  return [
    { id, type: 'TT' as const, name, parent: null, feeShip: fee },
    ...Object.entries(districts).flatMap(([district, wards], d) => {
      const districtId = id * 100 + d + 1;
      return [
        { id: districtId, type: 'QH' as const, name: district, parent: id, feeShip: fee },
        ...wards.map((ward, w) => ({
          id: districtId * 100 + w + 1,
          type: 'PX' as const,
          name: ward,
          parent: districtId,
        })),
      ];
    }),
  ];
});

export const placesIn = (type: Level, parent: unknown = null) =>
  places.filter((one) => one.type === type && (type === 'TT' || String(one.parent) === String(parent)));
