/*
 * Shows the season's name and remaining time on top of a picture of fixed size. The end date is
 * read from the season and compared with the server's time rather than the device's clock. The
 * count is worked out during render and no timer runs here, so it changes when the component
 * renders again.
 */
import { Image, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import dayjs from 'dayjs';
import AppText from '@/shared/components/text/AppText';
import { useSeason } from '@/store/dove/selectors';
import { useSeasonSignBoard } from '@/store/dove/season';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';
import { readDate } from '@/utils/readDate';
import { serverNow } from '@/utils/serverTime';

/** A tilted board with the season's name and the whole days that are left of it. */
export default function DoveSeasonSignboard({ style }: { style?: StyleProp<ViewStyle> }) {
  const { icons, colors } = useAppTheme();
  const season = useSeason();
  const picture = useSeasonSignBoard();
  const end = readDate(season?.endTime);
  // Part days are cut off: 36 hours left give 1, and 20 hours give 0. A season that ended three
  // days ago would give -3, which is raised to 0. Without a readable end the result stays
  // undefined.
  const left = end ? Math.max(0, end.diff(dayjs(serverNow()), 'day')) : undefined;

  return (
    <View style={[styles.place, style]}>
      <View style={styles.board}>
        <ErrorableImage source={picture} width={WIDTH} height={HEIGHT} style={styles.picture} />
        <View style={styles.words}>
          <AppText kind="titleS14" color="doveSignboardTitle" center>
            {season?.name}
          </AppText>
          {left !== undefined && (
            <View style={styles.days}>
              <Image source={icons.icClock} style={[styles.clock, { tintColor: colors.secondary1 }]} />
              <AppText kind="secondary" color="doveSignboardSubtitle">
                {`${left} ngày`}
              </AppText>
            </View>
          )}
        </View>
      </View>
    </View>
  );
}

/**
 * These must stand before the style sheet, which reads them while the module loads; the component
 * reads them later, when it renders.
 */
const WIDTH = 112;
const HEIGHT = 133;

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 16, alignSelf: 'center', zIndex: 1 },
  board: { width: WIDTH, height: HEIGHT, alignItems: 'center', justifyContent: 'center' },
  picture: { position: 'absolute' },
  words: { alignItems: 'center', gap: 6, transform: [{ translateY: -20 }, { rotate: '-2.54deg' }] },
  days: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  clock: { width: 12, height: 12 },
});
