import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/navigation/params';
import { addressOf } from '@/shared/components/chat/addressOf';
import Portrait from '@/shared/components/chat/Portrait';
import DaySheet from '@/shared/components/layout/DaySheet';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import TabBar from '@/shared/components/lists/TabBar';
import AppText from '@/shared/components/text/AppText';
import { useUserId } from '@/store/account/selectors';
import { partnerOf, threadOf } from '@/store/chat/conversations';
import { thunkGetThreads } from '@/store/chat/operations';
import { useAppSelector } from '@/store/hooks';
import { useKnown } from '@/store/known/useKnown';
import { personName } from '@/utils/personName';
import { mediaTabs } from './parts/SharedMedia';

/** Who the other one is, and what the two have sent each other. */
export default function DoveSingleChatDetail({ route }: ScreenProps<'DoveSingleChatDetail'>) {
  const me = useUserId();
  const thread = useAppSelector(({ chat }) => threadOf(chat, route.params?.threadId));
  // Who comes by a link hasn't seen their conversations yet.
  useKnown(thunkGetThreads);
  const partner = thread && partnerOf(thread, me);
  return (
    <DoveBackground>
      <DoveHeader backgroundColor="transparent" />
      <View style={styles.person}>
        <Portrait uri={partner?.avatar} name={personName(partner?.nickname, partner?.fullname)} size={68} />
        <AppText
          accessibilityRole="header"
          kind="titleS18"
          color="#FFFFFF"
          numberOfLines={1}
          style={styles.name}
        >
          {personName(partner?.nickname, partner?.fullname)}
        </AppText>
        <AppText color="#FFFFFF">{addressOf(partner)}</AppText>
      </View>
      <DaySheet>
        <TabBar softEdge routes={mediaTabs} style={styles.tabs} tabBarStyle={styles.row} />
      </DaySheet>
    </DoveBackground>
  );
}

const styles = StyleSheet.create({
  person: { alignItems: 'center', gap: 4, marginTop: -32, marginBottom: 20, paddingHorizontal: 64 },
  name: { marginTop: 4 },
  tabs: { flex: 1, height: 'auto' },
  row: { marginHorizontal: 20 },
});
