import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAppSelector } from '@/store/hooks';
import { BAR } from './layout';

/** What the music takes above the tab bar once it has been made small. */
const MUSIC = 62;

export const useMusicRoom = () =>
  useAppSelector(({ nct }) => (nct.displayState === 'quickControl' ? MUSIC : 0));

/** The last of a tab's page: it lifts everything above it clear of what floats over the foot. */
export default function TabEnd() {
  const { bottom } = useSafeAreaInsets();
  return <View style={{ height: bottom + BAR + 16 + useMusicRoom() }} />;
}
