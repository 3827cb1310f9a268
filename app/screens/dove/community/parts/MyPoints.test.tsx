import { render, screen } from '@testing-library/react';
import { GlobalSettings } from '@/constants/GlobalSettings';
import MyPoints from './MyPoints';

jest.mock('@/hooks/useReducedMotion', () => ({ useReducedMotion: () => false }));

GlobalSettings.isDoveVersion = true;

test('the counting ends at the sum as it is, whether that has come, grown or shrunk', async () => {
  const { rerender } = render(<MyPoints value={undefined} />);
  rerender(<MyPoints value={400} />);
  expect(screen.getByText('400 điểm')).toBeTruthy();
  rerender(<MyPoints value={1460} />);
  await screen.findByText('1.460 điểm');
  rerender(<MyPoints value={30} />);
  expect(screen.getByText('30 điểm')).toBeTruthy();
});
