import { StyleSheet } from 'react-native';
import { useBusy } from '@/hooks/useBusy';
import PictureButton from '@/shared/components/buttons/PictureButton';
import { requestKey, thunkAcceptFriend } from '@/store/chat/operations';
import type { ChatProfile } from '@/store/chat/records';
import type { FriendRelationState } from '@/store/chat/relations';
import { useAppDispatch } from '@/store/hooks';
import { useAppTheme } from '@/theme/useAppTheme';
import { once } from '@/utils/once';
import { personName } from '@/utils/personName';

interface Props {
  person: ChatProfile;
  relation: FriendRelationState;
  onInvite: () => void;
}

/** The next step toward a friendship: to accept, or to ask. Friends need none. */
export default function RelationButton({ person, relation, onInvite }: Props) {
  const { colors, icons } = useAppTheme();
  const dispatch = useAppDispatch();
  const key = requestKey(person.id);
  const busy = useBusy(key);
  const isAsked = relation === 'accept_invite_friend';
  if (!isAsked && relation !== 'none') return null;
  const accept = () => void once(key, () => dispatch(thunkAcceptFriend(person.id ?? '')));
  const name = personName(person.nickname, person.fullname) ?? '';
  return (
    <PictureButton
      label={isAsked ? `Đồng ý kết bạn với ${name}` : `Kết bạn với ${name}`}
      icon={isAsked ? icons.icAcceptUser : icons.icAddUser}
      iconStyle={[styles.icon, { tintColor: colors.primary }]}
      disc={40}
      disabled={isAsked && busy}
      hitSlop={4}
      style={{ backgroundColor: colors.backgroundPrimary }}
      onPress={isAsked ? accept : onInvite}
    />
  );
}

const styles = StyleSheet.create({
  icon: { width: 24, height: 24 },
});
