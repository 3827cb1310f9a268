import { useState } from 'react';
import {
  ActivityIndicator,
  FlatList,
  Image,
  Modal,
  Pressable,
  StyleSheet,
  Text,
  TouchableOpacity,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Const } from '@/constants/Const';
import CachedImage from '@/platform/cachedImage';
import { giphyDialog } from '@/platform/giphy';
import type { GiphyContentType, GiphyDialogConfig, GiphyMedia } from '@/platform/giphy/types';
import { Styles } from '@/theme/Styles';
import { useAppTheme } from '@/theme/useAppTheme';
import { useThemeName } from '@/theme/useThemeName';
import DoveNegativeButton from '../buttons/DoveNegativeButton';
import DoveSearchBar from '../fields/DoveSearchBar';
import ListEmptyComponent from '../lists/ListEmptyComponent';
import { useGiphyPages } from './useGiphyPages';

const NAMES: Record<GiphyContentType, string> = {
  recents: 'Gần đây',
  emoji: 'Emoji',
  gif: 'GIF',
  sticker: 'Sticker',
  text: 'Chữ',
};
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
  const { media, status, load } = useGiphyPages(type, searchable ? query.trim() : '');
  const { colors, images } = useAppTheme();
  const themeName = useThemeName();
  const { bottom } = useSafeAreaInsets();
  const text = Styles.Text.titleS14(themeName);

  const end =
    status === 'loading' ? (
      <ActivityIndicator accessibilityLabel="Đang tải" color={colors.primary} style={styles.end} />
    ) : status === 'failed' ? (
      <View style={styles.end}>
        <Text style={[Styles.Text.primary(themeName), styles.center]}>
          Chưa tải được sticker. Bạn kiểm tra mạng rồi thử lại nhé.
        </Text>
        <DoveNegativeButton title="Thử lại" width={160} onPress={() => void load()} />
      </View>
    ) : null;

  return (
    <Modal
      transparent
      statusBarTranslucent
      animationType="slide"
      aria-label="Chọn sticker"
      visible
      onRequestClose={giphyDialog.hide}
    >
      <Pressable accessibilityLabel="Đóng sticker" style={styles.around} onPress={giphyDialog.hide} />
      <View style={[styles.sheet, { backgroundColor: colors.background, paddingBottom: bottom + 8 }]}>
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
        <FlatList
          key={type}
          data={media}
          numColumns={COLUMNS}
          keyExtractor={({ id }) => id}
          keyboardShouldPersistTaps="handled"
          columnWrapperStyle={styles.row}
          contentContainerStyle={styles.list}
          renderItem={({ item }) => <Cell media={item} />}
          onEndReached={() => status === 'more' && void load()}
          ListFooterComponent={end}
          ListEmptyComponent={
            status === 'all' ? (
              <ListEmptyComponent
                style={styles.empty}
                message={type === 'recents' ? 'Sticker bạn gửi sẽ nằm ở đây' : 'Không tìm thấy sticker nào'}
              />
            ) : null
          }
        />
        <Image
          accessibilityLabel="Powered by GIPHY"
          source={images.img_giphy_power_dark}
          resizeMode="contain"
          style={styles.mark}
        />
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  around: { flex: 1, backgroundColor: 'rgba(0,0,0,0.3)' },
  sheet: { height: '70%', borderTopLeftRadius: 20, borderTopRightRadius: 20, marginTop: -20 },
  tabs: { flexDirection: 'row', justifyContent: 'space-around', paddingTop: 8 },
  tab: { paddingVertical: 10, paddingHorizontal: 8, borderBottomWidth: 2 },
  search: { marginTop: 12, marginHorizontal: EDGE },
  list: { padding: EDGE, gap: GAP, flexGrow: 1 },
  row: { gap: GAP },
  cell: { width: SIDE, height: SIDE, borderRadius: 8 },
  end: { padding: 16, gap: 12, alignItems: 'center' },
  center: { textAlign: 'center' },
  empty: { height: 240 },
  mark: { width: 100, height: 24, alignSelf: 'center', marginTop: 6 },
});
