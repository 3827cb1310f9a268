import { useEffect, useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useLaterMove } from '@/hooks/useLaterMove';
import { useReturn } from '@/hooks/useReturn';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import { useUnderWay } from '@/navigation/underWay';
import { Toast } from '@/services/Toast';
import { whileBusy } from '@/services/whileBusy';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import FriendRow from '@/shared/friends/FriendRow';
import { useUserId } from '@/store/account/selectors';
import { ChatActions } from '@/store/chat/actions';
import { groupEdits } from '@/store/chat/groupEdits';
import { thunkGetGroups } from '@/store/chat/operations';
import type { Id } from '@/store/chat/records';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useAppTheme } from '@/theme/useAppTheme';
import { sameId } from '@/utils/sameId';
import { createGroup } from './createGroup';
import FriendPicker from './FriendPicker';
import { matchesFriend } from './matchesFriend';

const isIn = (ids: Id[], id: Id | undefined) => ids.some((one) => sameId(one, id));

/** Whether a friend is among the chosen ones. The row around it takes the tap. */
function Tick({ checked }: { checked: boolean }) {
  const { colors, icons } = useAppTheme();
  const tint = colors.primary;
  return (
    <View style={[styles.tick, checked && { borderColor: tint, backgroundColor: tint }]}>
      {checked && <Image source={icons.icTick} resizeMode="contain" style={styles.mark} />}
    </View>
  );
}

/** Several friends for a new group, or more for one that is there. */
export default function DoveCreateNewGroup({ route }: ScreenProps<'DoveCreateNewGroup'>) {
  const { type, groupId, exceptionIds } = route.params ?? {};
  const isNew = type !== 0;
  const others = (Array.isArray(exceptionIds) ? exceptionIds : []).filter((id) => id !== undefined);
  const dispatch = useAppDispatch();
  const me = useUserId();
  const friends = useAppSelector(({ chat }) => chat.friends);
  const [text, setText] = useState('');
  const [chosen, setChosen] = useState<Id[]>([]);
  useUnderWay(chosen.length > 0);
  const later = useLaterMove();
  const isSending = useRef(false);
  // While the screen goes, its buttons are still there.
  useReturn(() => {
    isSending.current = false;
  });

  // After a lost reply a new group is known by not having been there before.
  useEffect(() => {
    if (isNew) void dispatch(thunkGetGroups());
  }, [dispatch, isNew]);

  const records = friends.filter(({ basicProfile }) => isIn(chosen, basicProfile?.id));
  const change = (next: string) => {
    setText(next);
    if (next && next !== text) setChosen([]);
  };
  const toggle = (id: Id) =>
    setChosen((ids) => (isIn(ids, id) ? ids.filter((one) => !sameId(one, id)) : [...ids, id]));

  const create = async () => {
    if (!chosen.length) {
      Toast.show(
        others.length
          ? 'Bạn vui lòng thêm ít nhất 1 người để tạo nhóm chat nhé'
          : 'Bạn vui lòng chọn ít nhất 1 người để tạo nhóm chat nhé',
      );
      return;
    }
    if (isSending.current) return;
    isSending.current = true;
    const group = await whileBusy(() => createGroup([...chosen, ...others], () => void latest.current()));
    isSending.current = Boolean(group);
    if (!group) return;
    const users = [...records, ...[...others, me ?? ''].map((id) => ({ basicProfile: { id } }))];
    dispatch(ChatActions.addGroup({ ...group, users }));
    later(() => {
      NavigatorUtil.goBack();
      NavigatorUtil.gotoDoveThreadDetailSrceen({ groupId: group.groupId });
    });
  };

  // Who tries again after a lost reply may have changed their mind about whom.
  const latest = useRef(create);
  latest.current = create;

  const add = () => {
    if (!chosen.length) {
      Toast.show('Bạn vui lòng chọn ít nhất 1 bạn để thêm nhé');
      return;
    }
    if (isSending.current) return;
    isSending.current = true;
    void dispatch(groupEdits.add(groupId ?? '', records));
    later(() => NavigatorUtil.goBack());
  };

  return (
    <DoveBackground>
      <DoveHeader
        headerText={isNew ? 'Nhóm mới' : t('add members')}
        backgroundColor="transparent"
        textLeft={t('Cancel')}
        textRight={isNew ? t('create_new_group') : t('add')}
        rightWaits={!chosen.length}
        onPressRightIcon={isNew ? () => void create() : add}
      />
      <FriendPicker
        text={text}
        onChangeText={change}
        friends={friends.filter(
          ({ basicProfile: one }) =>
            one && !isIn(others, one.id) && matchesFriend(text, one.fullname, one.phone),
        )}
        row={(friend) => {
          const id = friend.basicProfile?.id ?? '';
          const isChosen = isIn(chosen, id);
          return (
            <FriendRow
              friend={friend}
              checked={isChosen}
              end={<Tick checked={isChosen} />}
              onPress={() => toggle(id)}
            />
          );
        }}
      />
    </DoveBackground>
  );
}

const styles = StyleSheet.create({
  tick: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    borderWidth: 1.5,
    borderColor: '#8098BC',
  },
  mark: { width: 14, height: 14, tintColor: '#FFFFFF' },
});
