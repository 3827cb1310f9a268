import type { ReactElement } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import DoveCustomTextInput from '@/shared/components/fields/DoveCustomTextInput';
import DaySheet from '@/shared/components/layout/DaySheet';
import TopFade, { useTopFade } from '@/shared/components/layout/TopFade';
import { FEW_AHEAD } from '@/shared/components/lists/fewAhead';
import { quietFoot } from '@/shared/components/lists/quietFoot';
import AppText from '@/shared/components/text/AppText';
import type { FriendRecord } from '@/store/chat/records';
import { useAppSelector } from '@/store/hooks';
import { useAppTheme } from '@/theme/useAppTheme';
import { useFriends } from '../friends/useFriends';
import FirstLoad from '../home/FirstLoad';

interface Props {
  text: string;
  onChangeText: (text: string) => void;
  /** Stands between the field and the friends. */
  above?: ReactElement;
  friends: FriendRecord[];
  row: (friend: FriendRecord) => ReactElement;
}

/** A search field over the friends that it leaves. */
export default function FriendPicker({ text, onChangeText, above, friends, row }: Props) {
  const { icons } = useAppTheme();
  const loading = useFriends();
  const fade = useTopFade();
  const hasFriends = useAppSelector(({ chat }) => chat.friends.length > 0);
  return (
    <DaySheet>
      <View style={styles.top}>
        <DoveCustomTextInput
          prefixIcon={icons.icSearch}
          placeholder={t('Search friend')}
          value={text}
          onChangeText={onChangeText}
          onClear={() => onChangeText('')}
        />
        {above}
      </View>
      <View style={styles.full}>
        <FlatList
          {...fade.list}
          {...FEW_AHEAD}
          {...(friends.length > 0 && quietFoot)}
          data={friends}
          keyExtractor={(_, index) => String(index)}
          renderItem={({ item }) => row(item)}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode="on-drag"
          ListEmptyComponent={
            hasFriends || loading.state === 'done' ? (
              <AppText color="secondaryText" center style={styles.empty}>
                {t('no_friend')}
              </AppText>
            ) : (
              <FirstLoad loading={loading} />
            )
          }
          contentContainerStyle={styles.list}
        />
        <TopFade height={18} opacity={fade.opacity} />
      </View>
    </DaySheet>
  );
}

const styles = StyleSheet.create({
  full: { flex: 1 },
  top: { gap: 12, marginTop: 16, marginHorizontal: 20, paddingBottom: 5 },
  list: { flexGrow: 1, paddingHorizontal: 20, paddingTop: 8, gap: 16 },
  empty: { marginTop: 48 },
});
