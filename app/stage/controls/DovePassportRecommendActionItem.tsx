/*
 * Puts a title, an optional text and an optional button beside a square picture, in one touchable
 * row. The row and the button take separate handlers, so a caller can open details with one and
 * carry out the action with the other. The texts take the width that the picture leaves.
 */
import {
  StyleSheet,
  Text,
  View,
  type ImageRequireSource,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import ErrorableImage from '@/theme/ErrorableImage';
import { Styles } from '@/theme/Styles';
import { useThemeName } from '@/theme/useThemeName';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import ItemTouch from './ItemTouch';

/**
 * Only title and image are required. The button appears when actionTitle is given, whether or not
 * onActionButtonPress comes with it.
 */
interface Props {
  title: string;
  content?: string;
  image: ImageRequireSource | { uri: string };
  imageWidth?: number;
  actionTitle?: string;
  onActionButtonPress?: () => void;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A hint at something worth doing, with the button that does it. */
export default function DovePassportRecommendActionItem(props: Props) {
  // An empty content or actionTitle counts as missing: the checks below turn it into null, because
  // a bare empty string must not stand directly in a View.
  const { title, content, actionTitle, imageWidth = 50 } = props;
  const themeName = useThemeName();
  return (
    <ItemTouch label={title} style={[styles.row, props.style]} onPress={props.onPress}>
      <View style={styles.texts}>
        <Text style={Styles.Text.title(themeName)}>{title}</Text>
        {content ? <Text style={Styles.Text.primary(themeName)}>{content}</Text> : null}
        {actionTitle ? (
          <View style={styles.action}>
            <DovePrimaryButton title={actionTitle} onPress={props.onActionButtonPress} />
          </View>
        ) : null}
      </View>
      <ErrorableImage source={props.image} width={imageWidth} height={imageWidth} />
    </ItemTouch>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', padding: 8, gap: 8 },
  texts: { flex: 1, gap: 8 },
  action: { marginHorizontal: 20 },
});
