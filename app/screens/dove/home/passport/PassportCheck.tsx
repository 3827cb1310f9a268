import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useCountdown } from '@/hooks/useCountdown';
import { useLaterMove } from '@/hooks/useLaterMove';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { nativeDriver } from '@/platform/animation';
import { useEffectEvent } from '@/platform/useEffectEvent';
import AppText from '@/shared/components/text/AppText';
import { hasBegun } from '@/store/dove/begunMissions';
import { isMissionDone } from '@/store/dove/isMissionDone';
import { thunkCompleteMission } from '@/store/dove/operations';
import { useCheckPassportHint } from '@/store/dove/season';
import { useDoveConfig } from '@/store/dove/selectors';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { store } from '@/store/store';
import ErrorableImage from '@/theme/ErrorableImage';
import { serverNow } from '@/utils/serverTime';

const MISSION = 'CHECK_PASSPORT';
const SECOND = 1000;
const USUAL = 15;
const DIM_AFTER = 750;
const DIM_FOR = 2500;
/** Nearly nothing, but there: phones prepare the layer before it is needed. */
const BARELY = 0.001;

/** How long the user has to look about, in seconds. */
export const durationOf = (value: unknown) => (Number(value) >= 1 ? Math.floor(Number(value)) : USUAL);

/** The journey's step that sends the user here to look about: a moment of night, then a clock beside the page. */
export default function PassportCheck() {
  const dispatch = useAppDispatch();
  const later = useLaterMove();
  const isFocused = useIsFocused();
  const isPending = useAppSelector(({ dove }) => hasBegun(dove, MISSION));
  const missions = useAppSelector(({ dove }) => dove.missions);
  const duration = durationOf(useDoveConfig()?.CHECK_PASSPORT_TIMER);
  const hint = useCheckPassportHint();
  const [dim] = useState(() => new Animated.Value(BARELY));
  const [deadline, setDeadline] = useState<number | null>(null);
  const isCounting = isPending && isFocused;

  const start = useEffectEvent(() => setDeadline(serverNow() + duration * SECOND));
  useEffect(() => {
    if (!isCounting) return;
    start();
    const fade = Animated.sequence([
      Animated.delay(DIM_AFTER),
      Animated.timing(dim, { toValue: 1, useNativeDriver: nativeDriver }),
      Animated.delay(DIM_FOR),
      Animated.timing(dim, { toValue: 0, useNativeDriver: nativeDriver }),
    ]);
    fade.start();
    return () => {
      fade.stop();
      dim.setValue(BARELY);
      setDeadline(null);
    };
  }, [isCounting, dim]);

  const left = useCountdown(deadline, () => {
    const mission = missions?.find(({ missionAction }) => missionAction === MISSION);
    if (!mission) return;
    void dispatch(thunkCompleteMission({ missionId: mission.missionId }));
    later(() => {
      if (isMissionDone(store.getState().dove, MISSION))
        NavigatorUtil.navigate('DoveCompleteMissionScreen', { missionAction: MISSION, isClaimed: true });
    }, 50);
  });

  if (!isPending) return null;
  return (
    <View style={styles.layer}>
      <Animated.View style={[styles.night, { opacity: Animated.multiply(dim, 0.8) }]} />
      <View style={styles.hint}>
        <ErrorableImage source={hint} width={164} />
        <AppText kind="primaryS12" color="#FFFFFF" style={styles.words}>
          {`Lướt ${deadline ? left : duration}s để hoàn thành nhiệm vụ`}
        </AppText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // The page below can be used all the while.
  layer: { position: 'absolute', inset: 0, zIndex: 5, pointerEvents: 'none' },
  night: { position: 'absolute', inset: 0, backgroundColor: '#000000' },
  hint: { position: 'absolute', right: 10, top: '50%', width: 164, minHeight: 48, justifyContent: 'center' },
  words: { position: 'absolute', left: 48, right: 10 },
});
