import { LinearGradient } from 'expo-linear-gradient';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import CachedImage from '@/platform/cachedImage';
import AppText from '@/shared/components/text/AppText';
import { useAppTheme } from '@/theme/useAppTheme';
import type { PetStreakMilestone } from '@/store/dove/socialRecords';
import { fillsOf, nodeOf } from './streak';

interface Props {
  milestones: PetStreakMilestone[];
  streak: number;
}

const SLOT = 65;
const COLORS = ['#4FE08A', '#FFB02E', '#FF4A4A'] as const;
const [START, END] = [
  { x: 0, y: 0 },
  { x: 1, y: 0 },
];

/** The milestones on one bar. Its colours run on from one to the next, as far as the friends have come. */
export default function StreakStrip({ milestones, streak }: Props) {
  const { images } = useAppTheme();
  const signs = {
    ahead: images.imgDoveStreakNotPass,
    reached: images.imgDoveStreakNotPassYet,
    past: images.imgDoveStreakPass,
  };
  const fills = fillsOf(milestones, streak);
  const filled = fills.reduce((sum, fill) => sum + fill, 0) * SLOT;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.content}
      style={styles.strip}
    >
      <View style={styles.row}>
        <View style={[styles.bar, styles.track, { width: milestones.length * SLOT }]} />
        <LinearGradient colors={COLORS} start={START} end={END} style={[styles.bar, { width: filled }]} />
        {milestones.map(({ petRewardId, streak: days, name, assets, PetInfo }, i) => {
          const isAhead = streak < days;
          const picture = (isAhead && PetInfo?.assets?.lockImage) || PetInfo?.image;
          return (
            <View
              key={petRewardId}
              accessible
              accessibilityLabel={`${name ?? ''}${isAhead ? '' : ', đã đạt'}`}
              style={styles.slot}
            >
              {picture ? (
                <CachedImage source={{ uri: picture }} contentFit="contain" style={styles.pet} />
              ) : (
                <View style={styles.pet} />
              )}
              <Image source={signs[nodeOf(fills, i)]} style={styles.node} />
              <AppText color="#FFFFFF" kind="titleS14" center numberOfLines={2} style={styles.name}>
                {name}
              </AppText>
              <CachedImage source={assets?.streakImages} contentFit="contain" style={styles.prize} />
            </View>
          );
        })}
      </View>
    </ScrollView>
  );
}

const PET = 54;
const NODE = 26;

const styles = StyleSheet.create({
  strip: { flexGrow: 0 },
  content: { flexGrow: 1, justifyContent: 'center' },
  row: { flexDirection: 'row' },
  bar: {
    position: 'absolute',
    top: PET + NODE / 2 - 4,
    left: 0,
    height: 9,
    borderRadius: 4.5,
    boxShadow: 'inset 0 1px 1px rgba(255,255,255,0.45)',
  },
  track: { backgroundColor: 'rgba(11,10,62,0.55)', boxShadow: 'inset 0 0 1px rgba(255,255,255,0.4)' },
  slot: { width: SLOT, alignItems: 'center' },
  pet: { width: PET, height: PET },
  node: { width: NODE, height: NODE },
  name: { marginTop: 4, fontSize: 12, lineHeight: 16 },
  prize: { width: 26, height: 26, marginTop: 2 },
});
