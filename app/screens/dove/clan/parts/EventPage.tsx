import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { device } from '@/platform/device';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import { useClanBg } from '@/store/dove/season';

interface Props {
  title: string;
  icon?: number;
  iconLabel?: string;
  onIcon?: () => void;
  children: ReactNode;
}

/** The evening on which an event, its guests and their answers are shown. */
export default function EventPage({ title, icon, iconLabel, onIcon, children }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  const ground = useClanBg();
  return (
    <DoveBackground backgroundImage={ground ? { uri: ground } : undefined}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.page, { paddingBottom: bottom + 24 }]}
      >
        {device.os === 'ios' && <View style={{ height: top }} />}
        <DoveHeader
          unsafe
          headerText={title}
          backgroundColor="transparent"
          rightIcon={icon}
          rightIconColor="#FFFFFF"
          rightLabel={iconLabel}
          onPressRightIcon={onIcon}
        />
        <View style={styles.content}>{children}</View>
      </ScrollView>
    </DoveBackground>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  content: { flexGrow: 1, paddingHorizontal: 20, paddingTop: 12 },
});
