import { StyleSheet, View } from 'react-native';
import { Const } from '@/constants/Const';
import type { CommunitySchool } from '@/store/community/records';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';
import { wholeAmount } from '@/utils/wholeAmount';
import { SOLID_PANEL, units, WIDTH } from './measures';
import Podium from './Podium';
import RankBox from './RankBox';
import { OwnRank, RankRow } from './RankRow';
import RoundPicture from './RoundPicture';
import { useSchoolRanking } from './useRanking';

interface Props {
  /** Leaves out where the user's own school stands. */
  hideMySchool?: boolean;
  /** Loads only while this is true, and anew each time it turns true. */
  isFocused?: boolean;
  /** Whether the list goes on when its end is reached. */
  scrollEnabled?: boolean;
  /** Schools to a page. */
  wantLimit?: number;
}

/** The columns are a picture as wide as the screen; what stands on them keeps its size. */
const LOWER = units(16) + 12;
const TOP = units(92) - 90;
const LINE = 16;
const PODIUM = (Const.fullScreenHeight * 280) / 812;

/** Who leads: three schools on the podium, the others in a box, and the user's own below them. */
export default function SchoolRankTab2025(props: Props) {
  const { hideMySchool = false, isFocused = false, scrollEnabled = true, wantLimit = 20 } = props;
  const { images } = useAppTheme();
  const { list, mine } = useSchoolRanking(isFocused, { limit: wantLimit });

  const crest = (school: Partial<CommunitySchool>, size: number) => (
    <RoundPicture address={school.image} otherwise={images.img_bts2024_default_school} size={size} />
  );
  const hasOwn = Boolean(mine) && !hideMySchool;

  return (
    <View style={styles.tab}>
      <View style={styles.art}>
        <ErrorableImage source={images.viz2025_home_bgr_topschool} width={WIDTH} />
      </View>
      <View style={styles.podium}>
        <View style={styles.columns}>
          <Podium
            rows={list.rows}
            read={(school) => school}
            picture={(school, place) => crest(school, place === 1 ? 48 : 36)}
            lines={2}
            ground="rgba(22,18,93,0.6)"
            // The second line of a name stands above the place of the first.
            moves={[{ marginTop: -LINE }, { marginTop: LOWER - LINE }, { marginTop: LOWER - LINE }]}
          />
        </View>
      </View>
      {(list.rows.length > 3 || list.status === 'loading' || list.status === 'failed') && (
        <RankBox
          list={list}
          pages={scrollEnabled}
          foot={hasOwn ? 25 : 0}
          covered={hasOwn ? 16 : 0}
          row={(school, place) => (
            <RankRow
              first={place === 4}
              place={place}
              picture={crest(school, 32)}
              name={school.name}
              lines={2}
              point={school.point}
            />
          )}
          style={styles.box}
        />
      )}
      {hasOwn && mine && (
        <OwnRank
          overlap={16}
          place={wholeAmount(mine.point) ? Number(mine.rank) + 1 : '-'}
          picture={crest(mine, 32)}
          name={mine.name}
          lines={2}
          point={mine.point}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // The second line of the winner's name. Where the page has no room for podium and box, the box gives way.
  tab: { paddingTop: LINE, flexShrink: 1 },
  art: { position: 'absolute', top: LINE, left: 0, pointerEvents: 'none' },
  podium: { height: PODIUM },
  columns: { top: TOP },
  box: { height: 296, flexShrink: 1, borderRadius: 16, backgroundColor: SOLID_PANEL },
});
