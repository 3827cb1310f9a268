import type { Package } from '@/services/api/PackageApi';
import type { PackageRecord } from '@/store/packages/PackageRecord';
import { heightOfPackages } from '../lists/DoveTabListPackage';
import { getDoveGradientPickerHeight, getDoveNewPackagePickerHeight } from './packageHeights';

const lines = (count: number) => Array.from({ length: count }, () => ({ key: 'Gọi', value: '10 phút' }));

test.each<[PackageRecord, header: number, gradient: number]>([
  [{}, 96, 194],
  [{ point: '0', promotionText: '', promotionIcons: '', promotionAddtional: [] }, 96, 194],
  [{ promotionText: 'Miễn phí', promotionAddtional: lines(2), point: 100 }, 208, 222],
  [{ data: '5GB/Ngày', promotionIcons: 'a.png', promotionAddtional: lines(3) }, 200, 228],
  [{ qozStarConfig: { star: 1 } }, 136, 194],
  [{ data: '5GB', promotionAddtional: lines(4) }, 196, 222],
])('the cards of %j are as high as what they show', (offer, header, gradient) => {
  expect([getDoveNewPackagePickerHeight(offer), getDoveGradientPickerHeight(offer)]).toEqual([
    header,
    gradient,
  ]);
});

test('a row of cards is as high as the tallest, a column as all of them with their gaps', () => {
  const group = [
    {},
    { data: '5GB/Ngày', promotionText: 'Miễn phí', promotionAddtional: lines(3) },
    { promotionText: 'Miễn phí' },
  ] as Package[];
  const look = { useGradient: true };
  expect([
    heightOfPackages(group, { ...look, horizontal: true }),
    heightOfPackages(group, look),
    heightOfPackages([], look),
  ]).toEqual([228, 194 + 228 + 222 + 16, 0]);
});
