import { ActivityIndicator, Image, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Const } from '@/constants/Const';
import CachedImage from '@/platform/cachedImage';
import DoveNegativeButton from '@/shared/components/buttons/DoveNegativeButton';
import { useStayingRows } from '@/hooks/useStayingRows';
import PictureButton from '@/shared/components/buttons/PictureButton';
import { tileGap } from '@/shared/components/layout/rowGap';
import AppText from '@/shared/components/text/AppText';
import { useAppTheme } from '@/theme/useAppTheme';
import { FIELD, SIGN } from './GrowingField';
import { MOST, type EventPhoto, type usePhotos } from '../usePhotos';

const idOf = ({ id }: EventPhoto) => String(id);

/** What the place looks like. A photo that didn't get through can be sent again by a tap. */
export default function PhotoBlock({ photos, photoBusy, add, again, remove }: ReturnType<typeof usePhotos>) {
  const { colors, icons } = useAppTheme();
  const rows = useStayingRows(photos, idOf);
  if (!rows.length)
    return (
      <TouchableOpacity accessibilityRole="button" disabled={photoBusy} style={styles.empty} onPress={add}>
        <Image source={icons.icCamera} resizeMode="contain" style={styles.camera} />
        {photoBusy ? (
          <ActivityIndicator color={colors.primary} />
        ) : (
          <View style={[FIELD, styles.question]}>
            <AppText color="secondaryText" center>
              Không có ảnh chỗ hẹn à?
            </AppText>
          </View>
        )}
      </TouchableOpacity>
    );

  const thumbnail = ({ row: photo, gone }: (typeof rows)[number], index: number) => (
    <View key={photo.id} aria-hidden={gone} style={[styles.photo, gone && styles.gone]}>
      <TouchableOpacity
        accessibilityRole={photo.state === 'failed' ? 'button' : 'image'}
        accessibilityLabel={photo.state === 'failed' ? `Gửi lại ảnh ${index + 1}` : `Ảnh ${index + 1}`}
        disabled={photo.state !== 'failed' || photoBusy}
        onPress={() => again(photo)}
      >
        <CachedImage source={{ uri: photo.uri }} contentFit="cover" style={styles.picture} />
        {photo.state !== 'done' && (
          <View style={[styles.veil, photo.state === 'failed' && { borderColor: colors.error01 }]}>
            {photo.state === 'waiting' ? (
              <ActivityIndicator color="#FFFFFF" />
            ) : (
              <AppText kind="primaryS12" color="#FFFFFF" center>
                Lỗi, chạm để gửi lại
              </AppText>
            )}
          </View>
        )}
      </TouchableOpacity>
      <PictureButton
        label={`Bỏ ảnh ${index + 1}`}
        icon={icons.icClose}
        iconStyle={styles.cross}
        disc={20}
        hitSlop={12}
        style={styles.remove}
        onPress={() => remove(photo.id)}
      />
    </View>
  );

  return (
    <View style={styles.block}>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={[styles.strip, { gap: tileGap(rows.length, PHOTO, 8, ROOM) }]}
      >
        {rows.map(thumbnail)}
      </ScrollView>
      <View style={styles.foot}>
        {photoBusy ? (
          <ActivityIndicator color={colors.primary} />
        ) : (
          <>
            <DoveNegativeButton
              title="Thêm ảnh"
              width={94}
              height={38}
              disabled={photos.length >= MOST}
              onPress={add}
            />
            <AppText kind="secondary18" style={styles.note}>
              *Tối đa 10 ảnh
            </AppText>
          </>
        )}
      </View>
    </View>
  );
}

const PHOTO = 80;
/** Within the form's card. */
const ROOM = Const.fullScreenWidth - 80;

const styles = StyleSheet.create({
  empty: { alignSelf: 'stretch', alignItems: 'center', gap: 6 },
  camera: { width: SIGN, height: SIGN },
  question: { paddingVertical: 10 },
  block: { alignSelf: 'stretch', gap: 12 },
  strip: { flexGrow: 1, justifyContent: 'center' },
  photo: { width: PHOTO, height: PHOTO },
  gone: { opacity: 0, pointerEvents: 'none' },
  picture: { width: PHOTO, height: PHOTO, borderRadius: 12 },
  veil: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 4,
    borderRadius: 12,
    borderWidth: 2,
    borderColor: 'transparent',
    backgroundColor: 'rgba(16,24,107,0.6)',
  },
  remove: { position: 'absolute', top: 4, right: 4, backgroundColor: '#FFFFFF' },
  cross: { width: 12, height: 12 },
  foot: { minHeight: 38, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12 },
  note: { fontStyle: 'italic' },
});
