import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import AppText from '@/shared/components/text/AppText';
import type { CommunityReward } from '@/store/community/records';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';
import { units, WIDTH } from '@/screens/dove/community/parts/measures';

const PLACES = [
  { left: units(132), top: units(12) },
  { left: units(20), top: units(104) },
  { right: units(20), top: units(104) },
];

/** What the leading schools may bring onto their own stage. */
export default function MiniShow({ schoolRewards }: { schoolRewards: CommunityReward[] }) {
  const { images } = useAppTheme();
  return (
    <View style={styles.block}>
      <ErrorableImage source={images.viz2025_home_title_minishow} width={units(195)} />
      <View>
        <ErrorableImage source={images.viz2025_home_bgr_minishow} width={WIDTH} />
        {schoolRewards.slice(0, PLACES.length).map(({ name, images: [picture] = [] }, i) =>
          picture ? (
            <View key={name} style={[styles.gift, PLACES[i]]}>
              <ErrorableImage source={{ uri: picture }} width={units(110)} />
            </View>
          ) : null,
        )}
      </View>
      <AppText kind="titleS16" color="#FFFFFF" center>
        {t('title_race_to_the_top')}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: 8 },
  gift: { position: 'absolute' },
});
