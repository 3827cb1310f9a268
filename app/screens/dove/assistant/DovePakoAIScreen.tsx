import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { t } from '@/i18n/i18n';
import Composer, { ComposerTool } from '@/shared/components/chat/Composer';
import MessageList, {
  type MessageListProps,
  type MessageListRef,
} from '@/shared/components/chat/MessageList';
import { showDoveFeatureUnavailableDialog } from '@/shared/components/dialog/dialogs';
import { GivesWay } from '@/shared/components/layout/AboveKeyboard';
import AppText from '@/shared/components/text/AppText';
import { useLogged, useUserId } from '@/store/account/selectors';
import { useSwitch } from '@/store/app/selectors';
import { ChatActions } from '@/store/chat/actions';
import { ASSISTANT } from '@/store/chat/conversations';
import { useAppDispatch } from '@/store/hooks';
import { answer } from '@/store/pakoAI/answer';
import { needLink, type Outgoing } from '@/store/pakoAI/talk';
import { useAppTheme } from '@/theme/useAppTheme';
import { withoutOpenBlock } from './pako/embeddedBlocks';
import DovePakoAIChatRow from './pako/DovePakoAIChatRow';
import PictureStrip from './pako/PictureStrip';
import { usePakoTalk, type PakoRow } from './pako/usePakoTalk';
import { usePictures } from './pako/usePictures';
import { useTypedAnswer } from './pako/useTypedAnswer';
import AssistantFrame, { EmptyAssistant } from './parts/AssistantFrame';
import HintChips, { useHints } from './parts/HintChips';
import { typingDots } from './parts/TypingDots';

const TypingDots = typingDots(4, 750);
const LIVE = { userId: ASSISTANT, threadId: ASSISTANT };

/** What the assistant is saying, or that he is about to. */
function LiveRow({
  state,
  newest,
  onSend,
}: {
  state: string;
  newest?: PakoRow;
  onSend: (items: Outgoing[]) => void;
}) {
  const shown = withoutOpenBlock(useTypedAnswer(state));
  if (state === 'streaming' && shown) {
    const item = { ...LIVE, content: shown, messageType: answer.kind() };
    return (
      <DovePakoAIChatRow
        item={item}
        index={0}
        section={{ data: [item] }}
        type={answer.kind()}
        onSend={onSend}
      />
    );
  }
  const data = newest ? [LIVE, newest.message] : [LIVE];
  return (
    <DovePakoAIChatRow item={LIVE} index={0} section={{ data }} onSend={onSend} CustomMessage={TypingDots} />
  );
}

function Talk() {
  const dispatch = useAppDispatch();
  const { icons, images } = useAppTheme();
  const { chats, state, isReady, first, isDown, tell, loadOlder, loadAgain } = usePakoTalk();
  const { pictures, isPicking, isUploading, add, remove, clear } = usePictures();
  const maySendPictures = [useSwitch('pakoAIImage'), useLogged()].every(Boolean);
  /** He may have been switched off while somebody talks to him. */
  const isOn = useSwitch('pakoEnable');
  const mayTell = isReady && isOn;
  const hints = useHints();
  const [text, setText] = useState('');
  const list = useRef<MessageListRef>(null);

  // The older assistant's mark in the list of conversations.
  useEffect(() => void dispatch(ChatActions.readChatGPT()), [dispatch]);

  const send = () => {
    const words = text.trim();
    const items: Outgoing[] =
      pictures.length === 1 && words
        ? [{ message: text, messageType: 'image', image: pictures[0] }]
        : pictures.map((image) => ({ messageType: 'image', image }));
    if (words && pictures.length !== 1) items.push({ message: words, messageType: 'text' });
    // Without a link everything stays where it is.
    if (!items.length || !tell(items)) return;
    setText('');
    clear();
    list.current?.scrollToNewest();
  };

  const row = useCallback<MessageListProps['row']>(
    ({ item, index, section }) => {
      const { message } = item as PakoRow;
      const data = section.data.map((one) => (one as PakoRow).message);
      return (
        <DovePakoAIChatRow
          item={message}
          index={index}
          section={{ data }}
          type={message.messageType}
          onSend={tell}
          disabled
        />
      );
    },
    [tell],
  );

  const hasPictures = pictures.length > 0 || isUploading;
  const chips = (
    <HintChips
      hints={hints}
      disabled={!mayTell}
      onPress={(message) => tell([{ message, messageType: 'text' }])}
    />
  );
  return (
    <AssistantFrame>
      <MessageList
        ref={list}
        chats={chats}
        row={row}
        onOldest={() => void loadOlder()}
        footer={isReady ? null : <LiveRow state={state} newest={chats[0]} onSend={tell} />}
        empty={
          <EmptyAssistant
            first={first}
            picture={images.img_dove_pako_empty}
            onHello={
              isOn ? (message) => tell([{ message, messageType: 'text' }]) : showDoveFeatureUnavailableDialog
            }
            onAgain={isOn ? loadAgain : showDoveFeatureUnavailableDialog}
          />
        }
      />
      <Composer
        handleTaps
        text={text}
        onChangeText={setText}
        onSend={send}
        disabled={!mayTell || isUploading}
        above={
          <>
            {!isOn && (
              <View style={styles.notice}>
                <AppText style={styles.words}>{t('unavailable_feature')}</AppText>
              </View>
            )}
            {isOn && isDown && (
              <TouchableOpacity accessibilityRole="button" style={styles.notice} onPress={needLink}>
                <AppText style={styles.words}>
                  Chưa nối được với Pako. Tin của bạn vẫn ở đây, chờ xíu rồi gửi lại nhé.
                </AppText>
                <AppText kind="titleS14" color="primary">
                  Nối lại
                </AppText>
              </TouchableOpacity>
            )}
            {/* Above a short phone's keyboard there is no room for both. */}
            {hasPictures ? <GivesWay onShort>{chips}</GivesWay> : chips}
            {hasPictures && <PictureStrip pictures={pictures} isUploading={isUploading} onRemove={remove} />}
          </>
        }
        tools={
          maySendPictures && (
            <>
              <ComposerTool
                icon={icons.icCamera}
                label="Chụp ảnh"
                busy={isPicking}
                onPress={() => void add('camera')}
              />
              <ComposerTool
                icon={icons.icImage}
                tint="#3043A0"
                label="Gửi ảnh"
                busy={isPicking}
                onPress={() => void add('photos')}
              />
            </>
          )
        }
      />
    </AssistantFrame>
  );
}

/** The chat with the newer assistant, and with the people who help him. What somebody was writing goes with their login. */
export default function DovePakoAIScreen() {
  return <Talk key={useUserId() ?? ''} />;
}

const styles = StyleSheet.create({
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginBottom: 12,
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: 14,
    backgroundColor: '#FFF3DC',
  },
  words: { flex: 1, fontSize: 13, lineHeight: 18 },
});
