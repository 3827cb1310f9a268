import { useEffect, useRef } from 'react';
import { ActivityIndicator, FlatList, StyleSheet, View, type TextInput } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '@/i18n/i18n';
import DoveNegativeButton from '@/shared/components/buttons/DoveNegativeButton';
import PersonRow from '@/shared/components/chat/PersonRow';
import DoveCustomTextInput from '@/shared/components/fields/DoveCustomTextInput';
import DayPage from '@/shared/components/layout/DayPage';
import ListEmptyComponent from '@/shared/components/lists/ListEmptyComponent';
import AppText from '@/shared/components/text/AppText';
import Spoken from '@/shared/components/text/Spoken';
import type { ChatProfile } from '@/store/chat/records';
import { useAppTheme } from '@/theme/useAppTheme';
import { padStartPhoneNumber } from '@/utils/padStartPhoneNumber';
import { personName } from '@/utils/personName';
import { bareNumber } from '@/utils/samePhone';
import { openConversationWithUser } from './openConversationWithUser';
import RelationButton from './RelationButton';
import { useFriendSearch } from './useFriendSearch';

/** The keyboard comes up when the screen has come in. */
const ARRIVED = 250;

type Relation = ReturnType<ReturnType<typeof useFriendSearch>['relationOf']>;

const wordsOf = ({ relation, asked }: Relation) => {
  if (relation === 'waiting_accept_invite_friend') return t('waiting_accept_invite_friend');
  if (relation === 'accept_invite_friend') return `>>${asked}`;
  return relation === 'friend' ? t('Friend') : null;
};

function FoundUser(props: { user: ChatProfile; relation: Relation; onInvite: () => void }) {
  const { user, relation, onInvite } = props;
  const { colors } = useAppTheme();
  const words = wordsOf(relation);
  return (
    <PersonRow
      avatar={user.avatar}
      initialOf={personName(user.nickname, user.fullname)}
      title={personName(user.nickname, user.fullname)}
      action={<RelationButton person={user} relation={relation.relation} onInvite={onInvite} />}
      onPress={relation.relation === 'self' ? undefined : () => openConversationWithUser(user)}
    >
      <AppText kind="secondary18" numberOfLines={1}>
        {padStartPhoneNumber(user.phone)}
      </AppText>
      {words !== null && (
        <AppText
          kind="secondary18"
          numberOfLines={1}
          style={relation.relation === 'accept_invite_friend' && { color: colors.primaryShadow }}
        >
          {words}
        </AppText>
      )}
    </PersonRow>
  );
}

interface Props {
  /** Leads to where somebody is asked for their friendship. */
  onInvite: (user: ChatProfile) => void;
  /** An emptied field ends no search that is on its way. */
  keepsAsking?: boolean;
}

/** Finds people by their number. */
export default function FriendSearch({ onInvite, keepsAsking }: Props) {
  const { colors, icons } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const { text, users, state, relationOf, change, again } = useFriendSearch(keepsAsking);
  const field = useRef<TextInput>(null);
  useEffect(() => {
    const timer = setTimeout(() => field.current?.focus(), ARRIVED);
    return () => clearTimeout(timer);
  }, []);

  const notice = () => {
    if (state === 'asking')
      return <ActivityIndicator accessibilityLabel="Đang tìm" color={colors.primary} style={styles.busy} />;
    if (state !== 'failed') return null;
    return (
      <View style={styles.failed}>
        <Spoken center>{'Chưa tìm được số này.\nBạn thử lại sau ít phút nhé.'}</Spoken>
        <DoveNegativeButton title="Thử lại" width={160} onPress={again} />
      </View>
    );
  };
  return (
    <DayPage title={t('Add friend')}>
      <View style={styles.field}>
        <DoveCustomTextInput
          refInput={field}
          isNumber
          prefixIcon={icons.icSearch}
          placeholder={t('Search friends by phone')}
          value={text}
          onChangeText={(text) => change(bareNumber(text))}
          onClear={() => change('')}
        />
      </View>
      <FlatList
        // Whoever was found for another number isn't offered for this one.
        data={state === 'still' ? users : []}
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item }) => (
          <FoundUser user={item} relation={relationOf(item)} onInvite={() => onInvite(item)} />
        )}
        keyboardShouldPersistTaps="handled"
        ListHeaderComponent={notice()}
        ListEmptyComponent={state === 'still' ? <ListEmptyComponent style={styles.still} /> : null}
        contentContainerStyle={[styles.list, { paddingBottom: bottom + 12 }]}
      />
    </DayPage>
  );
}

const styles = StyleSheet.create({
  field: { marginTop: 16, marginHorizontal: 20, paddingBottom: 5 },
  list: { flexGrow: 1, paddingTop: 8, paddingHorizontal: 20, gap: 4 },
  busy: { marginTop: 24 },
  // Near the field, and clear of the keyboard that comes.
  still: { justifyContent: 'flex-start', paddingTop: 32 },
  failed: { alignItems: 'center', gap: 14, paddingVertical: 20 },
});
