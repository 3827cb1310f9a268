import { Image, ImageBackground, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import DoveAvatarPicker from '@/shared/components/avatar/DoveAvatarPicker';
import DaySheet from '@/shared/components/layout/DaySheet';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import ServerList from '@/shared/components/lists/ServerList';
import AppText from '@/shared/components/text/AppText';
import { useMyName } from '@/store/account/selectors';
import { thunkGetMissions } from '@/store/community/operations';
import type { CommunityPointHistoryRow } from '@/store/community/records';
import { useKnown } from '@/store/known/useKnown';
import type { IconName } from '@/theme/AppTheme';
import { face } from '@/theme/Font';
import { useAppTheme } from '@/theme/useAppTheme';
import CommunityMissionProgressBar2025 from './parts/CommunityMissionProgressBar2025';
import ContestGround from './parts/ContestGround';
import Gain from './parts/Gain';
import InkedText from './parts/InkedText';
import { inkOf } from './parts/LevelBlock';
import { INNER, WIDTH } from './parts/measures';
import { useGains } from './parts/useGains';
import { useMyPoints } from './parts/useMyPoints';

/** A gain with the flower of its mission's level, and the turns at the wheel that came with it. */
function FlowerGain({ gain }: { gain: CommunityPointHistoryRow }) {
  const { icons } = useAppTheme();
  const mission = gain.VELKOR_COMMUNITY_MISSIONS;
  const turns = gain.VELKOR_COMMUNITY_USER_MISSIONS?.turnPromotion;
  const flower = icons[`viz2025_point_history_${mission?.level}` as IconName];
  return (
    <Gain
      gain={gain}
      badge={
        mission && (
          <>
            {flower && <Image source={flower} resizeMode="contain" style={styles.medal} />}
            {flower ? (
              <View style={styles.order}>
                <InkedText kind="titleS14" center ink={inkOf(mission.level)}>
                  {String(mission.missionOrder)}
                </InkedText>
              </View>
            ) : (
              <AppText kind="titleS14">{mission.missionOrder}</AppText>
            )}
          </>
        )
      }
    >
      {turns ? <AppText kind="primaryS12" color="primaryShadow">{`${turns} lượt quay`}</AppText> : null}
    </Gain>
  );
}
const drawGain = (gain: CommunityPointHistoryRow) => <FlowerGain gain={gain} />;

/** Every point that the student has earned, and how far the contest has come. */
export default function CommunityPointHistoriesScreen() {
  const { images } = useAppTheme();
  const { top } = useSafeAreaInsets();
  const name = useMyName();
  const { list } = useGains();
  // Who comes by a link hasn't been to the contest's home, which loads them otherwise.
  useKnown(thunkGetMissions);

  return (
    <ContestGround picture={images.viz2025_point_history_bgr}>
      <DoveHeader headerText="Lịch sử tích điểm" backgroundColor="transparent" titleStyle={styles.title} />
      <View style={styles.sheet}>
        <DaySheet>
          <ServerList list={list} row={drawGain} gap={12} rowHeight={76} contentStyle={styles.list} />
        </DaySheet>
      </View>
      <ImageBackground
        source={images.viz2025_point_history_bgr_header}
        resizeMode="stretch"
        imageStyle={styles.ground}
        style={[styles.card, { top: top + 72 }]}
      >
        <View style={styles.me}>
          <View style={styles.disc}>
            <DoveAvatarPicker size={40} />
          </View>
          <View style={styles.middle}>
            <AppText kind="titleS14" color="#FFFFFF" numberOfLines={1}>
              {name}
            </AppText>
            <AppText kind="titleS16" color="#FFFFFF">
              {useMyPoints()}
            </AppText>
          </View>
          <Image source={images.viz2025_home_icon_bird} resizeMode="contain" style={styles.bird} />
        </View>
        <CommunityMissionProgressBar2025 width={WIDTH - 64} />
      </ImageBackground>
    </ContestGround>
  );
}

const styles = StyleSheet.create({
  title: { fontSize: 20, ...face('bold') },
  sheet: { flex: 1, marginTop: 60 },
  list: { paddingTop: 100 },
  card: { position: 'absolute', left: 20, width: INNER, padding: 12, paddingBottom: 4, gap: 8, zIndex: 1 },
  ground: { height: '100%' },
  me: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  disc: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFFFFF',
  },
  bird: { width: 33, height: 28 },
  medal: { width: 52, height: 48 },
  order: { position: 'absolute', top: 3, left: 0, right: 0 },
  middle: { flex: 1 },
});
