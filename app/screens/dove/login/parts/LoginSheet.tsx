import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import { useHomeLoginBanner } from '@/store/dove/season';
import { useAppTheme } from '@/theme/useAppTheme';

/** A form on a sheet over the season's login picture, which stays in view above it. */
export default function LoginSheet({ children }: { children: ReactNode }) {
  const { images } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const banner = useHomeLoginBanner();
  return (
    <DoveBackground fromTop backgroundImage={banner ? { uri: banner } : images.img_dove_default_homelogin}>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      >
        <View style={[styles.sheet, { paddingBottom: bottom + 24 }]}>{children}</View>
      </ScrollView>
      <View style={styles.header}>
        <DoveHeader backgroundColor="transparent" />
      </View>
    </DoveBackground>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingTop: Const.fullScreenHeight / 3 },
  sheet: {
    flexGrow: 1,
    // White fields stand out from it.
    backgroundColor: '#EAF2FF',
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    paddingHorizontal: 20,
    paddingTop: 24,
    gap: 16,
  },
  header: { position: 'absolute', top: 0, left: 0, right: 0 },
});
