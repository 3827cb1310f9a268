import { Image, StyleSheet, TouchableOpacity } from 'react-native';
import { useBusy } from '@/hooks/useBusy';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import AppText from '@/shared/components/text/AppText';
import { thunkAcceptFriend } from '@/store/chat/operations';
import type { ChatProfile } from '@/store/chat/records';
import { useAppDispatch } from '@/store/hooks';
import { useAppTheme } from '@/theme/useAppTheme';
import { once } from '@/utils/once';
import type { Relation } from '../useRelation';

function Banner(props: { icon: number; title: string; disabled?: boolean; onPress: () => void }) {
  const { colors } = useAppTheme();
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={props.title}
      disabled={props.disabled}
      style={[
        styles.banner,
        { borderColor: colors.activeBtnBorder, boxShadow: `0 3px 0 ${colors.activeBtnBorder}` },
      ]}
      onPress={props.onPress}
    >
      <Image source={props.icon} style={[styles.icon, { tintColor: colors.primaryShadow }]} />
      <AppText kind="titleS16" style={{ color: colors.primaryShadow }}>
        {props.title}
      </AppText>
    </TouchableOpacity>
  );
}

/** The next step toward a friendship with somebody who isn't a friend yet. */
export default function FriendBanner({ relation, partner }: { relation: Relation; partner: ChatProfile }) {
  const { icons } = useAppTheme();
  const dispatch = useAppDispatch();
  const key = `accept ${partner.id}`;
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

const styles = StyleSheet.create({
  banner: {
    height: 46,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    marginHorizontal: 20,
    marginTop: 16,
    marginBottom: 6,
    borderRadius: 23,
    borderWidth: 1.5,
    backgroundColor: '#FFFFFF',
  },
  icon: { width: 22, height: 22 },
  sent: { marginTop: 14, fontStyle: 'italic', color: '#4A5578' },
});
