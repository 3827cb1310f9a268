import { memo, useState } from 'react';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import PictureButton from '@/shared/components/buttons/PictureButton';
import Portrait from '@/shared/components/chat/Portrait';
import AppText from '@/shared/components/text/AppText';
import { initialOf } from '@/shared/friends/FriendRow';
import { openConversationWithUser } from '@/shared/friends/openConversationWithUser';
import type { FriendRecord } from '@/store/chat/records';
import type { IconName } from '@/theme/AppTheme';
import { hardEdge } from '@/theme/hardEdge';
import { useAppTheme } from '@/theme/useAppTheme';

/** A friend, and under the row what can be done for them. */
function AnimateFriendRow({ item }: { item: FriendRecord }) {
  const { colors, icons } = useAppTheme();
  const [open, setOpen] = useState(false);
  const { basicProfile: profile = {}, velkorProfile } = item;
  const name = initialOf(item) ?? '';
  const isOnline = Number(velkorProfile?.status) === 1;
  const write = () => openConversationWithUser(profile);
  const call = (video: boolean) => () => NavigatorUtil.navigate('DialCallScreen', { video, callee: profile });
  const { phone } = profile;

  const act = (label: string, icon: IconName, onPress: () => void, tinted = true) => (
    <TouchableOpacity accessibilityRole="button" style={styles.action} onPress={onPress}>
      <Image source={icons[icon]} resizeMode="contain" style={[styles.icon, tinted && styles.white]} />
      <AppText kind="primaryS12" color="#FFFFFF">
        {label}
      </AppText>
    </TouchableOpacity>
  );

  return (
    <View style={styles.place}>
      <View style={styles.row}>
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={isOnline ? `${name}, đang online` : name}
          style={styles.friend}
          onPress={write}
        >
          <View>
            <Portrait uri={profile.avatar} name={name} size={44} />
            <View style={[styles.dot, { backgroundColor: isOnline ? colors.success : AWAY }]} />
          </View>
          <AppText kind="titleS14" numberOfLines={1} style={styles.name}>
            {name}
          </AppText>
        </TouchableOpacity>
        <PictureButton
          label={`Thêm lựa chọn cho ${name}`}
          icon={icons.icMore}
          iconStyle={[styles.icon, { tintColor: open ? colors.primary : colors.primaryDarkBg }]}
          resizeMode="contain"
          aria-expanded={open}
          hitSlop={10}
          style={styles.more}
          onPress={() => setOpen(!open)}
        />
      </View>
      {open && (
        <View style={styles.drawer}>
          {act('Nhắn tin', 'icMessage', write)}
          {act('Gọi điện', 'icPhoneCall', call(false))}
          {act('Gọi video', 'icVideo', call(true))}
          {phone
            ? act(
                'Tặng quà',
                'icDoveClanGift',
                () => NavigatorUtil.navigate('DoveTopUpScreen', { card: 'bank', phone }),
                false,
              )
            : null}
        </View>
      )}
    </View>
  );
}

export default memo(AnimateFriendRow);

const AWAY = '#9FB2CC';

const styles = StyleSheet.create({
  place: { marginHorizontal: 20, marginBottom: 12 },
  row: {
    height: 64,
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 16,
    backgroundColor: '#FFFFFF',
    ...hardEdge('rgba(42,18,104,0.8)'),
  },
  friend: { flex: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center', gap: 12, paddingLeft: 14 },
  dot: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: 13,
    height: 13,
    borderRadius: 7,
    borderWidth: 2,
    borderColor: '#FFFFFF',
  },
  name: { flex: 1, minWidth: 0 },
  more: { height: 64, justifyContent: 'center', paddingHorizontal: 16 },
  icon: { width: 20, height: 20 },
  white: { tintColor: '#FFFFFF' },
  // Slides out from under its row
  drawer: {
    height: 92,
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: -12,
    paddingTop: 12,
    borderBottomLeftRadius: 16,
    borderBottomRightRadius: 16,
    backgroundColor: '#4A36C8',
    ...hardEdge('#2A1268', 4),
  },
  action: { flex: 1, alignItems: 'center', gap: 6, paddingVertical: 10 },
});
