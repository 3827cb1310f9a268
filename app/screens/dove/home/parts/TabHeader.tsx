import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IS_SHORT } from '@/constants/Const';
import { device } from '@/platform/device';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import { FontSize } from '@/theme/FontSize';

interface Props {
  title: string;
  /** What follows has a heading of its own, which brings its air along. */
  near?: boolean;
}

/** The title of a tab, which scrolls with its page. */
export default function TabHeader({ title, near = false }: Props) {
  const { top } = useSafeAreaInsets();
  return (
    <View
      style={[
        device.os === 'ios' && { paddingTop: top },
        IS_SHORT && styles.tight,
        IS_SHORT && near && styles.near,
      ]}
    >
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

const styles = StyleSheet.create({
  tight: { marginTop: -8, marginBottom: -10 },
  near: { marginBottom: -16 },
});
