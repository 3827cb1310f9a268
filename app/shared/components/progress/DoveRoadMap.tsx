import { useState } from 'react';
import { Image, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import AppText from '@/shared/components/text/AppText';
import { useAppTheme } from '@/theme/useAppTheme';

interface Props {
  /** `title`: what stands in the circle. */
  options: { title: string; subtitle: string }[];
  currentIndex: number;
  onIndexChanged?: (index: number) => void;
  disabled?: boolean;
  /** Steps that are done are paler than the one in view. */
  paleWhenDone?: boolean;
  /** Circles of 32 without an edge. */
  flat?: boolean;
  style?: StyleProp<ViewStyle>;
}

const RAISED = { width: 30, height: 30, delta: 2 };
const FLAT = { width: 32, height: 32, delta: 0, showInsetShadow: false };
/** About the width of one letter of a name, and of the longest word. */
const LETTER = 6.2;
const WORD = 74;

/** The steps of a purchase or an activation on one line: those done, the one in view and those to come. */
export default function DoveRoadMap(props: Props) {
  const { options, currentIndex, onIndexChanged, disabled, paleWhenDone, flat, style } = props;
  const { colors, icons } = useAppTheme();
  const [width, setWidth] = useState(0);
  const shape = flat ? FLAT : RAISED;
  const ahead = { bgColor: colors.doveSecondaryButtonBg, shadowColor: colors.passportShadowColorNormal };
  const inset = width / options.length / 2;
  // Where one name needs a second line, all of them get it: side by side they look alike.
  const longest = Math.max(...options.map(({ subtitle }) => subtitle.length));
  const isNarrow = longest * LETTER + 6 > width / options.length;
  return (
    <View style={[styles.row, style]} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <View
        style={[styles.line, { left: inset, right: inset, backgroundColor: colors.doveSecondaryButtonBg }]}
      />
      {options.map(({ title, subtitle }, i) => {
        const reached = i <= currentIndex;
        const current = i === currentIndex;
        const done = paleWhenDone && !current ? colors.primaryBright : undefined;
        return (
          <View
            key={title}
            accessible
            accessibilityLabel={`${title}. ${subtitle}`}
            aria-current={current ? 'step' : undefined}
            style={styles.step}
          >
            <View
              // What only shows the way is read as one.
              aria-hidden={disabled}
              style={[styles.halo, current && { backgroundColor: colors.primary_100 }]}
            >
              <DovePrimaryButton
                title={i < currentIndex ? undefined : title}
                accessibilityLabel={subtitle}
                {...shape}
                {...(reached ? { bgColor: done } : ahead)}
                titleStyle={[styles.number, !reached && { color: colors.secondaryText }]}
                onPress={disabled || !onIndexChanged ? undefined : () => onIndexChanged(i)}
              >
                {i < currentIndex && <Image source={icons.icTick} style={styles.tick} />}
              </DovePrimaryButton>
            </View>
            <AppText
              center
              numberOfLines={2}
              kind={current ? 'titleS14' : 'primary'}
              color={reached ? 'primaryShadow' : undefined}
              style={[styles.name, isNarrow && styles.narrow]}
            >
              {subtitle}
            </AppText>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  line: { position: 'absolute', top: 20, height: 1.5 },
  step: { flex: 1, alignItems: 'center' },
  halo: { padding: 5, borderRadius: 20 },
  number: { paddingHorizontal: 0 },
  tick: { width: 12, height: 12, tintColor: 'white' },
  narrow: { maxWidth: WORD },
  name: { marginTop: 2, paddingHorizontal: 3, fontSize: 12, lineHeight: 16 },
});
