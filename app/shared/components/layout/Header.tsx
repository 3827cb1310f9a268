import { NavigationContext } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { useContext } from 'react';
import { StyleSheet, Text, View, type ImageSourcePropType } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import { signRoom } from '@/platform/signRoom';
import { AppDimensions } from '@/theme/AppDimensions';
import { BaseColors } from '@/theme/BaseColors';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import Divider from './Divider';
import HeaderSide from './HeaderSide';

interface Props {
  headerText?: string;
  headerTextColor?: string;
  backgroundColor?: string;
  isHideLeftIcon?: boolean;
  leftIcon?: ImageSourcePropType;
  widthLeftIcon?: number;
  heightLeftIcon?: number;
  leftIconColor?: string;
  textLeft?: string;
  onBackPress?: () => void;
  rightIcon?: ImageSourcePropType;
  widthRightIcon?: number;
  heightRightIcon?: number;
  rightIconColor?: string;
  textRight?: string;
  rightLabel?: string;
  onPressRightIcon?: () => void;
  isShowDivider?: boolean;
}

/** The header row of a classic screen. */
export default function Header(props: Props) {
  const { backgroundColor, isHideLeftIcon = false, onBackPress } = props;
  const { colors, icons } = useAppTheme();
  const themeName = useThemeName();
  const navigation = useContext(NavigationContext);
  const { top } = useSafeAreaInsets();
  const color = BaseColors.headerTextColor;
  const ground = backgroundColor ? [backgroundColor, backgroundColor] : colors.backgroundGradient;

  return (
    <View>
      <LinearGradient
        colors={[ground[0], ground[1]]}
        start={Const.startGradient}
        end={Const.endGradient}
        style={{ paddingTop: top }}
      >
        <View style={styles.row}>
          <HeaderSide
            text={props.textLeft}
            icon={props.textLeft === undefined ? (props.leftIcon ?? icons.icBack) : undefined}
            width={props.widthLeftIcon}
            height={props.heightLeftIcon}
            color={props.leftIconColor ?? color}
            label={props.textLeft || 'Quay lại'}
            hidden={isHideLeftIcon}
            style={styles.side}
            onPress={onBackPress ?? (() => navigation?.canGoBack() && navigation.goBack())}
          />
          <Text
            accessibilityRole="header"
            numberOfLines={1}
            style={signRoom([
              Styles.Text.title(themeName),
              styles.title,
              { color: props.headerTextColor ?? color },
            ])}
          >
            {props.headerText}
          </Text>
          <HeaderSide
            text={props.textRight}
            icon={props.textRight === undefined ? props.rightIcon : undefined}
            width={props.widthRightIcon}
            height={props.heightRightIcon}
            color={props.rightIconColor ?? color}
            label={props.rightLabel}
            hidden={!props.rightIcon && !props.textRight}
            style={[styles.side, styles.right]}
            onPress={props.onPressRightIcon}
          />
        </View>
      </LinearGradient>
      {props.isShowDivider && <Divider />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    height: AppDimensions.heightHeader,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: AppDimensions.mainPadding,
  },
  side: { minWidth: 24 },
  right: { alignItems: 'flex-end' },
  title: { flex: 1, textAlign: 'center', margin: 10 },
});
