import { LinearGradient } from 'expo-linear-gradient';
import { FlatList, Image, StyleSheet, View, type ImageRequireSource } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import { useStartDailyMission } from '@/hooks/useStartDailyMission';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import Awaited from '@/shared/components/layout/Awaited';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import { useSoftTop } from '@/shared/components/layout/useSoftTop';
import AppText from '@/shared/components/text/AppText';
import { useDailyMissions, useJourneyMissions, useSeason, type DailyMission } from '@/store/dove/selectors';
import {
  useDailyMissionScreenBg,
  useIconCompletedDailyMission,
  useJourneyMissionInsideBanner,
} from '@/store/dove/season';
import ErrorableImage from '@/theme/ErrorableImage';
import { useLogged } from '@/store/account/selectors';
import { thunkGetAllMission, thunkGetUserMission } from '@/store/dove/operations';
import { useKnown } from '@/store/known/useKnown';
import { hardEdge } from '@/theme/hardEdge';
import { UNKNOWN } from '@/utils/balanceText';
import { useAppTheme } from '@/theme/useAppTheme';
import { isToday } from '@/utils/days';
import { formatCurrency } from '@/utils/formatCurrency';
import { keepEnd } from '@/utils/keepEnd';

const WIDTH = Const.fullScreenWidth - 40;
const LEFT = { x: 0, y: 0.5 };
const RIGHT = { x: 1, y: 0.5 };

const pair = (colors: string | string[] | undefined): [string, string] | null => {
  const [from, to = from] = [colors ?? []].flat();
  return from ? [from, to] : null;
};

const Gain = ({ picture, count }: { picture: ImageRequireSource; count: number }) => (
  <View style={styles.gain}>
    <Image source={picture} resizeMode="contain" style={styles.prize} />
    <AppText kind="primaryS12" color="#FFFFFF">{`+${formatCurrency(count, true)}`}</AppText>
  </View>
);

/** How far the season's journey has come, and what its next mission brings. */
function JourneyProgress() {
  const { colors, images, icons } = useAppTheme();
  const season = useSeason();
  const banner = useJourneyMissionInsideBanner();
  const { journeyMissions, finished } = useJourneyMissions();
  const next = journeyMissions[finished];
  const asked = [useKnown(thunkGetAllMission), useKnown(thunkGetUserMission)];
  if (finished < 0) return <Awaited waits={asked} what="hành trình của bạn" style={styles.awaited} />;
  if (!next) return null;
  const { coin, badgeIds, giftBoxIds } = next;

  return (
    <View style={[styles.journey, hardEdge('#2E2A9C', 3)]}>
      <LinearGradient
        colors={pair(colors.journeyMissionInsideTitleBg)!}
        start={LEFT}
        end={RIGHT}
        style={styles.bar}
      >
        <AppText kind="titleS14" color="#FFFFFF" style={styles.grow}>
          {t("You're in", { planet: season?.name ?? '' })}
        </AppText>
        <AppText kind="titleS14" color="#FFE07A">{`${finished}/${journeyMissions.length}`}</AppText>
      </LinearGradient>
      <LinearGradient
        colors={pair(colors.journeyMissionInsideBg)!}
        start={LEFT}
        end={RIGHT}
        style={styles.body}
      >
        <ErrorableImage source={banner} width={WIDTH} style={styles.picture} />
        <View style={styles.grow}>
          <View style={[styles.pill, { backgroundColor: pair(colors.journeyMissionInsideTitleBg)![0] }]}>
            <View style={styles.node}>
              <Image source={icons.icDoveJourneyCompleteBg} style={styles.nodePicture} />
              <AppText kind="primaryS12" color="#FFFFFF" style={styles.number}>
                {finished + 1}
              </AppText>
            </View>
            <AppText kind="primaryS12" color="#FFFFFF" numberOfLines={2} style={styles.shrink}>
              {keepEnd(next.name)}
            </AppText>
          </View>
        </View>
        <View style={styles.grow}>
          <LinearGradient
            colors={pair(colors.journeyMissionInsideRewardBg)!}
            start={LEFT}
            end={RIGHT}
            style={[styles.rewards, hardEdge(colors.journeyMissionInsideRewardShadow)]}
          >
            {Number(coin) ? <Gain picture={images.img_mission_reward_coin} count={Number(coin)} /> : null}
            {badgeIds?.length ? (
              <Gain picture={images.img_mission_reward_badge} count={badgeIds.length} />
            ) : null}
            {giftBoxIds?.length ? (
              <Gain picture={images.img_mission_reward_box} count={giftBoxIds.length} />
            ) : null}
          </LinearGradient>
          <DovePrimaryButton
            title={t('Do it now')}
            height={32}
            delta={3}
            style={styles.go}
            titleStyle={styles.act}
            onPress={() => NavigatorUtil.openSeasonJourney(season?.seasonCode)}
          />
        </View>
      </LinearGradient>
    </View>
  );
}

interface RowProps {
  mission: DailyMission;
  /** Whether it was done today, as far as anybody knows. */
  progress: 'known' | 'awaited' | 'unknown';
  onStart: () => void;
}

