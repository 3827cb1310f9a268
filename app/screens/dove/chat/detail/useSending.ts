import { useRef } from 'react';
import type { PickedImage } from '@/platform/imagePicker/types';
import { inChat, pickPhoto } from '@/services/pickPhoto';
import { completeChatMission } from '@/shared/completeChatMission';
import type { ChatMessage } from '@/store/chat/records';
import { writeMessage, type Words } from '@/store/chat/sending';
import { contestMissionSource } from '@/store/community/contestMissionSource';
import { useAppDispatch } from '@/store/hooks';
import { store } from '@/store/store';
import type { ConversationInfo } from './useConversation';

/** When the reward of a mission opens (ms). */
const REWARD = 1500;

const PHOTO = { maxSize: 2048, quality: 0.5 };

/** What leaves a conversation. `takeReply` gives the message that is answered, and ends the answer. */
export function useSending(
  { groupId, threadId }: Pick<ConversationInfo, 'groupId' | 'threadId'>,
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
  return {
    sendChatMessage,
    /** Both say whether something was sent. */
    pickLibraryMedia: async () => sendMedia(await pickPhoto('photos', { ...PHOTO, films: true })),
    takeCameraPhoto: async () => sendMedia(await pickPhoto('camera', PHOTO, inChat)),
  };
}
