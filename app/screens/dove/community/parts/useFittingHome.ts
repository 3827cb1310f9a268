import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { useLogged } from '@/store/account/selectors';
import { thunkMyCommunity } from '@/store/community/operations';
import { useAwaited } from '@/store/known/useKnown';
import { useMyCommunity } from '@/store/community/selectors';

export const useIsMember = () => Boolean(useMyCommunity()?.VELKOR_COMMUNITY_SCHOOL);

/**
 * The contest has one entry and two homes. The one that doesn't fit gives its place to the other, but only while it is
 * on top: whatever the user has opened over it stays. Gives what is being waited for while nobody knows which one fits.
 */
export function useFittingHome(mine: 'MemberCommunityScreen' | 'NoMemberCommunityScreen') {
  const focused = useIsFocused();
  const isMember = useIsMember();
  const logged = useLogged();
  const membership = useAwaited(thunkMyCommunity);
  /** Until the server has said whether the user is a student, neither home is right. */
  const isOpen = logged && !membership.here;
  const fits = isMember === (mine === 'MemberCommunityScreen');
  useEffect(() => {
    if (focused && !isOpen && !fits)
      NavigatorUtil.replace(isMember ? 'MemberCommunityScreen' : 'NoMemberCommunityScreen');
  }, [focused, isOpen, fits, isMember]);
  return isOpen ? membership : null;
}
