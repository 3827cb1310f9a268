import { Image, StyleSheet, View } from 'react-native';
import CachedImage from '@/platform/cachedImage';
import type { RankRow } from '@/services/api/DoveApi';
import AppText from '@/shared/components/text/AppText';
import {
  useDefaultTop1Avatar,
  useDefaultTop2Avatar,
  useDefaultTop3Avatar,
  useDefaultTop4Avatar,
} from '@/store/dove/season';
import { useAppTheme } from '@/theme/useAppTheme';
import { wordsOf } from '@/theme/wordsOf';
import { formatCurrencyK } from '@/utils/formatCurrencyK';
import { personName } from '@/utils/personName';

interface Props {
  row: Partial<RankRow>;
  /** Counted from 0; a user who isn't ranked has none. */
  place?: number;
  /** A place of a race: white words on the night, and a dot at the user's own place. */
  race?: boolean;
  myPlace?: number;
  background?: string;
  textColor?: string;
  coinColor?: string;
}

const LAST = 1000;

/** The figure before the name. A race stops counting after its thousandth place. */
export const rankText = (place: number | undefined, race: boolean) => {
  if (place === undefined) return '-';
  return race && place + 1 > LAST ? '999+' : String(place + 1);
};

/** One place of a ranking: who it is, their level, and the coins that brought them there. */
export default function RankItem(props: Props) {
  const { row, place, race = false, myPlace, background, textColor, coinColor } = props;
  const { colors, icons } = useAppTheme();
  const portraits = [
    useDefaultTop1Avatar(),
    useDefaultTop2Avatar(),
    useDefaultTop3Avatar(),
    useDefaultTop4Avatar(),
  ];
  const color = textColor ?? (race ? '#FFFFFF' : colors.primaryText);
  const medals = [colors.top1LevelBg, colors.top2LevelBg, colors.top3LevelBg];
  const medal = place === undefined ? undefined : medals[place];
  const avatar = row.avatar || portraits[Math.min(place ?? 3, 3)];
  const name = personName(row.fullname, row.phone) ?? `Pako${row.userId ?? ''}`;
  const isMine = race && !medal && place === myPlace;

  return (
    <View
      accessible
      accessibilityLabel={`${rankText(place, race)}. ${name}, ${row.displayCoin ?? 0} xu`}
      style={[styles.row, { backgroundColor: background ?? (race ? undefined : colors.rankItemBg) }]}
    >
      <View style={styles.rank}>
        {isMine && <View style={[styles.dot, { backgroundColor: colors.primary }]} />}
        <View style={medal ? [styles.medal, { backgroundColor: medal }] : null}>
          <AppText kind="titleS14" style={{ color: medal ? '#FFFFFF' : color }}>
            {rankText(place, race)}
          </AppText>
        </View>
      </View>
      {avatar ? (
        <CachedImage
          source={{ uri: avatar }}
          contentFit="cover"
          style={[styles.avatar, race && styles.round]}
        />
      ) : (
        <View style={styles.avatar} />
      )}
      <View style={styles.who}>
        <AppText kind="titleS14" numberOfLines={1} style={{ color }}>
          {name}
        </AppText>
        <AppText
          kind="primaryS12"
          style={{ color }}
        >{`Level ${String(row.levelCode ?? '').split('_')[1] ?? ''}`}</AppText>
      </View>
      <AppText
        kind="title"
        style={[
          styles.coins,
          { color: coinColor ?? (race ? colors.rankCoinTitle : wordsOf(colors.rankCoinTitle)) },
        ]}
      >
        {formatCurrencyK(row.displayCoin ?? 0)}
      </AppText>
      <Image source={icons.icCoin} style={styles.coin} />
    </View>
  );
}

export const ROW = 56;

const styles = StyleSheet.create({
  row: { height: ROW, flexDirection: 'row', alignItems: 'center', paddingRight: 14, borderRadius: 16 },
  rank: { width: 48, alignItems: 'center', justifyContent: 'center' },
  dot: { position: 'absolute', left: 4, width: 8, height: 8, borderRadius: 4 },
  medal: { width: 28, height: 28, alignItems: 'center', justifyContent: 'center', borderRadius: 14 },
  avatar: { width: 36, height: 36 },
  round: { borderRadius: 18, borderWidth: 1.5, borderColor: '#FFFFFF' },
  who: { flex: 1, marginHorizontal: 12 },
  coins: { marginRight: 5 },
  coin: { width: 22, height: 22 },
});
