import { useIsFocused } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { Const } from '@/constants/Const';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { DoveApi } from '@/services/api/DoveApi';
import DoveBannerButton from '@/shared/components/buttons/DoveBannerButton';
import { showDoveSleepingDialog } from '@/shared/components/dialog/dialogs';
import AppText from '@/shared/components/text/AppText';
import { setPendingCompleteMission, type JourneyMission } from '@/store/dove/DoveSlice';
import { useJourneyMissions, useMyPako } from '@/store/dove/selectors';
import { useJourneyMissionScreenBanner } from '@/store/dove/season';
import { useAppDispatch } from '@/store/hooks';
import type { IconName } from '@/theme/AppTheme';
import { useAppTheme } from '@/theme/useAppTheme';
import { ComingSoonPopup, FestivalMissionPopup } from './FestivalPopups';
import JourneyMap, { type Frame } from './JourneyMap';
import { FESTIVAL } from './layouts';
import { useCleanStart, useFreshProgress, useNewRewards } from './useProgress';

const UNIT = Const.fullScreenWidth / FESTIVAL.width;
const COUNT = FESTIVAL.spots.length;

interface Look {
  /** Its last node. */
  until: number;
  done: IconName;
  ahead: IconName;
  current: IconName;
  /** Width of the picture and the middle of its number, in units of the map. */
  size: { current: [width: number, x: number, y: number]; other: [width: number, x: number, y: number] };
}

/** The three feasts hang out their own lights. */
const LOOKS: Look[] = [
  {
    until: 6,
    done: 'icDoveFestivalJourneyCompleteBg',
    ahead: 'icDoveFestivalJourneyIncompleteBg',
    current: 'icDoveFestivalCurrentMissonBg',
    size: { current: [94, 47, 38], other: [60, 30, 32] },
  },
  {
    until: 16,
    done: 'icDoveFestivalTetCompleteBg',
    ahead: 'icDoveFestivalTetIncompleteBg',
    current: 'icDoveFestivalTetMissionBg',
    size: { current: [114, 68, 40], other: [94, 40, 30] },
  },
  {
    until: COUNT,
    done: 'icDoveFestivalValentineCompleteBg',
    ahead: 'icDoveFestivalValentineIncompleteBg',
    current: 'icDoveFestivalValentineMissionBg',
    size: { current: [81, 32, 44], other: [71, 36, 36] },
  },
];

/** Dark enough for white words on every street; the next mission's name is lit. */
const PLATE = ['rgba(84,26,122,0.9)', 'rgba(50,14,94,0.9)'] as const;
const NEXT = ['#E31D93', '#B61A78'] as const;

interface NodeProps {
  frame: Frame;
  number: number;
  mission?: JourneyMission;
  finished: number;
  onPress: () => void;
}

function FestivalMissionNode({ frame, number, mission, finished, onPress }: NodeProps) {
  const { icons } = useAppTheme();
  const look = LOOKS.find(({ until }) => number <= until)!;
  const done = finished >= number;
  const current = finished === number - 1 && Boolean(mission);
  const [width, x, y] = look.size[current ? 'current' : 'other'].map((units) => units * UNIT);
  const picture = icons[done ? look.done : current ? look.current : look.ahead];
  // A name runs away from its node, to the side with more room.
  const toRight = frame.left + frame.width / 2 < Const.fullScreenWidth / 2;
  const middle = frame.left + frame.width / 2;
  const room = (toRight ? Const.fullScreenWidth - middle : middle) - 12;
  const says = done ? 'đã xong' : !mission ? 'sắp ra mắt' : current ? 'đang chờ bạn' : 'chưa mở';

  return (
    <View style={[styles.node, frame, { zIndex: COUNT + 1 - number }]}>
      {mission && (
        <View
          style={[
            styles.band,
            { width: room },
            toRight ? { left: frame.width / 2 } : { right: frame.width / 2 },
          ]}
        >
          <Pressable accessible={false} style={toRight ? styles.start : styles.end} onPress={onPress}>
            <LinearGradient
              colors={current ? NEXT : PLATE}
              style={[
                styles.plate,
                toRight ? { paddingLeft: width / 2 + 6 } : [styles.back, { paddingRight: width / 2 + 6 }],
              ]}
            >
              <AppText
                kind="titleS14"
                color="#FFFFFF"
                numberOfLines={2}
                style={[styles.name, !toRight && styles.right]}
              >
                {mission.name}
              </AppText>
              {current && (
                <Image
                  source={icons.icPlay}
                  resizeMode="contain"
                  style={[styles.play, toRight ? { marginRight: -8 } : { marginLeft: -8 }]}
                />
              )}
            </LinearGradient>
          </Pressable>
        </View>
      )}
      <DoveBannerButton
        banner={picture}
        width={width}
        delta={0}
        borderRadius={0}
        bgColor="transparent"
        shadowColor="transparent"
        accessibilityLabel={`Nhiệm vụ ${number}${mission ? `: ${mission.name}` : ''}, ${says}`}
        onPress={onPress}
      >
        {mission ? (
          <AppText
            kind="titleS18"
            color="#FFFFFF"
            center
            style={[styles.number, { left: x - 16, top: y - 12 }]}
          >
            {number}
          </AppText>
        ) : (
          <Image source={icons.icDoveLocked} style={styles.lock} />
        )}
      </DoveBannerButton>
    </View>
  );
}

