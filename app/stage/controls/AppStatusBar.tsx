import { StatusBar, View, type StatusBarStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAppTheme } from '@/theme/useAppTheme';

interface Props {
  backgroundColor?: string;
  barStyle?: StatusBarStyle;
}

/** Keeps the room of the phone's status bar, in a colour of its own. */
export default function AppStatusBar({ backgroundColor, barStyle = 'dark-content' }: Props) {
  const { colors } = useAppTheme();
  const { top } = useSafeAreaInsets();
  return (
    <View style={{ height: top, backgroundColor: backgroundColor ?? colors.primary }}>
      <StatusBar translucent backgroundColor="transparent" barStyle={barStyle} />
    </View>
  );
}
