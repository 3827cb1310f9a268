/*
 * Shows the pet that two friends raise and offers the action that fits its condition. Without a
 * pet picture the page becomes a pager over the catalogue, where one pet can be claimed. With a
 * pet it shows the streak, name and picture, and below them a rescue, the usual actions or a
 * message after a revival. Data and operations come from useSharedPet; the screen itself keeps
 * only the current page of the pager. The parts are plain functions called during render, not
 * components, because a component type created anew on each render would remount its children and
 * lose the pager's position.
 */
import { useRef, useState } from 'react';
import { Image, ImageBackground, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import type { ScreenProps } from '@/navigation/params';
import CachedImage from '@/platform/cachedImage';
import DoveNegativeButton from '@/shared/components/buttons/DoveNegativeButton';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import DovePager, { type PagerHandle } from '@/shared/components/lists/DovePager';
import { nearer } from '@/shared/components/mission/seasonPicture';
import AppText from '@/shared/components/text/AppText';
import { useUserId } from '@/store/account/selectors';
import { petPicture } from '@/store/dove/petAssets';
import { usePetDetailBg } from '@/store/dove/season';
import { useAppTheme } from '@/theme/useAppTheme';
import Arrow from '@/screens/dove/pako/pet/Arrow';
import PetActions from '@/screens/dove/pako/pet/PetActions';
import { KEEP_GOING } from '@/screens/dove/pako/pet/PetCarousel';
import PetName from '@/screens/dove/pako/pet/PetName';
import { petPlace } from '@/screens/dove/pako/pet/place';
import { clock, friendOf } from '@/screens/dove/pako/pet/streak';
import StreakHead from '@/screens/dove/pako/pet/StreakHead';
import Ticket from '@/screens/dove/pako/pet/Ticket';
import { useSharedPet } from '@/screens/dove/pako/pet/useSharedPet';

/**
 * Read once when the module loads, and used for both the pager and the heart picture, so the two
 * agree on the width.
 */
const W = Const.fullScreenWidth;

/**
 * The earlier home of the pet that two friends raise: one page, and any pet of the catalogue to begin with. No route
 * opens it.
 */
export default function EarlierDoveDetailPetScreen({ route }: ScreenProps<'DoveDetailPetScreen'>) {
  // The params may be absent, in which case the hook is called with undefined and not with an id.
  const care = useSharedPet(route.params?.petUserId);
  const { pet, catalogue, tickets, reviving, left } = care;
  const { images } = useAppTheme();
  const { top, bottom } = useSafeAreaInsets();
  const me = useUserId();
  const ground = usePetDetailBg();
  const pager = useRef<PagerHandle>(null);
  // Follows the pager through onIndex. The arrows only ask the pager to move and do not set this
  // themselves, so swiping and pressing an arrow end in the same update. The claim button uses it
  // to look up the chosen pet.
  const [index, setIndex] = useState(0);
  // The offset is 120 when a pet is shown, because the streak head stands above the name, and 40
  // in the catalogue, where there is only the name. The test on the picture is the same one that
  // picks the layout further down, so change both together.
  const place = petPlace(top, pet?.image ? 80 + 40 : 40);
  const isTired = pet?.state === 'TIRED';
  const isWell = pet?.state === 'NORMAL';
  // Draws the catalogue pictures and the pet's own with the same placement, whichever address it
  // is given.
  const animal = (uri: string | undefined) => <CachedImage source={uri} contentFit="contain" style={place} />;
  const words = (text: string) => (
    <AppText color="#FFFFFF" center style={styles.words}>
      {text}
    </AppText>
  );

  // Arrows appear only with more than one pet. With three pets the left one is at its end at index
  // 0 and the right one at index 2. Their top follows the picture: with a margin of 100 and a
  // height of 300 it is 40 + 100 + 150 - 18 = 272. The button is busy until the status is 'known'
  // and while the catalogue is empty, since its handler reads catalogue[index].petId and there
  // would be no entry to read. After a failed load a retry button takes its place.
  const claim = () => (
    <>
      <View>
        <DovePager
          width={W}
          length={catalogue.length}
          pagerRef={pager}
          onIndex={setIndex}
          page={(at) => (
            <View>
              <PetName name={catalogue[at].name} />
              {animal(catalogue[at].image)}
            </View>
          )}
        />
        {catalogue.length > 1 &&
          ([-1, 1] as const).map((by) => (
            <Arrow
              key={by}
              by={by}
              top={40 + place.marginTop + place.height / 2 - 18}
              faint={0.5}
              isEnd={by < 0 ? index <= 0 : index >= catalogue.length - 1}
              onPress={() => pager.current?.goTo(index + by)}
            />
          ))}
      </View>
      <View style={styles.acts}>
        {words(KEEP_GOING)}
        {care.status === 'failed' ? (
          <DoveNegativeButton title="Thử lại" height={48} onPress={() => void care.load()} />
        ) : (
          <DovePrimaryButton
            title="Nhận PET ngay!"
            height={48}
            delta={3}
            busy={care.isClaiming || care.status !== 'known' || !catalogue.length}
            onPress={() => care.claim(catalogue[index].petId)}
          />
        )}
      </View>
    </>
  );

  // The label and the handler depend on the same test, so they must change together: with a ticket
  // the button revives the pet, without one it leads to finding tickets. Number() lets an unknown
  // count through without harm, because undefined becomes NaN and NaN > 0 is false.
  const rescue = () => (
    <View style={styles.acts}>
      {words('Pet đang dần biến mất,\nhồi sức ngay với ticket thuiii')}
      <Ticket count={tickets} large style={styles.middle} />
      <DovePrimaryButton
        title={Number(tickets) > 0 ? 'Hồi sức PET' : 'Kiếm ticket ngay'}
        height={48}
        delta={3}
        busy={care.isReviving}
        onPress={Number(tickets) > 0 ? care.revive : care.findTickets}
      />
    </View>
  );

  // Chooses what stands under the pet, and the order of the checks carries the rules.
  const end = () => {
    // A tired pet can be rescued only while time is left. At 0 the actions vanish, though the
    // timer above is still drawn.
    if (isTired) return left > 0 ? rescue() : null;
    // Any state other than TIRED and NORMAL gets no actions at all.
    if (!isWell) return null;
    if (!reviving)
      return (
        <View style={styles.acts}>
          {words(KEEP_GOING)}
          <PetActions {...friendOf(pet, me)} />
        </View>
      );
    // Reached only when the state is already NORMAL and reviving is still set, so the message
    // follows the revival. The button calls goOn from the same hook.
    return (
      <View style={styles.acts}>
        <Image source={images.imgDoveHeartBeatBg} resizeMode="contain" style={styles.heart} />
        {words('Pet hồi sức nèeeeee')}
        <DovePrimaryButton title="Tiếp tục" height={48} delta={3} onPress={care.goOn} />
      </View>
    );
  };

  // The veil is the first child, so the header and the page are drawn over it and only the
  // background darkens. While reviving, the name gets no petUserId. The bottom padding is never
  // below 24: an inset of 0 gives 12 + 12, and one of 34 gives 46.
  return (
    <DoveBackground backgroundImage={ground} backgroundImageStyle={nearer} fromTop>
      {reviving ? <View style={styles.veil} /> : null}
      <DoveHeader headerText="Nuôi pet" backgroundColor="transparent" />
      <View style={[styles.page, { paddingBottom: Math.max(bottom, 12) + 12 }]}>
        {pet?.image ? (
          <>
            <View>
              <StreakHead
                label="Streak"
                streak={pet.streak || 0}
                tired={isTired}
                friends={[pet.User1, pet.User2]}
              />
              <PetName name={pet.name} petUserId={reviving ? undefined : pet.petUserId} />
              {animal(petPicture(pet))}
              {isTired && (
                <ImageBackground source={images.imgDoveTiredPetTimerBg} style={styles.timer}>
                  <AppText accessibilityRole="timer" color="#FFFFFF" kind="titleS18">
                    {clock(left)}
                  </AppText>
                </ImageBackground>
              )}
            </View>
            {end()}
          </>
        ) : (
          claim()
        )}
      </View>
    </DoveBackground>
  );
}

/**
 * The heart keeps a ratio of 375 to 150, so a width of 400 gives a height of 160. Its marginLeft
 * of -20 cancels the side margin of acts, which lets the picture start at the edge of the screen
 * while the text and button stay inset.
 */
const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'space-between' },
  acts: { gap: 12, marginHorizontal: 20 },
  words: { lineHeight: 21 },
  middle: { alignSelf: 'center' },
  heart: { width: W, height: (W * 150) / 375, marginLeft: -20 },
  veil: { position: 'absolute', inset: 0, backgroundColor: 'rgba(0,0,0,0.5)' },
  timer: {
    width: 180,
    height: 50,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    paddingLeft: 24,
  },
});
