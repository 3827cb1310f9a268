import { useState } from 'react';
import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { LinearGradient } from 'expo-linear-gradient';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ScreenProps } from '@/navigation/params';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import DoveBarIndicator from '@/shared/components/progress/DoveBarIndicator';
import AppText from '@/shared/components/text/AppText';
import { useAppTheme } from '@/theme/useAppTheme';
import ContestGround from './parts/ContestGround';
import { INNER } from './parts/measures';
import MySchoolRankTab2025 from './parts/MySchoolRankTab2025';
import SchoolRankTab2025 from './parts/SchoolRankTab2025';

const TABS = ['Chung cuộc', 'Trường tôi'];
const HALF = INNER / TABS.length;
const ALONG = { start: { x: 0, y: 0 }, end: { x: 1, y: 0 } };

/** Who is ahead: the schools, or the user's classmates. */
export default function CommunityRankScreen2025({ route }: ScreenProps<'CommunityRankScreen'>) {
  const { images, colors } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const [index, setIndex] = useState(() => Math.trunc(route.params?.tabIndex ?? 0));
  return (
    <ContestGround picture={images.viz2025_point_history_bgr}>
      <DoveHeader headerText="Bảng xếp hạng" backgroundColor="transparent" titleStyle={styles.title} />
      <View accessibilityRole="tablist" style={styles.pill}>
        {index in TABS && (
          <DoveBarIndicator
            index={index}
            length={TABS.length}
            width={HALF}
            animationDuration={1}
            style={styles.under}
          >
            <LinearGradient
              {...ALONG}
              colors={[colors.bts2024NavGradient[0], colors.bts2024NavGradient[1]]}
              style={styles.chosen}
            />
          </DoveBarIndicator>
        )}
        {TABS.map((title, i) => (
          <TouchableOpacity
            key={title}
            accessibilityRole="tab"
            aria-selected={i === index}
            hitSlop={10}
            style={styles.tab}
            onPress={() => setIndex(i)}
          >
            <AppText kind="titleS14" color="#FFFFFF" center>
              {title}
            </AppText>
          </TouchableOpacity>
        ))}
      </View>
      <View style={[styles.content, { marginBottom: bottom }]}>
        {index === 0 && (
          // Short phones have no room for podium and box at once.
          <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.schools}>
            <SchoolRankTab2025 isFocused />
          </ScrollView>
        )}
        {index === 1 && <MySchoolRankTab2025 schoolId={route.params?.schoolId} />}
      </View>
    </ContestGround>
  );
}

const styles = StyleSheet.create({
  title: { fontSize: 20, fontWeight: '700' },
  pill: {
    flexDirection: 'row',
    width: INNER,
    height: 40,
    marginHorizontal: 20,
    marginTop: 8,
    marginBottom: 16,
    borderRadius: 44,
    backgroundColor: 'rgba(255,255,255,0.3)',
  },
  under: { position: 'absolute', top: 0, bottom: 0, left: 0 },
  chosen: { flex: 1, borderRadius: 44 },
  tab: { width: HALF, justifyContent: 'center' },
  content: { flex: 1 },
  schools: { paddingBottom: 20 },
});
