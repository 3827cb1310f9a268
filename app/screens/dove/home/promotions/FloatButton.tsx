import CachedImage from '@/platform/cachedImage';
import { memo } from 'react';
import { Animated, Image, StyleSheet, TouchableOpacity } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { AppActions } from '@/store/app/AppSlice';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useConfig, useInReview } from '@/store/app/selectors';
import { Colors } from '@/theme/Colors';
import { useAppTheme } from '@/theme/useAppTheme';
import { isJSONStringified } from '@/utils/isJSONStringified';
import { useDrag, type Offset } from '@/hooks/useDrag';
import { restAtFoot } from '../parts/restAtFoot';

const { fullScreenWidth: W, floor: H } = Const;
const SIZE = 100;

/** Where a release leaves the button: at the nearer side, and clear of the screen's ends. */
export const restOf = (x: number, y: number, dragged: Offset): Offset => ({
  x: x <= W - x ? 0 : W - SIZE - 20,
  y: y >= 80 && y <= H - 150 ? dragged.y : y <= H - y ? -(H / 2 - 135) : H / 2 - 115,
});

/** A promotion that floats over a tab and can be moved aside or closed until the next start. `low`: at the right foot. */
function FloatButton({ low = false }: { low?: boolean }) {
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const { icons } = useAppTheme();
  const { floatButton } = useConfig();
  const hidden = useAppSelector(({ app }) => app.hideFloatButton);
  const inReview = useInReview();
  const { style, handlers, control, unlessDragged } = useDrag(low ? restAtFoot : restOf);
  const button = isJSONStringified(floatButton)
    ? (JSON.parse(floatButton) as { icon?: string; deeplink?: string })
    : null;
  if (!button?.icon || inReview || hidden) return null;
  return (
    <Animated.View
      style={[styles.float, low && styles.low, { bottom: bottom + (low ? 120 : H / 2) }, style]}
      {...handlers}
    >
      <TouchableOpacity
        accessibilityRole="link"
        accessibilityLabel="Khuyến mãi"
        {...control}
        onPress={unlessDragged(() => NavigatorUtil.gotoDeepLink(button.deeplink))}
      >
        <CachedImage source={{ uri: button.icon }} contentFit="contain" style={styles.icon} />
      </TouchableOpacity>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel="Đóng khuyến mãi"
        hitSlop={8}
        {...control}
        style={styles.close}
        onPress={unlessDragged(() => dispatch(AppActions.hideFloatButton()))}
      >
        <Image source={icons.icClose} style={styles.closeIcon} />
      </TouchableOpacity>
    </Animated.View>
  );
}

export default memo(FloatButton);

const styles = StyleSheet.create({
  float: { position: 'absolute', left: 12, width: SIZE, height: SIZE, zIndex: 3 },
  low: { left: 'auto', right: 12 },
  icon: { width: SIZE, height: SIZE },
  close: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 20,
    height: 20,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(16,24,107,0.6)',
  },
  closeIcon: { width: 12, height: 12, tintColor: Colors.white },
});
