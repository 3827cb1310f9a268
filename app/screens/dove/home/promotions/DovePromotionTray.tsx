import { useEffect, useState } from 'react';
import {
  ActivityIndicator,
  ScrollView,
  StyleSheet,
  TouchableOpacity,
  View,
  type LayoutChangeEvent,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { Const } from '@/constants/Const';
import { openPromotion } from '@/navigation/links/launchPromotion';
import CachedImage from '@/platform/cachedImage';
import Lottie from '@/platform/lottie';
import type { Promotion } from '@/services/api/CmsApi';
import { getLottieJsonObject } from '@/shared/components/mascot/getLottieJsonObject';
import AppText from '@/shared/components/text/AppText';
import { colorOr } from '@/theme/AppTheme';
import { useAppTheme } from '@/theme/useAppTheme';
import { once } from '@/utils/once';
import { SIDE } from '../parts/layout';

interface Props {
  /** At least one. */
  promotions: Promotion[];
  scrollEnabled?: boolean;
  onLayout?: (event: LayoutChangeEvent) => void;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
}

const { fullScreenWidth: W } = Const;
const GAP = 20;

/** Two tiles fill the width; with more of them, the third looks in at the edge. */
export const tileSize = (count: number, width = W) =>
  count > 2 ? (width - 2 * SIDE - 2 * GAP) / 2.1 : (width - 2 * SIDE - GAP) / 2;

const isFilm = (address: unknown): address is string =>
  typeof address === 'string' && address.endsWith('.json');

/** The films among the pictures, one after the other as they come. */
function useFilms(promotions: Promotion[]) {
  const [films, setFilms] = useState<Record<string, object>>({});
  useEffect(() => {
    let here = true;
    const load = async () => {
      for (const { image } of promotions) {
        if (!isFilm(image)) continue;
        const film = await getLottieJsonObject(image);
        if (!here) return;
        if (film) setFilms((known) => ({ ...known, [image]: film }));
      }
    };
    void load();
    return () => {
      here = false;
    };
  }, [promotions]);
  return films;
}

/** What can be won at the moment. A tile opens its page with a token of its own. */
export default function DovePromotionTray(props: Props) {
  const { promotions, scrollEnabled = true } = props;
  const { colors } = useAppTheme();
  const films = useFilms(promotions);
  /** Its token is on its way. */
  const [opening, setOpening] = useState<Promotion | null>(null);
  const open = (promotion: Promotion) =>
    once('promotion', async () => {
      setOpening(promotion);
      await openPromotion(promotion).finally(() => setOpening(null));
    });
  const size = tileSize(promotions.length);
  const square = { width: size, height: size };
  return (
    <View style={props.style} onLayout={props.onLayout}>
      <AppText accessibilityRole="header" kind="titleS18" style={[styles.title, props.titleStyle]}>
        {promotions[0].title}
      </AppText>
      <ScrollView
        horizontal
        scrollEnabled={scrollEnabled}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.list}
      >
        {promotions.map((promotion, i) => {
          const { image, title, turn } = promotion;
          const film = isFilm(image) ? films[image] : null;
          return (
            <TouchableOpacity
              key={promotion.promotionCode ?? i}
              accessibilityRole="link"
              accessibilityLabel={[title ?? 'Ưu đãi', Number(turn) > 0 && turn].filter(Boolean).join(', ')}
              disabled={!promotion.urlGetToken}
              aria-busy={opening === promotion}
              onPress={() => void open(promotion)}
            >
              <View
                style={[
                  styles.tile,
                  square,
                  { backgroundColor: colorOr(colors, 'promotionTrayBg', 'rgba(16,22,106,0.35)') },
                ]}
              >
                {film && <Lottie source={film} autoPlay loop style={square} />}
                {image && !image.includes('.json') && (
                  <CachedImage source={{ uri: image }} contentFit="contain" style={square} />
                )}
                {opening === promotion && (
                  <ActivityIndicator size="large" color="#FFFFFF" style={styles.wait} />
                )}
              </View>
              {turn && String(turn) !== '0' ? (
                <View style={[styles.badge, { backgroundColor: colors.primary }]}>
                  <AppText kind="titleS14" color="#FFFFFF">
                    {turn}
                  </AppText>
                </View>
              ) : null}
            </TouchableOpacity>
          );
        })}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { marginHorizontal: SIDE },
  // Badges stand out of their tiles, and lists cut off what does.
  list: { paddingHorizontal: SIDE, paddingTop: 12, gap: GAP },
  tile: {
    overflow: 'hidden',
    borderTopLeftRadius: 30,
    borderBottomRightRadius: 30,
    borderTopRightRadius: 12,
    borderBottomLeftRadius: 12,
  },
  wait: { position: 'absolute', inset: 0, backgroundColor: 'rgba(16,22,106,0.45)' },
  badge: {
    position: 'absolute',
    top: -8,
    right: -4,
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: 18,
  },
});
