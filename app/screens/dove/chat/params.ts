import type { ChatMessage, ChatProfile, Id } from '@/store/chat/records';
import type { JourneyMission } from '@/store/dove/DoveSlice';
import type { FoundMessage } from './search/findFriends';

/** A conversation with one person, who may be named instead, or with a group. */
export interface ConversationParams {
  threadId?: Id | null;
  groupId?: Id | null;
  partnerId?: Id | null;
  /** The search opens at this message; the screen takes it back once it has. */
  focusChatId?: Id | null;
  searchText?: string | null;
  /** Brought into view once the conversation has loaded. */
  scrollToChatId?: Id | null;
}

/** A journey's mission may lead there; the server finds out by itself when it is done. */
type OfMission = { mission?: JourneyMission };

export type ChatParams = {
  /** `tabIndex` 0 shows the conversations, 1 the friends. `refreshGroup` false, once: the user has just left a group. */
  DoveChatHomeScreen: ({ tabIndex?: Id; refreshGroup?: boolean } & OfMission) | undefined;
  DoveFriendList: undefined;
  DoveFriendRequestScreen: object | undefined;
  DoveSearchFriendScreen: { phone?: string } | undefined;
  /** Whom to ask. */
  DoveAddFriendScreen: ChatProfile | undefined;
  DoveCreateNewChatScreen: object | undefined;
  /** `type` 0 adds to the group, everything else begins a new one that `exceptionIds` are in anyway. */
  DoveCreateNewGroup:
    ({ type?: number; groupId?: Id | null; exceptionIds?: (Id | undefined)[] } & OfMission) | undefined;
  /** What was found in one conversation. */
  DoveSearchResultChatListScreen: { chats?: FoundMessage[]; searchText?: string } | undefined;
  DoveThreadDetailScreen: ConversationParams | undefined;
  DoveForwardScreen: { chat: ChatMessage };
  DoveSingleChatDetail: { threadId?: Id };
  DoveDetailGroup: { groupId?: Id };
  /** A group's name; with `friend` what the group calls this member; with `isChangeNickName` the user's own name. */
  DoveRenameActionSheet: { groupId?: Id; friend?: ChatProfile; isChangeNickName?: boolean } | undefined;
};
