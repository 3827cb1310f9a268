import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { RouteName } from '@/navigation/params';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { DoveApi } from '@/services/api/DoveApi';
import DoveBannerButton from '@/shared/components/buttons/DoveBannerButton';
import { showDoveSleepingDialog } from '@/shared/components/dialog/dialogs';
import AppText from '@/shared/components/text/AppText';
import { endBegunMission, type JourneyMission } from '@/store/dove/DoveSlice';
import { thunkPakoHungry } from '@/store/dove/operations';
import { thunkGetDoveUser } from '@/store/dove/profile';
import { useJourneyMissions, useMyPako } from '@/store/dove/selectors';
import { useJourneyMissionScreenBg } from '@/store/dove/season';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { RootState } from '@/store/RootState';
import { useAppTheme } from '@/theme/useAppTheme';
import IceTooltip, { type NodeState } from './IceTooltip';
import JourneyMap, { type Frame } from './JourneyMap';
import { ICE } from './layouts';
import { useFreshProgress } from './useProgress';

/** Where each mission's own step is. Each of them marks its mission as pending, or completes it. */
const MissionActionRoutes: Record<string, RouteName> = {
  CHECK_PASSPORT: 'DoveCheckPassportScreen',
  SET_NICKNAME: 'DoveSetNicknameScreen',
  CHECK_MOOD_JOURNEY: 'DoveCheckMoodScreen',
  FEED_PAKO_JOURNEY: 'DoveFeedPakoScreen',
  DRESSUP_JOURNEY: 'DoveDressUpScreen',
  HORRY_DOWN_JOURNEY_1: 'DoveHorryDown1Screen',
  HORRY_DOWN_JOURNEY_2: 'DoveHorryDown2Screen',
  CHECK_MOOD_JOURNEY_2: 'DoveCheckMood2Screen',
  KNIFE_SMASH_JOURNEY_1: 'DoveKnifeSmash1Screen',
  KNIFE_SMASH_JOURNEY_2: 'DoveKnifeSmash2Screen',
  SHARE_DOVE: 'DoveShareDoveScreen',
  SPACE_QOZ_JOURNEY_1: 'DoveSpaceQoz1Screen',
  SPACE_QOZ_JOURNEY_2: 'DoveSpaceQoz2Screen',
  BUY_TRUCK_JOURNEY: 'DoveBuyTruckScreen',
  DRESSUP_JOURNEY_2: 'DoveDressUp2Screen',
  DZU_XUAN_JOURNEY_1: 'DoveDzuXuan1Screen',
  TOP_UP_JOURNEY_1: 'DoveTopUpJourney1Screen',
  BUY_GARDENER_JOURNEY: 'DoveBuyGardenerScreen',
  CHECKIN_WATERING_JOURNEY: 'DoveCheckinWateringScreen',
  QUIZ_JOURNEY: 'DoveQuizJourneyScreen',
  SEASON_SAO_THUY_LAST: 'DoveSeasonSaoThuyLastJourneyScreen',
};

const GAMES = /^(HORRY_DOWN|KNIFE_SMASH|SPACE_QOZ)_JOURNEY_[12]$|^DZU_XUAN_JOURNEY_1$/;
/** Counted by the server while the user is elsewhere: this map opens their rewards. */
const isCountedElsewhere = (action: string) => GAMES.test(action) || action === 'TOP_UP_JOURNEY_1';

const selectBegun = ({ dove }: RootState) => dove.begunMissions;

/** The reward of a game or a top-up, as soon as it is counted, wherever the user is by then. */
function usePendingReward() {
  const dispatch = useAppDispatch();
  const journey = useJourneyMissions();
  const begun = useAppSelector(selectBegun);
  // The list as it stood at the last check: what was counted may have changed with a new one.
  const last = useRef(journey);

  const check = useEffectEvent(() => {
    const missionAction = last.current.journeyMissions[journey.finished - 1]?.missionAction;
    last.current = journey;
    if (!missionAction || !begun.includes(missionAction) || !isCountedElsewhere(missionAction)) return;
    NavigatorUtil.navigate('DoveCompleteMissionScreen', { missionAction });
    dispatch(endBegunMission(missionAction));
  });
  useEffect(() => check(), [journey.finished]);

  // A game that wasn't won before the map is left is given up; a top-up may still come.
  const { getState } = useStore<RootState>();
  useEffect(
    () => () => {
      for (const action of selectBegun(getState())) if (GAMES.test(action)) dispatch(endBegunMission(action));
    },
    [dispatch, getState],
  );
}

