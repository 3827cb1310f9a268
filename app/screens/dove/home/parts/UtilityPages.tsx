import { LinearGradient } from 'expo-linear-gradient';
import { useRef, useState } from 'react';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Const } from '@/constants/Const';
import DovePager, { type PagerHandle } from '@/shared/components/lists/DovePager';
import AppText from '@/shared/components/text/AppText';
import { useAppTheme } from '@/theme/useAppTheme';
import { GAP, SIDE } from './layout';
import PageBar from './PageBar';

export interface Utility {
  title: string;
  icon: number;
  onPress: () => void;
  /** Carries the picture of a sale. */
  onSale?: boolean;
}

const { fullScreenWidth: W } = Const;
const PER_PAGE = 3;
const SIGN = 8;
const TILE = (W - 2 * SIDE - 2 * GAP) / PER_PAGE;

/** As wide as a letter of a tile's title, on average. */
const LETTER = 6.7;

/** A title that needs two lines has two of about the same length, instead of a last word alone. */
function balanced(title: string) {
  if (title.length * LETTER <= TILE - 10) return title;
  const middle = (title.length - 1) / 2;
  const blanks = Array.from(title.matchAll(/ /g), ({ index }) => index);
  const [at] = blanks.sort((a, b) => Math.abs(a - middle) - Math.abs(b - middle));
  return at === undefined ? title : `${title.slice(0, at)}\n${title.slice(at + 1)}`;
}

function Tile({ title, icon, onPress, onSale }: Utility) {
  const { images } = useAppTheme();
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={title}
      style={styles.tile}
      onPress={onPress}
    >
      <Image source={icon} resizeMode="contain" style={styles.icon} />
      <AppText center numberOfLines={2} color="titleColorTab-DoveStoreScreen" style={styles.title}>
        {balanced(title)}
      </AppText>
      {onSale && <Image source={images.imgSaleBanner} resizeMode="contain" style={styles.sale} />}
    </TouchableOpacity>
  );
}

interface ArrowProps {
  side: 'left' | 'right';
  onPress: () => void;
}

function Arrow({ side, onPress }: ArrowProps) {
  const { colors, icons } = useAppTheme();
  const [first, second] = colors.progressBarGradient;
  const isLeft = side === 'left';
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={isLeft ? 'Tiện ích trước' : 'Tiện ích tiếp theo'}
      hitSlop={12}
      style={[styles.arrow, isLeft ? styles.atLeft : styles.atRight]}
      onPress={onPress}
    >
      <LinearGradient colors={[first, second]} style={styles.arrowFace}>
        <Image source={isLeft ? icons.icArrowLeft : icons.icArrowRight} style={styles.arrowIcon} />
      </LinearGradient>
    </TouchableOpacity>
  );
}

/** Shortcuts, three to a page. */
export default function UtilityPages({ items, arrows = false }: { items: Utility[]; arrows?: boolean }) {
  const pager = useRef<PagerHandle>(null);
  const [page, setPage] = useState(0);
  const length = Math.ceil(items.length / PER_PAGE);
  // A shorter list ends with its last page.
  const index = Math.min(page, Math.max(0, length - 1));
  return (
    <View style={styles.pages}>
      <View>
        <DovePager
          pagerRef={pager}
          width={W}
          length={length}
          onIndex={setPage}
          page={(at) => (
            <View style={styles.row}>
              {items.slice(at * PER_PAGE, (at + 1) * PER_PAGE).map((item) => (
                <Tile key={item.title} {...item} />
              ))}
            </View>
          )}
        />
        {arrows && index > 0 && <Arrow side="left" onPress={() => pager.current?.goTo(index - 1)} />}
        {arrows && index < length - 1 && (
          <Arrow side="right" onPress={() => pager.current?.goTo(index + 1)} />
        )}
      </View>
      <PageBar index={index} length={length} gap={12} />
    </View>
  );
}

const styles = StyleSheet.create({
  // A sale's sign stands out above the tiles, and pages are cut at their edges.
  pages: { marginTop: -SIGN },
  row: { flexDirection: 'row', gap: GAP, paddingHorizontal: SIDE, paddingTop: SIGN },
  tile: {
    width: TILE,
    minHeight: 92,
    paddingTop: 12,
    paddingBottom: 10,
    paddingHorizontal: 4,
    alignItems: 'center',
    borderRadius: 16,
    borderWidth: 1,
    borderColor: 'rgba(255,255,255,0.22)',
    backgroundColor: 'rgba(16,22,106,0.35)',
  },
  icon: { width: 32, height: 32 },
  title: { marginTop: 12, fontSize: 13, lineHeight: 17 },
  sale: { position: 'absolute', top: -SIGN, right: -4, width: 40, height: 20 },
  arrow: { position: 'absolute', top: '50%', marginTop: -16, width: 20, height: 40 },
  atLeft: { left: 0, borderTopRightRadius: 12, borderBottomRightRadius: 12, overflow: 'hidden' },
  atRight: { right: 0, borderTopLeftRadius: 12, borderBottomLeftRadius: 12, overflow: 'hidden' },
  arrowFace: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  arrowIcon: { width: 20, height: 20, tintColor: '#FFFFFF' },
});
