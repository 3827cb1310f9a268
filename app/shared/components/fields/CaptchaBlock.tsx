import { useState, type ReactNode } from 'react';
import {
  Image,
  StyleSheet,
  Text,
  TouchableOpacity,
  View,
  type DimensionValue,
  type ImageSourcePropType,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import SvgPicture from '@/platform/svgPicture';
import PictureButton from '@/shared/components/buttons/PictureButton';
import { Images } from '@/theme/Images';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import type { CaptchaListener, useCaptcha } from './useCaptcha';

export interface CaptchaProps extends CaptchaListener {
  title?: string;
  placeholder?: string;
  heightImage?: DimensionValue;
  widthImage?: DimensionValue;
  /** Of the whole block. */
  styleImage?: StyleProp<ViewStyle>;
}

interface Props extends CaptchaProps {
  captcha: ReturnType<typeof useCaptcha>;
  reloadIcon: ImageSourcePropType;
  frame: StyleProp<ViewStyle>;
  /** The text field. */
  children: ReactNode;
}

/** The captcha's picture in its frame, with a way to another one, over the field for its answer. */
export default function CaptchaBlock(props: Props) {
  const { captcha, title, heightImage = 100, widthImage = '100%' } = props;
  const { colors } = useAppTheme();
  const themeName = useThemeName();
  const [broken, setBroken] = useState<string>();
  const { picture, state, reload } = captcha;
  const caption = state === 'failed' ? 'Chưa tải được mã. Chạm để thử lại' : 'Hình ảnh mã bảo mật';
  return (
    <View style={props.styleImage}>
      <Text style={[Styles.Text.titleInput(themeName), styles.title]}>{title}</Text>
      <View style={[styles.frame, props.frame, { width: widthImage, height: heightImage }]}>
        {picture && picture !== broken ? (
          <SvgPicture markup={picture} label="Hình ảnh mã bảo mật" onError={() => setBroken(picture)} />
        ) : (
          <TouchableOpacity
            accessibilityRole="button"
            disabled={state === 'loading'}
            style={styles.empty}
            onPress={reload}
          >
            <Image source={Images.image_empty} resizeMode="contain" style={styles.emptyPicture} />
            <Text style={Styles.Text.secondary(themeName)}>{caption}</Text>
          </TouchableOpacity>
        )}
        <PictureButton
          label="Đổi mã khác"
          icon={props.reloadIcon}
          iconStyle={styles.reloadIcon}
          resizeMode="contain"
          disabled={state === 'loading'}
          hitSlop={8}
          style={[
            styles.reload,
            { backgroundColor: colors.backgroundSecondary2 },
            state === 'loading' && styles.waiting,
          ]}
          onPress={reload}
        />
      </View>
      {props.children}
    </View>
  );
}

const styles = StyleSheet.create({
  title: { lineHeight: 24, marginBottom: 12 },
  frame: { borderRadius: 12, alignItems: 'center', justifyContent: 'center' },
  empty: { width: '100%', alignItems: 'center', gap: 5 },
  emptyPicture: { width: '15%', height: undefined, aspectRatio: 1.5 },
  reload: { position: 'absolute', right: 10, bottom: 10, padding: 5, borderRadius: 18 },
  reloadIcon: { width: 25, height: 24 },
  waiting: { opacity: 0.5 },
});
