import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { device } from '@/platform/device';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import { FontSize } from '@/theme/FontSize';

interface Props {
  title: string;
}

/** The title of a tab, which scrolls with its page. */
export default function TabHeader({ title }: Props) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={device.os === 'ios' && { paddingTop: top }}>
      <DoveHeader
        unsafe
        isHideLeftIcon
        headerText={title}
        backgroundColor="transparent"
        titleStyle={{ fontSize: FontSize.s_20 }}
      />
    </View>
  );
}
