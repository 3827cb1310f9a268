import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { device } from '@/platform/device';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import { FontSize } from '@/theme/FontSize';
import { IS_SHORT } from './layout';

/** The title of a tab, which scrolls with its page. */
export default function TabHeader({ title }: { title: string }) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[device.os === 'ios' && { paddingTop: top }, IS_SHORT && styles.tight]}>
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

const styles = StyleSheet.create({ tight: { marginTop: -14, marginBottom: -10 } });
