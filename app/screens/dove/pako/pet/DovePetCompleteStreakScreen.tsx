import { useEffect, useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import { useWish } from '@/hooks/useWish';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import CachedImage from '@/platform/cachedImage';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import DovePager, { type PagerHandle } from '@/shared/components/lists/DovePager';
import { nearer } from '@/shared/components/mission/seasonPicture';
import AppText from '@/shared/components/text/AppText';
import StrokeText from '@/shared/components/text/StrokeText';
import { usePetCompleteStreakBg } from '@/store/dove/season';
import { useAppSelector } from '@/store/hooks';
import { Font } from '@/theme/Font';
import { wordsPane } from '@/theme/night';
import { useAppTheme } from '@/theme/useAppTheme';
import { recordCTEvent } from '@/utils/recordCTEvent';
import { sameId } from '@/utils/sameId';
import PetName from './PetName';
import { petPlace } from './place';
import { petNameKey } from './renamePet';
import StreakHead, { Faces } from './StreakHead';

const W = Const.fullScreenWidth - 40;
const SLIDE = (W * 344) / 350;
const DIGITS = (W + 40) * 0.3;
/** A card touches neither the friends above it nor the words below. */
const AIR = 16;
/** Shown when nobody says what was reached. */
const YEAR = 365;

/** Two friends have kept their streak: what that brings, and a name for the pet that it unlocks. */
export default function DovePetCompleteStreakScreen({ route }: ScreenProps<'DovePetCompleteStreakScreen'>) {
  const { icons, images } = useAppTheme();
  const { top, bottom } = useSafeAreaInsets();
  const ground = usePetCompleteStreakBg();
  const pager = useRef<PagerHandle>(null);
  const [index, setIndex] = useState(0);
  const [naming, setNaming] = useState(false);
  const [room, setRoom] = useState(0);

  const given = Number(route.params?.streak) ? route.params : undefined;
  const { petUserId = '', User1, User2, PetReward } = given ?? {};
  const streak = Number(given?.streak) || YEAR;
  const pet = PetReward?.PetInfo;
  const friends = [User1, User2];
  const slides = given
    ? [given.assets?.appImages ?? []].flat().map((uri) => ({ uri }))
    : [images.imgDovePet, images.imgDovePet];
  // The pair's record may still be about the pet they had before: only a name given here counts.
  const stored = useAppSelector(
    ({ dove }) => dove.myPets?.find((one) => sameId(one.petUserId, petUserId))?.name,
  );
  const wish = useWish<string>(petNameKey(petUserId));
  const [chosen, setChosen] = useState(wish);
  if (wish !== undefined && wish !== chosen) setChosen(wish);

  useEffect(() => recordCTEvent('Streak_Completed', { type: 'Pet', day: streak }), [streak]);

  const take = () => {
    if (index < slides.length - 1) pager.current?.goTo(index + 1);
    else if (pet) setNaming(true);
    else NavigatorUtil.goBack();
  };
  const foot = [styles.foot, { paddingBottom: Math.max(bottom, 12) + 12 }];

  if (naming && pet) {
    const home = pet.assets?.bg_pet_unlock;
    return (
      <DoveBackground backgroundImage={{ uri: home ?? '' }} backgroundImageStyle={nearer} fromTop>
        <DoveHeader headerText="Nuôi Pet" backgroundColor="transparent" />
        <StreakHead streak={streak} friends={friends} />
        <PetName name={(stored === chosen && chosen) || pet.name} petUserId={petUserId} />
        <CachedImage source={pet.image} contentFit="contain" style={petPlace(top, 80 + 40)} />
        <View style={styles.fill} />
        <View style={foot}>
          <View style={[wordsPane, styles.welcome]}>
            <AppText
              color="#FFFFFF"
              kind="titleS18"
              center
            >{`Mừng bạn đón ${pet.name || 'pet'} về nhà!`}</AppText>
          </View>
          <DovePrimaryButton
            title="Tiếp tục"
            height={48}
            delta={3}
            onPress={() => NavigatorUtil.replace('DoveDetailPetScreen', { petUserId })}
          />
        </View>
      </DoveBackground>
    );
  }

  return (
    <DoveBackground backgroundImage={ground} fromTop>
      <DoveHeader headerText="" backgroundColor="transparent" isHideLeftIcon />
      <View style={styles.number}>
        <View accessible accessibilityLabel={`${streak} ngày`}>
          <StrokeText
            text={String(streak)}
            fontSize={DIGITS}
            fontFamily={Font.GrandstanderSemiBold}
            color="#FFFDF0"
            strokeColor="#A8230F"
            strokeWidth={DIGITS / 8}
          />
        </View>
        <Image source={icons.icDoveStreakFill} style={styles.flame} />
      </View>
      <View style={styles.label}>
        <AppText color="#FFFFFF" kind="titleS18">
          Day streak
        </AppText>
        <Faces friends={friends} size={32} />
      </View>
      <View style={styles.fill} onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)}>
        <DovePager
          style={styles.pager}
          width={W + 40}
          length={slides.length}
          pagerRef={pager}
          onIndex={setIndex}
          page={(at) => (
            <CachedImage
              source={slides[at]}
              contentFit="contain"
              style={[styles.slide, { height: Math.max(0, Math.min(SLIDE, room - 2 * AIR)) }]}
            />
          )}
        />
      </View>
      <View style={foot}>
        <AppText color="#FFFFFF" center style={styles.words}>
          Cùng nhau giữ Streak để nhận thêm nhiều phần quà thú vị hơn nhé
        </AppText>
        <DovePrimaryButton title="Nhận" height={48} delta={3} onPress={take} />
      </View>
    </DoveBackground>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1, justifyContent: 'center' },
  number: { alignSelf: 'center', marginTop: -24 },
  // Beside the number, which keeps the middle.
  flame: { position: 'absolute', left: '100%', top: 0, width: 46, height: 46, marginLeft: -14 },
  label: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: 12,
    height: 44,
    paddingHorizontal: 18,
    borderRadius: 22,
    backgroundColor: 'rgba(74,15,58,0.72)',
  },
  pager: { flexGrow: 0 },
  slide: { width: W, marginHorizontal: 20 },
  foot: { gap: 16, marginHorizontal: 20 },
  words: { lineHeight: 21 },
  welcome: { alignSelf: 'center', paddingHorizontal: 18, paddingVertical: 8 },
});
