import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useMemo, useState } from 'react';
import {
  Animated,
  Easing,
  Image,
  Modal,
  Pressable,
  ScrollView,
  StyleSheet,
  Text,
  TouchableOpacity,
  View,
  type ModalProps,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import { t } from '@/i18n/i18n';
import type { IconName } from '@/theme/AppTheme';
import type { PackagedImage } from '@/theme/BaseIcons';
import { Font } from '@/theme/Font';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import CloseButton from './CloseButton';

export interface ZodiacSign {
  /** The English name; the shown one comes from the texts. */
  name: string;
  /** "D/M". */
  fromDate: string;
  toDate: string;
  icon: PackagedImage;
}

interface Props extends Omit<ModalProps, 'children' | 'style'> {
  visible: boolean;
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  chosenZodiac?: { name: string } | null;
  onSelectZodiac?: (sign: ZodiacSign) => void;
  onPressOutside?: () => void;
  dismissable?: boolean;
  dimBackground?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Taken for older callers; nothing calls it. */
  onPressClose?: () => void;
}

/** Elements with the places of their signs in the year. */
const GROUPS: [heading: string, places: number[]][] = [
  ['fire_zodiacs', [0, 4, 8]],
  ['water_zodiacs', [3, 7, 11]],
  ['earth_zodiacs', [1, 5, 9]],
  ['air_zodiacs', [2, 6, 10]],
];

const FADE = ['rgba(255,255,255,0)', '#FFFFFF'] as const;
const HEIGHT = Const.fullScreenHeight / 2 + 8;

/** A sheet with the twelve signs of the zodiac. The caller keeps the chosen one and closes the sheet. */
export default function ZodiacPicker(props: Props) {
  const { visible, title, titleStyle, chosenZodiac, onSelectZodiac, onPressOutside, style, ...more } = props;
  const { dismissable = true, dimBackground = true, onPressClose: _unused, ...modal } = more;
  const isClosable = dismissable && onPressOutside !== undefined;
  const { colors, icons } = useAppTheme();
  const themeName = useThemeName();
  const { bottom } = useSafeAreaInsets();
  const [open] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const run = Animated.timing(open, {
      toValue: visible ? 1 : 0,
      duration: 300,
      easing: Easing.inOut(Easing.quad),
      useNativeDriver: false,
    });
    run.start();
    return () => run.stop();
  }, [open, visible]);

  const signs = useMemo(
    () => Const.zodiacSign.map((sign) => ({ ...sign, icon: icons[`ic${sign.name}` as IconName] })),
    [icons],
  );
  const heading = Styles.Text.title(themeName);
  const note = Styles.Text.secondary(themeName);

  return (
    <Modal
      {...modal}
      transparent
      statusBarTranslucent
      animationType="none"
      aria-label={title}
      visible={visible}
    >
      <View style={[styles.screen, { backgroundColor: dimBackground ? '#00000012' : 'transparent' }]}>
        <Pressable
          accessible={false}
          style={[StyleSheet.absoluteFill, styles.backdrop]}
          onPress={() => dismissable && onPressOutside?.()}
        />
        <Animated.View
          style={[
            styles.sheet,
            Styles.Layout.shadowReverse,
            { backgroundColor: colors.background, maxHeight: Animated.multiply(open, HEIGHT) },
            style,
          ]}
        >
          <ScrollView keyboardShouldPersistTaps="handled" showsVerticalScrollIndicator={false}>
            {title ? (
              <Text style={[heading, styles.title, isClosable && styles.besideCross, titleStyle]}>
                {title}
              </Text>
            ) : null}
            {GROUPS.map(([name, places]) => (
              <View key={name} style={styles.group}>
                <Text style={heading}>{t(name)}</Text>
                <View style={styles.row}>
                  {places.map((place) => {
                    const sign = signs[place];
                    const chosen = sign.name === chosenZodiac?.name;
                    return (
                      <TouchableOpacity
                        key={sign.name}
                        accessibilityRole="button"
                        aria-selected={chosen}
                        style={[styles.sign, chosen && { backgroundColor: colors.cashPickerCheckedBg }]}
                        onPress={() => onSelectZodiac?.(sign)}
                      >
                        <Image source={sign.icon} resizeMode="contain" style={styles.picture} />
                        <Text style={[note, styles.name]}>{t(sign.name)}</Text>
                        <Text style={[note, styles.dates]}>{`(${sign.fromDate}-${sign.toDate})`}</Text>
                      </TouchableOpacity>
                    );
                  })}
                </View>
              </View>
            ))}
            <View style={{ height: 8 + bottom }} />
          </ScrollView>
          {/* More of them lie below. */}
          <LinearGradient colors={FADE} style={styles.fade} />
          {isClosable && <CloseButton onPress={onPressOutside} />}
        </Animated.View>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end' },
  backdrop: { cursor: 'auto' as 'pointer' },
  sheet: { borderTopLeftRadius: 20, borderTopRightRadius: 20, overflow: 'hidden' },
  title: { marginTop: 20, marginHorizontal: 30, textAlign: 'center' },
  // On a narrow phone the cross needs the place.
  besideCross: Const.fullScreenWidth < 400 ? { marginLeft: 16, marginRight: 48 } : {},
  fade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 44, pointerEvents: 'none' },
  group: { marginTop: 20, marginHorizontal: 20 },
  row: { flexDirection: 'row', justifyContent: 'space-evenly', marginTop: 4 },
  sign: { flex: 1, alignItems: 'center', padding: 4, borderRadius: 20 },
  picture: { width: 85, height: 85 },
  name: { marginTop: 4, fontFamily: Font.semiBold },
  dates: { marginTop: 4 },
});
