import { Image, StyleSheet, View } from 'react-native';
import { useBusy } from '@/hooks/useBusy';
import { useLaterMove } from '@/hooks/useLaterMove';
import { useMissionStep } from '@/hooks/useMissionStep';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { DoveApi } from '@/services/api/DoveApi';
import { sendForSure } from '@/services/http/sendForSure';
import { tellUntold } from '@/services/http/tellFailure';
import {
  showDoveConfirmDialog,
  showDoveNotificationDialog,
  emptyPicture,
} from '@/shared/components/dialog/dialogs';
import MissionStep from '@/shared/components/mission/MissionStep';
import AppText from '@/shared/components/text/AppText';
import { useMyCoin } from '@/store/dove/balances';
import { thunkExchangeMission, thunkGetDoveConfig, thunkGetUserMission } from '@/store/dove/operations';
import { thunkGetDoveUser } from '@/store/dove/profile';
import { useTopUpJourney1Bg1, useTopUpJourney1Bg2 } from '@/store/dove/season';
import { useDoveConfig } from '@/store/dove/selectors';
import { useKnown } from '@/store/known/useKnown';
import { useAppDispatch } from '@/store/hooks';
import { askSteadily } from '@/store/known/askSteadily';
import { useAppTheme } from '@/theme/useAppTheme';
import { balanceText } from '@/utils/balanceText';
import { parseBoolean } from '@/utils/parseBoolean';
import { sameId } from '@/utils/sameId';
import { vietnamNow } from '@/utils/vietnamTime';
import { wholeAmount } from '@/utils/wholeAmount';
import Intro, { useIntro } from './Intro';

const ACTION = 'TOP_UP_JOURNEY_1';
const KEY = `exchange ${ACTION}`;
/** Who has less can't pay for the mission, whatever it costs now. */
const LEAST = 10_000;

function Price({ price }: { price: string }) {
  const { icons } = useAppTheme();
  return (
    <View style={styles.price}>
      <AppText kind="titleS16" color="primaryShadow">{`Dùng ${price}`}</AppText>
      <Image source={icons.icCoin} style={styles.coin} />
    </View>
  );
}

function Question({ price, name }: { price: string; name: string }) {
  const { icons } = useAppTheme();
  return (
    <AppText center style={styles.question}>
      {'Bạn có muốn dùng '}
      <AppText kind="titleS14">{price}</AppText> <Image source={icons.icCoin} style={styles.inline} />
      {' hoàn thành nhiệm vụ '}
      <AppText kind="titleS14">{name}</AppText>
      {' không?'}
    </AppText>
  );
}

/** Top up now, or pay with coins and go on. */
export default function DoveTopUpJourney1Screen() {
  const dispatch = useAppDispatch();
  const later = useLaterMove();
  const { mission, handOn } = useMissionStep(ACTION);
  const [intro, goOn] = useIntro();
  const pictures = [useTopUpJourney1Bg1(), useTopUpJourney1Bg2()];
  const coin = useMyCoin();
  const busy = useBusy(KEY);
  const settings = useKnown(thunkGetDoveConfig);
  const cost = wholeAmount(useDoveConfig()?.[`COIN_EXCHANGE_MISSION_${ACTION}`] ?? 0);
  const price = balanceText(settings.here ? cost : undefined, true);

  if (intro) return <Intro picture={pictures[0]} next={pictures[1]} onPress={goOn} />;

  const pay = async () => {
    if (!mission) return NavigatorUtil.goBack();
    const { missionId } = mission;
    const outcome = await sendForSure({
      key: KEY,
      wish: null,
      spends: true,
      send: () => dispatch(thunkExchangeMission({ missionId })).unwrap(),
      ask: () => DoveApi.getUserMission(vietnamNow()),
      isDone: ({ data }) =>
        Boolean(data?.rows?.some((row) => sameId(row.missionId, missionId) && parseBoolean(row.isCompleted))),
      again: () => void pay(),
      what: 'dùng xu qua nhiệm vụ này',
    });
    if (outcome.is === 'refused') tellUntold(outcome.reply);
    if (outcome.is !== 'done') return;
    if (!outcome.reply) {
      // The coins went while the answer got lost: the balances come anew.
      askSteadily(thunkGetUserMission);
      askSteadily(thunkGetDoveUser);
    }
    later(() => NavigatorUtil.replace('DoveCompleteMissionScreen', { missionAction: ACTION }));
  };

  const offer = () => {
    if (coin !== undefined && coin < LEAST) {
      return showDoveNotificationDialog({
        title: 'Oops!',
        message: emptyPicture('Không đủ xu'),
        confirmText: 'Đóng',
        dismissable: false,
      });
    }
    showDoveConfirmDialog({
      title: 'Chắc chắn chưa??',
      message: <Question price={price} name={mission?.name ?? ''} />,
      options: [
        { title: 'Đồng ý', type: 'default', onPress: () => void pay() },
        { title: 'Huỷ', type: 'cancel' },
      ],
    });
  };

  return (
    <MissionStep
      picture={pictures[1]}
      label={mission?.name}
      other={{
        accessibilityLabel: `Dùng ${price} xu`,
        children: <Price price={price} />,
        busy: busy || !(settings.sure || settings.failed),
        onPress: settings.sure ? offer : settings.again,
      }}
      act={{
        title: 'Thực hiện ngay',
        onPress() {
          handOn();
          NavigatorUtil.replace('DoveTopUpScreen');
        },
      }}
    />
  );
}

const styles = StyleSheet.create({
  price: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  coin: { width: 20, height: 20 },
  inline: { width: 18, height: 18, verticalAlign: 'middle' },
  question: { fontSize: 15, lineHeight: 24 },
});
