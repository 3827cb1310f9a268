import { useEffect, useState } from 'react';
import { Image, StyleSheet, View, type ImageRequireSource } from 'react-native';
import { Const } from '@/constants/Const';
import { useInView } from '@/hooks/useInView';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import AppText from '@/shared/components/text/AppText';
import type { JourneyMission } from '@/store/dove/DoveSlice';
import { useAppSelector } from '@/store/hooks';
import { face } from '@/theme/Font';
import { useAppTheme } from '@/theme/useAppTheme';
import { formatCurrency } from '@/utils/formatCurrency';
import { readDate } from '@/utils/readDate';
import { serverNow } from '@/utils/serverTime';
import { zeroPad } from '@/utils/zeroPad';
import type { Frame } from './JourneyMap';
import { REWARD_CARD, rewardCardLeft } from './layouts';
import { rewardsOf } from './rewardsOf';

const HOUR = 3600;
/** Whole hours before the start during which the clock runs. */
const CLOCK = 48;
const FIRST_LAND = 10;

const secondsTo = (time: string | null | undefined) => {
  const date = readDate(time);
  return date ? Math.max(0, Math.floor((date.valueOf() - serverNow()) / 1000)) : 0;
};

const hasPassed = (time: string | null | undefined) => {
  const date = readDate(time);
  return Boolean(date && date.valueOf() < serverNow());
};

/** Seconds until the mission opens; 0 when nobody waits for it. They run during the last two days; before, the days stay as they were first read. */
function useOpening(startTime: string | null | undefined, waits: boolean) {
  const inView = useInView();
  const [left, setLeft] = useState(() => secondsTo(startTime));
  const ticks = waits && left > 0 && Math.floor(left / HOUR) <= CLOCK;
  useEffect(() => setLeft(secondsTo(startTime)), [startTime]);
  useEffect(() => {
    if (!ticks || !inView) return undefined;
    setLeft(secondsTo(startTime));
    const timer = setInterval(() => setLeft(secondsTo(startTime)), 1000);
    return () => clearInterval(timer);
  }, [ticks, inView, startTime]);
  return waits ? left : 0;
}

function ComingSoon({ left }: { left: number }) {
  const { images } = useAppTheme();
  const hours = Math.floor(left / HOUR);
  const groups = [hours, Math.floor((left % HOUR) / 60), left % 60].map((part) => zeroPad(part, 2));
  return (
    <View role="timer" aria-label={`Mở sau ${groups.join(':')}`} style={styles.soon}>
      <Image source={images.imgDoveCultureComingSoonBg} style={styles.fill} />
      <AppText kind="primaryS12" color="#FFFFFF" style={styles.soonTitle}>
        Coming soon
      </AppText>
      {hours <= CLOCK ? (
        <View style={styles.clock}>
          {groups.map((group, at) => (
            <View key={at} style={styles.clock}>
              {at > 0 && (
                <AppText kind="primaryS12" color="#FFFFFF" style={styles.digitText}>
                  :
                </AppText>
              )}
              {group.split('').map((digit, place) => (
                <View key={place} style={styles.digit}>
                  <AppText kind="primaryS12" color="#28187E" style={styles.digitText}>
                    {digit}
                  </AppText>
                </View>
              ))}
            </View>
          ))}
        </View>
      ) : (
        <AppText kind="primaryS12" color="#FFFFFF" style={styles.soonTitle}>
          {`${Math.ceil(hours / 24)} ngày nữa`}
        </AppText>
      )}
    </View>
  );
}

/** What the current mission brings, and the way to it. */
function RewardCard({
  mission,
  index,
  left,
  onStart,
}: {
  mission: JourneyMission;
  index: number;
  left: number;
  onStart: () => void;
}) {
  const { icons, images } = useAppTheme();
  const items = useAppSelector(({ dove }) => dove.allItems);
  const { coin, badges, boxes, costumes } = rewardsOf(mission, items ?? []);
  const chips = [
    { picture: icons.icDoveClothes, count: costumes },
    { picture: icons.icDoveCoin, count: coin },
    { picture: icons.icDoveBadges, count: badges },
    { picture: icons.icDoveBoxes, count: boxes },
  ].filter(({ count }) => count);
  return (
    <View style={[styles.card, { left: rewardCardLeft(index, Const.fullScreenWidth) - left }]}>
      <Image source={images.imgDoveMissionCultureTooltipBg} resizeMode="stretch" style={styles.fill} />
      <AppText kind="titleS14" color="#FFFFFF">
        Phần thưởng
      </AppText>
      <View style={styles.chips}>
        {chips.map(({ picture, count }) => (
          <View key={picture} style={styles.chip}>
            <Image source={picture} resizeMode="contain" style={styles.picture} />
            <AppText kind="primaryS12" color="#FFFFFF">{`+${formatCurrency(count, true)}`}</AppText>
          </View>
        ))}
      </View>
      <AppText kind="titleS14" color="#7DF6C8" center numberOfLines={2} style={styles.name}>
        {mission.name}
      </AppText>
      {mission.description ? (
        <AppText kind="secondary" color="#FFFFFF" center numberOfLines={3}>
          {mission.description}
        </AppText>
      ) : null}
      <DovePrimaryButton
        title="Chơi ngay"
        width={92}
        height={26}
        delta={2}
        titleStyle={styles.play}
        onPress={onStart}
      />
    </View>
  );
}

