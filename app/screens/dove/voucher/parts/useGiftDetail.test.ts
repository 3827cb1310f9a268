import { renderHook, waitFor } from '@testing-library/react';
import { withStandin } from '../../../../../tests/withStandin';
import { useGiftDetail } from './useGiftDetail';

const standin = withStandin();

it('brings conditions and shops after a lost answer, instead of leaving a gift without any', async () => {
  standin().order('/giftDetail', { drop: true });
  const { result } = renderHook(() => useGiftDetail(101));
  await waitFor(() => expect(result.current.result).toBe('failed'));
  await waitFor(() => expect(result.current.result).toMatchObject({ giftId: 101 }));
});
