export type Id = string | number;

/** A person as the chat host describes them. */
export interface ChatProfile {
  id?: Id;
  fullname?: string;
  /** What groups of older apps call it. */
  name?: string;
  nickname?: string;
  username?: string;
  phone?: string;
  /** An address; the assistant's is a packaged picture. */
  avatar?: string | number;
  /** Presence: 1 is online. */
  velkorProfile?: { status?: number };
  status?: number;
}

/** What a message says of itself besides its content. */
export interface ChatMessageMetadata {
  /** The sender's own id of the message, by which its echo is known. */
  tempChatId?: string;
  /** The conversation that existed only on the sender's phone. */
  tempThreadId?: string;
  /** MIME type of a picture, video or file; "VIDEO" on the record of a video call. */
  type?: string;
  size?: Id;
  name?: string;
  uri?: string;
  /** Seconds */
  duration?: Id;
  gif?: { id: string };
  replyFrom?: Partial<ChatMessage>;
  forwardFrom?: Partial<ChatMessage> & { fid?: string };
}

export interface ChatMessage {
  /** The server's id; absent while the message is being sent. */
  chatId?: Id;
  threadId?: Id;
  groupId?: Id;
  userId?: Id;
  /** "text", "image" (photos and videos), "file", "call" and whatever comes later. */
  type?: string;
  /** The text, or the address of the picture, video or file. */
  content?: string;
  time?: string;
  /** "failed": the server has refused it, and the user decides what becomes of it. */
  sendStatus?: 'sending' | 'sent' | 'failed';
  /** It failed since its photo or film is no longer on this phone: sending it again can't help. */
  isFileGone?: boolean;
  /** From a server it may be JSON text. */
  metadata?: ChatMessageMetadata | string | null;
  /** The sender, as the server adds them. */
  basicProfile?: ChatProfile;
  /** The message that this one answers, as held in the same conversation. */
  replyFrom?: ChatMessage;
  forwardFrom?: ChatMessageMetadata['forwardFrom'];
  /** An answer of the assistant that is still growing. */
  tempChatId?: Id;
  lastType?: string;
  /** Names the bubble of an own message on this phone, from the first tap on: no other id stays the same as long. */
  bubbleId?: string;
  /** When an own message has failed: what others say from then on is newer than that. */
  failedAt?: string;
  /** How often an own message has left for the server. */
  tries?: number;
  /** How much of its photo or film has left without arriving, in percent of its size. */
  inVain?: number;
  /** The contest mission that an own message is part of. */
  missionCommunityId?: string | null;
}

/** A message's metadata with its address and time. */
export interface ChatMediaItem extends ChatMessageMetadata {
  time?: string;
}

export interface Conversation {
  chats: ChatMessage[];
  /** Its messages rest in the phone's storage: `chats` holds what has come since the start, and what is to be sent. */
  inStorage?: boolean;
  lastTime?: string;
  lastContent?: string;
  lastType?: string;
  lastUserId?: Id;
  isUnread?: boolean;
  imageArr?: ChatMediaItem[];
  videoArr?: ChatMediaItem[];
  fileArr?: ChatMediaItem[];
}

export interface ChatThread extends Conversation {
  threadId: Id;
  userId1: Id;
  userId2: Id;
  user1?: ChatProfile;
  user2?: ChatProfile;
  /** A local thread that the server doesn't know yet. */
  isTemp?: boolean;
}

export interface GroupMember {
  userId?: Id;
  basicProfile?: ChatProfile;
  /** The member's name inside the group. */
  nickname?: string;
  role?: 'ADMIN' | (string & {});
  velkorProfile?: ChatProfile['velkorProfile'];
}

/** A change of who may read a group. It is true once the server has agreed; own words to the group wait for that. */
export interface GroupChange {
  groupId: Id;
  kind: 'add' | 'remove' | 'leave' | 'delete';
  /** Whom it adds or removes. */
  members: GroupMember[];
}

/** An own message that the server doesn't have, with its conversation. */
export interface Unsent {
  chat: ChatMessage;
  head: Omit<ChatThread, 'chats'> | Omit<ChatGroup, 'chats'>;
}

export interface ChatGroup extends Conversation {
  groupId: Id;
  name?: string;
  image?: string;
  users: GroupMember[];
}

/** A friend, or a request that the user sent (`confirmed` 0). */
export interface FriendRecord {
  friendId: Id;
  userId: Id;
  /** As the contacts call them, else as they call themselves. */
  name?: string;
  phone?: string;
  directFriend?: number;
  /** -1: refused. */
  confirmed: number;
  requestMessage?: string;
  updatedTime?: string;
  installedApp?: number;
  basicProfile?: ChatProfile;
  velkorProfile?: ChatProfile['velkorProfile'];
}

/** A request that another user sent. */
export interface FriendRequest {
  userId: Id;
  requestMessage?: string;
  detail?: ChatProfile;
}

export interface CallRecord {
  callId?: Id;
  userId?: Id;
  toId?: Id;
  type?: string;
  status?: string;
  duration?: number;
  time?: string;
}

/** A question to the older assistant with its answer. */
export interface AssistantExchange {
  prompt: string;
  response: string;
  time: string;
  userId?: Id;
}
