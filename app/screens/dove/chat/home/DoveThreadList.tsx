import { memo, useCallback, useDeferredValue, useMemo, useRef } from 'react';
import { Animated, FlatList, StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { GestureRoot } from '@/platform/gestureRoot';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import FootPicture from '@/shared/components/layout/FootPicture';
import TopFade, { useTopFade } from '@/shared/components/layout/TopFade';
import { useGoesOn } from '@/shared/components/layout/useGoesOn';
import { FEW_AHEAD } from '@/shared/components/lists/fewAhead';
import AppText from '@/shared/components/text/AppText';
import { hasBegun } from '@/store/dove/begunMissions';
import { useUserId } from '@/store/account/selectors';
import { useEnv, useSwitch } from '@/store/app/selectors';
import { useChatFriendHint } from '@/store/dove/season';
import type { ChatGroup, ChatThread } from '@/store/chat/records';
import { useAppSelector } from '@/store/hooks';
import { useHeard } from '@/store/known/useKnown';
import ErrorableImage from '@/theme/ErrorableImage';
import { elapsed } from '@/utils/elapsed';
import AssistantRow from './AssistantRow';
import { isGroup, isOnline, keyOf, newestConversations, onlineFriends, type Entry } from './conversationRows';
import FirstLoad, { type Loading } from './FirstLoad';
import { wasSwiped } from './SwipeRow';
import ThreadRow from './ThreadRow';

/** What a row takes, with the gap below it. */
const ROW = 68;
const layoutOf = (_: unknown, index: number) => ({ length: ROW, offset: ROW * index, index });

/** A second tap within this time means the first one (ms). */
const ONE_TAP = 250;

function useOneTap() {
  const last = useRef(-Infinity);
  return useCallback((act: () => void) => {
    if (wasSwiped() || elapsed() - last.current < ONE_TAP) return;
    last.current = elapsed();
    act();
  }, []);
}

function NoThreads({ gotoFriendList }: { gotoFriendList: () => void }) {
  return (
    <View style={styles.empty}>
      <AppText color="secondaryText" center>
        {t('no_threads')}
      </AppText>
      <AppText kind="titleS16" center>
        {t('start_chat_intro')}
      </AppText>
      <DovePrimaryButton title={t('Start a conversation')} delta={4} onPress={gotoFriendList} />
    </View>
  );
}

/** Shows whom to write to while a mission waits for it. */
function FriendHint() {
  const picture = useChatFriendHint();
  const isWanted = useAppSelector(({ dove }) => hasBegun(dove, 'CHAT_FRIEND'));
  if (!isWanted || !picture) return null;
  return (
    <View style={styles.hint}>
      <ErrorableImage source={{ uri: picture }} width={164} />
    </View>
  );
}

interface Props {
  gotoFriendList: () => void;
  loading: Loading;
}

/** The user's conversations. A message stands in its own conversation first, which may lie over this list. */
export default function DoveThreadList(props: Props) {
  const groups = useAppSelector(({ chat }) => chat.groups);
  const threads = useAppSelector(({ chat }) => chat.threads);
  const heard = [useHeard('chat/get-threads'), useHeard('chat/get-groups')];
  const isWhole = heard.every(({ here }) => here);
  // All at once: that everything has come must never be known before what has come.
  const shown = useDeferredValue(
    useMemo(() => ({ ...props, groups, threads, isWhole }), [props, groups, threads, isWhole]),
  );
  return <ThreadList {...shown} />;
}

interface Conversations {
  groups: ChatGroup[];
  threads: ChatThread[];
  /** The server has named them all: a conversation that a notice has opened stands there before the others. */
  isWhole: boolean;
}

/** The assistant stands above them. */
const ThreadList = memo(function ThreadList(props: Props & Conversations) {
  const { gotoFriendList, loading, groups, threads, isWhole } = props;
  const me = useUserId();
  const friends = useAppSelector(({ chat }) => chat.friends);
  const isDeveloping = useEnv() === 'DEV';
  const isOn = useSwitch('pakoEnable');
  const isOff = useSwitch('offPakoAIChatList');
  const hasAssistant = (isDeveloping || isOn) && !isOff;
  const rows = useMemo(() => newestConversations(groups, threads), [groups, threads]);
  const online = useMemo(() => onlineFriends(friends), [friends]);
  const once = useOneTap();
  const fade = useTopFade();
  const { page, sign } = useGoesOn(fade.list);
  // Its dark edge would stay behind as a line below the search field.
  const leaving = useMemo(
    () => fade.passed.interpolate({ inputRange: [28, 50], outputRange: [1, 0], extrapolate: 'clamp' }),
    [fade],
  );
  /** Few conversations leave most of the page bare. */
  const isQuiet = rows.length > 0 || (hasAssistant && loading.state === 'done');
  const lacksOthers = rows.length > 0 && !isWhole && loading.state !== 'done';
  const open = useCallback(
    (entry: Entry) =>
      once(() =>
        NavigatorUtil.gotoDoveThreadDetailSrceen(
          isGroup(entry) ? { groupId: entry.groupId } : { threadId: entry.threadId },
        ),
      ),
    [once],
  );

  const list = (
    <GestureRoot>
      <View style={styles.full}>
        <FlatList
          data={rows}
          keyExtractor={keyOf}
          getItemLayout={layoutOf}
          {...page}
          {...FEW_AHEAD}
          renderItem={({ item }) => (
            <ThreadRow entry={item} online={isOnline(item, me, online)} onPress={open} />
          )}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          ListHeaderComponent={
            hasAssistant ? (
              <Animated.View style={{ opacity: leaving }}>
                <AssistantRow onPress={() => once(() => NavigatorUtil.openPakoAI())} />
              </Animated.View>
            ) : null
          }
          ListEmptyComponent={
            loading.state !== 'done' ? (
              <FirstLoad loading={loading} />
            ) : hasAssistant ? null : (
              <NoThreads gotoFriendList={gotoFriendList} />
            )
          }
          ListFooterComponent={
            lacksOthers ? (
              <FirstLoad loading={loading} />
            ) : isQuiet ? (
              <FootPicture aboveBar name="letter" />
            ) : null
          }
          ListFooterComponentStyle={isQuiet ? styles.foot : undefined}
          contentContainerStyle={styles.list}
        />
        <TopFade height={22} opacity={fade.opacity} />
        <FriendHint />
      </View>
    </GestureRoot>
  );
  return (
    <>
      {list}
      {sign}
    </>
  );
});

const styles = StyleSheet.create({
  full: { flex: 1 },
  list: { flexGrow: 1, paddingHorizontal: 20, paddingTop: 8 },
  foot: { flexGrow: 1 },
  empty: { flexGrow: 1, justifyContent: 'center', gap: 16, paddingHorizontal: 20 },
  hint: { position: 'absolute', right: 10, bottom: 120, pointerEvents: 'none' },
});
