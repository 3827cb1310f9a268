import { useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';
import {
  Image,
  Pressable,
  ScrollView,
  StyleSheet,
  TouchableOpacity,
  View,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import PictureButton from '@/shared/components/buttons/PictureButton';
import Portrait from '@/shared/components/chat/Portrait';
import { showDoveConfirmDialog } from '@/shared/components/dialog/dialogs';
import FootPicture from '@/shared/components/layout/FootPicture';
import ListEmptyComponent from '@/shared/components/lists/ListEmptyComponent';
import AppText from '@/shared/components/text/AppText';
import { THERE } from '@/shared/friends/FriendRow';
import { useUserId } from '@/store/account/selectors';
import { groupEdits } from '@/store/chat/groupEdits';
import { thunkGetGroups } from '@/store/chat/operations';
import type { GroupMember, Id } from '@/store/chat/records';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useKnown } from '@/store/known/useKnown';
import { hardEdge } from '@/theme/hardEdge';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';
import { isValidNumber } from '@/utils/isValidNumber';
import { personName } from '@/utils/personName';
import { sameId } from '@/utils/sameId';
import FirstLoad from '../home/FirstLoad';

const NOBODY: GroupMember[] = [];
/** Between an open menu and the phone's own bar. */
const MARGIN = 16;
/** The last member's menu needs as much below its row. */
const MENU = 100;

const nameOf = ({ nickname, basicProfile: one = {} }: GroupMember) =>
  personName(nickname, one.nickname, one.fullname, one.name, one.phone) ?? '';

interface Step {
  title: string;
  question: string;
  answer: string;
  run: () => void;
}

const ask = ({ question, answer, run }: Step) =>
  showDoveConfirmDialog({
    title: 'Xác nhận',
    message: question,
    options: [
      { title: answer, type: 'default', onPress: run },
      { title: t('Cancel'), type: 'cancel' },
    ],
  });

/** What the user may do about a member besides naming them; null when that is nothing. */
function useSteps(groupId: Id, isAdmin: boolean, close: () => void) {
  const dispatch = useAppDispatch();
  const end = (kind: 'leave' | 'delete') => () => {
    void dispatch(groupEdits.end(groupId, kind));
    NavigatorUtil.navigate('DoveChatHomeScreen', { refreshGroup: false });
  };
  return (member: GroupMember, own: boolean): Step | null => {
    if (own && isAdmin) {
      return {
        title: t('deletegroup'),
        question: 'Bạn thực sự muốn xoá nhóm chứ?',
        answer: 'Xoá nhóm',
        run: end('delete'),
      };
    }
    if (own) {
      return {
        title: t('leftgroup'),
        question: 'Bạn thực sự muốn rời nhóm chứ?',
        answer: 'Rời nhóm',
        run: end('leave'),
      };
    }
    if (!isAdmin) return null;
    return {
      title: t('deletemember'),
      question: 'Bạn thực sự muốn xoá thành viên này chứ?',
      answer: 'Xoá',
      run: () => {
        close();
        void dispatch(groupEdits.remove(groupId, member));
      },
    };
  };
}

interface MenuProps {
  step: Step | null;
  onNickname: () => void;
  /** How far below its row it ends. */
  onEnd: (below: number) => void;
}

function Menu({ step, onNickname, onEnd }: MenuProps) {
  const { colors, icons } = useAppTheme();
  const entry = (icon: number, title: string, onPress: () => void, color: string) => (
    <TouchableOpacity
      accessibilityRole="menuitem"
      accessibilityLabel={title}
      style={styles.entry}
      onPress={onPress}
    >
      <Image source={icon} style={[styles.entryIcon, { tintColor: color }]} />
      <AppText kind="titleS14" style={{ color }}>
        {title}
      </AppText>
    </TouchableOpacity>
  );
  return (
    <View
      accessibilityRole="menu"
      style={[plate(colors), styles.menu]}
      onLayout={({ nativeEvent: { layout } }) => onEnd(layout.y + layout.height)}
    >
      {entry(icons.icEdit, t('nickname'), onNickname, '#3043A0')}
      {step && entry(icons.icLeftGroup, step.title, () => ask(step), colors.error01)}
    </View>
  );
}

/** What the server hasn't agreed to yet stands beside the member, who is in or out only then. */
function useChanges(groupId: Id, users: GroupMember[]) {
  const changes = useAppSelector(({ chat }) => chat.groupChanges);
  const own = changes.filter((one) => sameId(one.groupId, groupId));
  const names = (kind: string, { basicProfile }: GroupMember) =>
    own.some(
      (one) =>
        one.kind === kind && one.members.some((member) => sameId(member.basicProfile?.id, basicProfile?.id)),
    );
  const isHeld = ({ basicProfile }: GroupMember) =>
    users.some((one) => sameId(one.basicProfile?.id, basicProfile?.id));
  const coming = own.flatMap(({ kind, members }) => (kind === 'add' ? members : []));
  return {
    members: [...users, ...coming.filter((one) => !isHeld(one))],
    wordsOf: (member: GroupMember) => {
      if (names('remove', member)) return 'Đang xoá khỏi nhóm...';
      return names('add', member) && !isHeld(member) ? 'Đang thêm vào nhóm...' : null;
    },
  };
}

/** Brings into view what opens below a row; the phone's own bar takes `bar` of the list. */
function useRoomBelow(bar: number) {
  const list = useRef<ScrollView>(null);
  const now = useRef({ top: 0, height: 0 });
  const rows = useRef(new Map<Id, number>());
  return {
    list: {
      ref: list,
      scrollEventThrottle: 50,
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => void (now.current.height = nativeEvent.layout.height),
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
        void (now.current.top = nativeEvent.contentOffset.y),
    },
    placeRow: (id: Id, y: number) => void rows.current.set(id, y),
    show(id: Id, below: number) {
      const top = (rows.current.get(id) ?? 0) + below + MARGIN + bar - now.current.height;
      if (top > now.current.top) list.current?.scrollTo({ y: top, animated: true });
    },
  };
}

/** Who is in the group of the screen around. */
export default function DoveListMembers() {
  const { groupId = '' } = (useRoute().params ?? {}) as { groupId?: Id };
  const me = useUserId();
  const { colors, icons } = useAppTheme();
  const group = useAppSelector(({ chat }) => chat.groups.find((one) => sameId(one.groupId, groupId)));
  const users = group?.users ?? NOBODY;
  const known = useKnown(thunkGetGroups);
  const { members, wordsOf } = useChanges(groupId, users);
  const [open, setOpen] = useState<Id>();
  const close = () => setOpen(undefined);
  const isMine = ({ basicProfile }: GroupMember) => sameId(basicProfile?.id, me);
  const isAdmin = users.find(isMine)?.role?.toLowerCase() === 'admin';
  const stepFor = useSteps(groupId, isAdmin, close);
  const { bottom } = useSafeAreaInsets();
  const room = useRoomBelow(bottom);

  const add = () =>
    NavigatorUtil.navigate('DoveCreateNewGroup', {
      type: 0,
      groupId,
      exceptionIds: members.map(({ basicProfile }) => basicProfile?.id),
    });

  const row = (member: GroupMember) => {
    const { basicProfile, role, velkorProfile } = member;
    const id = basicProfile?.id ?? '';
    const own = isMine(member);
    const change = wordsOf(member);
    const isOpen = sameId(open, id);
    const tone = Number(velkorProfile?.status) === 1 ? THERE : colors.secondaryText;
    const press = () => {
      if (open !== undefined) close();
      else if (!own) NavigatorUtil.gotoDoveThreadDetailSrceen({ partnerId: id });
    };
    return (
      <View
        key={id}
        style={[styles.row, isOpen && styles.front]}
        onLayout={({ nativeEvent }) => room.placeRow(id, nativeEvent.layout.y)}
      >
        <TouchableOpacity
          accessibilityRole={own ? undefined : 'button'}
          activeOpacity={own ? 1 : 0.7}
          style={styles.person}
          onPress={press}
        >
          <Portrait uri={basicProfile?.avatar} name={nameOf(member)} />
          <View style={styles.words}>
            <AppText kind="titleS14" numberOfLines={1}>
              {own ? 'Tôi' : nameOf(member)}
            </AppText>
            <View style={styles.state}>
              {!change && isValidNumber(basicProfile?.status) && (
                <View style={[styles.dot, { backgroundColor: tone }]} />
              )}
              <AppText kind="secondary18" style={{ color: tone }}>
                {change ?? (role === 'ADMIN' ? 'Trưởng nhóm' : t('member'))}
              </AppText>
            </View>
          </View>
        </TouchableOpacity>
        {!change && (
          <PictureButton
            label={`Tuỳ chọn cho ${own ? 'tôi' : nameOf(member)}`}
            icon={icons.icMore}
            iconStyle={styles.more}
            hitSlop={10}
            onPress={() => setOpen(isOpen ? undefined : id)}
          />
        )}
        {isOpen && !change && (
          <Menu
            step={stepFor(member, own)}
            onEnd={(below) => room.show(id, below)}
            onNickname={() => {
              close();
              NavigatorUtil.navigate('DoveRenameActionSheet', { groupId, friend: basicProfile });
            }}
          />
        )}
      </View>
    );
  };

  // Who is in a group that nobody knows yet can't be told, nor asked to join it twice.
  if (!group) {
    if (known.sure) return <ListEmptyComponent message="Bạn không còn ở trong nhóm này" />;
    return (
      <View style={styles.list}>
        <FirstLoad loading={{ state: known.failed ? 'failed' : 'loading', again: known.again }} />
      </View>
    );
  }
  return (
    <ScrollView {...room.list} contentContainerStyle={styles.list}>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={t('add members')}
        style={[styles.add, { borderColor: colors.activeBtnBorder, ...hardEdge(colors.activeBtnBorder) }]}
        onPress={open === undefined ? add : close}
      >
        <Image source={icons.icAddMember} style={styles.addIcon} />
        <AppText kind="titleS16" style={{ color: colors.primaryShadow }}>
          {t('add members')}
        </AppText>
      </TouchableOpacity>
      {open !== undefined && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="Đóng tuỳ chọn"
          style={styles.layer}
          onPress={close}
        />
      )}
      {members.map(row)}
      <View style={[styles.foot, { minHeight: MENU + bottom }]}>
        <FootPicture name="letter" />
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  foot: { flexGrow: 1 },
  list: { flexGrow: 1, paddingHorizontal: 20, paddingTop: 16, gap: 4 },
  layer: { ...StyleSheet.absoluteFill, zIndex: 1 },
  add: {
    height: 46,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    marginBottom: 10,
    borderRadius: 23,
    borderWidth: 1.5,
    backgroundColor: '#FFFFFF',
  },
  addIcon: { width: 24, height: 24 },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 60 },
  front: { zIndex: 2 },
  person: { flex: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, minWidth: 0, gap: 2 },
  state: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  more: { width: 24, height: 24 },
  menu: { position: 'absolute', right: 0, top: 48, minWidth: 180, paddingVertical: 4, zIndex: 3 },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 14, height: 44 },
  entryIcon: { width: 22, height: 22 },
});