/** The festival season: lantern streets at dusk, from Christmas over the new year to Valentine. */
export default function DoveFestivalJourneyMissionScreen() {
  const dispatch = useAppDispatch();
  const focused = useIsFocused();
  const { SLEEP_STATUS } = useMyPako();
  const { images } = useAppTheme();
  const banner = useJourneyMissionScreenBanner();
  const { journeyMissions, finished } = useJourneyMissions();
  const [selected, setSelected] = useState<JourneyMission | null>(null);
  const [soon, setSoon] = useState(false);
  useCleanStart();
  useFreshProgress();
  useNewRewards((before, now) => now > before);

  const touch = (mission: JourneyMission | undefined) =>
    NavigatorUtil.checkLoggedUser(() => {
      if (SLEEP_STATUS !== 'AWAKE') showDoveSleepingDialog(SLEEP_STATUS);
      else if (mission) setSelected(mission);
      else setSoon(true);
    });

  const start = ({ missionAction }: JourneyMission) => {
    setSelected(null);
    void DoveApi.doMission({ missionAction });
    dispatch(setPendingCompleteMission(missionAction));
    NavigatorUtil.openMissionJourney(missionAction);
  };

  return (
    <>
      <JourneyMap
        place="festival"
        layout={FESTIVAL}
        finished={finished}
        rest={1 / 3}
        grounds={[
          'img_festival_journey_mission_bg_1',
          'img_festival_journey_mission_bg_2',
          'img_festival_journey_mission_bg_3',
        ]}
        path="img_festival_journey_path"
        banner={banner ? { uri: banner } : images.img_journey_mission_banner}
        node={(index, frame) => (
          <FestivalMissionNode
            key={index}
            frame={frame}
            number={index + 1}
            mission={journeyMissions[index]}
            finished={finished}
            onPress={() => touch(journeyMissions[index])}
          />
        )}
      />
      {focused && selected && (
        <FestivalMissionPopup
          mission={selected}
          finished={finished}
          onStart={() => start(selected)}
          onClose={() => setSelected(null)}
        />
      )}
      {focused && soon && <ComingSoonPopup onClose={() => setSoon(false)} />}
    </>
  );
}

const styles = StyleSheet.create({
  node: { position: 'absolute', alignItems: 'center', justifyContent: 'center' },
  band: { position: 'absolute', top: 0, bottom: 0, justifyContent: 'center', pointerEvents: 'box-none' },
  start: { alignSelf: 'flex-start' },
  end: { alignSelf: 'flex-end' },
  plate: {
    minHeight: 36,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 6,
    paddingHorizontal: 16,
    borderRadius: 18,
  },
  back: { flexDirection: 'row-reverse' },
  name: { flexShrink: 1 },
  right: { textAlign: 'right' },
  play: { width: 24, height: 24, tintColor: '#FFFFFF' },
  number: {
    position: 'absolute',
    width: 32,
    lineHeight: 24,
    textShadowColor: 'rgba(60,10,60,0.75)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 3,
  },
  lock: { position: 'absolute', width: 20, height: 20 },
});
