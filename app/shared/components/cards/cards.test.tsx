import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { ThemeContextProvider } from '@/store/app/ThemeContextProvider';
import { store } from '@/store/store';
import FeeRow from '../rows/FeeRow';
import TextSpaceRow from '@/stage/controls/TextSpaceRow';
import BalanceCard from './BalanceCard';
import CheckoutComponent from './CheckoutComponent';
import DovePackagePicker from './DovePackagePicker';
import DovePackageTableDetail from '@/stage/controls/DovePackageTableDetail';
import { readPackageAssets } from './readPackageAssets';

const show = (element: ReactElement) =>
  render(
    <Provider store={store}>
      <ThemeContextProvider>{element}</ThemeContextProvider>
    </Provider>,
  );
afterEach(cleanup);

test.each([
  [{ msisdnFee: '50000', roamingFee: 25000 }, '75K'],
  [{ roamingFee: 25000 }, '25K'],
  [{ msisdnFee: '50.000', roamingFee: '25000.000' }, '75K'],
  [{ msisdnFee: 'free', roamingFee: null }, '0'],
  [{ msisdnFee: 1500000 }, '1.5M'],
  [null, '0'],
])('a SIM with the fees %j costs %s', (sim, fee) => {
  show(<CheckoutComponent sim={sim} packages={[{ code: 'VK90', price: 90000 }]} showESim />);
  expect(screen.getAllByText(fee).length).toBeGreaterThan(0);
  expect(screen.getByText('90K')).toBeTruthy();
  // Nobody listens to the eSIM box: it only tells.
  expect(screen.getByRole('checkbox').getAttribute('aria-disabled')).toBe('true');
});

test('hidden amounts show none of their digits, and a second balance needs a number', () => {
  show(<BalanceCard title="Chính" amount={245000} hidden subtitle="Khuyến mãi" subAmount="12000" />);
  expect(screen.getAllByText('******')).toHaveLength(2);
  cleanup();
  show(<BalanceCard title="Chính" amount="245000" subtitle="Khuyến mãi" subAmount="không rõ" />);
  expect([screen.queryByText('245.000 đ') !== null, screen.queryByText('Khuyến mãi')]).toEqual([true, null]);
});

test('a package looks the same whether its look comes as a record or as text, and none is no fault', () => {
  const look = { colors: ['#111111', '#222222'], textColor: '#ffffff' };
  expect(readPackageAssets(JSON.stringify(look))).toEqual(look);
  expect([readPackageAssets('không phải JSON'), readPackageAssets(null)]).toEqual([{}, {}]);
  show(<DovePackagePicker package={{ code: 'VK90', price: 'x', point: 0, promotionContent: 'x2' }} />);
  // Without a text or icons before it, the promotion has no strip to stand in.
  expect([screen.queryByText('x2'), screen.queryByText(/^\+/), screen.queryByText('0') !== null]).toEqual([
    null,
    null,
    true,
  ]);
});

test('a package table deepens its own colour row by row, and lives without one', () => {
  const more = [{ key: 'Gọi', value: '10 phút' }, null, { key: 'SMS', value: 500 }];
  const table = (contentColor?: string) => (
    <DovePackageTableDetail
      packageDetail={{ code: 'VK90', data: '5GB', contentColor, promotionAddtional: more }}
    />
  );
  const rowOf = (key: string) => screen.getByText(key).parentElement!.parentElement!;
  show(table('#0066B9'));
  const under = (key: string) => getComputedStyle(rowOf(key).parentElement!).backgroundColor;
  expect([under('Mã gói'), under('Dung lượng'), under('SMS')]).toEqual([
    'rgba(0, 0, 0, 0)',
    'rgba(0, 102, 185, 0.1)',
    'rgba(0, 102, 185, 0.4)',
  ]);
  cleanup();
  show(table());
  expect(screen.getByText('500')).toBeTruthy();
});

test('a tap on a row without its own handler goes to whoever has one', () => {
  const onPress = jest.fn();
  const onIcon = jest.fn();
  show(
    <>
      <FeeRow title="không bấm được" />
      <TextSpaceRow leftText="Mã" rightText="VK1" rightIcon={{ uri: 'a.png' }} onPress={onPress} />
      <TextSpaceRow leftText="Giao" rightIcon={{ uri: 'b.png' }} rightIconPress={onIcon} onPress={onPress} />
    </>,
  );
  fireEvent.click(screen.getByText('không bấm được'));
  expect(onPress).not.toHaveBeenCalled();
  fireEvent.click(screen.getByText('VK1'));
  fireEvent.click(screen.getByLabelText('Giao'));
  expect([onPress.mock.calls.length, onIcon.mock.calls.length]).toEqual([1, 1]);
});
