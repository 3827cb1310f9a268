import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import { useAppTheme } from '@/theme/useAppTheme';

/** The pictures are drawn for a status bar of this height: below a lower one they move up with the list. */
const STATUS_BAR = 47;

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
  const lift = Math.min(0, top - STATUS_BAR);
  return (
    <DoveBackground
      fromTop
      backgroundImage={picture ? { uri: picture } : undefined}
      backgroundImageStyle={{ top: lift, height: Const.fullScreenHeight - lift }}
    >
      <DoveHeader
        headerText={title}
        backgroundColor="transparent"
        rightIcon={onFilter && icons.icFilter}
        rightLabel={onFilter && 'Bộ lọc'}
        onPressRightIcon={onFilter}
      />
      {children}
    </DoveBackground>
  );
}

/** Where the rows of these lists begin. */
export const listStyles = StyleSheet.create({
  content: { paddingTop: Math.round(0.256 * Const.fullWindowWidth) },
});
