import { useEffect, useRef } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import { useStayingRows } from '@/hooks/useStayingRows';
import { Const } from '@/constants/Const';
import CachedImage from '@/platform/cachedImage';
import VideoStill from '@/platform/videoStill';
import PictureButton from '@/shared/components/buttons/PictureButton';
import { tileGap } from '@/shared/components/layout/rowGap';
import { useAppTheme } from '@/theme/useAppTheme';
import { isFilmAddress } from '@/utils/isFilmAddress';

interface Props {
  pictures: string[];
  isUploading: boolean;
  onRemove: (picture: string) => void;
}

const MOMENT = 100;

/** The pictures that go with the next question, newest first. */
export default function PictureStrip({ pictures, isUploading, onRemove }: Props) {
  const { colors, icons } = useAppTheme();
  const strip = useRef<ScrollView>(null);
  const count = pictures.length;
  const rows = useStayingRows(pictures, String);
  useEffect(() => {
    const timer = setTimeout(() => strip.current?.scrollTo({ x: 0 }), MOMENT);
    return () => clearTimeout(timer);
  }, [count]);
  return (
    <ScrollView
      ref={strip}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.strip}
      contentContainerStyle={{ gap: tileGap(rows.length, TILE, 0, ROOM) }}
    >
      {isUploading && (
        <View style={[styles.tile, styles.picture, styles.waiting]}>
          <ActivityIndicator color={colors.primary} accessibilityLabel="Đang tải ảnh lên" />
        </View>
      )}
      {rows
        .map(({ row: url, gone }, i) => (
          <View key={`${url} ${i}`} aria-hidden={gone} style={[styles.tile, gone && styles.gone]}>
            <TouchableOpacity
              accessibilityRole="button"
              accessibilityLabel="Xem ảnh sẽ gửi"
              onPress={() =>
                NavigatorUtil.gotoFullscreenImageViewer({
                  url,
                  type: isFilmAddress(url) ? 'video/mp4' : undefined,
                })
              }
            >
              {isFilmAddress(url) ? (
                <VideoStill uri={url} style={styles.picture} />
              ) : (
                <CachedImage source={{ uri: url }} style={styles.picture} />
              )}
            </TouchableOpacity>
            <PictureButton
              label="Bỏ ảnh"
              icon={icons.icClose}
              iconStyle={styles.sign}
              disc={24}
              hitSlop={8}
              style={styles.cross}
              onPress={() => onRemove(url)}
            />
          </View>
        ))
        .toReversed()}
    </ScrollView>
  );
}

const TILE = 108;
const ROOM = Const.fullScreenWidth - 40;

const styles = StyleSheet.create({
  strip: { flexGrow: 0, marginBottom: 12 },
  tile: { width: TILE, height: TILE, paddingTop: 8 },
  gone: { opacity: 0, pointerEvents: 'none' },
  picture: { width: 100, height: 100, borderRadius: 12 },
  waiting: {
    marginTop: 8,
    marginRight: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#EEF6FD',
  },
  cross: {
    position: 'absolute',
    top: 0,
    right: 0,
    backgroundColor: '#FFFFFF',
    boxShadow: '0 1px 4px rgba(20,24,126,0.3)',
  },
  sign: { width: 14, height: 14 },
});
