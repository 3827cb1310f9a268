import { useRef, useState, type ReactNode } from 'react';
import { Animated, StyleSheet, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import { nativeDriver } from '@/platform/animation';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import { useS2SBg } from '@/store/dove/season';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';

const WIDTH = Const.fullScreenWidth;
const HEADER = 60;
/** Where the rows of these lists begin. */
const START = Math.round(0.256 * Const.fullWindowWidth);
/** In the pictures, 390 wide, the figures' feet stand here; the first card hides as much of them. */
const FEET = (226 * WIDTH) / 390;
const HIDDEN = 12;
/** Scrolled so far, the rows have left the figures: between the cards, only strips of them would show. */
const LEFT = 40;

type Scrolled = (event: NativeSyntheticEvent<NativeScrollEvent>) => void;

/** Lays the referral's own night over the figures while the list is scrolled. */
function useNightfall() {
  const [night] = useState(() => new Animated.Value(0));
  const isNight = useRef(false);
  const onScroll: Scrolled = ({ nativeEvent }) => {
    const left = nativeEvent.contentOffset.y > LEFT;
    if (left === isNight.current) return;
    isNight.current = left;
    Animated.timing(night, { toValue: left ? 1 : 0, duration: 200, useNativeDriver: nativeDriver }).start();
  };
  return { night, onScroll };
}

interface Props {
  title: string;
  /** The season's picture for this list, if it has one. */
  picture?: string;
  onFilter?: () => void;
  /** The list, which tells how far it is scrolled. */
  children: (onScroll: Scrolled) => ReactNode;
}

/** The frame of the lists: the season's picture looks over the first card's edge. */
export default function ReferralPage({ title, picture, onFilter, children }: Props) {
  const { icons } = useAppTheme();
  const { top } = useSafeAreaInsets();
  const ground = useS2SBg();
  const { night, onScroll } = useNightfall();
  const lift = Math.min(0, top + HEADER + START + HIDDEN - FEET);
  return (
    <DoveBackground
      fromTop
      backgroundImage={picture ? { uri: picture } : undefined}
      backgroundImageStyle={{ top: lift, height: Const.fullScreenHeight - lift }}
    >
      {picture && ground && (
        <Animated.View style={[styles.night, { opacity: night }]}>
          <ErrorableImage
            source={{ uri: ground }}
            width={WIDTH}
            height={Const.fullScreenHeight}
            resizeMode="cover"
          />
        </Animated.View>
      )}
      <DoveHeader
        headerText={title}
        backgroundColor="transparent"
        rightIcon={onFilter && icons.icFilter}
        rightLabel={onFilter && 'Bộ lọc'}
        onPressRightIcon={onFilter}
      />
      {children(onScroll)}
    </DoveBackground>
  );
}

const styles = StyleSheet.create({
  night: { position: 'absolute', top: 0, left: 0, pointerEvents: 'none' },
});

export const listStyles = StyleSheet.create({ content: { paddingTop: START } });
