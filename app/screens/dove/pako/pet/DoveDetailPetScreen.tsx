import { LinearGradient } from 'expo-linear-gradient';
import { useCallback, useEffect, useMemo, useState } from 'react';
import { ActivityIndicator, Image, ImageBackground, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const, IS_SHORT } from '@/constants/Const';
import { useInView } from '@/hooks/useInView';
import type { ScreenProps } from '@/navigation/params';
import CachedImage from '@/platform/cachedImage';
import { device } from '@/platform/device';
import { DoveApi } from '@/services/api/DoveApi';
import { isSuccess } from '@/services/http/isSuccess';
import { rowsOf } from '@/services/http/rowsOf';
import DoveNegativeButton from '@/shared/components/buttons/DoveNegativeButton';
import KnownButton from '@/shared/components/buttons/KnownButton';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import NotLoaded from '@/shared/components/layout/NotLoaded';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import LoginFirst from '@/shared/components/lists/LoginFirst';
import { nearer } from '@/shared/components/mission/seasonPicture';
import AppText from '@/shared/components/text/AppText';
import Spoken from '@/shared/components/text/Spoken';
import { useLogged, useUserId } from '@/store/account/selectors';
import { petPicture } from '@/store/dove/petAssets';
import { usePetDetailBg, usePetDetailTiredBg } from '@/store/dove/season';
import type { PetStreakMilestone } from '@/store/dove/socialRecords';
import { AppDimensions } from '@/theme/AppDimensions';
import ErrorableImage from '@/theme/ErrorableImage';
import { hardEdge } from '@/theme/hardEdge';
import { wordsPane } from '@/theme/night';
import { useAppTheme } from '@/theme/useAppTheme';
import PetActions from './PetActions';
import PetCarousel, { KEEP_GOING } from './PetCarousel';
import PetName from './PetName';
import { petPlace } from './place';
import { cardsOf, challengeOf, clock, friendOf } from './streak';
import StreakHead from './StreakHead';
import StreakStrip from './StreakStrip';
import Ticket from './Ticket';
import { useSharedPet } from './useSharedPet';

const W = Const.fullScreenWidth;

/** The milestones of all pairs. A list that didn't come is asked for again when the user is back, or asks for it. */
function useMilestones() {
  const inView = useInView();
  const [milestones, setMilestones] = useState<PetStreakMilestone[]>([]);
  const [failed, setFailed] = useState(false);
  const load = useCallback(async () => {
    const reply = await DoveApi.streakDays();
    setFailed(!isSuccess(reply));
    if (isSuccess(reply)) setMilestones(rowsOf<PetStreakMilestone>(reply.data, 'petRewardId'));
  }, []);
  useEffect(() => {
    if (inView) void load();
  }, [inView, load]);
  return { milestones, failed, load };
}

