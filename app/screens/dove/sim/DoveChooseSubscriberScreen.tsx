import type { BottomTabScreenProps } from '@react-navigation/bottom-tabs';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { ActivityIndicator, FlatList, StyleSheet, View, type LayoutChangeEvent } from 'react-native';
import { IS_SHORT } from '@/constants/Const';
import { t } from '@/i18n/i18n';
import { keyboard } from '@/platform/keyboard';
import { useEffectEvent } from '@/platform/useEffectEvent';
import DoveNegativeButton from '@/shared/components/buttons/DoveNegativeButton';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import ZodiacPicker from '@/shared/components/dialog/ZodiacPicker';
import { FEW_AHEAD } from '@/shared/components/lists/fewAhead';
import ListEmptyComponent from '@/shared/components/lists/ListEmptyComponent';
import ListLoading from '@/shared/components/lists/ListLoading';
import LoadFailed from '@/shared/components/lists/LoadFailed';
import AppText from '@/shared/components/text/AppText';
import { useConfig } from '@/store/app/selectors';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { store } from '@/store/store';
import { thunkGetSubscriber, type NumberSearch } from '@/store/subscriber/operations';
import { SubscriberActions } from '@/store/subscriber/SubscriberSlice';
import { useAppTheme } from '@/theme/useAppTheme';
import { buildEvent } from '@/utils/buildEvent';
import { recordCTEvent } from '@/utils/recordCTEvent';
import { isCloseToBottom } from '@/utils/scroll';
import type { SimSteps } from './params';
import { GivesWay } from '@/shared/components/layout/AboveKeyboard';
import FootPicture from '@/shared/components/layout/FootPicture';
import TopFade, { useTopFade } from '@/shared/components/layout/TopFade';
import GlowCard from '@/shared/components/cards/GlowCard';
import { toStep } from './parts/toStep';
import BirthYearSheet, { isBirthYear } from './search/BirthYearSheet';
import ChosenNumber from './search/ChosenNumber';
import HintChips, { type Hint } from './search/HintChips';
import NextButton, { useCovered } from './search/NextButton';
import NumberRow, { ROW } from './search/NumberRow';
import { byBirthYear, byDigits, byZodiac, EMPTY, NO_DIGITS, PREFIX } from './search/numberSearches';
import SimInput from './search/SimInput';

type Props = BottomTabScreenProps<SimSteps, 'DoveSearchSubscriberScreen_step0'>;

/** The boxes read on in groups, as a written number does. */
const GROUPS = [0, 6, 0, 0, 6, 0, 0];

/** Those that match the search, else what is on offer anyway; never one that is in the cart. */
function useOffered() {
  const { searchedSubscriber, listFeatureSubscriber, query, cart } = useAppSelector((s) => s.subscriber);
  const list = searchedSubscriber.length || query ? searchedSubscriber : listFeatureSubscriber;
  return useMemo(() => {
    const taken = new Set(cart.map(({ sim }) => sim.msisdn));
    return list.filter(({ msisdn }) => !taken.has(msisdn));
  }, [list, cart]);
}

