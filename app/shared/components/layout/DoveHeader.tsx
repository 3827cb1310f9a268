import { NavigationContext } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { useContext } from 'react';
import {
  StyleSheet,
  Text,
  View,
  type ImageSourcePropType,
  type StyleProp,
  type TextStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import { device } from '@/platform/device';
import { signRoom } from '@/platform/signRoom';
import { useAppSelector } from '@/store/hooks';
import { AppDimensions } from '@/theme/AppDimensions';
import { colorOr } from '@/theme/AppTheme';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import HeaderSide from './HeaderSide';

interface Props {
  headerText?: string;
  titleStyle?: StyleProp<TextStyle>;
  headerTextColor?: string;
  backgroundColor?: string;
  /** Second gradient colour, only together with `backgroundColor`. */
  backgroundColor1?: string;
  startGradient?: { x: number; y: number };
  endGradient?: { x: number; y: number };
  /** On iOS the row may lie under the top safe area; Android's status bar stays free. */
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
  /** The right control waits for something to be done first; a press says what. */
  rightWaits?: boolean;
  rightLabel?: string;
  showUnreadNotiBadge?: boolean;
}

/** The header's colour for the route in view, else its general one. */
function useHeaderColor() {
  const { colors } = useAppTheme();
  // The colour, not the route: the headers below other screens stay as they are drawn.
  return useAppSelector(({ websocket }) =>
    colorOr(colors, `headerTextColor-${websocket.screenTracking?.name}`, colors.headerTextColor),
  );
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

  return (
    <LinearGradient
      colors={[ground[0], ground[1]]}
      start={props.startGradient ?? Const.startGradient}
      end={props.endGradient ?? Const.endGradient}
      style={[styles.header, { paddingTop: props.unsafe && device.os === 'ios' ? 0 : top }]}
    >
      <View style={styles.row}>
        <HeaderSide
          text={textLeft}
          icon={props.leftIcon ?? icons.icBack}
          width={props.widthLeftIcon}
          height={props.heightLeftIcon}
          color={props.leftIconColor ?? color}
          label={textLeft || 'Quay lại'}
          hidden={isHideLeftIcon}
          hitSlop={10}
          style={styles.left}
          onPress={props.onBackPress ?? (() => navigation?.canGoBack() && navigation.goBack())}
        />
        <View style={styles.title}>
          <Text
            accessibilityRole={headerText ? 'header' : undefined}
            numberOfLines={1}
            style={signRoom([
              Styles.Text.title(themeName),
              styles.titleText,
              { color: props.headerTextColor ?? color },
              props.titleStyle,
            ])}
          >
            {headerText}
          </Text>
        </View>
        {(textRight || rightIcon) && (
          <HeaderSide
            text={textRight}
            icon={rightIcon}
            width={props.widthRightIcon}
            height={props.heightRightIcon}
            color={props.rightIconColor ?? color}
            label={props.rightLabel}
            hitSlop={10}
            style={[styles.right, props.rightWaits && styles.waiting]}
            onPress={props.onPressRightIcon}
          >
            {props.showUnreadNotiBadge && (
              <View
                style={[styles.dot, { backgroundColor: colorOr(colors, 'notiUnread', colors.coralRed) }]}
              />
            )}
          </HeaderSide>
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
  waiting: { opacity: 0.65 },
  dot: { position: 'absolute', top: 0, right: 2, width: 8, height: 8, borderRadius: 4 },
});
