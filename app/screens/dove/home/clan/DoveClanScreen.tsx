import { useCallback, useEffect, useState } from 'react';
import { ActivityIndicator, FlatList, StyleSheet, View } from 'react-native';
import { Const } from '@/constants/Const';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import PullToRefresh from '@/platform/refreshControl';
import { isSuccess } from '@/services/http/isSuccess';
import DoveBannerButton from '@/shared/components/buttons/DoveBannerButton';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import PictureButton from '@/shared/components/buttons/PictureButton';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import NotLoaded from '@/shared/components/layout/NotLoaded';
import { useClockShade } from '@/shared/components/layout/useClockShade';
import AppText from '@/shared/components/text/AppText';
import { useLogged } from '@/store/account/selectors';
import { thunkGetFriends } from '@/store/chat/operations';
import type { FriendRecord } from '@/store/chat/records';
import { useClanBanner, useClanBg, useClanScrollableBg, useEmptyFriendBanner } from '@/store/dove/season';
import { useDoveConfig } from '@/store/dove/selectors';
import { thunkGetAllClanEvents, thunkGetMyClanEvents } from '@/store/dove/socialOperations';
import { askForMeetings } from '@/store/dove/askForMeetings';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';
import Dusk from '../parts/Dusk';
import TabEnd from '../parts/TabEnd';
import TabHeader from '../parts/TabHeader';
import FloatButton from '../promotions/FloatButton';
import AnimateFriendRow from './AnimateFriendRow';
import ClanActions from './ClanActions';
import EventCarousel from './EventCarousel';
import OnlineFriends from './OnlineFriends';

const { fullScreenWidth: W } = Const;
const findFriends = () => NavigatorUtil.navigate('DoveSearchFriendScreen');

/** The season's banner. It leads where the game's configuration says. */
function ClanBanner() {
  const banner = useClanBanner();
  const link = useDoveConfig()?.DOVE_CLAN_BANNER_DEEPLINK;
  if (!banner) return null;
  return (
    <DoveBannerButton
      accessibilityLabel="Hội bạn thân"
      banner={{ uri: banner }}
      width={W - 40}
      ratio={3}
      borderRadius={12}
      bgColor="transparent"
      shadowColor="transparent"
      style={styles.banner}
      onPress={typeof link === 'string' ? () => NavigatorUtil.gotoDeepLink(link) : undefined}
    />
  );
}

/** Everything above the friends. It is the head of their list, so that only friends in sight are drawn. */
function Page({ isKnown }: { isKnown: boolean }) {
  const { icons } = useAppTheme();
  const logged = useLogged();
  const picture = useClanScrollableBg();
  return (
    <View>
      <ErrorableImage source={picture} width={W} style={styles.picture} />
      <TabHeader title="Bạn bè" />
      {logged && <OnlineFriends isKnown={isKnown} />}
      <EventCarousel />
      <ClanBanner />
      <ClanActions />
      <View style={styles.title}>
        <AppText accessibilityRole="header" kind="titleS16" color="#FFFFFF">
          {'Danh sách bạn bè '}
        </AppText>
        <PictureButton
          label="Thêm bạn"
          icon={icons.icAddUser}
          iconStyle={styles.add}
          hitSlop={10}
          onPress={findFriends}
        />
      </View>
    </View>
  );
}

function NoFriends() {
  const picture = useEmptyFriendBanner();
  return (
    <View style={styles.empty}>
      <ErrorableImage source={picture} width={W} height={180} />
      <DovePrimaryButton title="Thêm bạn ngay thôi" width={220} delta={4} onPress={findFriends} />
    </View>
  );
}

/** Stands where the friends belong. */
function Empty({ answer, again }: { answer: 'none' | 'lost' | 'known'; again: () => void }) {
  if (answer === 'known') return <NoFriends />;
  if (answer === 'lost')
    return (
      <View style={styles.lost}>
        <NotLoaded what="danh sách bạn bè" again={again} />
      </View>
    );
  return <ActivityIndicator accessibilityLabel="Đang tải" color="#FFFFFF" size="large" />;
}

const row = ({ item }: { item: FriendRecord }) => <AnimateFriendRow item={item} />;

/** The Clan tab: who is there, what is planned, and all friends with what can be done for them. */
export default function DoveClanScreen() {
  const dispatch = useAppDispatch();
  const logged = useLogged();
  const ground = useClanBg();
  const friends = useAppSelector(({ chat }) => chat.friends);
  const [refreshing, setRefreshing] = useState(false);
  /** Only the server's list says that somebody has no friends. */
  const [answer, setAnswer] = useState<'none' | 'lost' | 'known'>('none');

  const loadFriends = useCallback(async () => {
    const reply = await dispatch(thunkGetFriends())
      .unwrap()
      .catch(() => null);
    setAnswer((before) => (isSuccess(reply) ? 'known' : before === 'known' ? before : 'lost'));
  }, [dispatch]);
  useEffect(() => {
    if (!logged) return;
    void loadFriends();
    // Without them their place isn't there, and the tab stays open for as long as the app.
    askForMeetings();
  }, [logged, loadFriends]);
  const clock = useClockShade();
  const refresh = () => {
    setRefreshing(true);
    const events = [dispatch(thunkGetAllClanEvents()), dispatch(thunkGetMyClanEvents())];
    void Promise.allSettled([loadFriends(), ...events]).then(() => setRefreshing(false));
  };

  return (
    <DoveBackground backgroundImage={ground}>
      <FlatList
        {...clock.list}
        data={friends}
        keyExtractor={({ friendId, basicProfile }, index) => String(friendId ?? basicProfile?.id ?? index)}
        renderItem={row}
        bounces={false}
        overScrollMode="never"
        showsVerticalScrollIndicator={false}
        initialNumToRender={6}
        windowSize={9}
        ListHeaderComponent={<Page isKnown={answer === 'known'} />}
        ListEmptyComponent={<Empty answer={logged ? answer : 'known'} again={refresh} />}
        refreshControl={
          logged ? <PullToRefresh refreshing={refreshing} color="#FFFFFF" onRefresh={refresh} /> : undefined
        }
        ListFooterComponent={TabEnd}
      />
      {clock.shade}
      <Dusk />
      <FloatButton low />
    </DoveBackground>
  );
}

const styles = StyleSheet.create({
  picture: { position: 'absolute', top: 0, left: 0 },
  banner: { marginHorizontal: 20, marginTop: 16 },
  title: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: 24,
    marginBottom: 12,
    marginHorizontal: 20,
  },
  add: { width: 24, height: 24, tintColor: '#FFFFFF' },
  empty: { alignItems: 'center', gap: 16 },
  lost: { marginHorizontal: 20 },
});
