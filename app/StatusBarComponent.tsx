import { StatusBar, type StatusBarProps } from 'react-native';
import { device } from '@/platform/device';
import { useAppSelector } from '@/store/hooks';
import { barInk } from '@/theme/AppTheme';
import { useAppTheme } from '@/theme/useAppTheme';

/** The status bar's text follows the route in view. An iPhone asks its screens for it: see the navigator. */
export default function StatusBarComponent(props: StatusBarProps) {
  const { colors } = useAppTheme();
  const ink = useAppSelector(({ websocket }) => barInk(colors, websocket.screenTracking?.name));
  if (device.os === 'ios') return null;
  return <StatusBar translucent backgroundColor="transparent" barStyle={`${ink}-content`} {...props} />;
}
