import { StyleSheet, View } from 'react-native';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import { FIXED_GROUND } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';

interface Props {
  titles: string[];
  selected: number;
  onSelect: (index: number) => void;
}

/** The one that isn't open is part of the track. */
const quiet = { bgColor: FIXED_GROUND, shadowColor: FIXED_GROUND, showInsetShadow: false };

/** Two accounts on one track: the open one is lit. */
export default function PillTabs({ titles, selected, onSelect }: Props) {
  const { colors } = useAppTheme();
  return (
    <View accessibilityRole="tablist" style={styles.track}>
      {titles.map((title, i) => (
        <View key={title} style={styles.pill}>
          <DovePrimaryButton
            height={32}
            delta={3}
            title={title}
            {...(i !== selected && quiet)}
            titleStyle={i !== selected && { color: colors.primaryShadow }}
            onPress={() => onSelect(i)}
          />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  track: {
    flexDirection: 'row',
    marginHorizontal: 20,
    paddingTop: 6,
    paddingBottom: 3,
    paddingHorizontal: 4,
    borderRadius: 22,
    backgroundColor: FIXED_GROUND,
  },
  pill: { flex: 1 },
});
