import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ScreenProps } from '@/navigation/params';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import ContestGround from '@/screens/dove/community/parts/ContestGround';
import PillTabs from '@/screens/dove/community/parts/PillTabs';
import SchoolRankTab from './parts/SchoolRankTab';
import { WeeklyMemberRankTab, WeeklySchoolRankTab } from './parts/WeeklyRankTabs';

const TABS = ['Chung cuộc', 'Trường', 'Cá nhân'];

/** Who leads: the schools in the whole contest, the schools of a week, the students of a week. */
export default function EarlierCommunityRankScreen({ route }: ScreenProps<'CommunityRankScreen'>) {
  const { tabIndex, innerTabIndex } = route.params ?? {};
  const { bottom } = useSafeAreaInsets();
  const [index, setIndex] = useState(() => Math.trunc(Number(tabIndex ?? 0)) || 0);
  return (
    <ContestGround>
      <DoveHeader headerText="Bảng xếp hạng" backgroundColor="transparent" />
      <PillTabs titles={TABS} index={index} onChoose={setIndex} glide={1} style={styles.pill} />
      <ScrollView
        key={index}
        showsVerticalScrollIndicator={false}
        style={styles.page}
        contentContainerStyle={{ paddingBottom: bottom + 20 }}
      >
        {index === 0 && <SchoolRankTab isFocused />}
        {index === 1 && <WeeklySchoolRankTab tabIndex={innerTabIndex} />}
        {index === 2 && <WeeklyMemberRankTab tabIndex={innerTabIndex} />}
      </ScrollView>
    </ContestGround>
  );
}

const styles = StyleSheet.create({ pill: { marginTop: 8, marginBottom: 16 }, page: { flex: 1 } });