/** The first step of buying a SIM: a number, found by its digits, a sign or a year. */
export default function DoveChooseSubscriberScreen({ navigation, route }: Props) {
  const dispatch = useAppDispatch();
  const { colors } = useAppTheme();
  const { zodiacSearchRule } = useConfig();
  const offered = useOffered();
  const heights = useRef({ list: 0, head: 0 });
  const [room, setRoom] = useState(0);
  const covered = useCovered();
  const fade = useTopFade();
  const isLoading = useAppSelector(({ subscriber }) => subscriber.loadingState === 'loading');
  const [pattern, setPattern] = useState(NO_DIGITS);
  const [clearing, setClearing] = useState(false);
  const [hint, setHint] = useState<Hint | null>(null);
  const [sign, setSign] = useState<{ name: string } | null>(null);
  const [year, setYear] = useState<number | null>(null);
  const [open, setOpen] = useState<Hint | null>(null);
  const [isFresh, setFresh] = useState(true);
  /** Other numbers are on their way: those in view are about to go. */
  const isSearching = isLoading && isFresh;
  const [selected, setSelected] = useState<string>();
  /** The search that nobody answered: it doesn't mean that there is no such number. */
  const [missed, setMissed] = useState<Partial<NumberSearch> | null>(null);
  const newest = useRef<Partial<NumberSearch>>(undefined);
  const list = useRef<FlatList>(null);
  /** The query that has no more pages: one came empty, whatever the total says. */
  const ended = useRef<string>(undefined);

  const measure =
    (part: 'list' | 'head') =>
    ({ nativeEvent }: LayoutChangeEvent) => {
      heights.current[part] = nativeEvent.layout.height;
      setRoom(heights.current.list - heights.current.head);
    };

  const search = async (filters: Partial<NumberSearch>) => {
    const { listHobbies, nickname } = store.getState().subscriber;
    const isFirst = filters.page === undefined;
    if (isFirst) {
      ended.current = undefined;
      newest.current = filters;
      setMissed(null);
      setFresh(true);
    }
    const { payload } = await dispatch(thunkGetSubscriber({ page: 1, listHobbies, nickname, ...filters }));
    if (isFirst) setFresh(false);
    const items = (payload as { data?: { items?: unknown[] } } | undefined)?.data?.items;
    if (newest.current === filters && !Array.isArray(items)) setMissed(filters);
    if (!isFirst && items?.length === 0) ended.current = filters.query;
  };

  const more = () => {
    const { query, pageNumber, total, zodiac, loadingState } = store.getState().subscriber;
    if (loadingState === 'loading' || offered.length >= total || ended.current === query) return;
    void search({ query, zodiac, page: pageNumber + 1 });
  };

  const searchDigits = () => {
    recordCTEvent('chonsimso_simso', { format_so: PREFIX + pattern.replaceAll(EMPTY, '*') });
    void search({ ...byDigits(pattern), zodiac: store.getState().subscriber.zodiac });
    keyboard.dismiss();
    setHint(null);
    setSign(null);
  };

  const searchZodiac = (chosen: { name: string }) => {
    setOpen(null);
    setClearing(true);
    setHint('zodiac');
    setSign(chosen);
    setYear(null);
    void search(byZodiac(chosen.name, zodiacSearchRule));
    recordCTEvent('chonsimso_cung_hoangdao', { cung_hoangdao: t(chosen.name) });
  };

  const searchYear = (chosen: number) => {
    keyboard.dismiss();
    setOpen(null);
    setClearing(true);
    setHint('birth_like');
    setSign(null);
    setYear(chosen);
    void search(byBirthYear(chosen));
    recordCTEvent('chonsimso_namsinh', { nam_sinh: chosen });
  };

  const removeHint = (removed: Hint) => {
    setHint(null);
    if (removed === 'zodiac') setSign(null);
    else setYear(null);
    void search({ query: '', zodiac: null, ...(removed === 'birth_like' && { birthyear: null }) });
  };

  const choose = useCallback((msisdn: string) => {
    setSelected(msisdn);
    recordCTEvent('chonsimso_trong_ds', { so_kh_chon: msisdn });
  }, []);

  const chosen = offered.find(({ msisdn }) => msisdn === selected);
  const next = () => {
    if (!chosen) return;
    void buildEvent('muasim_step2');
    toStep('DoveSearchSubscriberScreen_step1', { sim: chosen });
  };

  // Other numbers on offer: the first of them is the one to take, and the list begins with it. More of the same take
  // nobody's choice away.
  const first = offered[0]?.msisdn;
  const begun = useRef<string>(undefined);
  useEffect(() => {
    if (!offered.length) return;
    const isSameList = begun.current === first;
    begun.current = first;
    setSelected((now) => (isSameList && offered.some(({ msisdn }) => msisdn === now) ? now : first));
  }, [offered, first]);
  useEffect(() => {
    list.current?.scrollToOffset({ offset: 0, animated: true });
  }, [first]);

  const wanted = route.params?.sim?.msisdn;
  const selectWanted = useEffectEvent(() => {
    if (!wanted) return;
    const place = offered.findIndex(({ msisdn }) => msisdn === wanted);
    if (place >= 0) {
      setSelected(wanted);
      setTimeout(() => list.current?.scrollToOffset({ offset: heights.current.head + place * ROW }));
    }
    navigation.setParams({ sim: null });
  });
  useEffect(() => selectWanted(), [wanted]);

  const start = useEffectEvent(() => {
    const { query, zodiac, birthyear } = store.getState().subscriber;
    const msisdn = route.params?.msisdn;
    if (msisdn) {
      void buildEvent('muasim_step2');
      // The steps are still being mounted: before the next turn no move reaches them.
      setTimeout(() => toStep('DoveSearchSubscriberScreen_step1', { sim: { msisdn } }));
    }
    void search({ query, zodiac });
    if (zodiac) {
      setHint('zodiac');
      setSign({ name: zodiac });
    } else if (isBirthYear(birthyear)) {
      setHint('birth_like');
      setYear(Number(birthyear));
    }
  });
  useEffect(() => start(), []);

  useEffect(
    () =>
      navigation.addListener('beforeRemove', () => {
        dispatch(SubscriberActions.updatePersonalizes({ query: '', zodiac: null, birthyear: null }));
      }),
    [navigation, dispatch],
  );

  // Until there is something to look for, the next step is the one to see.
  const SearchButton = pattern === NO_DIGITS ? DoveNegativeButton : DovePrimaryButton;

  const header = (
    <View style={styles.head} onLayout={measure('head')}>
      <GlowCard style={styles.search}>
        <View style={styles.number}>
          <AppText kind="titleS24" color="primaryDarkBg">
            {PREFIX}
          </AppText>
          <SimInput
            length={NO_DIGITS.length}
            placeholderCharacter="*"
            initialValues={pattern.split('').map((digit) => (digit === EMPTY ? null : digit))}
            clearInput={clearing}
            margins={GROUPS}
            style={styles.boxes}
            onValueChange={(values) => {
              setPattern(values.map((digit) => digit || EMPTY).join(''));
              setClearing(false);
            }}
          />
        </View>
        <View style={IS_SHORT ? styles.beside : styles.below}>
          <AppText center={!IS_SHORT} style={IS_SHORT && styles.hint}>
            Điền vào dấu * chữ số mong muốn
          </AppText>
          <SearchButton
            delta={4}
            width={IS_SHORT ? 132 : '100%'}
            title={t('tim_so')}
            onPress={searchDigits}
          />
        </View>
      </GlowCard>
      <HintChips
        chosen={hint}
        onPress={(pressed) => {
          keyboard.dismiss();
          setOpen(pressed);
        }}
        onRemove={removeHint}
      />
      {chosen && (
        <View style={isSearching && styles.leaving}>
          <ChosenNumber msisdn={chosen.msisdn} />
        </View>
      )}
    </View>
  );

  return (
    <View style={styles.screen}>
      <FlatList
        {...FEW_AHEAD}
        ref={list}
        accessibilityRole="radiogroup"
        data={offered}
        keyExtractor={({ msisdn }) => msisdn}
        extraData={`${selected} ${isSearching}`}
        renderItem={({ item }) => (
          <View style={isSearching && styles.leaving}>
            <NumberRow number={item} selected={item.msisdn === selected} onPress={choose} />
          </View>
        )}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        {...fade.list}
        onLayout={measure('list')}
        onScroll={(event) => {
          fade.list.onScroll(event);
          if (isCloseToBottom(event.nativeEvent)) more();
        }}
        ListHeaderComponent={header}
        ListEmptyComponent={
          isLoading ? (
            <View style={styles.plates}>
              <ListLoading columns={1} gap={12} height={52} headings={false} />
            </View>
          ) : missed ? (
            <LoadFailed
              open
              message={'Chưa tìm được số.\nBạn thử lại sau ít phút nhé.'}
              onAgain={() => void search(missed)}
            />
          ) : (
            <ListEmptyComponent
              isSpoken
              message="Trong kho không còn số bạn tìm, bạn vui lòng tìm số khác nhé!"
              style={styles.empty}
              messageStyle={{ color: colors.secondaryText }}
            />
          )
        }
        ListFooterComponent={
          isLoading && !isFresh ? (
            <ActivityIndicator size="large" color={colors.primary} />
          ) : chosen ? (
            <FootPicture aboveBar name="parcel" />
          ) : null
        }
        ListFooterComponentStyle={styles.foot}
        contentContainerStyle={[styles.list, { paddingBottom: covered }]}
      />
      <TopFade height={24} opacity={fade.opacity} />
      <GivesWay>
        <NextButton
          room={room}
          rows={offered.length}
          passed={fade.passed}
          disabled={!chosen || isSearching}
          onPress={next}
        />
      </GivesWay>
      <ZodiacPicker
        visible={open === 'zodiac'}
        title="Hãy chọn cung hoàng đạo của bạn"
        chosenZodiac={sign}
        onSelectZodiac={searchZodiac}
        onPressOutside={() => setOpen(null)}
        onRequestClose={() => setOpen(null)}
      />
      <BirthYearSheet
        visible={open === 'birth_like'}
        year={year}
        onClose={() => {
          keyboard.dismiss();
          setOpen(null);
          const { birthyear } = store.getState().subscriber;
          setYear(isBirthYear(birthyear) ? Number(birthyear) : null);
        }}
        onConfirm={searchYear}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  head: {
    paddingHorizontal: 20,
    paddingTop: IS_SHORT ? 12 : 10,
    paddingBottom: 12,
    gap: 12,
  },
  search: { gap: IS_SHORT ? 15 : 12, padding: IS_SHORT ? 10 : 16 },
  beside: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  below: { flexDirection: 'column-reverse', gap: 12 },
  number: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  boxes: { flex: 1 },
  hint: { flex: 1 },
  list: { flexGrow: 1 },
  foot: { flexGrow: 1 },
  leaving: { opacity: 0.5 },
  plates: { paddingHorizontal: 20 },
  empty: { paddingHorizontal: 40, height: 'auto', paddingVertical: 30 },
});
