import { Image, StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import CachedImage from '@/platform/cachedImage';
import VideoStill from '@/platform/videoStill';
import { localCopyOf } from '@/services/localCopies';
import { kindOf, metadataOf, type MessageKind } from '@/store/chat/conversations';
import { isMissed } from '@/store/chat/messageWords';
import type { ChatMessage } from '@/store/chat/records';
import { useAppTheme } from '@/theme/useAppTheme';
import { formatToMMss } from '@/utils/formatToMMss';
import { urlify } from '@/utils/urlify';
import AppText from '../text/AppText';
import type { Corners } from './bubble';
import GifPicture from './GifPicture';
import MessageText, { LinkPreview } from './MessageText';

/** These fill their bubble. */
export const isPicture = (kind: MessageKind) => kind === 'photo' || kind === 'video' || kind === 'sticker';

interface MediaProps {
  chat: ChatMessage;
  size: number;
  height?: number;
  corners?: Corners;
}

/** A photo, a film's still or a sticker in a box. */
export function Media({ chat, size, height = size, corners }: MediaProps) {
  const { icons } = useAppTheme();
  const kind = kindOf(chat);
  const uri = localCopyOf(chat.content ?? '');
  const box = { width: size, height, ...corners };
  if (kind === 'sticker')
    return <GifPicture id={String(metadataOf(chat).gif?.id)} size={size} mark={size > 50 ? size / 2 : 0} />;
  if (kind === 'photo') return <CachedImage source={{ uri }} style={[box, styles.coming]} />;
  return (
    <View>
      <VideoStill uri={uri} style={[box, styles.film]} />
      <View style={styles.middle}>
        <Image
          source={icons.icPlay}
          style={size >= 200 ? styles.play : { width: height / 3, height: height / 3 }}
        />
      </View>
    </View>
  );
}

export function FileLine({ label, own }: { label: string; own: boolean }) {
  const { icons } = useAppTheme();
  return (
    <View style={[styles.line, own && styles.own]}>
      <Image source={icons.icDoc} style={styles.sign} />
      <AppText>[{label}]</AppText>
    </View>
  );
}

function CallLine({ chat, own }: { chat: ChatMessage; own: boolean }) {
  const { icons, colors } = useAppTheme();
  const missed = isMissed(chat);
  const icon = missed ? icons.icCallMissed : own ? icons.icCallOut : icons.icCallIn;
  return (
    <View style={styles.line}>
      <Image source={icon} style={styles.call} />
      <AppText kind="titleS14" style={missed && { color: colors.error01 }}>
        {missed ? 'Cuộc gọi nhỡ' : formatToMMss(Math.round(Number(metadataOf(chat).duration) || 0))}
      </AppText>
    </View>
  );
}

/** In the place of an own picture that was deleted from the phone before it had left. */
function GoneFile({ chat, corners }: Pick<MediaProps, 'chat' | 'corners'>) {
  const { icons } = useAppTheme();
  const what = kindOf(chat) === 'video' ? 'Video' : 'Ảnh';
  return (
    <View style={[styles.gone, corners]}>
      <Image source={icons.icImage} style={[styles.sign, { tintColor: '#3043A0' }]} />
      <AppText center>{`${what} không còn trên máy.\nChạm để chọn lại.`}</AppText>
    </View>
  );
}

interface Props {
  chat: ChatMessage;
  own: boolean;
  searchText?: string;
  corners?: Corners;
}

export const MEDIA = 200;

/** The inside of a bubble, without its time. */
export default function MessageContent({ chat, own, searchText, corners }: Props) {
  const kind = kindOf(chat);
  const { content = '' } = chat;
  if (chat.isFileGone) return <GoneFile chat={chat} corners={corners} />;
  if (isPicture(kind)) return <Media chat={chat} size={MEDIA} corners={corners} />;
  if (kind === 'file') return <FileLine label={t('File')} own={own} />;
  if (kind === 'call') return <CallLine chat={chat} own={own} />;
  if (kind !== 'text') return null;
  const link = chat.metadata ? undefined : urlify(content)?.at(-1);
  return (
    <>
      <MessageText text={content} searchText={searchText} own={own} />
      {link && <LinkPreview url={link} />}
    </>
  );
}

const styles = StyleSheet.create({
  coming: { backgroundColor: '#D9E8F8' },
  film: { backgroundColor: '#14187E' },
  middle: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  gone: { width: MEDIA, height: 140, alignItems: 'center', padding: 16, gap: 8 },
  play: { width: 52, height: 52 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  own: { justifyContent: 'flex-end' },
  sign: { width: 24, height: 24 },
  call: { width: 24, height: 24 },
});
