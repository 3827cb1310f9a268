import { useMemo } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import DoveBannerButton from '@/shared/components/buttons/DoveBannerButton';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import type { PakoLook } from '@/shared/components/mascot/choosePakoDrawing';
import DovePako from '@/shared/components/mascot/DovePako';
import SeasonAwaited from '@/shared/components/mission/SeasonAwaited';
import AppText from '@/shared/components/text/AppText';
import { useMyPako, useSeason } from '@/store/dove/selectors';
import {
  useDoveJourneySignBoard,
  useSeasonMapsBg,
  useSeasonMapsHereBg,
  useSeasonMapsMissionBanner,
} from '@/store/dove/season';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';

const { fullScreenWidth: W, fullScreenHeight: H } = Const;

/** The season's planet with the user's mascot on it, and the ways to the journey and to its comic. */
export default function DoveSeasonMaps() {
  const season = useSeason();
  const { colors } = useAppTheme();
  const own = useMyPako() as PakoLook | null;
  // What he thinks of when hungry would lie under the marker.
  const pako = useMemo(() => (own ? { ...own, FEED_STATUS: 'FULL' } : undefined), [own]);
  const { bottom } = useSafeAreaInsets();
  const background = useSeasonMapsBg();
  const banner = useSeasonMapsMissionBanner();
  const here = useSeasonMapsHereBg();
  const board = useDoveJourneySignBoard();

  return (
    <DoveBackground backgroundImage={{ uri: background ?? '' }}>
      <DoveHeader headerText={t('Season maps')} backgroundColor="transparent" />
      {banner ? (
        <DoveBannerButton
          banner={{ uri: banner }}
          width={W - 40}
          borderRadius={12}
          bgColor="transparent"
          shadowColor={colors.seasonMapsMissionBannerShadow}
          accessibilityLabel={`Hành trình ${season?.name ?? ''}`}
          style={styles.banner}
          onPress={() => NavigatorUtil.openSeasonJourney(season?.seasonCode)}
        />
      ) : null}
      {!season && <SeasonAwaited what="bản đồ hành tinh" style={styles.awaited} />}
      <View style={styles.mascot}>
        <DovePako expected loop autoPlay resizeMode="contain" pako={pako} style={styles.pako} />
        {here && (
          <View style={styles.marker}>
            <ErrorableImage source={here} width={97} height={44} style={styles.markerPicture} />
            <AppText kind="primaryS12" color="#FFFFFF" center style={styles.markerWords}>
              Bạn đang ở đây
            </AppText>
          </View>
        )}
      </View>
      {board ? (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel="Truyện tranh của mùa"
          activeOpacity={1}
          style={[styles.board, { bottom: bottom + 100 }]}
          onPress={() => NavigatorUtil.navigate('DoveComicScreen', { type: 'JOURNEY' })}
        >
          <ErrorableImage source={{ uri: board }} width={112} />
        </TouchableOpacity>
      ) : null}
    </DoveBackground>
  );
}

const styles = StyleSheet.create({
  banner: { marginTop: 20, marginHorizontal: 20 },
  awaited: { flexGrow: 0, height: 160 },
  mascot: { position: 'absolute', bottom: 0, left: 0, width: W, height: H / 2, pointerEvents: 'none' },
  pako: { width: W, height: H / 2, transform: [{ translateY: 70 }] },
  marker: {
    position: 'absolute',
    bottom: 200,
    left: 40,
    width: 97,
    height: 44,
    alignItems: 'center',
    zIndex: 1,
  },
  markerPicture: { position: 'absolute' },
  markerWords: { marginTop: 4, width: 60, lineHeight: 14 },
  board: { position: 'absolute', right: 30, zIndex: 2 },
});
