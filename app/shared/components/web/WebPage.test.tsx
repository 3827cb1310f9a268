import { render } from '@testing-library/react';
import { GlobalSettings } from '@/constants/GlobalSettings';
import { GiftBoxApi } from '@/services/api/GiftBoxApi';
import { logIn } from '../../../../tests/logIn';
import { withStandin } from '../../../../tests/withStandin';
import WebPage from './WebPage';

const standin = withStandin();
beforeAll(() => void (GlobalSettings.isDoveVersion = true));

test('what was won on a page is in the list that is opened after it', async () => {
  logIn(standin());
  const { unmount } = render(<WebPage source={{ html: '<p>Quay nào!</p>' }} />);
  for (let i = 0; i < 2; i++) await GiftBoxApi.appHistory(0, 100);
  expect(standin().requests).toHaveLength(1);
  unmount();
  await GiftBoxApi.appHistory(0, 100);
  expect(standin().requests).toHaveLength(2);
});
