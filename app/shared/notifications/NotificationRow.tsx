import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useTimeAgo } from '@/hooks/useTimeAgo';
import CachedImage from '@/platform/cachedImage';
import AppText from '@/shared/components/text/AppText';
import type { NotificationRecord } from '@/store/notification/NotificationSlice';
import { colorOr } from '@/theme/AppTheme';
import { useAppTheme } from '@/theme/useAppTheme';
import { toMillis } from '@/utils/toMillis';
import { wholeWords } from '@/utils/wholeWords';

/** One notification. What the user hasn't read stands out, and carries a dot. */
export default function NotificationRow({
  notification,
  read,
  onPress,
}: {
  notification: NotificationRecord;
  read?: boolean;
  onPress: () => void;
}) {
  const { title, body, imageLink, createdAt } = notification;
  const { colors, images } = useAppTheme();
  const time = useTimeAgo(toMillis(createdAt) || undefined);
  const quiet = read ? 'secondaryText' : 'primaryText';
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={[read ? '' : 'Chưa đọc', title, body, time].filter(Boolean).join('. ')}
      style={[styles.row, !read && styles.unread]}
      onPress={onPress}
    >
      {imageLink ? (
        <CachedImage source={{ uri: imageLink }} contentFit="cover" style={styles.picture} />
      ) : (
        <Image source={images.imgNotification} style={styles.picture} />
      )}
      <View style={styles.words}>
        <View style={[styles.line, styles.top]}>
          <AppText kind={read ? 'primary' : 'titleS14'} style={styles.grows}>
            {title}
          </AppText>
          <AppText kind="primaryS12" color={quiet} style={styles.time}>
            {time}
          </AppText>
        </View>
        <View style={[styles.line, styles.top]}>
          <AppText numberOfLines={2} color={quiet} style={[styles.grows, styles.body]}>
            {body && wholeWords(body)}
          </AppText>
          {!read && (
            <View style={[styles.dot, { backgroundColor: colorOr(colors, 'notiUnread', colors.primary) }]} />
          )}
        </View>
      </View>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  // Grows into the room between the rows: the words stay in one line with those that were read.
  unread: { margin: -10, padding: 10, borderRadius: 16, backgroundColor: '#F1F7FF' },
  picture: { width: 40, height: 40, borderRadius: 20 },
  words: { flex: 1, gap: 3 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  top: { alignItems: 'flex-start' },
  grows: { flex: 1 },
  time: { lineHeight: 18 },
  body: { lineHeight: 20 },
  dot: { width: 10, height: 10, marginTop: 5, borderRadius: 5 },
});
