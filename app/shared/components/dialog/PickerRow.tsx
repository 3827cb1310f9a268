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
  /** One of many names and nothing else: they stand under the search's edge, parted by lines. */
  plain?: boolean;
  onPress: () => void;
}

export default function PickerRow({
  item: { title, subtitle, leftIcon },
  selected,
  alwaysIcon,
  plain = false,
  onPress,
}: Props) {
  const { colors } = useAppTheme();
  const themeName = useThemeName();
  return (
    <TouchableOpacity
      accessibilityRole="button"
      aria-selected={selected}
      style={[
        styles.row,
        plain && !selected && [styles.plain, { borderColor: colors.doveSecondaryButtonBg }],
        { backgroundColor: selected ? colors.backgroundPrimary : colors.background },
      ]}
      onPress={onPress}
    >
      {leftIcon || alwaysIcon ? (
        <View style={[plate(colors), styles.box]}>
          {leftIcon ? <CachedImage source={leftIcon} contentFit="contain" style={styles.icon} /> : null}
        </View>
      ) : null}
      <View style={styles.texts}>
        <Text
          style={[
            plain && !selected ? Styles.Text.primary(themeName) : Styles.Text.titleS14(themeName),
            plain && styles.name,
            selected && { color: colors.primaryShadow },
          ]}
        >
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
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: 12,
  },
  plain: { paddingHorizontal: 0, borderRadius: 0, borderBottomWidth: 1.5 },
  name: { fontSize: 15, lineHeight: 28 },
  box: {
    width: 55,
    height: 55,
    marginRight: 12,
    marginBottom: 3,
    alignItems: 'center',
    justifyContent: 'center',
  },
  icon: { width: 46, height: 46, borderRadius: 9 },
  texts: { flex: 1 },
  subtitle: { marginTop: 8 },
});
