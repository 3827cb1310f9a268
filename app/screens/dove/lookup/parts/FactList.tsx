import { Image, StyleSheet, TouchableOpacity, View, type ImageSourcePropType } from 'react-native';
import type { ReactNode } from 'react';
import { Const } from '@/constants/Const';
import AppText from '@/shared/components/text/AppText';
import { plate } from '@/theme/plate';
import { useAppTheme } from '@/theme/useAppTheme';
import { wholeWords } from '@/utils/wholeWords';

export interface Fact {
  label: string;
  /** A text, or something drawn. */
  value: ReactNode;
  /** The server's own colour, or one of the theme's. */
  color?: string;
  icon?: ImageSourcePropType;
  onPress?: () => void;
}

/** Labels and their values on one plate; those with an icon do something. */
export default function FactList({ facts }: { facts: (Fact | false)[] }) {
  const { colors } = useAppTheme();
  const rows = facts.filter((fact) => fact !== false);
  return (
    <View style={[plate(colors), styles.list]}>
      {rows.map(({ label, value, color, icon, onPress }, i) => (
        <TouchableOpacity
          key={label}
          accessibilityRole={onPress ? 'button' : undefined}
          accessibilityLabel={onPress && typeof value === 'string' ? `${label}: ${value}` : undefined}
          disabled={!onPress}
          style={[styles.row, i > 0 && { borderTopWidth: 1.5, borderColor: colors.doveSecondaryButtonBg }]}
          onPress={onPress}
        >
          <AppText
            color="secondaryText"
            style={[styles.label, typeof value === 'string' && styles.besideText]}
          >
            {wholeWords(label)}
          </AppText>
          <View style={styles.value}>
            {typeof value === 'string' ? (
              <AppText even kind="titleS14" style={[styles.text, color ? { color } : null]}>
                {value}
              </AppText>
            ) : (
              value
            )}
          </View>
          {icon && (
            <Image
              source={icon}
              resizeMode="contain"
              style={[styles.icon, { tintColor: colors.secondary1 }]}
            />
          )}
        </TouchableOpacity>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { borderRadius: 20, paddingHorizontal: 14 },
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 12 },
  label: { maxWidth: Const.fullScreenWidth < 390 ? '42%' : '46%' },
  // A text can take a second line, a state on its plate can't.
  besideText: { maxWidth: '52%' },
  value: { flex: 1, minWidth: 0, alignItems: 'flex-end' },
  // An e-mail address is one long word: it takes a second line.
  text: { maxWidth: '100%', textAlign: 'right' },
  icon: { width: 20, height: 20 },
});
