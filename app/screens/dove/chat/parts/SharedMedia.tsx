import { LinearGradient } from 'expo-linear-gradient';
import { useRoute } from '@react-navigation/native';
import type { ReactElement } from 'react';
import { FlatList, Image, StyleSheet, TouchableOpacity, useWindowDimensions, View } from 'react-native';
import { useBusy } from '@/hooks/useBusy';
import { t } from '@/i18n/i18n';
import { NavigatorUtil } from '@/navigation/NavigatorUtil';
import CachedImage from '@/platform/cachedImage';
import VideoStill from '@/platform/videoStill';
import { saveFromChat } from '@/services/saveFromChat';
import PictureButton from '@/shared/components/buttons/PictureButton';
import { FEW_AHEAD } from '@/shared/components/lists/fewAhead';
import { quietFoot } from '@/shared/components/lists/quietFoot';
import ListLoading from '@/shared/components/lists/ListLoading';
import LoadFailed from '@/shared/components/lists/LoadFailed';
import AppText from '@/shared/components/text/AppText';
import { groupOf, threadOf } from '@/store/chat/conversations';
import type { ChatMediaItem, Conversation, Id } from '@/store/chat/records';
import { thunkGetGroupDetail, thunkGetThreadDetail } from '@/store/chat/operations';
import { useMessages } from '@/store/chat/useMessages';
import { useAppSelector } from '@/store/hooks';
import { useKnown } from '@/store/known/useKnown';
import { useAppTheme } from '@/theme/useAppTheme';
import { readDate } from '@/utils/readDate';
import { durationText, filesByMonth, sizeText } from '../sharedMedia';

/** The conversation of the screen that these lists are tabs of. */
function useSource() {
  const { groupId, threadId } = (useRoute().params ?? {}) as { groupId?: Id; threadId?: Id };
  const group = useAppSelector(({ chat }) => groupOf(chat, groupId));
  const thread = useAppSelector(({ chat }) => threadOf(chat, threadId));
  const source: Conversation | undefined = group ?? thread;
  useMessages(source);
  return { groupId, threadId, source, isNew: thread?.isTemp };
}

/** Only what the server has sent of a conversation tells that nothing is in it: a link opens one that was never shown. */
function Empty({ text, columns = 3 }: { text: string; columns?: number }) {
  const { groupId, threadId, source, isNew } = useSource();
  const group = useKnown(groupId ? thunkGetGroupDetail : null, groupId ?? '');
  const thread = useKnown(threadId && !isNew ? thunkGetThreadDetail : null, threadId ?? '');
  const { here, failed, again } = groupId ? group : thread;
  if (isNew || (here && !source?.inStorage))
    return (
      <AppText color="secondaryText" center style={styles.empty}>
        {text}
      </AppText>
    );
  if (failed)
    return <LoadFailed message={'Chưa tải được danh sách.\nBạn thử lại sau ít phút nhé.'} onAgain={again} />;
  return <ListLoading columns={columns} gap={4} height={columns > 1 ? 110 : 64} />;
}

interface GridProps {
  items: ChatMediaItem[] | undefined;
  empty: string;
  label: string;
  /** Space that three cells leave free. */
  free: number;
  cell: (item: ChatMediaItem, side: number) => ReactElement;
  onPress: (item: ChatMediaItem) => void;
}

function Grid({ items = [], empty, label, free, cell, onPress }: GridProps) {
  const { width } = useWindowDimensions();
  const side = Math.floor((width - free) / 3);
  return (
    <FlatList
      {...FEW_AHEAD}
      // Each row is three photos of their whole size: half a screen of them ahead is fetched soon enough.
      initialNumToRender={6}
      windowSize={2}
      {...(items.length > 0 && quietFoot)}
      data={items}
      numColumns={3}
      keyExtractor={(item, i) => `${item.uri} ${i}`}
      renderItem={({ item }) => (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={label}
          style={styles.cell}
          onPress={() => onPress(item)}
        >
          {cell(item, side)}
        </TouchableOpacity>
      )}
      ListEmptyComponent={<Empty text={empty} />}
      contentContainerStyle={styles.grid}
    />
  );
}

