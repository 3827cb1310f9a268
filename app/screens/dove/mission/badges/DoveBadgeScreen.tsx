import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useMemo, useRef, useState } from 'react';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const, IS_SHORT } from '@/constants/Const';
import { useLaterMove } from '@/hooks/useLaterMove';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import Awaited from '@/shared/components/layout/Awaited';
import DoveBackground from '@/shared/components/layout/DoveBackground';
import DoveHeader from '@/shared/components/layout/DoveHeader';
import DovePager, { type PagerHandle } from '@/shared/components/lists/DovePager';
import AppText from '@/shared/components/text/AppText';
import type { Badge } from '@/store/dove/DoveSlice';
import { thunkGetAllBadges, thunkFlexBadge } from '@/store/dove/operations';
import { thunkGetDoveUser } from '@/store/dove/profile';
import { useMyPako } from '@/store/dove/selectors';
import { useBadgeScreenBg } from '@/store/dove/season';
import { useLogged } from '@/store/account/selectors';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { askSteadily } from '@/store/known/askSteadily';
import { useKnown } from '@/store/known/useKnown';
import ErrorableImage from '@/theme/ErrorableImage';
import { hardEdge } from '@/theme/hardEdge';
import { useAppTheme } from '@/theme/useAppTheme';

const { fullScreenWidth: W, fullScreenHeight: H } = Const;
const ON_PAGE = 6;
const COLUMNS = 3;
const CELL = (W - 2 * 20 - 2 * 18) / COLUMNS;

const NONE: Badge[] = [];

interface CellProps {
  badge: Badge;
  /** Undefined until the mascot's record has come. */
  owned: boolean | undefined;
  shownOff: boolean;
  onPress: () => void;
}

function BadgeCell({ badge, owned, shownOff, onPress }: CellProps) {
  const { name, description, image } = badge;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={[[name, description].filter(Boolean).join(': '), owned === false && 'chưa có']
        .filter(Boolean)
        .join(', ')}
      aria-selected={shownOff}
      disabled={!owned}
      style={styles.cell}
      onPress={onPress}
    >
      <View style={styles.medal}>
        {!owned && (
          <Image source={{ uri: image }} resizeMode="contain" tintColor={MOONLIGHT} style={styles.shape} />
        )}
        <ErrorableImage source={{ uri: image }} width={CELL} height={CELL} style={!owned && styles.faded} />
      </View>
      <View style={styles.name}>
        <AppText kind="titleS14" color="#FFFFFF" center numberOfLines={2} style={styles.title}>
          {name}
        </AppText>
      </View>
      <AppText kind="secondary" color="#FFFFFF" center numberOfLines={2} style={styles.note}>
        {description}
      </AppText>
    </TouchableOpacity>
  );
}

