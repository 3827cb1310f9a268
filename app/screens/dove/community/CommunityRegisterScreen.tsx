import { useState } from 'react';
import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Const } from '@/constants/Const';
import { useLaterMove } from '@/hooks/useLaterMove';
import { rootRoutes } from '@/navigation/moves';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { keyboard } from '@/platform/keyboard';
import { sendForSure } from '@/services/http/sendForSure';
import { tellUntold } from '@/services/http/tellFailure';
import { Toast } from '@/services/Toast';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import DoveCustomTextInput from '@/shared/components/fields/DoveCustomTextInput';
import DaySheet from '@/shared/components/layout/DaySheet';
import ScrollPage from '@/shared/components/layout/ScrollPage';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import { GlobalIndicator } from '@/services/GlobalIndicator';
import AppText from '@/shared/components/text/AppText';
import { useMyName } from '@/store/account/selectors';
import { thunkJoinSchool, thunkMyCommunity } from '@/store/community/operations';
import type { CommunitySchool } from '@/store/community/records';
import { useAppDispatch } from '@/store/hooks';
import { askSteadily } from '@/store/known/askSteadily';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { recordCTEvent } from '@/utils/recordCTEvent';
import type { ListStatus } from '@/utils/Pages';
import { isCloseToBottom } from '@/utils/scroll';
import ContestGround from './parts/ContestGround';
import { useSchoolSearch } from './parts/useSchoolSearch';

const HINT =
  'Mỗi người chơi được ghi danh cho một trường duy nhất\nĐiểm số của bạn sẽ đóng góp vào tổng điểm của trường';

/** Why no school shows below the name that was typed. */
const NOTHING: Partial<Record<ListStatus, string>> = {
  all: 'Chưa thấy trường nào tên như vậy. Bạn thử gõ ngắn hơn nha!',
  failed: 'Chưa tìm được trường. Bạn gõ lại nha!',
};

/** Of the page; and how far below the upper end of its field the list begins. */
const EDGE = 20;
const LIST = 80;
const MOST = Const.fullScreenHeight / 2;
/** One school; and how much of the last one shows where there are more, so that its letters are cut. */
const ROW = 64;
const CUT = 0.35;

/** How high the list of schools may be, where there is so much room for it. */
function listHeight(count: number, room: number) {
  const whole = Math.floor(room / ROW - CUT);
  return count * ROW > room && whole > 0 ? (whole + CUT) * ROW : room;
}

/** To the home of students: the open contest home turns into it by itself; without one it takes this screen's place. */
function goToContest() {
  const home = rootRoutes().findLast(({ name }) => /^(No)?MemberCommunityScreen$/.test(name));
  NavigatorUtil.replace(
    home?.name === 'NoMemberCommunityScreen' ? 'NoMemberCommunityScreen' : 'MemberCommunityScreen',
  );
}

function useJoin(school: CommunitySchool | null) {
  const dispatch = useAppDispatch();
  const later = useLaterMove();
  const join = async () => {
    if (!school) return;
    recordCTEvent('BTS_Joined', { community: school.name || 'Không xác định được tên trường' });
    GlobalIndicator.show();
    const outcome = await sendForSure({
      key: 'join-school',
      wish: school.name,
      spends: true,
      send: () => dispatch(thunkJoinSchool(school.schoolId)).unwrap(),
      ask: () => dispatch(thunkMyCommunity()).unwrap(),
      isDone: ({ data }) => Boolean(data?.VELKOR_COMMUNITY_SCHOOL),
      again: () => void join(),
      what: 'ghi danh cho trường',
    });
    GlobalIndicator.hide();
    if (outcome.is === 'refused') {
      tellUntold(outcome.reply);
      // Who belongs to a school already has joined it elsewhere.
      askSteadily(thunkMyCommunity);
    }
    if (outcome.is === 'earlier') {
      const { name } = outcome.answer.data?.VELKOR_COMMUNITY_SCHOOL ?? {};
      Toast.show(`Bạn đã ghi danh ${name ? `cho ${name} ` : ''}từ trước rồi`);
    } else if (outcome.is !== 'done') return;
    else if (outcome.reply && !outcome.reply.data?.VELKOR_COMMUNITY_SCHOOL) return;
    later(goToContest);
  };
  return join;
}