export function ListPhotos() {
  const { colors } = useAppTheme();
  return (
    <Grid
      items={useSource().source?.imageArr}
      empty={t('no_photo')}
      label="Xem ảnh"
      free={48}
      cell={({ uri = '' }, side) => (
        <CachedImage
          source={{ uri }}
          style={{ width: side, height: side, borderRadius: 8, backgroundColor: colors.divider } as never}
        />
      )}
      onPress={({ uri }) => NavigatorUtil.gotoFullscreenImageViewer({ url: uri })}
    />
  );
}

export function ListVideo() {
  const { colors } = useAppTheme();
  return (
    <Grid
      items={useSource().source?.videoArr}
      empty={t('no_video')}
      label="Xem video"
      free={50}
      cell={({ uri = '', duration }, side) => (
        <View style={[styles.film, { width: side, height: side }]}>
          <VideoStill uri={uri} style={StyleSheet.absoluteFill} />
          <LinearGradient
            colors={[colors.gradientvideo[0], colors.gradientvideo[1]]}
            start={LEFT}
            end={RIGHT}
            style={StyleSheet.absoluteFill}
          />
          <AppText kind="primaryS12" style={[styles.length, { color: colors.background }]}>
            {durationText(duration)}
          </AppText>
        </View>
      )}
      onPress={({ uri, type }) => NavigatorUtil.gotoFullscreenImageViewer({ url: uri, type })}
    />
  );
}

function FileRow({ file: { uri = '', type, name, size, time } }: { file: ChatMediaItem }) {
  const { icons } = useAppTheme();
  const busy = useBusy(`save ${uri}`);
  return (
    <View style={styles.file}>
      <View style={styles.sheet}>
        <Image source={icons.icDefaultFile} style={styles.paper} />
        <AppText numberOfLines={1} style={styles.ending}>
          {/\/([^/]*)$/.exec(String(type))?.[1]}
        </AppText>
      </View>
      <View style={styles.about}>
        <AppText kind="titleS14" numberOfLines={1}>
          {name}
        </AppText>
        <View style={styles.facts}>
          <PictureButton
            label={`${t('Download')} ${name ?? ''}`}
            icon={icons.icDownloadFile}
            iconStyle={styles.save}
            disabled={busy}
            hitSlop={10}
            onPress={() => void saveFromChat(uri, 'file')}
          />
          <AppText kind="secondary18">{sizeText(size)}</AppText>
          <AppText kind="secondary18">{readDate(time)?.format('DD/MM/YYYY, HH:mm')}</AppText>
        </View>
      </View>
    </View>
  );
}

export function ListFile() {
  const lines = filesByMonth(useSource().source?.fileArr ?? []);
  return (
    <FlatList
      {...FEW_AHEAD}
      {...(lines.length > 0 && quietFoot)}
      data={lines}
      keyExtractor={(line, i) => ('month' in line ? `${line.month} ${i}` : `${line.file.uri} ${i}`)}
      renderItem={({ item }) =>
        'month' in item ? (
          <AppText kind="titleS16" accessibilityRole="header" style={styles.month}>
            {item.month}
          </AppText>
        ) : (
          <FileRow file={item.file} />
        )
      }
      ListEmptyComponent={<Empty text={t('no_file')} columns={1} />}
      contentContainerStyle={styles.files}
    />
  );
}

/** Three tabs of everything that was sent. */
export const mediaTabs = [
  { key: 'photo', title: 'Photo', render: ListPhotos },
  { key: 'video', title: 'Video', render: ListVideo },
  { key: 'file', title: 'File', render: ListFile },
];

const LEFT = { x: 0, y: 0 };
const RIGHT = { x: 1, y: 0 };

const styles = StyleSheet.create({
  empty: { marginTop: 48 },
  grid: { flexGrow: 1, paddingHorizontal: 18, paddingTop: 14 },
  cell: { margin: 2 },
  film: { borderRadius: 8, overflow: 'hidden' },
  length: { position: 'absolute', left: 8, bottom: 6 },
  files: { flexGrow: 1, paddingHorizontal: 20, paddingBottom: 20 },
  month: { marginTop: 20, marginBottom: 4 },
  file: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 64 },
  sheet: { width: 40, height: 44, alignItems: 'center', justifyContent: 'center' },
  paper: { ...StyleSheet.absoluteFill, width: 40, height: 44, resizeMode: 'contain' },
  ending: { fontSize: 11, maxWidth: 36 },
  about: { flex: 1, minWidth: 0, gap: 4 },
  facts: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  save: { width: 22, height: 22 },
});
