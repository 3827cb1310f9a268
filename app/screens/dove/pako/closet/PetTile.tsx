import { Image, StyleSheet, View } from 'react-native';
import CachedImage from '@/platform/cachedImage';
import AppText from '@/shared/components/text/AppText';
import { petAssets } from '@/store/dove/petAssets';
import type { SharedPet } from '@/store/dove/socialRecords';
import { useAppTheme } from '@/theme/useAppTheme';
import { forStreak } from './forStreak';
import Tile from './Tile';

interface Props {
  pet: SharedPet;
  selected: boolean;
  onPress: () => void;
}

/** A pet of the user and a friend, with the days that they have kept it. */
export default function PetTile({ pet, selected, onPress }: Props) {
  const { colors, icons } = useAppTheme();
  const assets = petAssets(pet);
  const streak = Number(pet.streak) || 0;
  const ground = forStreak(assets, 'bg_streak', streak);
  const chip = forStreak(assets, 'bg_name', streak);
  return (
    <Tile
      label={`${pet.name || 'Pet'}, ${streak} ngày`}
      picture={pet.image}
      selected={selected}
      frame="#FFFFFF"
      ground={colors.closetItemBg}
      lock={pet.state === 'LOCK' ? { icon: icons.icDoveNormalItemLock } : null}
      behind={<CachedImage source={ground} contentFit="cover" style={styles.ground} />}
      onPress={onPress}
    >
      <View style={styles.streak}>
        <Image source={icons.icDoveStreakFill} resizeMode="contain" style={styles.flame} />
        <AppText color="#FFFFFF" kind="titleS14" style={styles.words}>
          {streak}
        </AppText>
      </View>
      {pet.name ? (
        <View style={[styles.name, chip ? { backgroundColor: chip } : null]}>
          <AppText color="#FFFFFF" kind="titleS14" numberOfLines={1} style={styles.words}>
            {pet.name}
          </AppText>
        </View>
      ) : null}
    </Tile>
  );
}

const styles = StyleSheet.create({
  ground: { position: 'absolute', inset: 0 },
  // Light ears stand behind it.
  streak: {
    position: 'absolute',
    top: 3,
    left: 3,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 1,
    paddingLeft: 3,
    paddingRight: 6,
    borderRadius: 9,
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  flame: { width: 13, height: 13 },
  words: { fontSize: 11, lineHeight: 15 },
  name: {
    position: 'absolute',
    bottom: 4,
    maxWidth: '92%',
    paddingHorizontal: 7,
    borderRadius: 9,
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
});
