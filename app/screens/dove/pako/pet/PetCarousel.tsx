import { useEffect, useRef, useState } from 'react';
import { Image, Keyboard, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import CachedImage from '@/platform/cachedImage';
import DovePager, { type PagerHandle } from '@/shared/components/lists/DovePager';
import AppText from '@/shared/components/text/AppText';
import { wordsPane } from '@/theme/night';
import { useAppTheme } from '@/theme/useAppTheme';
import Arrow from './Arrow';
import PetName from './PetName';
import { petPlace } from './place';
import type { PetCard } from './streak';
import Ticket from './Ticket';

interface Props {
  cards: PetCard[];
  streak: number;
  tickets: number | undefined;
  petUserId: string | number | undefined;
}

const W = Const.fullScreenWidth;
export const KEEP_GOING = 'Duy trì streak hàng ngày cùng bạn,\nđể Pet lớn lên mỗi ngày nhé';

/** Every pet there is: the one that the friends raise, those they have unlocked, and what the others take. */
export default function PetCarousel({ cards, streak, tickets, petUserId }: Props) {
  const { icons } = useAppTheme();
  const { top } = useSafeAreaInsets();
  const pager = useRef<PagerHandle>(null);
  const [index, setIndex] = useState(0);
  const current = cards.findIndex(({ currentPet }) => currentPet);

  // Only another pet turns the page: whatever else arrives leaves the user where they are.
  useEffect(() => {
    if (current < 0) return;
    pager.current?.goTo(current, false);
    setIndex(current);
  }, [current]);

  const place = petPlace(top, 80 + 40);
  const turn = (by: number) => {
    Keyboard.dismiss();
    pager.current?.goTo(index + by);
  };

  const page = (at: number) => {
    const { petId, name, image, assets, unlock, currentPet, myName, streakDays } = cards[at];
    const picture = unlock ? image : assets?.lockImage || image;
    return (
      <View key={petId}>
        {currentPet ? (
          <PetName name={myName || name} petUserId={petUserId} />
        ) : (
          <PetName name={unlock ? myName : 'Thú nuôi Streak'} />
        )}
        {picture ? (
          <CachedImage source={{ uri: picture }} contentFit="contain" style={place} />
        ) : (
          <View style={place} />
        )}
        <View style={styles.words}>
          <View style={[wordsPane, styles.pane]}>
            {streak < streakDays && <Image source={icons.icStreakLock} style={styles.lock} />}
            <AppText color="#FFFFFF" center style={styles.text}>
              {streak < streakDays ? `còn ${streakDays - streak} ngày để mở khoá người bạn này` : KEEP_GOING}
            </AppText>
          </View>
        </View>
      </View>
    );
  };

  const arrow = (by: -1 | 1) => (
    <Arrow
      by={by}
      top={40 + place.marginTop + place.height / 2 - 18}
      isEnd={by < 0 ? index <= 0 : index >= cards.length - 1}
      onPress={() => turn(by)}
    />
  );

  return (
    <View>
      <DovePager width={W} length={cards.length} page={page} onIndex={setIndex} pagerRef={pager} />
      {arrow(-1)}
      {arrow(1)}
      <Ticket count={tickets} style={styles.ticket} />
    </View>
  );
}

const styles = StyleSheet.create({
  words: { minHeight: 64, alignItems: 'center', justifyContent: 'center', marginHorizontal: 20 },
  pane: { alignItems: 'center', paddingVertical: 6, paddingHorizontal: 16 },
  text: { lineHeight: 20 },
  lock: { width: 24, height: 24 },
  ticket: { position: 'absolute', top: -6, right: 24 },
});
