import { Image, StyleSheet, View } from 'react-native';
import { Const } from '@/constants/Const';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import StrokeText from '@/shared/components/text/StrokeText';
import type { S2SProfile } from '@/store/dove/socialRecords';
import { useAppTheme } from '@/theme/useAppTheme';
import Heading from './Heading';

const BADGES = [
  ['imgDoveS2SBadgePackage', 'countPackage', '#FFFCF0', '#36C2FF', 'Mời mua gói'],
  ['imgDoveS2SBadgeDownload', 'countDownload', '#FCD4F2', '#D90D9E', 'Mời tải app'],
  ['imgDoveS2SBadgePtm', 'countPtm', '#D2FCF9', '#19D3C5', 'Mời mua SIM'],
] as const;

/** How many friends came on each way. */
export function Badges({ profile }: { profile: S2SProfile | undefined }) {
  const { images } = useAppTheme();
  return (
    <>
      <Heading title="Huy hiệu" />
      <View style={styles.row}>
        {BADGES.map(([picture, field, pale, ink, label]) => {
          const count = profile?.[field];
          const text = count === undefined || count === null ? '' : String(count);
          return (
            <View key={field} accessible accessibilityLabel={`${label}: ${text}`} style={styles.column}>
              <Image source={images[picture]} resizeMode="contain" style={styles.badge} />
              {text !== '' && (
                <View style={styles.count}>
                  <StrokeText text={text} fontSize={24} color="#FFFFFF" strokeColor={pale} strokeWidth={8} />
                  <View style={styles.over}>
                    <StrokeText text={text} fontSize={22} color="#FFFFFF" strokeColor={ink} strokeWidth={4} />
                  </View>
                </View>
              )}
            </View>
          );
        })}
      </View>
    </>
  );
}

const BOOKS = [
  ['imgDoveS2SHandbookPtm', 'DoveS2SHandbookPtmScreen', 'Bí kíp mời bạn mua SIM'],
  ['imgDoveS2SHandbookPackage', 'DoveS2SHandbookPackageScreen', 'Bí kíp mời bạn mua gói'],
  ['imgDoveS2SHandbookDownload', 'DoveS2SHandbookDownloadScreen', 'Bí kíp mời bạn tải app'],
] as const;
const WIDTH = (Const.fullWindowWidth - 2 * 20 - 32) / 3;
const HEIGHT = (WIDTH * 135) / 101;

/** How to bring a friend on each of the ways. */
export function Handbooks() {
  const { images } = useAppTheme();
  return (
    <>
      <Heading title="Bí kíp cạ cứng" />
      <View style={styles.books}>
        {BOOKS.map(([picture, route, label]) => (
          <DovePrimaryButton
            key={route}
            accessibilityLabel={label}
            banner={images[picture]}
            width={WIDTH}
            height={HEIGHT}
            borderRadius={0}
            bgColor="transparent"
            shadowColor="transparent"
            showInsetShadow={false}
            onPress={() => NavigatorUtil.navigate(route)}
          />
        ))}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  column: { flex: 1, alignItems: 'center' },
  badge: { width: 106, height: 106 },
  count: { position: 'absolute', bottom: 16 },
  over: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center' },
  books: { flexDirection: 'row', justifyContent: 'space-between' },
});
