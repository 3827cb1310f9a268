import { memo, useEffect, useState } from 'react';
import { Animated, Image, StyleSheet, TouchableOpacity } from 'react-native';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import Lottie from '@/platform/lottie';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import { AppActions } from '@/store/app/AppSlice';
import { useEnv, useInReview, useSwitch } from '@/store/app/selectors';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useAppTheme } from '@/theme/useAppTheme';
import { useDrag } from '@/hooks/useDrag';
import { untilHere } from '@/utils/untilHere';
import { restAtFoot } from './restAtFoot';

const SIZE = 120;

/** Pako, who knows the answers, floats over a tab. `event`: what analytics call his being asked from there. */
function DoveAssistantFloatButton({ event }: { event: string }) {
  const dispatch = useAppDispatch();
  const { icons } = useAppTheme();
  const { style, handlers, control, unlessDragged } = useDrag(restAtFoot);
  const inReview = useInReview();
  const isEnabled = useSwitch('pakoEnable');
  const isDeveloping = useEnv() === 'DEV';
  const isHidden = useAppSelector(({ app }) => app.hideChatGPTThumb);
  const isShown = !inReview && !isHidden && (isDeveloping || isEnabled);
  const [film, setFilm] = useState<object | null>(null);

  useEffect(() => {
    if (!isShown) return undefined;
    return untilHere(
      () => import('@/assets/animations/assistant_float.json'),
      (module) => setFilm(module.default),
    );
  }, [isShown]);

  if (!isShown || !film) return null;
  return (
    <Animated.View style={[styles.float, style]} {...handlers}>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel="Hỏi Pako AI"
        {...control}
        onPress={unlessDragged(() => NavigatorUtil.openPakoAI(event))}
      >
        <Lottie source={film} autoPlay loop speed={3} style={styles.film} />
      </TouchableOpacity>
      <DovePrimaryButton
        accessibilityLabel="Ẩn Pako AI"
        width={20}
        height={20}
        style={styles.close}
        onPress={unlessDragged(() => dispatch(AppActions.hideChatGPTThumb()))}
      >
        <Image source={icons.icClose} style={styles.cross} />
      </DovePrimaryButton>
    </Animated.View>
  );
}

export default memo(DoveAssistantFloatButton);

const styles = StyleSheet.create({
  float: { position: 'absolute', right: 12, bottom: 105, width: SIZE, height: SIZE, zIndex: 3 },
  film: { width: SIZE, height: SIZE },
  close: { position: 'absolute', top: 0, right: 0 },
  cross: { width: 12, height: 12, tintColor: '#FFFFFF' },
});
