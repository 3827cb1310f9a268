import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import CachedImage from '@/platform/cachedImage';
import { plate } from '@/theme/plate';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import type { PickerItem } from './types';

interface Props {
  item: PickerItem;
  selected: boolean;
  /** Keeps the picture's place without one. */
  alwaysIcon?: boolean;
  onPress: () => void;
}

export default function PickerRow({
  item: { title, subtitle, leftIcon },
  selected,
  alwaysIcon,
  onPress,
}: Props) {
  const { colors } = useAppTheme();
  const themeName = useThemeName();
  return (
    <TouchableOpacity
      accessibilityRole="button"
      aria-selected={selected}
      style={[plate(colors, { chosen: selected }), styles.row]}
      onPress={onPress}
    >
      {leftIcon || alwaysIcon ? (
        <View style={styles.box}>
          <CachedImage source={leftIcon} contentFit="contain" style={styles.icon} />
        </View>
      ) : null}
      <View style={styles.texts}>
        <Text style={[Styles.Text.titleS14(themeName), selected && { color: colors.primaryShadow }]}>
          {title}
        </Text>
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
    minHeight: 52,
    paddingVertical: 8,
    paddingHorizontal: 14,
  },
  box: {
    width: 46,
    height: 46,
    marginRight: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
  icon: { width: 46, height: 46, borderRadius: 9 },
  texts: { flex: 1 },
  subtitle: { marginTop: 8 },
});
