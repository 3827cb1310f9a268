import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { useBusy } from '@/hooks/useBusy';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import AppText from '@/shared/components/text/AppText';
import { requestKey, thunkAcceptFriend } from '@/store/chat/operations';
import type { ChatProfile } from '@/store/chat/records';
import { useAppDispatch } from '@/store/hooks';
import { useAppTheme } from '@/theme/useAppTheme';
import { once } from '@/utils/once';
import type { Relation } from '../useRelation';
import Banner from './Banner';

/** The next step toward a friendship with somebody who isn't a friend yet. */
function FriendBanner({ relation, partner }: { relation: Relation; partner: ChatProfile }) {
  const { icons } = useAppTheme();
  const dispatch = useAppDispatch();
  const key = requestKey(partner.id);
  const busy = useBusy(key);
  if (relation.canAddFriend) {
    return (
      <Banner
        icon={icons.icAddUser}
        title="Kết bạn"
        onPress={() => NavigatorUtil.gotoDoveAddFriendScreen(partner)}
      />
    );
  }
  if (relation.canAcceptFriend) {
    const accept = () => void once(key, () => dispatch(thunkAcceptFriend(partner.id!)));
    return <Banner icon={icons.icAcceptUser} title="Chấp nhận kết bạn" disabled={busy} onPress={accept} />;
  }
  if (!relation.friendRequestSent) return null;
  return (
    <AppText center style={styles.sent}>
      Đã gửi lời mời kết bạn
    </AppText>
  );
}

export default memo(FriendBanner);

const styles = StyleSheet.create({
  sent: { marginTop: 14, fontStyle: 'italic', color: '#4A5578' },
});
