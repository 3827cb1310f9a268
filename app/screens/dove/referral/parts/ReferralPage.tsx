import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState, type ReactNode } from 'react';
import { Animated, StyleSheet, type NativeScrollEvent } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import { nativeDriver } from '@/platform/animation';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import { useAppTheme } from '@/theme/useAppTheme';

const WIDTH = Const.fullScreenWidth;
const HEADER = 60;
/** Where the rows of these lists begin. */
const START = Math.round(0.256 * Const.fullWindowWidth);
/** In the pictures, 390 wide, the figures' feet stand here; the first card hides as much of them. */
const FEET = (226 * WIDTH) / 390;
const HIDDEN = 12;
/** The ground of the lists without its figures. */
const NIGHT = ['#14187E', '#2B3AAE', '#3F56DC'] as const;

interface Props {
  title: string;
  /** The season's picture for this list, if it has one. */
  picture?: string;
  onFilter?: () => void;
  /** The list; what it tells of its scrolling is for `onScroll`. */
  children: (onScroll: (event: { nativeEvent: NativeScrollEvent }) => void) => ReactNode;
}

/** The frame of the lists: the season's picture looks over the first card's edge, and leaves with it. */
export default function ReferralPage({ title, picture, onFilter, children }: Props) {
  const { icons } = useAppTheme();
  const { top } = useSafeAreaInsets();
  const lift = Math.min(0, top + HEADER + START + HIDDEN - FEET);
  const [isAway, setAway] = useState(false);
  const [night] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const fall = Animated.timing(night, {
      toValue: isAway ? 1 : 0,
      duration: 180,
      useNativeDriver: nativeDriver,
    });
    fall.start();
    return () => fall.stop();
  }, [night, isAway]);
  return (
    <DoveBackground
      fromTop
      backgroundImage={picture ? { uri: picture } : undefined}
      backgroundImageStyle={{ top: lift, height: Const.fullScreenHeight - lift }}
    >
      {/* Between the cards only slices of the figures would be seen. */}
      <Animated.View style={[styles.night, { opacity: night }]}>
        <LinearGradient colors={NIGHT} style={StyleSheet.absoluteFill} />
      </Animated.View>
      <DoveHeader
        headerText={title}
        backgroundColor="transparent"
        rightIcon={onFilter && icons.icFilter}
        rightLabel={onFilter && 'Bộ lọc'}
        onPressRightIcon={onFilter}
      />
      {children(({ nativeEvent }) => setAway(nativeEvent.contentOffset.y > START / 3))}
    </DoveBackground>
  );
}

const styles = StyleSheet.create({ night: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
export const listStyles = StyleSheet.create({ content: { paddingTop: START } });
