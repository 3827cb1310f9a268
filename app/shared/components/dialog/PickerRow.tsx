import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import CachedImage from '@/platform/cachedImage';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import type { PickerItem } from './types';

interface Props {
  item: PickerItem;
  selected: boolean;
  onPress: () => void;
}

export default function PickerRow({ item: { title, subtitle, leftIcon }, selected, onPress }: Props) {
  const { background, backgroundPrimary } = useAppTheme().colors;
  const themeName = useThemeName();
  return (
    <TouchableOpacity
      accessibilityRole="button"
      aria-selected={selected}
      style={[styles.row, { backgroundColor: selected ? backgroundPrimary : background }]}
      onPress={onPress}
    >
      {leftIcon ? (
        <View style={[styles.box, Styles.Layout.shadow, { backgroundColor: background }]}>
          <CachedImage source={leftIcon} contentFit="contain" style={styles.icon} />
        </View>
      ) : null}
      <View style={styles.texts}>
        <Text style={Styles.Text.titleS14(themeName)}>{title}</Text>
        {subtitle ? (
          <Text style={[Styles.Text.secondary(themeName), styles.subtitle]}>{subtitle}</Text>
        ) : null}
      </View>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: 12,
  },
  box: { width: 55, height: 55, borderRadius: 12, marginRight: 12 },
  icon: { width: 55, height: 55, borderRadius: 12 },
  texts: { flex: 1 },
  subtitle: { marginTop: 8 },
});
