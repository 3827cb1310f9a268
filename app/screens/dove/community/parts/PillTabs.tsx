import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, TouchableOpacity, View, type StyleProp, type ViewStyle } from 'react-native';
import DoveBarIndicator from '@/shared/components/progress/DoveBarIndicator';
import AppText from '@/shared/components/text/AppText';
import { wordsPane } from '@/theme/night';
import { useAppTheme } from '@/theme/useAppTheme';
import { INNER } from './measures';

const ALONG = { start: { x: 0, y: 0 }, end: { x: 1, y: 0 } };

interface Props {
  titles: string[];
  index: number;
  onChoose: (index: number) => void;
  /** On the white sheet instead of the night. */
  onWhite?: boolean;
  /** How long the pill glides (ms). */
  glide?: number;
  style?: StyleProp<ViewStyle>;
}

/** The sides of a contest page, as wide as its content. */
export default function PillTabs({ titles, index, onChoose, onWhite = false, glide, style }: Props) {
  const { colors } = useAppTheme();
  const width = INNER / titles.length;
  return (
    <View accessibilityRole="tablist" style={[!onWhite && wordsPane, styles.pill, style]}>
      {onWhite && <View style={[styles.rim, { borderColor: colors.primary }]} />}
      {index in titles && (
        <DoveBarIndicator
          index={index}
          length={titles.length}
          width={width}
          animationDuration={glide}
          style={styles.under}
        >
          <LinearGradient
            {...ALONG}
            colors={[colors.bts2024NavGradient[0], colors.bts2024NavGradient[1]]}
            style={styles.chosen}
          />
        </DoveBarIndicator>
      )}
      {titles.map((title, i) => (
        <TouchableOpacity
          key={title}
          accessibilityRole="tab"
          aria-selected={i === index}
          hitSlop={10}
          style={[styles.tab, { width }]}
          onPress={() => onChoose(i)}
        >
          <AppText kind="titleS14" color={onWhite && i !== index ? 'primaryShadow' : '#FFFFFF'} center>
            {title}
          </AppText>
        </TouchableOpacity>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  pill: { flexDirection: 'row', width: INNER, height: 40, marginHorizontal: 20, borderRadius: 44 },
  rim: { position: 'absolute', inset: 0, borderWidth: 1.5, borderRadius: 44 },
  under: { position: 'absolute', top: 0, bottom: 0, left: 0 },
  chosen: { flex: 1, borderRadius: 44 },
  tab: { justifyContent: 'center' },
});
