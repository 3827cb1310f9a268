import { useEffect, useMemo, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import type { ScreenProps } from '@/navigation/params';
import DoveCustomTextInput from '@/shared/components/fields/DoveCustomTextInput';
import DayPage from '@/shared/components/layout/DayPage';
import TopFade, { useTopFade } from '@/shared/components/layout/TopFade';
import { FEW_AHEAD } from '@/shared/components/lists/fewAhead';
import { quietFoot } from '@/shared/components/lists/quietFoot';
import ListEmptyComponent from '@/shared/components/lists/ListEmptyComponent';
import { useUserId } from '@/store/account/selectors';
import { thunkGetFriends, thunkGetGroups } from '@/store/chat/operations';
import { useAppSelector } from '@/store/hooks';
import { useKnown } from '@/store/known/useKnown';
import { useAppTheme } from '@/theme/useAppTheme';
import { forwardTargets, matchesTarget } from './forwardTargets';
import FirstLoad from './home/FirstLoad';
import ForwardRow from './parts/ForwardRow';
import { keyOfTarget, useForwarding } from './useForwarding';

const PAUSE = 250;

/** Whom a message can be passed on to. */
export default function DoveForwardScreen({ route }: ScreenProps<'DoveForwardScreen'>) {
  const { icons } = useAppTheme();
  const me = useUserId();
  const groups = useAppSelector(({ chat }) => chat.groups);
  const threads = useAppSelector(({ chat }) => chat.threads);
  const friends = useAppSelector(({ chat }) => chat.friends);
  // Who came here by a notice hasn't seen these lists yet.
  const asked = [useKnown(thunkGetFriends), useKnown(thunkGetGroups)];
  const missing = asked.filter(({ sure }) => !sure);
  // A conversation that a notice has opened stands there before anybody else has come.
  const lacksOthers = (!asked[0].here && !friends.length) || !asked[1].here;
  const [typed, setTyped] = useState('');
  const [words, setWords] = useState('');
  const forwarding = useForwarding(route.params.chat);
  const fade = useTopFade();

  useEffect(() => {
    const timer = setTimeout(() => setWords(typed), typed ? PAUSE : 0);
    return () => clearTimeout(timer);
  }, [typed]);

  const targets = useMemo(
    () => forwardTargets({ groups, threads, friends }, me),
    [groups, threads, friends, me],
  );
  const shown = typed && words ? targets.filter((one) => matchesTarget(one, words)) : targets;
  const awaited = (
    <FirstLoad
      loading={{
        state: missing.some(({ failed }) => failed) ? 'failed' : 'loading',
        again: () => missing.forEach(({ again }) => again()),
      }}
    />
  );
  return (
    <DayPage title={t('SendTo')}>
      <View style={styles.search}>
        <DoveCustomTextInput
          prefixIcon={icons.icSearch}
          placeholder={t('Search friend')}
          value={typed}
          onChangeText={setTyped}
          onClear={() => setTyped('')}
        />
      </View>
      <View style={styles.full}>
        <FlatList
          {...fade.list}
          {...FEW_AHEAD}
          {...(shown.length > 0 && (lacksOthers ? { ListFooterComponent: awaited } : quietFoot))}
          data={shown}
          keyExtractor={keyOfTarget}
          renderItem={({ item }) => (
            <ForwardRow
              target={item}
              state={forwarding.stateOf(item)}
              onSend={() => forwarding.send(item)}
              onUndo={() => forwarding.undo(item)}
            />
          )}
          keyboardShouldPersistTaps="handled"
          ListEmptyComponent={
            missing.length ? awaited : <ListEmptyComponent isSpoken message="Không tìm thấy ai" />
          }
          contentContainerStyle={styles.list}
        />
        <TopFade height={18} opacity={fade.opacity} />
      </View>
    </DayPage>
  );
}

const styles = StyleSheet.create({
  full: { flex: 1 },
  search: { marginTop: 16, marginHorizontal: 20, paddingBottom: 5 },
  list: { flexGrow: 1, paddingHorizontal: 20, paddingTop: 8, gap: 16 },
});
