import { memo, useMemo, useState } from 'react';
import { StyleSheet, View, type ImageRequireSource } from 'react-native';
import { Const, IS_ROOMY, IS_SHORT } from '@/constants/Const';
import type { RankRow } from '@/services/api/DoveApi';
import DovePako from '@/shared/components/mascot/DovePako';
import AppText from '@/shared/components/text/AppText';
import type { ClosetItem } from '@/store/dove/DoveSlice';
import { useDoveConfig, useMyClosets } from '@/store/dove/selectors';
import ErrorableImage from '@/theme/ErrorableImage';
import { personName } from '@/utils/personName';

/** A picture 390 wide, its pillars' tops in it, and how large the one on them stands. Left to right: second, first, third. */
interface Steps {
  high: number;
  places: { x: number; top: number; size: number }[];
  /** How much of its place a name may take. */
  name: number;
  unit: number;
}
const SCALE = Const.fullScreenWidth / 390;
const PILLARS: Steps = {
  high: 160,
  places: [
    { x: 72, top: 58, size: 176 },
    { x: 195, top: 18, size: 206 },
    { x: 318, top: 68, size: 176 },
  ],
  name: 0.8,
  // On short phones the stage gives way, so that the list below it begins in sight.
  unit: SCALE * (IS_SHORT ? 0.58 : 1),
};
/** Lower steps leave more of a short phone's stage to those who stand on them. */
const LOW: Steps = {
  high: 92,
  places: [
    { x: 72, top: 30, size: 136 },
    { x: 195, top: 18, size: 160 },
    { x: 318, top: 35, size: 136 },
  ],
  name: 1,
  unit: SCALE * (IS_SHORT ? 0.72 : 0.89),
};
const ORDER = [1, 0, 2];
/** A mascot's own picture leaves some air below the feet and over the head. */
const BELOW = 0.055;
const HEAD = 0.84;
/** A name stands clear of the tallest hat. */
const HAT = 16;
const heightOf = ({ high, places: [, first], unit }: Steps) =>
  (high - first.top + first.size * HEAD) * unit + HAT + 22;

const nameOf = ({ fullname, userId }: RankRow) => personName(fullname) ?? `Pako${userId}`;
/** Of a name's letter, roughly. */
const LETTER = 7.8;
/** The winner's name has a second line, which would run into what stands above the podium. */
const isBroken = (winner: RankRow, { places: [, first], unit, name }: Steps) =>
  nameOf(winner).length * LETTER > first.size * unit * name;

/** Some are quicker than others, but nobody falls asleep. */
const pace = () => Math.max(0.7, Math.random() * 2);

interface ItemProps {
  row: RankRow;
  name: string;
  steps: Steps;
  at: number;
}

const costumeOf = (closets: ClosetItem[], { equippedItems }: RankRow) =>
  equippedItems?.length
    ? closets.find(({ itemType, itemId }) => itemType === 'COSTUME' && equippedItems.includes(itemId))
    : undefined;

/** One of the first three, as their own dressed mascot. */
const PodiumItem = memo(
  function PodiumItem({ row, name, steps, at }: ItemProps) {
    const config = useDoveConfig() as Record<string, unknown>;
    const closets = useMyClosets();
    const [speed] = useState(pace);
    const pako = useMemo(
      () => ({
        ...row,
        FEED_STATUS: 'FULL' as const,
        SLEEP_STATUS: 'AWAKE' as const,
        Level: row.Level ?? row.FK_USER_LEVEL,
      }),
      [row],
    );
    const idle = {
      IDLE_DECISION_MAKING_DURATION: (Number(config?.IDLE_DECISION_MAKING_DURATION) || 6000) * speed,
      IDLE_WAVING_DURATION: (Number(config?.IDLE_WAVING_DURATION) || 4000) * speed,
    };
    const { unit, high, places } = steps;
    const { x, top } = places[at];
    const size = places[at].size * unit;
    const bottom = (high - top) * unit - size * BELOW;
    return (
      <View style={[styles.place, { left: x * unit - size / 2, bottom, width: size, height: size }]}>
        <DovePako
          pako={pako}
          testItem={costumeOf(closets, row)}
          speed={speed}
          idleDuration={idle}
          autoPlay
          loop
          resizeMode="contain"
          style={styles.pako}
        />
        <AppText
          color="#FFFFFF"
          kind="titleS14"
          center
          numberOfLines={2}
          style={[styles.name, { width: size * steps.name }]}
        >
          {name}
        </AppText>
      </View>
    );
  },
  // Further pages bring new records of the same people: their mascots go on with what they do.
  (a, b) => a.row.userId === b.row.userId && a.at === b.at,
);

interface Props {
  /** The first three, best first. */
  rows: readonly RankRow[];
  picture?: ImageRequireSource | { uri: string };
  /** The same steps, lower: the list below begins in sight. */
  lowPicture?: ImageRequireSource;
}

/** The first three on their pillars. */
export default function Podium({ rows, picture, lowPicture }: Props) {
  const isLow = !IS_ROOMY && lowPicture !== undefined;
  const steps = isLow ? LOW : PILLARS;
  const shown = isLow ? lowPicture : picture;
  const width = 390 * steps.unit;
  return (
    <View
      style={[
        styles.podium,
        { width, height: heightOf(steps) },
        rows.length > 0 && isBroken(rows[0], steps) && styles.lower,
      ]}
    >
      <ErrorableImage source={shown} width={width} style={styles.picture} />
      {ORDER.map((place, i) => {
        const row = rows[place];
        return row ? <PodiumItem key={place} row={row} name={nameOf(row)} steps={steps} at={i} /> : null;
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  podium: { alignSelf: 'center' },
  lower: { marginTop: 14 },
  picture: { position: 'absolute', left: 0, bottom: 0 },
  place: { position: 'absolute' },
  pako: { flex: 1, top: 0 },
  name: {
    position: 'absolute',
    alignSelf: 'center',
    bottom: `${HEAD * 100}%`,
    marginBottom: HAT,
    fontSize: 13,
    lineHeight: 17,
    textShadowColor: '#2A1268',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 4,
  },
});
