import { useMemo } from 'react';
import { FlatList, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Const } from '@/constants/Const';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import PictureButton from '@/shared/components/buttons/PictureButton';
import Portrait from '@/shared/components/chat/Portrait';
import { gapOf } from '@/shared/components/layout/rowGap';
import AppText from '@/shared/components/text/AppText';
import { initialOf } from '@/shared/friends/FriendRow';
import { openConversationWithUser } from '@/shared/friends/openConversationWithUser';
import type { FriendRecord } from '@/store/chat/records';
import { useAppSelector } from '@/store/hooks';
import { useAppTheme } from '@/theme/useAppTheme';
import { personName } from '@/utils/personName';

const EMPTY = Const.fullScreenWidth - 120;

function Assistant() {
  const { icons } = useAppTheme();
  return (
    <View style={styles.assistant}>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel="PAKO"
        style={styles.person}
        onPress={() => NavigatorUtil.openPakoAI()}
      >
        <Portrait online uri={icons.icDoveClanPakoAI} />
        <AppText kind="primaryS12" center color="#FFFFFF" style={styles.name}>
          PAKO
        </AppText>
      </TouchableOpacity>
      <View style={styles.rule} />
    </View>
  );
}

function Nobody() {
  const { images } = useAppTheme();
  return (
    <PictureButton
      label="Chưa có ai online. Tìm thêm bạn nào!"
      icon={images.imgDoveClanOnlineEmptyBanner}
      iconStyle={styles.empty}
      resizeMode="contain"
      onPress={() => NavigatorUtil.navigate('DoveSearchFriendScreen')}
    />
  );
}

/** A nickname begins with what friends say, a Vietnamese full name ends with it. */
const shortName = ({ basicProfile, name }: FriendRecord) =>
  personName(basicProfile?.nickname)?.trim().split(' ')[0] ??
  personName(basicProfile?.fullname, name)?.trim().split(' ').at(-1);

function friendTile({ item }: { item: FriendRecord }) {
  const name = initialOf(item) ?? '';
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={`Nhắn tin cho ${name}`}
      style={styles.person}
      onPress={() => openConversationWithUser(item.basicProfile ?? {})}
    >
      <Portrait online uri={item.basicProfile?.avatar} name={name} />
      {/* A text of one line alone would be no wider than the face, and beside its middle. */}
      <View style={styles.name}>
        <AppText kind="primaryS12" center color="#FFFFFF" numberOfLines={1}>
          {shortName(item)}
        </AppText>
      </View>
    </TouchableOpacity>
  );
}

/** Pako, who is always there, and the friends who are there now. `isKnown`: the server has said who they are. */
export default function OnlineFriends({ isKnown }: { isKnown: boolean }) {
  const friends = useAppSelector(({ chat }) => chat.friends);
  const online = useMemo(
    () => friends.filter(({ velkorProfile }) => Number(velkorProfile?.status) === 1),
    [friends],
  );
  return (
    <>
      <AppText accessibilityRole="header" kind="titleS16" color="#FFFFFF" style={styles.title}>
        Bạn bè đang online nè
      </AppText>
      <FlatList
        horizontal
        data={online}
        keyExtractor={({ friendId }, index) => String(friendId ?? index)}
        renderItem={friendTile}
        showsHorizontalScrollIndicator={false}
        ListHeaderComponent={Assistant}
        ListEmptyComponent={isKnown ? Nobody : null}
        contentContainerStyle={styles.row}
      />
    </>
  );
}

const FACE = 48;
const RULE = 1.5;
const EDGE = 20;
const GAP = gapOf([FACE, RULE, ...Array<number>(9).fill(FACE)], 16, Const.fullScreenWidth - EDGE);

const styles = StyleSheet.create({
  title: { marginTop: 8, marginBottom: 12, marginHorizontal: 20 },
  row: { gap: GAP, paddingHorizontal: EDGE },
  assistant: { flexDirection: 'row', gap: GAP },
  person: { width: FACE, gap: 6 },
  // They may be wider than the face, but never meet.
  name: { marginHorizontal: 2 - GAP / 2 },
  rule: { width: RULE, height: 48, backgroundColor: 'rgba(255,255,255,0.3)' },
  empty: { width: EMPTY, height: (EMPTY * 72) / 255 },
});