/** Where a student finds the school and joins it, once and for good. */
export default function CommunityRegisterScreen() {
  const { images, icons, colors } = useAppTheme();
  const name = useMyName();
  const [query, setQuery] = useState('');
  const [school, setSchool] = useState<CommunitySchool | null>(null);
  const [focused, setFocused] = useState(false);
  const [open, setOpen] = useState(false);
  /** Of the page, above the keyboard. */
  const [height, setHeight] = useState(Const.room);
  const list = useSchoolSearch(query);
  const join = useJoin(school);

  const choose = (one: CommunitySchool) => {
    setSchool(one);
    setQuery(one.name);
    keyboard.dismiss();
    setOpen(false);
  };
  /** Who types another name looks for another school. */
  const type = (name: string) => {
    setQuery(name);
    if (name !== school?.name) setSchool(null);
  };
  const register = () => {
    keyboard.dismiss();
    setOpen(false);
    void join();
  };

  return (
    <ContestGround picture={images.viz2025_point_history_bgr}>
      <DoveHeader headerText="Đăng ký cộng đồng" backgroundColor="transparent" />
      <View style={styles.panel}>
        <DaySheet>
          <ScrollPage
            picture={!open && 'welcome'}
            scrollEnabled={!focused}
            keyboardShouldPersistTaps="handled"
            keyboardDismissMode="interactive"
            onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
          >
            {open && (
              <TouchableOpacity
                accessibilityRole="button"
                accessibilityLabel="Đóng danh sách trường"
                activeOpacity={1}
                style={StyleSheet.absoluteFill}
                onPress={() => (focused ? keyboard.dismiss() : setOpen(false))}
              />
            )}
            {!open && (
              <DoveCustomTextInput
                title="Tên bạn nè"
                value={name ?? ''}
                editable={false}
                suffixIcon={icons.icLock}
                styles={styles.name}
              />
            )}
            <View style={styles.field}>
              <DoveCustomTextInput
                title="Bạn học trường?"
                placeholder="Nhập tên trường"
                value={query}
                message={open && !list.rows.length ? NOTHING[list.status] : undefined}
                onChangeText={type}
                onClear={() => type('')}
                onFocus={() => {
                  setFocused(true);
                  setOpen(true);
                  if (list.status === 'failed') void list.again();
                }}
                onBlur={() => setFocused(false)}
              />
              {open && list.rows.length > 0 && (
                <View
                  style={[
                    styles.list,
                    Styles.Layout.shadow,
                    { maxHeight: listHeight(list.rows.length, Math.min(MOST, height - LIST - 2 * EDGE)) },
                  ]}
                >
                  <ScrollView
                    nestedScrollEnabled
                    keyboardShouldPersistTaps="handled"
                    scrollEventThrottle={100}
                    onScroll={({ nativeEvent }) => isCloseToBottom(nativeEvent) && void list.more()}
                  >
                    {list.rows.map((one, i) => (
                      <TouchableOpacity
                        key={one.schoolId}
                        accessibilityRole="button"
                        style={styles.row}
                        onPress={() => choose(one)}
                      >
                        {i > 0 && (
                          <View style={[styles.line, { backgroundColor: colors.neutral_background }]} />
                        )}
                        <AppText kind="titleS14">{one.name}</AppText>
                        {one.address ? (
                          <AppText kind="secondary18" style={styles.address}>
                            {one.address}
                          </AppText>
                        ) : null}
                      </TouchableOpacity>
                    ))}
                  </ScrollView>
                </View>
              )}
            </View>
            <AppText kind="secondary18" style={styles.hint}>
              {HINT}
            </AppText>
            <DovePrimaryButton
              title="Đăng ký tham gia ngay"
              disabled={!school}
              style={styles.button}
              onPress={register}
            />
          </ScrollPage>
        </DaySheet>
      </View>
    </ContestGround>
  );
}

const styles = StyleSheet.create({
  panel: { flex: 1, marginTop: 20 },
  name: { marginBottom: 32 },
  field: { zIndex: 2 },
  list: {
    position: 'absolute',
    top: LIST,
    left: 0,
    right: 0,
    borderRadius: 12,
    backgroundColor: '#FFFFFF',
  },
  row: { padding: 12 },
  line: { position: 'absolute', top: 0, left: 12, right: 12, height: 1 },
  address: { marginTop: 4 },
  hint: { marginTop: 12 },
  button: { marginTop: 32 },
});
