import { Image, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Const } from '@/constants/Const';
import CachedImage from '@/platform/cachedImage';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import NightCard from '@/shared/components/layout/NightCard';
import { tileGap } from '@/shared/components/layout/rowGap';
import AppText from '@/shared/components/text/AppText';
import type { ClanEvent } from '@/store/dove/socialRecords';
import { useAppTheme } from '@/theme/useAppTheme';

/** The larger of the pictures in the corners. */
const CORNER = 80;
const WHITE = { colors: ['#FFFFFF', '#FFFFFF'], edge: '#1B0F4E' } as const;

/** What it is about, where it is, and what that place looks like. */
export default function EventInfo({ event }: { event: ClanEvent }) {
  const { images: pictures } = useAppTheme();
  const { description, location } = event;
  const photos = Array.isArray(event.images) ? event.images.filter(Boolean) : [];
  return (
    <>
      {(description || location) && (
        <View style={styles.part}>
          <NightCard {...WHITE} style={[styles.card, location ? styles.withPlace : null]}>
            <AppText accessibilityRole="header" kind="titleS16" center>
              Có gì, ở đâuu?
            </AppText>
            {description ? (
              <AppText kind="primaryH20" center>
                {description}
              </AppText>
            ) : null}
            {location ? (
              <>
                <Image source={pictures.imgDoveClanEventLocationLeft} style={styles.left} />
                <Image source={pictures.imgDoveClanEventLocationRight} style={styles.right} />
                <View style={styles.place}>
                  <AppText kind="titleS14" color="primaryDarkBg" center>
                    {location}
                  </AppText>
                </View>
              </>
            ) : null}
          </NightCard>
        </View>
      )}
      {photos.length > 0 && (
        <View style={styles.part}>
          <NightCard {...WHITE} style={styles.photos}>
            <AppText accessibilityRole="header" kind="titleS16" center>
              Ảnh chỗ hẹn nè
            </AppText>
            <ScrollView
              horizontal
              showsHorizontalScrollIndicator={false}
              contentContainerStyle={[styles.strip, { gap: tileGap(photos.length, PHOTO, 8, ROOM) }]}
            >
              {photos.map((url, index) => (
                <TouchableOpacity
                  key={url}
                  accessibilityRole="button"
                  accessibilityLabel={`Xem ảnh ${index + 1}`}
                  onPress={() => NavigatorUtil.gotoFullscreenImageViewer({ url, type: 'image/png' })}
                >
                  <CachedImage source={{ uri: url }} contentFit="cover" style={styles.photo} />
                </TouchableOpacity>
              ))}
            </ScrollView>
          </NightCard>
        </View>
      )}
    </>
  );
}

const PHOTO = 120;
/** From the first one to the card's edge. */
const ROOM = Const.fullScreenWidth - 52;

const styles = StyleSheet.create({
  part: { marginTop: 24 },
  card: { padding: 16, gap: 10 },
  withPlace: { paddingBottom: 22 },
  place: {
    alignSelf: 'center',
    // Clear of the pictures in the corners.
    width: '60%',
    maxWidth: Const.fullScreenWidth - 2 * (20 + CORNER + 2),
    borderRadius: 14,
    paddingVertical: 12,
    paddingHorizontal: 8,
    backgroundColor: '#E1F8FF',
  },
  left: { position: 'absolute', left: 0, bottom: 0, width: 52, height: 52 },
  right: { position: 'absolute', right: 0, bottom: 0, width: CORNER, height: CORNER },
  photos: { paddingVertical: 14, gap: 10 },
  strip: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: 12 },
  photo: { width: PHOTO, height: PHOTO, borderRadius: 12 },
});
