import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useInView } from '@/hooks/useInView';
import { useRequest } from '@/hooks/useRequest';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { isSuccess } from '@/services/http/isSuccess';
import DoveCustomTextInput from '@/shared/components/fields/DoveCustomTextInput';
import { GivesWay } from '@/shared/components/layout/AboveKeyboard';
import DayPage from '@/shared/components/layout/DayPage';
import { thunkGetFriends, thunkGetGroups, thunkGetMyCalls, thunkGetThreads } from '@/store/chat/operations';
import { useAppDispatch } from '@/store/hooks';
import { useAppTheme } from '@/theme/useAppTheme';
import { isValidNumber } from '@/utils/isValidNumber';
import DoveFriendList from '../friends/DoveFriendList';
import DoveSearchChatsComponent from '../search/DoveSearchChatsComponent';
import DoveThreadList from './DoveThreadList';
import type { Loading } from './FirstLoad';
import Halves from './Halves';
import { ROW_REACH } from './SwipeRow';

type Props = ScreenProps<'DoveChatHomeScreen'>;

/** Keeps conversations, friends and calls fresh whenever the user comes here, from another screen or another app. */
function useFreshChat({ navigation, route }: Props): Loading {
  const dispatch = useAppDispatch();
  const inView = useInView();
  const [state, setState] = useState<Loading['state']>('loading');

  const load = useEffectEvent(async () => {
    // Who has just left a group knows more than a list on its way: that counts once.
    const isLeft = route.params?.refreshGroup === false;
    if (isLeft) navigation.setParams({ refreshGroup: undefined });
    const groups = isLeft ? undefined : dispatch(thunkGetGroups()).unwrap();
    const threads = dispatch(thunkGetThreads()).unwrap();
    void dispatch(thunkGetFriends());
    void dispatch(thunkGetMyCalls());
    return isSuccess(await threads) && (!groups || isSuccess(await groups));
  });
  const [turn, setTurn] = useState(0);
  useEffect(() => {
    if (!inView) return;
    void load()
      .catch(() => false)
      .then((hasCome) => setState(hasCome ? 'done' : 'failed'));
  }, [inView, turn]);
  return {
    state,
    again: () => {
      setState('loading');
      setTurn((one) => one + 1);
    },
  };
}

/** Where all talking begins: conversations and friends, and a search through both. */
export default function DoveChatHomeScreen(props: Props) {
  const { tabIndex } = props.route.params ?? {};
  const { icons } = useAppTheme();
  const loading = useFreshChat(props);
  const [tab, setTab] = useState(0);
  const [searchText, setSearchText] = useState('');
  useRequest(props.route.params, () => {
    if (isValidNumber(tabIndex) && [0, 1].includes(Number(tabIndex))) setTab(Number(tabIndex));
  });

  const isSearching = searchText !== '';
  const header =
    tab === 0
      ? {
          headerText: t('Chat'),
          rightIcon: icons.icEdit,
          rightLabel: t('New chat'),
          onPressRightIcon: () => NavigatorUtil.gotoDoveCreateNewChatScreen(),
        }
      : {
          headerText: t('Friends'),
          rightIcon: icons.icAddUser,
          rightLabel: t('Add friend'),
          onPressRightIcon: () => NavigatorUtil.gotoDoveSearchFriendSrceen(),
        };
  return (
    <DayPage {...header}>
      <View style={styles.field}>
        <DoveCustomTextInput
          prefixIcon={icons.icSearch}
          placeholder={t('Tìm kiếm tin nhắn/người dùng')}
          value={searchText}
          onChangeText={setSearchText}
          onClear={() => setSearchText('')}
        />
      </View>
      <View style={[styles.full, isSearching && styles.hidden]}>
        {tab === 0 ? (
          <DoveThreadList gotoFriendList={() => setTab(1)} loading={loading} />
        ) : (
          <DoveFriendList />
        )}
        <GivesWay>
          <Halves chosen={tab} onChoose={setTab} />
        </GivesWay>
      </View>
      <DoveSearchChatsComponent searchText={searchText} style={isSearching ? styles.full : styles.hidden} />
    </DayPage>
  );
}

const styles = StyleSheet.create({
  // What scrolls ends below the field's edge.
  field: { marginTop: 12, marginHorizontal: 20 - ROW_REACH, paddingBottom: 3 },
  full: { flex: 1 },
  // What is hidden keeps its place and what was chosen there.
  hidden: { display: 'none' },
});
