/*
 * Shows a round badge with a title and an optional second line below it. Whether `progress` is a
 * number decides the circle: a ring around the picture, or an empty dotted outline. Both forms use
 * the same diameter, so the texts stay in place when progress appears.
 */
import {
  Image,
  StyleSheet,
  Text,
  TouchableOpacity,
  View,
  type ImageSourcePropType,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import LazyRing from '@/shared/components/progress/LazyRing';

interface Props {
  icon: ImageSourcePropType;
  title: string;
  subTitle?: string;
  /** 0 to 1. Without it the badge is only hinted at. */
  progress?: number;
  /** Diameter. */
  width: number;
  /**
   * Thickness of the ring, or of the dotted outline when there is no progress. The default of 8
   * equals the fixed inset of `styles.disc`, so the two belong together.
   */
  borderWidth?: number;
  style?: StyleProp<ViewStyle>;
}

/** A badge on the way to being earned. */
export default function DoveBadge(props: Props) {
  const { title, subTitle, progress, width, borderWidth = 8 } = props;
  const { colors } = useAppTheme();
  const themeName = useThemeName();
  // A radius as large as the width is more than the half needed for a full circle.
  const circle = { width, height: width, borderRadius: width };
  // The test is on the type and not on truthiness, so a progress of 0 still draws the ring and the
  // picture.
  return (
    <TouchableOpacity style={[styles.column, props.style]}>
      {typeof progress === 'number' ? (
        <View style={circle}>
          <View style={styles.ring}>
            <LazyRing
              size={width}
              width={borderWidth}
              progress={progress}
              colors={[colors.primary]}
              track={colors.border}
            />
          </View>
          <View style={[styles.disc, { borderRadius: width, backgroundColor: colors.backgroundPrimary }]}>
            <Image source={props.icon} resizeMode="contain" style={{ width: width / 2, height: width / 2 }} />
          </View>
        </View>
      ) : (
        <View style={[circle, { borderWidth, borderStyle: 'dotted', borderColor: colors.primary }]} />
      )}
      <Text style={[Styles.Text.title(themeName), styles.title]}>{title}</Text>
      {subTitle ? <Text style={[Styles.Text.secondary(themeName), styles.subTitle]}>{subTitle}</Text> : null}
    </TouchableOpacity>
  );
}

/**
 * Ring and disc are both absolute and lie on top of each other in the circle. The disc comes later
 * in the tree and so covers the middle of the ring's square.
 */
const styles = StyleSheet.create({
  column: { alignItems: 'center' },
  // It fills from the top.
  ring: { position: 'absolute', transform: [{ rotate: '-90deg' }] },
  disc: { position: 'absolute', inset: 8, alignItems: 'center', justifyContent: 'center' },
  title: { marginTop: 8, textAlign: 'center' },
  subTitle: { textAlign: 'center' },
});
