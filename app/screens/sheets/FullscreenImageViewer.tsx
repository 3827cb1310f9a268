import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useBusy } from '@/hooks/useBusy';
import { useCountdown } from '@/hooks/useCountdown';
import { useInView } from '@/hooks/useInView';
import { useLaterMove } from '@/hooks/useLaterMove';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import { screen } from '@/platform/screen';
import Video from '@/platform/video';
import { Toast } from '@/services/Toast';
import PictureButton from '@/shared/components/buttons/PictureButton';
import AppText from '@/shared/components/text/AppText';
import { useAppTheme } from '@/theme/useAppTheme';
import { isVideoMimeType } from '@/utils/isVideoMimeType';
import { once } from '@/utils/once';
import { saveMedia } from '@/utils/saveMedia';
import ZoomPicture from './parts/ZoomPicture';

interface ActionProps {
  icon: number;
  label: string;
  disabled?: boolean;
  onPress: () => void;
}

function Action({ icon, label, disabled, onPress }: ActionProps) {
  const { colors } = useAppTheme();
  return (
    <PictureButton
      label={label}
      icon={icon}
      iconStyle={[styles.icon, { tintColor: colors.background }]}
      disabled={disabled}
      hitSlop={10}
      style={{ opacity: disabled ? 0.4 : 1 }}
      onPress={onPress}
    />
  );
}

/** Says so only after something was saved: the user may have refused the permission. */
const save = async (url: string, isVideo: boolean) => {
  const saved = await saveMedia(url, isVideo ? 'video' : 'photo').catch(() => null);
  if (saved) Toast.show(t('save_file_success'));
};

/** One photo or film over the whole screen. */
export default function FullscreenImageViewer({ navigation, route }: ScreenProps<'FullscreenImageViewer'>) {
  const { url = '', type, until } = route.params ?? {};
  const isVideo = isVideoMimeType(type);
  const { icons, colors } = useAppTheme();
  const { top } = useSafeAreaInsets();
  const { width, height } = useWindowDimensions();
  const inView = useInView();
  const [state, setState] = useState<'loading' | 'ready' | 'failed'>('loading');
  const saving = useBusy(`save ${url}`);
  const later = useLaterMove();
  useCountdown(until, () => later(NavigatorUtil.goBack));

  useEffect(() => {
    if (!isVideo) return undefined;
    screen.unlock();
    return () => screen.lock('portrait');
  }, [isVideo]);

  const isLandscape = isVideo && width > height;
  return (
    <View style={styles.screen}>
      {isVideo ? (
        <View style={[styles.film, !isLandscape && { marginTop: top + BAR }]}>
          {state === 'loading' && (
            <ActivityIndicator size="large" color={colors.primary} style={StyleSheet.absoluteFill} />
          )}
          <Video
            uri={url}
            playing={inView}
            style={styles.fill}
            onReady={() => setState('ready')}
            onError={() => setState('failed')}
          />
        </View>
      ) : (
        Boolean(url) && <ZoomPicture uri={url} onError={() => setState('failed')} />
      )}
      {state === 'failed' && (
        <View pointerEvents="none" style={styles.notice}>
          <AppText color="#FFFFFF">{isVideo ? 'Không mở được video này.' : 'Không mở được ảnh này.'}</AppText>
        </View>
      )}
      {!isLandscape && (
        <LinearGradient colors={['rgba(0,0,0,0.6)', 'transparent']} style={[styles.bar, { paddingTop: top }]}>
          <Action
            icon={icons.icClose}
            label="Đóng"
            onPress={() => navigation.canGoBack() && navigation.goBack()}
          />
          <View style={styles.gap} />
          <Action icon={icons.icShareFile} label="Chia sẻ" onPress={() => NavigatorUtil.gotoShareText(url)} />
          <Action
            icon={icons.icSaveFile}
            label="Lưu về máy"
            disabled={saving}
            onPress={() => void once(`save ${url}`, () => save(url, isVideo))}
          />
        </LinearGradient>
      )}
    </View>
  );
}

const BAR = 56;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#000000' },
  fill: { flex: 1 },
  film: { flex: 1 },
  bar: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    minHeight: BAR,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 24,
    paddingHorizontal: 20,
    paddingBottom: 12,
  },
  gap: { flex: 1 },
  icon: { width: 24, height: 24 },
  notice: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
