import { useEffect, useState } from 'react';
import {
  Image,
  ImageBackground,
  StyleSheet,
  TouchableOpacity,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { Const } from '@/constants/Const';
import { useBusy } from '@/hooks/useBusy';
import { useToday } from '@/hooks/useToday';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { LifestyleApi } from '@/services/api/LifestyleApi';
import { LoyaltyApi } from '@/services/api/LoyaltyApi';
import { isSuccess } from '@/services/http/isSuccess';
import { failureText } from '@/services/http/tellFailure';
import { Toast } from '@/services/Toast';
import { whileBusy } from '@/services/whileBusy';
import AvatarPicker from '@/shared/components/avatar/AvatarPicker';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import AppText from '@/shared/components/text/AppText';
import StrokeText from '@/shared/components/text/StrokeText';
import { useLogged } from '@/store/account/selectors';
import { useAppDispatch } from '@/store/hooks';
import { LifestyleAction, type LoveResult } from '@/store/lifestyle/LifestyleSlice';
import { useDateGetPointBTY } from '@/store/lifestyle/selectors';
import { loadProfile } from '@/store/loyalty/loadProfile';
import { Font } from '@/theme/Font';
import { useAppTheme } from '@/theme/useAppTheme';
import { isValidNumber } from '@/utils/isValidNumber';
import { once } from '@/utils/once';
import { recordCTEvent } from '@/utils/recordCTEvent';
import { today } from '@/utils/vietnamTime';
import type { ChosenContact } from '../params';
import SheetTitle from './SheetTitle';

/** From here on a match brings points, once a day. */
const MATCH = 85;
const PICTURE = { width: Const.fullScreenWidth - 90, height: ((Const.fullScreenWidth - 90) * 606) / 837 };

const partsOf = (date: string) => {
  const [year, month, day] = date.split('-').map(Number);
  return { day, month, year };
};

/** How well the user and a friend from the contacts go together. */
export default function DoveBoitinhiu({
  style,
}: {
  showWeekStatuses?: boolean;
  style?: StyleProp<ViewStyle>;
}) {
  const dispatch = useAppDispatch();
  const { icons, images, colors } = useAppTheme();
  const logged = useLogged();
  const earnedOn = useDateGetPointBTY();
  const asking = useBusy('love number');
  const [friend, setFriend] = useState<ChosenContact | null>(null);
  const [result, setResult] = useState<LoveResult | null>(null);

  const clear = () => {
    setFriend(null);
    setResult(null);
  };
  useEffect(() => {
    if (!logged) clear();
  }, [logged]);

  const now = partsOf(useToday());
  const isEarned = earnedOn?.day === now.day && earnedOn.month === now.month && earnedOn.year === now.year;

  const forget = () => {
    clear();
    dispatch(LifestyleAction.updateDataBTY(null));
  };
  const choose = (person: ChosenContact) => {
    setFriend(person);
    setResult(null);
    dispatch(LifestyleAction.updateDataBTY(null));
  };
  const pick = () => {
    if (logged) return NavigatorUtil.navigate('DoveAddFriend', { onChoosePerson: choose });
    NavigatorUtil.goBack();
    NavigatorUtil.checkLoggedUser(() => {});
  };

  /** Claims the day's points. Only who asked for them hears why there are none. */
  const claim = (isAsked: boolean) =>
    once('love reward', async () => {
      const reply = await LoyaltyApi.checkinBoiTinhYeu();
      if (!isSuccess(reply)) {
        const reason = reply.answered === false ? failureText(reply) : reply.reason;
        if (isAsked && reason) Toast.show(reason);
        return reply;
      }
      if (!isAsked && Number((reply as { point?: unknown }).point))
        recordCTEvent('qozlove_tichdiem', { nhiem_vu_thanh_cong: 'Bói tình iu' });
      void dispatch(loadProfile());
      dispatch(LifestyleAction.updateDateGetPointBTY(partsOf(today())));
      return reply;
    });

  /** A match whose points nobody could ask for stays, to be asked for once more. */
  const claimAgain = async (match: LoveResult) => {
    const reply = await whileBusy(() => claim(true));
    if (reply?.answered === false) setResult(match);
  };

  const ask = () => {
    if (!friend) return Toast.show(t('choose_friend'));
    const { name, birthday, phone = '' } = friend;
    return void once('love number', async () => {
      const reply = await whileBusy(() => LifestyleApi.boitinhyeu(name, birthday, phone));
      if (!isSuccess(reply) || !isValidNumber(reply.data)) return setFriend(null);
      const point = Number(reply.data);
      if (point >= MATCH && !isEarned) void claim(false);
      const record = { name, birthday, phone, point };
      setResult(record);
      dispatch(LifestyleAction.updateDataBTY(record));
    });
  };

  const badge = (name: string, size: number) => (
    <View
      style={[
        styles.badge,
        { width: size, height: size, borderRadius: size / 2, backgroundColor: colors.primary },
      ]}
    >
      <AppText color="#FFFFFF" kind="titleS24">
        {Array.from(name)[0]}
      </AppText>
    </View>
  );
  const me = (size: number) =>
    logged ? (
      <AvatarPicker size={size} showEdit={false} />
    ) : (
      <Image source={icons.icMascotLove} resizeMode="contain" style={{ width: size, height: size }} />
    );

  if (result) {
    const isOpen = result.point >= MATCH && !isEarned;
    return (
      <View style={[styles.content, style]}>
        <SheetTitle>{t('love_title')}</SheetTitle>
        <ImageBackground source={images.bgrResultLove} resizeMode="stretch" style={styles.result}>
          <View style={styles.pair}>
            {me(68)}
            <View style={styles.overlap}>{badge(result.name, 68)}</View>
            <Image source={icons.icHeartLifestyle} style={styles.small} />
          </View>
          <View style={styles.names}>
            <AppText kind="titleS14" color="primaryShadow" numberOfLines={1} style={styles.left}>
              {t('its_me')}
            </AppText>
            <AppText kind="titleS14" color="primaryShadow" numberOfLines={1} style={styles.right}>
              {result.name}
            </AppText>
          </View>
          <StrokeText
            text={`${result.point}%`}
            fontSize={52}
            fontFamily={Font.GrandstanderSemiBold}
            color={colors.primary}
            strokeColor="#FFFFFF"
            strokeWidth={9}
          />
        </ImageBackground>
        <DovePrimaryButton
          title={isOpen ? 'Okayy' : 'Bói lại'}
          width={PICTURE.width}
          height={48}
          delta={3}
          onPress={() => {
            forget();
            if (isOpen) void claimAgain(result);
            else pick();
          }}
        />
      </View>
    );
  }

  return (
    <View style={[styles.content, style]}>
      <SheetTitle>{t('love_title')}</SheetTitle>
      <View style={styles.bubble}>
        <AppText color="primaryText" center style={styles.words}>
          {t('flip_card_lifestyle')}
        </AppText>
      </View>
      <Image source={icons.icPolygon} style={styles.tail} />
      <View style={styles.row}>
        <View style={styles.person}>
          {me(52)}
          <AppText color="#FFFFFF" kind="titleS14" style={styles.name}>
            {t('its_me')}
          </AppText>
        </View>
        <Image source={icons.icHeartLifestyle} style={styles.heart} />
        {friend ? (
          <View style={styles.person}>
            {badge(friend.name, 52)}
            <AppText color="#FFFFFF" kind="titleS14" numberOfLines={1} style={styles.name}>
              {friend.name}
            </AppText>
          </View>
        ) : (
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel={t('add_friend')}
            style={styles.person}
            onPress={pick}
          >
            <Image source={icons.icAddFriend} style={styles.add} />
            <AppText color="#FFFFFF" kind="titleS14" style={styles.name}>
              {t('add_friend')}
            </AppText>
          </TouchableOpacity>
        )}
      </View>
      <DovePrimaryButton title={t('show_result')} height={48} delta={3} busy={asking} onPress={ask} />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingHorizontal: 20 },
  bubble: { marginTop: 16, padding: 16, borderRadius: 20, backgroundColor: '#FFF6EB' },
  words: { lineHeight: 21 },
  tail: { width: 18, height: 13, marginTop: -2 },
  row: { flexDirection: 'row', alignItems: 'flex-start', marginTop: 12, marginBottom: 24 },
  person: { width: 110, alignItems: 'center' },
  name: { marginTop: 6, maxWidth: 108, textAlign: 'center' },
  heart: { width: 40, height: 40, marginTop: 6 },
  add: { width: 52, height: 52 },
  badge: { alignItems: 'center', justifyContent: 'center', borderWidth: 2, borderColor: '#FFFFFF' },
  result: { ...PICTURE, marginTop: 20, marginBottom: 24, alignItems: 'center', justifyContent: 'center' },
  pair: { flexDirection: 'row' },
  overlap: { marginLeft: -10 },
  small: { position: 'absolute', left: 49, top: 44, width: 28, height: 28 },
  names: { width: 230, flexDirection: 'row', gap: 16, marginTop: 6, marginBottom: 4 },
  left: { flex: 1, textAlign: 'right' },
  right: { flex: 1 },
});
