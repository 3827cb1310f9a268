import { memo } from 'react';
import { Image, StyleSheet, TouchableOpacity } from 'react-native';
import Strip from '@/shared/components/layout/Strip';
import AppText from '@/shared/components/text/AppText';
import { hardEdge } from '@/theme/hardEdge';
import { useAppTheme } from '@/theme/useAppTheme';

export interface Chip {
  icon: number;
  title: string;
  onPress: () => void;
}

/** What the two, or the group, can begin together: above the composer. */
function Chips({ chips }: { chips: Chip[] }) {
  const { colors } = useAppTheme();
  if (!chips.length) return null;
  return (
    <Strip gap={8} below={9}>
      {chips.map(({ icon, title, onPress }) => (
        <TouchableOpacity
          key={title}
          accessibilityRole="button"
          accessibilityLabel={title}
          hitSlop={6}
          style={[
            styles.chip,
            { borderColor: colors.activeBtnBorder, ...hardEdge(colors.activeBtnBorder, 2) },
          ]}
          onPress={onPress}
        >
          <Image source={icon} style={styles.icon} />
          <AppText kind="titleS14" style={{ color: colors.primaryShadow }}>
            {title}
          </AppText>
        </TouchableOpacity>
      ))}
    </Strip>
  );
}

export default memo(Chips);

const styles = StyleSheet.create({
  chip: {
    height: 32,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 12,
    borderRadius: 16,
    borderWidth: 1.5,
    backgroundColor: '#FFF3FB',
  },
  icon: { width: 20, height: 20 },
});
