import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { device } from '@/platform/device';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import FootPicture from '@/shared/components/layout/FootPicture';
import { useClanBg } from '@/store/dove/season';

interface Props {
  title: string;
  icon?: number;
  iconLabel?: string;
  onIcon?: () => void;
  /** A quiet picture in the room that a few lines leave free. */
  quiet?: boolean;
  children: ReactNode;
}

/** The evening on which an event, its guests and their answers are shown. */
export default function EventPage({ title, icon, iconLabel, onIcon, quiet, children }: Props) {
  const { top } = useSafeAreaInsets();
  const ground = useClanBg();
  return (
    <DoveBackground backgroundImage={ground}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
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
        <View style={[styles.content, quiet && styles.short]}>{children}</View>
        <FootPicture name={quiet && 'fire'} />
      </ScrollView>
    </DoveBackground>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  content: { flexGrow: 1, paddingHorizontal: 20, paddingTop: 12 },
  short: { flexGrow: 0 },
});
