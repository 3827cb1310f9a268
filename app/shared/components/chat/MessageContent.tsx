import type { ComponentType } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import CachedImage from '@/platform/cachedImage';
import VideoStill from '@/platform/videoStill';
import { appBridge } from '@/services/appBridge';
import { localCopyOf } from '@/services/localCopies';
import { kindOf, metadataOf } from '@/store/chat/conversations';
import { isMissed, type MessageKind } from '@/store/chat/messageWords';
import type { ChatMessage } from '@/store/chat/records';
import { useAppTheme } from '@/theme/useAppTheme';
import { formatToMMss } from '@/utils/formatToMMss';
import { urlify } from '@/utils/urlify';
import AppText from '../text/AppText';
import type { Corners } from './bubble';
import GifPicture from './GifPicture';
import MessageText, { LinkPreview } from './MessageText';

interface Props {
  chat: ChatMessage;
  own?: boolean;
  searchText?: string;
  /** Its words are read aloud as the name of its bubble. */
  isNamed?: boolean;
  corners?: Corners;
  /** Of a picture. */
  size?: number;
  height?: number;
}

const MEDIA = 200;

const uriOf = ({ content = '' }: ChatMessage) => localCopyOf(content);
const boxOf = ({ size = MEDIA, height = size, corners }: Props) => ({ width: size, height, ...corners });

const Sticker = ({ chat, size = MEDIA }: Props) => (
  <GifPicture id={String(metadataOf(chat).gif?.id)} size={size} mark={size > 50 ? size / 2 : 0} />
);

const Photo = (props: Props) => (
  <CachedImage source={{ uri: uriOf(props.chat) }} style={[boxOf(props), styles.coming]} />
);

/** A film's still. */
function Film(props: Props) {
  const { icons } = useAppTheme();
  const box = boxOf(props);
  const third = box.height / 3;
  return (
    <View>
      <VideoStill uri={uriOf(props.chat)} style={[box, styles.film]} />
      <View style={styles.middle}>
        <Image
          source={icons.icPlay}
          style={box.width >= MEDIA ? styles.play : { width: third, height: third }}
        />
      </View>
    </View>
  );
}

export function FileLine({ label, own, isNamed }: { label: string; own?: boolean; isNamed?: boolean }) {
  const { icons } = useAppTheme();
  return (
    <View style={[styles.line, own && styles.own]}>
      <Image source={icons.icDoc} style={styles.sign} />
      <AppText aria-hidden={isNamed}>[{label}]</AppText>
    </View>
  );
}

/** How long a call has lasted. */
export const talkTime = (chat: ChatMessage) =>
  formatToMMss(Math.round(Number(metadataOf(chat).duration) || 0));

function CallLine({ chat, own }: Props) {
  const { icons, colors } = useAppTheme();
  const missed = isMissed(chat);
  const icon = missed ? icons.icCallMissed : own ? icons.icCallOut : icons.icCallIn;
  return (
    <View style={styles.line}>
      <Image source={icon} style={styles.call} />
      <AppText kind="titleS14" style={missed && { color: colors.error01 }}>
        {missed ? 'Cuộc gọi nhỡ' : talkTime(chat)}
      </AppText>
    </View>
  );
}

/** In the place of an own picture that was deleted from the phone before it had left. */
function GoneFile({ chat, corners }: Props) {
  const { icons } = useAppTheme();
  const what = kindOf(chat) === 'video' ? 'Video' : 'Ảnh';
  return (
    <View style={[styles.gone, corners]}>
      <Image source={icons.icImage} style={[styles.sign, { tintColor: '#3043A0' }]} />
      <AppText center>{`${what} không còn trên máy.\nChạm để chọn lại.`}</AppText>
    </View>
  );
}

function Words({ chat: { content = '', metadata }, own, searchText, isNamed }: Props) {
  const link = metadata ? undefined : urlify(content)?.at(-1);
  return (
    <>
      <MessageText text={content} searchText={searchText} own={own} isNamed={isNamed} />
      {link && <LinkPreview url={link} />}
    </>
  );
}

interface Look {
  /** What stands in its bubble, above the time. */
  Inside: ComponentType<Props>;
  /** It fills its bubble, and stands small beside an answer to it. */
  isPicture?: true;
  /** It can be shared and saved. */
  isFile?: true;
  press?: (chat: ChatMessage, calls: { onAudioCall?: () => void; onVideoCall?: () => void }) => void;
}

const show = (chat: ChatMessage) =>
  appBridge.NavigatorUtil?.gotoFullscreenImageViewer({
    url: chat.content ?? '',
    type: metadataOf(chat).type,
  });

/** How each kind of message looks, and what a tap on it does. */
export const messageLooks: Record<MessageKind, Look> = {
  text: { Inside: Words },
  sticker: { Inside: Sticker, isPicture: true },
  photo: { Inside: Photo, isPicture: true, isFile: true, press: show },
  video: { Inside: Film, isPicture: true, isFile: true, press: show },
  file: {
    Inside: ({ own, isNamed }) => <FileLine label={t('File')} own={own} isNamed={isNamed} />,
    isFile: true,
  },
  call: {
    Inside: CallLine,
    press: (chat, calls) => (metadataOf(chat).type === 'VIDEO' ? calls.onVideoCall : calls.onAudioCall)?.(),
  },
  other: { Inside: () => null },
};

/** The inside of a bubble, without its time. */
export default function MessageContent(props: Props) {
  const { Inside } = messageLooks[kindOf(props.chat)];
  return props.chat.isFileGone ? <GoneFile {...props} /> : <Inside {...props} />;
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
