import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { IS_SHORT } from '@/constants/Const';
import type { List } from '@/hooks/useList';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';
import { units, WIDTH } from '@/screens/dove/community/parts/measures';
import Podium from '@/screens/dove/community/parts/Podium';
import RankBox from '@/screens/dove/community/parts/RankBox';
import { OwnRank, RankRow } from '@/screens/dove/community/parts/RankRow';
import RoundPicture from '@/screens/dove/community/parts/RoundPicture';

export interface Ranked {
  name?: string | null;
  point: unknown;
  picture?: string | null;
}

interface Props<Row> {
  list: Pick<List<Row>, 'rows' | 'status' | 'more' | 'again'>;
  read: (row: Row) => Ranked;
  of: 'school' | 'member';
  /** Where the user or their school stands; places count from 0. */
  own?: (Ranked & { rank: number }) | null;
  weekly?: boolean;
  /** The list goes on when its end is reached, in a box of its own. Else it stands there as long as it is. */
  pages?: boolean;
  /** Above the podium. */
  children?: ReactNode;
}

/** The podium's picture, on 375 points: its highest step, how much lower the other two are, and its foot. */
const STEP = units(113);
const LOWER = [{}, { marginTop: units(21) }, { marginTop: units(32) }] as [object, object, object];
const FOOT = units(296);
const FACE = 40;
/** The user's own place should be in sight on short phones, too. */
const ROW = 56;
/** A name of two lines, its points, and the picture, which stands a little behind the step's edge. */
const COLUMN = 32 + 22 + FACE - 6;

/** Three leaders on their steps, the others in a list, and the user's own place below it. */
export default function Ranking<Row>({ list, read, of, own, weekly, pages = false, children }: Props<Row>) {
  const { images, colors } = useAppTheme();
  const isSchool = of === 'school';
  const face = (picture: Ranked['picture'], size = 36) => (
    <RoundPicture
      address={picture}
      otherwise={isSchool ? images.img_bts2024_default_school : images.img_bts2024_default_member}
      size={size}
      bareOtherwise
    />
  );
  const { bxhMyRankBg } = colors as { bxhMyRankBg?: string[] };
  return (
    <View>
      {children}
      <View style={styles.podium}>
        <ErrorableImage
          source={weekly ? images.img_bts2024_top_school_weekly_bg : images.img_bts2024_top_school_bg}
          width={WIDTH}
          style={styles.art}
        />
        <View style={styles.leaders}>
          <Podium
            rows={list.rows}
            read={(row) => ({ ...read(row), name: read(row).name ?? '' })}
            picture={(row) => face(read(row).picture, FACE)}
            moves={LOWER}
            lines={2}
            ground="rgba(22,18,93,0.6)"
          />
        </View>
      </View>
      {(list.rows.length > 3 || list.status === 'loading' || list.status === 'failed') && (
        <RankBox
          list={list}
          pages={pages}
          row={(row, place) => {
            const { name, point, picture } = read(row);
            return (
              <RankRow
                first={place === 4}
                place={place}
                picture={face(picture)}
                name={name}
                point={point}
                lines={2}
              />
            );
          }}
          style={pages && styles.box}
        />
      )}
      {own && (
        <OwnRank
          overlap={-12}
          height={72}
          gradient={bxhMyRankBg ?? colors.primaryBtnGradient}
          place={Number(own.point) ? own.rank + 1 : '-'}
          picture={face(own.picture, 40)}
          name={own.name}
          lines={2}
          point={own.point}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  podium: { height: FOOT },
  art: { position: 'absolute', top: 0, left: 0, pointerEvents: 'none' },
  leaders: { position: 'absolute', top: STEP - COLUMN, left: 0, right: 0 },
  box: { height: ROW * (IS_SHORT ? 3.5 : 5) },
});
