import { memo, useEffect, useRef, type Ref } from 'react';
import { useBusy } from '@/hooks/useBusy';
import { useInView } from '@/hooks/useInView';
import { usePickGif } from '@/hooks/usePickGif';
import { giphyDialog } from '@/platform/giphy';
import { useEffectEvent } from '@/platform/useEffectEvent';
import Composer, { ComposerTool, type ComposerRef } from '@/shared/components/chat/Composer';
import type { ChatMessage } from '@/store/chat/records';
import { useAppTheme } from '@/theme/useAppTheme';
import type { ConversationInfo } from '../useConversation';
import { useDraft } from '../useDraft';
import { useSending } from '../useSending';
import Chips, { type Chip } from './Chips';
import ReplyBar from './ReplyBar';

interface Props {
  conversation: Pick<ConversationInfo, 'key' | 'groupId' | 'threadId' | 'partners'>;
  /** The message that the next words answer. */
  replyTo: ChatMessage | undefined;
  onReplyEnd: () => void;
  searchText: string;
  chips: Chip[];
  ref?: Ref<ComposerRef>;
}

/** Where the user writes. Each letter draws this part alone, and no message draws it. */
function Writer({ conversation, replyTo, onReplyEnd, searchText, chips, ref }: Props) {
  const { icons } = useAppTheme();
  const [text, setText] = useDraft(conversation.key, replyTo);
  const { sendChatMessage, picking, pickLibraryMedia, takeCameraPhoto } = useSending(conversation, () => {
    onReplyEnd();
    return replyTo;
  });
  const isPicking = useBusy(picking);
  const send = () => {
    setText('');
    const content = text.trim();
    if (content) sendChatMessage({ content });
  };

  const gif = usePickGif();
  /** One dialog serves all screens: only who has opened it sends what it gives. */
  const picksGif = useRef(false);
  const inView = useInView();
  const sendGif = useEffectEvent((id: string) => {
    // Whoever closed it without a choice may have opened it elsewhere since.
    if (!picksGif.current || !inView) return;
    picksGif.current = false;
    sendChatMessage({ content: '[Sticker]', metadata: { gif: { id } } });
  });
  useEffect(() => {
    if (gif) sendGif(String(gif.id));
  }, [gif]);
  const pickGif = () => {
    picksGif.current = true;
    giphyDialog.show();
  };

  return (
    <Composer
      ref={ref}
      text={text}
      onChangeText={setText}
      onSend={send}
      tools={
        <>
          <ComposerTool
            icon={icons.icCamera}
            label="Chụp ảnh"
            busy={isPicking}
            onPress={() => void takeCameraPhoto()}
          />
          <ComposerTool
            icon={icons.icImage}
            tint="#3043A0"
            label="Gửi ảnh hoặc video"
            busy={isPicking}
            onPress={() => void pickLibraryMedia()}
          />
        </>
      }
      end={<ComposerTool icon={icons.icSticker} label="Gửi sticker" onPress={pickGif} />}
      above={
        replyTo ? (
          <ReplyBar
            chat={replyTo}
            partners={conversation.partners}
            searchText={searchText}
            onClose={onReplyEnd}
          />
        ) : (
          <Chips chips={chips} />
        )
      }
    />
  );
}

export default memo(Writer);
