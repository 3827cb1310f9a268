import type { ChatMessage, ChatProfile, Id } from '@/store/chat/records';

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

export type ChatParams = {
  DoveThreadDetailScreen: ConversationParams | undefined;
  DoveForwardScreen: { chat: ChatMessage };
  DoveSingleChatDetail: { threadId?: Id };
  DoveDetailGroup: { groupId?: Id };
  /** A group's name; with `friend` what the group calls this member; with `isChangeNickName` the user's own name. */
  DoveRenameActionSheet: { groupId?: Id; friend?: ChatProfile; isChangeNickName?: boolean } | undefined;
};
