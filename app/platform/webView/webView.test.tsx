import { render } from '@testing-library/react';
import type { ComponentType } from 'react';

const mockView = jest.fn(() => null);
jest.mock('react-native-webview', () => ({ WebView: mockView }));

test('no page in the app learns where the phone is', () => {
  const { default: WebView } = jest.requireActual<{ default: ComponentType<object> }>('./index.native');
  render(<WebView />);
  expect(mockView).toHaveBeenCalledWith(expect.objectContaining({ geolocationEnabled: false }), undefined);
});
