import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';

/** The see-through band of a classic header, clear of the status bar. */
export default function HeaderBand({ children }: { children: ReactNode }) {
  const { top } = useSafeAreaInsets();
  return <View style={{ paddingTop: top, paddingHorizontal: Const.paddingPage }}>{children}</View>;
}