function MissionRow({ mission, progress, onStart }: RowProps) {
  const { icons } = useAppTheme();
  const done = useIconCompletedDailyMission();
  const { name, streak, streakCompleted, lastCompletedAt, banner, coin } = mission;
  const title = pair(mission.listTitleBg);
  const ground = pair(mission.listContentBg);
  return (
    <View style={styles.row}>
      {ground && <LinearGradient colors={ground} start={RIGHT} end={LEFT} style={StyleSheet.absoluteFill} />}
      <ErrorableImage
        source={banner}
        width={WIDTH}
        height={ROW}
        resizeMode="cover"
        contentPosition="left bottom"
        style={styles.banner}
      />
      <View style={styles.head}>
        {title && <LinearGradient colors={title} start={LEFT} end={RIGHT} style={StyleSheet.absoluteFill} />}
        <AppText kind="titleS14" color="#FFFFFF" numberOfLines={1} style={styles.grow}>
          {streak > 1 ? `${name} (${progress === 'known' ? streakCompleted : UNKNOWN}/${streak})` : name}
        </AppText>
        {isToday(lastCompletedAt) ? (
          <View accessible role="img" aria-label="Đã xong hôm nay">
            <ErrorableImage source={done} width={28} height={28} />
          </View>
        ) : (
          <DovePrimaryButton
            title={t('Do it now')}
            accessibilityLabel={`${t('Do it now')}: ${name}`}
            width={112}
            height={28}
            delta={2}
            // The journey's button is the one that shines here; these are cut from their own row.
            bgColor={title?.[1] ?? '#3A4FC4'}
            borderColor="rgba(255,255,255,0.65)"
            shadowColor="rgba(16,12,60,0.6)"
            showInsetShadow={false}
            titleStyle={styles.small}
            busy={progress === 'awaited'}
            onPress={onStart}
          />
        )}
      </View>
      {Number(coin) ? (
        <View style={[styles.coin, { backgroundColor: title?.[1] ?? '#3A4FC4' }]}>
          <Image source={icons.icCoin} style={styles.coinPicture} />
          <AppText kind="titleS14" color="#FFFFFF">{`+${formatCurrency(coin, true)}`}</AppText>
        </View>
      ) : null}
    </View>
  );
}

/** The day's missions below the way to the journey's next one. */
export default function DoveDailyMissionScreen() {
  const { bottom } = useSafeAreaInsets();
  const background = useDailyMissionScreenBg();
  const edge = useSoftTop();
  const missions = useDailyMissions();
  const start = useStartDailyMission();
  const { here, failed } = useKnown(thunkGetUserMission);
  const isKnown = !useLogged() || here;
  const progress = isKnown ? 'known' : failed ? 'unknown' : 'awaited';
  return (
    <DoveBackground backgroundImage={background}>
      <DoveHeader headerText={t('Missions')} backgroundColor="transparent" />
      <FlatList
        {...edge}
        data={missions}
        keyExtractor={({ missionId }) => String(missionId)}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.list, { paddingBottom: bottom + 30 }]}
        ListHeaderComponent={
          <>
            <JourneyProgress />
            <AppText kind="titleS16" color="#FFFFFF" role="heading" style={styles.title}>
              {t('Daily missions')}
            </AppText>
          </>
        }
        renderItem={({ item }) => (
          <MissionRow progress={progress} mission={item} onStart={() => void start(item)} />
        )}
      />
    </DoveBackground>
  );
}

const ROW = 104;
/** The journey's card, from its bar to its button. */
const JOURNEY = 200;

const styles = StyleSheet.create({
  list: { paddingTop: 8, paddingHorizontal: 20, gap: 12 },
  awaited: { minHeight: JOURNEY, marginBottom: 20 },
  grow: { flex: 1 },
  shrink: { flexShrink: 1 },
  journey: { width: WIDTH, borderRadius: 20, overflow: 'hidden', marginBottom: 20 },
  bar: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingVertical: 12 },
  body: { minHeight: 152, flexDirection: 'row', gap: 16, padding: 12 },
  picture: { position: 'absolute', left: 0, bottom: 0 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 6,
    borderRadius: 16,
    padding: 5,
    paddingRight: 12,
  },
  // On the narrowest phones, too, it stands in one line.
  act: WIDTH < 300 ? { fontSize: 15, paddingHorizontal: 2 } : {},
  node: { width: 22, height: 22, alignItems: 'center', justifyContent: 'center' },
  nodePicture: { position: 'absolute', width: 22, height: 22 },
  number: { fontSize: 10, lineHeight: 14 },
  rewards: {
    height: 85,
    borderRadius: 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
  },
  gain: { alignItems: 'center', gap: 2 },
  prize: { width: 40, height: 40 },
  go: { marginTop: 12 },
  title: { marginBottom: 2 },
  row: { width: WIDTH, height: ROW, borderRadius: 12, overflow: 'hidden' },
  banner: { position: 'absolute', bottom: 0 },
  head: { height: ROW / 2, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 14 },
  small: { fontSize: 12, paddingHorizontal: 4 },
  coin: {
    position: 'absolute',
    right: 14,
    bottom: 11,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 30,
    paddingLeft: 5,
    paddingRight: 12,
    borderRadius: 15,
  },
  coinPicture: { width: 20, height: 20 },
});
