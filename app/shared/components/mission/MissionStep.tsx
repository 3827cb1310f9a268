import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import DoveNegativeButton from '@/shared/components/buttons/DoveNegativeButton';
import DovePrimaryButton from '@/shared/components/buttons/DovePrimaryButton';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import { AppDimensions } from '@/theme/AppDimensions';
import LeavingPage from './LeavingPage';
import NextPicture from './NextPicture';
import { CUT, cutAbove, footOf, nearer, SCALE } from './seasonPicture';

export interface StepAct {
  title?: string;
  /** In place of a title, with the words that are read out. */
  children?: ReactNode;
  accessibilityLabel?: string;
  onPress: () => void;
  /** What it started is under way. */
  busy?: boolean;
  disabled?: boolean;
}

interface Props {
  /**
   * Address of the season's picture, 390 by 844. Place, words and mascot are part of it: a short title at 150, below a
   * header at 178, what to do below it, feet on the stage at 626. The buttons lie at 760.
   */
  picture?: string;
  /** The picture that follows on this screen: it is fetched meanwhile, so that the page turns at once. */
  next?: string;
  /** Without its picture the step stands before the season's banner, else on the plain ground. */
  orBanner?: boolean;
  /** Title of the header; an empty one leaves the way back. Without it the step has no header. */
  title?: string;
  /** The header without its way back. */
  onward?: boolean;
  /** The one button to press next. */
  act?: StepAct;
  /** The quiet choice on its left. */
  other?: StepAct;
  /** A story's small button at the lower right instead of one over the whole width; on its left stand its pages. */
  small?: boolean;
  /** Which page this is, from 0, and of how many. */
  at?: [page: number, pages: number];
  /** Its stage stands a little higher than others, and the screen lays its own words and mascot over it. */
  high?: boolean;
  /** The app writes over its foot, and nothing stands in its sky: short phones give up that instead. */
  low?: boolean;
  /** What the picture says, for who can't see it. */
  label?: string;
  /** Between the header and the buttons. */
  children?: ReactNode;
}

/** One step of a journey: a place, what to do there, and the button that does it. */
export default function MissionStep(props: Props) {
  const {
    picture,
    next,
    orBanner = false,
    title,
    act,
    other,
    small = false,
    at: [now, pages] = [0, 0],
    high = false,
    low = false,
    label,
    children,
  } = props;
  const { top, bottom } = useSafeAreaInsets();
  const shown = picture || !orBanner ? { uri: picture ?? '' } : undefined;
  // The words come up to the header, so that the stage stands clear of the buttons.
  const place = (high && nearer) || cutAbove(low ? CUT : high ? 0 : 108 * SCALE - top);

  const [page, turn] = useState({ picture, before: '' });
  if (page.picture !== picture) turn({ picture, before: page.picture ?? '' });

  return (
    <DoveBackground backgroundImage={shown} backgroundImageStyle={place}>
      {page.before ? <LeavingPage key={page.before} uri={page.before} style={place} /> : null}
      <NextPicture uri={next} />
      {title !== undefined && (
        <DoveHeader headerText={title} backgroundColor="transparent" isHideLeftIcon={props.onward} />
      )}
      <View style={styles.place}>
        {/* Beside what lies on the picture: nobody hears what is inside of one. */}
        {label ? <View accessible role="img" aria-label={label} style={styles.said} /> : null}
        {children}
      </View>
      {(act || other) && (
        <View style={[styles.acts, { marginBottom: footOf(bottom) }]}>
          {small && pages > 1 && (
            <View style={styles.pages}>
              {Array.from({ length: pages }, (_, i) => (
                <View key={i} style={[styles.dot, i === now && styles.here]} />
              ))}
            </View>
          )}
          {other && (
            <View style={styles.half}>
              <DoveNegativeButton {...other} hideBanner height={HEIGHT} delta={3} />
            </View>
          )}
          {act && (
            <View style={small ? styles.small : styles.half}>
              <DovePrimaryButton
                {...act}
                height={small ? 32 : HEIGHT}
                delta={3}
                titleStyle={small && styles.near}
              />
            </View>
          )}
        </View>
      )}
    </DoveBackground>
  );
}

const HEIGHT = 48;
const styles = StyleSheet.create({
  place: { flex: 1 },
  said: { position: 'absolute', inset: 0, pointerEvents: 'none' },
  acts: { flexDirection: 'row', gap: 12, marginHorizontal: AppDimensions.mainPadding },
  half: { flex: 1 },
  small: { marginLeft: 'auto', width: 80 },
  near: { paddingHorizontal: 0 },
  pages: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: 'rgba(255,255,255,0.45)' },
  here: { width: 28, backgroundColor: '#FFFFFF' },
});
