import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ScreenProps } from '@/navigation/params';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import { face } from '@/theme/Font';
import { useAppTheme } from '@/theme/useAppTheme';
import Camp from './parts/Camp';
import ContestGround from './parts/ContestGround';
import MySchoolRankTab2025 from './parts/MySchoolRankTab2025';
import PillTabs from './parts/PillTabs';
import SchoolRankTab2025 from './parts/SchoolRankTab2025';

const TABS = ['Chung cuộc', 'Trường tôi'];

/** Who is ahead: the schools, or the user's classmates. */
export default function CommunityRankScreen({ route }: ScreenProps<'CommunityRankScreen'>) {
  const { images } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const { schoolId, tabIndex = 0 } = route.params ?? {};
  const [index, setIndex] = useState(() => Math.trunc(tabIndex));
  return (
    <ContestGround picture={images.viz2025_point_history_bgr}>
      <DoveHeader headerText="Bảng xếp hạng" backgroundColor="transparent" titleStyle={styles.title} />
      <PillTabs titles={TABS} index={index} onChoose={setIndex} glide={1} style={styles.pill} />
      <View style={[styles.content, { marginBottom: bottom }]}>
        {index === 0 && (
          <View style={styles.schools}>
            <Camp />
            <SchoolRankTab2025 isFocused />
          </View>
        )}
        {index === 1 && <MySchoolRankTab2025 schoolId={schoolId} />}
      </View>
    </ContestGround>
  );
}

const styles = StyleSheet.create({
  title: { fontSize: 20, ...face('bold') },
  pill: { marginTop: 4, marginBottom: 8 },
  content: { flex: 1 },
  schools: { flex: 1, paddingTop: 10, paddingBottom: 12 },
});
