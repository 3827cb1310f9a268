import { StyleSheet, View } from 'react-native';
import { Const } from '@/constants/Const';
import { t } from '@/i18n/i18n';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import DayPage from '@/shared/components/layout/DayPage';
import ScrollPage from '@/shared/components/layout/ScrollPage';
import AppText from '@/shared/components/text/AppText';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';
import { useFavourites, useSupport, type Shortcut } from './shortcuts';

const { fullScreenWidth: W } = Const;
const SIDE = 20;
const GAP = 16;
const PER_ROW = 4;
const TILE = (W - (PER_ROW - 1) * GAP - 2 * SIDE) / PER_ROW;

function Section({ title, items }: { title: string; items: Shortcut[] }) {
  const { colors } = useAppTheme();
  if (!items.length) return null;
  return (
    <View style={styles.section}>
      <AppText accessibilityRole="header" kind="titleS16" style={styles.title}>
        {title}
      </AppText>
      <View style={styles.tiles}>
        {items.map(({ title: name, icon, onPress }) => (
          <View key={name} style={styles.tile}>
            <DovePrimaryButton
              accessibilityLabel={name}
              width={60}
              height={60}
              borderRadius={12}
              bgColor={colors.background}
              shadowColor="transparent"
              showInsetShadow={false}
              icon={icon}
              iconStyle={styles.icon}
              layer1Style={plate(colors)}
              onPress={onPress}
            />
            <AppText center kind="primaryS12" style={styles.name} onPress={onPress}>
              {name}
            </AppText>
          </View>
        ))}
      </View>
    </View>
  );
}

/** All services of the app in one place. */
export default function DoveUtilitiesScreen() {
  return (
    <DayPage title={t('Utilities')}>
      <ScrollPage picture="spanner" contentContainerStyle={styles.content}>
        <Section title={t('favorite_utilities')} items={useFavourites()} />
        <Section title={t('support_utilities')} items={useSupport()} />
      </ScrollPage>
    </DayPage>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 0, gap: 20 },
  section: { marginHorizontal: SIDE },
  title: { lineHeight: 24 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', columnGap: GAP, rowGap: 10, marginTop: 10 },
  tile: { width: TILE, alignItems: 'center' },
  icon: { width: 26, height: 26 },
  // Rows are equally high, and a name may be wider than its tile.
  name: { minHeight: 32, marginTop: 6, width: TILE + 12, lineHeight: 16 },
});