/** All badges of the game, six to a page. A touch shows off one that the user owns. */
export default function DoveBadgeScreen() {
  const dispatch = useAppDispatch();
  const later = useLaterMove();
  const { colors, images } = useAppTheme();
  const { top, bottom } = useSafeAreaInsets();
  const background = useBadgeScreenBg();
  const badges = useAppSelector(({ dove }) => dove.badges) ?? NONE;
  const { badgeIds, flexBadge } = useMyPako();
  const owned = useMemo(() => new Set((badgeIds ?? []).map(String)), [badgeIds]);
  const logged = useLogged();
  const pager = useRef<PagerHandle>(null);
  const [page, setPage] = useState(0);
  const pages = Array.from({ length: Math.ceil(badges.length / ON_PAGE) }, (_, i) =>
    badges.slice(i * ON_PAGE, (i + 1) * ON_PAGE),
  );

  useEffect(() => {
    if (logged) askSteadily(thunkGetDoveUser);
  }, [logged]);
  const mascot = useKnown(thunkGetDoveUser);
  const all = useKnown(thunkGetAllBadges);

  const showOff = ({ badgeId }: Badge) => {
    void dispatch(thunkFlexBadge(badgeId));
    later(() => NavigatorUtil.goBack());
  };

  return (
    <DoveBackground backgroundImage={background} fromTop>
      {IS_SHORT && (
        <>
          <LinearGradient colors={FLOOR} locations={[0, DUSK / (H - SET), 1]} style={styles.floor} />
          <LinearGradient colors={PLANET} locations={[0, 0.1]} style={styles.planet} />
          <Image source={images.img_dove_pako_peek} style={styles.peek} />
        </>
      )}
      <DoveHeader headerText={t('Badge')} backgroundColor="transparent" />
      <View style={{ height: IS_SHORT ? 20 : Math.max(TROPHY - top - HEADER, Math.min(100, H * 0.1)) }} />
      {!badges.length && <Awaited waits={[all]} what="các huy hiệu" />}
      <DovePager
        pagerRef={pager}
        width={W}
        length={pages.length}
        style={styles.album}
        onIndex={setPage}
        page={(index) => (
          <View style={[styles.page, index !== page && styles.unseen]}>
            {[0, 1].map((row) => (
              <LinearGradient
                key={row}
                colors={['#C9B8FF', '#6A52D8']}
                style={[styles.shelf, { top: SHELF + row * ROW }]}
              />
            ))}
            {pages[index].map((badge) => (
              <BadgeCell
                key={badge.badgeId}
                badge={badge}
                owned={mascot.here ? owned.has(String(badge.badgeId)) : undefined}
                shownOff={String(flexBadge) === String(badge.badgeId)}
                onPress={() => showOff(badge)}
              />
            ))}
          </View>
        )}
      />
      <View style={styles.dots}>
        {pages.map(([first], index) => (
          <TouchableOpacity
            key={first.badgeId}
            accessibilityRole="button"
            accessibilityLabel={`Trang ${index + 1}`}
            hitSlop={12}
            style={[
              styles.dot,
              index === page
                ? [styles.here, { backgroundColor: colors.primary }]
                : { backgroundColor: colors.disable },
            ]}
            onPress={() => pager.current?.goTo(index)}
          />
        ))}
      </View>
      <View style={{ height: bottom + 20 }} />
    </DoveBackground>
  );
}

const MOONLIGHT = '#8D97E4';
/** Room for two lines below each other under a badge, on short phones, too. */
const ROW = Math.max(H / 4, CELL + (IS_SHORT ? 120 : 98));
const SHELF = 8 + CELL;
const TROPHY = (W * 164) / 390;
const HEADER = 56;
const FLOOR = ['#1A146600', '#1A1466', '#1A1466'] as const;
/** Instead of the picture's stage, which has no room there, somebody looks over the edge of a planet. */
const PLANET = ['#7A62E8', '#2C2188'] as const;
const ROUND = 2.4 * W;
const EDGE = 50;
/** The floor covers the picture's own mascot, whose hair begins here, and grows dark before it. */
const HAIR = (660 / 390) * W;
const DUSK = 75;
const SET = Math.min(H - 2 * DUSK, HAIR - DUSK);

const styles = StyleSheet.create({
  floor: { position: 'absolute', left: 0, right: 0, top: SET, height: H - SET },
  planet: {
    position: 'absolute',
    top: H - EDGE,
    left: (W - ROUND) / 2,
    width: ROUND,
    height: ROUND,
    borderRadius: ROUND / 2,
    borderWidth: 3,
    borderColor: '#A995FF',
  },
  peek: { position: 'absolute', top: H - EDGE - 40, alignSelf: 'center', width: 72, height: 46 },
  album: { flexGrow: 0, height: 2 * ROW },
  page: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: 20, columnGap: 16, height: 2 * ROW },
  unseen: { opacity: 0 },
  cell: { width: CELL, height: ROW, alignItems: 'center', paddingTop: 8 },
  // Below a badge that isn't won yet lies its shape in moonlight: no ray shines through.
  medal: { width: CELL, height: CELL },
  shape: { position: 'absolute', width: CELL, height: CELL },
  faded: { opacity: 0.25 },
  // On narrow phones some names take two lines: all notes begin at the same height.
  name: { marginTop: 18, minHeight: W < 410 ? 32 : 0, justifyContent: 'center' },
  title: { fontSize: 12, lineHeight: 16 },
  note: { marginTop: 2, opacity: 0.9 },
  shelf: {
    position: 'absolute',
    left: 10,
    right: 10,
    height: 10,
    borderRadius: 5,
    ...hardEdge('#17104E', 5),
  },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 8, marginTop: 8 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  here: { width: 20 },
});
