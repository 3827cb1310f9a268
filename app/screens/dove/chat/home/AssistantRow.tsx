import { LinearGradient } from 'expo-linear-gradient';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useTimeAgo } from '@/hooks/useTimeAgo';
import Portrait from '@/shared/components/chat/Portrait';
import AppText from '@/shared/components/text/AppText';
import { useSwitch } from '@/store/app/selectors';
import { useAppSelector } from '@/store/hooks';
import { hardEdge } from '@/theme/hardEdge';
import { useAppTheme } from '@/theme/useAppTheme';
import { personName } from '@/utils/personName';
import { lastWords } from './conversationRows';
import { ROW_REACH } from './SwipeRow';

const NIGHT = ['#2A2FA8', '#5B3FE0', '#A93BC8'] as const;
const START = { x: 0, y: 0 };
const END = { x: 1, y: 1 };

/** The assistant is always there and always on top: a small night with Pako in it. */
export default function AssistantRow({ onPress }: { onPress: () => void }) {
  const { icons, images } = useAppTheme();
  const isNewer = useSwitch('newPakoAI');
  const older = useAppSelector(({ chat }) => chat.chatgpt);
  const newer = useAppSelector(({ pakoAI }) => pakoAI);
  const { user1, lastTime } = isNewer ? newer : older;
  const timeAgo = useTimeAgo(lastTime);
  const words = isNewer ? '' : lastWords(older);
  const isUnread = !isNewer && older.isUnread;
  const strength = isUnread ? ('titleS14' as const) : ('secondary18' as const);
  return (
    <TouchableOpacity accessibilityRole="button" style={styles.row} onPress={onPress}>
      <View style={styles.night}>
        <LinearGradient colors={NIGHT} start={START} end={END} style={StyleSheet.absoluteFill} />
        {[0, 1, 2].map((i) => (
          <View
            key={i}
            style={[
              styles.ring,
              {
                width: 112 + i * 80,
                height: 36 + i * 32,
                right: -6 - i * 40,
                top: 26 - i * 16,
                opacity: 0.2 - i * 0.05,
              },
            ]}
          />
        ))}
      </View>
      <Portrait uri={icons.icDovePako} online />
      <View style={styles.words}>
        <AppText kind="titleS14" color="#FFFFFF" numberOfLines={1} style={styles.name}>
          {personName(user1?.nickname, user1?.fullname)}
        </AppText>
        {words ? (
          <AppText kind={strength} color="#FFFFFF" numberOfLines={1} style={styles.last}>
            {words}
          </AppText>
        ) : null}
      </View>
      {lastTime ? (
        <AppText kind={strength} color="#FFFFFF" style={styles.last}>
          {timeAgo}
        </AppText>
      ) : (
        <Image source={images.img_dove_assistant_words} style={styles.sign} />
      )}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: {
    height: 61,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 8,
    borderRadius: 16,
    ...hardEdge('#2A1C86'),
    marginBottom: 11,
    marginHorizontal: -ROW_REACH,
  },
  night: {
    ...StyleSheet.absoluteFill,
    overflow: 'hidden',
    borderRadius: 16,
    borderWidth: 1.5,
    borderColor: 'rgba(255,255,255,0.35)',
    // Below the rim: the white sheet would shine through it.
    backgroundColor: NIGHT[1],
  },
  ring: {
    position: 'absolute',
    borderWidth: 6,
    borderColor: '#FFFFFF',
    borderRadius: 200,
    transform: [{ rotate: '-14deg' }],
  },
  // It invites to a first talk. After that, narrow phones need its room for his name.
  sign: { width: 84, height: 54 },
  words: { flex: 1, minWidth: 0 },
  name: { fontSize: 15, lineHeight: 20 },
  last: { fontSize: 12, lineHeight: 18 },
});
