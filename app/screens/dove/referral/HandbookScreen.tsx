import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { Const } from '@/constants/Const';
import type { ScreenProps } from '@/navigation/params';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import NotLoaded from '@/shared/components/layout/NotLoaded';
import { useS2SHandBookDownloadBg, useS2SHandBookPackageBg, useS2SHandBookPtmBg } from '@/store/dove/season';
import ErrorableImage from '@/theme/ErrorableImage';
import { face } from '@/theme/Font';
import { FontSize } from '@/theme/FontSize';

const BOOKS = {
  DoveS2SHandbookPtmScreen: ['Cạ SIM số', useS2SHandBookPtmBg],
  DoveS2SHandbookPackageScreen: ['Cạ gói cước', useS2SHandBookPackageBg],
  DoveS2SHandbookDownloadScreen: ['Cạ App', useS2SHandBookDownloadBg],
} as const;

const NIGHT = '#24308F';
/** On a tall phone the picture ends above the screen's foot: it runs out into the night. */
const FADE = [`${NIGHT}00`, NIGHT] as const;
const NO_PICTURE = { uri: '' };

/** How to bring a friend: one tall picture of the season for each way. */
export default function HandbookScreen({ route }: ScreenProps<keyof typeof BOOKS>) {
  const [title, usePicture] = BOOKS[route.name];
  const picture = usePicture();
  const [state, setState] = useState<'coming' | 'here' | 'lost'>('coming');
  const [tries, setTries] = useState(0);
  const again = () => {
    setState('coming');
    setTries(tries + 1);
  };
  return (
    <DoveBackground gradients={[NIGHT]} backgroundImage={NO_PICTURE}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
        <ErrorableImage
          key={tries}
          source={picture}
          width={Const.fullScreenWidth}
          onLoad={() => setState('here')}
          onError={() => setState('lost')}
        />
        {picture && state !== 'here' && (
          <View style={styles.awaited}>
            {state === 'lost' ? (
              <NotLoaded open what="cẩm nang" again={again} />
            ) : (
              <ActivityIndicator accessibilityLabel="Đang tải" size="large" color="#FFFFFF" />
            )}
          </View>
        )}
        <LinearGradient colors={FADE} style={styles.foot} />
        <View style={styles.header}>
          <DoveHeader headerText={title} backgroundColor="transparent" titleStyle={styles.title} />
        </View>
      </ScrollView>
    </DoveBackground>
  );
}

const styles = StyleSheet.create({
  page: { minHeight: 120 },
  awaited: { height: Const.fullScreenHeight * 0.8, justifyContent: 'center', padding: 20 },
  foot: { position: 'absolute', bottom: 0, left: 0, right: 0, height: 56, pointerEvents: 'none' },
  header: { position: 'absolute', top: 0, left: 0, right: 0 },
  title: { fontSize: FontSize.s_20, ...face('bold') },
});
