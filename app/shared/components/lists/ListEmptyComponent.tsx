import {
  StyleSheet,
  View,
  type ImageRequireSource,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { t } from '@/i18n/i18n';
import CachedImage from '@/platform/cachedImage';
import { useAppTheme } from '@/theme/useAppTheme';
import AppText from '../text/AppText';
import Spoken from '../text/Spoken';

interface Props {
  message?: string;
  /** It comes late, and not for want of anything to show: who can't see it hears it. */
  isSpoken?: boolean;
  emptyBanner?: ImageRequireSource | { uri: string };
  style?: StyleProp<ViewStyle>;
  messageStyle?: StyleProp<TextStyle>;
  bannerStyle?: StyleProp<ImageStyle>;
}

/** What a list without entries shows. */
export default function ListEmptyComponent(props: Props) {
  const { icons } = useAppTheme();
  const Message = props.isSpoken ? Spoken : AppText;
  return (
    <View style={[styles.block, props.style]}>
      <CachedImage
        source={props.emptyBanner ?? icons.icListEmpty}
        contentFit="contain"
        style={[styles.banner, props.bannerStyle]}
      />
      <Message center kind="secondaryS14" style={[styles.message, props.messageStyle]}>
        {props.message ?? t('empty_list')}
      </Message>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { flexGrow: 1, width: '100%', height: '100%', alignItems: 'center', justifyContent: 'center' },
  banner: { width: 100, height: 100 },
  message: { marginTop: 18, fontSize: 14, lineHeight: 18 },
});
