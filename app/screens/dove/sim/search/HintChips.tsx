import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { i18nConfig } from '@/i18n/i18n';
import PictureButton from '@/shared/components/buttons/PictureButton';
import Strip from '@/shared/components/layout/Strip';
import AppText from '@/shared/components/text/AppText';
import { useAppTheme } from '@/theme/useAppTheme';

export type Hint = 'zodiac' | 'birth_like';

interface Props {
  chosen: Hint | null;
  onPress: (hint: Hint) => void;
  onRemove: (hint: Hint) => void;
}

const QUIET_RIM = '#CFE3F5';

/** What a number can be searched by beside its digits. The chosen one can be taken off again. */
export default function HintChips({ chosen, onPress, onRemove }: Props) {
  const { colors, icons } = useAppTheme();
  const hints = i18nConfig.list('ListSubscriberHint') as { name: string; value: Hint }[];
  return (
    <Strip gap={8}>
      {hints.map(({ name, value }) => {
        const on = value === chosen;
        return (
          <View
            key={value}
            style={[
              styles.chip,
              on
                ? { borderColor: colors.primary, backgroundColor: colors.backgroundPrimary }
                : { borderColor: QUIET_RIM },
            ]}
          >
            <TouchableOpacity
              accessibilityRole="button"
              aria-selected={on}
              hitSlop={{ top: 4, bottom: 4 }}
              style={styles.name}
              onPress={() => onPress(value)}
            >
              <AppText kind={on ? 'titleS14' : 'primary'} color={on ? 'primaryShadow' : undefined}>
                {name}
              </AppText>
              {!on && (
                <Image source={icons.icArrowDown} style={[styles.arrow, { tintColor: colors.secondary1 }]} />
              )}
            </TouchableOpacity>
            {on && (
              <PictureButton
                label={`Bỏ ${name}`}
                icon={icons.icCloseWhite}
                iconStyle={styles.cross}
                disc={20}
                hitSlop={12}
                style={[styles.remove, { backgroundColor: colors.primary }]}
                onPress={() => onRemove(value)}
              />
            )}
          </View>
        );
      })}
    </Strip>
  );
}

const styles = StyleSheet.create({
  chip: {
    height: 36,
    borderRadius: 18,
    borderWidth: 1.5,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: 'white',
  },
  name: { height: 36, paddingHorizontal: 14, flexDirection: 'row', alignItems: 'center', gap: 4 },
  arrow: { width: 18, height: 18 },
  remove: { marginLeft: -4, marginRight: 10 },
  cross: { width: 10, height: 10 },
});
