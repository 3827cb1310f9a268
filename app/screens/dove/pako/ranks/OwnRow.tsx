import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import { useMyName, useMyPhoneNumber, useUserId } from '@/store/account/selectors';
import { useMyPako } from '@/store/dove/selectors';
import { useAppTheme } from '@/theme/useAppTheme';
import { useMissingMascot } from '../useMissingMascot';
import RankItem from './RankItem';

interface Props {
  place?: number;
  coins: number;
  avatar?: string;
  race?: boolean;
}

const HEIGHT = 64;
/** The rows sink into the night before they reach the user's own: none shows again below it. */
const DUSK = ['rgba(26,14,80,0)', '#1A0E50', '#1A0E50'] as const;
const FALL = [0, 0.32, 1] as const;
/** What a list leaves free below its last row. */
export const OWN_ROW = 20 + HEIGHT + 8;

/** The user's own place, always in sight. */
export default function OwnRow({ place, coins, avatar, race }: Props) {
  const { colors } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  useMissingMascot();
  const pako = useMyPako();
  const own = {
    levelCode: pako.levelCode,
    userId: useUserId(),
    fullname: useMyName() ?? undefined,
    phone: useMyPhoneNumber() ?? undefined,
    displayCoin: coins,
    avatar: avatar || (pako as { avatar?: string }).avatar,
  };
  return (
    <View pointerEvents="none" style={[styles.foot, { paddingBottom: bottom + 20 }]}>
      <LinearGradient colors={DUSK} locations={FALL} style={StyleSheet.absoluteFill} />
      <DovePrimaryButton height={HEIGHT} borderRadius={12} delta={4}>
        <View style={styles.row}>
          <RankItem
            row={own}
            place={place}
            race={race}
            background="transparent"
            textColor="#FFFFFF"
            coinColor={colors.myRankGoldTitleColor}
          />
        </View>
      </DovePrimaryButton>
    </View>
  );
}

const styles = StyleSheet.create({
  foot: { position: 'absolute', left: 0, right: 0, bottom: 0, paddingTop: 24, paddingHorizontal: 20 },
  row: { width: '100%' },
});
