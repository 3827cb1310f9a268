import { FlatList, StyleSheet, View } from 'react-native';
import { useBusy } from '@/hooks/useBusy';
import { useStayingRows } from '@/hooks/useStayingRows';
import { t } from '@/i18n/i18n';
import DoveNegativeButton from '@/shared/components/buttons/DoveNegativeButton';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import Portrait from '@/shared/components/chat/Portrait';
import DayPage from '@/shared/components/layout/DayPage';
import FootPicture from '@/shared/components/layout/FootPicture';
import { FEW_AHEAD } from '@/shared/components/lists/fewAhead';
import ListEmptyComponent from '@/shared/components/lists/ListEmptyComponent';
import AppText from '@/shared/components/text/AppText';
import { requestKey, thunkAcceptFriend, thunkRejectFriend } from '@/store/chat/operations';
import type { FriendRequest } from '@/store/chat/records';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';
import { once } from '@/utils/once';
import { personName } from '@/utils/personName';
import FirstLoad from '../home/FirstLoad';
import { useFriends } from './useFriends';

/** More than an invitation fills. A stranger's own program could bury all other requests under its words. */
const LINES = 15;

/** A small letter: who asks, what they say, and the two answers. */
function Request({ request, gone }: { request: FriendRequest; gone: boolean }) {
  const { userId, requestMessage, detail = {} } = request;
  const { colors } = useAppTheme();
  const dispatch = useAppDispatch();
  const key = requestKey(userId);
  const busy = useBusy(key) || gone;
  const initial = personName(detail.nickname, detail.fullname);
  const name = initial ?? detail.phone ?? '';
  const accept = () => void once(key, () => dispatch(thunkAcceptFriend(userId)));
  const reject = () =>
    void once(key, () => dispatch(thunkRejectFriend({ userId, message: t('Friend rejected') })));
  return (
    <View aria-busy={busy} style={[plate(colors), styles.card, busy && styles.busy]}>
      <Portrait uri={detail.avatar} name={initial} size={60} />
      <View style={styles.words}>
        <AppText kind="titleS16">{name}</AppText>
        <AppText color="secondaryText" numberOfLines={LINES}>
          {requestMessage}
        </AppText>
        <View style={styles.answers}>
          <View style={styles.answer}>
            <DovePrimaryButton
              title={t('Ok')}
              accessibilityLabel={`${t('Ok')}: ${name}`}
              height={40}
              delta={3}
              disabled={busy}
              onPress={accept}
            />
          </View>
          <View style={styles.answer}>
            <DoveNegativeButton
              title={t('Deny')}
              accessibilityLabel={`${t('Deny')}: ${name}`}
              height={40}
              delta={3}
              hideBanner
              disabled={busy}
              onPress={reject}
            />
          </View>
        </View>
      </View>
    </View>
  );
}

const keyOf = ({ userId }: FriendRequest) => requestKey(userId);

/** Who wants to be the user's friend. */
export default function DoveFriendRequestScreen() {
  const requests = useStayingRows(
    useAppSelector(({ chat }) => chat.friendRequests),
    keyOf,
  );
  const loading = useFriends();
  return (
    <DayPage title={t('title_button_friend_request')}>
      <FlatList
        {...FEW_AHEAD}
        data={requests}
        keyExtractor={({ row }) => keyOf(row)}
        renderItem={({ item: { row, gone } }) => <Request request={row} gone={gone} />}
        ListEmptyComponent={
          loading.state === 'done' ? (
            <ListEmptyComponent message={t('no_friend_request')} />
          ) : (
            <FirstLoad loading={loading} />
          )
        }
        ListFooterComponent={requests.length ? <FootPicture name="letter" /> : null}
        ListFooterComponentStyle={requests.length ? styles.foot : undefined}
        contentContainerStyle={styles.list}
      />
    </DayPage>
  );
}

const styles = StyleSheet.create({
  list: { flexGrow: 1, gap: 16, paddingHorizontal: 20, paddingTop: 20 },
  card: { flexDirection: 'row', gap: 12, padding: 14, paddingBottom: 16, borderRadius: 20 },
  foot: { flexGrow: 1 },
  busy: { opacity: 0.6 },
  words: { flex: 1, minWidth: 0, gap: 2 },
  answers: { flexDirection: 'row', gap: 10, marginTop: 10 },
  answer: { flex: 1 },
});
