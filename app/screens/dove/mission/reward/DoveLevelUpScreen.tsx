import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const, IS_SHORT } from '@/constants/Const';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import type { ScreenProps } from '@/navigation/params';
import { useEffectEvent } from '@/platform/useEffectEvent';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import RewardTiles, { type Prize } from '@/shared/components/mission/RewardTiles';
import { cutAbove } from '@/shared/components/mission/seasonPicture';
import AppText from '@/shared/components/text/AppText';
import StrokeText from '@/shared/components/text/StrokeText';
import { thunkGetDoveUser } from '@/store/dove/profile';
import { useLevelUpBanner, useLevelUpBg, useLevelUpLevelBg } from '@/store/dove/season';
import { askSteadily } from '@/store/known/askSteadily';
import ErrorableImage from '@/theme/ErrorableImage';
import { face, Font } from '@/theme/Font';
import { useAppTheme } from '@/theme/useAppTheme';
import { isValidNumber } from '@/utils/isValidNumber';
import { recordCTEvent } from '@/utils/recordCTEvent';
import { VirtualCurrencyCoinEarned } from '@/utils/virtualCurrency';
import type { LevelUpPayload } from '../params';
import Arrival from './Arrival';

const listOf = <T,>(value: T[] | undefined): T[] => (Array.isArray(value) ? value : []);

/** What the level brought. A coin code without a number is shown and counts nothing. */
export function readLevelUp(levelUp: LevelUpPayload | undefined) {
  const codes = listOf(levelUp?.rewardItemCode).map((code) => String(code).split('_'));
  const coins = codes.filter(([type]) => type === 'COIN').map(([, value]) => value);
  return {
    level: levelUp?.levelCode?.split('_')[1] ?? '',
    hasCoins: coins.length > 0,
    coins: coins.reduce((sum, value) => sum + (isValidNumber(value) ? Number(value) : 0), 0),
    costumes: codes.filter(([type]) => type === 'COSTUME').length,
    boxes: listOf(levelUp?.rewardGiftBoxIds).length,
  };
}

/** The mascot has grown: its new level and what that brought. It comes over whatever screen the user is on. */
export default function DoveLevelUpScreen({ route }: ScreenProps<'DoveLevelUpScreen'>) {
  const levelUp = route.params?.levelUp;
  const { images, colors } = useAppTheme();
  const { top, bottom } = useSafeAreaInsets();
  const background = useLevelUpBg();
  const badge = useLevelUpLevelBg();
  const banner = useLevelUpBanner();
  const { level, hasCoins, coins, costumes, boxes } = readLevelUp(levelUp);

  useEffect(() => {
    askSteadily(thunkGetDoveUser);
  }, []);
  // Another level while this one is still shown reuses the route, and is reported like the first.
  useEffect(() => {
    if (level) recordCTEvent('Pako_Leveled_Up', { pako_new_level: Number(level) });
  }, [level]);
  const reportCoins = useEffectEvent(() => {
    if (coins) VirtualCurrencyCoinEarned(coins, 'Pako');
  });
  useEffect(() => reportCoins(), [levelUp?.rewardItemCode]);

  const color = colors.completeMissionBoxMainColor;
  const prizes: Prize[] = [];
  if (hasCoins) prizes.push({ kind: 'coin', picture: images.img_mission_reward_coin, count: coins, color });
  if (costumes)
    prizes.push({ kind: 'costume', picture: images.img_mission_reward_costume, count: costumes, color });
  if (boxes) prizes.push({ kind: 'box', picture: images.img_mission_reward_box, count: boxes, color });

  return (
    <DoveBackground backgroundImage={background} backgroundImageStyle={cutAbove(120)}>
      <View style={[styles.back, { top: top + 12 }]} />
      <DoveHeader headerText="" backgroundColor="transparent" />
      <ScrollView
        showsVerticalScrollIndicator={false}
        // From the screen's top on: nothing cuts the rings of light.
        style={StyleSheet.absoluteFill}
        contentContainerStyle={[styles.column, { paddingTop: top + ABOVE, paddingBottom: bottom + 20 }]}
      >
        <View style={styles.badge}>
          <ErrorableImage source={badge} width={SIZE} height={SIZE} style={styles.planet} />
          <Arrival key={level}>
            <AppText color="#FFFFFF" style={[styles.level, { textShadowColor: colors.levelUpColorShadow }]}>
              {level}
            </AppText>
          </Arrival>
        </View>
        <View style={styles.title}>
          <StrokeText
            role="heading"
            text="Thăng cấp"
            fontSize={28}
            fontFamily={Font.GrandstanderSemiBold}
            color="#FFFFFF"
            strokeColor={INK}
            strokeWidth={8}
          />
        </View>
        <RewardTiles key={`${level} ${coins}`} prizes={prizes} />
        <DovePrimaryButton
          title={costumes || boxes ? 'Nhận' : 'Okayyy'}
          width={WIDTH - 80}
          height={44}
          delta={4}
          style={styles.button}
          onPress={() => NavigatorUtil.goBack()}
        />
        <ErrorableImage
          source={banner}
          width={WIDTH - 40}
          style={[styles.banner, { top: top + STREAMERS }]}
        />
      </ScrollView>
    </DoveBackground>
  );
}

const WIDTH = Const.fullScreenWidth;
const SIZE = 124;
/** On short phones the planet stands beside the way back. */
const ABOVE = IS_SHORT ? 16 : 80;
const STREAMERS = IS_SHORT ? 106 : 150;
/** White words lie on rays of light. */
const INK = '#0B3F94';

const styles = StyleSheet.create({
  // Under the way back, which streamers and light would hide.
  back: {
    position: 'absolute',
    left: 14,
    width: 36,
    height: 36,
    borderRadius: 18,
    backgroundColor: 'rgba(11,63,148,0.6)',
  },
  column: { alignItems: 'center' },
  badge: { width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center' },
  planet: { position: 'absolute' },
  level: {
    fontSize: 56,
    lineHeight: 66,
    ...face('bold'),
    textShadowOffset: { width: 0, height: 3 },
    textShadowRadius: 1,
  },
  title: { marginTop: IS_SHORT ? 8 : 60, marginBottom: IS_SHORT ? 12 : 20 },
  // Pako stands below it.
  button: { marginTop: IS_SHORT ? 20 : 32 },
  banner: { position: 'absolute', pointerEvents: 'none' },
});
