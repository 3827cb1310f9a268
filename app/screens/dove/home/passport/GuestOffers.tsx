import { LinearGradient } from 'expo-linear-gradient';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Const } from '@/constants/Const';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import AppText from '@/shared/components/text/AppText';
import { useLogged, useVelkorUser } from '@/store/account/selectors';
import { useDoveConfig } from '@/store/dove/selectors';
import { useNoAuthPassportScreenBanner, useSocialLoginPassportScreenBanner } from '@/store/dove/season';
import ErrorableImage from '@/theme/ErrorableImage';
import { hardEdge } from '@/theme/hardEdge';
import { useAppTheme } from '@/theme/useAppTheme';
import { formatPhoneNumber } from '@/utils/formatPhoneNumber';
import { SIDE } from '../parts/layout';

const BANNER = Const.fullScreenWidth - 20;

/** A number that could be the user's own. */
export function FeaturedNumber({ msisdn }: { msisdn: string }) {
  const { colors, images } = useAppTheme();
  const [first, second] = colors.passportRandomSimBg;
  return (
    <LinearGradient colors={[first, second]} style={styles.card}>
      <AppText kind="titleS16" style={styles.title}>
        Vũ trụ tặng bạn một số may mắn nè
      </AppText>
      <View style={styles.pill}>
        <AppText kind="titleS20" color="primaryShadow">
          {formatPhoneNumber(msisdn).replaceAll(' ', '  ')}
        </AppText>
      </View>
      <DovePrimaryButton
        title="Mua ngay"
        width={144}
        height={32}
        delta={3}
        onPress={() => NavigatorUtil.goToDoveMuaSim(false, { msisdn })}
      />
      <Image source={images.img_dove_passport_random_sim} resizeMode="contain" style={styles.picture} />
    </LinearGradient>
  );
}

/** What leads a guest, or a user with a social account, to a number of the brand. */
export function GuestBanner() {
  const logged = useLogged();
  const isSubscriber = useVelkorUser();
  const forSocial = useSocialLoginPassportScreenBanner();
  const forGuests = useNoAuthPassportScreenBanner();
  const config = useDoveConfig();
  const picture = logged ? forSocial : forGuests;
  if (isSubscriber || !picture) return null;
  const link =
    config?.[
      logged ? 'DOVE_SOCIAL_PASSPORT_SCREEN_BANNER_DEEPLINK' : 'DOVE_NO_AUTH_PASSPORT_SCREEN_BANNER_DEEPLINK'
    ];
  return (
    <TouchableOpacity
      accessibilityRole="link"
      accessibilityLabel="Trở thành cư dân Velkor"
      style={styles.banner}
      onPress={() => NavigatorUtil.gotoDeepLink(link as string | undefined)}
    >
      <ErrorableImage source={{ uri: picture }} width={BANNER} />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: SIDE,
    padding: 16,
    gap: 12,
    borderRadius: 20,
    alignItems: 'flex-start',
    ...hardEdge('#B2530B', 4),
  },
  // The theme's own colour for it is too pale to be read on its ground.
  title: { color: '#5B2B00' },
  pill: { paddingVertical: 6, paddingHorizontal: 16, borderRadius: 100, backgroundColor: '#FFFFFF' },
  picture: { position: 'absolute', right: 8, bottom: 0, width: 90, height: 94 },
  banner: { alignSelf: 'center', marginTop: 14, borderRadius: 12, overflow: 'hidden' },
});
