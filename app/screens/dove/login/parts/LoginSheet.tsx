import type { ReactNode } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const, IS_SHORT } from '@/constants/Const';
import { GivesWay, useGivesWay } from '@/shared/components/layout/AboveKeyboard';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DriftingSky from '@/shared/components/layout/DriftingSky';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import { useHomeLoginBanner } from '@/store/dove/season';
import { useAppTheme } from '@/theme/useAppTheme';

/** Only short phones have no sky for the name, and for all of him. */
const SCALE = IS_SHORT ? 1 : 1.3;
const PAKO = { width: 220 * SCALE, height: 132 * SCALE };
const PAWS = 12 * SCALE;

const NAME = { width: 150, height: 64 };

function Sheet({ children }: { children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  const isTight = useGivesWay(true);
  return (
    <View style={[styles.sheet, { paddingBottom: bottom + 32 }, isTight && styles.tight]}>{children}</View>
  );
}

/** A form on a sheet as high as it needs. Above it lies the season's sky, and Pako looks over the edge. */
export default function LoginSheet({ children }: { children: ReactNode }) {
  const { images } = useAppTheme();
  const { top } = useSafeAreaInsets();
  const banner = useHomeLoginBanner();
  return (
    <DoveBackground fromTop backgroundImage={{ uri: banner ?? '' }}>
      <DriftingSky of="planet" height={Const.fullScreenHeight} />
      <ScrollView
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.content, { paddingTop: top + 60 }]}
      >
        <GivesWay>
          {!IS_SHORT && <Image source={images.imgHeaderLogin} resizeMode="contain" style={styles.name} />}
          <Image source={images.img_login_pako} style={styles.pako} />
        </GivesWay>
        <Sheet>{children}</Sheet>
      </ScrollView>
      <View style={styles.header}>
        <DoveHeader backgroundColor="transparent" />
      </View>
    </DoveBackground>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, justifyContent: 'flex-end' },
  name: { ...NAME, alignSelf: 'center', marginBottom: 'auto' },
  // His paws hang over the sheet's edge.
  pako: { ...PAKO, alignSelf: 'center', marginBottom: -PAWS, zIndex: 1 },
  sheet: {
    minHeight: Const.fullScreenHeight / 3,
    // White fields stand out from it.
    backgroundColor: '#EAF2FF',
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    paddingHorizontal: 20,
    paddingTop: 32,
    gap: 16,
  },
  // The button stands above the keyboard, too.
  tight: { paddingTop: 16, paddingBottom: 12, gap: 10 },
  header: { position: 'absolute', top: 0, left: 0, right: 0 },
});
