import { LinearGradient } from 'expo-linear-gradient';
import type { ComponentType } from 'react';
import { Pressable, ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import PictureButton from '@/shared/components/buttons/PictureButton';
import { useAppTheme } from '@/theme/useAppTheme';
import CommunityTodayHowAreYou from './CommunityTodayHowAreYou';
import DoveBoitinhiu from './DoveBoitinhiu';
import DoveTodayHowAreYou from './DoveTodayHowAreYou';
import DoveZodiacHoroscropeDailyCardPicker from './DoveZodiacHoroscropeDailyCardPicker';

interface Action {
  Content: ComponentType<{ showWeekStatuses?: boolean; step?: string; style?: StyleProp<ViewStyle> }>;
  /** The sheet's own hour of the day. */
  sky: readonly [string, string];
}

const DUSK = ['#6A5CF0', '#F088B8'] as const;
/** What can be gained each day, by the name that openers and links use. */
const actions: Record<string, Action> = {
  DIEM_DANH: { Content: DoveTodayHowAreYou, sky: DUSK },
  CHECK_MOOD_VIZ2025: { Content: CommunityTodayHowAreYou, sky: DUSK },
  LAT_BAI: { Content: DoveZodiacHoroscropeDailyCardPicker, sky: ['#2A1C8E', '#4A2FB8'] },
  BOI_TINH_YEU: { Content: DoveBoitinhiu, sky: ['#B8358E', '#5A2398'] },
};

/** The daily sheet: it rises over whatever screen is open and holds one of the day's games. */
export default function DoveGainActionSheet({ route }: ScreenProps<'DoveGainActionSheet'>) {
  const { type = '', showWeekStatuses, step } = route.params ?? {};
  const { icons } = useAppTheme();
  const { top, bottom } = useSafeAreaInsets();
  const { Content, sky } = (Object.hasOwn(actions, type) ? actions[type] : null) ?? { sky: DUSK };
  const close = () => NavigatorUtil.goBack();

  return (
    <View style={styles.screen}>
      <Pressable accessible={false} style={styles.backdrop} onPress={close} />
      <View style={[styles.panel, { maxHeight: Const.fullScreenHeight * 0.9 - top }]}>
        <LinearGradient colors={sky} style={StyleSheet.absoluteFill} />
        <ScrollView
          bounces={false}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}
        >
          {Content && <Content showWeekStatuses={Boolean(showWeekStatuses)} step={step} />}
        </ScrollView>
        <PictureButton
          label="Đóng"
          icon={icons.icClose}
          iconStyle={styles.cross}
          disc={30}
          hitSlop={10}
          style={styles.close}
          onPress={close}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end' },
  backdrop: {
    position: 'absolute',
    inset: 0,
    backgroundColor: 'rgba(0,0,0,0.4)',
    cursor: 'auto' as 'pointer',
  },
  panel: {
    borderTopLeftRadius: 28,
    borderTopRightRadius: 28,
    borderTopWidth: 2,
    borderColor: 'rgba(255,255,255,0.6)',
    overflow: 'hidden',
  },
  content: { minHeight: 160, paddingTop: 24 },
  close: { position: 'absolute', top: 18, right: 18, backgroundColor: 'rgba(0,0,0,0.5)' },
  cross: { width: 24, height: 24, tintColor: '#FFFFFF' },
});
