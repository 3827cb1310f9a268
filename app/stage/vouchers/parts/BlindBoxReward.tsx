import { useEffect, useState } from 'react';
import {
  Animated,
  Easing,
  Image,
  StyleSheet,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { Const } from '@/constants/Const';
import { nativeDriver } from '@/platform/animation';
import CachedImage from '@/platform/cachedImage';
import AppText from '@/shared/components/text/AppText';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';

interface Reward {
  amount: number;
  iconUrl?: string;
  name?: string;
  /** 1: the winner is called about it. */
  type?: number;
}

interface Props {
  style?: StyleProp<ViewStyle>;
  rewards: Reward[];
  /** The draw gave nothing. */
  failed?: boolean;
  /** The title; an empty one leaves it out. */
  text?: string;
}

/** Runs from 0 to 1 once `starts` is true. */
function useMove(starts: boolean, duration: number) {
  const [value] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!starts) return undefined;
    const move = Animated.timing(value, {
      toValue: 1,
      duration,
      easing: Easing.inOut(Easing.quad),
      useNativeDriver: nativeDriver,
    });
    move.start();
    return () => move.stop();
  }, [starts, duration, value]);
  return value;
}

/** Sets marks one after the other: the first after `wait`, the others each `step` later. */
function useMarks(count: number, starts: boolean, wait: number, step: number) {
  const [marked, setMarked] = useState(0);
  useEffect(() => {
    if (!starts || marked >= count) return undefined;
    const timer = setTimeout(() => setMarked(marked + 1), marked ? step : wait);
    return () => clearTimeout(timer);
  }, [count, starts, marked, wait, step]);
  return marked;
}

const over = (value: Animated.Value, at: number, outputRange: number[]) =>
  value.interpolate({ inputRange: [0, at, 1], outputRange });

interface Marks {
  startShow: boolean;
  startBounce: boolean;
}

function TitleCharater({
  startShow,
  startBounce,
  character,
  textStyle,
}: Marks & { character: string; textStyle: StyleProp<TextStyle> }) {
  const [show, bounce] = [useMove(startShow, 75), useMove(startBounce, 75)];
  const transform = [{ scale: over(show, 0.8, [0, 1.2, 1]) }, { translateY: over(bounce, 0.8, [0, -8, 0]) }];
  return <Animated.Text style={[textStyle, { transform }]}>{character}</Animated.Text>;
}

function RewardItem({ startShow, startBounce, amount, iconUrl, name }: Marks & Reward) {
  const { colors } = useAppTheme();
  const [show, bounce] = [useMove(startShow, 300), useMove(startBounce, 300)];
  const transform = [{ scale: over(show, 0.8, [0.0001, 1.2, 1]) }, { scale: over(bounce, 0.5, [1, 1.1, 1]) }];
  return (
    <Animated.View style={[styles.item, { transform }]}>
      <View style={[styles.box, { borderColor: colors.primary, backgroundColor: colors.background }]}>
        <CachedImage source={iconUrl} contentFit="contain" style={styles.picture} />
      </View>
      <View style={[styles.foot, { backgroundColor: colors.primaryShadow }]}>
        <AppText center kind="primaryS12" color="#FFFFFF">
          {name}
        </AppText>
        {amount > 1 && <AppText color="#FFFFFF">{`x ${amount}`}</AppText>}
      </View>
    </Animated.View>
  );
}

const FLIP = 400;
const BURST = Const.fullScreenWidth - 80;

/** Turns up what a box held: the title letter by letter, then one prize after the other. */
export default function BlindBoxReward({ style, rewards, failed = false, text }: Props) {
  const { colors, icons, images } = useAppTheme();
  const flip = useMove(true, FLIP);
  const title =
    text ?? (failed ? 'Ôi hụt mất rùi!\nChúc bạn may mắn lần sau nha' : 'Yay ! Bạn đã nhận được phần quà');
  const letters = Array.from(title);
  const isTurned = useMarks(1, true, FLIP, 0) === 1;
  const shownLetters = useMarks(letters.length, isTurned, 0, 5);
  const shownRewards = useMarks(rewards.length, isTurned, 0, 100);
  const jumping = letters.flatMap((letter, i) => (letter === ' ' ? [] : i));
  const jumped = useMarks(jumping.length, isTurned && shownLetters === letters.length, 75, 25);
  const bounced = useMarks(rewards.length, isTurned && shownRewards === rewards.length, 850, 250);
  const look = [Styles.Text.title(), { color: colors.primary }];
  const transform = [
    { scale: flip.interpolate({ inputRange: [0, 1], outputRange: [0.3, 1] }) },
    { rotateY: flip.interpolate({ inputRange: [0, 1], outputRange: ['-180deg', '0deg'] }) },
  ];
  return (
    <Animated.View style={[styles.card, { backgroundColor: colors.background }, style, { transform }]}>
      <View accessible accessibilityLabel={title} style={styles.title}>
        {failed ? (
          <AppText center style={look}>
            {title}
          </AppText>
        ) : (
          letters.map((letter, i) => (
            <TitleCharater
              key={i}
              character={letter === ' ' ? '\u00A0' : letter}
              textStyle={look}
              startShow={i < shownLetters}
              startBounce={jumping.indexOf(i) >= 0 && jumping.indexOf(i) < jumped}
            />
          ))
        )}
      </View>
      <View style={styles.row}>
        {failed ? (
          <Image source={icons.icListEmpty} style={styles.nothing} />
        ) : (
          rewards.map((reward, i) => (
            <RewardItem key={i} {...reward} startShow={i < shownRewards} startBounce={i < bounced} />
          ))
        )}
      </View>
      {!failed && <Image source={images.img_gift_bg_colorful} resizeMode="contain" style={styles.burst} />}
      {rewards.some(({ type }) => type === 1) && (
        <AppText center kind="secondaryS14" style={styles.note}>
          Tụi mình sẽ liên hệ với bạn qua sim Velkor này để thông báo trao giải thưởng nhé.
        </AppText>
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', padding: 16 },
  title: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', marginTop: 16 },
  item: { margin: 4, alignItems: 'center' },
  box: { width: 120, height: 120, padding: 8, borderWidth: 2, borderRadius: 12, zIndex: 1 },
  picture: { width: 100, height: 100 },
  foot: {
    width: 120,
    minHeight: 60,
    marginTop: -20,
    paddingTop: 24,
    paddingBottom: 6,
    paddingHorizontal: 6,
    alignItems: 'center',
    borderBottomLeftRadius: 12,
    borderBottomRightRadius: 12,
  },
  burst: {
    position: 'absolute',
    top: 40,
    alignSelf: 'center',
    width: BURST,
    height: BURST * (190 / 300),
    zIndex: 2,
    pointerEvents: 'none',
  },
  nothing: { width: 48, height: 48 },
  note: { marginTop: 16 },
});
