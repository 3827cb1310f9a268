import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import { softTop } from '@/platform/softTop';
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

interface Props {
  title: string;
  /** The season's picture for this list, if it has one. */
  picture?: string;
  onFilter?: () => void;
  children: ReactNode;
}

/** The frame of the lists: the season's picture looks over the first card's edge. */
export default function ReferralPage({ title, picture, onFilter, children }: Props) {
  const { icons } = useAppTheme();
  const { top } = useSafeAreaInsets();
  const lift = Math.min(0, top + HEADER + START + HIDDEN - FEET);
  return (
    <DoveBackground
      fromTop
      backgroundImage={picture}
      backgroundImageStyle={{ top: lift, height: Const.fullScreenHeight - lift }}
    >
      <DoveHeader
        headerText={title}
        backgroundColor="transparent"
        rightIcon={onFilter && icons.icFilter}
        rightLabel={onFilter && 'Bộ lọc'}
        onPressRightIcon={onFilter}
      />
      <View style={styles.list}>{children}</View>
    </DoveBackground>
  );
}

/** Cards fade out here, right below the figures: further up, slices of them would show between two cards. */
const FADE = 10;

const styles = StyleSheet.create({ list: { flex: 1, marginTop: START - FADE, ...softTop(FADE) } });

export const listStyles = StyleSheet.create({ content: { paddingTop: FADE } });
