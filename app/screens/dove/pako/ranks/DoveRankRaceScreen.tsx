import { LinearGradient } from 'expo-linear-gradient';
import { useCallback, useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import { useToday } from '@/hooks/useToday';
import { DoveApi } from '@/services/api/DoveApi';
import type { RankRace } from '@/services/api/DoveApi';
import { isSuccess } from '@/services/http/isSuccess';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import { useSoftTop } from '@/shared/components/layout/useSoftTop';
import LoadFailed from '@/shared/components/lists/LoadFailed';
import ServerList from '@/shared/components/lists/ServerList';
import DoveBarIndicator from '@/shared/components/progress/DoveBarIndicator';
import AppText from '@/shared/components/text/AppText';
import { useAvatar } from '@/store/account/selectors';
import { thunkGetRankRaces } from '@/store/dove/operations';
import { useDoveRankRaceScreenBg } from '@/store/dove/season';
import { useRankRaces } from '@/store/dove/selectors';
import { useAppDispatch } from '@/store/hooks';
import { useAppTheme } from '@/theme/useAppTheme';
import OwnRow, { OWN_ROW } from './OwnRow';
import Podium from './Podium';
import RaceCarousel from './RaceCarousel';
import { raceStatus } from './raceStatus';
import RankItem, { ROW } from './RankItem';
import RulesSheet from './RulesSheet';
import { useRanking, type Placed } from './useRanking';

const SEGMENT = 24;

const NONE: RankRace[] = [];

/** The races for coins, and who leads in each of them. */
export default function DoveRankRaceScreen() {
  const dispatch = useAppDispatch();
  const { colors, icons, images } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const ground = useDoveRankRaceScreenBg();
  const avatar = useAvatar();
  const races = useRankRaces() ?? NONE;
  const [index, setIndex] = useState(0);
  const [isOpen, setIsOpen] = useState(false);
  const { style, onScroll } = useSoftTop();
  const [failed, setFailed] = useState(false);

  const load = useCallback(async () => {
    setFailed(false);
    const reply = await dispatch(thunkGetRankRaces()).unwrap();
    setFailed(!isSuccess(reply));
  }, [dispatch]);
  useEffect(() => void load(), [load]);

  const race = races[index];
  const code = race?.rankRaceCode ?? '';
  const { list, own } = useRanking(code, (page, limit) => DoveApi.getRankRaceDetail(code, page, limit));
  useToday();
  const status = raceStatus(race, own);
  const { position } = own;
  const drawRow = useCallback(
    (row: Placed) => <RankItem row={row} place={row.place} myPlace={position ?? -1} race />,
    [position],
  );
  const nobody = <Image source={images.img_dove_bxh_bg} resizeMode="contain" style={styles.nobody} />;

  return (
    <DoveBackground backgroundImage={ground} fromTop>
      <DoveHeader
        headerText="Bảng xếp hạng"
        backgroundColor="transparent"
        rightIcon={race?.description ? icons.icContract : undefined}
        rightIconColor="#FFFFFF"
        rightLabel="Thể lệ"
        onPressRightIcon={() => setIsOpen(true)}
      />
      {!races.length && failed ? (
        <LoadFailed
          onBlue
          message={'Chưa tải được các giải đua.\nBạn thử lại sau ít phút nhé.'}
          onAgain={() => void load()}
        />
      ) : (
        <ServerList
          style={style}
          onScroll={onScroll}
          list={list}
          row={drawRow}
          rowHeight={ROW}
          gap={8}
          onBlue
          empty={nobody}
          header={
            <View style={styles.head}>
              <RaceCarousel races={races} index={index} onIndex={setIndex} />
              {races.length > 0 && (
                <View style={[styles.track, { width: SEGMENT * races.length }]}>
                  <DoveBarIndicator
                    index={index}
                    length={races.length}
                    width={SEGMENT}
                    style={styles.segment}
                  >
                    <LinearGradient
                      colors={[
                        colors.progressBarGradient?.[0] ?? '#FFFFFF',
                        colors.progressBarGradient?.[1] ?? '#FFFFFF',
                      ]}
                      start={START}
                      end={END}
                      style={StyleSheet.absoluteFill}
                    />
                  </DoveBarIndicator>
                </View>
              )}
              <AppText accessibilityRole="header" color="#FFFFFF" kind="titleS20" center style={styles.name}>
                {race?.name}
              </AppText>
              {status ? (
                <View style={styles.status}>
                  <AppText color="#FFFFFF">{status}</AppText>
                  <Image source={icons.icDoveRankTimer} style={styles.timer} />
                </View>
              ) : null}
              {list.rows.length > 0 && (
                <Podium
                  key={code}
                  rows={list.rows}
                  picture={images.img_dove_bxh_hall_of_fame_bg}
                  lowPicture={images.img_dove_bxh_hall_of_fame_low_bg}
                />
              )}
            </View>
          }
          contentStyle={[styles.content, { paddingBottom: bottom + OWN_ROW }]}
        />
      )}
      {list.rows.length > 0 && <OwnRow race place={position} coins={own.displayCoin ?? 0} avatar={avatar} />}
      <RulesSheet visible={isOpen} rules={race?.description} onClose={() => setIsOpen(false)} />
    </DoveBackground>
  );
}

const [START, END] = [
  { x: 0, y: 0 },
  { x: 1, y: 0 },
];

const GAP = 9;

const styles = StyleSheet.create({
  content: { paddingTop: 0 },
  head: { alignItems: 'center', marginHorizontal: -20 },
  track: {
    height: 6,
    marginTop: GAP,
    borderRadius: 3,
    backgroundColor: 'rgba(255,255,255,0.3)',
    overflow: 'hidden',
  },
  segment: { height: 6, borderRadius: 3, overflow: 'hidden' },
  name: { marginTop: GAP, marginHorizontal: 20, lineHeight: 28 },
  status: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 28,
    marginTop: GAP - 2,
    marginHorizontal: 20,
    paddingHorizontal: 14,
    borderRadius: 14,
    backgroundColor: 'rgba(0,0,0,0.3)',
  },
  timer: { width: 18, height: 18 },
  nobody: { width: Const.fullScreenWidth - 130, height: 210, alignSelf: 'center', marginTop: 24 },
});
