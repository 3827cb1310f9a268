import { memo, type Ref } from 'react';
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { signRoom } from '@/platform/signRoom';
import DoveSeasonProgress from '@/shared/components/progress/DoveSeasonProgress';
import { useJourneyMissions, useSeason } from '@/store/dove/selectors';
import { useImgJourneyMissionHomeBg, useJourneyMissionBannerBtn } from '@/store/dove/season';
import ErrorableImage from '@/theme/ErrorableImage';
import { colorOr } from '@/theme/AppTheme';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import { UNKNOWN } from '@/utils/balanceText';
import { CARD } from '../parts/layout';
import SeasonCard from './SeasonCard';

const BUTTON = CARD - 24;

/** How far the season's journey has come, and the way to its next mission. */
function JourneyCard({ cardRef }: { cardRef: Ref<View> }) {
  const { colors } = useAppTheme();
  const themeName = useThemeName();
  const season = useSeason();
  const journey = useJourneyMissions();
  const banner = useJourneyMissionBannerBtn();
  const { finished, total, journeyMissions } = journey;
  const open = () => NavigatorUtil.openSeasonJourney(season?.seasonCode);
  const isKnown = finished >= 0;
  // The journey's own name means that all of it is done.
  const next = isKnown ? (journeyMissions[finished]?.name ?? journey.name) : UNKNOWN;
  return (
    <SeasonCard picture={useImgJourneyMissionHomeBg()} ratio={1.675} gap={0.09} cardRef={cardRef}>
      <View style={styles.progress}>
        <DoveSeasonProgress
          iconWidth={0}
          style={styles.row}
          title={season?.name ? t("You're in", { planet: season.name }) : ''}
          rightText={isKnown ? `${finished}/${total}` : UNKNOWN}
          progress={total && isKnown ? finished / total : 0}
          onPress={open}
        />
      </View>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={['Hành trình mùa', next].filter(Boolean).join(': ')}
        style={styles.button}
        onPress={open}
      >
        <ErrorableImage source={banner} width={BUTTON} height={BUTTON / 2.728} />
        <View style={styles.name}>
          <Text
            numberOfLines={2}
            style={signRoom([
              Styles.Text.title(themeName),
              { color: colorOr(colors, 'journeyShortcutTitleColor', '#FFFFFF') },
            ])}
          >
            {next}
          </Text>
        </View>
      </TouchableOpacity>
    </SeasonCard>
  );
}

export default memo(JourneyCard);

const styles = StyleSheet.create({
  // The words begin below the title that the season's picture has.
  progress: { width: '65%', alignSelf: 'flex-start', marginLeft: CARD * 0.045 - 8, marginTop: 12 },
  row: { height: 46 },
  button: { width: BUTTON, height: BUTTON / 2.728 },
  name: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: '41%',
    width: '53%',
    justifyContent: 'center',
  },
});
