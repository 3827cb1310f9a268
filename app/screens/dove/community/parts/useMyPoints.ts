import { useLogged } from '@/store/account/selectors';
import { thunkMyCommunity } from '@/store/community/operations';
import { useMyCommunity } from '@/store/community/selectors';
import { useKnown } from '@/store/known/useKnown';
import { UNKNOWN } from '@/utils/balanceText';
import { points } from './points';

/** The student's sum of points in words; "…" until the server has said it. */
export function useMyPoints(): string {
  const membership = useMyCommunity();
  const isKnown = useKnown(thunkMyCommunity).here;
  return useLogged() && !membership && !isKnown ? `${UNKNOWN} điểm` : points(membership?.point);
}