/** The home of the pet that two friends raise together. */
export default function DoveDetailPetScreen({ route }: ScreenProps<'DoveDetailPetScreen'>) {
  const care = useSharedPet(route.params?.petUserId);
  const { pet, catalogue, tickets, reviving, status } = care;
  const { milestones, failed, load } = useMilestones();
  const { images } = useAppTheme();
  const { top, bottom } = useSafeAreaInsets();
  const me = useUserId();
  const ground = usePetDetailBg();
  const night = usePetDetailTiredBg();
  const cards = useMemo(
    () => (pet?.image ? cardsOf(pet, catalogue, milestones) : []),
    [pet, catalogue, milestones],
  );

  const [scrolled, setScrolled] = useState(false);
  const bar = top + AppDimensions.heightHeader;

  const isTired = pet?.state === 'TIRED';
  const isWell = pet?.state === 'NORMAL';
  const streak = Number(pet?.streak) || 0;
  const foot = { paddingBottom: Math.max(bottom, 12) + 12 };
  const head = <StreakHead streak={streak} tired={isTired} friends={[pet?.User1, pet?.User2]} />;
  const animal = (uri: string | undefined, above: number) => (
    <CachedImage source={uri} contentFit="contain" style={petPlace(top, above)} />
  );

  const logged = useLogged();
  const unknown = () => (
    <View style={styles.middle}>
      {!logged ? (
        <LoginFirst onBlue message="Bạn cần đăng nhập để xem pet của hai bạn." />
      ) : status === 'failed' ? (
        <View style={styles.night}>
          <NotLoaded what="pet của hai bạn" again={() => void care.load()} />
        </View>
      ) : (
        <ActivityIndicator size="large" color="#FFFFFF" />
      )}
    </View>
  );

  const claim = () => {
    const first = catalogue[0];
    return (
      <View style={[styles.page, foot]}>
        <View>
          <View style={styles.gap} />
          <PetName name={first?.name} />
          {animal(first?.image, 60 + 40)}
        </View>
        <View style={styles.acts}>
          <View style={[wordsPane, styles.pane]}>
            <AppText color="#FFFFFF" center style={styles.words}>
              {status === 'failed' ? 'Ối, pet chưa tới nơi.' : KEEP_GOING}
            </AppText>
          </View>
          {status === 'failed' ? (
            <DoveNegativeButton title="Thử lại" height={48} onPress={() => void care.load()} />
          ) : (
            <DovePrimaryButton
              title="Nhận PET ngay!"
              height={48}
              delta={3}
              busy={care.isClaiming || status === 'loading'}
              onPress={() => care.claim(first?.petId)}
            />
          )}
        </View>
      </View>
    );
  };

  const tired = () => (
    <View style={[styles.page, foot]}>
      <View>
        {head}
        <PetName name={pet?.name} petUserId={care.isReviving ? undefined : pet?.petUserId} />
        {animal(petPicture(pet), 80 + 40)}
        <ImageBackground source={images.imgDoveTiredPetTimerBg} style={styles.timer}>
          <AppText accessibilityRole="timer" color="#FFFFFF" kind="titleS18">
            {clock(care.left)}
          </AppText>
        </ImageBackground>
      </View>
      {care.left > 0 && (
        <View style={styles.acts}>
          <View style={[styles.waking, IS_SHORT && styles.beside]}>
            <AppText color="#FFFFFF" center style={styles.words}>
              {'Pet đang dần biến mất, hồi sức\nngay với ticket thuiii'}
            </AppText>
            <Ticket count={tickets} large={!IS_SHORT} style={styles.ticket} />
          </View>
          {tickets === undefined || tickets > 0 ? (
            <KnownButton
              waits={[care.ticketsKnown]}
              title="Hồi sức PET"
              height={48}
              delta={3}
              busy={care.isReviving}
              onPress={care.revive}
            />
          ) : (
            <DovePrimaryButton title="Kiếm ticket ngay" height={48} delta={3} onPress={care.findTickets} />
          )}
        </View>
      )}
    </View>
  );

  const revived = () => (
    <View style={[styles.page, foot]}>
      <View>
        {head}
        <PetName name={pet?.name} />
        {animal(pet?.image, 80 + 40)}
      </View>
      <View style={[styles.acts, styles.fill]}>
        <Image source={images.imgDoveHeartBeatBg} resizeMode="contain" style={styles.heart} />
        <AppText color="#FFFFFF" kind="titleS18" center>
          Pet của bạn đã hồi sức rồi nèeeeee
        </AppText>
        <DovePrimaryButton title="Tiếp tục" height={48} delta={3} onPress={care.goOn} />
      </View>
    </View>
  );

  const well = () => (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={64}
      onScroll={({ nativeEvent }) => setScrolled(nativeEvent.contentOffset.y > 8)}
      contentContainerStyle={[styles.whole, foot, { paddingTop: bar }]}
      style={[styles.fill, { marginTop: -bar }]}
    >
      {ground ? (
        <View style={styles.ground}>
          <ErrorableImage source={{ uri: ground }} width={GROUND} style={nearer} />
        </View>
      ) : null}
      {head}
      {cards.length ? (
        <PetCarousel cards={cards} streak={streak} tickets={tickets} petUserId={pet?.petUserId} />
      ) : (
        <>
          <PetName name={pet?.name} petUserId={pet?.petUserId} />
          {animal(pet?.image, 80 + 40)}
        </>
      )}
      <PetActions {...friendOf(pet, me)} style={styles.actions} />
      <View style={styles.card}>
        <AppText accessibilityRole="header" color="#FFFFFF" kind="title" style={styles.title}>
          Pet streak
        </AppText>
        {milestones.length ? (
          <StreakStrip milestones={milestones} streak={streak} />
        ) : failed ? (
          <View style={styles.failed}>
            <Spoken color="#FFFFFF">Chưa tải được các mốc streak</Spoken>
            <DoveNegativeButton title="Thử lại" width={140} height={36} onPress={() => void load()} />
          </View>
        ) : null}
        <AppText color="#FFFFFF" center style={styles.challenge}>
          {challengeOf(milestones, streak)}
        </AppText>
      </View>
    </ScrollView>
  );

  const content = () => {
    if (!pet) return unknown();
    if (!pet.image) return claim();
    if (isTired) return tired();
    // A locked one leaves its place empty, and one that is gone closes the page.
    if (!isWell) return null;
    return reviving ? revived() : well();
  };
  const isNight = Boolean(pet?.image) && (isTired || (isWell && reviving));
  const behind = isNight ? night : ground;

  return (
    <DoveBackground backgroundImage={behind} backgroundImageStyle={nearer} fromTop>
      {pet?.image && isWell && reviving ? <View style={styles.veil} /> : null}
      <DoveHeader headerText="Nuôi pet" backgroundColor="transparent" />
      {content()}
      {scrolled && isWell && !reviving && (
        <LinearGradient colors={DUSK} locations={FALL} style={[styles.dusk, { height: bar + 24 }]} />
      )}
    </DoveBackground>
  );
}

