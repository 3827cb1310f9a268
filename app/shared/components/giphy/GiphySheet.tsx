import { useState } from 'react';
import { Image, Modal, Pressable, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { Const } from '@/constants/Const';
import { useList } from '@/hooks/useList';
import CachedImage from '@/platform/cachedImage';
import { giphyDialog } from '@/platform/giphy';
import { loadMedia } from '@/platform/giphy/api';
import type { GiphyContentType, GiphyDialogConfig, GiphyMedia } from '@/platform/giphy/types';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import DoveSearchBar from '../fields/DoveSearchBar';
import AboveKeyboard from '../layout/AboveKeyboard';
import FootPicture from '../layout/FootPicture';
import ServerList from '../lists/ServerList';

const NAMES: Record<GiphyContentType, string> = {
  recents: 'Gần đây',
  emoji: 'Emoji',
  gif: 'GIF',
  sticker: 'Sticker',
  text: 'Chữ',
};
const TYPING = 400;
const COLUMNS = 3;
const GAP = 8;
const EDGE = 16;
const SIDE = (Const.fullScreenWidth - 2 * EDGE - (COLUMNS - 1) * GAP) / COLUMNS;

const Cell = ({ media }: { media: GiphyMedia }) => (
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={media.title || 'Sticker'}
    onPress={() => giphyDialog.select(media)}
  >
    <CachedImage source={{ uri: media.url }} contentFit="contain" style={styles.cell} />
  </TouchableOpacity>
);

/** Moving pictures to send: by kind, searchable, more on scrolling. */
export default function GiphySheet({ contentTypes, selected }: GiphyDialogConfig) {
  const [type, setType] = useState(selected);
  const [query, setQuery] = useState('');
  const searchable = type !== 'recents' && type !== 'emoji';
  const words = searchable ? query.trim() : '';
  const list = useList<GiphyMedia>(
    async (from = 0) => {
      const page = await loadMedia(type, words, from).catch(() => null);
      return page && { rows: page.media, next: page.isLast ? undefined : from + page.media.length };
    },
    { question: [type, words], wait: words ? TYPING : 0 },
  );
  const { colors, images } = useAppTheme();
  const themeName = useThemeName();
  const text = Styles.Text.titleS14(themeName);

  return (
    <Modal
      transparent
      statusBarTranslucent
      animationType="slide"
      aria-label="Chọn sticker"
      visible
      onRequestClose={giphyDialog.hide}
    >
      <AboveKeyboard inWindow style={styles.screen}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="Đóng sticker"
          style={styles.around}
          onPress={giphyDialog.hide}
        />
        <View style={[styles.sheet, { backgroundColor: colors.background }]}>
          <View accessibilityRole="tablist" style={styles.tabs}>
            {contentTypes.map((one) => (
              <TouchableOpacity
                key={one}
                accessibilityRole="tab"
                aria-selected={one === type}
                style={[styles.tab, { borderColor: one === type ? colors.primary : 'transparent' }]}
                onPress={() => setType(one)}
              >
                <Text style={[text, one === type && { color: colors.primary }]}>{NAMES[one]}</Text>
              </TouchableOpacity>
            ))}
          </View>
          {searchable && (
            <DoveSearchBar
              text={query}
              placeholder="Tìm trên GIPHY"
              textInputProps={{ accessibilityLabel: 'Tìm sticker' }}
              style={styles.search}
              onTextChange={setQuery}
              onClear={() => setQuery('')}
            />
          )}
          <ServerList
            open
            key={type}
            list={list}
            columns={COLUMNS}
            gap={GAP}
            rowHeight={SIDE}
            row={(media) => <Cell media={media} />}
            empty={type === 'recents' ? 'Sticker bạn gửi sẽ nằm ở đây' : 'Không tìm thấy sticker nào'}
            contentStyle={styles.list}
          />
          <Image
            accessibilityLabel="Powered by GIPHY"
            source={images.img_giphy_power_dark}
            resizeMode="contain"
            style={styles.mark}
          />
          <FootPicture />
        </View>
      </AboveKeyboard>
    </Modal>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'rgba(0,0,0,0.3)' },
  around: { flexGrow: 1, minHeight: Const.statusBarHeight },
  sheet: {
    height: 0.7 * Const.fullScreenHeight,
    flexShrink: 1,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
  },
  tabs: { flexDirection: 'row', justifyContent: 'space-around', paddingTop: 8 },
  tab: { paddingVertical: 10, paddingHorizontal: 8, borderBottomWidth: 2 },
  search: { marginTop: 12, marginHorizontal: EDGE },
  list: { paddingHorizontal: EDGE, paddingVertical: EDGE },
  cell: { width: SIDE, height: SIDE, borderRadius: 8 },
  mark: { width: 100, height: 24, alignSelf: 'center', marginTop: 6 },
});