interface NodeProps {
  frame: Frame;
  number: number;
  state: NodeState;
  mission?: JourneyMission;
  selected: boolean;
  onSelect: () => void;
  onStart: (mission: JourneyMission) => void;
}

function IceNode({ frame, number, state, mission, selected, onSelect, onStart }: NodeProps) {
  const { icons, colors } = useAppTheme();
  const done = state === 'done';
  const says = { done: 'đã xong', current: 'đang chờ bạn', ahead: 'chưa mở', soon: 'sắp ra mắt' }[state];
  return (
    <View
      style={{
        position: 'absolute',
        left: frame.left,
        top: frame.top,
        zIndex: ICE.spots.length + 1 - number,
      }}
    >
      <DoveBannerButton
        width={frame.width}
        borderRadius={frame.width / 2}
        bgColor="transparent"
        accessibilityLabel={`Nhiệm vụ ${number}${mission?.name ? `: ${mission.name}` : ''}, ${says}`}
        banner={done ? icons.icDoveJourneyCompleteBg : icons.icDoveJourneyIncompleteBg}
        shadowColor={done ? colors.journeyCompletedShadowColor : colors.journeyIncompleteShadowColor}
        onPress={onSelect}
      >
        <View style={styles.face}>
          {state === 'current' && <View style={[styles.current, { borderRadius: frame.width / 2 }]} />}
          {done ? (
            <Image source={icons.icDoveMissionCompleteTick} style={styles.tick} />
          ) : (
            <AppText kind="titleS20" color="#FFFFFF" style={styles.number}>
              {number}
            </AppText>
          )}
          {state === 'soon' && <Image source={icons.icDoveLocked} style={styles.lock} />}
        </View>
      </DoveBannerButton>
      {selected && <IceTooltip frame={frame} state={state} mission={mission} onStart={onStart} />}
    </View>
  );
}

/** The ice season: down a mountain at night, in 21 missions. */
export default function DoveIceJourneyMissionScreen() {
  const dispatch = useAppDispatch();
  const focused = useIsFocused();
  const background = useJourneyMissionScreenBg();
  const { SLEEP_STATUS } = useMyPako();
  const { journeyMissions, finished } = useJourneyMissions();
  const [selected, setSelected] = useState(-1);
  const { images } = useAppTheme();
  useFreshProgress();
  usePendingReward();

  useEffect(() => {
    if (finished >= 0 && finished < ICE.spots.length) setSelected(finished + 1);
  }, [finished, focused]);

  const stateOf = (number: number): NodeState => {
    if (number <= finished) return 'done';
    if (number > journeyMissions.length) return 'soon';
    return number === finished + 1 ? 'current' : 'ahead';
  };

  const start = ({ missionAction }: JourneyMission) => {
    if (SLEEP_STATUS !== 'AWAKE') return showDoveSleepingDialog(SLEEP_STATUS);
    void DoveApi.doMission({ missionAction });
    if (missionAction === 'FEED_PAKO_JOURNEY') {
      // The home shows the mascot as the phone knows it: it must hear of the hunger.
      void dispatch(thunkPakoHungry()).then(() => dispatch(thunkGetDoveUser()));
    }
    if (Object.hasOwn(MissionActionRoutes, missionAction))
      NavigatorUtil.navigate(MissionActionRoutes[missionAction] as 'DoveFeedPakoScreen');
  };

  return (
    <JourneyMap
      place="ice"
      layout={ICE}
      finished={finished}
      rest={1 / 3}
      grounds={background ? ['img_journey_mission_bg'] : []}
      path="img_dove_journey_path"
      banner={images.img_journey_mission_banner}
      node={(index, frame) => (
        <IceNode
          key={index}
          frame={frame}
          number={index + 1}
          state={stateOf(index + 1)}
          mission={journeyMissions[index]}
          selected={selected === index + 1}
          onSelect={() => setSelected(index + 1)}
          onStart={start}
        />
      )}
    >
      <Pressable accessible={false} style={styles.calm} onPress={() => setSelected(-1)} />
    </JourneyMap>
  );
}

const styles = StyleSheet.create({
  calm: { ...StyleSheet.absoluteFill, cursor: 'auto' as 'pointer' },
  face: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  current: {
    ...StyleSheet.absoluteFill,
    margin: 3,
    backgroundColor: '#E31D93',
    boxShadow: 'inset 0 4px 8px rgba(255,200,240,0.9)',
  },
  tick: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  number: {
    textShadowColor: 'rgba(40,50,140,0.7)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 2,
  },
  lock: { position: 'absolute', width: 20, height: 20 },
});
