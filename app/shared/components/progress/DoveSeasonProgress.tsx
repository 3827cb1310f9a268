import { useState } from 'react';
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
import { signRoom } from '@/platform/signRoom';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import DoveBarProgress from './DoveBarProgress';

interface Props {
  icon?: ImageSourcePropType;
  /** Side of the picture and height of the row. */
  iconWidth?: number;
  title: string;
  progress: number;
  rightText?: string;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** How far the user has come in the season. */
export default function DoveSeasonProgress(props: Props) {
  const { icon, iconWidth = 90, title, progress, rightText, onPress } = props;
  const { colors } = useAppTheme();
  const themeName = useThemeName();
  const [slot, setSlot] = useState(0);
  const color = { color: colors.seasonProgressTitle };
  return (
    <TouchableOpacity
      accessibilityRole={onPress ? 'button' : undefined}
      disabled={typeof onPress !== 'function'}
      style={[styles.row, { height: iconWidth }, props.style]}
      onPress={() => onPress?.()}
    >
      {icon && iconWidth > 0 && (
        <Image source={icon} resizeMode="contain" style={{ width: iconWidth, height: iconWidth }} />
      )}
      <View style={styles.texts}>
        <Text numberOfLines={1} style={signRoom([Styles.Text.titleS14(themeName), color])}>
          {title}
        </Text>
        <View style={styles.progress}>
          <View
            // The figure beside it says the same.
            aria-hidden={Boolean(rightText)}
            style={styles.slot}
            // What stands beside it comes later, and takes its room.
            onLayout={({ nativeEvent: { layout } }) => setSlot(layout.width)}
          >
            <DoveBarProgress
              width={slot}
              progress={progress}
              unfilledColor={colors.seasonProgressUnfill}
              fillColor={colors.seasonProgressFill}
              progressBarGradient={colors.progressBarGradient}
              style={styles.bar}
            />
          </View>
          {rightText ? (
            <Text style={[Styles.Text.primary(themeName), styles.right, color]}>{rightText}</Text>
          ) : null}
        </View>
      </View>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1, height: '100%', justifyContent: 'center', marginLeft: 8 },
  progress: { flexDirection: 'row', alignItems: 'center', marginTop: 8 },
  slot: { flex: 1, minWidth: 0 },
  bar: { borderRadius: 12, overflow: 'hidden' },
  right: { marginLeft: 8 },
});
