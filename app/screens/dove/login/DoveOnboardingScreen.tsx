import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const, IS_ROOMY } from '@/constants/Const';
import { useWhileOnTop } from '@/hooks/useWhileInView';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { useReducedMotion } from '@/hooks/useReducedMotion';
import { onBackKey } from '@/platform/backKey';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DriftingSky from '@/shared/components/layout/DriftingSky';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import DovePager, { type PagerHandle } from '@/shared/components/lists/DovePager';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import { DoveActions } from '@/store/dove/DoveSlice';
import { useAppDispatch } from '@/store/hooks';
import { useLogged } from '@/store/account/selectors';
import { useOnboardingBanners } from '@/store/dove/selectors';
import { colorOr } from '@/theme/AppTheme';
import ErrorableImage from '@/theme/ErrorableImage';
import { useAppTheme } from '@/theme/useAppTheme';
import DoveDotIndicator from './parts/DoveDotIndicator';
import { GREETINGS } from './parts/greetings';
import { useInReview } from './parts/isInReview';

const STAY = 5000;
const DOT = 24;
const CLEAR = ['transparent', 'transparent'];
const { fullScreenWidth: width, fullScreenHeight: height } = Const;

/** The first start's pictures. They turn by themselves; the last one's button is the way out. */
export default function DoveOnboardingScreen() {
  const dispatch = useAppDispatch();
  const { colors } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const pages = useOnboardingBanners();
  const logged = useLogged();
  const review = useInReview();
  const [index, setIndex] = useState(0);
  const pager = useRef<PagerHandle>(null);
  const inView = useRef(0);
  const isLast = index === pages.length - 1;

  const still = useReducedMotion();

  const goTo = (page: number) => pager.current?.goTo(page, !still);

  // The pages turn by themselves, once the first can be seen, whatever the user does meanwhile.
  const [started, setStarted] = useState(false);
  useEffect(() => {
    if (!started) return;
    const timer = setInterval(() => {
      if (inView.current >= pages.length - 1) clearInterval(timer);
      else pager.current?.goTo(inView.current + 1, !still);
    }, STAY);
    return () => clearInterval(timer);
  }, [pages.length, started, still]);

  useWhileOnTop(
    () =>
      onBackKey(() => {
        if (index === 0) return false;
        pager.current?.goTo(index - 1, !still);
        return true;
      }),
    [index, still],
  );

  const leave = () => {
    dispatch(DoveActions.setOnboardingBypassed(true));
    NavigatorUtil.resetTo(logged ? 'DoveHomeNavigateScreen' : 'DoveHomeLoginScreen');
  };

  // Pages that the server sends have a sky and a layout of their own.
  const isOurs = typeof pages[index] !== 'string';

  return (
    <DoveBackground gradients={CLEAR}>
      <View style={isOurs && styles.near}>
        <DovePager
          pagerRef={pager}
          width={width}
          length={pages.length}
          style={styles.pages}
          onIndex={(page) => {
            inView.current = page;
            setIndex(page);
          }}
          page={(page) => (
            <View accessible role="img" aria-label={GREETINGS[page].join(' ')}>
              <ErrorableImage
                source={typeof pages[page] === 'string' ? { uri: pages[page] } : pages[page]}
                width={width}
                height={height}
                resizeMode="cover"
                onLoadEnd={() => page === 0 && setStarted(true)}
              />
            </View>
          )}
        />
        {isOurs && <DriftingSky of="planet" height={height} />}
      </View>
      <View style={styles.header}>
        <DoveHeader
          backgroundColor="transparent"
          isHideLeftIcon={index === 0}
          leftIconColor={colorOr(colors, 'onboardingBannersBackBtn', '#FFFFFF')}
          onBackPress={() => goTo(index - 1)}
        />
      </View>
      <View style={[styles.footer, { bottom: bottom + 20 }]}>
        {!isLast && (
          <DoveDotIndicator
            index={index}
            length={pages.length}
            width={DOT * pages.length}
            colors={colors.progressBarGradient}
            onPress={goTo}
          />
        )}
        {isLast && (
          <DovePrimaryButton
            delta={4}
            height={48}
            width={width - 40}
            title={review ? 'Discover Velkor' : t("Let's get start")}
            onPress={leave}
          />
        )}
      </View>
    </DoveBackground>
  );
}

const styles = StyleSheet.create({
  // Tall phones bring the planet nearer, as far as its words leave room at their sides.
  near: IS_ROOMY ? { transformOrigin: 'top', transform: [{ scale: 1.1 }] } : {},
  pages: { height },
  header: { position: 'absolute', top: 0, left: 0, right: 0 },
  footer: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
});
