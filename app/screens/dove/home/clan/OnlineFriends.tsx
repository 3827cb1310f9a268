import { Image, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Const } from '@/constants/Const';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import Portrait from '@/shared/components/chat/Portrait';
import AppText from '@/shared/components/text/AppText';
import { initialOf } from '@/shared/friends/FriendRow';
import { openConversationWithUser } from '@/shared/friends/openConversationWithUser';
import { useAppSelector } from '@/store/hooks';
import { useAppTheme } from '@/theme/useAppTheme';

const EMPTY = Const.fullScreenWidth - 120;

/** Pako, who is always there, and the friends who are there now. */
export default function OnlineFriends() {
  const { images, icons } = useAppTheme();
  const friends = useAppSelector(({ chat }) => chat.friends);
  const online = friends.filter(({ velkorProfile }) => Number(velkorProfile?.status) === 1);
  return (
    <>
      <AppText accessibilityRole="header" kind="titleS16" color="#FFFFFF" style={styles.title}>
        Bạn bè đang online nè
      </AppText>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel="PAKO"
          style={styles.person}
          onPress={() => NavigatorUtil.openPakoAI()}
        >
          <Portrait online uri={icons.icDoveClanPakoAI} />
          <AppText kind="primaryS12" color="#FFFFFF">
            PAKO
          </AppText>
        </TouchableOpacity>
        <View style={styles.rule} />
        {online.map((friend, index) => {
          const name = initialOf(friend) ?? '';
          return (
            <TouchableOpacity
              key={friend.friendId ?? index}
              accessibilityRole="button"
              accessibilityLabel={`Nhắn tin cho ${name}`}
              style={styles.person}
              onPress={() => openConversationWithUser(friend.basicProfile ?? {})}
            >
              <Portrait online uri={friend.basicProfile?.avatar} name={name} />
              <AppText kind="primaryS12" color="#FFFFFF" numberOfLines={1} style={styles.name}>
                {name.split(' ')[0]}
              </AppText>
            </TouchableOpacity>
          );
        })}
        {!online.length && (
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel="Chưa có ai online. Tìm thêm bạn nào!"
            onPress={() => NavigatorUtil.navigate('DoveSearchFriendScreen')}
          >
            <Image source={images.imgDoveClanOnlineEmptyBanner} resizeMode="contain" style={styles.empty} />
          </TouchableOpacity>
        )}
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({
  title: { marginTop: 8, marginBottom: 12, marginHorizontal: 20 },
  row: { gap: 16, paddingHorizontal: 20 },
  person: { alignItems: 'center', gap: 6 },
  name: { maxWidth: 60 },
  rule: { width: 1.5, height: 48, backgroundColor: 'rgba(255,255,255,0.3)' },
  empty: { width: EMPTY, height: (EMPTY * 72) / 255 },
});
