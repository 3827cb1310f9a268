import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { addressOf } from '@/shared/components/chat/addressOf';
import DoveChatHeader, { type HeaderAction } from '@/shared/components/chat/DoveChatHeader';
import AppText from '@/shared/components/text/AppText';
import type { Id } from '@/store/chat/records';
import { useAppTheme } from '@/theme/useAppTheme';
import { personName } from '@/utils/personName';
import type { ConversationOutline } from '../useConversation';
import type { Relation } from '../useRelation';

interface Props {
  conversation: ConversationOutline;
  relation: Relation;
  onCall: (video: boolean) => void;
  onSearch: () => void;
}

const numbers = (ids: (Id | undefined)[]) => ids.filter((id) => id !== undefined).map(Number);

/** Who the conversation is with, and what fits them: friends can be brought into a group, a group takes more. */
function ConversationHeader({ conversation, relation, onCall, onSearch }: Props) {
  const { group, groupId, threadId, isGroup, partners, partnerMissing } = conversation;
  const { colors, icons } = useAppTheme();
  const [partner] = partners;

  const calls: HeaderAction[] = [
    { icon: icons.icPhoneCall, label: 'Gọi điện', onPress: () => onCall(false) },
    { icon: icons.icVideo, label: 'Gọi video', onPress: () => onCall(true) },
  ];
  const newGroup = {
    icon: icons.icAddUser,
    label: 'Tạo nhóm',
    onPress: () =>
      NavigatorUtil.navigate('DoveCreateNewGroup', { type: 1, exceptionIds: numbers([partner?.id]) }),
  };
  const ofGroup: HeaderAction[] = [
    {
      icon: icons.icAddUser,
      label: t('add members'),
      onPress: () =>
        NavigatorUtil.navigate('DoveCreateNewGroup', {
          type: 0,
          groupId,
          exceptionIds: numbers(partners.map(({ id, basicProfile }) => id ?? basicProfile?.id)),
        }),
    },
    { icon: icons.icSearch, label: 'Tìm tin nhắn', onPress: onSearch },
  ];

  const note = (text: string, online = false) => (
    <View style={styles.note}>
      <AppText kind="secondary18" numberOfLines={1} style={{ color: colors.headerTextColor }}>
        {text}
      </AppText>
      {online && <View accessibilityLabel="Đang online" style={styles.online} />}
    </View>
  );

  if (isGroup) {
    return (
      <DoveChatHeader
        headerText={group?.name}
        thumbnail={group?.image}
        renderHeaderSubtitle={group && note(t('Members', { length: partners.length }))}
        rightIcons={group ? ofGroup : []}
        onPressHeaderText={group && (() => NavigatorUtil.navigate('DoveDetailGroup', { groupId }))}
      />
    );
  }
  return (
    <DoveChatHeader
      headerText={personName(partner?.nickname, partner?.fullname)}
      thumbnail={typeof partner?.avatar === 'string' ? partner.avatar : undefined}
      renderHeaderSubtitle={note(addressOf(partner), relation.partnerOnline)}
      rightIcons={partnerMissing ? [] : relation.isFriend ? [newGroup, ...calls] : calls}
      onPressHeaderText={() => NavigatorUtil.navigate('DoveSingleChatDetail', { threadId })}
    />
  );
}

export default memo(ConversationHeader);

const styles = StyleSheet.create({
  note: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  online: { width: 10, height: 10, borderRadius: 5, backgroundColor: '#4CD964' },
});
