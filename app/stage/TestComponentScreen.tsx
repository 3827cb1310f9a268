import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import Header from '@/shared/components/layout/Header';
import { Space30 } from '@/shared/components/layout/Space';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveComponentShowcaseA from './parts/DoveComponentShowcaseA';
import DoveComponentShowcaseB from './parts/DoveComponentShowcaseB';

const WHITE = ['white', 'white'];

const Title = ({ children }: { children: string }) => <Text style={styles.title}>{children}</Text>;

/** The gamified controls with plain props. Their other states stand on the browser's stage (`StageScreen`). */
export default function TestComponentScreen() {
  const { bottom } = useSafeAreaInsets();
  return (
    <DoveBackground gradients={WHITE}>
      <Header headerText="Test các component" />
      <ScrollView
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        style={styles.scroll}
      >
        <Title>Component Dove 1</Title>
        <Space30 />
        <DoveComponentShowcaseA />
        <Title>Component Dove 2</Title>
        <DoveComponentShowcaseB />
        <View style={{ height: bottom + Const.space_20 }} />
      </ScrollView>
    </DoveBackground>
  );
}

const styles = StyleSheet.create({
  scroll: { flex: 1, paddingHorizontal: 20, backgroundColor: 'white' },
  title: { backgroundColor: 'red', color: 'white' },
});
