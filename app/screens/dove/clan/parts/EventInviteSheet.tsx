import { useEffect, useState } from 'react';
import { FlatList, Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import Portrait from '@/shared/components/chat/Portrait';
import { GivesWay } from '@/shared/components/layout/AboveKeyboard';
import BottomSheet from '@/shared/components/dialog/BottomSheet';
import DoveCustomTextInput from '@/shared/components/fields/DoveCustomTextInput';
import { useGoesOn } from '@/shared/components/layout/useGoesOn';
import { FEW_AHEAD } from '@/shared/components/lists/fewAhead';
import AppText from '@/shared/components/text/AppText';
import Spoken from '@/shared/components/text/Spoken';
import { initialOf } from '@/shared/friends/FriendRow';
import { thunkGetFriends } from '@/store/chat/operations';
import type { ChatProfile } from '@/store/chat/records';
import { useAppSelector } from '@/store/hooks';
import { useKnown } from '@/store/known/useKnown';
import { useAppTheme } from '@/theme/useAppTheme';
import { isMatchSearch } from '@/utils/isMatchSearch';
import { sameId } from '@/utils/sameId';
import { SHEET } from './colors';

/** A friend, a member of a group or somebody who was invited before: their profile's id says who it is. */
export interface Invitee {
  basicProfile?: ChatProfile;
  name?: string;
}

interface Props {
  visible: boolean;
  invitees: Invitee[];
  /** Every tap counts at once. */
  onChange: (invitees: Invitee[]) => void;
  onClose: () => void;
}

const MOST = 99;
/** Below the last row. */
const END = 4;

/** Who comes along. */
export default function EventInviteSheet({ visible, invitees, onChange, onClose }: Props) {
  const { colors, icons } = useAppTheme();
  const friends = useAppSelector(({ chat }) => chat.friends);
  const known = useKnown(thunkGetFriends);
  const [text, setText] = useState('');
  const [focused, setFocused] = useState(false);
  // The field goes with its sheet, and never says that it has lost the focus.
  useEffect(() => {
    if (visible) setFocused(false);
  }, [visible]);
  const { page, sign } = useGoesOn({}, { end: END, onBlue: true });

  const isMe = (friend: Invitee) => (one: Invitee) => sameId(one.basicProfile?.id, friend.basicProfile?.id);
  const matches = ({ name, basicProfile }: Invitee) =>
    [name, basicProfile?.fullname, basicProfile?.nickname].some((one) => isMatchSearch(one, text));
  const shown = !text && !focused ? friends : text.trim() ? friends.filter(matches) : [];

  const row = ({ item }: { item: Invitee }) => {
    const chosen = invitees.some(isMe(item));
    const name = initialOf(item) ?? '';
    return (
      <TouchableOpacity
        accessibilityRole="checkbox"
        accessibilityLabel={name}
        aria-checked={chosen}
        style={[styles.row, chosen && { borderColor: colors.primary }]}
        onPress={() => onChange(chosen ? invitees.filter((one) => !isMe(item)(one)) : [...invitees, item])}
      >
        <Portrait uri={item.basicProfile?.avatar} name={name} />
        <AppText kind="titleS14" numberOfLines={1} style={styles.name}>
          {name}
        </AppText>
        <View
          style={[styles.box, chosen && { borderColor: colors.primary, backgroundColor: colors.primary }]}
        >
          {chosen && <Image source={icons.icTick} resizeMode="contain" style={styles.tick} />}
        </View>
      </TouchableOpacity>
    );
  };

  return (
    <BottomSheet visible={visible} title="Mời bạn" night={SHEET} onClose={onClose}>
      <DoveCustomTextInput
        prefixIcon={icons.icSearch}
        placeholder="Tìm kiếm"
        value={text}
        onChangeText={setText}
        onClear={() => setText('')}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
      />
      <GivesWay onShort>
        <AppText accessibilityRole="header" kind="titleS14" color="#FFFFFF" style={styles.title}>
          Danh bạ
        </AppText>
      </GivesWay>
      <FlatList
        {...page}
        {...FEW_AHEAD}
        data={shown}
        keyExtractor={({ basicProfile }, index) => String(basicProfile?.id ?? index)}
        renderItem={row}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        ListEmptyComponent={
          known.here ? null : (
            <Spoken color="#FFFFFF" center style={styles.empty}>
              {known.failed ? 'Chưa tải được danh sách bạn bè' : 'Đang tải danh sách bạn bè…'}
            </Spoken>
          )
        }
        style={styles.list}
        contentContainerStyle={styles.rows}
      />
      {sign}
      <DovePrimaryButton title="Xác nhận" delta={4} style={styles.done} onPress={onClose}>
        {invitees.length > 0 && (
          <View style={styles.count}>
            <AppText kind="primaryS12" color="primaryShadow">
              {invitees.length > MOST ? `${MOST}+` : invitees.length}
            </AppText>
          </View>
        )}
      </DovePrimaryButton>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  title: { marginTop: 16, marginBottom: 10 },
  list: { maxHeight: 304, flexGrow: 0, flexShrink: 1 },
  rows: { gap: 12, paddingBottom: END },
  row: {
    height: 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 12,
    borderRadius: 16,
    borderWidth: 2,
    borderColor: 'transparent',
    backgroundColor: '#FFFFFF',
  },
  name: { flex: 1, minWidth: 0 },
  box: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 7,
    borderWidth: 1.5,
    borderColor: '#99C9F1',
  },
  tick: { width: 14, height: 14, tintColor: '#FFFFFF' },
  empty: { marginVertical: 32 },
  done: { marginTop: 16 },
  count: {
    position: 'absolute',
    right: 16,
    minWidth: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    paddingHorizontal: 6,
    backgroundColor: '#FFFFFF',
  },
});
