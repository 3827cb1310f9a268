import { Animated, StyleSheet, Text, View, type ImageRequireSource, type TextStyle } from 'react-native';
import CachedImage from '@/platform/cachedImage';
import type { CommunityReward } from '@/store/community/records';
import ErrorableImage from '@/theme/ErrorableImage';
import { Styles } from '@/theme/Styles';
import { useThemeName } from '@/theme/useThemeName';
import Carousel from './Carousel';
import { units } from './measures';

interface Props {
  memberRewards: CommunityReward[];
  imgTitle: ImageRequireSource;
  /** Counts what is left instead of what there was. */
  remainingQuantity?: boolean;
}

const CARD = units(160);
const HEIGHT = (CARD * 176) / 160;

export const rewardKey = ({ order, name }: CommunityReward) => `${order} ${name}`;

/** The rewards for students, and how many there are of each. */
export default function MemberReward({ memberRewards, imgTitle, remainingQuantity = false }: Props) {
  const themeName = useThemeName();
  const countOf = (reward: CommunityReward) =>
    (remainingQuantity ? reward.remainingQuantity : reward.quantity) ?? 0;
  return (
    <View style={styles.block}>
      <ErrorableImage source={imgTitle} width={units(195)} />
      <Carousel
        rows={memberRewards}
        width={CARD}
        keyOf={rewardKey}
        labelOf={(reward) => `${reward.name}, ${remainingQuantity ? 'còn' : 'có'} ${countOf(reward)}`}
        card={(reward, near) => (
          <View style={styles.card}>
            {reward.images?.[0] && (
              <CachedImage source={{ uri: reward.images[0] }} contentFit="contain" style={styles.full} />
            )}
            {/* Beside the middle the words would be too small to read. */}
            <Animated.View style={[styles.label, { opacity: near }]}>
              <Text numberOfLines={2} style={[Styles.Text.dayName(themeName), styles.words]}>
                <Text style={styles.count}>{countOf(reward)}</Text>
                {`  ${reward.name}`}
              </Text>
            </Animated.View>
          </View>
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { marginTop: 32, alignItems: 'center', gap: 12 },
  card: { width: CARD, height: HEIGHT },
  full: { width: '100%', height: '100%' },
  label: {
    position: 'absolute',
    left: 7,
    right: 7,
    bottom: 11,
    minHeight: 48,
    justifyContent: 'center',
    paddingHorizontal: 6,
    borderRadius: 14,
    backgroundColor: 'rgba(22,18,93,0.82)',
  },
  words: { lineHeight: 20, textAlign: 'center', color: '#FFFFFF', textWrap: 'balance' } as TextStyle,
  count: { color: '#75E5DC' },
});