/** As wide as the same picture behind the header: their rays meet. */
const GROUND = W + (device.os === 'android' ? 4 : 0);

/** The page runs on below the header and sinks into it. */
const DUSK = ['#2B1A86', 'rgba(43,26,134,0.94)', 'rgba(43,26,134,0)'] as const;
const FALL = [0, 0.7, 1] as const;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  dusk: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' },
  whole: { flexGrow: 1 },
  night: { ...wordsPane, marginHorizontal: 20 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16 },
  page: { flex: 1, justifyContent: 'space-between' },
  gap: { height: 60 },
  acts: { gap: 12, marginHorizontal: 20 },
  pane: { alignSelf: 'center', paddingVertical: 6, paddingHorizontal: 16 },
  words: { lineHeight: 21, textShadowColor: 'rgba(11,10,62,0.7)', textShadowRadius: 4 },
  timer: {
    width: 180,
    height: 50,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    paddingLeft: 24,
  },
  waking: { gap: 12 },
  beside: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  ticket: { alignSelf: 'center' },
  // It takes what the pet and the words leave.
  heart: { flex: 1, width: W, maxHeight: (W * 150) / 375, marginTop: 'auto', marginLeft: -20 },
  veil: { position: 'absolute', inset: 0, backgroundColor: 'rgba(0,0,0,0.5)' },
  // As long as the content: a long picture must not make the page longer.
  ground: { position: 'absolute', inset: 0, overflow: 'hidden' },
  actions: { marginTop: 4 },
  card: {
    marginTop: 20,
    marginHorizontal: 20,
    paddingVertical: 16,
    borderRadius: 24,
    borderWidth: 1.5,
    borderColor: 'rgba(255,255,255,0.4)',
    backgroundColor: '#4B3BC4',
    ...hardEdge('#17104E', 5),
  },
  title: { marginHorizontal: 16, marginBottom: 8 },
  failed: { alignItems: 'center', gap: 10 },
  challenge: { marginTop: 12, marginHorizontal: 16, lineHeight: 20 },
});
