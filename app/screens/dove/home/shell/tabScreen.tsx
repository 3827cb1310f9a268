import { useNavigation, useRoute } from '@react-navigation/native';
import { useCallback } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { SlideIn } from '@/platform/tabSlide';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveRenderDelay from '@/shared/components/layout/DoveRenderDelay';
import { lazyPart } from '@/shared/components/layout/lazyPart';
import { Colors } from '@/theme/Colors';
import { Font } from '@/theme/Font';
import { withPictures } from '@/theme/withPictures';
import type { Tab } from './tabs';

/** The season's ground until a tab's module has come; who waits longer is told why. */
const Waiting = () => (
  <DoveBackground>
    <View style={styles.waiting}>
      <DoveRenderDelay delay={700}>
        <ActivityIndicator color={Colors.white} accessibilityLabel="Đang tải" />
      </DoveRenderDelay>
      <DoveRenderDelay delay={3000}>
        <Text style={styles.text}>Mạng đang hơi chậm, bạn chờ chút nhé.</Text>
      </DoveRenderDelay>
    </View>
  </DoveBackground>
);

/** The component of a tab. */
export function tabScreen({ Screen, load }: Tab) {
  const Content = Screen ?? lazyPart(withPictures(load), Waiting);
  // One and the same element: showing or hiding a tab doesn't draw it anew.
  const content = <Content />;
  return function TabScreen() {
    const navigation = useNavigation();
    const { name } = useRoute();
    const onFocus = useCallback(
      (listener: () => void) => navigation.addListener('focus', listener),
      [navigation],
    );
    return (
      <SlideIn name={name} onFocus={onFocus}>
        {content}
      </SlideIn>
    );
  };
}

const styles = StyleSheet.create({
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 32 },
  text: { color: Colors.white, fontSize: 14, fontFamily: Font.regular, textAlign: 'center' },
});
