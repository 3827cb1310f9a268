import { useEffect, useRef, useState } from 'react';
import { Image, ImageBackground, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Const } from '@/constants/Const';
import { t } from '@/i18n/i18n';
import { device } from '@/platform/device';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { LoyaltyApi } from '@/services/api/LoyaltyApi';
import { isSuccess } from '@/services/http/isSuccess';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import ZodiacPicker from '@/shared/components/dialog/ZodiacPicker';
import AppText from '@/shared/components/text/AppText';
import { begunTask } from '@/store/community/begunTask';
import { hasBegun } from '@/store/dove/begunMissions';
import { useMyUserInfo } from '@/store/account/selectors';
import { thunkCompleteMission as completeContestMission } from '@/store/community/operations';
import { thunkCompleteMission } from '@/store/dove/operations';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useHoroscropeZodiacs } from '@/store/lifestyle/horoscope';
import { LifestyleAction } from '@/store/lifestyle/LifestyleSlice';
import { loadProfile } from '@/store/loyalty/loadProfile';
import { useAppTheme } from '@/theme/useAppTheme';
import { once } from '@/utils/once';
import { today } from '@/utils/vietnamTime';
import { Card, kinds, type CardKind } from './Card';
import HoroscopeDetail from './HoroscopeDetail';
import SheetTitle from './SheetTitle';

const KINDS = Object.keys(kinds) as CardKind[];
const HIDDEN = KINDS.map(() => false);
const DONE_TODAY = 16;
/** The picker closes a moment after the choice; an iPhone can't open the next sheet before it has gone. */
const CHOICE = 250;
const CLOSING = 750;

const signOf = (name: unknown) =>
  Const.zodiacSign.find((sign) => sign.name.toLowerCase() === String(name ?? '').toLowerCase()) ?? null;

/** Three cards on love, career and mood. The first one of a day brings points. */
export default function DoveZodiacHoroscropeDailyCardPicker({
  style,
}: {
  showWeekStatuses?: boolean;
  style?: StyleProp<ViewStyle>;
}) {
  const dispatch = useAppDispatch();
  const { icons, images } = useAppTheme();
  const own = signOf(useMyUserInfo()?.zodiac);
  const horoscopes = useHoroscropeZodiacs();
  const rewardedOn = useAppSelector(({ lifestyle }) => lifestyle.lastTimeLatbai);
  const [picked, setPicked] = useState<ReturnType<typeof signOf>>(null);
  const [reveal, setReveal] = useState(HIDDEN);
  const [picking, setPicking] = useState(false);
  const [reading, setReading] = useState(false);
  /** What the user wanted before a sign was asked for. */
  const wanted = useRef<(() => void) | null>(null);
  const timers = useRef(new Set<ReturnType<typeof setTimeout>>());
  useEffect(() => {
    const { current } = timers;
    return () => current.forEach(clearTimeout);
  }, []);
  const after = (pause: number, act: () => void) => void timers.current.add(setTimeout(act, pause));

  const sign = own ?? picked;
  const day = sign ? horoscopes[sign.name.toLowerCase()] : undefined;

  const claim = () =>
    void once('latbai', async () => {
      const day = today();
      if (rewardedOn === day) return;
      const reply = await LoyaltyApi.checkinLatBai();
      if (isSuccess(reply)) void dispatch(loadProfile());
      if (isSuccess(reply) || Number(reply.code) === DONE_TODAY)
        dispatch(LifestyleAction.updateState({ lastTimeLatbai: day }));
    });
  const claimNow = useEffectEvent(claim);
  useEffect(() => {
    if (reveal.includes(true)) claimNow();
  }, [reveal, rewardedOn]);

  const askFirst = (act: () => void) => {
    wanted.current = act;
    setPicking(true);
  };
  const flip = (at: number) => setReveal((now) => now.map((shown, i) => (i === at ? !shown : shown)));

  /** A touched card is what two missions ask for. */
  const count = () => {
    const { dove, community } = dispatch((_, getState) => getState());
    const action = 'FESTIVAL_JOURNEY_3';
    const mission = dove.missions?.find(({ missionAction }) => missionAction === action);
    if (hasBegun(dove, action) && mission)
      void dispatch(thunkCompleteMission({ missionId: mission.missionId }));
    const { actionCode, missionId } = begunTask(community, 'FLIP_CARD') ?? {};
    if (actionCode && missionId !== undefined)
      void once(`contest mission ${missionId}`, () =>
        dispatch(completeContestMission({ actionCode, missionId })),
      );
  };

  const touch = (at: number) => {
    if (sign) flip(at);
    else askFirst(() => flip(at));
    count();
  };
  const readMore = () => {
    if (sign) setReading(true);
    else askFirst(() => after(CLOSING, () => setReading(true)));
  };
  const choose = ({ name }: { name: string }) => {
    setPicked(signOf(name));
    after(CHOICE, () => {
      setPicking(false);
      wanted.current?.();
      wanted.current = null;
    });
  };
  const close = () => {
    setReading(false);
    setReveal(HIDDEN);
    setPicked(null);
    if (device.os === 'ios') claim();
  };

  return (
    <View style={[styles.content, style]}>
      <SheetTitle>Lật bài</SheetTitle>
      <View style={styles.talk}>
        <Image source={icons.icFLipCardMascot} resizeMode="contain" style={styles.pako} />
        <ImageBackground
          source={images.img_flip_card_message}
          resizeMode="stretch"
          style={styles.bubble}
          imageStyle={styles.whole}
        >
          <AppText color="primaryText" center style={styles.words}>
            {t('flip_card_messaage')}
          </AppText>
        </ImageBackground>
      </View>
      <View style={styles.cards}>
        {KINDS.map((kind, i) => (
          <Card
            key={kind}
            type={kind}
            point={day?.[kind].point}
            maxPoint={day?.[kind].maxPoint}
            reveal={reveal[i]}
            style={styles.card}
            onPress={() => touch(i)}
          />
        ))}
      </View>
      <DovePrimaryButton title={t('horoscrope_more')} height={48} delta={3} onPress={readMore} />
      <ZodiacPicker
        visible={picking}
        title={t('choose_your_zodiac')}
        chosenZodiac={picked}
        onSelectZodiac={choose}
        onPressOutside={() => setPicking(false)}
        onRequestClose={() => setPicking(false)}
      />
      <HoroscopeDetail visible={reading} sign={sign} day={day} onClose={close} />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 20 },
  talk: { flexDirection: 'row', alignItems: 'center', marginTop: 10, marginBottom: 14 },
  pako: { width: 96, height: 76 },
  bubble: {
    flex: 1,
    minHeight: 78,
    justifyContent: 'center',
    paddingLeft: 22,
    paddingRight: 14,
    paddingVertical: 10,
  },
  whole: { width: '100%', height: '100%' },
  words: { lineHeight: 20 },
  cards: { flexDirection: 'row', gap: 12, marginBottom: 24 },
  card: { flex: 1 },
});
