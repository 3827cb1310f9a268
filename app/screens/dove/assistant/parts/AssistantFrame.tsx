import type { ReactNode } from 'react';
import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';
import { IS_SHORT } from '@/constants/Const';
import { useKeyboardHeight } from '@/hooks/useKeyboardHeight';
import { t } from '@/i18n/i18n';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import LoadFailed from '@/shared/components/lists/LoadFailed';
import AppText from '@/shared/components/text/AppText';
import { useDovePakoAIScreenBg } from '@/store/dove/season';
import { useAppTheme } from '@/theme/useAppTheme';

const DAWN = ['#9FDCFF', '#FFE3EE'];
const INK = '#262224';

/** A light sky, and a panel over whose edge Pako looks. */
export default function AssistantFrame({ children }: { children: ReactNode }) {
  const { images } = useAppTheme();
  const sky = useDovePakoAIScreenBg();
  const isTyping = useKeyboardHeight() > 0;
  return (
    <DoveBackground gradients={DAWN} backgroundImage={{ uri: sky ?? '' }} fromTop>
      <DoveHeader
        headerText="Pako AI"
        backgroundColor="transparent"
        headerTextColor={INK}
        leftIconColor={INK}
      />
      <View style={styles.screen}>
        <View style={[styles.edge, isTyping && styles.low]}>
          <Image source={images.img_dove_pako_peek} style={styles.pako} />
        </View>
        <View style={styles.panel}>
          <Image source={images.img_velkor_gpt_bg} resizeMode="cover" style={styles.ground} />
          {children}
        </View>
      </View>
    </DoveBackground>
  );
}

/** Whether the newest messages have come. */
export type FirstPage = 'loading' | 'failed' | 'loaded';

interface EmptyProps {
  first: FirstPage;
  picture: number;
  onHello: (words: string) => void;
  /** Asks for the first page once more. */
  onAgain: () => void;
}

/** Nobody has said anything yet, as far as is known. */
export function EmptyAssistant({ first, picture, onHello, onAgain }: EmptyProps) {
  if (first === 'loading') return <ActivityIndicator size="large" color="#3043A0" style={styles.empty} />;
  if (first === 'failed') return <LoadFailed message="Chưa tải được các tin nhắn trước." onAgain={onAgain} />;
  return (
    <View style={styles.empty}>
      <View style={styles.round}>
        <Image source={picture} resizeMode="contain" style={styles.picture} />
      </View>
      <AppText kind="titleS16" center>
        Bắt đầu trò chuyện với Trợ lý Pako AI
      </AppText>
      <DovePrimaryButton title={t('Say hi!')} width={180} onPress={() => onHello(t('Hello'))} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  edge: { height: IS_SHORT ? 6 : 40, zIndex: 1, pointerEvents: 'none' },
  low: { height: 0, opacity: 0 },
  pako: {
    position: 'absolute',
    right: 12,
    bottom: IS_SHORT ? -6 : -9,
    width: IS_SHORT ? 94 : 150,
    height: IS_SHORT ? 60 : 96,
  },
  panel: { flex: 1, overflow: 'hidden', borderTopLeftRadius: 20, borderTopRightRadius: 20 },
  ground: { position: 'absolute', width: '100%', height: '100%' },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 20, padding: 24 },
  round: { width: 200, height: 200, borderRadius: 100, overflow: 'hidden', backgroundColor: '#D9EDFF' },
  picture: { width: 200, height: 200 },
});
