import { useRef } from 'react';
import type { PickedImage } from '@/platform/imagePicker/types';
import { inChat, pickOnce, pickPhoto } from '@/services/pickPhoto';
import { completeChatMission } from '@/shared/completeChatMission';
import type { ChatMessage } from '@/store/chat/records';
import { writeMessage, type Words } from '@/store/chat/sending';
import { contestMissionSource } from '@/store/community/contestMissionSource';
import { useAppDispatch } from '@/store/hooks';
import { store } from '@/store/store';
import { whileHere } from '@/utils/sameLogin';
import type { ConversationInfo } from './useConversation';

/** When the reward of a mission opens (ms). */
const REWARD = 1500;

const PHOTO = { maxSize: 2048, quality: 0.5, light: 1024 * 1024 };

/** What leaves a conversation. `takeReply` gives the message that is answered, and ends the answer. */
export function useSending(
  { key, groupId, threadId }: Pick<ConversationInfo, 'key' | 'groupId' | 'threadId'>,
  takeReply: () => ChatMessage | undefined = () => undefined,
) {
  const dispatch = useAppDispatch();
  const to = groupId ? { groupId } : { threadId };
  const latest = useRef(to);
  latest.current = to;

  const sendChatMessage = (words: Omit<Words, 'replyTo' | 'missionCommunityId'>) => {
    dispatch(
      writeMessage(latest.current, {
        ...words,
        replyTo: takeReply(),
        // The contest counts every message that is sent while it waits for one.
        missionCommunityId: contestMissionSource(store.getState()),
      }),
    );
    completeChatMission(REWARD);
  };

  const sendMedia = (picked: PickedImage | null) => {
    if (!picked) return false;
    const { uri, type, name, size, duration } = picked;
    sendChatMessage({ content: uri, type: 'image', metadata: { uri, type, name, size, duration } });
    return true;
  };
  const picking = `photo for ${key}`;
  const pick = (...how: Parameters<typeof pickPhoto>) =>
    pickOnce(picking, async () => sendMedia(await whileHere(pickPhoto(...how))));
  return {
    sendChatMessage,
    /** What is busy under this name until a chosen film has its bubble. */
    picking,
    /** Both say whether something was sent. */
    pickLibraryMedia: () => pick('photos', { ...PHOTO, films: true }),
    takeCameraPhoto: () => pick('camera', PHOTO, inChat),
  };
}
