import { ActivityIndicator, StyleSheet, View } from 'react-native';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import NotLoaded from '@/shared/components/layout/NotLoaded';
import type { Known } from '@/store/known/useKnown';
import ContestGround from './ContestGround';

/** The contest's entry, until it is known whether the user has a school. */
export default function HomeAwaited({ membership }: { membership: Known }) {
  return (
    <ContestGround>
      <DoveHeader headerText="" backgroundColor="transparent" />
      <View style={styles.middle}>
        {membership.failed ? (
          <NotLoaded what="cuộc thi của bạn" again={membership.again} />
        ) : (
          <ActivityIndicator accessibilityLabel="Đang tải" size="large" color="#FFFFFF" />
        )}
      </View>
    </ContestGround>
  );
}

const styles = StyleSheet.create({ middle: { flex: 1, justifyContent: 'center', padding: 20 } });
