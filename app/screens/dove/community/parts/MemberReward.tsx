import { StyleSheet, Text, View, type ImageRequireSource, type TextStyle } from 'react-native';
import CachedImage from '@/platform/cachedImage';
import { signRoom } from '@/platform/signRoom';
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
/** Two lines, and the space around them. */
const STRIP = 50;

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
        card={(reward) => (
          <View style={styles.card}>
            <CachedImage source={reward.images?.[0]} contentFit="contain" style={styles.full} />
            <View style={styles.strip} />
            <View style={styles.label}>
              <Text numberOfLines={2} style={signRoom([Styles.Text.dayName(themeName), styles.words])}>
                <Text style={styles.count}>{countOf(reward)}</Text>
                {`  ${reward.name}`}
              </Text>
            </View>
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
  strip: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: STRIP,
    borderBottomLeftRadius: 22,
    borderBottomRightRadius: 22,
    backgroundColor: 'rgba(22,18,93,0.82)',
  },
  label: {
    position: 'absolute',
    left: 10,
    right: 10,
    bottom: 5,
    height: STRIP - 10,
    justifyContent: 'center',
  },
  words: { lineHeight: 20, textAlign: 'center', color: '#FFFFFF', textWrap: 'balance' } as TextStyle,
  count: { color: '#75E5DC' },
});
