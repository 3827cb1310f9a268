import { StatusBar, type StatusBarProps } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { useAppTheme } from '@/theme/useAppTheme';

/** The status bar's text follows the route in view: its own colour key, else the general one, else light. */
export default function StatusBarComponent(props: StatusBarProps) {
  const colors = useAppTheme().colors as Record<string, unknown>;
  const dark = useAppSelector(({ websocket }) => {
    const wanted = colors[`phoneTabColor-${websocket.screenTracking?.name}`] || colors.phoneTabColor;
    return wanted === 'dark';
  });
  return (
    <StatusBar
      translucent
      backgroundColor="transparent"
      barStyle={dark ? 'dark-content' : 'light-content'}
      {...props}
    />
  );
}
