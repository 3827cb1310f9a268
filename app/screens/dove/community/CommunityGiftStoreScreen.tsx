import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useList } from '@/hooks/useList';
import { useRequest } from '@/hooks/useRequest';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { isSuccess } from '@/services/http/isSuccess';
import { showDoveResponseDialog } from '@/shared/components/dialog/dialogs';
import DayPage from '@/shared/components/layout/DayPage';
import ServerList from '@/shared/components/lists/ServerList';
import { thunkCommunityConfig, thunkGetGiveAway } from '@/store/community/operations';
import { useCommunityConfig, useHallOfFameMember } from '@/store/community/selectors';
import { useAppDispatch } from '@/store/hooks';
import { askSteadily } from '@/store/known/askSteadily';
import { useAppTheme } from '@/theme/useAppTheme';
import { readDate } from '@/utils/readDate';
import { serverNow } from '@/utils/serverTime';
import { CommunityMemberGiftStoreTab, CommunitySchoolGiftStoreTab } from './gifts/GiftWeeks';
import PillTabs from './parts/PillTabs';

const TITLES = ['Quà của trường', 'Quà cá nhân'];
const OVER =
  'Chương trình tặng voucher đã kết thúc rùi! Chúc mừng các chủ nhân đã may mắn giựt được nhìu quà! Cảm ơn bạn đã đồng hành và hẹn gặp lại bạn ở những sự kiện tiếp theo của Velkor nhé! 🍀';

const none = () => null;

/** The contest's weeks stand in its settings. Who comes by a link may not have been in the contest's home before. */
function useContestSettings() {
  const dispatch = useAppDispatch();
  const rows = Object.keys(useCommunityConfig());
  useEffect(() => askSteadily(thunkGetGiveAway), []);
  return useList<string>(
    async () => (isSuccess(await dispatch(thunkCommunityConfig()).unwrap()) ? { rows: [] } : null),
    { rows, idOf: (key) => key },
  );
}

/** Says once, as soon as it is known, that no more gifts will come. */
function useEnd(isKnown: boolean) {
  const weeks = useHallOfFameMember();
  const isTested = useRef(false);
  const test = useEffectEvent(() => {
    if (isTested.current) return;
    isTested.current = true;
    const end = readDate(weeks.at(-1)?.endTime);
    if (end && serverNow() > end.valueOf())
      showDoveResponseDialog({ type: 'success', title: 'Thông báo', messageText: OVER });
  });
  useEffect(() => {
    if (isKnown) test();
  }, [isKnown]);
}

/** Where students collect what they and their school have won. */
export default function CommunityGiftStoreScreen({ route }: ScreenProps<'CommunityGiftStoreScreen'>) {
  const { tabIndex, innerTabIndex } = route.params ?? {};
  const { icons } = useAppTheme();
  const [index, setIndex] = useState(0);
  const [request, setRequest] = useState(0);
  useRequest(route.params, () => {
    setIndex(tabIndex === 1 ? 1 : 0);
    setRequest((one) => one + 1);
  });
  const settings = useContestSettings();
  const isKnown = settings.rows.length > 0;
  useEnd(isKnown);
  const Tab = index === 0 ? CommunitySchoolGiftStoreTab : CommunityMemberGiftStoreTab;
  return (
    <DayPage
      title="Thu thập quà"
      rightIcon={icons.icHistory}
      rightLabel="Lịch sử nhận quà"
      onPressRightIcon={() => NavigatorUtil.navigate('CommunityMyGiftsHistory')}
      style={styles.sheet}
    >
      <PillTabs onWhite titles={TITLES} index={index} onChoose={setIndex} />
      {isKnown ? <Tab key={request} tabIndex={innerTabIndex} /> : <ServerList list={settings} row={none} />}
    </DayPage>
  );
}

const styles = StyleSheet.create({ sheet: { paddingTop: 20 } });
