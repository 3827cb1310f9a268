import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Const, IS_ROOMY } from '@/constants/Const';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DovePager, { type PagerHandle } from '@/shared/components/lists/DovePager';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import AppText from '@/shared/components/text/AppText';
import { AccountActions } from '@/store/account/AccountSlice';
import { useAppDispatch } from '@/store/hooks';
import { useUserId } from '@/store/account/selectors';
import { useWelcomeUserBanners, type WelcomePage } from '@/store/dove/season';
import { Colors } from '@/theme/Colors';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';
import { useInReview } from './parts/isInReview';

const { fullScreenWidth: width } = Const;

function Page({ image, title, content }: WelcomePage) {
  return (
    <View style={styles.page}>
      <ErrorableImage source={{ uri: image }} width={width} height={Const.fullScreenHeight * 0.55} />
      <AppText center kind="titleS20" style={styles.text}>
        {title}
      </AppText>
      {content ? (
        <AppText center kind="primaryH20" style={styles.text}>
          {content}
        </AppText>
      ) : null}
    </View>
  );
}

/** The season's greeting to a user who has just arrived. Without pages it only offers the way home. */
export default function DoveWelcomeUserScreen() {
  const dispatch = useAppDispatch();
  const { primary } = useAppTheme().colors;
  const pages = useWelcomeUserBanners();
  const userId = useUserId();
  const review = useInReview();
  const pager = useRef<PagerHandle>(null);
  const [index, setIndex] = useState(0);
  const isLast = index >= pages.length - 1;

  const goOn = () => {
    if (!isLast) return pager.current?.goTo(index + 1);
    NavigatorUtil.resetToDoveHome();
    if (userId !== undefined) dispatch(AccountActions.updateWelcomeUserShown(userId));
  };

  return (
    <DoveBackground safe>
      <DovePager
        pagerRef={pager}
        width={width}
        length={pages.length}
        onIndex={setIndex}
        page={(page) => <Page {...pages[page]} />}
      />
      <View style={styles.dots}>
        {pages.map(({ image }, page) => (
          <View
            key={image}
            style={[
              styles.dot,
              { backgroundColor: primary },
              page === index ? styles.active : styles.waiting,
            ]}
          />
        ))}
      </View>
      <DovePrimaryButton
        delta={4}
        width={250}
        style={styles.button}
        title={isLast ? (review ? 'Discover Velkor' : t('discoveryvelkor')) : t('Continue')}
        onPress={goOn}
      />
    </DoveBackground>
  );
}

const styles = StyleSheet.create({
  // Tall phones have room above him, too: the words stay near to what leads on.
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: IS_ROOMY ? 'flex-end' : 'center',
    paddingBottom: IS_ROOMY ? 40 : 0,
    gap: 12,
  },
  text: { color: Colors.white, marginHorizontal: 24 },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 8, marginVertical: 20 },
  dot: { height: 8, borderRadius: 4 },
  active: { width: 20 },
  waiting: { width: 8, opacity: 0.5 },
  button: { alignSelf: 'center', marginBottom: 24 },
});
