import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const, IS_SHORT } from '@/constants/Const';
import { useLaterMove } from '@/hooks/useLaterMove';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import { device } from '@/platform/device';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { DoveUtils } from '@/services/api/DoveApi';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import { lazyPart } from '@/shared/components/layout/lazyPart';
import RewardTiles, { type Prize } from '@/shared/components/mission/RewardTiles';
import { cutAbove } from '@/shared/components/mission/seasonPicture';
import AppText from '@/shared/components/text/AppText';
import { DoveActions } from '@/store/dove/DoveSlice';
import { isMissionDone } from '@/store/dove/isMissionDone';
import { latestProgress } from '@/store/dove/latestProgress';
import { useCompleteMissionBg } from '@/store/dove/season';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';
import { keepEnd } from '@/utils/keepEnd';
import { recordCTEvent } from '@/utils/recordCTEvent';
import { today } from '@/utils/vietnamTime';
import { VirtualCurrencyCoinEarned } from '@/utils/virtualCurrency';

const Celebration = lazyPart(() => import('@/shared/components/mission/Celebration'));

/** The festival's three feasts end with a story. */
const STORIES: Record<string, 'DoveEndChristmasScreen' | 'DoveEndTetScreen' | 'DoveEndValentineScreen'> = {
  FESTIVAL_JOURNEY_6: 'DoveEndChristmasScreen',
  FESTIVAL_JOURNEY_16: 'DoveEndTetScreen',
  FESTIVAL_JOURNEY_21: 'DoveEndValentineScreen',
};

const SOURCES: Record<string, string> = {
  CHAT_FRIEND: 'DM chat',
  DECISION_MAKER: 'DM tin hieu zu tru',
  DIEM_DANH: 'DM diem danh',
};
/** The day's actions, as the reports name them. */
const DAILY: Record<string, [type: string, action: string]> = {
  CHAT_FRIEND: ['Pet', 'tuong_tac'],
  DECISION_MAKER: ['Pako', 'don_nhan_thong_diep'],
  CHECK_MOOD: ['Pako', 'check_mood'],
  DIEM_DANH: ['Pako', 'check_mood'],
};

const isCostume = (id: string) => DoveUtils.getItemType(id) === 'COSTUME';

/** The mission of an action, and what the user has done of it. */
function useMission(missionAction: string | undefined) {
  const mission = useAppSelector(({ dove }) =>
    dove.missions?.find((one) => one.missionAction === missionAction),
  );
  const progress = useAppSelector(({ dove }) => latestProgress(dove.userMissions, mission?.missionId));
  return { mission, progress };
}
type Found = ReturnType<typeof useMission>;

/** What it brings: coins for every day of a streak, all else when the whole mission is done. */
function usePrizes({ mission, progress }: Found): Prize[] {
  const { images, colors } = useAppTheme();
  const badges = useAppSelector(({ dove }) => dove.badges);
  const items = useAppSelector(({ dove }) => dove.allItems);
  if (!mission) return [];
  const { coin, badgeIds, giftBoxIds, itemIds } = mission;
  const prizes: Prize[] = [];
  if (Number(coin)) {
    const picture = images.img_mission_reward_coin;
    prizes.push({ kind: 'coin', picture, count: Number(coin), color: colors.completeMissionCoinMainColor });
  }
  if (!progress?.isCompleted) return prizes;
  const color = colors.completeMissionBoxMainColor;
  const box = images.img_mission_reward_box;
  if (Array.isArray(badgeIds) && badgeIds.length) {
    const ids = badgeIds.map(String);
    const image = badges?.find(({ badgeId }) => ids.includes(String(badgeId)))?.image;
    prizes.push({
      kind: 'badge',
      picture: image ? { uri: image } : box,
      count: badgeIds.length,
      color,
      inset: 10,
    });
  }
  if (Array.isArray(giftBoxIds) && giftBoxIds.length)
    prizes.push({ kind: 'box', picture: box, count: giftBoxIds.length, color });
  const costumes = Array.isArray(itemIds) ? itemIds.filter(isCostume) : [];
  if (costumes.length) {
    const worn = items?.find(
      ({ itemType, itemCode }) => itemType === 'COSTUME' && costumes.includes(itemCode ?? ''),
    );
    const url = worn?.image?.[0]?.url;
    const picture = url ? { uri: url } : images.img_mission_reward_costume;
    prizes.push({ kind: 'costume', picture, count: costumes.length, color });
  }
  return prizes;
}

