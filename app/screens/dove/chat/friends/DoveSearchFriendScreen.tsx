import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import FriendSearch from '@/shared/friends/FriendSearch';

/** Finds people by their number, to make friends with them. */
export default function DoveSearchFriendScreen() {
  return <FriendSearch onInvite={(user) => NavigatorUtil.gotoDoveAddFriendScreen(user)} />;
}
