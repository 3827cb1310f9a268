import {
  Image,
  StyleSheet,
  Text,
  TouchableOpacity,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { Colors } from '@/theme/Colors';
import ErrorableImage from '@/theme/ErrorableImage';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';

interface Props {
  passportTitle: string;
  subTitle: string;
  isPremium?: boolean;
  width: number;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The artwork's own width, from which every measure of the card follows. */
const ARTWORK = 343;

/** The subscriber's card: its name over their number. */
export default function DovePassport(props: Props) {
  const { passportTitle, subTitle, isPremium = false, width, onPress } = props;
  const { images, icons } = useAppTheme();
  const themeName = useThemeName();
  const unit = width / ARTWORK;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={[passportTitle, subTitle].filter(Boolean).join(', ')}
      style={[styles.card, props.style, { width, height: unit * 123 }]}
      onPress={() => onPress?.()}
    >
      <ErrorableImage
        source={isPremium ? images.imgDovePremiumPassportBg : images.imgDoveNormalPassportBg}
        width={width}
        style={styles.artwork}
      />
      <View style={[styles.texts, { paddingLeft: unit * 20, paddingBottom: unit * 25 }]}>
        <View style={styles.row}>
          <Text style={[Styles.Text.title(themeName), styles.white]}>{passportTitle}</Text>
          <Image source={icons.icDoveRightArrow} style={styles.arrow} />
        </View>
        <Text style={[Styles.Text.primary(themeName), styles.white]}>{subTitle}</Text>
      </View>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center' },
  artwork: { position: 'absolute' },
  texts: { position: 'absolute', inset: 0, justifyContent: 'flex-end', gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  arrow: { width: 20, height: 20, tintColor: Colors.white },
  white: { color: Colors.white },
});
