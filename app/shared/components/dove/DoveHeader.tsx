import { NavigationContext } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { useContext } from 'react';
import {
  Image,
  StyleSheet,
  Text,
  TouchableOpacity,
  View,
  type ImageSourcePropType,
  type StyleProp,
  type TextStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import { useAppSelector } from '@/store/hooks';
import { AppDimensions } from '@/theme/AppDimensions';
import { colorOr } from '@/theme/AppTheme';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';

interface Props {
  headerText?: string;
  titleStyle?: StyleProp<TextStyle>;
  headerTextColor?: string;
  backgroundColor?: string;
  /** Second gradient colour, only together with `backgroundColor`. */
  backgroundColor1?: string;
  startGradient?: { x: number; y: number };
  endGradient?: { x: number; y: number };
  /** The row may lie under the top safe area. */
  unsafe?: boolean;
  isHideLeftIcon?: boolean;
  onBackPress?: () => void;
  leftIcon?: ImageSourcePropType;
  widthLeftIcon?: number;
  heightLeftIcon?: number;
  leftIconColor?: string;
  textLeft?: string;
  rightIcon?: ImageSourcePropType;
  widthRightIcon?: number;
  heightRightIcon?: number;
  rightIconColor?: string;
  textRight?: string;
  onPressRightIcon?: () => void;
  rightLabel?: string;
  showUnreadNotiBadge?: boolean;
}

/** The header's colour for the route in view, else its general one. */
function useHeaderColor() {
  const { colors } = useAppTheme();
  const route = useAppSelector((state) => state.websocket.screenTracking?.name);
  return colorOr(colors, `headerTextColor-${route}`, colors.headerTextColor);
}

/** The header row of a gamified screen: a way back, the title, and one control on the right. */
export default function DoveHeader(props: Props) {
  const {
    headerText,
    backgroundColor,
    backgroundColor1,
    isHideLeftIcon = false,
    textLeft,
    textRight,
    rightIcon,
  } = props;
  const { colors, icons } = useAppTheme();
  const themeName = useThemeName();
  // A header may stand outside of any screen, in an overlay.
  const navigation = useContext(NavigationContext);
  const { top } = useSafeAreaInsets();
  const color = useHeaderColor();

  const ground = backgroundColor
    ? [backgroundColor, backgroundColor1 ?? backgroundColor]
    : colors.backgroundGradient;
  const sideText = [Styles.Text.primary(themeName), { color: colors.headerTextColor }];
  const back = () => {
    if (isHideLeftIcon) return;
    if (props.onBackPress) props.onBackPress();
    else if (navigation?.canGoBack()) navigation.goBack();
  };

  return (
    <LinearGradient
      colors={[ground[0], ground[1]]}
      start={props.startGradient ?? Const.startGradient}
      end={props.endGradient ?? Const.endGradient}
      style={[styles.header, { paddingTop: props.unsafe ? 0 : top }]}
    >
      <View style={styles.row}>
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={textLeft || 'Quay lại'}
          accessibilityElementsHidden={isHideLeftIcon}
          disabled={isHideLeftIcon}
          hitSlop={10}
          style={styles.left}
          onPress={back}
        >
          {textLeft ? (
            <Text style={sideText}>{textLeft}</Text>
          ) : isHideLeftIcon ? null : (
            <Image
              source={props.leftIcon ?? icons.icBack}
              resizeMode="contain"
              style={{
                width: props.widthLeftIcon ?? 24,
                height: props.heightLeftIcon ?? 24,
                tintColor: props.leftIconColor ?? color,
              }}
            />
          )}
        </TouchableOpacity>
        <View style={styles.title}>
          <Text
            accessibilityRole="header"
            numberOfLines={1}
            style={[
              Styles.Text.title(themeName),
              styles.titleText,
              { color: props.headerTextColor ?? color },
              props.titleStyle,
            ]}
          >
            {headerText}
          </Text>
        </View>
        {(textRight || rightIcon) && (
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel={props.rightLabel ?? textRight}
            hitSlop={10}
            style={styles.right}
            onPress={() => props.onPressRightIcon?.()}
          >
            {textRight ? (
              <Text style={sideText}>{textRight}</Text>
            ) : (
              <Image
                source={rightIcon}
                resizeMode="contain"
                style={{
                  width: props.widthRightIcon ?? 24,
                  height: props.heightRightIcon ?? 24,
                  tintColor: props.rightIconColor ?? color,
                }}
              />
            )}
            {props.showUnreadNotiBadge && (
              <View
                style={[styles.dot, { backgroundColor: colorOr(colors, 'notiUnread', colors.coralRed) }]}
              />
            )}
          </TouchableOpacity>
        )}
      </View>
    </LinearGradient>
  );
}

const EDGE = AppDimensions.mainPadding;

const styles = StyleSheet.create({
  header: { zIndex: 9999, elevation: 9999 },
  row: {
    height: AppDimensions.heightHeader,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  left: { marginLeft: EDGE, zIndex: 1 },
  title: { position: 'absolute', inset: 0, justifyContent: 'center', pointerEvents: 'none' },
  titleText: { textAlign: 'center', marginVertical: 10, marginHorizontal: 56 },
  right: { marginRight: EDGE, zIndex: 1 },
  dot: { position: 'absolute', top: 0, right: 2, width: 8, height: 8, borderRadius: 4 },
});