function TitleCard({ name }: { name: string }) {
  const { images } = useAppTheme();
  return (
    <View style={styles.title}>
      <Image source={images.imgDoveMissionCultureTitleBg} resizeMode="stretch" style={styles.fill} />
      <AppText kind="titleS14" color="#FFFFFF" center numberOfLines={2} style={styles.name}>
        {name}
      </AppText>
    </View>
  );
}

interface Props {
  index: number;
  frame: Frame;
  mission?: JourneyMission;
  finished: number;
  /** Whether its card is open. */
  shown: boolean;
  onShow: () => void;
  onStart: (mission: JourneyMission) => void;
}

interface ItemProps {
  frame: Frame;
  art: ImageRequireSource;
  number: string;
  label: string;
  onPress?: () => void;
}

/** The node itself: a drum of the first land, a flower of the second. */
const RenderItem = ({ frame, art, number, label, onPress }: ItemProps) => (
  <DovePrimaryButton
    accessibilityLabel={label}
    width={frame.width}
    height={frame.height}
    borderRadius={0}
    bgColor="transparent"
    shadowColor="transparent"
    showInsetShadow={false}
    onPress={onPress}
  >
    <Image source={art} resizeMode="contain" style={styles.fill} />
    <AppText color="#FFFFFF" center style={styles.number}>
      {number}
    </AppText>
  </DovePrimaryButton>
);

const LOOKS = {
  done: { art: 'CompleteBg', says: 'đã xong' },
  locked: { art: 'IncompleteBg', says: 'chưa mở' },
  open: { art: 'Bg', says: 'đang chờ bạn' },
} as const;

/** A mission of the culture map with its card above it, or the clock below it while it isn't open yet. */
export default function RenderMissionItem({
  index,
  frame,
  mission,
  finished,
  shown,
  onShow,
  onStart,
}: Props) {
  const { icons } = useAppTheme();
  const { startTime, endTime } = mission ?? {};
  const done = finished > index;
  const left = useOpening(startTime, !done);
  const locked = !mission || index > finished || left > 0 || hasPassed(endTime);
  const { art, says } = LOOKS[done ? 'done' : locked ? 'locked' : 'open'];
  const land = index < FIRST_LAND ? 'P1' : 'P2';
  const number = zeroPad(index + 1, 2);

  return (
    <View style={[styles.node, frame, { zIndex: index + 1 }]}>
      <RenderItem
        frame={frame}
        art={icons[`icDoveCulture${land}${art}`]}
        number={number}
        label={`Nhiệm vụ ${number}${mission?.name ? `: ${mission.name}` : ''}, ${says}`}
        onPress={locked ? undefined : onShow}
      />
      {shown &&
        !locked &&
        (done ? (
          <TitleCard name={mission.name} />
        ) : (
          <RewardCard mission={mission} index={index} left={frame.left} onStart={() => onStart(mission)} />
        ))}
      {left > 0 && <ComingSoon left={left} />}
    </View>
  );
}

const styles = StyleSheet.create({
  node: { position: 'absolute' },
  fill: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' },
  number: {
    fontSize: 20,
    lineHeight: 24,
    ...face('semiBold'),
    textShadowColor: 'rgba(60,20,40,0.8)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 3,
  },
  card: {
    position: 'absolute',
    bottom: '100%',
    width: REWARD_CARD,
    minHeight: 190,
    alignItems: 'center',
    gap: 6,
    paddingTop: 14,
    paddingBottom: 26,
    paddingHorizontal: 14,
  },
  chips: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    paddingVertical: 6,
    borderRadius: 14,
    backgroundColor: 'rgba(27,18,104,0.45)',
  },
  chip: { alignItems: 'center' },
  picture: { width: 24, height: 24 },
  name: { fontSize: 13, lineHeight: 17 },
  play: { fontSize: 12 },
  title: {
    position: 'absolute',
    bottom: '100%',
    left: -17,
    width: 124,
    minHeight: 70,
    alignItems: 'center',
    justifyContent: 'center',
    paddingBottom: 14,
    paddingHorizontal: 12,
  },
  soon: {
    position: 'absolute',
    top: '100%',
    left: -29,
    width: 148,
    height: 42,
    paddingLeft: 46,
    paddingTop: 7,
  },
  soonTitle: { lineHeight: 15 },
  clock: { flexDirection: 'row', gap: 1 },
  digit: { width: 11, height: 14, alignItems: 'center', borderRadius: 2, backgroundColor: '#FFFFFF' },
  digitText: { lineHeight: 14, fontSize: 11 },
});