/** Reports what was earned, each event once for every opening, also when the lists come anew meanwhile. */
function useReports(missionAction: string | undefined, { mission, progress }: Found) {
  const told = useRef(new Set<string>());
  const once = (rule: string, report: () => void) => {
    const key = `${rule} ${missionAction}`;
    if (told.current.has(key)) return;
    told.current.add(key);
    report();
  };
  const coin = Number(mission?.coin) || 0;
  const streak = progress?.streak ?? 0;

  const reportAction = useEffectEvent((action: string) =>
    once('action', () => {
      if (coin) VirtualCurrencyCoinEarned(coin, SOURCES[action] ?? 'DM check mood');
      if (!Object.hasOwn(DAILY, action)) return;
      const [type, type_of_action] = DAILY[action];
      if (action === 'CHECK_MOOD') recordCTEvent('Streak_Completed', { type, day: streak });
      recordCTEvent('Daily_Action_Completed', { type_of_streak: type, type_of_action });
    }),
  );
  const reportSeason = useEffectEvent((action: string) => {
    if (coin && /CULTURE|FESTIVAL/.test(action))
      once('season', () => VirtualCurrencyCoinEarned(coin, 'mission'));
  });
  useEffect(() => {
    if (progress && missionAction) reportAction(missionAction);
  }, [progress, missionAction]);
  useEffect(() => {
    if (mission && missionAction) reportSeason(missionAction);
  }, [mission, missionAction]);
}

/** The end of every mission: what it earned, and the way on. */
export default function DoveCompleteMissionScreen({ route }: ScreenProps<'DoveCompleteMissionScreen'>) {
  const { missionAction, isClaimed = false } = route.params ?? {};
  const dispatch = useAppDispatch();
  const later = useLaterMove();
  const { images, colors } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const background = useCompleteMissionBg();
  const found = useMission(missionAction);
  useReports(missionAction, found);

  useEffect(() => {
    if (missionAction) dispatch(DoveActions.noteReward(missionAction));
  }, [dispatch, missionAction]);

  // After a refusal the list comes anew, be it before this screen is drawn: there is nothing to take.
  const [day] = useState(today);
  const isCounted = useAppSelector(({ dove }) => isMissionDone(dove, missionAction ?? '', day));
  const wasCounted = useRef(isClaimed);
  useEffect(() => {
    const isRefused = wasCounted.current && !isCounted;
    wasCounted.current = isCounted;
    if (!isRefused || !missionAction) return;
    dispatch(DoveActions.takeRewardBack(missionAction));
    later(() => NavigatorUtil.goBack());
  }, [dispatch, isCounted, later, missionAction]);

  const take = () => {
    const story = found.mission && STORIES[found.mission.missionAction];
    if (story) NavigatorUtil.replace(story);
    else NavigatorUtil.goBack();
  };

  return (
    <DoveBackground backgroundImage={background} backgroundImageStyle={cutAbove(100)}>
      {device.os === 'ios' && <Celebration />}
      <DoveHeader backgroundColor="transparent" />
      <ScrollView
        showsVerticalScrollIndicator={false}
        style={IS_SHORT && styles.beside}
        contentContainerStyle={{ paddingBottom: bottom + 20 }}
      >
        <ErrorableImage source={images.img_star_complete_mission} width={STARS} style={styles.stars} />
        <AppText
          kind="titleS20"
          center
          role="heading"
          style={[
            styles.title,
            {
              color: colors.completeMissionTitleColor,
              textShadowColor: colors.completeMissionTitleShadowColor,
            },
          ]}
        >
          {keepEnd('Yay! Bạn đã hoàn thành nhiệm vụ')}
        </AppText>
        <RewardTiles prizes={usePrizes(found)} />
        <AppText color="#FFFFFF" center style={styles.line}>
          {keepEnd('Bạn đã nhận được phần thưởng hoàn thành nhiệm vụ')}
        </AppText>
        <DovePrimaryButton
          title="Nhận"
          height={44}
          width={WIDTH - 60}
          delta={4}
          style={styles.button}
          onPress={take}
        />
      </ScrollView>
    </DoveBackground>
  );
}

const WIDTH = Const.fullScreenWidth;
const STARS = IS_SHORT ? 170 : Math.min(304, WIDTH - 40);

const styles = StyleSheet.create({
  beside: { marginTop: -44 },
  stars: { alignSelf: 'center' },
  title: {
    marginHorizontal: 60,
    marginTop: IS_SHORT ? 4 : 8,
    marginBottom: IS_SHORT ? 12 : 20,
    textShadowOffset: { width: 1, height: 1.5 },
    textShadowRadius: 0.5,
  },
  line: { marginTop: IS_SHORT ? 12 : 20, marginHorizontal: 30 },
  // Pako stands below it.
  button: { alignSelf: 'center', marginTop: 20 },
});
