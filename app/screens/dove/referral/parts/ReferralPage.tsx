import { useState, type ReactNode } from 'react';
import { Animated, StyleSheet, View, type ScrollViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import TopFade from '@/shared/components/layout/TopFade';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';
import ReferralGround from './ReferralGround';

const WIDTH = Const.fullScreenWidth;
const HEADER = 60;
/** Where the rows of these lists begin. */
const START = Math.round(0.256 * Const.fullWindowWidth);
/** In the pictures, 390 wide, the figures' feet stand here; the first card hides as much of them. */
const FEET = (226 * WIDTH) / 390;
const HIDDEN = 12;

interface Props {
  title: string;
  /** The season's picture for this list, if it has one. */
  picture?: string;
  onFilter?: () => void;
  /** Draws the list, which tells where it has been scrolled to. */
  children: (onScroll: ScrollViewProps['onScroll']) => ReactNode;
}

/** The frame of the lists: the season's picture looks over the first card's edge, and leaves with that. */
export default function ReferralPage({ title, picture, onFilter, children }: Props) {
  const { icons } = useAppTheme();
  const { top } = useSafeAreaInsets();
  const [opacity] = useState(() => new Animated.Value(1));
  const lift = Math.min(0, top + HEADER + START + HIDDEN - FEET);
  return (
    <ReferralGround>
      {picture ? (
        <Animated.View style={[styles.picture, { top: lift, opacity }]}>
          <ErrorableImage
            source={{ uri: picture }}
            width={WIDTH}
            height={Const.fullScreenHeight - lift}
            resizeMode="cover"
            contentPosition="top"
          />
        </Animated.View>
      ) : null}
      <DoveHeader
        headerText={title}
        backgroundColor="transparent"
        rightIcon={onFilter && icons.icFilter}
        rightLabel={onFilter && 'Bộ lọc'}
        onPressRightIcon={onFilter}
      />
      <View style={styles.list}>
        {children(({ nativeEvent }) =>
          opacity.setValue(Math.min(1, Math.max(0, 1 - nativeEvent.contentOffset.y / START))),
        )}
        <TopFade color="#1F2896" opacity={opacity.interpolate({ inputRange: [0, 1], outputRange: [1, 0] })} />
      </View>
    </ReferralGround>
  );
}

const styles = StyleSheet.create({
  picture: { position: 'absolute', left: 0, pointerEvents: 'none' },
  list: { flex: 1 },
});

export const listStyles = StyleSheet.create({ content: { paddingTop: START } });
