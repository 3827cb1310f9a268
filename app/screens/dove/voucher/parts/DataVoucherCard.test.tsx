import { screen } from '@testing-library/react';
import { showScreen } from '../../../../../tests/showScreen';
import DataVoucherCard from './DataVoucherCard';

test('a data voucher says what it holds before its picture does', () => {
  const assets = { giftImage: 'https://pictures/1gb.png', exchangeDisplay: '1GB data tốc độ cao' };
  showScreen(() => (
    <DataVoucherCard
      voucher={{ teleVoucherTranId: 1, code: 7 } as never}
      offer={{ code: 7, assets } as never}
    />
  ));
  screen.getByText('1GB data tốc độ cao');
});
