import { memo } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import PersonRow from '@/shared/components/chat/PersonRow';
import { FEW_AHEAD } from '@/shared/components/lists/fewAhead';
import ListEmptyComponent from '@/shared/components/lists/ListEmptyComponent';
import AppText from '@/shared/components/text/AppText';
import { initialOf, Presence, titleOf, type Person } from '@/shared/friends/FriendRow';
import { openConversationWithUser } from '@/shared/friends/openConversationWithUser';
import RelationButton from '@/shared/friends/RelationButton';
import { useRelations } from '@/store/chat/relations';
import { useAppTheme } from '@/theme/useAppTheme';

/** A found friend or stranger, and the next step between the two. */
function FoundPerson({ person, ...how }: { person: Person } & ReturnType<ReturnType<typeof useRelations>>) {
  const { relation, asked } = how;
  const { colors } = useAppTheme();
  const profile = person.basicProfile ?? {};
  const words = {
    waiting_accept_invite_friend: t('waiting_accept_invite_friend'),
    accept_invite_friend: `>>${asked}`,
  }[relation as string];
  return (
    <PersonRow
      avatar={profile.avatar}
      initialOf={initialOf(person)}
      title={titleOf(person)}
      action={
        <RelationButton
          person={profile}
          relation={relation}
          onInvite={() => NavigatorUtil.gotoDoveAddFriendScreen(profile)}
        />
      }
      onPress={person.velkorProfile && (() => openConversationWithUser(profile))}
    >
      {words === undefined ? (
        <Presence friend={person} />
      ) : (
        <AppText
          kind="secondary18"
          numberOfLines={1}
          style={relation === 'accept_invite_friend' && { color: colors.primaryShadow }}
        >
          {words}
        </AppText>
      )}
    </PersonRow>
  );
}

/** Found people. Inside of a list that scrolls by itself it is not `scrollable`. */
function DoveSearchResultFriend(props: { friends: Person[]; scrollable?: boolean }) {
  const { friends, scrollable = true } = props;
  const relationOf = useRelations();
  const row = (person: Person) => <FoundPerson person={person} {...relationOf(person.basicProfile)} />;
  if (!scrollable)
    return friends.map((person, index) => <View key={person.basicProfile?.id ?? index}>{row(person)}</View>);
  return (
    <FlatList
      {...FEW_AHEAD}
      data={friends}
      keyExtractor={({ basicProfile }, index) => String(basicProfile?.id ?? index)}
      renderItem={({ item }) => row(item)}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      ListEmptyComponent={<ListEmptyComponent />}
      contentContainerStyle={styles.list}
    />
  );
}

// Typing leaves the rows alone that stay.
export default memo(DoveSearchResultFriend);

const styles = StyleSheet.create({
  list: { flexGrow: 1, paddingHorizontal: 20, paddingVertical: 12 },
});
