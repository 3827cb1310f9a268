import { Image, StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { Colors } from '@/theme/Colors';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';

interface Props {
  value?: string | number;
  /** White on a coloured pill. */
  light?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A pill with an amount of points. */
export default function Amount({ value, light = false, style }: Props) {
  const { icons } = useAppTheme();
  const themeName = useThemeName();
  return (
    <View style={[styles.pill, style]}>
      <Text style={[Styles.Text.title(themeName), light && styles.lightText]}>{value}</Text>
      <Image source={icons.icPoint} style={[styles.icon, light && styles.lightIcon]} />
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: 8,
    borderRadius: 20,
    paddingVertical: 6,
    paddingHorizontal: 8,
  },
  icon: { width: 20, height: 20 },
  lightText: { color: Colors.white },
  lightIcon: { tintColor: Colors.white },
});
