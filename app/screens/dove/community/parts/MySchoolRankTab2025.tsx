import { Image, StyleSheet, View } from 'react-native';
import { CommunityApi } from '@/services/api/CommunityApi';
import { useAvatar, useMyName } from '@/store/account/selectors';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';
import { wholeAmount } from '@/utils/wholeAmount';
import { DENSE_PANEL, SOLID_PANEL, units, WIDTH } from './measures';
import Podium from './Podium';
import RankBox from './RankBox';
import { OwnRank, RankRow } from './RankRow';
import RoundPicture from './RoundPicture';
import { nameOf, studentOf } from './students';
import { useClassmates } from './useClassmates';

const MOST = 200;
/** The steps of the picture grow with the screen: it moves up, so that their flowers stay above the list. */
const GROWN = units(137) - 137;

/** A fixed figure stands on each step, whoever has won it. */
const FIGURES = {
  1: { icon: 'viz2025_rank_myschool_top1', size: { width: 68, height: 108 }, right: 30 },
  2: { icon: 'viz2025_rank_myschool_top2', size: { width: 53, height: 76 }, right: 5 },
  3: { icon: 'viz2025_rank_myschool_top3', size: { width: 31, height: 79 }, right: 0 },
} as const;

/** The best students of the user's school. */
export default function MySchoolRankTab2025({ schoolId }: { schoolId?: string | number }) {
  const { images, icons } = useAppTheme();
  const avatar = useAvatar();
  const myName = useMyName();
  const { list, mine } = useClassmates(schoolId, CommunityApi.getRankMemberMySchool, { most: MOST });
  const face = (address?: string | null) => (
    <RoundPicture address={address} otherwise={images.img_bts2024_default_member} size={32} bareOtherwise />
  );

  return (
    <View style={styles.tab}>
      <View style={styles.art}>
        <ErrorableImage source={images.viz2025_home_bgr_top_myschool} width={WIDTH} />
      </View>
      <View style={styles.podium}>
        <Podium
          rows={list.rows}
          read={(row) => ({ name: nameOf(row), point: row.point })}
          picture={(_, place) => {
            const { icon, size, right } = FIGURES[place];
            return <Image source={icons[icon]} resizeMode="contain" style={[size, { left: right }]} />;
          }}
          moves={[{ marginTop: 20 }, { marginTop: 30 }, { marginTop: 30 }]}
          ground={DENSE_PANEL}
        />
      </View>
      <RankBox
        list={list}
        foot={mine ? 25 : 0}
        covered={mine ? 16 : 0}
        row={(row, place) => (
          <RankRow
            first={place === 4}
            place={place}
            picture={face(studentOf(row).avatar)}
            name={nameOf(row)}
            point={row.point}
          />
        )}
        style={styles.box}
      />
      {mine && (
        <View style={styles.own}>
          <OwnRank
            overlap={16}
            place={wholeAmount(mine.totalPoint) ? mine.rank : '-'}
            picture={face(avatar)}
            name={myName}
            point={mine.totalPoint}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  tab: { flex: 1 },
  art: { position: 'absolute', top: -GROWN, left: 0, pointerEvents: 'none' },
  podium: { height: 260 },
  box: { flex: 1, backgroundColor: SOLID_PANEL },
  own: { paddingBottom: 40 },
});
