import { useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { uploadContacts } from '@/services/uploadContacts';
import Portrait from '@/shared/components/chat/Portrait';
import DayPage from '@/shared/components/layout/DayPage';
import FootPicture from '@/shared/components/layout/FootPicture';
import TopFade, { useTopFade } from '@/shared/components/layout/TopFade';
import { useGoesOn } from '@/shared/components/layout/useGoesOn';
import { FEW_AHEAD } from '@/shared/components/lists/fewAhead';
import AppText from '@/shared/components/text/AppText';
import FriendRow from '@/shared/friends/FriendRow';
import { openConversationWithUser } from '@/shared/friends/openConversationWithUser';
import { useCurrentLanguage } from '@/store/app/selectors';
import type { FriendRecord } from '@/store/chat/records';
import { useAppSelector } from '@/store/hooks';
import { useAppTheme } from '@/theme/useAppTheme';
import { personName } from '@/utils/personName';
import FirstLoad from '../home/FirstLoad';
import { ROW_REACH } from '../home/SwipeRow';
import LeadRow from '../parts/LeadRow';
import { useFriends } from './useFriends';

/** Who has asked for the user's friendship. */
function Requests() {
  const { icons } = useAppTheme();
  const requests = useAppSelector(({ chat }) => chat.friendRequests);
  const title = t('title_button_friend_request');
  return (
    <LeadRow
      icon={icons.icAddMember}
      title={requests.length ? `${title} (${requests.length})` : title}
      onPress={() => NavigatorUtil.gotoDoveFriendRequestScreen()}
    >
      <View style={styles.faces}>
        {requests.slice(0, 3).map(({ userId, detail }) => (
          <Portrait
            key={userId}
            size={28}
            uri={detail?.avatar}
            name={personName(detail?.nickname, detail?.fullname)}
            style={styles.face}
          />
        ))}
      </View>
    </LeadRow>
  );
}

const row = ({ item }: { item: FriendRecord }) => (
  <FriendRow
    friend={item}
    dotIfOnline
    onPress={item.velkorProfile && (() => openConversationWithUser(item.basicProfile ?? {}))}
  />
);

/** The user's friends, and the way to those who want to be. */
export default function DoveFriendList() {
  // A link may open it by itself, without the chat home's header.
  const isAlone = useRoute().name === 'DoveFriendList';
  const friends = useAppSelector(({ chat }) => chat.friends);
  const loading = useFriends();
  const { load } = loading;
  const language = useCurrentLanguage();
  // The phone's contacts may bring new friends.
  useEffect(() => {
    void uploadContacts().then((isSent) => isSent && load());
  }, [language, load]);
  const fade = useTopFade();
  const { page, sign } = useGoesOn(fade.list);
  const isQuiet = friends.length > 0;
  const list = (
    <View style={styles.full}>
      <FlatList
        {...page}
        {...FEW_AHEAD}
        data={friends}
        keyExtractor={(_, index) => String(index)}
        renderItem={row}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        ListHeaderComponent={Requests}
        ListHeaderComponentStyle={[styles.requests, !isAlone && styles.wide]}
        ListEmptyComponent={
          loading.state === 'done' ? (
            <AppText color="secondaryText" center style={styles.empty}>
              {t('no_friend')}
            </AppText>
          ) : (
            <FirstLoad loading={loading} />
          )
        }
        ListFooterComponent={isQuiet ? <FootPicture aboveBar={!isAlone} name="letter" /> : null}
        ListFooterComponentStyle={isQuiet && styles.foot}
        contentContainerStyle={[styles.list, isAlone && styles.alone]}
      />
      <TopFade height={22} opacity={fade.opacity} />
    </View>
  );
  if (isAlone) return <DayPage title={t('Friends')}>{list}</DayPage>;
  return (
    <>
      {list}
      {sign}
    </>
  );
}

const styles = StyleSheet.create({
  list: { flexGrow: 1, paddingHorizontal: 20, paddingTop: 8 },
  alone: { paddingTop: 16 },
  full: { flex: 1 },
  foot: { flexGrow: 1 },
  requests: { marginBottom: 12 },
  wide: { marginHorizontal: -ROW_REACH },
  faces: { flexDirection: 'row', paddingLeft: 8 },
  face: { marginLeft: -8 },
  empty: { marginTop: 48 },
});
