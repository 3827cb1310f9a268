import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { t } from '@/i18n/i18n';
import type { AddressSelection, PlaceLevel } from '@/services/places';
import { useAppTheme } from '@/theme/useAppTheme';
import AppText from '../text/AppText';

interface Props {
  selection: AddressSelection;
  /** Nothing while the street is typed. */
  level?: PlaceLevel;
  onPress: (level: PlaceLevel) => void;
}

/** The way from the province down: what is chosen, and what comes next. A tap goes back to that level. */
export default function SelectedPlaces({ selection, level, onPress }: Props) {
  const { colors } = useAppTheme();
  const { province, district, ward } = selection;
  const steps = [
    { own: 'TT' as const, place: province, shown: true },
    { own: 'QH' as const, place: district, shown: Boolean(district) || level === 'QH' },
    { own: 'PX' as const, place: ward, shown: Boolean(ward) || level === 'PX' },
  ].filter(({ shown }) => shown);
  return (
    <View style={styles.block}>
      {steps.length > 1 && (
        <View style={[styles.line, { height: (steps.length - 1) * ROW, backgroundColor: colors.primary }]} />
      )}
      {steps.map(({ own, place }) => {
        const isCurrent = own === level;
        const color = isCurrent ? colors.primary : MARKER;
        return (
          <TouchableOpacity
            key={own}
            accessibilityRole="button"
            aria-current={isCurrent ? 'step' : undefined}
            style={styles.row}
            onPress={() => onPress(own)}
          >
            <View style={[styles.halo, isCurrent && { backgroundColor: colors.primary_100 }]}>
              <View style={[styles.ring, { borderColor: color }]}>
                <View style={[styles.dot, { backgroundColor: color }]} />
              </View>
            </View>
            <AppText
              kind={isCurrent ? 'titleS14' : 'primary'}
              color={isCurrent && !place ? 'primaryShadow' : 'primaryText'}
              style={styles.name}
            >
              {place?.name ?? t('Choose placeType', { placeType: t(own) })}
            </AppText>
          </TouchableOpacity>
        );
      })}
    </View>
  );
}

const ROW = 40;
const MARKER = '#9FB2CC';

const styles = StyleSheet.create({
  block: { borderRadius: 16, paddingVertical: 8, paddingHorizontal: 12, backgroundColor: '#F1FAFF' },
  line: { position: 'absolute', left: 25, top: 28, width: 2 },
  row: { minHeight: ROW, flexDirection: 'row', alignItems: 'center', gap: 10 },
  halo: { width: 28, height: 28, borderRadius: 14, alignItems: 'center', justifyContent: 'center' },
  ring: {
    width: 20,
    height: 20,
    borderRadius: 10,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'white',
  },
  dot: { width: 9, height: 9, borderRadius: 5 },
  name: { flexShrink: 1, fontSize: 15 },
});
