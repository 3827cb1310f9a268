import { memo, type Ref } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import LazyRing from '@/shared/components/progress/LazyRing';
import DoveAvatarPicker from '@/shared/components/avatar/DoveAvatarPicker';
import { Colors } from '@/theme/Colors';
import { Font } from '@/theme/Font';
import { useAppTheme } from '@/theme/useAppTheme';
import BalanceButton from './BalanceButton';
import type { HomeLayout } from '../parts/layout';
import type { Counter } from './useCounter';

interface Props {
  coin: Counter;
  zorbit: Counter;
  layout: HomeLayout;
  /** How much of the level is done, 0 to 1. */
  expProgress: number;
  levelCode?: string;
  loggedIn: boolean;
  layoutStep2Ref: Ref<View>;
  layoutStep3Ref: Ref<View>;
  onCoinPress: () => void;
  onZorbitPress: () => void;
}

const RING = 36;

/** Who the user is, how far the mascot has grown, and what both balances hold. */
function DoveHomeHeader(props: Props) {
  const { layout, levelCode, loggedIn } = props;
  const { colors, icons } = useAppTheme();
  const size = { width: layout.coinBtnWidth, height: layout.coinBtnHeight };
  return (
    <View style={styles.row}>
      {loggedIn && (
        <View style={[styles.avatar, { width: layout.levelWidth }]}>
          <DoveAvatarPicker size={layout.levelWidth} />
          <View pointerEvents="none" style={styles.ring}>
            <LazyRing
              size={RING}
              width={2}
              progress={props.expProgress}
              colors={['#F9A5E9']}
              track="rgba(0,0,0,0.4)"
            />
          </View>
          <View style={styles.level}>
            <Image source={icons.icDoveLevelBg} style={styles.levelPicture} />
            <Text style={styles.levelNumber}>{levelCode?.replace('LEVEL_', '')}</Text>
          </View>
        </View>
      )}
      <BalanceButton
        {...size}
        name="Xu"
        counter={props.coin}
        icon={icons.icCoin}
        shadowColor={colors.coinStatCoinShadow}
        titleColor={colors.coinStatCoinTitle}
        diffColor={colors.coinTitle}
        holderRef={props.layoutStep2Ref}
        onPress={props.onCoinPress}
      />
      <BalanceButton
        {...size}
        name="Zorbit"
        counter={props.zorbit}
        icon={icons.icZorbit}
        shadowColor={colors.coinStatZorbitShadow}
        titleColor={colors.coinStatZorbitTitle}
        diffColor={colors.zorbitTitle}
        holderRef={props.layoutStep3Ref}
        onPress={props.onZorbitPress}
      />
    </View>
  );
}

export default memo(DoveHomeHeader);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginHorizontal: 24, gap: 18, zIndex: 2 },
  avatar: { height: RING, alignItems: 'center', justifyContent: 'center' },
  ring: { position: 'absolute', left: -2, top: 0, width: RING, height: RING },
  level: {
    position: 'absolute',
    left: -5,
    bottom: -8,
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
  },
  levelPicture: { position: 'absolute', width: 20, height: 20 },
  levelNumber: { color: Colors.white, fontSize: 10, fontFamily: Font.semiBold },
});
