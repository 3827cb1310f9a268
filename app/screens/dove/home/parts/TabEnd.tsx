import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useInReview, useNct } from '@/store/app/selectors';
import { useAppSelector } from '@/store/hooks';
import { BAR } from './layout';

/** What the music takes above the tab bar once it has been made small. */
const MUSIC = 62;

/** The music takes room also while its panel is open, so that closing that moves nothing; none in a tab of its own. */
export function useMusicRoom() {
  const hasMusic = useNct();
  const hasTab = useInReview();
  const isShown = useAppSelector(({ nct }) => nct.displayState !== 'hidden');
  return hasMusic && isShown && !hasTab ? MUSIC : 0;
}

/** The last of a tab's page: it lifts everything above it clear of what floats over the foot. */
export default function TabEnd() {
  const { bottom } = useSafeAreaInsets();
  return <View style={{ height: bottom + BAR + 16 + useMusicRoom() }} />;
}
