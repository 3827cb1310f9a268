import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { useMyCommunity } from '@/store/community/selectors';

export const useIsMember = () => Boolean(useMyCommunity()?.VELKOR_COMMUNITY_SCHOOL);

/**
 * The contest has one entry and two homes. The one that doesn't fit gives its place to the other, but only while it is
 * on top: whatever the user has opened over it stays.
 */
export function useFittingHome(mine: 'MemberCommunityScreen' | 'NoMemberCommunityScreen') {
  const focused = useIsFocused();
  const isMember = useIsMember();
  const fits = isMember === (mine === 'MemberCommunityScreen');
  useEffect(() => {
    if (focused && !fits)
      NavigatorUtil.replace(isMember ? 'MemberCommunityScreen' : 'NoMemberCommunityScreen');
  }, [focused, fits, isMember]);
}
