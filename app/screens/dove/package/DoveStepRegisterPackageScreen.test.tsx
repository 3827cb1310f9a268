import { fireEvent } from '@testing-library/react';
import { Toast } from '@/services/Toast';
import type { PackageSwitch } from '@/store/packages/PackageSwitch';
import { logIn } from '../../../../tests/logIn';
import { showScreen } from '../../../../tests/showScreen';
import { until } from '../../../../tests/until';
import { withStandin } from '../../../../tests/withStandin';
import DoveStepRegisterPackageScreen from './DoveStepRegisterPackageScreen';

const standin = withStandin();
const params: PackageSwitch = {
  oldPackage: { packageCode: 'VK90', expireTime: '28/01/2030 09:00:00' },
  newPackage: { id: 3, code: 'VK120', price: 120000, efficiency: 30, efficiencyType: 2 },
};
const Page = () => (
  <DoveStepRegisterPackageScreen
    {...({ route: { params } } as Parameters<typeof DoveStepRegisterPackageScreen>[0])}
  />
);

it.each([
  ['while the first step runs', 'Huỷ gói cước đang sử dụng'],
  ['between the steps', 'Huỷ gói cước thành công'],
])('tells who leaves %s, once, that no package is left', async (_, title) => {
  logIn(standin());
  standin().world.registered = { 100201: [params.oldPackage] };
  const toast = jest.spyOn(Toast, 'show').mockReset();
  const { getByRole, findByText, unmount } = showScreen(Page);
  fireEvent.click(getByRole('button', { name: 'Huỷ gói cũ và đăng ký gói mới' }));
  await findByText(title);
  unmount();
  await until(() => toast.mock.calls.length > 0);
  expect(toast.mock.calls).toEqual([['Gói VK90 đã huỷ, gói VK120 chưa được đăng ký.']]);
});
