import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { CommunityReward } from '@/store/community/records';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';
import { units, WIDTH } from './measures';

interface Props {
  schoolRewards: CommunityReward[];
  isHideHeader?: boolean;
}

/** Where each reward stands, in the order in which they are drawn: the second lies over the third. */
const PLACES: { reward: number; width: number; at: ViewStyle }[] = [
  { reward: 0, width: ((WIDTH + 150) / 2) * (166 / 211), at: { left: 20, top: 15 } },
  { reward: 2, width: ((WIDTH + 50) / 2) * (180 / 172), at: { left: 0, bottom: 0 } },
  { reward: 1, width: ((WIDTH + 20) / 2) * (179 / 211), at: { right: 0, top: 50 } },
];

/** The first three rewards for schools, each on its own terrace. */
export default function GiftForTopSchool({ schoolRewards, isHideHeader = false }: Props) {
  const { images } = useAppTheme();
  return (
    <View>
      {!isHideHeader && (
        <ErrorableImage
          source={images.viz2025_home_header_gift_for_school}
          width={units(255)}
          style={styles.header}
        />
      )}
      <View style={styles.block}>
        <ErrorableImage source={images.viz2025_home_bgr_gift_top_school} width={WIDTH} />
        {PLACES.map(({ reward, width, at }) => {
          const one = schoolRewards[reward];
          if (!one?.images?.[0]) return null;
          return (
            <View key={reward} accessible accessibilityLabel={one.name} style={[styles.gift, at]}>
              <ErrorableImage source={{ uri: one.images[0] }} width={width} />
            </View>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { alignSelf: 'center' },
  block: { paddingVertical: 10 },
  gift: { position: 'absolute' },
});
