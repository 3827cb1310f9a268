import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import FriendSearch from '@/shared/friends/FriendSearch';

/** Finds somebody to invite for a mission of the contest. */
export default function CommunitySearchFriendScreen() {
  return <FriendSearch keepsAsking onInvite={(user) => NavigatorUtil.gotoCommunityAddFriendScreen(user)} />;
}
