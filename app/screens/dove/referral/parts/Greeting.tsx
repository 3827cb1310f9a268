import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import PictureButton from '@/shared/components/buttons/PictureButton';
import NightCard from '@/shared/components/layout/NightCard';
import AppText from '@/shared/components/text/AppText';
import { useMyName } from '@/store/account/selectors';
import { useAppTheme } from '@/theme/useAppTheme';
import { FESTIVE, FESTIVE_EDGE } from './colors';

/** Whose referral it is, with the ways to the link and the card. */
export default function Greeting() {
  const { images } = useAppTheme();
  return (
    <NightCard tilted colors={FESTIVE} edge={FESTIVE_EDGE} style={styles.card}>
      <View style={styles.words}>
        <AppText color="#FFFFFF">Xin chào cạ cứng</AppText>
        <AppText kind="titleS24" color="#FFFFFF" numberOfLines={2}>
          {useMyName()}
        </AppText>
        <TouchableOpacity
          accessibilityRole="button"
          hitSlop={20}
          style={styles.link}
          onPress={() => NavigatorUtil.navigate('DoveS2SEditRefScreen')}
        >
          <AppText kind="titleS14" color="#FFFFFF" style={styles.underlined}>
            Link của tui
          </AppText>
        </TouchableOpacity>
      </View>
      <PictureButton
        label="Card của tui"
        icon={images.imgDoveS2SMyCard}
        iconStyle={styles.picture}
        onPress={() => NavigatorUtil.navigate('DoveS2SMyCardScreen')}
      />
    </NightCard>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', padding: 10, paddingLeft: 18 },
  words: { flex: 1, gap: 4 },
  link: { alignSelf: 'flex-start', marginTop: 12 },
  underlined: { textDecorationLine: 'underline' },
  picture: { width: 112, height: 124 },
});
