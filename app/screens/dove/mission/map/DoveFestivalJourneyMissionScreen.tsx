import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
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

/** From the words to the ribbon's end, which is cut in. */
const END = 26;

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

interface NodeProps {
  frame: Frame;
  number: number;
  mission?: JourneyMission;
  finished: number;
}

/** What a node shows, and the measures of its picture on this screen. */
function lookOf({ number, mission, finished }: NodeProps) {
  const look = LOOKS.find(({ until }) => number <= until)!;
  const done = finished >= number;
  const current = finished === number - 1 && Boolean(mission);
  const [width, x, y] = look.size[current ? 'current' : 'other'].map((units) => units * UNIT);
  return { done, current, width, x, y, picture: done ? look.done : current ? look.current : look.ahead };
}

/**
 * A mission's name, under the road: it runs away from its node on a ribbon, to the side with more room. The ribbon's
 * picture is longer than any name: its end with the notch is shown, the rest is cut off behind the node.
 */
function NameBand(props: NodeProps) {
  const { images } = useAppTheme();
  const { frame, mission } = props;
  const { left, top, width, height } = frame;
  const toRight = left + width / 2 < Const.fullScreenWidth / 2;
  const band = (width * 230) / 48;
  // The band's picture has an empty rim all around, except at its far end.
  const rim = height / 6;
  const look = lookOf(props);
  const inset = look.width - width / 2;
  // The words end 12 before the band or the screen does; the ribbon may run over either.
  const free = toRight ? Const.fullScreenWidth - left : left + width;
  const room = Math.min(band, free) - 12 + END - width / 2;
  const side = toRight ? 'left' : 'right';
  const start = (toRight ? left : Const.fullScreenWidth - left - width) + width / 2;

  return (
    <>
      <Image
        source={images.img_festival_name_band}
        resizeMode="stretch"
        style={[
          styles.band,
          {
            top: top - rim,
            left: toRight ? left - rim : left + width - band,
            width: band + rim,
            height: height + 2 * rim,
          },
          !toRight && styles.mirrored,
        ]}
      />
      {/* Its node tells it, too. */}
      <View aria-hidden style={[styles.name, { top, height, maxWidth: room, [side]: start }]}>
        <View style={[styles.ribbon, toRight ? { paddingLeft: inset } : { paddingRight: inset }]}>
          <View style={[styles.cut, !toRight && styles.mirrored]}>
            <Image
              source={images[look.current ? 'img_festival_name_ribbon_current' : 'img_festival_name_ribbon']}
              resizeMode="stretch"
              style={styles.whole}
            />
          </View>
          <AppText even kind="titleS14" color="#FFFFFF" numberOfLines={2} style={!toRight && styles.right}>
            {mission?.name}
          </AppText>
        </View>
      </View>
    </>
  );
}

function FestivalMissionNode({ onPress, ...props }: NodeProps & { onPress: () => void }) {
  const { icons } = useAppTheme();
  const { frame, number, mission } = props;
  const { done, current, width, x, y, picture } = lookOf(props);
  const says = done ? 'đã xong' : !mission ? 'sắp ra mắt' : current ? 'đang chờ bạn' : 'chưa mở';

  return (
    <View style={[styles.node, frame, { zIndex: COUNT + 1 - number }]}>
      <DoveBannerButton
        banner={icons[picture]}
        width={width}
        delta={0}
        borderRadius={0}
        bgColor="transparent"
        shadowColor="transparent"
        accessibilityLabel={`Nhiệm vụ ${number}${mission?.name ? `: ${mission.name}` : ''}, ${says}`}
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
        marks={(frames) =>
          frames
            .slice(0, journeyMissions.length)
            .map((frame, index) => (
              <NameBand
                key={index}
                frame={frame}
                number={index + 1}
                mission={journeyMissions[index]}
                finished={finished}
              />
            ))
        }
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
  band: { position: 'absolute' },
  mirrored: { transform: [{ scaleX: -1 }] },
  name: { position: 'absolute', justifyContent: 'center' },
  ribbon: {
    minHeight: 37,
    justifyContent: 'center',
    paddingTop: 3,
    paddingBottom: 6,
    paddingHorizontal: END,
  },
  cut: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  whole: { position: 'absolute', top: 0, right: 0, width: 320, height: '100%' },
  right: { textAlign: 'right' },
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
